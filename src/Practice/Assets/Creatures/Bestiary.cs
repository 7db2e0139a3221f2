using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes the monsters: a few kinds of creature in many colours, under the numbers that the game asks for.</summary>
static class Bestiary
{
    const int COUNT = 218, LAST = 445, FLYING_DRAGON = 32, SKINS = 12, SPECTRAL = 12, COPPER = 13;

    static readonly Func<Sculptor, string, Sculptor>[] armed = [Fiends.Bull, Fiends.Knight, Fiends.Skeleton, Fiends.Ogre, Fiends.Demon, Fiends.Lich];

    static readonly Func<Sculptor, string, Sculptor>[] kinds = [.. armed, Fiends.Hound, Fiends.Spider, Fiends.Wraith, Fiends.Dragon, Fiends.Golem, Fiends.Slime];

    /// <summary>The kinds that are not left to chance, first those of the maps around the town. The game draws some of them at half their size.</summary>
    static readonly Dictionary<int, (Func<Sculptor, string, Sculptor> Kind, int Skin, float Size)> known = new()
    {
        [1] = (Fiends.Bull, 2, 1),
        [2] = (Fiends.Knight, 1, 1),
        [3] = (Fiends.Slime, 0, 1.6f),
        [4] = (Fiends.Skeleton, 6, 1.05f),
        [5] = (Fiends.Lich, 5, 1.05f),
        [6] = (Fiends.Ogre, 3, 0.85f),
        [7] = (Fiends.Hound, 6, 1.1f),
        [8] = (Fiends.Wraith, 6, 1),
        [9] = (Fiends.Demon, 1, 1),
        [10] = (Fiends.Spider, 7, 1.9f),
        [11] = (Fiends.Bull, 6, 1),
        [12] = (Fiends.Knight, 7, 1),
        [13] = (Fiends.Dragon, 1, 1),
        [14] = (Fiends.Golem, 3, 0.9f),
        [15] = (Fiends.Hound, 1, 1.1f),
        [16] = (Fiends.Wraith, 5, 1),
        // Seen as it is and, in the sky, in red and in gold: its own colour lies between them.
        [FLYING_DRAGON] = (Fiends.Dragon, COPPER, 2.5f),
        // Who comes with invasions: golden goblins, the white wizard, and the silver titan.
        [20] = (Fiends.Ogre, 8, 0.9f),
        [49] = (Fiends.Lich, 4, 1),
        [218] = (Fiends.Golem, 4, 1),
        // The game draws it as light.
        [52] = (Fiends.Wraith, SPECTRAL, 1),
        // Bosses that the game dresses in fire and light.
        [43] = (Fiends.Warlord, 7, 1),
        [45] = (Fiends.Burning, 6, 1),
        [88] = (Fiends.FireBull, 1, 1),
        [106] = (Fiends.Headsman, 6, 1),
        [151] = (Fiends.Magus, 7, 1),
        [193] = (Fiends.SnakeQueen, 10, 1),
        // What bars the way in the fortress.
        [184] = (CreatureShapes.Gate, 3, 1),
        [185] = (CreatureShapes.Gate, 9, 1),
        [187] = (CreatureShapes.Statue, 3, 1),
        [188] = (CreatureShapes.Statue, 9, 1),
    };

    /// <summary>The bones that hold the weapons of some monsters, right and left: the game finds them by their numbers.</summary>
    static readonly Dictionary<int, (int Right, int Left)> hands = new()
    {
        [1] = (42, 33), [2] = (19, 14), [4] = (26, 36), [5] = (41, 32), [6] = (41, 32), [9] = (29, 38), [11] = (41, 32), [12] = (30, 39), [17] = (30, 39), [19] = (26, 35),
        [20] = (31, 22), [22] = (24, 19), [23] = (25, 16), [25] = (39, 30), [28] = (17, 28), [30] = (30, 39), [31] = (42, 33), [36] = (30, 39), [37] = (52, 65), [41] = (20, 33),
        [42] = (23, 24), [43] = (43, 44), [47] = (38, 39), [53] = (36, 45), [54] = (30, 39), [58] = (30, 39), [60] = (33, 20), [63] = (33, 42), [65] = (29, 49), [68] = (56, 42),
        [70] = (41, 51), [71] = (33, 42), [72] = (33, 42), [73] = (33, 42),
    };

    /// <summary>Who casts, and the number of the clip for it.</summary>
    static readonly Dictionary<int, int> casts = new() { [151] = 10, [193] = 9 };

    /// <summary>Where the game looks in the file for a part that shines. Their eyes stand there.</summary>
    static readonly Dictionary<int, int> lights = new()
    {
        [12] = 1, [16] = 0, [19] = 2, [22] = 1, [29] = 1, [36] = 0, [38] = 5, [40] = 2, [43] = 2, [50] = 0, [51] = 0, [53] = 1, [64] = 1, [67] = 1, [68] = 0, [69] = 3, [87] = 3,
    };

    /// <summary>Parts that the game leaves out, by their places: nothing that matters may stand there.</summary>
    static readonly Dictionary<int, int[]> spared = new() { [1] = [0], [2] = [0, 1], [47] = [1], [48] = [2] };

    public static void Make(AssetFolder assets, int seed)
    {
        Skins(assets, seed);
        Parallel.ForEach(Enumerable.Range(1, COUNT).Append(LAST), number =>
        {
            var (kind, skin, size) = known.GetValueOrDefault(number, (Choose(number), number * 7 % SKINS, 1));
            var model = Arrange(Build(kind, $"piel{skin:00}.jpg", size, hands.GetValueOrDefault(number)), number);
            string name = $"Monster{number:00}";
            assets.Write($"Monster/{name}.smd", ModelFile.Model(model));
            foreach (var (suffix, frames) in CreatureMotions.All(model.Skeleton))
                assets.Write($"Monster/anims/{name}_{suffix}.smd", ModelFile.Clip(model.Skeleton, frames));
            if (casts.TryGetValue(number, out int cast))
                assets.Write($"Monster/anims/{name}_{cast}.smd", ModelFile.Clip(model.Skeleton, CreatureMotions.Cast(model.Skeleton)));
            if (number == FLYING_DRAGON)
                assets.Write($"Monster/anims/{name}_8.smd", ModelFile.Clip(model.Skeleton, CreatureMotions.Fly(model.Skeleton)));
        });
    }

    /// <summary>Whoever is to hold a weapon needs hands.</summary>
    static Func<Sculptor, string, Sculptor> Choose(int number) => hands.ContainsKey(number) ? armed[number % armed.Length] : kinds[number * 5 % kinds.Length];

    static Model Build(Func<Sculptor, string, Sculptor> kind, string skin, float size, (int Right, int Left) hands)
    {
        var model = new Model(new());
        // Glowing or hidden parts are chosen by their place in the file. So the body comes last, and what comes before can be spared.
        foreach (string part in Fiends.Parts.Concat(CreatureShapes.Parts))
            model.Mesh(part);
        kind(new Sculptor(model), skin);
        model = model.Scale(size);
        var numbers = Fiends.Marks(model.Skeleton).ToList();
        if (hands.Right > 0)
            numbers.AddRange([("mano R", hands.Right), ("mano L", hands.Left)]);
        return numbers.Count == 0 ? model : model.Renumber([.. numbers]);
    }

    static Model Arrange(Model model, int number)
    {
        model.DropEmpty();
        if (known.GetValueOrDefault(number).Skin == SPECTRAL)
            return model.Repaint($"piel{SPECTRAL}.jpg", except: Fiends.EYE);
        // The game lays light over the first parts of bosses.
        if (Fiends.Marks(model.Skeleton).Any())
        {
            model.MoveMesh(Fiends.IRON, 0);
            model.MoveMesh($"piel{known[number].Skin:00}.jpg", 0);
        }
        if (lights.TryGetValue(number, out int light))
            model.MoveMesh(Fiends.EYE, Math.Min(light, model.Meshes.Count - 1));
        foreach (int place in spared.GetValueOrDefault(number, []))
        {
            // A speck inside the body.
            var speck = model.Meshes[^1].Corners[..3].Select((corner, i) => corner with { Place = new(i % 2 * 0.3f, 0, 80 + i / 2 * 0.3f) });
            model.Mesh($"nada{place}.jpg").AddRange(speck);
            model.MoveMesh($"nada{place}.jpg", place);
        }
        return model;
    }

    static void Skins(AssetFolder assets, int seed)
    {
        SKColor[] colours =
        [
            new(84, 138, 62), new(140, 46, 40), new(112, 78, 56), new(104, 106, 116), new(150, 164, 186), new(96, 62, 118),
            new(62, 58, 70), new(52, 64, 100), new(150, 108, 58), new(120, 114, 104), new(54, 116, 116), new(150, 84, 88),
        ];
        for (int i = 0; i < SKINS; i++)
        {
            SKColor dark = Palette.Mix(colours[i], SKColors.Black, 0.4f), light = Palette.Mix(colours[i], SKColors.White, 0.25f);
            var skin = (i % 4) switch
            {
                0 => Surfaces.Plaster(colours[i], seed + i),
                1 => Surfaces.Shingles(colours[i], 12, 12, seed + i),
                2 => Surfaces.Foliage(dark, light, 2600, 20, 4, seed + i, upright: true),
                _ => Surfaces.Rock(colours[i], seed + i),
            };
            assets.Paint($"Monster/piel{i:00}.jpg", skin.Times((_, v) => new(new Vector3(1.2f - 0.6f * v), 1)));
        }
        assets.Paint($"Monster/piel{COPPER}.jpg", Surfaces.Shingles(new(250, 142, 84), 12, 12, seed + COPPER).Times((_, v) => new(new Vector3(1.1f - 0.5f * v), 1)));

        void Plain(string name, SKColor top, SKColor bottom) => assets.Paint("Monster/" + name, Picture.Draw(32, 32, canvas => canvas.Fill(new(0, 0, 32, 32), top, bottom)));
        assets.Write($"Monster/piel{SPECTRAL}.jpg", Picture.Paint(128, 128, (u, v) =>
        {
            float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 4, seed, 4) * 2 - 1);
            return new(new Vector3(0.1f, 0.16f, 0.3f) * (0.5f + 1.6f * MathF.Pow(vein, 4)) * (1 - 0.5f * v), 1);
        }).Jpeg());
        // What shines on bosses: veins of light on black.
        foreach (var (name, light) in new (string, Vector3)[] { ("bv01_2", new(0.9f, 0.3f, 0.1f)), ("bv02_2", new(0.7f, 0.2f, 0.08f)), ("bossmap1_R", new(0.8f, 0.3f, 0.1f)), ("serufanarm_R", new(0.15f, 0.4f, 0.8f)) })
        {
            assets.Write($"Monster/{name}.jpg", Picture.Paint(128, 128, (u, v) =>
            {
                float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 5, seed + name[^3], 4) * 2 - 1);
                return new(light * (0.12f + 1.1f * MathF.Pow(vein, 7)), 1);
            }).Jpeg());
        }
        for (int i = 0; i < 3; i++)
            Plain($"nada{i}.jpg", SKColors.Black, SKColors.Black);
        Plain(Fiends.NIGHT, new(24, 22, 30), new(8, 8, 12));
        assets.Paint("Monster/" + Fiends.BONE, Surfaces.Plaster(new(214, 200, 168), seed).Times((_, v) => new(new Vector3(1.05f - 0.5f * v), 1)));
        assets.Paint("Monster/" + Fiends.IRON, Surfaces.Rock(new(92, 92, 104), seed + 2).Times((u, v) => new(new Vector3(0.62f + 0.7f * MathF.Pow(MathF.Sin(u * MathF.Tau * 2) * 0.5f + 0.5f, 4) - 0.25f * v), 1)));
        assets.Paint("Monster/" + Fiends.RAG, Surfaces.Bark(new(96, 58, 52), seed + 3).Times((_, v) => new(new Vector3(1 - 0.5f * v), 1)));
        assets.Paint("Monster/" + Fiends.EYE, Picture.Paint(32, 32, (u, v) =>
        {
            // It goes around the whole ball, so what looks ahead is narrow: an upright pupil in fire.
            float far = new Vector2((u - 0.5f) * 3.4f, v - 0.5f).Length() * 2, pupil = Math.Clamp(1.4f - MathF.Abs(u - 0.5f) * 46, 0, 1);
            return new(Vector3.Clamp(new Vector3(1.15f - 0.5f * far, 0.85f - 0.85f * far, 0.3f - 0.5f * far), Vector3.Zero, Vector3.One) * (1 - 0.85f * pupil), 1);
        }));
        assets.Paint("Monster/" + CreatureShapes.EYE, Picture.Draw(64, 64, canvas =>
        {
            canvas.Clear(new(255, 250, 226));
            // It goes around the whole ball, so what looks ahead is narrow.
            canvas.Scale(0.5f, 1, 32, 32);
            canvas.Dot(new(220, 120, 30), 32, 33, 19);
            canvas.Dot(new(24, 18, 26), 32, 33, 12);
            canvas.Dot(SKColors.White, 26, 26, 5);
        }));
        assets.Paint("Monster/" + CreatureShapes.GLOW, Picture.Paint(64, 64, (_, v) => new Vector4(0.08f, 0.11f, 0.15f, 1) * MathF.Sin(v * MathF.PI)));
        Plain(CreatureShapes.HORN, new(250, 238, 206), new(176, 140, 98));
        Plain(CreatureShapes.CLAW, new(92, 82, 92), new(34, 30, 40));
        Plain(CreatureShapes.BELLY, new(250, 222, 176), new(206, 160, 116));
    }
}
