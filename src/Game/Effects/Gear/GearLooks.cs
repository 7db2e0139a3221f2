using Orvane.Engine;

namespace Orvane;

/// <summary>What a character wears, after everything was hung on anew.</summary>
readonly record struct Outfit(EquipmentVisual Wearer, RynAppearance Look, SceneObject? Wing, string? WingPath);

/// <summary>
/// What shines on equipment. Each entry looks at the outfit and shows its own <see cref="WornEffect"/>s, if there are any; those of
/// the outfit before are over then.
/// </summary>
static class GearLooks
{
    static readonly Action<Outfit>[] all =
    [
        Ornaments15.Wear,
        AncientSpiral.Wear,
        WeaponGlow.Wear,
        IceAndFeathers.Wear,
        LordArmour.Wear,
        PhoenixWing.Wear,
        FullSetAura.Wear,
        WingGlow.Wear,
    ];

    public static void Wear(Outfit outfit)
    {
        Effect.EndAll<WornEffect>(effect => effect.Wearer == outfit.Wearer);
        foreach (var entry in all)
            Effects.Guard(entry, wear => { wear(outfit); return true; });
    }
}
