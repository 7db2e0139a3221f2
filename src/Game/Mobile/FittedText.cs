/*
 * Draws a name with a shadow and remembers for each text, width and size how it was made to fit,
 * so that Fit measures only once until Reset clears the list.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Names in little room: made smaller, then wrapped onto two lines, and at last cut.</summary>
static class FittedText
{
    const int SIZES = 4;
    const float SMALLER = 0.9f, LINES = 2.2f;

    // How each name fits.
    static readonly Dictionary<(string Text, float Width, float Size), (string Shown, float Size, bool Wrap)> known = [];

    public static void Draw(Rect area, string text, float size, Color color)
    {
        if (!Gui.Event.IsRepaint || text.Length == 0)
            return;
        // Height and colour are left out, as Fit does not use them.
        var key = (text, area.Width, size);
        if (!known.TryGetValue(key, out var fitted))
            known.Add(key, fitted = Fit(text, area.Width, size));
        var style = Ui.Text(fitted.Size, color, TextAlign.TopCentre, wrap: fitted.Wrap);
        Gui.Label(area.Moved(1.5f, 1.5f), fitted.Shown, style with { TextColor = Color.Black.WithAlpha(0.9f) });
        Gui.Label(area, fitted.Shown, style);
    }

    public static void Reset() => known.Clear();

    internal static (string Shown, float Size, bool Wrap) Fit(string text, float width, float size)
    {
        var style = Ui.Text(MathF.Max(8, size), Color.White);
        // At most three steps: 20 becomes 18, 16.2 and 14.58, and nothing goes below 8.
        for (int i = 1; i < SIZES && style.WidthOf(text) > width; i++)
            style = style with { Size = MathF.Max(8, style.Size * SMALLER) };
        if (style.WidthOf(text) <= width)
            return (text, style.Size, false);
        // Leaves 0.2 of a line beyond two before the text is cut instead.
        if ((style with { Wrap = true }).HeightOf(text, width) <= LINES * style.HeightOf("X", width))
            return (text, style.Size, true);
        int length = text.Length;
        // Keeps three characters even if they are too wide.
        while (length > 3 && style.WidthOf(text[..length] + "…") > width)
            length--;
        return (text[..length] + "…", style.Size, false);
    }
}
