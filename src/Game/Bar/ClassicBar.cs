/*
 * Draws the bar along the lower edge of the screen and answers taps on it. Compute turns the
 * configuration and the screen size into a left edge, a scale and a height factor. The drawing
 * methods work in design units that depend on these three, so Compute has to run before Draw, and
 * again when the screen or the configuration changes. Draw is entered for input as well as for
 * repainting: a part that can be tapped draws itself, tests its own area and hands the tap on to
 * SkillBar, PotionKeys or a window.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The classic bar is designed 640 wide and 51 high, at the lower edge of a screen that is 480 high.</summary>
static partial class ClassicBar
{
    public const float BAR_WIDE = 640, BAR_HIGH = 51, DESIGN_HIGH = 480;
    const int SQUARES = 5;

    /// <summary>
    /// The index in this list is what PressBarButton receives, so the order here and its cases must
    /// change together. A fifth picture would get a button too, and land in the default case.
    /// </summary>
    static readonly string[] barButtons =
        ["partCharge1/newui_menu_Bt01.jpg", "partCharge1/newui_menu_Bt02.jpg", "partCharge1/newui_menu_Bt03.jpg", "partCharge1/newui_menu_Bt04.jpg"];

    /// <summary>Where the bar begins, in pixels.</summary>
    public static float BarX0 { get; private set; }
    /// <summary>Pixels for each unit of the design.</summary>
    public static float BarK { get; private set; } = 1;
    /// <summary>How much taller it is drawn than designed.</summary>
    public static float BarSY { get; private set; } = 1;

    public static float BarHeight => BarK * BAR_HIGH * BarSY;
    public static float BarRight => BarX0 + BarK * BAR_WIDE;

    /// <summary>Nothing that is touched is lower than this, in pixels.</summary>
    public static float MinTouchPx => UiConfig.MinTouchDp * Ui.ScreenDp;

    /// <summary>Places the bar for the present screen and configuration.</summary>
    public static void Compute()
    {
        // The configured width is a share of the screen: 0.5 of 1920 pixels gives 960 / 640 = 1.5
        // pixels a unit. The height follows the same scale, so with BarSY at 1 the bar is 76.5
        // pixels high.
        BarK = UiConfig.BarWidthPct * Screen.Width / BAR_WIDE;
        BarSY = UiConfig.BarHeightScale;
        BarX0 = UiConfig.BarXPct * Screen.Width;
    }

    public static void Draw()
    {
        // A bar lower than a finger needs gets a taller shield, which grows upwards from the
        // screen's edge: 45 pixels of bar with a least touch of 60 shield 60.
        float high = MathF.Max(BarHeight, MinTouchPx);
        Pane.Shield(new(BarX0, Screen.Height - high, BarRight - BarX0, high));
        DrawBarGround();
        // Its lowest row lies where fingers still mean the squares below.
        SkillBar.DrawSkillList();
        DrawSquares();
        DrawGaugeNumbers();
        DrawPotions();
        DrawBarButtons();
        DrawExperience();
    }

    static void DrawBarGround()
    {
        if (!Gui.Event.IsRepaint)
            return;
        // The three grounds join without a gap, 256 + 128 + 256 = 640, and end at 429 + 51 = 480,
        // the lower edge of the design.
        BarPicture("newui_menu01.jpg", 0, 429, 256, 51);
        BarPicture("newui_menu02.jpg", 256, 429, 128, 51);
        BarPicture("newui_menu03.jpg", 384, 429, 256, 51);
        Gauge("newui_menu_red.jpg", 158, 432, 45, Hero.Hp, Hero.MaxHp);
        Gauge("newui_menu_SD.jpg", 204, 431, 16, Hero.Sd, Hero.MaxSd);
        Gauge("newui_menu_AG.jpg", 420, 431, 16, Hero.Ag, Hero.MaxAg);
        Gauge("newui_menu_blue.jpg", 437, 432, 45, Hero.Mp, Hero.MaxMp);
    }

    /// <summary>Over the squares, since the two of the tubes are wider than these.</summary>
    static void DrawGaugeNumbers()
    {
        BarNumber(180, 462, Hero.Hp, 40);
        BarNumber(460, 462, Hero.Mp, 40);
        BarNumber(212, 452, Hero.Sd, 24);
        BarNumber(428, 452, Hero.Ag, 24);
    }

    static void DrawSquares()
    {
        // While a skill waits for its square all five blink, twice in each unit of the clock: at
        // 3.2 the remainder is 0.4 and they are lit, at 3.3 it is 0.6 and they are not.
        bool isBlinking = SkillBar.AssignPending && Clock.Game * 2 % 1 < 0.5;
        for (int square = 0; square < SQUARES; square++)
        {
            int skill = SkillBar.SquareSkill(square);
            float x = 222 + 32 * square;
            // An empty square holds -1; the test for skill > 0 keeps it from being lit as the
            // selected one.
            SkillSquare(x, 431, skill, isBlinking || skill > 0 && skill == SkillBar.SelectedSkillNumber);
            if (IsTouched(x, 431, 32, 38))
                SkillBar.OnSquareTap(square);
        }
        // The sixth square shows the selected skill and opens the list. It stands apart from the
        // loop, whose last square ends at 222 + 32 * 5 = 382.
        SkillSquare(385, 431, SkillBar.SelectedSkillNumber, SkillBar.IsSkillListOpen, shift: 7);
        if (IsTouched(385, 431, 32, 38))
            SkillBar.ToggleSkillList();
    }

    public static void SkillSquare(float x, float y, int skill, bool isLit, float shift = 6)
    {
        BarPicture(isLit ? "newui_skillbox2.jpg" : "newui_skillbox.jpg", x, y, 32, 38);
        // A shift of 6 centres the icon, which is 20 wide in a square of 32.
        SkillBar.DrawSkillIcon(InBar(x + shift, y + 6, 20, 28), skill);
    }

    static void DrawPotions()
    {
        for (int key = 0; key < PotionKeys.HotKeyName.Length; key++)
        {
            float middle = 21 + 38 * key;
            // SlotOf comes first in the condition because it also sets the count used below, even
            // when it finds no slot.
            if (PotionKeys.SlotOf(key, out int count) is >= 0 and var slot && Hero.Inventory.TryGetValue(slot, out var item))
                ItemIcons.Draw(InBar(middle - 11, 443, 20, 20), item);
            if (count > 0)
                BarNumber(middle, 464, count, 32);
            // Tested without regard to the count, so that a tap on an empty key still reaches Use,
            // which then tells the player that the potion is missing.
            if (IsTouched(middle - 17, 433, 34, 40))
                PotionKeys.Use(key);
        }
    }

    static void DrawBarButtons()
    {
        for (int i = 0; i < barButtons.Length; i++)
        {
            float x = 489 + 30 * i;
            BarPicture(barButtons[i], x, 429, 30, 41);
            if (IsTouched(x, 429, 30, 41))
                PressBarButton(i);
        }
    }

    static void PressBarButton(int button)
    {
        switch (button)
        {
            case 0:
                HudWindows.Now.Character.Toggle();
                break;
            case 1:
                HudWindows.Now.Bag.Toggle();
                break;
            case 2:
                HudWindows.Now.Guild.Toggle();
                break;
            default:
                SystemMenu.IsOpen = !SystemMenu.IsOpen;
                break;
        }
    }

    /// <summary>How far the present level has come, in ten parts: the strip shows the part under way, the digit those that are done.</summary>
    static void DrawExperience()
    {
        float tenths = 10 * Hero.ExpFraction();
        // A fraction of 0.437 gives 4.37 tenths: the digit is 4 and the strip 0.37 * 629 = 233
        // units wide. The limit of 9 is for a full level, which shows 9 and a whole strip instead
        // of 10 and an empty one.
        int done = Math.Min((int)tenths, 9);
        if (Gui.Event.IsRepaint && Picture(Hero.MasterExpActive ? "Exbar_Master.jpg" : "newui_Exbar.jpg") is { } strip)
            Gui.PicturePart(InBar(2, 473, (tenths - done) * 629, 4), strip, new(0, 0, 0.75f, 1));
        BarNumber(635, 471, done, 8);
        // The strip is only 4 high, so the area for the finger is taller. It begins at 469, just
        // where the skill squares end (431 + 38).
        if (Gui.Event.Kind == GuiEventKind.Press && InBar(0, 469, BAR_WIDE, 11).Contains(Gui.Event.Position))
            TellExperience();
    }

    static void TellExperience() => Status.Show(Hero.MasterExpActive
        ? string.Create(Cultures.Player, $"EXP master {Hero.MasterExperience:N0} / {Hero.MasterNextExperience:N0}")
        : string.Create(Cultures.Player, $"EXP {Hero.Experience:N0} / {Hero.NextExperience:N0}"));
}
