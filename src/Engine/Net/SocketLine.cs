using System.Buffers;
using System.Net.Http;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Orvane.Engine;

/// <summary>The line of a real WebSocket. It lives on worker threads.</summary>
sealed class SocketLine(WebSocketClient client) : MessageLine
{
    const int LONGEST_MESSAGE = 16 << 20, BUFFER = 1 << 14;

    /// <summary>How long a closed connection may still take to send the rest and to say goodbye.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);

    static int alive;

    readonly ClientWebSocket socket = new() { Options = { KeepAliveInterval = SignOfLife / 2, KeepAliveTimeout = SignOfLife } };
    readonly CancellationTokenSource end = new();
    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });

    /// <summary>Who gives none for so long is gone, although nobody said that the line was cut.</summary>
    internal static TimeSpan SignOfLife { get; set; } = TimeSpan.FromSeconds(10);

    internal static MessageLine To(WebSocketClient client) => new SocketLine(client);

    /// <summary>Before the process ends: closed lines say goodbye, or the servers would take the player for still there.</summary>
    internal static void AwaitFarewells() => SpinWait.SpinUntil(() => Volatile.Read(ref alive) == 0, farewell);

    internal override void Start()
    {
        Interlocked.Increment(ref alive);
        _ = Live();
    }

    internal override void Send(byte[] message) => outgoing.Writer.TryWrite(message);

    internal override void Close()
    {
        outgoing.Writer.TryComplete();
        if (socket.State is WebSocketState.None or WebSocketState.Connecting)
            _ = end.CancelAsync();
        else
            end.CancelAfter(farewell);
    }

    async Task Live()
    {
        try
        {
            await socket.ConnectAsync(new Uri(client.Address), end.Token).ConfigureAwait(false);
            client.OnOpened();
            var sending = SendAll();
            client.OnClosed(await ReceiveAll().ConfigureAwait(false));
            Close();
            await sending.ConfigureAwait(false);
        }
        catch (Exception error) when (IsOutside(error))
        {
            client.OnFailed(error.InnerException?.Message ?? error.Message);
        }
        finally
        {
            socket.Dispose();
            Interlocked.Decrement(ref alive);
        }
    }

    async Task SendAll()
    {
        try
        {
            await foreach (byte[] message in outgoing.Reader.ReadAllAsync(end.Token).ConfigureAwait(false))
                await socket.SendAsync(message, WebSocketMessageType.Binary, endOfMessage: true, end.Token).ConfigureAwait(false);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token).ConfigureAwait(false);
        }
        catch (Exception error) when (IsOutside(error))
        {
            // The receiving side notices the same and reports it.
            socket.Abort();
        }
    }

    /// <summary>Gives the code with which the other side ended it.</summary>
    async Task<int> ReceiveAll()
    {
        const int BROKEN = 1006;
        var message = new ArrayBufferWriter<byte>(BUFFER);
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(message.GetMemory(BUFFER), end.Token).ConfigureAwait(false);
                if (part.MessageType == WebSocketMessageType.Close)
                    return (int?)socket.CloseStatus ?? BROKEN;
                message.Advance(part.Count);
                if (message.WrittenCount > LONGEST_MESSAGE)
                    return (int)WebSocketCloseStatus.MessageTooBig;
                if (!part.EndOfMessage)
                    continue;
                client.OnMessage(message.WrittenSpan.ToArray());
                message.ResetWrittenCount();
            }
        }
        catch (Exception error) when (IsOutside(error))
        {
            return BROKEN;
        }
    }

    static bool IsOutside(Exception error) =>
        error is WebSocketException or OperationCanceledException or HttpRequestException or IOException or UriFormatException or ArgumentException or InvalidOperationException;
}
