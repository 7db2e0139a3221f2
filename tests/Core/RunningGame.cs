using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The engine with the game's stores fresh and clocks that the test turns, in a data folder of its own.</summary>
sealed class RunningGame : TestHost
{
    /// <summary>Most tests run without the asset tree.</summary>
    static readonly string[] missingAssets =
    [
        "[Audio] falta", "[Data] Falta", "[Efectos] falta", "[Gate] falta", "[HUD] sin icono", "[Inv] SIN ÍCONO", "[Login3D] Faltan", "[Mapa] No hay archivos", "[MapAttributes] No existe",
        "[Model] número", "[Quest] falta", "[SMD] No existe", "no tiene vértices", "[Tex] No se encontró", "falta Tile", "[WorldObjectPlacer] No existe",
    ];

    public RunningGame(string scene = "Empty", string configuration = "update=off")
        : base(new AppSettings { FirstScene = scene }, folder => Prepare(folder, configuration))
    {
        Expect(missingAssets);
        EventOverlay.Boot();
    }

    /// <summary>Stands in the world of a practice server with one of the account's characters.</summary>
    public static RunningGame InWorld(string hero = "Bruno", PracticeServer? server = null, string account = "orvane", bool extended = false, bool withAssets = false, bool withTour = false, string? assets = null)
    {
        if (withAssets)
            SampleAssets.Make(assets = ProjectFolder.Assets, seed: 1, _ => { });
        var game = new RunningGame("StartScene", "update=off\nproxy=ws://practice/ws" + (assets is null ? "" : "\nassets=" + assets));
        try
        {
            UiConfig.ApplyText($$"""{ "net": { "protocol106": {{(extended ? "true" : "false")}} }, "help": { "tour": {{(withTour ? "true" : "false")}} }, "gfx": { "navidad": { "ziruride": 0 }, "perf": { "hitch": { "ping": false } } } }""", "prueba");
            game.PlayOn(server ?? new PracticeServer());
            game.LogIn(account);
            game.Enter(hero);
            return game;
        }
        catch
        {
            game.Dispose();
            throw;
        }
    }

    /// <summary>Brings a message of the client to the practice server: at once, unless a test has a slower way.</summary>
    public Action<Connection, byte[]> Deliver { get; set; } = static (connection, message) => connection.Receive(message);

    /// <summary>From the list of servers through the form, as a player would; the password is the account's name.</summary>
    public void LogIn(string account)
    {
        Until(() => Shows("Entrar"));
        Click("Entrar");
        Until(() => Shows("Contraseña"));
        Click("Cuenta");
        Do($"type \"{account}\"");
        Click("Contraseña");
        Do($"type \"{account}\"");
        Click("Entrar");
        Until(() => Scenes.ActiveName == "CharSelectScene");
    }

    /// <summary>From the choice of the character into the world.</summary>
    public void Enter(string hero)
    {
        Until(() => GameStateManager.CharacterList.Exists(character => character.Name == hero) && CharSelectSceneController.Instance is not null);
        CharSelectSceneController.Instance!.SelectSlot(GameStateManager.CharacterList.FindIndex(character => character.Name == hero));
        CharSelectSceneController.Instance.EnterWorld();
        Until(() => Hero.Figure is not null && Hero.MaxHp > 1 && Hero.Skills.Count + Hero.Inventory.Count > 0);
    }

    /// <summary>Connections of the game end at this server, in memory, and its time passes with the game's.</summary>
    public void PlayOn(PracticeServer server)
    {
        TimePasses += server.Advance;
        WalkSteps.TellServer = command => server.Run(command) is { } mistake ? throw new WalkthroughFailure(mistake) : Task.CompletedTask;
        Server = end =>
        {
            if (server.Connect(new Uri(end.Address).PathAndQuery, new ClientEnd(end)) is not { } connection)
            {
                end.Refuse("sin servidor");
                return;
            }
            end.Received = message => Deliver(connection, message);
            end.HungUp = connection.Closed;
            end.Accept();
        };
    }

    protected override void ForgetState()
    {
        Stores.Reset();
        Preferences.Reset();
        AssetPaths.Forget();
    }

    static RunningGame() => WalkSteps.Register();

    static void Prepare(string folder, string configuration)
    {
        File.WriteAllText(Path.Combine(folder, "rynmobile.cfg"), configuration);
        Stores.Reset();
        // What comes by chance comes at the same moments in each run.
        Dice.Main.Seed(1);
        Effects.Dice.Seed(1);
        Shader.AddFrom(typeof(GameStart).Assembly);
        Scenes.Register("Empty", () => EffectsRunner.Start());
        GameStart.RegisterScenes();
    }

    sealed class ClientEnd(FarEnd end) : IClientEnd
    {
        public void Deliver(byte[] message) => end.Send(message);
        public void Close() => end.Close(1000);
        public void Drop() => end.Close(1006);
    }
}
