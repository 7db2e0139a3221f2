namespace Orvane;

/// <summary>What moves and shines among the relics.</summary>
sealed class RelicMachines : Ambience
{
    protected override Section Wish => Section.None;
}
