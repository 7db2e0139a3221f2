using System.Diagnostics;

namespace Orvane.Engine;

/// <summary>
/// The clocks of the game, in seconds. All stand still within a frame except <see cref="RealNow"/>.
/// Tests turn them by hand.
/// </summary>
public static class Clock
{
    /// <summary>Game time never advances by more than this in one frame, however long the frame took.</summary>
    public const double LONGEST_STEP = 1.0 / 3;

    static long startedAt = Stopwatch.GetTimestamp();
    static double handNow;

    /// <summary>True when a test turns the clocks: real time then stands still between frames as well.</summary>
    public static bool ByHand { get; private set; }

    /// <summary>Real time since the start, read anew at each call and from any thread.</summary>
    public static double RealNow => ByHand ? Volatile.Read(ref handNow) : Stopwatch.GetElapsedTime(startedAt).TotalSeconds;

    /// <summary>Real time at the beginning of this frame.</summary>
    public static double Unscaled { get; private set; }

    /// <summary>The true length of the last frame.</summary>
    public static double UnscaledStep { get; private set; }

    /// <summary>Game time: it can be slowed and stopped by <see cref="Scale"/>.</summary>
    public static double Game { get; private set; }

    /// <summary>How far game time advanced with this frame.</summary>
    public static double Step { get; private set; }

    /// <summary>The step as the float that most formulas want.</summary>
    public static float StepF => (float)Step;

    /// <summary>1 is normal speed, 0 stops the game time.</summary>
    public static double Scale { get; set; } = 1;

    /// <summary>For recordings: every frame counts as so many seconds, however long it takes. 0 is real time.</summary>
    public static double FixedStep { get; set; }

    /// <summary>Counts frames; all GUI events of a frame see the same number.</summary>
    public static int Frame { get; private set; }

    internal static void Advance()
    {
        double now = RealNow;
        UnscaledStep = FixedStep > 0 ? FixedStep : Math.Max(0, now - Unscaled);
        Unscaled = now;
        Step = Math.Min(UnscaledStep, LONGEST_STEP) * Scale;
        Game += Step;
        Frame++;
    }

    internal static void TurnByHand(double seconds) => Volatile.Write(ref handNow, handNow + seconds);

    internal static void Reset(bool byHand)
    {
        ByHand = byHand;
        handNow = 0;
        startedAt = Stopwatch.GetTimestamp();
        Unscaled = UnscaledStep = Game = Step = 0;
        Scale = 1;
        FixedStep = 0;
        Frame = 0;
    }
}
