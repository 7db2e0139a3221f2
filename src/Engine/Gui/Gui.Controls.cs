/*
 * Runs clickable areas, toggles and sliders without an object for each: the caller repeats the
 * call in each event and stores the value it gets back. Controls with a look paint themselves in
 * the repaint event through PaintStyled and react to the pointer in others. A press inside the
 * area puts the control's id into HotControl, which ties later drags and the release to it, even
 * outside the area.
 */
using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    const float THUMB = 12, TRACK = 4, TICK = 18;

    /// <summary>True in the event in which it is released after being pressed.</summary>
    public static bool Button(Rect area, Caption text, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = ControlId(file, line);
        if (Event.Kind == GuiEventKind.Repaint)
        {
            PaintStyled(area, text.Text, style, LookOf(id, area, style));
            return false;
        }
        return IsClicked(id, area);
    }

    public static bool Button(Rect area, Caption text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Button(area, text, Skin.Button, file, line);

    // The line comes first here, or a text would be taken for the file.
    /// <summary>A button that draws nothing.</summary>
    public static bool Button(Rect area, [CallerLineNumber] int line = 0, [CallerFilePath] string file = "") => IsClicked(ControlId(file, line), area);

    /// <summary>Gives back the new value.</summary>
    public static bool Toggle(Rect area, bool on, Caption text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = ControlId(file, line);
        // The whole area takes the click, label included. The flipped value comes back only in the
        // event of the release.
        if (Event.Kind != GuiEventKind.Repaint)
            return IsClicked(id, area) ? !on : on;

        // A row 30 high gets a box of 18 that starts 6 below its top; in a lower row the box
        // shrinks.
        float size = MathF.Min(TICK, area.Height);
        var box = new Rect(area.X, area.Y + (area.Height - size) / 2, size, size);
        PaintStyled(box, on ? "✔" : "", Skin.Tick, LookOf(id, area, Skin.Tick));
        PaintStyled(Rect.FromEdges(box.Right + 6, area.Y, area.Right, area.Bottom), text.Text, Skin.TickLabel, Skin.TickLabel.Normal);
        return on;
    }

    public static float Slider(Rect area, float value, float min, float max, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = ControlId(file, line);
        // How far the thumb's left edge can travel: 188 for a width of 200. At least 1, because
        // Follow divides by it.
        float way = MathF.Max(area.Width - THUMB, 1);
        switch (KindFor(id))
        {
            case GuiEventKind.Press when Event.Button == 0 && area.Contains(Event.Position):
                HotControl = id;
                return Follow();
            case GuiEventKind.Drag when HotControl == id:
                return Follow();
            case GuiEventKind.Release when HotControl == id:
                HotControl = 0;
                Event.Use();
                break;
            case GuiEventKind.Repaint:
                float middle = area.Y + area.Height / 2, x = area.X + way * Maths.InverseLerp(min, max, value);
                PaintStyled(new(area.X, middle - TRACK / 2, area.Width, TRACK), "", Skin.Track, Skin.Track.Normal);
                PaintStyled(new(area.X, middle - TRACK / 2, x - area.X + THUMB / 2, TRACK), "", Skin.Track, Skin.Track.Active);
                PaintStyled(new(x, middle - THUMB / 2, THUMB, THUMB), "", Skin.Thumb, LookOf(id, area, Skin.Thumb));
                break;
        }
        return value;

        float Follow()
        {
            Event.Use();
            // Half a thumb is taken off so that its middle follows the pointer: with area.X 10,
            // width 212 and the pointer at 116, (116 - 10 - 6) / 200 is halfway.
            return Maths.Lerp(min, max, (Event.Position.X - area.X - THUMB / 2) / way);
        }
    }

    static bool IsClicked(int id, Rect area)
    {
        switch (KindFor(id))
        {
            case GuiEventKind.Press when Event.Button == 0 && area.Contains(Event.Position):
                HotControl = id;
                Event.Use();
                break;
            case GuiEventKind.Drag when HotControl == id:
                Event.Use();
                break;
            // The hold ends wherever the pointer is, but only a release inside the area is a
            // click. For a cancelled press, Release has already set HotControl to 0, so this case
            // is skipped.
            case GuiEventKind.Release when HotControl == id && Event.Button == 0:
                HotControl = 0;
                Event.Use();
                return area.Contains(Event.Position);
        }
        return false;
    }

    /// <summary>Pressed, under the pointer, or neither.</summary>
    static GuiLook LookOf(int id, Rect area, in GuiStyle style)
    {
        // While one control is held, others do not light up. The held one looks normal once the
        // pointer leaves it, as a release there does not click.
        if (!Enabled || !IsPointerThere || HotControl != 0 && HotControl != id || !area.Contains(Event.Position) || !Clip.Contains(Event.RawPosition.ToVector()))
            return style.Normal;
        return HotControl == id ? style.Active : style.Hover;
    }
}
