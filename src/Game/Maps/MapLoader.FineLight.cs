using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Softer light on the ground.
partial class MapLoader
{
    const float BARELY = 0.0001f;

    /// <summary>The shader shades the slopes, as the sun moves.</summary>
    public static bool HasRelief => Section.Hd("terrainLight", isOn: false) is { IsOn: true } light && light.Number("relief", 0, 0, 4) > 0.001f;

    /// <summary>Changes both colour arrays in place and gives the light for everything that stands on the ground. With relief it begins with that of level ground.</summary>
    static Vector4[] LightFinely(Section wish, int map, Vector4[] level, Vector4[] lower, Vector4[] upper, Vector3[] normals)
    {
        int blur = (int)wish.Number("blur", 2, 0, 6);
        float floor = wish.Number("floor", 0.75f, 0, 1), local = wish.Number("local", 0, 0, 1);
        // As bright as ground is on the whole where the slopes are part of its light. Snow has all of it.
        float share = map == MapNumbers.WINTER || ChristmasTown.IsOn ? 1 : 0.75f;
        var light = HasRelief ? Array.ConvertAll(level, colour => colour * share) : (Vector4[])lower.Clone();
        for (int i = 0; i < blur; i++)
            light = Blurred(light);
        float mean = light.Average(Brightness);
        if (local > 0.001f)
            LocalFloor(light, (int)wish.Number("localRadius", 2, 1, 8), local);
        var (warm, warmth) = (wish.Color("warm", Color.White), wish.Number("warmAmount", 0, 0, 1));
        for (int i = 0; i < light.Length; i++)
            light[i] = Warmed(Lifted(light[i], mean * floor), mean, warm, warmth) with { W = 1 };
        Log.Info(string.Format(Cultures.Player, "[HD] luz del suelo mapa {0}: desenfoque {1}, piso {2:0.00}, local {3:0.00}, relieve {4} (media {5:0.00})",
            map, blur, floor, local, HasRelief ? "sí" : "no", mean));

        for (int i = 0; i < light.Length; i++)
            (lower[i], upper[i]) = (light[i], light[i] with { W = upper[i].W });
        if (!HasRelief)
            return lower;
        for (int i = 0; i < light.Length; i++)
            light[i] = (light[i] * Maths.Clamp01(0.5f + 0.5f * (normals[i].X + normals[i].Y - normals[i].Z))) with { W = 1 };
        return light;
    }

    static float Brightness(Vector4 colour) => (colour.X + colour.Y + colour.Z) / 3;

    /// <summary>As bright as the floor at least, in its own colour.</summary>
    static Vector4 Lifted(Vector4 colour, float floor)
    {
        float light = Brightness(colour);
        return light <= BARELY ? new(floor, floor, floor, 1) : light < floor ? colour * (floor / light) : colour;
    }

    /// <summary>Dark places take on the warm colour.</summary>
    static Vector4 Warmed(Vector4 colour, float mean, Color towards, float amount)
    {
        if (mean <= 0.001f || amount <= 0.001f)
            return colour;
        float share = Maths.Clamp01(amount * Maths.Clamp01(1 - Brightness(colour) / mean));
        var warm = (Vector4)towards / MathF.Max(Brightness(towards), 0.05f);
        return colour * (Vector4.One + share * (warm - Vector4.One));
    }

    /// <summary>The mean of each cell and its neighbours.</summary>
    static Vector4[] Blurred(Vector4[] light)
    {
        var blurred = new Vector4[light.Length];
        for (int i = 0; i < light.Length; i++)
        {
            int x = i % SIZE, y = i / SIZE, count = 0;
            var sum = Vector4.Zero;
            for (int v = Math.Max(y - 1, 0); v <= Math.Min(y + 1, SIZE - 1); v++)
            {
                for (int u = Math.Max(x - 1, 0); u <= Math.Min(x + 1, SIZE - 1); u++, count++)
                    sum += light[u + SIZE * v];
            }
            blurred[i] = sum / count;
        }
        return blurred;
    }

    /// <summary>No cell is much darker than those around it.</summary>
    static void LocalFloor(Vector4[] light, int radius, float share)
    {
        const int W = SIZE + 1;
        var sums = new double[W * W];
        for (int i = 0; i < light.Length; i++)
        {
            int at = i % SIZE + 1 + W * (i / SIZE + 1);
            sums[at] = Brightness(light[i]) + sums[at - 1] + sums[at - W] - sums[at - W - 1];
        }
        for (int i = 0; i < light.Length; i++)
        {
            int x = i % SIZE, y = i / SIZE, x0 = Math.Max(x - radius, 0), y0 = Math.Max(y - radius, 0), x1 = Math.Min(x + radius, SIZE - 1) + 1, y1 = Math.Min(y + radius, SIZE - 1) + 1;
            double sum = sums[x1 + W * y1] - sums[x0 + W * y1] - sums[x1 + W * y0] + sums[x0 + W * y0];
            float floor = (float)(sum / ((x1 - x0) * (y1 - y0))) * share;
            if (Brightness(light[i]) < floor)
                light[i] = Lifted(light[i], floor) with { W = 1 };
        }
    }
}
