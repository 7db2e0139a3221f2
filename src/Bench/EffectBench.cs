/*
 * Measures effects in two parts that the caller picks by name. The sky is ticked and drawn by
 * hand, without whole frames, to get the cost of particles and glows alone. The casters are
 * measured in whole frames, as the longest frame with casts less the longest without. Both parts
 * use the stage that Run creates while the scene starts, and both clear the effects so that
 * nothing burdens the next measurement.
 */
using System.Diagnostics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>Effects on the stage of their gallery: a full sky of particles, and ten casters at once.</summary>
static class EffectBench
{
    const int PARTICLES = 4000, GLOWS = 6000, CASTERS = 10, FRAMES = 300;

    /// <summary>What the classes have that is largest.</summary>
    static readonly int[] largest = [5, 8, 10, 14, 38, 39, 42, 237, 238, 264];

    static GalleryStage stage = null!;

    public static void Run(Func<string, bool> wants)
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        Shader.AddFrom(typeof(GameStart).Assembly);
        GameStart.RegisterScenes();
        Stage.Start("Effects", () =>
        {
            Preferences.Set("zk.assets", ProjectFolder.Assets);
            ClientConfig.Reset();
            stage = new();
        });
        if (wants("effects"))
            MeasureSky();
        if (wants("cast"))
            MeasureCasters();
        App.Stop();
    }

    static void MeasureSky()
    {
        Effect.Show(new Glows());
        Effect.Show(new Snow());
        // A hundred ticks are twice the life of a flake, so by then as many die as are born.
        for (int i = 0; i < 100; i++)
            Effects.Tick(GalleryStage.From);
        // Snow settles at about 81 * 49 = 3969 flakes, a little below PARTICLES, hence the margin
        // of five percent.
        if (Particles.Count < PARTICLES * 0.95)
            throw new InvalidOperationException($"Only {Particles.Count} particles fly.");
        Stage.Print("effects.ms", Stage.Measure(TickAndDraw, FRAMES), "ms");

        // Bytes get a loop of their own and count for this thread only.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
            TickAndDraw();
        Stage.Print("effects.bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)FRAMES, "B");
        // Snow and Glows have no end of their own in Tick or Draw and would weigh on the casters'
        // frames.
        Effects.Clear();
    }

    static void TickAndDraw()
    {
        Effects.Tick(GalleryStage.From);
        Effects.Draw(stage.Camera);
        // No whole frame runs here, so the list has to be ended by hand after each drawing.
        DrawList.EndFrame();
    }

    static void MeasureCasters()
    {
        double quiet = WorstFrame(() => { });
        double busy = WorstFrame(() =>
        {
            // CASTERS must not exceed the length of largest; both are ten.
            for (int i = 0; i < CASTERS; i++)
                SkillLooks.Spread(stage.CastOf(largest[i]));
        });
        Stage.Print("casters.ms", busy - quiet, "ms");

        // A cast is paid for in the frame in which its models appear.
        var taken = new double[FRAMES];
        for (int i = 0; i < FRAMES; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Effect.Show(new Meteor(GalleryStage.To));
            // Only the call of Show is timed; the frame that follows is not part of the figure.
            taken[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Clearing at 9, 19, 29 and so on keeps the meteors of at most ten casts alive.
            if (i % 10 == 9)
                Effects.Clear();
            Stage.RunFrame();
        }
        Stage.Print("cast.ms", Stage.Median(taken), "ms");
    }

    /// <summary>The median of several runs, so that the machine's own hiccups don't count.</summary>
    static double WorstFrame(Action cast)
    {
        var worst = new double[9];
        // Runs -3 to -1 only warm up, and their results are dropped.
        for (int run = -3; run < worst.Length; run++)
        {
            Effects.Clear();
            Stage.RunFrame();
            cast();
            double longest = 0;
            for (int i = 0; i < 120; i++)
                longest = Math.Max(longest, Stage.RunFrame());
            if (run >= 0)
                worst[run] = longest;
        }
        return Stage.Median(worst);
    }

    /// <summary>As many new particles as die.</summary>
    sealed class Snow : Effect
    {
        const int LIFE = 50;

        static readonly Particle flake = new(Sheets.Spark3, LIFE) { Speed = (1, 0, -4), Fades = true, Spins = 3 };

        public override void Tick()
        {
            // The integer division gives 4000 / 49 = 81 flakes in each tick.
            for (int i = 0; i < PARTICLES / (LIFE - 1); i++)
                Emit(flake with { Place = GalleryStage.From + Around(400, 200, 500) });
        }
    }

    sealed class Glows : Effect
    {
        public override void Draw()
        {
            // A grid of 100 by 60 glows, 8 apart: number 250 lies at 400 and 16.
            for (int i = 0; i < GLOWS; i++)
                Sheets.Light.Glow(GalleryStage.From + (i % 100 * 8, i / 100 * 8, 50), 0.2f, Color.White);
        }
    }
}
