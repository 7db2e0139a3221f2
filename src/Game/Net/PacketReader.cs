using System.Text;

namespace Orvane;

/// <summary>Reads the values of a packet one after the other. Beyond the end it throws an <see cref="EndOfStreamException"/>.</summary>
ref struct PacketReader(ReadOnlySpan<byte> rest)
{
    ReadOnlySpan<byte> rest = rest;

    public readonly bool HasMore => !rest.IsEmpty;

    public byte U8() => Take(1)[0];
    public ushort U16() => Take(2).U16LE(0);
    public uint U32() => Take(4).U32LE(0);

    /// <summary>A text behind its length, which is one byte.</summary>
    public string ShortText() => Encoding.UTF8.GetString(Take(U8()));

    /// <summary>A text behind its length, which is two bytes.</summary>
    public string LongText() => Encoding.UTF8.GetString(Take(U16()));

    ReadOnlySpan<byte> Take(int count)
    {
        if (count > rest.Length)
            throw new EndOfStreamException($"faltan {count - rest.Length} bytes");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }
}
