namespace Orvane.Practice;

/// <summary>What carries messages to one client: a socket, or a queue in memory. Called under the server's lock, so it must not block.</summary>
public interface IClientEnd
{
    void Deliver(byte[] message);

    /// <summary>The server says goodbye.</summary>
    void Close();

    /// <summary>The line breaks without a word.</summary>
    void Drop();
}

/// <summary>One client's connection. All that goes to the client passes here, and meets the troubles that were ordered.</summary>
public sealed class Connection
{
    readonly PracticeServer server;
    readonly IClientEnd client;
    readonly Session session;
    readonly Queue<(double DueAt, byte[] Message)> late = [];

    internal Connection(PracticeServer server, string path, IClientEnd client)
    {
        this.server = server;
        this.client = client;
        session = path.StartsWith("/cs", StringComparison.Ordinal) ? new ServerListSession(server, this) : new GameSession(server, this);
    }

    /// <summary>The companion lives in the server: troubles don't reach it.</summary>
    bool IsInside => client is Companion;

    internal Session Session => session;

    /// <summary>A whole message from the client.</summary>
    public void Receive(byte[] message)
    {
        lock (server.Gate)
        {
            if (message.Code() >= 0)
                session.Handle(message);
        }
    }

    /// <summary>The client has hung up, or its line broke.</summary>
    public void Closed()
    {
        lock (server.Gate)
        {
            if (server.Forget(this))
                session.Closed();
        }
    }

    internal void Send(Packet packet) => Send(packet.Bytes);

    internal void Send(byte[] message)
    {
        if (IsInside)
        {
            client.Deliver(message);
            return;
        }
        var troubles = server.Troubles;
        if (troubles.Silent)
            return;
        if (message.Length > troubles.CutAfter)
            message = message[..troubles.CutAfter];
        if (troubles.LateSeconds > 0 || late.Count > 0)
            late.Enqueue((server.Now + troubles.LateSeconds, message));
        else
            client.Deliver(message);
    }

    /// <summary>Sends what is due by now.</summary>
    internal void Advance()
    {
        while (late.TryPeek(out var next) && next.DueAt <= server.Now)
            client.Deliver(late.Dequeue().Message);
        session.Advance();
    }

    internal void Close()
    {
        client.Close();
        Closed();
    }

    internal void Drop()
    {
        client.Drop();
        Closed();
    }
}

/// <summary>What one kind of connection talks about.</summary>
abstract class Session
{
    /// <summary>The connection is open; the server may speak first.</summary>
    internal virtual void Opened() { }
    internal abstract void Handle(byte[] message);
    internal virtual void Advance() { }
    internal virtual void Closed() { }
}
