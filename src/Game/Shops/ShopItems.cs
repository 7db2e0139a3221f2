namespace Orvane;

/// <summary>What the cash shop knows of items by their codes.</summary>
static class ShopItems
{
    const int STAFF = 5, WINGS = 12, JEWELLERY = 13, LAST_GROUP = 15;

    public static bool IsItem(int code) => code is >= 0 and < (LAST_GROUP + 1) * ItemCode.GROUP_SIZE;
    public static bool IsWeapon(int code) => code is >= 0 and < 6 * ItemCode.GROUP_SIZE;
    public static bool IsStaff(int code) => IsItem(code) && new ItemCode(code).Group == STAFF;
    public static bool IsWings(int code) => IsItem(code) && new ItemCode(code).Group == WINGS;

    /// <summary>Rings and pendants.</summary>
    public static bool IsJewellery(int code) => IsItem(code) && new ItemCode(code) is { Group: JEWELLERY, Number: 8 or 9 or 12 or 13 or (>= 21 and <= 28) };

    /// <summary>Weapons, armour, the first wings and jewellery.</summary>
    public static bool CanBeCustom(int code) =>
        code is >= 0 and < WINGS * ItemCode.GROUP_SIZE || IsWings(code) && new ItemCode(code).Number <= 6 || IsJewellery(code);

    /// <summary>It is sold with two empty sockets.</summary>
    public static bool HasSockets(int code) => IsItem(code) && new ItemCode(code) is
        { Group: 0, Number: >= 26 and <= 28 } or { Group: 2, Number: 16 or 17 } or { Group: 4, Number: 23 } or { Group: 5, Number: 20 or (>= 30 and <= 32) }
        or { Group: 6, Number: >= 17 and <= 20 } or { Group: >= 7 and <= 11, Number: >= 44 and <= 53 };

    /// <summary>As the player would get it, for pictures and for the item window.</summary>
    public static StoreItem Make(int code, int level = 0, int excellent = 0, bool luck = false, int option = 0)
    {
        var (group, number) = new ItemCode(code);
        var item = new StoreItem { Group = group, Number = number, Level = level, Excellent = excellent != 0, ExcBits = excellent, Luck = luck, OptionLevel = option };
        if (HasSockets(code))
            item.Raw = [0, 0, 0, 0, 0, 0, 0xFF, 0xFE, 0xFE, 0xFF, 0xFF, 0xFF];
        item.Durability = ItemPrice.MaxDurability(item, RynGameData.Attr(group, number), code);
        return item;
    }
}
