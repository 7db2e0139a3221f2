using System.Diagnostics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>
/// What the finest graphics level adds to the crowded town, with everything that the practice world switches on but grass, plants and rivers:
/// those have figures of their own.
/// </summary>
static class TierBench
{
    const int FRAMES = 200, ROUNDS = 7;

    public static void Run()
    {
        UiConfig.ApplyText(DressingBench.Without(["grass", "cross", "river", "n3"], MapLoader.LoadedMap), "bench");
        // By turns, so that the machine's own moods meet both.
        double[] plain = new double[ROUNDS], full = new double[ROUNDS], bytes = new double[ROUNDS], loading = new double[ROUNDS];
        for (int round = 0; round < ROUNDS; round++)
        {
            SetLevel(0);
            (plain[round], double usual) = Stage.RunFrames(FRAMES);
            loading[round] = SetLevel(2);
            (full[round], double allocated) = Stage.RunFrames(FRAMES);
            bytes[round] = allocated - usual;
        }
        Stage.Print("tiers.ms", full.Min() - plain.Min(), "ms");
        Stage.Print("tiers.bytes", Stage.Median(bytes), "B");
        Stage.Print("map.full.ms", Stage.Median(loading), "ms");
    }

    /// <summary>How long the map took to load again.</summary>
    static double SetLevel(int level)
    {
        const int UNTIL_ALL_IS_THERE = 150;
        GraphicsLevel.Choose(level);
        Stage.RunFrame();
        long start = Stopwatch.GetTimestamp();
        MapLoader.Load(MapLoader.LoadedMap);
        double taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        for (int i = 0; i < UNTIL_ALL_IS_THERE; i++)
            Stage.RunFrame();
        return taken;
    }
}
