/*
 * Shines from the bone "Bip01" of a person, or not at all without that bone. Carry first ends an
 * earlier light there, so repeated calls leave one. Draw lays a pulsing glow, 0.5 to 1.3 times its
 * colour, over a steady one.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A pulsing light that some people of the town carry.</summary>
sealed class GuestLight(SceneObject hip) : ThingEffect(hip)
{
    const float SEEN_WITHIN = 4000;

    public static void Carry(SceneObject person)
    {
        if (EquipmentVisual.FindBone(person, "Bip01") is not { } hip)
            return;
        EndAll<GuestLight>(light => light.Thing == hip);
        Show(new GuestLight(hip));
    }

    protected internal override bool IsDrawn => base.IsDrawn && Place.Distance(View.Eye) <= SEEN_WITHIN;

    public override void Draw()
    {
        Sheets.Light.Glow(Place, 6, new(0.4f, 0.6f, 0.8f));
        Sheets.Light.Glow(Place, 2, new Color(0.3f, 0.5f, 0.8f) * (MathF.Sin(Now * 50) * 0.4f + 0.9f));
    }
}
