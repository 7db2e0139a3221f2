using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>What each tile of a map allows: safe, blocked, without ground, water.</summary>
static partial class MapAttributes
{
    public const int TW_SAFEZONE = 1, TW_NOMOVE = 4, TW_NOGROUND = 8, TW_WATER = 16;

    const int SIZE = MapLoader.SIZE, HEAD = 4;

    static readonly Dictionary<int, ushort[]?> Cache = [];
    /// <summary>What the server did to the tiles of maps since the hero came there.</summary>
    static readonly List<(int Map, Area Area, int Attr, bool Adds)> changes = [];

    /// <summary>The map that the questions about tiles mean.</summary>
    public static int CurrentMap { get; private set; }

    public static void Enter(int map) => CurrentMap = map;

    /// <summary>Tiles on which somebody stands, as x + 256 y. The hero fills it before it looks for a way.</summary>
    public static HashSet<int> Occupied { get; } = [];

    /// <summary>Deep water stops walkers on some maps.</summary>
    static int ExtraBlock => MapNumbers.IsFortress(CurrentMap) ? TW_WATER : 0;

    public static bool InChaosCastle => MapNumbers.IsChaosCastle(CurrentMap);

    public static int At(int x, int y) => IsInside(x, y) && Get(CurrentMap) is { } grid ? grid[x + SIZE * y] : 0;
    public static bool IsSafeZone(int x, int y) => (At(x, y) & TW_SAFEZONE) != 0;
    public static bool IsWalkable(int x, int y) => IsInside(x, y) && (At(x, y) & (TW_NOMOVE | TW_NOGROUND | ExtraBlock)) == 0;
    public static bool IsHole(int x, int y) => (At(x, y) & TW_NOGROUND) != 0;
    public static bool IsOccupied(int x, int y) => Occupied.Contains(x + SIZE * y);

    /// <summary>A map's tiles, read once; null when it has no usable file: then all is walkable and nothing safe.</summary>
    public static ushort[]? Get(int map)
    {
        if (!Cache.TryGetValue(map, out var grid))
            Cache.Add(map, grid = Read(map));
        return grid;
    }

    public static ushort[]? Walls(int map) => Get(map);

    /// <summary>Reads the file anew at the next use, without what the server changed since.</summary>
    public static void Invalidate(int map)
    {
        Cache.Remove(map);
        changes.RemoveAll(change => change.Map == map);
    }

    /// <summary>Reads the file anew at the next use; open gates stay open.</summary>
    public static void ReadAgain(int map) => Cache.Remove(map);

    /// <summary>Tiles between two corners, both included.</summary>
    public readonly record struct Area(int X1, int Y1, int X2, int Y2);

    /// <summary>Sets or clears flags over areas of the current map.</summary>
    public static void Change(ReadOnlySpan<Area> areas, int attr, bool add)
    {
        if (Get(CurrentMap) is not { } grid)
            return;
        foreach (var area in areas)
        {
            Change(grid, area, attr, add);
            changes.Add((CurrentMap, area, attr, add));
        }
        // It takes long, so once for all of them.
        if ((attr & TW_NOGROUND) != 0 && areas.Length > 0)
            MapLoader.RefreshGround(CurrentMap);
    }

    static void Change(ushort[] grid, Area area, int attr, bool add)
    {
        var (x1, y1, x2, y2) = area;
        for (int y = Math.Max(Math.Min(y1, y2), 0); y <= Math.Min(Math.Max(y1, y2), SIZE - 1); y++)
        {
            for (int x = Math.Max(Math.Min(x1, x2), 0); x <= Math.Min(Math.Max(x1, x2), SIZE - 1); x++)
            {
                ref ushort word = ref grid[x + SIZE * y];
                word = (ushort)(add ? word | attr : word & ~attr);
            }
        }
    }

    public static void Reset()
    {
        Cache.Clear();
        changes.Clear();
        Occupied.Clear();
        CurrentMap = 0;
    }

    static bool IsInside(int x, int y) => (uint)x < SIZE && (uint)y < SIZE;

    static ushort[]? Read(int map)
    {
        string path = Path.Combine(MapLoader.WorldDir(map), $"EncTerrain{MapLoader.FileIndex(map)}.tta");
        if (AssetPaths.Find(path) is not { } found)
        {
            Log.Warning("[MapAttributes] No existe " + path + ": sin zona segura ni bloqueos.");
            return null;
        }
        byte[] file = File.ReadAllBytes(found);
        ushort[]? grid =
            file.Length >= HEAD + 2 * MapLoader.CELLS ? MemoryMarshal.Cast<byte, ushort>(file.AsSpan(HEAD, 2 * MapLoader.CELLS)).ToArray() :
            file.Length >= HEAD + MapLoader.CELLS ? Array.ConvertAll(file[HEAD..(HEAD + MapLoader.CELLS)], value => (ushort)value) :
            null;
        if (grid is null)
        {
            Log.Warning($"[MapAttributes] {path} está cortado: sin zona segura ni bloqueos.");
            return null;
        }
        DuelRing.Open(map, grid);
        foreach (var change in changes)
        {
            if (change.Map == map)
                Change(grid, change.Area, change.Attr, change.Adds);
        }
        return grid;
    }
}
