using System.Runtime;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Memory that the system gets back after much has gone, such as a whole map, and how its library gives memory to drivers.</summary>
public static unsafe class SystemMemory
{
    const int TRIM_THRESHOLD = -1, MMAP_THRESHOLD = -3;

    /// <summary>
    /// Finds what has gone, beside the frames that follow. It leaves gaps between what stays; once they are large, all moves together
    /// instead, which takes as long as some frames: call it where a player waits anyway.
    /// </summary>
    public static void Collect()
    {
        const long LARGE = 96L << 20;
        bool moves = GC.GetGCMemoryInfo(GCKind.Any).FragmentedBytes >= LARGE;
        if (moves)
            GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, moves ? GCCollectionMode.Aggressive : GCCollectionMode.Forced, blocking: moves, compacting: moves);
    }

    /// <summary>Gives back what drivers have freed. The usual library of Linux would keep it; other systems do it by themselves.</summary>
    public static Task ReturnFreed()
    {
        nint function = Find("malloc_trim");
        return function == 0 ? Task.CompletedTask : Worker.Run(() => { ((delegate* unmanaged<nint, int>)function)(0); });
    }

    /// <summary>
    /// Software drawing takes and frees many megabytes in each frame. The usual library of Linux returns them to the system every
    /// time, in some runs, and a picture takes twice as long. From now on it keeps them.
    /// </summary>
    internal static void KeepFreed()
    {
        nint function = Find("mallopt");
        if (function == 0)
            return;
        var set = (delegate* unmanaged<int, int, int>)function;
        set(TRIM_THRESHOLD, 512 << 20);
        set(MMAP_THRESHOLD, 32 << 20);
    }

    /// <summary>A function of the usual library of Linux; 0 on other systems, and where another library does its work.</summary>
    static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, function, out nint address) ? address : 0;
}
