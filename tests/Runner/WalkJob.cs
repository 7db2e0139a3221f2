using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>
/// One walkthrough, played by the real game in a process of its own. It names the switches that it needs in its first line: "# ./play --phone".
/// </summary>
sealed class WalkJob(string file) : TestJob
{
    protected override IEnumerable<string> Arguments
    {
        get
        {
            string programs = AppContext.BaseDirectory;
            string shots = Path.Combine(ProjectFolder.Root, "shots", Path.GetFileNameWithoutExtension(file));
            return [Path.Combine(programs, "Orvane.Practice.dll"), "play", Path.Combine(programs, "Orvane.dll"),
                "--headless", "--size", "1280x720", "--script", file, "--shots", shots, .. Switches];
        }
    }

    string[] Switches
    {
        get
        {
            string first = File.ReadLines(file).FirstOrDefault("");
            return first.StartsWith("# ./play ") ? first["# ./play ".Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries) : [];
        }
    }

    protected override void Finish(int exitCode, string? killedBecause)
    {
        if (exitCode == 0 && killedBecause is null)
            Passed++;
        else
            Fail(Path.GetFileName(file), killedBecause ?? $"The game ended with exit code {exitCode}.");
    }
}
