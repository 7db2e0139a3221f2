namespace Orvane.Practice;

/// <summary>Beyond the bridge stands a gate, and behind the gate a statue.</summary>
sealed class BloodCastle(PracticeServer server, int map) : EventMatch(server, map)
{
    const int GUARDS = 8, GUARD = 3, GATE = 131, STATUE = 132;
    const int BRIDGE = 8, WALL = 4;

    int felled;

    protected override (int X, int Y) Entrance => (14, 50);
    protected override Packet Countdown => HalfMinute(3);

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
        Decide(player => isWon ? new(player.Hero!.Name, 800 + Left, 40_000, 50_000) : new(player.Hero!.Name, 100, 0, 0), (scores, mine) => CastleResult(scores[mine], isWon));
    }
}
