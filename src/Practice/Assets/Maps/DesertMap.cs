/*
 * Builds map 9, a desert crossed by one road, from a few fixed points and two lines of points.
 * Small functions turn a place into distances and weights, and Make hands the same ones to
 * heights, covers, holes and blocks, so that what one sees and where one can walk agree. Once the
 * terrain is laid, Camp, Places, Cliffs and Growth set models on it; Cliffs reads heights back
 * through HeightAt and shapes the rock of the abyss as a model of its own. The map is written
 * after them.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>A caravan road through dunes: past a drowned king and the bones of giants, through a canyon, along an abyss, to water and a temple.</summary>
static class DesertMap
{
    const int NUMBER = 9;

    const float FLOOR = 260, WALL = 380, WATER = 222;

    /// <summary>The game looks for cliffs (39, 40, 80), bones over which vultures circle (1, 5), lamps (4, 7), a fire (61) and smoke (60).</summary>
    static readonly (string Model, int Type)[] numbers =
    [
        ("GiantBones01", 1), ("DesertLamp01", 4), ("GiantBones02", 5), ("DesertLamp02", 7), ("Palm01", 10), ("Palm02", 11), ("DesertTent01", 12), ("Obelisk01", 13), ("Colossus01", 14),
        ("RockArch01", 15), ("DesertColumn01", 16), ("DesertColumn02", 17), ("Jar01", 18), ("Stone04", 19), ("Stone02", 20), ("Carriage01", 21), ("TreasureDrum01", 22), ("TreasureChest01", 23),
        ("Grass08", 24), ("Grass04", 25), ("Sign01", 26), ("SandRock01", 27), ("SandRock02", 28), ("Mesa01", 39), ("Mesa02", 40), ("PoseBox01#humo", 60), ("Bonfire01", 61), ("Mesa03", 80),
    ];

    /// <summary>
    /// These must stay above road, which ends at temple: static fields get their values in the
    /// order of the text, and temple would still be zero.
    /// </summary>
    static readonly Vector2 camp = new(128, 36), colossus = new(113, 55), bones = new(148, 66), abyss = new(95, 146), oasis = new(142, 158), temple = new(122, 190);

    static readonly Vector2[] road =
    [
        new(128, 20), new(129, 40), new(122, 54), new(133, 67), new(146, 78), new(149, 92), new(143, 103), new(145, 113), new(134, 122), new(121, 128), new(115, 142), new(121, 157), new(131, 165), new(130, 178), temple,
    ];

    /// <summary>
    /// Shares its three middle points with road and starts and ends close to it. Move both
    /// together: the walls keep their distance from whichever line is nearer, and would spread
    /// around two.
    /// </summary>
    static readonly Vector2[] canyon = [new(149, 90), new(143, 103), new(145, 113), new(134, 122), new(124, 127)];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);

        map.Heights((x, y) => Height(x, y, seed));
        map.Ground((x, y) => IsRoad(x, y) ? GroundArt.MOSS : GroundArt.GRASS);
        map.Cover(GroundArt.PLAZA, (x, y) => Firm(x, y, seed));
        // Rock shows on the rim of the map and on the canyon's walls. The band around 6 tiles is
        // full from 4.8 to 7.2, which is the slope that Height raises between 4.6 and 7.2.
        map.Cover(GroundArt.CLIFF, (x, y) => MathF.Max(Scatter.Rock(x, y, (Rim(x, y) - 0.3f) * 14), Scatter.Fade(MathF.Abs(ToFloor(x, y) - 6), 1.2f, 2.6f) * InCanyon(x, y)));
        map.Cover(GroundArt.MOSS, (x, y) => MathF.Max(Scatter.Fade(ToRoad(x, y), 1.45f, 2.8f), Scatter.Fade(Vector2.Distance(new(x, y), temple), 7, 10)));
        map.Cover(GroundArt.WATER, (x, y) => Pool(x, y));
        map.Light((x, y) => new Vector3(0.62f, 0.58f, 0.52f) * (0.92f + 0.16f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        map.Hole((x, y) => InAbyss(x, y, seed));
        // The last three conditions belong together, as && binds before ||: they block from 4.6
        // tiles on, where the wall begins to rise, but less than 14 from the canyon's line, so the
        // desert beyond stays open.
        map.Block((x, y) => Rim(x, y) > 0.12f || Pool(x, y) > 0.4f || ToFloor(x, y) > 4.6f && Scatter.ToPath(x, y, canyon) < 14 && InCanyon(x, y) > 0);
        map.Safe((int)camp.X - 9, (int)camp.Y - 11, (int)camp.X + 9, (int)camp.Y + 7);

        Camp(map);
        Places(map, seed);
        Cliffs(map, seed);
        Growth(map, seed);
        map.Write(assets, NUMBER, seed, Paint);
        Scenery.WriteDesertDecor(assets, $"Object{NUMBER}");
    }

    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.GRASS => Surfaces.Sand(new(186, 148, 102), 12, 1, seed),
        GroundArt.PLAZA => Surfaces.Sand(new(168, 130, 88), 20, 0.4f, seed),
        GroundArt.MOSS => Surfaces.Earth(new(150, 118, 84), new(184, 160, 126), 0.5f, seed),
        GroundArt.CLIFF => Surfaces.Strata(new(170, 120, 82), 6, seed),
        _ => GroundArt.Paint(tile, seed),
    };

    static float ToRoad(float x, float y) => Scatter.ToPath(x, y, road);

    static bool IsRoad(int x, int y) => ToRoad(x + 0.5f, y + 0.5f) < 0.7f;

    /// <summary>
    /// 1 within 8 tiles of the map's border and 0 from 22 inwards. Height raises mountains by it,
    /// and walking ends where it passes 0.12.
    /// </summary>
    static float Rim(float x, float y) => Scatter.Fade(MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), 8, 22);

    /// <summary>Where the wind left only what is too heavy for it.</summary>
    static float Firm(float x, float y, int seed) =>
        Math.Clamp((Noise.Clouds(x / 256f, y / 256f, 14, seed + 2) - 0.52f) * 9, 0, 1) * Math.Clamp((ToRoad(x, y) - 3) / 2, 0, 1) * Scatter.Fade(Rim(x, y), 0, 0.1f);

    /// <summary>
    /// Stretching y by 1.3 for place and centre alike makes an ellipse: the water is gone 6 tiles
    /// off along x, but 4.6 along y.
    /// </summary>
    static float Pool(float x, float y) => Scatter.Fade(Vector2.Distance(new Vector2(x, y) * new Vector2(1, 1.3f), oasis * new Vector2(1, 1.3f)), 4.6f, 6);

    /// <summary>How far it is to the floor of the canyon, or to the road that leads in and out.</summary>
    static float ToFloor(float x, float y) => MathF.Min(Scatter.ToPath(x, y, canyon), ToRoad(x, y));

    /// <summary>1 along the canyon, 0 before and behind it.</summary>
    static float InCanyon(float x, float y) => Scatter.Fade(Scatter.ToPath(x, y, canyon), 12, 24) * Math.Clamp((ToAbyss(x, y) - 1) * 2, 0, 1);

    /// <summary>Below 1 it is in the abyss, if its edge were smooth.</summary>
    static float ToAbyss(float x, float y) => ((new Vector2(x, y) - abyss) / new Vector2(17, 13)).Length();

    /// <summary>
    /// Noise moves the edge in and out around the smooth ellipse. The hole in the map and the rock
    /// in Cliffs both rest on this answer with the same seed, so they end at the same tiles.
    /// </summary>
    static bool InAbyss(int x, int y, int seed) => ToAbyss(x + 0.5f, y + 0.5f) < 0.8f + 0.4f * Noise.Clouds((x + 0.5f) / 256, (y + 0.5f) / 256, 26, seed + 3, 2);


    static float Height(float x, float y, int seed)
    {
        var place = new Vector2(x, y);
        // Flattens the dunes near road, temple and abyss. On the road 0.08 is left, so a crest of
        // 230 shrinks to about 18; within 8 tiles of the temple nothing is left.
        float calm = Math.Clamp((ToRoad(x, y) - 2) / 12, 0.08f, 1) * Math.Clamp((Vector2.Distance(place, temple) - 8) / 8, 0, 1) * Math.Clamp((ToAbyss(x, y) - 0.9f) * 2, 0.1f, 1);
        // Dunes have sharp crests, all along the same wind.
        float crest = 1 - MathF.Abs(2 * Noise.Clouds((x * 0.8f + y * 0.5f) / 256, (y - x * 0.3f) / 512, 16, seed, 2) - 1), dunes = 230 * crest * crest * calm;
        // Climbs from 0 at 4.6 tiles to 380 at 7.2, so at 5.9 it is 190. InCanyon lets it sink
        // again at both ends.
        float wall = WALL * Math.Clamp((ToFloor(x, y) - 4.6f) / 2.6f, 0, 1) * InCanyon(x, y);
        // The oasis pulls the dunes down to 222 and lets go 10 tiles out. Wall and rim are added
        // afterwards, so it does not lower them.
        return float.Lerp(FLOOR + dunes, WATER, Scatter.Fade(Vector2.Distance(place, oasis), 4, 10)) + wall + Rim(x, y) * (500 + 900 * Noise.Clouds(x / 256, y / 256, 26, seed));
    }

    static void Camp(Landscape map)
    {
        map.Place("Bonfire01", camp.X - 3, camp.Y);
        map.Place("PoseBox01#humo", camp.X - 3, camp.Y, lift: 60);
        map.Glow(camp.X - 3, camp.Y, 6, new(0.1f, 0.04f, 0));
        map.Build("DesertTent01", camp + new Vector2(-6.6f, 3.4f), camp, 4.2f, 3.4f);
        map.Build("DesertTent01", camp + new Vector2(6.4f, 2.6f), camp, 4.2f, 3.4f);
        map.Build("Carriage01", camp + new Vector2(-6, -4.5f), camp, 2, 3);
        foreach (var (x, y) in new[] { (5.5f, -2f), (6.3f, -2.6f), (5.6f, -3.2f) })
            map.Place("TreasureDrum01", camp.X + x, camp.Y + y, shadow: 0.7f);
        map.Place("Jar01", camp.X - 3.6f, camp.Y + 4.4f, shadow: 0.8f);
        map.Place("Jar01", camp.X + 3.6f, camp.Y + 4.6f, 80, shadow: 0.8f);
        map.Place("TreasureChest01", camp.X - 4.6f, camp.Y - 2, 30, shadow: 0.8f);
        map.Place("Palm01", camp.X - 8.6f, camp.Y - 1, shadow: 2);
        map.Place("Palm02", camp.X + 9, camp.Y - 2, 120, shadow: 2);
        Lamp(map, "DesertLamp01", camp + new Vector2(3, 6.6f));
    }

    static void Lamp(Landscape map, string model, Vector2 place)
    {
        map.Build(model, place, place - Vector2.UnitY, 0.6f, 0.6f);
        map.Glow(place.X, place.Y, 4, new(0.07f, 0.03f, 0));
    }

    static void Places(Landscape map, int seed)
    {
        map.Build("Colossus01", colossus, new(124, 50), 4.4f, 3);
        map.Build("DesertColumn02", colossus + new Vector2(3, -6), camp, 1, 1);

        map.Build("GiantBones01", bones + new Vector2(3, 1), bones + new Vector2(-6, -8), 2, 5, 1.5f);
        map.Build("GiantBones02", bones + new Vector2(-4.5f, -7), bones + new Vector2(-12, -14), 2, 3.4f, 1.1f);
        map.Build("GiantBones01", new(161, 58), new(150, 40), 1.4f, 4, 0.9f);
        map.Build("GiantBones02", new(158, 76), new(148, 74), 1.6f, 2.4f, 0.7f);

        // Build gets no width or depth here, for the road runs through the arch. The next line
        // blocks its feet instead, between 2.6 and 5 tiles from its middle.
        map.Build("RockArch01", road[5], road[4], 0, 0, 1.15f);
        map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), road[5]) is > 2.6f and < 5 && MathF.Abs(y - road[5].Y) < 2);

        const int PALMS = 13;
        for (int i = 0; i < PALMS; i++)
        {
            float angle = i * MathF.Tau / PALMS, far = 7.6f + 2.4f * Noise.Random(i, 0, seed);
            var place = oasis + new Vector2(MathF.Cos(angle), MathF.Sin(angle) * 0.8f) * far;
            if (ToRoad(place.X, place.Y) < 2.4f)
                continue;
            map.Place(i % 3 == 0 ? "Palm02" : "Palm01", place.X, place.Y, i * 67, 0.9f + 0.3f * Noise.Random(i, 1, seed), 2);
            map.Block((int)place.X, (int)place.Y, (int)place.X, (int)place.Y);
        }
        // Measured as in Pool, so the grass follows the shore: thickest around 7, while the water
        // ends at 6.
        Scatter.Over(map, ["Grass08", "Grass04"], 1.2f, seed + 5, (x, y) => Scatter.Fade(MathF.Abs(Vector2.Distance(new Vector2(x, y) * new Vector2(1, 1.3f), oasis * new Vector2(1, 1.3f)) - 7), 0.8f, 2) * 0.7f);
        map.Build("DesertTent01", oasis + new Vector2(-8.6f, -6), oasis, 4.2f, 3.4f);

        // Columns lead to the temple, and stand around what is left of it.
        const int COLUMNS = 10;
        for (int i = 0; i < COLUMNS; i++)
        {
            float angle = i * MathF.Tau / COLUMNS;
            var place = temple + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 7.6f;
            // Keeps columns off the road. As it runs now the nearest is about 2.06 tiles away and
            // ten stand; a small change to its last points can drop one.
            if (ToRoad(place.X, place.Y) > 1.8f)
                map.Build(i % 4 == 2 ? "DesertColumn02" : "DesertColumn01", place, temple, 1, 1, 1.2f);
        }
        map.Build("Obelisk01", temple + new Vector2(0, 3), temple, 2, 2, 1.3f);
        Lamp(map, "DesertLamp02", temple + new Vector2(-3.4f, 1));
        Lamp(map, "DesertLamp02", temple + new Vector2(3.4f, 1));
        // Lamps stand at points 2 to 13, left of the road at even ones and right at odd ones.
        // Point 5 is left out, where the arch stands.
        for (int i = 2; i + 1 < road.Length; i++)
        {
            var way = Vector2.Normalize(road[i + 1] - road[i]);
            if (i != 5)
                Lamp(map, i % 3 == 0 ? "DesertLamp02" : "DesertLamp01", road[i] + new Vector2(-way.Y, way.X) * (i % 2 == 0 ? 2.8f : -2.8f));
        }
        map.Build("Sign01", road[2] + new Vector2(-3, 1), camp, 0.6f, 0.6f);
    }

    /// <summary>Tables of rock line the canyon and the abyss; sand pours from their rims.</summary>
    static void Cliffs(Landscape map, int seed)
    {
        string[] mesas = ["Mesa01", "Mesa02", "Mesa03"];
        int count = 0;
        void Put(Vector2 place, float foot, float scale)
        {
            if (ToRoad(place.X, place.Y) < 5.6f)
                return;
            // The model is chosen before count goes up and the turn after it, so the order of
            // arguments matters. The lift makes foot an absolute height. Tables dropped above do
            // not count, and the next one takes their turn.
            map.Place(mesas[count++ % mesas.Length], place.X, place.Y, Noise.Random(count, 0, seed) * 360, scale, lift: foot - map.HeightAt(place.X, place.Y));
            map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), place) < 2.4f * scale);
        }

        for (int i = 0; i + 1 < canyon.Length; i++)
        {
            var way = canyon[i + 1] - canyon[i];
            var across = Vector2.Normalize(new(-way.Y, way.X));
            // Tables stand 4.6 tiles apart: the first leg is 14.3 long and gets them at 0.1, 0.42
            // and 0.74 of its length. They keep at least 8 tiles from the line, behind the top of
            // the wall at 7.2.
            for (float along = 0.1f; along < 1; along += 4.6f / way.Length())
            {
                foreach (int side in new[] { -1, 1 })
                    Put(canyon[i] + way * along + across * side * (8 + 1.2f * Noise.Random(count, 1, seed)), FLOOR + 10, 0.95f + 0.2f * Noise.Random(count, 2, seed));
            }
        }
        for (float angle = 0.4f; angle < MathF.Tau; angle += 0.62f)
            Put(abyss + new Vector2(MathF.Cos(angle) * 19, MathF.Sin(angle) * 15), FLOOR - 190, 0.9f + 0.3f * Noise.Random(count, 3, seed));
        Vector2[] alone = [new(108, 72), new(164, 86), new(98, 104), new(168, 134), new(152, 182), new(98, 178), new(150, 46), new(104, 38)];
        foreach (var place in alone)
            Put(place, map.HeightAt(place.X, place.Y) - 40, 1.1f);

        var sculptor = new Sculptor(new(new()));
        sculptor.Model.Skeleton.Add("base", null, default);
        // In the model a tile is 100 units and the abyss is the origin, while heights stay those
        // of the map. That is why it is placed at the abyss with height 0.
        Vector3 Corner(int x, int y) => new((x - abyss.X) * 100, (y - abyss.Y) * 100, map.HeightAt(x, y));
        // Noise widens the abyss to about 20 tiles at most, so beyond 30 the answer is known, and
        // the many tiles that Brink asks for need no noise.
        bool IsGround(int x, int y) => Vector2.Distance(new(x, y), abyss) > 30 || !InAbyss(x, y, seed);
        // Depths must grow, as the last one scales the picture. Without a middle the second number
        // counts away from the ground: 16 stands out over the abyss, -10 falls back under the
        // edge.
        new Brink(sculptor, IsGround, Corner, seed).Build(Scenery.ABYSS, 700, [new(40, 16), new(130, -10), new(190, 30), new(420, 10), new(500, 50), new(900, 30), new(1500, 60)]);
        // Without a floor one would see the sky down there.
        const float DEEP = 1300, WIDE = 2600;
        sculptor.Paint(Scenery.DARKNESS).Plate(new(-WIDE, -WIDE, FLOOR - DEEP), new(WIDE, -WIDE, FLOOR - DEEP), new(WIDE, WIDE, FLOOR - DEEP), new(-WIDE, WIDE, FLOOR - DEEP));
        map.Place("Abismo", 81, sculptor.Model, new(abyss * 100, 0));
        Rubble(map, IsGround, seed);
    }

    /// <summary>Broken rock lies along the edge, which would otherwise follow the tiles.</summary>
    static void Rubble(Landscape map, Func<int, int, bool> isGround, int seed)
    {
        for (int y = (int)abyss.Y - 20; y < abyss.Y + 20; y++)
        {
            for (int x = (int)abyss.X - 24; x < abyss.X + 24; x++)
            {
                // Counts the ground among the four tiles that meet at this corner. 0 is open abyss
                // and 4 is whole ground; 1 to 3 is the edge, where a rock is laid.
                int around = (isGround(x, y) ? 1 : 0) + (isGround(x - 1, y) ? 1 : 0) + (isGround(x, y - 1) ? 1 : 0) + (isGround(x - 1, y - 1) ? 1 : 0);
                float Dice(int what) => Noise.Random(x * 4 + what, y, seed);
                if (around is > 0 and < 4)
                    map.Place(Dice(0) < 0.5f ? "SandRock01" : "SandRock02", x + Dice(1) * 0.3f, y + Dice(2) * 0.3f, Dice(3) * 360, 0.9f + 0.5f * Dice(2), lift: -16);
            }
        }
    }

    static void Growth(Landscape map, int seed)
    {
        // Nothing is strewn in the pool, high on the rim or within 2.6 tiles of the road; the
        // weight is full from 7.6 on.
        float Free(float x, float y) => Rim(x, y) > 0.5f || Pool(x, y) > 0 ? 0 : Math.Clamp((ToRoad(x, y) - 2.6f) / 5, 0, 1);
        Scatter.Over(map, ["Stone04", "Stone02"], 9, seed, (x, y) => Free(x, y) * 0.3f, 1, 1.4f, solid: true);
        Scatter.Over(map, ["GiantBones02"], 30, seed + 1, (x, y) => Free(x, y) * 0.4f, 0.4f, 1.4f, solid: true);
    }
}
