/*
 * Turns textured rectangles and lines of shaped text into four-cornered pieces in pixels and hands
 * them to GuiPainter. Paint takes rectangles and PaintText takes writing; both read the present
 * matrix and clip, so these must be set before the call. Where matrix and clip are straight, the
 * work ends in PaintStraight, which cuts by plain arithmetic. Otherwise the corners are
 * transformed singly and PaintPiece cuts them as a polygon. Every piece carries the slot that
 * GuiPainter.SlotOf gives for its texture or page.
 */
using System.Numerics;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>
    /// Recording lets painting code run without graphics, so Paint and PaintText test
    /// Graphics.IsReady again before they reach GuiPainter.
    /// </summary>
    internal static bool IsPainting => Event.Kind == GuiEventKind.Repaint && (Graphics.IsReady || GuiRecord.IsOn);

    /// <summary>
    /// Scales may still be uneven or negative here: PaintStraight copes with both, and PaintText
    /// tests for them itself.
    /// </summary>
    static bool IsStraight => toPixels.M12 == 0 && toPixels.M21 == 0 && Clip.IsRectangle;

    /// <summary>A rectangle of the caller's units; texture coordinates count from its top left to its bottom right corner.</summary>
    static void Paint(Rect area, Texture texture, float left, float top, float right, float bottom, Color color)
    {
        if (!Graphics.IsReady || color.A <= 0)
            return;
        uint slot;
        // Coordinates beyond 0 to 1 repeat the texture: 0 to 3 shows it three times. On a page
        // they would run past the texture's own place, so a repeated one gets its slot directly.
        bool repeats = MathF.Min(left, right) < 0 || MathF.Max(left, right) > 1 || MathF.Min(top, bottom) < 0 || MathF.Max(top, bottom) > 1;
        if (!repeats && GuiPages.Find(texture) is { } place)
        {
            (left, right) = (Maths.Lerp(place.Left, place.Right, left), Maths.Lerp(place.Left, place.Right, right));
            (top, bottom) = (Maths.Lerp(place.Bottom, place.Top, top), Maths.Lerp(place.Bottom, place.Top, bottom));
            slot = GuiPainter.SlotOf(place.Page!);
        }
        else
            slot = GuiPainter.SlotOf(texture, repeats);

        uint rgba = color.ToRgba();
        if (IsStraight)
        {
            PaintStraight(
                area.X * toPixels.M11 + toPixels.M31, area.Y * toPixels.M22 + toPixels.M32, area.Right * toPixels.M11 + toPixels.M31, area.Bottom * toPixels.M22 + toPixels.M32,
                left, top, right, bottom, rgba, slot);
            return;
        }
        // The corners go round the edge in order, which the cutting and the fan in PaintPiece rely
        // on.
        Span<GuiVertex> corners =
        [
            Corner(area.X, area.Y, left, top, rgba, slot), Corner(area.Right, area.Y, right, top, rgba, slot),
            Corner(area.Right, area.Bottom, right, bottom, rgba, slot), Corner(area.X, area.Bottom, left, bottom, rgba, slot),
        ];
        PaintPiece(corners);
    }

    static GuiVertex Corner(float x, float y, float u, float v, uint color, uint slot)
    {
        var place = Vector2.Transform(new(x, y), toPixels);
        return new(place.X, place.Y, u, v, color, slot);
    }

    /// <summary>In pixels; the edges of the texture move along with what the clip cuts off.</summary>
    static void PaintStraight(float x, float y, float endX, float endY, float left, float top, float right, float bottom, uint color, uint slot)
    {
        // A mirroring matrix puts the end before the start. The texture edges are swapped along
        // with the places, so the picture stays mirrored while the tests below can rely on x <=
        // endX.
        if (endX < x)
            (x, endX, left, right) = (endX, x, right, left);
        if (endY < y)
            (y, endY, top, bottom) = (endY, y, bottom, top);
        var clip = Clip;
        if (x < clip.Left || y < clip.Top || endX > clip.Right || endY > clip.Bottom)
        {
            if (x >= clip.Right || y >= clip.Bottom || endX <= clip.Left || endY <= clip.Top || clip.Right <= clip.Left || clip.Bottom <= clip.Top)
                return;
            // Texture per pixel, taken before any edge moves. From 0 to 100 with texture 0 to 1
            // this is 0.01, so a clip beginning at 25 makes left 0.25. For a piece without width
            // the quotient is useless but also unused: it has either returned above or needs no
            // cut at its sides.
            float across = (right - left) / (endX - x), down = (bottom - top) / (endY - y);
            if (endX > clip.Right)
                (right, endX) = (right - (endX - clip.Right) * across, clip.Right);
            if (x < clip.Left)
                (left, x) = (left + (clip.Left - x) * across, clip.Left);
            if (endY > clip.Bottom)
                (bottom, endY) = (bottom - (endY - clip.Bottom) * down, clip.Bottom);
            if (y < clip.Top)
                (top, y) = (top + (clip.Top - y) * down, clip.Top);
        }
        // Room is taken only after the last return, as a piece added earlier would be left with
        // unfilled corners.
        var corners = GuiPainter.Add(1);
        corners[0] = new(x, y, left, top, color, slot);
        corners[1] = new(endX, y, right, top, color, slot);
        corners[2] = new(endX, endY, right, bottom, color, slot);
        corners[3] = new(x, endY, left, bottom, color, slot);
    }

    /// <summary>Any convex piece in pixels, of three or four corners.</summary>
    static void PaintPiece(ReadOnlySpan<GuiVertex> corners)
    {
        // Each cut along a straight edge can add a corner to a convex piece, so the buffer is
        // larger than what comes in.
        Span<GuiVertex> cut = stackalloc GuiVertex[32];
        corners.CopyTo(cut);
        int count = Clip.Cut(cut, corners.Length);
        // A fan around corner 0, two triangles to a piece. Five corners give 0,1,2,3 and 0,3,4,4,
        // where the repeated last corner makes the second triangle empty. With fewer than three
        // corners left nothing is added.
        for (int i = 1; i < count - 1; i += 2)
        {
            var piece = GuiPainter.Add(1);
            (piece[0], piece[1], piece[2], piece[3]) = (cut[0], cut[i], cut[i + 1], cut[Math.Min(i + 2, count - 1)]);
        }
    }

    /// <summary>The lines stand below each other from the top of the rectangle, which is in the caller's units.</summary>
    static void PaintText(Rect area, ShapedText text, TextAlign align, Color color)
    {
        // The row of the alignment gives the share of free height above the text, its column the
        // share of free width to the left: 5 is row 1, column 2, so 0.5 and 1.
        float down = (int)align / 3 * 0.5f, across = (int)align % 3 * 0.5f;
        float top = area.Y + (area.Height - text.Size.Y) * down, left = area.X + (area.Width - text.Size.X) * across;
        // Stands before the tests below, so that text is recorded without graphics and when it is
        // transparent.
        if (GuiRecord.IsOn)
            GuiRecord.Add(text, null, new(left, top, text.Size.X, text.Size.Y), toPixels, Clip);
        if (!Graphics.IsReady || color.A <= 0)
            return;

        // The root of the area's growth is one size for both directions: 2 by 2 gives 2, and 4 by
        // 1 gives 2 as well.
        float scale = MathF.Sqrt(MathF.Abs(toPixels.M11 * toPixels.M22 - toPixels.M12 * toPixels.M21));
        if (scale <= 0)
            return;
        text.Placed.Prepare(text, scale);
        // Letters prepared at this scale fit pixel for pixel only if both axes have it, within a
        // thousandth. Mirrored or uneven axes fail the sum and take the slower way.
        bool straight = IsStraight && MathF.Abs(toPixels.M11 - scale) + MathF.Abs(toPixels.M22 - scale) < scale * 0.001f;
        uint rgba = color.ToRgba();
        for (int i = 0; i < text.Lines.Length; i++)
        {
            var line = text.Lines[i];
            // Each line is aligned by its own width, whereas top comes from the height of the
            // whole text.
            var start = Vector2.Transform(new(area.X + (area.Width - line.Width) * across, top + line.BaseLine), toPixels);
            if (straight)
                PaintLine(text.Placed.OfLine(i), MathF.Round(start.X), MathF.Round(start.Y), rgba, color.A);
            else
                PaintTurnedLine(text.Placed.OfLine(i), start, scale, rgba, color.A);
        }
    }

    static void PaintLine(ReadOnlySpan<PlacedText.Piece> pieces, float x, float y, uint color, float alpha)
    {
        GuiPainterPage? page = null;
        uint slot = 0;
        foreach (ref readonly var piece in pieces)
        {
            // Neighbouring letters often share a page, so the slot is asked for only when the page
            // changes.
            if (piece.Page != page)
                slot = GuiPainter.SlotOf(page = piece.Page);
            float left = x + piece.X, top = y + piece.Y;
            PaintStraight(left, top, left + piece.Width, top + piece.Height, piece.U, piece.V, piece.EndU, piece.EndV, ColorOf(piece, color, alpha), slot);
        }
    }

    static void PaintTurnedLine(ReadOnlySpan<PlacedText.Piece> pieces, Vector2 start, float scale, uint color, float alpha)
    {
        // The pieces are already measured in pixels at this scale, so it is divided out of the
        // axes; otherwise it would count twice.
        Vector2 right = new Vector2(toPixels.M11, toPixels.M12) / scale, down = new Vector2(toPixels.M21, toPixels.M22) / scale;
        // Outside the loop, because stack memory is given back only when the method returns.
        Span<GuiVertex> corners = stackalloc GuiVertex[4];
        foreach (ref readonly var piece in pieces)
        {
            uint slot = GuiPainter.SlotOf(piece.Page), rgba = ColorOf(piece, color, alpha);
            var a = start + right * piece.X + down * piece.Y;
            var (width, height) = (right * piece.Width, down * piece.Height);
            corners[0] = At(a, piece.U, piece.V);
            corners[1] = At(a + width, piece.EndU, piece.V);
            corners[2] = At(a + width + height, piece.EndU, piece.EndV);
            corners[3] = At(a + height, piece.U, piece.EndV);
            PaintPiece(corners);

            GuiVertex At(Vector2 place, float u, float v) => new(place.X, place.Y, u, v, rgba, slot);
        }
    }

    /// <summary>Letters with a colour of their own still fade with the rest.</summary>
    static uint ColorOf(in PlacedText.Piece piece, uint color, float alpha) =>
        piece.Color == 0 ? color : piece.Color & 0xFFFFFF | (uint)(Maths.Clamp01(alpha) * 255 + 0.5f) << 24;
}
