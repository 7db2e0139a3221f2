namespace Orvane.Engine;

partial class App
{
    static double pauseSeconds;

    /// <summary>
    /// After this frame nothing of the game runs on the main thread for so long, as when a phone puts the program away.
    /// Worker threads, tickers and the receiving side of sockets go on.
    /// </summary>
    public static void Pause(double seconds) => pauseSeconds = seconds;

    /// <summary>Between two frames. The caller says how the time is spent.</summary>
    internal static void TakePause(Action<double> spend)
    {
        if (pauseSeconds <= 0 || IsQuitting)
            return;
        double seconds = pauseSeconds;
        pauseSeconds = 0;
        Callbacks.TellAllPause(true);
        Preferences.WriteNow();
        spend(seconds);
        Callbacks.TellAllPause(false);
    }
}
