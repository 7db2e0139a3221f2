using Orvane.Engine;

namespace Orvane;

/// <summary>Smoke out of the ground: at once, now and then, or at certain times, by the type of the object.</summary>
sealed class SmokeHole(PlacedThing thing) : PlacedEffect(thing.Place)
{
    static readonly Particle puff = new(Sheets.Smoke, 0) { FullLife = 32, Motion = Motions.Smoke, IsLit = true };

    readonly Color light = (MapLoader.LightAt(thing.Place.ToEngine()) * 0.8f).WithAlpha(1);

    public override void Tick()
    {
        int time = (int)(Now * 1000), start = (int)thing.Angles.Z * 10 + 3500;
        int puffs = thing.Type switch
        {
            60 => Age == 1 ? 20 : 0,
            70 => OneIn(5) ? 1 : 0,
            76 => time % 5000 > 4500 ? 1 : 0,
            _ => time % 10_000 > start && time % 10_000 < start + 500 ? 1 : 0,
        };
        for (int i = 0; i < puffs; i++)
            Emit(puff with { Place = Place + Around(40, 0, 30), Life = Whole(16, 32), Scale = Whole(48, 80) * 0.02f * MathF.Max(thing.Scale, 0.5f), Color = light });
    }
}
