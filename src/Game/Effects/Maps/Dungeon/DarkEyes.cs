namespace Orvane;

/// <summary>Eyes that glow in the dark, and traps that flash.</summary>
sealed class DarkEyes : Ambience
{
    protected override Section Wish => Section.None;
}
