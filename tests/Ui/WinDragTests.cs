/*
 * Tests WinDrag mostly without a game: each step writes an event into Gui.Event and calls the
 * method under test directly. Send places both windows in turn and reports which kind of event
 * each gets to see, while Run hands one event to a single control. WinDrag, the preferences and
 * the clock keep static state, so the constructor resets them and plays one frame before each
 * test.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Two windows of 200 x 200, "a" at the left and "b" overlapping it, on a screen of 1000 x 800.</summary>
public sealed class WinDragTests
{
    static readonly Rect A = new(100, 100, 200, 200), B = new(200, 100, 200, 200);

    public WinDragTests()
    {
        Preferences.Reset();
        // Time now moves only by Clock.Advance, so no test depends on how fast it runs.
        Clock.Reset(byHand: true);
        WinDrag.Reset();
        // The windows have to be placed once before a press can be given to the one on top.
        Frame();
    }

    /// <summary>
    /// 200 + 900 = 1100 is cut to 1000 - 400 = 600. A window of 1100 may lie from 1000 - 1100 =
    /// -100 to 0, so 50 becomes 0 and -500 becomes -100.
    /// </summary>
    [Theory]
    [InlineData(400, 1000, 200, 900, 600)]   // pushed back onto the screen
    [InlineData(1100, 1000, 0, 50, 0)]       // larger than the screen: always spans it
    [InlineData(1100, 1000, 0, -500, -100)]
    public void A_window_stays_on_the_screen(float width, float screen, float x, float offset, float placed)
    {
        Preferences.Set("win.w.x", offset);
        Assert.Equal(placed, WinDrag.Apply("w", new(x, 0, width, 100), screen, 800).X);
    }

    [Fact]
    public void A_press_reaches_only_the_window_on_top()
    {
        // 250, 150 lies in both windows. "b" was placed last and is on top, so "a" sees the press
        // as ignored.
        var seen = Send(GuiEventKind.Press, 250, 150);
        Assert.Equal((GuiEventKind.Ignored, GuiEventKind.Press), seen);

        Assert.Equal("b", WinDrag.TopAt(new(250, 150)));
        Assert.True(WinDrag.Z("b") > WinDrag.Z("a"));
        // x = 120 lies in "a" alone; the press raises it above "b".
        Send(GuiEventKind.Press, 120, 150);
        Assert.True(WinDrag.Z("a") > WinDrag.Z("b"));
    }

    [Fact]
    public void A_title_drag_follows_the_pointer_and_is_stored_at_its_end()
    {
        Step(GuiEventKind.Press, 110, 105);
        Step(GuiEventKind.Drag, 140, 125);
        Assert.Equal(new Vector2(30, 20), WinDrag.Get("a"));
        // During the drag the offset is only in memory. The release writes it.
        Assert.Equal(0, Preferences.GetFloat("win.a.x"));
        Step(GuiEventKind.Release, 140, 125);
        Assert.Equal(30, Preferences.GetFloat("win.a.x"));
        Assert.False(WinDrag.Dragging);

        void Step(GuiEventKind kind, float x, float y) => Run(kind, x, y, () => WinDrag.Handle("a", new(100, 100, 200, 20)));
    }

    [Fact]
    public void A_window_that_vanishes_while_dragged_lets_the_pointer_go()
    {
        using var game = new RunningGame("GameScene");
        WinDrag.Boot();
        game.Do("key F8");
        game.Do("press \"Ventana plana\"");
        Assert.True(WinDrag.Dragging);
        // The window is no longer drawn when the button is let go, so the drag has to end without
        // the window's own code seeing the release.
        game.Do("key F8");
        game.Do("release");
        Assert.False(WinDrag.Dragging);
    }

    [Fact]
    public void The_grip_scales_by_the_way_of_the_pointer()
    {
        // The press is outside the window, where the zone begins at once.
        Run(GuiEventKind.Press, 305, 305, Grip);
        // 100 pixels on a side of 200 give 300 / 200 = 1.5, within the limits of 0.5 and 2. The
        // scale counts from the way since the press, not from the corner at 300.
        Run(GuiEventKind.Drag, 405, 405, Grip);
        Assert.Equal(1.5f, WinDrag.Scale("a", 0.5f, 2), 3);
        Run(GuiEventKind.Release, 405, 405, Grip);
        Assert.Equal(1.5f, Preferences.GetFloat("win.a.scale"), 3);

        bool Grip()
        {
            WinDrag.ScaleGrip("a", A, 1000, 800, 0.5f, 2);
            return true;
        }
    }

    [Fact]
    public void The_close_button_takes_a_press_and_answers_the_release()
    {
        bool closed = false;
        Run(GuiEventKind.Press, 290, 110, Close);
        Assert.False(closed);
        Run(GuiEventKind.Release, 290, 110, Close);
        Assert.True(closed);

        // Each event overwrites the answer, so the press has to return false and only the release
        // true.
        bool Close() => closed = WinDrag.CloseX(new(280, 100, 18, 18));
    }

    /// <summary>What "a" and "b" see of the event.</summary>
    static (GuiEventKind A, GuiEventKind B) Send(GuiEventKind kind, float x, float y)
    {
        Set(kind, x, y);
        WinDrag.Place("a", A, 1000, 800);
        // Place changes the kind for the window whose content follows, so it is read after each
        // call. Unmask ends this once both are done.
        var first = Gui.Event.Kind;
        WinDrag.Place("b", B, 1000, 800);
        var second = Gui.Event.Kind;
        WinDrag.Unmask();
        return (first, second);
    }

    static void Run(GuiEventKind kind, float x, float y, Func<bool> control)
    {
        Set(kind, x, y);
        control();
    }

    static void Set(GuiEventKind kind, float x, float y)
    {
        // The raw values are set along with the kind, since WinDrag reads the event as it was
        // before any window masked it.
        Gui.Event.Kind = Gui.Event.RawKind = kind;
        Gui.Event.RawPosition = new(x, y);
        // No control of an earlier step may still hold the pointer.
        Gui.HotControl = 0;
    }

    static void Frame()
    {
        Clock.Advance();
        Send(GuiEventKind.Layout, 0, 0);
        Send(GuiEventKind.Repaint, 0, 0);
    }
}
