using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The tiles of the loaded map as the dressing of a dungeon sees them: floor, walls, and lava, which is neither.</summary>
sealed class DungeonTiles
{
    const int SIZE = MapLoader.SIZE, NO_MOVE = 4, NO_GROUND = 8;

    static DungeonTiles? here;

    readonly ushort[] attributes;
    readonly bool[] lava = new bool[MapLoader.CELLS], isCovered = new bool[MapLoader.CELLS];
    readonly int leastHole;

    DungeonTiles(ushort[] attributes, int leastHole)
    {
        (this.attributes, this.leastHole) = (attributes, leastHole);
        FindLargeHoles();
        int map = MapLoader.LoadedMap;
        if (MapLoader.ReadLayer1(map) is not { } ground || MapLoader.ReadTileIndex(map) is not { } seen)
            return;
        for (int cell = 0; cell < lava.Length; cell++)
        {
            if (!(lava[cell] = ground[cell] == MapLoader.WaterIndex && seen[cell] == MapLoader.WaterIndex))
                continue;
            Lava.Add(new(cell % SIZE * 100 + 50, cell / SIZE * 100 + 50, 0));
        }
    }

    /// <summary>Null where the map says nothing of its tiles.</summary>
    public static DungeonTiles? Here
    {
        get
        {
            if (MapAttributes.Walls(MapLoader.LoadedMap) is not { } attributes)
                return null;
            // A ceiling closes larger holes.
            var ceiling = Section.OfMap("dungeon").Part("voidCap");
            int leastHole = ceiling.IsOn ? (int)ceiling.Number("minArea", 8) : int.MaxValue;
            return here?.attributes == attributes && here.leastHole == leastHole ? here : here = new(attributes, leastHole);
        }
    }

    /// <summary>The middles of all lava.</summary>
    public List<GamePoint> Lava { get; } = [];

    public bool IsOpen(int x, int y) => IsInside(x, y) && (attributes[x + y * SIZE] & (NO_MOVE | NO_GROUND)) == 0;
    public bool IsOpen(GamePoint place) => IsOpen((int)(place.X / 100), (int)(place.Y / 100));

    /// <summary>What is not on the map is a wall, too, and so is a hole that a ceiling closes.</summary>
    public bool IsWall(int x, int y) => !IsInside(x, y) || !IsOpen(x, y) && !lava[x + y * SIZE] && (!IsVoid(x, y) || isCovered[x + y * SIZE]);

    /// <summary>A tile of a hole that is large enough for a ceiling.</summary>
    public bool IsCovered(int x, int y) => IsInside(x, y) && isCovered[x + y * SIZE];

    public bool IsVoid(int x, int y) => !IsInside(x, y) || (attributes[x + y * SIZE] & NO_GROUND) != 0;

    /// <summary>Whether one can walk in the whole square around a tile.</summary>
    public bool IsOpenAround(int x, int y, int reach)
    {
        for (int j = y - reach; j <= y + reach; j++)
        {
            for (int i = x - reach; i <= x + reach; i++)
            {
                if (!IsOpen(i, j))
                    return false;
            }
        }
        return true;
    }

    /// <summary>A wall with floor on most sides.</summary>
    public bool IsPillar(int x, int y)
    {
        int open = 0;
        for (int i = 0; i < 9; i++)
            open += i != 4 && IsOpen(x + i % 3 - 1, y + i / 3 - 1) ? 1 : 0;
        return IsWall(x, y) && open > 4;
    }

    /// <summary>From 0 to 1, always the same for a tile: nothing may have moved when one comes back.</summary>
    public static float Hash(int x, int y, int what)
    {
        float value = MathF.Sin(x * 12.9898f + y * 78.233f + what * 37.719f) * 43758.547f;
        return value - MathF.Floor(value);
    }

    void FindLargeHoles()
    {
        var known = new bool[MapLoader.CELLS];
        List<int> hole = [];
        for (int first = 0; first < known.Length; first++)
        {
            hole.Clear();
            Take(first);
            for (int i = 0; i < hole.Count; i++)
            {
                int cell = hole[i], x = cell % SIZE;
                if (x > 0)
                    Take(cell - 1);
                if (x < SIZE - 1)
                    Take(cell + 1);
                if (cell >= SIZE)
                    Take(cell - SIZE);
                if (cell < MapLoader.CELLS - SIZE)
                    Take(cell + SIZE);
            }
            foreach (int cell in hole)
                isCovered[cell] = hole.Count >= leastHole;
        }

        void Take(int cell)
        {
            if (known[cell] || (attributes[cell] & NO_GROUND) == 0)
                return;
            known[cell] = true;
            hole.Add(cell);
        }
    }

    static bool IsInside(int x, int y) => x is >= 0 and < SIZE && y is >= 0 and < SIZE;

    static void Reset() => here = null;
}

/// <summary>Something that the dressing of a dungeon consists of. The whole has to be switched on, its parts are on by being there.</summary>
abstract class DungeonDressing : Ambience
{
    protected override Section Wish => Section.Hd("dungeon", isOn: false);

    /// <summary>The ground under a place, or the height of the place where there is none.</summary>
    public static float GroundAt(GamePoint place) => MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : place.Z;

    /// <summary>The light of the ground, and some of what flames add to it.</summary>
    public static Color LightAt(GamePoint place, float flames) =>
        (Vector4)MapLoader.LightAt(place.ToEngine()) + (Vector4)Lamps.At(place) * flames;
}
