using Orvane.Engine;

namespace Orvane;

/// <summary>The soft shade in which signs on the ground shine: without it their light would be lost on snow.</summary>
static class MarkShade
{
    const int SIDE = 64;

    /// <summary>
    /// What white loses below a sign of this colour: most of all what the colour lacks. By night no ground is so bright.
    /// What lamps give stays, or a grey disc would lie in the light of a fire.
    /// </summary>
    public static Color For(Color color, Color lamps)
    {
        const float DEEPEST = 0.52f, FAINT = 0.6f, TINT = 0.3f;
        float most = MathF.Max(MathF.Max(color.R, color.G), color.B);
        if (most <= 0)
            return Color.Black;
        float taken = DEEPEST * MathF.Min(most / FAINT, 1) * (1 - Air.Now.Night);
        return new(Part(color.R, lamps.R), Part(color.G, lamps.G), Part(color.B, lamps.B));

        float Part(float light, float lamp) => taken * (1 + TINT * (1 - light / most)) * (1 - Maths.Clamp01(lamp));
    }

    public static Texture Paint()
    {
        var picture = new Texture(SIDE, SIDE, mipmaps: true) { Name = "mark_shade", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            float u = (i % SIDE + 0.5f) / SIDE * 2 - 1, v = (i / SIDE + 0.5f) / SIDE * 2 - 1;
            byte grey = (byte)(Maths.SmoothStep(1, 0, (MathF.Sqrt(u * u + v * v) - 0.7f) / 0.3f) * 255);
            picture.Pixels.AsSpan(i * 4, 3).Fill(grey);
            picture.Pixels[i * 4 + 3] = 255;
        }
        return picture;
    }
}
