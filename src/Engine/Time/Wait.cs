namespace Orvane.Engine;

/// <summary>Things that asynchronous code of the main thread can await. What is due in the same frame resumes in the order of asking.</summary>
public static class Wait
{
    static readonly List<Waiter> waiters = [];
    static TaskCompletionSource? nextFrame;

    /// <summary>Resumes in the next frame.</summary>
    public static Task NextFrame()
    {
        CheckThread();
        return (nextFrame ??= NewSource()).Task;
    }

    /// <summary>Resumes after this much real time, on the engine's clocks.</summary>
    public static Task Seconds(double seconds, CancellationToken cancel = default)
    {
        CheckThread();
        var waiter = new Waiter(Clock.RealNow + seconds, cancel, NewSource());
        waiters.Add(waiter);
        return waiter.Source.Task;
    }

    /// <summary>Gives whether the task ended within the limit. The task itself goes on.</summary>
    public static async Task<bool> For(Task task, double seconds)
    {
        double end = Clock.RealNow + seconds;
        while (!task.IsCompleted && Clock.RealNow < end)
            await NextFrame();
        return task.IsCompleted;
    }

    internal static void Resume()
    {
        var frame = nextFrame;
        nextFrame = null;
        frame?.SetResult();

        int kept = 0;
        for (int i = 0; i < waiters.Count; i++)
        {
            var waiter = waiters[i];
            if (waiter.Cancel.IsCancellationRequested)
                waiter.Source.SetCanceled(waiter.Cancel);
            else if (Clock.Unscaled >= waiter.DueAt)
                waiter.Source.SetResult();
            else
                waiters[kept++] = waiter;
        }
        waiters.RemoveRange(kept, waiters.Count - kept);
    }

    internal static void Reset()
    {
        waiters.Clear();
        nextFrame = null;
    }

    /// <summary>Who waits resumes at the next drain, never inside the call that ends the waiting.</summary>
    static TaskCompletionSource NewSource() => new(TaskCreationOptions.RunContinuationsAsynchronously);

    static void CheckThread()
    {
        if (!MainThread.IsCurrent)
            throw new InvalidOperationException("Only the main thread waits on the engine's clocks.");
    }

    readonly record struct Waiter(double DueAt, CancellationToken Cancel, TaskCompletionSource Source);
}
