/*
 * Checks how a press becomes a tap, a long tap or a drag, and how a scrolling list shares the
 * pointer with its rows. Both tests put the control into a small window, drive it by simulated
 * input and note what it reports event by event.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class PressTests
{
    [Theory]
    [InlineData(5, 0.1, "tap")]
    [InlineData(5, 0.6, "long tap")]
    [InlineData(30, 0.1, "drop 30")]
    public void A_press_is_a_tap_until_it_moves(int way, double seconds, string heard)
    {
        using var game = new RunningGame();
        string last = "";
        int longs = 0, dragged = 0;
        var window = new SmallWindow("w", new(100, 100, 400, 200))
        {
            Content = () =>
            {
                var press = Press.On(new(0, 50, 400, 100));
                // Counted instead of noted, to show that a long press is reported once and not in
                // each event while it is held.
                longs += press.IsLong ? 1 : 0;
                // Way is the step since the last event, so the steps have to be added up; together
                // they give the 30 of the release.
                dragged += (int)press.Way.X;
                if (press.IsTap)
                    last = press.WasLong ? "long tap" : "tap";
                if (press.IsDrop)
                    last = "drop " + dragged;
            },
        };
        SmallWindow.Show(game, window);
        game.Do("press 200 200");
        for (double passed = 0; passed < seconds; passed += 0.1)
            game.Frame(0.1);
        game.Do($"release {200 + way} 200");
        Assert.Equal(heard, last);
        // 0.45 merely divides the two durations of the cases, 0.1 and 0.6.
        Assert.Equal(seconds > 0.45 ? 1 : 0, longs);
    }

    [Fact]
    public void A_list_scrolls_by_drag_and_wheel_and_its_rows_are_tapped()
    {
        using var game = new RunningGame();
        var list = new Scroller();
        var taps = new List<int>();
        var window = new SmallWindow("w", new(100, 100, 400, 300))
        {
            Content = () =>
            {
                // The view is 200 high and its content 1000, so it can scroll by 800 at most.
                list.Begin(new(0, 50, 400, 200), 20 * 50);
                list.Drag();
                for (int i = 0; i < 20; i++)
                {
                    // Rows are given in the content's own coordinates, from 0, which hold between
                    // Begin and End.
                    if (list.IsTapped(new(0, 50 * i, 400, 50)))
                        taps.Add(i);
                }
                list.End();
            },
        };
        SmallWindow.Show(game, window);
        // The view begins at 100 + 50 = 150, so y = 160 is 10 into it. Scrolled by 0, 50, 350 and
        // 0, that is 10, 60, 360 and 10 in the content: rows 0, 1, 7 and 0.
        game.Click(new GuiPoint(200, 160));
        game.Do("drag 200 300 200 250 0");   // down by one row
        game.Click(new GuiPoint(200, 160));
        game.Do("wheel -5 200 200");         // by 300, six rows
        game.Click(new GuiPoint(200, 160));
        game.Do("drag 200 200 200 700 0");   // no further than the beginning
        game.Click(new GuiPoint(200, 160));
        Assert.Equal([0, 1, 7, 0], taps);
        // The list has taken the drags, which would otherwise have moved the window.
        Assert.Equal(100, window.ScreenArea.Y);
    }
}
