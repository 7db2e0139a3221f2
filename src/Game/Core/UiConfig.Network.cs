/*
 * Keeps the settings for the connection, for background running and for the updater. ReadNet and
 * ReadUpdater each fill their own values from the section they are given. Most return to a default
 * when their key is missing, but the protocol 106 settings keep what an earlier read left.
 */
namespace Orvane;

partial class UiConfig
{
    public static float NetProbe { get; private set; }
    public static float NetReconnect { get; private set; }
    public static float NetProbeWait { get; private set; }
    public static bool NetNotice { get; private set; }
    public static float BgOffDelay { get; private set; }
    public static bool BgService { get; private set; }
    public static bool BgAutoOff { get; private set; }
    public static bool NetProtocol106 { get; private set; }
    /// <summary>Accounts in lower case, as they are or as "sha256:" and their digest.</summary>
    public static string[] NetProtocol106Accounts { get; private set; } = [];

    public static bool UpdCleanEditorOnly { get; private set; }
    public static bool UpdPack { get; private set; }

    static void ReadNet(Section net)
    {
        NetProbe = net.Number("probeAfter", 8, 3, 30);
        NetReconnect = net.Number("reconnectAfter", 12, 6, 60);
        NetProbeWait = net.Number("probeWait", 5, 3, 30);
        NetNotice = net.Is("notice", true);
        BgOffDelay = net.Number("bgOffDelay", 10, 0, 600);
        BgService = net.Is("bgService", true);
        BgAutoOff = net.Is("bgAutoOff", true);
        // The present value is the default, so leaving the key out changes nothing. It is false
        // until a configuration says otherwise.
        NetProtocol106 = net.Is("protocol106", NetProtocol106);
        // Without a list the accounts stay as they were, while an empty list clears them. Names
        // must be lowered the same way before they are compared.
        if (net.List("protocol106Accounts") is not null)
            NetProtocol106Accounts = [.. net.Texts("protocol106Accounts").Select(account => account.ToLowerInvariant())];
    }

    static void ReadUpdater(Section updater)
    {
        UpdCleanEditorOnly = updater.Is("cleanEditorOnly", true);
        UpdPack = updater.Is("pack", true);
    }
}
