using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes what people wear: the plain looks of the seven classes, and the armour that can be found.</summary>
static class Wardrobe
{
    /// <summary>Cloth for those who begin; armour is better than that.</summary>
    static readonly Outfit[] classes =
    [
        //                    head               hair                 main                 second               metal                weight
        new("clase01.jpg", Headgear.Hat,      new(232, 228, 236), new(66, 84, 168),    new(44, 52, 112),    new(150, 160, 190),  0.1f),
        new("clase02.jpg", Headgear.Band,     new(122, 78, 44),   new(142, 92, 66),    new(104, 44, 42),    new(172, 180, 196),  0.22f),
        new("clase03.jpg", Headgear.LongHair, new(250, 214, 110), new(92, 160, 76),    new(238, 228, 190),  new(208, 216, 190),  0.2f, Woman: true),
        new("clase04.jpg", Headgear.Spikes,   new(196, 64, 46),   new(52, 50, 66),     new(190, 60, 56),    new(128, 132, 150),  0.22f),
        new("clase05.jpg", Headgear.Crown,    new(70, 58, 76),    new(98, 58, 134),    new(44, 36, 62),     new(150, 140, 172),  0.25f),
        new("clase06.jpg", Headgear.Horns,    new(176, 130, 214), new(150, 70, 130),   new(60, 36, 74),     new(200, 170, 200),  0.1f, Woman: true),
        new("clase07.jpg", Headgear.Band,     new(60, 46, 40),    new(214, 126, 54),   new(108, 50, 40),    new(190, 160, 110),  0.22f),
    ];

    /// <summary>What heroes begin with, and what the people of the practice world wear.</summary>
    static readonly string[] seenMost = [.. classes.Select(look => look.Texture), "armadura01.jpg", "armadura02.jpg", "armadura03.jpg"];

    /// <summary>Armour by its number in the game's item table: the folder, and the file name with the piece's word in place of "*".</summary>
    static readonly (int First, int Last, string Folder, Func<int, string> Name)[] armour =
    [
        (0, 9, "Player", n => $"*Male{n + 1:00}"),
        (10, 14, "Player", n => $"*Elf{n - 9:00}"),
        (15, 18, "Player", n => $"*Male{n + 1}"),
        (19, 19, "Player", _ => "*MaleTest20"),
        (20, 28, "Player", n => $"*Male{n + 1}"),
        (29, 33, "Player", n => $"HDK_*Male{n - 28:00}"),
        (34, 38, "Player", n => $"CW_*Male{n - 33:00}"),
        (39, 53, "Player", n => $"*Male{n + 1}"),
        (59, 61, "Player", n => $"*Male{n + 1}"),
        (62, 72, "Player/LuckyItem/#", n => $"new_*{n - 61:00}"),
        (73, 73, "Player", _ => "*Male74"),
        // Some classes wear their own cut of a set.
        (80, 81, "Player", n => $"*ElfC{n - 79:00}"),
        (82, 85, "Player", n => $"*Monk{n - 81:00}"),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        assets.Paint("Player/" + Outfit.HOLLOW, Picture.Paint(8, 8, (_, _) => new SKColor(40, 36, 48).ToVector()));
        Parallel.ForEach(armour.SelectMany(row => Enumerable.Range(row.First, row.Last - row.First + 1).Select(n => (row, n))), set =>
        {
            var (row, n) = set;
            Save(assets, Armour(n), word => row.Name(n).Replace("*", word), seed + n, row.Folder.Replace("#", $"{n}"));
        });
        assets.Write("Player/t_PantMale19.smd", ModelFile.Model(Tailor.Sew(Tailor.Pieces[2].Sew, Armour(18))));
        foreach (int n in new[] { 0, 5, 6, 8, 9 })
            assets.Write($"Player/MaskHelmMale{n + 1:00}.smd", ModelFile.Model(Tailor.Sew(Tailor.Pieces[0].Sew, Armour(n) with { Headgear = Headgear.Hood })));

        Parallel.For(0, classes.Length * 3, i =>
        {
            var look = classes[i % classes.Length];
            int rank = i / classes.Length;
            // Higher ranks wear more metal and more gold.
            if (rank > 0)
                look = look with { Texture = $"clase{rank + 1}{i % 7 + 1:00}.jpg", Weight = MathF.Min(look.Weight + 0.2f * rank, 1), Metal = Palette.Mix(look.Metal, rank == 1 ? Palette.Sky : Palette.Gold, 0.35f) };
            string suffix = $"{(rank > 0 ? $"{rank + 1}" : "")}{i % 7 + 1:00}";
            Save(assets, look, word => $"{word}Class{suffix}", seed + i);
        });
    }

    static Outfit Armour(int number)
    {
        // What one begins with is undyed linen and old leather.
        if (number == 0)
            return new("armadura00.jpg", Headgear.Hood, new(112, 78, 52), new(176, 158, 124), new(112, 84, 56), new(120, 96, 70), 0.1f) { IsItem = true };

        Headgear[] heads = [Headgear.Helmet, Headgear.Horns, Headgear.Hat, Headgear.Hood, Headgear.Crown, Headgear.Band];
        // Deep colours in pairs that stand apart: light lies on them from level 7 on.
        (SKColor Main, SKColor Second)[] colours =
        [
            (new(98, 58, 34), new(178, 146, 92)), (new(126, 26, 30), new(44, 42, 54)), (new(34, 56, 116), new(186, 190, 206)),
            (new(66, 38, 98), new(190, 150, 70)), (new(84, 90, 104), new(142, 32, 36)), (new(38, 78, 46), new(172, 134, 80)),
            (new(26, 80, 90), new(196, 182, 150)), (new(134, 82, 28), new(30, 54, 98)), (new(42, 44, 56), new(156, 30, 38)),
        ];
        var (main, second) = colours[number * 4 % colours.Length];
        // Every third set is cloth, and all grow heavier and brighter with their number.
        float weight = number % 3 == 2 ? 0.1f : MathF.Min(0.4f + number * 0.02f, 1);
        var metal = Palette.Mix(Palette.Mix(new(116, 122, 140), main, 0.5f), Palette.Gold, number / 200f);
        return new($"armadura{number:00}.jpg", heads[number * 5 % heads.Length], new(112, 78, 52), main, second, metal, weight, Woman: number is >= 10 and <= 14 or 80 or 81) { IsItem = true };
    }

    static void Save(AssetFolder assets, Outfit outfit, Func<string, string> name, int seed, string folder = "Player")
    {
        outfit.Paint(assets, "Player", seed, seenMost.Contains(outfit.Texture));
        foreach (var (word, sew) in Tailor.Pieces)
            assets.Write($"{folder}/{name(word)}.smd", ModelFile.Model(Tailor.Sew(sew, outfit)));
    }
}
