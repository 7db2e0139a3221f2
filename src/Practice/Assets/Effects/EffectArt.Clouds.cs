using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>Rings that grow.</summary>
    static void Waves(AssetFolder assets, int seed)
    {
        Save(assets, "ring", Shine((x, y) => Grey(Ring(x, y, 0.78f, 0.1f) + 0.25f * Ring(x, y, 0.62f, 0.25f))));
        Save(assets, "Shockwave", Shine((x, y) =>
        {
            float far = MathF.Sqrt(x * x + y * y), dust = Noise.Clouds(MathF.Atan2(y, x) / MathF.Tau + 0.5f, far, 7, seed, 3);
            return Glare(new(255, 222, 170), Ring(x, y, 0.66f + 0.12f * dust, 0.2f) * (0.35f + 0.8f * dust));
        }));
        // A turning blade of light: three arms that bend.
        Save(assets, "NSkill", Shine((x, y) =>
        {
            float near = Near(x, y), arm = Rays(x, y, 3, near * 0.35f, 5);
            return Grey(arm * MathF.Pow(near, 0.8f) * 0.9f + Ring(x, y, 0.74f, 0.08f) * 0.8f + MathF.Pow(near, 4));
        }));
    }

    static void Clouds(AssetFolder assets, int seed)
    {
        // Thin, for a dozen puffs lie on each other.
        Save(assets, "smoke01", Puff(4, 0.55f, seed));
        Save(assets, "clouds", Puff(3, 1.1f, seed + 1));
        Save(assets, "clouds2", Puff(6, 1.3f, seed + 2));
    }

    /// <summary>A ball of smoke that is thin at its rim.</summary>
    static Picture Puff(int cells, float density, int seed) => Shine((x, y) =>
    {
        float near = Near(x, y), lump = Noise.Clouds(x * 0.5f + 0.5f, y * 0.5f + 0.5f, cells, seed, 4);
        return Grey(density * (0.12f + 0.75f * lump) * Rise(0, 0.9f, near * (0.7f + 0.6f * lump)) * (0.8f + 0.2f * y));
    });

    /// <summary>Torn wisps, bright enough to be seen alone. In one soft ball it would look like the light of a lamp.</summary>
    static Picture Mist(int seed) => Shine((x, y) =>
    {
        float bend = Noise.Smooth(x * 0.5f + 0.5f, y * 0.5f + 0.5f, 3, seed + 1) * 0.2f;
        float wisp = Noise.Clouds(x * 0.5f + 0.5f + bend, y * 0.5f + 0.5f - bend, 4, seed, 4);
        return Grey(0.9f * Rise(0, 0.75f, Near(x, y)) * Rise(0.15f, 0.95f, wisp));
    });

    /// <summary>Stages of a burst, row by row from the top left: a flash, a ball of fire, and its smoke. The game shows ten of the sixteen.</summary>
    static Picture Burst(int cell, int seed) => InCells(cell, (x, y, share) =>
    {
        float stage = MathF.Min(share * 15 / 9.5f, 1), size = 0.5f + 0.48f * MathF.Sqrt(stage), far = MathF.Sqrt(x * x + y * y) / size;
        // Billows roll outwards and tear; what is left of them glows red.
        float bend = Noise.Clouds(x * 0.3f + 0.31f, y * 0.3f + 0.77f, 6, seed + 9, 2) * 0.22f;
        float billow = Noise.Clouds(x * 0.3f / size + bend + 0.13f, y * 0.3f / size - bend + 0.41f - stage * 0.06f, 7, seed + 5, 5);
        float body = Rise(1.02f, 0.5f, far + (billow - 0.5f) * 0.9f), torn = Rise(stage * 0.62f - 0.08f, stage * 0.62f + 0.14f, billow);
        float warmth = body * torn * (0.95f - 0.62f * stage) * (0.35f + 0.85f * billow);
        return Heat(warmth * Rise(1.06f, 0.8f, stage)) + new Vector3(1, 0.9f, 0.7f) * MathF.Pow(Near(x, y), 2) * Rise(0.2f, 0, stage);
    });

    /// <summary>Bubbles of different sizes, of which the game shows the first three in each of three rows.</summary>
    static Picture Bubbles(int cell, int seed) => InCells(cell, (x, y, stage) =>
    {
        float size = 0.5f + 0.4f * stage, far = MathF.Sqrt(x * x + y * y) / size;
        float skin = Rise(0.62f, 0.95f, far) * Rise(1, 0.93f, far), glint = Near((x + size * 0.35f) / 0.24f, (y - size * 0.4f) / 0.2f);
        return new Vector3(0.55f, 0.8f, 1) * (skin * 0.75f + 0.1f * Rise(1, 0.9f, far)) + Grey(glint);
    });

    /// <summary>A sheet of four by four pictures; the stage goes from 0 to 1. A rim stays black, or neighbours would show.</summary>
    static Picture InCells(int cell, Func<float, float, float, Vector3> light) => Picture.Paint(cell * 4, cell * 4, (u, v) =>
    {
        int column = (int)(u * 4), row = (int)(v * 4);
        float x = (u * 4 - column) * 2 - 1, y = 1 - (v * 4 - row) * 2;
        return new(light(x, y, (row * 4 + column) / 15f) * Rise(0.98f, 0.86f, MathF.Max(MathF.Abs(x), MathF.Abs(y))), 1);
    });

    static void Sheets(AssetFolder assets, int seed)
    {
        Save(assets, "Explotion01", Burst(64, seed));
        Save(assets, "Object8/drop01", Bubbles(32, seed));
        for (int i = 0; i < 7; i++)
        {
            float stage = i / 6f;
            Save(assets, $"firecracker000{i + 1}", Shine((x, y) => Cracker(x, y, stage, seed)));
        }
    }

    /// <summary>Coloured sparks that fly apart and sink.</summary>
    static Vector3 Cracker(float x, float y, float stage, int seed)
    {
        var light = Glare(new(255, 220, 150), 1.5f * MathF.Pow(Near(x, y), 3)) * Rise(0.5f, 0, stage);
        for (int i = 0; i < 26; i++)
        {
            float way = i * 2.4f, far = (0.2f + 0.75f * stage) * (0.35f + 0.6f * Noise.Random(i, 0, seed));
            float size = 0.13f - 0.05f * stage, spark = Near((x - MathF.Cos(way) * far) / size, (y - MathF.Sin(way) * far + 0.12f * stage * stage) / size);
            if (spark > 0)
                light += Glare(SKColor.FromHsv(i * 47 % 360, 80, 100), spark * 1.1f) * (1.3f - 0.6f * stage);
        }
        return light;
    }
}
