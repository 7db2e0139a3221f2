using Orvane.Engine;

namespace Orvane;

/// <summary>The remaster tier: finer textures, a sky, and water with a shore.</summary>
static partial class RynN2
{
    public static Texture? ShoreTex { get; private set; }
    public static Texture? WaterTex { get; private set; }

    /// <summary>Told after each build of the ground: its tiles, which of them is water, and how the shore and the water look.</summary>
    public static void SetWaterMask(byte[] tiles, int waterTile, Texture? shore, Texture? water, int map) => (ShoreTex, WaterTex) = (shore, water);

    public static void Reset() => ShoreTex = WaterTex = null;
}
