using System.Diagnostics;
using System.Text;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Twenty players come into view at once, in ten sets of gear that nobody wore before.</summary>
static class ArrivalBench
{
    const int PLAYERS = 20, ROUNDS = 9, FRAMES = 60;

    /// <summary>The longest frame until all have been built and drawn.</summary>
    public static void Run()
    {
        // What is left for the next frame depends on real time.
        Clock.Reset(byHand: false);
        FarEnd? server = null;
        WebSocketClient.MakeLine = client => new MemoryLine(new(client), end => (server = end).Accept(), act => act());
        new SceneObject("NetworkManager").Add<NetworkManager>();
        new SceneObject("PacketRouter").Add<PacketRouter>();
        _ = NetworkManager.Instance!.Connect("ws://bench/");
        Stage.RunFrame();

        var world = WorldEntityManager.GetOrCreate();
        var (longest, late) = (new double[ROUNDS], new double[ROUNDS]);
        for (int round = 0; round < ROUNDS; round++)
        {
            world.ClearAll();
            SmdModelLoader.Reset();
            RynTextures.Reset();
            for (int i = 0; i < 10; i++)
                Stage.RunFrame();
            GC.Collect();

            server!.Send(Message());
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < FRAMES; i++)
            {
                double taken = Stage.RunFrame();
                longest[round] = Math.Max(longest[round], taken);
                if (late[round] == 0 && world.All.Count == PLAYERS)
                    late[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // Other threads get the rest of the frame, as they would for a player.
                SpinWait.SpinUntil(() => false, Math.Max(0, (int)(1000 / 60.0 - taken)));
            }
        }
        Stage.Print("arrival.ms", Stage.Median(longest), "ms");
        Stage.Print("arrival.late.ms", Stage.Median(late), "ms until all are there");
    }

    static byte[] Message()
    {
        var message = new List<byte> { 0xC2, 0, 0, 0x12, PLAYERS };
        for (int i = 0; i < PLAYERS; i++)
        {
            byte x = (byte)(122 + i % 10 * 2), y = (byte)(108 + i / 10 * 3), set = (byte)(i % 10), pair = (byte)(set << 4 | set);
            message.AddRange([2, (byte)i, x, y]);
            // A dark knight with two weapons and wings of the first level.
            message.AddRange([0x20, set, (byte)(set + 1), pair, pair, (byte)(set << 4 | 7), 0, 0, 0, (byte)(1 + i % 3), 0, 0, 0, 0, 0, 0, 0, 0]);
            message.AddRange(Encoding.ASCII.GetBytes($"Amigo{i:00000}"));
            message.AddRange([x, y, 0x10, 0]);
        }
        return [.. message];
    }
}
