namespace Orvane;

/// <summary>Conversations with NPCs that the server scripts.</summary>
static partial class NpcDialogue
{
    public static void OnOpen(ReadOnlySpan<byte> packet) { }
    public static void OnResponse(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
