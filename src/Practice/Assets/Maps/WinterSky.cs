using System.Numerics;

namespace Orvane.Practice;

/// <summary>Thin clouds over snowy mountains, all around: from the horizon at the lower edge to straight above at the upper one.</summary>
static class WinterSky
{
    static readonly Vector3 low = new(0.78f, 0.85f, 0.92f), high = new(0.24f, 0.42f, 0.66f), snow = new(0.93f, 0.95f, 1), rock = new(0.36f, 0.42f, 0.54f);

    // From the farthest range to the nearest: how high they are, how uneven, how much of the air lies before them.
    static readonly (float Foot, float Rise, int Peaks, float Air)[] ranges = [(0.03f, 0.19f, 13, 0.6f), (0f, 0.17f, 9, 0.4f), (-0.04f, 0.16f, 7, 0.24f)];

    public static Picture Paint(int seed) => Picture.Paint(2048, 512, (u, v) =>
    {
        // The sine of the height above the horizon.
        float up = 1 - v;
        var colour = Clouds(u, up, seed);
        for (int i = 0; i < ranges.Length; i++)
        {
            var (foot, rise, peaks, air) = ranges[i];
            float ridge = foot + rise * Ridge(u, peaks, seed + i * 20), below = ridge - up;
            if (below > 0)
                colour = Vector3.Lerp(colour, Slope(u, below, peaks, air, seed + i * 20), Math.Clamp(below * 400, 0, 1));
        }
        return new(colour, 1);
    });

    static Vector3 Clouds(float u, float up, int seed)
    {
        var sky = Vector3.Lerp(low, high, MathF.Pow(up, 0.55f));
        // They lie on a plane overhead, or they would run together in one point.
        float away = MathF.Sqrt(1 - up * up) / (up + 0.16f) * 0.11f;
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        float x = sin * away + 0.5f, y = cos * away + 0.5f, bend = Noise.Clouds(x, y, 5, seed + 70, 3) * 0.12f;
        float thick = Math.Clamp((Noise.Clouds(x + bend, y * 1.7f - bend, 6, seed + 71, 6) - 0.47f) * 4.2f, 0, 1);
        return Vector3.Lerp(sky, new(0.95f, 0.97f, 1), thick * 0.75f);
    }

    /// <summary>Sharp above and broad below, from 0 to 1.</summary>
    static float Ridge(float u, int peaks, int seed)
    {
        float sum = 0, weight = 0.5f;
        for (int i = 0; i < 6; i++, weight /= 2)
            sum += weight * (1 - MathF.Abs(Noise.Smooth(u, 0.5f, peaks << i, seed + i) * 2 - 1));
        return sum;
    }

    static Vector3 Slope(float u, float below, int peaks, float air, int seed)
    {
        // Shoulders run down from the ridge to both sides, one in the light and one not. Rock is bare where it is steep.
        float left = Noise.Clouds(u + below * 0.35f, 0.3f, peaks * 6, seed + 10, 3), right = Noise.Clouds(u - below * 0.35f, 0.7f, peaks * 6, seed + 11, 3);
        float light = Math.Clamp(0.82f + (left - right) * 1.1f, 0.55f, 1), bare = Math.Clamp((right - left + below * 0.8f - 0.12f) * 4, 0, 0.6f);
        return Vector3.Lerp(Vector3.Lerp(snow, rock, bare) * light, low, air);
    }
}
