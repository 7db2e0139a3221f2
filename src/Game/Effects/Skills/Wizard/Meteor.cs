/*
 * Starts 400 above the target and to one side, falls onto it and bursts once it is no higher than
 * the target.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A burning rock that falls aslant and bursts.</summary>
sealed class Meteor : ModelEffect
{
    readonly GamePoint target;

    public Meteor(GamePoint target) : base("Skill/Fire01", life: 40)
    {
        this.target = target;
        // Falling 400 at 50 a tick takes 8 ticks, hence the sideways speed of an eighth: 160 aside
        // gives 20 a tick.
        int aside = Whole(32) + 130;
        (Shines, Plays, Loops) = (1, 0.5f, true);
        (Place, Angles, Scale, Speed) = (target + (aside, 0, 400), (0, 20, 0), Whole(10, 18) * 0.1f, (aside / -8f, 0, -50));
    }

    protected override void Fly()
    {
        Light(Place, new(0.7f, 0.42f, 0.21f), tiles: 2);
        if (Place.Z > target.Z)
            return;
        var ground = Place.WithZ(target.Z);
        Stones.Throw(ground, 6);
        Show(new Explosion(ground + (0, 0, 80), Color.White));
        Show(new BlastLight(ground));
        Stop();
    }
}
