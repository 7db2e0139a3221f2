using System.Numerics;

namespace Orvane.Engine;

/// <summary>Fog, ambient colour and sky: plain state that is read and written during a frame.</summary>
public static class Atmosphere
{
    public static bool HasFog { get; set; }
    public static Color FogColor { get; set; } = Color.Grey;
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; } = 300;
    public static Color Ambient { get; set; } = Color.Grey;
    /// <summary>Drawn after queue 2500 by cameras that clear with the sky; null clears with the fog colour.</summary>
    public static Material? Sky { get; set; }
    public static Vector3 SunDirection { get; set; } = new(-0.3f, -0.8f, 0.5f);

    internal static void Reset()
    {
        HasFog = false;
        FogColor = Ambient = Color.Grey;
        FogStart = 0;
        FogEnd = 300;
        Sky = null;
        SunDirection = new(-0.3f, -0.8f, 0.5f);
    }
}
