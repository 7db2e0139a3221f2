namespace Orvane;

/// <summary>The tree of master skills.</summary>
static partial class MasterTreeUI
{
    public static int Points { get; set; }

    public static void OnSkillUp(ReadOnlySpan<byte> packet) { }
    public static void OnList(ReadOnlySpan<byte> packet) { }

    public static void Reset() => Points = 0;
}
