using System.Buffers.Binary;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>A master skill of the hero's class. Its place in the tree is counted from 1, four to a rank.</summary>
readonly record struct MasterSkill(int Number, int Place, int Group, int Rank, int Cost, int MaxLevel, int Arrow, int FirstNeed, int SecondNeed, float First)
{
    /// <summary>Stands for "its effect has no value".</summary>
    public const float WITHOUT_VALUE = -1;

    public int Column => (Place - 1) % 4;
}

/// <summary>Formats for rank, level and highest level; for the effect; for the cost.</summary>
readonly record struct MasterTip(string Title, string Effect, string Cost);

// The tree and its texts come from two tables with a record for each skill, which says for which classes it is.
partial class MasterTree
{
    const int MOST_RECORDS = 512;

    static readonly LateFile treeFile = new("MasterSkillTreeData.bmd", "[Master] falta"), tipFile = new("Eng/MasterSkillTooltip_eng.bmd", "[Master] falta");
    static readonly List<MasterSkill> skills = [];
    static readonly Dictionary<int, MasterTip> tips = [];
    static int loadedClass;

    /// <summary>The tree of the hero's class, in the file's order.</summary>
    public static List<MasterSkill> Skills
    {
        get
        {
            if (loadedClass != ClassBit)
                Load(ClassBit);
            return skills;
        }
    }

    public static MasterTip? Tip(int skill) => tips.TryGetValue(skill, out var tip) ? tip : null;

    static int ClassBit => Hero.Class switch
    {
        HeroClass.Wizard => 2,
        HeroClass.Elf => 4,
        HeroClass.Gladiator => 16,
        HeroClass.Lord => 32,
        HeroClass.Summoner => 8,
        HeroClass.Fighter => 64,
        _ => 1,
    };

    /// <summary>While the tree's file is missing it is asked for again.</summary>
    static void Load(int classBit)
    {
        skills.Clear();
        tips.Clear();
        if (treeFile.Read() is not { } tree)
            return;
        loadedClass = classBit;
        ReadRecords(tree, 24, record =>
        {
            if (record.U16LE(0) == 0)
                return false;
            int number = record.I32LE(16);
            if ((record.U16LE(2) & classBit) != 0)
            {
                skills.Add(new(number, record.U16LE(0), record[4], RynGameData.SkillRank(number), record[5], record[6], record[7],
                    record.I32LE(8), record.I32LE(12), BinaryPrimitives.ReadSingleLittleEndian(record[20..])));
            }
            return true;
        });
        ReadRecords(tipFile.Read(), 616, record =>
        {
            if (record.I32LE(0) == 0)
                return false;
            if ((record.U16LE(4) & classBit) != 0)
                tips[record.I32LE(0)] = new(Text(record.Slice(6, 64)), Text(record.Slice(70, 256)), Text(record.Slice(326, 32)));
            return true;
        });
        Changes++;
        Log.Info($"[Master] clase {classBit}: {skills.Count} skills, {tips.Count} textos");
    }

    delegate bool RecordReader(ReadOnlySpan<byte> record);

    /// <summary>Until the reader says that it was the last one.</summary>
    static void ReadRecords(byte[]? file, int size, RecordReader read)
    {
        for (int i = 0; i < MOST_RECORDS && file is not null && (i + 1) * size <= file.Length; i++)
        {
            if (!read(DataTable.Unscrambled(file.AsSpan(i * size, size))))
                return;
        }
    }

    static string Text(ReadOnlySpan<byte> field)
    {
        int end = field.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? field : field[..end]);
    }

    static void ResetFiles()
    {
        skills.Clear();
        tips.Clear();
        loadedClass = 0;
        treeFile.Reset();
        tipFile.Reset();
    }
}
