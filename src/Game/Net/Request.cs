using System.Buffers.Binary;
using System.Text;

namespace Orvane;

/// <summary>
/// A request to the game server, written field after field by the store that asks. It fills in its kind and its length, and can be sent
/// wherever bytes are expected.
/// </summary>
sealed class Request
{
    const byte USUAL = 0xC1, MARKED = 0xC3;

    byte[] bytes = new byte[32];
    int length = 2;

    Request(byte kind, ReadOnlySpan<byte> code)
    {
        bytes[0] = kind;
        Bytes(code);
    }

    /// <summary>The code of the operation, and what else always stands behind it.</summary>
    public static Request Of(params ReadOnlySpan<byte> code) => new(USUAL, code);

    /// <summary>One of those that the server takes only with the mark of the enciphered; nothing is enciphered.</summary>
    public static Request Marked(params ReadOnlySpan<byte> code) => new(MARKED, code);

    /// <summary>Larger numbers lose their upper bits, here as in the other fields.</summary>
    public Request Byte(int value)
    {
        Next(1)[0] = (byte)value;
        return this;
    }

    public Request Flag(bool value) => Byte(value ? 1 : 0);

    /// <summary>A figure, a thing on the ground or a skill: 16 bits, the upper ones first.</summary>
    public Request Id(int value)
    {
        BinaryPrimitives.WriteUInt16BigEndian(Next(2), (ushort)value);
        return this;
    }

    /// <summary>16 bits, the lower ones first.</summary>
    public Request Short(int value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(Next(2), (ushort)value);
        return this;
    }

    /// <summary>32 bits, the lower ones first.</summary>
    public Request Int(uint value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(Next(4), value);
        return this;
    }

    /// <summary>ASCII, cut or filled with zeros to the field's width.</summary>
    public Request Ascii(string text, int width)
    {
        Encoding.ASCII.GetBytes(text.AsSpan(0, Math.Min(text.Length, width)), Next(width));
        return this;
    }

    /// <summary>As many whole characters as fit, filled with zeros to the field's width.</summary>
    public Request Text(string text, int width)
    {
        PacketBuilder.WriteUtf8(Next(width), text);
        return this;
    }

    public Request Bytes(ReadOnlySpan<byte> values)
    {
        values.CopyTo(Next(values.Length));
        return this;
    }

    public byte[] ToArray()
    {
        bytes[1] = checked((byte)length);
        return bytes[..length];
    }

    public static implicit operator byte[](Request request) => request.ToArray();

    Span<byte> Next(int count)
    {
        if (length + count > bytes.Length)
            Array.Resize(ref bytes, 2 * (length + count));
        length += count;
        return bytes.AsSpan(length - count, count);
    }
}
