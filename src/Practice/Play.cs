using System.Diagnostics;

namespace Orvane.Practice;

/// <summary>Opens the game in the practice world and lives as long as it does.</summary>
static class Play
{
    internal static async Task<int> Run(string game, string[] switches)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [game, .. switches]))!;
        await process.WaitForExitAsync();
        return process.ExitCode;
    }
}
