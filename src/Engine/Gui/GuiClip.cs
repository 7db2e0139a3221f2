using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// The part of the screen that can be painted on, in pixels: a rectangle or, with turned groups, any convex shape.
/// What sticks out is cut before it is drawn, so that no clip ever needs a draw call of its own.
/// </summary>
sealed class GuiClip
{
    /// <summary>Each edge of a shape can add one corner to a piece.</summary>
    const int MOST_CORNERS = 32;

    readonly Vector2[] corners = new Vector2[MOST_CORNERS];
    int cornerCount;

    internal float Left { get; private set; }
    internal float Top { get; private set; }
    internal float Right { get; private set; }
    internal float Bottom { get; private set; }

    /// <summary>False for a shape that is more than its bounds tell.</summary>
    internal bool IsRectangle => cornerCount == 0;

    internal Rect Bounds => Rect.FromEdges(Left, Top, Right, Bottom);

    internal void SetScreen()
    {
        (Left, Top, Right, Bottom) = (0, 0, Screen.Width, Screen.Height);
        cornerCount = 0;
    }

    /// <summary>The part of another clip that lies within a rectangle of the caller's units.</summary>
    internal void SetWithin(GuiClip outer, Rect area, in Matrix3x2 toPixels)
    {
        var a = Vector2.Transform(new(area.X, area.Y), toPixels);
        var c = Vector2.Transform(new(area.Right, area.Bottom), toPixels);
        cornerCount = 0;
        if (outer.IsRectangle && toPixels.M12 == 0 && toPixels.M21 == 0)
        {
            (Left, Right) = (MathF.Max(outer.Left, MathF.Min(a.X, c.X)), MathF.Min(outer.Right, MathF.Max(a.X, c.X)));
            (Top, Bottom) = (MathF.Max(outer.Top, MathF.Min(a.Y, c.Y)), MathF.Min(outer.Bottom, MathF.Max(a.Y, c.Y)));
            return;
        }

        Span<GuiVertex> shape = stackalloc GuiVertex[MOST_CORNERS];
        var b = Vector2.Transform(new(area.Right, area.Y), toPixels);
        var d = Vector2.Transform(new(area.X, area.Bottom), toPixels);
        (shape[0], shape[1], shape[2], shape[3]) = (At(a), At(b), At(c), At(d));
        int count = outer.Cut(shape, 4);

        (Left, Top, Right, Bottom) = count == 0 ? default : (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        for (int i = 0; i < count; i++)
        {
            var corner = corners[i] = new(shape[i].X, shape[i].Y);
            (Left, Right) = (MathF.Min(Left, corner.X), MathF.Max(Right, corner.X));
            (Top, Bottom) = (MathF.Min(Top, corner.Y), MathF.Max(Bottom, corner.Y));
        }
        cornerCount = count;
    }

    internal bool Contains(Vector2 point)
    {
        if (point.X < Left || point.X >= Right || point.Y < Top || point.Y >= Bottom)
            return false;
        for (int i = 0; i < cornerCount; i++)
        {
            if (SideOf(i, point.X, point.Y) < 0)
                return false;
        }
        return true;
    }

    /// <summary>Cuts a convex piece in place; gives its new number of corners. The span needs room for more.</summary>
    internal int Cut(Span<GuiVertex> piece, int count)
    {
        Span<GuiVertex> before = stackalloc GuiVertex[MOST_CORNERS];
        int edges = IsRectangle ? 4 : cornerCount;
        for (int edge = 0; edge < edges && count > 0; edge++)
        {
            piece[..count].CopyTo(before);
            int last = count - 1;
            float lastSide = Side(edge, before[last]);
            int left = 0;
            for (int i = 0; i < count; i++)
            {
                float side = Side(edge, before[i]);
                if (side >= 0 != lastSide >= 0 && left < MOST_CORNERS)
                    piece[left++] = Between(before[last], before[i], lastSide / (lastSide - side));
                if (side >= 0 && left < MOST_CORNERS)
                    piece[left++] = before[i];
                (last, lastSide) = (i, side);
            }
            count = left;
        }
        return count;
    }

    /// <summary>Positive inside of an edge.</summary>
    float Side(int edge, in GuiVertex point) => IsRectangle
        ? edge switch { 0 => point.X - Left, 1 => point.Y - Top, 2 => Right - point.X, _ => Bottom - point.Y }
        : SideOf(edge, point.X, point.Y);

    float SideOf(int edge, float x, float y)
    {
        var a = corners[edge];
        var way = corners[(edge + 1) % cornerCount] - a;
        float side = way.X * (y - a.Y) - way.Y * (x - a.X);
        return IsMirrored() ? -side : side;
    }

    /// <summary>A mirroring matrix turns the corners' order round.</summary>
    bool IsMirrored()
    {
        float area = 0;
        for (int i = 0; i < cornerCount; i++)
        {
            Vector2 a = corners[i], b = corners[(i + 1) % cornerCount];
            area += a.X * b.Y - a.Y * b.X;
        }
        return area < 0;
    }

    static GuiVertex At(Vector2 place) => new(place.X, place.Y, 0, 0, 0, 0);

    static GuiVertex Between(in GuiVertex a, in GuiVertex b, float share) => new(
        a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share, a.U + (b.U - a.U) * share, a.V + (b.V - a.V) * share,
        a.Color == b.Color ? a.Color : Mix(a.Color, b.Color, share), a.Slot);

    static uint Mix(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
            mixed |= (uint)((a >> shift & 255) + ((int)(b >> shift & 255) - (int)(a >> shift & 255)) * share) << shift;
        return mixed;
    }
}
