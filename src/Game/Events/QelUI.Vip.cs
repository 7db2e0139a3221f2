using Orvane.Engine;

namespace Orvane;

partial class QelUI
{
    const int FIRST_VIP_PACKAGE = 900000, VIP_CATEGORY = 90000, VIP_CURRENCY = 1;

    /// <summary>The server has told about this hero.</summary>
    public static bool VipKnown { get; private set; }

    /// <summary>As the server said last, also when the counted time is over since then.</summary>
    public static bool VipActiveNow { get; private set; }

    static double vipUntil;

    public static int VipSecondsLeft => VipActiveNow ? (int)Math.Clamp(Math.Ceiling(vipUntil - Clock.Unscaled), 0, int.MaxValue) : 0;

    public static void RequestVipStatus() => NetworkManager.TrySend(Request.Of(0xEE, 0));

    /// <summary>For a day, a week or a month: 0 to 2. The server adds it to what is left.</summary>
    public static bool BuyVip(int tier)
    {
        bool isSent = Buy(FIRST_VIP_PACKAGE + tier, VIP_CATEGORY, item: 0, VIP_CURRENCY, options: 0);
        if (isSent)
            RequestVipStatus();
        return isSent;
    }

    public static void OnVipStatus(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        (VipKnown, VipActiveNow, vipUntil) = (true, packet[3] != 0, Clock.Unscaled + packet.U32LE(4));
    }

    static void ForgetHeroVip() => (VipKnown, VipActiveNow, vipUntil) = (false, false, 0);

    static void ResetVip() => ForgetHeroVip();
}
