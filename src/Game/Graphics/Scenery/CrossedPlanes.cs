namespace Orvane;

/// <summary>Plants of one plane get a second one across.</summary>
sealed class CrossedPlanes : Ambience
{
    protected override Section Wish => Section.None;
}
