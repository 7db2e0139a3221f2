/*
 * Paints round lights, flares and stars from formulas and saves each under its name. The helpers
 * return plain brightness for a point measured from the middle; Grey or Glare makes it a colour,
 * and Shine fills the picture. Rays and Ring also shape the waves, flames and runes of this class,
 * so changing them alters those pictures too.
 */
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>Soft round lights. "flare01" is the common one that everything tints.</summary>
    static void Glows(AssetFolder assets)
    {
        Save(assets, "flare01", Shine((x, y) => Grey(MathF.Pow(Near(x, y), 3))));
        Save(assets, "flare01_red", Shine((x, y) => Glare(new(255, 40, 24), 1.1f * MathF.Pow(Near(x, y), 1.7f))));
        Save(assets, "flare02", Shine((x, y) => Grey(MathF.Pow(Near(x, y), 5) + 0.35f * Ring(x, y, 0.7f, 0.22f) + 0.25f * Near(x, y))));
        Save(assets, "flareBlue", Shine((x, y) => Glare(new(50, 120, 255), 1.2f * MathF.Pow(Near(x, y), 1.6f))));
        Save(assets, "flareRed", Shine((x, y) => Glare(new(255, 60, 40), 1.2f * MathF.Pow(Near(x, y), 1.6f))));
        // Rays takes the absolute cosine of half the multiplied angle, so 8 gives eight peaks, 45
        // degrees apart.
        Save(assets, "Flare", Shine((x, y) => Glare(new(255, 186, 110), 1.25f * MathF.Pow(Near(x, y), 1.9f) + 0.3f * Rays(x, y, 8, 0) * Near(x, y))));
        Save(assets, "Flashing", Shine((x, y) => Glare(new(150, 190, 255), 1.3f * MathF.Pow(Near(x, y * 1.3f), 1.4f))));
        // The outer ring peaks at 0.72 and ends 1/9 to either side. Max must come before the
        // square, or negative values would turn into light.
        Save(assets, "Object39/k_effect_01", Shine(256, 256, (x, y) => Glare(new(120, 180, 255), 0.8f * EnergyBall(x, y) + MathF.Pow(MathF.Max(1 - 9 * MathF.Abs(MathF.Sqrt(x * x + y * y) - 0.72f), 0), 2) * 0.5f)));
        Save(assets, "energy01", Shine((x, y) => Glare(new(64, 130, 255), EnergyBall(x, y))));
        Save(assets, "PoundingBall", Shine((x, y) => Glare(new(255, 170, 110), 0.6f * MathF.Pow(Near(x, y), 2))));
        // Swapping x and y lays the needle flat. Needle needs its second coordinate within -1 to
        // 1, as a negative base under the power 1.2 gives NaN.
        Save(assets, "pin_lights", Shine((x, y) => Grey(0.5f * MathF.Pow(Near(x, y), 3) + Needle(x, y, 0.05f) + 0.6f * Needle(y, x, 0.05f))));
        Save(assets, "pin_star", Shine((x, y) => Grey(MathF.Pow(Near(x, y), 4) + 0.7f * (Needle(x, y, 0.04f) + Needle(y, x, 0.04f)))));
    }

    /// <summary>A ball of swirling power, bright in the middle.</summary>
    static float EnergyBall(float x, float y)
    {
        float near = Near(x, y), swirl = MathF.Atan2(y, x) / MathF.Tau + 0.5f + near * 0.6f;
        // Peaks where the noise is 0.5 and is 0 at both extremes; the fourth power below thins it
        // to veins, 0.8 becoming 0.41.
        float vein = 1 - MathF.Abs(Noise.Clouds(swirl, near, 5, 31, 3) * 2 - 1);
        return near * (0.35f + 0.9f * MathF.Pow(vein, 4)) + 0.8f * MathF.Pow(near, 3);
    }

    /// <summary>An upright thin light that is pointed at both ends.</summary>
    static float Needle(float x, float y, float width) =>
        MathF.Exp(-MathF.Pow(x / (width * (1.05f - MathF.Abs(y))), 2)) * MathF.Pow(1 - MathF.Abs(y), 1.2f);

    /// <summary>Rays around the middle, from 0 to 1; the turn is a share of the whole.</summary>
    static float Rays(float x, float y, int rays, float turn, float sharpness = 10) =>
        MathF.Pow(MathF.Abs(MathF.Cos((MathF.Atan2(y, x) + turn * MathF.Tau) * rays / 2)), sharpness);

    /// <summary>
    /// Brightness is 1 at the radius and about 0.14 one width away. The Rise factor brings it to 0
    /// at distance 1, so a wide ring is not cut off at the picture's edge.
    /// </summary>
    static float Ring(float x, float y, float radius, float width)
    {
        float off = (MathF.Sqrt(x * x + y * y) - radius) / width;
        return MathF.Exp(-off * off * 2) * Rise(1, 0.92f, MathF.Sqrt(x * x + y * y));
    }
}
