using System.Globalization;
using System.Numerics;
using System.Text;

namespace Orvane.Engine;

/// <summary>What decides how a text is laid out, besides its letters. A width of 0 is none: the text isn't wrapped.</summary>
readonly record struct TextShape(float Size, bool Bold, bool Markup, float Width);

/// <summary>
/// A text whose letters have found their places, in the units of the caller. It is made once and kept as long as somebody
/// draws it; then its memory serves another text.
/// </summary>
sealed class ShapedText
{
    /// <summary>A letter that can be seen, on its line. Without a colour of its own (0) it has that of the style.</summary>
    internal record struct Letter(float X, Glyph Glyph, float Size, uint Color);

    internal record struct Line(int FirstLetter, float Width, float BaseLine);

    // Widths are sums of fractions: a text must fit into the width that was measured for it.
    const float TOLERANCE = 0.01f;

    static readonly Stack<(char Tag, float Size, bool Bold, uint Color)> tags = [];

    char[] characters = new char[32];
    Letter[] letters = new Letter[32];
    Line[] lines = new Line[1];
    int length, letterCount, lineCount;

    // The line under way: where the last word began on it.
    float x, inkEnd, wordStart, inkBeforeWord;
    int firstWordLetter;
    float largest;

    internal TextShape Shape { get; private set; }
    internal int Hash { get; private set; }

    /// <summary>Neighbours in the pool's lists.</summary>
    internal ShapedText? NextInBucket, Newer, Older;

    internal int LastUsedFrame;

    internal ReadOnlySpan<char> Text => characters.AsSpan(0, length);
    internal ReadOnlySpan<Letter> Letters => letters.AsSpan(0, letterCount);
    internal ReadOnlySpan<Line> Lines => lines.AsSpan(0, lineCount);
    internal Vector2 Size { get; private set; }

    /// <summary>The letters as pictures at the scale in which the text was last drawn.</summary>
    internal PlacedText Placed { get; } = new();

    internal bool Is(int hash, in TextShape shape, ReadOnlySpan<char> text) => Hash == hash && Shape == shape && Text.SequenceEqual(text);

    internal void Set(int hash, in TextShape shape, ReadOnlySpan<char> text)
    {
        (Hash, Shape, length) = (hash, shape, text.Length);
        if (characters.Length < length)
            characters = new char[BitOperations.RoundUpToPowerOf2((uint)length)];
        text.CopyTo(characters);
        Placed.Forget();
        LayOut();
    }

    void LayOut()
    {
        letterCount = lineCount = 0;
        Size = default;
        tags.Clear();
        BeginLine(0);

        float size = Shape.Size;
        bool bold = Shape.Bold;
        uint color = 0;
        var text = Text;
        for (int i = 0; i < text.Length;)
        {
            if (Shape.Markup && text[i] == '<' && TryReadTag(text[i..], ref size, ref bold, ref color, out int tagLength))
            {
                i += tagLength;
                continue;
            }
            Rune.DecodeFromUtf16(text[i..], out var rune, out int used);
            i += used;
            if (rune.Value == '\n')
            {
                EndLine(inkEnd, letterCount);
                BeginLine(letterCount);
                continue;
            }
            Place(rune.Value, size, bold, color);
        }
        EndLine(inkEnd, letterCount);
    }

    void Place(int letter, float size, bool bold, uint color)
    {
        if (letter == '\t')
            letter = ' ';
        var glyph = Fonts.Find(letter, bold);
        float width = glyph.Advance * size;
        if (letter == ' ')
        {
            x += width;
            (wordStart, inkBeforeWord, firstWordLetter) = (x, inkEnd, letterCount);
            return;
        }
        if (glyph == default)
            return;

        if (Shape.Width > 0 && x + width > Shape.Width + TOLERANCE)
        {
            // The word goes on to the next line; one that fills a whole line is cut.
            if (wordStart > 0)
                MoveWord();
            if (x + width > Shape.Width + TOLERANCE && x > 0)
            {
                EndLine(inkEnd, letterCount);
                BeginLine(letterCount);
            }
        }
        if (letterCount == letters.Length)
            Array.Resize(ref letters, letterCount * 2);
        letters[letterCount++] = new(x, glyph, size, color);
        x += width;
        inkEnd = x;
        largest = MathF.Max(largest, size);
    }

    void MoveWord()
    {
        float start = wordStart, end = x;
        int first = firstWordLetter;
        EndLine(inkBeforeWord, first);
        BeginLine(first);
        for (int i = first; i < letterCount; i++)
        {
            letters[i].X -= start;
            largest = MathF.Max(largest, letters[i].Size);
        }
        x = inkEnd = end - start;
    }

    void BeginLine(int firstLetter)
    {
        if (lineCount == lines.Length)
            Array.Resize(ref lines, lineCount * 2);
        lines[lineCount] = new() { FirstLetter = firstLetter };
        (x, inkEnd, wordStart, inkBeforeWord, firstWordLetter, largest) = (0, 0, 0, 0, firstLetter, 0);
    }

    void EndLine(float width, int end)
    {
        ref var line = ref lines[lineCount++];
        float size = line.FirstLetter == end || !Shape.Markup ? Shape.Size : largest;
        line = line with { Width = width, BaseLine = Size.Y + Fonts.ASCENT * size };
        Size = new(MathF.Max(Size.X, width), Size.Y + Fonts.LineHeight(size));
    }

    /// <summary>Only well-formed tags count; all else stays text.</summary>
    static bool TryReadTag(ReadOnlySpan<char> text, ref float size, ref bool bold, ref uint color, out int length)
    {
        int end = text.IndexOf('>');
        length = end + 1;
        if (end < 2)
            return false;
        var tag = text[1..end];
        if (tag[0] == '/')
        {
            if (tags.Count == 0 || tag[1..] is not ("b" or "size" or "color") || tags.Peek().Tag != tag[1])
                return false;
            (_, size, bold, color) = tags.Pop();
            return true;
        }

        var before = (tag[0], size, bold, color);
        if (tag is "b")
            bold = true;
        else if (tag.StartsWith("size=") && int.TryParse(tag[5..], NumberStyles.None, CultureInfo.InvariantCulture, out int wanted))
            size = Math.Clamp(wanted, GuiStyle.SMALLEST, GuiStyle.LARGEST);
        else if (tag.StartsWith("color=#") && tag.Length == 13 && uint.TryParse(tag[7..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint rgb))
            color = 0xFF000000 | (rgb & 0xFF) << 16 | (rgb & 0xFF00) | rgb >> 16;
        else
            return false;
        tags.Push(before);
        return true;
    }
}
