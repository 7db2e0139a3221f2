namespace Orvane;

/// <summary>Far mountains around the world; they never come nearer.</summary>
sealed class Mountains : Ambience
{
    protected override Section Wish => Section.None;
}
