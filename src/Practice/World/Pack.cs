namespace Orvane.Practice;

/// <summary>Monsters that live together around a place. The maps beyond the town get theirs from this list.</summary>
readonly record struct Pack(int Map, int Type, int X, int Y, int Level, int Count, bool IsFierce = false)
{
    public static readonly Pack[] All =
    [
        //  map type x    y    level count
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
        new(38, 352, 88,  79,  220,  4, IsFierce: true),
        new(38, 353, 169, 81,  225,  4),
        new(38, 353, 128, 113, 235,  4, IsFierce: true),
    ];

    // Nobody stands in somebody else's way.
    static readonly (int X, int Y)[] places = [(0, 0), (2, 1), (-2, 1), (1, -2), (-1, 3), (3, -2), (-3, -1), (3, 3)];

    /// <summary>Stronger ones take more blows, but never more than some twenty.</summary>
    int Health => Math.Min(Level * 8 + Level * Level * 11 / 20, Level * 30);

    public IEnumerable<Creature> Members()
    {
        for (int i = 0; i < Count; i++)
            yield return new(Type, X + places[i].X, Y + places[i].Y, i * 3 % 8, Health, Level) { Map = Map, IsFierce = IsFierce };
    }
}
