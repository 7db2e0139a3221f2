namespace Orvane.Practice;

/// <summary>
/// A task that somebody in the town gives from a level on: so many monsters of a kind on a map, and what one gets for them. Without a prize
/// it is room in the bag. Its texts stand in <see cref="TalkTables"/>.
/// </summary>
sealed record Quest(int Group, int Giver, int Level, int LeadsTo, int Map, int Monster, int Count, Item? Prize)
{
    // The steps of a group, as the texts know them.
    public const int OFFER = 1, RUNNING = 2;

    static readonly Item bless = new(14, 13, Durability: 1), soul = new(14, 14, Durability: 1), life = new(14, 16, Durability: 1), chaos = new(12, 15, Durability: 1),
        potions = new(14, 1, Durability: 20), card = new(14, 54, Durability: 1);

    public static readonly Quest[] All =
    [
        // The guard knows one for each place that the warp window names. Those of the first evening lead to the next, the others half the way.
        //  group giver         level leads map monster count prize
        new(1,  People.GUARD,   1,    11,   0,  3,      5,    bless),
        new(2,  People.GUARD,   4,    9,    0,  2,      3,    soul),
        new(3,  People.GUARD,   11,   16,   0,  1,      6,    potions),
        new(4,  People.GUARD,   16,   21,   0,  7,      6,    bless),
        new(5,  People.GUARD,   21,   25,   0,  0,      6,    soul),
        new(6,  People.GUARD,   25,   30,   0,  9,      6,    bless),
        new(7,  People.GUARD,   30,   35,   1,  14,     8,    soul),
        new(8,  People.GUARD,   40,   50,   3,  12,     8,    bless),
        new(9,  People.GUARD,   60,   70,   2,  24,     8,    chaos),
        new(10, People.GUARD,   80,   90,   7,  46,     10,   soul),
        new(11, People.GUARD,   100,  110,  8,  21,     10,   bless),
        new(12, People.GUARD,   120,  130,  24, 146,    10,   chaos),
        new(13, People.GUARD,   140,  145,  33, 305,    10,   soul),
        new(14, People.GUARD,   150,  165,  69, 505,    8,    life),
        new(15, People.GUARD,   180,  188,  10, 22,     12,   bless),
        new(16, People.GUARD,   180,  195,  37, 358,    12,   chaos),
        new(17, People.GUARD,   210,  230,  38, 356,    12,   life),
        // Between the last ordinary place and the one for the greatest.
        new(18, People.GUARD,   250,  275,  38, 353,    12,   life),
        new(19, People.GUARD,   300,  320,  7,  49,     1,    life),
        new(20, People.GUARD,   340,  358,  24, 161,    1,    life),
        new(21, People.GUARD,   375,  388,  38, 352,    12,   life),
        new(22, People.GUARD,   400,  401,  69, 506,    8,    new(14, 22, Durability: 1)),

        // Others have something of their own to do.
        new(30, People.TRAVELLER,   20,  22,  0,  9,   6,  null),
        new(31, People.TRAVELLER,   60,  62,  2,  20,  8,  null),
        new(32, People.TRAVELLER,   120, 122, 24, 148, 8,  null),
        new(33, People.TRAVELLER,   180, 182, 37, 355, 10, null),
        new(40, People.CARD_MASTER, 30,  32,  1,  11,  8,  card),
        new(41, People.CARD_MASTER, 80,  82,  7,  51,  8,  card),
        new(42, People.CARD_MASTER, 140, 142, 33, 317, 8,  card),
        new(50, People.PHANTOM,     10,  12,  0,  1,   4,  potions),
        new(60, People.DUPRIAN,     150, 152, 33, 314, 6,  life),
        new(61, People.VANERT,      150, 152, 33, 314, 6,  life),
    ];

    /// <summary>All that one level has over the other.</summary>
    public int Experience => (int)(Character.ExperienceFor(LeadsTo - 1) - Character.ExperienceFor(Level - 1));

    public int Money => 8_000 + 2_000 * Level;

    /// <summary>The older tasks of each class: a number, how many monsters of which kind, and the points for them.</summary>
    public static readonly (int Monster, int Count, int Points)[] OfClasses = [(3, 3, 10), (2, 3, 20), (6, 2, 30)];
}

/// <summary>How far somebody is with a task.</summary>
sealed class QuestState
{
    public bool IsRunning { get; set; }
    public bool IsDone { get; set; }
    public int Kills { get; set; }
}
