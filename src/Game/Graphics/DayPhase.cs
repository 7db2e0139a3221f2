using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>How the world looks at one hour of its day. Angles are in degrees, amounts are factors unless they say otherwise.</summary>
readonly record struct DayPhase()
{
    public Color Sun { get; init; } = Color.White;
    public float SunStrength { get; init; } = 1;
    public float Elevation { get; init; } = 50;
    public float Azimuth { get; init; }
    /// <summary>Light from everywhere.</summary>
    public Color Light { get; init; } = Color.White;
    public float LightAmount { get; init; } = 1;
    public float Lamps { get; init; } = 1;
    public float Exposure { get; init; } = 1;
    /// <summary>Added, -1 to 1.</summary>
    public float Warm { get; init; }
    public float Saturation { get; init; } = 1;
    public float Contrast { get; init; } = 1;
    public float Glow { get; init; } = 1;
    public float GlowFrom { get; init; } = 1;
    public float Shadow { get; init; } = 1;
    public float FogAmount { get; init; } = 1;
    public Color Fog { get; init; } = new(0.37f, 0.38f, 0.37f);
    public Color Sky { get; init; } = new(0.6f, 0.7f, 0.8f);
    /// <summary>The sun is gone, and the moon shines.</summary>
    public bool IsNight { get; init; }

    public static DayPhase Dawn { get; } = new()
    {
        Sun = Hex(0xFFB894), SunStrength = 0.9f, Elevation = 14, Azimuth = -75, Light = Hex(0xFFD9C7), LightAmount = 0.92f, Lamps = 1.2f, Warm = 0.2f, Saturation = 1.05f,
        Glow = 1.3f, GlowFrom = 0.9f, Shadow = 0.7f, FogAmount = 1.3f, Fog = Hex(0xC9A3A8), Sky = Hex(0xD8A9A8),
    };

    public static DayPhase Day { get; } = new()
    {
        Sun = Hex(0xFFF6E6), Elevation = 62, LightAmount = 1.06f, Lamps = 0.9f, Exposure = 1.08f, Saturation = 1.12f,
        Glow = 0.9f, GlowFrom = 1.05f, FogAmount = 0.7f, Fog = Hex(0xAFC3CF), Sky = Hex(0xA7C0D2),
    };

    public static DayPhase Dusk { get; } = new()
    {
        Sun = Hex(0xFF9A52), Elevation = 12, Azimuth = 75, Light = Hex(0xFFC79A), LightAmount = 0.9f, Lamps = 1.3f, Warm = 0.3f, Saturation = 1.1f,
        Glow = 1.4f, GlowFrom = 0.85f, Shadow = 0.7f, FogAmount = 1.3f, Fog = Hex(0xC08A6E), Sky = Hex(0xD9926A),
    };

    /// <summary>Light enough to see a figure that stands away from all lamps.</summary>
    public static DayPhase Night { get; } = new()
    {
        Sun = Hex(0x8FA8E0), SunStrength = 0.5f, Elevation = 45, Azimuth = 25, Light = Hex(0x8CA0D8), LightAmount = 0.85f, Lamps = 1.8f, Warm = -0.35f, Saturation = 0.8f,
        Glow = 1.8f, GlowFrom = 0.75f, Shadow = 0.4f, FogAmount = 1.2f, Fog = Hex(0x22304A), Sky = Hex(0x1A2438), IsNight = true,
    };

    /// <summary>What the configuration says of a phase, over what it is otherwise.</summary>
    public static DayPhase Read(Section from, DayPhase usual) => usual with
    {
        Sun = from.Color("sun", usual.Sun),
        SunStrength = from.Number("sunIntensity", usual.SunStrength, 0, 4),
        Elevation = from.Number("elevation", usual.Elevation, 3, 89),
        Azimuth = from.Number("azimuth", usual.Azimuth, -180, 180),
        Light = from.Color("light", usual.Light),
        LightAmount = from.Number("lightAmount", usual.LightAmount, 0.05f, 3),
        Lamps = from.Number("lights", usual.Lamps, 0, 6),
        Exposure = from.Number("exposure", usual.Exposure, 0.1f, 4),
        Warm = from.Number("warm", usual.Warm, -1, 1),
        Saturation = from.Number("saturation", usual.Saturation, 0, 3),
        Contrast = from.Number("contrast", usual.Contrast, 0.3f, 2),
        Glow = from.Number("bloom", usual.Glow, 0, 6),
        GlowFrom = from.Number("threshold", usual.GlowFrom, 0.05f, 4),
        Shadow = from.Number("shadow", usual.Shadow, 0, 2),
        FogAmount = from.Number("fogAmount", usual.FogAmount, 0, 4),
        Fog = from.Color("fog", usual.Fog),
        Sky = from.Color("sky", usual.Sky),
    };

    /// <summary>
    /// Between two phases. Between a sun and the moon no light comes from one side: it fades, changes its place unseen, and comes again.
    /// </summary>
    public static DayPhase Between(in DayPhase a, in DayPhase b, float t)
    {
        var near = t < 0.5f ? a : b;
        bool isTwilight = a.IsNight != b.IsNight;
        float direct = isTwilight ? MathF.Abs(1 - 2 * t) : 1;
        return new()
        {
            Sun = Color.Lerp(a.Sun, b.Sun, t),
            SunStrength = float.Lerp(a.SunStrength, b.SunStrength, t) * direct,
            Elevation = isTwilight ? near.Elevation : float.Lerp(a.Elevation, b.Elevation, t),
            Azimuth = isTwilight ? near.Azimuth : float.Lerp(a.Azimuth, b.Azimuth, t),
            Light = Color.Lerp(a.Light, b.Light, t),
            LightAmount = float.Lerp(a.LightAmount, b.LightAmount, t),
            Lamps = float.Lerp(a.Lamps, b.Lamps, t),
            Exposure = float.Lerp(a.Exposure, b.Exposure, t),
            Warm = float.Lerp(a.Warm, b.Warm, t),
            Saturation = float.Lerp(a.Saturation, b.Saturation, t),
            Contrast = float.Lerp(a.Contrast, b.Contrast, t),
            Glow = float.Lerp(a.Glow, b.Glow, t),
            GlowFrom = float.Lerp(a.GlowFrom, b.GlowFrom, t),
            Shadow = float.Lerp(a.Shadow, b.Shadow, t) * direct,
            FogAmount = float.Lerp(a.FogAmount, b.FogAmount, t),
            Fog = Color.Lerp(a.Fog, b.Fog, t),
            Sky = Color.Lerp(a.Sky, b.Sky, t),
            IsNight = near.IsNight,
        };
    }

    /// <summary>Towards the sun or the moon, in the engine's space. Lower down, the shadows of the houses would cover every square.</summary>
    public Vector3 ToSun()
    {
        const float LOWEST = 28;
        var (up, along) = MathF.SinCos(MathF.Max(Elevation, LOWEST) * Maths.DegreesToRadians);
        // At azimuth 0 from the side from which it always shone.
        return Vector3.Transform(new Vector3(0.70711f, 0, -0.70711f) * along, Turn.About(Vector3.UnitY, Azimuth)) + new Vector3(0, up, 0);
    }

    static Color Hex(int rgb) => Color.FromBytes((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
}
