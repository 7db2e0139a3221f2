/*
 * Runs the given test methods in a child process and turns xunit's JSON lines into results. The
 * base class starts the process with Arguments, hands each printed line to Read and calls Finish
 * once the process has ended. Read tracks which tests have started but not ended, so that Finish
 * can put a name to a crash or a hang.
 */
using System.Text.Json;

namespace Orvane.Tests;

/// <summary>Some test classes in one process, one test after another, since the game's state is static.</summary>
sealed class ClassJob(IReadOnlyList<string> methods) : TestJob
{
    /// <summary>
    /// Display names by test ID. A name leaves with its result, so what remains after a crash is
    /// the test that was running.
    /// </summary>
    readonly Dictionary<string, string> running = [];
    bool reachedTheEnd;

    public override string Name
    {
        get
        {
            // Names have the form namespace.class.method, so the class is the second part from the
            // end.
            string[] classes = [.. methods.Select(method => method.Split('.')[^2]).Distinct()];
            return classes.Length == 1 ? classes[0] : $"{classes[0]} and {classes.Length - 1} more";
        }
    }

    /// <summary>
    /// The first argument is not "all", so the child's Main passes them to xunit instead of
    /// starting a whole run again.
    /// </summary>
    protected override IEnumerable<string> Arguments =>
        [typeof(ClassJob).Assembly.Location, "-parallelMode", "none", "-noColor", "-noAutoReporters", "-reporter", "json", .. methods.SelectMany(method => new[] { "-method", method })];

    protected override bool Read(string line)
    {
        if (!line.StartsWith("{\"$type\":", StringComparison.Ordinal))
            return false;

        // Control characters that a test prints arrive as they are, which JSON forbids.
        using var document = JsonDocument.Parse(string.Concat(line.Select(letter => char.IsControl(letter) ? ' ' : letter)));
        var message = document.RootElement;
        string kind = message.GetProperty("$type").GetString()!;
        string id = message.TryGetProperty("TestUniqueID", out var value) ? value.GetString()! : "";
        switch (kind)
        {
            case "test-starting":
                running[id] = message.GetProperty("TestDisplayName").GetString()!;
                // What earlier tests printed must not show up under this one.
                ForgetOutput();
                break;
            case "test-output":
                foreach (string printed in message.GetProperty("Output").GetString()!.TrimEnd().Split('\n'))
                    Keep(printed);
                break;
            case "test-passed":
                Passed++;
                running.Remove(id);
                break;
            case "test-failed":
                running.Remove(id, out string? name);
                Fail(name ?? "?", Describe(message));
                break;
            case "test-skipped":
                running.Remove(id, out name);
                // A skipped test counts as a failure, so it can't go unnoticed in the total.
                Fail(name ?? "?", "It was skipped: " + message.GetProperty("Reason").GetString());
                break;
            case "test-assembly-finished":
                reachedTheEnd = true;
                break;
            case "error-message" or "test-collection-cleanup-failure" or "test-class-cleanup-failure" or "test-cleanup-failure"
                or "test-method-cleanup-failure" or "test-case-cleanup-failure" or "test-assembly-cleanup-failure":
                Fail("clean-up", Describe(message));
                break;
        }
        // Kinds that aren't handled are claimed as well, or their JSON would be kept as printed
        // output.
        return true;
    }

    protected override void Finish(int exitCode, string? killedBecause)
    {
        // The exit code doesn't matter once xunit has reported the end, since failed tests were
        // counted one by one.
        if (reachedTheEnd && killedBecause is null)
            return;
        string name = running.Values.FirstOrDefault() ?? "the test process";
        Fail(name, $"The process {killedBecause ?? $"crashed with exit code {exitCode}"}. The tests after this one did not run.");
    }

    static string Describe(JsonElement message)
    {
        // Messages and traces are parallel lists, with one pair for each nested exception; Zip
        // puts each message above its own trace.
        var texts = message.GetProperty("Messages").EnumerateArray().Select(text => text.GetString());
        var places = message.GetProperty("StackTraces").EnumerateArray().Select(text => text.GetString());
        string all = string.Join("\n", texts.Zip(places, (text, place) => text + "\n" + place));
        return string.Join("\n", all.Split('\n').Where(line => !IsForeignFrame(line)));
    }
}
