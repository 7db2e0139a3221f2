namespace Orvane;

/// <summary>Clouds and streaks of wind below the sky islands.</summary>
sealed class SkyAir : Ambience
{
    protected override Section Wish => Section.None;
}
