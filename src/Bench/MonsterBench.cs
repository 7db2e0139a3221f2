using System.Diagnostics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Ten kinds of monsters appear that the hero met on the last visit.</summary>
static class MonsterBench
{
    const int ROUNDS = 9, FRAMES = 40;

    static readonly int[] kinds = [2, 3, 5, 6, 7, 9, 11, 14, 17, 20];

    public static void Run()
    {
        // How much is prepared in a frame depends on real time.
        Clock.Reset(byHand: false);
        RynHitch.Boot();
        Preferences.Set("zk.pre.0", string.Join(',', kinds));
        var world = WorldEntityManager.GetOrCreate();
        var (ahead, appear) = (new double[ROUNDS], new double[ROUNDS]);
        for (int round = 0; round < ROUNDS; round++)
        {
            Forget(world);
            ModelPreload.ForMap(0);
            while (ModelPreload.IsBusy)
                ahead[round] = Math.Max(ahead[round], Stage.RunFrame());
            appear[round] = LongestWhileAppearing(world);
        }
        Stage.Print("monsters.ms", Stage.Median(appear), "ms");
        Stage.Print("monsters.ahead.ms", Stage.Median(ahead), "ms while they are prepared");
    }

    static void Forget(WorldEntityManager world)
    {
        world.ClearAll();
        SmdModelLoader.Reset();
        SmdAnimator.Reset();
        RynTextures.Reset();
        // The highest graphics level has the finest figures.
        SmdModelLoader.ApplySubdiv(2);
        for (int i = 0; i < 10; i++)
            Stage.RunFrame();
        GC.Collect();
    }

    /// <summary>One in each frame, as they come from the network.</summary>
    static double LongestWhileAppearing(WorldEntityManager world)
    {
        double longest = 0;
        for (int i = 0; i < FRAMES; i++)
        {
            long start = Stopwatch.GetTimestamp();
            int x = 124 + i % 5 * 3, y = 108 + i / 5 * 4;
            if (i < kinds.Length)
                world.SpawnOrUpdateNpc((ushort)(900 + i), kinds[i], x, y, x, y, 1);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds + Stage.RunFrame());
        }
        return longest;
    }
}
