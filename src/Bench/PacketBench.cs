using System.Diagnostics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What a crowded fight sends in some seconds. None of these packets builds a model.</summary>
static class PacketBench
{
    const double WARM_UP_SECONDS = 3;
    const int PACKETS = 10_000, FIGURES = 200;

    // Ids and tiles are filled in. The shares, in percent, are about those of a hunting ground.
    static readonly (int Share, byte[] Packet)[] mix =
    [
        (40, [0xC1, 0x08, 0xD4, 0x01, 0x00, 130, 125, 0x30]), // somebody walks
        (25, [0xC1, 0x0C, 0x11, 0x01, 0x00, 0x01, 0x2C, 0x03, 0x00, 0x0A, 200, 250]), // is hit
        (10, [0xC1, 0x09, 0x18, 0x01, 0x00, 0x02, 120, 0x01, 0x01]), // strikes
        (8, [0xC1, 0x09, 0x26, 0xFF, 0x01, 0x2C, 0x00, 0x00, 0x64]), // health
        (7, [0xC1, 0x08, 0x27, 0xFF, 0x01, 0x2C, 0x00, 0x64]), // mana
        (5, [0xC1, 0x05, 0x2A, 0x00, 200]), // wear of an item
        (3, [0xC3, 0x09, 0x16, 0x01, 0x00, 0x03, 0xE8, 0x00, 0x0A]), // experience
        (2, [0xC1, 0x09, 0x17, 0x01, 0x00, 0x00, 0x00, 0x01, 0x01]), // somebody dies
    ];

    public static void Run()
    {
        Stage.StartWorld();
        for (byte id = 0; id < FIGURES; id++)
        {
            var (x, y) = TileOf(id);
            PacketRouter.Route([0xC2, 0, 15, 0x13, 1, 1, id, 0, 3, x, y, x, y, 0x30, 0]);
        }
        if (WorldEntityManager.Instance?.Get(0x100 + FIGURES - 1) is null)
            Console.Error.WriteLine("The figures did not appear.");

        var dice = new Dice(1);
        var packets = new byte[PACKETS][];
        for (int i = 0; i < PACKETS; i++)
            packets[i] = Pick(dice);
        Stage.Print("packets.ms", Measure(packets), "ms");

        App.Stop();
        Stores.Reset();
    }

    /// <summary>The packets of one round arrive between two frames, as after a hitch of the line.</summary>
    static double Round(byte[][] packets)
    {
        long start = Stopwatch.GetTimestamp();
        foreach (byte[] packet in packets)
            PacketRouter.Route(packet);
        double taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Clock.TurnByHand(1 / 30.0);
        App.RunFrame();
        return taken;
    }

    static double Measure(byte[][] packets)
    {
        var taken = new double[30];
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < WARM_UP_SECONDS;)
            Round(packets);
        for (int i = 0; i < taken.Length; i++)
            taken[i] = Round(packets);
        return Stage.Median(taken);
    }

    static byte[] Pick(Dice dice)
    {
        int at = dice.Range(0, 100), row = 0;
        while ((at -= mix[row].Share) >= 0)
            row++;
        byte[] packet = [.. mix[row].Packet];
        if (packet[2] is 0xD4 or 0x11 or 0x17 or 0x18)
            packet[4] = (byte)dice.Range(0, FIGURES);
        if (packet[2] == 0xD4)
            (packet[5], packet[6]) = TileOf(packet[4]);
        return packet;
    }

    static (byte X, byte Y) TileOf(byte id) => ((byte)(122 + id % 15), (byte)(118 + id / 15));
}
