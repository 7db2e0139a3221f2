/*
 * Estimates the hero's damage, attack rate, blocking and defense from his attributes, level and
 * worn items. Compute runs the whole chain: it starts both hands from BaseDamage and the wings'
 * bonus, adds weapons, pendant and ammunition, and then works out magic and the three rates
 * separately. The helpers keep no state; they read Hero afresh and hand partial results on.
 * Percentages are taken of the sum so far and cut to whole numbers, so moving a step changes the
 * result.
 */
namespace Orvane;

/// <summary>Two numbers between which each hit falls.</summary>
readonly record struct DamageRange(int Min, int Max)
{
    public static DamageRange operator +(DamageRange a, DamageRange b) => new(a.Min + b.Min, a.Max + b.Max);
    public static DamageRange operator +(DamageRange range, int both) => new(range.Min + both, range.Max + both);

    /// <summary>
    /// The share is cut to a whole number at each end, so 2 percent of 40 adds nothing and 2
    /// percent of 120 adds 2.
    /// </summary>
    public DamageRange Raised(int percent) => new(Min + Min * percent / 100, Max + Max * percent / 100);
}

/// <summary>
/// The hero's numbers in a fight, as far as the client can tell while the server has not sent its own. Integer divisions are meant, and so is
/// the order of the steps.
/// </summary>
static class CombatStats
{
    // Type codes and the first and last of a kind.
    const int BOW = 2048, LAST_BOW = 2054, BOLTS = 2055, LAST_CROSSBOW = 2559, ARROWS = 2063, STAFF = 2560, LAST_STAFF = 3071, SHIELD = 3072, LAST_SHIELD = 3583,
        ARMOUR = 3584, LAST_ARMOUR = 6143, MAGIC_WINGS = 6145, SWORD_WINGS = 6146;
    const int RIGHT = 0, LEFT = 1, WINGS = 7, PENDANT = 9;

    // Excellent options.
    const int DAMAGE_BY_LEVEL = 0x10, DAMAGE_2_PERCENT = 0x08, BLOCKING_10_PERCENT = 0x02;

    public record struct Result
    {
        public DamageRange Right, Left, Magic;
        /// <summary>How often the hero hits, and how often he is missed.</summary>
        public int AttackRate, Blocking;
        public int Defense;
        public bool UsesMagic;
        /// <summary>He fights with two weapons.</summary>
        public bool IsDual;
    }

    // The protocol's width.
    static int Str => (ushort)Hero.Str;
    static int Agi => (ushort)Hero.Agi;
    static int Vit => (ushort)Hero.Vit;
    static int Ene => (ushort)Hero.Ene;
    static int Cmd => (ushort)Hero.Cmd;

    public static Result Compute()
    {
        var hero = Hero.Class;
        StoreItem? right = Worn(RIGHT), left = Worn(LEFT);
        // Arrows (2063) lie inside the range tested for the right hand, so holding them there
        // makes the hero an archer even without a bow. Bolts (2055) pass neither test.
        bool isArcher = Kind(left) is >= BOW and <= LAST_BOW || Kind(right) is > BOLTS and <= LAST_CROSSBOW, hasShield = Kind(left) is >= SHIELD and <= LAST_SHIELD;

        var result = new Result { IsDual = right is not null && left is not null && !hasShield && !isArcher };
        result.Right = result.Left = BaseDamage(hero, isArcher) + WingBonus(SWORD_WINGS);
        // The right hand goes first: a staff in it adds to the left range, and the left weapon's
        // excellent options then work on that sum too.
        if (right is { } inRight)
            AddWeapon(inRight, ref result.Right, ref result.Left);
        if (left is { } inLeft && !hasShield)
            AddWeapon(inLeft, ref result.Left, ref result.Left);
        if (Worn(PENDANT) is { } pendant && Kind(pendant) is not (6668 or 6681 or 6683))
        {
            result.Right = Excellent(result.Right, pendant);
            result.Left = Excellent(result.Left, pendant);
        }
        // Ammunition sharpens the opposite hand: bolts on the left raise the right range, arrows
        // on the right the left one. Level 0 is kept out because Sharpened would still add to the
        // damage.
        if (left is { Level: >= 1 } bolts && Kind(left) == BOLTS)
            result.Right = Sharpened(result.Right, bolts.Level);
        else if (right is { Level: >= 1 } arrows && Kind(right) == ARROWS)
            result.Left = Sharpened(result.Left, arrows.Level);

        result.Magic = new DamageRange(Ene / 9, Ene / 4) + WingBonus(MAGIC_WINGS);
        result.UsesMagic = hero is HeroClass.Wizard or HeroClass.Gladiator or HeroClass.Summoner;
        AddStaff(right, ref result);
        AddStaff(left, ref result);

        result.AttackRate = (ushort)AttackRate(hero);
        result.Blocking = Blocking(hero, hasShield ? left : null);
        result.Defense = (ushort)Defense(hero);
        return result;
    }

    static DamageRange BaseDamage(HeroClass hero, bool isArcher) => isArcher ? new(Agi / 7 + Str / 14, Agi / 4 + Str / 8) : hero switch
    {
        HeroClass.Knight => new(Str / 6, Str / 4),
        HeroClass.Elf or HeroClass.Summoner => new((Str + Agi) / 7, (Str + Agi) / 4),
        HeroClass.Gladiator => new(Ene / 12 + Str / 6, Str / 4 + Ene / 9),
        HeroClass.Lord => new(Str / 7 + Ene / 14, Str / 5 + Ene / 10),
        HeroClass.Fighter => new(Vit / 15 + Str / 7, Vit / 12 + Str / 5),
        _ => new(Str / 8, Str / 4),
    };

    /// <summary>A staff strikes with the left hand, whichever holds it.</summary>
    static void AddWeapon(in StoreItem item, ref DamageRange own, ref DamageRange left)
    {
        int kind = item.Code;
        var calc = Calc(item);
        var damage = new DamageRange(calc.DamageMin, calc.DamageMax);
        // A staff's option levels count towards magic in AddStaff instead.
        if (kind <= LAST_CROSSBOW && kind is not (BOLTS or ARROWS))
            damage += 4 * item.OptionLevel;
        // Staff damage is added plain, while another weapon's excellent options work on its hand's
        // whole damage so far, base included.
        if (IsStaff(kind))
            left += damage;
        else
            own = Excellent(own + damage, item);
    }

    static void AddStaff(in StoreItem? held, ref Result result)
    {
        if (held is not { } staff || !IsStaff(staff.Code))
            return;
        // The option comes first, then the excellent options, and the staff's own percentage last.
        // A second staff raises what the first one left, so the two compound.
        result.Magic = Excellent(result.Magic + 4 * staff.OptionLevel, staff).Raised(Calc(staff).MagicPower);
        result.UsesMagic = true;
    }

    static DamageRange Excellent(DamageRange damage, in StoreItem item)
    {
        // The level bonus comes before the percentage: at level 400, 100 becomes 120 and then 122.
        if ((item.ExcBits & DAMAGE_BY_LEVEL) != 0)
            damage += Hero.Level / 20;
        return (item.ExcBits & DAMAGE_2_PERCENT) != 0 ? damage.Raised(2) : damage;
    }

    static DamageRange Sharpened(DamageRange damage, int level)
    {
        float part = (2 * level + 1) * 0.01f;
        // The 1 inside the cast gives each end at least one point more. At level 2, 50 gains 50 *
        // 0.05 + 1 = 3.5, cut to 3, and becomes 53.
        return new(damage.Min + (int)(damage.Min * part + 1), damage.Max + (int)(damage.Max * part + 1));
    }

    /// <summary>
    /// Multiplying before dividing matters here: Agi 3 gives 3 * 5 / 2 = 7, where 3 * (5 / 2) would
    /// give 6.
    /// </summary>
    static int AttackRate(HeroClass hero) => hero switch
    {
        HeroClass.Lord => Str / 6 + Agi * 5 / 2 + Hero.Level * 5 + Cmd / 10,
        HeroClass.Fighter => Str / 6 + Agi * 5 / 4 + Hero.Level * 3,
        _ => Str / 4 + Agi * 3 / 2 + Hero.Level * 5,
    };

    static int Blocking(HeroClass hero, in StoreItem? held)
    {
        int rate = Agi / hero switch { HeroClass.Lord => 7, HeroClass.Fighter => 10, HeroClass.Elf or HeroClass.Summoner => 4, _ => 3 };
        if (held is { } shield)
            rate = Better(rate + Calc(shield).Blocking + 5 * shield.OptionLevel, shield);
        // Each piece with the option raises the rate reached so far, so two of them turn 100 into
        // 110 and then 121.
        for (int slot = 2; slot <= 6; slot++)
        {
            if (Worn(slot) is { } piece)
                rate = Better(rate, piece);
        }
        return rate;

        static int Better(int rate, in StoreItem item) => (item.ExcBits & BLOCKING_10_PERCENT) != 0 ? rate + rate * 10 / 100 : rate;
    }

    static int Defense(HeroClass hero)
    {
        int defense = Agi / hero switch
        {
            HeroClass.Wizard => 4, HeroClass.Knight or HeroClass.Summoner => 3, HeroClass.Elf => 10, HeroClass.Lord => 7, HeroClass.Fighter => 8, _ => 5,
        };
        for (int slot = LEFT; slot <= WINGS; slot++)
        {
            if (Worn(slot) is not { } item)
                continue;
            // Option levels count only for codes 3584 to 6143; a shield or wings bring just their
            // computed defense.
            defense += Calc(item).Defense + (Kind(item) is >= ARMOUR and <= LAST_ARMOUR ? 4 * item.OptionLevel : 0);
        }
        return defense;
    }

    static int WingBonus(int wings) => Worn(WINGS) is { } worn && worn.Code == wings ? 4 * worn.OptionLevel : 0;

    /// <summary>Broken things count as none.</summary>
    static StoreItem? Worn(int slot) => Hero.Inventory.TryGetValue(slot, out var item) && item.Durability != 0 ? item : null;

    /// <summary>
    /// -1 lies below each range, so an empty slot fails the tests without a null check of its own.
    /// </summary>
    static int Kind(in StoreItem? item) => item is { } known ? known.Code : -1;
    static bool IsStaff(int kind) => kind is >= STAFF and <= LAST_STAFF;
    static ItemOptions.Calc Calc(in StoreItem item) => ItemOptions.Compute(ItemOptions.Read(item), ItemOptions.Get(item.Group, item.Number));
}
