using Orvane.Engine;

namespace Orvane;

// What a merchant sells, and where he buys: an item of the bag is dropped anywhere into the window.
partial class DealWindow
{
    void DrawShop()
    {
        const float top = 36;
        ItemWindows.DrawFrame("Tienda");
        ItemDrag.DrawGrid(GRID_X, top, COLUMNS, 15);
        foreach (var item in Dealings.StoreItems)
        {
            if (item.Slot < VAULT_HALF)
                ItemDrag.Draw(GRID_X, top, COLUMNS, item.Slot, item, Storage.Shop);
        }
        if (ItemDrag.DropsInto(Area) && ItemDrag.From == Storage.Bag)
            Sell(ItemDrag.Item);
        DrawHint(new(12, 385, 166, 40), "Toca para ver precio, dos veces para comprar. Arrastra aquí para vender.");
    }

    /// <summary>Cells are small for fingers: whatever is too good to be dropped isn't sold by a slip either.</summary>
    void Sell(StoreItem item)
    {
        bool isPrecious = item.Slot >= BagItems.FirstBagSlot && (item.Level >= 7 || ItemOptions.DropBlockReason(item).Length > 0);
        if (!isPrecious || !Gui.IsPointerFinger)
        {
            BagItems.Sell(item.Slot);
            return;
        }
        Ask("¿Quieres venderlo?\n" + BagItems.Describe(item, Storage.Bag), () =>
        {
            if (BagItems.IsStillThere(item))
                BagItems.Sell(item.Slot);
        });
    }
}
