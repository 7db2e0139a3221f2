/*
 * Accepts three kinds of packet without reading them or changing state.
 */
namespace Orvane;

partial class EventUI
{
    public static void OnZenDonation(ReadOnlySpan<byte> packet) { }
    public static void OnZenWinners(ReadOnlySpan<byte> packet) { }
    public static void OnLuckyCoin(ReadOnlySpan<byte> packet) { }
}
