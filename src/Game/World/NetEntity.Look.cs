/*
 * Swaps the figure's model for one built from a new appearance; a figure without Equipment is left
 * as it is.
 */
using Orvane.Engine;

namespace Orvane;

partial class NetEntity
{
    /// <summary>Dresses a character anew; without a model the old one stays.</summary>
    public override void SetAppearance(RynAppearance appearance)
    {
        if (Equipment is null)
            return;
        double start = Clock.RealNow;
        var model = CharacterModelFactory.BuildPlayer("Visual", CharacterModelFactory.ForCurrentMap(appearance), MapAttributes.IsSafeZone(TileX, TileY));
        RynHitch.Note("equipo", Owner.Name, (Clock.RealNow - start) * 1000);
        if (model is null)
            return;
        // Goes at once, before the new model comes in under the figure.
        Owner.FindChild("Visual")?.DestroyNow();
        model.SetParent(Owner);
        model.SetLayerOfAll(Owner.Layer);
        // The old references belong to the destroyed model, so both are fetched anew.
        Animator = model.GetBelow<SmdAnimator>(includeInactive: true);
        Equipment = model.GetBelow<EquipmentVisual>(includeInactive: true);
        Animator?.Play("stop");
        RynLighting.ApplyAtPosition(Owner, BOOST);
    }
}
