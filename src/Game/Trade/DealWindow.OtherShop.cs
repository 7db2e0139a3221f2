/*
 * Shows the other player's goods and the hero's zen; DrawOffer gets BagItems.FirstShopSlot as its
 * first slot, so that slot's item lands in the grid's first cell.
 */
using Orvane.Engine;

namespace Orvane;

// What another player sells.
partial class DealWindow
{
    static void DrawOtherShop()
    {
        ItemWindows.DrawFrame($"Shop: {PlayerShops.OtherShopName}");
        Gui.Label(new(12, 28, 166, 18), $"Vendedor: {PlayerShops.OtherName}", ItemWindows.Note);
        DrawOffer(50, PlayerShops.OtherItems, Storage.OtherShop, BagItems.FirstShopSlot);
        Gui.Label(new(12, 140, 166, 16), $"Tu zen: {Hero.Money:N0}", ItemWindows.Note);
        DrawHint(new(12, 160, 166, 120), "Toca un ítem para ver su precio; dos toques para comprarlo.");
    }
}
