/*
 * Shows two circles where the caster stood at the start, then shakes the ground and flickers a
 * light there in each tick. The centre is kept, so nothing moves along with the caster.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A burning circle under the caster that shakes the ground.</summary>
sealed class BurningCircle(Cast cast) : Effect(life: 40)
{
    readonly GamePoint centre = cast.Caster.Place;

    public override bool Begin()
    {
        Show(new Apparition("Skill/Circle01", centre, cast.Heading, life: 45) { FadesOut = 10 });
        Show(new Apparition("Skill/Circle02", centre, cast.Heading, life: 40) { FadesIn = 10, FadesOut = 10, Scrolls = 0.25f });
        return true;
    }

    public override void Tick()
    {
        Shake(0.25f);
        // On average every fourth tick, in any direction and up to about 300 from the centre.
        if (OneIn(4))
            Stones.Throw(OnGround(centre + Turned(Whole(360), (0, Whole(300), 0))));
        float shine = Whole(7, 11) * 0.1f;
        Light(centre, new(shine, 0.8f * shine, 0.2f * shine), tiles: 4);
    }
}
