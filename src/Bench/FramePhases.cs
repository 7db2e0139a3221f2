/*
 * Turns frames one phase at a time, in place of App.RunFrame, and notes the time and memory of
 * each phase. The phases must keep the steps and order of App.RunFrame, or the figures describe
 * another frame. A scene has to be running before Print is called.
 */
using System.Diagnostics;
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Where the time and the memory of a frame go.</summary>
static class FramePhases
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

    public static void Print(string figure, Action? beforeEach = null)
    {
        var taken = Array.ConvertAll(phases, _ => new double[FRAMES]);
        var bytes = new double[phases.Length];
        for (int frame = 0; frame < FRAMES; frame++)
        {
            // Each frame gets the same step of time, however long the phases really take. The
            // caller's action also runs before the measuring begins.
            Clock.TurnByHand(1 / 60.0);
            beforeEach?.Invoke();
            for (int i = 0; i < phases.Length; i++)
            {
                // Memory is read first here and last below, so that reading it is not timed.
                long memory = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
                phases[i].Run();
                taken[i][frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                bytes[i] += GC.GetAllocatedBytesForCurrentThread() - memory;
            }
        }
        for (int i = 0; i < phases.Length; i++)
        {
            // Time is a median but memory an average, so rare allocations still show.
            Stage.Print($"{figure}.ms: {phases[i].Name}", Stage.Median(taken[i]), "ms");
            if (bytes[i] > 0)
                Stage.Print($"{figure}.bytes: {phases[i].Name}", bytes[i] / FRAMES, "B");
        }
    }
}
