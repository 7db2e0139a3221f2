/*
 * Writes a Picture as a TGA file, either raw with 24 bits a pixel or run-length packed with 32.
 * Write makes the 18-byte header and builds one row at a time; Pack turns a row into packets with
 * the help of RunAt.
 */
namespace Orvane.Practice;

/// <summary>Writes true-colour TGA pictures, the bottom row first.</summary>
static class Tga
{
    /// <summary>
    /// A packet header keeps its count less one in seven bits, so 128 is the limit.
    /// </summary>
    const int LONGEST_PACKET = 128;

    public static byte[] Plain(Picture picture) => Write(picture, bytesPerPixel: 3, packed: false);

    public static byte[] WithAlpha(Picture picture) => Write(picture, bytesPerPixel: 4, packed: true);

    static byte[] Write(Picture picture, int bytesPerPixel, bool packed)
    {
        var file = new MemoryStream();
        // The third byte is the picture type: 10 is packed true colour, 2 is raw.
        file.Write([0, 0, (byte)(packed ? 10 : 2), 0, 0, 0, 0, 0, 0, 0, 0, 0]);
        file.Write([(byte)picture.Width, (byte)(picture.Width >> 8), (byte)picture.Height, (byte)(picture.Height >> 8)]);
        // Bits for each pixel, then the number of alpha bits. The origin bits stay 0, which means
        // bottom left and so requires the rows from the bottom up.
        file.Write([(byte)(bytesPerPixel * 8), (byte)(bytesPerPixel == 4 ? 8 : 0)]);

        var row = new byte[picture.Width * bytesPerPixel];
        for (int y = picture.Height - 1; y >= 0; y--)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                var (r, g, b, a) = picture.Bytes(x, y);
                // The file wants blue first; with three bytes the slice below drops alpha.
                Span<byte> pixel = [b, g, r, a];
                pixel[..bytesPerPixel].CopyTo(row.AsSpan(x * bytesPerPixel));
            }
            // Each row is packed by itself, so no packet crosses into the next row.
            if (packed)
                Pack(row, bytesPerPixel, file);
            else
                file.Write(row);
        }
        return file.ToArray();
    }

    /// <summary>Runs of one pixel get a header with the high bit, all others go in as they are.</summary>
    static void Pack(ReadOnlySpan<byte> row, int size, Stream file)
    {
        int count = row.Length / size;
        for (int at = 0; at < count;)
        {
            int run = RunAt(row, size, at);
            if (run > 1)
            {
                // Five equal pixels give 0x84 and the pixel once.
                file.WriteByte((byte)(0x80 | (run - 1)));
                file.Write(row.Slice(at * size, size));
                at += run;
                continue;
            }

            // Raw pixels are gathered until a run of three or more begins. A pair inside stays
            // raw, as it would need headers of its own: A B B C becomes one packet with header 3.
            int end = at + 1;
            while (end < count && end - at < LONGEST_PACKET && RunAt(row, size, end) < 3)
                end++;
            file.WriteByte((byte)(end - at - 1));
            file.Write(row[(at * size)..(end * size)]);
            at = end;
        }
    }

    static int RunAt(ReadOnlySpan<byte> row, int size, int at)
    {
        var first = row.Slice(at * size, size);
        int run = 1;
        while (run < LONGEST_PACKET && (at + run + 1) * size <= row.Length && row.Slice((at + run) * size, size).SequenceEqual(first))
            run++;
        return run;
    }
}
