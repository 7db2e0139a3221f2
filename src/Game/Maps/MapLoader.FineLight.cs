using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Softer light on the ground, and slopes that follow the sun.
partial class MapLoader
{
    const float BARELY = 0.0001f;
    const double RELIGHT_EVERY = 3;

    /// <summary>Everything that is needed to light the slopes anew.</summary>
    sealed record Relief(int Map, Vector4[] Base, Vector4[] Lower, Vector4[] Upper, Vector3[] Normals, RynHd.Cfg Cfg)
    {
        public Vector3 Sun { get; set; }
        public float Intensity { get; set; } = -1;
        public double Next { get; set; }
    }

    static Relief? relief;

    public static bool ReliefActive => relief is not null && relief.Map == LoadedMap && groundMesh.Alive();

    /// <summary>The sun has moved: slopes towards it become brighter. Small changes and quick ones are passed over.</summary>
    public static void RelightTerrain(Vector3 sun, float intensity)
    {
        if (!ReliefActive || Clock.Unscaled < relief!.Next)
            return;
        bool turned = sun != Vector3.Zero && relief.Sun != Vector3.Zero && MathF.Acos(Maths.Clamp(Vector3.Dot(sun.Normalised(), relief.Sun.Normalised()), -1, 1)) * Maths.RadiansToDegrees >= 1.5f;
        if (!turned && MathF.Abs(intensity - relief.Intensity) < 0.05f)
            return;
        relief.Next = Clock.Unscaled + RELIGHT_EVERY;
        FillRelight(relief, sun, intensity);
        groundMesh!.Colors = relief.Lower;
        if (groundMesh2.Alive())
            groundMesh2.Colors = relief.Upper;
    }

    static void ForgetRelief() => relief = null;

    /// <summary>Changes both colour arrays in place and gives the light for everything that stands on the ground.</summary>
    static Vector4[] LightFinely(int map, Grids grids, Vector4[] lower, Vector4[] upper, Vector3[] normals, int blur, float floor)
    {
        var cfg = RynHd.SmoothCfg(map);
        bool hasRelief = cfg.LightRelief > 0.001f;
        var light = hasRelief ? ReadLightMap(map, grids) : (Vector4[])lower.Clone();
        for (int i = 0; i < blur; i++)
            light = Blurred(light);
        float mean = light.Average(Brightness);
        if (cfg.LightLocal > 0.001f)
            LocalFloor(light, cfg.LightLocalR, cfg.LightLocal);
        for (int i = 0; i < light.Length; i++)
            light[i] = Warmed(Lifted(light[i], mean * floor), mean, cfg) with { W = 1 };
        Log.Info(string.Format(Cultures.Player, "[HD] luz del suelo mapa {0}: desenfoque {1}, piso {2:0.00}, local {3:0.00} r{4}, relieve {5:0.00} (media {6:0.00})",
            map, blur, floor, cfg.LightLocal, cfg.LightLocalR, cfg.LightRelief, mean));

        for (int i = 0; i < light.Length; i++)
            (lower[i], upper[i]) = (light[i], light[i] with { W = upper[i].W });
        if (!hasRelief)
            return lower;
        relief = new(map, (Vector4[])light.Clone(), lower, upper, normals, cfg);
        for (int i = 0; i < light.Length; i++)
            light[i] = (light[i] * Maths.Clamp01(0.5f + 0.5f * (normals[i].X + normals[i].Y - normals[i].Z))) with { W = 1 };
        FillRelight(relief, RynHd.SunDir, 1);
        return light;
    }

    static void FillRelight(Relief on, Vector3 sun, float intensity)
    {
        float strength = Maths.Clamp(intensity, 0, 1.5f) * on.Cfg.LightRelief;
        for (int i = 0; i < on.Base.Length; i++)
        {
            float shade = Maths.Clamp(1 + strength * (Vector3.Dot(sun, on.Normals[i]) - sun.Y), on.Cfg.LightReliefMin, on.Cfg.LightReliefMax);
            var colour = on.Base[i] * shade;
            (on.Lower[i], on.Upper[i]) = (colour with { W = 1 }, colour with { W = on.Upper[i].W });
        }
        (on.Sun, on.Intensity) = (sun, intensity);
    }

    static float Brightness(Vector4 colour) => (colour.X + colour.Y + colour.Z) / 3;

    /// <summary>As bright as the floor at least, in its own colour.</summary>
    static Vector4 Lifted(Vector4 colour, float floor)
    {
        float light = Brightness(colour);
        return light <= BARELY ? new(floor, floor, floor, 1) : light < floor ? colour * (floor / light) : colour;
    }

    /// <summary>Dark places take on the warm colour.</summary>
    static Vector4 Warmed(Vector4 colour, float mean, RynHd.Cfg cfg)
    {
        if (mean <= 0.001f || cfg.LightWarmK <= 0.001f)
            return colour;
        float share = Maths.Clamp01(cfg.LightWarmK * Maths.Clamp01(1 - Brightness(colour) / mean));
        var warm = (Vector4)cfg.LightWarm / MathF.Max(Brightness(cfg.LightWarm), 0.05f);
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
