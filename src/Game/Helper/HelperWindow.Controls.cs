using Orvane.Engine;

namespace Orvane;

// What the pages are made of. A press on them may also scroll, so they react to taps.
partial class HelperWindow
{
    const string TICKS = "newui_option_check.tga", DOTS = "MacroUI/MacroUI_OptionButton.tga", SMALL_BUTTON = "newui_btn_empty_small.tga";

    readonly Scroller scroller = new();
    int tappedEvent;

    static GuiStyle Text(float size, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false, bool wrap = false) =>
        Ui.Text(MathF.Max(size, Ui.Pixels(7)), color, align, bold, wrap);

    /// <summary>One line, which shrinks by a third at most where it needs more room.</summary>
    static void Write(Rect area, Caption text, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var style = Text(8.5f, color, align, bold);
        float width = style.WidthOf(text.Text);
        if (width > area.Width)
            style = style with { Size = MathF.Max(Ui.Pixels(6), MathF.Max(0.65f, area.Width / width) * style.Size) };
        Gui.Label(area, text, style);
    }

    static void Write(float x, float y, float room, Caption text) => Write(new(x, y - 1, room, 13), text, Color.White);

    /// <summary>Some areas for fingers overlap: the first one gets the tap.</summary>
    bool IsTapped(Rect area)
    {
        if (tappedEvent == Gui.EventNumber || !scroller.IsTapped(area))
            return false;
        tappedEvent = Gui.EventNumber;
        return true;
    }

    static void Panel(float x, float y, float width, float height) => Classic.Table(new(x, y, width, height), 0.4f);

    /// <summary>Gives the new value. Without a width the whole label can be tapped.</summary>
    bool Check(float x, float y, string label, bool on, float width = 0, string picture = TICKS)
    {
        Classic.State(new(x, y, 15, 15), picture, on ? 0 : 1, 2);
        if (width <= 0)
            width = Text(8.5f, Color.White).WidthOf(label) + 21;
        Write(x + 17, y + 3, width - 18, label);
        return IsTapped(new(x - 2, y - 2, width, 19)) ? !on : on;
    }

    /// <summary>True when it is the one to choose now.</summary>
    bool Choice(float x, float y, string label, bool isChosen, float width) => Check(x, y, label, isChosen, width, DOTS) && !isChosen;

    bool Button(Rect area, string label = "", string picture = SMALL_BUTTON, int states = 3, Rect reach = default)
    {
        if (reach.Width <= 0)
            reach = area;
        Classic.State(area, picture, scroller.IsPressed(reach) ? states - 1 : 0, states);
        Write(area.Inset(2), label, Color.White, TextAlign.MiddleCentre);
        return IsTapped(reach);
    }

    /// <summary>Outside of the pages.</summary>
    static bool PlateButton(Rect area, string label, Color color, Color? border = null)
    {
        bool isClicked = Ui.Clicked(Ui.ForFinger(area, 30));
        DrawPlate(area, label, color, plate, border);
        return isClicked;
    }

    static void DrawPlate(Rect area, string label, Color color, Color back, Color? border = null)
    {
        Gui.Fill(area, back);
        if (border is { } line)
            Flat.Border(area, line, 0);
        Write(area, label, color, TextAlign.MiddleCentre, bold: true);
    }

    /// <summary>A distance in tiles, from 1 to 15.</summary>
    int Range(int value)
    {
        Write(20, 79, 34, L("Rango", "Range"));
        Write(20, 83, 34, "________");
        int shown = Maths.Clamp(value, 0, 15);
        if (shown < 10)
            Classic.Picture(new(29, 92, 15, 19), digits[shown]);
        else
            Gui.Label(new(20, 90, 34, 22), $"{shown}", Text(14, new(1, 0.8f, 0.4f), TextAlign.MiddleCentre, bold: true));
        if (Button(new(56, 78, 16, 15), "", "newui_chainfo_btn_level.tga", 2, new(52, 72, 24, 21)))
            return Math.Min(value + 1, 15);
        if (Button(new(56, 97, 16, 15), "", "MacroUI/MacroUI_RangeMinus.tga", 2, new(52, 94, 24, 21)))
            return Math.Max(value - 1, 1);
        return value;
    }

    static readonly string[] digits = [.. Enumerable.Range(0, 10).Select(digit => $"icon_Rank_{digit}.tga")];
}
