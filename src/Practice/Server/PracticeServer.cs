namespace Orvane.Practice;

/// <summary>
/// The server to play against alone: the list of servers, accounts, characters and a small world. It talks to real sockets
/// (<see cref="Listen"/>) or in memory (<see cref="Connect"/>). Nothing happens by itself: only a message, a command
/// or <see cref="Advance"/> moves it, always under one lock.
/// </summary>
public sealed partial class PracticeServer : IAsyncDisposable
{
    readonly List<Connection> connections = [];

    internal Lock Gate { get; } = new();
    internal Accounts Accounts { get; } = new();
    internal World World { get; } = new();
    internal Companion Companion { get; }

    public Troubles Troubles { get; } = new();

    /// <summary>For those who have no whole evening: monsters bring so many times their experience, until one has the level.</summary>
    internal (int Factor, int Level) Haste { get; set; } = (1, 1);

    /// <summary>The table of items is not read from the assets, which may be missing or another server's.</summary>
    static readonly byte[] itemTable = ItemTable.Write();

    /// <summary>Monsters know the ground of these assets; without any they walk through everything.</summary>
    public PracticeServer(string? assets = null) : this(assets, null) { }

    /// <summary>With a file of accounts everybody goes on where he stopped; without one all begin anew.</summary>
    internal PracticeServer(string? assets, AccountFile? accountFile)
    {
        this.accountFile = accountFile;
        World.Grounds = new(assets);
        ItemRules.Load(itemTable);
        Samples.FoundGuilds(this);
        accountFile?.Read(this);
        Companion = new(this);
    }

    /// <summary>Seconds since the start, moved by <see cref="Advance"/>.</summary>
    public double Now { get; private set; }

    /// <summary>A connection in memory to "/cs" or "/ws?port=N". Null when the server is gone or never answers.</summary>
    public Connection? Connect(string path, IClientEnd client)
    {
        lock (Gate)
        {
            if (Troubles.Gone || Troubles.Hanging)
                return null;
            var connection = new Connection(this, path, client);
            connections.Add(connection);
            connection.Session.Opened();
            return connection;
        }
    }

    /// <summary>Lets time pass: late messages arrive, creatures move, clients hear that the server is there.</summary>
    public void Advance(double seconds)
    {
        lock (Gate)
        {
            Now += seconds;
            foreach (var creature in World.Revive(Now))
                Show(creature);
            foreach (var drop in World.Sweep(Now))
                Tell(drop.Map, _ => GameSession.Vanished(drop.Id));
            LetMonstersAct();
            KeepHours();
            AdvanceMatches();
            foreach (var connection in connections.ToArray())
                connection.Advance();
            Companion.Advance();
        }
    }

    /// <summary>Everybody on the map sees the creature appear.</summary>
    internal void Show(Creature creature) => Tell(creature.Map, _ => GameSession.CreatureList([creature]));

    /// <summary>Sends to all who play on the map. Each gets the message in the protocol that it speaks.</summary>
    internal void Tell(int map, Func<GameSession, Packet> message, GameSession? except = null)
    {
        foreach (var player in Players.Where(player => player.Hero?.Map == map && player != except).ToArray())
            player.Send(message(player));
    }

    /// <summary>Who came over a line.</summary>
    internal IEnumerable<GameSession> Guests => connections.Select(connection => connection.Session).OfType<GameSession>();

    /// <summary>The guests and the companion, who is always there. It is missing only while it is made.</summary>
    internal IEnumerable<GameSession> Players => Companion is null ? [] : Guests.Append(Companion.Session);

    internal GameSession? FindPlayer(string name) => Players.FirstOrDefault(player => player.Hero?.Name == name);

    internal List<Guild> Guilds { get; } = [];

    internal Guild Found(string name, byte[] mark, string alliance = "")
    {
        var guild = new Guild { Id = Guilds.Count == 0 ? 1 : Guilds.Max(one => one.Id) + 1, Name = name, Mark = mark, Alliance = alliance };
        Guilds.Add(guild);
        return guild;
    }

    /// <summary>False when it was forgotten before.</summary>
    internal bool Forget(Connection connection) => connections.Remove(connection);
}
