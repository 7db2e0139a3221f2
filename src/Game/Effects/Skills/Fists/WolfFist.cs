/*
 * Streams wolves' heads from the caster's fist and hits onto the target for most of 24 ticks. Tick
 * picks by Age what to emit, and each WolfHead gets its course in the constructor and needs no
 * steering afterwards.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Wolves' heads that fly out of the fists.</summary>
sealed class WolfFist(Cast cast) : Effect(life: 24)
{
    const int HEADS_UNTIL = 18, HITS_UNTIL = 20;

    static readonly Particle pin = new(Sheets.Pins, 6) { Scale = 0.8f, Color = new(0.2f, 0.3f, 1), Fades = true };
    static readonly Particle hit = new(Sheets.Bump, 6) { Fades = true };

    public override void Tick()
    {
        // The fist is a fixed offset from the caster's place, turned with the cast, and not a
        // bone.
        var fist = cast.Caster.Place + Turned(cast.Heading, (0, -40, 110));
        if (Age == 1)
            Sound(932, cast.Caster.Place);
        if (Age <= HEADS_UNTIL)
        {
            // Even ticks bring a head, a large one when Age divides by 4: small at 2, large at 4,
            // small at 6.
            if (Age % 2 == 0 && ModelEffect.HasRoom)
                Show(new WolfHead(fist, cast.Heading + Whole(-5, 6), isLarge: Age % 4 == 0));
            Emit(pin with { Place = fist + (0, Whole(-10, 10), Whole(6, 34)) });
        }
        if (Age is >= 3 and <= HITS_UNTIL)
            Emit(hit with { Place = cast.To + Around(40, 30, 150), Scale = (Whole(10) * 0.02f + 1.5f) * 0.8f, Turn = Whole(360) });
        if (Age is 5 or 11 or 14)
        {
            Sound(933, cast.To);
            Light(cast.To, new(0.5f, 0.6f, 1), tiles: 2);
        }
    }

    sealed class WolfHead : ModelEffect
    {
        /// <summary>
        /// Large heads start at a scale of 1.2 or more and cover 50 a tick, against 0.8 and 40 for
        /// small ones.
        /// </summary>
        public WolfHead(GamePoint place, float heading, bool isLarge) : base("Effect/wolf_head_effect", 3 + Whole(isLarge ? 2 : 3))
        {
            (Shines, IsLight, Counts, Place, Angles) = (ALL, true, true, place, heading);
            (Scale, Color, Dims) = (0.1f * Whole(isLarge ? 5 : 3) + (isLarge ? 1.2f : 0.8f), new(0.6f, 0.7f, 1), 0.85f);
            Speed = Turned(heading, (0, isLarge ? -50 : -40, 0));
        }
    }
}
