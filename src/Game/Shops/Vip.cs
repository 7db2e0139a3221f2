using Orvane.Engine;

namespace Orvane;

/// <summary>The paid time with its advantages: how long it lasts, and what more of it costs.</summary>
static class Vip
{
    const int FIRST_VIP_PACKAGE = 900000, VIP_CATEGORY = 90000, VIP_CURRENCY = 1;

    /// <summary>The server has told about this hero.</summary>
    public static bool IsKnown { get; private set; }

    /// <summary>As the server said last, also when the counted time is over since then.</summary>
    public static bool IsActive { get; private set; }

    static double vipUntil;

    public static int SecondsLeft => IsActive ? (int)Math.Clamp(Math.Ceiling(vipUntil - Clock.Unscaled), 0, int.MaxValue) : 0;

    public static void RequestStatus() => NetworkManager.TrySend(Request.Of(0xEE, 0));

    /// <summary>For a day, a week or a month: 0 to 2. The server adds it to what is left.</summary>
    public static bool Buy(int tier)
    {
        bool isSent = CashShop.Buy(FIRST_VIP_PACKAGE + tier, VIP_CATEGORY, item: 0, VIP_CURRENCY, options: 0);
        if (isSent)
            RequestStatus();
        return isSent;
    }

    public static void OnVipStatus(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        (IsKnown, IsActive, vipUntil) = (true, packet[3] != 0, Clock.Unscaled + packet.U32LE(4));
    }

    static void ForgetHeroVip() => (IsKnown, IsActive, vipUntil) = (false, false, 0);

    static void ResetVip() => ForgetHeroVip();
}
