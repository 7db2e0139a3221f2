namespace Orvane;

/// <summary>The quests of both quest systems.</summary>
static partial class QuestUI
{
    /// <summary>Packets of the newer quest system.</summary>
    public static void Route(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
