using Orvane.Engine;

namespace Orvane;

/// <summary>A light that wanders around somebody for a minute and draws a trail. Several with numbers in a row weave around each other.</summary>
sealed class OrbitTrail(Anchor on, Sheet sheet, Color color, int most, int number) : Effect(life: 1500)
{
    const float WIDTH = 20;

    /// <summary>So long it goes on circling where somebody was.</summary>
    const int TICKS_ALONE = 100;

    readonly List<GamePoint> points = new(most + 1);
    GamePoint centre = on.Place;

    public Anchor On => on;
    public Color Color => color;

    protected internal override bool OutlivesMaps => on.Thing.Alive();

    public override void Tick()
    {
        if (!on.Thing.Alive() && Age > TICKS_ALONE)
        {
            Stop();
            return;
        }
        var now = on.Thing.Alive() ? on.Place : centre;
        for (int i = 0; i < points.Count; i++)
            points[i] += now - centre;
        centre = now;

        int time = (int)(Clock.Game * 25);
        var way = Wander(unchecked(number * 53731 + (number % 2 == 0 ? -time : time)));
        points.Insert(0, centre + (way.X * 80, way.Y * 80, way.Z * 120 + 120));
        if (points.Count > most)
            points.RemoveAt(most);
    }

    public override void Draw() => sheet.Ribbon(points, WIDTH, color, fades: true);

    /// <summary>A way of length 1 that turns smoothly while the number grows, and hardly ever repeats itself.</summary>
    public static GamePoint Wander(double number)
    {
        // The numbers are large: as floats they would rest and jump.
        var (sineA, cosineA) = Math.SinCos((number + 55555) * 0.048);
        var (sineB, cosineB) = Math.SinCos(number * 0.0613);
        var (sineC, cosineC) = Math.SinCos((number + 11111) * 0.1113);
        return new((float)(cosineC * sineB * sineA - sineC * cosineA), (float)(cosineC * cosineA + sineC * sineB * sineA), (float)(cosineB * sineA));
    }
}
