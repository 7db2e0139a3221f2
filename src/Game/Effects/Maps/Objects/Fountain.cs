/*
 * Sprays smoke particles from two bones of the object in a random half of the ticks.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Spray over the two basins of a fountain.</summary>
sealed class Fountain(PlacedThing thing) : PlacedEffect(thing.Place)
{
    static readonly Particle spray = new(Sheets.Smoke, 16) { Motion = Motions.Smoke, IsLit = true };

    /// <summary>
    /// Read once when the effect is made, then given to each particle.
    /// </summary>
    readonly Color light = MapLoader.LightAt(thing.Place.ToEngine());

    public override void Tick()
    {
        if (!OneIn(2))
            return;
        Spray(bone: 1, ahead: -20);
        Spray(bone: 4, ahead: -80);
    }

    void Spray(int bone, float ahead)
    {
        // A model without the bone gets no spray.
        if (thing.Bones is { } bones && bones.Has(bone))
            Emit(spray with { Place = bones.At(bone, Whole(-16, 16), ahead, Whole(-16, 16)), Scale = Whole(48, 80) * 0.01f, Color = light });
    }
}
