/*
 * Builds the heart icon pixel by pixel and keeps it until the texture is no longer alive, when the
 * next read of Heart makes another.
 */
using Orvane.Engine;

namespace Orvane;

partial class HealthBars
{
    static Texture? heart;

    /// <summary>A white heart for the button that shows and hides the bars.</summary>
    public static Texture Heart => heart.Alive() ? heart : heart = MakeHeart();

    static Texture MakeHeart()
    {
        const int SIDE = 64;
        var texture = new Texture(SIDE, SIDE) { Name = "heart", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            // Four samples make a smooth edge.
            int inside = 0;
            for (int sample = 0; sample < 4; sample++)
                inside += IsInside(i % SIDE + 0.25f + 0.5f * (sample % 2), i / SIDE + 0.25f + 0.5f * (sample / 2)) ? 1 : 0;
            texture.Pixels.AsSpan(4 * i, 3).Fill(255);
            // All four samples give 256, which would wrap to 0 as a byte, so it stops at 255.
            texture.Pixels[4 * i + 3] = (byte)Math.Min(255, 64 * inside);
        }
        texture.Changed();
        return texture;

        static bool IsInside(float column, float row)
        {
            // The curve (x² + y² - 1)³ = x²y³ bounds the heart; x runs from -1.3 to 1.3.
            float x = (column / SIDE - 0.5f) * 2.6f, y = (row / SIDE - 0.45f) * 2.6f, round = x * x + y * y - 1;
            return round * round * round - x * x * y * y * y <= 0;
        }
    }
}
