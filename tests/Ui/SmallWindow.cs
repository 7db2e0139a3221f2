using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>A window that remembers what reached its content. Those of a game lie in one stack, each in a group of its own.</summary>
sealed class SmallWindow(WindowMemory memory, Rect usual) : GameWindow(memory)
{
    public Action? Content { get; set; }
    public int Openings { get; private set; }
    public float Unit { get; init; } = 1;

    protected override float OffsetUnit => Unit;
    protected override WindowPlace UsualPlace(float zoom) => new(usual.X, usual.Y, usual.Width, usual.Height, zoom);
    protected override void OnOpen() => Openings++;
    protected override void Draw() => Content?.Invoke();

    public void AskHere(string text, Action ifYes) => Ask(text, ifYes);

    /// <summary>Opens them, later ones in front. What draws them can be given another depth.</summary>
    public static Component Show(RunningGame game, params GameWindow[] windows)
    {
        foreach (var window in windows)
            window.IsOpen = true;
        var host = new SceneObject("Windows").Add<Host>();
        host.Stack = new([.. windows.Select(window => (GameWindow[])[window])]);
        game.Frame();
        game.Frame();
        return host;
    }

    sealed class Host : Component
    {
        public WindowStack? Stack { get; set; }

        protected internal override void OnGui()
        {
            using (Pane.BeginHud())
            {
                Stack?.Run();
                ItemDrag.Finish();
            }
        }
    }
}
