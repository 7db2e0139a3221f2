namespace Orvane;

/// <summary>The battle pass.</summary>
static partial class PaseUI
{
    /// <summary>False when the packet is not about the battle pass.</summary>
    public static bool OnPacket(ReadOnlySpan<byte> packet, bool isLong) => false;

    public static void Reset() { }
}
