/*
 * Runs the hero's own shop: its name, its goods, their prices, and opening and closing. The goods
 * are those items of the inventory whose slots begin at FirstShopSlot; the window draws them,
 * marks the priced ones, takes drops and then edits the price of the selected slot. Name, goods
 * and prices can be changed only while the shop is closed. Texts that take work to build are kept
 * together with the value that tells when they are outdated.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// What the hero sells to other players, and for how much.
partial class DealWindow
{
    const float OWN_Y = 54;

    /// <summary>
    /// What is being typed, which may differ from the price that is set until the button is
    /// pressed.
    /// </summary>
    string price = "";

    /// <summary>The item to which the written price belongs.</summary>
    int pricedSlot = -1;
    (int Slot, int Change, string Text) pricedName = (-1, 0, "");
    (int Sales, string Text) soldText = (0, "");

    void DrawOwnShop()
    {
        ItemWindows.DrawFrame("Personal Shop");
        var note = ItemWindows.Note;
        bool isOpen = PlayerShops.MyShopOpen;
        Gui.Label(new(12, 31, 50, 18), "Nombre:", note);
        // Gui.Enabled holds for the controls that follow, so it is switched back right after the
        // name field.
        Gui.Enabled = !isOpen;
        PlayerShops.MyShopName = Gui.TextField(new(60, 28, 118, 20), PlayerShops.MyShopName, 26, ItemWindows.Field);
        Gui.Enabled = true;

        DrawOffer(OWN_Y, Hero.Inventory, Storage.OwnShop, BagItems.FirstShopSlot);
        // Comes after DrawOffer so that the marks lie over the items.
        MarkPriced(out int items, out int priced);
        TakeItemToSell(isOpen);
        DrawPrice(isOpen);

        Gui.Label(new(12, 220, 166, 18), isOpen ? "Tienda ABIERTA" : "Tienda cerrada", isOpen ? note with { TextColor = agreed } : note);
        if (isOpen ? ItemWindows.Button(new(20, 244, 150, 26), "Cerrar tienda") : ItemWindows.Button(new(20, 244, 150, 26), "Abrir tienda"))
        {
            if (isOpen)
                PlayerShops.Close();
            else
                PlayerShops.Open();
        }
        Gui.Label(new(12, 276, 166, 18), $"{items} ítem(s), {priced} con precio", note);
        // Joined anew only when the number of sales differs; the last four are shown.
        if (soldText.Sales != PlayerShops.SoldLog.Count)
            soldText = (PlayerShops.SoldLog.Count, string.Join('\n', PlayerShops.SoldLog.TakeLast(4)));
        Gui.Label(new(12, 296, 166, 64), soldText.Text, note);
        DrawHint(new(12, 369, 166, 54), "Para sacar un ítem, ciérrala y arrástralo al inventario.");
    }

    static void MarkPriced(out int items, out int priced)
    {
        items = priced = 0;
        foreach (int slot in Hero.Inventory.Keys)
        {
            // Shop slots become cells from 0: FirstShopSlot + 10 is cell 10, which in 8 columns is
            // column 2 of row 1. Other slots of the inventory are passed over and not counted.
            int cell = slot - BagItems.FirstShopSlot;
            if (cell is < 0 or >= BagItems.ShopSize)
                continue;
            items++;
            if (!PlayerShops.Prices.ContainsKey(slot))
                continue;
            priced++;
            Gui.Fill(new(GRID_X + cell % COLUMNS * ItemDrag.CELL + 2, OWN_Y + cell / COLUMNS * ItemDrag.CELL + 2, 4, 4), new(1, 0.9f, 0.2f, 0.9f));
        }
    }

    static void TakeItemToSell(bool isOpen)
    {
        // DropsIntoGrid gives a cell within the shop, so the first shop slot is added again for
        // the request.
        if (!ItemDrag.DropsIntoGrid(GRID_X, OWN_Y, COLUMNS, 4, out int cell))
            return;
        if (isOpen)
            Status.Show("Cierra la tienda para cambiar los ítems.");
        else
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.OwnShop, BagItems.FirstShopSlot + cell);
    }

    void DrawPrice(bool isOpen)
    {
        var note = ItemWindows.Note;
        int slot = PlayerShops.Selected;
        // The selection can outlive its item, for instance when that was moved away; the hint is
        // shown then, too.
        if (slot < 0 || !Hero.Inventory.TryGetValue(slot, out var item))
        {
            Gui.Label(new(12, 140, 166, 60), "Arrastra ítems del inventario a la grilla y toca cada uno para ponerle precio.", note);
            return;
        }
        uint? now = PlayerShops.PriceOf(Storage.OwnShop, slot);
        // The set price is loaded just when another slot is selected; doing it at each drawing
        // would overwrite what the player types.
        if (pricedSlot != slot)
            (pricedSlot, price) = (slot, now?.ToString(CultureInfo.InvariantCulture) ?? "");

        // The slot alone isn't enough: after a change of the inventory another item may lie in it.
        if (pricedName.Slot != slot || pricedName.Change != Hero.InventoryChanges)
            pricedName = (slot, Hero.InventoryChanges, item.Name + (item.Level >= 1 ? $" +{item.Level}" : ""));

        Gui.Label(new(12, 140, 166, 30), pricedName.Text, note);
        price = ItemWindows.AmountField(new(12, 172, 110, 20), price);
        // Digits only: an empty text, a sign, 0 or anything above 4294967295 sets no price.
        if (ItemWindows.Button(new(126, 172, 52, 20), "Precio", !isOpen) && uint.TryParse(price, NumberStyles.None, CultureInfo.InvariantCulture, out uint asked) && asked > 0)
            PlayerShops.SetPrice(slot, asked);
        if (now is { } zen)
            Gui.Label(new(12, 194, 166, 16), $"Precio: {zen:N0} zen", note);
        else
            Gui.Label(new(12, 194, 166, 16), "Sin precio", note);
    }
}
