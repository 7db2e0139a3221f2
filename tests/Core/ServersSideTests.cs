/*
 * Runs a PracticeServer and a RunningGame in one process and checks what passes between them:
 * configuration fetched by UiConfig and log lines sent by RynRemoteLog. The server must listen
 * first, because its Authority becomes part of the address that the game is given. After that the
 * test moves the game's time by hand, in frames, and waits with UntilAnswered for whatever needs a
 * reply.
 */
using System.Text.Json;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>What travels over HTTP between the client and the servers' side.</summary>
public class ServersSideTests
{
    [Fact]
    public async Task A_new_configuration_is_applied_kept_and_found_at_the_next_start()
    {
        await using var server = new PracticeServer();
        await server.Listen();
        using var game = new RunningGame();
        game.Expect("[UiConfig] md5 no coincide", "[UiConfig] no se pudo bajar");
        string url = $"http://{server.Authority}/";
        server.Updates.Configuration = """{ "hud": { "clock": false } }""";
        server.Updates.Publish([]);

        UiConfig.StartAutoRefresh(url, 0.2);
        game.Frame(61); // never more often than once a minute
        game.UntilAnswered(() => UiConfig.Version == 1);
        Assert.False(UiConfig.HudClock);
        string md5 = UiConfig.CurrentMd5;

        // The hash is compared without regard to case, so the same md5 in capitals needs no
        // download and the task is complete on return.
        var same = UiConfig.SyncAsync(url, "ui_config.json", md5.ToUpperInvariant());
        Assert.True(same.IsCompleted);

        server.Updates.Damaged = "ui_config.json";
        var damaged = UiConfig.SyncAsync(url, "ui_config.json", "00");
        game.UntilAnswered(() => damaged.IsCompleted);
        var missing = UiConfig.SyncAsync(url, "nada.json", "00");
        game.UntilAnswered(() => missing.IsCompleted);
        Assert.Contains(game.Lines, line => line.StartsWith("[UiConfig] md5 no coincide (") && line.EndsWith(" != 00): se ignora"));
        Assert.Contains(game.Lines, line => line.StartsWith("[UiConfig] no se pudo bajar nada.json: "));
        // Neither a wrong hash nor a missing document may touch what was applied before.
        Assert.Equal((1, md5), (UiConfig.Version, UiConfig.CurrentMd5));

        // Reset returns to the built-in values, where the clock shows. Init then finds the copy
        // kept by the first download, with the same md5.
        UiConfig.Reset();
        Assert.True(UiConfig.HudClock);
        UiConfig.Init();
        Assert.Equal((false, "caché", md5), (UiConfig.HudClock, UiConfig.Source, UiConfig.CurrentMd5));
    }

    [Fact]
    public async Task Errors_bring_the_log_to_the_server_once()
    {
        await using var server = new PracticeServer();
        await server.Listen();
        using var game = new RunningGame("Empty", $"proxy=ws://{server.Authority}/ws");
        game.Expect("dos", "tres");
        RynRemoteLog.Boot();
        game.Frame();
        Log.Info("uno");
        game.Frame(1);
        // A plain line alone sends nothing; it waits to go along with the next error.
        Assert.Empty(server.Logs());

        Log.Error("dos");
        game.UntilAnswered(() => server.Logs().Length == 1);
        Log.Error("tres"); // too soon after the last one
        // Twenty seconds still lie within the pause after the first sending. Eleven more end it,
        // and the waiting error goes out without a new one.
        for (int i = 0; i < 20; i++)
            game.Frame(1);
        Assert.Single(server.Logs());
        game.Frame(11);
        game.UntilAnswered(() => server.Logs().Length == 2);

        string[] lines = [.. server.Logs().Select(document => JsonDocument.Parse(document).RootElement.GetProperty("lines").GetString()!)];
        Assert.Matches(@"\[Log\] uno\n.*\[Error\] dos\n( .*\n)+$", lines[0]);
        // The text begins with the line of the second error, so what was sent before is not sent
        // again.
        Assert.Matches(@"^[^\n]*\[Error\] tres\n( .*\n)+$", lines[1]);
    }
}
