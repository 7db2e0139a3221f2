namespace Orvane;

/// <summary>Snow, trees and gifts in the first town.</summary>
sealed class ChristmasTown : Ambience
{
    protected override Section Wish => Section.None;
}
