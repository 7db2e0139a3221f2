namespace Orvane;

/// <summary>The phone's HUD.</summary>
static partial class MobileHud
{
    public static bool On => false;

    /// <summary>The attack button uses the chosen skill, not the plain hit.</summary>
    public static bool ClickRight => true;

    /// <summary>Taps on other players attack them.</summary>
    public static bool PlayersAttackable => false;
}
