/*
 * Draws both sides of a trade and sends what the hero changes: items, zen and his agreement.
 * Offers, agreement and lock are read from Trade at each drawing; just the zen field keeps state
 * here, with editsZen telling whether it is open and zen holding its text until OK passes it on.
 * DrawOffer also serves the personal shops.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// A trade: above what the partner offers, below what the hero offers, and both have to agree.
partial class DealWindow
{
    const float THEIRS_Y = 48, MINE_Y = 190;

    /// <summary>The player writes how much zen he offers.</summary>
    bool editsZen;

    void DrawTrade()
    {
        ItemWindows.DrawFrame("Trade");
        var note = ItemWindows.Note;
        Gui.Label(new(12, 28, 166, 18), $"{Trade.PartnerName}  (nivel {Trade.PartnerLevel})", note);
        DrawOffer(THEIRS_Y, Trade.Theirs, Storage.TheirTrade, 0);
        Gui.Label(new(12, 130, 166, 16), $"Zen: {Trade.TheirZen:N0}", note);
        // Agreement is looked at first, so the notice to accept again appears only while the
        // partner hasn't agreed.
        Gui.Label(new(12, 146, 166, 16), Trade.TheyAgree ? "El otro: LISTO" : Trade.TheirStale ? "El otro: debe volver a aceptar" : "El otro: esperando",
            Trade.TheyAgree ? note with { TextColor = agreed } : note);

        Gui.Label(new(12, 172, 166, 18), "Tus ítems (arrastra desde el inventario)", note);
        DrawOffer(MINE_Y, Trade.Mine, Storage.Trade, 0);
        if (ItemDrag.DropsIntoGrid(GRID_X, MINE_Y, COLUMNS, 4, out int cell))
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.Trade, cell);
        Gui.Label(new(12, 276, 106, 18), $"Tu zen: {Trade.MyZen:N0}", note);
        DrawZenOffer();

        DrawAgreement(new(20, 326, 70, 26));
        if (ItemWindows.Button(new(100, 326, 70, 26), "Cancelar"))
        {
            Dealings.CloseNpc();
            // The trade has just been closed, so nothing more of it is drawn.
            return;
        }
        DrawHint(new(12, 360, 166, 40), Trade.Changed ? "Cambió el comercio: revisa y vuelve a marcar OK." : "El comercio se cierra cuando los dos marcan OK.");
    }

    /// <summary>8 x 4 cells of a trade or a personal shop; the first slot lies in the first cell.</summary>
    static void DrawOffer(float y, Dictionary<int, StoreItem> items, Storage storage, int first)
    {
        ItemDrag.DrawGrid(GRID_X, y, COLUMNS, 4);
        foreach (var (slot, item) in items)
        {
            // The items may come from a larger store such as the whole inventory; only ShopSize
            // slots from first on belong to this grid.
            if (slot >= first && slot < first + BagItems.ShopSize)
                ItemDrag.Draw(GRID_X, y, COLUMNS, slot - first, item, storage);
        }
    }

    void DrawZenOffer()
    {
        const string field = "tradeZen";
        if (!editsZen)
        {
            // Opening starts with the present offer, or an empty field for 0. The field itself is
            // first drawn at the next call, where it gets the name that the focus was asked for.
            if (!ItemWindows.Button(new(120, 274, 58, 20), "Zen"))
                return;
            (editsZen, zen) = (true, Trade.MyZen > 0 ? Trade.MyZen.ToString(CultureInfo.InvariantCulture) : "");
            Gui.Focus(field);
            return;
        }
        // Names the control that follows, so it must stand directly before the field.
        Gui.NameNext(field);
        zen = ItemWindows.AmountField(new(12, 296, 100, 20), zen);
        if (ItemWindows.Button(new(116, 296, 30, 20), "OK"))
        {
            // An empty text, or a number too large for a long, is passed on as -1.
            Trade.SetMoney(long.TryParse(zen, NumberStyles.None, CultureInfo.InvariantCulture, out long amount) ? amount : -1);
            editsZen = false;
        }
        if (ItemWindows.Button(new(150, 296, 28, 20), "x"))
            editsZen = false;
    }

    static void DrawAgreement(Rect area)
    {
        // An agreement can be taken back at any time; giving one has to wait until the lock has
        // ended and the partner's side isn't stale.
        bool isAgreed = Trade.IAgree, isFree = isAgreed || !Trade.Locked && !Trade.TheirStale;
        var color = Gui.Color;
        if (isAgreed)
            Gui.Color = agreed;
        bool isPressed = isAgreed ? ItemWindows.Button(area, "Listo ✓")
            : Trade.Locked ? ItemWindows.Button(area, $"OK ({Math.Ceiling(Trade.LockSeconds):0})", isFree)
            : ItemWindows.Button(area, Trade.TheirStale ? "OK (espera)" : "OK", isFree);
        Gui.Color = color;
        if (isPressed)
            Trade.Agree(!isAgreed);
    }
}
