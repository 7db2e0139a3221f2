/*
 * Builds world 4 from formulas over tile coordinates. Make first sets the model numbers, heights,
 * ground covers, light and blocked tiles; then Camp and Places set up what stands at fixed spots,
 * Growth strews plants over the rest, and Write puts the map out. The named places, the road and
 * the brook are the shared data: ToRoad, ToWater, Rim and Clearing turn them into distances and
 * shares, on which terrain, light and growth are based. Growth has to follow Camp and Places,
 * since Scatter.Over passes over tiles that aren't free.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>An old wood on a brook: a camp, a mill, an arch of the first people, their altar in a pond, and the oldest tree of all.</summary>
static class MillMap
{
    const int NUMBER = 4;

    const float FLOOR = 240, WATER = 200;

    /// <summary>The game knows trees by 0, 2 and 3, what is low by 4, 5, 11 to 16 and 26, and lights by 1, 9, 35 and 39.</summary>
    static readonly (string Model, int Type)[] numbers =
    [
        ("Tree01", 0), ("GlowPlant01", 1), ("Tree03", 2), ("Tree10", 3), ("Fern02", 4), ("Grass03", 5), ("ElfLamp01", 9),
        ("Grass02", 11), ("Grass05", 12), ("Grass06", 13), ("Grass01", 14), ("Tree08", 15), ("Grass08", 16),
        ("Tree11", 20), ("Stone02", 21), ("Stone04", 22), ("Tent01", 23), ("Bonfire01", 24), ("Carriage01", 25), ("Grass04", 26),
        ("WaterMill01", 27), ("Bridge02", 28), ("ElfArch01", 29), ("OldTree01", 30), ("TreasureDrum01", 31), ("Sign02", 32), ("Furniture03", 33),
        ("ElfPillar01", 34), ("ElfPillar02", 35), ("ElfAltar01", 39), ("Fence01", 42),
    ];

    /// <summary>
    /// Clearing, Height and Places follow these points, but most of the road, the brook and the
    /// bridge are written out as numbers, so whoever moves a place must check those too. They stand
    /// above brook, which takes in pond, because static fields are set in the order of the text.
    /// </summary>
    static readonly Vector2 camp = new(128, 34), mill = new(109.6f, 65.5f), arch = new(141, 92), pond = new(164, 112), oldTree = new(130, 140), ruins = new(104, 168);

    /// <summary>
    /// Runs from the camp northward. ToPath joins neighbours by straight lines and divides by their
    /// squared distance, so two neighbours must not be equal. Places takes the sides of its lamps
    /// from this order.
    /// </summary>
    static readonly Vector2[] road =
    [
        new(128, 22), new(129, 44), new(121, 58), new(122, 74), new(134, 86), new(148, 97), new(153, 112), new(146, 127), new(136, 133), new(120, 142), new(110, 156), new(108, 178),
    ];

    static readonly Vector2[] brook =
    [
        new(60, 92), new(82, 78), new(97, 74), new(105.4f, 69), new(106.2f, 62), new(112, 55), new(122, 50), new(140, 54), new(160, 66), new(178, 88), new(170, 104), pond,
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);

        map.Heights((x, y) => Height(x, y, seed));
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((ToRoad(x, y) - 3) / 2, 0, 1) * Math.Clamp((ToWater(x, y) - 2) / 2, 0, 1));
        // Rim falls from 1 to 0 over 14 tiles, so the factor 14 turns it back into tiles: the rock
        // begins around Rim 0.3, some 18 tiles from the edge of the map.
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (Rim(x, y) - 0.3f) * 14));
        map.Cover(GroundArt.EARTH, (x, y) => MathF.Max(Scatter.Fade(ToRoad(x, y), 0.7f, 2), Scatter.Fade(Vector2.Distance(new(x, y), camp), 4, 6)));
        map.Cover(GroundArt.MOSS, (x, y) => MathF.Max(Scatter.Fade(Vector2.Distance(new(x, y), arch), 2.5f, 5), Scatter.Fade(Vector2.Distance(new(x, y), ruins), 5, 8)));
        map.Cover(GroundArt.WATER, (x, y) => Water(x, y));
        // The sun falls through the crowns in spots, and freely into the clearings.
        map.Light((x, y) => new Vector3(0.8f, 0.84f, 0.68f) * (0.62f + 0.14f * Clearing(x, y) + 0.34f * MathF.Pow(Noise.Clouds(x / 256f, y / 256f, 40, seed + 1), 2)));
        // Rim passes 0.12 about 20 tiles from the edge of the map. Water passes 0.4 where ToWater
        // is below 0.86, which is 1.46 tiles from the middle line of the brook.
        map.Block((x, y) => Rim(x, y) > 0.12f || Water(x, y) > 0.4f);
        map.Safe((int)camp.X - 9, (int)camp.Y - 10, (int)camp.X + 9, (int)camp.Y + 7);

        Camp(map);
        Places(map);
        Growth(map, seed);
        map.Write(assets, NUMBER, seed, (tile, from) => tile == GroundArt.GRASS
            ? Surfaces.Foliage(new(40, 58, 30), new(104, 116, 58), 5200, 14, 4, from, upright: false)
            : GroundArt.Paint(tile, from));
        MillFlora.Make(assets);
    }

    static float ToRoad(float x, float y) => Scatter.ToPath(x, y, road);

    /// <summary>
    /// Negative in the water and 0 at its edge: the brook reaches 0.6 tiles to either side of its
    /// line, the pond 8 from its middle, where the answer is -8.
    /// </summary>
    static float ToWater(float x, float y) => MathF.Min(Scatter.ToPath(x, y, brook) - 0.6f, Vector2.Distance(new(x, y), pond) - 8);

    static float Water(float x, float y) => Scatter.Fade(ToWater(x, y), 0.2f, 1.3f);

    static float Rim(float x, float y) => Scatter.Fade(MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), 8, 22);

    /// <summary>1 where the wood leaves room for something worth seeing.</summary>
    static float Clearing(float x, float y)
    {
        var place = new Vector2(x, y);
        return MathF.Max(MathF.Max(Scatter.Fade(Vector2.Distance(place, camp), 8, 13), Scatter.Fade(Vector2.Distance(place, mill), 6, 11)),
            MathF.Max(MathF.Max(Scatter.Fade(Vector2.Distance(place, arch), 5, 10), Scatter.Fade(Vector2.Distance(place, pond), 12, 17)),
                MathF.Max(Scatter.Fade(Vector2.Distance(place, oldTree), 8, 14), Scatter.Fade(Vector2.Distance(place, ruins), 7, 12))));
    }

    static float Height(float x, float y, int seed)
    {
        // Near the road the hills shrink to a fifth: away is 0 up to 2 tiles from it and 1 from 12
        // on.
        float away = Math.Clamp((ToRoad(x, y) - 2) / 10, 0, 1), knoll = 130 * Scatter.Fade(Vector2.Distance(new(x, y), oldTree), 4, 15);
        float ground = FLOOR + Scatter.Hills(x, y, 150, seed) * (0.2f + 0.8f * away) * (1 - Clearing(x, y) * 0.8f) + 90 * away * (1 - Clearing(x, y)) + knoll;
        // Mixing in the water after hills and knoll levels both at the banks: the ground is WATER
        // up to 0.6 tiles from the edge and untouched from 4 on.
        return float.Lerp(ground, WATER, Scatter.Fade(ToWater(x, y), 0.6f, 4)) + Rim(x, y) * (500 + 900 * Noise.Clouds(x / 256, y / 256, 26, seed));
    }

    static void Camp(Landscape map)
    {
        map.Place("Bonfire01", camp.X - 3, camp.Y + 1);
        map.Glow(camp.X - 3, camp.Y + 1, 6, new(0.1f, 0.05f, 0));
        map.Build("Tent01", camp + new Vector2(-6.5f, 3), camp, 3, 3);
        map.Build("Tent01", camp + new Vector2(-7, -3), camp, 3, 3);
        map.Build("Carriage01", camp + new Vector2(5.5f, -3), camp + new Vector2(5, -10), 2, 3);
        map.Place("TreasureDrum01", camp.X + 4, camp.Y + 0.5f, shadow: 1);
        map.Place("Furniture03", camp.X - 3, camp.Y - 1.4f, shadow: 1);
        map.Place("Furniture03", camp.X - 1, camp.Y + 2.6f, 60, shadow: 1);
        map.Place("Sign02", camp.X + 3, camp.Y + 8, 20);
        Lamp(map, camp + new Vector2(3, 5));
        Lamp(map, camp + new Vector2(-2, -7));
    }

    static void Lamp(Landscape map, Vector2 place)
    {
        map.Build("ElfLamp01", place, place - Vector2.UnitY, 0.5f, 0.5f);
        map.Glow(place.X, place.Y, 5, new(0.02f, 0.06f, 0.1f));
    }

    static void Places(Landscape map)
    {
        // The wheel stands in the brook to its west.
        map.Build("WaterMill01", mill, mill - Vector2.UnitY, 5, 4);
        map.Place("Carriage01", mill.X + 5, mill.Y + 2, 160, shadow: 2);
        Cross(map, new(125.4f, 51.2f), 10);

        map.Place("ElfArch01", arch.X, arch.Y, 40, shadow: 2);
        foreach (int side in new[] { -1, 1 })
            map.Place(side < 0 ? "ElfPillar01" : "ElfPillar02", arch.X + side * 4, arch.Y - side * 3 + 3, shadow: 1);

        map.Place("ElfAltar01", pond.X, pond.Y, lift: 24);
        map.Place("OldTree01", oldTree.X, oldTree.Y, shadow: 7);
        map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), oldTree) < 2.4f);

        const int PILLARS = 9;
        for (int i = 0; i < PILLARS; i++)
        {
            float angle = i * MathF.Tau / PILLARS;
            var place = ruins + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 6.4f;
            // Leaves gaps where the road runs through the ring. With the present points, pillars
            // 0, 1 and 8 fall away and six stand.
            if (ToRoad(place.X, place.Y) > 1.5f)
                map.Build(i % 3 == 1 ? "ElfPillar02" : "ElfPillar01", place, ruins, 0.9f, 0.9f, 0.8f + 0.3f * (i % 2));
        }
        for (int i = 2; i + 1 < road.Length; i++)
        {
            // Turning the way by a quarter gives its left side; even points get their lamp there,
            // odd ones on the right, 3 tiles off. The last point has no way onward and so no lamp.
            var way = Vector2.Normalize(road[i + 1] - road[i]);
            Lamp(map, road[i] + new Vector2(-way.Y, way.X) * (i % 2 == 0 ? 3 : -3));
        }
    }

    /// <summary>A bridge over the brook, which one can walk.</summary>
    static void Cross(Landscape map, Vector2 middle, float turn)
    {
        map.Place("Bridge02", middle.X, middle.Y, turn, lift: 26);
        // Make has blocked the brook by now, and this opens the tiles around the bridge again: for
        // a middle of (125.4, 51.2) from (124, 47) to (126, 55).
        map.Open((int)middle.X - 1, (int)middle.Y - 4, (int)middle.X + 1, (int)middle.Y + 4);
    }

    static void Growth(Landscape map, int seed)
    {
        float Free(float x, float y) => ToWater(x, y) < 1.5f || Rim(x, y) > 0.5f ? 0 : Math.Clamp((ToRoad(x, y) - 2) / 3, 0, 1);
        // One looks from the south: a tree hides what lies some steps to its north.
        float Hides(float x, float y) => Math.Clamp((ToRoad(x, y + 4) - 1.5f) / 3, 0, 1) * (1 - Clearing(x, y + 4));
        // Hides is 0 where the spot 4 tiles north is on the road or in the heart of a clearing. A
        // model named twice is drawn twice as often, and solid trees keep the later calls off
        // their tiles.
        Scatter.Over(map, ["Tree01", "Tree03", "Tree10", "Tree03", "Tree01"], 4, seed, (x, y) => Free(x, y) * (1 - Clearing(x, y)) * Hides(x, y) * 0.85f, 1, 2.6f, solid: true);
        Scatter.Over(map, ["Fern02", "Fern02", "Grass03", "Grass02", "Tree08", "Grass06", "Grass05", "Grass01"], 2, seed + 1, (x, y) => Free(x, y) * (0.62f - 0.3f * Clearing(x, y)), 1.1f);
        Scatter.Over(map, ["GlowPlant01"], 7, seed + 2, (x, y) => Free(x, y) * 0.35f);
        Scatter.Over(map, ["Stone04", "Tree11", "Stone02"], 8, seed + 3, (x, y) => Free(x, y) * 0.4f, 1, 1.4f, solid: true);
        // A strip along the banks, thickest from 1.6 to 2.2 tiles off the water and gone below 1.1
        // and beyond 2.7. Free would cut its inner side away, so only the road is checked here.
        Scatter.Over(map, ["Grass08", "Grass04"], 1.4f, seed + 4, (x, y) => ToRoad(x, y) < 2.2f ? 0 : Scatter.Fade(MathF.Abs(ToWater(x, y) - 1.9f), 0.3f, 0.8f) * 0.5f);
    }
}
