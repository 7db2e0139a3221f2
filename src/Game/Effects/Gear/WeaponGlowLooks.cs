using Orvane.Engine;

namespace Orvane;

/// <summary>What shines on which weapon, by item number.</summary>
static partial class WeaponGlowLooks
{
    public static Dictionary<int, WeaponGlowLook> All { get; } = new([.. InHand, .. Special]);

    /// <summary>Those that shine wherever they hang.</summary>
    static Dictionary<int, WeaponGlowLook> Special => new()
    {
        [1546] = new(glow =>
        {
            for (int bone = 1; bone <= 8; bone++)
                glow.Glow(Sheets.Light, bone, 1.3f, new Color(0.2f, 0.1f, 0.8f) * glow.Flicker);
        }),
    };
}
