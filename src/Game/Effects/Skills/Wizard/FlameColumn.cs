/*
 * Shoots up six flames a tick from one spot, with a stone now and then and a flickering light.
 */
namespace Orvane;

/// <summary>Flames that shoot out of the ground.</summary>
sealed class FlameColumn(GamePoint ground) : Effect(life: 40)
{
    static readonly Particle flame = new(Sheets.Flame, 20);

    public override void Tick()
    {
        for (int i = 0; i < 6; i++)
            Emit(flame with { Place = ground + Around(25), Speed = (0, 0, Whole(128, 256) * 0.15f), Scale = Whole(64, 128) * 0.01f, Turn = Whole(360) });
        if (OneIn(8))
            Stones.Throw(ground);
        // One factor scales red and green alike, so the light flickers without changing its hue.
        float shine = Whole(7, 11) * 0.1f;
        Light(ground, new(shine, 0.4f * shine, 0), tiles: 3);
    }
}
