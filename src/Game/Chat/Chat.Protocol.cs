namespace Orvane;

// Lines as they travel. Many orders to the server are chat lines too.
partial class Chat
{
    const int MOST_BYTES = 89;

    /// <summary>Says the text as it stands; the server takes what begins with a slash as an order.</summary>
    public static void SendRaw(string text) => NetworkManager.Instance?.Send(RawPacket(text));

    public static byte[] RawPacket(string text) => Packet(0x00, Hero.Name, text);

    /// <summary>0 is a chat line under the own name, 2 a whisper to somebody.</summary>
    public static byte[] Packet(byte kind, string name, string text)
    {
        Span<byte> line = stackalloc byte[MOST_BYTES];
        int length = PacketBuilder.WriteUtf8(line, text);
        return Request.Of(kind).Text(name, 10).Bytes(line[..length]).Byte(0);
    }
}
