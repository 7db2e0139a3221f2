namespace Orvane;

// Inventory, shops, vault and the windows that NPCs open.
partial class PacketRouter
{
    static void HandleInventory(ReadOnlySpan<byte> packet, int countAt) { }
    static void HandleItemAdded(ReadOnlySpan<byte> packet) { }
    static void HandleItemMoved(ReadOnlySpan<byte> packet) { }
    static void HandleItemRemoved(ReadOnlySpan<byte> packet) { }
    static void HandleItemDurability(ReadOnlySpan<byte> packet) { }
    static void HandleItemUpgraded(ReadOnlySpan<byte> packet) { }
    static void HandleNpcWindowResponse(ReadOnlySpan<byte> packet) { }
    static void HandleStoreItemList(ReadOnlySpan<byte> packet) { }
    static void HandleItemBought(ReadOnlySpan<byte> packet) { }
    static void HandleItemSold(ReadOnlySpan<byte> packet) { }
    static void HandleVaultMoney(ReadOnlySpan<byte> packet) { }
}
