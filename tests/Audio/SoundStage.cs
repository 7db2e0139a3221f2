using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>
/// A running game with full volumes and an asset folder of its own. Its sounds are constant levels, so that one sample tells which of them play.
/// </summary>
sealed class SoundStage : IDisposable
{
    readonly string assets = Directory.CreateTempSubdirectory("orvane").FullName;

    public RunningGame Game { get; }

    public SoundStage(string scene = "Empty")
    {
        Game = new(scene);
        Preferences.Set("zk.assets", assets);
        GameSettings.Set(quality: 2, music: 1, sfx: 1, touch: 1, names: true, itemNames: true, musicLoop: false, sound3d: true, renderScale: 0);
    }

    /// <summary>The path is one below the asset folder, without its ending.</summary>
    public void Give(string path, float level, double seconds = 5) =>
        Give(path + ".wav", Wav.Write(Enumerable.Repeat(level, (int)(Wav.RATE * seconds)).ToArray()));

    public void Give(string path, byte[] content)
    {
        string file = Path.Combine(ClientConfig.AssetsRoot, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
        AssetPaths.Forget();
    }

    /// <summary>Loads what is wanted and then plays for some seconds.</summary>
    public void Run(double seconds)
    {
        Game.UntilAnswered(() => Worker.UnderWay == 0);
        for (double end = Clock.RealNow + seconds; Clock.RealNow < end - 0.001;)
            Game.Frame(0.01);
    }

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(assets, recursive: true);
    }
}
