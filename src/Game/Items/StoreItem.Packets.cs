namespace Orvane;

partial struct StoreItem
{
    /// <summary>Fewer bytes are no item in the protocol's present form.</summary>
    public static int LeastLength => Protocol.Extended ? 5 : 12;

    /// <summary>Reads the item at this offset, in the protocol's present form.</summary>
    public static StoreItem Read(ReadOnlySpan<byte> data, int at, byte slot) =>
        Protocol.Extended ? ReadClassic(ExtCodec.ToStd(data, at), 0, slot) : ReadClassic(data, at, slot);

    /// <summary>A count, then slot and item one after the other. An item that the packet cuts ends the list.</summary>
    public static void ReadList(ReadOnlySpan<byte> packet, int countAt, Action<StoreItem> add)
    {
        int at = countAt + 1;
        for (int i = 0; i < packet[countAt] && at + 1 + LeastLength <= packet.Length; i++)
        {
            byte slot = packet[at++];
            int length = ExtCodec.ItemLen(packet, at);
            if (at + length > packet.Length)
                return;
            add(Read(packet, at, slot));
            at += length;
        }
    }
}
