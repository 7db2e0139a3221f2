namespace Orvane;

/// <summary>Footprints in the snow, smoke from the chimneys and light in the windows.</summary>
sealed class Footprints : Ambience
{
    protected override Section Wish => Section.None;
}
