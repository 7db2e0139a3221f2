/*
 * Turns the movement of walkers into marks in the snow and puffs of breath. Each Tick first ages
 * the old marks, then lets walkers.Tick renew the walkers, and then hands each one to furrows or
 * prints; Draw shows both kinds in one shade. Enter and Leave bound the time in which this runs,
 * and Leave drops all marks.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Whoever walks through the snow leaves footprints, whoever flies over it a furrow; and one sees everybody's breath.</summary>
sealed class Footprints : Ambience
{
    const float STRIDE = 55, LENGTH = 15, WIDTH = 7;
    const int BREATH_TICKS = 100;

    static readonly Color shade = new(1, 0.86f, 0.62f);
    static readonly Particle breath = new(Sheets.Mist, 36) { Grows = 0.03f, Color = new(0.22f, 0.23f, 0.25f), Fades = true };

    readonly Prints prints = new(Sheets.SnowStep);
    readonly Furrows furrows = new();
    Walkers walkers = new(STRIDE);
    float stride = STRIDE;

    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("winter") : Section.None;

    protected override void Enter()
    {
        float wanted = MathF.Max(Settings.Part("steps").Number("stride", STRIDE), 1);
        // The walkers are made anew only when the stride differs from the one they were made with.
        if (wanted != stride)
            walkers = new(stride = wanted);
    }

    protected override void Leave()
    {
        walkers.Clear();
        prints.Clear();
        furrows.Clear();
    }

    public override void Tick()
    {
        Section steps = Settings.Part("steps"), trail = Settings.Part("trail");
        // Wind and thick snow fill them sooner.
        float falls = MathF.Max(Section.OfMap("snow").Number("density", 1) / 4, 1);
        // Marks age faster than time passes: a gust of 1 makes it 3.5 times by default, and a
        // density of 12 gives falls = 3 and so doubles it, together 7 times. A density up to 4
        // changes nothing.
        float passed = Effects.TICK_SECONDS * (1 + Wind.Gust * steps.Number("gustErase", 2.5f)) * (1 + (falls - 1) / 2);
        prints.Age(passed);
        furrows.Age(passed);

        walkers.Tick();
        float length = steps.Number("length", LENGTH), width = steps.Number("width", WIDTH), life = steps.Number("life", 22);
        // Fewer prints are kept as View.Thinning drops, yet never fewer than 20.
        int most = Math.Max((int)(steps.Number("max", 260) * View.Thinning), 20);
        // The number under the same key is the default of the switch, so either form of the
        // setting works; without one, furrows are on.
        bool hasFurrows = trail.Is("on", trail.Number("on", 1) > 0.5f);
        var air = Settings.Part("breath");
        for (int i = 0; i < walkers.All.Count; i++)
        {
            var walker = walkers.All[i];
            if (walker.Flies && hasFurrows)
                furrows.Follow(walker, trail);
            else if (walker.HasStepped)
                prints.Add(walker.Foot, walker.Way, length, width, life, most);
            // The 29 ticks between neighbours in the list spread the breath: the first breathes
            // when the counter is at 0, the second at 71, the third at 42.
            if ((Effects.Number + 29 * i) % BREATH_TICKS == 0 && !walker.Figure.IsDead)
                Breathe(walker, air);
        }
    }

    public override void Draw()
    {
        Section steps = Settings.Part("steps"), trail = Settings.Part("trail");
        // With the default life of 22, fading starts at 13.75; the lower bound keeps this above
        // zero.
        prints.Draw(shade * steps.Number("alpha", 0.3f), fadesBelow: MathF.Max(steps.Number("life", 22), 0.1f) / 1.6f);
        furrows.Draw(shade * trail.Number("alpha", 0.26f));
    }

    protected override void Report()
    {
        var view = View.AreaAround(0);
        Log.Info(string.Format(Cultures.Player, "[Invierno] fps {0:0.0} k {1:0.0} copos {2} huellas {3} surco {4} vista {5:0}x{6:0} zoom {7:0.00}",
            AutoQuality.Rate, View.Thinning, Ambiences.Get<Snowfall>().Count, prints.Count, furrows.Count, view.Width, view.Height, View.Zoom));
    }

    static void Breathe(Walkers.Walker walker, Section air)
    {
        const float OF_PEOPLE = 150;
        var ahead = Turned(walker.Figure.RynAngle, (0, -1, 0));
        // Monsters differ in height, so their mouth is taken at 85 percent of the height of their
        // health bar.
        float mouth = walker.Figure.IsMonster ? 0.85f * HealthBars.TopOf(walker.Figure) : OF_PEOPLE;
        float size = air.Number("size", 1, 0, 4);
        // The same at every hour: darker by night, nobody would see it, and brighter by day it would shine.
        var color = (breath.Color * air.Number("light", 1, 0, 4)).WithAlpha(1);
        // Three puffs, 22, 28 and 34 units ahead, each larger than the one before.
        for (int i = 0; i < 3; i++)
        {
            Emit(breath with
            {
                Place = walker.Place + ahead * (22 + 6 * i) + (0, 0, mouth), Speed = ahead * 1.2f + Wind.Now * 0.3f + (0, 0, 0.6f),
                Scale = (0.25f + 0.08f * i) * size, Turn = Whole(360), Color = color,
            });
        }
    }
}
