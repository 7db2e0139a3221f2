/*
 * Goes round five spots in each tick, 72 degrees apart and 200 from the caster, and picks by spot
 * number and age which of them get a bolt, a ground mark, smoke or stones.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Strokes of lightning that walk around the caster.</summary>
sealed class LightningRing(Cast cast) : Effect(life: 20)
{
    static readonly Particle puff = new(Sheets.Smoke, 20) { Scale = 2, Color = new(0.12f, 0.12f, 0.2f), Motion = Motions.Smoke };

    public override void Tick()
    {
        for (int i = 0; i < 5; i++)
        {
            var place = OnGround(cast.From + Turned(72 * i + cast.Heading, (0, 200, 0)));
            var foot = place + Around(50);
            // Neighbours take turns: spots 0, 2 and 4 at even ages, 1 and 3 at odd ones.
            if ((i + Age) % 2 == 0)
            {
                Show(new Bolt(place + Around(50, 800), foot, life: 2, width: Whole(100, 500) / 10f, new(0.7f, 0.7f, 1)));
                // Few and thin, or they lie around the caster like paper.
                if (Age <= 10 && (i + Age) % 4 == 0)
                    Show(new Decal(Sheets.MagicGround2, foot, 0, new(0.14f, 0.16f, 0.32f), life: 20) { Grows = 15, FadesOut = 5 });
            }
            if ((i + Age) % 4 == 0)
                Emit(puff with { Place = foot + (0, 0, 20), Turn = Whole(360) });
            // Spot i throws its stones once, at ages 2, 5, 8, 11 and 14, so they walk around the
            // ring.
            if (Age == 3 * i + 2)
                Stones.Throw(foot);
        }
        Light(cast.From, new(0.35f, 0.35f, 0.6f), tiles: 4);
    }
}
