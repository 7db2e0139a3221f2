namespace Orvane;

/// <summary>A painted sky that a map brings along.</summary>
sealed class PaintedSky : Ambience
{
    protected override Section Wish => Section.None;
}
