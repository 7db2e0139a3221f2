/*
 * Sends an arrow off at once and, after a delay worked out from the distance, puts two ice models,
 * three puffs, a light and sparks on the target. The delayed Freeze reads the target's place when
 * it runs, so the ice lands where the target then is.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>An arrow that freezes whom it hits.</summary>
sealed class FrostArrow(Cast cast) : Effect
{
    const float SPEED = 70;

    static readonly Particle puff = new(Sheets.Smoke, 16) { Color = new(0.6f, 0.7f, 0.8f), Motion = Motions.Smoke };

    public override bool Begin()
    {
        Show(new Arrow(ArrowKind.Of(cast.By), cast.From, cast.Heading));
        // The distance over SPEED gives the ticks of flight: 350 makes 5, while anything from 840
        // up stays at 12 and a point-blank shot still waits 1.
        After(Math.Clamp(Maths.Round(cast.From.Along(cast.To) / SPEED), 1, 12), Freeze);
        return false;
    }

    void Freeze()
    {
        var target = new Anchor(cast.At, cast.Target.Place);
        float heading = Whole(360);
        // The second half, turned by 180 degrees, comes only if the first was shown.
        if (ModelEffect.HasRoom && Show(new Ice(target, heading)) is not null)
            Show(new Ice(target, heading + 180));
        for (int i = 0; i < 3; i++)
            Emit(puff with { Place = target.Place + Around(32, 32, 160), Turn = Whole(360) });
        Light(target.Place, new(0.4f, 0.3f, 0.2f), tiles: 2);
        Show(new FrostSparks(target));
    }

    /// <summary>Stands around the target and melts quickly in the end.</summary>
    sealed class Ice : ModelEffect
    {
        public Ice(Anchor target, float heading) : base("Skill/Ice01", life: 60) =>
            (Shines, Counts, On, Angles, Scale) = (0, true, target, (-20, 0, heading), 0.8f);

        protected override void Fly() => Dims = Left + 1 < 20 ? 0.85f : 1;
    }
}
