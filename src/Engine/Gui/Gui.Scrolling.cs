/*
 * Shows a large content through a smaller rectangle, with bars where it does not fit. BeginScroll
 * settles the place, runs the bars and opens a group moved by that place; the caller then draws
 * the content and calls EndScroll, which closes the group and looks at wheel and finger. The
 * caller keeps the place and must pass the returned one in again. Movement found in EndScroll
 * waits in pushedView and pushedBy until BeginScroll next runs for the same view.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    const float BAR = 12, SHORTEST_THUMB = 24;

    /// <summary>How far one wheel unit scrolls.</summary>
    const float WHEEL_STEP = 15;

    // Wheel and finger belong to the innermost view, so each one looks at them only after its content; it moves at the next event.
    static readonly Stack<(int Id, Rect Area)> views = [];
    /// <summary>
    /// The view that pushedBy is meant for; 0 means none, which works because ControlId never gives
    /// 0.
    /// </summary>
    static int pushedView;
    static Vector2 pushedBy;

    /// <summary>A view onto a larger content. Gives back the new scroll place, which the wheel, the bars and a finger on the content move.</summary>
    public static Vector2 BeginScroll(Rect area, Vector2 place, Vector2 contentSize, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // One call uses three ids: this for the upright bar, the next for the level bar and the
        // one after for the content.
        int id = ControlId(file, line);
        bool isHigh = contentSize.Y > area.Height, isWide = contentSize.X > area.Width - (isHigh ? BAR : 0);
        // Asked again because the level bar takes height. In an area of 100 by 100, a content of
        // 120 by 95 is only too wide at first; the bar leaves 88, so it is too high as well.
        isHigh = contentSize.Y > area.Height - (isWide ? BAR : 0);
        var inner = area with { Width = area.Width - (isHigh ? BAR : 0), Height = area.Height - (isWide ? BAR : 0) };
        var furthest = Vector2.Max(contentSize - inner.Size, default);
        if (pushedView == id)
        {
            place += pushedBy;
            pushedView = 0;
        }
        // Clamped after the push and before the bars, so a content that has shrunk cannot leave
        // the place beyond its end.
        place = Vector2.Min(Vector2.Max(place, default), furthest);
        if (isHigh)
            place.Y = ScrollBar(id, new(inner.Right, area.Y, BAR, inner.Height), place.Y, inner.Height, contentSize.Y, across: false);
        if (isWide)
            place.X = ScrollBar(id + 1, new(area.X, inner.Bottom, inner.Width, BAR), place.X, inner.Width, contentSize.X, across: true);

        views.Push((id, inner));
        BeginGroup(inner);
        // Whole units, so that lists don't blur while they move.
        Matrix = Matrix4x4.CreateTranslation(-MathF.Round(place.X), -MathF.Round(place.Y), 0) * Matrix;
        // Not rounded, so that movements of less than a unit add up over several events.
        return place;
    }

    public static void EndScroll()
    {
        // Comes first, since the area was measured in the units outside the group and KindFor must
        // test against the outer clip.
        EndGroup();
        var (id, area) = views.Pop();
        int content = id + 2;
        switch (KindFor(content))
        {
            case GuiEventKind.Wheel when area.Contains(Event.Position):
                (pushedView, pushedBy) = (id, Event.Wheel * WHEEL_STEP);
                Event.Use();
                break;
            case GuiEventKind.Press when isFingerLast && area.Contains(Event.Position):
                // Being hot keeps the drag with this content even when the finger leaves the view.
                HotControl = content;
                Event.Use();
                break;
            // The sign is turned so that the content follows the finger: 10 down lowers the place
            // by 10.
            case GuiEventKind.Drag when HotControl == content:
                (pushedView, pushedBy) = (id, -Event.Movement);
                Event.Use();
                break;
        }
    }

    /// <summary>A press beside the thumb brings it there.</summary>
    static float ScrollBar(int id, Rect area, float place, float seen, float whole, bool across)
    {
        // The thumb's share of the bar is the seen share of the content: 200 seen of 800 on a bar
        // of 200 gives 50. The way is then 150, and a place of 300 out of 600 starts the thumb at
        // 75.
        float length = across ? area.Width : area.Height, thumb = MathF.Min(length, MathF.Max(SHORTEST_THUMB, length * seen / whole));
        // The lower limit keeps the divisions below from dividing by zero when the thumb fills the
        // bar.
        float way = MathF.Max(length - thumb, 0.001f), furthest = whole - seen, start = way * place / furthest;
        var thumbArea = across ? new Rect(area.X + start, area.Y + 3, thumb, BAR - 6) : new Rect(area.X + 3, area.Y + start, BAR - 6, thumb);
        switch (KindFor(id))
        {
            case GuiEventKind.Press when Event.Button == 0 && area.Contains(Event.Position):
                HotControl = id;
                Event.Use();
                float pressed = across ? Event.Position.X - area.X : Event.Position.Y - area.Y;
                // Puts the thumb's middle under the pointer: with the numbers above, a press at
                // 175 gives (175 - 25) / 150 * 600 = 600. A press on the thumb itself moves
                // nothing.
                if (pressed < start || pressed >= start + thumb)
                    place = (pressed - thumb / 2) / way * furthest;
                break;
            case GuiEventKind.Drag when HotControl == id:
                Event.Use();
                place += (across ? Event.Movement.X : Event.Movement.Y) / way * furthest;
                break;
            case GuiEventKind.Release when HotControl == id:
                HotControl = 0;
                Event.Use();
                break;
            case GuiEventKind.Repaint:
                PaintStyled(thumbArea, "", Skin.ScrollThumb, LookOf(id, area, Skin.ScrollThumb));
                break;
        }
        // Presses near the ends and long drags overshoot, and are brought back here.
        return Maths.Clamp(place, 0, furthest);
    }
}
