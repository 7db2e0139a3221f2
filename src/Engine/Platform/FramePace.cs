using System.Diagnostics;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>Keeps the frames of the window at their even distance.</summary>
static class FramePace
{
    static long dueAt;

    /// <summary>Sleeps until the next frame is due. After a long frame the next one follows at once, and none is made up for.</summary>
    internal static void SleepUntilDue()
    {
        long frameLength = Stopwatch.Frequency / Math.Clamp(Screen.FramesPerSecond, 1, 1000);
        long now = Stopwatch.GetTimestamp();
        dueAt += frameLength;
        if (dueAt <= now || dueAt > now + frameLength)
        {
            dueAt = now;
            return;
        }
        SDL_DelayNS((ulong)((dueAt - now) * (1e9 / Stopwatch.Frequency)));
    }
}
