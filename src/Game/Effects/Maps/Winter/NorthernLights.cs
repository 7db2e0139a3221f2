/*
 * Draws waving strips of light north of the point in view. Draw works out how strong they are from
 * the night and the storm, and leaves early when nothing would show. DrawCurtain then builds each
 * strip from quads along a line that sways with the time, and InSight pulls its corners within
 * reach of the camera. No state is kept between frames: shape and pulse follow from Effect.Now and
 * the number of the curtain.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Curtains of light that wave in the north of the night's sky.</summary>
sealed class NorthernLights
{
    const int SIDE = 128, MOST_CURTAINS = 5, MOST_SEGMENTS = 64;

    static readonly Sheet curtain = new("dv_aurora", Paint);

    /// <summary>0 by day and in a blizzard, 1 at night.</summary>
    public static float Strength(Section settings, float night)
    {
        float from = settings.Number("nightFrom", 0, 0, 0.95f), share = Maths.Clamp01((night - from) / (1 - from));
        // With nightFrom at 0 the light follows the night evenly. Above that it eases in: from
        // 0.5, a night of 0.625 is a share of 0.25 and gives 0.16.
        return (from > 0 ? share * share * (3 - 2 * share) : share) * (1 - PassingStorm.Strength);
    }

    public void Draw(Section settings)
    {
        float strength = Strength(settings, Air.Now.Night);
        if (strength <= 0.01f || !curtain.IsThere)
            return;
        strength *= settings.Number("intensity", 0.55f);
        int count = (int)settings.Number("curtains", 3, 1, MOST_CURTAINS);
        for (int i = 0; i < count; i++)
        {
            // Swings between 0.5 and 1, shifted for each curtain so that they don't pulse
            // together.
            float pulse = 0.75f + 0.25f * MathF.Sin(2.1f * i + 0.21f * Effect.Now);
            // Centres the curtains: three of them get -1, 0 and 1. The first is the brightest.
            DrawCurtain(settings, i, i - (count - 1) / 2f, strength * pulse * (i == 0 ? 1 : 0.7f));
        }
    }

    static void DrawCurtain(Section settings, int number, float aside, float strength)
    {
        float width = settings.Number("width", 9000), height = settings.Number("height", 2400), time = Effect.Now * settings.Number("speed", 0.08f), phase = 2.1f * number;
        // Each further curtain stands 18 percent farther off. Mountains.Crest is multiplied by the
        // distance, so it acts as a slope that the foot doesn't fall below.
        float away = settings.Number("dist", 1.15f) * MathF.Max(View.Far, 2600) * (1 + 0.18f * number), foot = MathF.Max(settings.Number("base", -250), Mountains.Crest * away);
        int segments = Math.Max(settings.Count("segments", 28, MOST_SEGMENTS), 8);
        // In the sky it stands over the horizon, however high the eye is.
        var middle = View.Focus.WithZ(MathF.Max(View.Focus.Z, View.Eye.Z));
        SheetCorner low = default, high = default;
        // One more column than segments; each quad reuses the corners of the column before, so the
        // strip has no seams.
        for (int i = 0; i <= segments; i++)
        {
            float along = (float)i / segments;
            float north = away + 380 * MathF.Sin(phase + 6 * time + 6.3f * along) + 140 * MathF.Sin(phase + 15.7f * along - 9 * time);
            float east = width * (aside * 0.22f + along - 0.5f), lower = foot + 120 * MathF.Sin(phase + 4 * time + 9.1f * along);
            // The time in u makes the rays drift along the curtain, and the curtain's number
            // shifts them so that no two look alike.
            float upper = lower + height * (0.8f + 0.2f * MathF.Sin(phase + 4.3f * along)), u = 0.37f * number + time + 3.2f * along;
            var color = (Color.White * (strength * MathF.Sin(along * MathF.PI))).WithAlpha(1);
            SheetCorner nextLow = new(InSight(middle + (east, north, lower)), u, 0, color), nextHigh = new(InSight(middle + (east, north, upper)), u, 1, color);
            if (i > 0)
                curtain.Quad(low, nextLow, nextHigh, high);
            (low, high) = (nextLow, nextHigh);
        }
    }

    /// <summary>The same point of the sky, nearer than the far plane.</summary>
    static GamePoint InSight(GamePoint place)
    {
        var way = place - View.Eye;
        // Moving a point along the line from the eye leaves it at the same spot on the screen.
        // With a far plane at 5000, one 9000 away is drawn at 4500 instead of being cut off.
        float most = 0.9f * (Camera.Main?.Far ?? way.Length);
        return way.Length > most ? View.Eye + way * (most / way.Length) : place;
    }

    /// <summary>Rays that rise quickly out of a green foot and fade into violet.</summary>
    static Texture Paint()
    {
        var picture = new Texture(SIDE, SIDE, mipmaps: true) { Name = "dv_aurora", WrapY = TextureWrap.Clamp, Filter = TextureFilter.Trilinear };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            float u = (i % SIDE + 0.5f) / SIDE, v = (i / SIDE + 0.5f) / SIDE;
            // Light rises over the lowest 8 percent and then thins out to nothing at the top.
            float profile = MathF.Pow(1 - v, 1.6f) * Maths.Clamp01(v / 0.08f), violet = 0.25f + 0.6f * v * v * (3 - 2 * v);
            // The noise is read at a fixed v, so it varies only sideways and gives upright rays;
            // the sine makes nine whole waves and meets itself at the sides.
            float rays = 0.45f + 0.55f * PaintedNoise.Clouds(u, 0, 22, 1) * (0.8f + 0.2f * MathF.Sin(18 * MathF.PI * u));
            float light = 255 * Maths.Clamp01(1.3f * profile * rays);
            // violet goes from 0.25 at the foot to 0.85 at the top, so green drops from about 0.83
            // to 0.41 while red and blue rise.
            picture.Pixels[i * 4] = (byte)((0.25f + 0.37f * violet) * light);
            picture.Pixels[i * 4 + 1] = (byte)((1 - 0.7f * violet) * light);
            picture.Pixels[i * 4 + 2] = (byte)((0.55f + 0.45f * violet) * light);
            picture.Pixels[i * 4 + 3] = 255;
        }
        return picture;
    }
}
