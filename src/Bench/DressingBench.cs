using System.Diagnostics;
using System.Text.Json.Nodes;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What the dressing of a map adds to a frame where there is most of it, and to the longest frame when somebody enters the map.</summary>
static class DressingBench
{
    const int FRAMES = 300, ROUNDS = 5;

    /// <summary>Figure, map, the fullest place, and the sections of "gfx.hd" that are switched off to compare.</summary>
    static readonly (string Name, int Map, int X, int Y, string[] Sections)[] maps =
    [
        ("dungeon", 1, 127, 50, ["dungeon"]),
        ("winter", 2, 113, 48, ["snow", "frost", "winter"]),
        ("scenery", 0, 150, 170, ["grass", "cross", "river"]),
    ];

    static int time;

    public static void Run(Func<string, bool> wants)
    {
        Shader.AddFrom(typeof(GameStart).Assembly);
        // Without the layers of the scenes no ray meets the ground.
        GameStart.RegisterScenes();
        Stage.StartWorld();
        App.RunFrame();
        foreach (var (name, map, x, y, sections) in maps)
        {
            if (wants(name))
                Measure(name, map, x, y, sections);
        }
        App.Stop();
    }

    static void Measure(string name, int map, int x, int y, string[] sections)
    {
        string dressed = PracticeSettings.Read().ToJsonString(), bare = Without(sections, map);
        Apply(dressed);
        GraphicsLevel.Choose(2);
        MapLoader.Load(map);
        PlayerController.LocalInstance!.TeleportToTile(x, y);

        // By turns, so that the machine's own moods meet both.
        double[] with = new double[ROUNDS], without = new double[ROUNDS], bytes = new double[ROUNDS];
        for (int round = 0; round < ROUNDS; round++)
        {
            Apply(dressed);
            (with[round], double allocated) = Frames();
            Apply(bare);
            (without[round], double usual) = Frames();
            bytes[round] = allocated - usual;
        }
        Stage.Print($"{name}.ms", Stage.Median(with) - Stage.Median(without), "ms");
        Stage.Print($"{name}.bytes", Stage.Median(bytes), "B");

        double[] entering = new double[ROUNDS], passing = new double[ROUNDS];
        for (int round = 0; round < ROUNDS; round++)
        {
            Apply(dressed);
            entering[round] = LongestFrame(map, x, y);
            Apply(bare);
            passing[round] = LongestFrame(map, x, y);
        }
        Stage.Print($"{name}.enter.ms", Stage.Median(entering) - Stage.Median(passing), "ms");
    }

    static string Without(string[] sections, int map)
    {
        var settings = PracticeSettings.Read();
        var maps = settings["gfx"]!["hd"]!["byMap"]!.AsObject();
        var own = (maps[$"{map}"] ??= new JsonObject()).AsObject();
        foreach (string section in sections)
            own[section] = false;
        return settings.ToJsonString();
    }

    static void Apply(string settings)
    {
        UiConfig.ApplyText(settings, "bench", $"{++time}");
        for (int i = 0; i < 100; i++)
            RunFrame();
    }

    /// <summary>The usual length of a frame, and what it allocates.</summary>
    static (double Milliseconds, double Bytes) Frames()
    {
        double[] taken = new double[FRAMES], bytes = new double[FRAMES];
        for (int i = 0; i < FRAMES; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            taken[i] = RunFrame();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (Stage.Median(taken), Stage.Median(bytes));
    }

    static double LongestFrame(int map, int x, int y)
    {
        const int UNTIL_ALL_IS_THERE = 30;
        MapLoader.Load(map);
        PlayerController.LocalInstance!.TeleportToTile(x, y);
        double longest = 0;
        for (int i = 0; i < UNTIL_ALL_IS_THERE; i++)
            longest = Math.Max(longest, RunFrame());
        return longest;
    }

    static double RunFrame()
    {
        Clock.TurnByHand(1 / 60.0);
        long start = Stopwatch.GetTimestamp();
        App.RunFrame();
        Window.Swap();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
