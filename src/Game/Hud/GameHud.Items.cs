namespace Orvane;

partial class GameHud
{
    // Inventory slots: 0 to 11 are worn, then 8 x 8 of the bag, four extensions of 8 x 4 and the own shop.
    public const int FirstBagSlot = 12, FirstExtSlot = 76, ExtSlots = 32, FirstShopSlot = 204, ShopSize = 32;
}
