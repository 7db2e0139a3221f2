/*
 * Draws the hero's worn places, the 8 x 8 bag, the money bar and the button for the extensions,
 * and turns drops into requests. Draw paints places and items from Hero.Inventory first, then
 * TakeItem offers a dropped item to Jewels and, if that declines, to BagItems.RequestMove. The
 * inventory itself is not changed here. Dealings.NpcWindow, negative when no such window is open,
 * decides which memory applies, where the window stands and what the money bar says.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What the hero wears and carries. It has a second place and zoom beside the window of an NPC.</summary>
sealed partial class BagWindow() : GameWindow(alone)
{
    const float GRID_X = 15, GRID_Y = 200;
    const int SIDE = 8;

    static readonly WindowMemory alone = new("inv", 0.6f, 3.5f, "inv.scale", step: 0.15f), besideNpc = new("invnpc", 0.6f, 3.5f, "invnpc.scale", step: 0.15f);
    static readonly Color money = new(1, 0.3f, 0.3f);

    /// <summary>
    /// The two memories differ in name and scale key, so moving or zooming the bag beside an NPC
    /// leaves its lone place and size as they were.
    /// </summary>
    protected override WindowMemory Memory => Dealings.NpcWindow < 0 ? alone : besideNpc;
    protected override float OffsetUnit => ItemWindows.Unit;
    protected override Rect TitleBar => new(50, 0, 110, 26);
    protected override Rect CloseCross => new(164, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 7, 38, 16);

    /// <summary>It opens and moves with the window of whoever the hero deals with.</summary>
    protected override bool IsSurprising => true;
    protected override int Subject => Dealings.NpcWindow;
    /// <summary>
    /// A filled mix box keeps the bag open.
    /// </summary>
    protected override bool CanClose => !Dealings.IsMixBoxFilled;

    /// <summary>Whoever deals with somebody needs it, so that ends first.</summary>
    public override void Close()
    {
        // With a deal open, only the deal is dismissed here; the base is not called.
        if (HudWindows.Now.Deal is { IsOpen: true } deal)
            deal.Dismiss();
        else
            base.Close();
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        float width = ItemWindows.WIDTH * ItemWindows.ScaleFor(zoom);
        // Beside whatever of the NPC's windows stands furthest to the left.
        var deal = HudWindows.Now.VaultExtension.ScreenArea is { Width: > 0 } extension ? extension : HudWindows.Now.Deal.ScreenArea;
        // The bag goes 10 dp to the left of that window but not past the screen edge. With a dp of
        // 1 and a width of 200, a deal at X 300 puts it at 90, and one at 150 puts it at 0. While
        // the deal has no area yet, the place at the right edge below is used.
        if (Dealings.NpcWindow >= 0 && deal.Width > 0)
            return ItemWindows.At(MathF.Max(0, deal.X - 10 * Ui.ScreenDp - width), zoom);
        // The larger of the unzoomed and zoomed widths is subtracted, so a bag zoomed smaller
        // keeps the left edge it has at normal size, and a larger one still fits at the right.
        return ItemWindows.At(Screen.Width - MathF.Max(ItemWindows.WIDTH * ItemWindows.Unit, width) - 8 * ItemWindows.Unit, zoom);
    }

    protected override void Draw()
    {
        ItemWindows.DrawFrame("Inventario", withTitlePlate: true);
        DrawWorn();
        ItemDrag.DrawGrid(GRID_X, GRID_Y, SIDE, SIDE);
        foreach (var (slot, item) in Hero.Inventory)
        {
            // Slots 12 to 75 become cells 0 to 63. Worn items, extensions and the own shop share
            // the dictionary and are skipped.
            if (slot is >= BagItems.FirstBagSlot and < BagItems.FirstExtSlot)
                ItemDrag.Draw(GRID_X, GRID_Y, SIDE, slot - BagItems.FirstBagSlot, item, Storage.Bag);
        }
        TakeItem();
        DrawMoney();
        DrawExtensionButton();
    }

    static void DrawWorn()
    {
        foreach (var place in WornItems.Slots)
        {
            var area = AreaOf(place);
            Classic.Picture(area, place.Background);
            KeepStill(area);
            // The background is painted for an empty place too; an item goes on top.
            if (Hero.Inventory.TryGetValue(place.Slot, out var item))
                ItemDrag.Draw(area, item, Storage.Bag);
        }
    }

    /// <summary>A carried jewel improves what lies there, all else is moved there.</summary>
    static void TakeItem()
    {
        foreach (var place in WornItems.Slots)
        {
            // A worn place's slot is already its inventory slot and needs no offset. The jewel
            // attempt runs only after the drop test and, when it succeeds, prevents the move.
            if (ItemDrag.DropsInto(AreaOf(place)) && !Jewels.TryDropJewelOnEquip(ItemDrag.Item, ItemDrag.From, place.Slot))
                BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.Bag, place.Slot);
        }
        if (!ItemDrag.DropsInto(new(GRID_X, GRID_Y, SIDE * ItemDrag.CELL, SIDE * ItemDrag.CELL)))
            return;
        // The jewel needs the cell pointed at, to find the item lying there, while a move below
        // needs a cell from CellIn, where a negative one means no place. Cell 10 is slot 22.
        if (Jewels.TryDropJewelOnCell(ItemDrag.Item, ItemDrag.From, BagItems.FirstBagSlot + ItemDrag.PointedCell(GRID_X, GRID_Y, SIDE, SIDE)))
            return;
        if (ItemDrag.CellIn(GRID_X, GRID_Y, SIDE, SIDE) is >= 0 and var cell)
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.Bag, BagItems.FirstBagSlot + cell);
    }

    static void DrawMoney()
    {
        var bar = new Rect(11, 364, 170, 26);
        Classic.Picture(bar, "newui_item_money.tga");
        Gui.Label(new(40, 367, 135, 20), $"{Hero.Money:N0}", Ui.Text(11, money, TextAlign.MiddleRight, bold: true));
        // Pressing the bar moves no money; it only explains where that is done.
        if (Press.On(bar).Began)
        {
            Status.Show(Dealings.NpcWindow == 2
                ? "Usa los botones del baúl para depositar o retirar zen."
                : "En RYN el zen no se puede tirar al suelo: se guarda en el baúl o se pasa por comercio.");
        }
    }

    static void DrawExtensionButton()
    {
        var extension = HudWindows.Now.BagExtension;
        var style = Gui.Skin.Button with { Size = 8, TextColor = extension.IsOpen ? new(1, 0.85f, 0.3f) : Color.White };
        var area = new Rect(15, 393, 96, 16);
        // The count of open pages is worked out only for the label of the closed state.
        if (extension.IsOpen ? Gui.Button(area, "◀ Expansión", style) : Gui.Button(area, $"Expansión ▶ ({BagExtensionWindow.Unlocked}/4)", style))
        {
            extension.Toggle();
            ItemTooltip.Hide();
        }
    }

    static Rect AreaOf(in WornItems.EquipSlot place) => new(place.X, place.Y, place.Width, place.Height);
}
