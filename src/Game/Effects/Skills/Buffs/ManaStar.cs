/*
 * Shows rays, a circle and a light in one shared blue, with a sound; only the circle gets the
 * anchor itself, the others just its present place.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Blue rays on all sides, and a circle.</summary>
sealed class ManaStar(Anchor on) : Effect
{
    static readonly Color blue = new(0.4f, 0.5f, 1);

    public override bool Begin()
    {
        Show(new RayStar(on.Place, blue));
        Show(Decal.Circle(on, blue));
        Sound("Sound/BattleCastle/sDSwellMana", on.Place);
        Light(on.Place, blue, tiles: 2);
        return false;
    }
}
