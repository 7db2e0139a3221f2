using System.Runtime.InteropServices;
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>
/// A storm that comes now and then, drives clouds of sand or snow past the hero and hides what is far away. The ambience of a map
/// keeps one and hands it its settings; only one blows at a time. The log calls it by its name.
/// </summary>
sealed class PassingStorm(string name)
{
    record struct Cloud(GamePoint Place, GamePoint Speed, int Life, int FullLife, float Size, float Turn, float Spins);

    const int MOST = 48;
    const float NEVER = -1000;

    // "testNow" brings one storm in each run.
    static bool hasTested;

    readonly List<Cloud> clouds = new(MOST);
    float next = -1, begins = NEVER, ends = NEVER, fadeOut, nextSound;
    /// <summary>The stay on a map, and the settings, for which all this was planned.</summary>
    (int Arrival, Section Settings) plannedFor;

    /// <summary>0 without a storm, 1 while one blows in full: whoever feels it reads this.</summary>
    public static float Strength { get; private set; }

    /// <summary>How many clouds it has.</summary>
    public int Count => clouds.Count;

    /// <summary>Minutes to the next one; below 0 while that is unknown.</summary>
    public float MinutesLeft => next < 0 ? -1 : (next - Now) / 60;

    /// <summary>In each tick. Of the wind only the direction counts.</summary>
    public void Tick(Section settings, GamePoint wind)
    {
        Schedule(settings);
        Strength = StrengthNow(MathF.Max(settings.Number("fadeIn", 25), 1)) * settings.Number("intensity", 1, 0, 1);
        if (Strength > 0.25f && settings.Is("sound", true) && Now >= nextSound)
        {
            nextSound = Now + MathF.Max(settings.Number("windEvery", 11), 3);
            Sound("Sound/aWind", volume: settings.Number("windVolume", 0.6f) * Maths.Clamp01(Strength * 1.2f));
        }
        Drive(settings, wind.WithZ(0).Direction() is { Length: > 0 } direction ? direction : (1, 0, 0));
    }

    /// <summary>
    /// The clouds, in a colour by day. Lit ones take some light of the ground below them. Those nearer to the eye than so many of
    /// their sizes grow thinner.
    /// </summary>
    public void Draw(Color color, float opacity, bool isLit, float thinNear = 0)
    {
        const float UNSEEN = 0.004f;
        if (Strength <= 0.001f || !Sheets.GroundSmoke.IsThere)
            return;
        foreach (ref readonly var cloud in CollectionsMarshal.AsSpan(clouds))
        {
            float alpha = opacity * Strength * MathF.Sin(MathF.PI * (1 - (float)cloud.Life / cloud.FullLife));
            if (thinNear > 0)
                alpha *= Maths.Clamp01(cloud.Place.Distance(View.Eye) / (cloud.Size * thinNear) - 0.5f);
            if (alpha < UNSEEN)
                continue;
            var light = isLit ? Color.Lerp(Color.White, MapLoader.LightAt(cloud.Place.ToEngine()), 0.5f) : Color.White;
            Sheets.GroundSmoke.Cloud(cloud.Place, cloud.Size, cloud.Size * 0.7f, (color * light).WithAlpha(MathF.Min(alpha, 1)), cloud.Turn);
        }
    }

    /// <summary>The air fills with what the storm carries: its colour is that of the storm by day.</summary>
    public static void Tint(ref Air air, Section settings, Color color)
    {
        if (Strength <= 0.001f)
            return;
        color = (settings.Color("color", color) * Color.Lerp(Color.White, air.DustLight, settings.Number("phase", 0.75f, 0, 1))).WithAlpha(1);

        float eye = Camera.Main is { } camera && Hero.Figure is { } hero ? Maths.Clamp(GamePoint.Of(camera.Owner).Distance(GamePoint.Of(hero.Owner)), 400, 6000) : 2140;
        float near = MathF.Min(MathF.Max(eye * settings.Number("fogNear", 0.85f), 150), air.FogStart);
        float far = eye + (GraphicsLevel.Here >= 2 ? settings.Number("fogFar", 1700) : settings.Number("fogFarMedium", 1500));
        air.Fog = Color.Lerp(air.Fog, color, Strength * settings.Number("sky", 0.85f));
        air.FogStart = Maths.Lerp(air.FogStart, near, Strength);
        air.FogEnd = MathF.Max(Maths.Lerp(air.FogEnd, MathF.Min(far, air.FogEnd), Strength), air.FogStart + 300);
        air.Mist = air.Mist with { Color = Color.Lerp(air.Mist.Color, color, Strength), Amount = Maths.Clamp01(air.Mist.Amount + Strength * settings.Number("n2Fog", 0.3f)) };
        air.Shadow *= 1 - Strength;
    }

    /// <summary>The ambience leaves, and nobody feels it any more. It goes on when that comes back to the same map, as after a change of the graphics level.</summary>
    public void End() => Strength = 0;

    static void Reset() => (Strength, hasTested) = (0, false);

    void Schedule(Section settings)
    {
        if (plannedFor != (MapLoader.Arrivals, settings))
        {
            plannedFor = (MapLoader.Arrivals, settings);
            clouds.Clear();
            (next, begins, ends, nextSound) = (-1, NEVER, NEVER, 0);
        }
        float least = MathF.Max(settings.Number("everyMin", 20), 1), most = MathF.Max(settings.Number("everyMax", 40), least);
        if (next < 0)
            next = Now + 60 * settings.Number("firstMin", Real(least, most));
        if (settings.Is("testNow", false) && !hasTested)
            (hasTested, next) = (true, Now + 3);
        if (Now < next || Now <= ends + fadeOut)
            return;

        float fadeIn = MathF.Max(settings.Number("fadeIn", 25), 1), shortest = settings.Number("durMin", 120);
        fadeOut = MathF.Max(settings.Number("fadeOut", 40), 1);
        float seconds = Real(shortest, MathF.Max(settings.Number("durMax", 180), shortest));
        (begins, ends) = (Now, Now + fadeIn + seconds);
        next = ends + fadeOut + 60 * Real(least, most);
        Log.Info(string.Format(Cultures.Player, "{0}: {1:0}+{2:0}+{3:0} s; la siguiente en {4:0.0} min", name, fadeIn, seconds, fadeOut, MinutesLeft));
    }

    float StrengthNow(float fadeIn)
    {
        if (Now < begins || Now >= ends + fadeOut)
            return 0;
        float share = MathF.Min(Maths.Clamp01((Now - begins) / fadeIn), Maths.Clamp01((ends + fadeOut - Now) / fadeOut));
        return share * share * (3 - 2 * share);
    }

    /// <summary>The clouds come from where the wind does. A storm that dies down thins them as they pass.</summary>
    void Drive(Section settings, GamePoint wind)
    {
        const float NEW_IN_A_TICK = 0.15f;
        float radius = settings.Number("radius", 1300), reach = MathF.Max(radius, View.HalfSide(radius)), speed = settings.Number("puffSpeed", 10);
        int wanted = Math.Min((int)(Strength * settings.Count("puffs", 24, MOST) * View.Density(radius)), MOST);
        for (int i = clouds.Count - 1; i >= 0; i--)
        {
            ref var cloud = ref CollectionsMarshal.AsSpan(clouds)[i];
            cloud.Place += cloud.Speed;
            cloud.Life--;
            cloud.Size *= 1.004f;
            cloud.Turn += cloud.Spins;
            if (cloud.Life <= 0 || cloud.Place.Along(View.Focus) > 1.61f * reach)
                clouds.RemoveAt(i);
        }

        GamePoint side = (-wind.Y, wind.X, 0);
        for (int free = wanted - clouds.Count; free > 0; free--)
        {
            if (!Chance(NEW_IN_A_TICK))
                continue;
            int life = Whole(60, 111);
            var place = OnGround(View.Focus - wind * (reach * Real(0.4f, 1)) + side * Real(-reach, reach));
            clouds.Add(new(place + (0, 0, Real(10, 90)), wind * (speed * Real(0.8f, 1.3f)) + (Real(-1, 1), Real(-1, 1), Real(0, 0.4f)), life, life,
                settings.Number("puffSize", 380) * Real(0.7f, 1.3f), Real(0, 360), Real(-2, 2)));
        }
    }
}
