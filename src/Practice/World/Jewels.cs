/*
 * Works out what a jewel does to an item, without touching the jewel or the character's
 * belongings. Apply returns a result that the caller must store, and draws its luck through the
 * function handed in.
 */
namespace Orvane.Practice;

/// <summary>Jewels that are put onto gear.</summary>
static class Jewels
{
    const int BLESS = 13, SOUL = 14, LIFE = 16, HARMONY = 42, LOWER_STONE = 43, HIGHER_STONE = 44;
    const int MOST_OPTION = 7, MOST_HARMONY = 13, HORN = 37;

    public static bool IsJewel(Item item) => item is { Group: 14, Number: BLESS or SOUL or LIFE or HARMONY or LOWER_STONE or HIGHER_STONE };

    /// <summary>The item as it is afterwards, also after a failure; null when it does not take the jewel. Chances are in percent.</summary>
    public static Item? Apply(Item jewel, Item item, Func<int, bool> happens)
    {
        // Luck lifts a soul from 50 to 75 percent and a life from 65 to 80.
        int luck = item.Luck ? 1 : 0;
        bool isGear = item.Group <= 11 || item is { Group: 12, Kind.Wearable: true } or { Group: 13, Number: 30 };
        // Must come before the gear check, which would turn the horn away.
        if (jewel.Number == BLESS && item is { Group: 13, Number: HORN, Durability: < 255 })
            return item with { Durability = 255 };
        if (!isGear)
            return null;
        // A failed soul takes +4 to +3, but +7 or +8 to 0. Stones change only the lower half byte:
        // 0x13 becomes 0x14, or 0x10 on failure, and the limit of 13 keeps the level from running
        // into the kind.
        return jewel.Number switch
        {
            BLESS when item.Level < 6 => item with { Level = item.Level + 1 },
            SOUL when item.Level < 9 => item with { Level = happens(50 + 25 * luck) ? item.Level + 1 : item.Level >= 7 ? 0 : Math.Max(item.Level - 1, 0) },
            LIFE when item.Option < MOST_OPTION => item with { Option = happens(65 + 15 * luck) ? item.Option + 1 : 0 },
            HARMONY when item is { Group: < 12, Harmony: 0, Ancient: 0, Sockets: [] } => happens(60) ? item with { Harmony = 1 << 4 } : item,
            LOWER_STONE or HIGHER_STONE when item is { Harmony: > 0, Sockets: [] } && (item.Harmony & 15) < MOST_HARMONY =>
                item with { Harmony = happens(jewel.Number == LOWER_STONE ? 20 : 80) ? item.Harmony + 1 : item.Harmony & 0xF0 },
            _ => null,
        };
    }
}
