namespace Orvane;

/// <summary>The seven classes, whatever their promotion.</summary>
enum HeroClass { Wizard, Knight, Elf, Gladiator, Lord, Summoner, Fighter }

static class ClassNames
{
    /// <summary>The name of a class with its promotion, by the server's number.</summary>
    public static string Of(int serverClass) => serverClass switch
    {
        0  => "Dark Wizard",     8  => "Fairy Elf",       17 => "Lord Emperor",
        2  => "Soul Master",     10 => "Muse Elf",        20 => "Summoner",
        3  => "Grand Master",    11 => "High Elf",        22 => "Bloody Summoner",
        4  => "Dark Knight",     12 => "Magic Gladiator", 23 => "Dimension Master",
        6  => "Blade Knight",    13 => "Duel Master",     24 => "Rage Fighter",
        7  => "Blade Master",    16 => "Dark Lord",       25 => "Fist Master",
        _  => $"Clase {serverClass}",
    };
}
