using System.Text;

namespace Orvane.Practice;

/// <summary>Reads what clients send. What lies behind the end of a cut message reads as zero.</summary>
static class Received
{
    /// <summary>The operation code, behind one or two bytes of length; -1 when there is none.</summary>
    public static int Code(this byte[] message)
    {
        int at = message is [0xC2 or 0xC4, ..] ? 3 : 2;
        return at < message.Length ? message[at] : -1;
    }

    /// <summary>The byte behind the operation code; -1 when there is none.</summary>
    public static int Sub(this byte[] message)
    {
        int at = message is [0xC2 or 0xC4, ..] ? 4 : 3;
        return at < message.Length ? message[at] : -1;
    }

    public static int U8(this byte[] message, int at) => at < message.Length ? message[at] : 0;

    public static int U16LE(this byte[] message, int at) => message.U8(at) | message.U8(at + 1) << 8;

    public static int U16BE(this byte[] message, int at) => message.U8(at) << 8 | message.U8(at + 1);

    public static uint U32LE(this byte[] message, int at) => (uint)(message.U16LE(at) | message.U16LE(at + 2) << 16);

    /// <summary>A text field, up to its first zero.</summary>
    public static string Text(this byte[] message, int at, int width)
    {
        var field = message.AsSpan(Math.Min(at, message.Length));
        field = field[..Math.Min(width, field.Length)];
        int end = field.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? field : field[..end]);
    }

    /// <summary>A text field of the login, behind the scramble bytes of the operator.</summary>
    public static string ScrambledText(this byte[] message, int at, int width)
    {
        var field = new byte[width];
        for (int i = 0; i < width; i++)
            field[i] = (byte)(message.U8(at + i) ^ Operator.Xor3[i % 3]);
        return field.Text(0, width);
    }
}
