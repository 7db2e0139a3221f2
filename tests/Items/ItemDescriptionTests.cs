/*
 * Compares the whole description that ItemOptions.Build makes of an item, line by line, with
 * colour and weight. The constructor saves a small item table and sets up a hero of level 50 with
 * ample strength and agility; each test then builds an item and passes it through Lines. Gloves,
 * boots and the second wing have no record, so their titles fall back to group and number.
 */
using System.Globalization;
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class ItemDescriptionTests : IDisposable
{
    /// <summary>
    /// Red, green and blue as two hex digits each, in the order in which Lines prints them.
    /// </summary>
    const string WHITE = "FFFFFF", BLUE = "80B3FF", RED = "FF4033", YELLOW = "FFD940", GREEN = "59FF59", GREEN_BLUE = "40FFD9", VIOLET = "CC80FF", GRAY = "B3B3B3", PINK = "FF4DBF";
    /// <summary>
    /// Types are group * 512 + number, so 6147 is 12/3 and 7168 is 14/0.
    /// </summary>
    const int SWORD = 30, STAFF = 2560, SHIELD = 3072, ARMOUR = 4096, GLOVES = 5120, BOOTS = 5632, WING = 6144, WING2 = 6147, POTION = 7168;

    readonly OwnTables tables = new();

    public ItemDescriptionTests()
    {
        // The title and requirement lines rest on these numbers. Offset 36 names skill 4, which
        // has no skill table here and so reads "Skill 4"; offset 64 holds the level requirement of
        // 60, offset 54 the strength of 10 and offset 49 the durability of 20.
        tables.Add(SWORD, "Sable", (30, 1, 1), (32, 2, 20), (36, 2, 4), (40, 2, 10), (42, 2, 20), (47, 1, 35), (49, 1, 20), (54, 2, 10), (64, 2, 60), (74, 1, 1), (76, 1, 3));
        tables.Add(STAFF, "Báculo", (50, 1, 30), (52, 2, 10));
        tables.Add(SHIELD, "Escudo", (32, 2, 20), (44, 1, 10), (45, 1, 10));
        tables.Add(ARMOUR, "Coraza", (32, 2, 20), (45, 1, 10), (46, 1, 5));
        tables.Add(WING, "Alas", (32, 2, 20));
        tables.Add(POTION, "Manzana", (49, 1, 1), (66, 1, 5));
        tables.Save();
        // Nobody lacks anything but levels.
        ToldHero.Is(50, strength: 500, agility: 500);
    }

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// Turns a line into colour, then "*" for bold or a space, then text. ToRgba holds red in its
    /// lowest byte, hence the rising shifts. An empty line becomes "" whatever its colour, so
    /// separators compare simply.
    /// </summary>
    static string[] Lines(StoreItem item, int storage = 1, bool npcShopOpen = false) =>
        [.. ItemOptions.Build(item, storage, npcShopOpen).Select(line => line.Text.Length == 0 ? "" : $"{line.Color.ToRgba() & 0xFF:X2}{line.Color.ToRgba() >> 8 & 0xFF:X2}{line.Color.ToRgba() >> 16 & 0xFF:X2}{(line.Bold ? "*" : " ")}{line.Text}")];

    [Fact]
    public void A_sword_with_everything_reads_from_its_price_to_its_options()
    {
        // The bits and digits drive the expected lines: excellent bits 3 and 5 give two lines,
        // ancient 0b101 is set 1 with bonus 1, and harmony 0x23 is option 2 at level 3.
        var sword = Item(SWORD, level: 3, durability: 0, exc: 0b101000, option: 1, skill: true, luck: true, ancient: 0b101, has380: true, harmony: 0x23);
        // Durability is 20 + 3 for the level + 20 for the ancient set = 43. The level needed is 60
        // + 20 for excellence = 80, which is 30 above the hero. Strength is 10 * (20 + 25 + 9) * 3
        // / 100 = 16, then + 20 + 5 for the option = 41. The price is computed by ItemPrice
        // itself, so only its wording and format are checked here.
        Assert.Equal(
        [
            $"{GREEN_BLUE} Selling price: {ItemPrice.Sell(sword).ToString("N0", Orvane.Engine.Cultures.Player)} Zen", "",
            $"{GREEN_BLUE}*Excellent Ancient Sable +3", "",
            $"{BLUE} Two-handed Damage: 42 ~ 65", $"{WHITE} Attack speed: 35", $"{RED} Durability: [0/43]",
            $"{RED} Minimum level requirement: 80 (lacking 30)", $"{WHITE} Strength requirement: 41",
            $"{WHITE} Can be equipped by Dark Knight", $"{WHITE} Can be equipped by Duel Master", "",
            $"{BLUE} Skill 4 skill (Mana: 0)", $"{BLUE} Luck (success rate of Jewel of Soul +25%)", $"{BLUE} Luck (critical damage rate +5%)", $"{BLUE} Additional Dmg +4",
            $"{BLUE} Excellent Damage rate +10%", $"{BLUE} Increase Damage +2%", "",
            $"{GREEN_BLUE}*Ancient set item (type 1)", $"{GREEN_BLUE} Ancient bonus: +5 stat", "",
            $"{YELLOW} Maximum attack power increase (refine level 3)", "",
            $"{PINK}*Additional Damage +200", $"{PINK}*Attack success rate increase +10",
        ], Lines(sword, storage: 0, npcShopOpen: true));
    }

    [Fact]
    public void Each_kind_of_item_has_lines_of_its_own()
    {
        (StoreItem Item, string[] Lines)[] cases =
        [
            (Item(5, option: 2), [$"{BLUE}*Item 0/5", "", $"{BLUE} Additional Dmg +8"]),
            (Item(6675, level: 3), [$"{YELLOW}*Absolute Staff of Archangel", "", $"{WHITE} Quest Item"]),
            (Item(6675, level: 1), [$"{YELLOW}*Absolute Sword of Archangel", "", $"{WHITE} Quest Item"]),
            (Item(POTION, level: 2, durability: 3), [$"{WHITE}*Manzana", "", $"{WHITE} Number of items: 3"]),
            (Item(POTION, durability: 1), [$"{WHITE}*Manzana", "", $"{WHITE} Durability: [1/1]"]),
            (Item(7185, level: 2), [$"{YELLOW}*Item 14/17 +2", "", $"{WHITE} It is used to combine items for a Devil Square Invitation"]),
            (Item(7182), [$"{YELLOW}*Item 14/14", "", $"{WHITE} It is used to increase your item level up to +7, +8, +9", $"{YELLOW} Arrástrala encima de un ítem de la bolsa", $"{YELLOW} o toca \"Aplicar a un ítem\"."]),
            (Item(WING, level: 9, luck: true), [$"{YELLOW}*Alas +9", "", $"{BLUE} Luck (success rate of Jewel of Soul +25%)", $"{BLUE} Luck (critical damage rate +5%)"]),
            (Item(WING, exc: 1, option: 3), [$"{BLUE}*Alas", "", $"{BLUE} Automatic HP recovery 3%"]),
            (Item(WING2, level: 2, exc: 0b10101, option: 1), [$"{BLUE}*Item 12/3 +2", "", $"{BLUE} Automatic HP recovery 1%", $"{BLUE} Increase max HP +60", $"{BLUE} Ignore opponent's defensive power by 3%", $"{BLUE} Increase attack speed +5"]),
            (Item(6659, option: 5), [$"{BLUE}*Item 13/3", "", $"{BLUE} Absorb 5% additional damage", $"{BLUE} Increase attack speed +5"]),
            (Item(SHIELD, exc: 1), [$"{GREEN}*Excellent Escudo", "", $"{WHITE} Defense: 10", $"{BLUE} Defense rate: {10 + 12 + 5 + 41}", "", $"{BLUE} Increases acquisition rate of Zen after hunting monsters +30%"]),
            (Item(ARMOUR, exc: 2), [$"{GREEN}*Excellent Coraza", "", $"{BLUE} Defense: 24", $"{WHITE} Magic Defense: 46", "", $"{BLUE} Defense success rate +10%"]),
            (Item(STAFF, level: 5), [$"{WHITE}*Báculo +5", "", $"{RED} Durability: [0/36]", "", $"{BLUE}*Wizardry Dmg: 22%"]),
            (Item(GLOVES, level: 5), [$"{WHITE}*Item 10/0 +5", "", $"{BLUE}*Swimming speed increase"]),
            (Item(BOOTS, level: 7, has380: true), [$"{YELLOW}*Item 11/0 +7", "", $"{BLUE}*Increases moving speed", "", $"{PINK}*Max. SD increase +700", $"{PINK}*Defense success rate increase +10"]),
            (Item(5, harmony: 0x3A, sockets: [0, 254, 255, 127]), [$"{VIOLET}*Item 0/5", "", $"{VIOLET}*Socket options", $"{VIOLET} Socket 1: Fire seed option 0 (sphere level 0)", $"{GRAY} Socket 2: No item application", $"{VIOLET} Socket 4: Lightning seed option 27 (sphere level 2)"]),
            (Item(5, harmony: 0xB1), [$"{WHITE}*Item 0/5", "", $"{YELLOW} Harmony option 11 (refine level 1)"]),
        ];
        // Some rows turn on one detail. A potion's durability is its count, yet a single one shows
        // as durability. With sockets present, 0x3A gives no harmony line, whereas 0xB1 without
        // them is option 11 at level 1. Socket 254 is shown as empty, 255 is skipped without
        // renumbering the next one, and 127 fits 2 * 50 + 27: option 27 at sphere level 2.
        Assert.All(cases, row => Assert.Equal(row.Lines, Lines(row.Item)));
    }

    [Theory]
    [InlineData("es-MX", "Protege tu ítem al mejorar de +10 a +15 en la Chaos Machine.")]
    [InlineData("de", "Protects your item when upgrading +10 to +15 in the Chaos Machine.")]
    public void The_protection_explains_itself_in_the_language_of_the_system(string language, string line)
    {
        var before = CultureInfo.CurrentUICulture;
        // The text is chosen by the UI culture at the time of the call. German has no text of its
        // own in these cases and gets the English one.
        CultureInfo.CurrentUICulture = new(language);
        try
        {
            Assert.Equal([$"{RED}*Item 14/203", "", $"{GREEN} {line}"], Lines(Item(7371))[..3]);
        }
        finally
        {
            // Restored even when the assertion fails, so the other language does not leak into
            // later tests on this thread.
            CultureInfo.CurrentUICulture = before;
        }
    }

    [Fact]
    public void Other_classes_are_refused_in_red()
    {
        Hero.Choose(new() { ServerClass = 4 });
        // The sword has no options here, so the class lines come last and ^2.. picks them. Class 4
        // meets the first line, and only the other one turns red.
        Assert.Equal([$"{WHITE} Can be equipped by Dark Knight", $"{RED} Can be equipped by Duel Master"], Lines(Item(SWORD))[^2..]);
    }
}
