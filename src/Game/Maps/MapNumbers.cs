namespace Orvane;

/// <summary>The server's numbers of maps with something of their own. What players call them says <see cref="MapNames"/>.</summary>
static class MapNumbers
{
    public const int
        TOWN = 0, DUNGEON = 1, WINTER = 2, NORIA = 3, TOWER = 4, SEA = 7, DESERT = 8, DEVIL_SQUARE = 9, SKY = 10, HIGH_DEVIL_SQUARE = 32, FOREST = 33,
        RUINS = 37, RELICS = 38, RIDGE = 57, HATCHERY = 58, CHARACTERS = 74;

    public static bool IsDevilSquare(int map) => map is DEVIL_SQUARE or HIGH_DEVIL_SQUARE;
    public static bool IsBloodCastle(int map) => map is (>= 11 and <= 17) or 52;
    public static bool IsChaosCastle(int map) => map is (>= 18 and <= 23) or 53;
    public static bool IsKalima(int map) => map is 36 or (>= 24 and <= 29);
    public static bool IsTemple(int map) => map is >= 45 and <= 50;
    public static bool IsFortress(int map) => map is >= 69 and <= 72;

    /// <summary>One enters it with a ticket, for a match of some minutes.</summary>
    public static bool IsMatch(int map) => IsDevilSquare(map) || IsBloodCastle(map) || IsChaosCastle(map) || IsTemple(map);

    /// <summary>The map whose ground is shown: both Devil Squares share one.</summary>
    public static int GroundOf(int map) => map == HIGH_DEVIL_SQUARE ? DEVIL_SQUARE : map;
}
