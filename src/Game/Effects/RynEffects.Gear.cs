using Orvane.Engine;

namespace Orvane;

// What worn equipment brings along.
partial class RynEffects
{
    /// <summary>The ornaments of armour at its highest level are switched on.</summary>
    public static bool Item15Ornaments => Ornaments15.IsOn("ornaments");

    /// <summary>Some maps show none of these effects.</summary>
    public static bool NoItem15Here => MapAttributes.InChaosCastle;

    /// <summary>What all ornaments are made of; null without its pictures.</summary>
    public static Material[]? Orn15Materials() => OrnamentMaterials.Get();

    /// <summary>Registers all effects of a character's equipment anew.</summary>
    public static void SetAura(EquipmentVisual owner, RynAppearance look, SceneObject? wing, string? wingPath)
    {
        EnsureRunner();
        GearLooks.Wear(new(owner, look, wing, wingPath));
    }

    /// <summary>A pulsing light that follows the character.</summary>
    public static void AddPcRoomLight(EquipmentVisual? owner)
    {
        if (owner is null)
            return;
        EnsureRunner();
        GuestLight.Carry(owner.Owner);
    }
}
