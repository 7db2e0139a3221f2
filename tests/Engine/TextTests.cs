/*
 * Checks how text is broken into lines, measured and marked up. GuiText.Find shapes a text for a
 * style and a width into letters and lines, GuiStyle gives its measures, and Fonts.Find names the
 * glyph of a character. The three shared styles differ in wrapping and markup, and tests vary
 * copies of them. Spaces produce no letters, which is why expected texts and counts leave them
 * out.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class TextTests
{
    static readonly GuiStyle plain = new(), wrapped = new() { Wrap = true }, marked = new() { Markup = true };

    /// <summary>
    /// Shaped letters carry glyphs and not characters, so each is turned back into the first
    /// character of the text with the same glyph. The text "uno dos" therefore reads "unodos".
    /// </summary>
    static string[] LinesOf(string text, float width, in GuiStyle style)
    {
        var shaped = GuiText.Find(text, style, width);
        var lines = new string[shaped.Lines.Length];
        for (int i = 0; i < lines.Length; i++)
        {
            // A line ends where the next begins, and the last one ends with the letters. In
            // "a\n\nb" the middle line starts and ends at letter 1, which gives the empty piece of
            // "a||b".
            int end = i + 1 < lines.Length ? shaped.Lines[i + 1].FirstLetter : shaped.Letters.Length;
            lines[i] = string.Concat(shaped.Letters[shaped.Lines[i].FirstLetter..end].ToArray().Select(letter => text.First(c => Fonts.Find(c, false) == letter.Glyph)));
        }
        return lines;
    }

    [Theory]
    [InlineData("uno dos tres", "uno dos", "unodos|tres")]
    [InlineData("uno dos tres", "dosd", "uno|dos|tres")]
    [InlineData("uno   dos", "uno", "uno|dos")]
    [InlineData("no interminable", "termi", "no|inter|mina|ble")]
    [InlineData("a\n\nb", "wwww", "a||b")]
    [InlineData("", "wwww", "")]
    public void Lines_break_at_words_and_long_words_are_cut(string text, string widest, string lines)
    {
        // The width is measured from a sample word, so the cases don't depend on the pixels of the
        // font.
        float width = wrapped.WidthOf(widest);
        Assert.Equal(lines, string.Join('|', LinesOf(text, width, wrapped)));
        // Splitting an empty string gives one piece, so an empty text must be one line high.
        Assert.Equal(lines.Split('|').Length * wrapped.HeightOf("x", width), wrapped.HeightOf(text, width));
    }

    [Fact]
    public void Lines_are_measured_without_surprises()
    {
        foreach (int size in Enumerable.Range(6, 75))
        {
            var style = plain with { Size = size, Padding = new(3, 2, 1, 4) };
            // The padding adds 2 + 4 = 6 to the height and 3 + 1 = 4 to the width. It is taken off
            // here so that seven lines can be compared with seven times one.
            float one = style.HeightOf("x", 0) - 6;
            Assert.Equal(one * 7 + 6, style.HeightOf("a\nb\nc\nd\ne\nf\ng", 0));
            // The second argument limits the measuring to the first three letters, "Año".
            Assert.Equal(style.WidthOf("Año"), style.WidthOf("Año nuevo", 3));
            Assert.Equal(style.WidthOf("más ancho") + 4, style.SizeOf("corto\nmás ancho").X);
            // What was measured fits.
            Assert.Equal(one + 6, (style with { Wrap = true }).HeightOf("más ancho", style.SizeOf("más ancho").X));
        }
    }

    [Fact]
    public void Every_sign_of_the_game_has_its_picture()
    {
        foreach (bool bold in new[] { false, true })
        {
            foreach (char letter in "ÁÉÍÓÚÜÑáéíóúüñçÇ…•–—→★×·▶◀▾✓✔✘●ºª¡¿«»€")
                Assert.True(Fonts.Find(letter, bold) is { Number: > 0, Advance: > 0.1f }, letter.ToString());
        }
    }

    [Theory]
    [InlineData("<b>a</b>", "a")]
    [InlineData("<size=20>a</size><color=#ff8000>b</color>", "ab")]
    [InlineData("<b>a</size></b>", "a</size>")]
    [InlineData("a < b > c", "a < b > c")]
    [InlineData("<color=red>a</color>", "<color=red>a</color>")]
    [InlineData("<size=999999999999>a", "<size=999999999999>a")]
    [InlineData("<b", "<b")]
    public void Only_whole_tags_count(string text, string shown)
    {
        // In "<b>a</size></b>" the closing size tag has no partner and stays as text, so 8 letters
        // are left. Without markup all 15 characters count.
        Assert.Equal(shown.Replace(" ", "").Length, GuiText.Find(text, marked, 0).Letters.Length);
        Assert.Equal(text.Replace(" ", "").Length, GuiText.Find(text, plain, 0).Letters.Length);
    }

    [Fact]
    public void Tags_change_size_weight_and_colour()
    {
        var letters = GuiText.Find("a<size=26><color=#ff8001><b>a</b></color></size>a", marked, 0).Letters.ToArray();
        // The colour is stored with alpha in the highest byte and red in the lowest, so #ff8001
        // becomes 0xFF0180FF. Letters without a colour tag carry 0.
        Assert.Equal([(13, 0u), (26, 0xFF0180FF), (13, 0u)], letters.Select(letter => ((int)letter.Size, letter.Color)));
        Assert.Equal(Fonts.Find('a', true), letters[1].Glyph);
        // The largest letter sets the height of the line, also when a smaller one comes first.
        Assert.Equal(marked.HeightOf("<size=26>a", 0), marked.HeightOf("a<size=26>a", 0));
    }

    [Fact]
    public void Texts_that_change_every_frame_allocate_nothing()
    {
        Span<char> text = stackalloc char[32];
        long before = 0;
        for (int frame = 0; frame < 400; frame++)
        {
            // The first 200 frames let caches and buffers grow to their size; the 200 after them
            // must not allocate a byte on this thread.
            if (frame == 200)
            {
                // A collection in between, for the rubbish of earlier tests, would count as memory.
                GC.Collect();
                before = GC.GetAllocatedBytesForCurrentThread();
            }
            GuiText.BeginFrame();
            for (int i = 0; i < 20; i++)
            {
                // Formatting into the stack buffer creates no string, which would count against
                // the text code.
                text.TryWrite($"{frame} veces {i}", out int length);
                GuiText.Find(text[..length], plain, 0);
            }
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
