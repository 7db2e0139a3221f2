using Xunit.Runner.InProc.SystemConsole;

// The game's state is static.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
// What a test prints arrives among the other messages about it, in order.
[assembly: CaptureConsole]

namespace Orvane.Tests;

static class TestProgram
{
    /// <summary>"all" with an optional word is what ./test calls. Everything else goes to xunit: -? lists its options.</summary>
    static Task<int> Main(string[] arguments) =>
        arguments is ["all", ..] ? TestRun.Run(arguments.ElementAtOrDefault(1) ?? "") : ConsoleRunner.Run(arguments);
}
