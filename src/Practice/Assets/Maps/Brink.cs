using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Builds what is seen where ground ends over an abyss: the rock below its edge. Corners of tiles are asked for by their numbers and
/// answered in the space of the model.
/// </summary>
sealed class Brink(Sculptor sculptor, Func<int, int, bool> isGround, Func<int, int, Vector3> corner, int seed)
{
    /// <summary>A ledge of the rock: how deep it lies, and how far the rock stands out there or falls back.</summary>
    public readonly record struct Ledge(float Depth, float Out);

    /// <summary>
    /// The picture reaches from the edge down to the last ledge, and so many units along it. What stands out counts from the middle,
    /// where there is one; 0 then is the edge and -1 the middle.
    /// </summary>
    public void Build(string texture, float units, ReadOnlySpan<Ledge> ledges, Vector2? middle = null)
    {
        foreach (var way in Edges())
        {
            var points = new Vector3[way.Count, ledges.Length + 1];
            for (int i = 0; i < way.Count; i++)
            {
                var (x, y) = way[i];
                var top = corner(x, y);
                points[i, 0] = top;
                for (int k = 0; k < ledges.Length; k++)
                    points[i, k + 1] = Rock(top, x, y, k, ledges[k], middle);
            }

            float from = 0, deepest = ledges[^1].Depth;
            for (int i = 0; i + 1 < way.Count; i++)
            {
                float to = from + MathF.Max(Vector3.Distance(points[i, 0], points[i + 1, 0]), 1) / units;
                for (int k = 0; k < ledges.Length; k++)
                {
                    float high = 1 - (k == 0 ? 0 : ledges[k - 1].Depth / deepest), low = 1 - ledges[k].Depth / deepest;
                    sculptor.Paint(texture, new(from, low, to, high)).Plate(points[i, k + 1], points[i + 1, k + 1], points[i + 1, k], points[i, k]);
                }
                from = to;
            }
        }
    }

    Vector3 Rock(Vector3 top, int x, int y, int level, Ledge ledge, Vector2? middle)
    {
        float Uneven(int what) => Noise.Random(x * 8 + what, y, seed + level) - 0.5f;
        var place = new Vector2(top.X, top.Y);
        var way = middle is { } centre ? (place - centre) * ledge.Out : Outwards(x, y) * ledge.Out;
        float rough = MathF.Min(middle is null ? 44 : 60, ledge.Depth);
        return new(place + way + new Vector2(Uneven(0), Uneven(1)) * rough, top.Z - ledge.Depth * (1 + 0.5f * Uneven(2)));
    }

    /// <summary>Away from the tiles of ground around a corner.</summary>
    Vector2 Outwards(int x, int y)
    {
        var way = Vector2.Zero;
        foreach (var (tileX, tileY) in new[] { (x, y), (x - 1, y), (x, y - 1), (x - 1, y - 1) })
            way -= isGround(tileX, tileY) ? new Vector2(tileX + 0.5f - x, tileY + 0.5f - y) : Vector2.Zero;
        return way.LengthSquared() > 0.01f ? Vector2.Normalize(way) : way;
    }

    /// <summary>The edges of the ground as closed ways from corner to corner, the ground to their left.</summary>
    List<List<(int X, int Y)>> Edges()
    {
        const int SIDE = MapFiles.SIDE;
        var next = new Dictionary<(int, int), List<(int, int)>>();
        void Add((int, int) from, (int, int) to)
        {
            if (!next.TryGetValue(from, out var ways))
                next.Add(from, ways = []);
            ways.Add(to);
        }
        for (int y = 1; y < SIDE - 1; y++)
        {
            for (int x = 1; x < SIDE - 1; x++)
            {
                if (!isGround(x, y))
                    continue;
                if (!isGround(x, y - 1))
                    Add((x, y), (x + 1, y));
                if (!isGround(x + 1, y))
                    Add((x + 1, y), (x + 1, y + 1));
                if (!isGround(x, y + 1))
                    Add((x + 1, y + 1), (x, y + 1));
                if (!isGround(x - 1, y))
                    Add((x, y + 1), (x, y));
            }
        }

        List<List<(int, int)>> all = [];
        while (next.Count > 0)
        {
            var way = new List<(int, int)> { next.First().Key };
            while (next.TryGetValue(way[^1], out var ways))
            {
                var from = way[^1];
                way.Add(ways[0]);
                ways.RemoveAt(0);
                if (ways.Count == 0)
                    next.Remove(from);
            }
            all.Add(way);
        }
        return all;
    }
}
