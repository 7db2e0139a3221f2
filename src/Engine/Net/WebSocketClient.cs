namespace Orvane.Engine;

/// <summary>
/// One WebSocket connection for binary messages. Received ones wait in a list, under its lock, until the main thread drains it.
/// Opened, Failed and Closed are raised on the main thread.
/// </summary>
public sealed partial class WebSocketClient(string address)
{
    public string Address { get; } = address;
    public bool IsOpen => false;

    public event Action? Opened;
    public event Action<string>? Failed;
    public event Action<int>? Closed;

    /// <summary>Each entry is one whole message. Lock it while reading or taking.</summary>
    public List<byte[]> Received { get; } = [];

    public void Connect() => MainThread.Post(() => Failed?.Invoke("sin red"));

    /// <summary>Queued in order, from any thread; false when the socket is not open.</summary>
    public bool Send(byte[] message) => false;

    /// <summary>Never blocks.</summary>
    public void Close() => MainThread.Post(() => Closed?.Invoke(1000));

    internal void RaiseOpened() => Opened?.Invoke();
}
