namespace Orvane;

/// <summary>The play of light under water, and bubbles.</summary>
sealed class SeaLight : Ambience
{
    protected override Section Wish => Section.None;
}
