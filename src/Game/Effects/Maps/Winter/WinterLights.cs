namespace Orvane;

/// <summary>The glow of the city, the lights of the north, and puffs of the blizzard.</summary>
sealed class WinterLights : Ambience
{
    protected override Section Wish => Section.None;
}
