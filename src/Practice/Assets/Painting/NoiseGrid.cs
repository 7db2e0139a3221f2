using System.Numerics;

namespace Orvane.Practice;

/// <summary>The random values of one layer of noise. Pictures ask for the same few millions of times, so each thread keeps what it has worked out.</summary>
sealed class NoiseGrid(int cells, int seed)
{
    const int LARGEST = 256, SLOTS = 64, MOST_VALUES = 4 << 20;

    [ThreadStatic] static Dictionary<(int Cells, int Seed), NoiseGrid>? kept;
    [ThreadStatic] static NoiseGrid?[]? last;
    [ThreadStatic] static int values;

    // One row and one column more, which repeat the first ones.
    readonly float[]? known = cells <= LARGEST ? Fill(cells, seed) : null;

    /// <summary>A point somewhere in each cell, from the cell's corner.</summary>
    public Vector2[] Points => field ??= Scatter(cells, seed);

    public static NoiseGrid Of(int cells, int seed)
    {
        last ??= new NoiseGrid?[SLOTS];
        ref var slot = ref last[(uint)(cells * 7 + seed) % SLOTS];
        return slot is not null && slot.Is(cells, seed) ? slot : slot = Find(cells, seed);
    }

    /// <summary>Smooth from cell to cell.</summary>
    public float Between(float x, float y)
    {
        float left = MathF.Floor(x), top = MathF.Floor(y), s = Ease(x - left), t = Ease(y - top);
        int column = Wrap((int)left), row = Wrap((int)top);
        if (known is null)
        {
            int right = Wrap(column + 1), below = Wrap(row + 1);
            return float.Lerp(float.Lerp(Noise.Random(column, row, seed), Noise.Random(right, row, seed), s), float.Lerp(Noise.Random(column, below, seed), Noise.Random(right, below, seed), s), t);
        }
        var near = known.AsSpan(row * (cells + 1) + column, cells + 3);
        return float.Lerp(float.Lerp(near[0], near[1], s), float.Lerp(near[cells + 1], near[cells + 2], s), t);
    }

    /// <summary>The cell that a number outside of the grid repeats.</summary>
    public int Wrap(int at) => (uint)at < (uint)cells ? at : (at % cells + cells) % cells;

    bool Is(int otherCells, int otherSeed) => cells == otherCells && seed == otherSeed;

    static NoiseGrid Find(int cells, int seed)
    {
        kept ??= [];
        if (kept.TryGetValue((cells, seed), out var found))
            return found;
        if (values > MOST_VALUES)
        {
            kept.Clear();
            values = 0;
        }
        values += cells <= LARGEST ? cells * cells : 1;
        return kept[(cells, seed)] = new(cells, seed);
    }

    static float[] Fill(int cells, int seed)
    {
        int side = cells + 1;
        var filled = new float[side * side];
        for (int i = 0; i < filled.Length; i++)
            filled[i] = Noise.Random(i % side % cells, i / side % cells, seed);
        return filled;
    }

    static Vector2[] Scatter(int cells, int seed)
    {
        var points = new Vector2[cells * cells];
        for (int i = 0; i < points.Length; i++)
            points[i] = new Vector2(0.15f) + 0.7f * new Vector2(Noise.Random(i % cells, i / cells, seed), Noise.Random(i % cells, i / cells, seed + 1));
        return points;
    }

    static float Ease(float t) => t * t * (3 - 2 * t);
}
