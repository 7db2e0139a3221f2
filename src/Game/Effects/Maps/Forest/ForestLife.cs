namespace Orvane;

/// <summary>Wind, petals, fireflies and voices of the forest.</summary>
sealed class ForestLife : Ambience
{
    protected override Section Wish => Section.None;
}
