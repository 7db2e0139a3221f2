using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A letter in the font that has it. The advance is measured in sizes of the text.</summary>
readonly record struct Glyph(byte Font, ushort Number, float Advance);

/// <summary>
/// The fonts that come with the program. What the text font lacks is taken from the next one of the chain, so that texts
/// look and measure the same on every machine.
/// </summary>
static class Fonts
{
    /// <summary>From a line's top to its base line, in sizes of the text.</summary>
    internal const float ASCENT = 0.905f;

    const float LINE = 1.149f, SMALL_LETTER = 0.528f;

    // Regular and bold text, then what stands in for both.
    static readonly string[] files = ["LiberationSans-Regular.ttf", "LiberationSans-Bold.ttf", "DejaVuSans.ttf", "NotoSansSymbols2-few.ttf"];

    // At this size, widths are read in thousandths.
    const int RULER = 1000;

    static readonly SKFont?[] rulers = new SKFont?[files.Length];
    static readonly Glyph[][] pages = new Glyph[2 * 256][];
    static readonly Dictionary<int, Glyph> rareGlyphs = [];

    /// <summary>A whole number, so that all lines of a text stand alike.</summary>
    internal static float LineHeight(float size) => MathF.Round(size * LINE);

    /// <summary>How much higher or lower glyphs must be so that small letters end on a whole pixel, which keeps their edges sharp.</summary>
    internal static float FitToPixels(float size) => MathF.Max(1, MathF.Round(size * SMALL_LETTER + 0.2f)) / (size * SMALL_LETTER);

    internal static Glyph Find(int letter, bool bold)
    {
        if (letter > 0xFFFF)
            return FindRare(letter, bold);
        int page = (letter >> 8) + (bold ? 256 : 0);
        return (pages[page] ?? LoadPage(page))[letter & 255];
    }

    internal static SKTypeface FaceOf(int font) => RulerOf(font).Typeface;

    static Glyph FindRare(int letter, bool bold)
    {
        int key = bold ? -letter : letter;
        if (!rareGlyphs.TryGetValue(key, out var glyph))
            rareGlyphs.Add(key, glyph = Load(letter, bold));
        return glyph;
    }

    static Glyph[] LoadPage(int page)
    {
        var glyphs = new Glyph[256];
        for (int i = 0; i < glyphs.Length; i++)
            glyphs[i] = Load((page & 255) << 8 | i, page >= 256);
        return pages[page] = glyphs;
    }

    static Glyph Load(int letter, bool bold)
    {
        if (IsInvisible(letter))
            return default;
        // What no font has shows the empty frame of the text font.
        int text = bold ? 1 : 0, font = text;
        for (int other = 2; other < files.Length && !RulerOf(font).ContainsGlyph(letter); other++)
            font = RulerOf(other).ContainsGlyph(letter) ? other : text;
        var ruler = RulerOf(font);
        ushort number = ruler.GetGlyph(letter);
        return new((byte)font, number, ruler.MeasureText([number]) / RULER);
    }

    /// <summary>Control characters and marks that only steer how neighbours look.</summary>
    static bool IsInvisible(int letter) =>
        letter is < ' ' or >= 0x7F and < 0xA0 or 0xAD or >= 0x200B and <= 0x200F or >= 0x2028 and <= 0x202E or >= 0xFE00 and <= 0xFE0F or 0xFEFF;

    static SKFont RulerOf(int font)
    {
        if (rulers[font] is { } ruler)
            return ruler;
        using var stream = typeof(Fonts).Assembly.GetManifestResourceStream("fonts/" + files[font])!;
        return rulers[font] = new(SKTypeface.FromStream(stream), RULER) { LinearMetrics = true, Subpixel = true, Hinting = SKFontHinting.None };
    }
}
