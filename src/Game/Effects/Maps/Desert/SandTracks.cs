using Orvane.Engine;

namespace Orvane;

/// <summary>Whoever walks over the sand leaves prints, which the wind soon fills.</summary>
sealed class SandTracks : Ambience
{
    const float STRIDE = 55, LENGTH = 13, WIDTH = 6;
    const float NEAR = 1800;
    const int MOST = 240;

    readonly Walkers walkers = new(STRIDE);
    readonly Prints prints = new(Sheets.LightDark);

    public int Count => prints.Count;

    protected override Section Wish => Desert.Wish("tracks");

    protected override void Enter() => DesertSand.Load();

    protected override void Leave()
    {
        walkers.Clear();
        prints.Clear();
    }

    public override void Tick()
    {
        // Their life is a share: a storm wipes them sooner.
        float calm = MathF.Max(Settings.Number("life", 14), 1), inStorm = MathF.Min(MathF.Max(Settings.Number("stormLife", 4), 0.5f), calm);
        prints.Age(Effects.TICK_SECONDS / Maths.Lerp(calm, inStorm, PassingStorm.Strength));

        walkers.Tick();
        int most = Settings.Count("max", 120, MOST);
        float size = Settings.Number("size", 1.8f);
        foreach (var walker in walkers.All)
        {
            // Those of monsters far away would use up the prints that there may be.
            if (walker.HasStepped && (walker.Figure.IsHero || walker.Place.Distance(View.Focus) <= NEAR) && DesertSand.At(walker.Foot))
                prints.Add(walker.Foot, walker.Way, LENGTH * size, WIDTH * size, 1, most);
        }
    }

    public override void Draw() => prints.Draw(new Color(1, 0.95f, 0.85f) * Settings.Number("alpha", 0.7f), fadesBelow: 0.4f);
}
