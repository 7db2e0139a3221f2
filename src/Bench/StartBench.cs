using System.Diagnostics;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>How long a player looks at nothing after starting the game. It is the game's own program, in a new data folder, with a server that refuses.</summary>
static class StartBench
{
    const int STARTS = 5;

    // The launcher is the first picture where there are updates, the account form where there are none.
    static readonly (string Update, string Text)[] firstPictures = [("http://127.0.0.1:1/", "Buscando actualizaciones..."), ("off", "Contraseña")];

    public static void Run()
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        double longest = 0;
        foreach (var (update, text) in firstPictures)
        {
            var taken = new double[STARTS];
            for (int i = 0; i < STARTS; i++)
                taken[i] = Start(update, text);
            longest = Math.Max(longest, Stage.Median(taken));
        }
        Stage.Print("start.ms", longest, "ms");
    }

    /// <summary>Milliseconds until the program has shown the text and ended again.</summary>
    static double Start(string update, string text)
    {
        string folder = Directory.CreateTempSubdirectory("orvane").FullName, script = Path.Combine(folder, "start.walk");
        File.WriteAllLines(Path.Combine(folder, "rynmobile.cfg"), [$"assets = {ProjectFolder.Assets}", "proxy = ws://127.0.0.1:1/ws", $"update = {update}"]);
        File.WriteAllText(script, $"wait text \"{text}\" 30");

        long start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!,
            [Path.Combine(AppContext.BaseDirectory, "Orvane.dll"), "--headless", "--data", folder, "--script", script, "--shots", folder]) { RedirectStandardError = true })!;
        string log = game.StandardError.ReadToEnd();
        game.WaitForExit();
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (game.ExitCode != 0)
            Console.Error.WriteLine(log);
        Directory.Delete(folder, recursive: true);
        return milliseconds;
    }
}
