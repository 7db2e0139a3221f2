/*
 * Checks ItemPrice: buying and selling prices, and the highest durability an item can have. One
 * table with a few made-up records is saved first, and then every row is computed from it. Items
 * 7181, 6693 and 6660 have no record here, so their results do not come from the table.
 */
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class ItemPriceTests : IDisposable
{
    readonly OwnTables tables = new();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Prices_follow_level_wear_options_and_count()
    {
        const int sword = 30, gift = 31, staff = 2561, wing = 6144, ring = 6664, apple = 7168, fang = 7220;
        // Offset 32 is the item's level and 49 its durability. From level 20 comes the 2480 that
        // the rows below build on.
        tables.Add(sword, "sword", (32, 2, 20), (49, 1, 20));
        // A price stored at offset 68 wins over the computed one: 1550 is rounded down to 1500,
        // even at level 5.
        tables.Add(gift, "gift", (68, 4, 1550));
        tables.Add(staff, "staff", (30, 1, 1), (49, 1, 20), (50, 1, 90));
        tables.Add(wing, "wing", (32, 2, 100), (49, 1, 220));
        tables.Add(ring, "ring", (32, 2, 10));
        tables.Add(apple, "apple", (66, 1, 5));
        tables.Add(fang, "fang", (66, 1, 30));
        tables.Save();

        (long Expected, long Found)[] cases =
        [
            (2400, ItemPrice.Buy(Item(sword, durability: 20))),
            (570, ItemPrice.Sell(Item(sword, durability: 10))),
            (1500, ItemPrice.Buy(Item(gift, level: 5))),
            (510, ItemPrice.Sell(Item(gift))),
            (630, ItemPrice.Buy(Item(apple, durability: 3))),
            (210, ItemPrice.Sell(Item(apple, durability: 3))),
            (2550, ItemPrice.Buy(Item(apple, level: 2, durability: 3))),
            (750, ItemPrice.Buy(Item(fang))),
            // All on top of 2480.
            (6200, ItemPrice.Buy(Item(sword, skill: true))),
            (3900, ItemPrice.Buy(Item(sword, option: 1))),
            (2400, ItemPrice.Buy(Item(sword, option: 5))),
            (3100, ItemPrice.Buy(Item(sword, luck: true))),
            (34500, ItemPrice.Buy(Item(sword, exc: 1))),
            // Wings begin at 40 million, and an option adds a quarter.
            (55_400_000, ItemPrice.Buy(Item(wing))),
            (69_250_000, ItemPrice.Buy(Item(wing, exc: 1))),
            (3300, ItemPrice.Buy(Item(ring, option: 2))),
            (3_000_000_000, ItemPrice.Buy(Item(wing, level: 15, exc: 63))),
            (9_000_000, ItemPrice.Buy(Item(7181))),
            (3_000_000, ItemPrice.Sell(Item(7181))),
            (50_000, ItemPrice.Sell(Item(6693))),

            (20, Durability(Item(sword))),
            (20 + 4 + 10 + 3 + 4 + 5 + 6 + 7 + 8, Durability(Item(sword, level: 15))),
            (255, Durability(Item(wing, level: 15))),
            (90 + 20, Durability(Item(staff, ancient: 1, exc: 1))),
            (20 + 15, Durability(Item(sword, exc: 1))),
            (220, Durability(Item(wing, exc: 1))),
            (255, Durability(Item(6660))),
        ];
        // Prices are rounded down: 2480 * 1.6 = 3968 for one option becomes 3900, and option 5
        // adds nothing. Buying ignores wear. Three billion is the ceiling and exceeds an int,
        // hence the long values. Durability gains 1 per level up to 4, 2 up to 9, then 3 to 8 for
        // levels 10 to 15; it stops at 255. Ancient adds 20 in place of the 15 for excellence, and
        // the wing gains nothing from excellence.
        Assert.All(cases, row => Assert.Equal(row.Expected, row.Found));

        static long Durability(StoreItem item) => ItemPrice.MaxDurability(item, RynGameData.Attr(item.Group, item.Number), item.Code);
    }
}
