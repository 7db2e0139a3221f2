namespace Orvane.Practice;

/// <summary>What a match brought to one of its players.</summary>
readonly record struct Score(string Name, int Points, int Experience, int Money, Item? Prize = null)
{
    public const int LENGTH = 24;

    public Packet Write(Packet packet, int at) => packet.Text(at, Name, 10).Bytes32LE(at + 12, Points).Bytes32LE(at + 16, Experience).Bytes32LE(at + 20, Money);
}

/// <summary>A timed event that is played: a wait at the entrance, then a fight with an end. Those who left the map are out.</summary>
abstract class EventMatch(PracticeServer server, int map)
{
    protected const int WAIT_SECONDS = 30, FIGHT_SECONDS = 900;

    /// <summary>Whoever arrives there takes part, also without a ticket.</summary>
    public const int FORTRESS = 69;

    readonly List<GameSession> players = [];
    readonly List<Creature> creatures = [];
    double startsAt, homeAt = double.PositiveInfinity;

    /// <summary>Nothing but matches takes place there.</summary>
    public static bool IsPlayedOn(int map) => map == FORTRESS || Venue.IsPlayedOn(map);

    public int Map => map;
    public int Count => Players.Count();
    public bool IsWaiting { get; private set; } = true;
    public bool IsOver { get; private set; }
    protected double Seconds => server.Now - startsAt;
    protected int Left => Math.Max(0, FIGHT_SECONDS - (int)Seconds);
    protected bool IsDecided => homeAt < double.PositiveInfinity;
    protected IEnumerable<GameSession> Players => players.Where(player => player.Hero?.Map == map);

    /// <summary>What the way in costs. Whoever wins gets it back with the prize, so that no room takes more than it gives.</summary>
    public int TicketPrice { get; set; }

    protected abstract (int X, int Y) Entrance { get; }
    /// <summary>What players see counted down while they wait.</summary>
    protected abstract Packet Countdown { get; }
    /// <summary>How long players stay after the end.</summary>
    protected virtual int GoodbyeSeconds => 10;
    protected abstract void Begin();
    protected virtual void Fight() { }
    protected virtual void Killed(Creature creature) { }

    public void Join(GameSession player)
    {
        if (players.Count == 0)
            startsAt = server.Now + WAIT_SECONDS;
        players.Add(player);
        player.MoveTo(map, Entrance.X, Entrance.Y);
        player.Send(Countdown);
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

    /// <summary>One of those that the game knows by number, half a minute each.</summary>
    protected static Packet HalfMinute(int kind) => Packet.Short(4, 0x92).Byte(3, kind);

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

    /// <summary>Somebody who is there only for this match, and does not come back. There are many of them, so each takes a quarter of the usual blows.</summary>
    protected void Add(int type, int x, int y, int level, bool isFierce = false, int toughness = 1, (int X, int Y)? goal = null)
    {
        // Without any health it would be no monster.
        int health = Math.Max(1, toughness * Pack.HealthAt(level) / 4);
        var creature = server.World.Add(new Creature(type, x, y, direction: 1, health, level) { Map = map, IsMortal = true, IsFierce = isFierce, Goal = goal });
        creatures.Add(creature);
        server.Show(creature);
    }

    /// <summary>Takes away those who are where they wanted to be, and counts them.</summary>
    protected int LetPass()
    {
        Creature[] arrived = [.. creatures.Where(one => one.Goal == (one.X, one.Y))];
        foreach (var creature in arrived)
        {
            creatures.Remove(creature);
            server.World.Creatures.Remove(creature);
            Tell(GameSession.Leaves(creature.Id));
        }
        return arrived.Length;
    }

    /// <summary>Each player gets his prize and learns the result, and is brought home a little later.</summary>
    protected void Decide(Func<GameSession, Score> scoreOf, Func<Score[], int, Packet?> result)
    {
        homeAt = server.Now + GoodbyeSeconds;
        GameSession[] present = [.. Players];
        Score[] scores = [.. present.Select(scoreOf)];
        for (int i = 0; i < present.Length; i++)
        {
            present[i].Reward(scores[i].Experience, scores[i].Money, scores[i].Prize);
            if (result(scores, i) is { } told)
                present[i].Send(told);
        }
    }

    /// <summary>The result of a castle: only one's own.</summary>
    protected static Packet CastleResult(Score score, bool isWon) => score.Write(Packet.Short(5 + Score.LENGTH, 0x93).Byte(3, isWon ? 1 : 0).Byte(4, 0xFF), 5);

    void End()
    {
        IsOver = true;
        foreach (var creature in creatures)
            server.World.Creatures.Remove(creature);
        foreach (var player in Players.ToArray())
            player.MoveTo(0, World.START_X, World.START_Y);
    }
}
