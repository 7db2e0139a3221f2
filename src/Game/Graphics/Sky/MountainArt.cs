using Orvane.Engine;

namespace Orvane;

/// <summary>Three ranges of mountains behind each other, painted so that they close without a seam.</summary>
static class MountainArt
{
    const int WIDTH = 1024, HEIGHT = 128;

    /// <summary>Lowest and highest peak, how many there are, and how light it is: farther ones are paler.</summary>
    static readonly (float Low, float High, int Peaks, float Light)[] ranges = [(0.45f, 1, 5, 0.86f), (0.25f, 0.72f, 8, 0.68f), (0.08f, 0.42f, 13, 0.5f)];

    public static Texture Paint()
    {
        var picture = new Texture(WIDTH, HEIGHT) { Name = "ryn_mountains", WrapY = TextureWrap.Clamp, Filter = TextureFilter.Linear };
        var pixels = picture.Pixels;
        for (int x = 0; x < WIDTH; x++)
        {
            float u = (float)x / WIDTH;
            for (int range = 0; range < ranges.Length; range++)
            {
                var (low, high, peaks, light) = ranges[range];
                // Sharp crests: what lies on both sides of the middle is folded up.
                float crest = 1 - MathF.Abs(2 * PaintedNoise.Clouds(u, 0.37f, peaks, 5, range * 17) - 1) * 1.4f;
                float top = (low + (high - low) * Maths.Clamp01(crest)) * (HEIGHT - 2);
                for (int y = 0; y < HEIGHT && y <= top; y++)
                {
                    int i = (x + y * WIDTH) * 4;
                    float v = (float)y / HEIGHT, ridges = PaintedNoise.Clouds(u, v * 0.25f, 24, 3, range + 5);
                    float snow = range < 2 && y > top * 0.72f ? Maths.Clamp01((y / top - 0.72f) * 6 * ridges) : 0;
                    float shade = light * (0.74f + 0.42f * ridges) + snow * 0.22f;
                    float cover = Maths.Clamp01(top - y + 0.5f);
                    for (int channel = 0; channel < 3; channel++)
                        pixels[i + channel] = (byte)Math.Clamp(float.Lerp(pixels[i + channel], shade * 255, pixels[i + 3] == 0 ? 1 : cover), 0, 255);
                    pixels[i + 3] = (byte)Math.Max(pixels[i + 3], (int)(cover * 255));
                }
            }
            Continue(pixels, x);
        }
        return picture;
    }

    /// <summary>The clear pixels above a crest take its colour, or a dark line would run along it.</summary>
    static void Continue(byte[] pixels, int x)
    {
        for (int y = 1; y < HEIGHT; y++)
        {
            int i = (x + y * WIDTH) * 4;
            if (pixels[i + 3] == 0)
                pixels.AsSpan(i - WIDTH * 4, 3).CopyTo(pixels.AsSpan(i));
        }
    }
}
