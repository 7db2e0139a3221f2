namespace Orvane;

partial class RynHelper
{
    /// <summary>The server was asked to go on levelling without the client.</summary>
    public static bool OfflineRequested { get; private set; }

    public static void OnOfflevelReply(string text) { }
}
