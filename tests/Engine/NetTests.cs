/*
 * Checks the WebSocket client and the web requests against a practice server, or against a bare
 * TCP listener where a test must control or see the raw bytes. Connect notes the events of a
 * socket in heard, and the tests run frames until that log or the count of messages is as
 * expected. The log keeps order and number, so an event that came twice would show. Downloads go
 * to a temporary folder that Dispose deletes.
 */
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Real sockets on this machine.</summary>
public sealed class NetTests : IDisposable
{
    readonly List<string> heard = [];
    readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_connection_opens_talks_and_ends_once()
    {
        await using var server = new PracticeServer();
        await server.Listen();
        using var game = new RunningGame();
        var socket = Connect($"ws://{server.Authority}/ws?port=55900");
        game.UntilAnswered(() => heard is ["opened"] && Count(socket) == 1);
        Assert.True(socket.Send(PacketBuilder.Login("orvane", "orvane")) && socket.Send(PacketBuilder.RequestCharacterList()));
        game.UntilAnswered(() => Count(socket) >= 3);

        socket.Close();
        // Close counts at once: nothing can be sent any more, though the event with code 1000 is
        // only awaited afterwards.
        Assert.False(socket.IsOpen || socket.Send([1]));
        game.UntilAnswered(() => heard is ["opened", "closed 1000"]);

        var dropped = Connect($"ws://{server.Authority}/ws?port=55900");
        game.UntilAnswered(() => Count(dropped) == 1);
        // Ends the line without a closing handshake, for which 1006 stands.
        server.Run("drop");
        game.UntilAnswered(() => heard[^1] == "closed 1006");
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_line_without_a_sign_of_life_counts_as_broken()
    {
        var usual = SocketLine.SignOfLife;
        // The setting is static and has to be short before Connect. It is put back right after,
        // which works only if the line has taken its value by then.
        SocketLine.SignOfLife = TimeSpan.FromMilliseconds(100);
        using var listener = Listen();
        using var game = new RunningGame();
        Connect($"ws://{listener.LocalEndpoint}/");
        SocketLine.SignOfLife = usual;

        // It opens the line as it should, and then says nothing any more.
        using var line = listener.AcceptTcpClient();
        using var reader = new StreamReader(line.GetStream());
        string key = "";
        // An empty line ends the headers. The name with colon and blank is 19 characters long, so
        // the key begins there.
        while (reader.ReadLine() is { Length: > 0 } header)
            key = header.StartsWith("Sec-WebSocket-Key: ") ? header[19..] : key;
        // The WebSocket handshake wants the key joined with this fixed text, hashed with SHA-1 and
        // written in Base64. Without the right proof the client would refuse the line and never
        // report that it opened.
        string proof = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        line.Client.Send(Encoding.ASCII.GetBytes($"HTTP/1.1 101 OK\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {proof}\r\n\r\n"));
        game.UntilAnswered(() => heard is ["opened", "closed 1006"]);
    }

    [Theory]
    [InlineData("ws://127.0.0.1:1/", false, "failed")]
    [InlineData("no es una dirección", false, "failed")]
    [InlineData("ws://127.0.0.1:1/", true, "closed 1000")] // whether it had failed by then or not
    public void A_connection_that_never_opens_says_so_once(string address, bool closes, string expected)
    {
        using var game = new RunningGame();
        var socket = Connect(address);
        if (closes)
            socket.Close();
        game.UntilAnswered(() => heard.Count > 0);
        // Further frames give a second report the chance to turn up; without them the test
        // couldn't tell once from twice.
        for (int i = 0; i < 10; i++)
            game.Frame();
        Assert.Equal([expected], heard);
    }

    [Fact]
    public async Task Requests_have_limits_and_downloads_go_on_where_they_broke_off()
    {
        await using var server = new PracticeServer();
        await server.Listen();
        string url = $"http://{server.Authority}/";
        server.Updates.Configuration = new string('a', 5000);
        server.Updates.Publish([]);

        Assert.Equal(5000, (await Web.GetBytes(url + "ui_config.json")).Length);
        await Assert.ThrowsAsync<HttpRequestException>(() => Web.GetBytes(url + "ui_config.json", mostBytes: 4999));
        await Assert.ThrowsAsync<HttpRequestException>(() => Web.GetText("nada"));
        var refusal = await Assert.ThrowsAsync<HttpRequestException>(() => Web.PostText(url + "command", "nonsense"));
        Assert.Contains("nonsense", refusal.Message);

        string file = Path.Combine(folder, "part");
        // 3000 of 5000 characters are there already, so the callback must add up to the 2000 that
        // are still fetched, not to the whole.
        File.WriteAllText(file, new('a', 3000));
        long bytes = 0;
        await Web.Download(url + "ui_config.json", file, count => bytes += count, 10, stop: TestContext.Current.CancellationToken);
        Assert.Equal((5000, 2000L), (File.ReadAllText(file).Length, bytes));

        // The byte order mark is sent but mustn't reach the caller, where it would stand in front
        // of the text.
        server.Updates.Configuration = "\uFEFF{}";
        server.Updates.Publish([]);
        Assert.Equal("{}", await Web.GetText(url + "ui_config.json"));
        server.Updates.Configuration = new string('a', 5000);
        server.Updates.Publish([]);

        // Slower than the limit allows, although the first bytes come at once.
        server.Updates.BytesPerSecond = 1000;
        await Assert.ThrowsAsync<HttpRequestException>(() => Web.GetBytes(url + "ui_config.json", seconds: 0.3));
    }

    [Theory]
    [InlineData(100, 3, 100)] // the rest never comes
    [InlineData(100, 100, 12)] // more than was announced
    public async Task A_transfer_that_stands_still_or_grows_too_long_is_given_up(int announced, int sent, int most)
    {
        using var listener = Listen();
        // Not awaited yet: the request comes only with the download below, so waiting here would
        // never end. The client is disposed last, so that the line stays open and the transfer
        // stands still instead of breaking off.
        var asked = AnswerOnce(listener, $"Content-Length: {announced}\r\n\r\n{new string('a', sent)}");
        string file = Path.Combine(folder, "part");
        // Even a busy machine has answered by then.
        await Assert.ThrowsAsync<HttpRequestException>(() =>
            Web.Download($"http://{listener.LocalEndpoint}/", file, _ => { }, 60, most, quietSeconds: 3, TestContext.Current.CancellationToken));
        // What came before a standstill stays, here 3 bytes, so a later download can go on from
        // there. Past the limit of 12 the file is left empty.
        Assert.Equal(sent < most ? sent : 0, new FileInfo(file).Length);
        (await asked).Client.Dispose();
    }

    [Fact]
    public async Task A_document_is_announced_as_the_servers_expect_it()
    {
        using var listener = Listen();
        var asked = AnswerOnce(listener, "Content-Length: 2\r\n\r\nok");
        Assert.Equal("ok", await Web.PostJson($"http://{listener.LocalEndpoint}/", "{}"));
        var (client, request) = await asked;
        client.Dispose();
        // Compares with whole header lines, so an added charset would fail.
        Assert.Contains("Content-Type: application/json", request);
    }

    static TcpListener Listen()
    {
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return listener;
    }

    /// <summary>Answers one request, and leaves the line open.</summary>
    static async Task<(TcpClient Client, string[] Request)> AnswerOnce(TcpListener listener, string answer)
    {
        var stop = TestContext.Current.CancellationToken;
        var client = await listener.AcceptTcpClientAsync(stop);
        // Isn't disposed, since that would close the stream that the answer still needs. The
        // client goes to the caller, who has to dispose it.
        var reader = new StreamReader(client.GetStream());
        var request = new List<string>();
        while (await reader.ReadLineAsync(stop) is { Length: > 0 } line)
            request.Add(line);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes("HTTP/1.1 200 OK\r\n" + answer), stop);
        return (client, [.. request]);
    }

    WebSocketClient Connect(string address)
    {
        var socket = new WebSocketClient(address);
        socket.Opened += () => heard.Add("opened");
        socket.Failed += _ => heard.Add("failed");
        socket.Closed += code => heard.Add("closed " + code);
        // MakeLine is static and is set anew before Connect, so what was left there before doesn't
        // matter.
        WebSocketClient.MakeLine = SocketLine.To;
        socket.Connect();
        return socket;
    }

    static int Count(WebSocketClient socket)
    {
        // The list can grow while a test looks at it, so it serves as its own lock.
        lock (socket.Received)
            return socket.Received.Count;
    }
}
