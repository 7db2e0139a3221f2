using System.Collections.Frozen;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What the HD tier does to the ground.</summary>
static class RynHd
{
    /// <summary>The tier's settings on a map. What is not set stays as the classic ground has it.</summary>
    public sealed record Cfg
    {
        public bool FixNormals { get; init; }
        /// <summary>Cuts off the corners of tiles at an abyss.</summary>
        public bool Chamfer { get; init; }

        // Soft borders between the textures of the ground.
        public bool Smooth { get; init; }
        public int SmoothBlur { get; init; } = 1;
        public float SmoothNoise { get; init; } = 0.5f;
        public float SmoothStrength { get; init; } = 1;
        /// <summary>Textures that count as one.</summary>
        public FrozenDictionary<int, int>? SmoothSame { get; init; }
        public bool SmoothPx { get; init; } = true;
        public int SmoothPxBlur { get; init; } = 2;
        public float SmoothPxNoise { get; init; } = 0.35f;
        public float SmoothPxNoiseScale { get; init; } = 60;
        public float SmoothPxSoft { get; init; } = 0.08f;
        public float SmoothWarp { get; init; } = 120;
        public float SmoothFine { get; init; } = 0.25f;
        public float SmoothFineScale { get; init; } = 30;
        public float SmoothHeight { get; init; } = 1.2f;
        public float SmoothPatches { get; init; } = 0.6f;
        public float SmoothPatchScale { get; init; } = 90;
        public float SmoothZone { get; init; } = 1;
        public int[] SmoothSnowTiles { get; init; } = [0, 1];
        public bool SmoothHd { get; init; }
        public string SmoothHdFile { get; init; } = "smooth_mask_hd.png";
        public FrozenDictionary<int, int>? SmoothHdChannels { get; init; }

        // Softer light on the ground.
        public bool LightSmooth { get; init; }
        public int LightBlur { get; init; } = 2;
        public float LightFloor { get; init; } = 0.75f;
        public float LightLocal { get; init; }
        public int LightLocalR { get; init; } = 2;
        public float LightRelief { get; init; }
        public float LightReliefMin { get; init; } = 0.35f;
        public float LightReliefMax { get; init; } = 1.4f;
        public Color LightWarm { get; init; } = Color.White;
        public float LightWarmK { get; init; }
    }

    static readonly Cfg off = new(), tried = new() { Smooth = true, LightSmooth = true, LightRelief = 0.8f, FixNormals = true, Chamfer = true };

    /// <summary>Shows the finer ground although nothing asks for it yet.</summary>
    public static bool IsTried { get; set; }

    public static bool Active => IsTried || GraphicsLevel.HasHd;

    static void ResetGround() => IsTried = false;

    /// <summary>The direction to the sun.</summary>
    public static Vector3 SunDir { get; } = new Vector3(0.5f, 0.75f, -0.4f).Normalised();

    public static Cfg SmoothCfg(int map) => Active ? tried : off;

    public static bool ChamferFor(int map) => SmoothCfg(map).Chamfer;

    /// <summary>Its water is frozen.</summary>
    public static bool IceFor(int map) => false;

    public static (bool On, int Blur, float Noise, float Strength) SmoothFor(int map) =>
        SmoothCfg(map) is var cfg ? (cfg.Smooth, cfg.SmoothBlur, cfg.SmoothNoise, cfg.SmoothStrength) : default;

    public static (bool On, int Blur, float Floor) TerrainLightFor(int map) =>
        SmoothCfg(map) is var cfg ? (cfg.LightSmooth, cfg.LightBlur, cfg.LightFloor) : default;
}
