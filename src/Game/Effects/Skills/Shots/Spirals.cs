/*
 * Draws burning trails that wind over a ball around the spot where the caster stood. Spirals
 * starts one Spiral per kind and is done; each Spiral then owns a Trail, which Begin shows and End
 * releases. Tick counts down by Left: it waits, pushes ever more points, then eats the trail from
 * its tail while the colour darkens.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Burning spirals around the caster; there are five kinds.</summary>
sealed class Spirals(Cast cast, params int[] kinds) : Effect
{
    public override bool Begin()
    {
        var centre = cast.Caster.Place;
        foreach (int kind in kinds)
            Show(new Spiral(centre, cast.Heading, kind));
        Sound(687, centre);
        return false;
    }
}

/// <summary>One of them: its head runs faster and faster over a ball around the centre.</summary>
sealed class Spiral(GamePoint caster, float heading, int kind) : Effect(24 - kind)
{
    /// <summary>
    /// The kind sets height, starting side and winding, and also shortens the life: kind 0 has 24
    /// ticks and waits until Left is 19, kind 4 has 20 and starts almost at once.
    /// </summary>
    const float RADIUS = 200;
    const int MOST = 15, DRAWS_FROM = 19, FADES_FROM = 8;

    static readonly Particle flame = new(Sheets.Flame, 1);

    readonly Trail trail = new(Sheets.Flare, width: 40, Color.White, MOST);
    readonly GamePoint centre = caster + (0, 0, kind switch { 0 or 2 => 200, 1 or 3 => 10, _ => 100 });
    Angles way = heading + kind switch { 0 or 1 => 90, 2 or 3 => -90, _ => 180 };
    Color color = Color.White;
    GamePoint place = caster;
    float turn = 5;
    int points = 1;

    public override bool Begin() => Show(trail) is not null;

    public override void Tick()
    {
        if (Left > DRAWS_FROM)
            return;
        if (Left < FADES_FROM)
            trail.DropOldest();
        else
            Extend(points);
        if (Left < FADES_FROM + 2)
            trail.Color = color = (color * 0.8333333f).WithAlpha(1);
        Emit(flame with { Place = place, Scale = (20 - Left) / 25f + 1.2f, Turn = Whole(360), Color = color });
    }

    public override void End() => trail.Release();

    void Extend(int count)
    {
        // The first point is pushed even into a full trail, so the head keeps moving; further ones
        // only while it holds fewer than 14.
        for (int i = 0; i < count && (i == 0 || trail.Count < MOST - 1); i++)
        {
            // From 5 the turn grows to 6.5, 8 and so on, and stays at 15 from the seventh point.
            turn = MathF.Min(turn + 1.5f, 15);
            way += (kind switch { 0 or 2 => 3, 1 or 3 => -3, _ => 0 }, 0, kind is 2 or 3 ? turn : -turn);
            place = centre + Turned(way, (0, -RADIUS, 0));
            trail.Push(place);
        }
        points += 4;
    }
}
