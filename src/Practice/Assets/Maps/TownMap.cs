using System.Numerics;

namespace Orvane.Practice;

/// <summary>Where everybody begins: a town around a plaza, a lake to its west, fields and woods, and mountains all around.</summary>
static class TownMap
{
    const int NUMBER = 1;

    const float FLOOR = 200, WATER = 168;

    /// <summary>The numbers by which the game knows the models of its first map.</summary>
    static readonly Dictionary<string, int> numbers = new()
    {
        ["Tree01"] = 0, ["Tree02"] = 1, ["Tree03"] = 2, ["Tree04"] = 3, ["Tree05"] = 4, ["Tree06"] = 5, ["Tree07"] = 6,
        ["Tree08"] = 7, ["Tree09"] = 8, ["Tree10"] = 9, ["Tree11"] = 10, ["Tree12"] = 11, ["Tree13"] = 12,
        ["Grass01"] = 20, ["Grass02"] = 21, ["Grass03"] = 22, ["Grass04"] = 23, ["Grass05"] = 24, ["Grass06"] = 25, ["Grass07"] = 26, ["Grass08"] = 27,
        ["Stone01"] = 30, ["Stone02"] = 31, ["Stone03"] = 32, ["Stone04"] = 33, ["Stone05"] = 34, ["StoneStatue01"] = 40, ["Tomb01"] = 44,
        ["FireLight01"] = 50, ["FireLight02"] = 51, ["Bonfire01"] = 52, ["DoungeonGate01"] = 55, ["TreasureDrum01"] = 58, ["TreasureChest01"] = 59, ["StoneWall03"] = 71, ["StoneWall06"] = 74, ["Bridge01"] = 80,
        ["Fence01"] = 81, ["StreetLight01"] = 90, ["Sign01"] = 96, ["Sign02"] = 97, ["Carriage01"] = 98, ["Straw01"] = 102, ["Straw02"] = 103,
        ["Waterspout01"] = 105, ["Well01"] = 106, ["House01"] = 115, ["House02"] = 116, ["House03"] = 117, ["House04"] = 118, ["House05"] = 119, ["Tent01"] = 120,
        ["HouseWall01"] = 121, ["HouseWall02"] = 122, ["HouseWall03"] = 123, ["HouseWall05"] = 125, ["Light01"] = 130, ["Light02"] = 131, ["Light03"] = 132,
        ["Furniture01"] = 140, ["Furniture02"] = 141, ["Furniture03"] = 142, ["Candle01"] = 150,
    };

    static readonly Vector2 plaza = new(130.5f, 121.5f), lake = new(84, 121), farm = new(158, 98), camp = new(166, 152);

    static readonly Vector2[][] roads =
    [
        [plaza, new(112, 122), new(102, 121)],
        [plaza, new(152, 120), new(176, 126), new(206, 120), new(222, 140)],
        [plaza, new(131, 146), new(140, 170), new(134, 200), new(138, 238)],
        [plaza, new(130, 98), new(122, 78), new(128, 52), new(96, 40)],
        [new(131, 104), new(146, 100), new(153, 100)],
        // Around the lake.
        [new(102, 121), new(99, 130), new(90, 135), new(78, 135), new(68, 129), new(65, 120), new(69, 111), new(79, 106), new(90, 107), new(99, 112), new(102, 121)],
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape(numbers);
        map.Heights((x, y) => Height(x, y, seed));
        map.Ground((x, y) => Vector2.Distance(new(x, y), plaza) < 9 ? GroundArt.PLAZA : Rim(x, y) > 0.25f ? GroundArt.CLIFF : GroundArt.GRASS);
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((ToRoad(x, y) - 3) / 2, 0, 1) * Math.Clamp((Vector2.Distance(new(x, y), plaza) - 14) / 2, 0, 1) * Math.Clamp((ToLake(x, y) - 1.1f) * 6, 0, 1));
        map.Cover(GroundArt.EARTH, (x, y) => MathF.Max(Scatter.Fade(ToRoad(x, y), 0.7f, 2), InField(x, y) ? 1 : 0));
        map.Cover(GroundArt.PLAZA, (x, y) => Scatter.Fade(Vector2.Distance(new(x, y), plaza), 11.5f, 13));
        map.Cover(GroundArt.MOSAIC, (x, y) => Scatter.Fade(Vector2.Distance(new(x, y), plaza), 3, 3.9f));
        map.Cover(GroundArt.WATER, Lake);
        map.Light((x, y) => new Vector3(0.8f, 0.79f, 0.74f) * (0.9f + 0.2f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        map.Safe(104, 100, 142, 142);
        map.Block((x, y) => Rim(x, y) > 0.12f || Lake(x, y) > 0.4f);

        Town(map);
        OpenHouse(map);
        Shore(map, seed);
        Farm(map);
        Camp(map);
        // Both roads lead through a gate to another map.
        map.Place("StoneWall03", 138, 231);
        map.Place("StoneWall03", 219, 136, 60);
        Wilds(map, seed);
        map.Write(assets, NUMBER, seed);
    }

    static float Height(float x, float y, int seed)
    {
        float away = Vector2.Distance(new(x, y), plaza), wild = Math.Clamp((away - 22) / 30, 0, 1);
        float ground = FLOOR + Scatter.Hills(x, y, 130, seed) * wild * Math.Clamp((ToRoad(x, y) + 3) / 9, 0.35f, 1);
        float rim = Rim(x, y), mountains = rim * (500 + 1100 * Noise.Clouds(x / 256, y / 256, 26, seed, 4));
        return float.Lerp(ground, WATER, Scatter.Fade(ToLake(x, y), 1.02f, 1.45f)) + mountains;
    }

    /// <summary>0 in the open country, 1 in the mountains at the edge. The roads leave through passes.</summary>
    static float Rim(float x, float y)
    {
        float edge = MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), bend = Noise.Clouds(x / 256, y / 256, 10, 5) * 22;
        return Scatter.Fade(edge, 4 + bend * 0.4f, 12 + bend) * Math.Clamp((ToRoad(x, y) - 3) / 5, 0, 1);
    }

    /// <summary>1 at the shore, less on the water.</summary>
    static float ToLake(float x, float y) => ((new Vector2(x, y) - lake) / new Vector2(13.5f, 10.5f)).Length() + 0.1f * (Noise.Smooth(x / 256, y / 256, 40, 3) - 0.5f);

    static float Lake(int x, int y) => Scatter.Fade(ToLake(x, y), 0.88f, 1.06f);

    static float ToRoad(float x, float y)
    {
        float nearest = float.MaxValue;
        foreach (var road in roads)
            nearest = MathF.Min(nearest, Scatter.ToPath(x, y, road));
        return nearest;
    }

    static bool InField(float x, float y) => x is > 153 and < 166 && y is > 90 and < 103;

    static void Town(Landscape map)
    {
        map.Build("Waterspout01", new(130.5f, 127), plaza, 3, 3);
        map.Build("StoneStatue01", new(123, 127), plaza, 2, 2);
        (string Model, float Angle, float Away, float Width, float Depth)[] houses =
        [
            ("House02", 62, 19, 7, 5.4f), ("House01", 118, 19, 6, 5), ("House03", 208, 20, 5.4f, 4.6f), ("House01", 238, 19, 6, 5),
            ("House05", 302, 20, 8.4f, 5.6f), ("House02", 334, 20, 7, 5.4f), ("House03", 90, 31, 5.4f, 4.6f),
        ];
        foreach (var (model, angle, away, width, depth) in houses)
        {
            var way = new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180));
            map.Build(model, plaza + way * away, plaza, width, depth);
        }
        for (int i = 0; i < 8; i++)
        {
            float angle = (22.5f + i * 45) * MathF.PI / 180;
            Lamp(map, plaza + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 11.6f);
        }

        map.Build("Furniture02", new(122.5f, 113.5f), plaza, 2.4f, 1.6f);
        map.Build("Furniture02", new(138.5f, 113.5f), plaza, 2.4f, 1.6f);
        map.Build("Well01", new(141.5f, 118.5f), plaza, 1.6f, 1.6f);
        map.Build("Carriage01", new(118.5f, 116.5f), plaza, 1.4f, 2.4f);
        map.Build("Sign01", new(133.5f, 134.5f), new(133.5f, 120), 1, 1);
        foreach (var (x, y) in new[] { (120.5f, 112.5f), (121.5f, 111.5f), (140.5f, 112.5f), (141.5f, 113.5f), (117.5f, 127.5f) })
            map.Build("TreasureDrum01", new(x, y), plaza, 1, 1);
        foreach (var (x, y) in new[] { (118.5f, 119.5f), (118.5f, 124.5f), (135.5f, 109.5f), (125.5f, 109.5f), (126.5f, 133.5f) })
            map.Build("Tree05", new(x, y), plaza, 1, 1, 0.85f);
        foreach (var (x, y) in new[] { (127.5f, 129.5f), (133.5f, 129.5f) })
            map.Build("Furniture03", new(x, y), new(130.5f, 127), 1.2f, 1);
    }

    static void Lamp(Landscape map, Vector2 place)
    {
        map.Build("StreetLight01", new(MathF.Floor(place.X) + 0.5f, MathF.Floor(place.Y) + 0.5f), plaza, 1, 1);
        map.Glow(place.X, place.Y, 3, new(0.12f, 0.08f, 0.01f));
    }

    /// <summary>The inn: one can walk in, and its roof vanishes meanwhile. Its walls stand in the middle of blocked tiles.</summary>
    static void OpenHouse(Landscape map)
    {
        const int LEFT = 105, RIGHT = 113, BOTTOM = 127, TOP = 133, DOOR = 108;
        map.Ground(LEFT, BOTTOM, RIGHT, TOP, GroundArt.FLOOR);
        map.Block(LEFT, BOTTOM, RIGHT, TOP);
        map.Open(LEFT + 1, BOTTOM + 1, RIGHT - 1, TOP - 1);
        map.Open(DOOR, BOTTOM, DOOR, BOTTOM);
        for (float x = LEFT + 1.5f; x < RIGHT; x += 2)
        {
            map.Place(x == DOOR + 0.5f ? "HouseWall03" : "HouseWall02", x, BOTTOM + 0.5f);
            map.Place("HouseWall01", x, TOP + 0.5f, 180);
        }
        for (float y = BOTTOM + 1.5f; y < TOP; y += 2)
        {
            map.Place("HouseWall02", LEFT + 0.5f, y, 270);
            map.Place("HouseWall01", RIGHT + 0.5f, y, 90);
        }
        // Torches on both sides of the door, and two inside.
        foreach (float x in new[] { DOOR - 0.5f, DOOR + 1.5f })
        {
            map.Place("FireLight02", x, BOTTOM + 0.35f, lift: 130);
            map.Place("FireLight02", x + 1, TOP + 0.35f, lift: 130);
        }
        map.Place("HouseWall05", (LEFT + RIGHT + 1) / 2f, (BOTTOM + TOP + 1) / 2f);
        map.Build("Furniture01", new(110.5f, 131), new(110.5f, 120), 1.8f, 1);
        map.Place("Candle01", 110.5f, 131, lift: 78);
        map.Build("TreasureChest01", new(112.5f, 132.5f), new(112.5f, 120), 1, 1);
        map.Build("TreasureDrum01", new(106.5f, 132.5f), plaza, 1, 1);
        map.Build("Sign02", new(106.5f, 125.5f), new(106.5f, 120), 1, 1);
    }

    static void Shore(Landscape map, int seed)
    {
        // A pier on the road that comes from the town.
        map.Place("Bridge01", 94.5f, 121, 90, lift: 4);
        map.Open(91, 120, 99, 121);
        for (int i = 0; i < 46; i++)
        {
            float angle = i * MathF.Tau / 46 + Noise.Random(i, 0, seed) * 0.1f;
            if (MathF.Abs(angle) > 0.24f && angle < 6)
                map.Place(i % 5 == 0 ? "Stone03" : i % 2 == 0 ? "Grass04" : "Grass08", lake.X + MathF.Cos(angle) * 14, lake.Y + MathF.Sin(angle) * 10.9f, Noise.Random(i, 1, seed) * 360);
        }
    }

    static void Farm(Landscape map)
    {
        map.Build("House04", farm + new Vector2(12, 6), plaza, 4, 4);
        map.Build("House05", farm + new Vector2(2, 9), farm, 8.4f, 5.6f);
        for (float x = 154; x < 166; x += 1.6f)
        {
            for (float y = 91; y < 102; y += 1.6f)
                map.Place((int)y % 3 == 0 ? "Grass07" : "Grass01", x, y, x * 50, 0.9f);
        }
        for (float along = 0; along < 14; along += 2)
        {
            map.Place("Fence01", 153.5f + along, 89.5f);
            map.Place("Fence01", 167, 90.5f + along, 90);
        }
        map.Block(153, 89, 167, 89);
        map.Block(167, 89, 167, 103);
        foreach (var (model, x, y) in new[] { ("Straw02", 170.5f, 97.5f), ("Straw01", 169.5f, 94.5f), ("Straw01", 171.5f, 92.5f), ("Carriage01", 150.5f, 95.5f) })
            map.Build(model, new(x, y), plaza, 1.6f, 1.6f);
    }

    static void Camp(Landscape map)
    {
        map.Build("Bonfire01", camp, plaza, 1.4f, 1.4f);
        map.Glow(camp.X, camp.Y, 5, new(0.3f, 0.16f, 0.02f));
        foreach (float angle in new[] { 0.6f, 2.2f, 4 })
            map.Build("Tent01", camp + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 6.5f, camp, 3.6f, 3.6f);
        for (int i = 0; i < 9; i++)
            map.Build("Tomb01", new(92.5f + i % 3 * 2, 156.5f + i / 3 * 2), new(94, 100), 1, 1);
        // Behind the graves one goes down into the dungeon.
        map.Build("DoungeonGate01", new(94.5f, 167), new(94.5f, 100), 5, 3);
        Pillar(map, "Light01", new(90.5f, 154.5f));
        Pillar(map, "Light02", new(98.5f, 154.5f));
        Pillar(map, "Light03", new(90.5f, 162.5f));
    }

    /// <summary>A stone post with a fire on top.</summary>
    static void Pillar(Landscape map, string fire, Vector2 place)
    {
        map.Build("StoneWall06", place, plaza, 1, 1);
        map.Place(fire, place.X, place.Y, lift: 100);
        map.Glow(place.X, place.Y, 3, new(0.14f, 0.08f, 0.01f));
    }

    static void Wilds(Landscape map, int seed)
    {
        float Free(float x, float y) => Vector2.Distance(new(x, y), plaza) < 27 || InField(x, y) || Vector2.Distance(new(x, y), camp) < 10 || Lake((int)x, (int)y) > 0 ? 0 : Math.Clamp((ToRoad(x, y) - 2) / 4, 0, 1);
        float Woods(float x, float y) => Free(x, y) * Math.Clamp((Noise.Clouds(x / 256, y / 256, 9, seed + 2) - 0.42f) * 4, 0.03f, 0.8f);
        Scatter.Over(map, ["Tree01", "Tree01", "Tree10", "Tree03", "Tree02", "Tree04", "Tree13", "Tree12"], 3.7f, seed, Woods, 1, 2.2f, solid: true);
        Scatter.Over(map, ["Stone01", "Stone04", "Stone05", "Tree11", "Tree06"], 11, seed + 3, (x, y) => Free(x, y) * 0.5f, 1, 1.6f, solid: true);
        Scatter.Over(map, ["Grass01", "Grass01", "Grass03", "Grass02", "Grass05", "Tree08", "Grass06", "Stone02"], 3.9f, seed + 4, (x, y) => Free(x, y) * 0.4f);
        Scatter.Over(map, ["Grass01", "Grass02", "Grass05"], 2.2f, seed + 5, (x, y) => Vector2.Distance(new(x, y), plaza) is > 13 and < 28 && ToRoad(x, y) > 2 ? 0.5f : 0);
    }
}
