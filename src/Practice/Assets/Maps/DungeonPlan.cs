using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Which tiles of a dungeon are open, and its walls. The game looks north from above, so rock is low where it would hide a floor
/// behind it.
/// </summary>
sealed class DungeonPlan
{
    const int SIDE = MapFiles.SIDE, GLEAM = 6;

    readonly bool[] open = new bool[MapFiles.CELLS], cave = new bool[MapFiles.CELLS];
    readonly (int Left, int Bottom, int Right, int Top)[] voids;

    public DungeonPlan((int Left, int Bottom, int Right, int Top)[] halls, (int Left, int Bottom, int Right, int Top)[] voids, params ReadOnlySpan<(Vector2 Centre, Vector2 Size)> caves)
    {
        this.voids = voids;
        foreach (var (centre, size) in caves)
        {
            for (int cell = 0; cell < open.Length; cell++)
            {
                int x = cell % SIDE, y = cell / SIDE;
                float bend = 0.34f * (Noise.Clouds(x / 256f, y / 256f, 44, 3) - 0.5f);
                if (((new Vector2(x + 0.5f, y + 0.5f) - centre) / size).Length() + bend < 1)
                    open[cell] = cave[cell] = true;
            }
        }
        foreach (var (left, bottom, right, top) in halls)
        {
            for (int y = bottom; y <= top; y++)
            {
                for (int x = left; x <= right; x++)
                    open[x + y * SIDE] = true;
            }
        }
    }

    public bool IsOpen(int x, int y) => x is >= 0 and < SIDE && y is >= 0 and < SIDE && open[x + y * SIDE];

    public bool IsCave(int x, int y) => IsOpen(x, y) && cave[x + y * SIDE];

    public bool IsNearCave(int x, int y) => Any(x, y, 3, IsCave);

    /// <summary>Beside a hall or north of it; what lies south of it is seen from above.</summary>
    public bool IsNearFloor(int x, int y) => Any(x, y, 1, (i, j) => j <= y && IsOpen(i, j) && !IsCave(i, j));

    /// <summary>Whether the fires of a cave reach the rock of a tile.</summary>
    public bool IsLit(int x, int y) => Any(x, y, GLEAM, IsCave);

    /// <summary>How dark the rock is at a corner: 0 beside a cave and beside floors, 1 where no light reaches it.</summary>
    public float Darkness(int x, int y)
    {
        float nearest = GLEAM;
        for (int j = -GLEAM; j < GLEAM; j++)
        {
            for (int i = -GLEAM; i < GLEAM; i++)
            {
                if (i is -1 or 0 && j is -1 or 0 && (IsOpen(x + i, y + j) || IsNearFloor(x + i, y + j)))
                    return 0;
                if (IsCave(x + i, y + j))
                    nearest = MathF.Min(nearest, new Vector2(i + 0.5f, j + 0.5f).Length());
            }
        }
        return Math.Clamp((nearest - 2.5f) / (GLEAM - 3), 0, 1);
    }

    public bool IsNearRock(int x, int y) => Any(x, y, 1, (i, j) => !IsOpen(i, j));

    public bool IsVoid(int x, int y) => IsNearVoid(x, y, reach: 0);

    bool IsNearVoid(int x, int y, int reach) => Array.Exists(voids, one => x >= one.Left - reach && x <= one.Right + reach && y >= one.Bottom - reach && y <= one.Top + reach);

    /// <summary>How high the rock of a tile may be. Beyond a void it is flat: the ceiling there is as high as its edges tell.</summary>
    float Rise(int x, int y)
    {
        if (IsOpen(x, y) || IsVoid(x, y) || IsNearVoid(x, y, reach: 5) && x > voids.Min(one => one.Left) && (x > voids.Max(one => one.Right) || y > voids.Max(one => one.Top)))
            return 0;
        for (int away = 1; away <= 3; away++)
        {
            if (IsOpen(x, y + away))
                return away == 1 ? Scenery.WALL_LOW : Scenery.WALL_HALF;
        }
        return Scenery.WALL_HIGH;
    }

    /// <summary>How high the ground rises at a corner, which belongs to four tiles.</summary>
    public float RiseAt(int x, int y) => MathF.Max(MathF.Min(MathF.Min(Rise(x, y), Rise(x - 1, y)), MathF.Min(Rise(x, y - 1), Rise(x - 1, y - 1))) - 6, 0);

    static string Corner(float high) => high switch { Scenery.WALL_HIGH => "DungeonCorner01", Scenery.WALL_HALF => "DungeonCorner02", _ => "DungeonCorner03" };

    /// <summary>The game expects something of many low numbers.</summary>
    public void NumberWalls(Landscape map, int first)
    {
        foreach (float high in (float[])[Scenery.WALL_HIGH, Scenery.WALL_HALF, Scenery.WALL_LOW])
        {
            map.Number(Corner(high), first++);
            foreach (int wide in (int[])[1, 2])
            {
                map.Number(Scenery.DungeonWall(wide, high, isSide: false), first++);
                map.Number(Scenery.DungeonWall(wide, high, isSide: true), first++);
            }
        }
    }

    /// <summary>Puts masonry around the halls. Caves keep their bare rock.</summary>
    public void Build(Landscape map)
    {
        //                 to the rock   along
        Face(map, (0, 1),  (1, 0), turn: 0);
        Face(map, (0, -1), (1, 0), turn: 180);
        Face(map, (1, 0),  (0, 1), turn: -90);
        Face(map, (-1, 0), (0, 1), turn: 90);
        for (int cell = 0; cell < open.Length; cell++)
        {
            int x = cell % SIDE, y = cell / SIDE;
            bool touches = IsOpen(x - 1, y) || IsOpen(x + 1, y) || IsOpen(x, y - 1) || IsOpen(x, y + 1);
            if (Rise(x, y) > 0 && !touches && !IsNearCave(x, y) && Any(x, y, 1, IsOpen))
                map.Place(Corner(Rise(x, y)), x + 0.5f, y + 0.5f, lift: Base(map, x, y));
        }
    }

    /// <summary>All walls that look one way, two tiles at a time where they can.</summary>
    void Face(Landscape map, (int X, int Y) rock, (int X, int Y) along, float turn)
    {
        var done = new bool[open.Length];
        for (int cell = 0; cell < open.Length; cell++)
        {
            int x = cell % SIDE, y = cell / SIDE;
            if (done[cell] || !Stands(x, y))
                continue;
            float high = Rise(x + rock.X, y + rock.Y);
            int nextX = x + along.X, nextY = y + along.Y, wide = 1;
            if (Stands(nextX, nextY) && Rise(nextX + rock.X, nextY + rock.Y) == high)
                (done[nextX + nextY * SIDE], wide) = (true, 2);
            float middleX = x + 0.5f + rock.X * 0.5f + along.X * (wide - 1) * 0.5f, middleY = y + 0.5f + rock.Y * 0.5f + along.Y * (wide - 1) * 0.5f;
            map.Place(Scenery.DungeonWall(wide, high, isSide: rock.X != 0), middleX, middleY, turn, lift: 0);
        }

        bool Stands(int x, int y) => IsOpen(x, y) && !IsCave(x, y) && Rise(x + rock.X, y + rock.Y) > 0;
    }

    /// <summary>Corners stand on the floor too, although the rock below them has risen.</summary>
    static float Base(Landscape map, int x, int y) => MathF.Min(MathF.Min(map.HeightAt(x, y), map.HeightAt(x + 1, y)), MathF.Min(map.HeightAt(x, y + 1), map.HeightAt(x + 1, y + 1))) - map.HeightAt(x + 0.5f, y + 0.5f);

    static bool Any(int x, int y, int reach, Func<int, int, bool> test)
    {
        for (int j = y - reach; j <= y + reach; j++)
        {
            for (int i = x - reach; i <= x + reach; i++)
            {
                if (test(i, j))
                    return true;
            }
        }
        return false;
    }
}
