/*
 * Keeps a small list of wind and mist streaks near the view and draws each as a ribbon along the
 * wind. Tick trims the list to the wanted number, moves and ages what is left, then fills free
 * places by chance. Draw only reads the list, and Leave empties it.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Short streaks of wind and mist that race past the hero.</summary>
sealed class WindStreaks : Ambience
{
    record struct Gust(GamePoint Place, float Length, float Life, float FullLife, bool IsMist);

    const int MOST = 40;

    static readonly Sheet wind = new("wind01.jpg"), mist = new("mist01.jpg");

    readonly List<Gust> gusts = new(MOST);

    protected override Section Wish => Section.On("air", "streaks");

    protected override void Leave() => gusts.Clear();

    public override void Tick()
    {
        float radius = Settings.Number("radius", 1400);
        int wanted = (int)Maths.Clamp(Settings.Number("max", 14) * View.Density(radius), 0, MOST);
        if (gusts.Count > wanted)
            gusts.RemoveRange(wanted, gusts.Count - wanted);
        var step = Wind.Now * Settings.Number("speed", 4);
        // Backwards, since RemoveAt shifts later entries down. The ref changes the list's own
        // entry and not a copy.
        for (int i = gusts.Count - 1; i >= 0; i--)
        {
            ref var gust = ref CollectionsMarshal.AsSpan(gusts)[i];
            gust.Place += step;
            if (--gust.Life <= 0)
                gusts.RemoveAt(i);
        }
        // Each free place has its own roll: 14 free places at a chance of 0.03 begin about 0.42
        // streaks in a tick.
        for (int free = wanted - gusts.Count; free > 0; free--)
        {
            if (!Chance(Settings.Number("chance", 0.03f)))
                continue;
            float life = Real(40, 80);
            gusts.Add(new(View.Somewhere(radius, Real(Settings.Number("low", 60), Settings.Number("high", 400))), Settings.Number("length", 420) * Real(0.6f, 1.4f), life, life, OneIn(2)));
        }
    }

    public override void Draw()
    {
        const float THICK = 0.12f;
        var color = new Color(0.9f, 0.95f, 1) * Air.Now.DustLight * Settings.Number("alpha", 0.25f);
        var ahead = Wind.Way;
        Span<GamePoint> ends = stackalloc GamePoint[2];
        foreach (ref readonly var gust in CollectionsMarshal.AsSpan(gusts))
        {
            // A length of 420 reaches 210 to each side. The sine makes a streak invisible at
            // birth, brightest at half its life and invisible again at its end.
            var half = ahead * (gust.Length / 2);
            (ends[0], ends[1]) = (gust.Place - half, gust.Place + half);
            (gust.IsMist ? mist : wind).Ribbon(ends, gust.Length * THICK, color * MathF.Sin(MathF.PI * (1 - gust.Life / gust.FullLife)));
        }
    }
}
