using Orvane.Engine;

namespace Orvane;

/// <summary>A fire that blazes up from an object, as large as it.</summary>
sealed class MapBlaze(PlacedThing thing, GamePoint offset) : PlacedEffect(thing.Place + offset)
{
    static readonly Particle flame = new(Sheets.Blaze, 24) { Motion = Motions.Blaze };

    readonly Color light = MapLoader.LightAt(thing.Place.ToEngine());

    public override void Tick() => Emit(flame with
    {
        Place = Place, Scale = thing.Scale, Color = light,
        Speed = Turned(thing.Angles, (Whole(-5, 5) * 0.4f, 0, 0)) + (0, 0, Whole(5, 15) * 0.2f),
    });
}
