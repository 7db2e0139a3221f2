using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>How the system's library gives memory to drivers.</summary>
static unsafe class SystemMemory
{
    const int TRIM_THRESHOLD = -1, MMAP_THRESHOLD = -3;

    /// <summary>
    /// Software drawing takes and frees many megabytes in each frame. The usual library of Linux returns them to the system every
    /// time, in some runs, and a picture takes twice as long. From now on it keeps them.
    /// </summary>
    internal static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library) || !NativeLibrary.TryGetExport(library, "mallopt", out nint function))
            return;
        var set = (delegate* unmanaged<int, int, int>)function;
        set(TRIM_THRESHOLD, 512 << 20);
        set(MMAP_THRESHOLD, 32 << 20);
    }
}
