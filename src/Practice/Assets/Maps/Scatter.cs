using System.Numerics;

namespace Orvane.Practice;

/// <summary>Strews plants and stones over a map.</summary>
static class Scatter
{
    /// <summary>
    /// Tries one place in each square of so many tiles. The answer for a place is how likely something grows there, from 0 to 1;
    /// what is solid blocks its tile.
    /// </summary>
    public static void Over(Landscape map, string[] models, float every, int seed, Func<float, float, float> density, float scale = 1, float shadow = 0, bool solid = false)
    {
        const int RIM = 2, SIDE = MapFiles.SIDE;
        int across = (int)((SIDE - 2 * RIM) / every);
        for (int row = 0; row < across; row++)
        {
            for (int column = 0; column < across; column++)
            {
                float At(int what) => Noise.Random(column * 8 + what, row, seed);
                float x = RIM + (column + At(0)) * every, y = RIM + (row + At(1)) * every;
                if (At(2) >= density(x, y) || !map.IsFree((int)x, (int)y))
                    continue;

                map.Place(models[(int)(At(3) * models.Length)], x, y, At(4) * 360, scale * (0.75f + 0.5f * At(5)), shadow);
                if (solid)
                    map.Block((int)x, (int)y, (int)x, (int)y);
            }
        }
    }

    /// <summary>The distance of a place to a line through points, in tiles.</summary>
    public static float ToPath(float x, float y, ReadOnlySpan<Vector2> points)
    {
        float nearest = float.MaxValue;
        for (int i = 0; i + 1 < points.Length; i++)
        {
            Vector2 way = points[i + 1] - points[i], from = new Vector2(x, y) - points[i];
            float share = Math.Clamp(Vector2.Dot(from, way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, (from - way * share).Length());
        }
        return nearest;
    }

    /// <summary>1 up to the first distance, 0 from the second on.</summary>
    public static float Fade(float distance, float inner, float outer) => Math.Clamp((outer - distance) / (outer - inner), 0, 1);

    /// <summary>How thick flowers grow, from 0 to 1: in patches of some ten tiles with soft edges.</summary>
    public static float Patches(float x, float y, int seed) => Math.Clamp((Noise.Clouds(x / MapFiles.SIDE, y / MapFiles.SIDE, 20, seed) - 0.5f) * 8, 0, 1);

    /// <summary>Rolling ground, about so many units up and down in waves of some 20 tiles.</summary>
    public static float Hills(float x, float y, float amount, int seed) => (Noise.Clouds(x / MapFiles.SIDE, y / MapFiles.SIDE, 12, seed, 3) - 0.5f) * 2 * amount;
}
