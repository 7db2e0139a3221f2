using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// The real program inside a test's process: without window, OpenGL and sound, in a fresh data folder, with clocks that stand until
/// the test turns them. Before time passes, all work of other threads and all messages under way have arrived.
/// A warning or an error in the log that the test did not expect makes it fail.
/// </summary>
public partial class TestHost : IDisposable
{
    const double FRAME = 1 / 30.0;

    /// <summary>Real time after which work on other threads counts as hanging.</summary>
    static readonly TimeSpan longestWork = TimeSpan.FromMinutes(1);

    /// <summary>On a busy machine a thread may stand still for long.</summary>
    static readonly TimeSpan longestHold = TimeSpan.FromSeconds(5);

    static TestHost? running;

    readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;

    /// <summary>Files that must be there before the start are written by the given action.</summary>
    protected TestHost(AppSettings settings, Action<string>? prepare)
    {
        if (running is not null)
            throw new InvalidOperationException("Another test host still runs: begin it with \"using\".");
        Folder = DataFolder.Root = Directory.CreateTempSubdirectory("test-").FullName;
        prepare?.Invoke(Folder);
        Listen();
        WebSocketClient.MakeLine = MakeLine;
        App.Start(settings with { Test = true, DataFolder = Folder });
        running = this;
    }

    /// <summary>The data folder, which goes with the host.</summary>
    public string Folder { get; }

    public static TestHost Start(AppSettings settings, Action<string>? prepare = null) => new(settings, prepare);

    public void Frame(double seconds = FRAME)
    {
        FinishWork();
        PassTime(seconds);
        RunFrame();
    }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Frame();
    }

    /// <summary>So many seconds of real time on the engine's clocks.</summary>
    public void Seconds(double seconds)
    {
        for (double end = Clock.RealNow + seconds - FRAME / 2; Clock.RealNow < end;)
            Frame();
    }

    /// <summary>Runs frames until something holds; fails when it does not within so many seconds of the engine's clocks.</summary>
    public void Until(Func<bool> holds, double seconds = 60)
    {
        for (double end = Clock.RealNow + seconds; !holds(); Frame())
        {
            if (Clock.RealNow >= end)
                throw new TimeoutException($"It does not hold within {seconds} s; the scene is \"{Scenes.ActiveName}\", {Walkthrough.ListTexts()}");
        }
    }

    /// <summary>Runs frames while the clocks stand, until something outside this process has answered.</summary>
    public void UntilAnswered(Func<bool> holds)
    {
        long start = Stopwatch.GetTimestamp();
        for (var spin = new SpinWait(); !holds(); spin.SpinOnce())
        {
            Frame(0);
            if (Stopwatch.GetElapsedTime(start) > longestWork)
                throw new TimeoutException("There is no answer.");
        }
    }

    /// <summary>Runs frames until a task of the program has ended, and gives its result.</summary>
    public T Finish<T>(Task<T> task)
    {
        Finish((Task)task);
        return task.GetAwaiter().GetResult();
    }

    public void Finish(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <summary>The program is put away for so long and then comes back.</summary>
    public void Pause(double seconds)
    {
        App.Pause(seconds);
        Frame();
    }

    public virtual void Dispose()
    {
        // A test that fails already keeps its own reason.
        bool hasFailed = Marshal.GetExceptionPointers() != 0;
        try
        {
            FinishWork();
        }
        finally
        {
            PutAway();
        }
        if (!hasFailed)
            FailOnSurprise();
        GC.SuppressFinalize(this);
    }

    /// <summary>The program's static state goes, and with it what that still holds.</summary>
    protected virtual void ForgetState() { }

    void PutAway()
    {
        App.Stop();
        Ticker.Reset();
        WebSocketClient.MakeLine = SocketLine.To;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        ForgetState();
        Device.BeItself();
        FindForgottenFailures();
        StopListening();
        Directory.Delete(Folder, recursive: true);
        running = null;
    }

    /// <summary>Tasks that failed and were never awaited are found now, not in a later test.</summary>
    void FindForgottenFailures()
    {
        // Whatever ran last may still hold its exception for a moment.
        long start = Stopwatch.GetTimestamp();
        do
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        while (thrown.Any(error => error.IsAlive) && Stopwatch.GetElapsedTime(start) < longestHold);
    }

    void RunFrame()
    {
        App.RunFrame();
        DeliverMessages();
        App.TakePause(seconds =>
        {
            for (double end = Clock.RealNow + seconds - FRAME / 2; Clock.RealNow < end;)
            {
                PassTime(FRAME);
                WaitWhile(static () => Worker.UnderWay > 0);
                DeliverMessages();
            }
        });
        FailOnSurprise();
    }

    void PassTime(double seconds)
    {
        Clock.TurnByHand(seconds);
        TimePasses?.Invoke(seconds);
        Ticker.Follow();
    }

    /// <summary>Until no other thread works any more, nor has anything for the main thread. No frame runs meanwhile.</summary>
    void FinishWork() => WaitWhile(() =>
    {
        MainThread.Drain();
        DeliverMessages();
        return Worker.UnderWay > 0 || MainThread.HasPosted;
    });

    static void WaitWhile(Func<bool> isBusy)
    {
        long start = Stopwatch.GetTimestamp();
        for (var spin = new SpinWait(); isBusy(); spin.SpinOnce())
        {
            if (Stopwatch.GetElapsedTime(start) > longestWork)
                throw new TimeoutException($"Work on another thread does not end: {Worker.UnderWay} under way.");
        }
    }
}
