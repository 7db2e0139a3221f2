using System.Buffers.Binary;

namespace Orvane;

/// <summary>What the hero has reached in a master skill, and what it gives now and at the next level.</summary>
readonly record struct MasterProgress(int Level, float Value, float Next);

/// <summary>The tree of master skills: what the server told about it, and which skills can be raised.</summary>
static partial class MasterTree
{
    const int UNKNOWN = -1, ENOUGH_FOR_NEXT = 10;

    /// <summary>Those that add their value to the damage of the skill which they replace.</summary>
    static readonly HashSet<int> flatDamage =
    [
        326, 327, 328, 329, 330, 331, 336, 337, 378, 379, 381, 382, 384, 385, 387, 388, 389, 414, 416, 424, 455,
        456, 479, 480, 481, 482, 483, 484, 486, 487, 489, 490, 508, 509, 512, 518, 551, 552, 558, 559, 560,
    ];

    static readonly Dictionary<int, MasterProgress> progress = [];

    /// <summary>-1 until the server has told.</summary>
    public static int Points { get; private set; } = UNKNOWN;

    /// <summary>Grows with all that the server tells: what shows it is made anew only then.</summary>
    public static int Changes { get; private set; }

    public static MasterProgress Progress(int skill) => progress.GetValueOrDefault(skill);

    /// <summary>What the tree adds to the damage of a skill: its own share and those of the skills that it replaces.</summary>
    public static int FlatBonus(int skill)
    {
        const int MOST_STEPS = 8;
        int sum = 0;
        for (int step = 0; step < MOST_STEPS; step++)
        {
            if (flatDamage.Contains(skill))
                sum += (int)Progress(skill).Value;
            int replaced = SkillIds.Next(skill);
            if (replaced == skill)
                break;
            skill = replaced;
        }
        return sum;
    }

    public static bool IsUsable(in MasterSkill skill) => HasNeeded(skill) && HasRank(skill) && KnowsBase(skill);

    /// <summary>Asks the server for one more level.</summary>
    public static void Raise(in MasterSkill skill)
    {
        if (!Payment.MustWait())
            Payment.Send(Request.Of(0xF3, 0x52).Short(skill.Number), new Reply(0xF3, 0x52));
    }

    /// <summary>Two packets tell the free points, each at its own place; it may be cut before them.</summary>
    public static void OnPoints(ReadOnlySpan<byte> packet, int at)
    {
        if (packet.Length < at + 2)
            return;
        Points = packet.U16LE(at);
        Changes++;
    }

    public static void OnSkillUp(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 28)
            return;
        if (packet[4] == 0)
        {
            Status.Show("No se pudo subir la skill master.");
            return;
        }
        int skill = packet.U16LE(12);
        progress[skill] = new(packet[16], Single(packet, 20), Single(packet, 24));
        OnPoints(packet, 6);
        Status.Show($"{RynGameData.SkillName(skill)}: nivel {packet[16]}");
    }

    /// <summary>All skills with a level. They are named by their place in the tree.</summary>
    public static void OnList(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 12, ENTRY = 12;
        if (packet.Length < HEAD)
            return;
        progress.Clear();
        uint count = packet.U32LE(8);
        for (int i = 0, at = HEAD; i < count && at + ENTRY <= packet.Length; i++, at += ENTRY)
        {
            int place = packet[at];
            if (Skills.Find(skill => skill.Place == place) is { Number: > 0 } skill)
                progress[skill.Number] = new(packet[at + 1], Single(packet, at + 4), Single(packet, at + 8));
        }
        Changes++;
        Engine.Log.Info($"[Master] lista: {progress.Count} skills con nivel");
    }

    /// <summary>The first need that is no master skill ends the list.</summary>
    static bool HasNeeded(in MasterSkill skill)
    {
        foreach (int needed in (ReadOnlySpan<int>)[skill.FirstNeed, skill.SecondNeed])
        {
            if (needed is < 300 or > 608)
                return true;
            if (Progress(needed).Level < ENOUGH_FOR_NEXT)
                return false;
        }
        return true;
    }

    /// <summary>Any skill of the rank above will do.</summary>
    static bool HasRank(in MasterSkill skill)
    {
        if (skill.Rank < 2)
            return true;
        foreach (var other in Skills)
        {
            if (other.Group == skill.Group && other.Rank == skill.Rank - 1 && Progress(other.Number).Level >= ENOUGH_FOR_NEXT)
                return true;
        }
        return false;
    }

    static bool KnowsBase(in MasterSkill skill)
    {
        const int PASSIVE = 4;
        int root = RynGameData.SkillBrand(skill.Number);
        if (Progress(skill.Number).Level > 0 || root == 0 || RynGameData.SkillUseType(root) == PASSIVE)
            return true;
        foreach (var known in Hero.Skills)
        {
            if (known.Number == root)
                return true;
        }
        return false;
    }

    static float Single(ReadOnlySpan<byte> packet, int at) => BinaryPrimitives.ReadSingleLittleEndian(packet[at..]);

    static void ForgetHero()
    {
        progress.Clear();
        Points = UNKNOWN;
        Changes++;
    }

    public static void Reset()
    {
        ForgetHero();
        ResetFiles();
    }
}
