namespace Orvane;

partial class NetworkManager
{
    /// <summary>Somebody waits for an answer: from now on silence is suspicious.</summary>
    public static void ExpectReply() { }

    /// <summary>True when the VIP status that just came answers the connection's own probe.</summary>
    public static bool ConsumeVipProbe() => false;
}
