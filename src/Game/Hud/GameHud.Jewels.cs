using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    public static void OnItemUpgraded(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5 + StoreItem.LeastLength)
            return;
        Log.Info($"[Joya] F3 14 recibido: casilla {packet[4]}, {packet.Length} bytes");
        OnItemUpgraded(packet[4], StoreItem.Read(packet, 5, packet[4]));
    }

    static void OnItemUpgraded(byte slot, StoreItem item) { }
}
