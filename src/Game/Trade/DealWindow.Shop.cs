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
            BagItems.Sell(ItemDrag.Slot);
        DrawHint(new(12, 385, 166, 40), "Toca para ver precio, dos veces para comprar. Arrastra aquí para vender.");
    }
}
