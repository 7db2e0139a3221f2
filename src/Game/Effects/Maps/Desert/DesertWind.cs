namespace Orvane;

/// <summary>Blowing sand, dust and heat.</summary>
sealed class DesertWind : Ambience
{
    protected override Section Wish => Section.None;
}
