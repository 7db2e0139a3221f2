using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What the dressing of a map adds to a frame where there is most of it, and to the longest frame when somebody enters the map; and how long it takes until all of it stands.</summary>
static class DressingBench
{
    const int FRAMES = 300, ROUNDS = 5;

    /// <summary>Figure, map, the fullest place, and what is switched off to compare: the plants of "gfx.n3" or sections of "gfx.hd".</summary>
    static readonly (string Name, int Map, int X, int Y, string[] Sections)[] maps =
    [
        ("dungeon", 1, 127, 50, ["dungeon"]),
        ("winter", 2, 113, 48, ["snow", "frost", "winter"]),
        ("scenery", 0, 150, 170, ["grass", "cross", "river"]),
        ("scenery.wood", 3, 128, 62, ["n3"]),
    ];

    /// <summary>The frame after a map has been loaded, the longest one after it, and the milliseconds until nothing new appears any more.</summary>
    readonly record struct Arrival(double First, double Longest, double Late);

    static readonly List<Renderer> renderers = [];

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
        Hero.Figure!.TeleportToTile(x, y);

        // By turns, so that the machine's own moods meet both.
        double[] with = new double[ROUNDS], without = new double[ROUNDS], bytes = new double[ROUNDS];
        for (int round = 0; round < ROUNDS; round++)
        {
            Apply(dressed);
            (with[round], double allocated) = Stage.RunFrames(FRAMES);
            Apply(bare);
            (without[round], double usual) = Stage.RunFrames(FRAMES);
            bytes[round] = allocated - usual;
        }
        Stage.Print($"{name}.ms", Stage.Median(with) - Stage.Median(without), "ms");
        Stage.Print($"{name}.bytes", Stage.Median(bytes), "B");

        // How much is made in a frame depends on real time.
        Clock.Reset(byHand: false);
        var (entering, passing) = (new Arrival[ROUNDS], new Arrival[ROUNDS]);
        for (int round = 0; round < ROUNDS; round++)
        {
            Apply(dressed);
            entering[round] = Enter(map, x, y);
            Apply(bare);
            passing[round] = Enter(map, x, y);
        }
        Clock.Reset(byHand: true);
        double Added(Func<Arrival, double> figure) => Stage.Median(Array.ConvertAll(entering, one => figure(one))) - Stage.Median(Array.ConvertAll(passing, one => figure(one)));
        Stage.Print($"{name}.enter.ms", Math.Max(Added(one => one.First), Added(one => one.Longest)), "ms");
        Stage.Print($"{name}.late.ms", Stage.Median(Array.ConvertAll(entering, one => one.Late)), "ms until all of it stands");
    }

    /// <summary>The practice world's settings, with these sections switched off.</summary>
    internal static string Without(string[] sections, int map)
    {
        var settings = PracticeSettings.Read();
        var maps = settings["gfx"]!["hd"]!["byMap"]!.AsObject();
        var own = (maps[$"{map}"] ??= new JsonObject()).AsObject();
        foreach (string section in sections)
        {
            if (section == "n3")
                settings["gfx"]![section]!["on"] = false;
            else
                own[section] = false;
        }
        return settings.ToJsonString();
    }

    static void Apply(string settings)
    {
        UiConfig.ApplyText(settings, "bench", $"{++time}");
        for (int i = 0; i < 100; i++)
            Stage.RunFrame();
    }

    static Arrival Enter(int map, int x, int y)
    {
        const int QUIET = 30;
        MapLoader.Load(map);
        Hero.Figure!.TeleportToTile(x, y);
        // What the loading has left is collected some time later. It takes two turns until nobody looks at the map's own objects again.
        GC.Collect();
        GC.Collect();

        long start = Stopwatch.GetTimestamp();
        var arrival = new Arrival(Stage.RunFrame(), 0, 0);
        int seen = 0;
        for (int quiet = 0; quiet < QUIET; quiet++)
        {
            double taken = Stage.RunFrame();
            arrival = arrival with { Longest = Math.Max(arrival.Longest, taken) };
            if (Scenery() is var now && now != seen)
                (seen, quiet, arrival) = (now, 0, arrival with { Late = Stopwatch.GetElapsedTime(start).TotalMilliseconds });
            // Other threads get the rest of the frame, as they would for a player.
            SpinWait.SpinUntil(static () => false, Math.Max(0, (int)(1000 / 60.0 - taken)));
        }
        return arrival;
    }

    /// <summary>Another number whenever something appears, goes, or gets another shape. Animals and falling stones never cease to.</summary>
    static int Scenery()
    {
        int sum = 0;
        renderers.Clear();
        Scenes.FindAll(renderers);
        foreach (var renderer in renderers)
        {
            if (renderer is not SkinnedRenderer && renderer is { Enabled: true, Mesh: { IsDynamic: false } mesh })
                sum += RuntimeHelpers.GetHashCode(mesh);
        }
        return sum;
    }
}
