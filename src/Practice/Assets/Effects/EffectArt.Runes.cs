using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    const int CIRCLE = 256;

    /// <summary>What lies flat on the ground, finer than sprites because it is drawn large.</summary>
    static void Runes(AssetFolder assets, int seed)
    {
        Save(assets, "Magic_Circle1", Drawn(CIRCLE, canvas => Seal(canvas, SKColors.White, 6, seed)));
        Save(assets, "Magic_Ground1", Drawn(CIRCLE, canvas => Seal(canvas, SKColors.White, 5, seed + 1)));
        Save(assets, "Magic_Ground2", Shine(128, 128, (x, y) =>
            Grey(Ring(x, y, 0.84f, 0.07f) + 0.55f * Ring(x, y, 0.66f, 0.28f) + 0.35f * Rays(x, y, 24, 0, 4) * Ring(x, y, 0.7f, 0.14f))));
        Save(assets, "mzine_typer2", Drawn(CIRCLE, canvas => Seal(canvas, new(255, 190, 96), 3, seed + 2)));
        Save(assets, "magic_b", Drawn(128, canvas => Seal(canvas, new(96, 150, 255), 4, seed + 3)));
        // Many of them flutter around a face, which must be seen through them.
        Save(assets, "cra_04", Drawn(SIDE, canvas => Cracks(canvas, new(150, 112, 82), seed)));
        Save(assets, "Skill/twlighthik01", Shine(128, 128, (x, y) =>
        {
            float near = Near(x, y), arm = Rays(x, y, 4, near * 0.5f, 4);
            return Glare(new(190, 150, 255), near * arm * 1.1f + 0.7f * Ring(x, y, 0.82f, 0.07f) + MathF.Pow(near, 4));
        }));
    }

    /// <summary>Two circles with signs between them and a star of so many points inside.</summary>
    static void Seal(SKCanvas canvas, SKColor colour, int points, int seed)
    {
        NeonCircle(canvas, colour, 2.4f, 90);
        NeonCircle(canvas, colour, 1.4f, 68);
        for (int i = 0; i < points * 3; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 120f / points);
            canvas.Translate(0, -79);
            Sign(canvas, colour, seed + i * 5);
            canvas.Restore();
        }

        // Each point is joined to the next but one, so that the lines cross; a triangle gets a second one instead.
        int step = points > 4 ? 2 : 1;
        for (int i = 0; i < points; i++)
        {
            Neon(canvas, colour, 1.6f, At(i, 67, 0), At(i + step, 67, 0));
            if (points < 5)
                Neon(canvas, colour, 1.6f, At(i, 67, 0.5f), At(i + step, 67, 0.5f));
            NeonCircle(canvas, colour, 1.4f, 6, At(i, 67, 0).X, At(i, 67, 0).Y);
        }
        NeonCircle(canvas, colour, 1.6f, 20);

        SKPoint At(int point, float radius, float shift)
        {
            float angle = (point + shift) * MathF.Tau / points - MathF.PI / 2;
            return new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);
        }
    }

    /// <summary>A letter of no alphabet: a stem and two strokes.</summary>
    static void Sign(SKCanvas canvas, SKColor colour, int seed)
    {
        float stem = Noise.Random(seed, 0, 1) * 6 - 3;
        Neon(canvas, colour, 1.2f, new(stem, -6), new(stem, 6));
        for (int i = 1; i < 3; i++)
            Neon(canvas, colour, 1.2f, new(stem, Noise.Random(seed, i, 2) * 10 - 5), new(stem < 0 ? 4 : -4, Noise.Random(seed, i, 3) * 12 - 6));
    }

    /// <summary>Glowing cracks that branch from the middle.</summary>
    static void Cracks(SKCanvas canvas, SKColor colour, int seed)
    {
        for (int i = 0; i < 6; i++)
        {
            float way = (i + Noise.Random(i, 0, seed) * 0.6f) * MathF.Tau / 6, x = 0, y = 0;
            for (int part = 0; part < 4; part++)
            {
                float turned = way + (Noise.Random(i, part + 1, seed) - 0.5f) * 1.2f, length = 24 - part * 2;
                SKPoint from = new(x, y);
                (x, y) = (x + MathF.Cos(turned) * length, y + MathF.Sin(turned) * length);
                Neon(canvas, colour, 5.5f - part * 1.3f, from, new(x, y));
            }
        }
    }
}
