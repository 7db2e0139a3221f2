using Orvane.Engine;

namespace Orvane;

/// <summary>The window that describes one item, with what can be done with it.</summary>
static partial class ItemTooltip
{
    /// <summary>The press that opens it is not one beside it.</summary>
    const double OPENING_SECONDS = 0.15;

    static StoreItem item;
    static Storage storage;
    static int slot;
    static List<ItemOptions.Line> lines = [];
    static double openedAt;

    public static bool IsOpen { get; private set; }

    public static void Show(StoreItem item, Storage storage, int slot)
    {
        (ItemTooltip.item, ItemTooltip.storage, ItemTooltip.slot) = (item, storage, slot);
        lines = ItemOptions.Build(item, (int)storage, npcShopOpen: Dealings.NpcWindow is 0 or 1);
        measured = default;
        IsOpen = true;
        openedAt = Clock.Unscaled;
    }

    public static void Hide() => IsOpen = false;

    public static void Draw()
    {
        if (!IsOpen || lines.Count == 0)
            return;
        // Another thing lies there now: no button may mean that one.
        if (storage == Storage.Bag && slot >= 0 && !BagItems.IsStillThere(item))
        {
            Hide();
            return;
        }
        var layout = LayOut();
        if (Gui.Event.RawKind == GuiEventKind.Press && !layout.Window.Contains(Gui.Event.RawPosition) && Clock.Unscaled - openedAt > OPENING_SECONDS)
        {
            Hide();
            return;
        }
        using var pane = Pane.Begin("item", layout.Window);
        DrawText(layout);
        DrawButtons(layout);
    }

    static void ForgetHero() => Hide();

    public static void Reset()
    {
        Hide();
        (item, lines, dropAskedUntil, dropGuard) = (default, [], -1, default);
    }
}
