namespace Orvane;

/// <summary>Full plants in place of flat ones.</summary>
sealed class Foliage : Ambience
{
    protected override Section Wish => Section.None;
}
