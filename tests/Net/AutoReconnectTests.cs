/*
 * Plays a lost, cancelled or changed connection against a practice server and checks who ends up
 * connected, in which state and with what on screen. The constructor takes the whole way from
 * server list through login and character choice into GameScene, and xUnit repeats it for each
 * test. From there a test disturbs the line with commands to the server or calls AutoReconnect
 * itself, then turns frames until Busy changes. Log lines that a disturbance causes are announced
 * with Expect beforehand.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class AutoReconnectTests : IDisposable
{
    readonly PracticeServer server = new();
    readonly RunningGame game = new("StartScene", "update=off\nproxy=ws://practica/ws");

    public AutoReconnectTests()
    {
        game.PlayOn(server);
        // The list arrives over several frames, and Servers[0] can't be read before it is there.
        game.Until(() => ServerListClient.Servers.Count > 0 && !ServerListClient.IsBusy);
        Assert.True(game.Finish(ServerListClient.SelectAsync(ServerListClient.Servers[0])));
        NetworkManager.Instance!.SendLoginRequest("orvane", "orvane");
        game.Until(() => Scenes.ActiveName == "CharSelectScene" && GameStateManager.CharacterList.Count > 1);
        game.Frame();
        // Slot 1 is Bruno, whose name the reconnection lines below repeat.
        CharSelectSceneController.Instance!.SelectSlot(1);
        CharSelectSceneController.Instance.EnterWorld();
        game.Until(() => Scenes.ActiveName == "GameScene");
        game.Frame();
    }

    [Theory]
    [InlineData("", "[NET] Reconectado con Bruno (intento 1).")]
    [InlineData("3", "[NET] Reconectado con Bruno (intento 2).")]
    [InlineData("0", "[NET] Reconexión: login respondió 0.")] // hopeless: no second attempt
    public void A_lost_connection_comes_back_unless_the_login_is_refused(string answers, string line)
    {
        game.Expect("[NET] Closed", "[NET] Reconexión");
        server.Run("login " + answers);
        server.Run("drop");
        // The loss is noticed some frames after the drop. Without this wait the next one would end
        // at once, as Busy is still false.
        game.Until(() => AutoReconnect.Busy);
        game.Until(() => !AutoReconnect.Busy);

        Assert.Contains(line, game.Lines);
        Assert.Equal(answers == "0", AutoReconnect.Failed);
        Assert.Equal(answers != "0", NetworkManager.Instance!.IsConnected);
        // Even a refused reconnection leaves the state InGame; giving up doesn't by itself lead
        // back to the login.
        Assert.Equal(GameState.InGame, GameStateManager.Instance!.State);
    }

    [Fact]
    public void A_cancelled_change_of_server_leaves_the_next_connection_alone()
    {
        game.Expect("[NET] Closed");
        AutoReconnect.SwitchServer(ServerListClient.Servers[1]);
        game.Frame();
        AutoReconnect.Cancel();
        GameStateManager.Instance!.TransitionTo(GameState.Login);
        Assert.True(game.Finish(NetworkManager.Instance!.Connect(ServerListClient.GameUrl)));
        // Leaves time for anything the cancelled change still has under way to do its harm: close
        // the new line or select the other server.
        game.Seconds(3);
        Assert.True(ServerListClient.GameConnected);
        Assert.Equal(ServerListClient.Servers[0].Id, ServerListClient.SelectedId);
    }

    [Fact]
    public void Who_must_return_to_his_server_is_told_his_money_anew()
    {
        // The other one is full.
        game.Expect("[NET]", "[Servers]");
        AutoReconnect.SwitchServer(ServerListClient.Servers[1]);
        game.Until(() => game.Sent.Any(message => message is [_, _, 0xF1, 0x02, ..]));
        // Messages up to here include those of the first entry into the world. Only a D2 01 sent
        // later proves that the money was asked for again.
        int before = game.Sent.Length;
        game.Until(() => !AutoReconnect.Busy);
        Assert.Equal((ServerListClient.Servers[0].Id, true), (ServerListClient.SelectedId, NetworkManager.Instance!.IsConnected));
        Assert.Contains(game.Sent.Skip(before), message => message is [_, _, 0xD2, 0x01, ..]);
    }

    [Fact]
    public void A_second_answer_to_its_login_belongs_to_the_reconnection_too()
    {
        game.Expect("[NET] Closed", "[NET] Reconexión");
        server.Run("drop");
        // The first F1 01 was sent by the constructor, the second by the reconnection, so its
        // login is now under way.
        game.Until(() => AutoReconnect.Busy && game.Sent.Count(message => message is [_, _, 0xF1, 0x01, ..]) == 2);
        // Two accepting answers are put in by hand. Neither may be taken for a login from the
        // start screens, which would change the state.
        for (int i = 0; i < 2; i++)
            PacketRouter.Route([0xC1, 0x05, 0xF1, 0x01, 0x01]);
        Assert.Equal(GameState.InGame, GameStateManager.Instance!.State);
        game.Until(() => !AutoReconnect.Busy);
        Assert.Equal(GameState.InGame, GameStateManager.Instance!.State);
    }

    [Fact]
    public void A_choice_of_server_that_lost_its_line_leaves_the_next_one_alone()
    {
        game.Expect("[NET] Closed");
        // While the server is silent the choice can't finish. It is still waiting when the new
        // connection replaces the line it asked on.
        server.Run("silent on");
        var choice = ServerListClient.ResolveAsync(ServerListClient.Servers[1]);
        game.Seconds(1);
        server.Run("silent off");
        Assert.True(game.Finish(NetworkManager.Instance!.Connect(ServerListClient.GameUrl)));
        // The old choice has to end with false rather than hang, and without closing the
        // connection that is now in use.
        Assert.False(game.Finish(choice));
        Assert.True(NetworkManager.Instance.IsConnected);
    }

    [Fact]
    public void The_panel_of_a_lost_connection_keeps_clicks_from_the_world()
    {
        game.Expect("[NET]");
        server.Run("gone on");
        server.Run("drop");
        game.Until(() => game.Shows("Volver al login"));
        game.Frame();
        Assert.True(Pane.Covers(Walkthrough.PlaceOf("Volver al login")));

        // In a fight it appears under the pointer: a click that was meant for a monster doesn't end the reconnection.
        game.Click("Volver al login");
        // The first click came too soon after the panel appeared and is ignored; a second later
        // the same click counts.
        game.Seconds(1);
        Assert.True(AutoReconnect.Busy);
        game.Click("Volver al login");
        Assert.False(AutoReconnect.Busy);
    }

    [Fact]
    public void A_long_frame_is_no_lost_connection()
    {
        // From here an answer is awaited, so silence could be taken for a dead line.
        NetworkManager.ExpectReply();
        new SceneObject("lento").Add<LongFrame>().Meanwhile = () => server.Run("announce Hola");
        game.Seconds(1);
        Assert.False(NetworkManager.SuspectDead || AutoReconnect.Busy);
    }

    /// <summary>Once, half a minute passes between what a frame hears and what it paints.</summary>
    sealed class LongFrame : Component
    {
        public Action Meanwhile { get; set; } = null!;

        protected internal override void OnLateUpdate()
        {
            Clock.TurnByHand(30);
            // The message comes after the clock has jumped, so the next frame finds both the long
            // wait and the answer. The answer must win.
            Meanwhile();
            Owner.Destroy();
        }
    }

    [Fact]
    public void Logging_out_is_no_lost_connection()
    {
        game.Expect("[NET] Closed");
        AutoReconnect.LogoutToLogin();
        // Looks at each frame on the way out, since a panel or a reconnection that flashed up
        // briefly would be gone by the end.
        while (Scenes.ActiveName == "GameScene")
        {
            game.Frame();
            Assert.False(AutoReconnect.Busy || game.Shows("Volver al login"));
        }
        Assert.Equal(("LoginScene", 1), (Scenes.ActiveName, StartUi.Stage));
    }

    public void Dispose() => game.Dispose();
}
