/*
 * Runs the command that the first arguments name: the game in its practice world, the server
 * alone, the conversion of maps, or an answer about items and mixes. Main chooses by the shape of
 * the arguments and turns the outcome into an exit code; whatever fits no shape gets the help
 * text.
 */
using System.Globalization;

namespace Orvane.Practice;

static class Program
{
    static async Task<int> Main(string[] arguments)
    {
        switch (arguments)
        {
            case ["play", var game, .. var switches]:
                return await Play.Run(game, switches);
            // A port that is no number from 0 to 65,535 fails the condition and falls through to
            // the help text with exit code 2, so the Parse below meets only what TryParse took.
            case ["serve", .. var rest] when rest is [] || ushort.TryParse(rest[0], out _):
                await Serve(rest is [] ? 5000 : ushort.Parse(rest[0], CultureInfo.InvariantCulture));
                return 0;
            case ["maps", var from, var to]:
                return ClassicMaps.Convert(from, to, Console.WriteLine) ? 0 : 1;
            // Needs at least one word after the command. With "--help" in its place the default
            // case answers, on the standard output and with exit code 0.
            case ["item" or "mix", not "--help", ..]:
                SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
                bool isKnown = RulesCommand.TryAnswer(arguments[0], string.Join(' ', arguments[1..]), ProjectFolder.Assets, !Console.IsOutputRedirected, out string answer);
                (isKnown ? Console.Out : Console.Error).WriteLine(answer);
                return isKnown ? 0 : 2;
            default:
                bool isAsked = arguments.Contains("--help");
                (isAsked ? Console.Out : Console.Error).WriteLine($"""
                    Orvane.Practice COMMAND
                    play GAME.dll [SWITCHES]   opens the game in the practice world
                    serve [PORT]               only the server; lines on the standard input command it
                    {ClassicMaps.HELP}
                    {RulesCommand.HELP}
                    """);
                return isAsked ? 0 : 2;
        }
    }

    static async Task Serve(int port)
    {
        await using var server = new PracticeServer(ProjectFolder.Assets);
        await server.Listen(port);
        Console.WriteLine($"ws://{server.Authority}/ws");
        // Each line gets its answer before the next is read, and a command that returns null is
        // answered with "ok".
        while (await Console.In.ReadLineAsync() is { } command)
            Console.WriteLine(server.Run(command) ?? "ok");

        // Without an input it serves until somebody ends the process.
        await new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously).Task;
    }
}
