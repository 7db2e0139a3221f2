/*
 * Keeps a fixed array of dust motes around the view and draws them as sheets of light. Tick
 * decides how many slots are in use, and for each of these either begins a mote or lets it drift.
 * A mote with no life left is an empty slot, which Draw skips and the next Tick fills again. Draw
 * adds the flame light that Drift has stored in the mote to the colour from the settings.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Dust that hangs in the air and lights up near flames.</summary>
sealed class Motes(Section settings)
{
    const int MOST = 300;

    struct Mote
    {
        public GamePoint Place, Speed;
        public float Life, FullLife, Size;
        public Color Light;
    }

    readonly Mote[] motes = new Mote[MOST];
    readonly int wanted = (int)settings.Number("count", 90, 0, MOST);
    readonly Color color = settings.Color("color", new(1, 0.87f, 0.69f));
    readonly float size = settings.Number("size", 5, 0.5f, 60), alpha = settings.Number("alpha", 0.22f, 0, 2), boost = settings.Number("lightBoost", 1.8f, 0, 10);
    readonly float speed = settings.Number("speed", 0.5f, 0, 10), low = settings.Number("low", 20, 0, 1000), high = settings.Number("high", 280, 1, 2000), radius = settings.Number("radius", 900, 100, 3000);

    public void Tick()
    {
        int count = (int)MathF.Min(View.Density(radius) * wanted, MOST);
        for (int i = 0; i < MOST; i++)
        {
            ref var mote = ref motes[i];
            // Slots past the count are emptied at once; Begin fills them again when the count
            // rises.
            if (i >= count)
                mote.Life = 0;
            else if (mote.Life <= 0)
                Begin(out mote);
            else
                Drift(ref mote);
        }
    }

    public void Draw()
    {
        foreach (ref var mote in motes.AsSpan())
        {
            if (mote.Life <= 0)
                continue;
            // It comes and goes softly.
            float share = mote.Life / MathF.Max(mote.FullLife, 1), strength = Maths.Clamp01(MathF.Min(share, 1 - share) * 5) * alpha;
            // With a FullLife of 100, strength grows over the first 20 ticks, stays at alpha, and
            // falls again over the last 20.
            var shine = new Color((color.R + mote.Light.R * boost) * strength, (color.G + mote.Light.G * boost) * strength, (color.B + mote.Light.B * boost) * strength);
            if (shine.R + shine.G + shine.B >= 0.01f)
                Sheets.Light.Face(mote.Place, mote.Size, mote.Size, shine);
        }
    }

    void Begin(out Mote mote)
    {
        var place = View.Somewhere(radius, 0);
        float life = Real(80, 200);
        mote = new()
        {
            Place = place.WithZ(DungeonDressing.GroundAt(place) + Real(low, high)), Speed = new GamePoint(Real(-10, 10), Real(-10, 10), Real(-4, 6)) * (speed * 0.1f),
            Life = life, FullLife = life, Size = size * Real(0.6f, 1.4f),
        };
    }

    void Drift(ref Mote mote)
    {
        // The damping keeps the random pushes from adding up without end: at speed 0.5 a push is
        // at most 0.04 on each axis, which holds the drift below about 2.7.
        mote.Speed = (mote.Speed + new GamePoint(Whole(-10, 10), Whole(-10, 10), Whole(-10, 10)) * (speed * 0.008f)) * 0.985f;
        mote.Place += mote.Speed;
        if (--mote.Life <= 0 || !View.Holds(radius, mote.Place, 1.2f))
            mote.Life = 0;
        // The light of flames changes slowly along its way.
        else if (((int)mote.Life & 7) == 0)
            mote.Light = Lamps.At(mote.Place);
    }
}
