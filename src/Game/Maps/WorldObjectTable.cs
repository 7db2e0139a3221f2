namespace Orvane;

/// <summary>The models of the town's objects, whose numbers have names.</summary>
static class WorldObjectTable
{
    /// <summary>Null for the gaps between the numbers.</summary>
    public static string? GetModelName(int type) => type switch
    {
        >= 0 and <= 12    => $"Tree{type + 1:00}",
        >= 13 and <= 19   => $"Tree{type - 12:00}",
        >= 20 and <= 27   => $"Grass{type - 19:00}",
        28 or 29          => $"Grass{type - 27:00}",
        >= 30 and <= 34   => $"Stone{type - 29:00}",
        >= 35 and <= 39   => $"Stone{type - 34:00}",
        >= 40 and <= 42   => $"StoneStatue{type - 39:00}",
        43                => "SteelStatue01",
        >= 44 and <= 46   => $"Tomb{type - 43:00}",
        50 or 51          => $"FireLight{type - 49:00}",
        52                => "Bonfire01",
        55                => "DoungeonGate01",
        56 or 57          => $"MerchantAnimal{type - 55:00}",
        58                => "TreasureDrum01",
        59                => "TreasureChest01",
        60                => "Ship01",
        >= 65 and <= 67   => $"SteelWall{type - 64:00}",
        68                => "SteelDoor01",
        >= 69 and <= 74   => $"StoneWall{type - 68:00}",
        >= 75 and <= 78   => $"StoneRynWall{type - 74:00}",
        80                => "Bridge01",
        >= 81 and <= 84   => $"Fence{type - 80:00}",
        85                => "BridgeStone01",
        90                => "StreetLight01",
        >= 91 and <= 93   => $"Cannon{type - 90:00}",
        95                => "Curtain01",
        96 or 97          => $"Sign{type - 95:00}",
        >= 98 and <= 101  => $"Carriage{type - 97:00}",
        102 or 103        => $"Straw{type - 101:00}",
        105               => "Waterspout01",
        >= 106 and <= 109 => $"Well{type - 105:00}",
        110               => "Hanging01",
        111               => "Stair01",
        >= 115 and <= 119 => $"House{type - 114:00}",
        120               => "Tent01",
        >= 121 and <= 126 => $"HouseWall{type - 120:00}",
        >= 127 and <= 129 => $"HouseEtc{type - 126:00}",
        >= 130 and <= 132 => $"Light{type - 129:00}",
        133               => "PoseBox01",
        >= 140 and <= 146 => $"Furniture{type - 139:00}",
        150               => "Candle01",
        >= 151 and <= 153 => $"Beer{type - 150:00}",
        _ => null,
    };
}
