using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    static string ClassName(int serverClass) => serverClass switch
    {
        0  => "Dark Wizard",     8  => "Fairy Elf",       17 => "Lord Emperor",
        2  => "Soul Master",     10 => "Muse Elf",        20 => "Summoner",
        3  => "Grand Master",    11 => "High Elf",        22 => "Bloody Summoner",
        4  => "Dark Knight",     12 => "Magic Gladiator", 23 => "Dimension Master",
        6  => "Blade Knight",    13 => "Duel Master",     24 => "Rage Fighter",
        7  => "Blade Master",    16 => "Dark Lord",       25 => "Fist Master",
        _  => $"Clase {serverClass}",
    };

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
