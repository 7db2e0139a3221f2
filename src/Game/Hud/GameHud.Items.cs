namespace Orvane;

partial class GameHud
{
    // Inventory slots: 0 to 11 are worn, then 8 x 8 of the bag, four extensions of 8 x 4 and the own shop.
    public const int FirstBagSlot = 12, FirstExtSlot = 76, ExtSlots = 32, FirstShopSlot = 204, ShopSize = 32;
    /// <summary>Slots up to this one change how the character looks.</summary>
    public const int LastVisibleEquip = 8;
    public const int MaxVaults = 8;

    // Jewels of group 14 that are applied to other items.
    public const int JewelBless = 13, JewelSoul = 14, JewelLife = 16, JewelHarmony = 42, LowerRefine = 43, HigherRefine = 44;
}
