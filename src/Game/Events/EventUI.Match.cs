/*
 * Accepts three match packets and returns; no terrain or state changes.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnTerrainChange(ReadOnlySpan<byte> packet) { }
    public static void OnMiniGameState(ReadOnlySpan<byte> packet) { }
    public static void OnMatchState(ReadOnlySpan<byte> packet) { }
}
