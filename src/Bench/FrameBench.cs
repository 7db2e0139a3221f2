using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Whole frames of the plaza.</summary>
static class FrameBench
{
    const int FRAMES = 1000;

    public static void Run(bool details)
    {
        Stage.Start("Demo", Demo.Build);
        Stage.Print("frame.ms", Stage.Measure(RunFrame, FRAMES), "ms");

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < FRAMES; i++)
            RunFrame();
        Stage.Print("frame.bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)FRAMES, "B");
        App.Stop();
    }

    static void RunFrame()
    {
        Clock.TurnByHand(1 / 60.0);
        App.RunFrame();
        Window.Swap();
    }
}
