namespace Orvane;

/// <summary>What lies on the ground.</summary>
static partial class GroundItems
{
    public static void HandleDropped(ReadOnlySpan<byte> packet) { }
    public static void HandleRemoved(ReadOnlySpan<byte> packet) { }
    public static void HandleMoneyExtended(ReadOnlySpan<byte> packet) { }
    public static void Clear() { }

    public static void Reset() => Clear();
}
