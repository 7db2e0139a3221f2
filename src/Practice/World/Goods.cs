namespace Orvane.Practice;

/// <summary>What the merchants sell, by the place in their window.</summary>
static class Goods
{
    const int SMITH = 251, MAGE = 254;

    static readonly SortedDictionary<int, Item>
        provisions = Shelve(
            new(14, 1, 0, 5), new(14, 2, 0, 5), new(14, 4, 0, 5), new(14, 0, 0, 5), new(14, 3, 0, 20), new(14, 6, 0, 20), new(14, 8, 0, 5), new(14, 10, 0, 1),
            new(4, 15, 0, 255), new(4, 7, 0, 255), new(14, 9, 0, 3), new(15, 3, 0, 1), new(15, 2, 0, 1), new(12, 7, 0, 1), new(12, 8, 0, 1),
            new(0, 1, 1), new(5, 1), new(6, 0), new(7, 1), new(8, 1), new(9, 1), new(10, 1), new(11, 1));

    /// <summary>The smith's sets, from what a beginner can pay to what one saves for. Each has a column of his window, the weapons lie below.</summary>
    static readonly (int Number, int Level)[]
        sets = [(1, 0), (9, 3), (18, 5), (30, 7)],
        blades = [(3, 0), (8, 3), (15, 5), (22, 6), (31, 7)], staffs = [(3, 0), (8, 3), (16, 5), (20, 7)], bows = [(3, 0), (6, 3), (23, 7)];

    static readonly int[] pieces = [8, 7, 9, 10, 11];

    /// <summary>By class / 4.</summary>
    static readonly SortedDictionary<int, Item>[] gear = [.. Enumerable.Range(0, ClassSkills.Classes).Select(GearFor)];

    static SortedDictionary<int, Item> GearFor(int index)
    {
        var (group, weapons) = index switch { 0 or 5 => (5, staffs), 2 => (4, bows), _ => (0, blades) };
        return Shelve([.. pieces.SelectMany(piece => sets.Select(set => Whole(piece, set.Number, set.Level))), .. weapons.Select(weapon => Whole(group, weapon.Number, weapon.Level)), Whole(13, 38), Whole(6, 6, 3), Whole(6, 18, 5)]);
    }

    static Item Whole(int group, int number, int level = 0) => new(group, number, level, ItemTable.All[(group, number)].Durability);

    /// <summary>By class / 4: nobody is offered what he cannot learn. And wings.</summary>
    static readonly SortedDictionary<int, Item>[] lessons = [.. Enumerable.Range(0, ClassSkills.Classes).Select(LessonsFor)];

    static SortedDictionary<int, Item> LessonsFor(int index) => Shelve([.. ItemTable.All.Values
        .Where(kind => kind is { Group: 12 or 15, Skill: > 0 } && kind.Classes[index] > 0)
        .OrderBy(kind => kind.Price).DistinctBy(kind => kind.Skill).Select(kind => new Item(kind.Group, kind.Number, 0, 1)), Whole(12, 0)]);

    /// <summary>Drinks, and the way into the events.</summary>
    static SortedDictionary<int, Item> TavernFor(Character customer) => Shelve(
        [new(14, 9, 0, 3), new(14, 1, 0, 5), new(14, 2, 0, 5), new(14, 4, 0, 5), new(14, 5, 0, 5), new(14, 10, 0, 1), .. Venue.TicketsFor(customer), new(12, 15, 0, 1), new(14, 102, 0, 1)]);

    public static SortedDictionary<int, Item> Of(int merchant, Character customer) => merchant switch
    {
        People.TAVERN_KEEPER => TavernFor(customer),
        SMITH => gear[customer.Class / 4],
        MAGE => lessons[customer.Class / 4],
        _ => provisions,
    };

    /// <summary>Each where the first room is; what finds none is not for sale.</summary>
    static SortedDictionary<int, Item> Shelve(params Item[] items)
    {
        var shelf = new SortedDictionary<int, Item>();
        foreach (var item in items)
        {
            if (Cells.FindRoom(Cells.Vault[..1], shelf, item) is { } place)
                shelf[place] = item;
        }
        return shelf;
    }
}
