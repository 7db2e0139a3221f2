using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class GameWindow
{
    Rect placed;
    Vector2 usualCorner;
    int drawnFrame = -2, paintedAs;
    bool wasOpen, isExpected, wasExpected;
    Question? question;
    PressGuard guard;
    int subject;

    /// <summary>The player has had the time to see what it shows.</summary>
    protected bool IsSettled { get; private set; }

    /// <summary>Some window does not take presses yet.</summary>
    internal static bool IsAnyNew => known.Values.Any(static window => window.ScreenArea.Width > 0 && !window.IsSettled);

    /// <summary>Which of two windows was opened or pressed later: it lies in front.</summary>
    internal int RaisedAt { get; private set; }

    static int raises, paints;
    static bool isPressKept;

    /// <summary>One GUI event. A window that throws is logged, and the others go on.</summary>
    internal void Run()
    {
        try
        {
            if (IsOpen)
                RunOpen();
            else
                (wasOpen, question) = (false, null);
        }
        catch (Exception error)
        {
            Log.Recurring(error, GetType().Name);
        }
    }

    void RunOpen()
    {
        using var state = Gui.KeepState();
        if (!wasOpen)
            Appear();
        Place();
        using (Pane.Begin(Memory.Id, placed, Subject))
            RunInside();
    }

    void Appear()
    {
        wasOpen = true;
        BeginSubject();
        Raise();
        OnOpen();
    }

    void Raise() => RaisedAt = ++raises;

    void Place()
    {
        var place = UsualPlace(Memory.Zoom);
        (Scale, Area) = (place.Scale, new(0, 0, place.Width, place.Height));
        usualCorner = new(place.X, place.Y);
        var offset = Memory.Offset * OffsetUnit;
        placed = WindowMemory.OnScreen(place.Area.Moved(offset.X, offset.Y));
        drawnFrame = Clock.Frame;
        if (Gui.Event.IsRepaint)
            paintedAs = ++paints;
    }

    /// <summary>The one that lies in front of all others that the player can close, or the next one behind another; null when there is none.</summary>
    internal static GameWindow? Foremost(GameWindow? behind = null)
    {
        GameWindow? found = null;
        foreach (var window in known.Values)
        {
            if (!window.IsFixture && window.ScreenArea.Width > 0 && (behind is null || window.paintedAs < behind.paintedAs)
                && (found is null || window.paintedAs > found.paintedAs))
                found = window;
        }
        return found;
    }

    /// <summary>By a key, one thing at a time, from the front: first what windows ask, then they themselves. False when none is left that can be closed.</summary>
    internal static bool DismissForemost()
    {
        if (RefuseForemost())
            return true;
        for (var window = Foremost(); window is not null; window = Foremost(window))
        {
            if (window.Dismiss())
                return true;
        }
        return false;
    }

    /// <summary>What it asks is refused, or else it is closed; false when it has to stay.</summary>
    internal bool Dismiss()
    {
        if (Refuse())
            return true;
        bool closes = CanClose;
        Close();
        return closes;
    }

    /// <summary>By a key while a field has the keyboard: it goes back to the game, and what is asked meanwhile is refused.</summary>
    internal static void LeaveField()
    {
        RefuseForemost();
        Gui.Focus("");
    }

    static bool RefuseForemost()
    {
        for (var window = Foremost(); window is not null; window = Foremost(window))
        {
            if (window.Refuse())
                return true;
        }
        return false;
    }

    /// <summary>The frame lies over the content: it is painted later, but gets the pointer first.</summary>
    void RunInside()
    {
        if (Gui.Event.Kind == GuiEventKind.Press)
            Raise();
        Settle();
        isPressKept = false;
        Gui.BeginScope(Memory.Id);
        Gui.SetScale(Scale, new(MathF.Round(placed.X), MathF.Round(placed.Y)));
        bool isInput = Gui.Event.RawKind is not (GuiEventKind.Layout or GuiEventKind.Repaint);
        if (isInput)
            RunFrame();
        if (IsOpen)
            Draw();
        if (!isInput)
            RunFrame();
        else if (IsOpen)
            Move();
        if (question is { IsOpen: true })
            question.Run();
    }

    void BeginSubject() => (subject, guard, wasExpected, isExpected) = (Subject, default, isExpected, false);

    void Settle()
    {
        if (subject != Subject)
            BeginSubject();
        IsSettled = !IsSurprising || wasExpected || guard.Settle();
    }

    /// <summary>Cross and buttons stay within reach when the top of a tall window is above the screen.</summary>
    void RunFrame()
    {
        RunBar();
        RunGrip();
        if (ZoomButtons is { Width: > 0 } buttons)
            RunZoomButtons(BelowTop(buttons));
        if (CloseCross is { Width: > 0 } cross && Ui.Cross(BelowTop(cross)))
            Close();
    }

    Rect BelowTop(Rect part) => part with { Y = MathF.Max(part.Y, (3 * Ui.ScreenDp - placed.Y) / Scale) };

    /// <summary>The title moves it at once, the rest only after some way: it might have been a tap that missed.</summary>
    void Move()
    {
        TakeGrip();
        if (!CanMove)
            return;
        Follow(Press.On(TitleBar, still: 0));
        if (!isPressKept)
            Follow(Press.On(Area, still: 10));
    }

    void Follow(Press press)
    {
        if (press.Way != Vector2.Zero)
            MoveBy(press.Way * Scale);
        if (press.IsDrop)
            StorePlace();
    }
}
