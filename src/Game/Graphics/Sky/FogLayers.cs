using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Thin sheets of fog above each other. Each drifts by itself: lower ones are finer, higher ones faster.</summary>
sealed class FogLayers(int count)
{
    /// <summary>A sheet: how far down it lies from 0 to 1, its colour with its opacity, how large its picture is, and where that begins.</summary>
    public readonly record struct Layer(float Depth, Color Color, float Size, Vector2 Offset);

    // How far each has drifted, in units. Wind and speed change, so the way is added up.
    readonly Vector2[] ways = new Vector2[count];

    /// <summary>The picture that all sheets show; its alpha says how thick the fog is.</summary>
    [field: MaybeNull]
    public static Texture Noise => field.Alive() ? field : field = PaintedNoise.Paint("ryn_foglayers", 128, static (u, v) => (PaintedNoise.Clouds(u, v, 4, 3) - 0.2f) * 1.6f);

    public int Count => count;

    public void Drift(float seconds, float speed, Vector2 wind)
    {
        if (wind.LengthSquared() < 0.0001f)
            wind = new(1, 0.3f);
        wind = Vector2.Normalize(wind);
        for (int i = 0; i < count; i++)
            ways[i] += wind * ((1 + 0.35f * i) * speed * seconds);
    }

    /// <summary>The colours hold their opacity as alpha.</summary>
    public Layer Get(int i, Color top, Color low, float size)
    {
        float depth = (i + 0.5f) / count, own = (1 + 0.25f * i) * size;
        return new(depth, Vector4.Lerp(top, low, depth), own, new Vector2(0.37f, 0.61f) * i + ways[i] / own);
    }
}
