using System.Numerics;

namespace Orvane.Practice;

/// <summary>Two castles over an abyss that change while one fights there. The game and its server know their tiles by heart.</summary>
static class CastleMaps
{
    const int BRIDGE_CASTLE = 12, CHAOS_CASTLE = 19;
    const float FLOOR = 200, DEEP = -1060;

    public static void Make(AssetFolder assets, int seed)
    {
        MakeBridgeCastle(assets, seed + 1200);
        MakeChaosCastle(assets, seed + 1900);
    }

    /// <summary>A causeway, a bridge of three tiles that is still up, a gate, and a court behind it.</summary>
    static void MakeBridgeCastle(AssetFolder assets, int seed)
    {
        const int LEFT = 6, RIGHT = 22, BOTTOM = 14, EDGE = 70, WALL = 76, COURT = 80, TOP = 106, WAY = 13, WAY_END = 15;
        var map = new Landscape();
        // Planks that appear with the match, and the raised bridge that goes then.
        map.Number("Bridge02", 9);
        map.Number("StoneWall05", 10);
        map.Number("StoneWall01", 36);
        Lay(map, LEFT, BOTTOM, RIGHT, TOP, new(0.86f, 0.78f, 0.8f));
        map.Cover(GroundArt.PLAZA, (x, y) => y < EDGE ? Scatter.Fade(MathF.Abs(x - 14.5f), 1.5f, 3) : 0);
        map.Ground(WAY, EDGE, WAY_END, COURT, GroundArt.BOARDS);
        map.Hole(LEFT, EDGE, RIGHT, WALL - 1);
        map.Block(LEFT, WALL, RIGHT, COURT - 1);

        map.Place("Bridge02", 14.5f, 73);
        map.Place("StoneWall01", 14.5f, 76.5f, scale: 1.2f);
        for (float x = LEFT + 1.5f; x < RIGHT; x += 3)
        {
            if (MathF.Abs(x - 14.5f) > 2)
                map.Place("StoneWall02", x, 78);
        }
        Edge(map, LEFT, BOTTOM, RIGHT, EDGE - 2);
        Edge(map, LEFT, COURT + 2, RIGHT, TOP);
        Rocks(map, LEFT - 10, BOTTOM - 6, RIGHT + 12, TOP + 8);
        map.Write(assets, BRIDGE_CASTLE, seed, (tile, from) => GroundArt.Paint(tile, from).Times((_, _) => new(0.86f, 0.8f, 0.84f, 1)));
    }

    /// <summary>A floor whose rings fall one after the other, each two tiles wide.</summary>
    static void MakeChaosCastle(AssetFolder assets, int seed)
    {
        const int LEFT = 23, BOTTOM = 75, RIGHT = 44, TOP = 108, RINGS = 4, WIDTH = 2;
        // The numbers by which the game knows the blocks of each ring.
        int[] first = [0, 30, 24, 18];
        var map = new Landscape();
        Lay(map, LEFT, BOTTOM, RIGHT, TOP, new(0.8f, 0.78f, 0.92f));
        // Every second ring is another ground. A cover has the same soft edges at each graphics level.
        map.Cover(GroundArt.MOSAIC, (x, y) =>
        {
            int inwards = Math.Min(Math.Min(x - LEFT, RIGHT + 1 - x), Math.Min(y - BOTTOM, TOP + 1 - y));
            return inwards >= WIDTH * RINGS ? 1 : (inwards % (2 * WIDTH)) switch { 3 => 1, 2 => 0.5f, 0 when inwards > 0 => 0.5f, _ => 0 };
        });
        for (int ring = 0; ring < RINGS; ring++)
        {
            int inset = WIDTH * ring;
            string block = $"PoseBox01#{first[ring]}";
            map.Number(block, first[ring]);
            foreach (var (x, y) in Around(LEFT + inset, BOTTOM + inset, RIGHT - inset, TOP - inset))
                map.Place(block, x, y, scale: 1.6f, lift: -130);
        }
        Rocks(map, LEFT - 10, BOTTOM - 10, RIGHT + 12, TOP + 12);
        map.Write(assets, CHAOS_CASTLE, seed, (tile, from) => GroundArt.Paint(tile, from).Times((_, _) => new(0.84f, 0.84f, 0.96f, 1)));
    }

    /// <summary>A level floor, and nothing around it.</summary>
    static void Lay(Landscape map, int left, int bottom, int right, int top, Vector3 light)
    {
        map.Heights((_, _) => FLOOR);
        map.Ground((_, _) => GroundArt.SLABS);
        map.Light((_, _) => light);
        const int END = MapFiles.SIDE - 1;
        // One tile stays in the far corner: the game shades the first kind of ground that it meets unlike all others.
        map.Hole(1, 0, END, 0);
        map.Hole(0, 1, END, bottom - 1);
        map.Hole(0, top + 1, END, END);
        map.Hole(0, bottom, left - 1, top);
        map.Hole(right + 1, bottom, END, top);
    }

    static void Edge(Landscape map, int left, int bottom, int right, int top)
    {
        foreach (var (x, y) in Around(left, bottom, right, top).Where((_, i) => i % 3 == 0))
            map.Place("Tomb01", x, y);
    }

    static void Rocks(Landscape map, int left, int bottom, int right, int top)
    {
        for (int x = left; x <= right; x += 5)
        {
            for (int y = bottom; y <= top; y += 4)
                map.Place("Stone05", Math.Max(x, 1), y, x * 47 + y * 31, scale: 3.2f, lift: DEEP);
        }
    }

    /// <summary>Places along the inner side of a rectangle, two tiles apart.</summary>
    static IEnumerable<(float X, float Y)> Around(int left, int bottom, int right, int top)
    {
        for (float x = left + 1; x <= right; x += 2)
        {
            yield return (x, bottom + 1);
            yield return (x, top);
        }
        for (float y = bottom + 3; y < top - 1; y += 2)
        {
            yield return (left + 1, y);
            yield return (right, y);
        }
    }
}
