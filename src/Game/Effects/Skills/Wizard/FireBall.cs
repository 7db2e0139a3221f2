/*
 * Flies straight from the caster's side towards the target, throws stones in every second tick and
 * bursts when it is near enough or its life runs out.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A burning rock that flies low and drops stones on its way.</summary>
sealed class FireBall : ModelEffect
{
    /// <summary>
    /// Twice the 50 that it flies in a tick, so it cannot leap over the target between two checks.
    /// </summary>
    const float REACH = 100;

    readonly GamePoint target;

    public FireBall(GamePoint from, GamePoint target) : base("Skill/Fire01", life: 60)
    {
        this.target = target;
        float heading = from.HeadingTo(target);
        (Shines, Plays, Loops) = (1, 0.5f, true);
        (Place, Angles, Scale, Speed) = (from + (0, 0, 120), heading, Whole(8, 12) * 0.1f, Turned(heading, (0, -50, 0)));
    }

    protected override void Fly()
    {
        if (Left % 2 == 1)
            Stones.Throw(Place);
        Light(Place, new(0.7f, 0.42f, 0.21f), tiles: 2);
        if (Place.Along(target) > REACH && Left > 0)
            return;
        Show(new Explosion(Place, Color.White));
        Show(new BlastLight(Place));
        Stop();
    }
}
