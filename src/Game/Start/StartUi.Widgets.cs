/*
 * Draws the panels, buttons, bars, tags and icons of the start screens from the kit's fills,
 * borders, gradients and labels. The widgets keep no state: they are called again for each GUI
 * event, draw on a repaint, and the buttons answer on a release through Hit. Sizes inside them are
 * multiplied by U, while the rectangles come already scaled from the caller.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class StartUi
{
    /// <summary>A panel with gold edges and corners, and a title plate across its top edge when there is a title.</summary>
    public static void Frame(Rect r, string? title)
    {
        if (!Gui.Event.IsRepaint)
            return;
        float u = U;
        Vg(r, new(0.10f, 0.11f, 0.15f, 0.92f), new(0.05f, 0.06f, 0.09f, 0.94f));
        DoubleBorder(r, 0.55f);
        Diamond(new(r.X, r.Y), 6 * u, Gold);
        Diamond(new(r.Right, r.Y), 6 * u, Gold);
        Diamond(new(r.X, r.Bottom), 6 * u, Gold);
        Diamond(new(r.Right, r.Bottom), 6 * u, Gold);
        if (string.IsNullOrEmpty(title))
            return;

        // The plate sits astride the top edge, from 32 units above it to 30 below, so a titled
        // frame needs that room over r.
        var plate = new Rect(r.Centre.X - 190 * u, r.Y - 32 * u, 380 * u, 62 * u);
        Vg(plate, new(0.16f, 0.17f, 0.22f), new(0.05f, 0.06f, 0.09f));
        DoubleBorder(plate, 0.5f);
        Diamond(new(plate.X, plate.Centre.Y), 5 * u, Gold);
        Diamond(new(plate.Right, plate.Centre.Y), 5 * u, Gold);
        Label(plate, title.ToUpperInvariant(), 30, Color.White, TextAlign.MiddleCentre, bold: true, shadow: true);
    }

    /// <summary>
    /// True only for the event in which the button is released inside. A disabled button doesn't
    /// reach Hit, so it leaves the release unused.
    /// </summary>
    public static bool GoldButton(Rect r, string text, float size, bool enabled = true)
    {
        if (Gui.Event.IsRepaint)
        {
            if (!enabled)
                Vg(r, new(0.35f, 0.33f, 0.28f), new(0.25f, 0.24f, 0.21f));
            else if (Pressed(r))
                Vg(r, new(0.72f, 0.54f, 0.20f), new(0.58f, 0.42f, 0.14f));
            else
                Vg(r, new(0.93f, 0.77f, 0.40f), new(0.74f, 0.55f, 0.20f));
            // U can be as low as 0.5; the lower limit of 1 keeps thin lines at a full pixel.
            Border(r, new(0.45f, 0.32f, 0.10f), MathF.Max(1, 2 * U));
            Fill(new(r.X + 2 * U, r.Y + 2 * U, r.Width - 4 * U, MathF.Max(1, U)), new(1, 0.95f, 0.75f, 0.55f));
            Label(r, text, size, enabled ? new(0.17f, 0.11f, 0.03f) : new(0.60f, 0.58f, 0.52f), TextAlign.MiddleCentre, bold: true);
        }
        return enabled && Hit(r);
    }

    /// <summary>
    /// Works as GoldButton does, but a disabled one keeps its normal plate and shows its state by
    /// the dim text alone.
    /// </summary>
    public static bool DarkButton(Rect r, string text, float size, bool enabled = true)
    {
        if (Gui.Event.IsRepaint)
        {
            if (enabled && Pressed(r))
                Vg(r, new(0.20f, 0.21f, 0.26f), new(0.10f, 0.11f, 0.14f));
            else
                Vg(r, new(0.16f, 0.17f, 0.21f), new(0.07f, 0.08f, 0.11f));
            Border(r, new(0.30f, 0.31f, 0.36f), MathF.Max(1, 2 * U));
            Label(r, text, size, enabled ? Txt : Dim.WithAlpha(0.6f), TextAlign.MiddleCentre, bold: true);
        }
        return enabled && Hit(r);
    }

    /// <summary>A progress bar; v from 0 to 1.</summary>
    public static void Bar(Rect r, float v, Color fill)
    {
        Fill(r, new(0.02f, 0.02f, 0.03f, 0.95f));
        Border(r, new(0.30f, 0.30f, 0.34f), MathF.Max(1, U));
        // The fill lies inside a margin of U on each side: v = 0.25 in a bar 202 wide at U = 1
        // gives 50. At 0 just the empty bar remains.
        float width = Maths.Clamp01(v) * (r.Width - 2 * U);
        if (width > 0)
            Vg(new(r.X + U, r.Y + U, width, r.Height - 2 * U), Color.Lerp(fill, Color.White, 0.35f), fill);
    }

    /// <summary>
    /// Both gradient colours and the border are mixed from bg, so one colour sets the whole look.
    /// </summary>
    public static void Tag(Rect r, string text, Color bg)
    {
        Vg(r, Color.Lerp(bg, Color.White, 0.18f), Color.Lerp(bg, Color.Black, 0.35f));
        Border(r, Color.Lerp(bg, Color.Black, 0.6f), MathF.Max(1, 2 * U));
        Label(r, text, 22, Color.White, TextAlign.MiddleCentre, bold: true);
    }

    /// <summary>A lock or a person.</summary>
    public static void Icon(Rect r, bool lockIcon)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var color = new Color(0.80f, 0.82f, 0.88f);
        if (!lockIcon)
        {
            // The group cuts the shoulders at the bottom.
            Gui.BeginGroup(r);
            // Inside the group positions count from the corner of r, hence no r.X or r.Y. In a box
            // of 100 x 100 the shoulders' disc runs from 52 to 132 and is cut at 100.
            Tinted(new(0.31f * r.Width, 0.04f * r.Height, 0.38f * r.Width, 0.38f * r.Width), Circle(), color);
            Tinted(new(0.1f * r.Width, 0.52f * r.Height, 0.8f * r.Width, 0.8f * r.Width), Circle(), color);
            Gui.EndGroup();
            return;
        }

        // The lock is two posts and a bar, then the body, then a dark keyhole over it. The posts
        // end at 0.43 of the height and the body begins at 0.4, so no gap shows between them.
        float middle = r.Centre.X, line = 0.08f * r.Width + U, half = 0.28f * r.Width, top = r.Y + 0.05f * r.Height;
        Fill(new(middle - half, top, line, 0.38f * r.Height), color);
        Fill(new(middle + half - line, top, line, 0.38f * r.Height), color);
        Fill(new(middle - half, top, 2 * half, line), color);
        Fill(new(r.X + 0.1f * r.Width, r.Y + 0.4f * r.Height, 0.8f * r.Width, 0.55f * r.Height), color);
        Fill(new(middle - 0.6f * line, r.Y + 0.55f * r.Height, 1.2f * line, 0.2f * r.Height), new(0.15f, 0.16f, 0.20f));
    }

    /// <summary>
    /// The inner line is inset by 3 U, the thickness of the outer one, so the two lie side by side.
    /// </summary>
    static void DoubleBorder(Rect r, float innerAlpha)
    {
        Border(r, GoldDark, MathF.Max(1, 3 * U));
        Border(r.Inset(3 * U), Gold.WithAlpha(innerAlpha), MathF.Max(1, U));
    }
}
