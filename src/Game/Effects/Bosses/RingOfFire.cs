using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>What the fire of bosses leaves on the ground.</summary>
static class RingOfFire
{
    static readonly Particle flame = new(Sheets.Fire, 20) { Color = new(1, 0.6f, 0.4f), Motion = Motions.Flame };

    /// <summary>Explosions all around somebody.</summary>
    public static void Burst(GamePoint place)
    {
        const int BLASTS = 8, RADIUS = 220;
        for (int i = 0; i < BLASTS; i++)
            Blast.Burst(OnGround(place + Turned(360f / BLASTS * i, (0, -RADIUS, 0))), new(0.7f, 0.7f, 0.7f), Color.White, stones: 1);
    }

    /// <summary>A wall of light flares up.</summary>
    public static void FlareUp(GamePoint place, float heading) => Show(new ModelEffect("Skill/Inferno01", life: 15)
    {
        Shines = ModelEffect.ALL, IsLight = true, Place = OnGround(place), Angles = heading, Scale = 0.9f, Color = new(0.8f, 0.8f, 0.8f),
    });

    /// <summary>Flames all over the place.</summary>
    public static void Burn(GamePoint ground)
    {
        for (int i = 0; i < 24; i++)
            Emit(flame with { Place = ground + Around(150, 0, 40), Life = Whole(20, 36), FullLife = 20, Scale = Whole(128, 192) * 0.01f, Turn = Whole(360) });
    }
}
