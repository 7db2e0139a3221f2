using System.Diagnostics;
using System.Reflection;
using System.Runtime.ExceptionServices;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Practice;

/// <summary>Makes a whole tree of sample assets, so that the game can be played and tested without the real ones.</summary>
static class SampleAssets
{
    const string STAMP = "muestra.txt", NEW = ".nuevo", OLD = ".viejo";

    /// <summary>
    /// Fills a folder, or leaves it alone when it already holds what this generator makes from this seed. The new tree takes the
    /// old one's place only when it is complete. Processes that ask for the same folder wait for each other.
    /// </summary>
    public static void Make(string folder, int seed, Action<string> progress)
    {
        folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        string stamp = $"{Version} {seed}";
        // Most starts find it ready. They ask for no mutex, which ends the program where the system's folder for temporary files is full.
        if (IsReady(folder, stamp))
            return;
        string name = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(folder)));
        using var mutex = new Mutex(false, @"Global\orvane-" + name);
        try
        {
            mutex.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // Another generator was killed while it worked here. Now it is our turn.
        }

        try
        {
            Refresh(folder, stamp, seed, progress);
        }
        finally
        {
            mutex.ReleaseMutex();
        }
    }

    /// <summary>Complete, and nothing is left of a killed run.</summary>
    static bool IsReady(string folder, string stamp)
    {
        try
        {
            return !Directory.Exists(folder + NEW) && !Directory.Exists(folder + OLD) && File.ReadAllText(Path.Combine(folder, STAMP)) == stamp;
        }
        catch (IOException)
        {
            // There is none yet, or another process is changing it.
            return false;
        }
    }

    static void Refresh(string folder, string stamp, int seed, Action<string> progress)
    {
        string fresh = folder + NEW, old = folder + OLD, stampFile = Path.Combine(folder, STAMP);
        // What a killed run left behind.
        Remove(fresh);
        Remove(old);
        if (File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
            return;
        if (!File.Exists(stampFile) && Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            throw new InvalidOperationException($"{folder} no es un mundo de muestra: no se toca.");

        var clock = Stopwatch.StartNew();
        var assets = new AssetFolder(fresh);
        try
        {
            Fill(assets, seed, progress);
        }
        catch (AggregateException failure)
        {
            // Full disks and missing rights are the same for all threads.
            ExceptionDispatchInfo.Throw(failure.Flatten().InnerExceptions[0]);
        }
        assets.Write(STAMP, Encoding.UTF8.GetBytes(stamp));

        if (Directory.Exists(folder))
            Directory.Move(folder, old);
        Directory.Move(fresh, folder);
        Remove(old);
        progress($"Mundo de muestra listo: {assets.Files} archivos en {clock.Elapsed.TotalSeconds:0.0} s.");
    }

    /// <summary>Changes with the generator's source files; the build computes it.</summary>
    static string Version => typeof(SampleAssets).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(entry => entry.Key == "SampleAssets").Value!;

    static void Fill(AssetFolder assets, int seed, Action<string> progress)
    {
        (string Name, Action<AssetFolder, int> Make)[] parts =
        [
            ("interfaz", InterfaceArt.Make),
            ("paisajes", Scenery.Make),
            ("pueblo", TownMap.Make),
            ("mazmorra", DungeonMap.Make),
            ("tierras de nieve", WinterMap.Make),
            ("ciudad anegada", KalimaMap.Make),
            ("fortaleza", FortressMap.Make),
            ("arena del diablo", ArenaMap.Make),
            ("bosque", WoodMap.Make),
            ("presa", WaterworksMap.Make),
            ("molino", MillMap.Make),
            ("desierto", DesertMap.Make),
            ("fondo del mar", SeaMap.Make),
            ("islas del cielo", SkyMap.Make),
            ("máquinas", MachineMap.Make),
            ("castillos", CastleMaps.Make),
            ("espejos", MirrorMap.Make),
            ("valle", ValleyMap.Make),
            ("terraza", StageMap.Make),
            ("gente", Wardrobe.Make),
            ("movimientos", PlayerClips.Make),
            ("luces", GlowArt.Make),
            ("efectos", EffectArt.Make),
            ("formas de luz", EffectModels.Make),
            ("criaturas", Bestiary.Make),
            ("animales", Wildlife.Make),
            ("vecinos", Townsfolk.Make),
            ("monumentos", Monuments.Make),
            ("objetos", Catalogue.Make),
            ("compañeros", Companions.Make),
            ("sonidos", SoundArt.Make),
            ("tablas", SampleTables.Make),
        ];

        int done = 0;
        Parallel.ForEach(parts, part =>
        {
            part.Make(assets, seed);
            progress($"Mundo de muestra: {part.Name} ({Interlocked.Increment(ref done)} de {parts.Length})");
        });
        assets.Finish();
    }

    static void Remove(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
