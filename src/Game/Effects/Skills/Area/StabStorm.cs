/*
 * Runs two stages that overlap: at ages 2 to 8 three lights per tick start behind the caster, and
 * from age 6 two spears per tick appear ahead of him. Both are measured from where he stands in
 * that tick, but along the heading of the cast. Lights and spears don't know each other; only the
 * timing makes one seem to become the other.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lights that gather ahead of the caster and become spears.</summary>
sealed class StabStorm(Cast cast) : Effect(life: 12)
{
    public override void Tick()
    {
        var place = cast.Caster.Place;
        if (Age is >= 2 and <= 8)
        {
            // Negative y is ahead along the heading and positive y behind, so the lights start
            // around a point 1400 behind him.
            var behind = place + Turned(cast.Heading, (0, 1400, 120));
            var ahead = place + Turned(cast.Heading, (0, -300, 110));
            for (int i = 0; i < 3; i++)
                Show(new GatheringLight(behind + (Whole(-300, 300), Whole(-300, 300), Whole(-300, 300) * 0.3f), ahead, cast.Heading));
        }
        if (Age is < 6 or > 12)
            return;
        // The tip moves on by 10 per tick: 80 ahead at age 6, 100 at age 8.
        var tip = place + Turned(cast.Heading, (0, -(Age - 8) * 10 - 100, 110));
        Show(new LightSpear(tip, cast.Heading));
        Show(new LightSpear(tip, cast.Heading));
    }

    /// <summary>Wanders behind the caster and glides to a place ahead of him.</summary>
    sealed class GatheringLight(GamePoint centre, GamePoint goal, float heading) : Effect(life: 21)
    {
        readonly CrossTail tail = new(Sheets.Burst, 5) { Color = new(0.5f, 0.14f, 0.14f) };
        /// <summary>
        /// Shifts the phase of the sines, so that lights of the same tick don't wander in step.
        /// </summary>
        readonly int seed = Whole(100_000);
        readonly GamePoint middle = centre;
        GamePoint place = centre;
        float way = heading;

        public override void Tick()
        {
            // The share of wandering in the place: 1 at Left 20, 0.5 at Left 15, and 0 from Left
            // 10 on, when the light rests exactly on the goal.
            float time = ((20 - Left) * 2.5f + seed) * 0.4f, far = Maths.Clamp01((Left - 10) / 10f);
            var wander = middle + (120 * MathF.Sin(1.2f * time), 120 * MathF.Cos(1.5f * time), 60 * MathF.Sin(2.7f * time));
            var next = goal * (1 - far) + wander * far;
            // Between two places that nearly coincide there is no useful heading, so the old one
            // is kept, as when the light rests.
            if (place.Distance(next) > 1)
                way = place.HeadingTo(next);
            place = next;
            tail.Push(place, way, Left * 3);
        }

        public override void Draw() => tail.Draw();
    }

    sealed class LightSpear : ModelEffect
    {
        // Dozens of them lie on each other.
        static readonly Particle flare = new(Sheets.Flare, 4) { Scale = 1.6f, Color = new(0.14f, 0.08f, 0.06f), Fades = true };

        public LightSpear(GamePoint place, float heading) : base("Item/Spear01", life: 10) => (Shines, Place, Angles) = (1, place, heading);

        protected override void Fly()
        {
            // Flickers between 0.4 and 1.
            float light = MathF.Sin(4 * Now) * 0.3f + 0.7f;
            Color = new(light, light, light);
            Emit(flare with { Place = Place, Turn = Whole(360) });
            Light(Place, new(0.08f, 0.035f, 0.025f), tiles: 2);
        }
    }
}
