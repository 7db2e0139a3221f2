namespace Orvane.Practice;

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
