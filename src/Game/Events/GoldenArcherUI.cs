namespace Orvane;

/// <summary>The archer who collects what invasions leave behind.</summary>
static partial class GoldenArcherUI
{
    public static void OnInfo(ReadOnlySpan<byte> packet) { }
    public static void OnWinners(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
