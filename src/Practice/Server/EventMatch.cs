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

/// <summary>Beyond the bridge stands a gate, and behind the gate a statue.</summary>
sealed class BloodCastle(PracticeServer server, int map) : EventMatch(server, map)
{
    const int GUARDS = 8, GUARD = 3, GATE = 131, STATUE = 132;
    const int BRIDGE = 8, WALL = 4;

    int felled;

    protected override (int X, int Y) Entrance => (14, 50);
    protected override int Countdown => 3;

    protected override void Begin()
    {
        State(0, GUARDS);
        for (int i = 0; i < GUARDS; i++)
            Add(GUARD, 11 + i % 4 * 2, 58 + i / 4 * 5, health: 200);
    }

    protected override void Fight()
    {
        if (Left == 0)
            Finish(isWon: false);
    }

    protected override void Killed(Creature creature)
    {
        if (creature.Type == GUARD && ++felled <= GUARDS)
            State(1, GUARDS, felled);
        if (creature.Type == GUARD && Monsters == 0)
        {
            Open(BRIDGE, 13, 70, 15, 75);
            Say("You have to destroy the Castle Gate");
            Add(GATE, 14, 76, health: 600);
        }
        else if (creature.Type == GATE)
        {
            Open(WALL, 13, 76, 15, 79);
            Say("You have demolished the Castle Gate");
            Say("Destroy the Crystal Statue");
            State(4);
            Add(STATUE, 14, 90, health: 600);
        }
        else if (creature.Type == STATUE)
        {
            Finish(isWon: true);
        }
    }

    void Finish(bool isWon)
    {
        State(2);
        Decide(hero => Packet.Short(29, 0x93).Byte(3, isWon ? 1 : 0).Byte(4, 0xFF).Text(5, hero.Name, 10)
            .Bytes32LE(17, isWon ? 800 + Left : 100).Bytes32LE(21, isWon ? 40_000 : 0).Bytes32LE(25, isWon ? 50_000 : 0));
    }
}

/// <summary>The floor falls away ring by ring, until few are left.</summary>
sealed class ChaosCastle(PracticeServer server, int map) : EventMatch(server, map)
{
    const int FIGHTERS = 12, FIGHTER = 163, RING_SECONDS = 60, RINGS = 3;

    int rings, felled;

    protected override (int X, int Y) Entrance => (33, 92);
    protected override int Countdown => 10;

    protected override void Begin()
    {
        State(5, FIGHTERS, FIGHTERS);
        for (int i = 0; i < FIGHTERS; i++)
            Add(FIGHTER, 29 + i % 4 * 3, 84 + i / 4 * 6, health: 150);
    }

    protected override void Fight()
    {
        if (rings < RINGS && Seconds >= RING_SECONDS * (rings + 1))
            State(8 + rings++);
        if (Left == 0)
            Finish(isWon: false);
    }

    protected override void Killed(Creature creature)
    {
        State(6, FIGHTERS, FIGHTERS - ++felled);
        if (Monsters == 0)
            Finish(isWon: true);
    }

    void Finish(bool isWon)
    {
        State(7);
        Decide(hero => Packet.Short(29, 0x93).Byte(3, isWon ? 1 : 0).Byte(4, 0xFF).Text(5, hero.Name, 10).Bytes32LE(17, felled * 50).Bytes32LE(21, 30_000));
    }
}

/// <summary>Wave after wave; at the end everybody is ranked.</summary>
sealed class DevilSquare(PracticeServer server, int map) : EventMatch(server, map)
{
    const int WAVE = 6, WAVES = 3;

    int waves, felled;

    protected override (int X, int Y) Entrance => (128, 34);
    protected override int Countdown => 1;

    protected override void Begin() => NextWave();

    void NextWave()
    {
        waves++;
        for (int i = 0; i < WAVE; i++)
            Add(2 + waves, 124 + i % 3 * 4, 40 + i / 3 * 4, health: 80 * waves);
    }

    protected override void Killed(Creature creature)
    {
        felled++;
        if (Monsters > 0)
            return;
        if (waves < WAVES)
            NextWave();
        else
            Decide(hero => Packet.Short(5 + 24 * 2, 0x93).Byte(3, 1).Byte(4, 2)
                .Text(5, hero.Name, 10).Bytes32LE(17, felled * 100).Bytes32LE(21, 25_000).Bytes32LE(25, 40_000)
                .Text(29, Samples.COMPANION, 10).Bytes32LE(41, 900).Bytes32LE(45, 12_000).Bytes32LE(49, 20_000));
    }
}
