namespace Orvane;

partial class GameHud
{
    // Storages, as item moves name them. Those below 0 belong to others.
    public const int StInventory = 0, StTrade = 1, StVault = 2, StPlayerShop = 4, StShop = -1, StOtherShop = -2, StTheirTrade = -3;
    /// <summary>The box of the mix window.</summary>
    public const int StChaos = 3;

    // Inventory slots: 0 to 11 are worn, then 8 x 8 of the bag, four extensions of 8 x 4 and the own shop.
    public const int FirstExtSlot = 76, ExtSlots = 32, FirstShopSlot = 204, ShopSize = 32;
    /// <summary>Slots up to this one change how the character looks.</summary>
    public const int LastVisibleEquip = 8;
    public const int MaxVaults = 8;

    // Jewels of group 14 that are applied to other items.
    public const int JewelBless = 13, JewelSoul = 14, JewelLife = 16, JewelHarmony = 42, LowerRefine = 43, HigherRefine = 44;

    /// <summary>What the hero wears and carries, by slot.</summary>
    public static Dictionary<int, StoreItem> Inventory { get; } = [];

    /// <summary>How many extensions of the bag are unlocked.</summary>
    public static int InventoryExtensions { get; set; }

    public static bool VaultExtended { get; set; }
    /// <summary>Which of the account's vaults is in use, from 1.</summary>
    public static int ActiveVault { get; private set; } = 1;

    /// <summary>What the keys Q, W, E and R drink: numbers of group 14, -1 for none, and their least level.</summary>
    public static int[] HotKeyType { get; } = [1, 4, -1, -1];
    public static int[] HotKeyLevel { get; } = [0, 0, 0, 0];
    public static readonly string[] HotKeyName = ["Q", "W", "E", "R"];

    /// <summary>Reads the item at this offset, in the protocol's present form.</summary>
    public static StoreItem ParseItem(ReadOnlySpan<byte> data, int at, byte slot) =>
        Protocol.Extended ? ParseStd(ExtCodec.ToStd(data, at), 0, slot) : ParseStd(data, at, slot);

    static void ResetItems()
    {
        Inventory.Clear();
        InventoryExtensions = 0;
        VaultExtended = false;
        ActiveVault = 1;
        ((int[])[1, 4, -1, -1]).CopyTo(HotKeyType, 0);
        Array.Clear(HotKeyLevel);
    }
}
