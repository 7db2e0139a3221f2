/*
 * Sends three tongues of fire over the ground, the outer two set aside and turned by 10 degrees.
 * Scream puts two Tongues on the same spot, a small one coloured by the map's light and a large
 * one that casts light itself. From there each flies alone, and its shrinking Scale decides how
 * large its flames are and when they cease.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Three tongues of fire that run over the ground.</summary>
sealed class FireScream(Cast cast) : Effect
{
    public override bool Begin()
    {
        var place = cast.Caster.Place;
        Scream(place, cast.Heading, aside: 0);
        Scream(place, cast.Heading + 10, aside: 80);
        Scream(place, cast.Heading - 10, aside: -80);
        return false;
    }

    static void Scream(GamePoint place, float heading, float aside)
    {
        var start = OnGround(place + Turned(heading, (aside - 10, -60, 135))) + (0, 0, 3);
        Show(new Tongue(start, heading, isLarge: false));
        Show(new Tongue(start, heading, isLarge: true));
    }

    /// <summary>Shrinks on its way and leaves flames.</summary>
    sealed class Tongue : ModelEffect
    {
        static readonly Particle flame = new(Sheets.Flame, 12) { Spins = 4, Color = new(1, 0.7f, 0.4f), Fades = true };

        readonly bool isLarge;

        public Tongue(GamePoint place, float heading, bool isLarge) : base(isLarge ? "Skill/darkfirescrem01" : "Skill/darkfirescrem02", life: 19)
        {
            var light = MapLoader.LightAt(place.ToEngine());
            (this.isLarge, IsLight, Place, Angles, Speed) = (isLarge, isLarge, place, heading, Turned(heading, (0, -35, 0)));
            (Scale, Grows, Color) = isLarge ? (2.3f, -0.14f, Color.White) : (0.9f, -0.04f, new(light.R + 0.3f, light.G + 0.3f, light.B + 0.3f));
        }

        protected override void Fly()
        {
            // Speed carries the tongue along its heading, so its height is taken from the ground
            // anew in each tick; otherwise it would cut through slopes.
            Place = OnGround(Place) + (0, 0, 3);
            // The large one is down to about 0.06 after 16 of its 19 ticks, and Grows goes on
            // subtracting, so Scale is held at 0.
            if (Scale < 0.1f)
                Scale = 0;
            // A Scale of 2.3 gives 6.65, which caps the flame at 2.5; below a Scale of about 0.41
            // no flames come.
            float power = (Scale - 0.4f) * 3.5f;
            if (power > 0.05f && OneIn(2))
                Emit(flame with { Place = Place + Around(30, 20), Speed = (0, 0, Whole(3, 6)), Scale = MathF.Min(0.6f * power, 2.5f), Turn = Whole(360) });
            if (isLarge)
                Light(Place, new(0.6f, 0.3f, 0.12f), tiles: 2);
        }
    }
}
