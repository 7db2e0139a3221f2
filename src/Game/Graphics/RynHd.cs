using Orvane.Engine;

namespace Orvane;

/// <summary>The HD tier: day and night, shadows and finer textures.</summary>
static partial class RynHd
{
    /// <summary>The map that is shown, as the HD tier knows it; -1 before the first one.</summary>
    public static int ActiveMap => MapLoader.LoadedMap;

    /// <summary>2 shows everything, lower levels show less.</summary>
    public static int ActiveLevel => 2;

    /// <summary>The hour of the world's day, 0 to 24.</summary>
    public static float DayHour => 12;

    /// <summary>Day and night follow each other now.</summary>
    public static bool DayNightActive => false;

    /// <summary>While the ground is lit pixel by pixel, fewer lamps are allowed.</summary>
    public static bool LitActive => false;
    public static int MaxLights => 16;

    public static (int Count, long Bytes) CacheStats() => (0, 0);

    /// <summary>Files were added or removed: the folders have to be looked through again.</summary>
    public static void ForgetFiles() { }

    /// <summary>Tells of every new material of the world.</summary>
    public static void OnMaterial(Material material, Texture? texture, string folder, RynTextures.Blending blend) { }
}
