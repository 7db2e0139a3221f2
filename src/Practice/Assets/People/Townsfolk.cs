/*
 * Makes the models of the townspeople, their textures and their movement clips. Make goes through
 * three groups: the names in whole, each a full figure, then the santas, which share one model
 * name, and last parts, whose files hold only some pieces of the body. Dress turns a number into
 * an outfit by taking remainders over the hat and colour lists, so the same number and sex give
 * the same look. Save sews the chosen pieces on one sculptor and writes the model and its texture.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Writes the people of the towns, under the names that the game asks for. Some of them are put together from several files.</summary>
static class Townsfolk
{
    /// <summary>
    /// A name's place in this list picks its texture number, look, seed and stance, so a new name
    /// belongs at the end; put elsewhere, it changes everyone after it.
    /// </summary>
    static readonly string[] whole =
    [
        "NpcClerk", "RuzuvoTrader01", "BloodCastle01", "BloodCastle02", "Sevina01", "DevilNpc01", "MixNpc01", "Tournament01", "Storage01", "Master01", "ElfWizard01",
        "ElfMerchant01", "SnowMerchant01", "SnowWizard01", "SnowSmith01", "Smith01", "Wizard01", "npc_mulyak", "kalnpc", "Elpis", "os", "je", "npcpharmercy1",
        "npcpharmercy2", "Wedding", "devin", "WereQuarrel", "goblinmaster", "seedgoblin", "titus", "gambler_moss", "Lugard", "duprian", "barnert",
        "UnitedMarketPlace_christine", "UnitedMarkedPlace_raul", "UnitedMarkedPlace_julia", "tersia", "bena", "volvo", "NpcSenatus", "silvia", "rhea", "marce",
        "Breeder", "c_mon", "allied", "illusion", "mirazu",
    ];

    static readonly HashSet<string> women = ["Sevina01", "Storage01", "ElfWizard01", "ElfMerchant01", "Elpis", "je", "npcpharmercy2", "Wedding", "UnitedMarketPlace_christine", "UnitedMarkedPlace_julia", "tersia", "bena", "silvia", "rhea", "marce"];

    /// <summary>The game enlarges some of them, so they are made smaller.</summary>
    static readonly Dictionary<string, float> sizes = new() { ["Elpis"] = 0.42f, ["WereQuarrel"] = 0.62f };

    /// <summary>Files that are worn together, and the pieces of the body that each holds.</summary>
    static readonly (string Name, bool Woman, int Look, int[] Pieces)[] parts =
    [
        ("Man01", false, 1, [2]), ("ManHead01", false, 1, [0]), ("ManHead02", false, 5, [0]), ("ManUpper01", false, 1, [1]), ("ManUpper02", false, 8, [1]),
        ("ManGloves01", false, 1, [3]), ("ManGloves02", false, 8, [3]), ("ManBoots01", false, 1, [4]), ("ManBoots02", false, 8, [4]),
        ("Girl01", true, 3, [3]), ("GirlHead01", true, 3, [0]), ("GirlUpper01", true, 3, [1]), ("GirlLower01", true, 3, [2, 4]),
        ("Female01", true, 6, [3]), ("FemaleHead02", true, 6, [0]), ("FemaleUpper02", true, 6, [1]), ("FemaleLower02", true, 6, [2]), ("FemaleBoots02", true, 6, [4]),
    ];

    static readonly SKColor[]
        hair = [new(96, 62, 40), new(226, 178, 92), new(58, 46, 44), new(176, 84, 50), new(206, 204, 210)],
        cloth = [new(54, 78, 118), new(130, 50, 46), new(74, 100, 60), new(150, 108, 54), new(90, 60, 106), new(62, 96, 102), new(124, 84, 62)];

    public static void Make(AssetFolder assets, int seed)
    {
        Parallel.For(0, whole.Length, i =>
        {
            string name = whole[i];
            float size = sizes.GetValueOrDefault(name, 1);
            Save(assets, name, Dress($"vecino{i:00}.jpg", i, women.Contains(name)), [0, 1, 2, 3, 4], seed + i, size);
            // The clip's skeleton is scaled like the mesh; otherwise the bones of a figure made at
            // 0.42 would be moved to full-size places.
            assets.Write($"NPC/anims/{name}_1.smd", ModelFile.Clip(new Model(Body.Skeleton).Scale(size).Skeleton, Stances.Of(name, i)));
        });
        // The game gives each of these a coat of its own.
        for (int i = 1; i <= 8; i++)
        {
            var santa = new Outfit($"xmassanta{i}.jpg", Headgear.Hat, new(240, 240, 246), cloth[(i + 1) % cloth.Length], new(236, 232, 226), Palette.Gold, 0.2f);
            Save(assets, "xmassanta", santa, [0, 1, 2, 3, 4], seed + i);
        }
        assets.Write("NPC/anims/xmassanta_1.smd", ModelFile.Clip(Body.Skeleton, Stances.Of("xmassanta", 4)));
        foreach (var (name, woman, look, pieces) in parts)
        {
            // Files with the same look share one texture name, aldeano1.jpg for instance; their
            // paint agrees because look also fixes the seed and, in this table, the woman flag.
            Save(assets, name, Dress($"aldeano{look}.jpg", look, woman), pieces, seed + look);
            if (name is "Man01" or "Girl01" or "Female01")
                assets.Write($"NPC/anims/{name}_1.smd", ModelFile.Clip(Body.Skeleton, Stances.Of(name, look)));
        }
    }

    static Outfit Dress(string texture, int look, bool woman)
    {
        // For a man, look 9 gives 9 % 5 = 4, the helmet, and the same remainder sets the weight to
        // 0.5; a change in the number of men's hats parts the two. His hair is 27 % 5 = 2 and his
        // main cloth 9 % 7 = 2.
        Headgear[] hats = woman ? [Headgear.Band, Headgear.Hood, Headgear.Crown, Headgear.Hat] : [Headgear.Band, Headgear.Hat, Headgear.Bald, Headgear.Hood, Headgear.Helmet];
        return new(texture, hats[look % hats.Length], hair[look * 3 % hair.Length], cloth[look % cloth.Length], cloth[(look * 3 + 2) % cloth.Length], new(170, 174, 186), look % 5 == 4 ? 0.5f : 0.1f, woman);
    }

    static void Save(AssetFolder assets, string name, Outfit outfit, int[] pieces, int seed, float size = 1)
    {
        // The pieces share this sculptor, so they end up in one model, where Tailor.Sew would give
        // one each.
        var sculptor = new Sculptor(new(Body.Skeleton));
        foreach (int piece in pieces)
            Tailor.Pieces[piece].Sew(sculptor, outfit);
        assets.Write($"NPC/{name}.smd", ModelFile.Model(sculptor.Model.Scale(size)));
        outfit.Paint(assets, "NPC", seed);
    }
}
