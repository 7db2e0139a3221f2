using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>
/// Capes that are gathered at the shoulders and fall in folds. The game hangs their picture on a sheet that is wide even at the neck,
/// so the cloth fills only a part of it.
/// </summary>
static class Capes
{
    const int SIDE = 256;
    const float FOLDS = 3.5f;

    static readonly SKColor fur = new(236, 228, 212), gold = new(214, 162, 72);

    public static void Paint(AssetFolder assets, int seed)
    {
        assets.Paint("Item/NCcape.tga", Picture(new(142, 32, 38), seed));
        assets.Paint("Player/DarklordRobe.tga", Picture(new(66, 36, 104), seed));
    }

    /// <summary>As a thing of its own: it hangs from the shoulders to the calves; its origin is at the waist, its back at -y.</summary>
    public static void Robe(Sculptor s, int number)
    {
        const int COLUMNS = 14, ROWS = 4;
        for (int row = 0; row < ROWS; row++)
        {
            for (int column = 0; column < COLUMNS; column++)
            {
                (Vector3 Place, Vector2 Uv) a = At(column, row + 1), b = At(column + 1, row + 1), c = At(column + 1, row), d = At(column, row);
                // On one spot the two sides would flicker.
                var gap = Vector3.Normalize(Vector3.Cross(c.Place - a.Place, d.Place - b.Place)) * 0.4f;
                s.Face("NCcape.tga", (a.Place + gap, a.Uv), (b.Place + gap, b.Uv), (c.Place + gap, c.Uv), (d.Place + gap, d.Uv));
                s.Face("NCcape.tga", (b.Place - gap, b.Uv), (a.Place - gap, a.Uv), (d.Place - gap, d.Uv), (c.Place - gap, c.Uv));
            }
        }

        (Vector3 Place, Vector2 Uv) At(int column, int row)
        {
            float across = column * 2f / COLUMNS - 1, down = (float)row / ROWS, half = float.Lerp(19, 33, MathF.Sqrt(down));
            // Its edges lie around the body, its folds stand out more and more.
            float back = float.Lerp(9, 27, down) - 5 * across * across + (Fold(across, down) - 0.5f) * 9 * down;
            return (new(across * half, -back, 44 - 110 * down), new(0.5f + across * HalfWidth(down), 1 - down));
        }
    }

    static Picture Picture(SKColor cloth, int seed) => Practice.Picture.Paint(SIDE, SIDE, (u, down) =>
    {
        float across = (u - 0.5f) / HalfWidth(down), fold = Fold(across, down), hem = 0.95f + 0.035f * fold;
        if (MathF.Abs(across) > 1 || down > hem)
            return new(cloth.ToVector().AsVector3() * 0.5f, 0);

        var colour = cloth;
        float star = new Vector2(u - 0.5f, down - 0.42f).Length(), ray = MathF.Atan2(u - 0.5f, down - 0.42f) * 4;
        if (down < 0.085f)
            colour = Noise.Clouds(u * 3, down * 3, 24, seed, 2) > 0.62f ? new(70, 56, 52) : fur;
        else if (down > hem - 0.055f && down < hem - 0.015f || MathF.Abs(across) > 0.93f || star < 0.05f + 0.055f * MathF.Abs(MathF.Cos(ray)))
            colour = gold;

        float depth = down < 0.085f ? 0.2f : 0.35f + 0.65f * down, weave = 0.94f + 0.12f * Noise.Smooth(u, down, 90, seed);
        return new(colour.ToVector().AsVector3() * (float.Lerp(0.95f, 0.34f + 0.96f * fold, depth) * weave), 1);
    });

    /// <summary>How much of the picture lies on each side of its middle, from the neck (0) to the hem (1).</summary>
    static float HalfWidth(float down) => 0.25f + 0.085f * down * down;

    /// <summary>From the bottom of a fold (0) to its ridge (1). All folds come together at the shoulders.</summary>
    static float Fold(float across, float down) => 0.5f + 0.5f * MathF.Cos((across * FOLDS + 0.14f * MathF.Sin(down * 4 + across * 5)) * MathF.Tau);
}
