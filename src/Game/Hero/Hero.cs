namespace Orvane;

/// <summary>A skill that the hero has learned; the index is the server's place for it.</summary>
readonly record struct SkillEntry(int Index, int Number, int Level);

/// <summary>What the server told about the hero: everybody reads it, only the files of this class write it.</summary>
static partial class Hero
{
    public static int Hp { get; private set; }
    public static int MaxHp { get; private set; } = 1;
    public static int Mp { get; private set; }
    public static int MaxMp { get; private set; } = 1;
    /// <summary>Stamina.</summary>
    public static int Ag { get; private set; }
    public static int MaxAg { get; private set; } = 1;
    /// <summary>Shield.</summary>
    public static int Sd { get; private set; }
    public static int MaxSd { get; private set; } = 1;

    public static int Level { get; private set; }
    public static int Points { get; private set; }
    public static int Str { get; private set; }
    public static int Agi { get; private set; }
    public static int Vit { get; private set; }
    public static int Ene { get; private set; }
    public static int Cmd { get; private set; }
    /// <summary>-1 until the server has told.</summary>
    public static int Resets { get; private set; } = -1;
    public static int AttackSpeed { get; private set; }
    public static int MagicSpeed { get; private set; }

    public static long Money { get; private set; }
    public static long VaultMoney { get; private set; }

    public static List<SkillEntry> Skills { get; } = [];

    /// <summary>What has to be looked after in each frame.</summary>
    public static void Step()
    {
        StepPendingBuff();
        StepMaxima();
    }

    public static void Reset()
    {
        Hp = Mp = Ag = Sd = 0;
        MaxHp = MaxMp = MaxAg = MaxSd = 1;
        Level = Points = Str = Agi = Vit = Ene = Cmd = AttackSpeed = MagicSpeed = 0;
        Resets = -1;
        Money = VaultMoney = 0;
        Skills.Clear();
    }

    static int AtLeast1(int value) => Math.Max(1, value);
}
