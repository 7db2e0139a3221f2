/*
 * Opens the stage once, runs one after another the benchmarks that fit the argument, and returns 0
 * only if at least one name matched. Wants makes the choice and notes each match in found; it is
 * also handed to benchmarks with several figures, so that they can choose among their own and
 * still count as found.
 */
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Prints one JSON line for each figure. An argument chooses those whose name begins with it.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        bool details = arguments.Contains("--detail");
        string wanted = arguments.FirstOrDefault(word => !word.StartsWith('-')) ?? "";
        bool found = false;
        if (!Stage.Open(out string reason))
        {
            Console.Error.WriteLine(reason);
            return 1;
        }

        if (Wants("frame"))
            FrameBench.Run(details);
        if (Wants("gui"))
            GuiBench.Run();
        if (Wants("icons"))
            IconBench.Run();
        if (Wants("ground"))
            GroundBench.Run();
        if (Wants("mix"))
            AudioBench.Run();
        if (Wants("packets"))
            PacketBench.Run();
        if (Wants("start"))
            StartBench.Run();
        if (WantsAny("mix", "describe", "verify"))
            RulesBench.Run(Wants);
        // Runs only when the whole word is given: "pic" is not enough, "picture.cores" is.
        if (wanted.StartsWith("picture") && Wants("picture"))
            PictureBench.Run();
        WindowBench.Run(Wants);
        if (Wants("helper"))
            HelperBench.Run();
        if (WantsAny("effects", "casters", "cast"))
            EffectBench.Run(Wants);
        if (Wants("outdoors"))
            OutdoorBench.Run();
        if (WantsAny("map", "path", "parse", "spawn", "world", "tiers", "crowd", "auras", "arrival", "monsters"))
            WorldBench.Run(Wants, details);
        if (WantsAny("dungeon", "winter", "scenery"))
            DressingBench.Run(Wants);

        Stage.Close();
        if (!found)
            Console.WriteLine($"No figure has a name that begins with \"{wanted}\".");
        return found ? 0 : 1;

        bool WantsAny(params string[] names) => names.Any(Wants);
        bool Wants(string name)
        {
            // Only the part before the first dot is compared, so "bag.bytes" prints both figures
            // of "bag", and "helper.window" also runs the "helper" benchmark.
            bool wants = name.StartsWith(wanted.Split('.')[0], StringComparison.Ordinal);
            found |= wants;
            return wants;
        }
    }
}
