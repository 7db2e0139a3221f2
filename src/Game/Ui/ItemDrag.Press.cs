using Orvane.Engine;

namespace Orvane;

partial class ItemDrag
{
    const float STILL = 8;
    const double LONG_SECONDS = 0.45;

    static GuiPoint pressedAt;
    static double pressedSince;
    static bool wasLong, isTap;
    static int control;

    /// <summary>The event in which the pressed item was last in its place, and that place in pixels.</summary>
    static int seenIn;
    static GuiPoint place;

    /// <summary>With whom the hero dealt when the item was pressed.</summary>
    static int dealing;

    /// <summary>The cell of the item that the pointer holds, and how large a cell is in pixels.</summary>
    static (int X, int Y) grabbed;
    static float cellPixels;

    /// <summary>
    /// The item is no longer where it was pressed, or a window with items has closed or moved by itself: whatever the player meant to do
    /// with it, he didn't mean what lies under the pointer now.
    /// </summary>
    static bool IsLost => Gui.HotControl != control || Gui.EventNumber - seenIn > 1 || Dealings.NpcWindow != dealing;

    /// <summary>After all windows: the carried item follows the pointer, and falls to the ground when it is let go over the world.</summary>
    public static void Finish()
    {
        if (!IsPressed)
            return;
        var e = Gui.Event;
        if (e.RawKind == GuiEventKind.Release || IsLost || !Gui.IsPointerDown)
        {
            if (!IsLost && e.RawKind == GuiEventKind.Release)
                End();
            Reset();
            return;
        }

        IsCarrying |= From >= 0 && (e.RawPosition - pressedAt).Length() > STILL * Ui.ScreenDp;
        if (!IsCarrying && !wasLong && Clock.Unscaled - pressedSince > LONG_SECONDS)
        {
            wasLong = true;
            ItemTooltip.Show(Item, From, Slot);
        }
        if (IsCarrying && e.IsRepaint)
            PaintCarried();
    }

    static void End()
    {
        Gui.HotControl = 0;
        if (!IsCarrying && isTap)
            BagItems.OnItemTapped(Item, From);
        else if (From == Storage.Bag && !Pane.Covers(Gui.Event.RawPosition))
            BagItems.DropToGround(Slot);
    }

    static void NoteWhere(Rect area)
    {
        if (Gui.ToScreen(new(area.X, area.Y)) == place)
            seenIn = Gui.EventNumber;
    }

    static void Press(Rect area, in StoreItem item, Storage storage)
    {
        int id = Gui.ControlId();
        var e = Gui.Event;
        if (Gui.KindFor(id) != GuiEventKind.Press || !area.Contains(e.Position))
            return;
        e.Use();
        isTap = !Dealings.IsNew;
        if (e.Button != 0 && storage == Storage.Bag)
        {
            if (isTap)
                BagItems.Use(item.Slot);
            return;
        }

        (control, Gui.HotControl, seenIn) = (id, id, Gui.EventNumber);
        (place, dealing) = (Gui.ToScreen(new(area.X, area.Y)), Dealings.NpcWindow);
        (Item, From, IsPressed, IsCarrying, wasLong) = (item, storage, true, false, false);
        (pressedAt, pressedSince, cellPixels) = (e.RawPosition, Clock.Unscaled, CELL * Ui.Unit);
        var (width, height) = RynGameData.ItemSize(item.Group, item.Number);
        grabbed = (Math.Clamp((int)((e.Position.X - area.X) / CELL), 0, width - 1), Math.Clamp((int)((e.Position.Y - area.Y) / CELL), 0, height - 1));
    }
}
