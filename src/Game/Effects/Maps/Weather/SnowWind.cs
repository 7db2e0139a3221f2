using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The wind that drives the snow: gusts come and go.</summary>
sealed class SnowWind : Ambience
{
    const float CALM = -100;

    static readonly ValueId sways = "_Wind";

    float nextGust = -1, gustBegan = CALM, sway;

    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("snow") : Section.None;

    protected override void Enter() => sway = Section.Hd("sway").Number("amount", 0, 0, 200);

    protected override void Leave()
    {
        (nextGust, gustBegan) = (-1, CALM);
        Wind.Rest();
    }

    /// <summary>Gusts raise what lies on the ground.</summary>
    protected override void Tint(ref Air air) =>
        air.Mist = air.Mist with { Amount = Maths.Clamp01(air.Mist.Amount + Wind.Gust * Settings.Number("gustFog", 0, 0, 1)) };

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
        float gust = MathF.Max(share * share * (3 - 2 * share), PassingStorm.Strength), swell = gust * Settings.Number("gust", 0, 0, 3);
        float inStorm = 1 + PassingStorm.Strength * Section.OfMap("winter").Part("blizzard").Number("windK", 0.8f);
        Wind.Blow(MathF.Sin(Now * 0.05f) * 15 + Settings.Number("windDir", 45), Settings.Number("wind", 0, 0, 20), (1 + swell) * inStorm, gust);
        if (sway > 0)
            Sway(sway * (1 + 0.6f * swell));
    }

    /// <summary>Twigs bend the way of the wind.</summary>
    void Sway(float amount)
    {
        // 1.4, the usual value, is half a turn in a second.
        const float TURNS = 0.5f / 1.4f;
        Tell(sways, new Vector4(amount, Section.OfMap("winter").Number("swayFreq", 1.4f) * TURNS, Wind.Way.X, Wind.Way.Y));
    }
}
