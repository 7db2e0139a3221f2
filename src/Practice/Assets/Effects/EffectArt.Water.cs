/*
 * Paints water spray, single drops and a large feather, plus a glowing skin for an item. Water
 * saves them all; Spray makes the soft round clouds of droplets and is used again by Weather,
 * while Feather draws with lines on the canvas that Drawn prepares.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>Spray of falls and fountains, and what belongs to wings.</summary>
    static void Water(AssetFolder assets, int seed)
    {
        Save(assets, "waterFall1", Spray(7, 1.1f, seed));
        Save(assets, "waterFall2", Spray(4, 0.9f, seed + 1));
        Save(assets, "waterFall3", Spray(10, 1, seed + 2));
        Save(assets, "WATERFALL5", Shine((x, y) =>
        {
            // Single drops that fly apart.
            var (near, _, id) = Noise.Cells(x * 0.5f + 0.5f, y * 0.5f + 0.5f, 7, seed);
            // Drops differ in size: id moves their radius between 0.12 and 0.42. The 0.15 adds a
            // faint haze between them.
            return Glare(new(150, 200, 240), (1.5f * Rise(0.12f + 0.3f * id, 0, near) + 0.15f) * Rise(0, 0.6f, Near(x, y)));
        }));
        // A single drop, round below.
        Save(assets, "water", Shine(16, 16, (x, y) => Glare(new(150, 210, 240), 1.2f * MathF.Max(1 - MathF.Sqrt(x * x * (2.2f + 2.4f * y) + (y + 0.2f) * (y + 0.2f) * 1.4f), 0))));
        // Feather has two overloads; the one that takes a canvas fits the action Drawn expects.
        Save(assets, "Skill/wing_hetachi2", Drawn(SIDE, Feather));
        // Warmth runs from 0.08 to 0.48, so Heat gives a dim red ground with orange veins.
        Save(assets, "Item/PhoenixSoul_render", Picture.Paint(128, 128, (u, v) =>
            new(Heat(0.08f + 0.4f * MathF.Pow(1 - MathF.Abs(Noise.Clouds(u, v, 4, seed, 4) * 2 - 1), 5)), 1)));
    }

    static Picture Spray(int cells, float density, int seed) => Shine((x, y) =>
    {
        float near = Near(x, y), drops = Noise.Clouds(x * 0.5f + 0.5f, y * 0.5f + 0.5f, cells, seed, 4);
        return Glare(new(170, 210, 240), density * MathF.Pow(drops, 1.6f) * 1.3f * Rise(0, 0.7f, near));
    });

    static void Feather(SKCanvas canvas)
    {
        // Turned first, so that all the lines below can be laid out around an upright shaft.
        canvas.RotateDegrees(-35);
        for (int i = 0; i < 15; i++)
        {
            // The offsets of 2 and 17 keep the first and last barbs above zero length, about 11
            // and 5.5, with the longest near the middle.
            float at = -74 + i * 8.5f, length = 30 * MathF.Sin((i + 2) / 17f * MathF.PI);
            canvas.Line(new(214, 224, 255), 6, new(0, at + 6), new(length, at - 10));
            canvas.Line(new(170, 186, 240), 6, new(0, at + 6), new(-length * 0.8f, at - 8));
        }
        // Drawn over the roots of the barbs, and longer than their row, which leaves a bare quill
        // below.
        canvas.Line(SKColors.White, 4, new(0, -80), new(0, 88));
    }
}
