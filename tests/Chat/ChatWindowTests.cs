/*
 * Plays the chat's button and window as a finger would, through walkthrough commands and game time
 * that the test turns. A test makes a quiet server, builds the HUD with GameHud.EnsureExists, lets
 * frames pass so that there is something to press, and then reads Chat, Status and Preferences.
 * Dictation runs against a scripted recognizer whose answers the test sets between holds.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The chat as a player uses it.</summary>
public sealed class ChatWindowTests
{
    [Fact]
    public void Who_keeps_the_button_pressed_dictates()
    {
        using var server = new QuietServer();
        var game = server.Game;
        GameHud.EnsureExists();
        game.Seconds(0.2);
        // Presses, waits, releases and returns the last notice. The half second at the end gives
        // the chat frames in which to fetch the result. Coordinates are written with the invariant
        // culture, so a decimal comma cannot break the command.
        string Hold(double seconds)
        {
            var button = Chat.ChatButtonRect.Centre;
            game.Do(FormattableString.Invariant($"press {button.X} {button.Y}"));
            game.Seconds(seconds);
            game.Do(FormattableString.Invariant($"release {button.X} {button.Y}"));
            game.Seconds(0.5);
            return Status.Last;
        }

        Assert.Equal("Este teléfono no tiene reconocimiento de voz disponible.", Hold(4.2));
        var speech = new ScriptedSpeech();
        Chat.Speech = speech;
        // The recognizer starts without permission, so this hold only asks for it; the following
        // ones may listen.
        Assert.Equal("Permite el micrófono y vuelve a mantener el botón Chat 4 s para dictar.", Hold(4.2));
        // Under the four seconds nothing may reach the recognizer, not even a start.
        Hold(3.5);
        Assert.Equal("", speech.Calls);

        speech.Text = null;
        Assert.Equal("No se entendió. Mantén 4 s y habla de nuevo.", Hold(4.2));
        speech.Code = 5;
        Assert.Equal("Dictado no disponible (error 5).", Hold(4.2));
        speech.Code = 0;
        Chat.Draft = "mira ";
        // The result is trimmed, its no-break space becomes a plain one, and it is added to the
        // draft instead of replacing it.
        speech.Text = " ya\u00A0voy ";
        Hold(4.2);
        Assert.Equal(("mira ya voy", true), (Chat.Draft, Chat.Typing));
    }

    [Fact]
    public void A_tap_opens_the_chat_and_two_pin_what_was_said()
    {
        using var server = new QuietServer();
        GameHud.EnsureExists();
        server.Game.Seconds(0.2);
        server.Game.Do("click mark \"chat.button\"");
        server.Game.Do("click mark \"chat.button\"");
        server.Game.Seconds(1);
        // Two quick taps pin the history and store that, without leaving the player typing; one
        // tap alone, below, opens the input.
        Assert.Equal((true, false, 1), (Chat.IsPinned, Chat.Typing, Preferences.GetInt("chat.pinned")));

        server.Game.Do("click mark \"chat.button\"");
        server.Game.Seconds(0.5);
        Assert.True(Chat.Typing);
        server.Game.Do("key Escape");
        server.Game.Seconds(1);
        Assert.False(Chat.Typing);
    }

    [Fact]
    public void Size_and_place_are_remembered_and_can_be_reset()
    {
        using var server = new QuietServer();
        var game = server.Game;
        // Both values lie out of range and are stored before the HUD exists: the letters come back
        // as 1.6 and the window ends at the screen's right edge.
        Preferences.Set("chat.font.", 2.5f);
        Preferences.Set("chat.win.x", 5000f);
        GameHud.EnsureExists();
        Chat.OpenInput();
        game.Seconds(0.2);
        var window = HudWindows.Now.Chat;
        Assert.Equal((1.6f, Screen.Width), (Chat.LetterFactor, window.ScreenArea.Right));

        game.Do("click \"A+\"");
        // At the upper limit "A+" changes nothing and gives no notice; "A-" then steps from 1.6 to
        // 1.5.
        Assert.Equal("", Status.Last);
        game.Do("click \"A-\"");
        Assert.Equal(("Letra del chat 150%", 1.5f), (Status.Last, Preferences.GetFloat("chat.font.")));

        Chat.ResetWindow();
        game.Seconds(0.2);
        Assert.Equal(Screen.Width / 2f, window.ScreenArea.Centre.X, 0.5f);
        game.Do("drag in chatwin 300 5 to chatwin 250 -45 0.2");
        Assert.Equal((window.ScreenArea.X, window.ScreenArea.Y), (Preferences.GetFloat("chat.win.x"), Preferences.GetFloat("chat.win.y")));
    }

    [Fact]
    public void A_name_that_the_player_deletes_does_not_come_back_while_he_writes()
    {
        using var server = new QuietServer();
        var game = server.Game;
        GameHud.EnsureExists();
        Chat.Receive("Bob", "hola", true);
        // An empty name is filled in with whoever whispered last.
        Chat.StartWhisper("");
        game.Seconds(0.2);
        Assert.Equal("Bob", Chat.WhisperTo);
        game.Do("click mark \"chat.to\"");
        // Three deletions empty "Bob". Were the name filled in again at that moment, typing would
        // give "BobAna".
        for (int i = 0; i < 3; i++)
            game.Do("key Backspace");
        game.Do("type \"Ana\"");
        Assert.Equal("Ana", Chat.WhisperTo);
    }

    sealed class ScriptedSpeech : ISpeech
    {
        bool isAllowed;
        public string? Text { get; set; }
        public int Code { get; set; }
        public string Calls { get; private set; } = "";

        public bool IsAllowed => isAllowed;
        public void AskPermission() => isAllowed = true;
        public bool IsAvailable() => true;
        public void Start() => Calls += "start ";
        public void Stop() => Calls += "stop ";
        public void Cancel() => Calls += "cancel ";
        /// <summary>
        /// An error code outweighs everything and gives 3. Otherwise it is 2 once Stop was the last
        /// call, and 1 until then, so a new Start leads back to 1.
        /// </summary>
        public int State() => Code != 0 ? 3 : Calls.EndsWith("stop ", StringComparison.Ordinal) ? 2 : 1;
        public string Partial() => "ya";
        public int Error() => Code;
        public string? Take() => Text;
    }
}
