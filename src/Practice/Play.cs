using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Practice;

/// <summary>Opens the game in the practice world and lives as long as it does.</summary>
static class Play
{
    const string CONFIGURATION = "rynmobile.cfg";
    const string ACCOUNTS = "practice-accounts.json";
    const string MARK = "# Written anew at each ./play. Without this line the file stays as it is.";

    internal static async Task<int> Run(string game, string[] switches)
    {
        if (switches.Contains("--help") || switches.Contains("--version"))
            return await RunGame(game, switches) ?? 0;

        bool hasUpdates = switches.Contains("--updates"), extended = switches.Contains("--extended"), lasts = switches.Contains("--lasting");
        string? settings = ValueOf("--remote", switches), script = ValueOf("--script", switches);
        switches = ForGame(switches);
        string? data = ValueOf("--data", switches), temporary = null;
        if (script is not null)
        {
            temporary = Directory.CreateTempSubdirectory("orvane-").FullName;
            string resume = Path.Combine(temporary, "resume.json");
            switches = [.. switches, "--resume", resume];
        }
        if (data is null)
        {
            data = temporary is null ? ProjectFolder.Data : Path.Combine(temporary, "data");
            switches = [.. switches, "--data", data];
        }

        try
        {
            SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
            if (temporary is null)
                Console.Error.WriteLine("Cuentas de muestra: orvane y orvane2, cada una con su nombre como contraseña. Con otro nombre se crea una cuenta nueva.");
            int? exitCode = null;
            while (exitCode is null)
            {
                // A script begins with everybody as he is in the samples, unless it is about more than one evening.
                await using var server = new PracticeServer(ProjectFolder.Assets, script is null || lasts ? new(Path.Combine(data, ACCOUNTS), Console.Error.WriteLine) : null);
                await server.Listen();
                if (hasUpdates)
                    server.Updates.Publish(ProjectFolder.Assets);
                PointTo(server, data, hasUpdates, RemoteSettings(server, settings, script, extended));
                do
                    exitCode = await RunGame(game, switches);
                while (exitCode is null && !lasts);
                if (script is not null && server.Fault is { } fault)
                {
                    // Much may have been printed since it happened.
                    Console.Error.WriteLine($"El servidor de práctica falló: {fault}");
                    exitCode = 1;
                }
            }
            return exitCode.Value;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidOperationException or JsonException)
        {
            Console.Error.WriteLine($"No se puede preparar el mundo de práctica: {failure.Message}");
            return 1;
        }
        finally
        {
            if (temporary is not null)
                Directory.Delete(temporary, recursive: true);
        }
    }

    /// <summary>Leaves out what concerns only the practice world; the game does not know it.</summary>
    internal static string[] ForGame(string[] switches)
    {
        int remote = Array.IndexOf(switches, "--remote");
        // Without a file it stays, for the game to complain.
        if (remote >= 0 && remote + 1 < switches.Length)
            switches = [.. switches[..remote], .. switches[(remote + 2)..]];
        return [.. switches.Where(one => one is not ("--demo" or "--updates" or "--extended" or "--lasting"))];
    }

    static string? ValueOf(string name, string[] switches)
    {
        int at = Array.IndexOf(switches, name);
        return at < 0 ? null : switches.ElementAtOrDefault(at + 1);
    }

    /// <summary>
    /// What the operator would send to every client: the practice world's own settings, over them those of a file, and which protocol
    /// the server speaks. A script finds its file beside itself. "127.0.0.1:PORT" in it stands for this server.
    /// </summary>
    static string RemoteSettings(PracticeServer server, string? file, string? script, bool extended)
    {
        if (file is not null && !File.Exists(file) && script is not null)
            file = Path.Combine(Path.GetDirectoryName(script)!, file);
        var settings = PracticeSettings.Read();
        // A script begins with new data, and would meet the tour each time.
        if (script is not null)
            PracticeSettings.Lay(new() { ["help"] = new JsonObject { ["tour"] = false } }, settings);
        if (file is not null)
            PracticeSettings.Lay(JsonNode.Parse(File.ReadAllText(file).Replace("127.0.0.1:PORT", server.Authority))!.AsObject(), settings);
        PracticeSettings.Lay(new() { ["net"] = new JsonObject { ["protocol106"] = extended } }, settings);
        return settings.ToJsonString();
    }

    /// <summary>
    /// Tells the game where its assets and its server are, and what the operator says. With updates it begins without assets and
    /// fetches them. A file that somebody wrote by hand leads elsewhere, and stays; an empty one is what a full disk left.
    /// </summary>
    static void PointTo(PracticeServer server, string data, bool hasUpdates, string settings)
    {
        string file = Path.Combine(data, CONFIGURATION), remote = Path.Combine(data, "updater", "ui_config.json");
        if (File.Exists(file) && File.ReadLines(file).FirstOrDefault() is { } first && first != MARK)
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(remote)!);
        string[] sources = hasUpdates ? [$"update = http://{server.Authority}/"] : [$"assets = {ProjectFolder.Assets}", "update = off"];
        WholeFile.Write(file, Encoding.UTF8.GetBytes(string.Join('\n', [MARK, $"proxy = ws://{server.Authority}/ws", .. sources, ""])));
        WholeFile.Write(remote, Encoding.UTF8.GetBytes(settings));
    }

    /// <summary>The game's exit code. Null when a script closed it half-way: it then leaves a note, and the next process goes on there.</summary>
    static async Task<int?> RunGame(string game, string[] switches)
    {
        string? resume = ValueOf("--resume", switches), before = Read(resume);
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [game, .. switches]))!;

        // Whoever ends this program means the game; what was made for it is then cleaned up as usual.
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            process.Kill();
        }
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        await process.WaitForExitAsync();
        return Read(resume) == before ? process.ExitCode : null;
    }

    static string? Read(string? file) => File.Exists(file) ? File.ReadAllText(file) : null;
}
