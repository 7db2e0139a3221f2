using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Leaves in the wind, rain and snow.</summary>
sealed class FallingThings : Ambience
{
    const float CALM = -100;

    static readonly ValueId sways = "_Wind";

    float nextGust = -1, gustBegan = CALM, sway;

    /// <summary>How far the wind carries what is light in one tick.</summary>
    public static GamePoint Wind { get; private set; }

    /// <summary>0 between gusts, 1 at their height. A blizzard is one long gust.</summary>
    public static float Gust { get; private set; }

    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("snow") : Section.None;

    protected override void Enter() => sway = Section.Hd("sway").Number("amount", 0, 0, 200);

    protected override void Leave() => (Wind, Gust, nextGust, gustBegan) = (default, 0, -1, CALM);

    /// <summary>Gusts raise what lies on the ground.</summary>
    protected override void Tint(ref Air air) =>
        air.Mist = air.Mist with { Amount = Maths.Clamp01(air.Mist.Amount + Gust * Settings.Number("gustFog", 0, 0, 1)) };

    public override void Tick()
    {
        if (nextGust < 0 || Now >= nextGust)
        {
            gustBegan = nextGust < 0 ? CALM : Now;
            float least = Settings.Number("gustMin", 20, 3, 120);
            nextGust = Now + Real(least, MathF.Max(Settings.Number("gustMax", 40, 3, 180), least));
        }
        // It rises in three seconds, and dies down in five.
        float age = Now - gustBegan, share = Maths.Clamp01(MathF.Min(age / 3, 1 - (age - 7) / 5));
        Gust = MathF.Max(share * share * (3 - 2 * share), PassingStorm.Strength);

        var (sine, cosine) = MathF.SinCos((MathF.Sin(Now * 0.05f) * 15 + Settings.Number("windDir", 45)) * Maths.DegreesToRadians);
        float inStorm = 1 + PassingStorm.Strength * Section.OfMap("winter").Part("blizzard").Number("windK", 0.8f);
        float gust = Settings.Number("gust", 0, 0, 3);
        Wind = new GamePoint(cosine, sine, 0) * (Settings.Number("wind", 0, 0, 20) * (1 + Gust * gust) * inStorm);
        if (sway > 0)
            Sway(sway * (1 + 0.6f * Gust * gust));
    }

    /// <summary>Twigs bend the way of the wind.</summary>
    void Sway(float amount)
    {
        // 1.4, the usual value, is half a turn in a second.
        const float TURNS = 0.5f / 1.4f;
        var way = Wind.Length > 0.001f ? Wind.Direction() : (0.7f, 0.7f, 0);
        Tell(sways, new Vector4(amount, Section.OfMap("winter").Number("swayFreq", 1.4f) * TURNS, way.X, way.Y));
    }
}
