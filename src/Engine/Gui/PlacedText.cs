namespace Orvane.Engine;

/// <summary>The letters of a text as pictures from the shared pages, in pixels from the start of their line.</summary>
sealed class PlacedText
{
    internal record struct Piece(GuiPainterPage Page, float X, float Y, float Width, float Height, float U, float V, float EndU, float EndV, uint Color);

    Piece[] pieces = new Piece[32];
    int count, clears;
    float scale = -1;

    /// <summary>Where the pieces of each line end.</summary>
    int[] lineEnds = new int[1];

    internal ReadOnlySpan<Piece> OfLine(int line) => pieces.AsSpan(..lineEnds[line])[(line == 0 ? 0 : lineEnds[line - 1])..];

    internal void Forget() => scale = -1;

    /// <summary>Finds the pictures for a scale, unless they are known.</summary>
    internal void Prepare(ShapedText text, float wanted)
    {
        if (scale == wanted && clears == GuiPages.Clears)
            return;
        var letters = text.Letters;
        var lines = text.Lines;
        if (pieces.Length < letters.Length)
            pieces = new Piece[letters.Length * 2];
        if (lineEnds.Length < lines.Length)
            lineEnds = new int[lines.Length * 2];
        do
        {
            // A page that is cleared meanwhile may have held the first letters.
            clears = GuiPages.Clears;
            count = 0;
            for (int line = 0; line < lines.Length; line++)
            {
                int end = line + 1 < lines.Length ? lines[line + 1].FirstLetter : letters.Length;
                for (int i = lines[line].FirstLetter; i < end; i++)
                    Add(letters[i], wanted);
                lineEnds[line] = count;
            }
        }
        while (clears != GuiPages.Clears);
        scale = wanted;
    }

    void Add(in ShapedText.Letter letter, float scale)
    {
        float x = letter.X * scale;
        var picture = GlyphPictures.Find(letter.Glyph, letter.Size * scale, ref x, outlined: false);
        if (picture.Page is not null)
            pieces[count++] = new(picture.Page, x + picture.Left, picture.Top, picture.Width, picture.Height, picture.U, picture.V, picture.EndU, picture.EndV, letter.Color);
    }
}
