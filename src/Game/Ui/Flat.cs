using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The flat drawing kit of the newer windows: dark blue and gold, without textures.</summary>
static partial class Flat
{
    /// <summary>The height of a window's title bar.</summary>
    const float TITLE = 30;

    public static readonly Color
        Panel   = Hex(0x264270, 0.86f), Head   = Hex(0x101E3A, 0.6f), Card  = Hex(0x0C1830, 0.7f), Dark    = Hex(0x0A1428, 0.6f),
        Gold    = Hex(0xC9A54A, 1),     GoldL  = Hex(0xF2D48A, 1),    GoldT = Hex(0xFFCF6B, 1),    GoldA   = Hex(0xC9A54A, 0.55f),
        White   = Hex(0xEEF3FF, 1),     Soft   = Hex(0xC8D4F0, 1),    Dim   = Hex(0x9FB0D4, 1),    Gray    = Hex(0x7F8AA8, 1),
        Green   = Hex(0x6FE39B, 1),     GreenBg = Hex(0x1F7A44, 1),   Red   = Hex(0xFF7B7B, 1),    RedBg   = Hex(0x8A2424, 1),
        CloseBg = Hex(0x7A1F1F, 1);

    /// <summary>Multiplies the alpha of every fill; set it back to 1 after a dimmed group.</summary>
    public static float Alpha { get; set; } = 1;

    public static Color Hex(int rgb, float a) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, a);

    public static void Fill(Rect r, Color c) => Gui.Fill(r, c.WithAlpha(c.A * Alpha));

    /// <summary>An outline inside the rectangle, at least one pixel thick.</summary>
    public static void Border(Rect r, Color c, float t)
    {
        t = MathF.Max(Ui.Pixels(1), t);
        Fill(r with { Height = t }, c);
        Fill(r with { Y = r.Bottom - t, Height = t }, c);
        Fill(r with { Width = t }, c);
        Fill(r with { X = r.Right - t, Width = t }, c);
    }

    public static void Box(Rect r, Color bg, Color border, float t)
    {
        Fill(r, bg);
        Border(r, border, t);
    }

    /// <summary>The frame of a window with its title.</summary>
    public static void Window(Rect r, Caption title = default)
    {
        Box(r, Panel, Gold, 1);
        Fill(r with { Height = TITLE }, Head);
        Text(new(r.X + 10, r.Y, r.Width - 50, TITLE), title, 13, GoldT, TextAlign.MiddleLeft, bold: true);
    }

    /// <summary>The usual text style, which cuts what is too long.</summary>
    public static GuiStyle Style(float size, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false, bool wrap = false) =>
        Ui.Text(size, color, align, bold, wrap) with { Clip = true };

    public static void Text(Rect r, Caption text, float size, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false, bool wrap = false) =>
        Gui.Label(r, text, Style(size, color, align, bold, wrap));

    /// <summary>The height of a text that is wrapped at a width.</summary>
    public static float HeightOf(ReadOnlySpan<char> text, float size, float width, bool bold = false) =>
        Style(size, White, TextAlign.TopLeft, bold, wrap: true).HeightOf(text, width);

    public static bool Button(Rect r, Caption text, float size, Color back, Color border, Color color, bool bold = true,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        Box(r, back, border, size / 12);
        Text(r, text, size, color, TextAlign.MiddleCentre, bold);
        return Gui.Button(r, line, file);
    }

    /// <summary>The usual button. With a size of 0 the text fits the height.</summary>
    public static bool Button(Rect r, Caption text, float size = 0, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        bool clicked = Ui.Clicked(r, enabled, out bool down, file, line);
        Box(r, down ? Gold : Card, enabled ? Gold : Gray, 1);
        Text(r, text, size <= 0 ? 0.42f * r.Height : size, enabled ? White : Gray, TextAlign.MiddleCentre, bold: true);
        return clicked;
    }

    /// <summary>The badge with a rank.</summary>
    public static void RankBadge(Rect r, Caption rank)
    {
        Box(r, Hex(0x08101F, 0.85f), Gold, 1);
        Text(new(r.X, r.Y + 0.06f * r.Height, r.Width, 0.36f * r.Height), "RANGO", 9, Dim, TextAlign.MiddleCentre);
        Text(new(r.X, r.Y + 0.38f * r.Height, r.Width, 0.58f * r.Height), rank, 15, GoldT, TextAlign.MiddleCentre, true);
    }
}
