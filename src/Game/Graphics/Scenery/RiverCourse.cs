/*
 * Works out a direction of flow for each water tile from its position alone, and answers from that
 * table which way the water runs at a place. The constructor fills the table first and then calls
 * FindFoam, which reads it through FlowIn to find the side on which the water leaves a bridge. A
 * zero direction stands for no current, both off the river and outside the map.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where the river around the first town flows, and which way: clockwise around its middle, and out in the north-east.</summary>
sealed class RiverCourse
{
    const int SIZE = MapLoader.SIZE, TILE = 100, REACH = 48, BRIDGE = 80;

    static readonly Vector2 middle = new(134, 128), mouth = new(168, 158);

    readonly Vector2[] flow = new Vector2[MapLoader.CELLS];

    public List<(int X, int Y)> Tiles { get; } = [];

    /// <summary>Behind bridges, where water swirls.</summary>
    public List<GamePoint> Foam { get; } = [];

    public RiverCourse(ReadOnlySpan<byte> ground, List<PlacedThing> things)
    {
        for (int i = 0; i < flow.Length; i++)
        {
            var (x, y) = (i % SIZE, i / SIZE);
            if (ground[i] != MapLoader.WaterIndex || FlowOf(x, y) is not { } way)
                continue;
            flow[i] = way;
            Tiles.Add((x, y));
        }
        FindFoam([.. things.Where(thing => thing.Type == BRIDGE).Select(thing => new Vector2(thing.Place.X, thing.Place.Y) / TILE)]);
    }

    /// <summary>A way of length 1, or nowhere off the river.</summary>
    public GamePoint At(GamePoint place)
    {
        var way = FlowIn(new Vector2(place.X, place.Y) / TILE);
        return new(way.X, way.Y, 0);
    }

    Vector2 FlowIn(Vector2 tile)
    {
        var (x, y) = ((int)MathF.Floor(tile.X), (int)MathF.Floor(tile.Y));
        // A negative index becomes huge as uint, so one comparison guards both ends.
        return (uint)x < SIZE && (uint)y < SIZE ? flow[x + SIZE * y] : default;
    }

    static Vector2? FlowOf(int x, int y)
    {
        var place = new Vector2(x, y);
        // Here all water heads for the mouth. The mouth itself gets zero, as a vector of no length
        // cannot be normalised.
        if (y >= 151 && x >= 163 && x + y >= 321)
            return place == mouth ? default(Vector2) : Vector2.Normalize(mouth - place);

        const float BEND = 10;
        var from = place - middle;
        float aside = MathF.Abs(from.X), ahead = MathF.Abs(from.Y);
        if (aside > REACH || ahead > REACH)
            return null;
        // The sides blend into each other at the corners: 30 to the right and 35 ahead give 0.25,
        // so the way is (0.75, -0.25) before it is normalised.
        float upright = Maths.Clamp01((aside - ahead) / BEND * 0.5f + 0.5f);
        return Vector2.Normalize(new((from.Y < 0 ? -1 : 1) * (1 - upright), (from.X < 0 ? 1 : -1) * upright));
    }

    /// <summary>Bridges that stand close together are one; a single one makes no foam.</summary>
    void FindFoam(List<Vector2> bridges)
    {
        const float CLOSE = 12, EDGE = 0.8f, BEHIND = 1.1f, STEP = 1.6f;
        // Each round takes away at least the first bridge, so the loop ends.
        while (bridges.Count > 0)
        {
            var first = bridges[0];
            var group = bridges.FindAll(one => Vector2.Distance(one, first) <= CLOSE);
            bridges.RemoveAll(group.Contains);
            if (group.Count < 2)
                continue;

            Vector2 least = group.Aggregate(Vector2.Min), most = group.Aggregate(Vector2.Max), size = most - least;
            bool isAcross = size.X >= size.Y;
            var way = FlowIn((least + most) / 2);
            if (way == default)
                way = isAcross ? -Vector2.UnitY : -Vector2.UnitX;
            // A row 6 long gets spots at 0.8, 2.4 and 4; the next, 5.6, would be past 5.2.
            for (float along = EDGE; along <= (isAcross ? size.X : size.Y) - EDGE; along += STEP)
            {
                var spot = isAcross
                    ? new Vector2(least.X + along, way.Y >= 0 ? most.Y + BEHIND : least.Y - BEHIND)
                    : new(way.X >= 0 ? most.X + BEHIND : least.X - BEHIND, least.Y + along);
                if (FlowIn(spot) != default)
                    Foam.Add(new(spot.X * TILE, spot.Y * TILE, 0));
            }
        }
    }
}
