namespace Orvane;

/// <summary>The pets and the mount of each character.</summary>
static partial class PetVisuals
{
    public static void Refresh(EquipmentVisual owner, RynAppearance look, bool safeZone) { }
}
