/*
 * Plays the server list, the login and the choice of characters while the practice server refuses,
 * keeps silent or answers late. Each test gets a server and a game of its own, since xUnit makes a
 * new instance for each, and the constructor joins the two. A test sets the trouble with Run, acts
 * by clicks and typing, and waits with Until for the words or the scene that must follow.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The screens before the world, on a server that behaves badly.</summary>
public sealed class StartScreenTests : IDisposable
{
    readonly PracticeServer server = new();
    readonly RunningGame game = new("StartScene", "update=off\nproxy=ws://practice/ws");

    public StartScreenTests() => game.PlayOn(server);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_server_that_never_answers_is_waited_for_on_a_screen()
    {
        game.Expect("[Servers] ConnectServer no disponible");
        // Takes the place of the practice server, so nothing answers the connection.
        game.Server = _ => { };
        game.Frames(3);
        Assert.True(game.Shows("Buscando servidores..."));
        game.Until(() => game.Shows("Contraseña"), seconds: 20);
        Assert.True(game.Shows("No se pudo conectar con ningún servidor."));
    }

    /// <summary>
    /// Codes 0 and 2 give the same words: the player isn't told whether the account or the password
    /// was wrong.
    /// </summary>
    [Theory]
    [InlineData("login 0", "La cuenta o la contraseña no es correcta.")]
    [InlineData("login 2", "La cuenta o la contraseña no es correcta.")]
    [InlineData("login 3", "El servidor no te deja entrar ahora. Inténtalo de nuevo en un momento.")]
    [InlineData("silent on", "El servidor no responde.")]
    public void A_refused_login_says_why(string trouble, string words)
    {
        game.Expect("[NET] Login failed");
        game.Until(() => game.Shows("Entrar"));
        game.Click("Entrar");
        game.Until(() => game.Shows("Contraseña"));
        game.Click("Cuenta");
        game.Do("type \"orvane\"");
        game.Do("key Tab");
        game.Do("type \"orvane\"");
        Assert.True(game.Shows("●●●●●●"));
        server.Run(trouble);
        game.Click("Entrar");
        game.Until(() => game.Shows(words), seconds: 10);

        // The next try may succeed.
        server.Run("silent off");
        game.Click("Entrar");
        game.Until(() => Scenes.ActiveName == "CharSelectScene");
    }

    [Fact]
    public void A_lost_list_of_characters_leaves_a_way_back()
    {
        game.LogIn("orvane");
        // Only after the login, so that the silence hits the list alone.
        server.Run("silent on");
        game.Seconds(1);
        Assert.True(game.Shows("Volver al login"));
        NetworkManager.Instance!.SendRequestCharacterList();
        game.Until(() => game.Shows("El servidor no responde."), seconds: 10);
        game.Expect("[NET] Closed");
        game.Click("Volver al login");
        game.Until(() => Scenes.ActiveName == "LoginScene", seconds: 3);
    }

    [Fact]
    public void Who_presses_again_on_a_slow_line_creates_and_deletes_one_character()
    {
        game.Expect("[CharSelect] falta");
        game.LogIn("vacia");
        server.Run("late 2");
        game.Until(() => game.Shows("Create"));
        game.Click("Create");
        game.Do("click under \"Nombre (4 a 10 letras o números)\"");
        game.Do("type \"Nuria\"");
        PressAgainAndAgain("Crear");
        Assert.True(game.Shows("Personaje Nuria creado."));

        game.Do("click under \"Dark Knight 1\"");
        game.Click("Delete");
        game.Do("click under \"Código de seguridad (o contraseña de la cuenta):\"");
        game.Do("type \"vacia\"");
        PressAgainAndAgain("Borrar");
        Assert.True(game.Shows("Personaje Nuria borrado."));

        void PressAgainAndAgain(string button)
        {
            // The presses fall at 0, 0.4, 0.8, 1.2 and 1.6 s, all before an answer that takes 2 s.
            // The 3 s afterwards leave time for the answer to the last press too, so a second
            // request would have been answered before the text is checked.
            for (int i = 0; i < 5; i++, game.Seconds(0.4))
                game.Click(button);
            game.Seconds(3);
        }
    }

    [Fact]
    public void Every_server_of_a_long_list_can_be_reached()
    {
        server.Run("servers " + string.Join(' ', Enumerable.Range(0, 12).Select(id => $"{id}:5")));
        game.Until(() => game.Shows("Entrar"));
        Assert.False(game.Shows("Servidor 11"));
        var row = Walkthrough.PlaceOf("Servidor 0");
        game.Do($"wheel -100 {(int)row.X} {(int)row.Y}");
        game.Frame();
        // Click counts from 1, so the number of buttons picks the last one, which after scrolling
        // is that of server 11.
        game.Click("Entrar", game.Texts.Count(text => text == "Entrar"));
        game.Until(() => game.Shows("Contraseña"));
        Assert.Equal(11, ServerListClient.SelectedId);
    }
}
