using System.Runtime;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Memory that the system gets back after much has gone, such as a whole map, and how its library gives memory to drivers.</summary>
public static unsafe class SystemMemory
{
    const int TRIM_THRESHOLD = -1, MMAP_THRESHOLD = -3;

    /// <summary>
    /// What was large and has gone leaves gaps between what stays. Once they are many, all moves together. That takes as long as some
    /// frames: call it where a player waits anyway.
    /// </summary>
    public static void CloseGaps()
    {
        const long MANY = 96L << 20;
        if (GC.GetGCMemoryInfo(GCKind.Any).FragmentedBytes < MANY)
            return;
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>
    /// Looks for what has gone, beside the frames, and gives back what drivers have freed: the usual library of Linux would keep it.
    /// </summary>
    public static Task ReturnFreed() => Worker.Run(() =>
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        nint function = Find("malloc_trim");
        if (function != 0)
            ((delegate* unmanaged<nint, int>)function)(0);
    });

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
