/*
 * Runs one match of the castle event in stages, each opened by a kill: the guards, then the gate,
 * then the statue. Begin places the guards, and Killed opens the way and adds the next target.
 * Felling the statue wins, while Fight ends the match as lost once Left is 0.
 */
namespace Orvane.Practice;

/// <summary>Beyond the bridge stands a gate, and behind the gate a statue.</summary>
sealed class BloodCastle(PracticeServer server, int map, int level) : EventMatch(server, map)
{
    const int GUARDS = 8, SKELETON = 14, ARCHER = 15;
    const int BRIDGE = 8, WALL = 4;

    int felled;

    protected override (int X, int Y) Entrance => (14, 50);
    protected override Packet Countdown => HalfMinute(3);

    protected override void Begin()
    {
        State(0, GUARDS);
        // Two rows of four, with skeletons and archers by turns: i = 5 is an archer at 11 + 1 * 2
        // = 13 and 58 + 1 * 5 = 63.
        for (int i = 0; i < GUARDS; i++)
            Add(i % 2 == 0 ? SKELETON : ARCHER, 11 + i % 4 * 2, 58 + i / 4 * 5, Weaker);
    }

    protected override void Fight()
    {
        if (Left == 0)
            Finish(isWon: false);
    }

    /// <summary>Several strike at once, so each is a little weaker than who comes.</summary>
    int Weaker => level * 4 / 5;

    protected override void Killed(Creature creature)
    {
        bool isGuard = creature.Type is SKELETON or ARCHER;
        if (isGuard)
            State(1, GUARDS, ++felled);
        // The gate is added only here, once no monster remains, so its own death cannot lead back
        // into this branch.
        if (isGuard && Monsters == 0)
        {
            Open(BRIDGE, 13, 70, 15, 75);
            Say("You have to destroy the Castle Gate");
            Add(Creature.GATE, 14, 76, Weaker, toughness: 2);
        }
        else if (creature.Type == Creature.GATE)
        {
            Open(WALL, 13, 76, 15, 79);
            Say("You have demolished the Castle Gate");
            Say("Destroy the Crystal Statue");
            State(4);
            Add(Creature.STATUE, 14, 90, Weaker, toughness: 2);
        }
        else if (creature.Type == Creature.STATUE)
        {
            Finish(isWon: true);
        }
    }

    void Finish(bool isWon)
    {
        const int MONEY = 1_000;
        State(2);
        // Whoever wins at level 3 gets 3,000 on top of the ticket's price, and a score that is
        // higher the more of Left remains.
        Decide(
            player => isWon
                ? new(player.Hero!.Name, 800 + Left, player.Hero.NextStep, TicketPrice + MONEY * level, new(12, 15, Durability: 1))
                : new(player.Hero!.Name, 100, 0, 0),
            (scores, mine) => CastleResult(scores[mine], isWon));
    }
}
