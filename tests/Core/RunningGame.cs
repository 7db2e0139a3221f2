using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The engine with the game's stores fresh and clocks that the test turns, in a data folder of its own.</summary>
sealed class RunningGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;

    public List<string> Lines { get; } = [];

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
    }

    public void Frame(double seconds = 1 / 30.0)
    {
        Clock.TurnByHand(seconds);
        App.RunFrame();
    }

    public void Dispose()
    {
        App.Stop();
        Log.Written -= Keep;
        GameStart.Reset();
        Directory.Delete(folder, recursive: true);
    }

    void Keep(LogLine line)
    {
        lock (Lines)
            Lines.Add(line.Text);
    }
}
