/*
 * Keeps a cloud of short-lived grains around the view and paints each as a small light. Tick trims
 * the list, moves and retires grains, then refills it to the wanted number, so the cloud follows
 * the settings and the view's density. Draw only reads what Tick left behind.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Grains of dust that drift in the light of the desert.</summary>
sealed class DustMotes : Ambience
{
    record struct Mote(GamePoint Place, GamePoint Speed, int Life, int FullLife, float Size);

    const int MOST = 120;

    readonly List<Mote> motes = new(MOST);

    public int Count => motes.Count;

    protected override Section Wish => Desert.Wish("dust");

    protected override void Leave() => motes.Clear();

    public override void Tick()
    {
        const float BEYOND = 1.25f;
        float radius = Settings.Number("radius", 1100);
        int wanted = Math.Min((int)(Settings.Count("count", 40, MOST) * View.Density(radius)), MOST);
        if (motes.Count > wanted)
            motes.RemoveRange(wanted, motes.Count - wanted);

        var wind = Wind.Now * Settings.Number("speed", 1);
        // Runs backwards, so that RemoveAt shifts only grains already handled.
        for (int i = motes.Count - 1; i >= 0; i--)
        {
            ref var mote = ref CollectionsMarshal.AsSpan(motes)[i];
            // The factor 0.97 bounds the random drift: sideways at most 0.05 * 0.97 / 0.03, about
            // 1.6 a tick. The wind is added to the place alone, so it never builds up in Speed.
            mote.Speed = (mote.Speed + (Real(-0.05f, 0.05f), Real(-0.05f, 0.05f), Real(-0.03f, 0.03f))) * 0.97f;
            mote.Place += mote.Speed + wind;
            if (--mote.Life <= 0 || !View.Holds(radius, mote.Place, BEYOND))
                motes.RemoveAt(i);
        }
        while (motes.Count < wanted)
        {
            int life = Whole(60, 161);
            motes.Add(new(DesertSand.Ground(View.Somewhere(radius, 0)) + (0, 0, Real(Settings.Number("low", 20), Settings.Number("high", 300))),
                (Real(-0.3f, 0.3f), Real(-0.3f, 0.3f), Real(-0.15f, 0.15f)), life, life, Settings.Number("size", 5) * Real(0.6f, 1.5f)));
        }
    }

    public override void Draw()
    {
        var color = Settings.Color("color", new(0.91f, 0.82f, 0.66f)) * Air.Now.Daylight * Settings.Number("alpha", 0.5f);
        // Brightness follows half a sine over the life: 0 at birth, 1 when half of FullLife is
        // left, near 0 at the end, so no grain pops in or out.
        foreach (ref readonly var mote in CollectionsMarshal.AsSpan(motes))
            Sheets.Light.Face(mote.Place, mote.Size, mote.Size, (color * MathF.Sin(MathF.PI * (1 - (float)mote.Life / mote.FullLife))).WithAlpha(1));
    }
}
