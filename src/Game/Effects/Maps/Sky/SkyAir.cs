/*
 * Sets the shared wind in each tick and sends feathers and motes along with it. Blow comes first,
 * so that the speeds of new particles are taken from this tick's Wind.Now, with the gust from
 * SkyGusts.Strength already handed over. Leaving puts the wind to rest, which matters because the
 * clouds, currents and flocks read it too.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The steady wind between the sky islands, and the feathers and motes that it carries past.</summary>
sealed class SkyAir : Ambience
{
    static readonly Particle feather = new(new("leaf01.tga", SheetBlend.Alpha, "World11"), 140), mote = new(Sheets.Light, 90) { Fades = true };

    protected override Section Wish => Section.On("air");

    protected override void Leave() => Wind.Rest();

    public override void Tick()
    {
        Wind.Blow(Settings.Number("windDir", 20), Settings.Number("wind", 3), gust: SkyGusts.Strength);
        var feathers = Settings.Part("feathers");
        if (IsDue(feathers, 0.15f, out float radius))
        {
            // The template stays as it is; the copy gets its own place, speed and colour. Feathers
            // sink, as their upward speed is always negative, while motes may also rise.
            Emit(feather with
            {
                Place = View.Somewhere(radius, Real(100, 450)), Speed = Wind.Now * 1.2f + (Real(-0.5f, 0.5f), Real(-0.5f, 0.5f), Real(-0.9f, -0.3f)),
                Scale = feathers.Number("size", 10) / 16, Turn = Whole(360), Spins = Real(-4, 4),
                Color = (feathers.Color("color", new(1, 0.9f, 0.95f)) * Air.Now.Daylight * feathers.Number("brightness", 0.9f)).WithAlpha(1),
            });
        }

        var motes = Settings.Part("motes");
        if (IsDue(motes, 0.3f, out radius))
        {
            Emit(mote with
            {
                Place = View.Somewhere(radius, Real(30, 400)), Speed = Wind.Now * 1.5f + (0, 0, Real(-0.2f, 0.4f)), Scale = motes.Number("size", 5) / 64,
                Color = (motes.Color("color", new(0.85f, 0.9f, 1)) * motes.Number("brightness", 0.6f)).WithAlpha(1),
            });
        }
    }

    static bool IsDue(Section settings, float rate, out float radius)
    {
        // The radius is set even when nothing is due, since the density below and the caller's
        // placing both need it.
        radius = settings.Number("radius", 900);
        return settings.IsOn && Chance(settings.Number("rate", rate) * View.Density(radius));
    }
}
