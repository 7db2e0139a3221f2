/*
 * Writes a ZIP archive to a stream. Call Add for each file and then Finish once: Add writes the
 * entry at once and notes it in a directory held in memory, which Finish appends with the closing
 * record. Offsets come from the stream's position, so the stream must report one and the archive
 * should begin at 0.
 */
using System.IO.Compression;
using System.Text;

namespace Orvane.Practice;

/// <summary>Writes a ZIP whose local headers hold the sizes, so that it can be unpacked in one pass.</summary>
sealed class ZipWriter(Stream output)
{
    const ushort VERSION = 20, UTF8_NAMES = 1 << 11, STORED = 0, DEFLATED = 8;

    // 1980-01-01, the earliest day: equal content gives equal files.
    const uint TIME = (1 << 21) | (1 << 16);

    static readonly uint[] crcTable = MakeCrcTable();

    readonly MemoryStream directory = new();
    int count;

    /// <summary>What deflate would not make smaller is stored.</summary>
    public void Add(string name, byte[] content)
    {
        var packed = Deflate(content);
        // A tie counts as stored, and so does empty content.
        bool stored = packed.Length >= content.Length;
        var data = stored ? content : packed;
        // Taken before anything is written, because the directory must point to the start of the
        // local header. Past 4 GiB the checked cast throws.
        uint place = checked((uint)output.Position);
        var text = Encoding.UTF8.GetBytes(name);

        // These 26 bytes are the same in the local header and in the directory, so they are built
        // once.
        var entry = new MemoryStream();
        Write(entry, VERSION, UTF8_NAMES, stored ? STORED : DEFLATED);
        // The checksum covers the unpacked content, also when the data is deflated.
        Write(entry, TIME, Crc(content), (uint)data.Length, (uint)content.Length);
        Write(entry, (ushort)text.Length, 0);

        Write(output, 0x04034B50u);
        output.Write(entry.ToArray());
        output.Write(text);
        output.Write(data);

        Write(directory, 0x02014B50u);
        // The directory has one more version field, for the maker, before the shared bytes.
        Write(directory, VERSION);
        directory.Write(entry.ToArray());
        // Plain zeros pick the 16-bit overload, 0u the 32-bit one; the suffix decides how many
        // bytes are written.
        Write(directory, 0, 0, 0);
        Write(directory, 0u, place);
        directory.Write(text);
        count++;
    }

    /// <summary>Writes the list of entries that ends every ZIP.</summary>
    public void Finish()
    {
        uint place = checked((uint)output.Position);
        output.Write(directory.ToArray());
        Write(output, 0x06054B50u);
        Write(output, 0, 0, (ushort)count, (ushort)count);
        Write(output, (uint)directory.Length, place);
        Write(output, 0);
    }

    static byte[] Deflate(byte[] content)
    {
        var packed = new MemoryStream();
        // The stream must be disposed before ToArray, since only then is the last of the packed
        // data written.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
            deflate.Write(content);
        return packed.ToArray();
    }

    static void Write(Stream to, params ReadOnlySpan<ushort> values)
    {
        foreach (ushort value in values)
            to.Write([(byte)value, (byte)(value >> 8)]);
    }

    /// <summary>
    /// Low half first, which keeps the whole value little-endian.
    /// </summary>
    static void Write(Stream to, params ReadOnlySpan<uint> values)
    {
        foreach (uint value in values)
            Write(to, (ushort)value, (ushort)(value >> 16));
    }

    /// <summary>
    /// The usual CRC-32: starts with all bits set, takes a byte at a time through the table and
    /// inverts the end value.
    /// </summary>
    static uint Crc(ReadOnlySpan<byte> content)
    {
        uint crc = uint.MaxValue;
        foreach (byte value in content)
            crc = crcTable[(byte)(crc ^ value)] ^ (crc >> 8);
        return ~crc;
    }

    /// <summary>
    /// Each entry is its index after eight shift steps: 128 shifts down to 1 in seven, and the
    /// eighth gives 0xEDB88320.
    /// </summary>
    static uint[] MakeCrcTable()
    {
        var table = new uint[256];
        for (uint i = 0; i < table.Length; i++)
        {
            uint value = i;
            for (int bit = 0; bit < 8; bit++)
                value = (value & 1) != 0 ? 0xEDB88320 ^ (value >> 1) : value >> 1;
            table[i] = value;
        }
        return table;
    }
}
