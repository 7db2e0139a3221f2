/*
 * Drops a glowing point along a straight line that SkyFall chose, and bursts on the ground. The
 * trail is an effect of its own: Begin shows it, Tick feeds it places, and End releases it however
 * the effect ends.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A light that falls from the sky and leaves green smoke.</summary>
sealed class DecayDrop(GamePoint ground) : Effect(life: 40)
{
    static readonly Particle core = new(Sheets.Light, 1) { Scale = 3, Color = new(0.5f, 0.5f, 1) };
    static readonly Particle star = new(Sheets.Shiny2, 1) { Scale = 3 };

    readonly Trail trail = new(Sheets.Flare, width: 100, new(0.8f, 0.8f, 0.8f), most: 20);
    readonly SkyFall fall = SkyFall.Onto(ground);

    public override bool Begin() => Show(trail) is not null;

    public override void Tick()
    {
        // Worked out from the start and the age, so no place has to be kept between ticks.
        var place = fall.Start + fall.Speed * Age;
        trail.Push(place);
        Emit(core with { Place = place });
        Emit(star with { Place = place, Turn = Whole(360) });
        Emit(star with { Place = place, Turn = Whole(360), Scale = 4, Color = new(0.8f, 0.5f, 0.1f) });
        // The fall takes about 5 to 16 ticks, well within the life of 40. Should life run out
        // first, it still bursts on its last tick.
        if (place.Z > ground.Z && Left > 0)
            return;
        // Everything in the burst starts from the ground point, since the last step may have gone
        // below it.
        Burst();
        Stop();
    }

    public override void End() => trail.Release();

    void Burst()
    {
        Show(new GreenInferno(ground));
        for (int i = 0; i < 15; i++)
            Puffs.Smoke(ground + (Whole(-80, 80), Whole(-100, 60), 50), new(0.2f, 1, 0.2f), Whole(80, 112) * 0.025f, life: 24);
        Stones.Throw(ground, 6);
        Show(new Explosion(ground + (0, 0, 80), new(0.16f, 0.8f, 0.16f)));
        Light(ground, new(0.1f, 0.6f, 0.2f), tiles: 3);
    }

    /// <summary>Grows while it fades.</summary>
    sealed class GreenInferno : ModelEffect
    {
        public GreenInferno(GamePoint ground) : base("Skill/Inferno01", life: 12)
        {
            (Shines, Plays, Loops) = (ALL, 0.5f, true);
            (Place, Scale, Grows, Color, FadesOut) = (ground, 0.3f, 0.04f, new(0, 0.5f, 0), 6);
        }
    }
}
