/*
 * Puts the server on a loopback port and keeps its clock running. Listen starts the web host and
 * then LetTimePass, which calls Advance at each tick. Answer hands plain HTTP to AnswerWeb; for a
 * WebSocket it joins a SocketEnd to a Connection and runs two loops, SendAll to empty the queue
 * and ReceiveAll to pass on whole messages. DisposeAsync stops the clock first, then drops the
 * connections, saves, and ends the host.
 */
using System.Net;
using System.Net.WebSockets;
using System.Threading.Channels;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Orvane.Practice;

partial class PracticeServer
{
    /// <summary>
    /// One step of the game's clock, and also the rhythm in which SendFile hands out slowed
    /// downloads.
    /// </summary>
    static readonly TimeSpan tick = TimeSpan.FromMilliseconds(50);

    readonly CancellationTokenSource stopping = new();
    WebApplication? host;
    /// <summary>
    /// Already complete, so that DisposeAsync can await it when Listen was never called.
    /// </summary>
    Task passing = Task.CompletedTask;

    /// <summary>Where the server listens, such as "127.0.0.1:40123"; empty in memory.</summary>
    public string Authority { get; private set; } = "";

    /// <summary>What first went wrong in the server itself; null while nothing has.</summary>
    public Exception? Fault { get; private set; }

    /// <summary>Opens one port of this machine for WebSocket and HTTP. Port 0 takes a free one.</summary>
    public async Task Listen(int port = 0)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        builder.WebHost.ConfigureKestrel(options => options.Listen(IPAddress.Loopback, port));
        host = builder.Build();
        host.UseWebSockets();
        host.Run(Answer);
        await host.StartAsync();
        // Read only after the start, because port 0 becomes a real number then.
        Authority = new Uri(host.Urls.First()).Authority;
        passing = LetTimePass();
    }

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        // After this the loop can neither advance the world nor save, so the account file can be
        // written a last time and closed.
        await passing;
        lock (Gate)
            connections.ToList().ForEach(connection => connection.Drop());
        Save();
        accountFile?.Dispose();
        if (host is null)
            return;
        // The cancelled token keeps the host from waiting for requests that still run.
        await host.StopAsync(new CancellationToken(canceled: true));
        await host.DisposeAsync();
    }

    async Task LetTimePass()
    {
        using var timer = new PeriodicTimer(tick);
        // Ticks missed during a long step come as one, and each adds just 0.05 seconds, so Now can
        // fall behind the real clock.
        while (!stopping.IsCancellationRequested && await timer.WaitForNextTickAsync())
        {
            Guard(() => Advance(tick.TotalSeconds));
            SaveSometimes();
        }
    }

    /// <summary>What goes wrong with one player ends nobody's evening.</summary>
    void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            // Only the first error is kept, since later ones may follow from it. What the work
            // changed before it failed stays changed.
            Fault ??= error;
            Console.Error.WriteLine($"[Servidor] {error}");
        }
    }

    async Task Answer(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await AnswerWeb(context);
            return;
        }
        if (Troubles.Hanging)
        {
            // Holds the handshake back until the client gives up; the check below then aborts the
            // request. Switching Hanging off does not free those who already wait.
            var hungUp = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            await using var _ = context.RequestAborted.Register(hungUp.SetResult);
            await hungUp.Task;
        }
        if (Troubles.Gone || context.RequestAborted.IsCancellationRequested)
        {
            context.Abort();
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var client = new SocketEnd(socket, context);
        // Connect checks Troubles again under the lock, as they may have changed during the
        // handshake. What the session sends on opening waits in the queue until SendAll starts.
        if (Connect(context.Request.Path + context.Request.QueryString, client) is not { } connection)
            return;
        var sending = client.SendAll();
        await ReceiveAll(socket, connection);
        connection.Closed();
        // Ends the queue but not what is in it: SendAll still sends the rest. It must be awaited
        // before the socket is disposed.
        client.Close();
        await sending;
    }

    /// <summary>Until the line ends, one way or the other.</summary>
    async Task ReceiveAll(WebSocket socket, Connection connection)
    {
        var buffer = new byte[64 * 1024];
        int length = 0;
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), stopping.Token);
                if (part.MessageType == WebSocketMessageType.Close)
                    return;
                // A message may come in several parts, which gather in the buffer until
                // EndOfMessage.
                length += part.Count;
                if (part.EndOfMessage)
                {
                    // A copy, because the next message overwrites the buffer.
                    byte[] message = buffer[..length];
                    Guard(() => connection.Receive(message));
                    length = 0;
                }
                else if (length == buffer.Length)
                {
                    // A full buffer without the end of the message ends the connection; exactly
                    // 65,536 bytes still pass.
                    return;
                }
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // The client went without a word, or the server ends.
        }
    }

    /// <summary>The server lives as long as its owner wants. By default the host would take the signals that end the program.</summary>
    sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }

    /// <summary>Messages wait in a queue, so that a slow client holds nobody up.</summary>
    sealed class SocketEnd(WebSocket socket, HttpContext context) : IClientEnd
    {
        /// <summary>
        /// Without a bound TryWrite never waits, so Deliver can be called under Gate. After Close
        /// it drops the message.
        /// </summary>
        readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();

        public void Deliver(byte[] message) => outgoing.Writer.TryWrite(message);
        public void Close() => outgoing.Writer.TryComplete();
        public void Drop() => context.Abort();

        public async Task SendAll()
        {
            try
            {
                // One loop does all the sending, which keeps the order and avoids overlapping
                // sends, which a WebSocket does not allow.
                await foreach (byte[] message in outgoing.Reader.ReadAllAsync(context.RequestAborted))
                    await socket.SendAsync(message, WebSocketMessageType.Binary, endOfMessage: true, context.RequestAborted);
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, context.RequestAborted);
            }
            catch (Exception error) when (error is WebSocketException or OperationCanceledException)
            {
                // The receiving side notices it, too, and ends the connection.
            }
        }
    }
}
