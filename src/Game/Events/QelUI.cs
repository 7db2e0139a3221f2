namespace Orvane;

/// <summary>Cash shop, VIP time and boss timers.</summary>
static partial class QelUI
{
    /// <summary>The VIP window is open.</summary>
    public static bool VipOpen { get; private set; }

    public static void OnCashShop(ReadOnlySpan<byte> packet) { }
    public static void OnBosses(ReadOnlySpan<byte> packet) { }
    public static void OnVipStatus(ReadOnlySpan<byte> packet) { }

    public static void Reset() => VipOpen = false;
}
