/*
 * Drives small windows with simulated clicks, drags and touches, and checks where they lie, who
 * gets the pointer and what is stored. A window keeps its offset from its usual place in the
 * preferences, under keys such as "win.w.x", and its zoom under a key of its own. The tests
 * therefore set or read these keys and compare them with the area on the screen. The last two
 * cover a window whose content throws and a question that belongs to a window.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The screen is 1280 x 720.</summary>
public sealed class GameWindowTests
{
    /// <summary>
    /// The place is usual + stored * unit, then limited: 100 + 50 * 1.5 = 175, while 500 + 900 =
    /// 1400 is cut to 1280 - 200 = 1080. A window of 1400 may lie from 1280 - 1400 = -120 to 0.
    /// </summary>
    [Theory]
    // stored, pixels a unit, usual place, size -> where it is
    [InlineData(0, 1, 100, 200, 100)]
    [InlineData(50, 1, 100, 200, 150)]
    [InlineData(50, 1.5f, 100, 200, 175)]    // the item windows store parts of the screen's height
    [InlineData(900, 1, 500, 200, 1080)]     // pushed back onto the screen
    [InlineData(50, 1, 0, 1400, 0)]          // larger than the screen: always spans it
    [InlineData(-500, 1, 0, 1400, -120)]
    public void A_stored_layout_is_where_it_was(float stored, float unit, float usual, float width, float placed)
    {
        using var game = new RunningGame();
        Preferences.Set("win.w.x", stored);
        var window = new SmallWindow("w", new(usual, 50, width, 100)) { Unit = unit };
        SmallWindow.Show(game, window);
        Assert.Equal(placed, window.ScreenArea.X);
        // Pushing the window back changes only where it is shown; the stored offset stays as it
        // was.
        Assert.Equal(stored, Preferences.GetFloat("win.w.x"));
    }

    [Fact]
    public void Only_the_window_on_top_gets_the_pointer_and_a_press_raises_it()
    {
        using var game = new RunningGame();
        int below = 0, above = 0;
        var left = new SmallWindow("left", new(100, 100, 200, 200)) { Content = () => below += Gui.Button(new(0, 50, 200, 100)) ? 1 : 0 };
        var right = new SmallWindow("right", new(200, 100, 200, 200)) { Content = () => above += Gui.Button(new(0, 50, 200, 100)) ? 1 : 0 };
        SmallWindow.Show(game, left, right);

        // x = 250 lies in both windows, and the right one was opened later, so it is in front.
        game.Click(new GuiPoint(250, 200));
        Assert.Equal((0, 1), (below, above));
        // x = 150 lies in the left window alone. The click counts there and raises it, so the next
        // one at 250 is the left one's too: two in all.
        game.Click(new GuiPoint(150, 200));
        game.Click(new GuiPoint(250, 200));
        Assert.Equal((2, 1), (below, above));

        // Pressed on one and let go over the other: it was neither's.
        game.Do("press 350 200");
        game.Do("release 150 200");
        Assert.Equal((2, 1), (below, above));
    }

    [Fact]
    public void The_title_moves_a_window_at_once_the_rest_after_some_way_and_the_place_is_stored_at_the_end()
    {
        using var game = new RunningGame();
        var window = new SmallWindow("w", new(100, 100, 200, 200));
        SmallWindow.Show(game, window);

        game.Do("press 150 110");
        game.Do("touch 9 move 0 0"); // another finger does not disturb
        // In the title even 4 and 3 pixels move the window. What is stored is the offset from the
        // usual place, 104 - 100 = 4.
        game.Do("drag 150 110 154 113 0");
        Assert.Equal(new Vector2(104, 103), window.ScreenArea.Corner);
        Assert.Equal(4, Preferences.GetFloat("win.w.x"));
        // y = 250 is below the title, where 5 pixels are too few to move anything.
        game.Do("drag 150 250 155 250 0");
        Assert.Equal(104, window.ScreenArea.X);
        // Once the way is long enough all of it counts, also its beginning: 104 + 30 = 134, stored
        // as 34.
        game.Do("drag 150 250 180 250 0");
        Assert.Equal(134, window.ScreenArea.X);
        Assert.Equal(34, Preferences.GetFloat("win.w.x"));
    }

    /// <summary>
    /// The side is 200, so 100 more gives 300 / 200 = 1.5, or 1.4 where that is the limit. -190
    /// would leave 0.05 and stops at 0.6. 13 gives 1.065, which a grain of 0.05 turns into 1.05.
    /// </summary>
    [Theory]
    // grip dragged by, limit, grain -> zoom
    [InlineData(100, 2, 0, 1.5f)]
    [InlineData(100, 1.4f, 0, 1.4f)]
    [InlineData(-190, 2, 0, 0.6f)]
    [InlineData(13, 2, 0.05f, 1.05f)]
    public void The_grip_zooms_and_the_zoom_is_stored_under_its_own_key(float way, float most, float grain, float zoom)
    {
        using var game = new RunningGame();
        var window = new SmallWindow(new("w", most: most, zoomKey: "own.scale", grain: grain), new(100, 100, 200, 200));
        SmallWindow.Show(game, window);
        // The window ends at 300, so the drag begins just inside its lower right corner.
        game.Do(FormattableString.Invariant($"drag 299 299 {299 + way} {299 + way} 0"));
        Assert.Equal(zoom, Preferences.GetFloat("own.scale"), 3);
        Assert.Equal(zoom, window.Scale, 3);
    }

    [Fact]
    public void A_window_higher_than_the_screen_is_moved_by_its_bar()
    {
        using var game = new RunningGame();
        var window = new SmallWindow("w", new(100, 0, 200, 1440));
        SmallWindow.Show(game, window);
        // x = 316 is right of the window, which ends at 300: the bar lies beside it. Dragging the
        // bar down moves the window up, no further than 720 - 1440 = -720.
        game.Do("drag 316 100 316 700 0.2");
        Assert.Equal(-720, window.ScreenArea.Y);
        Assert.Equal(-720, Preferences.GetFloat("win.w.y"));
        game.Click(new GuiPoint(279, 12)); // the cross has come along
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void What_throws_is_logged_and_the_other_windows_go_on()
    {
        using var game = new RunningGame();
        game.Expect("SmallWindow");
        var broken = new SmallWindow("broken", new(100, 100, 200, 200))
        {
            Content = () =>
            {
                // The exception leaves a group of one pixel open and the colour black. Both have
                // to be undone before the next window draws, or its text would be clipped or
                // tinted.
                Gui.BeginGroup(new(0, 0, 1, 1));
                Gui.Color = Color.Black;
                throw new InvalidOperationException("roto");
            },
        };
        // The text depends on the colour, so finding it proves that the colour is white again.
        var whole = new SmallWindow("whole", new(400, 100, 200, 200)) { Content = () => Gui.Label(new(10, 50, 100, 20), Gui.Color == Color.White ? "entera" : "") };
        SmallWindow.Show(game, broken, whole);
        Assert.True(game.Shows("entera"));
    }

    [Fact]
    public void A_question_is_answered_in_front_of_its_window_and_goes_with_it()
    {
        using var game = new RunningGame("GameScene");
        int answers = 0;
        var window = new SmallWindow("w", new(400, 100, 400, 500));
        SmallWindow.Show(game, window);
        window.AskHere("¿Seguro?", () => answers++);
        game.Frame();
        game.Frame();
        game.Do("click mark \"yes\"");
        Assert.Equal(1, answers);
        Assert.False(game.Shows("¿Seguro?"));

        window.AskHere("¿Seguro?", () => answers++);
        // Closing drops the open question: after the window is opened again, it must not come
        // back.
        window.Close();
        game.Frame();
        window.Toggle();
        game.Frame();
        Assert.False(game.Shows("¿Seguro?"));
        // Once by Show and once by Toggle.
        Assert.Equal(2, window.Openings);
    }
}
