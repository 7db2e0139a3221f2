using Orvane.Engine;

namespace Orvane;

/// <summary>The flames of a torch or a camp fire, which light the ground. The offset belongs to the object and turns with it.</summary>
sealed class MapFire(PlacedThing thing, GamePoint offset) : PlacedEffect(thing.Place + Turned(thing.Angles, offset))
{
    static readonly Particle flame = new(Sheets.Fire, 24) { Motion = Motions.Flame };

    public override void Tick()
    {
        var place = Place + Around(8, -8, 8);
        float shine = Whole(6, 11) * 0.1f;
        Light(place, new(shine, 0.6f * shine, 0.4f * shine), tiles: 4);
        if (!OneIn(2))
            return;
        // Fire looks pale in the sun.
        shine = Whole(6, 11) * 0.1f * (DayAndNight.IsOn ? Maths.Lerp(0.6f, 1, Air.Now.Night) : 1);
        Emit(flame with
        {
            Place = place, Speed = Turned(thing.Angles, (0, Whole(32, 48) * -0.1f, 0)), Scale = Whole(128, 192) * 0.01f,
            Turn = Whole(360), Color = new(shine, 0.6f * shine, 0.4f * shine),
        });
    }
}
