/*
 * Turns the server's answers about moved and sold items into plain results. The packet methods
 * check the length, read the fields and hand them to OnMoveResult or OnSellResult; packets that
 * are too short are dropped.
 */
using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    public static void OnDropResult(bool ok, byte slot) { }

    /// <summary>Where an item lies now, or that it stays where it was.</summary>
    public static void OnItemMoved(ReadOnlySpan<byte> packet)
    {
        const int REFUSED = 0xFF;
        if (packet.Length < 5)
            return;
        // Tested before the length of the item, since a refusal needs no item data and may be only
        // 5 bytes long.
        if (packet[3] == REFUSED)
        {
            OnMoveResult(false, 0, 0, default);
            return;
        }
        if (packet.Length < 5 + StoreItem.LeastLength)
            return;
        var item = StoreItem.Read(packet, 5, packet[4]);
        Log.Info($"[Inv] Movido a {(packet[3] == (int)Storage.Vault ? "baúl" : "inventario")} casilla {item.Slot}: {item.Name}");
        OnMoveResult(true, packet[3], packet[4], item);
    }

    public static void OnItemSold(ReadOnlySpan<byte> packet)
    {
        // The price takes bytes 4 to 7, hence at least 8.
        if (packet.Length >= 8)
            OnSellResult(packet[3] != 0, packet.U32LE(4));
    }

    static void OnMoveResult(bool ok, byte storage, byte slot, StoreItem item) { }
    static void OnSellResult(bool ok, long money) { }

    public static void OnPickupFailed(byte reason) { }
    public static void OnUseFailed() { }
    public static void OnSkillAdded(int skill) { }
}
