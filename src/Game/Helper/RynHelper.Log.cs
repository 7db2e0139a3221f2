/*
 * Keeps the log of a long hunt short. LogRate takes an interpolated text as a RareLine, whose
 * constructor asks MayLog whether the key is due, and a line that is not due is never put
 * together. LogDecision adds a filter for repeated choices, and LogSummary condenses the counters
 * of the hunt into one line about every 30 s. ResetLog brings all of this back to its start.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

// A hunt lasts for hours: its lines come seldom.
partial class RynHelper
{
    const double SUMMARY = 30;

    /// <summary>
    /// Game time of the last line for each key and number. Entries stay until ResetLog.
    /// </summary>
    static readonly Dictionary<(string Key, int Number), double> loggedAt = [];
    static (int Target, int Skill) lastDecision = (0, -2);
    static double summaryAt, pausedSeconds;
    static int sent, acknowledged, expired, pauses;

    /// <summary>The same key at most so often. The text is made only when it is written.</summary>
    static void LogRate(string key, double every, [InterpolatedStringHandlerArgument(nameof(key), nameof(every))] RareLine line) => line.Write();

    static void LogRate(string key, int number, double every, [InterpolatedStringHandlerArgument(nameof(key), nameof(number), nameof(every))] RareLine line) => line.Write();

    static bool MayLog(string key, int number, double every)
    {
        // A line held back does not move the time, so a steady stream with a limit of 60 still
        // writes at 0, 60 and 120 s.
        if (loggedAt.TryGetValue((key, number), out double last) && Clock.Game - last < every)
            return false;
        loggedAt[(key, number)] = Clock.Game;
        return true;
    }

    static void LogDecision(GameEntity target, int skill)
    {
        if (lastDecision == (target.ServerId, skill))
            return;
        // Remembered even when LogRate holds the line back, so that choice is not written later
        // unless another one comes in between.
        lastDecision = (target.ServerId, skill);
        LogRate("dec", 1, $"[Helper] objetivo {target.DisplayName} ({target.ServerId}) skill {(skill < 1 ? "golpe normal" : $"{RynGameData.SkillName(skill)} ({skill})")}, en vuelo {pending.Count}");
    }

    static void LogSummary()
    {
        if (Clock.Game - summaryAt < SUMMARY)
            return;
        // The first pass finds summaryAt at 0 and just opens the window, as its counters do not
        // cover a known span. A window with nothing sent and no pauses is left out too.
        if (summaryAt > 0 && (sent > 0 || pauses > 0))
            Log.Info(string.Create(Cultures.Player, $"[Helper] resumen 30 s: enviados {sent}, confirmados {acknowledged}, vencidos {expired}, en vuelo {pending.Count}, pausas por atraso {pauses} ({pausedSeconds:F0} s)"));
        summaryAt = Clock.Game;
        sent = acknowledged = expired = pauses = 0;
        pausedSeconds = 0;
    }

    static void ResetLog()
    {
        loggedAt.Clear();
        lastDecision = (0, -2);
        summaryAt = pausedSeconds = 0;
        sent = acknowledged = expired = pauses = 0;
    }

    /// <summary>A text that is not even put together when its key has written a moment ago.</summary>
    [InterpolatedStringHandler]
    ref struct RareLine
    {
        readonly bool isWritten;
        DefaultInterpolatedStringHandler text;

        /// <summary>
        /// A key without a number is stored under number 0, so it shares its limit with a call that
        /// passes 0 for the same key.
        /// </summary>
        public RareLine(int literals, int holes, string key, double every, out bool isWritten) : this(literals, holes, key, 0, every, out isWritten) { }

        public RareLine(int literals, int holes, string key, int number, double every, out bool isWritten)
        {
            // The out value tells the calling code whether to go on: on false it skips the Append
            // calls and does not evaluate the holes, so lookups such as SkillName cost nothing.
            this.isWritten = isWritten = MayLog(key, number, every);
            text = isWritten ? new(literals, holes, Cultures.Player) : default;
        }

        public void AppendLiteral(string part) => text.AppendLiteral(part);
        public void AppendFormatted<T>(T value) => text.AppendFormatted(value);
        public void AppendFormatted<T>(T value, string format) => text.AppendFormatted(value, format);

        public void Write()
        {
            // Without the check an empty line would be logged. ToStringAndClear also gives back
            // the handler's buffer, so a line is written once.
            if (isWritten)
                Log.Info(text.ToStringAndClear());
        }
    }
}
