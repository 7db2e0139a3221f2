/*
 * Lists the chapters about the hero's window, the bag, jewels, potions, the vault and the mix box
 * as plain data. Each step pairs a key with the spots that FindHoles turns into bright holes.
 * Steps without any spot, such as jw.bless, leave that list empty, so Darken then covers the whole
 * screen evenly.
 */
namespace Orvane;

// The chapters about the hero and what he owns.
partial class Guide
{
    /// <summary>
    /// The four numbers of a part are its left, top, width and height, in the window's own measure
    /// and not in screen pixels. In the bag, the upper part starts at 42 and is 156 high, so the
    /// grid below it starts at 198. Several steps repeat the same numbers: the grid's 13, 198, 164,
    /// 164 stands in two steps of ch.inv and three of ch.jewel, and the upper part's in inv.equip
    /// and jw.equip. When a window's layout changes, all of them have to change together.
    /// </summary>
    static readonly Chapter[] characterAndItems =
    [
        new("ch.char",
            new("char.win",    Opening(Character), Whole(Character)),
            new("char.points", Opening(Character), Part(Character, 14, 64, 104, 19)),
            new("char.mult",   Opening(Character), Part(Character, 15, 81, 154, 22)),
            new("char.stats",  Opening(Character), Part(Character, 8, 116, 176, 250)),
            new("char.more",   Opening(Character), Part(Character, 115, 63, 58, 21)),
            new("char.exp",    Opening(Character), Part(Character, 10, 367, 170, 22)),
            new("char.btns",   Opening(Character), Part(Character, 10, 389, 153, 35))),

        new("ch.inv",
            new("inv.open",    Mark("inv"), Whole(Bag)),
            new("inv.equip",   Opening(Bag), Part(Bag, 13, 42, 170, 156)),
            new("inv.bag",     Opening(Bag), Part(Bag, 13, 198, 164, 164)),
            new("inv.use",     Opening(Bag), Part(Bag, 13, 198, 164, 164)),
            new("inv.drop",    Opening(Bag), Whole(Bag)),
            new("inv.zen",     Opening(Bag), Part(Bag, 11, 364, 170, 26)),
            new("inv.ext",     Opening(Bag), Part(Bag, 13, 391, 100, 20)),
            new("inv.card",    Opening(Bag))),

        new("ch.jewel",
            new("jw.what",     Opening(Bag), Part(Bag, 13, 198, 164, 164)),
            new("jw.drag",     Opening(Bag), Part(Bag, 13, 198, 164, 164)),
            new("jw.btn",      Opening(Bag), Part(Bag, 13, 198, 164, 164)),
            new("jw.confirm"),
            new("jw.bless"),
            new("jw.soul"),
            new("jw.life"),
            new("jw.harmony"),
            new("jw.equip",    Opening(Bag), Part(Bag, 13, 42, 170, 156))),

        new("ch.pot",
            new("pot.btns",    Together("healing", "mana")),
            new("pot.which",   Together("healing", "mana")),
            new("pot.inv",     Opening(Bag), Whole(Bag)),
            new("pot.cd",      Together("healing", "mana")),
            new("pot.helper",  Mark("helper")),
            new("pot.sliders", ShowPotions, Mark("helper.ext"), OnPage(75, 76, 100, 24)),
            new("pot.alt",     ShowPotions, Mark("helper.ext"))),

        new("ch.vault",
            new("vault.open",  Mark("vault")),
            new("vault.sel",   Mark("vault.sel")),
            new("vault.grid",  Mark("vault.grid")),
            new("vault.zen",   Mark("vault.zen")),
            new("vault.ext",   Mark("vault.ext"))),

        new("ch.chaos",
            new("chaos.open",  WholeMixBox),
            new("chaos.put",   InMixBox(13, 38, 164, 84)),
            new("chaos.info",  InMixBox(12, 124, 166, 70)),
            new("chaos.luck",  InMixBox(13, 38, 164, 84)),
            new("chaos.spent", WholeMixBox),
            new("chaos.mix",   InMixBox(12, 319, 166, 39)),
            new("chaos.close", WholeMixBox)),
    ];
}
