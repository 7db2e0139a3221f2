namespace Orvane;

/// <summary>Leaves in the wind, rain and snow.</summary>
sealed class FallingThings : Ambience
{
    protected override Section Wish => Section.None;
}
