/*
 * Finds walkthroughs and test classes whose names contain a word, runs them as child processes and
 * prints one total. Run gathers the jobs, lets a limited number work at once and prints each job's
 * failures when it ends. FindClasses decides by reflection which test methods share a process.
 */
using System.Reflection;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>All tests and walkthroughs, spread over several processes, with one total.</summary>
static class TestRun
{
    /// <summary>
    /// Jobs end on different threads; the lock keeps the lines of one failure together.
    /// </summary>
    static readonly Lock printing = new();

    /// <summary>Runs what has the word in its name; gives the exit code.</summary>
    public static async Task<int> Run(string word)
    {
        // With 8 cores, 4 jobs run at once and each renderer gets 2 threads. With a single core it
        // is still 2 jobs, and Max lifts the thread count from 0 to 1. The children inherit the
        // variable, so it must be set before they start.
        int atOnce = Math.Max(2, Environment.ProcessorCount / 2);
        // The software renderer would otherwise take all cores for each game.
        Environment.SetEnvironmentVariable("LP_NUM_THREADS", $"{Math.Max(1, Environment.ProcessorCount / atOnce)}");

        var jobs = new List<TestJob>();
        jobs.AddRange(WalkJob.Find(Path.Combine(ProjectFolder.Root, "tests", "walks"), word));
        jobs.AddRange(FindClasses(word, atOnce).Select(methods => new ClassJob([.. methods])));
        if (jobs.Count == 0)
            Console.WriteLine($"No test has \"{word}\" in its name.");

        int ended = 0;
        await Parallel.ForEachAsync(jobs, new ParallelOptions { MaxDegreeOfParallelism = atOnce }, async (job, _) =>
        {
            // The failures are read only after the process has ended, when nothing adds to them
            // any more.
            await job.Run();
            job.Failures.ForEach(Print);
            // Somebody who watches wants to see that it goes on.
            if (!Console.IsOutputRedirected)
                Console.WriteLine($"{Interlocked.Increment(ref ended),3} of {jobs.Count}: {job.Name}, {job.Passed} passed");
        });

        int passed = jobs.Sum(job => job.Passed), failed = jobs.Sum(job => job.Failures.Count);
        Console.WriteLine($"{passed} passed, {failed} failed");
        // A run in which nothing passed gives 1 too, so a mistyped word doesn't look like success.
        return failed == 0 && passed > 0 ? 0 : 1;
    }

    /// <summary>The methods for each process: a slow class gets its own, the quick ones share a few.</summary>
    static IEnumerable<IEnumerable<string>> FindClasses(string word, int shared)
    {
        // The word may match the namespace, class or method, in any case. GetMethods finds public
        // methods only. Sorting keeps the division the same from run to run.
        var classes = typeof(TestRun).Assembly.GetTypes()
            .Select(type => (Type: type, Tests: type.GetMethods().Where(IsTest).Select(method => $"{type.FullName}.{method.Name}")
                .Where(name => name.Contains(word, StringComparison.OrdinalIgnoreCase)).ToArray()))
            .Where(one => one.Tests.Length > 0 && !one.Type.IsAbstract)
            .OrderBy(one => one.Type.FullName, StringComparer.Ordinal)
            .ToArray();
        var slow = classes.Where(one => IsSlow(one.Type)).Select(one => one.Tests);
        // Quick classes are dealt out in turn: with 4 processes, the classes 0, 4 and 8 share the
        // first.
        var quick = classes.Where(one => !IsSlow(one.Type))
            .Select((one, index) => (one.Tests, Process: index % shared))
            .GroupBy(one => one.Process, one => one.Tests)
            .Select(group => group.SelectMany(tests => tests));
        return slow.Concat(quick);
    }

    /// <summary>
    /// Theories count too, as xunit derives their attribute from FactAttribute.
    /// </summary>
    static bool IsTest(MethodInfo method) => method.GetCustomAttributes<FactAttribute>().Any();

    static bool IsSlow(Type type) => type.GetCustomAttributes<TraitAttribute>().Any(trait => trait is { Name: "speed", Value: "slow" });

    static void Print(TestFailure failure)
    {
        lock (printing)
        {
            Console.WriteLine($"FAILED  {failure.Name.Replace("Orvane.Tests.", "")}");
            foreach (string line in failure.Message.Split('\n'))
                Console.WriteLine("    " + line.TrimEnd());
            if (failure.Output.Length > 0)
                Console.WriteLine("  It printed:");
            foreach (string line in failure.Output)
                Console.WriteLine("    " + line);
            Console.WriteLine();
        }
    }
}
