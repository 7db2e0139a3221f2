namespace Orvane.Practice;

/// <summary>
/// Monsters of one kind that live around a place; the fierce ones go after whoever comes near. The maps beyond the town get theirs from
/// this list.
/// </summary>
readonly record struct Pack(int Map, int Type, int X, int Y, int Level, int Count, int Fierce)
{
    public static readonly Pack[] All =
    [
        //  map type x    y    level count fierce
        // Where the river leaves the lake, old liches gather.
        new(0,  9,   87,  162, 20,   4,    0),
        new(0,  9,   80,  150, 22,   4,    0),
        new(33, 305, 116, 66,  140,  4,    0),
        new(33, 317, 146, 66,  145,  4,    0),
        new(33, 305, 138, 88,  150,  5,    5),
        new(33, 317, 100, 82,  155,  4,    0),
        new(33, 314, 128, 112, 165,  4,    4),
        new(37, 358, 143, 64,  180,  4,    0),
        new(37, 350, 144, 76,  185,  4,    0),
        new(37, 355, 115, 75,  190,  4,    4),
        new(37, 358, 98,  78,  190,  4,    0),
        new(37, 355, 146, 96,  200,  5,    5),
        new(38, 356, 128, 56,  205,  2,    0),
        new(38, 356, 120, 72,  210,  4,    0),
        new(38, 356, 136, 90,  215,  4,    0),
        new(38, 352, 88,  79,  220,  3,    3),
        new(38, 353, 170, 80,  225,  3,    0),
        new(38, 353, 132, 114, 235,  2,    2),
        // The dungeon: the dead in the hall of pillars, ghosts and worms in the caves, guards of the dead king.
        new(1,  14,  127, 43,  28,   4,    0),
        new(1,  14,  116, 56,  30,   4,    0),
        new(1,  14,  140, 57,  30,   4,    0),
        new(1,  14,  128, 62,  32,   4,    0),
        new(1,  100, 127, 73,  34,   1,    0),
        new(1,  101, 128, 77,  34,   1,    0),
        new(1,  102, 127, 81,  34,   1,    0),
        new(1,  12,  100, 50,  34,   4,    0),
        new(1,  12,  80,  64,  36,   3,    0),
        new(1,  17,  77,  53,  38,   3,    3),
        new(1,  11,  158, 48,  38,   4,    0),
        new(1,  11,  181, 64,  40,   4,    0),
        new(1,  15,  170, 70,  42,   3,    3),
        new(1,  15,  96,  95,  42,   3,    0),
        new(1,  15,  123, 95,  44,   5,    5),
        new(1,  16,  143, 104, 50,   3,    3),
        new(1,  16,  159, 104, 50,   3,    3),
        // The snow: wolves by the road, what freezes on the ice, and guards of the fire beyond the rift.
        new(2,  24,  133, 42,  56,   3,    0),
        new(2,  24,  129, 62,  58,   4,    0),
        new(2,  20,  146, 47,  62,   3,    0),
        new(2,  22,  165, 50,  64,   4,    0),
        new(2,  20,  150, 66,  66,   3,    0),
        new(2,  22,  124, 100, 70,   4,    0),
        new(2,  19,  137, 92,  74,   3,    3),
        new(2,  21,  145, 104, 80,   3,    3),
        new(2,  21,  155, 101, 80,   3,    3),
        new(2,  19,  126, 126, 78,   4,    0),

        // The wood: hounds at the mill, ghosts at the arch, giants below the old tree.
        new(3,  12,  136, 58,  36,   4,    1),
        new(3,  12,  121, 80,  40,   4,    1),
        new(3,  11,  140, 102, 44,   4,    1),
        new(3,  10,  156, 126, 48,   4,    1),
        new(3,  7,   122, 150, 54,   5,    1),
        new(3,  7,   104, 178, 60,   4,    1),

        // The sea floor: before the wreck, around the drowned king, in the ring, among the bones.
        new(7,  46,  124, 54,  80,   4,    1),
        new(7,  51,  122, 72,  86,   4,    1),
        new(7,  46,  122, 96,  92,   4,    1),
        new(7,  51,  124, 114, 98,   4,    1),
        new(7,  46,  146, 146, 108,  4,    1),

        // The drowned city: a kind for each terrace; the fiercest keep the temple.
        new(24, 146, 116, 62,  120,  4,    1),
        new(24, 148, 152, 62,  126,  3,    1),
        new(24, 147, 121, 112, 134,  4,    1),
        new(24, 144, 130, 134, 144,  5,    1),
        // One on each of the ways from the landing.
        new(24, 146, 121, 49,  118,  1,    0),
        new(24, 148, 141, 50,  118,  1,    0),

        // The fortress: its court, and the walled way.
        new(69, 505, 118, 66,  150,  4,    1),
        new(69, 506, 138, 80,  156,  4,    1),
        new(69, 507, 166, 80,  164,  4,    1),
        new(69, 505, 198, 79,  170,  4,    1),

        // The desert: what lives on the bones, in the canyon, and in the temple.
        new(8,  21,  126, 60,  95,   4,    1),
        new(8,  21,  140, 72,  100,  5,    1),
        new(8,  62,  146, 100, 106,  4,    1),
        new(8,  62,  130, 124, 112,  4,    1),
        new(8,  20,  119, 150, 118,  5,    1),
        new(8,  60,  132, 176, 126,  4,    1),
        new(8,  60,  122, 196, 134,  5,    1),

        // One kind for each island.
        new(10, 22,  150, 55,  170,  4,    1),
        new(10, 22,  126, 63,  180,  4,    1),
        new(10, 22,  100, 57,  176,  3,    1),
        new(10, 13,  149, 88,  190,  4,    1),
        new(10, 13,  102, 96,  196,  3,    1),
        new(10, 13,  128, 115, 204,  5,    1),
        new(10, 19,  143, 137, 220,  4,    1),
        // And one on each of the first bridges.
        new(10, 22,  115, 46,  168,  1,    0),
        new(10, 22,  141, 46,  168,  1,    0),
    ];

    // Nobody stands in somebody else's way.
    static readonly (int X, int Y)[] places = [(0, 0), (2, 1), (-2, 1), (1, -2), (-1, 3), (3, -2), (-3, -1), (3, 3)];

    /// <summary>Stronger ones take more blows, but never more than a dozen. Traps cannot be struck.</summary>
    int Health => Type is >= 100 and <= 102 ? 0 : HealthAt(Level);

    public static int HealthAt(int level) => Math.Min(level * 8 + level * level * 3 / 10, level * 20);

    public static IEnumerable<(int X, int Y)> Around(int x, int y, int count) => places.Take(count).Select(place => (x + place.X, y + place.Y));

    public IEnumerable<Creature> Members()
    {
        var (type, map, level, health, fierce) = (Type, Map, Level, Health, Fierce);
        return Around(X, Y, Count).Select((place, i) => new Creature(type, place.X, place.Y, i * 3 % 8, health, level) { Map = map, IsFierce = i < fierce });
    }
}
