/*
 * Lays dark patches over the ground around the hero that drift at 0.72 of the wind's pace. Enter
 * scatters them, Tick moves them and wraps them round the square, and Draw drapes them with the
 * same pace, so that drawing between ticks agrees with the next step.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The shadows of clouds that drift over the sunlit meadows of the sky islands.</summary>
sealed class CloudShadows : Ambience
{
    const int MOST = 24;
    // They are slower than the wind.
    const float UNSEEN = 0.005f, ABOVE = 6, PACE = 0.72f;

    DriftingSheet[] shadows = [];

    protected override Section Wish => SkyIslands.Wish("shadows");

    float Radius => Settings.Number("radius", 2500, 1, 10000) * View.Reach;

    protected override void Enter()
    {
        shadows = new DriftingSheet[(int)Settings.Number("count", 8, 0, MOST)];
        for (int i = 0; i < shadows.Length; i++)
            shadows[i] = DriftingSheet.Within(Radius, Settings.Number("size", 1100), 0.7f, 1.3f);
    }

    protected override void Leave() => shadows = [];

    public override void Tick()
    {
        float radius = Radius;
        // Drift changes the struct itself, so the loop needs a ref into the array.
        foreach (ref var shadow in shadows.AsSpan())
            shadow.Drift(Wind.Now * PACE, radius);
    }

    public override void Draw()
    {
        // The shadows weaken with Shine and vanish when it is zero.
        float radius = Radius, strength = Settings.Number("strength", 0.22f) * Maths.Clamp01(Air.Now.Shine);
        foreach (ref readonly var shadow in shadows.AsSpan())
        {
            float dark = strength * shadow.Share(radius);
            if (dark >= UNSEEN)
                Sheets.SmokeDark.Drape(shadow.Place + Wind.Now * (PACE * Progress), shadow.Size, new(dark, dark, dark), shadow.Turn, ABOVE);
        }
    }
}
