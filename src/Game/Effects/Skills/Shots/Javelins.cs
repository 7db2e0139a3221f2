/*
 * Throws up to three spinning javelins from above the caster, fanned out around his heading. Each
 * Javelin is a model that moves itself: it drifts slowly along its own way while Left is 25 or
 * more, then Chase speeds it up, and from 19 on steers it at the target. On arrival it is pinned
 * to the goal and goes on growing there. The shared cast lets each follow a target that moves.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Three javelins that spin, find the target and pound it.</summary>
sealed class Javelins(Cast cast) : Effect
{
    public override bool Begin()
    {
        float spread = Whole(10, 90);
        for (int i = 0; i < 3 && ModelEffect.HasRoom; i++)
        {
            // The offsets are -spread, 0 and +spread, so the middle one flies straight. One
            // refusal ends the loop.
            if (Show(new Javelin(cast, i, spread * (i - 1))) is null)
                break;
        }
        Sound(684, cast.From);
        return false;
    }
}

/// <summary>One of them. The second and third weave up and down around the target's height.</summary>
sealed class Javelin : ModelEffect
{
    const float REACH = 100;

    static readonly Particle pound = new(Sheets.Ball, 10) { Scale = 1.2f, Color = new(1, 0.8f, 0.6f), Fades = true };

    readonly Cast cast;
    readonly int number;
    Angles way;
    /// <summary>
    /// Chase adds 8 while speed is under 50, so it runs 5, 13, 21 and so on up to 53.
    /// </summary>
    float speed = 5, turn = 10, spin = 2;

    public Javelin(Cast cast, int number, float aside) : base("Skill/Javelin", life: 35)
    {
        (this.cast, this.number, way) = (cast, number, cast.Heading + aside);
        (Shines, IsLight, Counts, Place, Angles, Scale, FadesOut) = (ALL, true, true, cast.Caster.Place + (0, 0, 150), cast.Heading, 1.2f, 10);
    }

    protected override void Fly()
    {
        var goal = cast.Target.Place + (0, 0, 150);
        Scale += 0.015f;
        if (Left < 25)
            Chase(goal);
        else
            spin += 10;
        Place += Turned(way, (0, -speed, 0));
        // This comes after the step and overwrites its height; opposite signs keep the two
        // javelins mirrored around the goal.
        if (number > 0)
            Place.Z = goal.Z + 30 * MathF.Sin(0.1f * Left) * (number == 1 ? 1 : -1);
        Angles.Z += spin;
        Light(Place, new(0.4f, 0.24f, 0.12f), tiles: 2);
    }

    void Chase(GamePoint goal)
    {
        bool hasArrived = false;
        if (Left <= 19)
        {
            hasArrived = Steer.Towards(Place, ref way, goal, turn) < REACH;
            if (hasArrived)
            {
                Place = goal;
                Scale += 0.04f;
            }
        }
        // In flight it leaves a particle each tick, once arrived only when Left divides by 3.
        if (!hasArrived || Left % 3 == 0)
            Emit(pound with { Place = Place, Turn = Whole(360) });
        turn += 1.5f;
        spin = Whole(30, 60);
        if (speed < 50)
            speed += 8;
    }
}
