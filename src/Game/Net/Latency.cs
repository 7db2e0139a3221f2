using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Orvane.Engine;

namespace Orvane;

/// <summary>Measures now and then how long a connection to the server takes, apart from the game's own. Only the log tells of it.</summary>
static class Latency
{
    const double FIRST_AFTER = 2, LONGEST_SECONDS = 3;

    static readonly List<double> samples = [];
    static int failures;
    static double nextAt = -1;

    /// <summary>For each frame.</summary>
    public static void Tick(bool isWanted)
    {
        if (nextAt < 0)
            nextAt = Clock.Unscaled + FIRST_AFTER;
        if (Clock.Unscaled < nextAt)
            return;
        nextAt = Clock.Unscaled + (int)Maths.Clamp(RynHitch.Settings.Number("pingSec", 5), 2, 60);
        if (isWanted && FindServer() is { } server)
            _ = Sample(server.Host, server.Port);
    }

    /// <summary>Tells what was measured since the last report.</summary>
    public static void Report()
    {
        if (FindServer() is not { } server)
            return;
        string place = $"{server.Host}:{server.Port}";
        Log.Info(samples.Count == 0
            ? $"[Ping] sin muestras ({failures} fallidas, {place})"
            : $"[Ping] prom {samples.Average():0} min {samples.Min():0} max {samples.Max():0} ms ({samples.Count} muestras TCP a {place}{(failures > 0 ? $", {failures} fallidas" : "")})");
        samples.Clear();
        failures = 0;
    }

    public static void Reset()
    {
        samples.Clear();
        failures = 0;
        nextAt = -1;
    }

    /// <summary>Looked up each time: the player may have chosen another one.</summary>
    static (string Host, int Port)? FindServer() =>
        Uri.TryCreate(ClientConfig.ProxyUrl(), UriKind.Absolute, out var address) && address.IdnHost != "" ? (address.IdnHost, address.Port > 0 ? address.Port : 80) : null;

    static async Task Sample(string host, int port)
    {
        try
        {
            samples.Add(await Worker.Run(() => TimeConnection(host, port)));
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException or ArgumentException)
        {
            failures++;
        }
    }

    /// <summary>In milliseconds, without the search for the address.</summary>
    static async Task<double> TimeConnection(string host, int port)
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(LONGEST_SECONDS));
        var addresses = await Dns.GetHostAddressesAsync(host, limit.Token);
        using var client = new TcpClient { NoDelay = true };
        long start = Stopwatch.GetTimestamp();
        await client.ConnectAsync(addresses, port, limit.Token);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
