/*
 * Looks for ways to get rich by reselling. One test sets the price of each thing on offer against
 * what a merchant pays for it, and the other values what a beginner receives. Both count through
 * ItemRules, which needs the server field to have been created first.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Merchants pay for everything, so nothing may be had for less.</summary>
public class PriceTests
{
    /// <summary>About what the tasks of the first hour bring.</summary>
    const long POCKET_MONEY = 100_000;

    // It brings the rules by which merchants count.
    readonly PracticeServer server = new();

    static long Cost(Item item) => ItemRules.BuyPrice(item.Classic());
    static long Worth(Item item) => ItemRules.SellPrice(item.Classic());

    [Fact]
    public void Nobody_sells_for_less_than_merchants_pay()
    {
        const int REFINING = 5, OSBORNE = 369;
        // Goods depend on the buyer, so each merchant is asked once for every class, always at
        // level 15.
        Item[] shelves =
        [
            .. from person in People.All
               from heroClass in Enumerable.Range(0, ClassSkills.Classes)
               from item in Goods.Of(person.Type, new() { Name = "Nuria", Class = 4 * heroClass, Level = 15 }).Values
               select item,
        ];
        (string Seller, Item Item, long Price)[] offers =
        [
            .. Samples.ForSale.Select(one => (Samples.COMPANION, one.Item, (long)one.Price)),
            .. shelves.Select(item => ("a merchant", item, Cost(item))),
            // He makes a stone of anything, and never fails.
            .. from item in shelves
               let mixture = ItemRules.Mix(REFINING, OSBORNE, [item.Classic()])
               where mixture.Recipe > 0
               select ("Osborne", Recipes.Make(OSBORNE, mixture.Recipe, [item], 0, new Random(1)), Cost(item) + mixture.Price),
        ];
        // Without a single stone from Osborne the next check would pass and prove nothing about
        // him.
        Assert.Contains(offers, offer => offer.Seller == "Osborne");
        Assert.DoesNotContain(offers, offer => Worth(offer.Item) > offer.Price);
    }

    [Fact]
    public void What_beginners_are_given_makes_nobody_rich()
    {
        const int EARLY = 100;
        // A new account's credits decide how much of a package it can buy, and that whole amount
        // is valued. Package items pack group and number together: 7181 is 14 * 512 + 13, item
        // 14/13.
        int credits = server.Accounts.Enter("nueva", "nueva")!.Credits;
        (string Giver, long Worth)[] presents =
        [
            .. from goal in Practice.PassGoal.All
               where goal is { Kind: 0, Value: <= EARLY }
               from prize in (Item?[])[goal.Prize, goal.VipPrize]
               where prize is not null
               select ($"the pass at level {goal.Value}", Worth(prize)),
            .. from package in CashShopFiles.Packages
               select ($"the cash shop's {package.Name}", credits / package.Price * Worth(new(package.Item / 512, package.Item % 512, Durability: 255))),
        ];
        Assert.DoesNotContain(presents, present => present.Worth > POCKET_MONEY);
    }
}
