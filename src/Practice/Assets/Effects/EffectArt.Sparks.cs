/*
 * Paints sparks, star-shaped glints, lightning and the flashes of blows, all as light on black.
 * Sparks saves the whole set and gets its shapes from four helpers: Star returns the brightness of
 * one point, while Discharge, Strike and Impact return finished pictures. The bolts are drawn as
 * lines with Neon on a canvas whose middle is 0, 0; the others are computed pixel by pixel through
 * Shine. Different seeds keep pictures made by the same helper from looking alike.
 */
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>
    /// Side in pixels. A sprite is as many units wide as its picture has pixels, so a larger value
    /// also makes the sparks larger in the world.
    /// </summary>
    const int SPARK = 8;

    static void Sparks(AssetFolder assets, int seed)
    {
        // The small ones fly in swarms.
        Save(assets, "Spark02", Shine(SPARK, SPARK, (x, y) => Glare(new(120, 170, 255), 1.1f * Rise(0.05f, 0.95f, Near(x, y)))));
        // The factor 1.1 lifts the middle above 1, where Glare has turned fully white.
        Save(assets, "Spark03", Shine(SPARK, SPARK, (x, y) => Glare(new(255, 226, 170), 1.1f * Rise(0.05f, 0.95f, Near(x, y)))));
        Save(assets, "Spark01", Shine((x, y) => Glare(new(130, 180, 255), Star(x, y, 6, 0.1f, 0.9f))));

        Save(assets, "Shiny01", Shine((x, y) => Grey(Star(x, y, 4, 0, 1))));
        Save(assets, "Shiny02", Shine((x, y) => Grey(Star(x, y, 8, 0, 0.8f))));
        // Swapping x and y lays the second needle across the first, which makes a cross.
        Save(assets, "Shiny03", Shine((x, y) => Grey(Needle(x, y, 0.06f) + Needle(y, x, 0.06f) + 0.4f * MathF.Pow(Near(x, y), 3))));
        Save(assets, "shiny04", Shine((x, y) => Grey(Star(x, y, 12, 0, 0.8f) * (0.55f + 0.45f * Rays(x, y, 5, 0.1f, 2)))));
        Save(assets, "shiny05", Shine((x, y) => Grey(Star(x, y, 6, 0.25f, 0.7f) + 0.35f * Ring(x, y, 0.45f, 0.1f))));
        // A turn of 0.125 is 0.5 / 4, the half step that Star uses for its short rays, so the long
        // rays stand where turn 0 would put the short ones.
        Save(assets, "lightmarks", Shine((x, y) => Glare(new(255, 170, 70), Star(x, y, 4, 0.125f, 0.8f) + 0.5f * MathF.Pow(Near(x, y), 2))));

        Save(assets, "Thunder01", Discharge(new(90, 140, 255), 9, seed));
        // The first one also strikes from the sky in storms.
        Save(assets, "lighting_mega01", Strike(new(150, 190, 255), seed + 7));
        // The seeds go on from the seed + 7 above: seed + 14 and seed + 21.
        for (int i = 2; i <= 3; i++)
            Save(assets, $"lighting_mega0{i}", Discharge(new(150, 190, 255), 4, seed + i * 7));
        Save(assets, "lightning2", Strike(new(120, 160, 255), seed + 3));

        Save(assets, "Damage2", Impact(new(255, 120, 40), 14, seed));
        Save(assets, "damage01mono", Impact(SKColors.White, 20, seed + 1));
        Save(assets, "sbumb", Impact(new(110, 160, 255), 9, seed + 2));
        Save(assets, "impack01", Impact(new(255, 200, 120), 7, seed + 4));
        // The slash in the name keeps Save from putting this one under Effect/.
        Save(assets, "Object9/Impack03", Impact(new(220, 220, 220), 11, seed + 3));
    }

    /// <summary>A star with long rays, each second one shorter.</summary>
    static float Star(float x, float y, int rays, float turn, float reach)
    {
        // Dividing by reach makes far hit 0 at that distance from the middle, so reach must not be
        // 0. Halfway there far is 0.5, which leaves 0.35 for a long ray and 0.05 for a short one.
        float near = Near(x, y), far = Near(x / reach, y / reach);
        return MathF.Pow(near, 4) * 1.2f + Rays(x, y, rays, turn, 26) * MathF.Pow(far, 1.5f) + 0.4f * Rays(x, y, rays, turn + 0.5f / rays, 20) * MathF.Pow(far, 3);
    }

    /// <summary>Small bolts that run outwards from the middle.</summary>
    static Picture Discharge(SKColor colour, int bolts, int seed) => Drawn(SIDE, canvas =>
    {
        // Reserved once and refilled for each bolt, since stack memory taken inside the loop would
        // pile up until the method returns.
        Span<SKPoint> points = stackalloc SKPoint[6];
        for (int i = 0; i < bolts; i++)
        {
            // Each bolt keeps to its own slice of the circle and strays by at most 0.7 of it: with
            // 9 bolts, 28 of 40 degrees.
            float way = (i + Noise.Random(i, 0, seed) * 0.7f) * MathF.Tau / bolts, reach = 55 + 35 * Noise.Random(i, 1, seed);
            for (int p = 0; p < points.Length; p++)
            {
                // Bending the angle instead of the point makes the kinks wider further out. The
                // noise columns start at 2 because way and reach use 0 and 1.
                float far = reach * p / (points.Length - 1), bend = (Noise.Random(i, p + 2, seed) - 0.5f) * 0.9f * (p > 0 ? 1 : 0);
                points[p] = new(MathF.Cos(way + bend) * far, MathF.Sin(way + bend) * far);
            }
            Neon(canvas, colour, 3.2f, points);
        }
        canvas.Dot(SKColors.White, 0, 0, 7);
    });

    /// <summary>One bolt from top to bottom with a few branches.</summary>
    static Picture Strike(SKColor colour, int seed) => Drawn(SIDE, canvas =>
    {
        Span<SKPoint> points = stackalloc SKPoint[8];
        for (int p = 0; p < points.Length; p++)
            points[p] = new((Noise.Random(p, 0, seed) - 0.5f) * 60, -92 + p * 184f / (points.Length - 1));
        // Branches leave from points 1, 3 and 5, so neither end of the bolt has one.
        for (int p = 1; p < points.Length - 1; p += 2)
        {
            float side = points[p].X > 0 ? 1 : -1;
            Neon(canvas, colour, 2, points[p], new(points[p].X + side * 24, points[p].Y + 14), new(points[p].X + side * 32, points[p].Y + 38));
        }
        // Drawn last and thicker, so that it covers the roots of the branches.
        Neon(canvas, colour, 5, points);
    });

    /// <summary>The flash of a blow: a torn star of wedges.</summary>
    static Picture Impact(SKColor colour, int wedges, int seed) => Shine((x, y) =>
    {
        float near = Near(x, y), way = MathF.Atan2(y, x) / MathF.Tau + 0.5f;
        // Where way is exactly 1 the product equals wedges, and the remainder brings it back to
        // wedge 0.
        int wedge = (int)(way * wedges) % wedges;
        float across = MathF.Abs(way * wedges - MathF.Floor(way * wedges) - 0.5f) * 2;
        float reach = 0.45f + 0.5f * Noise.Random(wedge, 0, seed), far = 1 - near;
        // A wedge narrows as it runs out: at half its reach it is dark from across = 0.55 on, and
        // at its full reach only a tip within 0.1 would remain, which the second Rise has already
        // faded.
        float ray = Rise(1, 0.1f, across + far / reach * 0.9f) * Rise(reach, reach * 0.3f, far);
        return Glare(colour, 1.1f * ray + 1.2f * MathF.Pow(near, 3.5f));
    });
}
