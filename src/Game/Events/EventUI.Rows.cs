/*
 * Packet handlers with empty bodies: a call returns at once and leaves the packet unread.
 * OnMapChanged ignores both map numbers too, so the order of calls doesn't matter.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnOpeningState(ReadOnlySpan<byte> packet) { }
    public static void OnCastleSiegeStart(ReadOnlySpan<byte> packet) { }
    public static void OnCrywolfInfo(ReadOnlySpan<byte> packet) { }
    public static void OnIllusionTempleState(ReadOnlySpan<byte> packet) { }
    public static void OnZeruvuzState(ReadOnlySpan<byte> packet) { }
    public static void OnRaklionState(ReadOnlySpan<byte> packet) { }
    public static void OnServerCommand(ReadOnlySpan<byte> packet) { }
    public static void OnMapChanged(int oldMap, int newMap) { }
}
