/*
 * Shows the battle pass as a track of goals that the player pages through with two arrows and a
 * slider. Opening it asks the server, and Draw shows only a waiting text until
 * BattlePass.IsComplete. After that it draws the progress line and as many columns as fit,
 * beginning with the goal in first. The arrows, the slider and the placing after opening all write
 * that field, and DrawGoals clamps it before any column is drawn.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The battle pass: a track of goals, with two rows of prizes to claim.</summary>
sealed partial class BattlePassWindow() : GameWindow("pase")
{
    /// <summary>
    /// In units of the window, not pixels: it is always 680 high, and UsualPlace finds the scale
    /// that fits it to the screen.
    /// </summary>
    const float HEIGHT = 680, HEAD = 52, LABELS = 96, MARGIN = 16, GAP = 10, ARROW = 34, COLUMN = 130;
    const int LEAST_COLUMNS = 3, MOST_COLUMNS = 7;

    /// <summary>The first goal that is shown.</summary>
    int first;
    /// <summary>
    /// False from opening until the first drawing of the goals, since the place to begin at is
    /// known only when the state has come.
    /// </summary>
    bool isPlaced;

    protected override bool CanZoom => false;
    protected override Rect TitleBar => new(0, 0, Area.Width, HEAD);
    /// <summary>
    /// No cross from the base class, as DrawFrame draws its own button and closes the window.
    /// </summary>
    protected override Rect CloseCross => default;

    protected override WindowPlace UsualPlace(float zoom)
    {
        // On 1920 x 1080 this gives 1846.8 x 1015.2 pixels, a scale of about 1.49 and a width of
        // 1237 units. On a narrow screen the height follows the width, which makes it 1156 units
        // wide.
        float width = MathF.Min(0.97f * Screen.Width, 1.8f * 0.95f * Screen.Height), height = MathF.Min(0.94f * Screen.Height, width / 1.7f);
        float scale = height / HEIGHT;
        return WindowPlace.Centred(width / scale, HEIGHT, scale);
    }

    protected override void OnOpen()
    {
        isPlaced = false;
        // Dropped if the last question is less than 0.6 seconds old; BattlePass.Step asks again
        // while the open window waits.
        BattlePass.Ask();
    }

    protected override void Draw()
    {
        DrawFrame();
        // What follows relies on this: DrawGoals needs at least one goal, and DrawColumn needs
        // each goal it draws.
        if (!BattlePass.IsComplete)
        {
            Flat.Text(new(0, HEAD, Area.Width, HEIGHT - HEAD), BattlePass.IsOverdue ? "El pase de batalla aún no está disponible en este servidor." : "Consultando...",
                15, Flat.Soft, TextAlign.MiddleCentre);
            return;
        }
        DrawProgress(HEAD + 12);
        DrawGoals(HEAD + 44);
    }

    void DrawFrame()
    {
        Flat.Box(Area, Flat.Panel, Flat.Gold, 1.5f);
        // Six strips from 55% of the width to the right edge, with alpha from 0 to 0.25 in steps
        // of 0.05.
        for (int i = 0; i < 6; i++)
            Gui.Fill(new((0.55f + 0.075f * i) * Area.Width, 0, 0.075f * Area.Width, HEIGHT), new(0.12f, 0.23f, 0.41f, 0.05f * i));
        Gui.Fill(new(0, 0, Area.Width, HEAD), Flat.Head);
        Gui.Fill(new(0, HEAD, Area.Width, 1), Flat.GoldA);
        Flat.Text(new(18, 0, 320, HEAD), "PASE DE BATALLA", 20, Flat.GoldL, TextAlign.MiddleLeft, bold: true);
        Flat.Text(new(320, 0, Area.Width - 384, HEAD), BattlePass.Summary, 13, Flat.Soft, TextAlign.MiddleRight);
        if (Flat.Button(new(Area.Width - 48, 8, 36, 36), "X", 16, Flat.CloseBg, Flat.Gold, Flat.White))
            Close();
    }

    void DrawProgress(float y)
    {
        var hero = BattlePass.Own;
        var now = new Rect(22, y, 270, 20);
        // The highest rank reached decides the text: 2 master resets and 15 resets give "2MR ·
        // R15", and the level counts only without either.
        if (hero.MasterResets >= 1)
            Flat.Text(now, $"Tu progreso: {hero.MasterResets}MR · R{hero.Resets}", 13, Flat.White, TextAlign.MiddleLeft, bold: true);
        else if (hero.Resets >= 1)
            Flat.Text(now, $"Tu progreso: Reset {hero.Resets}", 13, Flat.White, TextAlign.MiddleLeft, bold: true);
        else
            Flat.Text(now, $"Tu progreso: Nivel {hero.Level}", 13, Flat.White, TextAlign.MiddleLeft, bold: true);

        var start = new Rect(300, y, 380, 20);
        if (hero.FirstResets >= 1)
            Flat.Text(start, $"· Empezaste en: Reset {hero.FirstResets}", 13, Flat.Dim, TextAlign.MiddleLeft);
        else if (hero.FirstLevel > 1)
            Flat.Text(start, $"· Empezaste en: Nivel {hero.FirstLevel}", 13, Flat.Dim, TextAlign.MiddleLeft);
        else
            Flat.Text(start, "· Empezaste en: Nivel 1 (cuenta nueva)", 13, Flat.Dim, TextAlign.MiddleLeft);

        // The note of a claim covers the other texts for its 5 seconds, even the one that the pass
        // is off.
        var (text, color) = BattlePass.Note is { Length: > 0 } note ? (note, Flat.GoldL)
            : !hero.IsOn ? ("Pase desactivado en el servidor", Flat.Red)
            : hero.IsVip ? ("Cuenta VIP", Flat.GoldT) : ("Cuenta normal", Flat.Dim);
        Flat.Text(new(Area.Width - 520, y, 498, 20), text, 13, color, TextAlign.MiddleRight, bold: true);
    }

    void DrawGoals(float top)
    {
        const float head = 58;
        // What is left between head and footer is shared by both rows: with top at 96 it is (640 -
        // 8 - 96 - 58 - 20) / 2 = 229 each.
        float footer = HEIGHT - 40, row = (footer - 8 - top - head - 2 * GAP) / 2;
        float usual = top + head + GAP, vip = usual + row + GAP;
        DrawRowLabel(usual + row / 2, "Normal", Flat.Hex(0xDFE6F7, 1), "Todos");
        DrawRowLabel(vip + row / 2, "VIP", Flat.GoldL, "Además del normal");

        float left = MARGIN + LABELS + GAP, right = Area.Width - MARGIN - ARROW, start = left + ARROW + GAP, space = right - GAP - start;
        // A width of 1237 leaves a space of 1011, and 1021 / 140 gives 7 columns. The number of
        // goals is the outer limit, so with 2 goals there are 2 columns, and last does not fall
        // below 0.
        int columns = Math.Min(Maths.Clamp((int)((space + GAP) / (COLUMN + GAP)), LEAST_COLUMNS, MOST_COLUMNS), BattlePass.Count), last = BattlePass.Count - columns;
        // The last reached goal comes first, with the next one beside it. Next may be 0, and the
        // clamp below turns the -1 into 0.
        if (!isPlaced)
            (isPlaced, first) = (true, BattlePass.Own.Next - 1);
        if (Flat.Button(new(left, usual + row - 55, ARROW, 110), "<", 24, Flat.Dark, Flat.GoldA, Flat.GoldL))
            first--;
        if (Flat.Button(new(right, usual + row - 55, ARROW, 110), ">", 24, Flat.Dark, Flat.GoldA, Flat.GoldL))
            first++;
        // Must come after the arrows and before the columns, which use first + i as an index
        // without a check.
        first = Maths.Clamp(first, 0, last);

        // The columns are stretched to fill the space: (1011 - 60) / 7 is about 136 instead of
        // 130.
        float width = (space - GAP * (columns - 1)) / columns;
        for (int i = 0; i < columns; i++)
        {
            float x = start + i * (width + GAP);
            DrawColumn(first + i, new(x, top, width, head), new(x, usual, width, row), new(x, vip, width, row));
        }

        float bar = left + ARROW + 20, end = right - 20;
        Flat.Text(new(bar, footer, 90, 32), BattlePass.Title(0), 12, Flat.Soft, TextAlign.MiddleLeft);
        Flat.Text(new(end - 90, footer, 90, 32), BattlePass.Title(BattlePass.Count - 1), 12, Flat.Soft, TextAlign.MiddleRight);
        // Drawn after the columns, so a move of the slider shows in the next frame.
        first = Flat.Slider(new(bar + 100, footer + 5, end - bar - 200, 22), first, last, 64);
    }

    static void DrawRowLabel(float middle, string name, Color color, string note)
    {
        Flat.Text(new(MARGIN, middle - 22, LABELS, 22), name, 17, color, TextAlign.MiddleLeft, bold: true);
        Flat.Text(new(MARGIN, middle + 2, LABELS, 30), note, 11, Flat.Dim, wrap: true);
    }
}
