/*
 * Starts games without a practice server and checks how scenes and GameStateManager work together,
 * and that the start of a game settles how numbers are written.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class StartTests
{
    [Fact]
    public void Without_servers_the_player_still_reaches_the_login()
    {
        // Nothing is expected to listen on port 1 of this machine, so the connection fails and the
        // way to the login must not depend on it.
        using var game = new RunningGame("StartScene", "update=off\nproxy=ws://127.0.0.1:1/ws");
        game.Expect("[Servers] ConnectServer no disponible");
        game.Until(() => game.Shows("Contraseña"));

        Assert.Equal(("LoginScene", GameState.Login), (Scenes.ActiveName, GameStateManager.Instance!.State));
        Assert.Contains("[Updater] desactivado (update=off)", game.Lines);
    }

    [Fact]
    public void Asking_for_the_present_state_loads_its_scene_again()
    {
        using var game = new RunningGame("GameScene");
        var manager = new SceneObject("m").Add<GameStateManager>();
        new SceneObject("m2").Add<GameStateManager>(); // a second one goes again
        manager.TransitionTo(GameState.InGame);
        Assert.Equal(GameState.InGame, manager.State);

        // Taken before the frame because the scene is loaded only in it. A different hud then
        // proves the new load, while the manager outlives it.
        var hud = GameHud.Instance;
        game.Frame();
        Assert.NotSame(hud, GameHud.Instance);
        Assert.Same(manager, GameStateManager.Instance);
        Assert.Null(Scenes.Find("m2"));
    }

    [Fact]
    public void Numbers_are_written_alike_on_every_system()
    {
        // Spanish writes 1234,5. The culture is set before the game starts, so the start itself
        // has to replace it.
        Thread.CurrentThread.CurrentCulture = new("es-ES");
        using var game = new RunningGame();
        Assert.Equal("1234.5", $"{1234.5}");
    }
}
