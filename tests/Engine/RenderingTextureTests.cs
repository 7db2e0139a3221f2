/*
 * Checks that Texture.Decode turns small picture files into RGBA pixels with the bottom row first,
 * and returns null for files that are cut short or promise too much. Encode builds each file in
 * memory, with SkiaSharp for png and jpeg and byte by byte for bmp and tga. ColorAt paints the
 * same four coloured quarters for all kinds, so one set of expectations serves them.
 */
using Orvane.Engine;
using SkiaSharp;

namespace Orvane.Tests;

public class RenderingTextureTests
{
    // Two by two, top row first: red, green, blue, white.
    static readonly SKColor[] corners = [new(255, 0, 0), new(0, 255, 0), new(0, 0, 255), new(255, 255, 255)];

    [Theory]
    [InlineData("png")]
    [InlineData("jpeg")]
    [InlineData("bmp")]
    [InlineData("tga 16")]
    [InlineData("tga 24")]
    [InlineData("tga 24 right first")]
    [InlineData("tga 32 top first")]
    [InlineData("tga 32 packed")]
    [InlineData("tga grey")]
    public void Pictures_are_decoded_with_the_bottom_row_first_and_cut_ones_are_refused(string kind)
    {
        var file = Encode(kind);
        var texture = Texture.Decode(file, "muestra");

        Assert.NotNull(texture);
        Assert.Equal(("muestra", 16, 16), (texture.Name, texture.Width, texture.Height));
        (int X, int Y)[] places = [(3, 12), (12, 12), (3, 3), (12, 3)];
        for (int i = 0; i < places.Length; i++)
        {
            var wanted = kind == "tga grey" ? new SKColor(corners[i].Red, corners[i].Red, corners[i].Red) : corners[i];
            // The places follow the order of the corners but count y from the bottom: (3, 12) lies
            // in the top left quarter, at byte (12 * 16 + 3) * 4 = 780.
            var pixel = texture.Pixels.AsSpan((places[i].Y * 16 + places[i].X) * 4, 4);
            // The tolerance is for the sum of three channels and leaves room for jpeg loss.
            // Five-bit white has to be widened to nearly 255: a bare 31 << 3 is 248, and 3 * 7 =
            // 21 would fail.
            Assert.True(Math.Abs(pixel[0] - wanted.Red) + Math.Abs(pixel[1] - wanted.Green) + Math.Abs(pixel[2] - wanted.Blue) < 12, $"corner {i}: {string.Join(' ', pixel.ToArray())}");
            Assert.Equal(255, pixel[3]);
        }

        for (int length = 0; length < file.Length * 3 / 4; length += 7)
            Assert.Null(Texture.Decode(file.AsSpan(0, length), "cortada"));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(10_000_000)] // packed, it might just hold the picture
    public void A_header_that_promises_a_giant_picture_is_refused_before_memory_is_taken(int length)
    {
        // Width and height are 0x3FFF, low byte first, so 16383 each. At four bytes a pixel that
        // is about 1 GiB, against the 1 MiB allowed below.
        byte[] file = [0, 0, 10, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0xFF, 0x3F, 0xFF, 0x3F, 32, 0, .. new byte[length]];
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(Texture.Decode(file, "gigante"));
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1 << 20);
    }

    static byte[] Encode(string kind)
    {
        using var bitmap = new SKBitmap(16, 16, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (int i = 0; i < 256; i++)
            bitmap.SetPixel(i % 16, i / 16, ColorAt(i % 16, i / 16));
        if (kind is "png" or "jpeg")
            return bitmap.Encode(kind == "png" ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg, 95).ToArray();

        bool isBmp = kind == "bmp", isTopFirst = kind.EndsWith("top first"), isRightFirst = kind.EndsWith("right first"), isPacked = kind.EndsWith("packed"), isGrey = kind.EndsWith("grey");
        int bits = isBmp ? 24 : isGrey ? 8 : int.Parse(kind.Split(' ')[1]);
        var file = new List<byte>();
        // The bmp size field is 54 + 3 * 256 = 822, the header plus 16 * 16 * 3 bytes; rows of 48
        // bytes need no padding. The tga header announces a two-byte id, which the decoder has to
        // skip.
        if (isBmp)
            file.AddRange([(byte)'B', (byte)'M', 54, 3, 0, 0, 0, 0, 0, 0, 54, 0, 0, 0, 40, 0, 0, 0, 16, 0, 0, 0, 16, 0, 0, 0, 1, 0, 24, 0, .. new byte[24]]);
        else
            file.AddRange([2, 0, (byte)((isGrey ? 3 : 2) + (isPacked ? 8 : 0)), 0, 0, 0, 0, 0, 0, 0, 0, 0, 16, 0, 16, 0, (byte)bits, (byte)(isTopFirst ? 0x20 : isRightFirst ? 0x10 : 0), (byte)'i', (byte)'d']);

        for (int row = 0; row < 16; row++)
        {
            for (int x = 0; x < 16; x += isPacked ? 8 : 1)
            {
                // In 0x87 the high bit marks a repeated pixel and the 7 means eight of them, which
                // is just the width of a quarter.
                if (isPacked)
                    file.Add(0x87);
                file.AddRange(Pixel(ColorAt(isRightFirst ? 15 - x : x, isTopFirst ? row : 15 - row), bits));
            }
        }
        return [.. file];
    }

    static SKColor ColorAt(int x, int y) => corners[(y < 8 ? 0 : 2) + (x < 8 ? 0 : 1)];

    static byte[] Pixel(SKColor c, int bits) => bits switch
    {
        8 => [c.Red],
        16 => BitConverter.GetBytes((ushort)(c.Blue >> 3 | c.Green >> 3 << 5 | c.Red >> 3 << 10)),
        24 => [c.Blue, c.Green, c.Red],
        _ => [c.Blue, c.Green, c.Red, 255],
    };
}
