using Orvane.Engine;

namespace Orvane;

/// <summary>Where the ground of the desert is sand, by the numbers of its tiles.</summary>
static class DesertSand
{
    const int ROAD = 10;

    static readonly bool[] isSand = new bool[256];
    static Section? madeFor;
    static byte[]? tiles;

    /// <summary>Reads the map's tiles. Without them nothing counts as sand.</summary>
    public static void Load()
    {
        tiles ??= MapLoader.ReadTileIndex(MapNumbers.DESERT);
        if (tiles is null)
            Log.Warning("[Desierto] no se pudo leer casillas: falta el archivo");
    }

    public static bool IsThere => tiles is not null;

    public static bool At(GamePoint place)
    {
        var tracks = Section.OfMap("desert").Part("tracks");
        if (tracks != madeFor)
            Choose(tracks);
        return TileAt(place) is >= 0 and var tile && isSand[tile];
    }

    /// <summary>Sand on which one can walk, so many tiles away from roads and from where people are safe.</summary>
    public static bool IsOpen(GamePoint place, int tilesAway)
    {
        int x = (int)(place.X / 100), y = (int)(place.Y / 100);
        if (!At(place) || !MapAttributes.IsWalkable(x, y))
            return false;
        for (int row = y - tilesAway; row <= y + tilesAway; row++)
        {
            for (int column = x - tilesAway; column <= x + tilesAway; column++)
            {
                if (TileAt(column, row) == ROAD || MapAttributes.IsSafeZone(column, row))
                    return false;
            }
        }
        return true;
    }

    /// <summary>The same place at the height of the ground, whatever stands there.</summary>
    public static GamePoint Ground(GamePoint place) => place.WithZ(MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : place.Z);

    static int TileAt(GamePoint place) => place.X < 0 || place.Y < 0 ? -1 : TileAt((int)(place.X / 100), (int)(place.Y / 100));

    static int TileAt(int x, int y) => tiles is null || (uint)x >= MapLoader.SIZE || (uint)y >= MapLoader.SIZE ? -1 : tiles[x + MapLoader.SIZE * y];

    static void Choose(Section tracks)
    {
        madeFor = tracks;
        Array.Clear(isSand);
        foreach (int tile in tracks.Numbers("tiles", 0, 1, 5, 7))
        {
            if (tile is >= 0 and < 256)
                isSand[tile] = true;
        }
    }

    static void Reset() => (tiles, madeFor) = (null, default);
}
