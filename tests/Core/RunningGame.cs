using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The engine with the game's stores fresh and clocks that the test turns, in a data folder of its own.</summary>
sealed class RunningGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;

    readonly SynchronizationContext? before = SynchronizationContext.Current;

    public List<string> Lines { get; } = [];

    /// <summary>What the last frame let the player read, in drawing order.</summary>
    public string[] Texts => [.. GuiRecord.Items.ToArray().Where(item => item.IsVisible).Select(item => item.Text).OfType<string>()];

    public RunningGame(string scene = "Empty", string configuration = "update=off")
    {
        File.WriteAllText(Path.Combine(folder, "rynmobile.cfg"), configuration);
        GameStart.Reset();
        Preferences.Reset();
        DataFolder.Root = folder;
        Log.Written += Keep;
        Scenes.Register("Empty", () => { });
        GameStart.RegisterScenes();
        App.Start(new AppSettings { Test = true, DataFolder = folder, FirstScene = scene });
        GuiRecord.IsOn = true;
    }

    public void Frame(double seconds = 1 / 30.0)
    {
        Clock.TurnByHand(seconds);
        App.RunFrame();
    }

    /// <summary>Presses on a text and lets go; when several read like that, on the one in front.</summary>
    public void Click(string text)
    {
        var place = GuiRecord.Items.ToArray().Last(item => item.Text == text && item.IsVisible).Visible.Centre;
        foreach (var kind in new[] { InputKind.MouseDown, InputKind.MouseUp })
        {
            Input.Inject(new(kind) { Position = new GuiPoint(place.X, place.Y).ToScreen() });
            Frame();
        }
    }

    /// <summary>Runs frames without game time until something outside this process or on another thread has answered.</summary>
    public void Until(Func<bool> isDone) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Frame(0);
        return isDone();
    }, 10_000));

    public void Dispose()
    {
        App.Stop();
        // The engine took this thread for itself.
        SynchronizationContext.SetSynchronizationContext(before);
        Log.Written -= Keep;
        GameStart.Reset();
        Preferences.Reset();
        AssetPaths.Forget();
        Directory.Delete(folder, recursive: true);
    }

    void Keep(LogLine line)
    {
        lock (Lines)
            Lines.Add(line.Text);
    }
}
