/*
 * Answers from fixed tables, by map and type or by model name, how a placed object is to be drawn:
 * which of its source meshes is additive, and whether its model is seen at all. The methods hold
 * no state, and what no row names gets NONE or false. In the patterns "and" binds tighter than
 * "or": ">= 18 and <= 23 or 53" means maps 18 to 23, and also 53.
 */
namespace Orvane;

partial class WorldObjectPlacer
{
    /// <summary>The source mesh of a model that is added to the picture, or none.</summary>
    static int BlendMeshOf(int map, int type, string name) => map == MapNumbers.TOWN ? TownBlendMesh(name) : (map, type) switch
    {
        (2, 19 or 92 or 93) => 0,
        (2, 54 or 56) => 1,
        (2, 78) => 3,
        (3, 17 or 19 or 37 or 41) => 0,
        (3, 1 or 39) => 1,
        (3, 18) => 2,
        (3, 9) => 3,
        (4, 18 or 23) => 1,
        (4, 19 or 20) => 4,
        (7, 23 or 38 or 40) => 0,
        (7, 32 or 34) => 1,
        (8, 2 or 4 or 7 or 72 or 82) => 0,
        (8, 61 or 65 or 66) => 1,
        (30, 81 or 83) => 1,
        (51, 56) => 0,
        _ => SmdModelLoader.NONE,
    };

    /// <summary>
    /// The town goes by model name alone, so a row for it in the table by type would never be
    /// reached. Names must match exactly, with case: "House04" gives mesh 8, "house04" gives NONE.
    /// </summary>
    static int TownBlendMesh(string name) => name switch
    {
        "House03" => 4,
        "House04" => 8,
        "House05" => 2,
        "HouseWall02" => 4,
        "Waterspout01" => 3,
        "Bonfire01" or "StreetLight01" or "Candle01" => 1,
        "Carriage01" => 2,
        _ => SmdModelLoader.NONE,
    };

    /// <summary>Types whose models are never seen, but whose bones carry effects.</summary>
    static bool IsUnseen(int map, int type) => (map, type) is (38, 8);

    /// <summary>Types that have effects but no model of their own.</summary>
    static bool IsHidden(int map, int type, string name) => map switch
    {
        0 => name is "Light01" or "Light02" or "Light03" or "PoseBox01",
        2 => type is 91 or 100,
        3 => type is 38,
        4 => type is 24 or 25,
        7 => type is 22 or 39,
        8 => type is 60 or 63 or 64 or 70 or 76 or 83,
        10 => type is >= 0 and <= 5,
        >= 18 and <= 23 or 53 => type is >= 6 and <= 12,
        >= 24 and <= 29 or 36 => type is >= 35 and <= 40,
        30 => type is 0 or 11 or 37 or 39 or >= 41 and <= 48 or >= 52 and <= 54 or >= 66 and <= 69 or >= 71 and <= 76 or 88,
        33 => type is >= 56 and <= 60 or 62 or 63 or 67 or 70,
        34 => type is 57 or >= 71 and <= 74 or 77 or 78 or >= 81 and <= 84,
        37 => type is 37 or >= 59 and <= 62 or >= 81 and <= 83 or 97 or 107 or 108,
        38 => type is 10 or 31 or 33 or 35 or 36 or 59 or 76 or 80,
        51 => type is 0 or 54 or >= 58 and <= 62,
        56 => type is 57 or >= 71 and <= 74 or 77 or 78,
        57 or 58 => type is 70 or 80,
        63 => type is >= 0 and <= 6,
        >= 69 and <= 72 => type is 79 or 80 or >= 82 and <= 86 or >= 129 and <= 132,
        _ => false,
    };
}
