using System.Buffers.Binary;
using System.Text;

namespace Orvane;

/// <summary>Reads numbers and texts out of packets and data files by offset. Beyond the end it throws.</summary>
static class PacketBytes
{
    public static ushort U16LE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt16LittleEndian(data[at..]);
    public static ushort U16BE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt16BigEndian(data[at..]);
    public static int I32LE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadInt32LittleEndian(data[at..]);
    public static uint U32LE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt32LittleEndian(data[at..]);
    public static uint U32BE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt32BigEndian(data[at..]);
    public static ulong U64BE(this ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt64BigEndian(data[at..]);

    /// <summary>A character's name: 10 bytes, padded with zeros.</summary>
    public static string PlayerName(this ReadOnlySpan<byte> data, int at) => Encoding.ASCII.GetString(data.Slice(at, 10)).TrimEnd('\0');

    /// <summary>The text of a field: up to its first zero byte, and never beyond the packet.</summary>
    public static string CString(this ReadOnlySpan<byte> data, int start, int longest)
    {
        if (start >= data.Length || longest <= 0)
            return "";
        var field = data.Slice(start, Math.Min(longest, data.Length - start));
        int end = field.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? field : field[..end]);
    }
}
