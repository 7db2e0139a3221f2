/*
 * Measures whole frames of the demo world: their time, memory and draws, then what shadows add,
 * then the frame with 60 changing meshes. The order matters, because the sheets are never removed
 * and would be part of whatever is measured after them. Unlike the figure for shadows, the one for
 * sheets is the time of the entire frame, not a difference.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Whole frames of the plaza.</summary>
static class FrameBench
{
    const int FRAMES = 1000;

    public static void Run(bool details)
    {
        Stage.Start("Demo", Demo.World.Build);
        Stage.Print("frame.ms", Stage.MeasureFrames(FRAMES), "ms");

        // A second loop counts the memory, so that what the time measurement itself allocates
        // stays out.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
            Stage.RunFrame();
        Stage.Print("frame.bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)FRAMES, "B");
        Stage.Print("frame.draws", RenderCounts.Draws, "draws");

        if (details)
        {
            // This turns a thousand more frames, phase by phase; the view printed afterwards is
            // that of the last frame drawn.
            FramePhases.Print("frame");
            PrintView();
        }
        Stage.Print("frame.shadows.ms", MeasureShadows(), "ms");
        Stage.Print("frame.sheets.ms", MeasureSheets(), "ms");
        App.Stop();
    }

    /// <summary>What shadows add to the plaza.</summary>
    static double MeasureShadows()
    {
        double without = Stage.MeasureFrames(FRAMES);
        Atmosphere.Shadows = new(Camera.Main!.Owner.Position + new Vector3(0, 0, 1500), 2600, 0.5f);
        double with = Stage.MeasureFrames(FRAMES);
        // Without this the sheets would be measured with shadows too.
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
            // Two triangles share the diagonal from corner 0 to corner 2 and make one square.
            sheets[i].SetTriangles([0, 1, 2, 0, 2, 3]);
            var renderer = new SceneObject("Sheet") { LocalPosition = new(i, 2, 0) }.Add<MeshRenderer>();
            renderer.Mesh = sheets[i];
            renderer.Material = new(Shader.Find("Sprites/Default"));
        }
        return Stage.Measure(() =>
        {
            foreach (var sheet in sheets)
            {
                // The corners keep their values; reporting a change is what makes the mesh count
                // as rewritten. This and the new bounds belong to the measured time.
                sheet.Changed();
                sheet.RecalculateBounds();
            }
            Stage.RunFrame();
        }, FRAMES);
    }

    /// <summary>How much of the plaza the camera sees.</summary>
    static void PrintView()
    {
        // These names have to exist in the demo world, as the result of Find is used unchecked.
        foreach (string home in (ReadOnlySpan<string>)["Things", "People", "Ground"])
        {
            var renderers = new List<Renderer>();
            Scenes.Find(home)!.GetAllBelow(renderers);
            Console.WriteLine($"{home}: {renderers.Count(renderer => renderer.WasSeen)} of {renderers.Count} in view");
        }
    }
}
