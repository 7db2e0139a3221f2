/*
 * Paints light effects and writes them as JPEG files. These hold no transparency, so brightness
 * alone carries the shape, and black adds nothing. Make picks names, colours and seeds; the other
 * methods return one picture each, either worked out pixel by pixel or drawn on a canvas. The
 * magic circle does both: its lines are drawn first, then read back and blended with a glow.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Pictures of light, which the game adds to what lies behind them; and reflections for polished items.</summary>
static class GlowArt
{
    public static void Make(AssetFolder assets, int seed)
    {
        void Save(string name, Picture picture) => assets.Write(name, picture.Jpeg(92));

        Save("Skill/gmmzine.jpg", MagicCircle());
        Save("Effect/bab2.jpg", Bands(new(255, 214, 150), 5, seed));
        Save("Effect/Chrome01.jpg", Bands(SKColors.White, 3, seed));
        Save("Effect/Chrome02.jpg", Bands(new(190, 220, 255), 4, seed + 1));
        Save("Effect/Chrome06.jpg", Bands(new(255, 230, 190), 6, seed + 2));
        Save("Effect/Chrome07.jpg", Bands(new(210, 255, 220), 2, seed + 3));
        Save("Effect/eff_lighting.jpg", Lightning(seed));
        Save("Effect/lava.jpg", Cloud(new(110, 16, 6), new(255, 206, 80), seed + 4));

        // What shines on the chaos cards.
        foreach (string card in (string[])["partCharge1/juju_r", "partCharge3/jujug_R", "partCharge3/jujul_R", "partCharge3/jujum_R"])
            Save($"Item/{card}.jpg", Star(8));
    }

    /// <summary>Lies on the ground under whoever is chosen, and in the colours of their rank under masters: it has none of its own.</summary>
    static Picture MagicCircle()
    {
        var lines = Picture.Draw(256, 256, canvas =>
        {
            canvas.Translate(128, 128);
            foreach (var (radius, width) in new[] { (104f, 5f), (92f, 2.4f), (52f, 2.4f) })
            {
                using var paint = new SKPaint { Color = new(226, 226, 226), Style = SKPaintStyle.Stroke, StrokeWidth = width, IsAntialias = true };
                canvas.DrawCircle(0, 0, radius, paint);
            }
            for (int i = 0; i < 8; i++)
            {
                // Both ends lie on the circle of radius 92, 135 degrees apart. Eight turns of 45
                // degrees join these lines into a closed star with eight points.
                canvas.Line(new(210, 210, 210), 2.6f, new(0, -92), new(65, 65));
                canvas.Polygon(new(236, 236, 236), new(0, -100), new(5, -76), new(0, -60), new(-5, -76));
                canvas.RotateDegrees(45);
            }
        });
        return Picture.Paint(256, 256, (u, v) =>
        {
            float near = MathF.Max(1 - Vector2.Distance(new(u, v), new(0.5f)) * 2, 0);
            var line = lines[(int)(u * 256), (int)(v * 256)];
            // Lines count by their alpha, so the empty canvas adds nothing. They keep full
            // strength to about 102 pixels from the centre, then fade to black before the border.
            return new Vector4(new Vector3(0.36f) * near + line.AsVector3() * line.W * MathF.Min(near * 5, 1), 1);
        });
    }

    static Picture Star(int rays) => Picture.Paint(128, 128, (u, v) =>
    {
        var from = new Vector2(u, v) * 2 - Vector2.One;
        // The absolute cosine of half the multiplied angle peaks once per ray, 8 times for 8, and
        // the high power makes the rays thin. They fade with the square of near, the core with its
        // cube, so they reach further out.
        float near = MathF.Max(1 - from.Length(), 0), ray = MathF.Pow(MathF.Abs(MathF.Cos(MathF.Atan2(from.Y, from.X) * rays / 2)), 24);
        return new Vector4(new Vector3(near * near * near + ray * near * near * 0.8f), 1);
    });

    /// <summary>A horizon with soft bands of light, as seen in a polished ball.</summary>
    static Picture Bands(SKColor colour, int bands, int seed) => Picture.Paint(128, 128, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 4, seed, 2) * 0.16f, wave = MathF.Sin((v + bend) * MathF.Tau * bands) * 0.5f + 0.5f;
        // The cube narrows the bright bands, between 0.08 and 0.7 of the colour. Alpha is set
        // afterwards, as the product scales it too.
        return (colour.ToVector() * (0.08f + 0.62f * MathF.Pow(wave, 3))) with { W = 1 };
    });

    /// <summary>Four pictures of a bolt side by side.</summary>
    static Picture Lightning(int seed) => Picture.Draw(256, 64, canvas =>
    {
        canvas.Clear(SKColors.Black);
        for (int i = 0; i < 4; i++)
        {
            var points = new SKPoint[9];
            // Nine points, 8 pixels apart, span the full height of 64. They stray at most 20 from
            // the middle of their cell, so even the widest stroke, 4 to each side, stays out of
            // the next one.
            for (int p = 0; p < points.Length; p++)
                points[p] = new(i * 64 + 32 + (Noise.Random(p, i, seed) - 0.5f) * 40, p * 8);
            // Widest and darkest first: the narrower strokes on the same points leave it showing
            // as a halo.
            canvas.Line(new(50, 70, 170), 8, points);
            canvas.Line(new(150, 180, 255), 4, points);
            canvas.Line(SKColors.White, 1.6f, points);
        }
    });

    static Picture Cloud(SKColor dark, SKColor light, int seed) => Picture.Paint(128, 128, (u, v) =>
    {
        // Folds the noise so that 0.5 becomes 1 and both ends 0. The sixth power then leaves thin
        // bright veins: 0.9 gives 0.53, but 0.7 only 0.12.
        float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 4, seed, 5) * 2 - 1);
        return Palette.Mix(dark, light, MathF.Pow(vein, 6)).ToVector();
    });
}
