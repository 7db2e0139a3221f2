/*
 * Checks how MixRecipes.Evaluate judges a box of items, which it does twice: by the client's
 * recipe, with its name, rate, price and list of ingredients, and by the server's rule, with a
 * rate, bonus and price of its own. The constructor writes the few item records that the boxes
 * need, and the helpers below build the boxes. The chosen window, the won event and the chosen
 * server are shared state outside the box, so a test sets them before it evaluates.
 */
using static Orvane.MixRecipes;
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class MixRecipesTests : IDisposable
{
    // One that costs 1,860,000 zen, and one that takes the highest option.
    const int SWORD = 30, TREASURE = 31, HIGH_SWORD = 22;

    /// <summary>
    /// Field initialisers run before the constructor's body, so the game and its empty table exist
    /// when the records are added.
    /// </summary>
    readonly OwnTables tables = new();

    /// <summary>
    /// HIGH_SWORD and the jewels other than chaos get no record. They keep blank ones, which is why
    /// the ingredient lists call them by group and number, as in "Item 14/13", but chaos by its
    /// name.
    /// </summary>
    public MixRecipesTests()
    {
        tables.Add(SWORD, "Sable", (32, 2, 20));
        tables.Add(TREASURE, "Tesoro", (68, 4, 1_860_000));
        tables.Add(JEWEL_CHAOS, "Caos", (34, 1, 255));
        tables.Save();
    }

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// Takes single items as well as whole sequences, and copies them into a new collection for
    /// Evaluate.
    /// </summary>
    static Result Mix(params IEnumerable<StoreItem> items) => Evaluate([.. items]);
    /// <summary>
    /// Item runs once and its result is repeated, so the entries are equal in each field.
    /// </summary>
    static IEnumerable<StoreItem> Many(int count, int type, int level = 0, int durability = 0) => Enumerable.Repeat(Item(type, level, durability), count);
    /// <summary>
    /// The item with one each of the three jewels that the recipe for +10 asks for; the level of
    /// the item itself is left to the caller.
    /// </summary>
    static StoreItem[] ToTen(StoreItem item) => [item, Item(JEWEL_CHAOS), Item(JEWEL_BLESS), Item(JEWEL_SOUL)];

    /// <summary>
    /// Pins the sizes of the client's recipes, the server's rules and the stackable types. Whoever
    /// adds or removes an entry must change the number here.
    /// </summary>
    [Fact]
    public void The_tables_are_complete() => Assert.Equal((109, 53, 30), (Bmd.Length, Srv.Length, SrvStackableTypes.Count));

    /// <summary>
    /// Looks at the client's side only. Luck is worth 25 points here, from 60 to 85, and an
    /// excellent item loses 10, from 60 to 50.
    /// </summary>
    [Fact]
    public void A_box_is_recognised_with_its_rate_and_price()
    {
        // What the formatted result reads when no recipe fits: the name is a message, and rate and
        // price are zero.
        const string none = "Improper items for combination 0 % 0";
        (string Expected, IEnumerable<StoreItem> Box)[] cases =
        [
            ("Create +10 item 60 % 2000000", ToTen(Item(SWORD, level: 9))),
            ("Create +10 item 85 % 2000000", ToTen(Item(SWORD, level: 9, luck: true))),
            ("Create +10 item 50 % 2000000", ToTen(Item(SWORD, level: 9, exc: 1))),
            ("Create +10 item 50 % 2000000", ToTen(Item(HIGH_SWORD, level: 9))),
            ("Create +10 item 60 % 2000000", ToTen(Item(HIGH_SWORD, level: 9, has380: true))),
            // Sockets turn the mark of the highest option around.
            ("Create +10 item 40 % 2000000", ToTen(Item(HIGH_SWORD, level: 9, sockets: 254))),
            ("Create +10 item 50 % 2000000", ToTen(Item(SWORD, level: 9, sockets: 254))),
            // Charms count one percent each, beyond the recipe's limit; other recipes refuse them.
            ("Create +10 item 89 % 2000000", [.. ToTen(Item(SWORD, level: 9, luck: true)), Item(CHARM, durability: 1), Item(CHARM, durability: 3), Item(CHAOS_CHARM)]),
            ("Potion of bless Create 100 % 100000", Many(25, JEWEL_BLESS)),
            (none, [Item(JEWEL_BLESS), Item(CHARM, durability: 1)]),
            // Equal items stay together.
            ("Life Stone Create 100 % 5000000", [.. Many(5, JEWEL_BLESS), .. Many(5, JEWEL_SOUL), Item(JEWEL_GUARDIAN), Item(JEWEL_CHAOS)]),
            (none, [.. Many(6, JEWEL_BLESS), .. Many(5, JEWEL_SOUL), Item(JEWEL_GUARDIAN), Item(JEWEL_CHAOS)]),
            (none, [Item(SWORD, level: 9), .. ToTen(Item(SWORD, level: 9))]),
            // Neither disturbs.
            ("Create +10 item 60 % 2000000", [.. ToTen(Item(SWORD, level: 9)), Item(QEL_LUCKY_CHARM), .. Many(5, QEL_JEWEL_OF_LUCK)]),
            ("Chaos Weapon Combination 95 % 950000", [Item(TREASURE, level: 4, option: 1), Item(JEWEL_CHAOS)]),
            ("Add 380 item option 60 % 10000000", [Item(HIGH_SWORD, level: 7, option: 1), Item(JEWEL_GUARDIAN), Item(JEWEL_HARMONY)]),
            (none, []),
        ];
        // The var pattern matches anything and serves only to name the result within the
        // expression, so the empty string after the colon is never taken.
        Assert.All(cases, row => Assert.Equal(row.Expected, Mix(row.Box) is var result ? $"{result.NameLine1} {result.BmdRate} % {result.BmdZen}" : ""));

        // Five jewels go in, but four are counted, for a bonus of 10.
        var lucky = Mix([.. ToTen(Item(SWORD, level: 9)), .. Many(5, QEL_JEWEL_OF_LUCK)]);
        Assert.Equal((4, 10f), (lucky.LuckJewels, lucky.LuckBonus));
    }

    /// <summary>
    /// Even an incomplete box gets the list of the recipe nearest to it. Four horns where ten are
    /// asked for count as "Partially", and three jewels within 1~25 as "Yes". An empty box, or
    /// chaos alone, points to no recipe and gives an empty list.
    /// </summary>
    [Fact]
    public void The_closest_recipe_lists_what_is_missing()
    {
        (string Expected, IEnumerable<StoreItem> Box)[] cases =
        [
            ("", []),
            ("", [Item(JEWEL_CHAOS)]),
            ("Yes Equipment item +9 x1, No Caos x1, No Item 14/13 x1, No Item 14/14 x1", [Item(SWORD, level: 9)]),
            ("Yes Excellent Equipment item +9 x1, Yes Caos x1, Yes Item 14/13 x1, Yes Item 14/14 x1", ToTen(Item(SWORD, level: 9, exc: 1))),
            ("Partially Item 13/2(255) x10, No Caos x1", Many(4, HORN_OF_UNIRIA, durability: 255)),
            ("Yes Item 14/13 x1~25", Many(3, JEWEL_BLESS)),
            ("Yes Equipment item +4 Minimum +4 Option Minimum x1 Minimum, Yes Caos x1 Minimum, Partially Item 14/14 (Rate increase), Partially Item 14/13 (Rate increase)", [Item(TREASURE, level: 4, option: 1), Item(JEWEL_CHAOS)]),
        ];
        // Joined into one string, so the order of the ingredients is checked along with their
        // states.
        Assert.All(cases, row => Assert.Equal(row.Expected, string.Join(", ", Mix(row.Box).Sources.Select(source => $"{source.State} {source.Text}"))));
    }

    /// <summary>
    /// The same box can have two rates: the lucky sword at +9 gets 85 from the client's recipe but
    /// 75 here. Tickets need both parts at the same level, so levels 5 and 4 together find no rule.
    /// </summary>
    [Fact]
    public void The_server_decides_by_rules_of_its_own()
    {
        // Shared by three rows; the spread copies its items into a new box each time, so the array
        // itself stays as it is.
        var plain = ToTen(Item(SWORD, level: 9, luck: true));
        // One charm raises this box from 62 to 63 and still spoils it, for then there are too many
        // items.
        StoreItem[] fenrir = [Item(HORN_OF_FENRIR), Item(JEWEL_CHAOS), .. Many(5, JEWEL_LIFE), Item(TREASURE, level: 4, option: 1)];
        (string Expected, int Npc, IEnumerable<StoreItem> Box)[] cases =
        [
            ("+10 Item Combination 75+0 % 2000000", 238, plain),
            // The lucky charm goes beyond the rule's limit; a second one is in the way.
            ("+10 Item Combination 78+0 % 2000000", 238, [.. plain, Item(QEL_LUCKY_CHARM)]),
            ("combinación de ítems incorrecta 85+0 % 2000000", 238, [.. plain, .. Many(2, QEL_LUCKY_CHARM)]),
            ("Chaos Weapon 95+0 % 950000", 238, [Item(TREASURE, level: 4, option: 1, luck: true), Item(JEWEL_CHAOS)]),
            ("Guardian Option (Level 380) 60+0 % 10000000", 238, [Item(HIGH_SWORD, level: 7, option: 1), Item(JEWEL_GUARDIAN), Item(JEWEL_HARMONY)]),
            ("Fenrir Stage 1 70+0 % 0", 238, [Item(6688, durability: 20), Item(6689, durability: 20), Item(JEWEL_CHAOS)]),

            ("Devil's Square Ticket 80+0 % 100000", 238, [Item(7185, level: 1), Item(7186, level: 1), Item(JEWEL_CHAOS), Item(QEL_LUCKY_CHARM)]),
            ("Devil's Square Ticket 70+0 % 1100000", 238, [Item(7185, level: 5), Item(7186, level: 5), Item(JEWEL_CHAOS)]),
            (" 0+0 % 0", 238, [Item(7185, level: 5), Item(7186, level: 4), Item(JEWEL_CHAOS)]),
            ("Blood Castle Ticket 80+0 % 1050000", 238, [Item(6672, level: 8), Item(6673, level: 8), Item(JEWEL_CHAOS)]),
            ("Illusion Temple Ticket 70+0 % 3000000", 238, [Item(6705, level: 1), Item(6706, level: 1), Item(JEWEL_CHAOS)]),

            ("Fenrir Upgrade (Stage 4) 62+0 % 10000000", 238, fenrir),
            ("demasiados ítems 63+0 % 10000000", 238, [.. fenrir, Item(CHARM, durability: 1)]),

            ("receta no configurada en el servidor 100+0 % 0", 238, [Item(7281), Item(7289)]),
            ("10 Pumpkin of Luck -> Jewel of Bless + Jewel of Soul 100+0 % 0", 467, Many(10, 7213)),
            ("10 Box of Rurovu +5 -> Cofre Esmeralda 100+0 % 0", 710, Many(10, 7179, level: 12)),
            ("25 Box of Rurovu +5 -> Cofre Diamante 100+0 % 0", 711, Many(25, 7179, level: 12)),
            (" 0+0 % 0", 238, []),
        ];
        Assert.All(cases, row =>
        {
            // The window and the NPC stay set from row to row, so they are chosen before each
            // evaluation; the same box may mean something else to another NPC.
            SetMixType(0, row.Npc);
            var result = Mix(row.Box);
            // Shows the rule's name, or the server's complaint where no rule was found. With
            // neither, the text starts with the blank, as in " 0+0 % 0".
            Assert.Equal(row.Expected, $"{result.Server?.Name ?? result.ServerError} {result.Rate}+{result.Plus} % {result.Zen}");
        });
    }

    /// <summary>
    /// Two kinds of help are tried one after the other, the won event first and then the VIP
    /// server.
    /// </summary>
    [Fact]
    public void Won_events_and_vip_servers_help()
    {
        StoreItem[] fruits = [Item(JEWEL_CREATION), Item(JEWEL_CHAOS)], weapon = [Item(TREASURE, level: 4, option: 1), Item(JEWEL_CHAOS)];
        // The last byte is the bonus in percent: 10 here, which the fruits get in full on top of
        // 90.
        OnCrywolfBenefit([0xC1, 5, 0xBD, 9, 10]);
        Assert.Equal((90, 10), (Mix(fruits).Rate, Mix(fruits).Plus));
        // Rate and bonus together stop at 100, so 95 leaves room for 5 of the 10. The price
        // follows the sum, at 10,000 zen for each percent: 1,000,000 and not 950,000.
        Assert.Equal((95, 5, 1_000_000L), (Mix(weapon).Rate, Mix(weapon).Plus, Mix(weapon).Zen));
        // A second weapon brings the rate itself to 100, and nothing is left for the bonus.
        Assert.Equal((100, 0), (Mix([.. weapon, Item(TREASURE, level: 5, option: 1)]).Rate, Mix([.. weapon, Item(TREASURE, level: 5, option: 1)]).Plus));

        // Clears the won event; otherwise its 10 points would mix with those of the VIP server.
        Reset();
        ServerListClient.Choose(new(2, 0, "VIP", Vip: true), 1);
        // VIP adds 8 points to the 90 of the fruits, and it goes into the rate itself and not into
        // the bonus.
        Assert.Equal((98, 98, true), (Mix(fruits).BmdRate, Mix(fruits).Rate, Mix(fruits).VipApplied));
        // What the client explains stays at nothing, while the server adds to it.
        StoreItem[] cheap = [Item(HORN_OF_FENRIR), Item(JEWEL_CHAOS), .. Many(5, JEWEL_LIFE), Item(5, level: 4, option: 1)];
        Assert.Equal((0, 8), (Mix(cheap).BmdRate, Mix(cheap).Rate));
    }

    [Theory]
    [InlineData(4, 226, "Resurrect Spirit", "Dark Raven Resurrection", "Dark Raven")]
    [InlineData(7, 368, "Refine", "Refine Gemstone", "Gemstone Refinery")]
    public void Other_windows_have_their_own_recipes(int type, int npc, string title, string recipe, string rule)
    {
        // The window decides which recipes are searched, so this must come before the box is
        // evaluated.
        SetMixType(type, npc);
        // The box hangs on the type: 7 gets the single stone, and any other type the ingredients
        // of the raven. A new row for another window needs a box of its own here.
        var result = type == 7 ? Mix(Item(7209)) : Mix([Item(6687, level: 1), .. Many(2, JEWEL_BLESS), .. Many(2, JEWEL_SOUL), Item(JEWEL_CREATION), Item(JEWEL_CHAOS)]);
        // The three names have separate sources: the window, the client's recipe and the server's
        // rule. They need not agree, as "Refine Gemstone" and "Gemstone Refinery" show.
        Assert.Equal((title, recipe, rule), (result.TypeLabel, result.DisplayName, result.Server?.Name));
    }
}
