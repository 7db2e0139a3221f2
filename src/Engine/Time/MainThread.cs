using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Brings work from other threads and resumed tasks to the main thread, once a frame.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> posted = new();
    static int threadId;

    internal static bool HasPosted => !posted.IsEmpty;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == threadId;

    /// <summary>Runs at the next drain, never inside this call.</summary>
    public static void Post(Action work) => posted.Enqueue((static state => ((Action)state!)(), work));

    /// <summary>Makes this thread the main one: code that awaits on it resumes on it.</summary>
    internal static void Claim()
    {
        threadId = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(new Context());
        TaskScheduler.UnobservedTaskException -= ReportForgotten;
        TaskScheduler.UnobservedTaskException += ReportForgotten;
    }

    /// <summary>Runs what was posted before the call; what that posts in turn waits for the next drain.</summary>
    internal static void Drain()
    {
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var item); count--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception error)
            {
                Log.Exception(error, "tarea");
            }
        }
    }

    internal static void Reset() => posted.Clear();

    /// <summary>Nobody awaited the task that failed.</summary>
    static void ReportForgotten(object? sender, UnobservedTaskExceptionEventArgs forgotten)
    {
        forgotten.SetObserved();
        foreach (var error in forgotten.Exception.InnerExceptions)
            Log.Exception(error, "tarea");
    }

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? state) => posted.Enqueue((work, state));

        public override void Send(SendOrPostCallback work, object? state)
        {
            if (!IsCurrent)
                throw new NotSupportedException("Nothing may wait for the main thread.");
            work(state);
        }
    }
}
