namespace Orvane;

/// <summary>What dresses the winter map, and what moves there.</summary>
sealed class WinterScenery : Ambience
{
    protected override Section Wish => Section.None;
}
