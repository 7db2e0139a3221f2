/*
 * Clicks twice on one point where two things have a button, and checks that the second click
 * reaches neither. The theory opens the pair, lets a second pass after each, clicks, and collects
 * in a list the names of what was answered. A third click, 0.6 seconds later, has to reach what
 * lies below. The fact turns this round: there the first click opens a window under the pointer.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Whatever the first click closes or opens, the second one was not meant for what lies there then.</summary>
public sealed class DoubleClickTests
{
    [Theory]
    // what lies on top, what below, a point where both have a button
    [InlineData("message", "world", 600, 380)]
    [InlineData("message", "later message", 600, 380)]
    [InlineData("question", "message", 600, 380)]
    [InlineData("question", "world", 600, 380)]
    [InlineData("question", "later question", 600, 380)]
    [InlineData("question", "later question of a window", 600, 380)]
    [InlineData("question", "question of a window", 600, 380)]
    [InlineData("question of a window", "window", 600, 380)]
    [InlineData("phone's menu", "world", 300, 600)]
    public void Only_what_lies_on_top_is_answered(string top, string below, int x, int y)
    {
        using var server = new QuietServer();
        var answered = new List<string>();
        var window = new SmallWindow("w", new(400, 100, 500, 500));
        window.Content = () => Note("window", Gui.Button(new(0, 50, 500, 400)));
        new SceneObject("World").Add<World>().Pressed = () => Note("world", true);

        // The window opens just for the cases that name one; otherwise it would cover the world at
        // this point.
        if ((top + below).Contains("window", StringComparison.Ordinal))
            SmallWindow.Show(server.Game, window).GuiDepth = 1; // questions without a window lie above it
        // What is "later" waits behind the one already shown, so the top one is asked first. In
        // the other cases the lower thing comes first and the top one is opened over it.
        foreach (string thing in below.StartsWith("later", StringComparison.Ordinal) ? [top, below] : (string[])[below, top])
        {
            Show(thing);
            // Each thing has been open for a second before the first click, so a refusal can only
            // come from the click before.
            server.Game.Seconds(1);
        }
        Click();
        Click();
        Assert.Equal([top], answered);
        server.Game.Seconds(0.6);
        Click();
        Assert.Equal([top, below], answered);

        void Show(string thing)
        {
            // "world" and "window" match no branch, as they are there already. "question of a
            // window" does not end with "question", so it gets to the last branch.
            if (thing.EndsWith("message", StringComparison.Ordinal))
                Messages.Show(thing);
            else if (thing.EndsWith("question", StringComparison.Ordinal))
                Question.Ask(thing, () => Note(thing, true));
            else if (thing == "phone's menu")
                server.Game.Do("click mark \"menu\"");
            else if (thing.EndsWith("of a window", StringComparison.Ordinal))
                window.AskHere(thing, () => Note(thing, true));
        }

        void Click()
        {
            // Messages and the menu have no callback here. Their state before the click is
            // compared with the state after it, so both have to be read first.
            string? message = Messages.First;
            bool wasMenuOpen = MobileHud.IsMenuOpen;
            server.Game.Click(new GuiPoint(x, y));
            // Without a message both sides are null, nothing counts as answered, and the null name
            // is not added.
            Note(message!, message != Messages.First);
            Note("phone's menu", wasMenuOpen && !MobileHud.IsMenuOpen);
        }

        void Note(string thing, bool isAnswered)
        {
            if (isAnswered)
                answered.Add(thing);
        }
    }

    [Fact]
    public void What_opens_under_the_pointer_does_not_get_the_second_click()
    {
        using var game = new RunningGame();
        int answered = 0;
        SmallWindow below = new("below", new(400, 100, 300, 300)), above = new("above", new(400, 100, 300, 300));
        // The button is true only in the event that answers it; |= keeps the window open in the
        // events that follow.
        below.Content = () => above.IsOpen |= Gui.Button(new(0, 50, 300, 200));
        above.Content = () => answered += Gui.Button(new(0, 50, 300, 200)) ? 1 : 0;
        SmallWindow.Show(game, below, above);
        // Both windows have to be in the stack from the start, so the upper one is shown and then
        // closed again.
        above.IsOpen = false;
        game.Seconds(1);

        game.Click(new GuiPoint(500, 200));
        game.Click(new GuiPoint(500, 200));
        // The first click opened the upper window, whose button lies at the same point. The second
        // click must not count there.
        Assert.Equal((true, 0), (above.IsOpen, answered));
        game.Seconds(0.6);
        game.Click(new GuiPoint(500, 200));
        Assert.Equal(1, answered);
    }

    /// <summary>Hears of a click as the world does.</summary>
    sealed class World : Component
    {
        public Action? Pressed { get; set; }

        protected internal override void OnUpdate()
        {
            // A press counts for the world only where no part of the UI lies under the pointer.
            if (Input.WasMousePressed(0) && !GameHud.PointerOverUI(Input.MousePosition))
                Pressed?.Invoke();
        }
    }
}
