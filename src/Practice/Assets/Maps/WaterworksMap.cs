/*
 * Builds the landscape with number 38 in one pass of Make: model numbers, heights, ground, covers,
 * light and blocking come first, then the objects, and Write closes the work. The shape of the
 * land rests on a few measures that the other methods share: Rim for the valley's edge, ToWater
 * for canal, pool and basin, and ToRoad for the ways. The places in the static fields feed both
 * the ground and the objects, so the two stay together when one is moved. Heights must be set
 * before the objects, because Dam and Canal ask the map for its height to work out their lift.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>A waterworks that the jungle has taken back: a dam with its falls, a canal with a great wheel, and machines that still crackle.</summary>
static class WaterworksMap
{
    const int NUMBER = 38;

    /// <summary>
    /// FLOOR and WATER are heights in themselves, while DAM and CLIFF are added to FLOOR: the lake
    /// bed lies at 530 and the heights beyond the rim begin from 720.
    /// </summary>
    const float FLOOR = 200, WATER = 140, DAM = 330, CLIFF = 520;

    /// <summary>What flows, glows, sparks, burns and drifts here is known to the game by these numbers.</summary>
    static readonly (string Model, int Number)[] numbers =
    [
        ("Light01#mariposas", 37), ("WaterWheel01", 46), ("Light01#humo", 59), ("Light01#brasa", 60), ("Light01#fuego", 61), ("Light01#bruma", 62), ("Lamp01", 70), ("DamFall01", 77),
        ("Light01#cae", 81), ("Light01#rocía", 82), ("Light01#niebla", 83), ("Pylon01", 92), ("Bulbs01", 95), ("Light01#burbujas", 97), ("Pitcher01", 98), ("Coil01", 105),
        ("Light01#bruma baja", 107), ("Light01#bruma alta", 108), ("Lantern01", 110),
    ];

    /// <summary>
    /// Places are in tiles. Moving one takes its ground and most of its objects along, but Canal
    /// has fixed numbers for the bridge, its opened tiles, the lamps and the mist, and these must
    /// be moved by hand.
    /// </summary>
    static readonly Vector2 middle = new(128, 84), radii = new(40, 50), camp = new(132, 46), wheel = new(128, 91), house = new(106, 88), yard = new(149, 102), basin = new(104, 64);

    /// <summary>
    /// The second way crosses the canal where the bridge stands, and the third starts from a point
    /// of the second, so that no gap opens in the paving. It ends 7.6 tiles from the middle of the
    /// basin, about 3 beyond its edge.
    /// </summary>
    static readonly Vector2[][] roads =
    [
        [camp, new(134, 56), new(139, 66), new(138, 78), new(141, 90), new(141, 100), yard],
        [new(138, 78), new(126, 79), new(114, 80), house - new Vector2(-1, 5)],
        [new(114, 80), new(112, 71), basin + new Vector2(7, 3)],
    ];

    /// <summary>
    /// Begins inside the pool below the falls and ends in the middle of the basin, so the three
    /// waters join. The wheel stands on its first stretch, where x is 128.
    /// </summary>
    static readonly Vector2[] canal = [new(128, 106), new(128, 84), new(124, 76), new(116, 68), basin];

    public static void Make(AssetFolder assets, int seed)
    {
        seed += 3700;
        var map = new Landscape();
        foreach (var (model, number) in numbers)
            map.Number(model, number);
        map.Heights((x, y) => Height(x, y, seed));
        // ToWater gives 99 beyond y 112, so y is held at 112 here: the water tiles below the falls
        // then run on under the dam until the lake takes over after 115.
        map.Ground((x, y) => IsUpper(x, y) || Rim(x, y) < 0.03f && ToWater(x + 0.5f, MathF.Min(y + 0.5f, 112)) < 2.4f ? GroundArt.WATER : GroundArt.GRASS);
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((ToWater(x, y) - 5) / 2, 0, 1) * (Rim(x, y) > 0 ? 0 : 1));
        map.Cover(GroundArt.PLAZA, (x, y) => IsUpper(x, y) ? 0 : Paving(x, y));
        // Stone edges of the canal, ragged towards the grass. They hide where the tiles of the water end.
        map.Cover(GroundArt.SLABS, (x, y) => IsUpper(x, y) ? 0 : MathF.Min(Math.Clamp((ToWater(x, y) - 1) / 0.5f, 0, 1), Scatter.Fade(ToWater(x, y) + MathF.Min(Ragged(x, y), 0), 3.2f, 4.4f)));
        map.Cover(GroundArt.CLIFF, Wall);
        map.Light((x, y) => new Vector3(0.54f, 0.6f, 0.56f) * (0.8f + 0.4f * Noise.Clouds(x / 256f, y / 256f, 40, seed + 1)));
        // This also covers the canal under the bridge. Canal opens those tiles again, so it has to
        // run later.
        map.Block((x, y) => Rim(x, y) > 0.02f || y > 111 || ToWater(x, y) < 1.6f);
        map.Safe(121, 38, 143, 55);

        Dam(map);
        Canal(map);
        Buildings(map);
        Camp(map);
        Yard(map);
        Wild(map, seed);
        map.Write(assets, NUMBER, seed, Paint);
    }

    /// <summary>
    /// What is laid as PLAZA gets the picture of MOSS. The other tiles keep their own and are only
    /// tinted, the water towards green.
    /// </summary>
    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.PLAZA => GroundArt.Paint(GroundArt.MOSS, seed).Times((_, _) => new(0.84f, 0.8f, 0.78f, 1)),
        GroundArt.WATER => GroundArt.Paint(tile, seed).Times((_, _) => new(0.7f, 0.9f, 0.66f, 1)),
        GroundArt.SLABS => GroundArt.Paint(tile, seed).Times((_, _) => new(0.76f, 0.78f, 0.72f, 1)),
        _ => GroundArt.Paint(tile, seed).Times((_, _) => new(0.84f, 0.8f, 0.82f, 1)),
    };

    static float Height(float x, float y, int seed)
    {
        // Hills are flattened within 1 tile of a road and 7 of the camp, and reach their full
        // height 8 tiles further out.
        float hills = Scatter.Hills(x, y, 40, seed) * Math.Clamp((ToRoad(x, y) - 1) / 8, 0, 1) * Math.Clamp((Vector2.Distance(new(x, y), camp) - 7) / 8, 0, 1);
        // The canal has steep walls.
        float inside = float.Lerp(FLOOR + hills * Math.Clamp((ToWater(x, y) - 4) / 4, 0, 1), WATER, Scatter.Fade(ToWater(x, y), 1.4f, 2.6f));
        // The step up to the lake takes 1.5 tiles, from y 114 to 115.5, and the dam at 113.4
        // stands just before it.
        inside = float.Lerp(inside, FLOOR + DAM, Math.Clamp((y - 114) / 1.5f, 0, 1));
        float rim = Rim(x, y);
        // The curve starts and ends level, so the cliff has no crease at its foot or top: a rim of
        // 0.25 gives about 0.16, and 0.5 gives 0.5.
        return float.Lerp(inside, FLOOR + CLIFF + 3 * Scatter.Hills(x, y, 60, seed + 8), rim * rim * (3 - 2 * rim));
    }

    static float Rim(float x, float y) => Scatter.Beyond(x, y, middle, radii, straight: new(128, 114));

    /// <summary>Bare rock between the valley and the heights; around the lake it begins at the water.</summary>
    static float Wall(int x, int y)
    {
        // Rock fades in over the first pair of bounds and out over the second, which leaves a
        // band. Beyond y 113 only the inner bounds move, by 0.06, so the rock starts further out
        // there.
        float shore = y > 113 ? 0.06f : 0;
        return Scatter.Beyond(x, y, middle, radii, straight: new(128, 114), 0.97f + shore, 1.01f + shore) * (1 - Scatter.Beyond(x, y, middle, radii, straight: new(128, 114), 1.06f, 1.12f));
    }

    /// <summary>The lake behind the dam.</summary>
    static bool IsUpper(float x, float y) => y > 115 && Rim(x, y) < 0.5f;

    static float ToRoad(float x, float y) => roads.Min(road => Scatter.ToPath(x, y, road));

    /// <summary>
    /// Measured from the middle line of the canal, but from the edges of pool and basin, where it
    /// falls below 0 inside. A limit of 2.4 therefore makes the canal 4.8 tiles wide and the basin
    /// 6.9 in radius.
    /// </summary>
    static float ToWater(float x, float y)
    {
        // Doubling y makes the pool an ellipse, 10 tiles to each side but only 5 deep.
        var pool = new Vector2(x - 128, (y - 108) * 2);
        return y > 112 ? 99 : MathF.Min(Scatter.ToPath(x, y, canal), MathF.Min(pool.Length() - 10, Vector2.Distance(new(x, y), basin) - 4.5f));
    }

    /// <summary>
    /// The slabs use only what is below 0, so their edge moves outward and never bares the end of
    /// the water: at -0.5 they are whole up to 3.7 tiles instead of 3.2.
    /// </summary>
    static float Ragged(float x, float y) => 1.6f * (Noise.Smooth(x / 256, y / 256, 80, 4) - 0.5f);

    /// <summary>Where stones still lie: along the ways, around the houses, with gaps that grass has made.</summary>
    static float Paving(float x, float y)
    {
        float gaps = 5 * (Noise.Clouds(x / 256, y / 256, 60, 12, 2) - 0.42f);
        float near = MathF.Max(Scatter.Fade(ToRoad(x, y), 1.2f, 3), MathF.Max(Scatter.Fade(Vector2.Distance(new(x, y), yard), 5, 8), MathF.Max(Scatter.Fade(Vector2.Distance(new(x, y), house), 5, 8), Scatter.Fade(Vector2.Distance(new(x, y), camp), 5, 8))));
        // Gaps bite hardest where the paving is thin. With a gap of 1, a near of 1 gives 1.4 - 0.4
        // and stays whole, while a near of 0.5 gives 0.7 - 0.7 and vanishes.
        return Math.Clamp(near * 1.4f - MathF.Max(gaps, 0) * (1 - near * 0.6f), 0, 1);
    }

    static void Dam(Landscape map)
    {
        // Lift counts from the ground, so taking the ground's height away sets each piece at FLOOR
        // and keeps the wall level where the land rises at its ends.
        for (float x = 94; x <= 162; x += 4)
            map.Place("Dam01", x, 113.4f, lift: FLOOR - map.HeightAt(x, 113.4f));
        foreach (float x in new[] { 118f, 128, 138 })
        {
            float low = WATER - map.HeightAt(x, 112.4f);
            map.Place("DamFall01", x, 112.4f, scale: 1.2f, lift: low);
            map.Place("Light01#cae", x, 112, scale: 0.4f, lift: low + 380);
            foreach (float side in new[] { -1f, 1 })
                map.Place("Light01#rocía", x + side, 111.2f, lift: low + 20);
            map.Place("Light01#niebla", x, 111.6f, lift: low + 200);
            map.Place("Light01#bruma", x, 108, lift: 10);
        }
    }

    static void Canal(Landscape map)
    {
        map.Place("WaterWheel01", wheel.X, wheel.Y, lift: WATER - map.HeightAt(wheel.X, wheel.Y) - 20);
        // The aqueduct comes out of the cliff and ends above the wheel.
        for (float x = 133.4f; x < 172; x += 5.2f)
        {
            // The row runs into the cliff, so each piece gets its own lift to stay level. Only a
            // strip three tiles deep, halfway to the next piece, is blocked.
            map.Place("Aqueduct01", x, wheel.Y + 1.2f, scale: 1.3f, lift: FLOOR - map.HeightAt(x, wheel.Y + 1.2f));
            map.Block((int)(x + 2.6f), (int)wheel.Y, (int)(x + 2.6f), (int)wheel.Y + 2);
        }
        map.Place("Light01#cae", 130.2f, wheel.Y + 1.2f, lift: 430);
        map.Place("Light01#rocía", 129, wheel.Y - 2.6f, lift: 20);

        // The middle of the bridge lies on the canal's line, where the ground is at 140. Lifted by
        // 66 it comes to 206, just above FLOOR.
        map.Place("Bridge02", 125.4f, 78.8f, 90, 0.95f, lift: 66);
        map.Open(121, 78, 130, 79);
        for (int i = 0; i < 3; i++)
            map.Place("Light01#burbujas", basin.X + i * 1.6f - 1.6f, basin.Y + i % 2 * 2 - 1, lift: 5);
        map.Place("Light01#bruma baja", basin.X, basin.Y, lift: 10);
        map.Place("Light01#bruma alta", 116, 69, lift: 10);
        // Mist over the water and what lies beside it.
        foreach (var (x, y) in new[] { (131f, 103f), (125, 99), (131, 95), (124, 91), (131, 86), (126, 82), (121, 77), (125, 73), (119, 71), (112, 66) })
            map.Place("Light01#bruma baja", x, y, lift: 10);
        foreach (var (x, y) in new[] { (133f, 84f), (123, 98), (121, 72), (133, 98) })
            map.Build("Lamp01", new(x, y), new(128, y), 1, 1);
    }

    static void Buildings(Landscape map)
    {
        map.Build("Cistern01", house, house - new Vector2(-1, 9), 6, 6);
        map.Build("Bulbs01", house + new Vector2(5.5f, -5), camp, 3.6f, 0.8f);
        map.Build("Lantern01", house + new Vector2(-3.5f, -5.5f), camp, 1, 1);
        // Build wants a point to look at, not an angle, so the turn becomes a point one tile away:
        // 0 looks towards lower y, 90 towards higher x.
        foreach (var (x, y, turn) in new[] { (99f, 79.5f, 0f), (95.5f, 84, 90), (111, 94, 30) })
            map.Build("Pipe01", new(x, y), new Vector2(x, y) + new Vector2(MathF.Sin(turn * MathF.PI / 180), -MathF.Cos(turn * MathF.PI / 180)), 4, 0.9f);
        // One of the pipes leaks.
        map.Place("Light01#humo", 110, 93.4f, scale: 0.5f, lift: 60);
        foreach (var (x, y) in new[] { (98f, 70f), (110, 59), (146, 70), (116, 100), (147, 84) })
            map.Build("Pitcher01", new(x, y), new(128, y - 6), 1.4f, 1.4f);
        foreach (var (x, y) in new[] { (101f, 73f), (112, 61), (144, 60), (120, 62), (134, 104), (148, 79) })
            map.Place("Light01#mariposas", x, y, x * 40, 1, lift: 60);
    }

    /// <summary>
    /// All of it stands within 9.2 tiles of the camp's middle. Wild keeps 11 clear, so anything set
    /// further out may meet trees.
    /// </summary>
    static void Camp(Landscape map)
    {
        Brazier(map, camp + new Vector2(-2, 2));
        map.Build("Tent04", camp + new Vector2(-7.5f, 2.5f), camp, 3.4f, 3.4f, 0.8f);
        map.Build("Tent04", camp + new Vector2(6.5f, 3), camp, 3.4f, 3.4f, 0.8f);
        map.Build("Furniture01", camp + new Vector2(3.4f, -3), camp, 1.8f, 1);
        map.Build("TreasureDrum01", camp + new Vector2(-5, -3), camp, 1, 1);
        map.Build("TreasureDrum01", camp + new Vector2(-6, -2.5f), camp, 1, 1);
        map.Build("Lantern01", camp + new Vector2(-1.5f, 8.5f), camp, 1, 1);
        map.Build("Lantern01", camp + new Vector2(4.5f, 8), camp, 1, 1);
    }

    /// <summary>
    /// Model, flame and glow belong together, and both Camp and Yard take them from here. It faces
    /// the camp wherever it stands.
    /// </summary>
    static void Brazier(Landscape map, Vector2 place)
    {
        map.Build("Brazier01", place, camp, 1, 1);
        map.Place("Light01#fuego", place.X, place.Y, lift: 90);
        map.Glow(place.X, place.Y, 5, new(0.2f, 0.1f, 0.02f));
    }

    /// <summary>Coils and poles that nobody has switched off.</summary>
    static void Yard(Landscape map)
    {
        map.Build("Coil01", yard + new Vector2(2, 3), camp, 2, 2);
        map.Build("Pylon01", yard + new Vector2(-4.5f, 4.5f), camp, 3.4f, 1.3f);
        map.Build("Pylon01", yard + new Vector2(6.5f, -2), camp, 3.4f, 1.3f);
        map.Build("Bulbs01", yard + new Vector2(-1, 7), camp, 3.6f, 0.8f);
        Brazier(map, yard + new Vector2(-4, -4));
        map.Place("Light01#brasa", yard.X + 2, yard.Y + 1, lift: 20);
    }

    static void Wild(Landscape map, int seed)
    {
        // Nothing grows on the rim, by the dam, near water or at the three places. Elsewhere
        // growth starts 2.2 tiles from a road and is full at 5.2.
        float Free(float x, float y) => Rim(x, y) > 0 || y > 108 || ToWater(x, y) < 3.6f || Vector2.Distance(new(x, y), camp) < 11 || Vector2.Distance(new(x, y), yard) < 10 || Vector2.Distance(new(x, y), house) < 7 ? 0 : Math.Clamp((ToRoad(x, y) - 2.2f) / 3, 0, 1);
        // From the south trees would stand between the road and whoever looks at it.
        float Trees(float x, float y) => MathF.Min(ToRoad(x, y), ToRoad(x, y + 4)) < 4 ? 0 : Free(x, y) * 0.4f;
        Scatter.Over(map, ["Jungle01", "Jungle02", "Tree08", "Jungle01"], 3.7f, seed, Trees, 0.85f, 2.2f, solid: true);
        Scatter.Over(map, ["StoneWall05", "Stone04", "Stone03", "StoneWall06"], 7, seed + 3, (x, y) => Free(x, y) * 0.5f, 0.9f, 1.4f, solid: true);
        Scatter.Over(map, ["Fern01", "Grass04", "Fern01", "Grass05", "Grass03"], 2.3f, seed + 4, (x, y) => Free(x, y) * 0.6f);
        // The lake and its shore lie beyond the valley too, so the -1 keeps trees off them until
        // the rim is almost full.
        Scatter.Heights(map, ["Jungle02", "Jungle01", "Jungle02"], middle, radii * 1.5f, 4.4f, seed, (x, y) => y > 113 && Rim(x, y) < 0.98f ? -1 : Rim(x, y));
    }
}
