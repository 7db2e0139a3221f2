namespace Orvane;

/// <summary>What the player does with an item of his bag, and how the server answers.</summary>
static partial class BagItems
{
    // Inventory slots: 0 to 11 are worn, then 8 x 8 of the bag, four extensions of 8 x 4 and the own shop.
    public const int FirstBagSlot = 12, FirstExtSlot = 76, ExtSlots = 32, FirstShopSlot = 204, ShopSize = 32;
}
