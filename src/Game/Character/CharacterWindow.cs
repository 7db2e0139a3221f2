/*
 * Draws the character's sheet in fixed units of 190 by 429, which the window's scale turns into
 * pixels. Draw asks for the server's stats and computes combat before any part that reads them,
 * then goes through the parts from top to bottom. The multiplier chosen in DrawMultipliers is what
 * the add buttons in DrawStats spend, and since it is handled first, a new choice already counts
 * in the same draw. The panel beside the sheet comes last, when it is switched on.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The character's sheet: what the hero is, what he can do, and his free points.</summary>
sealed partial class CharacterWindow() : GameWindow("char")
{
    const float WIDTH = 190, HEIGHT = 429;
    const double FIRST_REPEAT = 0.45, NEXT_REPEAT = 0.12, LONGEST_HOLD = 10;
    /// <summary>Held buttons spend more than this only once.</summary>
    const int MOST_REPEATED = 10;

    static readonly int[] multipliers = [1, 10, 100, 1000];
    static readonly Rect buttonStrip = new(13, 392, 147, 29);
    static readonly Color gold = new(1, 0.85f, 0.4f), lightBlue = new(0.55f, 0.8f, 1), orange = new(1, 0.6f, 0.1f), command = new(0.45f, 0.65f, 1);

    int multiplier = 1;
    /// <summary>
    /// Set when an add button is pressed, on the game's clock; they time the repeats while it is
    /// held.
    /// </summary>
    double heldSince, nextRepeat;
    /// <summary>
    /// The refusal count at the press. Once the present count differs, the hold stops spending.
    /// </summary>
    int refusalsBefore;
    CombatStats.Result combat;
    /// <summary>
    /// -1 stands for not computed yet.
    /// </summary>
    int computedFrame = -1;

    protected override Rect CloseCross => new(163, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 8, 36, 16);

    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        // The smaller of two fits, by height above the bar and by 32 % of the width. With 1920 x
        // 1080 and a bar of 100 they are 970 / 429 = 2.26 and 614 / 190 = 3.23, so 2.26 is used.
        // Zoom is applied afterwards and can exceed the fit.
        float scale = MathF.Min((safe.Height - ClassicBar.BarHeight - 10) / HEIGHT, 0.32f * Screen.Width / WIDTH) * zoom;
        return new(safe.X + 4, safe.Y + 4, WIDTH, HEIGHT, scale);
    }

    protected override void Draw()
    {
        MasterResets.RequestStats(1);
        // Computes once per frame, however often Draw runs in it.
        if (computedFrame != Clock.Frame)
            (combat, computedFrame) = (CombatStats.Compute(), Clock.Frame);

        Classic.Stone(Area, withTitlePlate: true);
        DrawHead();
        DrawMultipliers();
        DrawStats();
        DrawExperience();
        DrawButtons();
        if (showsMore)
            DrawMore();
    }

    /// <summary>
    /// The size asked for is a minimum: when the window is small, the floor in pixels takes over
    /// and keeps the text readable.
    /// </summary>
    static GuiStyle Text(Color color, TextAlign align = TextAlign.MiddleLeft, bool bold = false, float size = 8.5f) =>
        Ui.Text(MathF.Max(size, Ui.Pixels(size + 1.5f)), color, align, bold);

    void DrawHead()
    {
        Gui.Label(new(0, 10, WIDTH, 14), Hero.Name, Text(Color.White, TextAlign.MiddleCentre, bold: true));
        Gui.Label(new(0, 26, WIDTH, 12), $"({ClassNames.Of(ServerClass)})", Text(new(0.8f, 0.8f, 0.8f), TextAlign.MiddleCentre));

        Classic.Table(new(12, 48, 166, 66), 0.4f);
        Gui.Label(new(18, 52, 150, 13), $"Level: {Hero.Level}", Text(gold, bold: true));
        // A negative number means there is no reset count to show.
        if (Hero.Resets >= 0)
            Gui.Label(new(90, 52, 80, 13), $"Reset: {Hero.Resets}", Text(lightBlue, TextAlign.MiddleRight));
        Gui.Label(new(18, 68, 100, 13), $"Puntos libres: {Hero.Points:N0}", Text(Color.White));
        if (Classic.Button(new(118, 66, 52, 15), Classic.Sprite.EmptyVerySmall, showsMore ? "Menos" : "Más stats", 6.5f))
        {
            // Draw tests this after the head, so the panel appears or goes in the same draw.
            showsMore = !showsMore;
            MasterResets.RequestStats(0.5f);
        }
    }

    void DrawMultipliers()
    {
        for (int i = 0; i < multipliers.Length; i++)
        {
            // Steps of 37 with a width of 35 leave gaps of 2; the four end at 18 + 111 + 35 = 164.
            var area = new Rect(18 + 37 * i, 84, 35, 16);
            // Taken before the click is handled, so the highlight moves one draw after the choice.
            bool isChosen = multipliers[i] == multiplier;
            if (Ui.Clicked(area))
                multiplier = multipliers[i];
            Gui.Fill(area, isChosen ? orange : new(0.15f, 0.15f, 0.15f));
            Gui.Label(area, $"x{multipliers[i]}", Text(isChosen ? Color.Black : new(0.85f, 0.85f, 0.85f), TextAlign.MiddleCentre, size: 8));
        }
    }

    void DrawExperience()
    {
        var bar = new Rect(13, 370, 164, 16);
        // Both numbers must come from the same pair, master or ordinary, to match the bar's colour
        // and filling.
        var (now, next) = Hero.MasterExpActive ? (Hero.MasterExperience, Hero.MasterNextExperience) : (Hero.Experience, Hero.NextExperience);
        Gui.Fill(bar, new(0, 0, 0, 0.55f));
        Gui.Fill(bar with { Width = bar.Width * Hero.ExpFraction() }, Hero.MasterExpActive ? new(0.2f, 0.5f, 0.75f) : new(0.2f, 0.5f, 0.2f));
        var style = Text(Color.White, TextAlign.MiddleCentre, size: 6.5f);
        // Without a next goal there is no meaningful ratio to print, so the label stands alone.
        if (next < 1)
            Gui.Label(bar, "EXP", style);
        else
            Gui.Label(bar, $"EXP {now:N0} / {next:N0}", style);
    }

    void DrawButtons()
    {
        // The strip runs from 13 to 160, the left edge of the first button to the right edge of
        // the last (124 + 36). Move them together.
        KeepStill(buttonStrip);
        if (Button(13, "newui_exit_00.tga"))
            Close();
        if (Button(50, "newui_chainfo_btn_quest.tga"))
            HudWindows.Now.Quests.Toggle();
        Classic.State(new(87, 392, 36, 29), "newui_chainfo_btn_pet.tga", 0, 2);
        if (Button(124, "newui_chainfo_btn_master.tga"))
            HudWindows.Now.MasterTree.Toggle();
    }

    /// <summary>
    /// The pressed picture shows while the button is down; the result is true for the click itself.
    /// </summary>
    static bool Button(float x, string picture)
    {
        var area = new Rect(x, 392, 36, 29);
        bool clicked = Ui.Clicked(area, true, out bool down);
        Classic.State(area, picture, down ? 1 : 0, 2);
        return clicked;
    }
}
