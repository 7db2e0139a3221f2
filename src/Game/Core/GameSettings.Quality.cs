using Orvane.Engine;

namespace Orvane;

// What a quality means, and how the options reach the engine.
partial class GameSettings
{
    readonly record struct Budget(
        float FarClip, float FogStart, float FogEnd, int Particles, float ParticleFraction, int Lights, bool Clouds, float Scale, int Samples);

    static readonly Budget[] budgets =
    [
        // far   fog from  to    particles, share  lights  clouds  scale  samples
        new(3200, 1700, 3000, 900, 0.45f, 4, false, 0.7f, 0),
        new(4600, 2300, 4000, 2200, 0.75f, 8, true, 0.85f, 2),
        new(6000, 2800, 4600, 4000, 1, 16, true, 1, 2),
    ];

    static float appliedScale;

    public static float FarClip => budgets[Tier].FarClip;
    public static float FogStart => budgets[Tier].FogStart;
    public static float FogEnd => budgets[Tier].FogEnd;
    public static int MaxParticles => budgets[Tier].Particles;
    /// <summary>How many of the particles that are mere ornament are kept.</summary>
    public static float ParticleFraction => budgets[Tier].ParticleFraction;
    public static int MaxDynLights => budgets[Tier].Lights;
    public static bool Clouds => budgets[Tier].Clouds;
    public static float PresetScale => budgets[Tier].Scale;

    /// <summary>Set by the game itself when frames take too long, 0.5 to 1.</summary>
    public static float AutoScale { get; set; }

    /// <summary>How much smaller than the window the world is drawn.</summary>
    public static float RenderScale =>
        RenderScaleOverride > 0 ? RenderScaleOverride : Math.Max(PresetScale * Math.Clamp(AutoScale, 0.5f, 1), 0.5f);

    /// <summary>Samples for smooth edges; 0 is off.</summary>
    public static int Msaa
    {
        get
        {
            EnsureLoaded();
            return msaa >= 0 ? msaa : budgets[Tier].Samples;
        }
    }

    public static int MsaaIndex => Msaa >= 4 ? 2 : Msaa > 1 ? 1 : 0;

    static int Tier => Math.Clamp(Quality, 0, 2);

    public static void ApplyFps() => Screen.FramesPerSecond = TargetFps;

    /// <summary>Hands the options to the engine and tells everybody.</summary>
    public static void Apply()
    {
        ApplyResolution();
        if (Camera.Main is { } camera)
            SetUpCamera(camera);
        RynAudio.ApplyVolumes();
        Changed?.Invoke();
    }

    /// <summary>A camera that sees farther than any quality allows keeps its ways.</summary>
    public static void SetUpCamera(Camera camera)
    {
        if (camera.Far >= 20000)
            return;
        camera.Samples = Math.Max(1, Msaa);
        camera.Far = FarClip;
    }

    /// <summary>Scales the world, never the window.</summary>
    public static void ApplyResolution()
    {
        float scale = RenderScale;
        if (scale == appliedScale)
            return;
        Renderers.WorldScale = appliedScale = scale;

        string why = RenderScaleOverride > 0
            ? "elegida por el jugador"
            : $"auto: preset {PresetScale * 100:0} %, auto {AutoScale * 100:0} %";
        Log.Info($"[Res] {MathF.Round(Screen.Width * scale)}x{MathF.Round(Screen.Height * scale)} "
            + $"({scale * 100:0} % de {Screen.Width}x{Screen.Height}; {why})");
    }
}
