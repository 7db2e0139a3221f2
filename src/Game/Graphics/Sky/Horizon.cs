namespace Orvane;

/// <summary>Where the ground ends: sky, stars, moon and sheets of fog.</summary>
sealed class Horizon : Ambience
{
    protected override Section Wish => Section.None;
}
