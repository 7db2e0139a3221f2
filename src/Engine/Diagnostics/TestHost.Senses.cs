using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Orvane.Engine;

partial class TestHost
{
    readonly List<LogLine> log = [];
    readonly List<byte[]> sent = [];
    readonly List<string> expected = [];
    readonly ConcurrentQueue<Action> messages = [];
    /// <summary>Every exception, even if something caught it: a task that failed unnoticed keeps its own.</summary>
    readonly ConcurrentQueue<WeakReference> thrown = [];
    int checkedLines;

    /// <summary>Gets each connection that the program opens. Without it nobody answers.</summary>
    public Action<FarEnd>? Server { get; set; }

    /// <summary>Tells how many seconds the clocks were turned, before the program notices.</summary>
    public event Action<double>? TimePasses;

    /// <summary>What the program has logged.</summary>
    public string[] Lines
    {
        get
        {
            lock (log)
                return [.. log.Select(line => line.Text)];
        }
    }

    /// <summary>All messages that the program has sent.</summary>
    public byte[][] Sent
    {
        get
        {
            lock (log)
                return [.. sent];
        }
    }

    /// <summary>All that the last repaint drew: texts and pictures with their rectangles.</summary>
    public DrawnItem[] Drawn => GuiRecord.Items.ToArray();

    /// <summary>What the player can read now, in drawing order.</summary>
    public string[] Texts => [.. Drawn.Where(item => item.IsVisible).Select(item => item.Text).OfType<string>()];

    /// <summary>Warnings and errors with these words are part of the test. A tag alone, such as "[NET]", excuses no exception.</summary>
    public void Expect(params ReadOnlySpan<string> words) => expected.AddRange(words);

    public bool Shows(string text) => Walkthrough.IsShown(text);

    /// <summary>A drawn text, matched whole; the n-th from the top when there are several.</summary>
    public void Click(string text, int which = 1) => Click(Walkthrough.PlaceOf(text, which));

    public void Click(GuiPoint place) => Finish(Walkthrough.Click(place));

    /// <summary>One step as in a walkthrough, such as: type "hola".</summary>
    public void Do(string step) => Finish(Walkthrough.Play(step));

    void Listen()
    {
        Walkthrough.Listen();
        Log.Written += Hear;
        WebSocketClient.Sent += Hear;
        AppDomain.CurrentDomain.FirstChanceException += Hear;
    }

    void StopListening()
    {
        Walkthrough.StopListening();
        Log.Written -= Hear;
        WebSocketClient.Sent -= Hear;
        AppDomain.CurrentDomain.FirstChanceException -= Hear;
    }

    void Hear(LogLine line)
    {
        lock (log)
            log.Add(line);
    }

    void Hear(object? sender, FirstChanceExceptionEventArgs first) => thrown.Enqueue(new(first.Exception));

    void Hear(byte[] message)
    {
        lock (log)
            sent.Add(message);
    }

    MessageLine MakeLine(WebSocketClient client) => new MemoryLine(new(client), end => Server?.Invoke(end), messages.Enqueue);

    void DeliverMessages()
    {
        while (messages.TryDequeue(out var deliver))
            deliver();
    }

    void FailOnSurprise()
    {
        lock (log)
        {
            while (checkedLines < log.Count)
            {
                var line = log[checkedLines++];
                if (line.Kind != LogKind.Plain && !expected.Exists(words => Excuses(words, line)))
                    throw new UnexpectedLogLine(line);
            }
        }
    }

    static bool Excuses(string words, LogLine line) =>
        line.Text.Contains(words, StringComparison.Ordinal) && (line.Cause is null || !IsTag(words));

    /// <summary>Says only who wrote the line, not what happened; also when it is cut short.</summary>
    static bool IsTag(string words) => words.Length == 0 || words[0] == '[' && words.IndexOf(']') is var end && (end < 0 || end == words.Length - 1);
}

/// <summary>The program logged a warning or an error that its test did not expect.</summary>
public sealed class UnexpectedLogLine(LogLine line) : Exception($"{line.Kind} in the log: {line.Text}\n{line.Stack}");
