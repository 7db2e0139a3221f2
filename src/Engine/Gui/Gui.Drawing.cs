using System.Numerics;

namespace Orvane.Engine;

/// <summary>Stretched over the rectangle, whole within it, or filling it with what is too much cut off.</summary>
public enum PictureFit { Stretch, KeepAspect, Fill }

partial class Gui
{
    /// <summary>A whole picture. A missing one draws nothing.</summary>
    public static void Picture(Rect area, Texture? texture, PictureFit fit = PictureFit.Stretch)
    {
        if (!IsPainting || !texture.Alive())
            return;
        if (fit == PictureFit.Stretch || area.Width <= 0 || area.Height <= 0)
        {
            PaintWhole(area, texture, Color);
            return;
        }
        float wide = area.Width / texture.Width, high = area.Height / texture.Height;
        if (fit == PictureFit.KeepAspect)
        {
            float scale = MathF.Min(wide, high);
            var size = new Vector2(texture.Width, texture.Height) * scale;
            PaintWhole(new(area.X + (area.Width - size.X) / 2, area.Y + (area.Height - size.Y) / 2, size.X, size.Y), texture, Color);
            return;
        }
        float larger = MathF.Max(wide, high), across = wide / larger / 2, down = high / larger / 2;
        Record(area, texture);
        Paint(area, texture, 0.5f - across, 0.5f + down, 0.5f + across, 0.5f - down, Color);
    }

    /// <summary>Part of a picture: coordinates from 0 to 1 from the bottom left. Beyond that it repeats, negative sizes mirror.</summary>
    public static void PicturePart(Rect area, Texture? texture, Rect part)
    {
        if (!IsPainting || !texture.Alive())
            return;
        Record(area, texture);
        Paint(area, texture, part.X, part.Bottom, part.Right, part.Y, Color);
    }

    /// <summary>A picture in nine parts: corners keep their size, edges and middle are stretched.</summary>
    public static void NinePart(Rect area, Texture? texture, Edges border)
    {
        if (IsPainting && texture.Alive())
            PaintNineParts(area, texture, border, Color);
    }

    /// <summary>A rectangle of one colour; thin lines never get lost between two pixels.</summary>
    public static void Fill(Rect area, Color color)
    {
        if (!IsPainting)
            return;
        if (IsStraight && toPixels.M11 != 0 && toPixels.M22 != 0)
        {
            float width = 1 / MathF.Abs(toPixels.M11), height = 1 / MathF.Abs(toPixels.M22);
            if (area.Width > 0 && area.Width < width)
                area.Width = width;
            if (area.Height > 0 && area.Height < height)
                area.Height = height;
        }
        PaintWhole(area, Texture.White, color * Color);
    }

    /// <summary>A mesh in GUI units, in its place between the pictures around it.</summary>
    public static void DrawMesh(Mesh mesh, Texture? texture, GuiPoint place)
    {
        if (!IsPainting || !mesh.Alive())
            return;
        texture = texture.Alive() ? texture : Texture.White;
        var bounds = mesh.Bounds;
        Record(new(place.X + bounds.Min.X, place.Y + bounds.Min.Y, bounds.Max.X - bounds.Min.X, bounds.Max.Y - bounds.Min.Y), texture);
        if (Graphics.IsReady)
            PaintMesh(mesh, GuiPainter.SlotOf(texture, repeats: true), place);
    }

    /// <summary>Text without a control.</summary>
    public static void Label(Rect area, Caption text, in GuiStyle style) => PaintStyled(area, text.Text, style, style.Normal);
    public static void Label(Rect area, Caption text) => Label(area, text, Skin.Label);

    /// <summary>Translucent dark; draw it twice to darken more.</summary>
    public static void Box(Rect area, Caption text, in GuiStyle style) => PaintStyled(area, text.Text, style, style.Normal);
    public static void Box(Rect area, Caption text = default) => Box(area, text, Skin.Box);

    static Color ControlColor => Enabled ? Color : Color.WithAlpha(Color.A * 0.5f);

    /// <summary>Background and text of a label or control in one of its looks; what the look lacks is as usual.</summary>
    static void PaintStyled(Rect area, ReadOnlySpan<char> text, in GuiStyle style, in GuiLook look)
    {
        if (!IsPainting)
            return;
        var color = ControlColor;
        var background = look.Background ?? style.Normal.Background;
        if (background.Alive())
            PaintNineParts(area, background, style.Border, color * BackgroundColor);
        if (text.IsEmpty)
            return;

        var inner = InnerOf(area, style);
        var shaped = GuiText.Find(text, style, style.Wrap ? MathF.Max(inner.Width, 1) : 0);
        color *= look.Text.A > 0 ? look.Text : style.Normal.Text;
        if (!style.Clip)
        {
            PaintText(inner, shaped, style.Align, color);
            return;
        }
        BeginGroup(inner);
        PaintText(inner with { X = 0, Y = 0 }, shaped, style.Align, color);
        EndGroup();
    }

    /// <summary>Where the text goes. There is always room for the height of one line, so that it is cut at the sides only.</summary>
    static Rect InnerOf(Rect area, in GuiStyle style)
    {
        var padding = style.Padding;
        float height = area.Height - padding.Top - padding.Bottom, missing = MathF.Max(0, Fonts.LineHeight(style.FontSize) - height);
        return new(area.X + padding.Left, area.Y + padding.Top - missing * ((int)style.Align / 3) * 0.5f, area.Width - padding.Left - padding.Right, height + missing);
    }

    static void PaintWhole(Rect area, Texture texture, Color color)
    {
        Record(area, texture);
        Paint(area, texture, 0, 1, 1, 0, color);
    }

    static void Record(Rect area, Texture texture)
    {
        if (GuiRecord.IsOn)
            GuiRecord.Add(null, texture, area, toPixels, Clip);
    }

    static void PaintNineParts(Rect area, Texture texture, Edges border, Color color)
    {
        if (border == default)
        {
            PaintWhole(area, texture, color);
            return;
        }
        Record(area, texture);
        // Where there is no room for the borders, they share what there is.
        float across = MathF.Min(1, area.Width / MathF.Max(border.Left + border.Right, 0.001f)), down = MathF.Min(1, area.Height / MathF.Max(border.Top + border.Bottom, 0.001f));
        ReadOnlySpan<float> x = [area.X, area.X + border.Left * across, area.Right - border.Right * across, area.Right];
        ReadOnlySpan<float> y = [area.Y, area.Y + border.Top * down, area.Bottom - border.Bottom * down, area.Bottom];
        ReadOnlySpan<float> u = [0, border.Left / texture.Width, 1 - border.Right / texture.Width, 1];
        ReadOnlySpan<float> v = [1, 1 - border.Top / texture.Height, border.Bottom / texture.Height, 0];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Paint(Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), texture, u[column], v[row], u[column + 1], v[row + 1], color);
            }
        }
    }

    static void PaintMesh(Mesh mesh, uint slot, GuiPoint place)
    {
        var (vertices, uv, colors) = (mesh.Vertices, mesh.Uv, mesh.Colors);
        uint plain = Color.ToRgba();
        Span<GuiVertex> corners = stackalloc GuiVertex[3];
        for (int part = 0; part < mesh.SubMeshCount; part++)
        {
            var triangles = mesh.GetTriangles(part);
            for (int i = 0; i + 2 < triangles.Length; i += 3)
            {
                for (int j = 0; j < 3; j++)
                {
                    int vertex = triangles[i + j];
                    var at = vertex < uv.Length ? uv[vertex] : default;
                    uint color = vertex < colors.Length ? ((Color)colors[vertex] * Color).ToRgba() : plain;
                    corners[j] = Corner(place.X + vertices[vertex].X, place.Y + vertices[vertex].Y, at.X, at.Y, color, slot);
                }
                PaintPiece(corners);
            }
        }
    }
}
