using Orvane.Engine;

namespace Orvane;

/// <summary>How high the map's objects and its rock reach on each tile.</summary>
sealed class WallTops
{
    const int SIZE = MapLoader.SIZE, TILE = 100;

    /// <summary>0 where no object stands.</summary>
    readonly float[] tops = new float[MapLoader.CELLS];

    /// <summary>Reads the models, so it belongs to the main thread.</summary>
    public WallTops(IEnumerable<PlacedThing> things)
    {
        List<Renderer> renderers = [];
        foreach (var thing in things)
        {
            if (thing.Instance.Alive())
                thing.Instance.GetAllBelow(renderers, includeInactive: true);
        }
        foreach (var renderer in renderers)
            Raise(renderer.WorldBounds);
    }

    /// <summary>The height at which something can hang on a wall: as wanted, or less where the wall is lower. Where nothing is known of a wall, it is high enough.</summary>
    public float Limit(int x, int y, float floor, float wanted)
    {
        if (x is < 0 or >= SIZE || y is < 0 or >= SIZE)
            return wanted;
        float top = tops[x + y * SIZE];
        if (MapLoader.TryHeightAt(x * TILE + TILE / 2, y * TILE + TILE / 2, out float rock) && rock > floor + TILE / 4)
            top = MathF.Max(top, rock);
        return top > 0 ? MathF.Min(wanted, top) : wanted;
    }

    /// <summary>Only where it covers the middle of a tile: walls stand out a little over the floor.</summary>
    void Raise(Bounds bounds)
    {
        int left = First(bounds.Min.X), right = First(bounds.Max.X), bottom = First(bounds.Min.Z), top = First(bounds.Max.Z);
        for (int y = bottom; y < top; y++)
        {
            for (int x = left; x < right; x++)
                tops[x + y * SIZE] = MathF.Max(tops[x + y * SIZE], bounds.Max.Y);
        }

        static int First(float edge) => Math.Clamp((int)MathF.Ceiling(edge / TILE - 0.5f), 0, SIZE);
    }
}
