namespace Orvane;

// Which windows the player has open.
partial class GameHud
{
    public static bool InventoryOpen { get; set; }
    /// <summary>The extensions of the bag beside it.</summary>
    public static bool InvExtOpen { get; set; }
    public static bool CharacterOpen { get; set; }
    public static bool MiniMapOpen { get; set; } = true;
    public static bool BigMapOpen { get; set; }

    static void ResetWindows()
    {
        InventoryOpen = InvExtOpen = CharacterOpen = BigMapOpen = false;
        MiniMapOpen = true;
    }
}
