/*
 * Runs a match against twelve fighters who must all fall before the clock runs out. EventMatch
 * calls Begin once after the wait, then Fight as time passes and Killed for each one felled. An
 * empty field or no time left leads to Finish.
 */
namespace Orvane.Practice;

/// <summary>The floor falls away ring by ring, until few are left.</summary>
sealed class ChaosCastle(PracticeServer server, int map, int level) : EventMatch(server, map)
{
    const int FIGHTERS = 12, FIGHTER = 163, RING_SECONDS = 60, RINGS = 3;

    int rings, felled;

    protected override (int X, int Y) Entrance => (33, 92);
    protected override Packet Countdown => HalfMinute(10);

    protected override void Begin()
    {
        State(5, FIGHTERS, FIGHTERS);
        for (int i = 0; i < FIGHTERS; i++)
            Add(FIGHTER, 29 + i % 4 * 3, 84 + i / 4 * 6, level / 2, isFierce: i % 4 == 0);
    }

    protected override void Fight()
    {
        // The old value of rings is sent before it grows: states 8, 9 and 10 after 60, 120 and 180
        // seconds.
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
        Decide(player => new(player.Hero!.Name, felled * 50, isWon ? player.Hero.NextStep / 2 : 0, 0, isWon ? new(14, 13, Durability: 1) : null), (scores, mine) => CastleResult(scores[mine], isWon));
    }
}
