using System.Collections.Frozen;

namespace Orvane;

/// <summary>Which model an item has, by its type code: 512 times the group, plus the number.</summary>
static partial class ItemModelTable
{
    public readonly record struct Entry(string Folder, string File)
    {
        /// <summary>The full path of the model.</summary>
        public string Path => CharacterModelFactory.ModelPath(Folder, File);
    }

    public const int
        MODEL_BOW = 2048, MODEL_BOLT = 2055, MODEL_CROSSBOW = 2056, MODEL_ARROWS = 2063, MODEL_STAFF = 2560, MODEL_SHIELD = 3072,
        MODEL_HELM = 3584, MODEL_WING = 6144, MODEL_CAPE_OF_OVERRULE = 6194;

    const string PLAYER_FOLDER = "Data/Player/";

    public static readonly FrozenDictionary<int, Entry> Items = Groups
        .SelectMany(group => TableText.Rows(group.Rows).Select(row => (Code: (int)new ItemCode(group.Group, row.Number), new Entry(group.Folder, row.Value))))
        .Concat(Armour())
        .ToFrozenDictionary(row => row.Item1, row => row.Item2);

    /// <summary>What some classes wear in place of the ordinary model, by the name of a set and the place in it.</summary>
    public static readonly FrozenDictionary<(string Set, int Place), Entry> ClassVariants = Variants()
        .ToFrozenDictionary(row => (row.Set, row.Place), row => new Entry(PLAYER_FOLDER, row.File));

    /// <summary>The name of the model's file without folder and ending; null for an unknown item.</summary>
    public static string? FileOf(int code) => Items.TryGetValue(code, out var entry) ? entry.File : null;

    static IEnumerable<(int Code, Entry)> Armour()
    {
        (int Group, string Piece, int[] Without)[] pieces =
        [
            (7, "Helm", [15, 20, 23, 32, 37, 47, 48, 71]),
            (8, "Armor", []),
            (9, "Pant", []),
            (10, "Glove", [59, 60, 61, 72, 73]),
            (11, "Boot", []),
        ];
        foreach (var (group, piece, without) in pieces)
        {
            foreach (int number in Enumerable.Range(0, 74).Except(Enumerable.Range(54, 5)).Except(without))
            {
                string folder = number is >= 62 and <= 72 ? $"Data/Player/LuckyItem/{number}/" : PLAYER_FOLDER;
                yield return (new ItemCode(group, number), new(folder, ArmourFile(piece, number)));
            }
        }
    }

    static string ArmourFile(string piece, int number) => number switch
    {
        18 when piece == "Pant" => "t_PantMale19",
        19 => piece + "MaleTest20",
        >= 10 and <= 14 => $"{piece}Elf{number - 9:00}",
        >= 29 and <= 33 => $"HDK_{piece}Male{number - 28:00}",
        >= 34 and <= 38 => $"CW_{piece}Male{number - 33:00}",
        >= 62 and <= 72 => $"new_{piece}{number - 61:00}",
        _ => $"{piece}Male{number + 1:00}",
    };

    static IEnumerable<(string Set, int Place, string File)> Variants()
    {
        // The sets overlap: each is a window on one long row of files.
        string[] files = [.. TableText.Rows(
            "0-1:HelmElfC01+ 2-3:ArmorElfC01+ 4-5:PantElfC01+ 6-7:GloveElfC01+ 8-9:BootElfC01+ 10-13:HelmMonk01+ 14-17:ArmorMonk01+ " +
            "18-21:PantMonk01+ 22-25:BootMonk01+ 26-32:HelmClass01+ 33-35:HelmClass201+").Select(row => row.Value)];
        (string Set, int Start)[] sets =
        [
            ("MODEL_HELM2", 0), ("MODEL_ARMOR2", 2), ("MODEL_PANTS2", 4), ("MODEL_GLOVES2", 6), ("MODEL_BOOTS2", 8),
            ("MODEL_HELM_MONK", 10), ("MODEL_ARMOR_MONK", 14), ("MODEL_PANTS_MONK", 18), ("MODEL_BOOTS_MONK", 22),
        ];
        foreach (var (set, start) in sets)
        {
            for (int place = 0; place < 16 && start + place < files.Length; place++)
                yield return (set, place, files[start + place]);
        }
        foreach (int place in (int[])[0, 5, 6, 8, 9])
            yield return ("MODEL_MASK_HELM", place, $"MaskHelmMale{place + 1:00}");
    }
}
