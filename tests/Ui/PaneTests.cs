using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>A window with a popup that hangs over its neighbour, and a bar of the HUD below both.</summary>
public sealed class PaneTests
{
    [Theory]
    [InlineData(150, 150, "window")]
    [InlineData(250, 150, "popup")]      // within its window
    [InlineData(350, 150, "popup")]      // over the neighbour
    [InlineData(450, 150, "neighbour")]
    [InlineData(150, 650, "bar")]
    [InlineData(350, 250, "neighbour")]  // which also covers the bar
    [InlineData(800, 400, "world")]
    [InlineData(50, 160, "window")]      // a finger's reach, where nothing else lies
    [InlineData(320, 270, "neighbour")]
    public void The_part_painted_last_gets_the_press(int x, int y, string who)
    {
        using var game = new RunningGame();
        string heard = "";
        var neighbour = new SmallWindow("neighbour", new(300, 100, 200, 200)) { Content = () => Ask("neighbour", new(0, 0, 200, 200)) };
        var window = new SmallWindow("window", new(100, 100, 200, 200))
        {
            Content = () =>
            {
                // The window asks first, and yet it gets nothing that lies under its popup.
                Ask("window", new(-60, 0, 460, 200));
                Pane.Reach(new(-60, 50, 60, 50));
                Pane.Reach(new(200, 150, 50, 40));
                var area = new Rect(120, 20, 180, 60);
                using (Pane.Begin("popup", area))
                    Ask("popup", area);
            },
        };
        new SceneObject("World").Add<Part>().Ask = () => Ask("world", new(0, 0, 1280, 720));
        new SceneObject("Bar").Add<Part>().Ask = () =>
        {
            using var _ = Pane.BeginHud();
            Pane.Shield(new(0, 240, 1280, 20));
            Pane.Shield(new(0, 600, 1280, 120));
            Ask("bar", new(0, 240, 1280, 20));
            Ask("bar", new(0, 600, 1280, 120));
        };
        SmallWindow.Show(game, neighbour, window);

        Assert.Equal(who != "world", GameHud.PointerOverUI(new GuiPoint(x, y).ToScreen()));
        game.Do($"press {x} {y}");
        Assert.Equal(who, heard);
        // Wherever it ends, it stays with whoever was pressed.
        game.Do("release 800 400");
        Assert.Equal(who + "!", heard);

        void Ask(string name, Rect area)
        {
            if (Gui.Event.Kind == GuiEventKind.Press && area.Contains(Gui.Event.Position))
            {
                heard = name;
                Gui.Event.Use();
            }
            if (Gui.Event.Kind == GuiEventKind.Release && heard == name)
                heard += "!";
        }
    }

    sealed class Part : Component
    {
        public Action? Ask { get; set; }
        protected internal override void OnGui() => Ask?.Invoke();
    }
}
