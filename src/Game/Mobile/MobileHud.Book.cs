/*
 * Draws the skill book and handles the touches on it. ToggleBook opens and closes it; while it is
 * open DrawBook lays out the panel, DrawBookPage fills it, and DrawSkills turns a tap into
 * CastFromBook and a long hold into skillForSlot. That field is a second mode: while it is not 0,
 * the skills take no taps or holds and DrawSlotChoice is called as well.
 */
using Orvane.Engine;

namespace Orvane;

// The skill book: a tap on a skill casts it, holding it offers the slots.
partial class MobileHud
{
    static readonly Scroller bookList = new();
    static int bookOpenedFrame;

    /// <summary>The skill that is to go on a slot; 0 while nobody asks.</summary>
    static int skillForSlot;

    static bool IsBookOpen { get; set; }

    static void ToggleBook()
    {
        Light(Control.Book);
        ClosePicker();
        skillForSlot = 0;
        IsBookOpen = !IsBookOpen;
        bookOpenedFrame = Clock.Frame;
    }

    static void CloseBook()
    {
        IsBookOpen = false;
        skillForSlot = 0;
    }

    /// <summary>
    /// A press outside the panel closes the book, but not while a skill waits for its slot.
    /// </summary>
    static void DrawBook()
    {
        if (!IsBookOpen || !IsCombatShown)
            return;
        var safe = Ui.SafeArea;
        float u = U, width = MathF.Min(1100 * u, 0.62f * Screen.Width), height = MathF.Min(640 * u, 0.7f * Screen.Height);
        var panel = new Rect(MathF.Min(safe.Right - width - 10 * u, 0.36f * Screen.Width), MathF.Max(8 * u, 0.5f * Screen.Height - 0.55f * height), width, height);
        // The press that opened it comes along in the same frame.
        if (Gui.Event.RawKind == GuiEventKind.Press && skillForSlot == 0 && !panel.Contains(Gui.Event.RawPosition) && Clock.Frame != bookOpenedFrame)
        {
            CloseBook();
            return;
        }
        using (Pane.Begin("skill book", panel))
            DrawBookPage(panel, u);
        // Asked again after the page, since a hold may just have set it, and the cross or a cast
        // may have cleared it.
        if (skillForSlot != 0)
            DrawSlotChoice(panel, u);
    }

    static void DrawBookPage(Rect panel, float u)
    {
        DrawPanel(panel, 0.92f);
        Gui.Fill(panel with { Width = 2 }, darkGold);
        Gui.Fill(panel with { X = panel.Right - 2, Width = 2 }, darkGold);
        HudShapes.Text(new(panel.X + 14 * u, panel.Y + 4 * u, 0.7f * panel.Width, 34 * u), "Skills: toca para lanzar, mantén para asignar a una ranura", 19 * u, titleColor, TextAlign.MiddleLeft);
        var cross = new GuiPoint(panel.Right - 26 * u - 10, panel.Y + 24 * u + 8);
        HudIcons.Draw(HudIcon.Cross, cross, 14 * u);
        // The area to touch is larger than the cross: at least MinHit to each side of its middle.
        var crossArea = HudShapes.Square(cross, MathF.Max(MinHit, 22 * u));
        Marks.Set("book cross", crossArea);
        if (Ui.Clicked(crossArea))
            CloseBook();

        // Must come before the count and DrawSkills, which both go by usableSkills.
        FindUsableSkills();
        if (usableSkills.Count == 0)
            HudShapes.Text(new(panel.X, panel.Y + 0.5f * panel.Height - 20 * u, panel.Width, 40 * u), "No tienes skills aprendidas.", 20 * u, Color.White);
        else
            DrawSkills(new(panel.X + 8 * u, panel.Y + 44 * u, panel.Width - 16 * u, panel.Height - 52 * u), u);
    }

    static void DrawSkills(Rect view, float u)
    {
        float icon = 64 * u * Maths.Clamp(UiConfig.HudSkills, 0.7f, 1.4f), width = icon + 46 * u, height = icon + 54 * u;
        // At least one column, so that a narrow view does not lead to a division by zero. Rows are
        // rounded up: 10 skills in 4 columns need (10 + 3) / 4 = 3.
        int columns = Math.Max(1, (int)(view.Width / width)), rows = (usableSkills.Count + columns - 1) / columns;
        bookList.Begin(view, rows * height);
        bookList.Drag();
        for (int i = 0; i < usableSkills.Count; i++)
        {
            int skill = usableSkills[i];
            var cell = new Rect(i % columns * width, i / columns * height, width, height);
            if (bookList.Shows(cell))
                DrawSkill(cell, skill, icon, u);
            if (skillForSlot != 0)
                continue;
            if (bookList.IsHeldLong(cell))
                skillForSlot = skill;
            else if (bookList.IsTapped(cell))
                CastFromBook(skill);
        }
        bookList.End();

        // The bar is 60 * u long and moves through the rest of the view's height as Place goes
        // from 0 to hidden: at u 1, a view of 400 and rows of 600, Place 100 puts it 340 * 100 /
        // 200 = 170 down. If all rows fit there is no bar, and no division by zero.
        float hidden = rows * height - view.Height;
        if (hidden > 0)
            Gui.Fill(new(view.Right + u, view.Y + (view.Height - 60 * u) * bookList.Place / hidden, 4 * u, 60 * u), titleColor.WithAlpha(0.5f));
    }

    static void DrawSkill(Rect cell, int skill, float icon, float u)
    {
        var slot = new RoundButton(new(cell.X + cell.Width / 2, cell.Y + 6 * u + icon / 2), icon / 2);
        DrawSkillSlot(slot, skill, skill == SkillBar.SelectedSkillNumber, 0);
        FittedText.Draw(new(cell.X + 2 * u, slot.Centre.Y + icon / 2 + 4 * u, cell.Width - 4 * u, 44 * u), RynGameData.SkillName(skill), 15 * u, new(0.92f, 0.92f, 0.92f));
    }

    /// <summary>
    /// A skill that TryPetCommand accepts is done with that; any other is selected first, as
    /// AttackNearest is given no skill number.
    /// </summary>
    static void CastFromBook(int skill)
    {
        CloseBook();
        if (SkillBar.TryPetCommand(skill))
            return;
        SkillBar.SelectSkill(SkillBar.SkillIndexOf(skill));
        TouchControls.AttackNearest(basic: false);
    }

    static void ResetBook()
    {
        CloseBook();
        bookOpenedFrame = 0;
    }
}
