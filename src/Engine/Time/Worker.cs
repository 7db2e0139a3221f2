namespace Orvane.Engine;

/// <summary>Work on other threads. It is counted, so that the clocks of a test stand until its result is there.</summary>
public static class Worker
{
    static int underWay;

    internal static int UnderWay => Volatile.Read(ref underWay);

#pragma warning disable RS0030 // This is what the ban leads to.
    public static Task Run(Action work) => Count(Task.Run(work));
    public static Task Run(Func<Task> work) => Count(Task.Run(work));
    public static Task<T> Run<T>(Func<T> work) => Count(Task.Run(work));
    public static Task<T> Run<T>(Func<Task<T>> work) => Count(Task.Run(work));
#pragma warning restore RS0030

    /// <summary>For what was started elsewhere, such as a request. Await the task that this gives.</summary>
    public static Task<T> Count<T>(Task<T> task)
    {
        var result = Begin<T>();
        task.ContinueWith(done => End(result, done), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return result.Task;
    }

    /// <summary>Lets work on another thread go on after this much time on the engine's clocks, which do not stand for it meanwhile.</summary>
    public static Task Sleep(double seconds)
    {
        var over = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        MainThread.Post(() => _ = Wake(over, seconds));
        Interlocked.Decrement(ref underWay);
        return over.Task;
    }

    static async Task Wake(TaskCompletionSource sleeper, double seconds)
    {
        await Wait.Seconds(seconds);
        Interlocked.Increment(ref underWay);
        sleeper.SetResult();
    }

    static Task Count(Task task)
    {
        var result = Begin<bool>();
        task.ContinueWith(done => End(result, done), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return result.Task;
    }

    static TaskCompletionSource<T> Begin<T>()
    {
        Interlocked.Increment(ref underWay);
        // The main thread must be told before the count goes down, so at once. What other threads do next would hold the count up.
        return new(SynchronizationContext.Current is null ? TaskCreationOptions.RunContinuationsAsynchronously : TaskCreationOptions.None);
    }

    static void End<T>(TaskCompletionSource<T> result, Task done)
    {
        if (done is Task<T> task)
            result.SetFromTask(task);
        else if (done.IsCompletedSuccessfully)
            result.SetResult(default!);
        else if (done.IsCanceled)
            result.SetCanceled();
        else
            result.SetException(done.Exception!.InnerExceptions);
        Interlocked.Decrement(ref underWay);
    }
}
