namespace Orvane;

/// <summary>Bubbles that rise from the things on the bottom of the sea near the hero.</summary>
sealed class SeaBubbles : Ambience
{
    const int MOST = 500, MOST_SOURCES = 6;

    int[] types = [];
    float due;

    protected override Section Wish => SunkenLand.Part("bubbles");

    protected override void Enter() => types = Settings.Numbers("types");

    public override void Tick()
    {
        if (PlacedThing.All.Count == 0 || Bubbles.Count >= Settings.Count("max", 120, MOST))
            return;
        float radius = Settings.Number("radius", 1400), size = Settings.Number("scale", 1);
        due = MathF.Min(due + Settings.Number("rate", 1.5f) * View.Thinning, MOST_SOURCES);
        for (; due >= 1; due--)
        {
            // A far one counts as well, and so does one without bubbles: lonely places have few.
            var source = PlacedThing.All[Whole(PlacedThing.All.Count)];
            if (types.Length > 0 && !types.Contains(source.Type) || source.Place.Along(View.Focus) > radius)
                continue;
            for (int i = Whole(1, 4); i > 0; i--)
                Bubbles.Let(source.Place + (Real(-25, 25), Real(-25, 25), 30 * (i - 1) + Real(10, 60)), size);
        }
    }
}
