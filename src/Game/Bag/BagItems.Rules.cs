namespace Orvane;

/// <summary>What a double tap on an item of the bag asks for. Jewels improve another item.</summary>
enum ItemUse { None, Use, Learn, Improve }

// What may be done with an item, as far as the client knows.
partial class BagItems
{
    public static ItemUse UseKind(in StoreItem item) => (item.Group, item.Number) switch
    {
        (12, (>= 7 and <= 14) or (>= 16 and <= 24) or 35 or (>= 44 and <= 48)) => ItemUse.Learn,
        (15, _) => ItemUse.Learn,
        (13, 29 or 60 or 81 or 82) => ItemUse.Use,
        (14, 13 or 14 or 16 or 22 or 31 or (>= 41 and <= 44) or 160 or 161) => ItemUse.None,
        (14, _) => ItemUse.Use,
        _ => ItemUse.None,
    };

    /// <summary>What fills health, mana or stamina at once.</summary>
    static bool IsDrink(in StoreItem item) => item.Group == 14 && item.Number is <= 9 or (>= 35 and <= 40) or 70 or 71 or 94 or 133;

    /// <summary>
    /// The bag still holds this very thing in its place; it may have worn since. Whoever shows or remembers an item asks before he acts on its slot.
    /// </summary>
    public static bool IsStillThere(in StoreItem item) => Hero.Inventory.TryGetValue(item.Slot, out var now) && now.IsSameAs(item);

    /// <summary>A box: dropped on the ground it opens.</summary>
    public static bool IsOpenableDrop(in StoreItem item) => (item.Group, item.Number) switch
    {
        (12, >= 32 and <= 34) => true,
        (13, 20) => item.Level is 1 or 2,
        (14, 11 or 28 or (>= 32 and <= 34) or 45 or 84) => true,
        _ => false,
    };

    /// <summary>Why an item can't be dropped now; empty when it can.</summary>
    public static string DropBlockNow(in StoreItem item)
    {
        if (Dealings.NpcWindow >= 0)
            return "Cierra la ventana (tienda, baúl, comercio o Chaos Machine) para tirar ítems.";
        if (ItemOptions.DropBlockReason(item) is { Length: > 0 } reason)
            return reason;
        if ((item.Group, item.Number) == (14, 28) && MapNumbers.IsTemple(MapAttributes.CurrentMap))
            return "No se puede tirar el Lost Map en Cursed Temple.";
        return Hero.Figure switch
        {
            null => "No se puede tirar ahora.",
            { IsDead: true } => "No puedes tirar ítems estando muerto.",
            _ => "",
        };
    }
}
