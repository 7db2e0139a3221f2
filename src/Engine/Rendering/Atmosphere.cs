using System.Numerics;

namespace Orvane.Engine;

/// <summary>Shadows are drawn around a place, as far as they reach from it, and as dark as their strength from 0 to 1.</summary>
public readonly record struct ShadowArea(Vector3 Centre, float Reach, float Strength);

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

    /// <summary>Where the sun throws shadows; without strength nowhere.</summary>
    public static ShadowArea Shadows { get; set; }

    internal static void Reset()
    {
        Shadows = default;
        HasFog = false;
        FogColor = Ambient = Color.Grey;
        FogStart = 0;
        FogEnd = 300;
        Sky = null;
        SunDirection = new(-0.3f, -0.8f, 0.5f);
    }
}
