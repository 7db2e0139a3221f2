namespace Orvane.Engine;

/// <summary>Things that asynchronous code of the main thread can await.</summary>
public static class Wait
{
    static readonly List<Waiter> waiters = [];

    /// <summary>Resumes in the next frame.</summary>
    public static Task NextFrame() => Add(new(double.NegativeInfinity, Clock.Frame + 1, default));

    /// <summary>Resumes after this much real time, on the engine's clocks.</summary>
    public static Task Seconds(double seconds, CancellationToken cancel = default) =>
        Add(new(Clock.RealNow + seconds, 0, cancel));

    /// <summary>Gives whether the task ended within the limit. The task itself goes on.</summary>
    public static async Task<bool> For(Task task, double seconds)
    {
        using var stop = new CancellationTokenSource();
        var first = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _ = Signal(task, first);
        _ = Signal(Seconds(seconds, stop.Token), first);
        await first.Task;
        stop.Cancel();
        return task.IsCompleted;
    }

    // Task.WhenAny would go through the thread pool, and frames could pass meanwhile.
    static async Task Signal(Task task, TaskCompletionSource first)
    {
        await task.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        first.TrySetResult();
    }

    internal static void Resume()
    {
        // Backwards, so that the last one can fill the gap.
        for (int i = waiters.Count - 1; i >= 0; i--)
        {
            var waiter = waiters[i];
            if (!waiter.Cancel.IsCancellationRequested && (Clock.Unscaled < waiter.DueAt || Clock.Frame < waiter.DueFrame))
                continue;

            waiters[i] = waiters[^1];
            waiters.RemoveAt(waiters.Count - 1);
            if (waiter.Cancel.IsCancellationRequested)
                waiter.Source.TrySetCanceled(waiter.Cancel);
            else
                waiter.Source.TrySetResult();
        }
    }

    internal static void Reset() => waiters.Clear();

    static Task Add(Waiter waiter)
    {
        if (!MainThread.IsCurrent)
            throw new InvalidOperationException("Only the main thread waits on the engine's clocks.");
        waiters.Add(waiter);
        return waiter.Source.Task;
    }

    sealed record Waiter(double DueAt, int DueFrame, CancellationToken Cancel)
    {
        public TaskCompletionSource Source { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
