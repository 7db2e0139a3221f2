using Orvane.Engine;
using Orvane.Practice;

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

    /// <summary>Connections of the game end at this server, in memory, and its time passes with the game's.</summary>
    public void PlayOn(PracticeServer server)
    {
        TimePasses += server.Advance;
        Server = end =>
        {
            if (server.Connect(new Uri(end.Address).PathAndQuery, new ClientEnd(end)) is not { } connection)
            {
                end.Refuse("sin servidor");
                return;
            }
            end.Received = connection.Receive;
            end.HungUp = connection.Closed;
            end.Accept();
        };
    }

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            Stores.Reset();
            Preferences.Reset();
            AssetPaths.Forget();
        }
    }

    static void Prepare(string folder, string configuration)
    {
        File.WriteAllText(Path.Combine(folder, "rynmobile.cfg"), configuration);
        Stores.Reset();
        Shader.AddFrom(typeof(GameStart).Assembly);
        Scenes.Register("Empty", () => { });
        GameStart.RegisterScenes();
    }

    sealed class ClientEnd(FarEnd end) : IClientEnd
    {
        public void Deliver(byte[] message) => end.Send(message);
        public void Close() => end.Close(1000);
        public void Drop() => end.Close(1006);
    }
}
