using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes the monsters: a few kinds of creature in many colours, under the numbers that the game asks for.</summary>
static class Bestiary
{
    const int COUNT = 218, LAST = 445, SKINS = 12;

    static readonly Func<Sculptor, string, Sculptor>[] kinds = [CreatureShapes.Brute, CreatureShapes.Slime, CreatureShapes.Hound, CreatureShapes.Ghost, CreatureShapes.Spider, CreatureShapes.Bat, CreatureShapes.Drake, CreatureShapes.Golem];

    /// <summary>The kinds that are not left to chance, first the beginners' monsters. The game draws some of them at half their size.</summary>
    static readonly Dictionary<int, (Func<Sculptor, string, Sculptor> Kind, int Skin, float Size)> known = new()
    {
        [1] = (CreatureShapes.Brute, 2, 1),
        [2] = (CreatureShapes.Brute, 5, 1),
        [3] = (CreatureShapes.Slime, 0, 1.8f),
        [4] = (CreatureShapes.Ghost, 4, 1),
        [5] = (CreatureShapes.Brute, 8, 1),
        [6] = (CreatureShapes.Golem, 3, 0.8f),
        [7] = (CreatureShapes.Hound, 6, 1),
        [8] = (CreatureShapes.Bat, 5, 1),
        [9] = (CreatureShapes.Drake, 1, 1),
        [10] = (CreatureShapes.Spider, 7, 2),
        // What bars the way in the fortress.
        [184] = (CreatureShapes.Gate, 3, 1),
        [185] = (CreatureShapes.Gate, 9, 1),
        [187] = (CreatureShapes.Statue, 3, 1),
        [188] = (CreatureShapes.Statue, 9, 1),
    };

    /// <summary>The bones that hold the weapons of some monsters, right and left: the game finds them by their numbers.</summary>
    static readonly Dictionary<int, (int Right, int Left)> hands = new() { [1] = (42, 33), [2] = (19, 14), [5] = (41, 32), [6] = (41, 32) };

    public static void Make(AssetFolder assets, int seed)
    {
        Skins(assets, seed);
        Parallel.ForEach(Enumerable.Range(1, COUNT).Append(LAST), number =>
        {
            var (kind, skin, size) = known.GetValueOrDefault(number, (kinds[number * 5 % kinds.Length], number * 7 % SKINS, 1));
            var model = Build(kind, $"piel{skin:00}.jpg", size, hands.GetValueOrDefault(number));
            string name = $"Monster{number:00}";
            assets.Write($"Monster/{name}.smd", ModelFile.Model(model));
            foreach (var (suffix, frames) in CreatureMotions.All(model.Skeleton))
                assets.Write($"Monster/anims/{name}_{suffix}.smd", ModelFile.Clip(model.Skeleton, frames));
        });
    }

    static Model Build(Func<Sculptor, string, Sculptor> kind, string skin, float size, (int Right, int Left) hands)
    {
        var model = new Model(new());
        // Glowing or hidden parts are chosen by their place in the file. So the body comes last, and what comes before can be spared.
        foreach (string part in CreatureShapes.Parts)
            model.Mesh(part);
        kind(new Sculptor(model), skin);
        model = model.Scale(size);
        return hands.Right == 0 ? model : model.Renumber(("mano R", hands.Right), ("mano L", hands.Left));
    }

    static void Skins(AssetFolder assets, int seed)
    {
        SKColor[] colours =
        [
            new(110, 190, 96), new(206, 84, 70), new(158, 108, 74), new(120, 128, 150), new(170, 190, 226), new(146, 96, 170),
            new(88, 84, 112), new(74, 92, 140), new(214, 160, 84), new(150, 146, 138), new(86, 170, 176), new(226, 128, 168),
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

        void Plain(string name, SKColor top, SKColor bottom) => assets.Paint("Monster/" + name, Picture.Draw(32, 32, canvas => canvas.Fill(new(0, 0, 32, 32), top, bottom)));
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
