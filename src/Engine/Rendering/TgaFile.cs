/*
 * Turns the bytes of a TGA file into a Texture with four bytes a pixel, red first. Decode reads
 * the header and tests kind, size and length before it makes the texture. Convert then fills it
 * directly, or Unpack does so packet by packet through Convert. Last, rows and columns are put
 * into the texture's order, bottom row and left column first.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Reads TGA pictures: true colour with 16, 24 or 32 bits and grey, packed or not.</summary>
static class TgaFile
{
    const int HEADER = 18, TRUE_COLOR = 2, GREY = 3, PACKED = 8, TOP_ROW_FIRST = 0x20, RIGHT_COLUMN_FIRST = 0x10, LONGEST_RUN = 128;

    /// <summary>Null when the file is of another kind, or too short for its picture.</summary>
    internal static Texture? Decode(ReadOnlySpan<byte> file, bool mipmaps)
    {
        if (file.Length < HEADER)
            return null;
        int type = file[2], bits = file[16], start = HEADER + file[0] + ColorMapSize(file);
        int width = BinaryPrimitives.ReadUInt16LittleEndian(file[12..]), height = BinaryPrimitives.ReadUInt16LittleEndian(file[14..]);
        // Without the packed bit the base kind is left: 10 becomes 2, true colour, and 11 becomes
        // 3, grey.
        bool isKnown = (type & ~PACKED) switch { TRUE_COLOR => bits is 15 or 16 or 24 or 32, GREY => bits == 8, _ => false };
        if (!isKnown || !Texture.IsPossibleSize(width, height) || start > file.Length)
            return null;

        // Before making room for the picture: could the file hold it at all?
        bool isPacked = (type & PACKED) != 0;
        int size = (bits + 7) / 8, count = width * height;
        var data = file[start..];
        // A packet covers at most 128 pixels and stores at least one colour, so this is a lower
        // bound: 256 x 256 at 24 bits needs 196608 bytes plain, and no fewer than 1536 packed.
        // Unpack still finds packed data that ends too early.
        if ((long)data.Length * (isPacked ? LONGEST_RUN : 1) < (long)count * size)
            return null;

        var texture = new Texture(width, height, mipmaps);
        if (isPacked)
        {
            if (!Unpack(data, size, texture.Pixels))
                return null;
        }
        else
        {
            Convert(data, size, texture.Pixels);
        }
        if ((file[17] & TOP_ROW_FIRST) != 0)
            texture.TurnOver();
        if ((file[17] & RIGHT_COLUMN_FIRST) != 0)
            Mirror(texture.Pixels, width);
        return texture;
    }

    static void Mirror(Span<byte> pixels, int width)
    {
        // Each pixel moves as one uint, so its four bytes keep their order.
        var colors = MemoryMarshal.Cast<byte, uint>(pixels);
        for (int row = 0; row < colors.Length; row += width)
            colors.Slice(row, width).Reverse();
    }

    /// <summary>
    /// A true colour file may carry a colour map too, which is only skipped: 256 entries of 24 bits
    /// take 768 bytes.
    /// </summary>
    static int ColorMapSize(ReadOnlySpan<byte> file) =>
        file[1] == 0 ? 0 : BinaryPrimitives.ReadUInt16LittleEndian(file[5..]) * ((file[7] + 7) / 8);

    static bool Unpack(ReadOnlySpan<byte> data, int size, Span<byte> pixels)
    {
        while (pixels.Length > 0)
        {
            if (data.Length == 0)
                return false;
            bool repeats = (data[0] & 0x80) != 0;
            // 0x83 means one stored colour for four pixels, 0x03 four stored colours. A packet
            // that runs past the end of the picture is cut there.
            int count = Math.Min((data[0] & 0x7F) + 1, pixels.Length / 4), stored = (repeats ? 1 : count) * size;
            if (data.Length < 1 + stored)
                return false;

            var run = pixels[..(count * 4)];
            Convert(data[1..], size, repeats ? run[..4] : run);
            for (int i = 4; repeats && i < run.Length; i += 4)
                run[..4].CopyTo(run[i..]);
            data = data[(1 + stored)..];
            pixels = pixels[run.Length..];
        }
        return true;
    }

    /// <summary>Fills the pixels, red first, from as many stored ones, blue first.</summary>
    static void Convert(ReadOnlySpan<byte> data, int size, Span<byte> pixels)
    {
        // The pixels set the length, so callers check first that the data holds enough.
        for (int from = 0, to = 0; to < pixels.Length; from += size, to += 4)
        {
            var (b, g, r, a) = size switch
            {
                1 => (data[from], data[from], data[from], (byte)255),
                2 => FromFiveBits(BinaryPrimitives.ReadUInt16LittleEndian(data[from..])),
                3 => (data[from], data[from + 1], data[from + 2], (byte)255),
                _ => (data[from], data[from + 1], data[from + 2], data[from + 3]),
            };
            (pixels[to], pixels[to + 1], pixels[to + 2], pixels[to + 3]) = (r, g, b, a);
        }
    }

    static (byte, byte, byte, byte) FromFiveBits(int value) => (Widen(value), Widen(value >> 5), Widen(value >> 10), 255);

    /// <summary>
    /// Spreads 0 to 31 over 0 to 255, rounded down: 16 gives 131. The mask drops the bits of other
    /// channels that the shift leaves above.
    /// </summary>
    static byte Widen(int fiveBits) => (byte)((fiveBits & 31) * 255 / 31);
}
