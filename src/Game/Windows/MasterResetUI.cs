namespace Orvane;

/// <summary>The master reset and the stats that the server computes for it.</summary>
static partial class MasterResetUI
{
    public static void OnPacket(ReadOnlySpan<byte> packet, bool isLong) { }

    public static void Reset() { }
}
