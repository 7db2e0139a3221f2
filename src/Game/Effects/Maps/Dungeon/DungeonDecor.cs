namespace Orvane;

/// <summary>Torches, braziers and all else that stands in the dark.</summary>
sealed class DungeonDecor : Ambience
{
    protected override Section Wish => Section.None;
}
