namespace Orvane.Practice;

static partial class Samples
{
    /// <summary>What the companion sells, by its place in her shop, and for how much.</summary>
    public static readonly (int Slot, Item Item, uint Price)[] ForSale =
    [
        (204, new(14, 3, 0, 20), 2_000_000),
        (205, new(14, 16, 0, 1), 900_000),
        (206, new(13, 8, 0, 50) { Excellent = 4 }, 2_500_000),
        (207, new(0, 6, 9, 60) { Luck = true, Skill = true }, 8_000_000),
        (208, new(7, 5, 7, 50), 300_000),
    ];

    /// <summary>What the seasoned knight wears and carries: something of every kind, and one free cell in the first row.</summary>
    static SortedDictionary<int, Item> KnightsThings => new()
    {
        // Worn.
        [0] = new(0, 5, 9, 60) { Skill = true, Luck = true, Option = 3 }, [1] = new(6, 4, 7, 50),
        [2] = new(7, 1, 9, 55), [3] = new(8, 1, 9, 60) { Excellent = 9 }, [4] = new(9, 1, 9, 58), [5] = new(10, 1, 9, 52), [6] = new(11, 1, 9, 54),
        [7] = new(12, 2, 5, 200),

        // Potions, an apple, jewels.
        [12] = new(14, 3, 0, 40), [14] = new(14, 6, 0, 40), [15] = new(14, 1, 0, 8), [16] = new(14, 5, 0, 5), [17] = new(14, 0, 0, 3), [18] = new(14, 14, 0, 1), [19] = new(12, 15, 0, 1),
        [20] = new(14, 13, 0, 1), [21] = new(14, 16, 0, 1), [22] = new(14, 42, 0, 1), [23] = new(14, 43, 0, 1), [24] = new(14, 44, 0, 1), [25] = new(14, 22, 0, 1), [26] = new(14, 31, 0, 1),

        // An orb that teaches a skill, gear of many kinds, arrows, a box.
        [27] = new(12, 12, 0, 1),
        [28] = new(0, 4, 2, 40), [30] = new(0, 6, 13, 70) { Skill = true, Luck = true, Option = 4 }, [31] = new(0, 7, 7, 60) { Excellent = 33 }, [32] = new(6, 5, 3, 40), [34] = new(7, 5, 7, 50),
        [48] = new(8, 6, 5, 60) { Ancient = 5 }, [50] = new(11, 8, 9, 55) { Excellent = 12, Harmony = 0x12 }, [52] = new(4, 15, 0, 255), [53] = new(14, 11, 0, 1),
        [54] = new(10, 46, 4, 60) { Sockets = [Item.EMPTY_SOCKET, 4, Item.EMPTY_SOCKET] },

        // What the collectors of the town ask for, ten jewels among it.
        [76] = new(13, 29, 4, 1), [77] = new(14, 21, 0, 3), [78] = new(14, 102, 0, 1), [79] = new(12, 30, 0, 1), [80] = new(14, 100, 0, 30), [81] = new(14, 41, 0, 1), [82] = new(13, 31, 1, 1), [83] = new(14, 54, 0, 1),
        [84] = new(14, 13, 0, 1), [85] = new(14, 13, 0, 1), [86] = new(14, 13, 0, 1), [87] = new(14, 13, 0, 1), [88] = new(14, 13, 0, 1),
        [89] = new(14, 13, 0, 1), [90] = new(14, 13, 0, 1), [91] = new(14, 13, 0, 1), [92] = new(14, 13, 0, 1), [93] = new(14, 13, 0, 1),

        // Tickets to the events.
        [108] = new(13, 18, 5, 1), [109] = new(13, 18, 5, 1), [110] = new(14, 19, 3, 1), [111] = new(14, 19, 3, 1), [112] = new(13, 29, 4, 1),

        [140] = new(14, 3, 0, 100),
    };
}
