using System.Collections.Frozen;

namespace Orvane;

/// <summary>Knows the recipes of the mix windows, their chances and their price.</summary>
static partial class MixRecipes
{
    public const int JEWEL_CHAOS = 6159, JEWEL_BLESS = 7181, JEWEL_SOUL = 7182, JEWEL_LIFE = 7184, JEWEL_CREATION = 7190, JEWEL_GUARDIAN = 7199,
        JEWEL_HARMONY = 7210, PACKED_BLESS = 6174, PACKED_SOUL = 6175, HORN_OF_FENRIR = 6693, HORN_OF_UNIRIA = 6658, CHARM = 7221, CHAOS_CHARM = 7264,
        QEL_LUCKY_CHARM = 6288, QEL_JEWEL_OF_LUCK = 7368;

    const int JewelOfLuckMax = 4, VipBonus = 8, LuckyCharmBonus = 3, GOBLIN = 238, PUMPKINS = 467;
    public const float JewelOfLuckBonus = 2.5f;

    /// <summary>What a source asks of an item.</summary>
    [Flags]
    public enum Mark { None = 0, Excellent = 1, Add380 = 2, Set = 4, Harmony = 8, Socket = 16 }

    /// <summary>Their durability is how many there are.</summary>
    public static readonly FrozenSet<int> SrvStackableTypes =
    [
        .. TypeCodes("13/32-34, 14/0-8, 14/21, 14/29, 14/35-40, 14/46-50, 14/85-87, 14/90, 14/101"),
    ];

    /// <summary>Which window is open: 0 to 2 the goblin's, others those of single NPCs.</summary>
    public static int MixType { get; private set; }
    public static int MixNpc { get; private set; } = GOBLIN;

    /// <summary>Percent that a won event adds.</summary>
    public static int CrywolfBenefit { get; private set; }

    /// <summary>Each kind of mix window, the NPC that opens it, and its box as item moves name it.</summary>
    public static readonly (int Type, int Npc, int Storage, string Title)[] Windows =
    [
        (0,  GOBLIN, 3,  "Chaos Machine"),
        (0,  710,    3,  "Chaos Machine"),
        (0,  711,    3,  "Chaos Machine"),
        (4,  226,    5,  "Resurrect Spirit"),
        (5,  369,    7,  "Refine"),
        (6,  370,    8,  "Restore"),
        (7,  368,    6,  "Refine"),
        (8,  375,    9,  "Chaos Card Combination"),
        (9,  450,    10, "Spirit of Cherry Blossoms"),
        (10, 452,    11, "Extraction"),
        (11, 452,    12, "Assembly"),
        (12, 453,    13, "Mount Seed Sphere"),
        (13, 453,    14, "Remove Seed Sphere"),
    ];

    /// <summary>The title of the open window; the goblin's for all that have none of their own.</summary>
    public static string MixTitle => Array.Find(Windows, window => window.Type == MixType).Title ?? Windows[0].Title;

    /// <summary>Item moves name a box, open or not.</summary>
    public static bool IsBox(int storage) => Array.Exists(Windows, window => window.Storage == storage);

    /// <summary>The open box, as item moves name it.</summary>
    public static int MixStorage => Array.Find(Windows, window => window.Type == MixType) is { Storage: > 0 and var storage } ? storage : Windows[0].Storage;

    public static void SetMixType(int type, int npc) => (MixType, MixNpc) = (type, npc);

    public static void Reset() => (MixType, MixNpc, CrywolfBenefit) = (0, GOBLIN, 0);

    /// <summary>"12/0-2, 13/30" gives the type codes of items 0 to 2 of group 12 and of one of group 13.</summary>
    static IEnumerable<int> TypeCodes(string text) => text.Split(", ").SelectMany(entry =>
    {
        int slash = entry.IndexOf('/'), group = TableText.Int(entry[..slash]);
        return TableText.Numbers(entry[(slash + 1)..]).Select(number => (int)new ItemCode(group, number));
    });
}
