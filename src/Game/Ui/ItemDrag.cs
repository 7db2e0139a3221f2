using Orvane.Engine;

namespace Orvane;

/// <summary>Items in their grids, and the one that the player carries from one window to another.</summary>
static partial class ItemDrag
{
    /// <summary>The side of a cell in the units of the item windows.</summary>
    public const float CELL = 20;

    /// <summary>What the player has pressed or carries, and from where.</summary>
    public static StoreItem Item { get; private set; }
    public static Storage From { get; private set; }
    public static int Slot => Item.Slot;

    /// <summary>The pointer is down on an item.</summary>
    public static bool IsPressed { get; private set; }

    /// <summary>It has moved: the item follows it.</summary>
    public static bool IsCarrying { get; private set; }

    /// <summary>Empty cells from a corner on. A press on one does not move the window: it was meant for an item.</summary>
    public static void DrawGrid(float x, float y, int columns, int rows)
    {
        GameWindow.KeepStill(new(x, y, columns * CELL, rows * CELL));
        if (!Gui.Event.IsRepaint)
            return;
        // Neighbours share their border.
        for (int i = 0; i < columns * rows; i++)
            Classic.Picture(new(x + i % columns * CELL, y + i / columns * CELL, CELL + 1, CELL + 1), "newui_item_box.tga");
    }

    /// <summary>An item in a cell of the grid that begins at this corner: its picture, and all that a press on it does.</summary>
    public static void Draw(float x, float y, int columns, int cell, in StoreItem item, Storage storage)
    {
        var (width, height) = RynGameData.ItemSize(item.Group, item.Number);
        Draw(new(x + cell % columns * CELL + 1, y + cell / columns * CELL + 1, width * CELL - 1, height * CELL - 1), item, storage);
    }

    /// <summary>An item in a place of its own, as those that the hero wears.</summary>
    public static void Draw(Rect area, in StoreItem item, Storage storage)
    {
        bool isPressed = IsPressed && From == storage && Item.IsSameAs(item);
        if (isPressed)
            NoteWhere(area);
        if (isPressed && IsCarrying || BagItems.IsHidden(storage, item.Slot))
            return;
        if (Gui.Event.IsRepaint)
            Paint(area, item, storage);
        else
            Press(area, item, storage);
    }

    /// <summary>The carried item is let go there now. Who asks first gets it.</summary>
    public static bool DropsInto(Rect area)
    {
        if (!IsCarrying || IsLost || Gui.Event.Kind != GuiEventKind.Release || !area.Contains(Gui.Event.Position))
            return false;
        Gui.Event.Use();
        return true;
    }

    /// <summary>The same over a grid: also false when the item would stick out.</summary>
    public static bool DropsIntoGrid(float x, float y, int columns, int rows, out int cell)
    {
        cell = DropsInto(new(x, y, columns * CELL, rows * CELL)) ? CellIn(x, y, columns, rows) : -1;
        return cell >= 0;
    }

    /// <summary>The cell of a grid into which the corner of the carried item falls, or -1 when it would stick out.</summary>
    public static int CellIn(float x, float y, int columns, int rows)
    {
        var pointer = Gui.Event.Position;
        var (width, height) = RynGameData.ItemSize(Item.Group, Item.Number);
        int column = (int)MathF.Floor((pointer.X - x) / CELL) - grabbed.X, row = (int)MathF.Floor((pointer.Y - y) / CELL) - grabbed.Y;
        bool fits = column >= 0 && row >= 0 && column + width <= columns && row + height <= rows;
        return fits ? column + columns * row : -1;
    }

    /// <summary>The cell of a grid under the pointer; beside it the nearest one.</summary>
    public static int PointedCell(float x, float y, int columns, int rows)
    {
        var pointer = Gui.Event.Position;
        return Math.Clamp((int)((pointer.X - x) / CELL), 0, columns - 1) + columns * Math.Clamp((int)((pointer.Y - y) / CELL), 0, rows - 1);
    }

    public static void Reset()
    {
        Item = default;
        IsPressed = IsCarrying = wasLong = false;
    }
}
