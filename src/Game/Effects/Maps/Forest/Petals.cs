/*
 * Drops glowing petals from placed objects of two types. Enter gathers those objects once, and
 * Leave forgets them. Tick reads the settings and rolls once for each blossom near enough to
 * View.Focus.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Glowing petals that drift down from what blossoms.</summary>
sealed class Petals : Ambience
{
    const int BLUE = 30, RED = 71;

    static readonly Particle petal = new(Sheets.Light, 90) { Fades = true };

    readonly List<PlacedThing> blossoms = [];

    protected override Section Wish => Section.On("forest", "petals");

    protected override void Enter() => blossoms.AddRange(PlacedThing.All.Where(thing => thing.Type is BLUE or RED));

    protected override void Leave() => blossoms.Clear();

    public override void Tick()
    {
        float rate = Settings.Number("rate", 0.05f), fall = Settings.Number("fall", 0.6f), brightness = Settings.Number("brightness", 1.3f);
        // A size of 7 gives a scale of 7/64, about 0.11.
        var one = petal with { Life = Settings.Number("life", 90), Scale = Settings.Number("size", 7) / 64 };
        Color blue = Settings.Color("colorBlue", new(0.48f, 0.61f, 1)), red = Settings.Color("colorRed", new(1, 0.42f, 0.42f));
        foreach (var blossom in blossoms)
        {
            if (blossom.Place.Along(View.Focus) > View.Far || !Chance(rate))
                continue;
            // Speed on z is negative, so petals sink: a fall of 0.6 gives between -0.3 and -0.72.
            // Brightness scales the colour, but alpha ends at 1.
            Emit(one with
            {
                Holder = blossom,
                Place = blossom.Place + (Real(-40, 40), Real(-40, 40), Real(40, 110)), Speed = (Real(-0.6f, 0.6f), Real(-0.6f, 0.6f), -fall * Real(0.5f, 1.2f)),
                Turn = Whole(360), Spins = Real(-3, 3), Color = ((blossom.Type == BLUE ? blue : red) * brightness).WithAlpha(1),
            });
        }
    }
}
