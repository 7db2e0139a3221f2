/*
 * Follows a running hunt through a pause of the app, a hand-over to the server and the hero's
 * return. Hunting tells the practice server how to answer and starts the helper; the tests then
 * pause the game or press the buttons and compare the status line, the notices and the connection.
 * The last test needs no hunt: it writes the stored snapshot itself and checks what is told on
 * return.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What becomes of a hunt while the system pauses the game.</summary>
public sealed class BackgroundTests
{
    /// <summary>
    /// An absence of 5 seconds is too short for a report, 40 is told in seconds, and 95 is rounded
    /// up to 2 minutes.
    /// </summary>
    [Theory]
    // what the server answers, the player's switch, seconds away; what the player reads on the return, and what he was told meanwhile
    [InlineData("start",  true,  40, "Volviste: tu personaje estaba en Offlevel, retomando...", "")]
    [InlineData("refuse", true,  40, "El Offlevel NO se activó (el servidor no pudo iniciarlo): tu personaje estuvo quieto 40 s. El RYN Helper sigue activo.", "Offlevel NO activado")]
    [InlineData("silent", true,  40, "El servidor no confirmó el Offlevel: tu personaje pudo quedar quieto 40 s.", "Offlevel sin confirmar")]
    [InlineData("start",  false, 95, "Tu personaje quedó quieto 2 min: el RYN Helper no caza con la app en segundo plano. Activa \"Auto al bloquear\" (Helper > Offline) para seguir cazando.", "Tu personaje quedó quieto")]
    [InlineData("start",  true,   5, "RYN Helper en marcha.", "")]
    public void The_server_hunts_on_or_the_player_learns_why_not(string answer, bool isWanted, int seconds, string report, string notice)
    {
        using var game = Hunting(answer);
        // These lines are announced before the pause, as the take-over and the closed connection
        // belong to the test.
        game.Expect("Offlevel", "/offlevel", "[NET] Closed");
        RynBackground.AutoOffEnabled = isWanted;
        game.Pause(seconds);
        game.Frames(2);
        Assert.Equal(report, Status.Last);
        Assert.Equal(notice, Notices().LastOrDefault() ?? "");
        Assert.Equal(isWanted, RynHelper.Running);
        // The switch alone is not enough: the player must also have been away for more than 10
        // seconds. A refused or silent server still leaves it active at this point.
        Assert.Equal(isWanted && seconds > 10, RynBackground.AutoOffActive);
        // Long enough for the take-over to end by itself.
        game.Seconds(41);
        Assert.False(RynBackground.AutoOffActive);

        // Whoever was taken over is back in the world by now.
        Assert.True(NetworkManager.Instance!.IsConnected);
        Assert.False(App.IsQuitting);

        // The prefix has 22 characters; of the rest only the title before " - " is compared.
        IEnumerable<string> Notices() => game.Lines.Where(line => line.StartsWith("[Fondo] notificación: ")).Select(line => line[22..].Split(" - ")[0]);
    }

    [Theory]
    [InlineData("start", true, "Offlevel activo: tu personaje sigue cazando en el servidor. Cerrando la app...")]
    [InlineData("active", false, "Offlevel NO activado: ya hay un Offlevel activo en tu cuenta. El RYN Helper sigue en el teléfono.")]
    [InlineData("silent", false, "El servidor no confirmó el Offlevel: el RYN Helper sigue en el teléfono.")]
    public void The_player_hands_the_hunt_over_and_the_game_ends(string answer, bool ends, string status)
    {
        using var game = Hunting(answer);
        game.Expect("Offlevel", "/offlevel", "[NET] Closed");
        HudWindows.Now.Helper.IsOpen = true;
        game.Frames(2);
        game.Click("Offline");
        game.Frames(2);
        game.Click("Activar Offlevel");
        game.Until(() => Status.Last == status, 9);
        // Pins the moment of closing between 2.3 and 2.7 seconds after the status, so the player
        // has time to read it. If the server did not agree, the same wait must leave the helper
        // running and connected.
        game.Seconds(2.3);
        Assert.False(App.IsQuitting);
        game.Seconds(0.4);
        Assert.Equal((ends, !ends), (App.IsQuitting, RynHelper.Running && NetworkManager.Instance!.IsConnected));
    }

    /// <summary>
    /// The snapshot has Bruno on map 0 at 100, 100. Fifteen tiles off in x is still silent, sixteen
    /// is told as a death, and another map gets other words. Another character hears nothing.
    /// </summary>
    [Theory]
    // who comes back, and where; the first words that he reads
    [InlineData("Bruno", 0, 115, 103, null)]
    [InlineData("Bruno", 0, 116, 103, "Tu personaje murió")]
    [InlineData("Bruno", 2, 100, 100, "Tu personaje ya no está")]
    [InlineData("Celia", 2, 100, 100, null)]
    public void Who_died_on_the_server_is_told(string name, int map, int x, int y, string? message)
    {
        using var server = new QuietServer();
        Hero.Choose(new CharacterSlotInfo { Name = name });
        Preferences.Set("bg.offsnap", $"Bruno|0|100|100|{DateTime.UtcNow.Ticks}");
        RynBackground.CheckOffSnap(map, x, y);
        // Where null is expected, First must be null too: then the slice is skipped and message is
        // not read.
        Assert.Equal(message, Messages.First?[..message!.Length]);
        // The snapshot is used up by one check, even if another character made it.
        Assert.False(Preferences.Has("bg.offsnap"));
    }

    static RunningGame Hunting(string answer)
    {
        var game = RunningGame.InWorld("Bruno");
        GameSettings.SetHudMobile(false);
        // The answer is set before the helper starts, so it is in place whenever the client asks.
        game.Do($"server \"offline {answer}\"");
        RynHelper.RequestToggle();
        game.Until(() => RynHelper.Running);
        return game;
    }
}
