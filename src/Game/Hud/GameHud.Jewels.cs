/*
 * Tells which items count as applicable jewels and reads the packet of an upgraded item, which the
 * public OnItemUpgraded hands to its private overload as slot and item.
 */
using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    /// <summary>
    /// The whole "or" chain is one pattern on Number, so group 14 is required for each of the
    /// jewels.
    /// </summary>
    public static bool IsApplicableJewel(in StoreItem item) =>
        item.Group == 14 && item.Number is JewelBless or JewelSoul or JewelLife or JewelHarmony or LowerRefine or HigherRefine;

    public static void StartJewelPick(int jewelSlot) { }

    static bool OnJewelFailed() => false;

    public static void OnItemUpgraded(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5 + StoreItem.LeastLength)
            return;
        Log.Info($"[Joya] F3 14 recibido: casilla {packet[4]}, {packet.Length} bytes");
        OnItemUpgraded(packet[4], StoreItem.Read(packet, 5, packet[4]));
    }

    static void OnItemUpgraded(byte slot, StoreItem item) { }
}
