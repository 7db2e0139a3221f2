using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What weather, light, animals and machines add to the maps beyond the town, with everything on. The dearest map counts.</summary>
static class OutdoorBench
{
    const int FRAMES = 200, ARRIVAL_FRAMES = 60, ROUNDS = 9;

    // Each frame has one tick.
    const double STEP = 1 / 25.0;

    static readonly (int Map, int X, int Y)[] places =
    [
        (7, 128, 60), (8, 146, 74), (10, 126, 64), (33, 124, 96), (37, 137, 80), (38, 128, 70),
    ];

    public static void Run()
    {
        Shader.AddFrom(typeof(GameStart).Assembly);
        GameStart.RegisterScenes();
        Stage.StartWorld();
        UiConfig.ApplyText(PracticeSettings.Read().ToJsonString(), "bench");
        GraphicsLevel.Choose(2);
        App.RunFrame();

        double time = 0, bytes = 0, enter = 0;
        foreach (var place in places)
        {
            double arrival = Arrive(place, effects: true) - Arrive(place, effects: false);
            Arrive(place, effects: true);
            double full = Stage.MeasureFrames(FRAMES, STEP);
            double allocated = Stage.RunFrames(FRAMES, STEP).Bytes;
            Runner.Enabled = false;
            time = Math.Max(time, full - Stage.MeasureFrames(FRAMES, STEP));
            bytes = Math.Max(bytes, allocated - Stage.RunFrames(FRAMES, STEP).Bytes);
            enter = Math.Max(enter, arrival);
            Runner.Enabled = true;
        }
        Stage.Print("outdoors.ms", time, "ms");
        Stage.Print("outdoors.bytes", bytes, "B");
        Stage.Print("outdoors.enter.ms", enter, "ms");
        App.Stop();
    }

    static EffectsRunner Runner => Scenes.FindFirst<EffectsRunner>()!;

    /// <summary>The longest frame after the map was loaded. Of some arrivals the shortest one counts: the others had to wait for the machine.</summary>
    static double Arrive((int Map, int X, int Y) place, bool effects)
    {
        var longest = new double[ROUNDS];
        for (int round = 0; round < ROUNDS; round++)
        {
            MapLoader.Load(place.Map);
            Hero.Figure!.TeleportToTile(place.X, place.Y);
            Runner.Enabled = effects;
            // What the loading has left is collected some time later, with effects or without.
            GC.Collect();
            GC.Collect();
            for (int i = 0; i < ARRIVAL_FRAMES; i++)
                longest[round] = Math.Max(longest[round], Stage.RunFrame(STEP));
        }
        Runner.Enabled = true;
        return longest.Min();
    }
}
