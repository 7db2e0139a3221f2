/*
 * Draws the four extension pages of the bag and lets items be dropped on the open ones. Draw works
 * out once how many pages are open, paints frame and grids, lays the items over them and then lets
 * each open page take a dropped item. A drop changes nothing here: it goes to Jewels or becomes a
 * request through BagItems.RequestMove, and Hero.Inventory changes only with the answer.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The extensions of the bag, each of 8 x 4 cells. It is as large as the bag and closes with it.</summary>
sealed partial class BagExtensionWindow() : GameWindow(alone)
{
    const int COUNT = 4, COLUMNS = 8, ROWS = 4;
    const float GRID_X = 15;

    /// <summary>
    /// Both share one name, but their scale keys are those of the bag's two memories, so the size
    /// follows the bag in either situation.
    /// </summary>
    static readonly WindowMemory alone = new("invext", 0.6f, 3.5f, "inv.scale", step: 0.15f), besideNpc = new("invext", 0.6f, 3.5f, "invnpc.scale", step: 0.15f);
    static readonly string[] ordinals = ["1st", "2nd", "3rd", "4th"];

    bool isOpen;

    /// <summary>How many can be used. One that holds an item is open, whatever the server says.</summary>
    public static int Unlocked
    {
        get
        {
            // The server's number is held within 0 to 4, then raised by the highest occupied page:
            // an item in slot 140 gives (140 - 76) / 32 + 1 = 3, so three pages are open even if
            // the server said 1.
            int count = Math.Clamp(Hero.InventoryExtensions, 0, COUNT);
            foreach (int slot in Hero.Inventory.Keys)
            {
                if (slot is >= BagItems.FirstExtSlot and < BagItems.FirstShopSlot)
                    count = Math.Max(count, (slot - BagItems.FirstExtSlot) / BagItems.ExtSlots + 1);
            }
            return count;
        }
    }

    /// <summary>
    /// The flag is only masked while the bag is closed, not cleared.
    /// </summary>
    public override bool IsOpen { get => isOpen && HudWindows.Now.Bag.IsOpen; set => isOpen = value; }

    protected override WindowMemory Memory => Dealings.NpcWindow < 0 ? alone : besideNpc;
    protected override float OffsetUnit => ItemWindows.Unit;
    protected override bool CanZoom => false;
    protected override Rect CloseCross => new(164, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 7, 38, 16);

    protected override WindowPlace UsualPlace(float zoom) => ItemWindows.Beside(HudWindows.Now.Bag);

    protected override void Draw()
    {
        int unlocked = Unlocked;
        ItemWindows.DrawFrame("Inventario expandido");
        for (int page = 0; page < COUNT; page++)
            DrawPage(page, isLocked: page >= unlocked);
        foreach (var (slot, item) in Hero.Inventory)
        {
            // The offset splits into page and cell: slot 145 is offset 69, so page 2 (counted from
            // 0), cell 5.
            if (slot is >= BagItems.FirstExtSlot and < BagItems.FirstShopSlot && slot - BagItems.FirstExtSlot is var cell)
                ItemDrag.Draw(GRID_X, TopOf(cell / BagItems.ExtSlots), COLUMNS, cell % BagItems.ExtSlots, item, Storage.Bag);
        }
        // Locked pages are never asked, so nothing can be dropped on them.
        for (int page = 0; page < unlocked; page++)
            TakeItem(page);
        Gui.Label(new(12, 389, 166, 22), $"Expansiones: {unlocked}/4. Arrastra ítems entre la bolsa y las expansiones.", ItemWindows.Note with { Size = 8 });
    }

    /// <summary>
    /// Tops lie at 34, 123, 212 and 301.
    /// </summary>
    static float TopOf(int page) => 34 + 89 * page;

    static void DrawPage(int page, bool isLocked)
    {
        var area = new Rect(GRID_X, TopOf(page), COLUMNS * ItemDrag.CELL, ROWS * ItemDrag.CELL);
        ItemDrag.DrawGrid(area.X, area.Y, COLUMNS, ROWS);
        Flat.Border(new(area.X - 1, area.Y - 1, area.Width + 2, area.Height + 2), new(1, 0.75f, 0.3f, 0.55f), 1);
        if (!isLocked)
            return;
        Gui.Fill(area, new(0, 0, 0, 0.7f));
        Gui.Label(new(area.X, area.Y + 8, area.Width, 40), ordinals[page], Ui.Text(22, new(1, 1, 1, 0.22f), TextAlign.MiddleCentre, bold: true));
        Gui.Label(new(area.X, area.Y + 48, area.Width, 16), "Bloqueada", Ui.Text(8, ItemWindows.Title.WithAlpha(0.7f), TextAlign.MiddleCentre));
    }

    static void TakeItem(int page)
    {
        float y = TopOf(page);
        if (!ItemDrag.DropsInto(new(GRID_X, y, COLUMNS * ItemDrag.CELL, ROWS * ItemDrag.CELL)))
            return;
        int first = BagItems.FirstExtSlot + page * BagItems.ExtSlots;
        // Jewels come first, because a jewel dropped on an item it can improve must not also be
        // moved.
        if (Jewels.TryDropJewelOnCell(ItemDrag.Item, ItemDrag.From, first + ItemDrag.PointedCell(GRID_X, y, COLUMNS, ROWS)))
            return;
        // A negative cell means no place for the item, and no request is sent.
        if (ItemDrag.CellIn(GRID_X, y, COLUMNS, ROWS) is >= 0 and var cell)
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.Bag, first + cell);
    }
}
