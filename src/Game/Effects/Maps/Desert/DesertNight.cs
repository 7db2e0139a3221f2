using Orvane.Engine;

namespace Orvane;

/// <summary>The night over the desert: stars low above the horizon, a moon, its light on the dunes, and sand that glints.</summary>
sealed class DesertNight : Ambience
{
    /// <summary>Angles in degrees; the last two are rates from 0 to 1 and above.</summary>
    readonly record struct Star(float Azimuth, float Elevation, float Size, float Twinkle, float Brightness);

    const int MOST_STARS = 200, MOST_GLINTS = 169, SEED = 8;

    /// <summary>Sizes of what stands in the sky are given for this distance.</summary>
    const float USUAL_DISTANCE = 4000;

    static readonly Sheet pin = new("pin_star.jpg"), moon = new("vazezamoon.jpg");

    Star[] stars = [];
    float looksTo, fogEnd;

    /// <summary>How much of the night has come, 0 to 1.</summary>
    public float Share => DayAndNight.IsOn ? Maths.Clamp01(Settings.ByHour("byHour", (18.5f, 0), (20, 1), (4.5f, 1), (6, 0))) : 0;

    protected override Section Wish => Desert.Wish("night");

    protected override void Enter() => DesertSand.Load();

    // It stands before the storm in the list, so this is the fog of the place.
    protected override void Tint(ref Air air) => fogEnd = air.FogEnd;

    public override void Draw()
    {
        float night = Share * (1 - PassingStorm.Strength);
        if (night < 0.01f || Camera.Main is not { } camera)
            return;
        float distance = MathF.Min(0.95f * camera.Far, 0.98f * fogEnd);
        FillSky(MathF.Atan2(View.Forward.X, View.Forward.Y) / Maths.DegreesToRadians);
        DrawStars(night * Settings.Number("starAlpha", 0.9f), distance);
        DrawMoon(night, distance);
        DrawGlints(night * Settings.Number("glintAlpha", 0.35f));
    }

    /// <summary>The stars stand around where the camera looks, thickest near the horizon. They are laid out anew when it has turned far.</summary>
    void FillSky(float azimuth)
    {
        const float MOST_TURNED = 70, AROUND = 110, LOWEST = -20, HIGH = 85;
        int count = Settings.Count("stars", 90, MOST_STARS);
        if (stars.Length == count && MathF.Abs(Maths.DeltaAngle(looksTo, azimuth)) <= MOST_TURNED)
            return;
        looksTo = azimuth;
        var dice = new Dice(SEED);
        stars = new Star[count];
        for (int i = 0; i < count; i++)
            stars[i] = new(looksTo + (2 * dice.Next() - 1) * AROUND, LOWEST + HIGH * MathF.Pow(dice.Next(), 1.6f), 0.6f + 0.9f * dice.Next(), 1.5f + 3 * dice.Next(), 0.4f + 0.6f * dice.Next());
    }

    void DrawStars(float strength, float distance)
    {
        const float RISES = 6, LOWEST = -20;
        var color = Settings.Color("starColor", new(0.85f, 0.9f, 1));
        float unit = distance * Settings.Number("starSize", 26) / USUAL_DISTANCE;
        foreach (ref readonly var star in stars.AsSpan())
        {
            // Behind the mountains. Those below the horizon shine in the abyss.
            if (star.Elevation > 0 && MathF.Tan(star.Elevation * Maths.DegreesToRadians) < Mountains.Crest)
                continue;
            float light = Maths.Clamp01((star.Elevation - LOWEST) / RISES) * strength * star.Brightness * (0.65f + 0.35f * MathF.Sin(star.Azimuth + star.Twinkle * Now));
            bool isBright = star.Brightness > 0.85f;
            float size = unit * star.Size * (isBright ? 1.4f : 1.8f);
            (isBright ? pin : Sheets.Light).Face(View.Eye + Towards(star.Azimuth, star.Elevation) * distance, size, size, (color * light).WithAlpha(1));
        }
    }

    void DrawMoon(float night, float distance)
    {
        var way = Towards(looksTo + Settings.Number("moonAz", 28), Settings.Number("moonElev", -13));
        if (Settings.Is("moon", true))
        {
            float size = distance * Settings.Number("moonSize", 320) / USUAL_DISTANCE;
            var color = Settings.Color("moonColor", new(0.86f, 0.9f, 1)) * (night * Settings.Number("moonAlpha", 0.8f));
            var place = View.Eye + way * (0.99f * distance);
            Sheets.Light.Face(place, 3.2f * size, 3.2f * size, (color * Settings.Number("haloAlpha", 0.22f)).WithAlpha(1));
            DrawDisc(place, size / 2, color.WithAlpha(1));
        }

        float shine = night * Settings.Number("reflect", 0.07f);
        var ground = way.WithZ(0).Direction();
        if (shine > 0.002f)
            Sheets.Light.Drape(View.Focus + ground * Settings.Number("reflectDist", 800), Settings.Number("reflectLength", 1800), Settings.Number("reflectWidth", 700),
                (Settings.Color("reflectColor", new(0.56f, 0.66f, 0.85f)) * shine).WithAlpha(1), MathF.Atan2(ground.Y, ground.X) / Maths.DegreesToRadians);
    }

    /// <summary>The moon fills the middle half of its picture; what stands beside it there isn't shown.</summary>
    static void DrawDisc(GamePoint place, float radius, Color color)
    {
        const int PIECES = 12;
        for (int i = 0; i < PIECES; i++)
            moon.Quad(new(place, 0.5f, 0.5f, color), Rim(2 * i), Rim(2 * i + 1), Rim(2 * i + 2));

        SheetCorner Rim(int step)
        {
            var (sine, cosine) = MathF.SinCos(step * MathF.PI / PIECES);
            return new(place + View.Right * (radius * cosine) + View.Up * (radius * sine), 0.5f + 0.25f * cosine, 0.5f + 0.5f * sine, (color * 0.92f).WithAlpha(1));
        }
    }

    /// <summary>Some grains of sand catch the light for a moment. Each has its place, so they stay where they are while one walks.</summary>
    void DrawGlints(float strength)
    {
        const int CELL = 140, AROUND = 6;
        int left = DesertSand.IsThere ? Settings.Count("glints", 30, MOST_GLINTS) : 0;
        float size = Settings.Number("glintSize", 12);
        var color = Settings.Color("glintColor", new(0.7f, 0.8f, 1)) * strength;
        int x = (int)(View.Focus.X / CELL), y = (int)(View.Focus.Y / CELL);
        for (int row = y - AROUND; row <= y + AROUND; row++)
        {
            for (int column = x - AROUND; column <= x + AROUND && left > 0; column++)
            {
                uint hash = (uint)row * 19349663 ^ (uint)column * 73856093;
                uint rate = (hash ^ (hash >> 13)) * 1540483477, place = rate ^ (rate >> 15);
                // One cell in eight has a glint.
                if ((place & 7) != 0)
                    continue;
                float wave = MathF.Sin(((rate >> 24 & 15) * 0.15f + 1.2f) * Now + (place & 1016)), light = wave * wave * wave * wave;
                GamePoint at = ((column + (place >> 8 & 255) / 255f) * CELL, (row + (place >> 16 & 255) / 255f) * CELL, 0);
                if (wave <= 0 || light < 0.05f || !DesertSand.At(at))
                    continue;
                pin.Face(DesertSand.Ground(at) + (0, 0, 4), size, size, (color * light).WithAlpha(1));
                left--;
            }
        }
    }

    static GamePoint Towards(float azimuth, float elevation)
    {
        var (sine, cosine) = MathF.SinCos(azimuth * Maths.DegreesToRadians);
        var (up, flat) = MathF.SinCos(elevation * Maths.DegreesToRadians);
        return (flat * sine, flat * cosine, up);
    }
}
