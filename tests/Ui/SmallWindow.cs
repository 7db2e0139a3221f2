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

    /// <summary>Opens them, later ones in front.</summary>
    public static void Show(RunningGame game, params GameWindow[] windows)
    {
        foreach (var window in windows)
            window.IsOpen = true;
        new SceneObject("Windows").Add<Host>().Stack = new([.. windows.Select(window => (GameWindow[])[window])]);
        game.Frame();
        game.Frame();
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
