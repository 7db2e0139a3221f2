namespace Orvane;

/// <summary>
/// What a character visibly wears. A copy shares the level arrays with its original: whoever changes one puts a new array in its place.
/// </summary>
partial struct RynAppearance
{
    public const int MountNone = 0, MountUniria = 1, MountDinorant = 2, MountDarkHorse = 3, MountFenrir = 4;

    // One bit for each piece that is excellent or ancient.
    public static readonly int[] PieceExcBit = [0x80, 0x40, 0x20, 0x10, 0x08];
    public static readonly int[] WeaponExcBit = [4, 2];

    public int ServerClass;

    /// <summary>Item type codes, -1 for none.</summary>
    public int Weapon0, Weapon1, Helm, Armor, Pants, Gloves, Boots, Wing;

    /// <summary>How much the two weapons and five pieces glow, 0 to 7.</summary>
    public int[] Levels;

    /// <summary>Their item levels, -1 where unknown; null when all are.</summary>
    public int[]? RealLevels;

    public int ExcMask, AncMask;
    public bool FullAncient;
    public int Mount;
    /// <summary>0, 1, 2 or 4.</summary>
    public int FenrirColor;
    /// <summary>-1, or item 0 or 1 of group 13.</summary>
    public int Helper;
    /// <summary>-1, or an item of group 13.</summary>
    public int Pet;
    /// <summary>The raven is carried in place of a second weapon.</summary>
    public bool DarkRaven;
    /// <summary>The look of an event's guards.</summary>
    public bool CcGuard;

    public static RynAppearance Empty(int serverClass) => new()
    {
        ServerClass = serverClass,
        Weapon0 = -1, Weapon1 = -1, Helm = -1, Armor = -1, Pants = -1, Gloves = -1, Boots = -1, Wing = -1,
        Levels = new int[7],
        Helper = -1,
        Pet = -1,
    };

    /// <summary>A bow or a crossbow. Ammunition counts in the right hand, where it is never without one.</summary>
    public readonly bool HasBow => IsArchery(Weapon0) || IsArchery(Weapon1) && Weapon1 is not (ItemModelTable.MODEL_BOLT or ItemModelTable.MODEL_ARROWS);

    static bool IsArchery(int item) => item is >= ItemOptions.BOW and < ItemOptions.STAFF;

    /// <summary>The bit of a piece in the masks; slots 0 and 1 are the weapons, 2 to 6 helm to boots.</summary>
    public static int SlotBit(int slot) => slot < 2 ? WeaponExcBit[slot] : PieceExcBit[slot - 2];

    /// <summary>The true level of a piece where it is known, else the lowest one that glows so.</summary>
    public readonly int ItemLevel(int slot)
    {
        if (RealLevels is { } real && slot >= 0 && slot < real.Length && real[slot] >= 0)
            return real[slot];
        return Levels is { } glow && slot >= 0 && slot < glow.Length ? ItemGlow.LevelConvert(glow[slot]) : 0;
    }

    /// <summary>Two equal looks have equal texts.</summary>
    public readonly string Signature()
    {
        string levels = string.Join(',', Levels ?? []) + (RealLevels is { } real ? "|r" + string.Join(',', real) : "");
        return $"{ServerClass}|{Weapon0}|{Weapon1}|{Helm}|{Armor}|{Pants}|{Gloves}|{Boots}|{Wing}|{levels}|{ExcMask}|{AncMask}|{(FullAncient ? 1 : 0)}|{Mount}|{FenrirColor}|{Helper}|{Pet}|{DarkRaven}";
    }

    /// <summary>For the log.</summary>
    public readonly string Describe() =>
        $"clase {ServerClass} | arma {Name(Weapon0)} / {Name(Weapon1)} | casco {Name(Helm)} armadura {Name(Armor)} pantalón {Name(Pants)} guantes {Name(Gloves)} botas {Name(Boots)} | alas {Name(Wing)}";

    static string Name(int code) => code < 0 ? "-" : ItemModelTable.FileOf(code) ?? "#" + code;
}
