using System.Numerics;

namespace Orvane.Engine;

/// <summary>A rectangle that holds its left and top edges, but not the right and bottom ones.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public readonly float Right => X + Width;
    public readonly float Bottom => Y + Height;
    public readonly Vector2 Corner => new(X, Y);
    public readonly Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public readonly Vector2 Size => new(Width, Height);

    public static Rect FromEdges(float left, float top, float right, float bottom) =>
        new(left, top, right - left, bottom - top);

    public readonly bool Contains(GuiPoint point) =>
        point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;

    public readonly bool Overlaps(Rect other) =>
        other.X < Right && X < other.Right && other.Y < Bottom && Y < other.Bottom;

    public readonly Rect Moved(float x, float y) => new(X + x, Y + y, Width, Height);

    /// <summary>Smaller by this much on every side; a negative amount grows it.</summary>
    public readonly Rect Inset(float amount) => new(X + amount, Y + amount, Width - 2 * amount, Height - 2 * amount);

    /// <summary>Grown about its middle where a side is shorter than this.</summary>
    public readonly Rect AtLeast(float side)
    {
        float width = MathF.Max(Width, side), height = MathF.Max(Height, side);
        return new(X - (width - Width) / 2, Y - (height - Height) / 2, width, height);
    }

    /// <summary>The part that both cover; without a common part its size is zero.</summary>
    public readonly Rect Common(Rect other)
    {
        float left = MathF.Max(X, other.X), top = MathF.Max(Y, other.Y);
        return new(left, top,
            MathF.Max(0, MathF.Min(Right, other.Right) - left),
            MathF.Max(0, MathF.Min(Bottom, other.Bottom) - top));
    }
}
