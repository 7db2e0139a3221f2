namespace Orvane.Practice;

/// <summary>What may be worn where, and by whom.</summary>
static class Equipment
{
    public const int PLACES = 12;

    const int RIGHT = 0, LEFT = 1, WINGS = 7, PET = 8, PENDANT = 9, RING = 10, OTHER_RING = 11;

    public static bool Takes(Character hero, Item item, int place)
    {
        bool isFor = item.Kind is { Wearable: true } kind && kind.Classes[hero.Class / 4] is > 0 and var stage && stage <= Stage(hero.Class);
        return isFor && IsStrongEnough(hero, item) && Belongs(item, place) && !(IsHand(place) && NeedsOtherHand(hero, item, RIGHT + LEFT - place));
    }

    /// <summary>Whether the hero has what the item's box asks for, to wear it or to learn from it.</summary>
    public static bool IsStrongEnough(Character hero, Item item)
    {
        var (asked, has) = (ItemRules.WorthOf(item.Classic()), hero.Stats);
        return hero.Level >= asked.Level && has.Strength >= asked.Strength && has.Agility >= asked.Agility && has.Vitality >= asked.Vitality
            && has.Energy >= asked.Energy && has.Command >= asked.Command;
    }

    /// <summary>What the weapons add to a blow.</summary>
    public static int Damage(Character hero) => Worn(hero, RIGHT, LEFT).Sum(worth => worth.Damage);

    public static bool HoldsBow(Character hero) => (hero.Wears(RIGHT) ?? hero.Wears(LEFT)) is { Group: 4 } || hero.Wears(LEFT) is { Group: 4 } other && !IsAmmunition(other);

    /// <summary>What shield and armour take from a blow.</summary>
    public static int Defence(Character hero) => Worn(hero, LEFT, WINGS - 1).Sum(worth => worth.Defence);

    static IEnumerable<ItemRules.Worth> Worn(Character hero, int first, int last) =>
        hero.Items.Where(pair => pair.Key >= first && pair.Key <= last).Select(pair => ItemRules.WorthOf(pair.Value.Classic()));

    public static bool IsMaster(Character hero) => Stage(hero.Class) == 3;

    /// <summary>1 to 3, by how far the hero's class has risen.</summary>
    static int Stage(int characterClass) => characterClass is 13 or 17 || characterClass % 4 == 3 ? 3 : characterClass % 4 == 2 ? 2 : 1;

    static bool Belongs(Item item, int place) => (item.Group, item.Number) switch
    {
        (<= 5, _) => IsHand(place),
        (6, _) or (13, 5) => place == LEFT,
        (<= 11, _) => place == item.Group - 5,
        (12, _) or (13, 30) => place == WINGS,
        (13, <= 4 or 37 or 64 or 65 or 67 or 80 or 106 or 123) => place == PET,
        (13, 12 or 13 or >= 25 and <= 28) => place == PENDANT,
        (13, _) => place is RING or OTHER_RING,
        _ => false,
    };

    static bool IsHand(int place) => place is RIGHT or LEFT;

    /// <summary>Some weapons need both hands; only arrows go with them.</summary>
    static bool NeedsOtherHand(Character hero, Item item, int otherHand) =>
        hero.Wears(otherHand) is { } other && !IsAmmunition(item) && !IsAmmunition(other) && (item.Kind.TwoHands || other.Kind.TwoHands);

    static bool IsAmmunition(Item item) => item is { Group: 4, Number: 7 or 15 };
}
