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

    /// <summary>
    /// Boulders on the cliffs around a valley, and trees above them. The answer for a place is 0 in the valley and 1 on the heights.
    /// Nobody walks there, so nothing needs to be solid.
    /// </summary>
    public static void Heights(Landscape map, string[] trees, Vector2 middle, Vector2 reach, float every, int seed, Func<float, float, float> rim)
    {
        for (float x = middle.X - reach.X; x < middle.X + reach.X; x += every)
        {
            for (float y = middle.Y - reach.Y; y < middle.Y + reach.Y; y += every)
            {
                int i = (int)(x * 31 + y);
                var place = new Vector2(x, y) + every * new Vector2(Noise.Random(i, 0, seed), Noise.Random(i, 1, seed));
                float high = rim(place.X, place.Y), size = Noise.Random(i, 2, seed);
                if (high > 0.98f && ((place - middle) / reach).Length() < 1)
                    map.Place(trees[i % trees.Length], place.X, place.Y, i * 40, 0.9f + 0.4f * size, 2);
                else if (high is > 0.01f and < 0.7f)
                    map.Place(i % 2 == 0 ? "Stone05" : "Stone04", place.X, place.Y, i * 40, 1.2f + size, 2);
            }
        }
    }

    /// <summary>
    /// How thick bare rock covers the ground, about so many tiles behind its edge: ragged and thin at first. It is meant as a cover, for
    /// grounds that lie beside each other meet in the straight lines of their tiles.
    /// </summary>
    public static float Rock(float x, float y, float behind) => Math.Clamp(0.5f + behind / 2.4f + Math.Clamp(4 * (Noise.Clouds(x / MapFiles.SIDE, y / MapFiles.SIDE, 44, 21, 2) - 0.5f), -0.9f, 0.9f), 0, 1);

    /// <summary>0 inside an oval valley, 1 on the heights around it. Its edge is ragged, but straight around one place.</summary>
    public static float Beyond(float x, float y, Vector2 middle, Vector2 radii, Vector2 straight, float from = 1, float to = 1.08f)
    {
        float bend = 0.27f * (Noise.Clouds(x / MapFiles.SIDE, y / MapFiles.SIDE, 18, 33, 3) - 0.5f) * Math.Clamp((Vector2.Distance(new(x, y), straight) - 5) / 8, 0, 1);
        return 1 - Fade(((new Vector2(x, y) - middle) / radii).Length() + bend, from, to);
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
