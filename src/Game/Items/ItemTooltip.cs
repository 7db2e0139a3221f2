namespace Orvane;

/// <summary>The window that describes one item, with what can be done with it.</summary>
static partial class ItemTooltip
{
    public static void Show(StoreItem item, Storage storage, int slot) { }
    public static void Hide() { }
    public static void Draw() { }
}
