/*
 * Receives the legacy quest packets, one handler for each kind; the bytes come as a span, which
 * can't be stored in a field for later.
 */
namespace Orvane;

partial class QuestUI
{
    public static void OnLegacyList(ReadOnlySpan<byte> packet) { }
    public static void OnLegacyDialog(ReadOnlySpan<byte> packet) { }
    public static void OnLegacySetResult(ReadOnlySpan<byte> packet) { }
    public static void OnLegacyReward(ReadOnlySpan<byte> packet) { }
    public static void OnLegacyKills(ReadOnlySpan<byte> packet) { }
}
