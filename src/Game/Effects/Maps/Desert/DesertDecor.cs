namespace Orvane;

/// <summary>Stones, bones and dry plants.</summary>
sealed class DesertDecor : Ambience
{
    protected override Section Wish => Section.None;
}
