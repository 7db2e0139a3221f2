using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Decides who gets the pointer: what was painted on top in the last frame gets it within its rectangle, and who got a press
/// also gets its drags and its release. All others see these events as ignored. Where something has just appeared or closed under the
/// pointer, the next press was not meant for what lies there now, so nobody gets it.
/// </summary>
static class Pane
{
    /// <summary>Code outside of all panes, the HUD's own parts below the windows, and a place where another pane was a moment ago.</summary>
    const int NOBODY = 0, HUD = 1, CHANGED = -1;

    /// <summary>For so long after another pane came to lie where the last press was, and so near to it, the next press still means what was there.</summary>
    const double MOMENT = 0.5;
    const float NEAR = 8;

    /// <summary>A rectangle in pixels and whose it is. A finger's reach lies below all that was painted, the joystick included.</summary>
    readonly record struct Piece(Rect Area, int Owner, bool IsReach);

    // In painting order: those of the last complete frame, and those of the repaint under way.
    static List<Piece> painted = [], painting = [];
    static int paintedFrame, paintingFrame, paintingEvent;

    static int owner, target, holder, decidedEvent;
    static bool isHidden;

    static readonly GuiPoint nowhere = new(float.NaN, float.NaN);

    // The pane that was pressed last, where, and since when another one lies there.
    static int pressed;
    static GuiPoint pressedAt = nowhere;
    static double changedSince = double.PositiveInfinity;

    /// <summary>The pointer is pressed on the GUI, wherever it is by now.</summary>
    public static bool IsHeld => holder != NOBODY && Gui.IsPointerDown;

    /// <summary>The touch controls' joystick, which lies over what only a finger's reach covers. Null without touch controls.</summary>
    public static Predicate<GuiPoint>? StickAt { get; set; }

    /// <summary>A press where nothing of the GUI lies.</summary>
    public static bool IsPressedBeside => Gui.Event.RawKind == GuiEventKind.Press && Top(Gui.Event.RawPosition) is null;

    /// <summary>
    /// A part of the screen that covers what was painted before: a window, or a popup in or beside one. Its controls are made until
    /// the end of the <c>using</c>. What none of them wants goes no further. With another subject it is another pane: a press that began
    /// on the last one, or closed it, means nothing there.
    /// </summary>
    public static Scope Begin(string name, Rect area, int subject = 0)
    {
        var scope = new Scope(owner);
        Enter(Math.Max(HUD + 1, HashCode.Combine(owner, string.GetHashCode(name), subject) & int.MaxValue));
        Shield(area);
        return scope;
    }

    /// <summary>The HUD's own parts, which lie behind the windows.</summary>
    public static Scope BeginHud()
    {
        var scope = new Scope(owner);
        Enter(HUD);
        return scope;
    }

    /// <summary>Keeps taps within this rectangle away from the world.</summary>
    public static void Shield(Rect area) => Note(area, isReach: false);

    /// <summary>A finger there also means what runs now, unless anything else lies there.</summary>
    public static void Reach(Rect area) => Note(area, isReach: true);

    static void Note(Rect area, bool isReach)
    {
        if (!Gui.Event.IsRepaint || area.Width <= 0 || area.Height <= 0)
            return;
        Turn();
        (paintingFrame, paintingEvent) = (Clock.Frame, Gui.EventNumber);
        var corner = Gui.ToScreen(new(area.X, area.Y));
        var end = Gui.ToScreen(new(area.Right, area.Bottom));
        painting.Insert(isReach ? 0 : painting.Count, new(Rect.FromEdges(corner.X, corner.Y, end.X, end.Y), owner, isReach));
    }

    /// <summary>Whether some part of the GUI lies there.</summary>
    public static bool Covers(GuiPoint pixels) => Top(pixels) is not null;

    /// <summary>A part of the GUI that lies over some of these pixels; null when all are free.</summary>
    public static Rect? Over(Rect pixels)
    {
        Turn();
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(painted))
        {
            if (piece.Area.Overlaps(pixels))
                return piece.Area;
        }
        return null;
    }

    public static void Reset()
    {
        painted.Clear();
        painting.Clear();
        owner = target = holder = decidedEvent = paintingEvent = 0;
        (pressed, pressedAt, changedSince) = (HUD, nowhere, double.PositiveInfinity);
        isHidden = false;
        StickAt = null;
    }

    /// <summary>What was painted last is complete as soon as another event or frame has begun.</summary>
    static void Turn()
    {
        if (paintingEvent == 0 || (paintingFrame, paintingEvent) == (Clock.Frame, Gui.EventNumber))
            return;
        (painted, painting) = (painting, painted);
        painting.Clear();
        (paintedFrame, paintingEvent) = (paintingFrame, 0);
        // From the first picture that shows it on, for nobody can see it earlier.
        changedSince = PaneAt(pressedAt) == pressed ? double.PositiveInfinity : Math.Min(changedSince, Clock.Unscaled);
    }

    static bool HasJustChangedAt(GuiPoint pixels) =>
        Clock.Unscaled - changedSince is >= 0 and < MOMENT && (pixels - pressedAt).Length() <= NEAR * Ui.ScreenDp;

    /// <summary>The HUD's own parts count as one with the world.</summary>
    static int PaneAt(GuiPoint pixels) => Math.Max(HUD, PieceAt(pixels)?.Owner ?? NOBODY);

    static Piece? Top(GuiPoint pixels)
    {
        Turn();
        if (Clock.Frame - paintedFrame > 1)
            return null;
        return HasJustChangedAt(pixels) ? new(default, CHANGED, IsReach: false) : PieceAt(pixels);
    }

    static Piece? PieceAt(GuiPoint pixels)
    {
        var pieces = CollectionsMarshal.AsSpan(painted);
        for (int i = pieces.Length - 1; i >= 0; i--)
        {
            if (pieces[i].Area.Contains(pixels) && !(pieces[i].IsReach && StickAt?.Invoke(pixels) == true))
                return pieces[i];
        }
        return null;
    }

    /// <summary>Once for each event: who gets it.</summary>
    static void Decide()
    {
        if (decidedEvent == Gui.EventNumber)
            return;
        decidedEvent = Gui.EventNumber;
        isHidden = false;
        var e = Gui.Event;
        bool isFree = e.RawKind switch
        {
            GuiEventKind.Press or GuiEventKind.Wheel => true,
            GuiEventKind.Drag => false,
            GuiEventKind.Release => ItemDrag.IsCarrying,
            _ => !Gui.IsPointerDown,
        };
        target = isFree ? Top(e.RawPosition)?.Owner ?? NOBODY : holder;
        if (e.RawKind != GuiEventKind.Press)
            return;
        holder = target;
        if (target == CHANGED)
            e.Use();
        else
            (pressed, pressedAt, changedSince) = (Math.Max(HUD, target), e.RawPosition, double.PositiveInfinity);
    }

    static void Enter(int next)
    {
        owner = next;
        ShowEvent();
    }

    /// <summary>Gives the event the kind that it has for whoever runs now. What was used stays used.</summary>
    static void ShowEvent()
    {
        var e = Gui.Event;
        Decide();
        bool isTheirs = owner == NOBODY || owner == target || owner == HUD && target == NOBODY;
        Gui.IsCovered = !isTheirs;
        if (!IsPointer(e.RawKind))
            return;
        if (isHidden && e.Kind == GuiEventKind.Ignored)
            e.Kind = e.RawKind;
        isHidden = !isTheirs && e.Kind == e.RawKind;
        if (isHidden)
            e.Kind = GuiEventKind.Ignored;
    }

    static bool IsPointer(GuiEventKind kind) =>
        kind is GuiEventKind.Press or GuiEventKind.Drag or GuiEventKind.Release or GuiEventKind.Wheel;

    /// <summary>The time in which a pane's controls are made.</summary>
    public readonly ref struct Scope
    {
        readonly int before;

        internal Scope(int before) => this.before = before;

        public void Dispose()
        {
            if (owner != HUD && owner == target && IsPointer(Gui.Event.Kind))
                Gui.Event.Use();
            Enter(before);
        }
    }
}
