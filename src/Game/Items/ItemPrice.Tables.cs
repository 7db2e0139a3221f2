/*
 * Looks up prices by type code for Value, which asks these tables in a fixed order. Special comes
 * first; PotionBase is asked only when the item's Value attribute is at least 1, Plain only when
 * it is not. Fixed comes last and replaces what was worked out before, even after the cut for
 * selling. In the nullable tables null means that there is no rule here, while 0 is an answer:
 * worth nothing.
 */
using System.Numerics;

namespace Orvane;

partial class ItemPrice
{
    /// <summary>Items with a price rule of their own; null for all others.</summary>
    static long? Special(int type, in StoreItem item, in RynGameData.ItemAttr attr)
    {
        int level = item.Level;
        // For things that stack, durability is the number of pieces, so their prices grow with it.
        long count = item.Durability;
        // Levels of 7185 to 7187 are held at 7 because their lists have eight prices; without
        // that, At would give 0 from level 8 on. For 6659 two of the lowest three option bits make
        // 1,560,000.
        return type switch
        {
            2055 => Ammunition(level is >= 1 and <= 3 ? (level - 1) * 800 + 1400 : 100, count, attr.Durability),
            2063 => Ammunition(level is >= 1 and <= 3 ? (level - 1) * 800 + 1200 : 70, count, attr.Durability),
            6159 => 810_000,
            6659 => 960_000 + 300_000 * BitOperations.PopCount((uint)item.ExcBits & 7),
            6663 => At(level, 0, 1_500_000, 1_200_000),
            6667 => At(level, 0, 100_000, 2_400_000),
            6670 => At(level, 0, 180_000, 7_500_000),
            6671 => 33_000_000,
            6672 or 6673 => At(level, 1, 10_000, 50_000, 100_000, 300_000, 500_000, 800_000, 1_000_000, 1_200_000),
            6674 => level == 1 ? 150_000 : (level - 1) * 60_000 + 600_000,
            6685 => 5_000,
            >= 6705 and <= 6707 => level is >= 1 and <= 6 ? At(level, 1, 500_000, 600_000, 800_000, 1_000_000, 1_200_000, 1_400_000) : 9_000,
            7175 => At(level, 0, count * 900_000, count * 450_000),
            7177 => 1_000_000,
            7178 => 750,
            7181 => 9_000_000,
            7182 => 6_000_000,
            7184 => 45_000_000,
            7185 => At(Math.Min(level, 7), 0, 30_000, 10_000, 50_000, 100_000, 300_000, 500_000, 800_000, 1_000_000),
            7186 => At(Math.Min(level, 7), 0, 30_000, 15_000, 75_000, 150_000, 450_000, 750_000, 1_200_000, 1_500_000),
            7187 => At(Math.Min(level, 7), 0, 120_000, 60_000, 84_000, 120_000, 180_000, 240_000, 300_000, 180_000),
            7188 => 900,
            7189 => level < 3 ? 9_000 : level == 3 ? count * 3_900 : 0,
            7190 => 36_000_000,
            7196 or 7279 => 600_000,
            7197 or 7278 => count * 30_000,
            7199 => 60_000_000,
            7203 => count * 20_000,
            7206 => count * 25_000,
            7204 or 7207 => count * 39_220,
            7205 or 7208 => count * 98_040,
            7268 => count * 300,
            _ => null,
        };

        // A started bundle costs its share: 2055 at level 2 is 2,200 when full and 1,100 at half.
        // The test for full keeps a zero from being divided by.
        static long Ammunition(long bundle, long count, int full) => full < 1 ? 0 : bundle * count / full;
        // A level outside the list is worth 0: 6663 costs 1,500,000 at level 0, 1,200,000 at level
        // 1 and nothing from level 2.
        static long At(int level, int first, params ReadOnlySpan<long> prices) => level >= first && level - first < prices.Length ? prices[level - first] : 0;
    }

    /// <summary>What a potion or a similar small thing starts from; 0 for all others.</summary>
    static long PotionBase(int type) => type switch
    {
        7168 => 213,
        7169 or 7176 => 800,
        7170 or 7173 => 39_240,
        7171 or 7174 => 98_040,
        7172 => 83,
        _ => 0,
    };

    /// <summary>Rings, gems, scrolls and such; null for equipment.</summary>
    static long? Plain(int type, in StoreItem item, long grown)
    {
        switch (type)
        {
            case 6656: return 257_600;
            case 6657: return 463_000;
            case 6658: return 100_000_000;
            case 6676: return item.Level == 0 ? 3_000 : 0;
            case 6687: return item.Level switch { 0 => 30_000_000, 1 => 15_000_000, _ => 0 };
            case 6708 or 6709: return 3_000_000;
            case 7221: return 0;
        }
        // The wings left out here get null below, so that Value prices them as equipment.
        bool isSmall = item.Group == 12 && type >= 6151 && type is not ((>= 6180 and <= 6187) or 6194);
        if (!isSmall && item.Group is not (13 or 15))
            return null;
        // A grown of 20 gives 8,100. In group 13 each option level adds that again, so option
        // level 2 makes 24,300.
        long price = grown * grown * grown + 100;
        return item.Group == 13 ? price + price * item.OptionLevel : price;
    }

    /// <summary>What some things cost whether bought or sold.</summary>
    static long? Fixed(int type, long count) => type switch
    {
        6688 => count * 50,
        6689 => count * 100,
        6690 => count * 1_000,
        6691 => count * 10_000,
        6692 => 30_000,
        6693 => 50_000,
        >= 7213 and <= 7218 => count * 50,
        >= 6727 and <= 6731 => 2_000_000,
        >= 6274 and <= 6279 => 80,
        6720 or 6721 or 6732 or 6736 or (>= 6765 and <= 6771) or 7280 or 7281 or (>= 7289 and <= 7292) => 1_000,
        6778 or 6779 => 2_000,
        _ => null,
    };
}
