using System.Diagnostics;

namespace Orvane.Tests;

/// <summary>One process of a test run. It counts its own results and tells the run about each failure.</summary>
abstract class TestJob
{
    /// <summary>A process that says nothing for so long hangs.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(3);

    const int SHOWN_LINES = 40;

    readonly Queue<string> output = new();
    long heardAt;

    /// <summary>What it runs, in a few words.</summary>
    public abstract string Name { get; }

    public int Passed { get; protected set; }
    public List<TestFailure> Failures { get; } = [];

    protected abstract IEnumerable<string> Arguments { get; }

    /// <summary>True when the line was a message to us and not something that the program printed.</summary>
    protected virtual bool Read(string line) => false;

    /// <summary>The process has ended; a reason is given when it had to be ended.</summary>
    protected abstract void Finish(int exitCode, string? killedBecause);

    public async Task Run()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, Arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        process.StandardInput.Close();
        heardAt = Stopwatch.GetTimestamp();
        process.OutputDataReceived += (_, line) => Hear(line.Data);
        process.ErrorDataReceived += (_, line) => Hear(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();

        string? killedBecause = null;
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        var end = process.WaitForExitAsync();
        while (await Task.WhenAny(end, timer.WaitForNextTickAsync().AsTask()) != end)
        {
            if (killedBecause is not null || Stopwatch.GetElapsedTime(Volatile.Read(ref heardAt)) < longestSilence)
                continue;
            killedBecause = $"hung: it said nothing for {longestSilence.TotalMinutes} minutes";
            process.Kill(entireProcessTree: true);
        }
        Finish(process.ExitCode, killedBecause);
    }

    protected void Fail(string name, string message)
    {
        lock (output)
            Failures.Add(new(name, message, [.. output]));
    }

    protected void ForgetOutput()
    {
        lock (output)
            output.Clear();
    }

    /// <summary>A line of a stack trace that only names xunit or .NET.</summary>
    protected static bool IsForeignFrame(string line) => line.TrimStart() is var text && (text.StartsWith("at Xunit.") || text.StartsWith("at System."));

    void Hear(string? line)
    {
        if (line is null)
            return;
        Volatile.Write(ref heardAt, Stopwatch.GetTimestamp());
        if (!Read(line))
            Keep(line);
    }

    /// <summary>Remembers a printed line for the case that something fails behind it.</summary>
    protected void Keep(string line)
    {
        if (IsForeignFrame(line))
            return;
        lock (output)
        {
            output.Enqueue(line);
            if (output.Count > SHOWN_LINES)
                output.Dequeue();
        }
    }
}

/// <summary>What went wrong, and the last lines that the program printed before.</summary>
sealed record TestFailure(string Name, string Message, string[] Output);
