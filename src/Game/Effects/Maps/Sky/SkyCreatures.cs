namespace Orvane;

/// <summary>Dragons and flocks of birds.</summary>
sealed class SkyCreatures : Ambience
{
    protected override Section Wish => Section.None;
}
