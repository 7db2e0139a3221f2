/*
 * Keeps a few large puffs of cloud climbing from 700 below the hero. Tick moves and ages them,
 * drops those that are done and then fills free places by chance; Draw takes each puff's
 * brightness from its age.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Great puffs of cloud that rise slowly out of the depths around the sky islands.</summary>
sealed class RisingClouds : Ambience
{
    record struct Puff(GamePoint Place, float Size, float Life, float FullLife);

    const int MOST = 12;

    readonly List<Puff> puffs = new(MOST);

    protected override Section Wish => SkyIslands.Wish("rise");

    protected override void Leave() => puffs.Clear();

    public override void Tick()
    {
        const float DEPTH = 700, HIGHEST = 50;
        int wanted = (int)Settings.Number("max", 6, 0, MOST);
        var step = Wind.Now + (0, 0, Settings.Number("speed", 1.6f));
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            ref var puff = ref CollectionsMarshal.AsSpan(puffs)[i];
            puff.Place += step;
            // A puff also goes when it comes within 50 below the hero's height. At 1.6 a tick it
            // climbs at most 640 in 400 ticks, so on level ground its life usually ends first.
            if (--puff.Life <= 0 || i >= wanted || puff.Place.Z > View.Focus.Z - HIGHEST)
                puffs.RemoveAt(i);
        }
        for (int free = wanted - puffs.Count; free > 0; free--)
        {
            // The chance is taken for each free place: six places at 0.01 give about six puffs in
            // a hundred ticks.
            if (!Chance(Settings.Number("chance", 0.01f)))
                continue;
            float angle = Real(0, MathF.Tau), far = Real(Settings.Number("minDist", 1300), Settings.Number("maxDist", 2600)) * View.Reach, life = Real(250, 400);
            puffs.Add(new(View.Focus + (MathF.Cos(angle) * far, MathF.Sin(angle) * far, -DEPTH), Settings.Number("size", 700) * Real(0.7f, 1.3f), life, life));
        }
    }

    public override void Draw()
    {
        var color = Air.Now.Daylight * Settings.Number("alpha", 0.12f);
        // The sine makes a puff invisible at birth and at its end and brightest halfway, so it
        // neither pops up nor breaks off.
        foreach (ref readonly var puff in CollectionsMarshal.AsSpan(puffs))
            Sheets.Clouds.Face(puff.Place, puff.Size, puff.Size, (color * MathF.Sin(MathF.PI * (1 - puff.Life / puff.FullLife))).WithAlpha(1), 2 * Now);
    }
}
