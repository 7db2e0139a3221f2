namespace Orvane.Engine;

/// <summary>
/// One WebSocket connection for binary messages. Received ones wait in a list, under its lock, until the main thread drains it.
/// The events are raised on the main thread: Opened or Failed first, and after Opened one Closed. After <see cref="Close"/>
/// only Closed is still to come.
/// </summary>
public sealed class WebSocketClient(string address)
{
    const int NORMAL = 1000;

    enum State { New, Connecting, Open, Over }

    readonly Lock gate = new();
    volatile State state;
    bool isUnwanted;

    /// <summary>What arrives before anybody knows that the connection is open. Under the lock of <see cref="Received"/>.</summary>
    readonly List<byte[]> early = [];
    bool isAnnounced;

    MessageLine? line;

    public string Address { get; } = address;
    public bool IsOpen => state == State.Open;

    public event Action? Opened;
    public event Action<string>? Failed;
    /// <summary>With the code of the WebSocket protocol; 1006 when the line broke.</summary>
    public event Action<int>? Closed;

    /// <summary>Each entry is one whole message. Lock it while reading or taking.</summary>
    public List<byte[]> Received { get; } = [];

    /// <summary>Gets each message that any connection sends, on the thread that sends it.</summary>
    internal static event Action<byte[]>? Sent;

    /// <summary>Makes the line of a new connection; a test host has its own kind.</summary>
    internal static Func<WebSocketClient, MessageLine> MakeLine { get; set; } = SocketLine.To;

    /// <summary>Once; a new connection needs a new client.</summary>
    public void Connect()
    {
        lock (gate)
        {
            if (state != State.New)
                throw new InvalidOperationException("It has been connected before.");
            state = State.Connecting;
            line = MakeLine(this);
        }
        line.Start();
    }

    /// <summary>Queued in order, from any thread; false when the socket is not open.</summary>
    public bool Send(byte[] message)
    {
        lock (gate)
        {
            if (state != State.Open)
                return false;
            line!.Send(message);
        }
        Sent?.Invoke(message);
        return true;
    }

    /// <summary>In any state. Never blocks; what was sent before still goes out.</summary>
    public void Close()
    {
        isUnwanted = true;
        OnClosed(NORMAL);
        line?.Close();
    }

    // What the line reports, from any thread.
    internal void OnOpened()
    {
        lock (gate)
        {
            if (state != State.Connecting)
                return;
            state = State.Open;
        }
        MainThread.Post(() =>
        {
            lock (Received)
            {
                Received.AddRange(early);
                early.Clear();
                isAnnounced = true;
            }
            if (!isUnwanted)
                Opened?.Invoke();
        });
    }

    internal void OnFailed(string reason) => End(() =>
    {
        if (isUnwanted)
            Closed?.Invoke(NORMAL);
        else
            Failed?.Invoke(reason);
    });

    internal void OnClosed(int code) => End(() => Closed?.Invoke(code));

    internal void OnMessage(byte[] message)
    {
        lock (Received)
            (isAnnounced ? Received : early).Add(message);
    }

    void End(Action raise)
    {
        lock (gate)
        {
            if (state == State.Over)
                return;
            state = State.Over;
        }
        MainThread.Post(() => _ = RaiseLater(raise));
    }

    /// <summary>A frame later, so that the messages before the end are handled first.</summary>
    static async Task RaiseLater(Action raise)
    {
        await Wait.NextFrame();
        try
        {
            raise();
        }
        catch (Exception error)
        {
            Log.Exception(error, "conexión");
        }
    }
}

/// <summary>What carries the messages of one connection.</summary>
abstract class MessageLine
{
    internal abstract void Start();
    internal abstract void Send(byte[] message);
    internal abstract void Close();
}
