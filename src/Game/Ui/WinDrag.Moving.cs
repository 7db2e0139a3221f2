using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    static string? active;
    static GuiPoint last;
    static bool moved;
    static string? bodyId;
    static Vector2 bodyStart;
    static Vector2 bodyLast;
    static bool bodyMoving;

    /// <summary>A window is being moved.</summary>
    public static bool Dragging => active is not null || bodyMoving;

    /// <summary>Moves the window by its title bar; true while this window owns the drag.</summary>
    public static bool Handle(string id, Rect title)
    {
        var e = Gui.Event;
        if (active is null && e.Kind == GuiEventKind.Press && title.Contains(e.Position))
        {
            active = id;
            last = e.Position;
            moved = false;
            e.Use();
            return true;
        }
        if (active != id)
            return false;

        // By the raw kind: the drag goes on under other windows, which hide or use the event.
        if (e.RawKind == GuiEventKind.Drag)
        {
            var way = e.Position - last;
            last = e.Position;
            if (way != Vector2.Zero)
            {
                off[id] = Get(id) + way;
                moved = true;
            }
            UseIf(GuiEventKind.Drag);
        }
        else if (e.RawKind == GuiEventKind.Release)
        {
            active = null;
            if (moved)
                Save(id);
            UseIf(GuiEventKind.Release);
        }
        return true;
    }

    /// <summary>As <see cref="Handle"/>, but a press that moves less than 8 dp is a tap.</summary>
    public static bool HandleTap(string id, Rect r, out bool tapped)
    {
        var e = Gui.Event;
        bool still = active == id && !moved;
        tapped = still && e.RawKind == GuiEventKind.Release;

        float threshold = 8 * Dp;
        if (still && e.RawKind == GuiEventKind.Drag && (e.Position - last).LengthSquared() < threshold * threshold)
        {
            UseIf(GuiEventKind.Drag);
            return true;
        }
        return Handle(id, r);
    }

    /// <summary>Moves the window by its body, outside the given controls.</summary>
    public static bool Body(string id, Rect win, params ReadOnlySpan<Rect> exclude) => BodyZones(id, [win], exclude);

    /// <summary>Moves the window by any of the zones; true when this window armed or owns the drag.</summary>
    public static bool BodyZones(string id, ReadOnlySpan<Rect> zones, params ReadOnlySpan<Rect> exclude)
    {
        var e = Gui.Event;
        if (bodyId is null && active is null && gripActive is null && e.Kind == GuiEventKind.Press && !GameHud.ItemPressActive)
        {
            if (!HoldsAny(zones, e.Position) || HoldsAny(exclude, e.Position) || AnyGripZone(e.RawPosition))
                return false;
            bodyId = id;
            bodyStart = e.RawPosition.ToVector();
            bodyLast = InWindow(id, bodyStart);
            bodyMoving = false;
            e.Use();
            return true;
        }
        if (bodyId != id)
            return false;

        if (e.RawKind == GuiEventKind.Drag)
            DragBody(id);
        else if (e.RawKind == GuiEventKind.Release)
        {
            bodyId = null;
            if (bodyMoving)
            {
                bodyMoving = false;
                Save(id);
                UseIf(GuiEventKind.Release);
            }
        }
        return true;
    }

    static void DragBody(string id)
    {
        var pointer = Gui.Event.RawPosition.ToVector();
        UseIf(GuiEventKind.Drag);

        float threshold = 10 * Dp;
        if (!bodyMoving && Vector2.DistanceSquared(pointer, bodyStart) < threshold * threshold)
            return;

        bodyMoving = true;
        var place = InWindow(id, pointer);
        off[id] = Get(id) + place - bodyLast;
        bodyLast = place;
    }

    /// <summary>A screen point in the units in which the window was placed.</summary>
    static Vector2 InWindow(string id, Vector2 screen) =>
        placeM.TryGetValue(id, out var matrix) && Matrix4x4.Invert(matrix, out var back) ? Vector2.Transform(screen, back) : screen;

    /// <summary>A control that takes the pointer ends a title drag that has not moved yet.</summary>
    static void CancelStillDrag()
    {
        if (!moved)
            active = null;
    }
}
