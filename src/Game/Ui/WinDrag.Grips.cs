using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    static readonly Dictionary<string, GripState> grips = [];
    static string? gripActive;
    static string? gripHold;
    static GuiPoint gripHoldPos;
    static double gripHoldT;
    static float gripScale0;
    static float gripH0;

    /// <summary>The resize grip of one window, in its own units.</summary>
    sealed class GripState
    {
        internal Rect draw;
        internal Rect zone;
        internal GuiPoint start;
        internal int frame;
    }

    public static bool Resizing => gripActive is not null;

    public static Rect GripRect(string id) => grips.TryGetValue(id, out var grip) ? grip.draw : default;
    public static Rect GripZone(string id) => grips.TryGetValue(id, out var grip) ? grip.zone : default;

    /// <summary>Whether a point belongs to some grip or scroll bar, or a window is being resized.</summary>
    public static bool AnyGripZone(GuiPoint guiPos)
    {
        if (gripActive is not null)
            return true;
        foreach (var grip in grips.Values)
        {
            if (Clock.Frame - grip.frame <= 1 && grip.zone.Contains(guiPos))
                return true;
        }
        foreach (var bar in bars.Values)
        {
            if (bar.show && Clock.Frame - bar.frame <= 1 && bar.zone.Contains(guiPos))
                return true;
        }
        return false;
    }

    /// <summary>The rectangle pushed back onto the screen.</summary>
    public static Rect InScreen(Rect r, float sw, float sh) => r with
    {
        X = Maths.Clamp(r.X, 0, MathF.Max(0, sw - r.Width - 1)),
        Y = Maths.Clamp(r.Y, 0, MathF.Max(0, sh - r.Height - 1)),
    };

    /// <summary>
    /// The grip at the bottom right corner: 0 idle, 1 a resize began, 2 resizing, 3 released.
    /// Total is the way of the pointer since the beginning.
    /// </summary>
    public static int ResizeGrip(string id, Rect win, float sw, float sh, out Vector2 total, params ReadOnlySpan<Rect> exclude)
    {
        // The zone reaches outside the window, where another one may have hidden the event for itself.
        if (maskOwner is not null && maskOwner != id)
            Unmask();

        total = Vector2.Zero;
        if (!grips.TryGetValue(id, out var grip))
            grips.Add(id, grip = new());
        LayOut(grip, win, sw, sh);
        Register(grip.zone);

        if (gripHold == id && EndHold(id, grip))
            return 1;
        if (gripActive is null && Gui.Event.Kind == GuiEventKind.Press && grip.zone.Contains(Gui.Event.Position) &&
            (grip.draw.Contains(Gui.Event.Position) || !HoldsAny(exclude, Gui.Event.Position)))
        {
            return PressGrip(id, grip, win);
        }
        if (gripActive != id)
            return 0;

        total = Gui.Event.Position - grip.start;
        if (Gui.Event.RawKind == GuiEventKind.Drag)
            UseIf(GuiEventKind.Drag);
        else if (Gui.Event.RawKind == GuiEventKind.Release)
        {
            gripActive = null;
            UseIf(GuiEventKind.Release);
            return 3;
        }
        return 2;
    }

    /// <summary>A grip that changes a scale, relative to the height that the window had at the beginning.</summary>
    public static void ScaleGrip(string id, Rect win, float sw, float sh, Func<float> get, Action<float, bool> set, params ReadOnlySpan<Rect> exclude)
    {
        switch (ResizeGrip(id, win, sw, sh, out var total, exclude))
        {
            case 1:
                gripScale0 = get();
                gripH0 = MathF.Max(40, win.Height);
                break;
            case 2:
                set(GrippedScale(total), false);
                break;
            case 3:
                set(get(), true);
                break;
        }
    }

    /// <summary>A grip that changes the window's user scale.</summary>
    public static void ScaleGrip(string id, Rect win, float sw, float sh, float min, float max, params ReadOnlySpan<Rect> exclude)
    {
        switch (ResizeGrip(id, win, sw, sh, out var total, exclude))
        {
            case 1:
                gripScale0 = Scale(id, min, max);
                gripH0 = MathF.Max(40, win.Height);
                break;
            case 2:
                SetScale(id, GrippedScale(total), false, min, max);
                break;
            case 3:
                SetScale(id, Scale(id, min, max), true, min, max);
                break;
        }
    }

    /// <summary>Paints the scroll bar and the grip mark over the window's content.</summary>
    public static void DrawGrip(string id)
    {
        DrawVScroll(id);
        if (!Gui.Event.IsRepaint || !grips.TryGetValue(id, out var grip))
            return;

        float cornerX = grip.draw.X + 0.62f * grip.draw.Width, cornerY = grip.draw.Y + 0.62f * grip.draw.Height;
        float length = 0.5f * grip.draw.Width, thickness = MathF.Max(1.5f, 1.8f * Dp / GuiScale);
        var color = gripActive == id ? new Color(1, 0.92f, 0.55f) : new Color(0.95f, 0.85f, 0.55f, 0.85f);
        Gui.Fill(new(cornerX - length, cornerY - thickness, length + thickness, thickness), color);
        Gui.Fill(new(cornerX - thickness, cornerY - length, thickness, length + thickness), color);
    }

    static float GrippedScale(Vector2 total) => gripScale0 * MathF.Max(0.2f, 1 + (total.X + total.Y) / 2 / gripH0);

    static void LayOut(GripState grip, Rect win, float sw, float sh)
    {
        float unit = Dp / GuiScale, size = 30 * unit, zone = MathF.Max(size, 56 * unit);
        grip.draw = InScreen(new(win.Right - 0.6f * size, win.Bottom - 0.6f * size, size, size), sw, sh);
        grip.zone = InScreen(new(win.Right - 0.45f * zone, win.Bottom - 0.45f * zone, zone, zone), sw, sh);
        grip.frame = Clock.Frame;
    }

    /// <summary>A press over the window's own content becomes a resize only when it is held still; true when it does now.</summary>
    static bool EndHold(string id, GripState grip)
    {
        var e = Gui.Event;
        if (e.RawKind == GuiEventKind.Release || (e.Position - gripHoldPos).Length() > 6 * Dp / GuiScale || GameHud.ItemPressActive || Dragging)
        {
            gripHold = null;
            return false;
        }
        if (Clock.Unscaled - gripHoldT < 0.3 || gripActive is not null)
            return false;
        gripHold = null;
        Begin(id, grip);
        return true;
    }

    static int PressGrip(string id, GripState grip, Rect win)
    {
        float edge = 0.06f * win.Width;
        var inner = new Rect(win.X + edge, win.Y + edge, MathF.Max(1, win.Width - 2 * edge), MathF.Max(1, win.Height - 2 * edge));
        if (inner.Contains(Gui.Event.Position))
        {
            gripHold = id;
            gripHoldPos = Gui.Event.Position;
            gripHoldT = Clock.Unscaled;
            return 0;
        }
        Begin(id, grip);
        Gui.Event.Use();
        return 1;
    }

    static void Begin(string id, GripState grip)
    {
        CancelStillDrag();
        gripActive = id;
        grip.start = Gui.Event.Position;
    }
}
