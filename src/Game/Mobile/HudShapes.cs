using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Discs, rings and triangles of the phone's HUD. Their textures are made once for each size that is needed, so that edges are
/// smooth in all of them.
/// </summary>
static class HudShapes
{
    const int THICKNESSES = 200, DISC = 0, TRIANGLE = THICKNESSES;

    static readonly int[] sides = [16, 24, 32, 48, 64, 96, 128, 192, 256, 384];
    static readonly Dictionary<int, Texture> made = [];
    static Mesh? disc;

    /// <summary>All that is drawn until the end of the <c>using</c> is so much fainter.</summary>
    public static Faded Fade(float alpha) => new(alpha);

    public static void Disc(GuiPoint centre, float radius, Color color) => Draw(DISC, centre, 2 * radius, 2 * radius, 0, color);

    /// <summary>Its thickness lies within the radius, and is at most half of it.</summary>
    public static void Ring(GuiPoint centre, float radius, float thick, Color color)
    {
        int thickness = Math.Clamp(Maths.Round(thick / MathF.Max(1, radius) * THICKNESSES), 1, THICKNESSES / 2);
        Draw(thickness, centre, 2 * radius, 2 * radius, 0, color);
    }

    /// <summary>Points upwards until it is turned.</summary>
    public static void Triangle(GuiPoint centre, float width, float height, float degrees, Color color) =>
        Draw(TRIANGLE, centre, width, height, degrees, color);

    /// <summary>The largest disc of a square picture.</summary>
    public static void RoundPicture(GuiPoint centre, float radius, Texture picture)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var matrix = Gui.Matrix;
        Gui.Matrix = Matrix4x4.CreateScale(radius, radius, 1) * Matrix4x4.CreateTranslation(centre.X, centre.Y, 0) * matrix;
        Gui.DrawMesh(disc ??= MakeDisc(), picture, default);
        Gui.Matrix = matrix;
    }

    /// <summary>One line with a shadow; smaller where it would be longer than its rectangle.</summary>
    public static void Text(Rect area, Caption text, float size, Color color, TextAlign align = TextAlign.MiddleCentre, bool bold = false)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var style = Ui.Text(MathF.Max(8, size), color, align, bold);
        if (style.WidthOf(text.Text) is var width && width > area.Width)
            style = style with { Size = MathF.Max(8, style.Size * area.Width / width) };
        Gui.Label(area.Moved(1.5f, 1.5f), text, style with { TextColor = new(0, 0, 0, 0.9f * color.A) });
        Gui.Label(area, text, style);
    }

    public static Rect Square(GuiPoint centre, float half) => new(centre.X - half, centre.Y - half, 2 * half, 2 * half);

    /// <summary>The sides of kept pictures: the smallest one that has a pixel for each on the screen.</summary>
    internal static int SideFor(float pixels)
    {
        foreach (int side in sides)
        {
            if (side >= pixels)
                return side;
        }
        return sides[^1];
    }

    public static void Reset()
    {
        foreach (var texture in made.Values)
            texture.Destroy();
        made.Clear();
        disc?.Destroy();
        disc = null;
    }

    static void Draw(int shape, GuiPoint centre, float width, float height, float degrees, Color color)
    {
        if (!Gui.Event.IsRepaint || width <= 0 || height <= 0)
            return;
        int side = SideFor(MathF.Max(width, height) * Ui.Unit), key = 1000 * shape + side;
        if (!made.TryGetValue(key, out var texture))
            made.Add(key, texture = Make(shape, side));
        var (before, matrix) = (Gui.Color, Gui.Matrix);
        if (degrees != 0)
            Gui.Turn(degrees, centre);
        Gui.Color = before * color;
        Gui.Picture(new(centre.X - width / 2, centre.Y - height / 2, width, height), texture);
        (Gui.Color, Gui.Matrix) = (before, matrix);
    }

    static Texture Make(int shape, int side)
    {
        var texture = new Texture(side, side) { Name = "hud shape", Wrap = TextureWrap.Clamp };
        texture.Pixels.AsSpan().Fill(255);
        float half = side / 2f;
        for (int i = 0; i < side * side; i++)
        {
            float x = i % side + 0.5f - half, y = i / side + 0.5f - half;
            // Row 0 is the bottom row, where the triangle has its base.
            float alpha = shape == TRIANGLE ? 0.9f * ((half - y) / 2 - MathF.Abs(x)) : RoundAlpha(shape, half, MathF.Sqrt(x * x + y * y));
            texture.Pixels[4 * i + 3] = (byte)(255 * Maths.Clamp01(alpha));
        }
        texture.Changed();
        return texture;
    }

    /// <summary>A fan of radius 1 that shows the middle of its picture.</summary>
    static Mesh MakeDisc()
    {
        const int CORNERS = 48;
        var places = new Vector3[CORNERS + 1];
        var triangles = new int[3 * CORNERS];
        for (int i = 0; i < CORNERS; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / CORNERS);
            places[i] = new(cos, sin, 0);
            (triangles[3 * i], triangles[3 * i + 1], triangles[3 * i + 2]) = (i, (i + 1) % CORNERS, CORNERS);
        }
        var mesh = new Mesh { Name = "hud disc", Vertices = places, Uv = [.. places.Select(static place => new Vector2(0.5f + place.X / 2, 0.5f - place.Y / 2))] };
        mesh.SetTriangles(triangles);
        mesh.RecalculateBounds();
        return mesh;
    }

    static float RoundAlpha(int shape, float radius, float distance)
    {
        float inner = radius * (1 - (float)shape / THICKNESSES);
        return Maths.Clamp01(radius - distance) * (shape == DISC ? 1 : Maths.Clamp01(distance - inner + 0.5f));
    }

    /// <summary>The time in which all is fainter.</summary>
    public readonly ref struct Faded
    {
        readonly Color before;

        internal Faded(float alpha)
        {
            before = Gui.Color;
            Gui.Color = before.WithAlpha(before.A * alpha);
        }

        public void Dispose() => Gui.Color = before;
    }
}
