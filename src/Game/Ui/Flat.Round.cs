using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Rectangles with round corners: a disc or a ring that is stretched in its middle, made once for each size in pixels.
partial class Flat
{
    const int OUTSIDE = -1;

    static readonly Dictionary<(int Radius, int Line), Texture> discs = [];

    /// <summary>Filled, or with a line's thickness only the outline. The radius is at most half of the shorter side.</summary>
    public static void Round(Rect area, Color color, float radius, float line = 0) =>
        Stretch(area, color, radius, line <= 0 ? 0 : (int)MathF.Max(1, MathF.Round(line * Ui.Unit)));

    /// <summary>What such a shape leaves free of its rectangle.</summary>
    public static void Corners(Rect area, Color color, float radius) => Stretch(area, color, radius, OUTSIDE);

    static void Stretch(Rect area, Color color, float radius, int thick)
    {
        if (!Gui.Event.IsRepaint)
            return;
        float unit = Ui.Unit;
        var matrix = Gui.Matrix;
        // On whole pixels, or corners and edges look blurred.
        var (left, top) = (MathF.Round(matrix.M41 + area.X * unit), MathF.Round(matrix.M42 + area.Y * unit));
        var pixels = new Rect(left - matrix.M41, top - matrix.M42, MathF.Round(area.Width * unit), MathF.Round(area.Height * unit));
        if (pixels.Width < 2 || pixels.Height < 2)
            return;
        int round = (int)MathF.Max(1, MathF.Round(MathF.Min(radius * unit, MathF.Min(pixels.Width, pixels.Height) / 2 - 1)));

        var before = Gui.Color;
        Gui.Matrix = Matrix4x4.CreateScale(1 / unit, 1 / unit, 1) * matrix;
        Gui.Color = before * color.WithAlpha(color.A * Alpha);
        Gui.NinePart(pixels, Disc(round, thick), new(round + 1));
        (Gui.Matrix, Gui.Color) = (matrix, before);
    }

    static Texture Disc(int radius, int line)
    {
        if (!discs.TryGetValue((radius, line), out var disc) || !disc.Alive())
            discs[(radius, line)] = disc = MakeDisc(radius, line);
        return disc;
    }

    /// <summary>Two pixels wider than its radius says: they are stretched.</summary>
    static Texture MakeDisc(int radius, int line) => Ui.Shape($"disc {radius} {line}", 2 * radius + 2, (x, y) =>
    {
        float far = Vector2.Distance(new(x, y), Vector2.Clamp(new(x, y), new(radius), new(radius + 2)));
        float disc = Maths.Clamp01(radius - far + 0.5f);
        if (line == OUTSIDE)
            return 1 - disc;
        return line > 0 ? disc * Maths.Clamp01(far - (radius - line) + 0.5f) : disc;
    });
}
