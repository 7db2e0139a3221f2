/*
 * Draws the popups of the helper's window and writes what is chosen in them straight into
 * RynHelper's settings. OfferSkills collects the skills for a slot, DrawPicker shows them for as
 * long as offeredFor names that slot, and a click hands the choice to Put. DrawPanel does the same
 * for the settings page named by beside. Both let PlaceBeside move and scale Gui.Matrix first, so
 * they keep the Gui's state before calling it and then draw from the popup's own corner.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Two popups beside the window, one at a time: the skills for a slot, and settings that have no room on the pages.
partial class HelperWindow
{
    const float GAP = 5, PANEL = 171, ROW = 23, CELL = 26, CELL_WIDTH = 18.5f;
    const int MOST_COLUMNS = 6;

    enum Beside { Nothing, Potions, FirstCondition, SecondCondition, Party }
    /// <summary>
    /// The order matters: Fits takes everything from FirstBuff on for a buff, and SkillIn and Put
    /// subtract FirstBuff to get the index into Buffs, so ThirdBuff gives 2. None is not for those
    /// two, as it would give -4.
    /// </summary>
    enum SkillSlot { None, Basic, First, Second, FirstBuff, SecondBuff, ThirdBuff }

    static readonly Color red = new(0.9f, 0.25f, 0.25f), blue = new(0.25f, 0.45f, 0.95f), gold = new(0.85f, 0.65f, 0.25f);

    /// <summary>The mark names its place for walkthroughs.</summary>
    readonly List<(int Skill, string Mark)> offered = [];
    SkillSlot offeredFor;
    Beside beside;

    /// <summary>As the button beside the potions does.</summary>
    internal void ShowPotions() => beside = Beside.Potions;

    void CloseBeside() => (offeredFor, beside) = (SkillSlot.None, Beside.Nothing);

    /// <summary>All learned skills that fit the slot, and 0 for none.</summary>
    void OfferSkills(SkillSlot slot)
    {
        (offeredFor, beside) = (slot, Beside.Nothing);
        // The list is made once, when the popup opens. The 0 goes in first, so a slot can be
        // emptied and the list has at least one entry.
        offered.Clear();
        Offer(0);
        foreach (var skill in Hero.Skills)
        {
            if (SkillBar.IsListed(skill.Number) && Fits(skill.Number, slot))
                Offer(skill.Number);
        }

        void Offer(int skill)
        {
            // A skill that the hero's list holds twice is offered once, which also keeps the marks
            // distinct.
            if (!offered.Exists(offer => offer.Skill == skill))
                offered.Add((skill, $"skill.{skill}"));
        }
    }

    /// <summary>
    /// The four numbers at the end are refused for attack slots only; for a buff slot IsBuff
    /// decides alone.
    /// </summary>
    static bool Fits(int skill, SkillSlot slot)
    {
        const int MASTER_USE = 1;
        if (RynGameData.SkillUseType(skill) == MASTER_USE)
            return false;
        return slot >= SkillSlot.FirstBuff ? RynHelper.IsBuff(skill) : !RynHelper.IsBuff(skill) && skill is not (26 or 214 or 413 or 458);
    }

    static int SkillIn(SkillSlot slot) => slot switch
    {
        SkillSlot.Basic => RynHelper.Cfg.BasicSkill,
        SkillSlot.First => RynHelper.Cfg.Skill1.Number,
        SkillSlot.Second => RynHelper.Cfg.Skill2.Number,
        _ => RynHelper.Cfg.Buffs[slot - SkillSlot.FirstBuff],
    };

    static void Put(int skill, SkillSlot slot)
    {
        switch (slot)
        {
            case SkillSlot.Basic: RynHelper.Cfg.BasicSkill = skill; break;
            case SkillSlot.First: RynHelper.Cfg.Skill1.Number = skill; break;
            case SkillSlot.Second: RynHelper.Cfg.Skill2.Number = skill; break;
            default: RynHelper.Cfg.Buffs[slot - SkillSlot.FirstBuff] = skill; break;
        }
    }

    void DrawPicker()
    {
        if (offeredFor == SkillSlot.None)
            return;
        using var state = Gui.KeepState();
        // Rounds up: 6 skills need one row, 7 need (7 + 5) / 6 = 2.
        int rows = (offered.Count + MOST_COLUMNS - 1) / MOST_COLUMNS;
        var area = PlaceBeside(MOST_COLUMNS * CELL_WIDTH + 8, rows * CELL + 22, 34, MathF.Max(1, Ui.Dp(40) / CELL));
        using var pane = Pane.Begin("skills", area);
        Gui.Fill(area, new(0, 0, 0, 0.88f));
        Write(new(4, 3, area.Width - 8, 13), L("Elige la habilidad (vacia = ninguna)", "Choose a skill (empty = none)"), Color.White);
        for (int i = 0; i < offered.Count; i++)
        {
            var (skill, mark) = offered[i];
            // Offer 7 stands in column 1 of row 1, at x 22.5 and y 44. The 1 taken off each side
            // leaves a gap between cells.
            var cell = new Rect(4 + CELL_WIDTH * (i % MOST_COLUMNS), 18 + CELL * (i / MOST_COLUMNS), CELL_WIDTH - 1, CELL - 1);
            Classic.Picture(cell, "newui_skillbox.jpg");
            SkillBar.DrawSkillIcon(new(cell.X + 0.18f * cell.Width, cell.Y + 0.13f * cell.Height, 0.64f * cell.Width, 0.74f * cell.Height), skill);
            Marks.Set(mark, cell);
            if (!Ui.Clicked(cell))
                continue;
            // The slot is read here, so it may be cleared only afterwards; clearing it closes the
            // popup.
            Put(skill, offeredFor);
            Status.Show(skill == 0 ? L("Sin habilidad", "No skill") : RynGameData.SkillName(skill));
            offeredFor = SkillSlot.None;
            return;
        }
    }

    void DrawPanel()
    {
        if (beside == Beside.Nothing)
            return;
        using var state = Gui.KeepState();
        // A slider takes as much as one and a half rows.
        float rows = beside switch { Beside.Potions => 7, Beside.Party => 3.5f, _ => 3.5f };
        // The rows count the content: potions have four sliders and a tick, 4 * 1.5 + 1 = 7, the
        // other pages one slider and two ticks, 3.5. Two more hold the title and the close button.
        // Whoever adds a line to a page must raise its count.
        var area = PlaceBeside(PANEL, ROW * (rows + 2) + 8, 50, MathF.Max(1, Ui.Dp(220) / PANEL));
        Marks.Set("helper.ext", area);
        using var pane = Pane.Begin("panel", area);
        Gui.Fill(area, new(0, 0, 0, 0.9f));
        var record = RynHelper.Cfg;
        switch (beside)
        {
            case Beside.Potions: DrawPotions(record); break;
            case Beside.FirstCondition: DrawCondition(L("Condicion de la habilidad 1", "Skill condition 1"), record.Skill1); break;
            case Beside.SecondCondition: DrawCondition(L("Condicion de la habilidad 2", "Skill condition 2"), record.Skill2); break;
            case Beside.Party: DrawParty(record); break;
        }
        if (PlateButton(new(area.Width - 58, area.Height - 22, 52, 17), L("Cerrar", "Close"), Color.White, sky))
            beside = Beside.Nothing;
    }

    static void DrawPotions(HelperSettings record)
    {
        DrawPanelTitle(L("Pociones", "Potions"));
        // The two potion thresholds belong to RynHelper and are assigned only when the slider
        // returns something new. Those of the record are assigned at each drawing.
        int life = Slider(1, L("Poción de vida bajo", "HP potion below"), " %", RynHelper.HpThreshold, 10, 90, FINE_STEP, red);
        if (life != RynHelper.HpThreshold)
            RynHelper.HpThreshold = life;
        // Steps of ten, because the packet keeps only the tens of this value.
        record.HealThreshold = Slider(2.5f, L("Curar bajo %", "Heal below %"), "", record.HealThreshold, 10, 90, 10, gold);
        int mana = Slider(4, L("Poción de maná bajo", "Mana potion below"), " %", RynHelper.ManaThreshold, 10, 90, FINE_STEP, blue);
        if (mana != RynHelper.ManaThreshold)
            RynHelper.ManaThreshold = mana;
        if (IsTickClicked(5.5f, L(" Usar pociones de maná", " Use mana potions"), RynHelper.ManaPotion))
            RynHelper.ManaPotion = !RynHelper.ManaPotion;
        record.AGPotionThreshold = Slider(6.5f, L("AG menor a %", "AG below %"), "", record.AGPotionThreshold, 10, 90, 10, gold);
    }

    /// <summary>How many monsters call for the skill, and which of them count.</summary>
    static void DrawCondition(string title, HelperSkill skill)
    {
        DrawPanelTitle(title);
        // Both ticks show one flag, so exactly one is on, and a click on that one changes nothing.
        if (IsTickClicked(1, L(" Monstruos cerca", " Monsters nearby"), !skill.CountsAttackers, DOTS))
            skill.CountsAttackers = false;
        if (IsTickClicked(2, L(" Me atacan", " Being attacked"), skill.CountsAttackers, DOTS))
            skill.CountsAttackers = true;
        // Shown as 2 to 5 but stored as 0 to 3, which is what fits the two bits in the packet:
        // "more than 4" is stored as 2.
        skill.SubCondition = Slider(3, L("Mas de N monstruos", "More than N monsters"), "", skill.SubCondition + 2, 2, 5, 1, gold) - 2;
    }

    static void DrawParty(HelperSettings record)
    {
        DrawPanelTitle(L("Apoyo de grupo", "Party support"));
        if (IsTickClicked(1, L(" Curar al grupo", " Heal party"), record.AutoHealParty))
            record.AutoHealParty = !record.AutoHealParty;
        record.HealPartyThreshold = Slider(2, L("Vida del grupo bajo %", "Party HP below %"), "", record.HealPartyThreshold, 10, 90, 10, gold);
        if (IsTickClicked(3.5f, L(" Duracion buff a todo el grupo", " Buff duration for all party"), record.BuffDurationParty))
            record.BuffDurationParty = !record.BuffDurationParty;
    }

    /// <summary>
    /// To the left of the window, or to the right of it where the screen ends. From here on the units are those of the popup, which is
    /// large enough for fingers but never higher than the screen.
    /// </summary>
    Rect PlaceBeside(float width, float height, float top, float scale)
    {
        // The screen in the window's units, counted from the window's corner: with the window 200
        // pixels from the left and a scale of 2, the screen begins at -100, before the inset.
        var screen = new Rect(-ScreenArea.X / Scale, -ScreenArea.Y / Scale, Screen.Width / Scale, Screen.Height / Scale).Inset(GAP);
        // The height has the last word, so on a low screen the scale may fall below the one asked
        // for, even below 1.
        scale = MathF.Min(scale, screen.Height / height);
        // A panel 171 wide at scale 1 would start at -176. If the screen begins further right than
        // that, it goes to the right of the window, pushed back as far as needed to end on the
        // screen, though never past its left edge.
        float x = -GAP - width * scale;
        if (x < screen.X)
            x = MathF.Max(screen.X, MathF.Min(Area.Width + GAP, screen.Right - width * scale));
        float y = MathF.Max(screen.Y, MathF.Min(top, screen.Bottom - height * scale));
        // Scaling comes first, then the shift in window units, then the window's own matrix. In
        // another order the shift would be scaled too.
        Gui.Matrix = Matrix4x4.CreateScale(scale, scale, 1) * Matrix4x4.CreateTranslation(x, y, 0) * Gui.Matrix;
        return new(0, 0, width, height);
    }
}
