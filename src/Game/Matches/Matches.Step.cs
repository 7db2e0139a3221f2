/*
 * Paces the questions about when events begin: all rows while the countdown window is open,
 * otherwise only the watched ones during play.
 */
using Orvane.Engine;

namespace Orvane;

partial class Matches
{
    const double ASK_EVERY = 20, WATCH_EVERY = 60;

    static double lastAskedAt = LONG_AGO, lastWatchedAt = LONG_AGO;

    /// <summary>Asks the server when events begin, and how invasions stand.</summary>
    public static void Step()
    {
        if (HudWindows.Now.Countdown.IsOpen)
            AskForAll();
        else if (IsInGame && Clock.Game - lastWatchedAt >= WATCH_EVERY)
            AskForWatched();
        if (IsInGame)
            Invasions.AskForInvasions();
    }

    static bool IsInGame => GameStateManager.Instance?.State == GameState.InGame;

    /// <summary>
    /// Takes effect at the next Step that finds the countdown window open.
    /// </summary>
    internal static void AskAtOnce() => lastAskedAt = LONG_AGO;

    static void AskForAll()
    {
        if (Clock.Game - lastAskedAt < ASK_EVERY)
            return;
        // Both times are set because this round includes the watched rows.
        lastAskedAt = lastWatchedAt = Clock.Game;
        foreach (ref var row in AllRows.AsSpan())
            AskFor(ref row);
    }

    static void AskForWatched()
    {
        lastWatchedAt = Clock.Game;
        // By reference, since AskFor counts the question in the row itself; a copy would lose it.
        foreach (ref var row in AllRows.AsSpan())
        {
            if (row.IsWatched)
                AskFor(ref row);
        }
    }
}
