/*
 * Begin starts everything at once: clouds, a circle and a light around the caster, hits on the
 * target, and the Leap that carries his images from foe to foe. The parts then run on their own.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Dark clouds and a burning circle, from which images of the caster leap from foe to foe.</summary>
sealed class ShadowLeap(Cast cast) : Effect
{
    static readonly Color fire = new(1, 0.4f, 0);
    static readonly Particle cloud = new(Sheets.Clouds2, 24) { Scale = 1.4f, Spins = 3, Color = new(0.7f, 0.42f, 0.42f), Fades = true };

    public override bool Begin()
    {
        var place = cast.Caster.Place;
        for (int i = 0; i < 6; i++)
            Emit(cloud with { Place = place + Around(60, 40, 100), Speed = Around(3, 2), Turn = Whole(360) });
        Show(new Decal(Sheets.MagicGround1, place, 250, fire, life: 40) { Follows = cast.By, Spins = 4, Dims = 0.952381f });
        if (ModelEffect.HasRoom)
            Show(new Whirlwind(cast.Caster, new(1, 0.5f, 0.2f)));
        Light(place, fire, tiles: 3);
        Show(new LeapHits(cast.Target));
        // Leap reads and copies the caster's figure, so it needs him alive; the hits need only the
        // target.
        if (cast.By.Alive())
            Show(new Leap(cast));
        return false;
    }
}
