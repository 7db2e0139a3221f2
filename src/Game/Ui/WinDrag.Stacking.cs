using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    const string HUD_OWNER = "#hud";

    static readonly List<(Rect Screen, int Frame)> winRects = [];
    static readonly Dictionary<string, (Rect Screen, int Frame, int Sequence)> zWin = [];
    static readonly List<string> zList = [];
    static int rectsFrame = -1;
    static int seqCounter;
    static int seqFrame = -1;
    static GuiEvent? maskedEv;
    static GuiEventKind maskedType;
    static string? maskOwner;

    /// <summary>The touch controls set it to their joystick area: there the joystick wins over every window but the chat.</summary>
    public static Predicate<GuiPoint>? StickAt { get; set; }

    /// <summary>
    /// Notes where a window lies in the stack and hides the pointer event from it when another one lies above the pointer.
    /// </summary>
    public static void Layer(string id, Rect localRect)
    {
        var screen = ToScreen(localRect);
        int frame = Clock.Frame;
        bool known = zWin.TryGetValue(id, out var record);
        if (!known || frame - record.Frame >= 6)
            Front(id);

        // The order of painting is the truth about who lies above whom.
        if (Gui.Event.Kind == GuiEventKind.Repaint)
        {
            if (seqFrame != frame)
                (seqCounter, seqFrame) = (0, frame);
            record.Sequence = ++seqCounter;
        }
        zWin[id] = (screen, frame, record.Sequence);

        Unmask();
        if (!IsPointer(Gui.Event.Kind))
            return;

        // Whoever holds the pointer keeps getting its drags and its release.
        bool isHeld = Gui.HotControl != 0 || Dragging || Resizing || BarDragging;
        if (Gui.Event.Kind != GuiEventKind.Press && isHeld)
            return;

        var pointer = Gui.Event.RawPosition;
        if (!screen.Contains(pointer))
            return;

        if (id != "chatwin" && StickAt?.Invoke(pointer) == true || TopAt(pointer) is { } top && top != id)
            Hide(id);
        else if (Gui.Event.Kind == GuiEventKind.Press)
            Front(id);
    }

    /// <summary>Brings the window to the front of the stack.</summary>
    public static void Front(string id)
    {
        if (zList.Count > 0 && zList[^1] == id)
            return;
        zList.Remove(id);
        zList.Add(id);
    }

    /// <summary>The place in the stack, -1 for a window that was never open. Higher ones are further in front.</summary>
    public static int Z(string id) => zList.IndexOf(id);

    /// <summary>The window painted last among those that hold the point.</summary>
    public static string? TopAt(GuiPoint p)
    {
        string? top = null;
        int best = -1;
        foreach (var (id, record) in zWin)
        {
            if (Clock.Frame - record.Frame > 2 || record.Sequence <= best || !record.Screen.Contains(p))
                continue;
            best = record.Sequence;
            top = id;
        }
        return top;
    }

    /// <summary>Gives a hidden event its kind back, unless somebody used it meanwhile.</summary>
    public static void Unmask()
    {
        if (maskedEv is { Kind: GuiEventKind.Ignored })
            maskedEv.Kind = maskedType;
        maskedEv = null;
        maskOwner = null;
    }

    /// <summary>Hides the pointer event from the HUD's own widgets while a window covers the pointer.</summary>
    public static void HudMask(bool cover)
    {
        Unmask();
        if (cover && IsPointer(Gui.Event.Kind) && (Gui.Event.Kind == GuiEventKind.Press || Gui.HotControl == 0))
            Hide(HUD_OWNER);
    }

    public static bool CoversHud(GuiPoint p) => TopAt(p) is not null;

    /// <summary>Counts a rectangle as window area, so that taps there don't reach the world.</summary>
    public static void Register(Rect localRect)
    {
        if (rectsFrame != Clock.Frame)
            winRects.RemoveAll(static entry => Clock.Frame - entry.Frame > 1);
        rectsFrame = Clock.Frame;
        winRects.Add((ToScreen(localRect), Clock.Frame));
    }

    public static bool OverWindow(GuiPoint guiScreen)
    {
        if (bodyId is not null || bodyMoving)
            return true;
        foreach (var (screen, frame) in winRects)
        {
            if (Clock.Frame - frame <= 1 && screen.Contains(guiScreen))
                return true;
        }
        return false;
    }

    public static bool EventOverWindow() => OverWindow(Gui.Event.RawPosition);

    static void Hide(string owner)
    {
        maskedEv = Gui.Event;
        maskOwner = owner;
        maskedType = Gui.Event.Kind;
        Gui.Event.Kind = GuiEventKind.Ignored;
    }
}
