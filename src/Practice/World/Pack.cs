namespace Orvane.Practice;

/// <summary>Monsters that live together around a place. The maps beyond the town get theirs from this list.</summary>
readonly record struct Pack(int Map, int Type, int X, int Y, int Level, int Count, bool IsFierce = false)
{
    public static readonly Pack[] All =
    [
        //  map type  x    y   level count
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
