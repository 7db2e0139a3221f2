namespace Orvane;

/// <summary>Mist over the abyss.</summary>
sealed class AbyssMist : Ambience
{
    protected override Section Wish => Section.None;
}
