using System.Globalization;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Asks which game servers there are, and leads to the chosen one.</summary>
static partial class ServerListClient
{
    const string DIRECT = "(directo, sin lista)", CHOOSE = "Elige un servidor.", CONNECTED = "Conectado a ", PREFERENCE = "zk.server";
    const int VIP_ID = 2;

    /// <summary>One game server; load in percent, 100 and more is full.</summary>
    public sealed record Entry(int Id, int Load, string Name, bool Vip);

    static TaskCompletionSource<bool>? listTcs;
    static TaskCompletionSource<int>? infoTcs;

    /// <summary>Sorted by id.</summary>
    public static List<Entry> Servers { get; } = [];

    /// <summary>How it goes, for the player.</summary>
    public static string Status { get; private set; } = "";
    /// <summary>The status says what the list itself shows, or what is no longer so.</summary>
    public static bool IsOldNews => Status == CHOOSE || Status.StartsWith(CONNECTED, StringComparison.Ordinal) && !GameConnected;
    public static bool Fetching { get; private set; }
    public static bool Connecting { get; private set; }

    /// <summary>The socket is being used for the list or for a choice: nobody else may reach for it.</summary>
    public static bool IsBusy => Fetching || Connecting;

    /// <summary>The server in use; -1 for the proxy's own one.</summary>
    public static int SelectedId { get; private set; } = -1;
    public static string SelectedName { get; private set; } = DIRECT;
    public static int ConnectedPort { get; private set; }

    public static bool IsVipServer => SelectedId == VIP_ID;
    public static int LastServer => Preferences.GetInt(PREFERENCE, -1);
    public static bool GameConnected => NetworkManager.Instance is { IsConnected: true, ConnectServerMode: false };

    /// <summary>The proxy's address up to its last "/ws".</summary>
    public static string ProxyBase
    {
        get
        {
            string url = NetworkManager.Instance?.ProxyHost ?? ClientConfig.ProxyUrl();
            int end = url.LastIndexOf("/ws", StringComparison.Ordinal);
            return end > 0 ? url[..end] : url;
        }
    }

    /// <summary>The chosen game server behind the proxy; null without a choice.</summary>
    public static string? GameUrl =>
        SelectedId < 0 || ConnectedPort < 1 ? null : string.Create(CultureInfo.InvariantCulture, $"{ProxyBase}/ws?port={ConnectedPort}");

    /// <summary>Handles what comes while the connection serves the list.</summary>
    public static void OnPacket(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 22 && packet[0] == 0xC1 && packet[2] == 0xF4 && packet[3] == 0x03)
        {
            string address = Encoding.ASCII.GetString(packet.Slice(4, 16)).TrimEnd('\0');
            int port = packet.U16LE(20);
            Log.Info(string.Create(CultureInfo.InvariantCulture, $"[Servers] ConnectionInfo {address}:{port}"));
            infoTcs?.TrySetResult(port);
        }
        else if (packet.Length >= 7 && packet[0] == 0xC2 && packet[3] == 0xF4 && packet[4] == 0x06)
        {
            ReadList(packet);
            listTcs?.TrySetResult(true);
        }
    }

    public static void Reset()
    {
        Servers.Clear();
        Status = "";
        Fetching = Connecting = false;
        SelectedId = -1;
        SelectedName = DIRECT;
        ConnectedPort = 0;
        listTcs = null;
        infoTcs = null;
        groups = null;
    }

    static void ReadList(ReadOnlySpan<byte> packet)
    {
        Servers.Clear();
        int count = packet.U16BE(5);
        for (int i = 0, at = 7; i < count && at + 4 <= packet.Length; i++, at += 4)
        {
            int id = packet.U16LE(at);
            Servers.Add(new(id, packet[at + 2], NameFor(id), id == VIP_ID));
        }
        Servers.Sort(static (a, b) => a.Id.CompareTo(b.Id));
        Log.Info($"[Servers] {Servers.Count} servidor(es): " + string.Join(", ", Servers.Select(s => $"{s.Id} {s.Name} {s.Load}%")));
    }
}
