using Orvane.Engine;

namespace Orvane;

/// <summary>Leads from the start through login and character choice into the world, one scene after the other.</summary>
sealed partial class GameStateManager : Component
{
    public static GameStateManager? Instance { get => field.Alive() ? field : null; private set; }

    public GameState State { get; private set; }

    /// <summary>Changes the state at once; its scene follows at the end of the frame. Asking again loads the scene again.</summary>
    public void TransitionTo(GameState newState)
    {
        State = newState;
        string? scene = newState switch
        {
            GameState.Login => "LoginScene",
            GameState.CharSelect => "CharSelectScene",
            GameState.Loading => "LoadingScene",
            GameState.InGame => "GameScene",
            _ => null,
        };
        if (scene is not null)
            Scenes.Load(scene);
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        Owner.KeepAcrossScenes();
    }

    protected override void OnSetUp() => _ = StartupAsync();

    /// <summary>Updates, then the login screen, which tells that the servers are being looked for. Whatever fails, the player reaches it.</summary>
    async Task StartupAsync()
    {
        State = GameState.Startup;
        await Try(MobileUpdater.RunAsync);
        var servers = Try(ServerListClient.FetchAsync);
        ShaderWarmup.Run();
        TransitionTo(GameState.Login);
        await servers;
    }

    static async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception error)
        {
            Log.Exception(error, "Inicio");
        }
    }
}
