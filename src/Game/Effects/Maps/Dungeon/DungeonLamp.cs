/*
 * Puts a light, and where configured a halo and embers, on objects whose type the settings list.
 * ShowAll builds one FlameLook for all of them and hooks a DungeonLamp to each; Tick then works
 * out the flicker, lights the place and leaves halo and haloSize for Draw to use.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A light that the configuration puts on objects of the map.</summary>
sealed class DungeonLamp(PlacedThing thing, GamePoint place, FlameLook look, Section embers) : PlacedEffect(place)
{
    const float HALO_WITHIN = 2200, EMBERS_WITHIN = 1800;

    static readonly Particle ember = new(Sheets.Light, 40) { Fades = true };

    /// <summary>
    /// Comes from the object's place, so lamps in different places can flicker out of step, yet
    /// alike on each visit: at (1000, 2000) it is 13 + 14 = 27, less four full turns, about 1.87.
    /// </summary>
    readonly float phase = (thing.Place.X * 0.013f + thing.Place.Y * 0.007f) % MathF.Tau;
    /// <summary>
    /// The size is told in 64ths of the particle's scale: 6 becomes about 0.094.
    /// </summary>
    readonly float rate = embers.Number("rate", 0, 0, 1), size = embers.Number("size", 6, 0.5f, 100) / 64, up = embers.Number("up", 2, -20, 40);
    readonly float drift = embers.Number("drift", 0.4f, 0, 20), life = embers.Number("life", 40, 2, 400);
    readonly Color color = embers.Color("color", new(1, 0.5f, 0.15f));
    readonly GamePoint spread = embers.Point("spread", (30, 30, 10));

    Color halo;
    float haloSize;

    /// <summary>
    /// Concerns the halo alone; Tick lights the place without asking it.
    /// </summary>
    protected internal override bool IsDrawn => look.Halo > 0 && Place.Along(View.Focus) < HALO_WITHIN;

    /// <summary>Shows one on each object that carries the light.</summary>
    public static void ShowAll(Section light)
    {
        var look = new FlameLook
        {
            Color = light.Color("color", Color.White), Intensity = light.Number("intensity", 1, 0, 4), Tiles = light.Number("range", 3, 0.5f, 12), Flicker = light.Number("flicker", 0, 0, 1),
            Speed = light.Number("speed", 3, 0, 40), Halo = light.Number("halo", 0, 0, 3), HaloScale = light.Number("haloScale", 2, 0.1f, 10),
        };
        int[] types = light.Numbers("types");
        var offset = light.Point("offset", default);
        foreach (var thing in PlacedThing.All)
        {
            // The flat part of the offset turns with the object, while the height is added as it
            // is, so the light keeps its side of a turned object.
            if (types.Contains(thing.Type))
                Effects.ShowOn(thing, thing => Show(new DungeonLamp(thing, thing.Place + Turned(thing.Angles.Z, offset.WithZ(0)) + (0, 0, offset.Z), look, light.Part("particles"))) is not null);
        }
    }

    public override void Tick()
    {
        float strength = look.Flicker > 0 ? look.Strength(phase) : 1;
        Light(Place, look.Color * (strength * look.Intensity), look.Tiles);
        (halo, haloSize) = (look.Color * (strength * look.Halo), (strength * 0.1f + 0.9f) * look.HaloScale);
        if (Chance(rate) && Place.Along(View.Focus) < EMBERS_WITHIN)
            Emit(ember with
            {
                Place = Place + Turned(thing.Angles.Z, (Real(-spread.X, spread.X), Real(-spread.Y, spread.Y), Real(0, spread.Z))), Life = life * Real(0.7f, 1.3f),
                Speed = (Real(-drift, drift), Real(-drift, drift), up * Real(0.6f, 1.4f)), Scale = size * Real(0.7f, 1.3f), Color = color * Real(0.6f, 1),
            });
    }

    public override void Draw() => Sheets.Light.Glow(Place, haloSize, halo);
}
