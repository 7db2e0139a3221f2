/*
 * Paints the pictures that the scenery models wear. Textures is the entry: it runs down one list,
 * builds each picture from Surfaces, from a formula per pixel (Picture.Paint) or from strokes on a
 * canvas (Picture.Draw), and hands it to the AssetFolder. The local helper an entry goes through
 * decides how it is stored: plainly, as a wall with a tint, or as a set of three leaf pictures.
 * Variation comes from Noise with the seed that is passed down. The file names are constants
 * because the sculpting methods of this class use them too.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class Scenery
{
    /// <summary>
    /// Pictures that need transparency end in .tga, since JPEG can't hold it. The four leaf names
    /// have no ending, because SaveLeaves appends three different ones to each.
    /// </summary>
    const string BARK = "corteza.jpg", BIRCH = "abedul.jpg", OAK = "hojas-roble", PINE = "hojas-pino", CHERRY = "hojas-cerezo", AUTUMN = "hojas-otoño",
        ROCK = "roca.jpg", WALL = "muro.jpg", PLASTER = "cal.jpg", TIMBER = "viga.jpg", BOARDS = "tablas.jpg", ROOF = "teja.jpg", STRAW = "paja.jpg",
        IRON = "hierro.jpg", CLOTH = "lona.jpg", WINDOW = "ventana.jpg", DOOR = "puerta.jpg", SIGN = "letrero.jpg", GLOW = "luz_R.jpg",
        GRASS = "hierba.tga", FLOWERS = "flores.tga", REEDS = "juncos.tga", FLAME = "fuego_R.jpg", SPRAY = "chorro_R.jpg", WATER = "agua.jpg", PUMPKIN = "calabaza.jpg", PAPER = "papel.jpg", LIT_PAPER = "farol_R.jpg", SOFT_GLOW = "halo_R.jpg", RED_PAPER = "regalo-rojo.jpg", GREEN_PAPER = "regalo-verde.jpg", GOLD = "dorado.jpg", SCALES = "escamas.jpg",
        BLUE_CLOTH = "lona-azul.jpg", GREEN_CLOTH = "lona-verde.jpg", BLUE_GLASS = "vidrio-azul.jpg", GLOW_BLUE = "luz-azul_R.jpg", COALS = "brasas_R.jpg", PUDDLE = "charco.tga", CARPET = "alfombra.jpg", NIGHT = "oscuro.jpg";

    static void Textures(AssetFolder assets, int seed)
    {
        void Save(string name, Picture picture) => assets.Paint("Object1/" + name, picture);
        void Both(string name, Picture picture) => PaintWall(assets, name, picture);
        // The same seed goes to all four kinds, so oak, cherry and autumn share one arrangement of
        // leaves and differ in colour alone.
        void Leaves(string name, SKColor dark, SKColor light, Func<SKColor, SKColor, int, Picture> twig) => SaveLeaves(assets, name, dark, light, seed, twig);

        Both(BARK, Surfaces.Bark(new(142, 102, 68), seed));
        Save(BIRCH, Surfaces.Bark(new(226, 220, 206), seed + 1));
        Leaves(OAK, new(34, 66, 32), new(108, 142, 64), Twigs);
        Leaves(PINE, new(22, 52, 42), new(70, 118, 82), PineBranch);
        Leaves(CHERRY, new(66, 32, 36), new(128, 70, 58), Twigs);
        Leaves(AUTUMN, new(116, 52, 24), new(206, 142, 60), Twigs);
        Both(ROCK, Surfaces.Rock(new(168, 160, 150), seed));
        Both(WALL, Surfaces.Cobbles(new(186, 178, 164), new(122, 112, 98), 7, seed));
        Both(PLASTER, Surfaces.Plaster(new(206, 192, 166), seed));
        Both(TIMBER, Surfaces.Bark(new(132, 88, 54), seed + 2));
        Both(BOARDS, Surfaces.Planks(new(170, 122, 76), 6, seed));
        Both(ROOF, Surfaces.Shingles(new(142, 66, 50), 8, 8, seed));
        Both(STRAW, Surfaces.Foliage(new(150, 112, 52), new(238, 204, 118), 2600, 26, 3, seed, upright: true));
        Both(IRON, Surfaces.Plaster(new(112, 118, 130), seed + 3));
        Both(CLOTH, Stripes(new(176, 156, 122), new(104, 42, 42)));
        Save(WINDOW, WindowPane());
        Save(DOOR, DoorLeaf(seed));
        Save(SIGN, SignBoard(seed));
        Save(PUMPKIN, Stripes(new(240, 150, 52), new(206, 110, 36)));
        Save(PAPER, Picture.Paint(16, 64, (_, v) => Vector4.Lerp(new(1, 0.95f, 0.8f, 1), new(1, 0.62f, 0.25f, 1), v)));
        // The game shows the dark valley of its lanterns nearly twice as bright.
        Save(LIT_PAPER, Picture.Paint(16, 64, (_, v) => Vector4.Lerp(new(0.36f, 0.14f, 0.03f, 1), new(0.5f, 0.31f, 0.11f, 1), v)));
        // Times leaves a quarter of the colour and multiplies alpha by 1, so the halo gets fainter
        // but stays opaque.
        Save(SOFT_GLOW, Light(new(255, 110, 24)).Times((_, _) => new(new Vector3(0.25f), 1)));
        Both(RED_PAPER, Stripes(new(176, 42, 44), new(196, 62, 56)));
        Both(GREEN_PAPER, Stripes(new(44, 112, 66), new(60, 132, 78)));
        Both(GOLD, Surfaces.Plaster(new(232, 186, 84), seed + 5));
        Both(BLUE_GLASS, Surfaces.Plaster(new(54, 96, 168), seed + 6));
        Both(BLUE_CLOTH, Stripes(new(176, 166, 142), new(46, 74, 122)));
        Both(GREEN_CLOTH, Stripes(new(180, 168, 134), new(58, 98, 64)));
        Save(GLOW_BLUE, Picture.Paint(16, 64, (_, v) => Vector4.Lerp(new(0.75f, 0.95f, 1, 1), new(0.2f, 0.4f, 0.9f, 1), v)));
        Save(COALS, Embers(seed));
        Save(PUDDLE, Puddle(seed));
        Save(CARPET, Carpet());
        Save(SCALES, Surfaces.Shingles(new(150, 158, 150), 10, 10, seed));
        Save(WATER, Surfaces.Water(new(50, 130, 180), new(190, 236, 246), seed));
        Save(NIGHT, Picture.Paint(16, 64, (_, v) => new(new Vector3(0.03f, 0.035f, 0.05f) * (0.3f + v), 1)));
        Save(GLOW, Light(new(255, 214, 130)));
        Save(FLAME, Light(new(255, 150, 60)));
        Save(SPRAY, Light(new(130, 200, 240)));
        // The heads argument picks the plant: null gives bare blades, several colours give
        // blossoms, and the single colour of REEDS gives long heads.
        Save(GRASS, Tuft(new(44, 78, 36), new(122, 150, 72), null, seed));
        Save(FLOWERS, Tuft(new(46, 80, 38), new(112, 146, 70), [new(214, 204, 168), new(196, 168, 92), new(206, 206, 200), new(132, 128, 176)], seed + 1));
        MillTextures(Both, seed);
        DesertTextures(Save, Both, seed);
        DecorTextures(Save, seed);
        SkyTextures(Save, Both, seed);
        SeaTextures(Save, Both, seed);
        DrownedTextures(Both, seed);
        FortressTextures(Both, seed);
        Save(REEDS, Tuft(new(86, 110, 50), new(196, 200, 116), [new(132, 84, 48)], seed + 2));
    }

    static void PaintWall(AssetFolder assets, string name, Picture picture) => assets.PaintWall("Object1/", name, picture, new(0.7f, 0.7f, 0.78f));

    /// <summary>For the heart of a crown, and for twigs in its shade and in the sun.</summary>
    static void SaveLeaves(AssetFolder assets, string name, SKColor dark, SKColor light, int seed, Func<SKColor, SKColor, int, Picture>? twig = null)
    {
        // A method can't be the default value of a parameter, so null stands for Twigs; the jungle
        // leaves rely on this.
        twig ??= Twigs;
        assets.PaintFinely($"Object1/{name}-copa.jpg", Surfaces.Foliage(dark, Palette.Mix(dark, light, 0.5f), 2600, 13, 6, seed, upright: false).Times((_, v) => new Vector4(new Vector3(1.05f - 0.5f * v), 1)));
        assets.PaintFinely($"Object1/{name}.tga", twig(dark, Palette.Mix(dark, light, 0.7f), seed));
        // Sunlit twigs start 30 per cent of the way to light, where the shaded ones start at dark
        // itself, and end a little yellower than light. The next seed puts their leaves in other
        // places.
        assets.PaintFinely($"Object1/{name}-sol.tga", twig(Palette.Mix(dark, light, 0.3f), Palette.Mix(light, new(255, 250, 200), 0.12f), seed + 1));
    }

    /// <summary>Pictures repeat: what touches the lower edge would show as a dotted line above the upper one.</summary>
    static void LeaveRim(SKCanvas canvas) => canvas.ClipRect(new(0, 3, 128, 124));

    /// <summary>Leaves around the middle of the picture, the last ones in the light.</summary>
    static Picture Twigs(SKColor dark, SKColor light, int seed) => Picture.Draw(128, 128, canvas =>
    {
        const int LEAVES = 150;
        for (int i = 0; i < LEAVES; i++)
        {
            // The square root spreads the leaves evenly over the disc; without it they would crowd
            // in the middle. With random values from 0 to 1 a centre lies at most 54 from the
            // middle and the leaf reaches 9 further, 63 in all, so nothing touches the edge and no
            // LeaveRim is needed.
            float far = MathF.Sqrt(Noise.Random(i, 0, seed)) * (46 + 8 * Noise.Random(i, 4, seed)), round = Noise.Random(i, 1, seed) * MathF.Tau;
            float x = 64 + MathF.Cos(round) * far, y = 64 + MathF.Sin(round) * far;
            // Later leaves lie on top and are paler. Leaf 75 at y = 64 with a random 0.5 gets 0.4
            // + 0.2 - 0.107, about 0.49.
            var colour = Palette.Mix(dark, light, Math.Clamp((float)i / LEAVES * 0.8f + Noise.Random(i, 3, seed) * 0.4f - y / 600, 0, 1));
            canvas.Save();
            // 57.3 turns radians into degrees. A leaf points outwards, give or take 70 degrees,
            // and turns about its own centre; Save and Restore keep the turns from adding up over
            // the loop.
            canvas.RotateDegrees(round * 57.3f + (Noise.Random(i, 2, seed) - 0.5f) * 140, x, y);
            canvas.Polygon(colour, new(x - 9, y), new(x - 1, y - 4.4f), new(x + 9, y), new(x - 1, y + 4.4f));
            canvas.Restore();
        }
    });

    /// <summary>A branch that grows from the lower edge to the upper one, with needles on both sides.</summary>
    static Picture PineBranch(SKColor dark, SKColor light, int seed) => Picture.Draw(128, 128, canvas =>
    {
        // A clip only affects what is drawn after it, so this comes first. It cuts the stem, which
        // starts at y = 128, at 124.
        LeaveRim(canvas);
        const int NEEDLES = 210;
        canvas.Line(Palette.Mix(dark, new(70, 50, 34), 0.6f), 4, new(64, 128), new(64, 12));
        for (int i = 0; i < NEEDLES; i++)
        {
            // y grows downwards, so along = 0 is the foot. The reach shrinks from 58 there to 14
            // at the tip, and the sign puts even needles right and odd ones left. Halfway, at y =
            // 70, a random 0.5 gives 36 * 0.775, about 28 pixels.
            float along = Noise.Random(i, 0, seed), y = 126 - along * 112, wide = (58 - 44 * along) * (0.55f + 0.45f * Noise.Random(i, 1, seed)) * (i % 2 == 0 ? 1 : -1);
            var colour = Palette.Mix(dark, light, Math.Clamp((float)i / NEEDLES * 0.7f + 0.4f * Noise.Random(i, 2, seed), 0, 1));
            canvas.Polygon(colour, new(64, y + 3), new(64 + wide, y - 14 - 8 * Noise.Random(i, 3, seed)), new(64, y - 3));
        }
    });

    /// <summary>A clump of blades that stands on the lower edge.</summary>
    static Picture Tuft(SKColor dark, SKColor light, SKColor[]? heads, int seed) => Picture.Draw(128, 128, canvas =>
    {
        LeaveRim(canvas);
        for (int i = 0; i < 46; i++)
        {
            // Feet stand between x = 24 and 104 and tips lean up to 35 either way. top is a y
            // value from 14 to 84, so a smaller one makes a taller blade.
            float from = 64 + (Noise.Random(i, 0, seed) - 0.5f) * 80, lean = (Noise.Random(i, 1, seed) - 0.5f) * 70, top = 14 + Noise.Random(i, 2, seed) * 70;
            var colour = Palette.Mix(dark, light, i / 46f);
            canvas.Polygon(colour, new(from - 3, 128), new(from + lean * 0.5f - 2, (128 + top) / 2), new(from + lean, top), new(from + lean * 0.5f + 2, (128 + top) / 2), new(from + 3, 128));
            if (heads == null || i % 4 != 0)
                continue;
            // Every fourth blade has a head, so i / 4 counts them from 0 to 11 and four colours
            // come up three times each. An empty array would divide by zero here: pass null for no
            // heads.
            var head = heads[i / 4 % heads.Length];
            if (heads.Length == 1)
                canvas.Line(head, 7, new(from + lean, top), new(from + lean * 0.9f, top + 18));
            else
                Blossom(canvas, head, from + lean, top);
        }
    });

    /// <summary>
    /// 1.257 is a fifth of a full turn in radians, so five petals close the ring. The heart is
    /// painted last to lie on top.
    /// </summary>
    static void Blossom(SKCanvas canvas, SKColor colour, float x, float y)
    {
        for (int petal = 0; petal < 5; petal++)
            canvas.Dot(colour, x + 3.4f * MathF.Cos(petal * 1.257f), y + 3.4f * MathF.Sin(petal * 1.257f), 2.8f);
        canvas.Dot(Palette.Gold, x, y, 1.9f);
    }

    /// <summary>
    /// Four pairs of stripes: u * 4 % 1 is 0.4 at u = 0.1, which gives first, and 0.8 at u = 0.2,
    /// which gives second. The sine is 0 where stripes meet and 1 in their middles, so the seams
    /// darken to 85 per cent. That scaling hits alpha too, hence W is set back to 1.
    /// </summary>
    static Picture Stripes(SKColor first, SKColor second) =>
        Picture.Paint(128, 128, (u, _) => (Palette.Mix(first, second, u * 4 % 1 > 0.5f ? 1 : 0).ToVector() * (0.85f + 0.15f * MathF.Abs(MathF.Sin(u * 8 * MathF.PI)))) with { W = 1 });

    static Picture Embers(int seed) => Picture.Paint(128, 128, (u, v) =>
    {
        var (near, second, id) = Noise.Cells(u, v, 9, seed);
        // 1 where two cells are equally near, fading to 0 once the distances differ by 0.25. Green
        // and blue mostly use its square below, which keeps the yellow to the middle of a crack.
        float crack = MathF.Max(1 - (second - near) * 4, 0);
        return new(0.25f + 0.5f * id + 0.6f * crack, 0.06f + 0.18f * id + 0.45f * crack * crack, 0.03f + 0.12f * crack * crack, 1);
    });

    /// <summary>Rain that was left between the stones: the sky lies in it.</summary>
    /// <summary>Wet stones around still water, which shows some of the sky.</summary>
    static Picture Puddle(int seed) => Picture.Paint(128, 128, (u, v) =>
    {
        var from = new Vector2(u - 0.5f, v - 0.5f) * 2;
        float shore = 0.8f - from.Length() + (Noise.Clouds(u, v, 3, seed, 2) - 0.5f) * 0.5f, clouds = Noise.Clouds(u, v, 3, seed + 1, 3);
        var water = Vector3.Lerp(new(0.2f, 0.24f, 0.27f), new(0.34f, 0.41f, 0.45f), Math.Clamp(clouds * 2.4f - 0.7f, 0, 1));
        // Alpha is full from shore = 0.083 on, while water replaces the stone colour between 0.1
        // and 0.3. Going inwards there is first nothing, then a rim of wet stone, then water.
        return new(Vector3.Lerp(new(0.34f, 0.32f, 0.27f), water, Math.Clamp(shore * 5 - 0.5f, 0, 1)), Math.Clamp(shore * 12, 0, 1));
    });

    static Picture Carpet() => Picture.Draw(128, 256, canvas =>
    {
        canvas.Clear(new(116, 34, 38));
        canvas.Outline(new(5, 5, 123, 251), new(196, 156, 84), 5);
        canvas.Outline(new(15, 15, 113, 241), new(44, 62, 92), 7);
        // Diamonds at y = 52, 103, 154 and 205; each is 48 high, which leaves 3 between them.
        for (float y = 52; y < 230; y += 51)
        {
            canvas.Polygon(new(196, 156, 84), new(64, y - 24), new(96, y), new(64, y + 24), new(32, y));
            canvas.Polygon(new(44, 62, 92), new(64, y - 14), new(82, y), new(64, y + 14), new(46, y));
            canvas.Dot(new(214, 190, 140), 64, y, 4);
        }
        for (float x = 2; x < 128; x += 6)
            canvas.Line(new(206, 186, 146), 2, new(x, 0), new(x, 4));
    });

    /// <summary>What is drawn with its light added to what lies behind.</summary>
    static Picture Light(SKColor colour) => Picture.Paint(64, 64, (u, v) =>
    {
        float near = MathF.Max(1 - Vector2.Distance(new(u, v), new(0.5f)) * 2, 0);
        // Colour falls with the square and white with the cube, so the core is pale: halfway out
        // they weigh 0.25 and 0.0625. The edges reach black, which adds nothing, so the square
        // outline doesn't show.
        return (colour.ToVector() * near * near + new Vector4(near * near * near * 0.5f)) with { W = 1 };
    });

    static Picture WindowPane() => Picture.Draw(64, 64, canvas =>
    {
        canvas.Fill(new(0, 0, 64, 64), new(120, 80, 46), new(96, 62, 36));
        canvas.Fill(new(7, 7, 57, 57), new(255, 226, 150), new(236, 170, 90));
        canvas.Line(new(110, 72, 42), 5, new(32, 7), new(32, 57));
        canvas.Line(new(110, 72, 42), 5, new(7, 32), new(57, 32));
    });

    static Picture DoorLeaf(int seed)
    {
        // The bitmap is disposed when this method returns, so Picture.Draw has to finish drawing
        // before that.
        using var wood = Surfaces.Planks(new(136, 84, 50), 4, seed).ToBitmap();
        return Picture.Draw(64, 128, canvas =>
        {
            canvas.Save();
            canvas.RotateDegrees(90);
            // The quarter turn takes (x, y) to (-y, x), so this rectangle lands on 0 to 64 across
            // and 0 to 128 down, the whole door.
            canvas.DrawBitmap(wood, new SKRect(0, -64, 128, 0), new SKSamplingOptions(SKFilterMode.Linear));
            canvas.Restore();
            foreach (float y in new[] { 24f, 100f })
                canvas.Line(new(58, 56, 62), 6, new(4, y), new(52, y));
            canvas.Dot(Palette.Gold, 52, 66, 5);
        });
    }

    /// <summary>A letter that is only right when the model is not mirrored.</summary>
    static Picture SignBoard(int seed)
    {
        using var wood = Surfaces.Planks(new(204, 160, 104), 3, seed).ToBitmap();
        return Picture.Draw(128, 64, canvas =>
        {
            canvas.DrawBitmap(wood, new SKRect(0, 0, 128, 64), new SKSamplingOptions(SKFilterMode.Linear));
            canvas.Outline(new(0, 0, 128, 64), new(96, 60, 34), 6);
            // An R of strokes needs no font.
            SKPoint[] letter = [new(50, 52), new(50, 12), new(70, 12), new(78, 22), new(70, 32), new(50, 32), new(62, 32), new(80, 52)];
            // One unbroken line: up the stem, round the bowl and back to the stem, right again
            // over the same bar, then down the leg.
            canvas.Line(new(70, 40, 28), 8, letter);
        });
    }
}
