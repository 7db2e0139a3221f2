/*
 * Emits one smoke particle near its place in about half of the ticks, from the dark or the light
 * template.
 */
namespace Orvane;

/// <summary>Smoke over an object: light clouds, or dark ones that drift off.</summary>
sealed class MapSmoke(PlacedThing thing, bool isDark = false) : PlacedEffect(thing.Place)
{
    static readonly Particle light = new(Sheets.Smoke, 16) { Motion = Motions.Smoke, IsLit = true };
    static readonly Particle dark = new(Sheets.SmokeDark, 50) { Motion = Motions.HeavySmoke };

    public override void Tick()
    {
        if (!OneIn(2))
            return;
        var place = Place + Around(8, -8, 8);
        // Dark smoke is larger, 0.64 to 1.28 against 0.48 to 0.8, and only it gets a Lift.
        if (isDark)
            Emit(dark with { Place = place, Scale = Whole(64, 128) * 0.01f, Turn = Whole(360), Lift = Whole(60, 92) * 0.1f });
        else
            Emit(light with { Place = place, Scale = Whole(48, 80) * 0.01f, Turn = Whole(360) });
    }
}
