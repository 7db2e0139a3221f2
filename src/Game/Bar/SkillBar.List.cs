using Orvane.Engine;

namespace Orvane;

// All learned skills above the bar: a tap chooses or casts one, and the next tap on a square of the bar puts it there.
partial class SkillBar
{
    const int PASSIVE_USE = 3, AROUND_THE_BOX = 14, FIRST_ROW = 18;

    /// <summary>How far it reaches above the bar, in pixels.</summary>
    public static float ListHeight;

    public static bool IsSkillListOpen { get; set; }

    public static void ToggleSkillList()
    {
        IsSkillListOpen = !IsSkillListOpen && Hero.Skills.Exists(static skill => IsListed(skill.Number));
        if (!IsSkillListOpen && !Hero.Skills.Exists(static skill => IsListed(skill.Number)))
            Status.Show("No tienes skills aprendidas.");
    }

    public static void DrawSkillList()
    {
        ListHeight = 0;
        if (!IsSkillListOpen)
            return;
        int place = 0, selected = SelectedSkillNumber;
        using var pane = Pane.Begin("skill list", default);
        foreach (var skill in Hero.Skills)
        {
            if (!IsListed(skill.Number))
                continue;
            var (x, y) = PlaceInList(place++);
            ListHeight = (ClassicBar.DESIGN_HIGH - ClassicBar.BAR_HIGH - y) * ClassicBar.BarK * ClassicBar.BarSY;
            ClassicBar.SkillSquare(x, y, skill.Number, skill.Number == selected);
            Pane.Shield(ClassicBar.InBar(x, y, 32, 39));
            if (!ClassicBar.IsTouched(x, y, 32, 38, grows: false))
                continue;
            if (!TryCastAtOnce(skill.Number))
                SelectSkill(SkillIndexOf(skill.Number));
            IsSkillListOpen = false;
            BeginAssign(skill.Number);
            return;
        }
    }

    /// <summary>Some work by themselves, and some belong to an animal.</summary>
    internal static bool IsListed(int skill) => skill is > 0 and not (>= 67 and <= 72) && RynGameData.SkillUseType(skill) != PASSIVE_USE;

    /// <summary>They fan out from the box of the chosen skill, go on to the left, and then fill rows above.</summary>
    internal static (float X, float Y) PlaceInList(int i) => i switch
    {
        < AROUND_THE_BOX => (i % 2 == 0 ? 385 + 32 * (i / 2) : 385 - 32 * (i / 2 + 1), 390),
        < FIRST_ROW => (129 - 32 * (i - AROUND_THE_BOX), 390),
        _ => (33 + 32 * ((i - FIRST_ROW) % FIRST_ROW), 352 - 38 * ((i - FIRST_ROW) / FIRST_ROW)),
    };

    static void ForgetHeroSkillList() => IsSkillListOpen = false;
    static void ResetSkillList() => ForgetHeroSkillList();
}
