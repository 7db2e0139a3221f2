using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Fog, sky and light of one frame. It is made anew in each frame: first by the place, then by the ambiences in their order.
/// So nobody saves what was before, or puts it back.
/// </summary>
record struct Air
{
    static readonly ValueId exposure = "_RynExposure", lit = "_Lit", daylight = "_Daylight", toSun = "_ToSun", sun = "_Sun", mist = "_Mist", mistRange = "_MistRange";

    public Air() { }

    /// <summary>What each frame begins with: the map's own air, or that of a stage.</summary>
    public static Func<Air> Start { get; set; } = MapLoader.OwnAir;

    /// <summary>The air of this frame, for whoever draws.</summary>
    public static Air Now { get; private set; } = new();

    public Color Fog = Color.Black;
    public float FogStart = 1e6f;
    public float FogEnd = 2e6f;

    /// <summary>Fog that lies in the valleys.</summary>
    public Mist Mist = new();

    /// <summary>How much fog the hour brings, against the usual.</summary>
    public float Haze = 1;

    /// <summary>Without one the fog's colour is behind everything.</summary>
    public Material? Sky;

    public float Exposure = 1.4f;

    /// <summary>Light from everywhere.</summary>
    public Color Daylight = Color.White;

    /// <summary>How much lamps count.</summary>
    public float Lamps = 1;

    /// <summary>Towards the sun, at night the moon.</summary>
    public Vector3 ToSun = new(0.57735f, 0.57735f, -0.57735f);

    /// <summary>Black without any.</summary>
    public Color Sun = Color.Black;

    /// <summary>How strongly it shines: 1 by day, less in the evening and for the moon.</summary>
    public float Shine = 1;

    /// <summary>How dark shadows are, 0 to 1.</summary>
    public float Shadow;

    /// <summary>Farther away from the hero there are none.</summary>
    public float ShadowReach = 2600;

    /// <summary>How much it is night, 0 to 1.</summary>
    public float Night;

    /// <summary>What the finished picture is changed by.</summary>
    public Grading Grading = new();

    /// <summary>Gets the drawn picture as source and fills the target; null leaves it as it is.</summary>
    public Action<RenderTexture, RenderTexture?>? Finish;

    /// <summary>The light of the hour on dust, snow and smoke in the air: what is thin has no moonlight of its own.</summary>
    public readonly Color DustLight => (Daylight * (1 - 0.5f * Night)).WithAlpha(1);

    /// <summary>How much of what shines at a place is left at the eye: the fog takes the rest.</summary>
    public readonly float Clearness(GamePoint place) => 1 - Maths.Clamp01((place.Distance(View.Eye) - FogStart) / MathF.Max(FogEnd - FogStart, 1));

    /// <summary>Once in each frame, when the hero and the camera have moved and before anything is drawn.</summary>
    public static void Renew()
    {
        var air = Start();
        Ambiences.Tint(ref air);
        Now = air;
        air.Send();
    }

    readonly void Send()
    {
        Atmosphere.HasFog = true;
        (Atmosphere.FogColor, Atmosphere.FogStart, Atmosphere.FogEnd) = (Fog, FogStart, FogEnd);
        Atmosphere.Ambient = new(0.55f, 0.55f, 0.55f);
        (Atmosphere.Sky, Atmosphere.SunDirection) = (Sky, -ToSun);
        Atmosphere.Shadows = new(View.Focus.ToEngine(), ShadowReach, Shadow);

        var values = ShaderValues.Global;
        values.Set(exposure, Exposure);
        values.Set(lit, Daylight != Color.White || Sun != Color.Black || Mist.Amount > 0 ? 1 : 0);
        values.Set(daylight, new Vector4(Daylight.R, Daylight.G, Daylight.B, Lamps));
        values.Set(toSun, new Vector4(ToSun, Night));
        values.Set(sun, new Vector4(Sun.R, Sun.G, Sun.B, Shadow));
        values.Set(mist, new Vector4(Mist.Color.R, Mist.Color.G, Mist.Color.B, Mist.Amount));
        values.Set(mistRange, new Vector4(Mist.Base, MathF.Max(Mist.Height, 1), Mist.Near, MathF.Max(Mist.Far, Mist.Near + 1)));

        if (Camera.Main is not { } camera)
            return;
        camera.Clear = Sky.Alive() ? CameraClear.Sky : CameraClear.Color;
        camera.ClearColor = Fog;
        camera.PostProcess = Finish;
    }

    static void Reset() => (Start, Now) = (MapLoader.OwnAir, new());
}

/// <summary>Fog below a height: full at its base, gone so much higher. It grows between two distances from the eye.</summary>
readonly record struct Mist()
{
    public Color Color { get; init; } = Color.Grey;
    public float Amount { get; init; }
    public float Base { get; init; }
    public float Height { get; init; } = 140;
    public float Near { get; init; } = 1200;
    public float Far { get; init; } = 3200;
}

/// <summary>The tone of the finished picture. As it is made it changes nothing.</summary>
readonly record struct Grading()
{
    public float Exposure { get; init; } = 1;
    /// <summary>Warmer above 0, cooler below, -1 to 1.</summary>
    public float Warm { get; init; }
    public float Saturation { get; init; } = 1;
    public float Contrast { get; init; } = 1;
    public float Glow { get; init; }
    /// <summary>Only what is brighter than this glows.</summary>
    public float GlowFrom { get; init; } = 1;
}
