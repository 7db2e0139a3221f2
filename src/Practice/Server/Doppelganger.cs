/*
 * Sends four groups of four creatures from one gate to the other and counts those who arrive.
 * Nearly all of it happens in Fight, which on each advance calls a group if due, takes away the
 * arrivals and then looks for an end. The deaths need no handler, because Fight reads the number
 * of monsters itself.
 */
namespace Orvane.Practice;

/// <summary>Doubles walk from their gate to ours. Whoever lets too many through has lost.</summary>
sealed class Doppelganger(PracticeServer server, int map, int level) : EventMatch(server, map)
{
    const int MIDDLE = 128, THEIR_GATE = 80, OUR_GATE = 36, GROUP = 4, GROUPS = 4, MOST_THROUGH = 3, HOODED = 405, ARMED = 404;
    const double GROUP_SECONDS = 40;

    int groups, through;

    protected override (int X, int Y) Entrance => (MIDDLE, OUR_GATE + 4);
    protected override Packet Countdown => HalfMinute(20);

    protected override void Begin() => Say($"Doppelganger: los dobles vienen por el puente. ¡Que no lleguen {MOST_THROUGH} a nuestro portal!");

    protected override void Fight()
    {
        // The first group comes at once, as the field is empty. The others come after 40, 80 and
        // 120 seconds, or sooner when nobody is left.
        if (groups < GROUPS && (Monsters == 0 || Seconds >= GROUP_SECONDS * groups))
            NextGroup();
        if (LetPass() is > 0 and var more)
            Say($"Doppelganger: pasaron {through += more} de {MOST_THROUGH}");
        // Defeat is checked first: if the third arrival also empties the field, the match is lost.
        if (through >= MOST_THROUGH || Left == 0)
            Finish(isWon: false);
        else if (groups == GROUPS && Monsters == 0)
            Finish(isWon: true);
    }

    void NextGroup()
    {
        int strength = level * (6 + groups) / 10;
        for (int i = 0; i < GROUP; i++)
        {
            int x = MIDDLE - 2 + i;
            // The goal keeps the same column, so each walks straight ahead. Odd ones start a tile
            // further back.
            Add(i % 2 == 0 ? HOODED : ARMED, x, THEIR_GATE - i % 2, strength, isFierce: true, goal: (x, OUR_GATE));
        }
        Say($"Doppelganger: grupo {++groups} de {GROUPS}");
    }

    void Finish(bool isWon)
    {
        const int MONEY = 2_000;
        Say(isWon ? "Doppelganger: ningún doble queda en pie. ¡El portal está a salvo!" : "Doppelganger: los dobles tomaron el portal.");
        Decide(player => isWon ? new(player.Hero!.Name, 0, player.Hero.NextStep, TicketPrice + MONEY * level, new(14, 14, Durability: 1)) : new(player.Hero!.Name, 0, 0, 0), (_, _) => null);
    }
}
