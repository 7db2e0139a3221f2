/*
 * Shows a HandFlash at each free hand. If neither hand bone is found, both flashes go to fixed
 * offsets from the cast's start, whatever he holds.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Flashes at the hands that hold no shield.</summary>
sealed class HandFlashes(Cast cast) : Effect
{
    public override bool Begin()
    {
        Anchor right = cast.Caster.Bone("knife_gdf"), left = cast.Caster.Bone("hand_bofdgne01");
        if (right.Thing is null && left.Thing is null)
        {
            Show(new HandFlash(cast.From + Turned(cast.Heading, (-25, -40, 110)), cast.Heading, isLeft: false));
            Show(new HandFlash(cast.From + Turned(cast.Heading, (25, -40, 110)), cast.Heading, isLeft: true));
            return false;
        }
        if (right.Thing is not null)
            Show(new HandFlash(right.Place, cast.Heading, isLeft: false));
        // Without an EquipmentVisual the value is null, which fits no range, so the hand counts as
        // free.
        bool hasShield = cast.By!.GetBelow<EquipmentVisual>(includeInactive: true)?.Appearance.Weapon1 is >= ItemOptions.SHIELD and < ItemOptions.HELM;
        if (left.Thing is not null && !hasShield)
            Show(new HandFlash(left.Place, cast.Heading, isLeft: true));
        return false;
    }
}
