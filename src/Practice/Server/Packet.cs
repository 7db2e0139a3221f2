using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>A message to the client. All offsets count from its first byte, as in a capture.</summary>
sealed class Packet
{
    readonly byte[] bytes;

    Packet(byte[] bytes) => this.bytes = bytes;

    public byte[] Bytes => bytes;

    /// <summary>Up to 255 bytes: kind, length, then the operation code and perhaps a sub-code.</summary>
    public static Packet Short(int length, params ReadOnlySpan<byte> code)
    {
        var bytes = new byte[length];
        bytes[0] = 0xC1;
        bytes[1] = checked((byte)length);
        code.CopyTo(bytes.AsSpan(2));
        return new(bytes);
    }

    /// <summary>As a short one, but with two bytes of length, so that the code begins at byte 3.</summary>
    public static Packet Long(int length, params ReadOnlySpan<byte> code)
    {
        var bytes = new byte[length];
        bytes[0] = 0xC2;
        BinaryPrimitives.WriteUInt16BigEndian(bytes.AsSpan(1), checked((ushort)length));
        code.CopyTo(bytes.AsSpan(3));
        return new(bytes);
    }

    public Packet Byte(int at, int value)
    {
        bytes[at] = (byte)value;
        return this;
    }

    public Packet Bytes16LE(int at, int value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(at), (ushort)value);
        return this;
    }

    public Packet Bytes16BE(int at, int value)
    {
        BinaryPrimitives.WriteUInt16BigEndian(bytes.AsSpan(at), (ushort)value);
        return this;
    }

    public Packet Bytes32LE(int at, long value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(at), (uint)value);
        return this;
    }

    public Packet Bytes32BE(int at, long value)
    {
        BinaryPrimitives.WriteUInt32BigEndian(bytes.AsSpan(at), (uint)value);
        return this;
    }

    public Packet Bytes64BE(int at, long value)
    {
        BinaryPrimitives.WriteInt64BigEndian(bytes.AsSpan(at), value);
        return this;
    }

    public Packet Single(int at, float value)
    {
        BinaryPrimitives.WriteSingleLittleEndian(bytes.AsSpan(at), value);
        return this;
    }

    public Packet Double(int at, double value)
    {
        BinaryPrimitives.WriteDoubleLittleEndian(bytes.AsSpan(at), value);
        return this;
    }

    /// <summary>Text in a field of fixed width, filled up with zeros.</summary>
    public Packet Text(int at, string text, int width)
    {
        // Stops at the last character that fits whole.
        Encoding.UTF8.GetEncoder().Convert(text, bytes.AsSpan(at, width), flush: true, out _, out _, out _);
        return this;
    }

    public Packet Block(int at, ReadOnlySpan<byte> block)
    {
        block.CopyTo(bytes.AsSpan(at));
        return this;
    }
}
