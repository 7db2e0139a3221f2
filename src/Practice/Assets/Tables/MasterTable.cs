using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>
/// A node of the tree of master skills. It costs one point for each of ten levels; its rank and the skill that it improves stand in
/// the table of skills. The effect is a format with one value, which is what the first level gives.
/// </summary>
public readonly record struct MasterNode(int Skill, int Group, int Rank, int Column, int Needs, float First, string Effect)
{
    const int COLUMNS = 4, RANKS = 9;

    public const int MOST_LEVELS = 10;

    /// <summary>The number by which client and server name the node.</summary>
    public int Place => 1 + (Group * RANKS + Rank - 1) * COLUMNS + Column;

    /// <summary>The arrow that leads down from it when the next one needs it, otherwise none.</summary>
    public int Arrow
    {
        get
        {
            const int DOWN = 3;
            int skill = Skill;
            return MasterTable.Nodes.Any(other => other.Needs == skill) ? DOWN : 0;
        }
    }
}

/// <summary>The tree of the sample world, the same for all classes: protection, magic and blades, blessings and bows.</summary>
public static class MasterTable
{
    const int NODE = 24, TIP = 616, ALL_CLASSES = 127;

    public static IReadOnlyList<MasterNode> Nodes { get; } =
    [
        // skill group rank column needs first effect
        new(300, 0, 1, 0, 0,   1,     "El equipo se gasta un %.2f%% menos."),
        new(301, 0, 1, 1, 0,   8,     "Defensa +%d"),
        new(304, 0, 2, 0, 300, 20,    "Vida +%d"),
        new(305, 0, 2, 1, 0,   0.5f,  "Recuperas un %.2f%% de vida cada poco."),
        new(328, 1, 1, 0, 0,   12,    "Daño +%d"),
        new(379, 1, 1, 1, 0,   15,    "Daño +%d"),
        new(330, 1, 2, 0, 328, 14,    "Daño +%d"),
        new(378, 1, 2, 1, 379, 18,    "Daño +%d"),
        new(414, 2, 1, 0, 0,   12,    "Daño +%d"),
        new(413, 2, 1, 1, 0,   2.5f,  "Cura un %.2f%% más."),
        new(416, 2, 2, 0, 414, 16,    "Daño +%d"),
        new(417, 2, 2, 1, 413, 3,     "Defensa del aliado +%d"),
    ];

    internal static void Make(AssetFolder assets)
    {
        assets.Write("Local/MasterSkillTreeData.bmd", Records(NODE, Node));
        assets.Write("Local/Eng/MasterSkillTooltip_eng.bmd", Records(TIP, Tip));
    }

    /// <summary>From the lowest rank up, so that no node covers the arrow that leads to it. An empty record ends the file.</summary>
    static byte[] Records(int size, Action<byte[], MasterNode> fill)
    {
        var file = new MemoryStream();
        foreach (var node in Nodes.OrderByDescending(node => node.Rank))
        {
            var record = new byte[size];
            fill(record, node);
            file.Write(DataTable.Scramble(record));
        }
        file.Write(DataTable.Scramble(new byte[size]));
        return file.ToArray();
    }

    static void Node(byte[] record, MasterNode node)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(record, (ushort)node.Place);
        record[2] = ALL_CLASSES;
        (record[4], record[5], record[6], record[7]) = ((byte)node.Group, 1, MasterNode.MOST_LEVELS, (byte)node.Arrow);
        BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(8), node.Needs);
        BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(16), node.Skill);
        BinaryPrimitives.WriteSingleLittleEndian(record.AsSpan(20), node.First);
    }

    static void Tip(byte[] record, MasterNode node)
    {
        BinaryPrimitives.WriteInt32LittleEndian(record, node.Skill);
        record[4] = ALL_CLASSES;
        Encoding.UTF8.GetBytes("Rango %d, nivel %d de %d").CopyTo(record, 6);
        Encoding.UTF8.GetBytes(node.Effect).CopyTo(record, 70);
        Encoding.UTF8.GetBytes("Cuesta %d punto").CopyTo(record, 326);
    }
}
