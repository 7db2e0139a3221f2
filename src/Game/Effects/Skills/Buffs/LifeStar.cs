/*
 * Begin shows a star of rays, six glows scattered around a point 100 above the anchor's place, and
 * a light at that same point.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Rays on all sides, and a warm glow.</summary>
sealed class LifeStar(Anchor on) : Effect
{
    static readonly Particle glow = new(Sheets.Light, 20) { Speed = (0, 0, 2), Scale = 2.2f, Color = new(1, 0.55f, 0.3f), Fades = true };

    public override bool Begin()
    {
        Show(new RayStar(on.Place, new(0.5f, 0.5f, 0.5f)));
        // All copy the shared glow, with its upward speed, and differ only in place.
        for (int i = 0; i < 6; i++)
            Emit(glow with { Place = on.Place + (0, 0, 100) + Around(30, -60, 40) });
        Light(on.Place + (0, 0, 100), new(1, 0.5f, 0.3f), tiles: 2);
        return false;
    }
}
