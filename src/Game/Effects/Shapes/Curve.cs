namespace Orvane;

/// <summary>A smooth way through points.</summary>
static class Curve
{
    /// <summary>The place at a share of the way, 0 at the first point and 1 at the last. It passes through all of them.</summary>
    public static GamePoint At(ReadOnlySpan<GamePoint> points, float share)
    {
        if (points.Length < 2)
            return points.Length == 0 ? default : points[0];
        int last = points.Length - 1;
        float way = Math.Clamp(share, 0, 1) * last;
        int from = Math.Min((int)way, last - 1);
        float t = way - from;
        GamePoint a = points[Math.Max(from - 1, 0)], b = points[from], c = points[from + 1], d = points[Math.Min(from + 2, last)];
        return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5f;
    }
}
