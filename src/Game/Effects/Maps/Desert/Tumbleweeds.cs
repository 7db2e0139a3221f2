namespace Orvane;

/// <summary>Bushes that the wind rolls along.</summary>
sealed class Tumbleweeds : Ambience
{
    protected override Section Wish => Section.None;
}
