using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes what people wear: the plain looks of the seven classes, and the armour that can be found.</summary>
static class Wardrobe
{
    static readonly Outfit[] classes =
    [
        //                    head               hair                 main                 second               metal                weight
        new("clase01.jpg", Headgear.Hat,      new(232, 228, 236), new(66, 84, 168),    new(44, 52, 112),    new(150, 160, 190),  0.1f),
        new("clase02.jpg", Headgear.Helmet,   new(122, 78, 44),   new(150, 50, 48),    new(84, 40, 44),     new(172, 180, 196),  0.75f),
        new("clase03.jpg", Headgear.LongHair, new(250, 214, 110), new(92, 160, 76),    new(238, 228, 190),  new(208, 216, 190),  0.2f, Woman: true),
        new("clase04.jpg", Headgear.Spikes,   new(196, 64, 46),   new(52, 50, 66),     new(190, 60, 56),    new(128, 132, 150),  0.45f),
        new("clase05.jpg", Headgear.Crown,    new(70, 58, 76),    new(98, 58, 134),    new(44, 36, 62),     new(150, 140, 172),  0.6f),
        new("clase06.jpg", Headgear.Horns,    new(176, 130, 214), new(150, 70, 130),   new(60, 36, 74),     new(200, 170, 200),  0.1f, Woman: true),
        new("clase07.jpg", Headgear.Band,     new(60, 46, 40),    new(214, 126, 54),   new(108, 50, 40),    new(190, 160, 110),  0.28f),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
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

    static void Save(AssetFolder assets, Outfit outfit, Func<string, string> name, int seed)
    {
        assets.Write("Player/" + outfit.Texture, outfit.Paint(seed).Jpeg(90));
        foreach (var (word, sew) in Tailor.Pieces)
            assets.Write($"Player/{name(word)}.smd", ModelFile.Model(Tailor.Sew(sew, outfit)));
    }
}
