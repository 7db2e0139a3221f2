using System.Diagnostics;

namespace Orvane.Engine;

public enum LogKind { Plain, Warning, Error, Exception }

/// <summary>One line of the log, as every listener gets it. Only errors and exceptions say where they came from, and which exception it was, if any.</summary>
public readonly record struct LogLine(LogKind Kind, string Text, string? Stack, DateTime Utc, Exception? Cause = null);

/// <summary>The log: every line goes to the console, a file and all listeners. Usable from any thread.</summary>
public static partial class Log
{
    static readonly Dictionary<(string Where, Type Error), double> recurring = [];

    /// <summary>Gets every line on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new(LogKind.Plain, text, null, DateTime.UtcNow));
    public static void Warning(string text) => Write(new(LogKind.Warning, text, null, DateTime.UtcNow));
    public static void Error(string text) => Write(new(LogKind.Error, text, new StackTrace(1).ToString(), DateTime.UtcNow));

    /// <summary>An unexpected exception, told in words of one's own; all of it stands behind them.</summary>
    public static void Error(string text, Exception cause) => Write(new(LogKind.Error, $"{text}: {cause}", new StackTrace(1).ToString(), DateTime.UtcNow, cause));

    /// <summary>An unexpected exception, with where it came from.</summary>
    public static void Exception(Exception error, string where)
    {
        string message = $"[{where}] {error.GetType().Name}: {error.Message}";
        Write(new(LogKind.Exception, message, error.InnerException is null ? error.StackTrace : error.ToString(), DateTime.UtcNow, error));
    }

    /// <summary>A fault that may come back every frame: it gives one line a second, not sixty.</summary>
    public static void Recurring(Exception error, string where)
    {
        lock (recurring)
        {
            double now = Clock.RealNow;
            if (recurring.TryGetValue((where, error.GetType()), out double last) && now - last < 1)
                return;
            recurring[(where, error.GetType())] = now;
        }
        Exception(error, where);
    }

    internal static void ForgetRecurring()
    {
        lock (recurring)
            recurring.Clear();
    }

    static void Write(LogLine line)
    {
        // What strangers write must not pass for lines of our own.
        line = line with { Text = line.Text.ReplaceLineEndings(" ") };
        Print(line.Text);
        Keep(line);
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try
            {
                listener(line);
            }
            catch (Exception error)
            {
                // Not through the log, which would ask the same listener again.
                Print($"[Log] {error.GetType().Name}: {error.Message}");
            }
        }
    }

    static void Print(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (Exception error) when (error is IOException or InvalidOperationException)
        {
            // Nobody reads the console any more.
        }
    }
}
