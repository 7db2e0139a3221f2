using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A glyph in a page: its place from the pen on the base line in pixels, and its texture coordinates. Without a page it is empty.</summary>
readonly record struct GlyphPicture(GuiPainterPage? Page, float Left, float Top, float Width, float Height, float U, float V, float EndU, float EndV);

/// <summary>
/// Draws each glyph once for every size in pixels that is needed. Small ones are drawn at four places between two pixels, so that
/// letters keep their distances and stay sharp.
/// </summary>
static class GlyphPictures
{
    const int LARGEST = 240, LARGEST_BETWEEN_PIXELS = 28;

    static readonly Dictionary<ulong, GlyphPicture> known = [];
    static readonly SKPaint fill = new() { IsAntialias = true, Color = SKColors.White };
    static readonly SKPaint edge = new() { IsAntialias = true, Color = SKColors.Black, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Finds the picture of a glyph whose pen stands at x, and moves x to the whole pixel from which the picture counts.</summary>
    internal static GlyphPicture Find(Glyph glyph, float size, ref float x, bool outlined)
    {
        // Quarters of a pixel, for the size and for the place.
        int quarters = Math.Clamp((int)MathF.Round(size * 4), 4, LARGEST * 4), place = 0;
        if (size <= LARGEST_BETWEEN_PIXELS)
        {
            int all = (int)MathF.Floor(x * 4 + 0.5f);
            place = all & 3;
            x = all >> 2;
        }
        else
            x = MathF.Round(x);

        ulong key = glyph.Number | (ulong)glyph.Font << 16 | (ulong)quarters << 24 | (ulong)place << 40 | (outlined ? 1UL << 48 : 0);
        if (!known.TryGetValue(key, out var picture))
            known.Add(key, picture = Draw(glyph, quarters / 4f, place / 4f, outlined));
        return picture;
    }

    /// <summary>The page serves others from now on.</summary>
    internal static void Forget(GuiPainterPage page)
    {
        foreach (var (key, picture) in known)
        {
            if (picture.Page == page)
                known.Remove(key);
        }
    }

    static GlyphPicture Draw(Glyph glyph, float size, float shift, bool outlined)
    {
        using var font = new SKFont(Fonts.FaceOf(glyph.Font), size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(glyph.Number);
        if (path is null || path.IsEmpty)
            return default;

        path.Transform(SKMatrix.CreateScale(1, Fonts.FitToPixels(size)));

        float edgeWidth = outlined ? MathF.Max(1, size / 12) : 0;
        var bounds = path.TightBounds;
        int left = (int)MathF.Floor(bounds.Left + shift - edgeWidth), top = (int)MathF.Floor(bounds.Top - edgeWidth);
        int width = (int)MathF.Ceiling(bounds.Right + shift + edgeWidth) - left, height = (int)MathF.Ceiling(bounds.Bottom + edgeWidth) - top;

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(shift - left, -top);
        if (outlined)
        {
            edge.StrokeWidth = edgeWidth * 2;
            canvas.DrawPath(path, edge);
        }
        canvas.DrawPath(path, fill);
        canvas.Flush();

        // One empty pixel around it, for the filter between pixels.
        var (page, x, y) = GuiPages.Reserve(width + 2, height + 2);
        Copy(MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()), width, height, page, x, y, empty: outlined ? 0 : 0x00FFFFFFu);
        const float pixel = 1f / GuiPainterPage.SIDE;
        return new(page, left, top, width, height, (x + 1) * pixel, (y + 1) * pixel, (x + 1 + width) * pixel, (y + 1 + height) * pixel);
    }

    static void Copy(ReadOnlySpan<uint> pixels, int width, int height, GuiPainterPage page, int x, int y, uint empty)
    {
        var to = MemoryMarshal.Cast<byte, uint>(page.Pixels.AsSpan());
        for (int row = 0; row < height + 2; row++)
        {
            var target = to.Slice((y + row) * GuiPainterPage.SIDE + x, width + 2);
            // What is empty has the colour of the edge beside it, which the filter mixes with it.
            target.Fill(empty);
            if (row == 0 || row > height)
                continue;
            for (int i = 0; i < width; i++)
                target[i + 1] = pixels[(row - 1) * width + i] is var pixel and > 0x00FFFFFF ? WithoutAlpha(pixel) : empty;
        }
        page.Added(x, y, width + 2, height + 2);
    }

    /// <summary>Undoes the multiplication by alpha; all three colours of a glyph are the same.</summary>
    static uint WithoutAlpha(uint pixel)
    {
        uint alpha = pixel >> 24;
        uint grey = Math.Min(255, ((pixel & 255) * 255 + alpha / 2) / alpha);
        return alpha << 24 | grey * 0x010101;
    }
}
