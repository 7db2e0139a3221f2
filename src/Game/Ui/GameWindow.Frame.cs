using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class GameWindow
{
    Rect placed;
    Vector2 usualCorner;
    int drawnFrame = -2, paintedAs;
    bool wasOpen;
    Question? question;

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
        using (Pane.Begin(Memory.Id, placed, IsOverStick))
            RunInside();
    }

    void Appear()
    {
        wasOpen = true;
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

    /// <summary>The one that lies in front of all others and can be closed; null when there is none.</summary>
    internal static GameWindow? Foremost()
    {
        GameWindow? found = null;
        foreach (var window in known.Values)
        {
            if (!window.IsFixture && window.ScreenArea.Width > 0 && (found is null || window.paintedAs > found.paintedAs))
                found = window;
        }
        return found;
    }

    /// <summary>By a key: what the window asks goes first, then the window itself.</summary>
    internal void Dismiss()
    {
        if (!Refuse())
            Close();
    }

    /// <summary>By a key while a field has the keyboard: it goes back to the game, and what the window asks meanwhile is refused.</summary>
    internal static void LeaveField()
    {
        Foremost()?.Refuse();
        Gui.Focus("");
    }

    /// <summary>The frame lies over the content: it is painted later, but gets the pointer first.</summary>
    void RunInside()
    {
        if (Gui.Event.Kind == GuiEventKind.Press)
            Raise();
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
