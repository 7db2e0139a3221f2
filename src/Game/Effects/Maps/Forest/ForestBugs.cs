namespace Orvane;

/// <summary>Bugs on the ground.</summary>
sealed class ForestBugs : Ambience
{
    protected override Section Wish => Section.None;
}
