/*
 * Holds an image as rows of colours whose alpha is not multiplied in, and turns it into bytes,
 * JPEG or PNG. Paint asks a function at each pixel's centre, while Draw lets Skia draw, divides
 * the alpha out again and has Bleed colour the clear pixels. Both keep a closure that runs the
 * same callback at a larger size, so a callback must give the same result when it is called later.
 * Times and Brighter work on a copy, Brighten on the picture itself. Values may pass 1 in between,
 * as Bytes limits them on the way out.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Colours from 0 to 1 with alpha, the top row first.</summary>
sealed partial class Picture(int width, int height)
{
    readonly Vector4[] pixels = new Vector4[width * height];

    public int Width => width;

    public int Height => height;

    /// <summary>
    /// A reference, so callers write pixels through it. Only the index into the whole array is
    /// checked: an x equal to the width lands on the next row.
    /// </summary>
    public ref Vector4 this[int x, int y] => ref pixels[y * width + x];

    /// <summary>The colour at a place between pixels.</summary>
    public Vector4 Between(float u, float v)
    {
        // Pixel centres lie at halves: with a width of 256, u = 0.5 gives 127.5, midway between
        // pixels 127 and 128. The upper limit of 254.99 keeps left + 1 inside. Each side needs at
        // least two pixels, since Math.Clamp throws if its limits are reversed.
        float x = Math.Clamp(u * width - 0.5f, 0, width - 1.01f), y = Math.Clamp(v * height - 0.5f, 0, height - 1.01f);
        int left = (int)x, top = (int)y;
        return Vector4.Lerp(Vector4.Lerp(this[left, top], this[left + 1, top], x - left), Vector4.Lerp(this[left, top + 1], this[left + 1, top + 1], x - left), y - top);
    }

    /// <summary>Asks for the colour of each pixel; u goes right and v down, both from 0 to 1.</summary>
    public static Picture Paint(int width, int height, Func<float, float, Vector4> colour)
    {
        var picture = new Picture(width, height) { again = times => Paint(width * times, height * times, colour) };
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                picture[x, y] = colour((x + 0.5f) / width, (y + 0.5f) / height);
        }
        return picture;
    }

    /// <summary>Takes over what was drawn with smooth edges.</summary>
    public static Picture Draw(int width, int height, Action<SKCanvas> draw) => Draw(width, height, 1, draw);

    /// <summary>
    /// Width and height are already multiplied by the scale; the canvas is scaled as well, so the
    /// callback draws in the units of the smallest size.
    /// </summary>
    static Picture Draw(int width, int height, int scale, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(scale);
            draw(canvas);
        }

        var picture = new Picture(width, height) { again = times => Draw(width * times, height * times, scale * times, draw) };
        var bytes = bitmap.GetPixelSpan();
        for (int i = 0; i < picture.pixels.Length; i++)
        {
            var colour = new Vector4(bytes[i * 4], bytes[i * 4 + 1], bytes[i * 4 + 2], bytes[i * 4 + 3]) / 255;
            // Skipping these avoids a division by zero below and leaves them at default, the mark
            // by which Bleed finds them.
            if (colour.W == 0)
                continue;
            // A larger one shows what the surface is made of.
            float grain = scale > 1 ? 1 + 0.09f * Grain.At(i % width, i / width) : 1;
            picture.pixels[i] = new(colour.AsVector3() * grain / colour.W, colour.W);
        }
        picture.Bleed();
        return picture;
    }

    /// <summary>Gives clear pixels the colour of their neighbours: smaller sizes of a texture mix it into the edges, which would turn black.</summary>
    void Bleed()
    {
        const int REACH = 8;
        if (!pixels.Contains(default))
            return;
        var before = new Vector4[pixels.Length];
        for (int pass = 0; pass < REACH; pass++)
        {
            // Reading from the state before the pass lets colour spread by just one pixel each
            // time, so by 8 in all, whatever the order of the loop.
            pixels.CopyTo(before, 0);
            for (int i = 0; i < pixels.Length; i++)
            {
                if (before[i] != default)
                    continue;

                // At a border the missing neighbour is replaced by the pixel itself, which is
                // still default and so isn't counted.
                var (sum, count) = (Vector3.Zero, 0);
                foreach (int near in (ReadOnlySpan<int>)[i % width > 0 ? i - 1 : i, i % width < width - 1 ? i + 1 : i, Math.Max(i - width, i % width), Math.Min(i + width, pixels.Length - width + i % width)])
                {
                    if (before[near] != default)
                        (sum, count) = (sum + before[near].AsVector3(), count + 1);
                }
                if (count > 0)
                    pixels[i] = new(sum / count, 0);
            }
        }

        // What is farther away only matters to the smallest sizes.
        var seen = pixels.Where(pixel => pixel != default).DefaultIfEmpty().Aggregate(Vector4.Zero, (sum, pixel) => sum + new Vector4(pixel.AsVector3(), 1));
        // W of the sum is the number of coloured pixels. In a picture without any, DefaultIfEmpty
        // supplies one empty pixel, so this divides by 1, not 0.
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] == default)
                pixels[i] = new(seen.AsVector3() / seen.W, 0);
        }
    }

    public Vector3 Mean() => pixels.Aggregate(Vector3.Zero, (sum, pixel) => sum + pixel.AsVector3()) / pixels.Length;

    /// <summary>A copy, each pixel multiplied by the answer for its place.</summary>
    public Picture Times(Func<float, float, Vector4> colour)
    {
        var picture = Copy().Multiply(colour);
        // The larger picture is freshly painted, so it can be multiplied in place.
        picture.again = again is null ? null : times => Larger(times)!.Multiply(colour);
        return picture;
    }

    Picture Multiply(Func<float, float, Vector4> colour)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                this[x, y] *= colour((x + 0.5f) / width, (y + 0.5f) / height);
        }
        return this;
    }

    /// <summary>
    /// The heights are shared, not copied, and the closure for larger sizes is left out: Larger
    /// gives null for a copy unless the caller sets it, as Times does.
    /// </summary>
    Picture Copy()
    {
        var copy = new Picture(width, height) { heights = heights };
        pixels.CopyTo(copy.pixels, 0);
        return copy;
    }

    /// <summary>A copy with lifted dark and middle tones; white stays white. A tint darkens it before.</summary>
    public Picture Brighter(Vector3? tint = null) => Copy().Brighten(tint ?? Vector3.One);

    /// <summary>The same without a copy.</summary>
    public Picture Brighten(Vector3 tint)
    {
        var light = new Vector4(tint, 1);
        foreach (ref var pixel in pixels.AsSpan())
        {
            // The distance from white is raised to the power 1.5: a tone of 0.36 is 0.64 away,
            // 0.64 * 0.8 = 0.512, which gives 0.488. Black stays black too, and alpha is kept.
            var dark = Vector4.One - Vector4.Clamp(pixel * light, Vector4.Zero, Vector4.One);
            pixel = (Vector4.One - dark * Vector4.SquareRoot(dark)) with { W = pixel.W };
        }
        return this;
    }

    public (byte R, byte G, byte B, byte A) Bytes(int x, int y)
    {
        // Adding a half makes the cast round to the nearest: 0.5 becomes 128, and 1 becomes 255.5
        // and then 255.
        var colour = Vector4.Clamp(this[x, y], Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)colour.W);
    }

    public byte[] Jpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    public byte[] Png() => Encode(SKEncodedImageFormat.Png, 100);

    public SKBitmap ToBitmap()
    {
        // Unpremul matches how the pixels are stored. The caller has to dispose of the bitmap.
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var bytes = bitmap.GetPixelSpan();
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int at = (y * width + x) * 4;
                (bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]) = Bytes(x, y);
            }
        }
        return bitmap;
    }

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var bitmap = ToBitmap();
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }
}
