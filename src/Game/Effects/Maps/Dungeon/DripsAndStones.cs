namespace Orvane;

/// <summary>Stones and drops that fall from the ceiling, and dust in the air.</summary>
sealed class DripsAndStones : Ambience
{
    protected override Section Wish => Section.None;
}
