namespace Orvane.Practice;

/// <summary>A block of cells, eight to a row. An item has its place by its upper left cell.</summary>
readonly record struct Cells(int First, int Rows)
{
    public const int COLUMNS = 8;

    /// <summary>What a hero carries, behind what it wears: the bag and its four further pages.</summary>
    public static readonly Cells[] Bag = [new(12, 8), new(76, 4), new(108, 4), new(140, 4), new(172, 4)];

    /// <summary>The place from which a player sells, in the bag's numbers.</summary>
    public static readonly Cells[] OwnShop = [new(204, 4)];

    public static readonly Cells[] Vault = [new(0, 15), new(120, 15)];

    /// <summary>Mix box and trade.</summary>
    public static readonly Cells[] Box = [new(0, 4)];

    bool Has(int slot) => slot >= First && slot < First + COLUMNS * Rows;

    public static bool Contains(Cells[] blocks, int slot) => Array.Exists(blocks, block => block.Has(slot));

    /// <summary>Whether the item can lie there without covering another or the edge.</summary>
    public static bool HasRoom(Cells[] blocks, IReadOnlyDictionary<int, Item> things, Item item, int slot)
    {
        var block = Array.Find(blocks, one => one.Has(slot));
        if (block == default)
            return false;
        var (x, y) = block.Place(slot);
        if (x + item.Kind.Width > COLUMNS || y + item.Kind.Height > block.Rows)
            return false;
        foreach (var (otherSlot, other) in things)
        {
            if (!block.Has(otherSlot))
                continue;
            var (otherX, otherY) = block.Place(otherSlot);
            if (x < otherX + other.Kind.Width && otherX < x + item.Kind.Width && y < otherY + other.Kind.Height && otherY < y + item.Kind.Height)
                return false;
        }
        return true;
    }

    /// <summary>The first place for the item; null when there is none.</summary>
    public static int? FindRoom(Cells[] blocks, IReadOnlyDictionary<int, Item> things, Item item)
    {
        foreach (var block in blocks)
        {
            for (int slot = block.First; slot < block.First + COLUMNS * block.Rows; slot++)
            {
                if (HasRoom(blocks, things, item, slot))
                    return slot;
            }
        }
        return null;
    }

    (int X, int Y) Place(int slot) => ((slot - First) % COLUMNS, (slot - First) / COLUMNS);
}
