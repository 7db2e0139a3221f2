namespace Orvane;

/// <summary>Where trees, water and open ground are on the loaded map, tile by tile.</summary>
sealed class ForestGround
{
    const int SIZE = MapLoader.SIZE, TILE = 100;

    readonly bool[] nearTree = new bool[SIZE * SIZE], water = new bool[SIZE * SIZE];
    readonly ushort[]? attributes = MapAttributes.Walls(MapLoader.LoadedMap);

    /// <summary>In the order of the map's file.</summary>
    public List<GamePoint> Trees { get; } = [];

    /// <summary>The middles of all tiles of water.</summary>
    public List<GamePoint> Water { get; } = [];

    /// <summary>Objects of these types are trees.</summary>
    public ForestGround(int[] treeTypes)
    {
        byte[]? ground = MapLoader.ReadLayer1(MapLoader.LoadedMap);
        for (int i = 0; i < ground?.Length; i++)
        {
            if (ground[i] != MapLoader.WaterIndex)
                continue;
            water[i] = true;
            Water.Add(Middle(i % SIZE, i / SIZE));
        }
        foreach (var thing in PlacedThing.All)
        {
            if (!treeTypes.Contains(thing.Type))
                continue;
            Trees.Add(thing.Place);
            int x = (int)(thing.Place.X / TILE), y = (int)(thing.Place.Y / TILE);
            for (int i = 0; i < 9; i++)
            {
                if (IsInside(x - 1 + i % 3, y - 1 + i / 3))
                    nearTree[x - 1 + i % 3 + SIZE * (y - 1 + i / 3)] = true;
            }
        }
    }

    public static GamePoint Middle(int x, int y) => ((x + 0.5f) * TILE, (y + 0.5f) * TILE, 0);

    /// <summary>One can walk there.</summary>
    public bool IsOpen(int x, int y) =>
        IsInside(x, y) && attributes is not null && (attributes[x + SIZE * y] & (MapAttributes.TW_NOMOVE | MapAttributes.TW_NOGROUND)) == 0;

    public bool IsWater(int x, int y) => IsInside(x, y) && water[x + SIZE * y];

    /// <summary>A tree stands there or on a neighbour.</summary>
    public bool IsNearTree(int x, int y) => IsInside(x, y) && nearTree[x + SIZE * y];

    /// <summary>Whether one of the tiles up to so far around it is near a tree.</summary>
    public bool HasTreesAround(int x, int y, int reach) => HasAround(nearTree, x, y, reach);

    public bool HasWaterAround(int x, int y, int reach) => HasAround(water, x, y, reach);

    static bool HasAround(bool[] grid, int x, int y, int reach)
    {
        for (int row = Math.Max(y - reach, 0); row <= Math.Min(y + reach, SIZE - 1); row++)
        {
            for (int column = Math.Max(x - reach, 0); column <= Math.Min(x + reach, SIZE - 1); column++)
            {
                if (grid[column + SIZE * row])
                    return true;
            }
        }
        return false;
    }

    /// <summary>0 to 1, always the same for the same number.</summary>
    public static float Chance(float number)
    {
        float value = MathF.Sin(number) * 43758.547f;
        return value - MathF.Floor(value);
    }

    static bool IsInside(int x, int y) => (uint)x < SIZE && (uint)y < SIZE;
}
