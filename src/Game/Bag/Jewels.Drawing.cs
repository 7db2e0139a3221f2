/*
 * Paints the one dialog that the jewel state calls for: the question if there is one, else the
 * banner for a picked jewel. Draw works out text size and button height once and hands them to the
 * method that it chooses. The buttons call CancelJewelPick or ConfirmJewel, which change the
 * shared state, so a later call of Draw shows something else.
 */
using Orvane.Engine;

namespace Orvane;

// While the player looks for the item that a jewel shall improve, and before the jewel is spent. In pixels.
partial class Jewels
{
    static readonly Color jewelGreen = new(0.75f, 1, 0.75f);

    static PressGuard guard;

    public static void Draw()
    {
        // A button is at least 40 dp high and grows with the text: at ScreenDp 1, text of 20
        // pixels gives 44.
        float text = ItemTooltip.TextSize(6.5f, 11, 18), button = MathF.Max(40 * Ui.ScreenDp, 2.2f * text);
        if (JewelQuestion is { } question)
            DrawJewelQuestion(question.Text, text, button);
        else if (pickedJewel is { } jewel)
            DrawJewelBanner(jewel, text, button);
    }

    static void DrawJewelBanner(in StoreItem jewel, float text, float button)
    {
        // The width left for the text depends on both limits: at ScreenDp 1 a screen 360 wide
        // gives a banner of 338.4 and a button of 90.
        float dp = Ui.ScreenDp, width = MathF.Min(0.94f * Screen.Width, 520 * dp), cancel = MathF.Min(100 * dp, 0.25f * Screen.Width);
        var area = new Rect((Screen.Width - width) / 2, 6 * dp, width, 10 * dp + button);
        using var pane = Pane.Begin("jewel", area);
        Gui.Fill(area, new(0, 0, 0, 0.85f));
        Gui.Fill(area with { Y = area.Bottom - 2, Height = 2 }, new(0.4f, 1, 0.5f));
        Gui.Label(new(area.X + 8, area.Y, width - cancel - 20, area.Height), $"Toca el ítem que quieres mejorar con {JewelShortName(jewel.Number)} (los válidos se marcan en verde)",
            Ui.Text(text, jewelGreen, TextAlign.MiddleCentre, wrap: true));
        if (Gui.Button(new(area.Right - cancel - 6 * dp, 11 * dp, cancel, button), "Cancelar", Gui.Skin.Button with { Size = text, Bold = true }))
            CancelJewelPick();
    }

    static void DrawJewelQuestion(string words, float text, float button)
    {
        float dp = Ui.ScreenDp, line = 1.5f * text, width = MathF.Min(0.9f * Screen.Width, 330 * dp);
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        using var pane = Pane.Begin("jewel question", screen);
        // This must come before the buttons: while the guard takes no presses, the event is used
        // up before they look at it.
        if (!guard.TakesPresses())
            Gui.Event.Use();
        Gui.Fill(screen, new(0, 0, 0, 0.35f));

        // One line more than there are line breaks. The 24 dp are 8 above the text, 8 between text
        // and buttons and 8 below them.
        float height = 24 * dp + button + line * (1 + words.AsSpan().Count('\n'));
        var area = new Rect((Screen.Width - width) / 2, (Screen.Height - height) / 2, width, height);
        Gui.Fill(area, new(0, 0, 0, 0.92f));
        Gui.Fill(area with { Height = 2 }, new(0.75f, 0.58f, 0.25f));
        Gui.Fill(area with { Y = area.Bottom - 2, Height = 2 }, new(0.75f, 0.58f, 0.25f));
        float y = area.Y + 8 * dp;
        foreach (var range in words.AsSpan().Split('\n'))
        {
            var part = words.AsSpan(range);
            bool isFirst = range.Start.Value == 0;
            Gui.Label(new(area.X + 8, y, width - 16, line), part, Ui.Text(text, ColorOfJewelLine(part, isFirst), TextAlign.MiddleCentre, bold: isFirst));
            y += line;
        }

        // The 30 dp are three gaps of 10: left, between the buttons and right. A width of 330 dp
        // leaves 150 dp for each.
        float half = (width - 30 * dp) / 2, row = area.Bottom - button - 8 * dp;
        var style = Gui.Skin.Button with { Size = text, Bold = true };
        var color = Gui.Color;
        Gui.Color = new(0.6f, 1, 0.6f);
        bool agrees = Gui.Button(new(area.X + 10 * dp, row, half, button), "Aplicar", style);
        Gui.Color = color;
        bool refuses = Gui.Button(new(area.X + 20 * dp + half, row, half, button), "Cancelar", style);
        if (agrees)
            ConfirmJewel();
        else if (refuses)
            CancelJewelPick();
    }

    /// <summary>
    /// Colours go by how a line begins, so these prefixes must match the wording in
    /// JewelConfirmText, or the line turns white.
    /// </summary>
    static Color ColorOfJewelLine(ReadOnlySpan<char> line, bool isFirst)
    {
        if (isFirst)
            return ItemWindows.Title;
        if (line.StartsWith("Si falla"))
            return new(1, 0.45f, 0.4f);
        return line.StartsWith("Éxito") ? new(0.55f, 1, 0.6f) : Color.White;
    }
}
