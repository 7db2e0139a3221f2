namespace Orvane.Engine;

/// <summary>
/// Calls something in even steps on another thread, also while the program is paused. When a test turns the clocks, it follows them.
/// </summary>
public sealed class Ticker : IDisposable
{
    static readonly List<Ticker> byHand = [];

    readonly double seconds;
    readonly Action tick;
    readonly Timer? timer;
    double dueAt;
    int running;

    public Ticker(double seconds, Action tick)
    {
        this.seconds = seconds;
        this.tick = tick;
        dueAt = Clock.RealNow + seconds;
        if (Clock.ByHand)
            Do(all => all.Add(this));
        else
            timer = new(_ => Tick(), null, TimeSpan.FromSeconds(seconds), TimeSpan.FromSeconds(seconds));
    }

    /// <summary>A tick that has begun still comes to its end.</summary>
    public void Dispose()
    {
        timer?.Dispose();
        Do(all => all.Remove(this));
    }

    /// <summary>The clocks were turned: starts what is due by now. What a jump passes over is left out.</summary>
    internal static void Follow() => Do(all =>
    {
        foreach (var ticker in all)
        {
            double late = Clock.RealNow - ticker.dueAt;
            if (late < 0)
                continue;
            ticker.dueAt += (Math.Floor(late / ticker.seconds) + 1) * ticker.seconds;
            _ = Worker.Run(ticker.Tick);
        }
    });

    internal static void Reset() => Do(all => all.Clear());

    static void Do(Action<List<Ticker>> change)
    {
        lock (byHand)
            change(byHand);
    }

    void Tick()
    {
        // A slow tick is not overtaken by the next.
        if (Interlocked.Exchange(ref running, 1) == 1)
            return;
        try
        {
            tick();
        }
        catch (Exception error)
        {
            Log.Exception(error, "reloj");
        }
        finally
        {
            Volatile.Write(ref running, 0);
        }
    }
}
