/*
 * Sends a wave forwards from the caster. Begin queues the sprays of a charged cast and shows the
 * Wave, whose Fly then runs the flight and calls the same Spray along the way. Inside the wave,
 * the charge changes nothing but the colour of the fire.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A wave that leaves the sword and sprays sparks. A charged one sprays them around the caster too.</summary>
sealed class SwordForce(Cast cast, bool isCharged = false) : Effect
{
    public override bool Begin()
    {
        // An uncharged cast fails the loop's condition at once. The lambda reads the caster's
        // place when it runs, so later sprays come from where he is by then.
        for (int ticks = 0; ticks < 4 && isCharged; ticks++)
            After(ticks, () => Spray(cast.Caster.Place + Around(15, 20), cast.Heading, isHot: true));
        // The sound goes with the wave: without room for it, the cast is silent.
        if (ModelEffect.HasRoom && Show(new Wave(cast.Caster.Place + (0, 0, 100), cast.Heading, isCharged)) is not null)
            Sound(683, cast.Caster.Place);
        return false;
    }

    static void Spray(GamePoint place, float heading, bool isHot)
    {
        for (int i = 0; i < 4; i++)
            Emit(new(Sheets.Spark3, 10) { Place = place, Speed = Turned((Whole(150, 210), 0, heading), (0, -12, 0)), Falls = 1, Scale = 0.9f, Color = new(1, 0.8f, 0.5f), Fades = true });
        Emit(new(Sheets.Fire, 10)
        {
            Place = place, Speed = (0, 0, 2), Scale = 1.5f, Turn = Whole(360), Color = isHot ? new(1, 0.6f, 0.3f) : new(0.8f, 0.8f, 0.8f), Fades = true,
        });
    }

    /// <summary>Shoots up for three ticks and leaves images; then it shrinks on its way, faster and faster.</summary>
    sealed class Wave : ModelEffect
    {
        const string MODEL = "Skill/SwordForce";

        readonly bool isCharged;

        public Wave(GamePoint place, float heading, bool isCharged) : base(MODEL, life: 15)
        {
            this.isCharged = isCharged;
            (Shines, IsLight, Counts, Place, Angles, Scale) = (ALL, true, true, place, heading, 0.001f);
        }

        protected override void Fly()
        {
            // True for the first three of 15 ticks, which takes Scale from 0.001 to about 2.7.
            if (Left + 1 > 12)
            {
                Scale += 0.9f;
                if (HasRoom)
                    Show(new ModelEffect(MODEL, life: 5) { Shines = ALL, IsLight = true, Counts = true, Place = Place, Angles = Angles, Scale = 1.75f, Color = new(0.5f, 0.5f, 0.5f), Dims = 0.7f });
            }
            else
            {
                Scale = MathF.Max(Scale - 0.05f, 0.05f);
                // Brightness drops at the switch to 12/18 and sinks to 1/18 on the last tick.
                Color = Color.White * ((Left + 1) / 18f);
                if (Left % 2 == 1)
                    Spray(Place + Around(15, -100), Angles.Z, isCharged);
            }
            // The pace rises with Age: 20 a tick at Age 5, 30 at Age 10.
            Speed = Turned(Angles, (0, -(10 + 2 * Age), 0));
            Light(Place, new(0.48f, 0.48f, 0.6f), tiles: 2);
        }
    }
}
