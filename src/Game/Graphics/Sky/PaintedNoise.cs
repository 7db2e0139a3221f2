using Orvane.Engine;

namespace Orvane;

/// <summary>Soft patterns for pictures that the program paints. They repeat without a seam.</summary>
static class PaintedNoise
{
    /// <summary>Clouds from 0 to 1: places from 0 to 1, so many of them side by side, each octave twice as fine and half as strong.</summary>
    public static float Clouds(float u, float v, int cells, int octaves, int seed = 0)
    {
        float sum = 0, most = 0, strength = 1;
        for (int octave = 0; octave < octaves; octave++, strength /= 2)
        {
            sum += strength * Patches(u, v, cells << octave, seed + octave);
            most += strength;
        }
        return sum / most;
    }

    /// <summary>White, as thick as the answer for each place says.</summary>
    public static Texture Paint(string name, int side, Func<float, float, float> thickness)
    {
        var picture = new Texture(side, side, mipmaps: true) { Name = name, Filter = TextureFilter.Trilinear };
        for (int i = 0; i < side * side; i++)
        {
            picture.Pixels.AsSpan(i * 4, 3).Fill(255);
            picture.Pixels[i * 4 + 3] = (byte)(Maths.Clamp01(thickness((float)(i % side) / side, (float)(i / side) / side)) * 255);
        }
        return picture;
    }

    static float Patches(float u, float v, int cells, int seed)
    {
        float x = u * cells, y = v * cells;
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float s = Eased(x - column), t = Eased(y - row);
        float At(int c, int r) => Random(Maths.Repeat(c, cells), Maths.Repeat(r, cells), seed);
        return float.Lerp(float.Lerp(At(column, row), At(column + 1, row), s), float.Lerp(At(column, row + 1), At(column + 1, row + 1), s), t);
    }

    static float Eased(float t) => t * t * (3 - 2 * t);

    /// <summary>The same for the same numbers, 0 to 1.</summary>
    static float Random(float x, float y, int seed)
    {
        uint h = unchecked((uint)(int)x * 374761393u + (uint)(int)y * 668265263u + (uint)seed * 2246822519u);
        h = unchecked((h ^ h >> 13) * 1274126177u);
        return ((h ^ h >> 16) & 0xFFFF) / 65535f;
    }
}
