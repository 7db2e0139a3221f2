using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>One walkthrough, played by the real game in a process of its own.</summary>
sealed class WalkJob(string file, string[] switches) : TestJob
{
    /// <summary>A line of the file that begins so names switches of the game. The file is played once for each such line.</summary>
    const string SWITCHES = "# ./play";
    const string DEMO = "--demo";

    public override string Name => string.Join(' ', [Path.GetFileName(file), .. switches]);

    /// <summary>What is to be played of a folder's files.</summary>
    public static IEnumerable<WalkJob> Find(string folder, string word)
    {
        foreach (string file in Directory.GetFiles(folder, "*.walk").Order())
        {
            string[] variants = [.. File.ReadLines(file).Where(line => line.StartsWith(SWITCHES)).Select(line => line[SWITCHES.Length..])];
            foreach (string variant in variants.DefaultIfEmpty(""))
            {
                var job = new WalkJob(file, variant.Split(' ', StringSplitOptions.RemoveEmptyEntries));
                if (job.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
                    yield return job;
            }
        }
    }

    protected override IEnumerable<string> Arguments
    {
        get
        {
            string programs = AppContext.BaseDirectory;
            string pictures = Path.Combine(ProjectFolder.Root, "shots", string.Join('-', [Path.GetFileNameWithoutExtension(file), .. switches.Select(word => word.TrimStart('-'))]));

            // Old pictures would pass for new ones.
            if (Directory.Exists(pictures))
                Directory.Delete(pictures, recursive: true);
            string program = switches.Contains(DEMO) ? "Orvane.Demo.dll" : "Orvane.dll";
            return [Path.Combine(programs, "Orvane.Practice.dll"), "play", Path.Combine(programs, program),
                "--headless", .. switches, "--script", file, "--shots", pictures];
        }
    }

    protected override void Finish(int exitCode, string? killedBecause)
    {
        if (exitCode == 0 && killedBecause is null)
            Passed++;
        else
            Fail(Name, killedBecause ?? $"The game ended with exit code {exitCode}.");
    }
}
