namespace Orvane;

/// <summary>The HD tier: day and night, shadows and finer textures.</summary>
static partial class RynHd
{
    public static (int Count, long Bytes) CacheStats() => (0, 0);

    /// <summary>Files were added or removed: the folders have to be looked through again.</summary>
    public static void ForgetFiles() { }
}
