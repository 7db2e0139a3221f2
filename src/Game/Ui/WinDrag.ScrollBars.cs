/*
 * Scrolls a window taller than the screen by changing its stored offset, so the whole window moves
 * and not its content. VScroll lays the bar out afresh on each call, then lets a press take it or
 * carries on a hold. DrawVScroll paints the areas that VScroll left in bars, so it shows nothing
 * unless the same id was laid out in this frame or the one before. All windows share one hold:
 * barActive names its owner, barPart and barGrab say how it was taken.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    /// <summary>
    /// They start at 1 because DrawVScroll uses 0 for a bar that nobody holds.
    /// </summary>
    const int PART_UP = 1, PART_DOWN = 2, PART_THUMB = 3;

    static readonly Dictionary<string, BarState> bars = [];
    static string? barActive;
    static int barPart;
    /// <summary>
    /// Distance from the thumb's top to the pointer, kept through the hold so that the thumb
    /// doesn't jump.
    /// </summary>
    static float barGrab;

    /// <summary>The scroll bar of a window that is taller than the screen, in its own units.</summary>
    sealed class BarState
    {
        /// <summary>
        /// A press counts anywhere in zone; the others are narrower, for drawing and for telling
        /// the parts apart by height.
        /// </summary>
        internal Rect zone, track, up, down, thumb, vis;
        internal int frame;
        internal int movedFrame;
        internal bool show;
    }

    /// <summary>A scroll bar is held.</summary>
    public static bool BarDragging => barActive is not null;

    /// <summary>Lays out and operates the scroll bar, which moves the whole window up and down.</summary>
    public static void VScroll(string id, Rect win, float sw, float sh, float sideMargin)
    {
        if (!bars.TryGetValue(id, out var bar))
            bars.Add(id, bar = new());

        // An owner that has stopped calling gets no release here, so any window's call drops its
        // hold after more than 2 frames. The lookup finds an entry: a bar is in bars before it can
        // be held.
        if (barActive is not null && Clock.Frame - bars[barActive].frame > 2)
            barActive = null;

        bar.frame = Clock.Frame;
        bar.show = win.Height > sh + 1;
        if (!bar.show)
        {
            if (barActive == id)
                barActive = null;
            return;
        }

        LayOut(bar, win, sw, sh, sideMargin);
        // The zone may lie beside the window, outside the area that Place registers.
        Register(bar.zone);

        var e = Gui.Event;
        if (barActive is null && e.Kind == GuiEventKind.Press && bar.zone.Contains(e.Position))
            PressBar(id, bar);
        else if (barActive == id)
            HoldBar(id, bar, win, sh);
    }

    public static void DrawVScroll(string id)
    {
        if (!Gui.Event.IsRepaint || !bars.TryGetValue(id, out var bar) || !bar.show || Clock.Frame - bar.frame > 1)
            return;

        float unit = Dp / GuiScale, edge = MathF.Max(1, 1.2f * unit), thickness = MathF.Max(2, 2.4f * unit);
        int held = barActive == id ? barPart : 0;
        var gold = new Color(0.85f, 0.65f, 0.25f, 0.9f);

        Gui.Fill(bar.vis, new(0.04f, 0.03f, 0.02f, 0.62f));
        Gui.Fill(bar.vis with { Width = edge }, gold);
        Gui.Fill(bar.vis with { X = bar.vis.Right - edge, Width = edge }, gold);
        Gui.Fill(bar.track, new(0.12f, 0.1f, 0.07f, 0.9f));
        Gui.Fill(new(bar.thumb.X + unit, bar.thumb.Y, MathF.Max(2, bar.thumb.Width - 2 * unit), bar.thumb.Height),
            held == PART_THUMB ? new(1, 0.85f, 0.35f, 0.95f) : new(0.75f, 0.58f, 0.22f, 0.9f));

        // Twice as high as their areas, so that both arrowheads sit next to the track.
        Chevron(bar.up with { Height = 1.9f * bar.up.Height }, true, thickness, ArrowColor(held, PART_UP));
        Chevron(bar.down with { Y = bar.down.Y - 0.9f * bar.down.Height, Height = 1.9f * bar.down.Height }, false, thickness, ArrowColor(held, PART_DOWN));
    }

    /// <summary>An arrowhead in the middle of the rectangle.</summary>
    public static void Chevron(Rect r, bool up, float thick, Color c)
    {
        float rise = 0.16f * r.Height * (up ? 1 : -1), reach = 0.32f * r.Width;
        var tip = r.Centre - new Vector2(0, rise);
        Seg(r.Centre + new Vector2(-reach, rise), tip, thick, c);
        Seg(tip, r.Centre + new Vector2(reach, rise), thick, c);
    }

    /// <summary>A straight line of some thickness.</summary>
    public static void Seg(Vector2 p0, Vector2 p1, float thick, Color c)
    {
        if (!Gui.Event.IsRepaint)
            return;
        // Put back at the end, so that the turn affects this one fill only.
        var matrix = Gui.Matrix;
        var middle = (p0 + p1) / 2;
        float length = Vector2.Distance(p0, p1);
        Gui.Turn(MathF.Atan2(p1.Y - p0.Y, p1.X - p0.X) * Maths.RadiansToDegrees, new(middle.X, middle.Y));
        Gui.Fill(new(middle.X - length / 2, middle.Y - thick / 2, length, thick), c);
        Gui.Matrix = matrix;
    }

    /// <summary>
    /// While one arrow is held the other turns fully opaque too; otherwise both stay at 0.9.
    /// </summary>
    static Color ArrowColor(int held, int part) =>
        held == part ? Color.White : new(1, 0.9f, 0.55f, held is PART_UP or PART_DOWN ? 1 : 0.9f);

    static void LayOut(BarState bar, Rect win, float sw, float sh, float sideMargin)
    {
        float unit = Dp / GuiScale, width, x;
        // With 31 units free the bar stands beside the window: 2 of gap, 28 of width, 1 left over.
        // Otherwise it lies over the window's right edge, as wide as the side margin allows: a
        // margin of 20 gives 18.
        if (sw - win.Right >= 31 * unit)
        {
            width = 28 * unit;
            x = win.Right + 2 * unit;
        }
        else
        {
            width = Maths.Clamp(sideMargin - 2 * unit, 12 * unit, 28 * unit);
            x = MathF.Min(win.Right, sw) - width - unit;
        }
        x = Maths.Clamp(x, 0, MathF.Max(0, sw - width));

        float arrow = MathF.Min(30 * unit, 0.15f * sh), edge = 6 * unit;
        float visible = MathF.Max(edge, width / 2), visibleX = x + (width - visible) / 2;
        bar.zone = new(x, edge, width, sh - 2 * edge);
        bar.vis = bar.zone with { X = visibleX, Width = visible };
        bar.up = new(visibleX, edge, visible, arrow);
        bar.down = new(visibleX, sh - edge - arrow, visible, arrow);
        bar.track = new(visibleX, arrow + 8 * unit, visible, MathF.Max(10, sh - 2 * arrow - 16 * unit));

        // The thumb's share of the track is the screen's share of the window. With unit 1, sh 600
        // and a window 1000 high, the track starts at 38 and is 524 high, the thumb 314.4. At
        // win.Y -100 place is 100 / 400 = 0.25, so the thumb starts at 90.4.
        float thumb = MathF.Min(bar.track.Height, MathF.Max(34 * unit, bar.track.Height * sh / win.Height));
        float place = Maths.Clamp01(-win.Y / MathF.Max(1, win.Height - sh));
        bar.thumb = bar.track with { Y = bar.track.Y + place * (bar.track.Height - thumb), Height = thumb };
    }

    static void PressBar(string id, BarState bar)
    {
        float y = Gui.Event.Position.Y;
        // Whatever is on neither arrow counts as the thumb, gaps and bare track included. Off the
        // thumb it is grabbed by its middle, which then comes to the pointer.
        barPart = y >= bar.up.Y && y <= bar.up.Bottom ? PART_UP : y >= bar.down.Y && y <= bar.down.Bottom ? PART_DOWN : PART_THUMB;
        barGrab = y >= bar.thumb.Y && y <= bar.thumb.Bottom ? y - bar.thumb.Y : bar.thumb.Height / 2;
        barActive = id;
        // A title drag left armed would add the same pointer movement to this offset.
        CancelStillDrag();
        Gui.Event.Use();
    }

    static void HoldBar(string id, BarState bar, Rect win, float sh)
    {
        var e = Gui.Event;
        // By the raw kind, so that a release hidden by another window still ends the hold. The
        // offset is saved only here, not at each step.
        if (e.RawKind == GuiEventKind.Release)
        {
            barActive = null;
            Save(id);
            UseIf(GuiEventKind.Release);
        }
        else if (e.IsRepaint && bar.movedFrame != Clock.Frame)
        {
            // One step a frame, however many repaints come: an arrow's step is speed times frame
            // time, and a second one would double it.
            bar.movedFrame = Clock.Frame;
            float way;
            if (barPart == PART_THUMB)
            {
                float room = MathF.Max(1, bar.track.Height - bar.thumb.Height);
                // The reverse of the placing in LayOut: thumb position to share of the room, share
                // to the wanted win.Y, less the present one. Place clamps the stored offset at its
                // next call.
                way = -Maths.Clamp01((e.Position.Y - barGrab - bar.track.Y) / room) * (win.Height - sh) - win.Y;
            }
            else
            {
                way = (barPart == PART_UP ? 0.9f : -0.9f) * sh * (float)Clock.UnscaledStep;
            }
            if (way != 0)
                off[id] = Get(id) + new Vector2(0, way);
        }
        else
        {
            UseIf(GuiEventKind.Drag);
        }
    }
}
