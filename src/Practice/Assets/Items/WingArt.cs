/*
 * Draws the pictures that wings are covered with and stores them under "Item/" in the asset
 * folder. Make is the entry: it builds one picture for each wing kind from three painters,
 * Feathers, Membrane and Butterfly, then adds the steel, shine, glow and lightning pictures for
 * wings with special parts. The painters work on a grid of 128 units that Draw scales and clips.
 * File and the name constants tell the code that shapes the wings which picture to ask for, so
 * they must agree with what Make writes.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The pictures of wings. Each is fixed at its left edge.</summary>
static class WingArt
{
    /// <summary>
    /// KINDS must equal the number of pictures listed in Make: if it is larger, File names pictures
    /// that are not painted there, and if smaller, the last ones are not chosen.
    /// </summary>
    const int KINDS = 7, SIDE = 256;

    // The game finds these parts by the beginnings of their names.
    public const string STORM = "lightningblast.jpg", STORM_GLOW = "wing3chaking.jpg", STEEL = "msword01.jpg", SHINE = "msword02.jpg";

    /// <summary>
    /// Numbers wrap around, so 8 gives "ala1.tga". The folder is left out here, while Make puts
    /// "Item/" in front.
    /// </summary>
    public static string File(int number) => $"ala{number % KINDS}.tga";

    /// <summary>
    /// The seed shapes just the streams and the lightning; the seven wing pictures come out the
    /// same for any seed.
    /// </summary>
    public static void Make(AssetFolder assets, int seed)
    {
        // The position in this list is the digit in the file name, so reordering it changes the
        // look of existing wings.
        Picture[] kinds =
        [
            Feathers(new(244, 246, 252), new(150, 170, 214), Palette.Gold),
            Membrane(new(96, 34, 44), new(214, 92, 66)),
            Butterfly(new(92, 190, 140), new(250, 226, 120)),
            Feathers(new(74, 62, 104), new(30, 24, 44), new(190, 140, 250)),
            Feathers(new(255, 214, 110), new(190, 84, 24), new(255, 246, 200)),
            Membrane(new(40, 40, 58), new(150, 150, 176)),
            Butterfly(new(84, 128, 230), new(226, 236, 255)),
        ];
        for (int i = 0; i < kinds.Length; i++)
            assets.Paint($"Item/ala{i}.tga", kinds[i]);

        assets.Paint("Item/" + STEEL, Picture.Draw(64, 64, canvas =>
        {
            canvas.Fill(new(0, 0, 64, 64), new(236, 240, 250), new(120, 128, 150));
            canvas.Line(SKColors.White, 6, new(20, 0), new(20, 64));
            canvas.Line(new(70, 76, 96), 3, new(44, 0), new(44, 64));
        }));
        assets.Write("Item/msword01_r.jpg", Streams(new(120, 160, 255), seed).Jpeg());
        // Both sines fall to zero at the borders, so the light fades to black on all sides; the
        // cube makes it a narrow band along u. At v = 0.25 about 0.35 of the peak is left.
        assets.Write("Item/" + SHINE, Picture.Paint(64, 64, (u, v) => new(new Vector3(0.45f, 0.6f, 1) * MathF.Pow(MathF.Sin(v * MathF.PI), 3) * MathF.Sin(u * MathF.PI), 1)).Jpeg());
        // The clamp to 0 has to come before the power: in the corners 1 - 2 * 0.71 is negative,
        // and a negative base with exponent 1.5 gives NaN.
        assets.Write("Item/" + STORM_GLOW, Picture.Paint(64, 64, (u, v) => new(new Vector3(1, 0.8f, 0.5f) * 0.8f * MathF.Pow(MathF.Max(1 - 2 * Vector2.Distance(new(u, v), new(0.5f)), 0), 1.5f), 1)).Jpeg());
        assets.Write("Item/" + STORM, Picture.Draw(128, 256, canvas =>
        {
            canvas.Clear(SKColors.Black);
            Span<SKPoint> points = stackalloc SKPoint[9];
            for (int row = 0; row < 4; row++)
            {
                // Each row owns a quarter of the height, and a wing shows one quarter at a time,
                // so a bolt must stay in its own. The first and last points keep to the middle of
                // the row, where bolts enter and leave at a fixed height.
                for (int p = 0; p < points.Length; p++)
                    points[p] = new(p * 16, row * 64 + 32 + (p is 0 or 8 ? 0 : (Noise.Random(p, row, seed) - 0.5f) * 46));
                // Three strokes over the same points, from wide and dark to thin and white, make a
                // hot core with a glow; in another order the wide one would cover the rest.
                canvas.Line(new(90, 60, 30), 9, points);
                canvas.Line(new(230, 170, 90), 4, points);
                canvas.Line(SKColors.White, 1.6f, points);
            }
        }).Jpeg());
    }

    static Picture Streams(SKColor colour, int seed) => Picture.Paint(64, 64, (u, v) =>
    {
        // Veins appear where the noise crosses 0.5: there the value is 1, while noise of 0.6 gives
        // 0.8, which the fifth power below lowers to 0.33.
        float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 4, seed, 4) * 2 - 1);
        return new(colour.ToVector().AsVector3() * MathF.Pow(vein, 5), 1);
    });

    /// <summary>Pictures repeat: what touches an edge would show at the other one, as a dotted line in the air.</summary>
    static Picture Draw(Action<SKCanvas> draw) => Picture.Draw(SIDE, SIDE, canvas =>
    {
        canvas.Scale(SIDE / 128f);
        // Set after the scaling, so it counts in the 128 units of the painters. Set before it, the
        // clip would leave less than half of the picture in each direction.
        canvas.ClipRect(new(2, 3, 125, 124));
        draw(canvas);
    });

    /// <summary>Three rows of feathers over each other, each with a quill and a lit edge.</summary>
    static Picture Feathers(SKColor light, SKColor dark, SKColor quill) => Draw(canvas =>
    {
        for (int row = 2; row >= 0; row--)
        {
            int count = 13 - row * 2;
            for (int i = 0; i < count; i++)
            {
                // The share runs from 0 at the lowest feather to 1 at the uppermost. In row 0 that
                // turns the angle from 1.42 radians, nearly straight down, to -0.2, slightly
                // upward, and stretches the length from 54 to 92.
                float share = i / (count - 1f), angle = 1.42f - share * 1.62f, length = (54 + 38 * share) * (1 - row * 0.25f);
                SKPoint root = new(5 + share * 30, 48 - share * 25);
                // Feather draws from the origin along x, so the canvas is moved to the root and
                // then turned about it. Without Restore the moves would add up from feather to
                // feather.
                canvas.Save();
                canvas.Translate(root.X, root.Y);
                canvas.RotateDegrees(angle * 180 / MathF.PI);
                Feather(canvas, length, 5.6f, Palette.Mix(light, dark, 0.85f - row * 0.34f + 0.12f * (i % 2)), Palette.Mix(dark, SKColors.Black, 0.4f), quill);
                canvas.Restore();
            }
        }
        // Drawn after the feathers to cover their roots. The lighter line on top is thinner and
        // one unit higher, which leaves more of the dark one showing below.
        canvas.Line(Palette.Mix(dark, SKColors.Black, 0.2f), 12, new(5, 52), new(20, 28), new(46, 18));
        canvas.Line(light, 8.4f, new(5, 51), new(20, 27), new(46, 17));
    });

    /// <summary>Lies along x.</summary>
    static void Feather(SKCanvas canvas, float length, float half, SKColor colour, SKColor edge, SKColor quill)
    {
        canvas.Polygon(edge, new(0, -half * 0.7f), new(length * 0.7f, -half), new(length, 0), new(length * 0.72f, half), new(0, half * 0.7f));
        canvas.Polygon(colour, new(0, -half * 0.45f), new(length * 0.68f, -half * 0.74f), new(length * 0.95f, 0), new(length * 0.68f, half * 0.6f), new(0, half * 0.4f));
        canvas.Polygon(Palette.Mix(colour, SKColors.White, 0.3f), new(0, -half * 0.45f), new(length * 0.68f, -half * 0.74f), new(length * 0.95f, 0), new(0, 0));
        canvas.Line(quill.WithAlpha(170), 0.8f, new(0, 0), new(length * 0.9f, 0));
    }

    /// <summary>Skin between long fingers, torn at its rim.</summary>
    static Picture Membrane(SKColor skin, SKColor bone) => Draw(canvas =>
    {
        SKPoint root = new(3, 58), joint = new(42, 9);
        SKPoint[] tips = [new(124, 24), new(116, 74), new(82, 108), new(36, 118)];
        // The outline alternates finger tips with points drawn inward, which gives the ragged rim.
        // Those inward points are repeated in folds and must be moved together with it.
        canvas.Polygon(skin, root, joint, tips[0], new(104, 48), tips[1], new(88, 78), tips[2], new(56, 92), tips[3], new(22, 84));
        // Folds run between the fingers.
        SKPoint[] folds = [new(104, 48), new(88, 78), new(56, 92), new(22, 84)];
        foreach (var fold in folds)
        {
            canvas.Polygon(Palette.Mix(skin, SKColors.Black, 0.42f), joint, new(fold.X - 5, fold.Y - 5), fold);
            canvas.Polygon(Palette.Mix(skin, bone, 0.35f), joint, new(fold.X + 6, fold.Y - 7), fold);
        }
        foreach (var tip in tips)
        {
            canvas.Line(Palette.Mix(bone, SKColors.Black, 0.55f), 4.6f, joint, tip);
            canvas.Line(bone, 2.6f, joint, tip);
        }
        canvas.Line(Palette.Mix(bone, SKColors.Black, 0.5f), 8, root, joint, tips[0]);
        canvas.Line(bone, 5, root, joint, tips[0]);
        // A claw on the joint; its tip at y = 3 just reaches the upper edge of the clip.
        canvas.Polygon(Palette.Cream, new(38, 10), new(46, 8), new(43, 3));
    });

    static Picture Butterfly(SKColor skin, SKColor spots) => Draw(canvas =>
    {
        // An upper and a lower lobe, each turned about its own middle. The leans bring their left
        // ends together, near (10, 66) and (10, 68), so both seem to grow from one spot at the
        // back.
        foreach (var (x, y, wide, high, lean) in new[] { (64f, 44f, 58f, 28f, -22f), (48f, 88f, 43f, 27f, 28f) })
        {
            canvas.Save();
            canvas.RotateDegrees(lean, x, y);
            canvas.Fill(new(x - wide, y - high, x + wide, y + high), Palette.Mix(skin, SKColors.Black, 0.72f), Palette.Mix(skin, SKColors.Black, 0.6f), high);
            canvas.Fill(new(x - wide + 4, y - high + 4, x + wide - 6, y + high - 4), Palette.Mix(skin, SKColors.White, 0.4f), skin, high - 5);
            for (int vein = -2; vein <= 2; vein++)
                canvas.Line(Palette.Mix(skin, SKColors.Black, 0.5f), 1.4f, new(x - wide + 4, y), new(x + wide * 0.75f, y + vein * high * 0.38f));
            for (int i = -1; i <= 1; i++)
            {
                canvas.Dot(Palette.Mix(skin, SKColors.Black, 0.65f), x + wide * 0.62f, y + i * high * 0.5f, high * 0.24f);
                canvas.Dot(spots, x + wide * 0.62f, y + i * high * 0.5f, high * 0.15f);
            }
            canvas.Restore();
        }
    });
}
