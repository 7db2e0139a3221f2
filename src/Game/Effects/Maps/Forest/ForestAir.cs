namespace Orvane;

/// <summary>Fog and rays of light between the trees.</summary>
sealed class ForestAir : Ambience
{
    protected override Section Wish => Section.None;
}
