/*
 * Measures the way to a local TCP listener and checks the three forms of the log line: samples
 * taken, only failures, and nothing tried. The nested Measure ticks once a second and then
 * reports; the calls build on each other, as the listener is stopped after the first.
 */
using System.Net;
using System.Net.Sockets;
using Orvane.Engine;

namespace Orvane.Tests;

public class LatencyTests
{
    [Fact]
    public void The_log_tells_how_long_the_way_to_the_server_takes()
    {
        // Port 0 lets the system choose a free one. Nobody has to accept: the connection is
        // completed by the listener's backlog.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        int port = ((IPEndPoint)server.LocalEndpoint).Port;
        using var game = new RunningGame("GameScene", $"update=off\nproxy=ws://127.0.0.1:{port}/ws");

        Measure(13);
        server.Stop();
        Measure(7);
        Measure(0);

        var lines = game.Lines.Where(line => line.StartsWith("[Ping]")).ToArray();
        Assert.Equal(3, lines.Length);
        Assert.Matches(@"^\[Ping\] prom \d+ min \d+ max \d+ ms \(3 muestras TCP a 127.0.0.1:" + port, lines[0]);
        Assert.Equal($"[Ping] sin muestras (1 fallidas, 127.0.0.1:{port})", lines[1]);
        // The failure of the round before is gone, so each report starts the counts afresh.
        Assert.Equal($"[Ping] sin muestras (0 fallidas, 127.0.0.1:{port})", lines[2]);

        void Measure(int seconds)
        {
            for (int i = 0; i < seconds; i++)
            {
                Latency.Tick(isWanted: true);
                game.Frame(1);
            }
            game.Frame();
            Latency.Report();
        }
    }
}
