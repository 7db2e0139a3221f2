namespace Orvane;

/// <summary>Snow and frost on the trees.</summary>
sealed class SnowyTrees : Ambience
{
    protected override Section Wish => Section.None;
}
