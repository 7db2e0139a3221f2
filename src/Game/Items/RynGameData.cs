namespace Orvane;

/// <summary>Names and numbers of items and skills, from the data tables.</summary>
static partial class RynGameData
{
    const int ITEM_NAME = 30, SKILL_NAME = 32, USUAL_DISTANCE = 3;

    /// <summary>The few numbers of an item that prices need.</summary>
    public readonly record struct ItemAttr(bool TwoHand, int DropLevel, int Width, int Height, int Durability, int MagicDur, int Value, int Zen);

    /// <summary>By type code.</summary>
    public static DataTable Items { get; } = new("item_eng.bmd", 88);
    /// <summary>By skill number.</summary>
    public static DataTable Skills { get; } = new("skill_eng.bmd", 108);

    public static string ItemName(int group, int number) =>
        Items[new ItemCode(group, number)].Text(ITEM_NAME) is { Length: > 0 } name ? name : $"Item {group}/{number}";

    public static string ItemName(ItemCode item) => ItemName(item.Group, item.Number);

    /// <summary>How many cells of a bag an item takes.</summary>
    public static (int Width, int Height) ItemSize(int group, int number)
    {
        var row = Items[new ItemCode(group, number)];
        return (Math.Clamp((int)row.Byte(38), 1, 4), Math.Clamp((int)row.Byte(39), 1, 4));
    }

    public static ItemAttr Attr(int group, int number)
    {
        var row = Items[new ItemCode(group, number)];
        return new(row.Byte(30) != 0, row.U16(32), row.Byte(38), row.Byte(39), row.Byte(49), row.Byte(50), row.Byte(66), row.I32(68));
    }

    public static string SkillName(int skill) => Skills[skill].Text(SKILL_NAME) is { Length: > 0 } name ? name : $"Skill {skill}";

    /// <summary>How far a skill reaches, in tiles.</summary>
    public static int SkillDistance(int skill) => Skills[skill].U16(60) is > 0 and var distance ? distance : USUAL_DISTANCE;

    public static int SkillDamage(int skill) => Skills[skill].U16(52);
    public static int SkillMana(int skill) => Skills[skill].U16(54);
    public static int SkillUseType(int skill) => Skills[skill].Byte(75);
    /// <summary>The skill that must be known before this one.</summary>
    public static int SkillBrand(int skill) => Skills[skill].U16(76);
    public static int SkillRank(int skill) => Skills[skill].Byte(91);
    public static int SkillIconNumber(int skill) => Skills[skill].U16(92);

    public static void Reset()
    {
        Items.Reset();
        Skills.Reset();
    }
}
