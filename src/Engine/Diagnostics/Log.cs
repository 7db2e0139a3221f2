namespace Orvane.Engine;

public enum LogKind { Plain, Warning, Error, Exception }

/// <summary>One line of the log, as every listener gets it.</summary>
public readonly record struct LogLine(LogKind Kind, string Text, string? Stack, DateTime Utc);

/// <summary>The log: every line goes to the console, a file and all listeners. Usable from any thread.</summary>
public static partial class Log
{
    /// <summary>Gets every line on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new(LogKind.Plain, text, null, DateTime.UtcNow));
    public static void Warning(string text) => Write(new(LogKind.Warning, text, null, DateTime.UtcNow));
    public static void Error(string text) => Write(new(LogKind.Error, text, null, DateTime.UtcNow));

    /// <summary>An unexpected exception, with where it came from.</summary>
    public static void Exception(Exception error, string where) =>
        Write(new(LogKind.Exception, $"[{where}] {error.GetType().Name}: {error.Message}", error.StackTrace, DateTime.UtcNow));

    static void Write(LogLine line)
    {
        Console.Error.WriteLine(line.Stack is null ? line.Text : line.Text + "\n" + line.Stack);
        Written?.Invoke(line);
    }
}
