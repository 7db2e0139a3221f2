/*
 * Adds drawing steps to a canvas, from filled areas and lines to a whole gem. Each call makes its
 * own paint and disposes of it, so nothing carries over to the next; only the canvas's transform
 * and the order of calls matter, as later steps cover earlier ones.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Drawing steps that all sprites share.</summary>
static class Brush
{
    public static void Fill(this SKCanvas canvas, SKRect area, SKColor top, SKColor bottom, float corner = 0)
    {
        using var shader = SKShader.CreateLinearGradient(new(area.Left, area.Top), new(area.Left, area.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        // Straight edges are left unsmoothed, so areas that meet on whole pixels show no seam;
        // only round corners need smoothing.
        using var paint = new SKPaint { Shader = shader, IsAntialias = corner > 0 };
        canvas.DrawRoundRect(area, corner, corner, paint);
    }

    public static void Outline(this SKCanvas canvas, SKRect area, SKColor colour, float width, float corner = 0)
    {
        using var paint = new SKPaint { Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width, IsAntialias = true };
        // A stroke lies half on either side of its path. Drawn in by half its width, it stays
        // within the area: 4 wide on 0 to 20 runs along 2 and 18.
        area.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }

    /// <summary>A metal strip: dark edges, a bright line inside.</summary>
    public static void Strip(this SKCanvas canvas, SKRect area, bool upright)
    {
        // The colours run across the strip, so that the bright line follows its length.
        var end = upright ? new SKPoint(area.Right, area.Top) : new SKPoint(area.Left, area.Bottom);
        SKColor[] colours = [Palette.Bronze, Palette.Gold, Palette.Cream, Palette.Gold, Palette.Bronze];
        using var shader = SKShader.CreateLinearGradient(new(area.Left, area.Top), end, colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }

    /// <summary>A drawn line through points, with round ends.</summary>
    public static void Line(this SKCanvas canvas, SKColor colour, float width, params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        // Needs at least one point; an empty list throws here.
        path.MoveTo(points[0]);
        foreach (var point in points[1..])
            path.LineTo(point);
        using var line = path.Detach();
        using var paint = new SKPaint
        {
            Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width, IsAntialias = true,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(line, paint);
    }

    public static void Polygon(this SKCanvas canvas, SKColor colour, params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        // Closing joins the last point to the first, so callers need not repeat it.
        path.AddPoly(points, close: true);
        using var shape = path.Detach();
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawPath(shape, paint);
    }

    public static void Dot(this SKCanvas canvas, SKColor colour, float x, float y, float radius)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A cut stone in a setting.</summary>
    public static void Gem(this SKCanvas canvas, SKColor colour, float x, float y, float radius)
    {
        // From large to small, each over the last. With a radius of 10 the stone is 6.4 in its
        // dark tone and 5.2 in its own colour, set 0.6 lower, which leaves a shadow of 1.8 above
        // and 0.6 below.
        canvas.Dot(Palette.Bronze, x, y, radius);
        canvas.Dot(Palette.Gold, x, y, radius * 0.85f);
        canvas.Dot(Palette.Mix(colour, SKColors.Black, 0.45f), x, y, radius * 0.64f);
        canvas.Dot(colour, x, y + radius * 0.06f, radius * 0.52f);
        canvas.Dot(SKColors.White.WithAlpha(210), x - radius * 0.18f, y - radius * 0.2f, radius * 0.15f);
    }
}
