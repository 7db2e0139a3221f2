/*
 * Gives a map number its display name through one switch, in which numbered events work out their
 * suffix from the map number.
 */
namespace Orvane;

/// <summary>What players call the maps.</summary>
static class MapNames
{
    /// <summary>
    /// Map 13 becomes "Blood Castle 3" and map 23 "Chaos Castle 6". Maps 52 and 53 continue these
    /// series outside their ranges, so they have arms of their own. Unlisted numbers, negative ones
    /// too, end in the last arm: 73 gives "Mapa 73".
    /// </summary>
    public static string Of(int map) => map switch
    {
        0 => "Ziruride",
        1 => "Dungeon",
        2 => "Ruzuvo",
        3 => "Noria",
        4 => "Lost Tower",
        5 => "Exile",
        6 => "Arena",
        7 => "Rodeda",
        8 => "Duruve",
        9 or 32 => "Devil Square",
        10 => "Ruvuvu",
        >= 11 and <= 17 => $"Blood Castle {map - 10}",
        >= 18 and <= 23 => $"Chaos Castle {map - 17}",
        (>= 24 and <= 29) or 36 => "Kalima",
        30 => "Valley of Loren",
        31 => "Land of Trials",
        33 => "Zuri",
        34 => "Crywolf",
        37 => "Zeruvuz",
        38 => "Zeruvuz Relics",
        39 => "Zeruvuz Remain",
        40 or 42 => "Refuge",
        41 => "Barracks",
        >= 45 and <= 50 => "Illusion Temple",
        51 => "Elbeland",
        52 => "Blood Castle 8",
        53 => "Chaos Castle 7",
        56 => "Swamp of Calmness",
        57 => "Raklion",
        58 => "Raklion Boss",
        62 => "Santa Village",
        63 => "Vulcanus",
        64 => "Duel Arena",
        >= 69 and <= 72 => "Fortaleza Imperial",
        79 => "Loren Market",
        80 => "Karutan",
        81 => "Karutan 2",
        _ => $"Mapa {map}",
    };
}
