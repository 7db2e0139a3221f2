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
    public static float Smooth(float u, float v, int cells, int seed) => NoiseGrid.Of(cells, seed).Between(u * cells, v * cells);

    /// <summary>Scattered points, one in each cell: the distances to the two nearest, in cells, and a number of the nearest.</summary>
    public static (float Nearest, float Second, float Id) Cells(float u, float v, int cells, int seed)
    {
        float x = u * cells, y = v * cells;
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        var grid = NoiseGrid.Of(cells, seed);
        var points = grid.Points;
        int left = grid.Wrap(column - 1), middle = grid.Wrap(column), right = grid.Wrap(column + 1);
        // From the corner of the cell in the middle.
        float fromX = x - column, fromY = y - row;
        // Squares of distances, and no branch: which point is nearer can't be foreseen.
        float nearest = 81, second = 81;
        int id = 0;
        for (int j = -1; j <= 1; j++)
        {
            int first = grid.Wrap(row + j) * cells;
            Compare(first + left, -1 - fromX, j - fromY);
            Compare(first + middle, -fromX, j - fromY);
            Compare(first + right, 1 - fromX, j - fromY);
        }

        void Compare(int cell, float toX, float toY)
        {
            var way = points[cell] + new Vector2(toX, toY);
            float distance = way.X * way.X + way.Y * way.Y;
            second = MathF.Min(second, MathF.Max(nearest, distance));
            id = distance < nearest ? cell : id;
            nearest = MathF.Min(nearest, distance);
        }
        return (MathF.Sqrt(nearest), MathF.Sqrt(second), Random(id % cells, id / cells, seed + 2));
    }

    /// <summary>From 0 to 1, equal for equal numbers.</summary>
    public static float Random(int x, int y, int seed)
    {
        uint hash = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77 ^ (uint)seed * 0xC2B2AE3D;
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39;
        return ((hash ^ (hash >> 15)) >> 8) / (float)(1 << 24);
    }
}
