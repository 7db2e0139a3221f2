namespace Orvane.Practice;

/// <summary>A timed event that is played: a wait at the entrance, then a fight with an end. Those who left the map are out.</summary>
abstract class EventMatch(PracticeServer server, int map)
{
    protected const int WAIT_SECONDS = 30, FIGHT_SECONDS = 900;

    readonly List<GameSession> players = [];
    readonly List<Creature> creatures = [];
    double startsAt, homeAt = double.PositiveInfinity;

    public bool IsWaiting { get; private set; } = true;
    public bool IsOver { get; private set; }
    protected PracticeServer Server => server;
    protected double Seconds => server.Now - startsAt;
    protected int Left => Math.Max(0, FIGHT_SECONDS - (int)Seconds);
    protected bool IsDecided => homeAt < double.PositiveInfinity;
    protected IEnumerable<GameSession> Players => players.Where(player => player.Hero?.Map == map);

    protected abstract (int X, int Y) Entrance { get; }
    /// <summary>The countdown that players see while they wait.</summary>
    protected abstract int Countdown { get; }
    protected abstract void Begin();
    protected virtual void Fight() { }
    protected virtual void Killed(Creature creature) { }

    public void Join(GameSession player)
    {
        if (players.Count == 0)
            startsAt = server.Now + WAIT_SECONDS;
        players.Add(player);
        player.MoveTo(map, Entrance.X, Entrance.Y);
        player.Send(Packet.Short(4, 0x92).Byte(3, Countdown));
    }

    public void Advance()
    {
        if (!Players.Any() || server.Now >= homeAt)
        {
            End();
            return;
        }
        if (IsWaiting && server.Now >= startsAt)
        {
            IsWaiting = false;
            Begin();
        }
        else if (!IsWaiting && !IsDecided)
        {
            Fight();
        }
    }

    public void OnKill(Creature creature)
    {
        if (creatures.Remove(creature))
            Killed(creature);
    }

    protected int Monsters => creatures.Count;

    protected void Tell(Packet news)
    {
        foreach (var player in Players.ToArray())
            player.Send(news);
    }

    protected void Say(string text)
    {
        foreach (var player in Players.ToArray())
            player.SayAsServer(text, kind: 0);
    }

    protected void State(int state, int most = 0, int now = 0) =>
        Tell(Packet.Short(10, 0x9B).Byte(3, state).Bytes16LE(4, Left).Bytes16LE(6, most).Bytes16LE(8, now));

    /// <summary>Takes an attribute away from a rectangle of tiles.</summary>
    protected void Open(int attribute, int x1, int y1, int x2, int y2) =>
        Tell(Packet.Short(11, 0x46).Byte(4, attribute).Byte(5, 1).Byte(6, 1).Byte(7, x1).Byte(8, y1).Byte(9, x2).Byte(10, y2));

    /// <summary>Somebody who is there only for this match, and does not come back.</summary>
    protected void Add(int type, int x, int y, int health, int level = 10)
    {
        var creature = server.World.Add(new Creature(type, x, y, direction: 1, health, level) { Map = map, IsMortal = true });
        creatures.Add(creature);
        server.Show(creature);
    }

    /// <summary>Each player gets his result, and is brought home a little later.</summary>
    protected void Decide(Func<Character, Packet> result)
    {
        const int GOODBYE_SECONDS = 10;
        homeAt = server.Now + GOODBYE_SECONDS;
        foreach (var player in Players.ToArray())
            player.Send(result(player.Hero!));
    }

    void End()
    {
        IsOver = true;
        foreach (var creature in creatures)
            server.World.Creatures.Remove(creature);
        foreach (var player in Players.ToArray())
            player.MoveTo(0, World.START_X, World.START_Y);
    }
}
