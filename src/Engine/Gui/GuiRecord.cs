using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>A text or a picture that was drawn, with its rectangle and what the groups around it let through, in pixels.</summary>
public readonly record struct DrawnItem(string? Text, Texture? Texture, Rect Area, Rect Clip)
{
    /// <summary>The part that can be seen, unless something else lies over it.</summary>
    public Rect Visible => Area.Common(Clip);
    public bool IsVisible => Visible is { Width: > 0, Height: > 0 };
}

/// <summary>Lists what the GUI draws, in drawing order, also without OpenGL. For tests, walkthroughs and the debug view.</summary>
public static class GuiRecord
{
    static List<DrawnItem> drawn = [], drawing = [];

    /// <summary>Off, it costs nothing.</summary>
    public static bool IsOn { get; set; }

    /// <summary>All of the last repaint.</summary>
    public static ReadOnlySpan<DrawnItem> Items => CollectionsMarshal.AsSpan(drawn);

    internal static void Add(ShapedText? text, Texture? texture, Rect area, in Matrix3x2 toPixels, GuiClip clip)
    {
        if (text is { Letters.Length: 0 })
            return;
        var (a, b) = (Vector2.Transform(new(area.X, area.Y), toPixels), Vector2.Transform(new(area.Right, area.Y), toPixels));
        var (c, d) = (Vector2.Transform(new(area.Right, area.Bottom), toPixels), Vector2.Transform(new(area.X, area.Bottom), toPixels));
        Vector2 least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), most = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        drawing.Add(new(text is null ? null : new(text.Text), texture, Rect.FromEdges(least.X, least.Y, most.X, most.Y), clip.Bounds));
    }

    internal static void Reset()
    {
        drawn.Clear();
        drawing.Clear();
        IsOn = false;
    }

    internal static void EndFrame()
    {
        (drawn, drawing) = (drawing, drawn);
        drawing.Clear();
    }
}
