using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The grip at the lower right corner, and the buttons "-" and "+".
partial class GameWindow
{
    const float GRIP = 30, FINGERS_GRIP = 56;

    /// <summary>So much of the width, at every edge, is frame: a press there cannot be meant for the content.</summary>
    const float EDGE = 0.06f;

    /// <summary>Held still for so long, a press in the grip's zone is meant for the grip.</summary>
    const double HOLD_SECONDS = 0.3;

    // The press that may become a zoom.
    static GameWindow? waiting;
    static GuiPoint waitingAt;
    static double waitingSince;

    int gripId;
    float zoomBefore, heightBefore;
    Vector2 gripWay;

    /// <summary>Where the grip is seen, in pixels.</summary>
    internal Rect Grip => CanZoom && ScreenArea.Width > 0 ? ToScreen(GripArea(GRIP, 0.6f)) : default;

    /// <summary>The player drags the grip by so many pixels.</summary>
    protected virtual void ZoomBy(Vector2 way)
    {
        gripWay += way;
        Memory.Zoom = zoomBefore * MathF.Max(0.2f, 1 + (gripWay.X + gripWay.Y) / 2 / heightBefore);
    }

    /// <summary>The player lets go of the grip.</summary>
    protected virtual void StoreZoom() => Memory.StoreZoom();

    /// <summary>The part of the grip that is drawn gets the pointer before the content, the rest of its zone after it.</summary>
    void RunGrip()
    {
        if (!CanZoom)
            return;
        gripId = Gui.ControlId();
        var mark = GripArea(GRIP, 0.6f);
        Pane.Reach(GripZone);

        var e = Gui.Event;
        switch (Gui.KindFor(gripId))
        {
            case GuiEventKind.Press when IsOnEdge && mark.Contains(e.Position):
                BeginZoom();
                e.Use();
                break;
            case GuiEventKind.Drag when Gui.HotControl == gripId:
                ZoomBy(e.Movement * Scale);
                e.Use();
                break;
            case GuiEventKind.Release when Gui.HotControl == gripId:
                Gui.HotControl = 0;
                StoreZoom();
                e.Use();
                break;
            case GuiEventKind.Repaint:
                DrawGrip(mark, Gui.HotControl == gripId);
                break;
        }
        if (waiting == this)
            Wait();
    }

    /// <summary>After the content: what it has left of the zone. Within the edge it may also be meant to move the window.</summary>
    void TakeGrip()
    {
        var e = Gui.Event;
        if (!CanZoom || e.Kind != GuiEventKind.Press || !IsInGripZone)
            return;
        if (!IsOnEdge)
        {
            (waiting, waitingAt, waitingSince) = (this, e.RawPosition, Clock.Unscaled);
            return;
        }
        BeginZoom();
        e.Use();
    }

    Rect GripZone => Input.HasTouchscreen ? GripArea(FINGERS_GRIP, 0.45f) : GripArea(GRIP, 0.6f);

    bool IsInGripZone => GripZone.Contains(Gui.Event.Position);

    bool IsOnEdge => !Area.Inset(EDGE * Area.Width).Contains(Gui.Event.Position);

    void Wait()
    {
        if (!Gui.IsPointerDown || (Gui.Event.RawPosition - waitingAt).Length() > 6 * Ui.ScreenDp)
            waiting = null;
        else if (Clock.Unscaled - waitingSince >= HOLD_SECONDS)
            BeginZoom();
    }

    void BeginZoom()
    {
        waiting = null;
        Gui.HotControl = gripId;
        (zoomBefore, heightBefore, gripWay) = (Memory.Zoom, MathF.Max(40, placed.Height), default);
    }

    /// <summary>A square at the corner, in units. It hangs over by the rest of its side, but not over the screen's edges.</summary>
    Rect GripArea(float dp, float inside)
    {
        float side = dp * Ui.ScreenDp;
        float x = Maths.Clamp(placed.Right - inside * side, 0, Screen.Width - side - 1), y = Maths.Clamp(placed.Bottom - inside * side, 0, Screen.Height - side - 1);
        return new((x - placed.X) / Scale, (y - placed.Y) / Scale, side / Scale, side / Scale);
    }

    static void DrawGrip(Rect mark, bool isHeld)
    {
        float x = mark.X + 0.62f * mark.Width, y = mark.Y + 0.62f * mark.Height;
        float length = 0.5f * mark.Width, thick = MathF.Max(Ui.Pixels(1.5f), Ui.Dp(1.8f));
        var color = isHeld ? new Color(1, 0.92f, 0.55f) : new Color(0.95f, 0.85f, 0.55f, 0.85f);
        Gui.Fill(new(x - length, y - thick, length + thick, thick), color);
        Gui.Fill(new(x - thick, y - length, thick, length + thick), color);
    }

    /// <summary>"-" and "+" side by side.</summary>
    void RunZoomButtons(Rect area)
    {
        const float gap = 2;
        float width = (area.Width - gap) / 2;
        int way = 0;
        for (int i = 0; i < 2; i++)
        {
            // The fingers' areas meet in the gap between the buttons, and grow upwards, never over the content below.
            var button = new Rect(area.X + i * (width + gap), area.Y, width, area.Height);
            var finger = Ui.ForFinger(button, 40);
            finger.Y = button.Bottom - finger.Height;
            finger = i == 0
                ? Rect.FromEdges(finger.X, finger.Y, button.Right + gap / 2, finger.Bottom)
                : Rect.FromEdges(button.X - gap / 2, finger.Y, finger.Right, finger.Bottom);
            Pane.Shield(finger);
            if (Ui.Clicked(finger, true, out bool down))
                way = i == 0 ? -1 : 1;
            if (!Gui.Event.IsRepaint)
                continue;
            Gui.Fill(button, down ? new(0.15f, 0.4f, 0.7f, 0.95f) : new(0.07f, 0.2f, 0.36f, 0.85f));
            Gui.Label(button, i == 0 ? "-" : "+", Ui.Text(0.75f * area.Height, Color.White, TextAlign.MiddleCentre, bold: true));
        }
        if (way == 0)
            return;
        Memory.Zoom += way * Memory.Step;
        Memory.StoreZoom();
    }
}
