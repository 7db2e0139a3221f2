/*
 * Paints a round skill slot and runs the picker, a panel of usable skills from which one slot is
 * filled. OpenPicker notes the slot and the time; DrawPicker then lists the skills anew on each
 * call and closes the picker after a choice, when the list is empty or when time runs out.
 * filledSlot alone tells whether the picker is open. FillSlot and DrawSkillSlot also serve the
 * choice of a slot over the book.
 */
using Orvane.Engine;

namespace Orvane;

// How a skill looks on a round slot, and the picker that fills a slot.
partial class MobileHud
{
    const int PICKER_COLUMNS = 5, PICKER_ROWS = 6;
    const double PICKER_SECONDS = 12;

    static readonly Color titleColor = new(1, 0.9f, 0.6f), chosenColor = new(1, 0.9f, 0.1f);

    /// <summary>The numbers of all skills that can be used, in the order in which they were learned.</summary>
    static readonly List<int> usableSkills = [];

    /// <summary>The slot that the picker fills, -1 while it is closed.</summary>
    static int filledSlot = -1;
    static double pickerOpenedAt;

    static bool IsPickerOpen => filledSlot >= 0;

    static void OpenPicker(int slot)
    {
        (filledSlot, pickerOpenedAt) = (slot, Clock.Unscaled);
        // SetFolded also stores the choice, so the slots stay spread after the picker closes.
        if (isFolded)
            SetFolded(false);
    }

    static void ClosePicker() => filledSlot = -1;

    /// <summary>A number of 0 is for skills in a list. Waiting for a slot to be chosen, all of them blink.</summary>
    static void DrawSkillSlot(RoundButton slot, int skill, bool isChosen, int number)
    {
        float radius = slot.Radius;
        // Lit for the first quarter of a second in each half second of game time.
        bool isBlinking = SkillBar.AssignPending && Clock.Game * 2 % 1 < 0.5;
        DrawFace(slot, isChosen || isBlinking, 1);
        // The picker passes 0, so its chosen skill gets a lit face but no rings.
        if (isChosen && number > 0)
        {
            HudShapes.Ring(slot.Centre, 0.97f * radius, MathF.Max(3, 0.12f * radius), chosenColor);
            HudShapes.Ring(slot.Centre, 1.08f * radius, MathF.Max(2, 0.07f * radius), chosenColor.WithAlpha(0.45f));
        }
        // The icon keeps a shape of 20 to 28 around the centre: a radius of 28 gives 24 by 33.6.
        // Below 1 the slot counts as empty and shows its number instead.
        if (skill > 0)
            SkillBar.DrawSkillIcon(new(slot.Centre.X - 0.6f * radius * 20 / 28, slot.Centre.Y - 0.6f * radius, 1.2f * radius * 20 / 28, 1.2f * radius), skill);
        else if (number > 0)
            HudShapes.Text(HudShapes.Square(slot.Centre, radius), $"{number}", 0.6f * radius, Color.White.WithAlpha(0.35f), bold: true);
    }

    static void FindUsableSkills()
    {
        usableSkills.Clear();
        foreach (var skill in Hero.Skills)
        {
            if (SkillBar.IsListed(skill.Number))
                usableSkills.Add(skill.Number);
        }
    }

    static void DrawPicker()
    {
        // This leaves filledSlot alone, so the time limit is not looked at while the fight
        // controls are hidden.
        if (!IsPickerOpen || !IsCombatShown)
            return;
        FindUsableSkills();
        if (usableSkills.Count == 0)
            Status.Show("No tienes skills aprendidas.");
        if (usableSkills.Count == 0 || Clock.Unscaled - pickerOpenedAt > PICKER_SECONDS)
        {
            ClosePicker();
            return;
        }
        float u = U, radius = Slots[0].Radius, cell = 2 * radius + 8 * u;
        // Rounds up: 11 skills give (11 + 4) / 5 = 3 rows. Six rows hold 30 skills, and the loop
        // below stops there.
        int rows = Math.Min((usableSkills.Count + PICKER_COLUMNS - 1) / PICKER_COLUMNS, PICKER_ROWS);
        // Grows left and up from the slots: the last column ends level with the right edge of
        // Slots[1], and the panel ends 2 u above Slots[0].
        var panel = new Rect(
            Slots[1].Centre.X + radius - PICKER_COLUMNS * cell - 10 * u, Slots[0].Centre.Y - radius - 22 * u - rows * cell, PICKER_COLUMNS * cell + 20 * u, rows * cell + 20 * u);
        using (Pane.Begin("skill picker", panel))
        {
            DrawPanel(panel, 0.8f);
            HudShapes.Text(new(panel.X, panel.Y - 28 * u, panel.Width, 26 * u), $"Elige la skill para la ranura {filledSlot + 1}", 17 * u, titleColor, TextAlign.MiddleRight);
            for (int i = 0; i < Math.Min(usableSkills.Count, PICKER_COLUMNS * rows); i++)
            {
                int skill = usableSkills[i];
                // The row comes from a whole division: entry 7 lies in column 2 of row 1, with its
                // centre 2.5 cells across and 1.5 down.
                float x = panel.X + 10 * u + cell * (i % PICKER_COLUMNS + 0.5f), y = panel.Y + 10 * u + cell * (i / PICKER_COLUMNS + 0.5f);
                var slot = new RoundButton(new(x, y), radius);
                DrawSkillSlot(slot, skill, skill == SkillBar.SelectedSkillNumber, 0);
                if (Ui.Clicked(slot.HitArea))
                {
                    // Comes before ClosePicker, which sets filledSlot to -1.
                    FillSlot(filledSlot, skill);
                    ClosePicker();
                    return;
                }
            }
        }
    }

    static void FillSlot(int slot, int skill)
    {
        // SelectSkill takes a place in the list of skills, AssignSquare the skill's number, hence
        // the conversion.
        SkillBar.SelectSkill(SkillBar.SkillIndexOf(skill));
        SkillBar.AssignSquare(slot, skill);
    }

    /// <summary>A dark ground between two golden lines.</summary>
    static void DrawPanel(Rect panel, float alpha)
    {
        Gui.Fill(panel, new(0.04f, 0.05f, 0.07f, alpha));
        Gui.Fill(panel with { Height = 2 }, gold);
        Gui.Fill(panel with { Y = panel.Bottom - 2, Height = 2 }, gold);
    }

    static void ResetPicker() => ClosePicker();
}
