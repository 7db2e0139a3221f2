namespace Orvane;

/// <summary>The storm that comes now and then, with lightning.</summary>
sealed class Sandstorm : Ambience
{
    protected override Section Wish => Section.None;
}
