namespace Orvane;

/// <summary>Cash shop, VIP time and boss timers.</summary>
static partial class QelUI
{
    public static void OnCashShop(ReadOnlySpan<byte> packet) { }
    public static void OnBosses(ReadOnlySpan<byte> packet) { }
    public static void OnVipStatus(ReadOnlySpan<byte> packet) { }
}
