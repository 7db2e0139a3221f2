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

    /// <summary>An item that the player sees somewhere. Nobody changes its raw bytes.</summary>
    public struct StoreItem
    {
        public byte Slot;
        public int Group, Number, Level;
        /// <summary>For items that stack: how many.</summary>
        public int Durability;
        public bool Excellent, Ancient, Skill, Luck;
        public int OptionLevel;
        public int ExcBits;
        /// <summary>The classic record of 12 bytes.</summary>
        public byte[]? Raw;
    }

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

    /// <summary>Reads a classic record. It may be cut behind its sixth byte.</summary>
    public static StoreItem ParseStd(ReadOnlySpan<byte> data, int at, byte slot)
    {
        byte b1 = data[at + 1], b3 = data[at + 3];
        return new()
        {
            Slot = slot,
            Group = data[at + 5] >> 4,
            Number = data[at] | (b3 & 0x80) << 1,
            Level = b1 >> 3 & 15,
            Durability = data[at + 2],
            Excellent = (b3 & 0x3F) != 0,
            Ancient = (data[at + 4] & 3) != 0,
            Skill = (b1 & 0x80) != 0,
            Luck = (b1 & 4) != 0,
            OptionLevel = b1 & 3 | (b3 & 0x40) >> 4,
            ExcBits = b3 & 0x3F,
            Raw = Slice12(data, at),
        };
    }

    /// <summary>A copy of 12 bytes; those beyond the end are 0.</summary>
    public static byte[] Slice12(ReadOnlySpan<byte> data, int at)
    {
        byte[] record = new byte[12];
        data.Slice(at, Math.Min(12, data.Length - at)).CopyTo(record);
        return record;
    }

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
