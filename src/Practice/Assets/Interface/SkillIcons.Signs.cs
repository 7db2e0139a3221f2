/*
 * Draws one skill icon into a cell of WIDE by HIGH, and holds the library of signs that icons
 * choose from. Draw paints the background, then calls Place twice, for the shadow and for the sign
 * itself, and ends with the frame. Place repeats, shifts and turns the sign according to the
 * icon's Count and Turn, then calls the icon's Sign delegate. A sign knows only a canvas whose
 * origin is the middle and one colour, from which Light and Dark derive its other shades. Y grows
 * downwards, so negative values lie at the top.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The signs. Each fills 16 by 22 units around 0, 0.</summary>
static partial class SkillIcons
{
    /// <summary>
    /// Expects the canvas moved to the cell's corner. A null frame gives a plain dark border; a
    /// colour gives a border and a marked corner in that colour.
    /// </summary>
    static void Draw(SKCanvas canvas, SkillIcon icon, SKColor? frame)
    {
        var area = new SKRect(0, 0, WIDE, HIGH);
        canvas.Fill(area, Palette.Mix(icon.Colour, new(18, 18, 28), 0.62f), Palette.Mix(icon.Colour, new(8, 8, 14), 0.9f));
        // The glow fades to nothing at 15 units from the middle. The corners lie about 17 away, so
        // they keep the plain background.
        using (var shader = SKShader.CreateRadialGradient(new(WIDE / 2f, HIGH / 2f), 15, [icon.Colour.WithAlpha(90), icon.Colour.WithAlpha(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader })
            canvas.DrawRect(area, paint);

        // A shadow first, or signs drown in their own colour.
        foreach (var (shift, colour) in new[] { (1f, new SKColor(6, 6, 10)), (0f, icon.Colour) })
        {
            // Each pass starts from the cell's own origin; without Restore the second shift would
            // add to the first. The shadow lands 1 unit right and down of the sign.
            canvas.Save();
            canvas.Translate(WIDE / 2f + shift, HIGH / 2f + shift);
            Place(canvas, icon, colour);
            canvas.Restore();
        }
        // Drawn after the signs, so the border stays whole where a sign reaches the edge.
        canvas.Outline(area, frame ?? SKColors.Black.WithAlpha(150), 1);
        if (frame != null)
            canvas.Polygon(frame.Value, new(0, 0), new(6, 0), new(0, 6));
    }

    /// <summary>One sign, two side by side, or a fan of more.</summary>
    static void Place(SKCanvas canvas, SkillIcon icon, SKColor colour)
    {
        // Delegates compare by method and target, so this recognises the long signs although each
        // conversion may create a new delegate. Long signs are fanned by angle, the others set
        // side by side.
        bool isLong = icon.Sign == Blade || icon.Sign == Arrow || icon.Sign == Spear;
        for (int i = 0; i < icon.Count; i++)
        {
            canvas.Save();
            // Position counted from the middle of the group: 0 for one sign, -0.5 and 0.5 for two,
            // -1, 0 and 1 for three.
            float side = i - (icon.Count - 1) / 2f;
            if (icon.Count > 1 && !isLong)
            {
                // Two signs stand at (-3.5, -4) and (3.5, 4). Three form a triangle at (-5, 5),
                // (0, -5) and (5, 5), where i == 1 is the raised middle one. The shift comes
                // before the scale, so it is not shrunk with the sign.
                canvas.Translate(side * (icon.Count == 2 ? 7 : 5), icon.Count == 2 ? side * 8 : i == 1 ? -5 : 5);
                canvas.Scale(0.6f);
            }
            // After the shift, so that a small sign turns on its own middle and keeps its place.
            // For long signs it comes before the fan, which therefore tilts as a whole: three
            // blades with Turn 45 point to 21, 45 and 69 degrees.
            canvas.RotateDegrees(icon.Turn);
            if (icon.Count > 1 && isLong)
            {
                // Two cross each other, four make a wheel, others spread from their lower ends.
                canvas.RotateDegrees(icon.Count == 4 ? i * 90 : side * (icon.Count == 2 ? 90 : 24), 0, icon.Count is 2 or 4 ? 0 : 9);
                canvas.Scale(0.85f);
            }
            // A sign may leave the canvas turned or moved, since Restore follows at once.
            icon.Sign(canvas, colour);
            canvas.Restore();
        }
    }

    /// <summary>
    /// Nearly black colours get no white. The shadow colour (6, 6, 10) sums to 22, below 60, so
    /// highlights stay dark in the shadow pass; a colour such as (255, 136, 40) sums to 431 and is
    /// lightened.
    /// </summary>
    static SKColor Light(SKColor colour) => Palette.Mix(colour, SKColors.White, colour.Red + colour.Green + colour.Blue < 60 ? 0 : 0.6f);

    static SKColor Dark(SKColor colour) => Palette.Mix(colour, SKColors.Black, 0.45f);

    static void Blade(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(0, -12), new(2.6f, -8), new(2.2f, 4), new(-2.2f, 4), new(-2.6f, -8));
        // Covers the left half only, which gives the blade a ridge along x = 0.
        canvas.Polygon(Light(colour), new(0, -12), new(0, 4), new(-2.2f, 4), new(-2.6f, -8));
        canvas.Line(Dark(colour), 2, new(-4.6f, 5), new(4.6f, 5));
        canvas.Line(Dark(colour), 2, new(0, 6), new(0, 10));
    }

    static void Spear(SKCanvas canvas, SKColor colour)
    {
        // The shaft starts at -4, under the head that ends at -2, so no gap shows where they meet.
        canvas.Line(Dark(colour), 1.6f, new(0, -4), new(0, 12));
        canvas.Polygon(Light(colour), new(0, -13), new(3, -6), new(0, -2), new(-3, -6));
    }

    static void Arrow(SKCanvas canvas, SKColor colour)
    {
        canvas.Line(colour, 1.6f, new(0, -7), new(0, 10));
        canvas.Polygon(Light(colour), new(0, -12), new(3.4f, -5), new(0, -6.6f), new(-3.4f, -5));
        canvas.Line(Light(colour), 1.4f, new(-3, 11), new(0, 8), new(3, 11));
    }

    static void Flame(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(1, -11), new(4, -5), new(6.5f, 0), new(6.5f, 5), new(3.5f, 10), new(-3.5f, 10), new(-6.5f, 5), new(-6, 0), new(-4, -4), new(-2, -1));
        canvas.Polygon(Light(colour), new(0.6f, -2), new(3.4f, 4), new(2, 9), new(-2, 9), new(-3.4f, 4.6f));
    }

    static void Comet(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(Dark(colour), new(8, -11), new(2, 8), new(-6, 2));
        canvas.Polygon(colour, new(5, -8), new(1, 7), new(-5, 2));
        // The disc is drawn over the wide ends of both tails and hides their straight edges.
        canvas.Dot(colour, -2, 5, 5);
        canvas.Dot(Light(colour), -2.6f, 5.4f, 2.8f);
    }

    static void Snow(SKCanvas canvas, SKColor colour)
    {
        // One arm is drawn upwards and the canvas turned by 60 degrees each time; six turns make a
        // full circle and bring it back to where it began.
        for (int i = 0; i < 6; i++)
        {
            canvas.Line(Light(colour), 1.4f, new(0, 0), new(0, -9));
            canvas.Line(colour, 1.2f, new(-2.4f, -8), new(0, -5), new(2.4f, -8));
            canvas.RotateDegrees(60);
        }
    }

    static void Heart(SKCanvas canvas, SKColor colour)
    {
        canvas.Dot(colour, -3.5f, -3, 4.3f);
        canvas.Dot(colour, 3.5f, -3, 4.3f);
        // The upper corners, at 7.4, lie just inside the two discs, which reach about 7.5 at this
        // height, so the outline runs on without a step.
        canvas.Polygon(colour, new(-7.4f, -1.4f), new(7.4f, -1.4f), new(0, 8.5f));
        canvas.Dot(Light(colour), -3.6f, -3.8f, 1.6f);
    }

    static void Star(SKCanvas canvas, SKColor colour)
    {
        Span<SKPoint> points = stackalloc SKPoint[10];
        for (int i = 0; i < points.Length; i++)
        {
            // Ten points, 36 degrees apart, starting straight up at (0, -9). Even ones are tips at
            // 9, odd ones notches at 3.8; the second point is about (2.2, -3.1).
            float angle = i * MathF.PI / 5 - MathF.PI / 2, far = i % 2 == 0 ? 9 : 3.8f;
            points[i] = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far);
        }
        canvas.Polygon(colour, points);
        canvas.Dot(Light(colour), 0, 0, 2.6f);
    }

    static void Bolt(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(3, -12), new(-5, 1), new(-0.6f, 1), new(-3, 12), new(6, -2.6f), new(1, -2.6f), new(5, -12));
        canvas.Line(Light(colour), 1, new(2.6f, -9), new(-2.4f, 0), new(2.6f, -1.4f), new(-0.4f, 5));
    }

    static void Skull(SKCanvas canvas, SKColor colour)
    {
        canvas.Dot(Light(colour), 0, -2, 7);
        canvas.Fill(new(-4, 2, 4, 9), Light(colour), colour, 1);
        // Darkened twice, to stand out from the light bone more than the teeth below do.
        canvas.Dot(Dark(Dark(colour)), -2.8f, -1.6f, 2);
        canvas.Dot(Dark(Dark(colour)), 2.8f, -1.6f, 2);
        canvas.Line(Dark(colour), 1, new(-1.4f, 6), new(-1.4f, 9));
        canvas.Line(Dark(colour), 1, new(1.4f, 6), new(1.4f, 9));
    }

    static void Drop(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(0, -11), new(5.4f, 1), new(-5.4f, 1));
        // At y = 1 the disc is about 5.7 wide to each side, the triangle 5.4, so the triangle's
        // base vanishes inside it.
        canvas.Dot(colour, 0, 3, 6);
        canvas.Dot(Light(colour), -2.2f, 3.4f, 1.8f);
    }

    static void Rock(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-3, -8), new(5, -7), new(8, 1), new(4, 8), new(-5, 7), new(-8, 0));
        canvas.Polygon(Light(colour), new(-3, -8), new(5, -7), new(1, -2), new(-5, 0));
        canvas.Line(Dark(colour), 1, new(1, -2), new(2, 3), new(4, 8));
    }

    static void Crack(SKCanvas canvas, SKColor colour)
    {
        // The inner edges of the two halves run in parallel, 3 units apart, and the gap between
        // them is the crack. Move a corner of one and its partner has to follow.
        canvas.Polygon(colour, new(-8, -3), new(-2, -4), new(-1, 1), new(-4, 4), new(-1, 10), new(-8, 9));
        canvas.Polygon(colour, new(8, -5), new(1, -4), new(2, 1), new(-1, 4), new(2, 10), new(8, 9));
        canvas.Line(Light(colour), 1.4f, new(0, -11), new(2, -7), new(-0.6f, -3));
    }

    static void Shield(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(0, -10), new(7.5f, -7), new(7, 2), new(0, 10), new(-7, 2), new(-7.5f, -7));
        canvas.Polygon(Light(colour), new(0, -7.5f), new(0, 7), new(-5, 1.4f), new(-5.4f, -5.4f));
    }

    static void Thorns(SKCanvas canvas, SKColor colour)
    {
        // Eight spikes at 45 degrees add up to a full turn, so the canvas is upright again
        // afterwards. The light disc comes last and lies over their inner ends.
        for (int i = 0; i < 8; i++)
        {
            canvas.Polygon(colour, new(-2.2f, -4), new(0, -10.5f), new(2.2f, -4));
            canvas.RotateDegrees(45);
        }
        canvas.Dot(Light(colour), 0, 0, 4);
    }

    static void Whirl(SKCanvas canvas, SKColor colour)
    {
        Span<SKPoint> points = stackalloc SKPoint[20];
        for (int i = 0; i < points.Length; i++)
        {
            // A spiral: each point goes 0.75 radians further round and 0.42 further out, from
            // radius 1 to about 9 after a little more than two turns. The factor 1.15 stretches it
            // to suit the tall cell.
            float angle = i * 0.75f, far = 1 + i * 0.42f;
            points[i] = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far * 1.15f);
        }
        canvas.Line(colour, 2.4f, points);
        // The first 13 points only, so the highlight stops at a radius of about 6 and the outer
        // arm keeps the plain colour.
        canvas.Line(Light(colour), 1, points[..13]);
    }

    static void Portal(SKCanvas canvas, SKColor colour)
    {
        // An outlined oval needs a paint of its own. The stroke of 3 spreads 1.5 to both sides, so
        // the ring reaches 7.9 by 11.1.
        using var ring = new SKPaint { Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = 3, IsAntialias = true };
        canvas.DrawOval(0, 0, 6.4f, 9.6f, ring);
        canvas.Dot(Light(colour), 0, 0, 2.4f);
    }

    static void Wave(SKCanvas canvas, SKColor colour)
    {
        // Three arches, 5 units apart; each is 1 unit shorter at both ends than the one above, and
        // the top one is light.
        for (int i = 0; i < 3; i++)
            canvas.Line(i == 0 ? Light(colour) : colour, 2.2f, new(-6.5f + i, -3 + i * 5), new(-3, -6.5f + i * 5), new(3, -6.5f + i * 5), new(6.5f - i, -3 + i * 5));
    }

    static void Beam(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-2, -12), new(2, -12), new(6, 10), new(-6, 10));
        canvas.Polygon(Light(colour), new(-0.8f, -12), new(0.8f, -12), new(2.4f, 10), new(-2.4f, 10));
    }

    static void Crescent(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-2, -10), new(4, -7.5f), new(7, -1), new(5.6f, 5.6f), new(-1, 10), new(2, 4), new(2.4f, -2));
        canvas.Line(Light(colour), 1.2f, new(3.6f, -6), new(5.6f, -1), new(4.4f, 4.4f));
    }

    static void Eye(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(Light(colour), new(-8, 0), new(-3, -5), new(3, -5), new(8, 0), new(3, 5), new(-3, 5));
        canvas.Dot(colour, 0, 0, 4);
        canvas.Dot(Dark(Dark(colour)), 0, 0, 2);
    }

    static void Book(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-8, -6), new(0, -4), new(8, -6), new(8, 7), new(0, 9), new(-8, 7));
        // The pages start higher than the cover, at -7.4 against -6, and leave 1 unit free in the
        // middle for the spine.
        canvas.Polygon(Light(colour), new(-6.6f, -7.4f), new(-0.5f, -5), new(-0.5f, 6), new(-6.6f, 4.6f));
        canvas.Polygon(Light(colour), new(6.6f, -7.4f), new(0.5f, -5), new(0.5f, 6), new(6.6f, 4.6f));
    }

    static void Horn(SKCanvas canvas, SKColor colour)
    {
        // The tube is made of separate lines, as each piece is thicker than the last: 2, 3.4, then
        // 5, before the bell.
        canvas.Line(colour, 2, new(-8, 4), new(-4, 7));
        canvas.Line(colour, 3.4f, new(-4, 7), new(1, 5.6f));
        canvas.Line(colour, 5, new(1, 5), new(3.6f, 0));
        canvas.Polygon(colour, new(0.6f, 1), new(6.4f, 2), new(9, -8), new(-2, -7));
        canvas.Line(Light(colour), 2, new(-2, -7.4f), new(9, -8.4f));
    }

    static void Paw(SKCanvas canvas, SKColor colour)
    {
        canvas.Fill(new(-5, 0, 5, 9), Light(colour), colour, 4.4f);
        foreach (var (x, y) in new[] { (-6f, -1.6f), (-2.4f, -5.6f), (2.4f, -5.6f), (6, -1.6f) })
            canvas.Dot(colour, x, y, 2.3f);
    }

    static void Claw(SKCanvas canvas, SKColor colour)
    {
        // Three slanted cuts with their middles at -5, 0 and 5; the middle one is light.
        for (int i = -1; i <= 1; i++)
            canvas.Polygon(i == 0 ? Light(colour) : colour, new(i * 5 + 3, -10), new(i * 5 + 1.6f, 2), new(i * 5 - 2.6f, 10), new(i * 5 - 1, 0));
    }

    /// <summary>A horse's iron.</summary>
    static void Hoof(SKCanvas canvas, SKColor colour)
    {
        // One open line, with its gap at the bottom. The dark nails come after it, or the band
        // would cover them.
        canvas.Line(Light(colour), 3.6f, new(-4, 8), new(-6.4f, 1), new(-4.4f, -6), new(0, -8.4f), new(4.4f, -6), new(6.4f, 1), new(4, 8));
        canvas.Dot(Dark(colour), -5.8f, 0, 0.9f);
        canvas.Dot(Dark(colour), 5.8f, 0, 0.9f);
        canvas.Dot(Dark(colour), 0, -8, 0.9f);
    }

    static void Fist(SKCanvas canvas, SKColor colour)
    {
        canvas.Fill(new(-7, -4, 7, 5), Light(colour), colour, 2.4f);
        // Fingers are 3.2 wide and start every 3.6, so the last one ends at 7, flush with the
        // palm, and 0.4 stays between them.
        for (int finger = 0; finger < 4; finger++)
            canvas.Fill(new(-7 + finger * 3.6f, -7, -3.8f + finger * 3.6f, 1), Light(colour), colour, 1.5f);
        canvas.Fill(new(-4, 4, 5, 10), colour, Dark(colour), 1);
        canvas.Line(Dark(colour), 1.4f, new(-6, 2.4f), new(0, 3.2f));
    }

    static void Foot(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-6, -10), new(0, -10), new(1, 1), new(8, 4), new(8, 8.6f), new(-6, 8.6f));
        canvas.Line(Light(colour), 1.4f, new(-4, -8), new(-3.4f, 4), new(6, 6.4f));
    }

    static void Wing(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-7, 5), new(-5, -6), new(3, -10), new(8, -9), new(6, -4), new(7, 0), new(3, 2), new(3, 6), new(-1, 6), new(-3, 10));
        canvas.Line(Light(colour), 1.3f, new(-5, 4), new(-3.6f, -4.6f), new(5, -8));
    }
}
