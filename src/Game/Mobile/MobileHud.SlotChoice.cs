/*
 * Asks over the book which slot takes skillForSlot, with a title, a row for each slot and a row to
 * cancel. skillForSlot is the whole state: a choice, a cancel or a skill that is no longer found
 * sets it to 0, which ends the question. A chosen row goes through the same FillSlot as the
 * picker, so the skill is selected as well as assigned.
 */
using Orvane.Engine;

namespace Orvane;

// Over the book: on which slot is the skill to go?
partial class MobileHud
{
    static void DrawSlotChoice(Rect panel, float u)
    {
        if (SkillBar.SkillIndexOf(skillForSlot) < 0)
        {
            skillForSlot = 0;
            return;
        }
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        // Six rows: the title, four slots and the cancel row, which therefore starts at 5 * row
        // below. The lower bound by Dense keeps rows large enough for a finger when u is small.
        float row = MathF.Max(64 * u, 48 * Dense), width = MathF.Min(0.8f * panel.Width, 520 * u), height = 12 * u + 6 * row;
        // Centred on the book's panel, then moved to stay 4 pixels inside the screen's upper and
        // lower edges.
        var box = new Rect(panel.X + (panel.Width - width) / 2, Maths.Clamp(panel.Y + (panel.Height - height) / 2, 4, screen.Height - height - 4), width, height);
        // The pane spans the screen, not just the box, because a press beside the box counts too.
        using (Pane.Begin("slot choice", screen))
        {
            Gui.Fill(screen, Color.Black.WithAlpha(0.35f));
            DrawPanel(box, 0.98f);
            DrawSkillTitle(new(box.X + 14 * u, box.Y + 6 * u, width - 28 * u, row - 8 * u), skillForSlot, u);
            for (int slot = 0; slot < Slots.Length; slot++)
            {
                if (!SlotRow(new(box.X + 8 * u, box.Y + 6 * u + (slot + 1) * row, width - 16 * u, row - 4 * u), slot, u))
                    continue;
                // The skill is still needed here and in the message, so it is cleared only
                // afterwards.
                FillSlot(slot, skillForSlot);
                Status.Show($"{RynGameData.SkillName(skillForSlot)} fijada en la ranura {slot + 1}.");
                skillForSlot = 0;
                return;
            }
            var cancel = new Rect(box.X + 8 * u, box.Y + 6 * u + 5 * row, width - 16 * u, row - 4 * u);
            Gui.Fill(cancel, Color.White.WithAlpha(0.06f));
            HudShapes.Text(cancel, "Cancelar", 20 * u, new(1, 0.7f, 0.6f));
            // && binds before ||: either the cancel row is clicked, or a press begins outside the
            // box.
            if (Ui.Clicked(cancel) || Gui.Event.Kind == GuiEventKind.Press && !box.Contains(Gui.Event.Position))
                skillForSlot = 0;
        }
    }

    /// <summary>With the damage that it does.</summary>
    static void DrawSkillTitle(Rect area, int skill, float u)
    {
        HudShapes.Text(area, RynGameData.SkillName(skill), 21 * u, titleColor, TextAlign.MiddleLeft, bold: true);
        // The range runs from the damage with its bonus to half as much again, in whole numbers:
        // 200 + 31 shows 231 ~ 346.
        int bonus = MasterTree.FlatBonus(skill), damage = RynGameData.SkillDamage(skill) + bonus;
        if (damage <= 0)
            return;
        var color = new Color(0.75f, 0.85f, 1);
        if (bonus > 0)
            HudShapes.Text(area, $"Skill Damage: {damage:N0} ~ {damage + damage / 2:N0}  (+{bonus:N0} árbol)", 16 * u, color, TextAlign.MiddleRight);
        else
            HudShapes.Text(area, $"Skill Damage: {damage:N0} ~ {damage + damage / 2:N0}", 16 * u, color, TextAlign.MiddleRight);
    }

    static bool SlotRow(Rect area, int slot, float u)
    {
        int skill = SkillBar.SquareSkill(slot);
        float radius = (area.Height - 8 * u) / 2;
        Gui.Fill(area, Color.White.WithAlpha(0.06f));
        // Never marked as chosen here; an empty slot shows its number, counted from 1.
        DrawSkillSlot(new(new(area.X + 8 * u + radius, area.Centre.Y), radius), skill, false, slot + 1);
        var text = Rect.FromEdges(area.X + 2 * radius + 22 * u, area.Y, area.Right - 8 * u, area.Bottom);
        if (skill < 1)
            HudShapes.Text(text, $"Asignar a ranura {slot + 1}  (vacía)", 19 * u, Color.White, TextAlign.MiddleLeft);
        else
            HudShapes.Text(text, $"Asignar a ranura {slot + 1}  (hoy: {RynGameData.SkillName(skill)})", 19 * u, Color.White, TextAlign.MiddleLeft);
        return Ui.Clicked(area);
    }
}
