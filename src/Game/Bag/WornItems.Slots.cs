namespace Orvane;

partial class WornItems
{
    /// <summary>Where a worn item lies in the inventory window, in the units of its design, and what is drawn behind it.</summary>
    public readonly record struct EquipSlot(int Slot, int X, int Y, int Width, int Height, string Background);

    public static readonly EquipSlot[] Slots =
    [
        // slot  x   y  wide high
        new(8, 15, 44, 46, 46, "newui_item_fairy.tga"),
        new(2, 75, 44, 46, 46, "newui_item_cap.tga"),
        new(7, 120, 44, 61, 46, "newui_item_wing.tga"),
        new(1, 135, 87, 46, 66, "newui_item_weapon(R).tga"),
        new(3, 75, 87, 46, 66, "newui_item_upper.tga"),
        new(0, 15, 87, 46, 66, "newui_item_weapon(L).tga"),
        new(5, 15, 150, 46, 46, "newui_item_gloves.tga"),
        new(4, 75, 150, 46, 46, "newui_item_lower.tga"),
        new(6, 135, 150, 46, 46, "newui_item_boots.tga"),
        new(11, 114, 150, 28, 28, "newui_item_ring.tga"),
        new(9, 54, 87, 28, 28, "newui_item_necklace.tga"),
        new(10, 54, 150, 28, 28, "newui_item_ring.tga"),
    ];
}
