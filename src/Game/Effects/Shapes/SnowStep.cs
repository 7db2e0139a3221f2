using Orvane.Engine;

namespace Orvane;

/// <summary>The print of a boot, its toes at the upper edge: what is bright lies deep in the snow.</summary>
static class SnowStep
{
    const int WIDTH = 32, HEIGHT = 64;

    public static Texture Paint()
    {
        var picture = new Texture(WIDTH, HEIGHT, mipmaps: true) { Name = "winter_step", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < WIDTH * HEIGHT; i++)
        {
            float u = (i % WIDTH + 0.5f) / WIDTH * 2 - 1, v = (i / WIDTH + 0.5f) / HEIGHT;
            float deep = MathF.Max(Oval(u / 0.78f, (v - 0.64f) / 0.3f), Oval(u / 0.62f, (v - 0.2f) / 0.17f));
            byte grey = (byte)(Maths.Clamp01(deep * (0.85f + 0.3f * PaintedNoise.Clouds(u * 0.5f + 0.5f, v, 13, 1))) * 255);
            picture.Pixels.AsSpan(i * 4, 3).Fill(grey);
            picture.Pixels[i * 4 + 3] = 255;
        }
        return picture;
    }

    static float Oval(float x, float y) => Maths.Clamp01((1 - MathF.Sqrt(x * x + y * y)) * 3.5f);
}
