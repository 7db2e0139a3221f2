namespace Orvane.Engine;

/// <summary>
/// The server's end of a connection that stays inside a test's process. It hears the client only between two frames;
/// what it sends is there for the next one.
/// </summary>
public sealed class FarEnd
{
    readonly WebSocketClient client;

    internal FarEnd(WebSocketClient client) => this.client = client;

    public string Address => client.Address;

    /// <summary>Whole messages of the client, in order.</summary>
    public Action<byte[]>? Received { get; set; }
    /// <summary>The client has hung up.</summary>
    public Action? HungUp { get; set; }

    /// <summary>An end that neither accepts nor refuses lets the client wait.</summary>
    public void Accept() => client.OnOpened();
    public void Refuse(string reason) => client.OnFailed(reason);
    public void Send(byte[] message) => client.OnMessage(message);
    public void Close(int code) => client.OnClosed(code);
}

/// <summary>Posts all that the client does to whoever runs the frames.</summary>
sealed class MemoryLine(FarEnd end, Action<FarEnd> connect, Action<Action> post) : MessageLine
{
    internal override void Start() => post(() => connect(end));
    internal override void Send(byte[] message) => post(() => end.Received?.Invoke(message));
    internal override void Close() => post(() => end.HungUp?.Invoke());
}
