/*
 * Writes RynHitch's summaries to the log. The update calls EndWindow once the window has lasted
 * long enough: hitches, garbage, allocations by script and latency are reported, then the counts
 * start anew. ReportMemory has its own rhythm, a timer or a change of map, and reads the caches
 * and the process directly.
 */
using System.Diagnostics;
using System.Runtime;
using Orvane.Engine;

namespace Orvane;

partial class RynHitch
{
    void EndWindow(bool report)
    {
        if (report)
        {
            ReportHitches();
            ReportGarbage();
            Log.Info("[GC] por script: " + RynAlloc.Report(window.Frames, 10));
            Latency.Report();
        }
        // Emptied even without a report, so that time outside the game doesn't enter the next
        // summary; the reports above need these counts, so this comes last.
        windowCosts.Clear();
        RynAlloc.Clear();
        window = new();
    }

    void ReportHitches() => Log.Info(
        $"[Tirón] {window.Seconds:0} s: >100 ms {window.Hitches}, >250 ms {window.BigHitches}, peor {window.Worst:0} ms"
        + (window.WorstWhy is null ? "" : $" ({window.WorstWhy})")
        + $"; GC {window.Collections}; cargas de mapa {window.MapLoads}"
        + (window.Skipped > 0 ? $"; {window.Skipped} sin línea" : "")
        + "; carga: " + LoadsSoFar());

    void ReportGarbage()
    {
        // 3,072,000 bytes in 1500 frames are 2.0 KB for each.
        LastKbPerFrame = window.Allocated / 1024.0 / Math.Max(window.Frames, 1);
        double megabytesPerSecond = window.Allocated / 1048576.0 / window.Seconds;
        bool isIncremental = GCSettings.LatencyMode != GCLatencyMode.Batch;
        Log.Info($"[GC] {window.Seconds:0} s: basura {LastKbPerFrame:0.0} KB/cuadro ({megabytesPerSecond:0.00} MB/s, contador), "
            + $"GC {window.Collections}, mono {ManagedMegabytes()} MB, incremental {isIncremental}");
    }

    void ReportMemory()
    {
        // Timer and map are both set here, or the update would report again on the next frame.
        memorySeconds = 0;
        lastMemoryMap = MapLoader.CurrentMapForAtmosphere;

        using var process = Process.GetCurrentProcess();
        var meshes = SmdModelLoader.MeshCacheStats();
        var textures = RynTextures.CacheStats();
        var hd = FineTextures.CacheStats();
        Log.Info($"[Mem] Orvane {Megabytes(process.WorkingSet64)} usados/{Megabytes(process.PrivateMemorySize64)} reservados MB, "
            + $"mono {ManagedMegabytes()} MB; caché: mallas {meshes.Count} ({Megabytes(meshes.Bytes)} MB), "
            + $"subdiv {meshes.SubdividedCount} ({Megabytes(meshes.SubdividedBytes)} MB), "
            + $"texturas {textures.Count} ({Megabytes(textures.Bytes)} MB), HD {hd.Count} ({Megabytes(hd.Bytes)} MB); "
            + $"tope mallas {Settings.Number("meshCapMb", 256):0} MB; RAM del equipo {Device.MemoryMegabytes} MB");
    }

    /// <summary>
    /// Managed bytes in use, without forcing a collection, then what the collector had committed at
    /// its last run.
    /// </summary>
    static string ManagedMegabytes() => $"{Megabytes(GC.GetTotalMemory(false))}/{Megabytes(GC.GetGCMemoryInfo().TotalCommittedBytes)}";

    static long Megabytes(long bytes) => bytes >> 20;
}
