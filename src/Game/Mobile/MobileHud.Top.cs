/*
 * Draws the upper left corner of the HUD and takes the taps on it. Draw calls Place first and then
 * paints from back to front; the parts take their positions from the portrait's centre and radius,
 * so a change of its size moves them all. DrawSkillPanels is a separate call because the picker
 * and the book must come later, in front. Tap is the common way to make an area clickable and keep
 * its presses from the world.
 */
using Orvane.Engine;

namespace Orvane;

// The upper left corner: portrait and level, bars, the server, the place, what acts on the hero.
partial class MobileHud
{
    const int MOST_BUFFS = 10;
    const float BAR_WIDTH = 340;

    /// <summary>Behind the portrait, by class.</summary>
    static readonly Color[] classColors =
        [new(0.45f, 0.6f, 1), new(0.9f, 0.45f, 0.35f), new(0.5f, 0.85f, 0.5f), new(0.8f, 0.6f, 1), new(1, 0.8f, 0.4f), new(0.4f, 0.9f, 0.9f), new(1, 0.6f, 0.2f)];

    /// <summary>
    /// PortraitCentre adds this radius to the margin, so a larger portrait grows right and down
    /// from the safe area's corner.
    /// </summary>
    static float PortraitRadius => 52 * U * UiConfig.PortraitSize;

    /// <summary>
    /// The var pattern matches any value and only gives the safe area a name, so the default is not
    /// reached.
    /// </summary>
    static GuiPoint PortraitCentre => Ui.SafeArea is var safe ? new(safe.X + 12 * U + PortraitRadius, safe.Y + 10 * U + PortraitRadius) : default;

    /// <summary>The bars begin under the portrait.</summary>
    static float BarsLeft => PortraitCentre.X + 0.72f * PortraitRadius;

    /// <summary>Everything of the HUD that lies behind the windows, except what <see cref="TouchControls"/> draws.</summary>
    public static void Draw()
    {
        Place();
        // Must precede the portrait, whose disc covers the left ends of the bars.
        DrawBars();
        DrawPortrait();
        DrawServer();
        DrawBuffs();
        DrawTopButtons();
    }

    /// <summary>The picker and the book, in front of the rest of the HUD.</summary>
    public static void DrawSkillPanels()
    {
        if (!On)
            return;
        DrawPicker();
        DrawBook();
    }

    static void DrawBars()
    {
        float u = U, x = BarsLeft, y = PortraitCentre.Y, width = BAR_WIDTH * u;
        Pane.Shield(new(x, y - 36 * u, width, 76 * u));
        Marks.Set("bars", Rect.FromEdges(PortraitCentre.X - PortraitRadius, y - PortraitRadius, x + width, y + 1.3f * PortraitRadius));
        // Moves down by 6 u only if the SD bar is drawn; without it, the AG bar takes the upper
        // place.
        float thin = y - 33 * u;
        if (Hero.MaxSd > 1)
        {
            ThinBar(new(x, thin, 0.55f * width, 5 * u), Part(Hero.Sd, Hero.MaxSd), new(0.75f, 0.75f, 0.25f));
            thin += 6 * u;
        }
        if (Hero.MaxAg > 1)
            ThinBar(new(x, thin, 0.55f * width, 5 * u), Part(Hero.Ag, Hero.MaxAg), new(0.6f, 0.25f, 0.85f));
        Bar(new(x, y - 24 * u, width, 25 * u), Hero.Hp, Hero.MaxHp, 18 * u, new(0.78f, 0.27f, 0.17f));
        Bar(new(x, y + 4 * u, 0.95f * width, 21 * u), Hero.Mp, Hero.MaxMp, 16 * u, new(0.2f, 0.46f, 0.76f));
        ThinBar(new(x, y + 28 * u, 0.7f * width, 5 * u), Hero.ExpFraction(), new(0.35f, 0.8f, 0.4f));
    }

    /// <summary>
    /// The filled part from 0 to 1. A maximum below 1 gives 0 instead of a division by zero, and a
    /// value above the maximum is cut: 150 of 100 gives 1. The cast prevents a whole division,
    /// which would turn 30 of 40 into 0.
    /// </summary>
    static float Part(int value, int most) => most < 1 ? 0 : Maths.Clamp01((float)value / most);

    static void ThinBar(Rect area, float part, Color color)
    {
        Gui.Fill(area, Color.Black.WithAlpha(0.5f));
        Gui.Fill(area with { Width = part * area.Width }, color);
    }

    static void Bar(Rect area, int value, int most, float size, Color color)
    {
        float part = Part(value, most);
        Gui.Fill(area, new(0.02f, 0.02f, 0.03f, 0.62f));
        Gui.Fill(area with { Width = part * area.Width }, color);
        // A pale strip over the upper 35 percent of the filled part, as a shine.
        Gui.Fill(area with { Width = part * area.Width, Height = 0.35f * area.Height }, Color.White.WithAlpha(0.12f));
        // Starts to the right of the portrait rather than at the bar's own left end, which the
        // portrait hides.
        var text = Rect.FromEdges(PortraitCentre.X + PortraitRadius + 6 * U, area.Y, area.Right - 8 * U, area.Bottom);
        HudShapes.Text(text, $"{value} / {most}", size, Color.White, TextAlign.MiddleLeft);
    }

    static void DrawPortrait()
    {
        var centre = PortraitCentre;
        float radius = PortraitRadius, badge = 0.34f * radius;
        // Class numbers past the seventh colour start over: 8 takes the colour at index 1.
        var color = classColors[(int)Hero.Class % classColors.Length];
        HudShapes.Disc(centre, radius, new(0.04f, 0.05f, 0.07f, 0.92f));
        HudShapes.Disc(centre, 0.86f * radius, (color * 0.35f).WithAlpha(0.95f));
        // The helmet stands in until the first picture of the face exists. Get also refreshes that
        // picture, so it has to be called here each time.
        if (MobilePortrait.Get() is { } face)
            HudShapes.RoundPicture(centre, 0.86f * radius, face);
        else
            HudIcons.Draw(HudIcon.Helmet, new(centre.X, centre.Y - 0.04f * radius), 0.62f * radius, color);
        HudShapes.Ring(centre, radius, MathF.Max(3, 0.09f * radius), gold);
        HudShapes.Ring(centre, 0.88f * radius, MathF.Max(1, 0.03f * radius), darkGold);

        var level = new GuiPoint(centre.X, centre.Y + 0.92f * radius);
        HudShapes.Disc(level, badge, new(0.05f, 0.06f, 0.08f, 0.95f));
        HudShapes.Ring(level, badge, MathF.Max(2, 0.12f * badge), gold);
        // Three digits need a smaller size to fit the badge.
        HudShapes.Text(HudShapes.Square(level, badge), $"{Hero.Level}", (Hero.Level < 100 ? 1.1f : 0.82f) * badge, Color.White, bold: true);

        // The badge reaches 0.92 + 0.34 = 1.26 radii below the centre, so the height is 2.3 radii
        // instead of 2.
        Marks.Set("portrait", new(centre.X - radius, centre.Y - radius, 2 * radius, 2.3f * radius));
        if (Tap(new RoundButton(centre, radius).HitArea))
            HudWindows.Now.Character.Toggle();
    }

    static void DrawServer()
    {
        float u = U, x = Ui.SafeArea.X + 12 * u, y = PortraitCentre.Y + PortraitRadius + 14 * u;
        var chip = new Rect(x, y, 92 * u, 30 * u);
        Gui.Fill(chip, new(0.04f, 0.05f, 0.07f, 0.85f));
        Gui.Fill(chip with { Height = 1.5f }, darkGold);
        Gui.Fill(chip with { Y = chip.Bottom - 1.5f, Height = 1.5f }, darkGold);
        // Channels count from 1 on screen: id 2 shows as 3, and a negative id shows as 1.
        HudShapes.Text(new(x + 8 * u, y, 60 * u, 30 * u), $"Ch: {Math.Max(ServerListClient.SelectedId, 0) + 1}", 19 * u, Color.White, TextAlign.MiddleLeft);
        HudIcons.Draw(HudIcon.Servers, new(x + 76 * u, y + 15 * u), 9 * u);
        Marks.Set("chip", new(x, y, 344 * u, 30 * u));
        // The area to tap is larger than the chip, at least 48 * Dense each way, and begins 6 u
        // above it.
        if (Tap(new(x, y - 6 * u, MathF.Max(92 * u, 48 * Dense), MathF.Max(42 * u, 48 * Dense))))
            HudWindows.Now.Servers.Toggle();
        Pane.Shield(new(x + 104 * u, y, 150 * u, 30 * u));
        if (Gui.Event.IsRepaint && Hero.Figure is { } hero)
            HudShapes.Text(new(x + 104 * u, y, 330 * u, 30 * u), HudMaps.PosText(MapAttributes.CurrentMap, hero.TileX, hero.TileY), 20 * u, Color.White, TextAlign.MiddleLeft);
    }

    static void DrawBuffs()
    {
        // Buffs take no input, so events other than a repaint have nothing to do here.
        if (!Gui.Event.IsRepaint)
            return;
        float u = U, x = Ui.SafeArea.X + 12 * u, y = PortraitCentre.Y + PortraitRadius + 54 * u;
        int shown = 0;
        foreach (int buff in Hero.LocalBuffs)
        {
            if (shown == MOST_BUFFS)
                break;
            // Counts the cell after placing it: cells are 38 u wide and start 43 u apart, which
            // leaves gaps of 5 u.
            var cell = new Rect(x + 43 * u * shown++, y, 38 * u, 38 * u);
            Gui.Fill(cell, new(0.04f, 0.05f, 0.07f, 0.9f));
            Gui.Fill(cell.Inset(2), BuffColor(buff));
            Gui.Fill(cell with { Height = 2 }, gold);
            Gui.Fill(cell with { Y = cell.Bottom - 2, Height = 2 }, gold);
            HudShapes.Text(cell, $"{buff}", 15 * u, Color.White, bold: true);
        }
    }

    /// <summary>Neighbours differ.</summary>
    static Color BuffColor(int buff)
    {
        // Each number moves the hue on by 0.137 of the colour circle, about 49 degrees; times 6 it
        // lies from 0 up to 6 for the channels.
        float hue = buff * 0.137f % 1 * 6;
        // The three channels read the same curve at shifted places. For buff 0 they are 0.85,
        // 0.3825 and 0.3825, a red, before the darkening by 0.55.
        return new Color(Channel(hue), Channel(hue + 4), Channel(hue + 2)) * 0.55f;

        // Saturation 0.55, brightness 0.85.
        static float Channel(float at) => 0.85f * (1 - 0.55f * (1 - Maths.Clamp01(MathF.Abs(at % 6 - 3) - 1)));
    }

    /// <summary>True when it is released after a press on it. Taps there stay away from the world.</summary>
    static bool Tap(Rect area, Control? control = null, [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
    {
        // Shields the area on every call, not just when it is clicked.
        Pane.Shield(area);
        // Hands on the line of Tap's caller instead of its own. isDown lights the control during
        // the press; the result itself comes with the release.
        bool isClicked = Ui.Clicked(area, true, out bool isDown, line: line);
        if (isDown && control is { } pressed)
            Light(pressed);
        return isClicked;
    }
}
