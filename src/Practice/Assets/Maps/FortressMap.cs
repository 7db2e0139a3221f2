/*
 * Builds the fortress landscape and writes it to the assets under number 70. The rectangles in
 * halls decide most of it: IsInside lays gravel on them and blocks the tiles beyond, Walls puts
 * masonry wherever inside meets outside, and Outside lets hills and trees begin only at a
 * distance. Make shapes the ground first, then furnishes the yard, the court and the trials,
 * scatters the woods and ends with Write, which takes Paint for the pictures. Changing a hall
 * moves ground and walls with it, but the furniture stands at fixed places and must be moved by
 * hand.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>An empire's fortress: the yard where one arrives, a gate, the court of the keep, and the walled way of its trials.</summary>
static class FortressMap
{
    const int NUMBER = 70;

    // Its heights are kept in a picture that ends at 382.
    const float FLOOR = 160;

    /// <summary>The game lets fire rise from 79 and mist creep at 86.</summary>
    static readonly (string Model, int Type)[] numbers = [("Light01#fuego", 79), ("Light01#bruma", 86)];

    /// <summary>
    /// They run from south to north on the line x = 128, about which Yard and Court mirror their
    /// pairs with a side of -1 and 1.
    /// </summary>
    static readonly Vector2 yard = new(128, 34), gate = new(128, 51), court = new(128, 76), keep = new(128, 99);

    /// <summary>What lies within the walls, the first limit included and the last not. The game puts gates across the trials.</summary>
    static readonly (int Left, int Bottom, int Right, int Top)[] halls =
    [
        (112, 20, 144, 48), (125, 48, 131, 54), (108, 54, 148, 110),
        (148, 73, 240, 87), (226, 10, 240, 87), (147, 20, 161, 87), (147, 19, 222, 33),
    ];

    /// <summary>
    /// Middle lines of the paving, each a chain of points. They steer only where the slabs lie;
    /// what can be walked on follows from the halls.
    /// </summary>
    static readonly Vector2[][] roads =
    [
        [new(128, 21), yard, gate, court, keep], [court, new(233, 80), new(233, 12)], [new(154, 80), new(154, 26), new(220, 26)],
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);
        // Hills fade in between 5 and 19 tiles from the halls, so the floor and the foot of the
        // walls stay level at 160. At 12 tiles the factor is (12 - 5) / 14 = 0.5, and a hill of 40
        // adds 20. Valleys are cut off at -60, which keeps the ground from sinking below 100.
        map.Heights((x, y) => FLOOR + MathF.Max(Scatter.Hills(x, y, 220, seed), -60) * Math.Clamp((Outside(x, y) - 5) / 14, 0, 1));
        map.Ground((x, y) => IsInside(x, y) ? GroundArt.GRAVEL : GroundArt.GRASS);
        // The tile to the south-west must be inside too, so slabs begin one tile in from a west or
        // south limit: at x = 113 in a hall that starts at 112. Of the road and the round place in
        // the court, the stronger cover wins.
        map.Cover(GroundArt.SLABS, (x, y) => IsInside(x, y) && IsInside(x - 1, y - 1) ? MathF.Max(Scatter.Fade(ToRoad(x, y), 2, 3.4f), Scatter.Fade(Vector2.Distance(new(x, y), court), 8, 10)) : 0);
        map.Cover(GroundArt.MEADOW, (x, y) => Outside(x, y) > 3 ? Scatter.Patches(x, y, seed) : 0);
        // A low sun on warm stone.
        map.Light((x, y) => new Vector3(0.74f, 0.71f, 0.66f) * (0.84f + 0.3f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        map.Block((x, y) => !IsInside(x, y));

        Walls(map);
        Yard(map);
        Court(map);
        Trials(map);
        Woods(map, seed);
        map.Write(assets, NUMBER, seed, Paint, coarse: true);
    }

    /// <summary>
    /// Slabs and gravel get pictures of their own here. Other tiles take the shared picture, with
    /// red raised and blue lowered to suit the warm light.
    /// </summary>
    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.SLABS => Surfaces.Blocks(new(156, 156, 158), new(108, 106, 106), 7, 6, seed),
        GroundArt.GRAVEL => Surfaces.Cobbles(new(138, 132, 124), new(104, 98, 92), 20, seed),
        _ => GroundArt.Paint(tile, seed).Times((_, _) => new(1.16f, 0.94f, 0.72f, 1)),
    };

    /// <summary>
    /// The upper limits are excluded here, while Outside measures to the limit itself: tile (144,
    /// 30) is not inside, yet its distance is 0.
    /// </summary>
    static bool IsInside(int x, int y) => halls.Any(hall => x >= hall.Left && x < hall.Right && y >= hall.Bottom && y < hall.Top);

    /// <summary>How far a place is from all walls, 0 within them.</summary>
    static float Outside(float x, float y) => halls.Min(hall => Vector2.Distance(new(x, y), Vector2.Clamp(new(x, y), new(hall.Left, hall.Bottom), new(hall.Right, hall.Top))));

    static float ToRoad(float x, float y) => roads.Min(road => Scatter.ToPath(x, y, road));

    /// <summary>Along all that lies within. Between the eye and who is there they are low.</summary>
    static void Walls(Landscape map)
    {
        const int SIDE = MapFiles.SIDE;
        for (int line = 1; line < SIDE; line++)
        {
            for (int from = 0; from < SIDE; from++)
            {
                // The four rows are the south, north, west and east edges, each half a tile off
                // its line and facing inwards. The south edge gets the low model. Halls that touch
                // or overlap have no edge between them, so no wall parts them.
                Row(map, new(from, line - 0.5f), Vector2.UnitX, Run(from, at => IsInside(at, line) && !IsInside(at, line - 1)), Vector2.UnitY, "FortWall03", "FortWall03");
                Row(map, new(from, line + 0.5f), Vector2.UnitX, Run(from, at => !IsInside(at, line) && IsInside(at, line - 1)), -Vector2.UnitY, "FortWall01", "FortWall02");
                Row(map, new(line - 0.5f, from), Vector2.UnitY, Run(from, at => IsInside(line, at) && !IsInside(line - 1, at)), Vector2.UnitX, "FortWall01", "FortWall01");
                Row(map, new(line + 0.5f, from), Vector2.UnitY, Run(from, at => !IsInside(line, at) && IsInside(line - 1, at)), -Vector2.UnitX, "FortWall01", "FortWall01");
            }
        }
    }

    /// <summary>How long an edge is that begins there.</summary>
    static int Run(int from, Func<int, bool> isEdge)
    {
        // Only the first tile of an edge gives a length; later ones give 0, or the same stretch
        // would be built again from each of its tiles. The yard's south edge gives 32 at x = 112
        // and 0 at x = 113.
        if (!isEdge(from) || from > 0 && isEdge(from - 1))
            return 0;
        int length = 1;
        while (from + length < MapFiles.SIDE && isEdge(from + length))
            length++;
        return length;
    }

    /// <summary>
    /// A length of 0 places nothing. The turn is 180 for a wall that faces north, 0 for south, 90
    /// for east and -90 for west. A tower marks the start of a long row: the yard's north edge has
    /// two rows of 13, and the one from x = 131 gets none because it starts within 8 tiles of the
    /// gate.
    /// </summary>
    static void Row(Landscape map, Vector2 start, Vector2 way, int length, Vector2 inwards, string model, string other)
    {
        const float PIECE = 4;
        // A length of 14 needs 4 pieces, with middles at 2, 6, 10 and 12, the last drawn back from
        // 14. A length of 3 gets one piece, centred at 1.5.
        int pieces = (int)MathF.Ceiling(length / PIECE);
        for (int i = 0; i < pieces; i++)
        {
            // The last one lies over its neighbour rather than beyond the corner.
            var place = start + way * MathF.Min((i + 0.5f) * PIECE, MathF.Max(length - PIECE / 2, length / 2f));
            map.Place(i % 2 == 1 ? other : model, place.X, place.Y, MathF.Atan2(inwards.X, -inwards.Y) * 180 / MathF.PI);
        }
        // The gate has towers of its own.
        if (length > 12 && model == "FortWall01" && Vector2.Distance(start, gate) > 8)
            map.Place("FortTower01", start.X, start.Y, scale: 0.8f);
    }

    /// <summary>
    /// Bowl, flame and glow belong together. The flame is a model of its own, lifted to the top of
    /// the bowl, and burns through the type that Make gives it.
    /// </summary>
    static void Fire(Landscape map, Vector2 place)
    {
        map.Build("Brazier01", place, yard, 0.8f, 0.8f);
        map.Place("Light01#fuego", place.X, place.Y, scale: 0.6f, lift: 88);
        map.Glow(place.X, place.Y, 5, new(0.3f, 0.14f, 0.02f));
    }

    /// <summary>Soldiers camp before the gate.</summary>
    static void Yard(Landscape map)
    {
        map.Place("FortGate01", gate.X, gate.Y - 1);
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i < 3; i++)
                map.Build("FortBanner01", new(yard.X + side * 5.6f, 25 + i * 8.5f), new(yard.X + side * 4.4f, 0), 0.7f, 0.7f);
            Fire(map, new(yard.X + side * 4.6f, 37));
            // Closer together than the pair before, these flank the passage, which is 6 tiles
            // wide: they stand 3.4 from its middle line.
            Fire(map, new(yard.X + side * 3.4f, 46));
            map.Build("StoneStatue01", new(yard.X + side * 8.4f, 45), yard, 1.8f, 1.8f, 1.35f);
            map.Build("Tent02", new(yard.X + side * 10.5f, 36), yard, 3.4f, 3.4f, 0.85f);
            map.Build("Tent02", new(yard.X + side * 11.5f, 29.5f), yard, 3.4f, 3.4f, 0.75f);
            map.Build("Ballista01", new(yard.X + side * 13, 43), new(yard.X + side * 13, 60), 2, 3);
        }
        map.Build("HouseEtc02", new(119.5f, 32), yard, 1.4f, 1.4f);
        map.Build("TreasureDrum01", new(136.8f, 32.6f), yard, 0.8f, 0.8f);
        map.Build("Carriage01", new(135.8f, 25), new(137, 10), 1.4f, 2.4f);
    }

    static void Court(Landscape map)
    {
        map.Build("FortKeep01", keep + new Vector2(0, 1.6f), court, 10, 10);
        map.Build("Waterspout01", court, yard, 3.4f, 3.4f);
        for (int i = 0; i < 8; i++)
        {
            // Half a step of offset puts the first at 22.5 degrees and leaves the four main
            // directions free, so the road to the keep passes between two of them.
            float angle = (i + 0.5f) * MathF.Tau / 8;
            var place = court + 8.6f * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            if (i % 2 == 0)
                Fire(map, place);
            else
                map.Build("FortBanner01", place, new(place.X, 0), 0.7f, 0.7f);
        }
        foreach (int side in (int[])[-1, 1])
        {
            map.Build("House02", new(court.X + side * 14.5f, 92), court, 6, 5, 0.9f);
            map.Build("StoneStatue01", new(court.X + side * 6.6f, 88), court - new Vector2(0, 30), 1.8f, 1.8f, 1.3f);
        }
        map.Build("Carriage01", new(113, 70), court, 1.4f, 2.4f);
        map.Build("Straw02", new(112, 75), court, 2, 2);
        map.Build("Ballista01", new(143, 67), new(143, 90), 2, 3);
    }

    static void Trials(Landscape map)
    {
        // Each fire stands 3 tiles from a limit of its hall, which leaves the middle of the way
        // clear.
        foreach (var (x, y) in new[] { (165f, 76f), (190, 84), (206, 76), (229, 84), (229, 66), (237, 44), (229, 34), (237, 18), (150, 60), (158, 40), (175, 30), (205, 22) })
            Fire(map, new(x, y));
        foreach (var (x, y) in new[] { (172f, 85f), (200, 85), (222, 85), (150, 30), (186, 31), (214, 31) })
            map.Build("FortBanner01", new(x, y), new(x, 0), 0.7f, 0.7f);
        foreach (var (x, y) in new[] { (186f, 78f), (233, 50), (154, 46), (180, 24) })
            map.Place("Light01#bruma", x, y, lift: 10);
    }

    /// <summary>
    /// A tree must be clear of the walls itself and also 6 tiles further north. South of the yard,
    /// which starts at y = 20, that allows trees only below y = 11.
    /// </summary>
    static void Woods(Landscape map, int seed)
    {
        for (float y = 6; y < 136; y += 4.6f)
        {
            for (float x = 88; x < 252; x += 4.6f)
            {
                // The number comes from the grid point, not from a counter, so a tree that is left
                // out does not change the draws of those after it. Each argument of At is a
                // separate draw.
                int i = (int)(x * 31 + y * 7);
                float At(int what) => Noise.Random(i, what, seed);
                var place = new Vector2(x, y) + 4 * new Vector2(At(0), At(1));
                // From the south they would hide who is within the walls.
                if (At(2) < 0.6f && Outside(place.X, place.Y) > 3.4f && Outside(place.X, place.Y + 6) > 3)
                    map.Place((i % 5) switch { 0 => "Stone04", 1 or 2 => "Tree12", _ => "Tree04" }, place.X, place.Y, At(4) * 360, 0.9f + 0.4f * At(5), 2);
            }
        }
    }
}
