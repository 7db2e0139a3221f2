/*
 * Builds the drowned city and writes it, with its water pictures, to the assets under number 25.
 * The ground is one flat level; terraces and ways say where the city stands on it. Make places a
 * model for each terrace, Pave joins them with road pieces, and Landing and Places furnish them.
 * ToWay and Shore measure from the same two lists, and so decide what is blocked, where a ring of
 * columns leaves a gap and where Drowned may scatter ruins.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// A drowned city. The game draws water in place of the ground, so all that one stands on is a model: round terraces, and the roads
/// between them.
/// </summary>
static class KalimaMap
{
    /// <summary>
    /// The folder of the water pictures in Make carries the same number and must change with it.
    /// </summary>
    const int NUMBER = 25;

    /// <summary>The waves rise to 390.</summary>
    const float FLOOR = 405, SEA = -50;

    /// <summary>The game lets 12 shine, and blue fire rise from 36.</summary>
    static readonly (string Model, int Type)[] numbers = [("DrownedLamp01", 12), ("Light01#azul", 36)];

    /// <summary>Where one arrives; the hand; the ring of columns; the court of the king; the temple. With their radius.</summary>
    static readonly (Vector2 Middle, float Radius)[] terraces =
    [
        (new(128, 35), 10), (new(116, 62), 7), (new(121, 112), 9), (new(142, 96), 11), (new(128, 140), 12), (new(152, 62), 6),
    ];

    /// <summary>
    /// Indices into terraces. Landing and Places also pick terraces by index, so a new one belongs
    /// at the end of that list.
    /// </summary>
    static readonly (int From, int To)[] ways = [(0, 1), (0, 5), (5, 3), (1, 3), (1, 2), (3, 2), (2, 4)];

    /// <summary>
    /// Stands in open water, about 7 tiles from each of the two roads that leave the first terrace.
    /// </summary>
    static readonly Vector2 hand = new(130, 48);

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);
        // Level everywhere, also under the water, since models are lifted from this height. SEA
        // thus means 405 - 50 = 355, which is 35 below the highest waves.
        map.Heights((_, _) => FLOOR);
        map.Light((x, y) => new Vector3(0.56f, 0.63f, 0.7f) * (0.86f + 0.28f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        // Measured at the middle of a tile. One can walk up to 1.7 from the middle of a road, or
        // on a terrace up to 0.7 short of its rim: 6.3 from the middle where the radius is 7.
        map.Block((x, y) => ToWay(x + 0.5f, y + 0.5f) > 1.7f && Shore(x + 0.5f, y + 0.5f) > -0.7f);
        map.Safe(119, 26, 137, 44);

        // The scale takes the model's radius as 10, so a terrace of radius 7 is placed at 0.7.
        foreach (var (middle, radius) in terraces)
            map.Place("DrownedTerrace01", middle.X, middle.Y, middle.X * 7, radius / 10);
        foreach (var (from, to) in ways)
            Pave(map, terraces[from], terraces[to]);
        Landing(map);
        Places(map);
        Drowned(map, seed);
        map.Write(assets, NUMBER, seed);

        // One picture serves twice: slightly transparent, and darkened to 40 percent.
        var water = Surfaces.Water(new(34, 74, 84), new(150, 206, 204), seed);
        assets.Write("Object25/water1.tga", Tga.WithAlpha(water.Times((_, _) => new(1, 1, 1, 0.9f))));
        assets.Write("Object25/water2.jpg", water.Times((_, _) => new(0.4f, 0.4f, 0.4f, 1)).Jpeg());
    }

    /// <summary>How far a place is from the middle of the nearest road.</summary>
    static float ToWay(float x, float y) => ways.Min(way => Scatter.ToPath(x, y, [terraces[way.From].Middle, terraces[way.To].Middle]));

    /// <summary>How far it is out in the water; below 0 on a terrace.</summary>
    static float Shore(float x, float y) => terraces.Min(terrace => Vector2.Distance(new(x, y), terrace.Middle) - terrace.Radius);

    /// <summary>
    /// The two middles must differ, or the direction cannot be normalized.
    /// </summary>
    static void Pave(Landscape map, (Vector2 Middle, float Radius) from, (Vector2 Middle, float Radius) to)
    {
        const float LONG = 4.2f;
        var way = Vector2.Normalize(to.Middle - from.Middle);
        // Both ends reach half a tile into their terrace, so that no gap shows at the rim.
        Vector2 start = from.Middle + way * (from.Radius - 0.5f), end = to.Middle - way * (to.Radius - 0.5f);
        // Rounding up makes the pieces overlap instead of leaving gaps. From terrace 0 to 5 there
        // are 21.1 tiles to cover, which gives 6 pieces, 3.5 apart.
        int pieces = (int)MathF.Ceiling(Vector2.Distance(start, end) / LONG);
        for (int i = 0; i < pieces; i++)
        {
            var place = Vector2.Lerp(start, end, (i + 0.5f) / pieces);
            // Where pieces overlap, one lies a little lower.
            map.Place(i % 3 == 1 ? "DrownedRoad02" : "DrownedRoad01", place.X, place.Y, MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI, lift: -3 - i % 2 * 2);
            // A lamp stands beside the second of every three pieces, to the left as seen from the
            // way's first terrace. At 2.2 from the middle it is outside the strip kept open for
            // walking.
            if (i % 3 == 1)
                Lamp(map, place + new Vector2(-way.Y, way.X) * 2.2f);
        }
    }

    static void Lamp(Landscape map, Vector2 place)
    {
        map.Place("DrownedLamp01", place.X, place.Y);
        map.Glow(place.X, place.Y, 4, new(0.05f, 0.1f, 0.2f));
    }

    static void Fire(Landscape map, Vector2 place)
    {
        map.Build("FireBowl01", place, place - Vector2.UnitY, 0.8f, 0.8f);
        map.Place("Light01#azul", place.X, place.Y, lift: 76);
        map.Glow(place.X, place.Y, 6, new(0.06f, 0.16f, 0.3f));
    }

    /// <summary>Whoever comes here comes by boat.</summary>
    static void Landing(Landscape map)
    {
        var (middle, radius) = terraces[0];
        // The barges lie just beyond the rim to the west and east, lowered to SEA because they
        // float and do not stand on the floor.
        map.Place("Barge01", middle.X - radius - 1.6f, middle.Y + 1, 12, lift: SEA);
        map.Place("Barge01", middle.X + radius + 1.7f, middle.Y - 4, 186, lift: SEA);
        Fire(map, middle + new Vector2(-3.4f, 4));
        Fire(map, middle + new Vector2(3.4f, 4));
        map.Build("Tent02", middle + new Vector2(-6, 1.4f), middle, 3, 3, 0.7f);
        map.Build("TreasureDrum01", middle + new Vector2(-7.4f, -1.6f), middle, 0.8f, 0.8f);
        map.Build("TreasureDrum01", middle + new Vector2(-6.8f, -2.5f), middle, 0.8f, 0.8f);
        map.Build("HouseEtc02", middle + new Vector2(7, -1), middle, 1.4f, 1.4f);
        map.Build("Furniture03", middle + new Vector2(4.6f, 0.4f), middle, 1.2f, 0.5f);
    }

    static void Places(Landscape map)
    {
        map.Place("DrownedHand01", hand.X, hand.Y, 8, 0.66f, lift: SEA);
        map.Place("Light01#azul", hand.X + 0.1f, hand.Y - 0.8f, scale: 1.6f, lift: 210);
        map.Glow(hand.X, hand.Y, 9, new(0.05f, 0.13f, 0.24f));

        Ring(map, terraces[2], 11, "DrownedColumn01", "DrownedColumn02");
        Fire(map, terraces[2].Middle);
        Ring(map, terraces[3], 8, "Menhir01", "DrownedColumn02");
        foreach (int side in (int[])[-1, 1])
            Fire(map, terraces[3].Middle + new Vector2(side * 5, 4));
        Ring(map, terraces[5], 5, "DrownedColumn02", "DrownedColumn01");

        var court = terraces[4].Middle;
        // Fixed by hand over the road from terrace 2 to 4, which passes x = 123.5 at this height
        // of the map. If either terrace moves, the arch must follow.
        map.Place("DrownedArch01", 122.6f, 122, 14);
        map.Place("DrownedTemple01", court.X, court.Y + 13);
        // Applies across the whole width of the map, from y = 144 on, and so closes the northern
        // part of this terrace before the temple.
        map.Block((x, y) => y > court.Y + 3.6f);
        foreach (int side in (int[])[-1, 1])
        {
            Fire(map, court + new Vector2(side * 3.6f, 1.6f));
            map.Build("StoneStatue01", court + new Vector2(side * 7, 2), court - new Vector2(0, 9), 1.6f, 1.6f, 1.3f);
        }
    }

    /// <summary>Around a terrace, but not in the way of whoever comes and goes.</summary>
    static void Ring(Landscape map, (Vector2 Middle, float Radius) terrace, int count, string model, string broken)
    {
        // Columns stand 1.4 inside the rim. One that falls within 2.4 of a road's middle is left
        // out and the others keep their places, so gaps open where roads arrive.
        for (int i = 0; i < count; i++)
        {
            float angle = (i + 0.3f) * MathF.Tau / count;
            var place = terrace.Middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (terrace.Radius - 1.4f);
            if (ToWay(place.X, place.Y) > 2.4f)
                map.Build(i % 3 == 1 ? broken : model, place, terrace.Middle, 0.9f, 0.9f);
        }
    }

    /// <summary>Roofs, columns and trees that stand in the water.</summary>
    static void Drowned(Landscape map, int seed)
    {
        float Free(float x, float y)
        {
            // Things must keep 4.4 from the middle of a road and 2.4 from a rim. The result is 0
            // or 1 and multiplies the share in Strew, so 0 rules a place out.
            float near = MathF.Min(ToWay(x, y) - 2, Shore(x, y));
            // From the south they would hide the road.
            return near < 2.4f || ToWay(x, y + 4) < 3 || Vector2.Distance(new(x, y), hand) < 8 || y > 142 && MathF.Abs(x - 128) < 14 ? 0 : 1;
        }
        // Throws once per square of a grid with sides of every, and shifts the place within that
        // square. A model named twice is drawn twice as often.
        void Strew(float every, float share, int from, float lift, float scale, params string[] models)
        {
            for (float y = 12; y < 178; y += every)
            {
                for (float x = 78; x < 194; x += every)
                {
                    int i = (int)(x * 31 + y * 7);
                    float At(int what) => Noise.Random(i, what, from);
                    var place = new Vector2(x, y) + every * new Vector2(At(0), At(1));
                    if (At(2) < share * Free(place.X, place.Y))
                        map.Place(models[(int)(At(3) * models.Length)], place.X, place.Y, At(4) * 360, scale * (0.8f + 0.4f * At(5)), lift: lift);
                }
            }
        }
        // The deeper the lift, the less shows above the water: the last row sinks its houses 290
        // below the floor, leaving only high parts to rise out. Each call needs its own seed,
        // because the grids share their first point, (78, 12), and would draw the same numbers
        // there.
        Strew(7, 0.5f, seed, SEA - 10, 1, "Mangrove01", "Mangrove02");
        Strew(9, 0.5f, seed + 1, SEA - 90, 1.2f, "DrownedColumn01", "DrownedColumn01", "DrownedColumn02", "Stone05");
        Strew(17, 0.5f, seed + 2, SEA - 240, 1.1f, "House02", "StoneWall02", "DrownedArch01");
    }
}
