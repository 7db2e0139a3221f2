/*
 * Drives the wind that the desert's effects share, and a list of low sand clouds with it. Tick
 * moves the gust's strength up or down, hands the result to Wind.Blow, and only then lets
 * DriveSand move the clouds by Wind.Now. Draw shows the same list, and Leave empties it and puts
 * the wind to rest.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The wind of the desert: gusts come and go, and drive low sand before them.</summary>
sealed class DesertWind : Ambience
{
    record struct Puff(GamePoint Place, GamePoint Speed, int Life, int FullLife, float Size, float Turn, float Spins);

    const int MOST = 48;

    readonly List<Puff> puffs = new(MOST);
    /// <summary>
    /// The first two are times on the clock of Now; gust is the present strength, 0 to 1.
    /// </summary>
    float nextGust, gustEnds, gust;

    /// <summary>How hot the sun makes the air, 0 at night.</summary>
    public static float Sunshine => Maths.Clamp(Air.Now.Shine, 0, 1.2f) * (1 - Air.Now.Night);

    /// <summary>How many clouds of low sand there are.</summary>
    public int Count => puffs.Count;

    protected override Section Wish => Desert.Wish();

    protected override void Enter()
    {
        DesertSand.Load();
        nextGust = Now + Real(4, 10);
    }

    protected override void Leave()
    {
        gust = 0;
        puffs.Clear();
        Wind.Rest();
    }

    public override void Tick()
    {
        const float RISES = 0.024f, FALLS = 0.012f;
        var (wind, gusts) = (Settings.Part("wind"), Settings.Part("gusts"));
        if (gusts.IsOn)
        {
            if (Now >= nextGust)
                BeginGust(gusts);
            // A storm above half strength holds the gust up even when none is due. Rising from 0
            // to 1 takes about 42 ticks, falling back about 84.
            bool blows = Now < gustEnds || PassingStorm.Strength > 0.5f;
            gust = Maths.MoveTowards(gust, blows ? 1 : 0, blows ? RISES : FALLS);
        }
        else
        {
            gust = 0;
        }
        // With the usual settings a full gust gives 1 + 2.5 = 3.5, and a full storm on top of it
        // 5.5.
        float force = 1 + gust * gusts.Number("windBoost", 2.5f) + PassingStorm.Strength * Settings.Part("storm").Number("wind", 2);
        Wind.Blow(wind.Number("dir", 200), wind.Number("speed", 3), force, gust);
        DriveSand(gusts);
    }

    public override void Draw()
    {
        const float UNSEEN = 0.005f;
        var gusts = Settings.Part("gusts");
        Color color = gusts.Color("color", new(0.85f, 0.76f, 0.6f)) * Air.Now.Daylight * gusts.Number("alpha", 0.12f);
        foreach (ref readonly var puff in CollectionsMarshal.AsSpan(puffs))
        {
            // Half a sine wave over the cloud's life: dark at birth, brightest halfway, dark again
            // at the end, so none pops in or out.
            var light = color * MapLoader.LightAt(puff.Place.ToEngine()) * MathF.Sin(MathF.PI * (1 - (float)puff.Life / puff.FullLife));
            if (light.R + light.G + light.B >= UNSEEN)
                Sheets.Mist.Cloud(puff.Place, puff.Size, puff.Size * 0.6f, light.WithAlpha(1), puff.Turn);
        }
    }

    void BeginGust(Section gusts)
    {
        float seconds = gusts.Number("duration", 5), least = MathF.Max(gusts.Number("min", 12), 1);
        gustEnds = Now + seconds;
        // The pause counts from the end of this gust. Its upper bound is never below the lower
        // one, whatever the settings say.
        nextGust = gustEnds + Real(least, MathF.Max(gusts.Number("max", 28), least));
        // In a storm it can't be told from the rest.
        if (gusts.Is("sound", true) && PassingStorm.Strength < 0.25f)
            Sound("Sound/aWind", volume: gusts.Number("volume", 0.45f));
    }

    void DriveSand(Section gusts)
    {
        const float NEW_IN_A_TICK = 0.08f, FASTER = 1.6f;
        // Backwards, so that removing a cloud doesn't make the loop skip the next one.
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            ref var puff = ref CollectionsMarshal.AsSpan(puffs)[i];
            puff.Place += puff.Speed + Wind.Now * FASTER;
            puff.Size *= 1.006f;
            puff.Turn += puff.Spins;
            if (--puff.Life <= 0)
                puffs.RemoveAt(i);
        }

        // With 14 puffs a calm allows 3 and a full gust 14. Clouds above the number wanted aren't
        // removed but live out their time.
        int wanted = gusts.IsOn ? (int)((0.25f + 0.75f * gust) * gusts.Count("puffs", 14, MOST)) : 0;
        float radius = gusts.Number("radius", 900);
        for (int free = wanted - puffs.Count; free > 0; free--)
        {
            if (!Chance(NEW_IN_A_TICK))
                continue;
            int life = Whole(70, 131);
            // Shifted against the wind, so that the clouds tend to drift towards the focus rather
            // than straight away from it.
            var place = View.Focus - Wind.Way * (radius * Real(0.3f, 1)) + new GamePoint(Real(-radius, radius), Real(-radius, radius), 0) * 0.6f;
            puffs.Add(new(DesertSand.Ground(place) + (0, 0, Real(5, 40)), (Real(-0.4f, 0.4f), Real(-0.4f, 0.4f), Real(0.05f, 0.3f)), life, life,
                gusts.Number("size", 260) * Real(0.6f, 1.3f), Real(0, 360), Real(-1.5f, 1.5f)));
        }
    }
}
