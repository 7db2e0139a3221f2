namespace Orvane;

/// <summary>Stars, and glints in the sand.</summary>
sealed class DesertNight : Ambience
{
    protected override Section Wish => Section.None;
}
