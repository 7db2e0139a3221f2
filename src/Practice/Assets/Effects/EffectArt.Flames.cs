using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    static void Flames(AssetFolder assets, int seed)
    {
        // Four flames side by side, of which a particle shows one after the other.
        Save(assets, "Fire01", Picture.Paint(SIDE * 4, SIDE, (u, v) =>
        {
            int frame = (int)(u * 4);
            return new(Heat(Tongue((u * 4 - frame) * 2 - 1, 1 - v * 2, 1 - frame * 0.18f, seed + frame)), 1);
        }));
        Save(assets, "Fire02", Shine((x, y) => Heat(Tongue(x, y, 1.05f, seed + 5))));
        // Dim, for it rises in columns of a hundred.
        Save(assets, "Flame01", Shine((x, y) => Heat(Billow(x, y, seed + 6)) * 0.4f));
        Save(assets, "fantaF", Shine((x, y) => Heat(Billow(x, y, seed + 7) * 1.25f)));
        Save(assets, "fantaB", Shine((x, y) => Glare(new(60, 120, 255), Billow(x, y, seed + 7) * 1.1f)));

        for (int i = 1; i <= 3; i++)
        {
            int own = seed + 10 + i;
            Save(assets, $"firehik0{i}", Shine((x, y) => Heat(Wisp(x, y, own))));
            Save(assets, $"firehik_mono0{i}", Shine((x, y) => Grey(Wisp(x, y, own))));
        }
    }

    /// <summary>One flame that stands on the lower edge and licks upwards.</summary>
    static float Tongue(float x, float y, float strength, int seed)
    {
        float high = y * 0.5f + 0.5f, sway = (Noise.Smooth(high * 0.7f, 0.3f, 4, seed) - 0.5f) * 1.1f * high;
        float width = 0.62f * MathF.Sqrt(MathF.Min(high * 5, 1)) * MathF.Pow(MathF.Max(1 - high, 0), 0.65f) + 0.001f;
        float lick = Noise.Clouds(x * 0.4f + 0.5f, high * 0.45f, 8, seed + 1, 3);
        float inside = 1 - MathF.Abs(x + sway) / (width * (0.75f + 0.6f * lick));
        return strength * Math.Clamp(inside, 0, 1) * (1.15f - 0.55f * high) * (0.7f + 0.5f * lick) * Rise(0, 0.12f, high);
    }

    /// <summary>A round ball of fire with a torn rim.</summary>
    static float Billow(float x, float y, int seed)
    {
        float near = Near(x, y), lick = Noise.Clouds(x * 0.4f + 0.5f, y * 0.4f + 0.5f, 6, seed, 4);
        return Rise(0, 1, near * (0.3f + 1.2f * lick)) * (0.5f + 0.65f * lick) * Rise(0, 0.2f, near);
    }

    /// <summary>A thin curl of fire that spins as it rises.</summary>
    static float Wisp(float x, float y, int seed)
    {
        float near = Near(x, y), curl = Rays(x, y, 2, near * 0.6f + Noise.Random(seed, 0, 1), 3);
        float lick = Noise.Clouds(x * 0.5f + 0.5f, y * 0.5f + 0.5f, 5, seed, 3);
        return (curl * 0.75f + 0.2f) * Rise(0, 0.55f, near) * (0.4f + 0.9f * lick);
    }
}
