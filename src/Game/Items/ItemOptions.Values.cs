/*
 * Derives an item's damage, defense and requirements from its table row, level and options.
 * Compute fills a Calc, leaving defense to DefenseOf and the requirements to Require. Excellent
 * and ancient bonuses scale with the table's base level, while the item's own level adds steps or
 * values listed in ItemLevelBonus. Divisions truncate, so reordering a formula can change its
 * result.
 */
namespace Orvane;

// What an item is worth in a fight, and what it asks of who wears it. Integer divisions are meant.
partial class ItemOptions
{
    public struct Calc
    {
        public int DamageMin, DamageMax, MagicPower, Blocking, Defense, MagicDefense;
        public int ReqLevel, ReqStr, ReqDex, ReqEne, ReqVit, ReqCha;
    }

    public static Calc Compute(in Opt opt, in Attr attr)
    {
        int type = opt.Type, level = opt.Level, baseLevel = attr.Level;
        bool isMarked = opt.Exc != 0 && !IsWingLike(type) && new ItemCode(type).Group != 13, isAncient = opt.AncientSet > 0;
        // The excellent formulas divide by the base level, so it must be above zero. The surcharge
        // on the required level needs just isMarked.
        bool isExcellent = isMarked && baseLevel > 0;
        var calc = new Calc
        {
            DamageMin = Damage(attr.DamageMin),
            DamageMax = Damage(attr.DamageMax),
            MagicPower = attr.MagicPower,
            Blocking = attr.Blocking,
            MagicDefense = attr.MagicDefense > 0 ? attr.MagicDefense + Steps(baseLevel) : 0,
            Defense = DefenseOf(opt, attr, isExcellent),
        };
        if (attr.MagicPower > 0)
        {
            calc.MagicPower += Excellent(attr.MagicPower) + (isAncient ? (baseLevel + 30) / 60 + 2 : 0);
            // A plain staff with 40 power at level 9 gives (40 + 27) / 2 + 18 = 51. For a cepter
            // the final 18 is left out.
            calc.MagicPower = (calc.MagicPower + Steps(level)) / 2 + (IsCepter(type) ? 0 : 2 * level);
        }
        if (attr.Blocking > 0)
            calc.Blocking += (isExcellent ? attr.Blocking * 25 / baseLevel + 5 : 0) + Steps(baseLevel);
        Require(ref calc, opt, attr, isMarked);
        return calc;

        int Damage(int value)
        {
            if (value <= 0)
                return value;
            int bonus = ItemLevelBonus.Damage(type, level, out int listed) ? listed : Steps(level);
            return value + Excellent(value) + (isAncient ? (baseLevel + 30) / 40 + 5 : 0) + bonus;
        }

        int Excellent(int value) => !isExcellent ? 0 : type switch
        {
            518 => 15,
            2054 => 30,
            2567 => 25,
            _ => value * 25 / baseLevel + 5,
        };
    }

    /// <summary>Three for each level, and one more for each level beyond nine.</summary>
    static int Steps(int level) => 3 * Math.Min(level, 9) + (level > 9 ? level - 6 : 0);

    static int DefenseOf(in Opt opt, in Attr attr, bool isExcellent)
    {
        const int CAPE_OF_LORD = 6686;
        int type = opt.Type, level = opt.Level, drop = attr.Level + 30, defense = type == CAPE_OF_LORD ? 15 : attr.Defense;
        if (defense < 1)
            return defense;
        // Shields return early, so the excellent bonus to defense never reaches them.
        if (type is >= SHIELD and < HELM)
        {
            defense += ItemLevelBonus.Shield(type, level, out int listed) ? listed : level;
            return opt.AncientSet > 0 ? defense + defense * 20 / drop + 2 : defense;
        }

        if (isExcellent)
            defense += attr.Level / 5 + attr.Defense * 12 / attr.Level + 4;
        // Works on the defense already raised by the excellent bonus, so the two steps can't be
        // swapped.
        if (opt.AncientSet > 0)
            defense += attr.Defense + defense * 3 / drop + drop / 30 + 2;
        if (IsWing3(type))
            return defense + 4 * Math.Min(level, 9) + (level > 9 ? level - 5 : 0);
        if (!IsWing2(type) && !IsCape(type) && ItemLevelBonus.Defense(type, level, out int bonus))
            return defense + bonus;
        // An ordinary piece with 20 defense at level 11, with no listed bonus, gets 20 + 27 + 5 =
        // 52.
        return defense + (IsWing2(type) || IsCape(type) ? 2 : 3) * Math.Min(level, 9) + (level > 9 ? level - 6 : 0);
    }

    static void Require(ref Calc calc, in Opt opt, in Attr attr, bool isMarked)
    {
        int type = opt.Type, level = opt.Level;
        // Excellent takes precedence over ancient. Base level 50, excellent, at level 5 gives 75
        // and 90; a strength factor of 80 then asks for 80 * 90 * 3 / 100 + 20 = 236.
        int from = attr.Level + (opt.Exc != 0 ? 25 : opt.AncientSet > 0 ? 30 : 0), grown = from + 3 * level;
        calc.ReqLevel = attr.ReqLevel < 1 ? 0 : type switch
        {
            < WING or (>= 6151 and <= 6184) or 6693 => attr.ReqLevel,
            (>= 6147 and <= 6150) or 6186 => attr.ReqLevel + 5 * level,
            (>= 6144 and <= 6146) or 6185 or 6193 or >= HELPER => attr.ReqLevel + 4 * level,
            _ => 0,
        };
        // Raises an existing level requirement but never creates one.
        if (isMarked && calc.ReqLevel >= 1)
            calc.ReqLevel += 20;

        calc.ReqStr = Stat(attr.ReqStr);
        calc.ReqDex = Stat(attr.ReqDex);
        calc.ReqVit = Stat(attr.ReqVit);
        calc.ReqEne = attr.ReqEne < 1 ? 0
            : type is >= 2581 and <= 2589 ? attr.ReqEne * (from + level) * 3 / 100 + 20
            : attr.ReqEne * (type >= 7680 && attr.ReqLevel >= 1 ? attr.ReqLevel : grown) * 4 / 100 + 20;
        calc.ReqCha = attr.ReqCha < 1 ? 0 : type == 6661 ? attr.ReqCha * 15 + 185 : attr.ReqCha;
        // Added after Stat, so an item option can demand strength even where the table asks for
        // none.
        if (attr.Valid && type < WING && type is not (2055 or 2063))
            calc.ReqStr += 5 * opt.OptionLevel;

        int Stat(int factor) => factor < 1 ? 0 : factor * grown * 3 / 100 + 20;
    }
}
