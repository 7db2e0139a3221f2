namespace Orvane.Practice;

/// <summary>Monsters of one kind that live around a place. One in four goes after whoever comes near.</summary>
readonly record struct Herd(int Map, int X, int Y, int Count, int Type, int Level)
{
    public static readonly Herd[] All =
    [
        //  map  x    y   count type level
        // The wood: hounds at the mill, ghosts at the arch, giants below the old tree.
        new(3,  136,  58,  4,  12,   36),
        new(3,  121,  80,  4,  12,   40),
        new(3,  140, 102,  4,  11,   44),
        new(3,  156, 126,  4,  10,   48),
        new(3,  122, 150,  5,   7,   54),
        new(3,  104, 178,  4,   7,   60),

        // The sea floor: before the wreck, around the drowned king, in the ring, among the bones.
        new(7,  124,  54,  4,  46,   80),
        new(7,  122,  72,  4,  53,   86),
        new(7,  122,  96,  4,  46,   92),
        new(7,  124, 114,  4,  53,   98),
        new(7,  146, 146,  4,  46,  108),

        // The drowned city: a kind for each terrace; the fiercest keep the temple.
        new(24, 116,  62,  4, 146,  120),
        new(24, 152,  62,  3, 148,  126),
        new(24, 121, 112,  4, 147,  134),
        new(24, 130, 134,  5, 144,  144),

        // The fortress: its court, and the walled way.
        new(69, 118,  66,  4, 505,  150),
        new(69, 138,  80,  4, 506,  156),
        new(69, 166,  80,  4, 507,  164),
        new(69, 198,  79,  4, 505,  170),

        // The desert: what lives on the bones, in the canyon, and in the temple.
        new(8,  126,  60,  4,  21,   95),
        new(8,  140,  72,  5,  21,  100),
        new(8,  146, 100,  4,  62,  106),
        new(8,  130, 124,  4,  62,  112),
        new(8,  119, 150,  5,  20,  118),
        new(8,  132, 176,  4,  60,  126),
        new(8,  122, 196,  5,  60,  134),

        // One kind for each island.
        new(10, 150,  55,  4,  22,  170),
        new(10, 126,  63,  4,  22,  180),
        new(10, 100,  57,  3,  22,  176),
        new(10, 149,  88,  4,  13,  190),
        new(10, 102,  96,  3,  13,  196),
        new(10, 128, 115,  5,  13,  204),
        new(10, 143, 137,  4,  19,  220),
    ];

    public IEnumerable<Creature> Members()
    {
        const int HEALTH_A_LEVEL = 28, APART = 3;
        for (int i = 0; i < Count; i++)
        {
            // Around the middle, each turned somewhere else.
            var (x, y) = i == 0 ? (0, 0) : World.Step(i * 3 % 8);
            yield return new(Type, X + x * APART, Y + y * APART, i * 3 % 8, HEALTH_A_LEVEL * Level, Level) { Map = Map, IsFierce = i % 4 == 1 };
        }
    }
}
