/*
 * Writes model files into the asset folder through Make, in three rounds that share no state.
 * Creatures from the first table are shaped on an empty skeleton, scaled, and written with four
 * numbered clips. Then come three ranks of Tailor.Dead, and last the outfits sewn on the body
 * skeleton, which also paint their pictures. The last two rounds write no clips here.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes mounts and pets, and the few figures that the game keeps beside its skills.</summary>
static class Companions
{
    /// <summary>
    /// Folder and Name become the file path, so each pair must be unique. Size is applied after
    /// shaping: at 0.3 a Steed's seat of about 110 units comes down to 33.
    /// </summary>
    static readonly (string Folder, string Name, float Size, Func<Sculptor, Sculptor> Shape)[] animals =
    [
        ("Skill", "Rider01", 1, s => CreatureShapes.Steed(s, "piel04.jpg", "piel11.jpg", wolf: false, winged: false)),
        ("Skill", "Rider02", 1, s => CreatureShapes.Steed(s, "piel01.jpg", "piel08.jpg", wolf: false, winged: true)),
        ("Skill", "DarkHorse", 1, s => CreatureShapes.Steed(s, "piel06.jpg", "piel01.jpg", wolf: false, winged: false)),
        ("Skill", "fenril_black", 1, s => CreatureShapes.Steed(s, "piel06.jpg", "piel03.jpg", wolf: true, winged: false)),
        ("Skill", "fenril_blue", 1, s => CreatureShapes.Steed(s, "piel10.jpg", "piel04.jpg", wolf: true, winged: false)),
        ("Skill", "fenril_red", 1, s => CreatureShapes.Steed(s, "piel02.jpg", "piel01.jpg", wolf: true, winged: false)),
        ("Skill", "fenril_gold", 1, s => CreatureShapes.Steed(s, "piel08.jpg", "piel04.jpg", wolf: true, winged: false)),
        ("Skill", "darkspirit", 1, s => CreatureShapes.Bat(s, "piel06.jpg")),
        ("Skill", "Ball01", 1, CreatureShapes.Football),
        ("Player", "Helper01", 1, s => CreatureShapes.Fairy(s, "piel04.jpg")),
        ("Player", "Helper02", 1, s => CreatureShapes.Fairy(s, "piel01.jpg")),
        ("Player", "Helper03", 0.3f, s => CreatureShapes.Steed(s, "piel04.jpg", "piel11.jpg", wolf: false, winged: false)),
        ("Player", "Helper04", 0.3f, s => CreatureShapes.Steed(s, "piel01.jpg", "piel08.jpg", wolf: false, winged: true)),
        ("Item", "PandaPet", 0.45f, s => CreatureShapes.Brute(s, "piel04.jpg")),
        ("Item", "skeletonpet", 1, s => Fiends.Skeleton(s, "piel01.jpg")),
        ("Item/partCharge4", "demon", 2, s => CreatureShapes.Bat(s, "piel01.jpg")),
        ("Item/partCharge4", "maria", 1, s => CreatureShapes.Fairy(s, "piel11.jpg")),
        ("Item/xmas", "xmas_deer", 0.7f, s => CreatureShapes.Hound(s, "piel02.jpg")),
        ("Item/partcharge7", "pet_unicorn", 0.5f, s => CreatureShapes.Steed(s, "piel04.jpg", "piel11.jpg", wolf: false, winged: false)),
    ];

    /// <summary>
    /// Must stand above figures: static fields are initialised in the order of the text, and
    /// figures would otherwise copy empty colours.
    /// </summary>
    static readonly SKColor night = new(54, 50, 70), silver = new(190, 196, 210);

    /// <summary>Whole figures that move like players.</summary>
    static readonly (string Path, Outfit Outfit)[] figures =
    [
        ("Skill/unitedsoldier", new("soldado.jpg", Headgear.Helmet, night, Palette.Sky, silver, silver, 0.8f)),
        ("Skill/illusionist", new("ilusionista.jpg", Headgear.Hood, night, new(120, 70, 150), night, silver, 0.1f)),
        ("Player/Angel", new("angel.jpg", Headgear.Crown, Palette.Gold, SKColors.White, Palette.Gold, silver, 0.7f)),
    ];

    /// <summary>
    /// The seed reaches only the painting of the outfits.
    /// </summary>
    public static void Make(AssetFolder assets, int seed)
    {
        foreach (var (folder, name, size, shape) in animals)
        {
            // A fresh skeleton for each animal, because the shapes add bones of the same names.
            var model = new Model(new());
            // The returned sculptor is dropped; the shape has worked on this model itself.
            shape(new(model));
            // Scaled before anything is written, so that model and clips use the same skeleton.
            model = model.Scale(size);
            assets.Write($"{folder}/{name}.smd", ModelFile.Model(model));
            foreach (var (number, frames) in CreatureMotions.Companion(model.Skeleton))
                assets.Write($"{folder}/anims/{name}_{number}.smd", ModelFile.Clip(model.Skeleton, frames));
        }

        for (int rank = 1; rank <= 3; rank++)
            assets.Write($"Skill/Skeleton0{rank}.smd", ModelFile.Model(Tailor.Dead(rank)));
        foreach (var (path, outfit) in figures)
        {
            var sculptor = new Sculptor(new(Body.Skeleton));
            // All pieces go into one sculptor and so into one file.
            foreach (var (_, sew) in Tailor.Pieces)
                sew(sculptor, outfit);
            assets.Write(path + ".smd", ModelFile.Model(sculptor.Model));
            // The pictures go beside the model: "Skill/illusionist" gives "Skill".
            outfit.Paint(assets, Path.GetDirectoryName(path)!, seed);
        }
    }
}
