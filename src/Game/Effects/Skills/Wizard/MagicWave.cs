/*
 * Rolls 60 a tick in the direction of the target, with spray and a flickering blue light. It ends
 * by its life of 20 ticks alone, about 1200 further on, however far the target is.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A wave that rolls from the caster to the target.</summary>
sealed class MagicWave : ModelEffect
{
    static readonly Particle spray = new(Sheets.Smoke, 14) { Scale = 0.8f, Color = new(0.3f, 0.42f, 0.6f), Motion = Motions.Smoke };

    public MagicWave(Cast cast) : base("Skill/Magic02", life: 20)
    {
        float heading = cast.HeadingToTarget;
        (Shines, Place, Angles, Speed) = (0, cast.Caster.Place, heading, Turned(heading, (0, -60, 0)));
    }

    protected override void Fly()
    {
        // Full until ten ticks are left, then a tenth less each tick.
        float strength = MathF.Min((Left + 1) * 0.1f, 1);
        Color = new(strength, strength, strength);
        for (int i = 0; i < 4; i++)
            Emit(spray with { Place = Place + Around(20, 30), Turn = Whole(360) });
        float shine = Whole(7, 11) * 0.1f;
        Light(Place, new(0.3f * shine, 0.6f * shine, shine), tiles: 3);
    }
}
