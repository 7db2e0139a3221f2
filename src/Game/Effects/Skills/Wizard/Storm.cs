/*
 * Drifts 10 a tick towards the target, wrapped in dust and struck by bolts, and dims over its last
 * ten ticks.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A dark whirlwind that wanders off under lightning.</summary>
sealed class Storm : ModelEffect
{
    static readonly Particle dust = new(Sheets.Smoke, 16) { Motion = Motions.Smoke };

    public Storm(Cast cast) : base("Skill/Storm01", life: 59)
    {
        float heading = cast.HeadingToTarget;
        (Shines, Plays, Loops) = (0, 0.5f, true);
        (Place, Angles, Speed) = (OnGround(cast.Caster.Place), heading, Turned(heading, (0, -10, 0)));
    }

    protected override void Fly()
    {
        // Speed has no upward part, so the height is set anew in each tick to follow the land.
        Place = OnGround(Place);
        float strength = MathF.Min((Left + 1) * 0.1f, 1);
        Color = new(strength, strength, strength);
        Emit(dust with { Place = Place + Around(40, 20), Turn = Whole(360) });
        // The two sides are drawn by lot separately, so a tick may bring no bolt, one or both.
        if (OneIn(2))
            Show(new Bolt(Place + (-200, 0, 700), Place, life: 2, width: 10, Color.White));
        if (OneIn(2))
            Show(new Bolt(Place + (200, 0, 700), Place, life: 2, width: 10, Color.White));
        if (OneIn(4))
            Stones.Throw(Place);
        // Negative, so this light takes brightness from the ground around the storm.
        float dark = Whole(7, 11) * -0.1f;
        Light(Place, new(0.4f * dark, 0.3f * dark, 0.2f * dark), tiles: 5);
    }
}
