/*
 * Runs a fight for three places in turn, each held by four guardians. The entrance decides which
 * three places are used. NextPlace fills one and announces it, and Killed moves on when it is
 * empty or finishes after the last. One clock runs through all three, and Fight ends the match as
 * failed when it reaches zero.
 */
namespace Orvane.Practice;

/// <summary>Guardians hold three places of the fortress, one after the other. Whoever arrives takes part, in the yard or where the trials begin.</summary>
sealed class Fortress(PracticeServer server, int x, int y, int level) : EventMatch(server, FORTRESS)
{
    const int GUARDIANS = 4, FIGHTING = 2;
    const int FAILED = 0, CLEARED = 1, WON = 2;

    static readonly (int X, int Y)[]
        court = [(128, 62), (128, 82), (128, 90)],
        trials = [(233, 28), (233, 50), (233, 76)];

    readonly (int X, int Y)[] places = x < 200 ? court : trials;
    int place;

    protected override (int X, int Y) Entrance => (x, y);
    /// <summary>
    /// Seconds is negative during the wait, so its opposite is the time still to go. Whoever joins
    /// first sees 30 seconds, and one who comes 12 seconds later sees 18.
    /// </summary>
    protected override Packet Countdown => Zone(1, (int)Math.Ceiling(-Seconds));
    protected override int GoodbyeSeconds => 120;

    static Packet Zone(int number, int seconds) => Packet.Short(12, 0xF7, 0x02).Byte(5, 1).Byte(6, number).Bytes32LE(8, 1000 * seconds);

    void TellTime() => Tell(Packet.Short(13, 0xF7, 0x04).Byte(4, FIGHTING).Bytes32LE(8, 1000 * Left).Byte(12, Monsters));

    protected override void Begin() => NextPlace();

    void NextPlace()
    {
        // place grows here, so from now on it is the number of the current place, counted from 1,
        // and no longer an index.
        var (atX, atY) = places[place++];
        for (int i = 0; i < GUARDIANS; i++)
            Add(505 + i % 3, atX - 3 + 2 * i, atY + i % 2 * 2, level, isFierce: true);
        Tell(Zone(place, Left));
        TellTime();
        Say($"Fortaleza Imperial: los guardianes de la zona {place} despiertan");
    }

    protected override void Fight()
    {
        if (Left == 0)
            Finish(FAILED);
    }

    protected override void Killed(Creature creature)
    {
        TellTime();
        if (Monsters > 0)
            return;
        // place already counts the one just cleared, so it equals the length only after the third.
        if (place == places.Length)
        {
            Finish(WON);
            return;
        }
        Tell(Result(CLEARED, 0));
        NextPlace();
    }

    static Packet Result(int result, int experience) => Packet.Short(12, 0xF7, 0x06).Byte(4, result).Bytes32LE(8, experience);

    void Finish(int result) => Decide(
        player => new(player.Hero!.Name, 0, result == WON ? 400 * level : 0, result == WON ? 1000 * level : 0),
        (scores, mine) => Result(result, scores[mine].Experience));
}
