namespace Orvane.Practice;

/// <summary>One game server of the list, with its load in percent; 100 is full.</summary>
public readonly record struct ListedServer(int Id, int Load);

partial class PracticeServer
{
    /// <summary>Number 2 is the one for VIP accounts.</summary>
    public List<ListedServer> Servers { get; } = [new(0, 12), new(1, 100), new(2, 5), new(3, 34)];
}

/// <summary>The connect server: which game servers there are, and where.</summary>
sealed class ServerListSession(PracticeServer server, Connection connection) : Session
{
    const int FIRST_PORT = 55900;

    internal override void Handle(byte[] message)
    {
        switch (message.Code(), message.U8(3))
        {
            case (0xF4, 0x06):
                connection.Send(List());
                break;
            case (0xF4, 0x03):
                connection.Send(Packet.Short(22, 0xF4, 0x03).Text(4, "127.0.0.1", 16).Bytes16LE(20, FIRST_PORT + message.U16LE(4)));
                break;
        }
    }

    Packet List()
    {
        var servers = server.Servers;
        var list = Packet.Long(7 + 4 * servers.Count, 0xF4, 0x06).Bytes16BE(5, servers.Count);
        for (int i = 0; i < servers.Count; i++)
            list.Bytes16LE(7 + 4 * i, servers[i].Id).Byte(9 + 4 * i, servers[i].Load);
        return list;
    }
}
