using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>The engine without a visible window, and what all figures are measured with.</summary>
static class Stage
{
    const double WARM_UP_SECONDS = 1.5, LONGEST_WARM_UP = 6, QUIET_SECONDS = 0.5;

    static readonly AppSettings settings = new() { Title = "bench", Headless = true, Width = 1920, Height = 1080 };

    public static bool Open(out string reason)
    {
        if (!Window.Open(settings, out reason))
            return false;
        // The game's log is long; here only its warnings and errors matter.
        var errors = Console.Error;
        Console.SetError(TextWriter.Null);
        Log.Written += line =>
        {
            if (line.Kind != LogKind.Plain)
                errors.WriteLine(line.Text);
        };
        return true;
    }

    public static void Close() => Window.Close();

    /// <summary>Builds a scene in a fresh program, whatever was measured before. Its clocks are turned by hand, so that each frame lasts as long as it would for a player.</summary>
    public static void Start(string scene, Action build)
    {
        Stores.Reset();
        Preferences.Reset();
        GameStart.NameLayers();
        Scenes.Register(scene, build);
        App.Start(settings with { FirstScene = scene });
        Clock.Reset(byHand: true);
    }

    /// <summary>The world of the sample assets, or of others that are made like them, without a server.</summary>
    public static void StartWorld(string? assets = null)
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        Start("GameScene", () =>
        {
            Preferences.Set("zk.assets", assets ?? ProjectFolder.Assets);
            ClientConfig.Reset();
            // The town without its Christmas dress.
            UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 } } }""", "bench");
            GameScene.Build();
        });
    }

    /// <summary>The median time of one call in milliseconds, after a warm-up that is long enough for the compiler to finish.</summary>
    public static double Measure(Action work, int times)
    {
        WarmUp(work);
        var taken = new double[times];
        for (int i = 0; i < times; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            taken[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return Median(taken);
    }

    /// <summary>On a busy machine the compiler, which works beside us, takes much longer than usual.</summary>
    static void WarmUp(Action work)
    {
        long start = Stopwatch.GetTimestamp(), changed = start, compiled = 0;
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < LONGEST_WARM_UP)
        {
            work();
            if (compiled != JitInfo.GetCompiledMethodCount())
                (compiled, changed) = (JitInfo.GetCompiledMethodCount(), Stopwatch.GetTimestamp());
            if (Stopwatch.GetElapsedTime(start).TotalSeconds >= WARM_UP_SECONDS && Stopwatch.GetElapsedTime(changed).TotalSeconds >= QUIET_SECONDS)
                break;
        }
    }

    /// <summary>A whole frame, so many seconds after the last one; how long it took, in milliseconds.</summary>
    public static double RunFrame(double step = 1 / 60.0)
    {
        if (Clock.ByHand)
            Clock.TurnByHand(step);
        long start = Stopwatch.GetTimestamp();
        App.RunFrame();
        Window.Swap();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The usual length of a frame after a warm-up.</summary>
    public static double MeasureFrames(int count, double step = 1 / 60.0) => Measure(() => RunFrame(step), count);

    /// <summary>The usual length of a frame, and what it allocates: now and then a clock's text or a line of the log is new.</summary>
    public static (double Milliseconds, double Bytes) RunFrames(int count, double step = 1 / 60.0)
    {
        double[] taken = new double[count], bytes = new double[count];
        for (int i = 0; i < count; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            taken[i] = RunFrame(step);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (Median(taken), Median(bytes));
    }

    public static double Median(double[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }

    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $$"""{"name": "{{name}}", "value": {{Math.Round(value, 3)}}, "unit": "{{unit}}"}"""));
}
