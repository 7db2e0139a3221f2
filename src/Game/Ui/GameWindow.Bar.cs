/*
 * Gives a window higher than the screen a side bar with two arrows and a thumb. RunBar lays it out
 * afresh from placed in each event, then a press picks the held part, repaint draws the bar and
 * moves the window, and the release stores the place. heldPart and thumbGrab carry the grip from
 * one event to the next.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// A window that is higher than the screen has a bar at its side, which moves the whole window up and down.
partial class GameWindow
{
    enum BarPart { None, Up, Down, Thumb }

    /// <summary>The bar in pixels: the column that fingers hit, and what is drawn in it.</summary>
    readonly record struct Bar(Rect Column, Rect Strip, Rect Up, Rect Down, Rect Track, Rect Thumb);

    BarPart heldPart;
    /// <summary>
    /// Pixels from the thumb's top to the pointer, set on the press.
    /// </summary>
    float thumbGrab;

    /// <summary>
    /// One pixel of tolerance, so that a rounding difference does not bring up the bar.
    /// </summary>
    bool IsTall => placed.Height > Screen.Height + 1;

    void RunBar()
    {
        int id = Gui.ControlId();
        if (!IsTall)
            return;
        using var state = Gui.KeepState();
        // The bar is laid out in screen pixels, as placed and Screen are, so the window's own
        // matrix must not apply; KeepState restores it on leaving.
        Gui.Matrix = Matrix4x4.Identity;
        var bar = LayOutBar();
        Pane.Shield(bar.Column);

        var e = Gui.Event;
        switch (Gui.KindFor(id))
        {
            case GuiEventKind.Press when bar.Column.Contains(e.Position):
                Gui.HotControl = id;
                e.Use();
                GrabBar(bar, e.Position.Y);
                break;
            // Only uses up the event. The movement happens on repaint, so a held arrow goes on
            // while the pointer rests.
            case GuiEventKind.Drag when Gui.HotControl == id:
                e.Use();
                break;
            case GuiEventKind.Release when Gui.HotControl == id:
                Gui.HotControl = 0;
                e.Use();
                StorePlace();
                break;
            case GuiEventKind.Repaint:
                // Lets go of the part once the pointer is no longer held, before the bar is drawn
                // and followed.
                if (Gui.HotControl != id)
                    heldPart = BarPart.None;
                DrawBar(bar);
                FollowBar(bar, e.Position.Y);
                break;
        }
    }

    void GrabBar(in Bar bar, float y)
    {
        // Anything between the arrows counts as the thumb. A press beside it takes half its length
        // as the grip, so its middle jumps to the pointer.
        heldPart = y < bar.Up.Bottom ? BarPart.Up : y >= bar.Down.Y ? BarPart.Down : BarPart.Thumb;
        thumbGrab = y >= bar.Thumb.Y && y < bar.Thumb.Bottom ? y - bar.Thumb.Y : bar.Thumb.Height / 2;
    }

    /// <summary>Once a frame: the thumb stays under the pointer, an arrow moves the window by nine tenths of the screen a second.</summary>
    void FollowBar(in Bar bar, float y)
    {
        if (heldPart == BarPart.None)
            return;
        // Up raises placed.Y, which moves the window down and shows its upper part. On a screen of
        // 1000 a step of 0.02 seconds moves it 18 pixels.
        float top = placed.Y + (heldPart == BarPart.Up ? 0.9f : -0.9f) * Screen.Height * (float)Clock.UnscaledStep;
        // The thumb's place from 0 to 1 maps to a top from 0 to the negative overhang: a window of
        // 1500 on a screen of 1000 ends at -500, with its lower edge on the screen's.
        if (heldPart == BarPart.Thumb)
            top = -Maths.Clamp01((y - thumbGrab - bar.Track.Y) / MathF.Max(1, bar.Track.Height - bar.Thumb.Height)) * (placed.Height - Screen.Height);
        MoveBy(new(0, top - placed.Y));
    }

    /// <summary>Beside the window when there is room, else at its inner edge.</summary>
    Bar LayOutBar()
    {
        const float frame = 13, edge = 6;
        float dp = Ui.ScreenDp, width, x;
        // 31 dp are a gap of 2, the bar's 28 and 1 to spare. Otherwise the bar lies over the
        // window's edge, as wide as the scaled frame allows between 12 and 28 dp.
        if (Screen.Width - placed.Right >= 31 * dp)
        {
            width = 28 * dp;
            x = placed.Right + 2 * dp;
        }
        else
        {
            width = Maths.Clamp(frame * Scale - 2 * dp, 12 * dp, 28 * dp);
            x = MathF.Min(placed.Right, Screen.Width) - width - dp;
        }
        x = MathF.Max(0, x);

        float arrow = MathF.Min(30 * dp, 0.15f * Screen.Height), seen = MathF.Max(edge * dp, width / 2);
        var column = new Rect(x, edge * dp, width, Screen.Height - 2 * edge * dp);
        var strip = column with { X = x + (width - seen) / 2, Width = seen };
        var track = strip with { Y = arrow + 8 * dp, Height = MathF.Max(10, Screen.Height - 2 * arrow - 16 * dp) };
        // The thumb's length is the visible share of the window: a track of 800, a screen of 1000
        // and a window of 1600 give 500. It is kept to at least 34 dp for fingers, but never
        // longer than the track.
        float length = MathF.Min(track.Height, MathF.Max(34 * dp, track.Height * Screen.Height / placed.Height));
        // The inverse of the step in FollowBar: with that window at Y = -300, place is 300 / 600 =
        // 0.5 and the thumb starts 150 below the track's top.
        float place = Maths.Clamp01(-placed.Y / MathF.Max(1, placed.Height - Screen.Height));
        return new(column, strip, strip with { Height = arrow }, strip with { Y = strip.Bottom - arrow, Height = arrow },
            track, track with { Y = track.Y + place * (track.Height - length), Height = length });
    }

    void DrawBar(in Bar bar)
    {
        float dp = Ui.ScreenDp, edge = MathF.Max(1, 1.2f * dp), thick = MathF.Max(2, 2.4f * dp);
        var gold = new Color(0.85f, 0.65f, 0.25f, 0.9f);
        Gui.Fill(bar.Strip, new(0.04f, 0.03f, 0.02f, 0.62f));
        Gui.Fill(bar.Strip with { Width = edge }, gold);
        Gui.Fill(bar.Strip with { X = bar.Strip.Right - edge, Width = edge }, gold);
        Gui.Fill(bar.Track, new(0.12f, 0.1f, 0.07f, 0.9f));
        Gui.Fill(new(bar.Thumb.X + dp, bar.Thumb.Y, MathF.Max(2, bar.Thumb.Width - 2 * dp), bar.Thumb.Height),
            heldPart == BarPart.Thumb ? new(1, 0.85f, 0.35f, 0.95f) : new(0.75f, 0.58f, 0.22f, 0.9f));

        // Twice as high as their areas, so that both arrowheads sit next to the track.
        Ui.Chevron(bar.Up with { Height = 1.9f * bar.Up.Height }, up: true, thick, ArrowColor(BarPart.Up));
        Ui.Chevron(bar.Down with { Y = bar.Down.Y - 0.9f * bar.Down.Height, Height = 1.9f * bar.Down.Height }, up: false, thick, ArrowColor(BarPart.Down));
    }

    Color ArrowColor(BarPart part) => heldPart == part ? Color.White : new(1, 0.9f, 0.55f, 0.9f);
}
