/*
 * Works out what an item costs or brings, and its greatest durability. Value is the way in: a Zen
 * attribute other than 0 decides alone, otherwise the price comes from the tables by type code or
 * from Equipment, is capped, cut to a third for selling, reduced for wear and rounded down.
 * Potions leave early through PotionPrice, past the cap and the wear. MaxDurability gives the full
 * mark that wear is measured against.
 */
using System.Numerics;

namespace Orvane;

/// <summary>What merchants ask and pay, in zen, and how long items last. Integer divisions are meant.</summary>
static partial class ItemPrice
{
    /// <summary>
    /// The cap comes before the cut to a third, so a capped item sells for 1,000,000,000 at most.
    /// </summary>
    const long MOST = 3_000_000_000;

    public static long Buy(in StoreItem item) => Value(item, goldType: 0);
    public static long Sell(in StoreItem item) => Value(item, goldType: 1);

    /// <summary>0 for buying, 1 for selling.</summary>
    public static long Value(in StoreItem item, int goldType)
    {
        bool sells = goldType == 1;
        int type = item.Code;
        var attr = RynGameData.Attr(item.Group, item.Number);
        if (attr.Zen != 0)
            return Round(sells ? attr.Zen / 3 : attr.Zen);

        // Drop level 20, item level 5 and an excellent option make 20 + 15 + 25 = 60.
        int grown = attr.DropLevel + 3 * item.Level + (item.ExcBits != 0 && type is not (6693 or 6659) && !IsWingLike(type) ? 25 : 0);
        long price;
        if (Special(type, item, attr) is { } known)
            price = known;
        else if (attr.Value >= 1 && PotionBase(type) is > 0 and var potion)
            return PotionPrice(potion, item, sells);
        else if (attr.Value >= 1)
            price = attr.Value * attr.Value * 10L / 12;
        else
            price = Plain(type, item, grown) ?? Equipment(type, item, attr, grown);

        price = Math.Min(price, MOST);
        if (sells)
            price /= 3;
        // This has to follow the division, or these things would sell for a third of their fixed
        // price.
        price = Fixed(type, item.Durability) ?? price;
        // Wear takes up to 60 percent: at half durability 900 becomes 630. A greatest durability
        // of 0 skips this, as nothing could be divided by it.
        if (sells && !NoDurabilityLoss(type) && type is not (>= 6687 and <= 6693) && MaxDurability(item, attr, type) is > 0 and var most)
            price -= (long)(price * 0.6f * (1 - (float)item.Durability / most));
        return Round(Math.Max(price, 0));
    }

    public static int MaxDurability(in StoreItem item, in RynGameData.ItemAttr attr, int type)
    {
        if (type is 6660 or 6661)
            return 255 + Marks(item, type);
        int durability = item.Group == 5 ? attr.MagicDur : attr.Durability;
        for (int step = 0; step < item.Level && type < 6707; step++)
        {
            // Level 10 adds 4 × 1, 5 × 2 and 3, which is 17. The limit of 255 holds only from the
            // 14th step on, and the marks come on top of it.
            durability += step switch { < 4 => 1, < 9 => 2, < 14 => step - 6, _ => 8 };
            if (step >= 13)
                durability = Math.Min(durability, 255);
        }
        return durability + Marks(item, type);
    }

    public static long Round(long price) => price switch
    {
        >= 1000 => price / 100 * 100,
        >= 100 => price / 10 * 10,
        _ => price,
    };

    /// <summary>Without the small wings, unlike the rules for wearing.</summary>
    public static bool IsWingLike(int type) => type is (>= 6144 and <= 6150) or (>= 6180 and <= 6187) or 6193 or 6194 or 6686;

    /// <summary>These sell at full price, however worn they are.</summary>
    public static bool NoDurabilityLoss(int type) => type is 2055 or 2063 or (>= 6151 and <= 6163) or (>= 6274 and <= 6279) or 6663 or 6666 or 6667
        or (>= 6670 and <= 6676) or 6685 or (>= 6705 and <= 6707) or 6720 or 6721 or 6732 or 6736 or (>= 6765 and <= 6771) or 6778 or 6779
        or (>= 6784 and <= 6790) or >= ItemOptions.POTION;

    /// <summary>
    /// An ancient item gets 20 even if it is excellent too; the two are not added.
    /// </summary>
    static int Marks(in StoreItem item, int type) =>
        item.Ancient ? 20 : item.ExcBits != 0 && !IsWingLike(type) && type is not (>= 6274 and <= 6279) ? 15 : 0;

    static long PotionPrice(long price, in StoreItem item, bool sells)
    {
        // Each level doubles the price, and the ones are dropped before counting: 83 at level 0
        // gives 80 apiece, and one sells for 20.
        price = (price << item.Level) / 10 * item.Durability * 10;
        return sells ? price / 30 * 10 : price;
    }

    static long Equipment(int type, in StoreItem item, in RynGameData.ItemAttr attr, int grown)
    {
        ReadOnlySpan<int> steps = [4, 10, 25, 45, 65, 95, 135, 185, 245, 305, 365];
        // The list covers levels 5 to 15 exactly; the range test keeps the index inside it.
        long height = grown + (item.Level is >= 5 and <= 15 ? steps[item.Level - 5] : 0);
        bool isWing = type is (>= 6144 and <= 6150) or (>= 6180 and <= 6187) or 6194;
        // A height of 20 gives 3,100, or 2,480 for a one-handed weapon.
        long price = isWing ? height * height * (height + 40) * 11 + 40_000_000 : height * height * (height + 40) / 8 + 100;
        if (item.Group <= 6 && !attr.TwoHand)
            price = price * 80 / 100;
        // From here each bonus builds on the price so far, so the order changes the result. Skill
        // makes it 2.5 times as high.
        if (item.Skill)
            price += (long)(price * 1.5);
        price += item.OptionLevel switch { 1 => price * 6 / 10, 2 => price * 14 / 10, 3 => price * 28 / 10, 4 => price * 56 / 10, _ => 0 };
        if (item.Luck)
            price += price * 25 / 100;
        // Each excellent bit doubles the price, so two make it four times as high; on wing-like
        // items each adds a quarter.
        for (int i = BitOperations.PopCount((uint)item.ExcBits); i > 0; i--)
            price += IsWingLike(type) ? price * 25 / 100 : price;
        return price;
    }
}
