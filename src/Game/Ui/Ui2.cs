using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The flat drawing kit of the newer windows: dark blue and gold, without textures.</summary>
static partial class Ui2
{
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

    /// <summary>An outline inside the rectangle, at least one unit thick.</summary>
    public static void Border(Rect r, Color c, float t)
    {
        t = MathF.Max(1, t);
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

    /// <summary>The usual text style; sizes below 7 become 6.</summary>
    public static GuiStyle S(float px, Color c, TextAlign anchor, bool bold, bool wrap)
    {
        int size = Maths.Round(px);
        return Gui.Skin.Label with
        {
            Size = size < 7 ? 6 : size, TextColor = c, Align = anchor, Bold = bold, Wrap = wrap,
            Clip = true, Markup = false, Padding = default, Margin = default,
        };
    }

    public static void Txt(Rect r, string? s, float px, Color c, TextAlign anchor = TextAlign.TopLeft, bool bold = false, bool wrap = false) =>
        Gui.Label(r, s, S(px, c, anchor, bold, wrap));

    /// <summary>The height of a text that is wrapped at a width.</summary>
    public static float H(string? s, float px, float w, bool bold = false) =>
        S(px, White, TextAlign.TopLeft, bold, true).HeightOf(s, w);

    public static bool Btn(Rect r, string? text, float px, Color bg, Color border, Color fg, bool bold = true,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        Box(r, bg, border, px / 12);
        if (!string.IsNullOrEmpty(text))
            Txt(r, text, px, fg, TextAlign.MiddleCentre, bold);
        return Gui.Button(r, line, file);
    }

    /// <summary>The badge with a rank.</summary>
    public static void Rango(Rect r, string? val, float u)
    {
        Box(r, Hex(0x08101F, 0.85f), Gold, u);
        Txt(new(r.X, r.Y + 0.06f * r.Height, r.Width, 0.36f * r.Height), "RANGO", 9 * u, Dim, TextAlign.MiddleCentre);
        Txt(new(r.X, r.Y + 0.38f * r.Height, r.Width, 0.58f * r.Height), val, 15 * u, GoldT, TextAlign.MiddleCentre, true);
    }
}
