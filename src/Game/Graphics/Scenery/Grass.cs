namespace Orvane;

/// <summary>Blades on the meadows.</summary>
sealed class Grass : Ambience
{
    protected override Section Wish => Section.None;
}
