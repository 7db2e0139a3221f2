using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The engine with the game's stores fresh and clocks that the test turns, in a data folder of its own.</summary>
sealed class RunningGame : TestHost
{
    /// <summary>Most tests run without the asset tree.</summary>
    static readonly string[] missingAssets =
    [
        "[Audio] falta", "[Data] Falta", "[Gate] falta", "[Login3D] Faltan", "[Mapa] No hay archivos", "[MapAttributes] No existe",
        "[Model] número", "[SMD] No existe", "no tiene vértices", "[Tex] No se encontró", "falta Tile", "[WorldObjectPlacer] No existe",
    ];

    public RunningGame(string scene = "Empty", string configuration = "update=off")
        : base(new AppSettings { FirstScene = scene }, folder => Prepare(folder, configuration)) => Expect(missingAssets);

    public override void Dispose()
    {
        base.Dispose();
        GameStart.Reset();
        Preferences.Reset();
        AssetPaths.Forget();
    }

    static void Prepare(string folder, string configuration)
    {
        File.WriteAllText(Path.Combine(folder, "rynmobile.cfg"), configuration);
        GameStart.Reset();
        Scenes.Register("Empty", () => { });
        GameStart.RegisterScenes();
    }
}
