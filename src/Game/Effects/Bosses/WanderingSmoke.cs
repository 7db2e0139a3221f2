namespace Orvane;

/// <summary>A column of smoke that runs over the ground and throws up stones.</summary>
sealed class WanderingSmoke(GamePoint place, GamePoint step) : Effect(life: 60)
{
    public override void Tick()
    {
        place = OnGround(place + step);
        // Dozens of puffs lie over each other, and all of them add light.
        for (int i = 0; i < 3; i++)
            Puffs.Smoke(place + Around(20) + (0, 0, 40 * i + 40), new(0.1f, 0.09f, 0.085f), 1.2f + 0.3f * i, 30);
        if (OneIn(8))
            Stones.Throw(place);
    }
}
