using System.Text;
using System.Text.Unicode;

namespace Orvane;

/// <summary>The requests with which a session begins and lives on; all others belong to the stores that ask.</summary>
static partial class PacketBuilder
{
    /// <summary>Account and password travel under the three-byte scramble. Fixes the dialect for this login.</summary>
    public static byte[] Login(string account, string password)
    {
        var packet = new byte[60];
        packet[0] = 0xC3;
        packet[1] = 60;
        packet[2] = 0xF1;
        packet[3] = 0x01;
        WriteScrambled(packet.AsSpan(4, 10), account);
        WriteScrambled(packet.AsSpan(14, 20), password);
        Protocol.FreezeForLogin(account);
        if (Protocol.Extended)
        {
            WriteText(packet.AsSpan(38, 5), OperatorSettings.Get("version"));
            WriteText(packet.AsSpan(43, 16), OperatorSettings.Get("serial"));
        }
        return packet;
    }

    public static byte[] RequestCharacterList() => Request.Of(0xF3, 0x00, 0x00);

    public static byte[] SelectCharacter(string name) => Request.Of(0xF3, 0x03).Ascii(name, 10);

    public static byte[] Ping(uint milliseconds) => Request.Marked(0x0E, 0x00).Int(milliseconds).Int(0);

    /// <summary>As many whole characters as fit; gives their bytes. The rest of the field stays as it is.</summary>
    public static int WriteUtf8(Span<byte> field, string text)
    {
        Utf8.FromUtf16(text, field, out _, out int written);
        return written;
    }

    /// <summary>ASCII, cut at the field's end; the rest stays zero.</summary>
    static void WriteText(Span<byte> field, string text) => Encoding.ASCII.GetBytes(text.AsSpan(0, Math.Min(text.Length, field.Length)), field);

    /// <summary>The whole field is scrambled, its padding too.</summary>
    static void WriteScrambled(Span<byte> field, string text)
    {
        WriteText(field, text);
        for (int i = 0; i < field.Length; i++)
            field[i] ^= OperatorSettings.Xor3[i % OperatorSettings.Xor3.Length];
    }
}
