namespace Orvane.Practice;

/// <summary>
/// An event that one enters with a ticket. Each room lets in some levels, and asks for a ticket of its own number. Where there are more
/// maps than ranges of levels, the last room is for masters.
/// </summary>
sealed record Venue(int Kind, int Group, int Ticket, (int From, int To)[] Levels, (int From, int To)[] EarlyLevels, int[] Maps)
{
    public static readonly Venue
        DevilSquare = new(1, 14, 19,
            [(15, 130), (131, 180), (181, 230), (231, 280), (281, 330), (331, 400)],
            [(10, 110), (111, 160), (161, 210), (211, 260), (261, 310), (311, 400)],
            [9, 9, 9, 9, 32, 32, 32])
        { Parts = [(14, 17), (14, 18)] },
        BloodCastle = new(2, 13, 18,
            [(15, 64), (65, 112), (113, 160), (161, 208), (209, 256), (257, 304), (305, 352), (353, 400)],
            [(10, 44), (45, 92), (93, 140), (141, 188), (189, 236), (237, 284), (285, 332), (333, 400)],
            [11, 12, 13, 14, 15, 16, 17, 52])
        { Parts = [(13, 16), (13, 17)] },
        ChaosCastle = new(4, 13, 29,
            [(15, 49), (50, 119), (120, 179), (180, 239), (240, 299), (300, 400)],
            [(15, 29), (30, 99), (100, 159), (160, 219), (220, 279), (280, 400)],
            [18, 19, 20, 21, 22, 23, 53]);

    /// <summary>The mirror is for everybody.</summary>
    public static readonly Venue Doppelganger = new(0, 14, 111, [(1, 400)], [(1, 400)], [65]);

    static readonly Venue[] all = [BloodCastle, DevilSquare, ChaosCastle, Doppelganger];

    /// <summary>What the goblin makes a ticket of, together with a jewel of chaos. Their level becomes the ticket's.</summary>
    (int Group, int Number)[] Parts { get; init; } = [];

    /// <summary>By the number with which the client asks; null for events without a way in.</summary>
    public static Venue? Of(int kind) => Array.Find(all, venue => venue.Kind == kind);

    public static bool IsPlayedOn(int map) => Array.Exists(all, venue => venue.Maps.Contains(map));

    /// <summary>What is sold to whoever wants to enter: the tickets to his own rooms, and what they are made of.</summary>
    public static IEnumerable<Item> TicketsFor(Character hero)
    {
        foreach (var venue in all)
        {
            if (venue.RoomOf(hero) is not (> 0 and var room))
                continue;
            yield return new(venue.Group, venue.Ticket, venue.LevelOf(room), 1);
            foreach (var (group, number) in venue.Parts)
                yield return new(group, number, venue.LevelOf(room), 1);
        }
    }

    /// <summary>The ticket's. Where there is only one room, it has none.</summary>
    public int LevelOf(int room) => Maps.Length > 1 ? room : 0;

    /// <summary>Counted from 1; 0 when none is for the hero.</summary>
    public int RoomOf(Character hero) => Maps.Length > Levels.Length && Equipment.IsMaster(hero)
        ? Maps.Length
        : 1 + Array.FindIndex(hero.Class / 4 is 3 or 4 or 6 ? EarlyLevels : Levels, room => hero.Level >= room.From && hero.Level <= room.To);
}
