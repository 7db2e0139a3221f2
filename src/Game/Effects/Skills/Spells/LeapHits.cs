/*
 * Strikes at ages 12, 16 and 20, wherever the target stands at that moment, with a ring of sparks,
 * a bump and a light; the sound comes only with the first blow.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The three blows that the target of a leap takes.</summary>
sealed class LeapHits(Anchor target) : Effect(life: 24)
{
    public override void Tick()
    {
        if (Age is not (12 or 16 or 20))
            return;
        var place = target.Place;
        Puffs.Ring(place + (0, 0, 90), 10, 8, Sheets.Spark3, new(1, 0.6f, 0.3f), 1.2f, 10);
        Emit(new(Sheets.Bump, 6) { Place = place + Around(30, 60, 140), Scale = 1.4f, Turn = Whole(360), Fades = true });
        Light(place, new(1, 0.5f, 0.3f), tiles: 2);
        if (Age == 12)
            Sound(939, place);
    }
}
