/*
 * Accepts both packets and returns without reading them.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnMapEventState(ReadOnlySpan<byte> packet) { }
    public static void OnInvasionStatus(ReadOnlySpan<byte> packet) { }
}
