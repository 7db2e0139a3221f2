using System.Diagnostics;
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Whole frames of the plaza.</summary>
static class FrameBench
{
    const int FRAMES = 1000;

    // As in App.RunFrame.
    static readonly (string Name, Action Run)[] phases =
    [
        ("input, clocks, tasks", () => { Input.BeginFrame(); Clock.Advance(); Wait.Resume(); MainThread.Drain(); Callbacks.SetUpNew(); }),
        ("updates", Callbacks.RunUpdates),
        ("late updates", () => { Callbacks.SetUpNew(); Callbacks.RunLateUpdates(); }),
        ("drawing", Renderers.DrawFrame),
        ("GUI", Gui.RunFrame),
        ("end of frame", () => { Scenes.EndFrame(); Audio.Update(); Preferences.WriteIfDue(); }),
        ("swap", Window.Swap),
    ];

    public static void Run(bool details)
    {
        Stage.Start("Demo", Demo.World.Build);
        Stage.Print("frame.ms", Stage.Measure(RunFrame, FRAMES), "ms");

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
            RunFrame();
        Stage.Print("frame.bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)FRAMES, "B");
        Stage.Print("frame.draws", RenderCounts.Draws, "draws");

        if (details)
        {
            PrintPhases();
            PrintView();
        }
        Stage.Print("frame.shadows.ms", MeasureShadows(), "ms");
        Stage.Print("frame.sheets.ms", MeasureSheets(), "ms");
        App.Stop();
    }

    /// <summary>What shadows add to the plaza.</summary>
    static double MeasureShadows()
    {
        double without = Stage.Measure(RunFrame, FRAMES);
        Atmosphere.Shadows = new(Camera.Main!.Owner.Position + new Vector3(0, 0, 1500), 2600, 0.5f);
        double with = Stage.Measure(RunFrame, FRAMES);
        Atmosphere.Shadows = default;
        return with - without;
    }

    /// <summary>The plaza with 60 effects, each of which rewrites its mesh in every frame.</summary>
    static double MeasureSheets()
    {
        var sheets = new Mesh[60];
        for (int i = 0; i < sheets.Length; i++)
        {
            sheets[i] = new() { IsDynamic = true, Vertices = [new(0, 0, 0), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)] };
            sheets[i].SetTriangles([0, 1, 2, 0, 2, 3]);
            var renderer = new SceneObject("Sheet") { LocalPosition = new(i, 2, 0) }.Add<MeshRenderer>();
            renderer.Mesh = sheets[i];
            renderer.Material = new(Shader.Find("Sprites/Default"));
        }
        return Stage.Measure(() =>
        {
            foreach (var sheet in sheets)
            {
                sheet.Changed();
                sheet.RecalculateBounds();
            }
            RunFrame();
        }, FRAMES);
    }

    static void RunFrame()
    {
        Clock.TurnByHand(1 / 60.0);
        App.RunFrame();
        Window.Swap();
    }

    /// <summary>Where the time and the memory of a frame go.</summary>
    static void PrintPhases()
    {
        var taken = Array.ConvertAll(phases, _ => new double[FRAMES]);
        var bytes = new double[phases.Length];
        for (int frame = 0; frame < FRAMES; frame++)
        {
            Clock.TurnByHand(1 / 60.0);
            for (int i = 0; i < phases.Length; i++)
            {
                long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
                phases[i].Run();
                taken[i][frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                bytes[i] += GC.GetAllocatedBytesForCurrentThread() - memory;
            }
        }
        for (int i = 0; i < phases.Length; i++)
        {
            Stage.Print($"frame.ms: {phases[i].Name}", Stage.Median(taken[i]), "ms");
            if (bytes[i] > 0)
                Stage.Print($"frame.bytes: {phases[i].Name}", bytes[i] / FRAMES, "B");
        }
    }

    /// <summary>How much of the plaza the camera sees.</summary>
    static void PrintView()
    {
        foreach (string home in (ReadOnlySpan<string>)["Things", "People", "Ground"])
        {
            var renderers = new List<Renderer>();
            Scenes.Find(home)!.GetAllBelow(renderers);
            Console.WriteLine($"{home}: {renderers.Count(renderer => renderer.WasSeen)} of {renderers.Count} in view");
        }
    }
}
