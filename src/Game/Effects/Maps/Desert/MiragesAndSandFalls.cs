namespace Orvane;

/// <summary>Water that isn't there, and sand that falls from the cliffs.</summary>
sealed class MiragesAndSandFalls : Ambience
{
    protected override Section Wish => Section.None;
}
