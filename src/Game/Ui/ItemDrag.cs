using Orvane.Engine;

namespace Orvane;

/// <summary>Items in their grids, and the one that the player carries from one window to another.</summary>
static partial class ItemDrag
{
    /// <summary>The side of a cell in the units of the item windows.</summary>
    public const float CELL = 20;

    /// <summary>What the player carries, and from where.</summary>
    public static StoreItem Item { get; private set; }
    public static Storage From { get; private set; }
    public static int Slot { get; private set; } = -1;

    /// <summary>An item is being dragged.</summary>
    public static bool IsCarrying { get; private set; }

    /// <summary>Empty cells from a corner on.</summary>
    public static void DrawGrid(float x, float y, int columns, int rows)
    {
        for (int i = 0; i < columns * rows; i++)
            Classic.Picture(new(x + i % columns * CELL, y + i / columns * CELL, CELL + 1, CELL + 1), "newui_item_box.tga");
    }

    /// <summary>An item in a cell of a grid: its picture, and what a press on it does.</summary>
    public static void Draw(float x, float y, int columns, int cell, StoreItem item, Storage storage) { }

    /// <summary>An item in a place of its own, as those that the hero wears.</summary>
    public static void Draw(Rect area, StoreItem item, Storage storage) { }

    /// <summary>The carried item is let go there now. Who asks first gets it.</summary>
    public static bool DropsInto(Rect area) => false;

    /// <summary>The cell of a grid into which the carried item falls, or -1 when it would stick out.</summary>
    public static int CellIn(float x, float y, int columns, int rows) => -1;

    /// <summary>After all windows: the carried item follows the pointer, and what nobody took is dropped.</summary>
    public static void Finish() { }

    public static void Reset()
    {
        Item = default;
        Slot = -1;
        IsCarrying = false;
    }
}
