/*
 * Turns a guild role into its label by exact value, and control bits into a name colour; bit 1
 * wins, so 0x09 gives cyan and 0x20 red.
 */
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    static string GuildText(int role) => role switch
    {
        0 => "(Members)",
        32 => "(Battle M.)",
        64 => "(Assist. M.)",
        128 => "(Master)",
        _ => "(Commoner)",
    };

    /// <summary>Blocked characters are cyan, marked ones red.</summary>
    static Color NameColor(int control, Color normal) =>
        (control & 1) != 0 ? new(0, 1, 1) : (control & 0x28) != 0 ? new(1, 0.15f, 0.10f) : normal;
}
