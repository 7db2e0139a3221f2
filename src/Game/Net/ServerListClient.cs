namespace Orvane;

/// <summary>Asks which game servers there are, and leads to the chosen one.</summary>
static partial class ServerListClient
{
    /// <summary>One game server; load in percent, 100 and more is full.</summary>
    public sealed record Entry(int Id, int Load, string Name, bool Vip);

    public static List<Entry> Servers { get; } = [];
    public static string Status { get; private set; } = "";

    /// <summary>False when no list came; the client is then connected to the proxy's own server, if that answers.</summary>
    public static Task<bool> FetchAsync() => Task.FromResult(false);
    public static Task<bool> SelectAsync(Entry server) => Task.FromResult(false);

    public static void OnPacket(ReadOnlySpan<byte> packet) { }

    public static void Reset()
    {
        Servers.Clear();
        Status = "";
    }
}
