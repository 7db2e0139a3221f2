namespace Orvane.Practice;

/// <summary>Monsters that live together around a place. The maps beyond the town get theirs from this list.</summary>
readonly record struct Pack(int Map, int Type, int X, int Y, int Level, int Count, bool IsFierce = false)
{
    public static readonly Pack[] All =
    [
        //  map type x    y    level count
        // Where the river leaves the lake, old liches gather.
        new(0,  9,   87,  162, 20,   4),
        new(0,  9,   80,  150, 22,   4),
        new(33, 305, 116, 66,  140,  4),
        new(33, 317, 146, 66,  145,  4),
        new(33, 305, 138, 88,  150,  5, IsFierce: true),
        new(33, 317, 100, 82,  155,  4),
        new(33, 314, 128, 112, 165,  4, IsFierce: true),
        new(37, 358, 143, 64,  180,  4),
        new(37, 350, 144, 76,  185,  4),
        new(37, 355, 115, 75,  190,  4, IsFierce: true),
        new(37, 358, 98,  78,  190,  4),
        new(37, 355, 146, 96,  200,  5, IsFierce: true),
        new(38, 356, 120, 72,  210,  4),
        new(38, 356, 136, 90,  215,  4),
        new(38, 352, 88,  79,  220,  3, IsFierce: true),
        new(38, 353, 170, 80,  225,  3),
        new(38, 353, 132, 114, 235,  2, IsFierce: true),
        // The dungeon: the dead in the hall of pillars, ghosts and worms in the caves, guards of the dead king.
        new(1,  14,  127,  43,  28,   4),
        new(1,  14,  116,  56,  30,   4),
        new(1,  14,  140,  57,  30,   4),
        new(1,  14,  128,  62,  32,   4),
        new(1,  100, 127,  73,  34,   1),
        new(1,  101, 128,  77,  34,   1),
        new(1,  102, 127,  81,  34,   1),
        new(1,  12,  100,  50,  34,   4),
        new(1,  12,  80,   64,  36,   3),
        new(1,  17,  77,   53,  38,   3, IsFierce: true),
        new(1,  11,  158,  48,  38,   4),
        new(1,  11,  181,  64,  40,   4),
        new(1,  15,  170,  70,  42,   3, IsFierce: true),
        new(1,  15,  96,   95,  42,   3),
        new(1,  15,  123,  95,  44,   5, IsFierce: true),
        new(1,  16,  143,  104, 50,   3, IsFierce: true),
        new(1,  16,  159,  104, 50,   3, IsFierce: true),
        // The snow: wolves by the road, what freezes on the ice, and guards of the fire beyond the rift.
        new(2,  24,  133,  42,  56,   3),
        new(2,  24,  129,  62,  58,   4),
        new(2,  20,  146,  47,  62,   3),
        new(2,  22,  165,  50,  64,   4),
        new(2,  20,  150,  66,  66,   3),
        new(2,  22,  124,  100, 70,   4),
        new(2,  19,  137,  92,  74,   3, IsFierce: true),
        new(2,  21,  145,  104, 80,   3, IsFierce: true),
        new(2,  21,  155,  101, 80,   3, IsFierce: true),
        new(2,  19,  126,  126, 78,   4),
    ];

    // Nobody stands in somebody else's way.
    static readonly (int X, int Y)[] places = [(0, 0), (2, 1), (-2, 1), (1, -2), (-1, 3), (3, -2), (-3, -1), (3, 3)];

    /// <summary>Stronger ones take more blows, but never more than some twenty. Traps cannot be struck.</summary>
    int Health => Type is >= 100 and <= 102 ? 0 : HealthAt(Level);

    public static int HealthAt(int level) => Math.Min(level * 8 + level * level * 11 / 20, level * 30);

    public IEnumerable<Creature> Members()
    {
        for (int i = 0; i < Count; i++)
            yield return new(Type, X + places[i].X, Y + places[i].Y, i * 3 % 8, Health, Level) { Map = Map, IsFierce = IsFierce };
    }
}
