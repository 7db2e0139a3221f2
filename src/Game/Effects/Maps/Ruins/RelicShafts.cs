/*
 * Stands beams of light on walkable ground around the view, each with a pool of light at its foot.
 * Ticks only age, remove and replace them, as they never move; drawing gives all of them one
 * colour out of the settings and the sky, and each its own pulse and fading.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Light that falls into the halls from far above, with a pool of it on the floor.</summary>
sealed class RelicShafts : Ambience
{
    record struct Beam(GamePoint Place, float Left, float Life, float Width, float Phase);

    const int MOST = 40;

    readonly Beam[] beams = new Beam[MOST];
    int count;

    protected override Section Wish => Relics.Wish("shafts");

    protected override void Leave() => count = 0;

    public override void Tick()
    {
        float radius = Settings.Number("radius", 1300);
        for (int i = count - 1; i >= 0; i--)
        {
            ref var one = ref beams[i];
            // A beam goes when its life is over or the view has moved away from it.
            if (--one.Left <= 0 || !View.Holds(radius, one.Place, 1.4f))
                one = beams[--count];
        }
        int wanted = Relics.Count(Settings, 7, radius, MOST);
        // Ends early when no walkable place turns up; the next tick tries again.
        while (count < wanted && Relics.Walkable(radius) is { } place)
        {
            float life = Real(250, 500);
            beams[count++] = new(place, life, life, Settings.Number("width", 150) * Real(0.7f, 1.3f), Real(0, MathF.Tau));
        }
    }

    public override void Draw()
    {
        const float FADING = 60, UNSEEN = 0.003f;
        float alpha = Settings.Number("alpha", 0.14f) * MathF.Max(Settings.ByHour("byHour", 1), 0);
        // With the hour factor at 0 or below nothing is drawn, though the beams go on ageing and
        // are there when their hour comes.
        if (alpha <= UNSEEN)
            return;
        // Without hours there is no colour of the sky.
        var day = Color.Lerp(Air.Now.Daylight, DayAndNight.IsOn ? Air.Now.Fog : Color.Grey, Settings.Number("skyMix", 0.5f, 0, 1));
        var light = Settings.Color("color", Color.White);
        // Channel by channel, so white in the settings leaves the colour of the sky as it is, and
        // 0.5 halves it.
        light = new(light.R * day.R, light.G * day.G, light.B * day.B);
        float top = Settings.Number("top", 900), narrower = Settings.Number("widthTop", 0.45f), tilt = Settings.Number("tilt", 0.35f, 0, 1.5f);
        foreach (ref readonly var one in beams.AsSpan(0, count))
        {
            // Swells between 0.6 and 1 of its strength in about ten seconds, and fades over 60
            // ticks at both ends of its life.
            var color = light * (alpha * (0.8f + 0.2f * MathF.Sin(0.6f * Now + one.Phase)) * Relics.Fade(one.Left, one.Life, FADING));
            Shaft.Draw(one.Place, top, one.Width, one.Width * narrower, (color * 0.35f).WithAlpha(1), color.WithAlpha(1), tilt);
            Sheets.Light.Drape(one.Place, 1.6f * one.Width, (color * 0.6f).WithAlpha(1));
        }
    }
}
