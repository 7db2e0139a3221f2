using Orvane.Engine;

namespace Orvane;

/// <summary>Finds and keeps the textures and materials of the asset tree.</summary>
static partial class RynTextures
{
    /// <summary>The texture with this file name, whatever its ending, first in the preferred folder; null when there is none.</summary>
    public static (Texture? Texture, bool HasAlpha) LoadTexture(string name, string root, string? preferFolder = null) => (null, false);

    /// <summary>How many textures are kept, and how large they are.</summary>
    public static (int Count, long Bytes) CacheStats() => (0, 0);

    public static void Reset() { }
}
