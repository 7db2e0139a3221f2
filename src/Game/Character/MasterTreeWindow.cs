/*
 * Shows the three groups of master skills as a grid and keeps track of which one is selected. Draw
 * paints the background and head, then goes through MasterTree.Skills, where DrawSkill both takes
 * the tap and paints the node. The tip of the selected skill comes after the loop, so that it lies
 * over the nodes. All places are in units of a 640 by 428 window, which UsualPlace fits to the
 * screen. Levels, points and needs are read from MasterTree at each draw, so nothing here has to
 * be told of a change.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The tree of master skills: a tap on one tells about it and lets it be raised.</summary>
sealed partial class MasterTreeWindow() : GameWindow(new("master", 0.6f, 1.4f))
{
    const float WIDTH = 640, HEIGHT = 428;
    const int NONE = -1, GROUPS = 3;

    /// <summary>A connector, beside the node that it leads from. Its part of the picture counts from the bottom left.</summary>
    readonly record struct Arrow(Rect Area, string Picture, Rect Part);

    // By the number in the file, from 1.
    static readonly Arrow[] arrows =
    [
        new(new(30, 14, 28, 7),     "new_Master_arrow01.tga", new(0, 0.125f, 0.875f, 0.875f)),
        new(new(30, 14, 28, 7),     "new_Master_arrow02.tga", new(0, 0.125f, 0.875f, 0.875f)),
        new(new(14.5f, 35, 7, 12),  "new_Master_arrow03.tga", new(0, 0.25f, 0.875f, 0.75f)),
        new(new(14.5f, 35, 7, 52),  "new_Master_arrow04.tga", new(0, 0.25f, 0.875f, 0.75f)),
        new(new(0, 0, 42, 31),      "new_Master_arrow05.tga", new(0, 0.03125f, 0.65625f, 0.96875f)),
        new(new(0, 0, 42, 31),      "new_Master_arrow06.tga", new(0, 0.03125f, 0.65625f, 0.96875f)),
        new(new(16.5f, 36, 40, 28), "new_Master_arrow07.tga", new(0, 0.125f, 0.625f, 0.875f)),
        new(new(0, 0, 40, 28),      "new_Master_arrow08.tga", new(0, 0.125f, 0.625f, 0.875f)),
    ];

    static readonly Rect tree = new(11, 55, 620, 370);
    static readonly Color gold = new(1, 0.85f, 0.4f);

    /// <summary>
    /// The number of a skill, not its index. A number that the loop in Draw doesn't meet simply
    /// brings no tip.
    /// </summary>
    int selected = NONE;

    protected override Rect CloseCross => new(608, 6, 18, 18);
    protected override Rect ZoomButtons => new(14, 6, 34, 14);

    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        // The tighter of width and height decides. A safe width of 1000 allows 0.96 * 1000 / 640 =
        // 1.5. The zoom multiplies afterwards, so above 1 it can exceed that fit.
        float scale = MathF.Min(0.96f * safe.Width / WIDTH, (safe.Height - ClassicBar.BarHeight - 8) / HEIGHT) * zoom;
        return new(safe.X + (safe.Width - WIDTH * scale) / 2, safe.Y + 4, WIDTH, HEIGHT, scale);
    }

    protected override void OnOpen() => selected = NONE;

    protected override void Draw()
    {
        Classic.Picture(new(0, 0, 512, HEIGHT), "new_Master_back01.jpg");
        Classic.Picture(new(512, 0, 128, HEIGHT), "new_Master_back02.jpg");
        DrawHead();

        MasterSkill? chosen = null;
        foreach (var skill in MasterTree.Skills)
        {
            // Ranks count from 1: rank 0 would land at y = 14, in the head.
            if (skill.Group >= GROUPS || skill.Rank < 1)
                continue;
            // Comes before the comparison, so a tap changes the tip in the same pass.
            DrawSkill(skill);
            if (skill.Number == selected)
                chosen = skill;
        }
        if (Classic.Button(new(518, 392, 112, 26), Classic.Sprite.Empty, "Reiniciar árbol", 8.5f))
            MasterResets.RequestTreeReset();
        if (chosen is { } known)
            DrawTip(known);
        KeepStill(tree);
    }

    static void DrawHead()
    {
        var style = Ui.Text(MathF.Max(9, Ui.Pixels(10)), Color.White, TextAlign.MiddleLeft, bold: true);
        Gui.Label(new(275, 5, 100, 14), $"Master Level: {Hero.MasterLevel}", style);
        if (MasterTree.Points < 0)
            Gui.Label(new(372, 5, 100, 14), "Point: ?", style);
        else
            Gui.Label(new(372, 5, 100, 14), $"Point: {MasterTree.Points}", style);
        if (!Hero.MasterStatsKnown)
            Gui.Label(new(20, 30, 480, 16), "El árbol se usa con la 3ª clase y nivel 400 (nivel master).", Ui.Text(9, gold, TextAlign.MiddleLeft));
    }

    /// <summary>
    /// Group 1, column 2, rank 3 stands at x = 11 + 210 + 98 = 319 and y = 55 + 82 = 137. DrawTip
    /// uses the same area to keep its panel off the node.
    /// </summary>
    static Rect AreaOf(in MasterSkill skill) => new(11 + 210 * skill.Group + 49 * skill.Column, 55 + 41 * (skill.Rank - 1), 50, 38);

    void DrawSkill(in MasterSkill skill)
    {
        var area = AreaOf(skill);
        // Nodes are 50 wide but only 49 apart. Two units less on each side keep neighbouring tap
        // areas from overlapping.
        if (Ui.Clicked(new(area.X + 2, area.Y, 46, 38)))
            selected = selected == skill.Number ? NONE : skill.Number;
        // Taps have to be taken above this, since they don't arrive in the repaint pass.
        if (!Gui.Event.IsRepaint)
            return;

        // Only colours the node: a skill that can't be raised can still be selected, and its tip
        // tells why.
        bool isUsable = MasterTree.IsUsable(skill);
        Gui.PicturePart(area, Classic.Texture("new_Master_box.tga"), new(0, 0.40625f, 0.78125f, 0.59375f));
        DrawIcon(new(area.X + 8, area.Y + 5, 20, 28), skill.Number, isUsable);
        // 0 or a number beyond the table draws no connector.
        if (skill.Arrow > 0 && skill.Arrow <= arrows.Length)
        {
            // Its area counts from the node's corner. Arrow 4 ends at 35 + 52 = 87, just past the
            // top of the node two ranks down, at 82.
            var arrow = arrows[skill.Arrow - 1];
            Gui.PicturePart(arrow.Area.Moved(area.X, area.Y), Classic.Texture(arrow.Picture), arrow.Part);
        }
        var style = Ui.Text(MathF.Max(8, Ui.Pixels(9)), isUsable ? Color.White : new(0.47f, 0.47f, 0.47f), TextAlign.MiddleCentre);
        Gui.Label(new(area.X + 37.5f, area.Y + 23, 11, 12), $"{MasterTree.Progress(skill.Number).Level}", style);
    }

    /// <summary>The sheet has 25 icons in a row, from the top.</summary>
    static void DrawIcon(Rect area, int skill, bool isUsable)
    {
        const int COLUMNS = 25;
        const float sheet = 512, width = 20, height = 28;
        int icon = RynGameData.SkillIconNumber(skill);
        // Icon 27 is column 2 of row 1: x = 40 / 512. As y counts from the bottom, it is 1 - 2 *
        // 28 / 512, the lower edge of that row.
        Gui.PicturePart(area, Classic.Texture(isUsable ? "new_Master_Icon.jpg" : "new_Master_non_Icon.jpg"),
            new(icon % COLUMNS * width / sheet, 1 - (icon / COLUMNS + 1) * height / sheet, width / sheet, height / sheet));
    }
}
