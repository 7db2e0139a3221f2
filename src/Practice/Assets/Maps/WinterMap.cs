using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>A village in the snow beside an abyss, a ship in the ice, and beyond a bridge of rock the place of a fire that never goes out.</summary>
static class WinterMap
{
    const int NUMBER = 3;

    const float FLOOR = 200, ICE = 176;

    static readonly Vector2 square = new(110, 49), lake = new(160, 54), den = new(150, 100), watch = new(122, 93);

    static readonly Vector2[][] roads =
    [
        [new(128, 14), new(128, 34), new(125, 45), new(128, 58), new(132, 70), new(132, 84), new(128, 94), new(138, 99), new(148, 98)],
        [new(125, 45), new(118, 48), square],
        [new(127, 52), new(138, 54), new(144, 54)],
        [new(128, 94), new(120, 112), new(128, 130), new(150, 140)],
    ];

    /// <summary>
    /// What the game does with these numbers: pines get frost, roofs icicles, walls a warm light, chimneys smoke; halos vanish, and
    /// over a beacon turns a star.
    /// </summary>
    static readonly (string Model, int Type)[] numbers =
    [
        ("SnowPine01", 0), ("SnowPine02", 75), ("CabinRoof01", 15), ("CabinRoof02", 16), ("CabinRoof03", 17), ("TowerRoof01", 18), ("Halo01", 19), ("Chimney01", 30),
        ("CabinWalls01", 36), ("CabinWalls02", 76), ("CabinWalls03", 77), ("LitCabin01", 78), ("Bonfire01", 66), ("Beacon01", 100),
        ("BellTower01", 40), ("IceSpire01", 41), ("FrozenShip01", 42), ("SnowRock01", 43), ("SnowRock02", 44), ("Sled01", 45), ("SnowAbyss01", 46), ("SnowAbyss02", 63), ("StreetLight01", 47), ("Well01", 48),
        ("StoneWall02", 49), ("StoneWall05", 50), ("StoneWall06", 51), ("Tent01", 52), ("TreasureDrum01", 53), ("Fence01", 55), ("Sign01", 57), ("Tomb01", 58), ("StoneStatue01", 59), ("Tree06", 60), ("Tree11", 61), ("PoseBox01", 64), ("Bones01", 65),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        seed += 300;
        Paint(assets, seed);
        // The game does not brighten this map, so its snow needs all its light.
        var map = new Landscape { FirstGround = GroundArt.GRASS };
        foreach (var (model, type) in numbers)
            map.Number(model, type);

        map.Heights((x, y) => Height(x, y, seed));
        map.Cover(GroundArt.MEADOW, (x, y) => ToRoad(x, y) > 5 && Rim(x, y) == 0 && Vector2.Distance(new(x, y), lake) > 17 ? Scatter.Patches(x, y, seed) * 0.8f : 0);
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (Rim(x, y) - 0.3f) * 14));
        map.Cover(GroundArt.PLAZA, (x, y) => 0.7f * Scatter.Fade(Vector2.Distance(new(x, y), square), 3.4f, 5.6f));
        map.Road(GroundArt.EARTH, (x, y) => Vector2.Distance(new(x, y), square) < 5 ? 9 : ToRoad(x, y) + 0.4f * Noise.Clouds(x / 256, y / 256, 90, seed, 2) - 0.2f, away => 0.97f * Scatter.Fade(away, 1, 2));
        // Tile 5 would flow.
        map.Cover(GroundArt.BOARDS, (x, y) => 0.96f * Frozen(x, y));
        map.Light((x, y) => new Vector3(0.86f, 0.88f, 0.96f) * (0.92f + 0.16f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        // Along the abyss one would walk around the mountains.
        map.Block((x, y) => Rim(x, y) > 0.12f || y is < 10 or > 160);
        map.Hole(IsAbyss);
        map.Safe(118, 20, 138, 38);
        map.Safe(102, 41, 118, 57);

        Precipice.Hang(map, "SnowAbyss01", "SnowAbyss02", IsAbyss);
        Camp(map);
        Village(map);
        Ice(map, seed);
        Beyond(map, seed);
        Woods(map, seed);
        map.Write(assets, NUMBER, seed, PaintGround);
        // The wind has drawn lines into the snow, and frost lies on the road.
        assets.PaintAnew($"World{NUMBER}/{GroundArt.Names[GroundArt.GRASS]}.jpg", Surfaces.Sand(new(236, 244, 255), 7, 0.5f, seed));
        assets.PaintAnew($"World{NUMBER}/{GroundArt.Names[GroundArt.EARTH]}.jpg", Surfaces.Earth(new(150, 132, 116), new(206, 210, 218), 0.4f, seed + GroundArt.EARTH)
            .Times((u, v) => new(Vector3.Lerp(new(0.84f, 0.85f, 0.88f), new(1.16f, 1.15f, 1.12f), Noise.Clouds(u, v, 6, seed + 3, 5)), 1)));
        assets.Write($"World{NUMBER}/sky_r3.jpg", WinterSky.Paint(seed).Jpeg());
        // Nothing is laid with it: it hangs into the abyss.
        assets.Paint($"World{NUMBER}/{GroundArt.Names[GroundArt.SLABS]}.jpg", Surfaces.Strata(new(72, 74, 82), 6, seed + 3));
        // The game plants some trees by itself, from folders of other maps; a bare one comes from the old wood.
        assets.Write("Object52/Object21.smd", ModelFile.Model(Scenery.Build("LadenTree01")));
        assets.Write("Object52/Object22.smd", ModelFile.Model(Scenery.Build("LadenTree02")));
    }

    static float Height(float x, float y, int seed)
    {
        float tame = Math.Clamp(MathF.Min(ToRoad(x, y) / 9, Vector2.Distance(new(x, y), square) / 16 - 0.6f), 0, 1);
        float ground = FLOOR + Scatter.Hills(x, y, 120, seed) * tame * (1 - Scatter.Fade(ToAbyss(x, y), 1, 6));
        float frozen = Scatter.Fade(Vector2.Distance(new(x, y), lake), 11, 17);
        return float.Lerp(ground, ICE, frozen) + Rim(x, y) * (460 + 1000 * Noise.Clouds(x / 256, y / 256, 24, seed));
    }

    static float ToRoad(float x, float y)
    {
        float nearest = float.MaxValue;
        foreach (var road in roads)
            nearest = MathF.Min(nearest, Scatter.ToPath(x, y, road));
        return nearest;
    }

    /// <summary>Mountains in the east, the south and the north; the west ends in the abyss.</summary>
    static float Rim(float x, float y)
    {
        float bend = Noise.Clouds(x / 256, y / 256, 10, 5) * 20, east = MathF.Min(206 - x, MathF.Min(y - 8, 172 - y));
        return Scatter.Fade(east, 2 + bend * 0.4f, 10 + bend) * Math.Clamp((ToRoad(x, y) - 4) / 5, 0, 1) * Scatter.Fade(-ToAbyss(x, y), -7, -3);
    }

    /// <summary>In tiles, below 0 inside of it: a gulf in the west, and a rift that runs from there to the east.</summary>
    static float ToAbyss(float x, float y)
    {
        float bend = 5 * (Noise.Smooth(x / 256, y / 256, 26, 4) - 0.5f);
        // The game cuts corners once: only edges that run straight or across tiles have no teeth.
        float along = y % 56, coast = x - 85 - (along < 16 ? 0 : along < 28 ? along - 16 : along < 44 ? 12 : 56 - along);
        float rift = Scatter.ToPath(x, y, [new(80, 70), new(104, 74), new(134, 77), new(160, 74), new(180, 80)]) - Math.Clamp((186 - x) / 14, 1, 5);
        return MathF.Min(coast, rift + bend);
    }

    static bool IsAbyss(int x, int y) => ToAbyss(x + 0.5f, y + 0.5f) < 0 && MathF.Abs(x - 132) > 1 || x < 60;

    static float Frozen(int x, int y) => Scatter.Fade(Vector2.Distance(new(x, y), lake) + 3 * (Noise.Smooth(x / 256f, y / 256f, 44, 3) - 0.5f), 10, 12.5f);

    static void Solid(Landscape map, string model, float x, float y, float turn = 0, float scale = 1, int reach = 0)
    {
        map.Place(model, x, y, turn, scale, 1.4f + reach);
        map.Block((int)x - reach, (int)y - reach, (int)x + reach, (int)y + reach);
    }

    static void Lamp(Landscape map, float x, float y)
    {
        Solid(map, "StreetLight01", x, y);
        map.Glow(x, y, 4, new(0.14f, 0.07f, -0.04f));
    }

    static void Camp(Landscape map)
    {
        Solid(map, "Bonfire01", 123.5f, 34.5f);
        map.Glow(123.5f, 34.5f, 4, new(0.14f, 0.06f, -0.06f));
        Solid(map, "Tent01", 119.5f, 36.5f, 40, 0.9f, reach: 1);
        Solid(map, "Sled01", 134.5f, 33.5f, 30);
        Solid(map, "TreasureDrum01", 135.5f, 36.5f);
        Solid(map, "PoseBox01", 136.5f, 35.5f, 20, 1.5f);
        Solid(map, "Sign01", 124.5f, 41.5f);
        // One leaves between two posts.
        foreach (float x in (float[])[122.5f, 133.5f])
            Lamp(map, x, 24.5f);
        foreach (float x in (float[])[119, 121, 135, 137])
            map.Place("Fence01", x, 24.5f);
        map.Block(118, 24, 121, 24);
        map.Block(134, 24, 137, 24);
    }

    /// <summary>Each house looks at the square; none stands south of it, where it would hide it.</summary>
    static void Village(Landscape map)
    {
        (float X, float Y, int Size, bool IsLit)[] houses = [(101, 46, 1, false), (101.5f, 54, 3, false), (107, 59, 2, false), (115.5f, 59, 1, true), (120, 53.5f, 3, false), (113, 36.5f, 1, true), (98, 39, 2, false), (117, 66, 1, false)];
        Vector3[] footprints = [new(5.6f, 4.6f, 0), new(7, 5, 0), new(4.8f, 4.4f, 0)];
        foreach (var (x, y, size, isLit) in houses)
        {
            var at = new Vector2(x, y);
            var footprint = footprints[size - 1];
            // Those by the road look at whoever comes.
            var front = y < 42 || y > 62 ? at - new Vector2(0, 9) : square;
            map.Build(isLit ? "LitCabin01" : $"CabinWalls0{size}", at, front, footprint.X, footprint.Y);
            map.Build($"CabinRoof0{size}", at, front, footprint.X, footprint.Y);
            var way = Vector2.Normalize(front - at);
            var chimney = at + new Vector2(-way.Y, way.X) * 1.2f - way * 0.8f;
            map.Place("Chimney01", chimney.X, chimney.Y, lift: 270);
            map.Place("Halo01", at.X + way.X * 2.6f, at.Y + way.Y * 2.6f);
            map.Glow(at.X + way.X * 3, at.Y + way.Y * 3, 3, new(0.12f, 0.05f, -0.05f));
        }
        map.Build("BellTower01", new(96.5f, 62), square, 3, 3);
        map.Build("TowerRoof01", new(96.5f, 62), square, 3, 3);
        Solid(map, "Well01", 110.5f, 51.5f);
        Solid(map, "Bonfire01", 107.5f, 47.5f);
        foreach (var (x, y) in new[] { (105.5f, 50.5f), (113.5f, 46.5f), (114.5f, 53.5f), (121.5f, 46.5f), (106.5f, 43.5f) })
            Lamp(map, x, y);
        Solid(map, "Sled01", 104.5f, 57.5f, 110);
        Solid(map, "TreasureDrum01", 117.5f, 51.5f);
        Solid(map, "StoneStatue01", 102.5f, 50.5f);
        for (int i = 0; i < 6; i++)
            map.Place("Tomb01", 92.5f + i % 3 * 1.8f, 57.5f + i / 3 * 2, 4 * i);
    }

    /// <summary>A lake in the east with a ship that did not get away, and a star over its island.</summary>
    static void Ice(Landscape map, int seed)
    {
        map.Place("FrozenShip01", lake.X + 3.5f, lake.Y + 3, 62, shadow: 4);
        map.Block(160, 55, 166, 59);
        for (int i = 0; i < 15; i++)
        {
            float angle = i * MathF.Tau / 15 + Noise.Random(i, 0, seed) * 0.3f, x = lake.X + MathF.Cos(angle) * 13, y = lake.Y + MathF.Sin(angle) * 13;
            if (ToRoad(x, y) > 2)
                Solid(map, i % 3 == 0 ? "IceSpire01" : i % 2 == 0 ? "SnowRock01" : "SnowRock02", x, y, i * 70, 0.6f + 0.5f * Noise.Random(i, 1, seed));
        }
        Solid(map, "IceSpire01", 154.5f, 58.5f, 0, 1.3f);
        map.Place("Beacon01", 154.5f, 58.5f, lift: 300);
    }

    /// <summary>North of the rift: a watchtower, the den, and graves on the way to the pass.</summary>
    static void Beyond(Landscape map, int seed)
    {
        map.Build("StoneWall02", watch, new(watch.X, 0), 2, 2, 1.3f);
        for (int i = 0; i < 4; i++)
            Solid(map, "StoneWall05", watch.X - 4 + i * 2.4f, watch.Y + 3 + i % 2, i * 14);
        foreach (float x in (float[])[129.5f, 135.5f])
        {
            Lamp(map, x, 69.5f);
            Lamp(map, x, 86.5f);
        }
        for (int i = 0; i < 14; i++)
        {
            float angle = i * MathF.Tau / 14, x = den.X + MathF.Cos(angle) * 9, y = den.Y + MathF.Sin(angle) * 8;
            if (ToRoad(x, y) > 2.4f)
                Solid(map, i % 3 == 1 ? "Tree06" : i % 3 == 2 ? "IceSpire01" : "SnowRock02", x, y, i * 40, 0.9f);
        }
        foreach (var (x, y) in new[] { (148.5f, 98.5f), (145.5f, 104.5f), (155.5f, 104.5f), (155.5f, 96.5f) })
        {
            Solid(map, "Bonfire01", x, y);
            map.Glow(x, y, 5, new(0.14f, 0.02f, -0.12f));
        }
        map.Place("Bones01", 152, 93.5f, 20);
        map.Place("Bones01", 153.5f, 107, 80);
        for (int i = 0; i < 8; i++)
            map.Place("Tomb01", 115 + i % 4 * 2.2f, 116 + i / 4 * 3, Noise.Random(i, 2, seed) * 16 - 8);
    }

    static void Woods(Landscape map, int seed)
    {
        float Free(float x, float y) => ToAbyss(x, y) < 2 || Vector2.Distance(new(x, y), square) < 17 || Vector2.Distance(new(x, y), lake) < 16 || Vector2.Distance(new(x, y), den) < 11 || x is > 114 and < 142 && y < 42 ? 0 : Math.Clamp((ToRoad(x, y) - 2.4f) / 4, 0, 1);
        float Thick(float x, float y) => Free(x, y) * Math.Clamp((Noise.Clouds(x / 256, y / 256, 11, seed + 2) - 0.36f) * 4, 0.06f, 0.75f);
        Scatter.Over(map, ["SnowPine01", "SnowPine02", "SnowPine01"], 3.4f, seed, Thick, 1, 2.2f, solid: true);
        Scatter.Over(map, ["SnowRock01", "SnowRock02", "Tree11", "SnowRock01"], 8, seed + 3, (x, y) => Free(x, y) * 0.5f, 0.9f, 1.6f, solid: true);
        // Fallen rocks end the ledge between the mountains and the abyss.
        foreach (var (x, y, scale) in new[] { (92.6f, 162.4f, 1.1f), (94.4f, 162, 1.4f), (96.4f, 161.6f, 1.2f), (86.8f, 8.2f, 0.7f), (88.2f, 8.4f, 0.9f) })
            map.Place("SnowRock02", x, y, x * 40, scale, 2);
        // Some stand around the camp, where they hide nothing.
        foreach (var (x, y) in new[] { (116.5f, 31.5f), (115.5f, 27.5f), (139.5f, 38.5f), (141.5f, 33.5f), (140.5f, 28.5f), (117.5f, 23.5f), (133.5f, 43.5f), (136.5f, 46.5f), (138.5f, 42.5f) })
            Solid(map, x > 130 ? "SnowPine02" : "SnowPine01", x, y, x * 30);
    }

    // Numbers 3 and from 10 on are floors of houses there.
    static Picture PaintGround(byte tile, int seed) => tile switch
    {
        GroundArt.GRASS => Surfaces.Plaster(new(232, 240, 252), seed),
        // Grass that the snow has not quite covered.
        GroundArt.MEADOW => Surfaces.Plaster(new(226, 234, 246), seed).Times((u, v) => new(Vector3.Lerp(Vector3.One, new(0.76f, 0.8f, 0.74f), Math.Clamp((Noise.Clouds(u, v, 14, seed, 5) - 0.52f) * 6, 0, 1)), 1)),
        GroundArt.EARTH => Surfaces.Earth(new(150, 132, 116), new(206, 210, 218), 0.4f, seed),
        GroundArt.PLAZA => Surfaces.Cobbles(new(176, 180, 190), new(214, 222, 234), 12, seed),
        GroundArt.BOARDS => Frost(seed),
        GroundArt.CLIFF => Surfaces.Rock(new(150, 156, 172), seed).Times((u, v) => new(Vector3.Lerp(Vector3.One, new(1.5f, 1.5f, 1.46f), Math.Clamp((Noise.Clouds(u, v, 6, seed + 2, 4) - 0.46f) * 5, 0, 1)), 1)),
        _ => GroundArt.Paint(tile, seed),
    };

    /// <summary>Ice with white cracks.</summary>
    static Picture Frost(int seed) => Picture.Paint(256, 256, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 5, seed, 4) * 0.16f, clouds = Noise.Clouds(u, v, 4, seed + 2, 4);
        var (near, second, _) = Noise.Cells(u + bend, v + bend, 4, seed);
        float crack = MathF.Pow(Math.Clamp(1 - (second - near) * 9, 0, 1), 2);
        return new(Vector3.Lerp(new Vector3(0.5f, 0.68f, 0.82f) + new Vector3(0.24f * clouds), new(0.93f, 0.97f, 1), crack * 0.8f), 1);
    });

    static void Paint(AssetFolder assets, int seed)
    {
        void Both(string name, Picture picture) => assets.PaintWall("Object3/", name, picture, new(0.78f, 0.8f, 0.9f));
        // Snow lies thickest on the lower edge of each row of tiles.
        Both("titel01.jpg", Surfaces.Shingles(new(112, 92, 96), 8, 8, seed).Times((u, v) => new(Vector3.Lerp(Vector3.One, new(2.3f, 2.7f, 2.9f), Math.Clamp((Noise.Clouds(u, v, 5, seed, 3) - 0.4f) * 6, 0, 0.92f)), 1)));
        Both("troncos.jpg", Surfaces.Planks(new(132, 98, 72), 8, seed));
        Both("nieve.jpg", Surfaces.Plaster(new(236, 242, 252), seed));
        assets.Paint("Object3/hielo.jpg", Frost(seed + 4).Times((_, v) => new(1.1f - 0.4f * v, 1.1f - 0.26f * v, 1.1f - 0.1f * v, 1)));
        assets.Paint("Object3/pino-oscuro.jpg", Picture.Paint(8, 8, (_, v) => new(new Vector3(0.08f, 0.15f, 0.14f) * (1.4f - 0.6f * v), 1)));
        assets.Paint("Object3/stree01.tga", Boughs(seed, snow: 0.55f));
        assets.Paint("Object3/light_02_R.jpg", Picture.Paint(64, 64, (u, v) => new(new Vector3(0.5f, 0.32f, 0.12f) * (MathF.Sin(u * MathF.PI) * (1 - v)), 1)));
        // Far below, rock becomes mist.
        assets.Paint("Object3/risco-nevado.jpg", Misty(Surfaces.Rock(new(132, 138, 156), seed + 5)));
        assets.Paint("Object52/t_04hojas.tga", Boughs(seed + 6, snow: 0.8f));
        assets.Paint("Object52/t_04corteza.jpg", Surfaces.Bark(new(120, 104, 96), seed + 7));
    }

    static Picture Misty(Picture rock) => Picture.Paint(rock.Width, rock.Height, (u, v) => Vector4.Lerp(rock[(int)(u * rock.Width), (int)(v * rock.Height)], new(0.78f, 0.88f, 1, 1), v * v));

    /// <summary>
    /// Needles that hang from above, white where snow lies on them, ragged and dark below. Pictures repeat: without the gap at the top its
    /// snow would show below the tips, as a dotted line around the tree.
    /// </summary>
    static Picture Boughs(int seed, float snow) => Picture.Draw(256, 128, canvas =>
    {
        canvas.ClipRect(new(0, (1 - Scenery.BOUGHS_TOP) * 128, 256, 125));
        const int ROWS = 16, NEEDLES = 86;
        for (int row = 0; row < ROWS; row++)
        {
            for (int i = 0; i < NEEDLES; i++)
            {
                float x = i * 256f / NEEDLES + (Noise.Random(i, row, seed) - 0.5f) * 6, top = row * 7 - 14 + 4 * Noise.Random(i, row + 20, seed), length = 13 + 10 * Noise.Random(i, row + 40, seed), lean = (Noise.Random(i, row + 60, seed) - 0.5f) * 9;
                // Snow lies in cushions, less of it towards the tips.
                float white = Math.Clamp((Noise.Clouds(x / 256, top / 256 + 0.1f, 20, seed, 2) + snow - 0.2f - row * 0.07f) * 4, 0, 1);
                var needle = Palette.Mix(new(24, 50, 46), new(62, 104, 84), Noise.Random(i, row + 80, seed));
                var colour = Palette.Mix(needle, new(232, 240, 250), white * (0.8f + 0.2f * Noise.Random(i, row + 99, seed)));
                for (int side = -256; side <= 256; side += 256)
                    canvas.Polygon(colour, new(x - 2.6f + side, top), new(x + 2.6f + side, top), new(x + lean + 0.7f + side, top + length), new(x + lean - 0.7f + side, top + length));
            }
        }
    });
}
