namespace Orvane;

/// <summary>The tree of master skills.</summary>
static partial class MasterTreeUI
{
    public static int Points { get; private set; }

    /// <summary>What the tree adds to the damage of a skill.</summary>
    public static int FlatBonus(int skill) => 0;

    /// <summary>Two packets tell the free points, each at its own place; it may be cut before them.</summary>
    public static void OnPoints(ReadOnlySpan<byte> packet, int at)
    {
        if (packet.Length >= at + 2)
            Points = packet.U16LE(at);
    }

    public static void OnSkillUp(ReadOnlySpan<byte> packet) { }
    public static void OnList(ReadOnlySpan<byte> packet) { }

    public static void Reset() => Points = 0;
}
