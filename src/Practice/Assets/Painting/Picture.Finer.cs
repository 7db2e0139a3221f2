using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

// The same picture for machines that can show more.
partial class Picture
{
    /// <summary>How much brightness counts as height where nothing else says how a surface is formed.</summary>
    const float DEPTH_OF_LIGHT = 2.4f;

    /// <summary>Paints it again, so many times as wide and as high.</summary>
    Func<int, Picture>? again;

    /// <summary>How high each pixel stands out: one unit is as steep as a pixel is wide at a side of 256.</summary>
    float[]? heights;

    /// <summary>An empty square whose surface is formed so, and which can be made again so many times as large.</summary>
    public static Picture Formed(int side, float[] heights, Func<int, Picture> again) => new(side, side) { heights = heights, again = again };

    /// <summary>Painted anew with all that is too fine for this size; null for pictures that can't be.</summary>
    public Picture? Larger(int times) => again?.Invoke(times);

    /// <summary>
    /// The normal map, half as wide and high: red looks right, green up. Colours say where light comes from, these only how the surface bends it.
    /// </summary>
    public byte[] Bumps()
    {
        int wide = width / 2, high = height / 2;
        var low = new float[wide * high];
        for (int y = 0; y < high; y++)
        {
            for (int x = 0; x < wide; x++)
                low[y * wide + x] = (HeightAt(x * 2, y * 2) + HeightAt(x * 2 + 1, y * 2) + HeightAt(x * 2, y * 2 + 1) + HeightAt(x * 2 + 1, y * 2 + 1)) / 4;
        }

        // Steepness doesn't depend on how finely it is painted. Half of it is enough: the colours have some light and shade already.
        float steepness = 0.5f * wide / 256;
        using var bitmap = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var bytes = bitmap.GetPixelSpan();
        for (int y = 0; y < high; y++)
        {
            int above = (y + high - 1) % high * wide, below = (y + 1) % high * wide;
            for (int x = 0; x < wide; x++)
            {
                int row = y * wide, at = (row + x) * 4;
                var slope = new Vector2(low[row + (x + wide - 1) % wide] - low[row + (x + 1) % wide], low[below + x] - low[above + x]) * steepness / 2;
                var normal = Vector3.Normalize(new(slope, 1));
                (bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]) = (ToByte(normal.X), ToByte(normal.Y), ToByte(normal.Z), 255);
            }
        }
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 4))!;
        return data.ToArray();
    }

    float HeightAt(int x, int y) => heights is not null ? heights[y * width + x] : (pixels[y * width + x] * pixels[y * width + x].W).AsVector3().Length() * DEPTH_OF_LIGHT;

    /// <summary>In steps of four: nobody sees them, and the file is half as large.</summary>
    static byte ToByte(float part) => (byte)Math.Clamp(MathF.Round((part * 0.5f + 0.5f) * 64) * 4, 0, 255);
}
