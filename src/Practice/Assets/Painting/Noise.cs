using System.Numerics;

namespace Orvane.Practice;

/// <summary>Smooth random values that repeat without a seam after each whole unit.</summary>
static class Noise
{
    /// <summary>From 0 to 1: several layers, each twice as fine and half as strong, the first with so many cells across.</summary>
    public static float Clouds(float u, float v, int cells, int seed, int layers = 4)
    {
        float sum = 0, weight = 1, total = 0;
        for (int i = 0; i < layers; i++)
        {
            sum += Smooth(u, v, cells << i, seed + i) * weight;
            total += weight;
            weight /= 2;
        }
        return sum / total;
    }

    /// <summary>From 0 to 1: one layer.</summary>
    public static float Smooth(float u, float v, int cells, int seed)
    {
        float x = u * cells, y = v * cells;
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        float s = Ease(x - left), t = Ease(y - top);
        return float.Lerp(
            float.Lerp(At(left, top, cells, seed), At(left + 1, top, cells, seed), s),
            float.Lerp(At(left, top + 1, cells, seed), At(left + 1, top + 1, cells, seed), s), t);
    }

    /// <summary>Scattered points, one in each cell: the distances to the two nearest, in cells, and a number of the nearest.</summary>
    public static (float Nearest, float Second, float Id) Cells(float u, float v, int cells, int seed)
    {
        var place = new Vector2(u, v) * cells;
        int column = (int)MathF.Floor(place.X), row = (int)MathF.Floor(place.Y);
        var found = (Nearest: 9f, Second: 9f, Id: 0f);
        for (int y = row - 1; y <= row + 1; y++)
        {
            for (int x = column - 1; x <= column + 1; x++)
            {
                var point = new Vector2(x + 0.15f + 0.7f * At(x, y, cells, seed), y + 0.15f + 0.7f * At(x, y, cells, seed + 1));
                float distance = Vector2.Distance(place, point);
                if (distance < found.Nearest)
                    found = (distance, found.Nearest, At(x, y, cells, seed + 2));
                else
                    found.Second = MathF.Min(found.Second, distance);
            }
        }
        return found;
    }

    /// <summary>From 0 to 1, equal for equal numbers.</summary>
    public static float Random(int x, int y, int seed)
    {
        uint hash = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77 ^ (uint)seed * 0xC2B2AE3D;
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39;
        return ((hash ^ (hash >> 15)) >> 8) / (float)(1 << 24);
    }

    static float At(int x, int y, int cells, int seed) => Random((x % cells + cells) % cells, (y % cells + cells) % cells, seed);

    static float Ease(float t) => t * t * (3 - 2 * t);
}
