/*
 * Paints what moves through the air of the maps and some light that lies over things: leaves,
 * snow, rain, mist, blown sand, smoke and a moon. Weather writes two kinds of file. Those that go
 * through Save are JPEG light on black, and those that go through Tga.WithAlpha are TGA files.
 * Most names carry their own folder, which Save then leaves alone. Leaf, Feather and Snowflake
 * draw shapes, while BlownSand, Splash and Moon compute each pixel from noise or distance.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What falls, drifts and shines over the maps.</summary>
static partial class EffectArt
{
    static void Weather(AssetFolder assets, int seed)
    {
        // Leaves lie on what is behind them, all others add to it.
        assets.Write("World1/leaf01.tga", Tga.WithAlpha(Leaf(new(206, 132, 50), new(120, 62, 24))));
        assets.Write("World4/leaf01.tga", Tga.WithAlpha(Leaf(new(130, 176, 78), new(60, 96, 40))));
        // A feather, and what glimmers in the sea.
        assets.Write("World11/leaf01.tga", Tga.WithAlpha(Feather()));
        // A ring with a bright spot set off to the upper left, around x = -0.25, y = 0.3, like a
        // bubble.
        Save(assets, "World8/leaf01", Shine(16, 16, (x, y) => new Vector3(0.4f, 0.8f, 0.9f) * (Ring(x, y, 0.62f, 0.3f) * 0.7f + Near(x + 0.25f, y - 0.3f))));
        Save(assets, "World3/leaf01", Shine(32, 32, (x, y) => Grey(Rise(0, 0.6f, Near(x, y)) * 0.9f)));
        Save(assets, "World3/leaf02", Drawn(SIDE, Snowflake));
        // Brightness climbs from the bottom to y = 0.7 and drops to black between 0.9 and 1, while
        // Core softens the sides.
        assets.Write("World1/rain01.tga", Tga.WithAlpha(Shine(8, SIDE, (x, y) => new Vector3(0.5f, 0.6f, 0.75f) * (Core(x, 0.7f) * Rise(-1, 0.7f, y) * Rise(1, 0.9f, y)))));
        assets.Write("World1/rain02.tga", Tga.WithAlpha(Shine(16, 16, (x, y) => new Vector3(0.5f, 0.6f, 0.75f) * Ring(x, y, 0.6f, 0.25f))));
        assets.Write("World10/rain03.tga", Tga.WithAlpha(Shine(16, 16, (x, y) => new Vector3(0.5f, 0.6f, 0.75f) * Splash(x, y))));
        // A print darkens the snow.
        Save(assets, "World1/QelFoot01", Drawn(32, canvas =>
        {
            // The coordinates still run to 100 although the picture has only 32 pixels. Between
            // this box and the next, y = 20 to 34 stays black and parts the two halves of the
            // print.
            canvas.Fill(new(-30, -80, 30, 20), new(150, 150, 140), new(150, 150, 140), 30);
            canvas.Fill(new(-24, 34, 24, 84), new(130, 130, 120), new(130, 130, 120), 22);
        }));

        Save(assets, "water", Shine((x, y) => Glare(new(130, 190, 240), 1.2f * Rise(0, 0.5f, Near(x * (2.2f + y), y)))));
        Save(assets, "waterFall4", Spray(5, 1, seed + 4));
        Save(assets, "mist01", Mist(seed + 5));
        Save(assets, "clud64", Puff(4, 0.9f, seed + 6));
        // Ghost does not fade along its length, so the sine brings both ends to black.
        Save(assets, "wind01", Streak((along, across) => Grey(0.7f * Ghost(along, across, seed + 7) * MathF.Sin(along * MathF.PI))));
        Save(assets, "Object9/sand01", BlownSand(3, 5, 2.4f, seed + 8));
        Save(assets, "Object9/sand02", BlownSand(4, 6, 3.4f, seed + 9));
        Save(assets, "Object39/k_effect_01", Shine((x, y) => Glare(new(120, 220, 190), EnergyBall(x, y))));
        Save(assets, "ring_of_gradation", Shine((x, y) => Grey(Ring(x, y, 0.82f, 0.08f) + 0.4f * Ring(x, y, 0.6f, 0.08f) + 0.2f * Ring(x, y, 0.38f, 0.08f))));
        // The turn grows with Near, which winds the five rays into a spiral, by up to 0.8 of a
        // turn at the middle.
        Save(assets, "hole", Shine((x, y) => Glare(new(150, 60, 230), Ring(x, y, 0.7f, 0.25f) * (0.6f + 0.6f * Rays(x, y, 5, Near(x, y) * 0.8f, 2)))));
        assets.Write("Effect/ground_smoke.tga", Tga.WithAlpha(Picture.Paint(SIDE, SIDE, (u, v) =>
        {
            // Near is 0 at the rim of the round, so the alpha below ends there whatever the noise
            // says. With near and lump both at 0.5 the alpha is 0.4.
            float near = Near(u * 2 - 1, v * 2 - 1), lump = Noise.Clouds(u, v, 4, seed + 11, 4);
            // Its lumps are lit, or it would vanish over ground of its own colour.
            float light = 0.58f + 0.62f * Noise.Clouds(u + 0.03f, v + 0.05f, 4, seed + 11, 4);
            return new(light, light * 0.98f, light * 0.95f, Rise(0.05f, 0.9f, near * (0.4f + 1.1f * lump)) * 0.8f);
        })));
        Save(assets, "vazezamoon", Moon(seed));

        // The colours that run over the best armour.
        Save(assets, "Item/rgb_mix", Picture.Paint(128, SIDE, (u, v) => SKColor.FromHsv(u * 360, 70, 60).ToVector()));
        Save(assets, "Item/class15_effect_main", Picture.Paint(128, 128, (u, v) =>
        {
            // Folded noise again, sharpened by the sixth power below, so that thin bright veins
            // cross a dim ground of 0.08.
            float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 4, seed + 12, 4) * 2 - 1);
            return new(Glare(new(255, 150, 60), 0.08f + 0.7f * MathF.Pow(vein, 6)), 1);
        }));
    }

    /// <summary>
    /// Uses Picture.Draw directly, without the black ground that Drawn lays, so coordinates are
    /// pixels from the top left corner.
    /// </summary>
    static Picture Leaf(SKColor light, SKColor dark) => Picture.Draw(32, 32, canvas =>
    {
        // The dark shape goes first and the smaller light one over it, which leaves a shaded
        // margin; the vein comes last and sticks out as a stem.
        canvas.Polygon(dark, new(3, 29), new(6, 14), new(18, 5), new(29, 3), new(27, 15), new(18, 26));
        canvas.Polygon(light, new(6, 26), new(8, 15), new(18, 7), new(27, 5));
        canvas.Line(dark, 1.4f, new(2, 30), new(26, 6));
    });

    /// <summary>Thin sand in long streaks, mostly nothing: it is laid over the whole view, and repeats.</summary>
    static Picture BlownSand(int across, int flat, float sparse, int seed) => Picture.Paint(256, 256, (u, v) =>
    {
        // The factor flat is a whole number, so the streaks meet again at the lower edge when the
        // picture repeats. A fraction would show a seam.
        float bend = Noise.Smooth(u, v, 3, seed) * 0.1f, streak = Noise.Clouds(u, (v + bend) * flat, across, seed + 1, 4), patch = Noise.Clouds(u, v, 3, seed + 2, 2);
        // A higher sparse thins the sand: a streak of 0.5 keeps 0.19 at 2.4 but only 0.09 at 3.4.
        // Where patch is below 0.3 there is none.
        return new(new Vector3(0.62f * MathF.Pow(streak, sparse) * Rise(0.3f, 0.75f, patch)), 1);
    });

    static Picture Feather() => Picture.Draw(16, 16, canvas =>
    {
        canvas.Polygon(new(214, 220, 236), new(2, 14), new(2, 8), new(8, 2), new(14, 1), new(13, 7), new(7, 13));
        canvas.Polygon(SKColors.White, new(3, 12), new(4, 7), new(9, 3), new(13, 2));
        canvas.Line(new(150, 158, 180), 0.9f, new(1, 15), new(13, 2));
    });

    static void Snowflake(SKCanvas canvas)
    {
        // The rotation stays on the canvas from one pass to the next, so six steps of 60 degrees
        // place six arms evenly.
        for (int i = 0; i < 6; i++)
        {
            Neon(canvas, new(200, 224, 255), 5, new SKPoint(0, 0), new SKPoint(0, -82));
            // A V with its point towards the middle, as the side twigs of the arm.
            Neon(canvas, new(200, 224, 255), 3.4f, new SKPoint(-22, -68), new SKPoint(0, -46), new SKPoint(22, -68));
            canvas.RotateDegrees(60);
        }
    }

    /// <summary>
    /// The rays start from a point at y = -0.7. Clamping the height to 0.01 keeps them from
    /// pointing down, and the last Rise removes what lies below the start.
    /// </summary>
    static float Splash(float x, float y) => Rays(x, MathF.Max(y + 0.7f, 0.01f), 6, 0, 6) * Rise(1, 0.4f, MathF.Sqrt(x * x + (y + 0.7f) * (y + 0.7f))) * Rise(-0.75f, -0.6f, y);

    /// <summary>A pale disc with seas. It fills the whole height and the middle half of the width.</summary>
    static Picture Moon(int seed) => Shine(512, 256, (x, y) =>
    {
        // The picture is twice as wide as it is high, so without this the disc would be an
        // ellipse.
        x *= 2;
        float far = MathF.Sqrt(x * x + y * y), disc = Rise(0.99f, 0.95f, far), seas = Noise.Clouds(x * 0.28f + 0.5f, y * 0.28f + 0.5f, 5, seed + 13, 5);
        var (near, _, id) = Noise.Cells(x * 0.28f + 0.5f, y * 0.28f + 0.5f, 11, seed + 14);
        // Squaring id favours small craters: 0.5 gives a width of 0.135. At that width the first
        // term adds 0.07 as a bright rim; within 0.6 of it the second term takes off 0.1, so the
        // floor ends up 0.03 darker than the ground.
        float wide = 0.06f + 0.3f * id * id, crater = Rise(wide * 1.5f, wide, near) * 0.07f - Rise(wide, wide * 0.6f, near) * 0.1f;
        // The last factor dims the disc towards its rim, by up to 18 percent, which makes it look
        // round.
        return new Vector3(0.93f, 0.95f, 1) * (disc * (0.62f + 0.33f * Rise(0.3f, 0.62f, seas) + crater) * (1 - 0.18f * far));
    });
}
