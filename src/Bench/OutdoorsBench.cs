/*
 * Measures each place twice, once with all entries under "byMap" removed from the settings and
 * once with them, and takes the difference as the cost of the map's life. Run prepares one world
 * for all places; Measure applies the settings, lets Arrive load the map several times, and then
 * measures frames on the map that the last arrival left loaded. The largest difference of each
 * kind is printed, so the three figures may come from different maps.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json.Nodes;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What the life of the maps adds to a frame: weather, animals, lights and all else that is switched on for one map.</summary>
static class OutdoorsBench
{
    const int FRAMES = 150, ARRIVAL = 40, ROUNDS = 5, HIGHEST_LEVEL = 2;

    /// <summary>One tick a frame, so that each frame pays for one.</summary>
    const double STEP = 0.04;

    /// <summary>The desert counts twice: a storm drives away what is seen on calm days.</summary>
    static readonly (int Map, bool Storms)[] places = [(0, false), (3, false), (7, false), (8, false), (8, true), (10, false), (33, false), (37, false), (38, false)];

    public static void Run(bool details)
    {
        Shader.AddFrom(typeof(GameStart).Assembly);
        // Without the layers of the scenes no ray meets the ground.
        GameStart.RegisterScenes();
        Stage.StartWorld();
        RunFrame();
        GraphicsLevel.Choose(HIGHEST_LEVEL);

        // The two times start at the lowest double, so that even a negative difference is kept
        // with its map; the bytes start at 0 and cannot fall below it.
        var (dearest, most, longest) = ((Milliseconds: double.MinValue, Map: -1), 0.0, (Milliseconds: double.MinValue, Map: -1));
        foreach (var (map, storms) in places)
        {
            var bare = Measure(map, storms, hasLife: false);
            var full = Measure(map, storms, hasLife: true);
            if (details)
            {
                // Map 8 has two rows, and this name keeps their figures apart.
                string name = storms ? "storm" : map.ToString(CultureInfo.InvariantCulture);
                Stage.Print($"outdoors.{name}.ms", full.Frame, $"ms, bare {bare.Frame:0.000}");
                Stage.Print($"outdoors.{name}.enter.ms", full.Arrival, $"ms, bare {bare.Arrival:0.0}");
            }
            dearest = Max(dearest, (full.Frame - bare.Frame, map));
            longest = Max(longest, (full.Arrival - bare.Arrival, map));
            most = Math.Max(most, full.Bytes - bare.Bytes);
        }
        Stage.Print("outdoors.ms", dearest.Milliseconds, $"ms on map {dearest.Map}");
        Stage.Print("outdoors.bytes", most, "B");
        Stage.Print("outdoors.enter.ms", longest.Milliseconds, $"ms on map {longest.Map}");
        App.Stop();

        // On a tie the earlier place stays.
        static (double, int) Max((double Milliseconds, int Map) a, (double Milliseconds, int Map) b) => b.Milliseconds > a.Milliseconds ? b : a;
    }

    static (double Frame, double Bytes, double Arrival) Measure(int map, bool storms, bool hasLife)
    {
        var settings = PracticeSettings.Read();
        var maps = settings["gfx"]!["hd"]!["byMap"]!.AsObject();
        if (storms)
            maps["8"]!["desert"]!["storm"] = new JsonObject { ["firstMin"] = 0, ["fadeIn"] = 1, ["durMin"] = 10_000, ["durMax"] = 10_000 };
        // This also removes the storm set above, so the storm counts wholly towards the
        // difference.
        if (!hasLife)
            maps.Clear();
        UiConfig.ApplyText(settings.ToJsonString(), "bench");

        var arrivals = new double[ROUNDS];
        for (int i = 0; i < ROUNDS; i++)
            arrivals[i] = Arrive(map);
        double frame = Stage.Measure(RunFrame, FRAMES);
        var bytes = new double[FRAMES];
        for (int i = 0; i < FRAMES; i++)
        {
            // Counts only what this thread allocates, not the work of others.
            long before = GC.GetAllocatedBytesForCurrentThread();
            RunFrame();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // The median drops a single disturbed arrival: 12, 13, 13, 14 and 60 ms give 13.
        return (frame, Stage.Median(bytes), Stage.Median(arrivals));
    }

    /// <summary>The longest frame after the map itself has been loaded.</summary>
    static double Arrive(int map)
    {
        MapLoader.Load(map);
        // Throws if the table has no entry for the map, so a new place needs one.
        var place = WarpTable.All.First(place => place.Map == map);
        PlayerController.LocalInstance!.TeleportToTile(place.X, place.Y);
        GC.Collect();
        double longest = 0;
        for (int i = 0; i < ARRIVAL; i++)
        {
            long start = Stopwatch.GetTimestamp();
            RunFrame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;
    }

    static void RunFrame()
    {
        Clock.TurnByHand(STEP);
        App.RunFrame();
        Window.Swap();
    }
}
