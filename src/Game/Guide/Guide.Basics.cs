/*
 * Lists the steps of the tour and of the first chapters as plain data. Each step has a key and,
 * after it, the spots it is about; FindHoles looks these up and leaves a bright hole for each one
 * it finds on the screen.
 */
namespace Orvane;

// The tour, and the chapters for whoever plays for the first time.
partial class Guide
{
    /// <summary>
    /// OfferTour plays this once for each account and remembers the setting tourVersion. After a
    /// change to these steps, players who had the tour see it again only if that number is raised.
    /// </summary>
    internal static readonly Chapter tour = new("tour",
        new("tour.bars",    Mark("bars")),
        new("tour.map",     Mark("map"), ServersTime),
        new("tour.stick",   Round("stick")),
        new("tour.attack",  Round("attack")),
        new("tour.skills",  Together("slot 1", "slot 2", "slot 3", "slot 4", "book", "fold")),
        new("tour.potions", Together("healing", "mana")),
        new("tour.hand",    Round("hand")),
        new("tour.chat",    Mark("chat.button")),
        new("tour.rap",     Together("r", "alt", "pk", "hp")),
        new("tour.menu",    Round("menu"), Round("help")));

    /// <summary>
    /// Must stay below tour: static fields get their values in the order of the text, and the last
    /// entry here would otherwise be null. The round spot in win.close is a copy of a 24 by 24
    /// part, so its ring becomes a circle.
    /// </summary>
    static readonly Chapter[] basics =
    [
        new("ch.main",
            new("main.bars",     Mark("bars")),
            new("main.portrait", Round("portrait")),
            new("main.chip",     Mark("chip")),
            new("main.mini",     Mark("map")),
            new("main.clock",    ServersTime),
            new("main.top",      Mark("topbtns"))),

        new("ch.fight",
            new("fight.stick",   Round("stick")),
            new("fight.tap"),
            new("fight.camera"),
            new("fight.attack",  Round("attack")),
            new("fight.slots",   Together("slot 1", "slot 2", "slot 3", "slot 4", "book", "fold")),
            new("fight.book",    Round("book")),
            new("fight.swap",    Round("swap")),
            new("fight.safe")),

        new("ch.rap",
            new("rap.all",       Together("r", "alt", "pk", "hp")),
            new("rap.r",         Round("r")),
            new("rap.alt",       Round("alt")),
            new("rap.pk",        Round("pk")),
            new("rap.hp",        Round("hp"))),

        new("ch.win",
            new("win.intro",     Opening(Character), Whole(Character)),
            new("win.zoom",      Opening(Character), Part(Character, 5, 5, 42, 22)),
            new("win.move",      Opening(Character), Part(Character, 0, 0, 190, 34)),
            new("win.remember",  Opening(Character), Whole(Character)),
            new("win.grip",      Opening(Character), Grip(Character)),
            new("win.scroll"),
            new("win.close",     Opening(Character), Part(Character, 160, 3, 24, 24) with { IsRound = true })),

        tour,
    ];
}
