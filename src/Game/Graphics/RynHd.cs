using Orvane.Engine;

namespace Orvane;

/// <summary>The HD tier: day and night, shadows and finer textures.</summary>
static partial class RynHd
{
    public static (int Count, long Bytes) CacheStats() => (0, 0);

    /// <summary>Files were added or removed: the folders have to be looked through again.</summary>
    public static void ForgetFiles() { }

    /// <summary>Tells of every new material of the world.</summary>
    public static void OnMaterial(Material material, Texture? texture, string folder, RynTextures.Blending blend) { }
}
