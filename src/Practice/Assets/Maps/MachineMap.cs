/*
 * Builds one map on an empty Landscape and has it written out as files. Make sets the course:
 * first model numbers, height, ground, light and holes, then walls and furniture hall by hand, and
 * last Write, which saves what has been gathered. The table of floors decides through Hall and
 * IsFloor where there is ground, where walls stand and which passages get mosaic. The fixed points
 * of the halls serve as centres of light and as places for things to face.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Halls of machines that still run, above an abyss full of gears.</summary>
static class MachineMap
{
    const int NUMBER = 39;

    // The steam of the vents begins at 410, wherever they stand.
    const float FLOOR = 380, PIT = 5.2f;

    /// <summary>Steam and clouds are as large as what they come from.</summary>
    const float STEAM = 3, CLOUDS = Scenery.CLOUDS;

    /// <summary>What hums, steams, drips and sparks here is known to the game by these numbers.</summary>
    static readonly (string Model, int Number)[] numbers =
    [
        ("Reactor01", 4), ("Spark01", 8), ("GearStand01", 9), ("Light01#vapor", 10), ("Light01#zumba", 31), ("Tank01", 37), ("Stack01", 48), ("Cooler01", 50), ("Crucible01", 51),
        ("Brazier01", 90), ("Font01", 53), ("Rod01", 54), ("Core01", 55), ("Contact01", 56), ("Arc01", 65),
    ];

    /// <summary>
    /// Points, not whole tiles: the passage over tiles 126 to 130 ends at 131, so its middle is
    /// 128.5.
    /// </summary>
    static readonly Vector2 camp = new(128.5f, 45), engine = new(128.5f, 82), tanks = new(87, 82), gears = new(171, 82), reactor = new(128.5f, 120);

    /// <summary>Limits included. The first five are halls, the others lead from one to the next.</summary>
    static readonly (int Left, int Bottom, int Right, int Top)[] floors =
    [
        (117, 38, 139, 53), (108, 66, 148, 97), (76, 70, 99, 93), (157, 70, 184, 93), (112, 108, 144, 131),
        (126, 54, 130, 65), (126, 98, 130, 107), (100, 79, 107, 84), (149, 79, 156, 84),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        seed += 3800;
        var map = new Landscape();
        // Must come before the first Place, which gives an unknown model the lowest number not yet
        // taken: HallWall01 gets 0, Rail01 gets 1. Entered later, a number such as 4 could already
        // belong to another model.
        foreach (var (model, number) in numbers)
            map.Number(model, number);
        // Place stores the height with each object at once, so the floor must be level before
        // anything stands on it.
        map.Heights((_, _) => FLOOR);
        map.Ground((_, _) => GroundArt.SLABS);
        // Thickness is asked for corners, not tiles. In the passages that run north, corners 127
        // to 130 get 1 but 126 and 131 get 0, so the mosaic thins out across the outer tiles.
        map.Cover(GroundArt.MOSAIC, (x, y) => MathF.Max(Scatter.Fade(MathF.Abs(Vector2.Distance(new(x, y), engine) - 9), 0.6f, 1.4f), Hall(x, y) >= 5 && x != 126 && x != 131 ? 1 : 0));
        // Light overwrites each cell while Glow adds to it, so this must come before Camp.
        map.Light((x, y) => Shade(x, y, seed));
        // One tile stays in the corner: the game shades the first kind of ground that it meets unlike all others.
        map.Hole((x, y) => x + y > 0 && !IsFloor(x, y));
        // The same limits as the first of the floors; both must change together.
        map.Safe(117, 38, 139, 53);

        foreach (var floor in floors)
            Edges(map, floor);
        Camp(map);
        Centre(map);
        Tanks(map);
        Gears(map);
        Reactors(map);
        Depth(map, seed);
        map.Write(assets, NUMBER, seed, Paint);
    }

    /// <summary>
    /// Write also asks for grass and for the ground of the first corner, which are not laid here;
    /// the last case answers for them.
    /// </summary>
    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.SLABS => Scenery.Plates(new(112, 112, 122), seed),
        GroundArt.MOSAIC => Surfaces.Blocks(new(150, 116, 66), new(58, 50, 44), 8, 8, seed, 0.05f),
        _ => GroundArt.Paint(tile, seed),
    };

    /// <summary>The number of the floor at a tile, -1 for none.</summary>
    static int Hall(int x, int y) => Array.FindIndex(floors, floor => x >= floor.Left && x <= floor.Right && y >= floor.Bottom && y <= floor.Top);

    /// <summary>
    /// Measured from the middle of the tile: at y 82, tile 133 is 5.02 from the engine and belongs
    /// to the pit, tile 134 is 6.02 away and is floor.
    /// </summary>
    static bool IsFloor(int x, int y) => Hall(x, y) >= 0 && Vector2.Distance(new(x + 0.5f, y + 0.5f), engine) > PIT;

    /// <summary>Each hall has a colour of its own.</summary>
    static Vector3 Shade(int x, int y, int seed)
    {
        float Near(Vector2 place) => Scatter.Fade(Vector2.Distance(new(x, y), place), 4, 17);
        var light = new Vector3(0.44f, 0.44f, 0.5f) + Near(camp) * new Vector3(0.24f, 0.18f, 0.08f) + Near(engine) * new Vector3(0.1f, 0.16f, 0.2f) + Near(tanks) * new Vector3(0.02f, 0.2f, 0.14f)
            + Near(gears) * new Vector3(0.24f, 0.14f, 0.02f) + Near(reactor) * new Vector3(0.12f, 0.1f, 0.26f);
        return light * (0.85f + 0.3f * Noise.Clouds(x / 256f, y / 256f, 40, seed));
    }

    /// <summary>High walls only where they hide nobody: behind the halls. Elsewhere a rail.</summary>
    static void Edges(Landscape map, (int Left, int Bottom, int Right, int Top) floor)
    {
        const int WIDE = 4;
        var (left, bottom, right, top) = floor;
        // Goes by the place in the table, as the mosaic does, so halls must stay the first five.
        bool isHall = Array.IndexOf(floors, floor) < 5;
        int step = isHall ? WIDE : 2;
        string rail = isHall ? "Rail01" : "Rail02";
        for (float x = left + step / 2f; x <= right + 1; x += step)
        {
            // The last piece is drawn back so as not to stick out past the corner. In the first
            // hall, which ends at 140, pieces stand at 119, 123 and so on to 135, then at 138
            // instead of 139.
            float at = MathF.Min(x, right + 1 - step / 2f);
            // Where another floor adjoins the middle of a piece, the piece is left out, which
            // opens the way. Place blocks no tiles; the holes outside keep people in.
            if (Hall((int)at, top + 1) < 0)
                map.Place(isHall ? "HallWall01" : rail, at, top + 1, 0);
            if (Hall((int)at, bottom - 1) < 0)
                map.Place(rail, at, bottom, 180);
        }
        for (float y = bottom + step / 2f; y <= top + 1; y += step)
        {
            float at = MathF.Min(y, top + 1 - step / 2f);
            if (Hall(left - 1, (int)at) < 0)
                map.Place(rail, left, at, 90);
            if (Hall(right + 1, (int)at) < 0)
                map.Place(rail, right + 1, at, 270);
        }
        if (!isHall)
            return;
        // Each column stands 1.5 tiles from both outer edges, in the middle of a tile, and so
        // blocks just that one. Sharing its x with the place it faces keeps it square to the
        // walls.
        foreach (var (x, y) in new[] { (left + 1.5f, bottom + 1.5f), (right - 0.5f, bottom + 1.5f), (left + 1.5f, top - 0.5f), (right - 0.5f, top - 0.5f) })
            map.Build("Column01", new(x, y), engine with { X = x }, 1, 1);
    }

    static void Camp(Landscape map)
    {
        map.Build("Brazier01", camp + new Vector2(-3, 1), camp, 1, 1);
        // Repeats the offset of the brazier, so the two must move together.
        map.Glow(camp.X - 3, camp.Y + 1, 5, new(0.2f, 0.1f, 0.02f));
        map.Build("Tent04", camp + new Vector2(-8, 2.5f), camp, 3.4f, 3.4f, 0.8f);
        map.Build("Console01", camp + new Vector2(7.5f, 5), camp, 2, 0.8f);
        map.Build("TreasureDrum01", camp + new Vector2(-6, -4), camp, 1, 1);
        map.Build("TreasureDrum01", camp + new Vector2(-7, -3.5f), camp, 1, 1);
        map.Build("Furniture01", camp + new Vector2(6, -2), camp, 1.8f, 1);
    }

    static void Centre(Landscape map)
    {
        map.Place("Engine01", engine.X, engine.Y);
        const int PIECES = 18;
        for (int i = 0; i < PIECES; i++)
        {
            float angle = i * MathF.Tau / PIECES;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // At this radius of 5.7 the circle is 35.8 tiles long, so 18 pieces get about 2 each,
            // the step used for this rail elsewhere. The added 90 degrees lay them along the
            // circle.
            map.Place("Rail02", engine.X + way.X * (PIT + 0.5f), engine.Y + way.Y * (PIT + 0.5f), angle * 180 / MathF.PI + 90);
        }
        // Reaches beyond the rail at 5.7, so that nobody walks into it from the floor side.
        map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), engine) < PIT + 0.9f);
        foreach (var (x, y) in new[] { (116f, 74f), (141, 74), (116, 91), (141, 91) })
        {
            map.Place("Vent01", x, y);
            map.Place("Light01#vapor", x, y, scale: STEAM);
        }
        map.Build("Console01", new(120.5f, 95.5f), engine with { X = 120.5f }, 2, 0.8f);
        map.Build("Console01", new(137.5f, 95.5f), engine with { X = 137.5f }, 2, 0.8f);
        Bolt(map, "Rod01", new(111.5f, 84), 320);
        Bolt(map, "Rod01", new(145.5f, 84), 320);
    }

    /// <summary>Stands where its bolt ends, so high above the floor.</summary>
    static void Bolt(Landscape map, string model, Vector2 place, float high)
    {
        // The lift counts from the floor: 320 ends at 700. The shadow stays on the ground.
        map.Place(model, place.X, place.Y, shadow: 1, lift: high);
        map.Block((int)place.X, (int)place.Y, (int)place.X, (int)place.Y);
        // This one blocks a second tile: placed at y 129, it takes 129 and 125.
        if (model == "Arc01")
            map.Block((int)place.X, (int)(place.Y - 3.5f), (int)place.X, (int)(place.Y - 3.5f));
    }

    static void Tanks(Landscape map)
    {
        for (int i = 0; i < 5; i++)
        {
            // Both rows face a place of lower y, so all tanks have turn 0.
            map.Build("Tank01", new(79.5f + i * 4, 91), new(79.5f + i * 4, 82), 2, 2);
            if (i != 2)
                map.Build("Tank01", new(79.5f + i * 4, 73), new(79.5f + i * 4, 60), 2, 2);
        }
        map.Place("Light01#zumba", tanks.X, tanks.Y);
        map.Build("Font01", new(83, 82), tanks, 2.2f, 2.2f);
        map.Build("Cooler01", new(91.5f, 85.5f), tanks, 2.2f, 2.2f, CLOUDS);
        map.Build("Console01", new(95.5f, 75.5f), tanks with { X = 95.5f, Y = 60 }, 2, 0.8f);
        Bolt(map, "Contact01", new(88.5f, 78.5f), 130);
    }

    static void Gears(Landscape map)
    {
        for (int i = 0; i < 4; i++)
            map.Build("GearStand01", new(161.5f + i * 5.6f, 90.5f), new(161.5f + i * 5.6f, 80), 4.4f, 1.6f);
        map.Build("GearStand01", new(179, 76), new(179, 60), 4.4f, 1.6f);
        map.Build("Crucible01", new(166, 78), gears, 2.2f, 2.2f, CLOUDS);
        map.Build("Stack01", new(174, 85), gears, 2.2f, 2.2f, CLOUDS);
        Bolt(map, "Core01", new(161.5f, 74.5f), 110);
        Bolt(map, "Core01", new(172.5f, 74.5f), 110);
        map.Place("Vent01", 180, 84);
        map.Place("Light01#vapor", 180, 84, scale: STEAM);
    }

    static void Reactors(Landscape map)
    {
        // The scale changes only the model; blocked tiles and shadow follow from width and depth.
        map.Build("Reactor01", reactor, camp, 3, 3, 1.25f);
        foreach (var (x, y) in new[] { (117f, 125f), (140, 125) })
            map.Build("Reactor01", new(x, y), camp, 2.6f, 2.6f, 0.9f);
        foreach (var (x, y) in new[] { (120.5f, 113.5f), (136.5f, 113.5f) })
        {
            map.Build("Console01", new(x, y), reactor with { X = x, Y = 90 }, 2, 0.8f);
            map.Place("Spark01", x, y);
        }
        Bolt(map, "Arc01", new(123.5f, 129), 240);
        Bolt(map, "Arc01", new(133.5f, 129), 240);
    }

    /// <summary>Under everything, larger gears turn into one another.</summary>
    static void Depth(Landscape map, int seed)
    {
        for (int x = 66; x < 196; x += 9)
        {
            for (int y = 34; y < 142; y += 9)
            {
                // Gears are left out only where floor lies at all three points. Near the engine, x
                // 129 and y 79 falls into the pit, so a gear shows there.
                if (IsFloor(x, y) && IsFloor(x + 4, y + 4) && IsFloor(x - 4, y - 4))
                    continue;
                float size = 2.2f + 2 * Noise.Random(x, y, seed);
                // Counted from the floor at 380, so where the noise is 0 a gear lies at -320.
                // Separate seeds keep size, shift, turn and depth independent.
                map.Place("Gear01", x + 3 * Noise.Random(x, y, seed + 1), y, Noise.Random(x, y, seed + 2) * 360, size, lift: -700 - 500 * Noise.Random(x, y, seed + 3));
            }
        }
    }
}
