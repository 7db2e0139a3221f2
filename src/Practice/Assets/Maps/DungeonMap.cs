/*
 * Builds map 2, a dungeon, together with pictures and animals for its folder Object2. Make writes
 * those files first, then hands halls, voids and two caves to a DungeonPlan, whose answers shape
 * ground, heights and blocks along with Lava, IsAbyss and ToWay. The plan builds before Camp,
 * Pillars, Caves and Crypts furnish the rooms, since these block and open tiles in their turn.
 * Coordinates stand in the tables and again in the furnishing, so a hall that moves needs its
 * props moved with it.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The halls under the town: a camp, a hall of pillars, and around it a lake of lava, an abyss, a prison and the hall of a dead king.</summary>
static partial class DungeonMap
{
    const int NUMBER = 2;

    const float FLOOR = 200;

    static readonly Vector2 lava = new(88, 57), abyss = new(170, 59);

    /// <summary>Walled halls and ways, limits included.</summary>
    static readonly (int Left, int Bottom, int Right, int Top)[] halls =
    [
        (118, 20, 137, 36),   // the camp
        (126, 37, 129, 40),
        (112, 41, 143, 67),   // the hall of pillars
        (104, 54, 111, 56), (144, 54, 153, 56),
        (126, 68, 128, 83),   // the way of traps
        (116, 84, 131, 104),  // the charnel house
        (80, 67, 81, 93),
        (80, 94, 115, 96),    // the prison and its cells
        (83, 99, 86, 102), (84, 97, 85, 98), (92, 99, 95, 102), (93, 97, 94, 98), (101, 99, 104, 102), (102, 97, 103, 98),
        (132, 96, 138, 98),
        (139, 90, 163, 112),  // the hall of the dead king
        (164, 100, 177, 101), (176, 73, 177, 99),
    ];

    /// <summary>Beside the way to the dead king there is nothing. The game closes large holes with a ceiling.</summary>
    static readonly (int Left, int Bottom, int Right, int Top)[] voids = [(178, 78, 181, 105), (168, 102, 177, 105)];

    /// <summary>What the game expects of these numbers: fires, falling stones, bones with webs, lava that flows.</summary>
    static readonly (string Model, int Type)[] numbers =
    [
        ("Bones01", 16), ("Bones02", 17), ("FireBowl01", 18), ("LavaFall01", 22), ("Coffin01", 26), ("DungeonPillar01", 41), ("FireLight01", 42), ("Rubble01", 52),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        seed += 200;
        Paint(assets, seed);
        Live(assets);

        // The caves are given larger than what lies in them, which leaves a shore to walk on: 17
        // by 14 around a lake of 8.4 by 5.6, and 19 by 17 around an abyss of 12 by 7.
        var plan = new DungeonPlan(halls, voids, (lava, new(17, 14)), (abyss, new(19, 17)));
        var map = new Landscape();
        for (int i = 0; i < numbers.Length; i++)
            map.Number(numbers[i].Model, numbers[i].Type);
        // The table of numbers ends at 52, so walls counted from 60 on do not clash with it.
        plan.NumberWalls(map, first: 60);

        // Lava lies up to 46 below the floor. Hills are added in the caves alone, so the halls
        // stay level but for what the plan raises.
        map.Heights((x, y) => FLOOR + plan.RiseAt((int)x, (int)y) - 46 * Lava((int)x, (int)y) + (plan.IsCave((int)x, (int)y) ? Scatter.Hills(x, y, 16, seed) : 0));
        // Below the walls the floor goes on: the game lets neighbours run into each other.
        map.Ground((x, y) => plan.IsCave(x, y) ? GroundArt.PEBBLES : plan.IsOpen(x, y) || plan.IsNearFloor(x, y) ? GroundArt.GRASS : plan.IsLit(x, y) ? GroundArt.GRAVEL : GroundArt.CLIFF);
        // The hall of the dead king and one tile around it. This call and the next replace what
        // was set above, so the strip of mosaic must come after the slabs.
        map.Ground(138, 89, 164, 113, GroundArt.SLABS);
        map.Ground(148, 90, 154, 112, GroundArt.MOSAIC);
        // Patches grow where few walk, more than 4 tiles off the ways, and below y 88, so neither
        // the prison nor the king's hall gets them.
        map.Cover(GroundArt.MEADOW, (x, y) => plan.IsOpen(x, y) && plan.IsOpen(x - 1, y - 1) && y < 88 && ToWay(x, y) > 4 ? Scatter.Patches(x, y, seed) : 0);
        // Above, the rock of the caves fades into the dark.
        map.Cover(GroundArt.CLIFF, (x, y) => plan.Darkness(x, y));
        map.Road(GroundArt.EARTH, ToWay, away => 0.95f * Scatter.Fade(away, 0.9f, 2));
        map.Sink(GroundArt.WATER, Lava);
        // Lava runs from 0 on dry ground to 1 in the lake. Its edge, up to 0.4, can still be
        // walked on.
        map.Block((x, y) => !plan.IsOpen(x, y) || Lava(x, y) > 0.4f);
        // Caves hangs its rock by this same condition. Change both, or rock and hole no longer
        // meet.
        map.Hole((x, y) => IsAbyss(x, y) || plan.IsVoid(x, y));
        // These are the limits of the camp, the first of the halls, written out again.
        map.Safe(118, 20, 137, 36);
        Light(map, plan, seed);

        plan.Build(map);
        Camp(map);
        Pillars(map, seed);
        Caves(map, plan, seed);
        Crypts(map, seed);
        map.Write(assets, NUMBER, seed, PaintGround);
    }

    // Where most people walked.
    static readonly Vector2[][] ways =
    [
        [new(128, 22), new(128, 36), new(128, 48), new(127.5f, 68), new(127.5f, 90), new(126, 97), new(139, 97.5f)],
        [new(100, 55.5f), new(128, 55.5f), new(156, 55.5f)],
    ];

    static float ToWay(float x, float y) => MathF.Min(Scatter.ToPath(x, y, ways[0]), Scatter.ToPath(x, y, ways[1]));

    /// <summary>A lake with a stream that comes from the north.</summary>
    static float Lava(int x, int y)
    {
        float bend = 0.22f * (Noise.Smooth(x / 256f, y / 256f, 50, 7) - 0.5f);
        // The lake is an ellipse whose shore the bend moves in or out. The stream starts under the
        // lava fall that Caves sets at y 70.6 and ends inside the lake, so the two join.
        float lake = ((new Vector2(x, y) - lava) / new Vector2(8.4f, 5.6f)).Length() + bend, stream = Scatter.ToPath(x, y, [new(91, 69.5f), new(91, 65), new(88, 60)]);
        return MathF.Max(Scatter.Fade(lake, 0.84f, 1.04f), Scatter.Fade(stream, 0.9f, 2));
    }

    /// <summary>No ground, but for a bridge of rock.</summary>
    static bool IsAbyss(int x, int y)
    {
        float bend = 0.3f * (Noise.Smooth(x / 256f, y / 256f, 60, 11) - 0.5f);
        // The last condition spares a bridge three tiles wide. Whole numbers are divided here, so
        // it steps sideways by one tile in four rows: 168 to 170 at y 59, 169 to 171 at y 63. As
        // division rounds towards 0, rows 56 to 62 run straight.
        return ((new Vector2(x + 0.5f, y + 0.5f) - abyss) / new Vector2(12, 7)).Length() + bend < 1 && MathF.Abs(x - 169 - (y - 59) / 4) > 1;
    }

    static void Light(Landscape map, DungeonPlan plan, int seed)
    {
        // Rock counts as well when the game looks for dark places, so it is as bright as the halls.
        // The game puts fires where it is darkest, but not in people's way.
        map.Light((x, y) => new Vector3(0.47f, 0.445f, 0.48f) * (0.64f + 0.56f * Noise.Clouds(x / 256f, y / 256f, 22, seed + 1) + 0.16f * Scatter.Fade(ToWay(x, y), 2, 5)) + new Vector3(0.46f, 0.16f, 0.02f) * Glimmer(x, y));
        map.Glow(abyss.X, abyss.Y, 16, new(0.02f, 0.07f, 0.14f));

        // The ellipse of the lake without its bend. The shine fades out at 2.1 times its size, and
        // the stream adds none.
        static float Glimmer(int x, int y) => Scatter.Fade(((new Vector2(x, y) - lava) / new Vector2(8.4f, 5.6f)).Length(), 0.7f, 2.1f);
    }

    /// <summary>Burns, and lights the ground around it.</summary>
    static void Fire(Landscape map, string model, float x, float y, float turn = 0, bool isSolid = true)
    {
        map.Place(model, x, y, turn);
        map.Glow(x, y, 5, new(0.2f, 0.11f, 0.03f));
        if (isSolid)
            map.Block((int)x, (int)y, (int)x, (int)y);
    }

    /// <summary>
    /// Blocks just the tile that holds its middle: 120.5, 34 gives tile 120, 34. For larger things
    /// the caller blocks the rest, as with the tent and the throne.
    /// </summary>
    static void Stand(Landscape map, string model, float x, float y, float turn = 0, float scale = 1)
    {
        map.Place(model, x, y, turn, scale, 1.4f);
        map.Block((int)x, (int)y, (int)x, (int)y);
    }

    /// <summary>Where one arrives: steps into the day, a fire, tents and what people leave behind.</summary>
    static void Camp(Landscape map)
    {
        map.Place("DungeonStair01", 128, 21);
        // This call and the next leave tiles 124 to 131 open around the stairs.
        map.Block(118, 20, 123, 21);
        map.Block(132, 20, 137, 21);
        Fire(map, "Bonfire01", 122.5f, 30.5f);
        Stand(map, "Tent01", 120.5f, 34, 20, 0.8f);
        map.Block(119, 33, 121, 35);
        Stand(map, "Straw01", 120.5f, 28.5f, 70, 0.8f);
        foreach (var (x, y, turn) in new[] { (135.5f, 34.5f, 10f), (136.5f, 33.5f, 50), (134.5f, 35.5f, 80) })
            Stand(map, "TreasureDrum01", x, y, turn);
        Stand(map, "PoseBox01", 136.5f, 35.5f, 12, 1.5f);
        Stand(map, "Furniture01", 134.5f, 30.5f, 90);
        map.Place("Candle01", 134.5f, 30.5f, lift: 78);
        Fire(map, "FireBowl01", 124.5f, 35.5f);
        Fire(map, "FireBowl01", 131.5f, 35.5f);
        // The hall's last row is 36, so the wall begins at 37, and 0.02 less keeps the cloth just
        // in front of it. The banners at 67.98 and 112.98 follow the same rule.
        map.Place("DungeonBanner01", 123, 36.98f);
        map.Place("DungeonBanner01", 133, 36.98f);
    }

    /// <summary>Two tiles lie between the pillars. Some carry a fire, some have fallen.</summary>
    static void Pillars(Landscape map, int seed)
    {
        foreach (int x in (int[])[118, 121, 134, 137])
        {
            foreach (int y in (int[])[44, 47, 50, 58, 61, 64])
            {
                // Four of the 24 burn: the inner columns at rows 47 and 61. Here "or" is part of a
                // pattern and binds before &&.
                bool burns = x is 121 or 134 && y is 47 or 61;
                if (burns)
                    Fire(map, "DungeonPillar01", x + 0.5f, y + 0.5f);
                else
                    Stand(map, Noise.Random(x, y, seed) < 0.2f ? "DungeonPillar03" : "DungeonPillar02", x + 0.5f, y + 0.5f);
            }
        }
        foreach (var (x, y) in new[] { (113.5f, 42.5f), (142.5f, 42.5f), (113.5f, 66.5f), (142.5f, 66.5f) })
            Fire(map, "FireBowl01", x, y);
        Stand(map, "StoneStatue01", 115.5f, 65.5f);
        Stand(map, "StoneStatue01", 140.5f, 65.5f);
        map.Place("Bones02", 131, 49, 60);
        map.Place("Bones01", 140.5f, 50.5f, 20);
        map.Place("Rubble01", 115.5f, 48.5f);
        foreach (int x in (int[])[119, 124, 131, 136])
            map.Place("DungeonBanner01", x, 67.98f);
        for (int y = 71; y < 83; y += 5)
            map.Place(y % 2 == 0 ? "Bones02" : "Rubble01", 127.2f, y, y % 2 * 20, 0.7f);
    }

    static void Caves(Landscape map, DungeonPlan plan, int seed)
    {
        Precipice.Hang(map, "AbyssRock01", "AbyssRock02", (x, y) => IsAbyss(x, y) || plan.IsVoid(x, y));
        map.Place("LavaFall01", 91, 70.6f);
        map.Block(89, 69, 92, 71);
        map.Place("GreatSkull01", 99, 66.5f, -24, 0.8f);
        map.Block(97, 65, 100, 68);
        foreach (var (x, y) in new[] { (103.5f, 52.5f), (103.5f, 58.5f), (83.5f, 67.5f), (154.5f, 52.5f), (154.5f, 58.5f), (174.5f, 73.5f), (167.5f, 50.5f), (170.5f, 68.5f) })
        {
            // Noise bends the shore of the lake, and pillars and rock block tiles too, so a bowl
            // whose tile is taken is left out. This works because Make has set the blocks before
            // it calls Caves.
            if (map.IsFree((int)x, (int)y))
                Fire(map, "FireBowl01", x, y);
        }
        map.Place("Bones01", 79.5f, 50, 40);
        map.Place("Bones01", 181, 68.5f);
        map.Place("Rubble01", 183.5f, 52);
        map.Place("Rubble01", 158.5f, 68);
        map.Place("Rubble01", 95.5f, 47);
        // The weight for loose rock: 0.6 beside the walls, 0.1 in the open, and 0 outside the
        // caves, where there is lava or within 2.4 tiles of a way, since these stones are solid
        // and could close a path.
        float Rim(float x, float y) => plan.IsCave((int)x, (int)y) && Lava((int)x, (int)y) == 0 && ToWay(x, y) > 2.4f ? plan.IsNearRock((int)x, (int)y) ? 0.6f : 0.1f : 0;
        Scatter.Over(map, ["Stalagmite01", "Stone01", "Stone03", "Stalagmite01"], 2.6f, seed, Rim, 0.8f, 1.6f, solid: true);
    }

    /// <summary>The charnel house, the cells, and the hall in which a king sits.</summary>
    static void Crypts(Landscape map, int seed)
    {
        foreach (int x in (int[])[118, 129])
        {
            for (int y = 87; y < 103; y += 5)
            {
                // The way to the dead king leaves the room here through rows 96 to 98, and a
                // coffin would block those very rows in front of it.
                if (x == 129 && y == 97)
                    continue;
                map.Place("Coffin01", x + 0.5f, y + 0.5f, Noise.Random(x, y, seed) * 8, shadow: 1.6f);
                map.Block(x, y - 1, x, y + 1);
            }
        }
        foreach (var (x, y) in new[] { (121f, 102f), (126.5f, 101.5f), (122.5f, 88) })
            map.Place("Bones01", x, y, x * 40);
        Fire(map, "FireBowl01", 123.5f, 103.5f);
        Fire(map, "FireLight01", 116.5f, 92.5f);
        foreach (int x in (int[])[84, 93, 102])
        {
            map.Place("DungeonBars01", x + 1, 97.1f);
            // The narrow entry of the cell, as it stands in the halls. It is opened so that one
            // can walk in past the bars.
            map.Open(x, 97, x + 1, 98);
            map.Place("Bones02", x + 1.2f, 101, x * 60);
            Fire(map, "FireLight01", x + 4.5f, 96.5f);
        }
        map.Place("Rubble01", 98.5f, 94.8f);

        Stand(map, "DungeonThrone01", 151.5f, 110.5f);
        // Stand has blocked a single tile, but the throne takes three by two.
        map.Block(150, 110, 152, 111);
        foreach (int x in (int[])[146, 156])
        {
            for (int y = 93; y < 110; y += 5)
                Stand(map, y == 98 ? "DungeonPillar03" : "DungeonPillar02", x + 0.5f, y + 0.5f);
            Fire(map, "FireBowl01", x + 1.5f, 110.5f);
            // Moves the bowls out towards the side walls: 146 gives 140.5 and 156 gives 161.5.
            Fire(map, "FireBowl01", x + (x < 150 ? -5.5f : 5.5f), 91.5f);
            map.Place("DungeonBanner01", x - 2, 112.98f);
            map.Place("DungeonBanner01", x + 3, 112.98f);
        }
        map.Place("Bones01", 142, 108, 70);
        map.Place("Bones01", 160.5f, 94, 10);
    }

    /// <summary>
    /// The terrain's kinds of ground get other pictures here: water, which Make sinks where Lava
    /// says so, is painted as molten rock. Kinds not listed fall back to the common pictures.
    /// </summary>
    static Picture PaintGround(byte tile, int seed) => tile switch
    {
        GroundArt.GRASS => Surfaces.Blocks(new(118, 112, 106), new(80, 75, 71), 8, 6, seed, 0.2f).Times((u, v) => new(new Vector3(0.8f + 0.4f * Noise.Clouds(u, v, 3, seed)), 1)),
        GroundArt.MEADOW => Surfaces.Cobbles(new(108, 112, 92), new(60, 84, 48), 8, seed),
        GroundArt.EARTH => Surfaces.Earth(new(134, 118, 98), new(150, 140, 126), 0.3f, seed),
        GroundArt.PEBBLES => Surfaces.Earth(new(92, 82, 78), new(116, 108, 104), 0.5f, seed),
        GroundArt.GRAVEL => Surfaces.Rock(new(112, 100, 94), seed),
        GroundArt.CLIFF => Surfaces.Rock(new(30, 27, 30), seed),
        GroundArt.WATER => Molten(seed),
        GroundArt.SLABS => Surfaces.Blocks(new(98, 94, 108), new(62, 59, 68), 6, 6, seed, 0.14f),
        GroundArt.MOSAIC => Surfaces.Plaster(new(112, 26, 30), seed).Times((u, v) => new(new Vector3(0.86f + 0.14f * MathF.Sin(u * MathF.Tau * 24) * MathF.Sin(v * MathF.Tau * 24)), 1)),
        _ => GroundArt.Paint(tile, seed),
    };

    /// <summary>Dark crusts on glowing rock.</summary>
    static Picture Molten(int seed) => Picture.Paint(256, 256, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 5, seed, 4) * 0.2f;
        // On the border between two cells both distances are equal, so the heat below is greatest
        // there and gone once they differ by about 0.44. That gives bright cracks around dark
        // crusts.
        var (near, second, id) = Noise.Cells(u + bend, v + bend, 6, seed);
        float heat = Math.Clamp(1.15f - (second - near) * 2.6f, 0, 1) * (0.75f + 0.4f * Noise.Clouds(u, v, 6, seed + 2));
        // Green grows with the square of the heat and blue with its fifth power, so the colour
        // runs from dark red over orange to yellow. Apart from the share of id, heat 0.5 gives
        // 0.71, 0.2, 0.03 and heat 1 gives 1, 0.67, 0.32.
        return new(MathF.Min(0.26f + 0.9f * heat, 1), 0.05f + 0.62f * heat * heat + 0.03f * id, 0.02f + 0.3f * MathF.Pow(heat, 5), 1);
    });

    /// <summary>What the game lets run, fly and fall there.</summary>
    static void Live(AssetFolder assets)
    {
        SmallAnimals.Save(assets, "Object2/Rat01", 1.5f, s => SmallAnimals.Rat(s, "piel02.jpg"), stride: 44, beat: 0);
        SmallAnimals.Save(assets, "Object2/Bat01", 0.36f, s => CreatureShapes.Bat(s, "piel06.jpg"), stride: 0, beat: 46);
        assets.Write("Object2/DungeonStone01.smd", ModelFile.Model(Scenery.Build("Pebble01")));
    }

    static void Paint(AssetFolder assets, int seed)
    {
        void Both(string name, Picture picture) => assets.PaintWall("Object2/", name, picture, new(0.6f, 0.6f, 0.68f));
        // Walls vanish into the dark above.
        Both("sillar.jpg", Surfaces.Blocks(new(128, 118, 110), new(54, 50, 50), 8, 4, seed, 0.12f).Times((u, v) => new(new Vector3(0.42f + 0.62f * MathF.Min(v * 1.3f, 1)) * (0.85f + 0.3f * Noise.Clouds(u, v, 4, seed)), 1)));
        Both("roca-negra.jpg", Surfaces.Rock(new(34, 30, 34), seed + 1));
        // Down in the abyss there is no light.
        Both("risco.jpg", Surfaces.Rock(new(120, 106, 100), seed + 5).Times((_, v) => new(new Vector3(MathF.Pow(1 - v, 1.6f)), 1)));
        assets.Paint("Object2/osamenta.jpg", Surfaces.Bark(new(206, 192, 160), seed + 2).Times((_, v) => new(new Vector3(1.05f - 0.3f * v), 1)));
        assets.Paint("Object2/colada.jpg", Molten(seed + 3));
        assets.Paint("Object2/estandarte.jpg", Picture.Draw(64, 128, canvas =>
        {
            canvas.Fill(new(0, 0, 64, 128), new(124, 28, 30), new(74, 16, 22));
            canvas.Outline(new(0, 0, 64, 128), new(172, 132, 62), 6);
            canvas.Polygon(new(190, 150, 74), new(32, 30), new(48, 56), new(32, 92), new(16, 56));
            canvas.Dot(new(84, 18, 24), 32, 56, 8);
        }));
        assets.Paint("Object2/deep_wall12.jpg", Surfaces.Rock(new(46, 42, 46), seed + 4));
        assets.Write("Object2/cobweb.jpg", Cobweb().Jpeg());
    }

    /// <summary>Light threads on black. The game shows it in whole and in parts.</summary>
    static Picture Cobweb() => Picture.Draw(256, 256, canvas =>
    {
        canvas.Clear(SKColors.Black);
        const int SPOKES = 14;
        var centre = new SKPoint(124, 118);
        SKPoint At(int spoke, float far)
        {
            // Even spokes would be 0.45 apart. The sine moves them by at most 0.16, so neighbours
            // come closer but do not cross.
            float angle = spoke * MathF.Tau / SPOKES + 0.16f * MathF.Sin(spoke * 2.3f);
            return new(centre.X + MathF.Cos(angle) * far, centre.Y + MathF.Sin(angle) * far);
        }
        for (int spoke = 0; spoke < SPOKES; spoke++)
        {
            canvas.Line(new(150, 152, 160), 1.6f, centre, At(spoke, 190));
            for (int ring = 1; ring < 12; ring++)
            {
                // Rings are 12 apart and waver by 4 at most, so along a spoke they keep their
                // order.
                float far = ring * 12 + 4 * MathF.Sin(spoke * 1.7f + ring);
                SKPoint from = At(spoke, far), to = At(spoke + 1, far + 3);
                // Threads hang towards the middle; some are torn.
                var middle = new SKPoint((from.X + to.X) / 2 * 0.94f + centre.X * 0.06f, (from.Y + to.Y) / 2 * 0.94f + centre.Y * 0.06f);
                // The fixed 5 in place of a seed tears the same threads each time, whatever seed
                // the map has.
                if (Noise.Random(spoke, ring, 5) > 0.12f)
                    canvas.Line(new(112, 114, 122), 1.2f, from, middle, to);
            }
        }
    });
}
