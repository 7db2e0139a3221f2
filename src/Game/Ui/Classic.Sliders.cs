/*
 * Runs the volume slider and the scroll bar of the classic skin. Both leave the pointer to Hold,
 * which keeps Gui.HotControl from press to release, then work out the value from the pointer's
 * position and draw on repaint. The caller owns the value; kept here is only where each scroll
 * thumb was grabbed.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class Classic
{
    // Where the thumb of each scroll bar was taken, by control id.
    static readonly Dictionary<int, float> grab = [];

    /// <summary>The slider of the volumes; gives the new value.</summary>
    public static float Slider(Rect r, float v, float min, float max, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // Larger than the picture, for fingers: a slider 10 high is hit from 6 above to 6 below.
        // Presses beyond the ends are clamped to min or max.
        var area = new Rect(r.X - 6, r.Y - 0.6f * r.Height, r.Width + 12, 2.2f * r.Height);
        if (Hold(area, true, out _, file, line))
            v = min + (max - min) * Maths.Clamp01((Gui.Event.Position.X - r.X) / MathF.Max(1, r.Width));

        if (Gui.Event.IsRepaint)
        {
            Picture(r, "newui_option_volume01.tga");
            float part = Maths.InverseLerp(min, max, v);
            // Picture and rectangle are cut by the same part, so the filled bar is uncovered
            // rather than squeezed.
            if (part > 0)
                Gui.PicturePart(r with { Width = r.Width * part }, Texture("newui_option_volume02.tga"), new(0, 0, part, 1));
        }
        return v;
    }

    /// <summary>A scroll bar over 0 to max; true while it holds the pointer.</summary>
    public static bool ScrollBar(Rect track, ref float scroll, float max, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // The thumb is 30 high, or as high as a shorter track, which leaves a travel of 0 and no
        // scrolling.
        float height = MathF.Min(30, track.Height), travel = MathF.Max(0, track.Height - height);
        float top = track.Y + (max > 0 ? travel * Maths.Clamp01(scroll / max) : 0);

        var area = new Rect(track.X - 6, track.Y, track.Width + 12, track.Height);
        bool isMoving = Hold(area, max > 0, out int id, file, line);
        if (isMoving)
        {
            float y = Gui.Event.Position.Y;
            // Hold has already used the event, so the press is read from RawKind. A press on the
            // thumb keeps its distance to the thumb's top, one elsewhere puts the thumb's middle
            // under the pointer. With a track of 230 from 0, max 400 and scroll 100, the top is at
            // 50: a press at 60 leaves 100, one at 150 gives (150 - 15) / 200 * 400 = 270.
            if (Gui.Event.RawKind == GuiEventKind.Press)
                grab[id] = y >= top && y < top + height ? y - top : height / 2;
            if (travel > 0)
                scroll = Maths.Clamp01((y - grab.GetValueOrDefault(id, height / 2) - track.Y) / travel) * max;
        }

        // Asks HotControl rather than isMoving, which is false on repaint, so the thumb also looks
        // held while the pointer rests.
        bool isHeld = max > 0 && Gui.HotControl == id;
        if (Gui.Event.IsRepaint)
            DrawScrollBar(track, new(track.Centre.X - 7.5f, top, 15, height), isHeld, max > 0);
        return isHeld;
    }

    static void DrawScrollBar(Rect track, Rect thumb, bool isHeld, bool enabled)
    {
        float x = track.Centre.X - 3.5f, width = 7, end = 3;
        Picture(new(x, track.Y, width, end), "newui_scrollbar_up.tga");
        Picture(new(x, track.Y + end, width, MathF.Max(0, track.Height - 2 * end)), "newui_scrollbar_m.tga");
        Picture(new(x, track.Bottom - end, width, end), "newui_scrollbar_down.tga");

        var color = Gui.Color;
        if (!enabled)
            Gui.Color = new(0.7f, 0.7f, 0.7f, color.A);
        Picture(thumb, isHeld ? "newui_scroll_on.tga" : "newui_scroll_off.tga");
        Gui.Color = color;
    }

    /// <summary>Takes the pointer on a press in the area and keeps it until the release; true for the press and each drag.</summary>
    static bool Hold(Rect area, bool enabled, out int id, string file, int line)
    {
        id = Gui.ControlId(file, line);
        switch (Gui.KindFor(id))
        {
            case GuiEventKind.Press when enabled && area.Contains(Gui.Event.Position):
                Gui.HotControl = id;
                Gui.Event.Use();
                return true;
            case GuiEventKind.Drag when Gui.HotControl == id:
                Gui.Event.Use();
                return true;
            // Ends the hold wherever the pointer is, even if the control was disabled meanwhile;
            // the value does not change on release.
            case GuiEventKind.Release when Gui.HotControl == id:
                Gui.HotControl = 0;
                Gui.Event.Use();
                return false;
            default:
                return false;
        }
    }
}
