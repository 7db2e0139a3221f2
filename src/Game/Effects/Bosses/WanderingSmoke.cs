namespace Orvane;

/// <summary>A column of smoke that runs over the ground and throws up stones.</summary>
sealed class WanderingSmoke(GamePoint place, GamePoint step) : Effect(life: 60)
{
    public override void Tick()
    {
        place = OnGround(place + step);
        for (int i = 0; i < 3; i++)
            Puffs.Smoke(place + Around(20) + (0, 0, 40 * i + 10), new(0.45f, 0.42f, 0.4f), 1.2f + 0.3f * i, 30);
        if (OneIn(8))
            Stones.Throw(place);
    }
}
