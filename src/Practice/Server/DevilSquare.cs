/*
 * Runs three waves of six foes and ranks the players by their own kills. Begin calls the first
 * wave, and Killed calls the next one when the field is empty, or Finish after the last. Fight
 * only watches the clock. The kills kept for each player become points, experience and money in
 * ScoreOf.
 */
namespace Orvane.Practice;

/// <summary>Wave after wave of foes of the room's level; at the end everybody is ranked by what he felled.</summary>
sealed class DevilSquare(PracticeServer server, int map, int level) : EventMatch(server, map)
{
    const int WAVE = 6, MIDDLE_X = 128, MIDDLE_Y = 40, AWAY = 6, POINTS = 10;

    /// <summary>Who comes in each wave. Only the last ones are as strong as the players.</summary>
    static readonly int[] waves = [10, 8, 13];

    readonly Dictionary<GameSession, int> felled = [];
    int wave;

    protected override (int X, int Y) Entrance => (MIDDLE_X, MIDDLE_Y - 6);
    protected override Packet Countdown => HalfMinute(1);

    protected override void Begin()
    {
        State(0, WAVE);
        NextWave();
    }

    protected override void Fight()
    {
        if (Left == 0)
            Finish(isWon: false);
    }

    void NextWave()
    {
        // The waves have 80, 90 and 100 percent of the room's level, rounded down: 40, 45 and 50
        // in a room of level 50.
        int strength = level * (8 + wave) / 10;
        Say($"Devil Square: oleada {wave + 1} de {waves.Length}");
        for (int i = 0; i < WAVE; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / WAVE);
            Add(waves[wave], MIDDLE_X + (int)(AWAY * cos), MIDDLE_Y + (int)(AWAY * sin), strength, isFierce: true);
        }
        wave++;
        State(1, WAVE);
    }

    protected override void Killed(Creature creature)
    {
        // The kill counts for the creature's current Foe, who is the one that struck last.
        if (creature.Foe is { } player)
            felled[player] = felled.GetValueOrDefault(player) + 1;
        State(1, WAVE, WAVE - Monsters);
        if (Monsters > 0)
            return;
        if (wave < waves.Length)
            NextWave();
        else
            Finish(isWon: true);
    }

    void Finish(bool isWon)
    {
        const int END = 2;
        State(END);
        Decide(player => ScoreOf(player, isWon ? TicketPrice : 0), (scores, mine) =>
        {
            // The rank is one more than the number of players with more points, so equals share
            // it: 300, 200, 200 and 100 points give ranks 1, 2, 2 and 4.
            var ranking = Packet.Short(5 + Score.LENGTH * scores.Length, 0x93).Byte(3, 1 + scores.Count(other => other.Points > scores[mine].Points)).Byte(4, scores.Length);
            for (int i = 0; i < scores.Length; i++)
                scores[i].Write(ranking, 5 + Score.LENGTH * i);
            return ranking;
        });
    }

    Score ScoreOf(GameSession player, int money)
    {
        int points = POINTS * level * felled.GetValueOrDefault(player);
        return new(player.Hero!.Name, points, 5 * points, money + 10 * points);
    }
}
