/*
 * Times three pieces of work by calling them directly: evaluating a box of 32 items, building one
 * item's description, and verifying a large folder of files. Run starts one world that the chosen
 * parts share and stops it at the end, while MeasureUpdater makes a temporary folder of its own
 * and deletes it after measuring.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>Rules that run while windows are open, and the updater's look at its files.</summary>
static class RulesBench
{
    public static void Run(Func<string, bool> wants)
    {
        Stage.StartWorld();
        App.RunFrame();
        if (wants("mix"))
        {
            List<StoreItem> box = [];
            for (byte slot = 0; slot < 32; slot++)
                box.Add(new() { Slot = slot, Group = slot % 15, Number = slot % 7, Level = slot % 10, Durability = 1, ExcBits = slot % 3, Raw = new byte[12] });
            Stage.Print("mix.ms", Stage.Measure(() => MixRecipes.Evaluate(box), 500), "ms");
        }
        if (wants("describe"))
        {
            var sword = new StoreItem { Number = 3, Level = 11, Durability = 30, ExcBits = 63, Excellent = true, Luck = true, Skill = true, OptionLevel = 4, Raw = [0, 0, 0, 0, 1, 8, 0x23, 255, 255, 255, 255, 255] };
            // Measure returns milliseconds, so 0.004 becomes 4 µs.
            Stage.Print("describe.us", 1000 * Stage.Measure(() => ItemOptions.Build(sword, 0, npcShopOpen: true), 5000), "µs");
        }
        if (wants("verify"))
            MeasureUpdater();
        App.Stop();
    }

    static void MeasureUpdater()
    {
        const int FILES = 20_000;
        string root = Directory.CreateTempSubdirectory("orvane").FullName;
        var list = new List<MobileUpdater.Entry>();
        var state = new Dictionary<string, MobileUpdater.StateRow>();
        for (int i = 0; i < FILES; i++)
        {
            string path = $"Carpeta{i / 500}/archivo{i}.smd", full = Path.Combine(root, path);
            // The first of every 500 files makes their folder: file 500 opens Carpeta1, and 20,000
            // files need 40 folders.
            if (i % 500 == 0)
                Directory.CreateDirectory(Path.GetDirectoryName(full)!);
            File.WriteAllBytes(full, [1]);
            list.Add(new("55a54008ad1ba589aa210d2629c1df41", 1, path));
            // The write time is read back after writing and the hash is the list's own, so that
            // the timed call finds nothing changed and has no file to hash.
            state[path.ToLowerInvariant()] = new(1, File.GetLastWriteTimeUtc(full).Ticks, list[^1].Md5);
        }
        Stage.Print("verify.ms", Stage.Measure(() =>
        {
            if (MobileUpdater.VerifyCore(root, list, state, null, null, out _, out int hashed).Count > 0 || hashed > 0)
                Console.Error.WriteLine("The updater did not recognise its files.");
        }, 10), "ms");
        Directory.Delete(root, recursive: true);
    }
}
