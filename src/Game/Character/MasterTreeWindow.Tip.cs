/*
 * Builds and draws the panel for the selected skill. DrawTip has WriteLines fill the kept lines
 * anew only when the skill or MasterTree.Changes differs, measures them to size the panel, draws
 * them and leaves the lowest part to DrawRaise. That shows either what stands in the way or the
 * button, whose question leads to MasterTree.Raise. A level granted by the server raises Changes,
 * so the next draw writes the new numbers.
 */
using Orvane.Engine;

namespace Orvane;

// What the selected skill does, and the button that raises it.
partial class MasterTreeWindow
{
    const float TIP_WIDTH = 124, MARGIN = 4, GAP = 2, LOWEST_PART = 40;
    const string NEXT = "Siguiente nivel:";

    readonly List<string> lines = [];
    (int Skill, int Changes) written = (NONE, -1);

    void DrawTip(in MasterSkill skill)
    {
        if (written != (skill.Number, MasterTree.Changes))
        {
            written = (skill.Number, MasterTree.Changes);
            WriteLines(skill);
        }
        var style = Ui.Text(MathF.Max(7.5f, Ui.Pixels(9)), new(1, 0.85f, 0.3f), wrap: true);
        // At the right edge, unless the skill itself stands there.
        var node = AreaOf(skill);
        // Column 1 of group 2 spans 480 to 530, so its panel moves to 480 - 124 - 4 = 352. Column
        // 0 ends at 481 and leaves it at 508.
        var panel = new Rect(node.Right > 508 ? node.X - TIP_WIDTH - MARGIN : 508, 40, TIP_WIDTH, 2 * MARGIN + LOWEST_PART);
        foreach (string text in lines)
            panel.Height += style.HeightOf(text, TIP_WIDTH - 2 * MARGIN) + GAP;
        // The first level brings two lines more. The button stays where the finger is.
        if (lines.Count > 2 && MasterTree.Progress(skill.Number).Level == 0 && skill.MaxLevel > 1)
            panel.Height += style.HeightOf(NEXT, TIP_WIDTH - 2 * MARGIN) + style.HeightOf(lines[2], TIP_WIDTH - 2 * MARGIN) + 2 * GAP;
        using var pane = Pane.Begin("tip", panel);
        Gui.Fill(panel, new(0, 0, 0, 0.85f));
        Flat.Border(panel, gold.WithAlpha(0.6f), 0.7f);

        var line = new Rect(panel.X + MARGIN, panel.Y + MARGIN, TIP_WIDTH - 2 * MARGIN, 0);
        foreach (string text in lines)
        {
            line.Height = style.HeightOf(text, line.Width);
            Gui.Label(line, text, style);
            line.Y = line.Bottom + GAP;
            // Only the first line, the name, keeps the gold.
            style = style with { TextColor = Color.White };
        }
        DrawRaise(skill, panel, line with { Height = LOWEST_PART }, style with { TextColor = new(1, 0.5f, 0.4f) });
        // A tap beside the button closes it.
        if (Press.On(panel).IsTap)
            selected = NONE;
    }

    /// <summary>
    /// The first obstacle found is the one shown. Unknown points (-1) pass the test of the cost, so
    /// the button can appear before the server has told them.
    /// </summary>
    void DrawRaise(in MasterSkill skill, Rect panel, Rect below, in GuiStyle problem)
    {
        int points = MasterTree.Points;
        if (MasterTree.Progress(skill.Number).Level >= skill.MaxLevel)
            Gui.Label(below, "Nivel máximo.", problem);
        else if (points >= 0 && points < skill.Cost)
            Gui.Label(below, $"Te faltan {skill.Cost - points} punto(s).", problem);
        else if (!MasterTree.IsUsable(skill))
            Gui.Label(below, "Faltan requisitos (skill anterior en 10 o la skill base).", problem);
        else if (Classic.Button(new(panel.X + 10, panel.Bottom - 32, 104, 26), Classic.Sprite.Empty, "Subir +1", 9))
            AskToRaise(skill);
    }

    /// <summary>
    /// Takes the skill by value, because a lambda can't capture an "in" parameter.
    /// </summary>
    void AskToRaise(MasterSkill skill) =>
        Ask($"¿Subir {RynGameData.SkillName(skill.Number)}? Usa {skill.Cost} punto(s) master.", () => MasterTree.Raise(skill));

    void WriteLines(in MasterSkill skill)
    {
        // Order matters: DrawTip measures lines[2], the effect. A skill without a tip has its name
        // alone.
        lines.Clear();
        lines.Add(RynGameData.SkillName(skill.Number));
        if (MasterTree.Tip(skill.Number) is not { } tip)
            return;
        var now = MasterTree.Progress(skill.Number);
        lines.Add(MasterTree.Format(tip.Title, skill.Rank, now.Level, skill.MaxLevel));
        // At level 0 the progress holds no value yet, so the effect is told with what the first
        // level gives.
        lines.Add(skill.First == MasterSkill.WITHOUT_VALUE
            ? MasterTree.Format(tip.Effect)
            : MasterTree.Format(tip.Effect, now.Level == 0 ? skill.First : now.Value));
        // Level 0 needs no such part, as its effect line already tells the coming level.
        if (now.Level > 0 && now.Level < skill.MaxLevel)
        {
            lines.Add(NEXT);
            lines.Add(MasterTree.Format(tip.Effect, now.Next));
        }
        if (now.Level < skill.MaxLevel)
            lines.Add(MasterTree.Format(tip.Cost, skill.Cost));
    }
}
