/*
 * Release starts three splinters at the caster's chest, and each then homes in on the target by
 * itself. Fly reads the target's place in each tick, so a moving target is followed. The fields
 * turn and steps carry over between ticks and grow, so a splinter steers harder and flies faster
 * the longer it lives.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Three burning splinters that leave the caster's chest on different sides and find their way to the target.</summary>
sealed class PiercingPart : ModelEffect
{
    static readonly Particle trail = new(Sheets.Fire2, 0) { FullLife = 5, Fades = true };
    static readonly Particle glow = new(Sheets.Light, 1) { Scale = 1.2f, Color = new(1, 0.6f, 0.3f) };

    readonly Anchor target;
    readonly float aim;
    float turn = 10, steps = 2;

    PiercingPart(Cast cast, GamePoint from, float aside, float aim) : base("Skill/PierPart", life: 20)
    {
        (target, this.aim) = (cast.Target, aim);
        (Place, Angles, Scale) = (from, cast.Heading + aside, 1.2f);
    }

    public static void Release(Cast cast)
    {
        var chest = cast.Caster.Bone("Bip01", cast.Caster.Place + Turned(cast.Heading, (40, 0, 10)) + (0, 0, 100)).At(40, 0, 10);
        Show(new PiercingPart(cast, chest, aside: 90, aim: 120));
        Show(new PiercingPart(cast, chest, aside: 0, aim: 60));
        Show(new PiercingPart(cast, chest, aside: -90, aim: 60));
    }

    protected override void Fly()
    {
        var goal = target.Place + (0, 0, aim);
        // Brings the trail up from black at Left 20 to full at Left 15.
        float strength = Math.Clamp((20 - Left) / 5f, 0, 1);
        // Makes one move of 26 in the first tick, two from the second and three from about the
        // twelfth.
        for (int i = 1; i < steps; i++)
        {
            // Tips the pitch on about half of the moves so that the path wavers, and tips it back
            // once it is beyond -90.
            if (OneIn(2))
                Angles.X += Maths.DeltaAngle(0, Angles.X) < -90 ? 20 : -20;
            Steer.Towards(Place, ref Angles, goal, turn);
            turn += Left <= 9 ? 0.5f : 0.4f;
            Place += Turned(Angles, (0, -26, 0));
            // Trail particles live no longer than the splinter has left.
            if (strength > 0.02f && Left > 0)
                Emit(trail with { Place = Place, Life = Left, Turn = Whole(360), Color = new(strength, strength, strength) });
        }
        steps += 0.1f;
        Emit(glow with { Place = Place });
        Light(Place, new(0.6f, 0.36f, 0.18f), tiles: 2);
    }
}
