/*
 * Lays out a wooded valley from a few fixed points and lines, and writes it as one map. Rim,
 * ToWater, ToPond and ToRoad measure how far a spot lies from cliff, water and road. Heights,
 * textures, light, blocked tiles and planting all ask these same functions, so they move together
 * when a point is changed. Make hands the Landscape its rules first, then sets camp, brook,
 * circle, grove and wild growth, and writes last. The seed changes noise and scattering, not the
 * layout.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>An old wood in a valley between cliffs: a brook falls into it, runs under the road and ends in a pond.</summary>
static class WoodMap
{
    const int NUMBER = 34;

    /// <summary>
    /// Terrain heights. The bed of the water lies 200 - 140 = 60 below the floor, and CLIFF counts
    /// from the floor, so the heights stand around 630.
    /// </summary>
    const float FLOOR = 200, WATER = 140, CLIFF = 430;

    /// <summary>The game knows trees for its fog by their numbers, and what falls, glows and drifts here.</summary>
    static readonly (string Model, int Number)[] numbers =
    [
        ("Tree01", 0), ("Tree02", 1), ("Tree03", 2), ("BareTree01", 3), ("Tree13", 4), ("Tree07", 5), ("Tree08", 6), ("GreatTree01", 7), ("Tree10", 8),
        ("Waterfall01", 25), ("Blossom01", 30), ("Blossom02", 71), ("Crystal01", 75),
        ("Light01#cae", 56), ("Light01#rocía", 57), ("Light01#gotea", 58), ("Light01#azul", 59), ("Light01#blanca", 62), ("Light01#fuego", 67),
    ];

    /// <summary>
    /// Measured in tiles. The fall lies at 126 + 37 = 163, just where the valley ends on that side,
    /// so it has to move along with middle and radii.
    /// </summary>
    static readonly Vector2 middle = new(126, 84), radii = new(37, 53), camp = new(128, 48), fall = new(163, 84), pond = new(92, 62), stones = new(106, 90), great = new(130, 108);

    /// <summary>
    /// The side roads start at points of the first one: (136, 72), (122, 94) and its end (124,
    /// 102). Move such a point in both places, or the roads come apart.
    /// </summary>
    static readonly Vector2[][] roads =
    [
        [camp, new(125, 55), new(130, 63), new(136, 72), new(132, 84), new(122, 94), new(124, 102)],
        [new(136, 72), new(146, 70), new(152, 74), new(154, 79)],
        [new(122, 94), new(114, 92), stones],
        [new(124, 102), new(138, 116), new(130, 128)],
    ];

    /// <summary>
    /// In the order of its flow. Two points on either side of the fall carry it into the rock, and
    /// it ends in the middle of the pond.
    /// </summary>
    static readonly Vector2[] brook = [fall + new Vector2(4, 2), fall - new Vector2(4, 2), new(150, 84), new(142, 78), new(133, 76), new(124, 72), new(114, 74), new(104, 68), pond];

    public static void Make(AssetFolder assets, int seed)
    {
        seed += 3300;
        var map = new Landscape();
        foreach (var (model, number) in numbers)
            map.Number(model, number);
        map.Heights((x, y) => Height(x, y, seed));
        // Half a tile is added to measure from the middle of the tile. The limit on the rim keeps
        // water tiles from climbing the cliff.
        map.Ground((x, y) => Rim(x, y) < 0.2f && ToWater(x + 0.5f, y + 0.5f) < 2.3f ? GroundArt.WATER : GroundArt.GRASS);
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((ToWater(x, y) - 4) / 2, 0, 1) * (Rim(x, y) > 0 ? 0 : 1));
        map.Cover(GroundArt.EARTH, (x, y) => Scatter.Fade(ToRoad(x, y) + Ragged(x, y), 0.8f, 2.2f));
        // Wet pebbles between water and grass. They hide where the tiles of the water end, 1.6 to 3 tiles from its middle.
        map.Cover(GroundArt.PEBBLES, (x, y) => MathF.Min(Math.Clamp((ToWater(x, y) - 0.5f) / 1.1f, 0, 1), Scatter.Fade(ToWater(x, y) + Ragged(x, y), 3.6f, 4.8f)));
        map.Cover(GroundArt.CLIFF, Wall);
        map.Light((x, y) => Shade(x, y, seed));
        // Only the deep middle is closed, 1.3 tiles from the line, though water is painted up to
        // 2.3. Brook opens the tiles under the bridge again afterwards.
        map.Block((x, y) => Rim(x, y) > 0.02f || ToWater(x, y) < 1.3f);
        // Reaches 11 tiles to either side of the camp in x and 9 in y. These are plain numbers and
        // do not follow if camp is moved.
        map.Safe(117, 39, 139, 57);

        Camp(map);
        Brook(map, seed);
        Circle(map);
        Grove(map, seed);
        Wild(map, seed);
        map.Write(assets, NUMBER, seed, (tile, from) => GroundArt.Paint(tile, from).Times((_, _) => tile == GroundArt.WATER ? new(0.62f, 0.8f, 0.78f, 1) : tile is GroundArt.GRASS or GroundArt.MEADOW ? new(0.66f, 0.78f, 1.06f, 1) : new(0.78f, 0.78f, 0.84f, 1)));
        assets.Write($"World{NUMBER}/leaf01.tga", Tga.WithAlpha(Picture.Paint(16, 16, Leaf)));
    }

    /// <summary>
    /// The leaf lies along the diagonal from corner (0, 0) to (1, 1). Its half width is a sine, 0
    /// at both tips and 0.42 in the middle, and outside it alpha is 0.
    /// </summary>
    static Vector4 Leaf(float u, float v)
    {
        float along = (u + v) / 2, across = MathF.Abs(u - v), wide = 0.42f * MathF.Sin(along * MathF.PI);
        return new(0.5f + 0.3f * along, 0.56f, 0.2f, across < wide ? 1 : 0);
    }

    static float Height(float x, float y, int seed)
    {
        // Hills shrink to a quarter beside a road and vanish within 6 tiles of the camp, growing
        // back to full height at 14.
        float hills = Scatter.Hills(x, y, 70, seed) * Math.Clamp(ToRoad(x, y) / 8, 0.25f, 1) * Math.Clamp((Vector2.Distance(new(x, y), camp) - 6) / 8, 0, 1);
        float bank = Scatter.Fade(ToWater(x, y), 1.2f, 5), rim = Rim(x, y);
        // The cubic makes the bank level out at top and bottom: a bank of 0.25 counts as 0.16 and
        // takes about 9 of the 60 units, one of 0.5 takes half.
        float inside = float.Lerp(FLOOR + hills, WATER, bank * bank * (3 - 2 * bank));
        // The rim is blended in last, so the cliff wins over hills and banks alike.
        return float.Lerp(inside, FLOOR + CLIFF + 3 * Scatter.Hills(x, y, 70, seed + 8), rim * rim * (3 - 2 * rim));
    }

    static float Rim(float x, float y) => Scatter.Beyond(x, y, middle, radii, straight: fall);

    /// <summary>Bare rock between the valley and the heights. The pebbles around the pond reach its foot: below a thin edge of rock the water would end in straight lines.</summary>
    static float Wall(int x, int y) => Rim(x, y) <= 0.5f && ToPond(x, y) is > 0.6f and < 5.2f ? 0 : Scatter.Beyond(x, y, middle, radii, straight: fall, 0.97f, 1.01f) * (1 - Scatter.Beyond(x, y, middle, radii, straight: fall, 1.06f, 1.12f));

    static float ToRoad(float x, float y) => roads.Min(road => Scatter.ToPath(x, y, road));

    /// <summary>From the middle of the brook; the pond is wider.</summary>
    static float ToWater(float x, float y) => Rim(x, y) > 0.5f ? 99 : MathF.Min(Scatter.ToPath(x, y, brook), MathF.Min(ToPond(x, y), Vector2.Distance(new(x, y), fall - new Vector2(6, 1)) - 2.6f));

    /// <summary>
    /// Counted from a shore 6 tiles around the middle, and negative inside: -6 at the centre. Every
    /// "nearer than" test on the water therefore covers the whole pond.
    /// </summary>
    static float ToPond(float x, float y) => Vector2.Distance(new(x, y), pond) - 6;

    /// <summary>
    /// Frays the edges of earth and pebbles by about half a tile. It takes no seed, so both covers
    /// shift alike at the same spot.
    /// </summary>
    static float Ragged(float x, float y) => 1.2f * (Noise.Smooth(x / 256, y / 256, 90, 4) - 0.5f);

    /// <summary>Dim under the trees, with flecks of sun; brighter where one lives.</summary>
    static Vector3 Shade(float x, float y, int seed)
    {
        // Squaring keeps middling noise dim, so that only peaks stand out: 0.5 ends as 0.43 below,
        // while about 0.77 and more gives full light.
        float flecks = MathF.Pow(Noise.Clouds(x / 256, y / 256, 64, seed + 5, 2), 2);
        // The largest value counts, not the sum, so places that overlap do not grow too bright.
        // Water alone reaches 0.7.
        float open = MathF.Max(Scatter.Fade(Vector2.Distance(new(x, y), camp), 5, 15), MathF.Max(Scatter.Fade(Vector2.Distance(new(x, y), stones), 4, 10), Scatter.Fade(ToWater(x, y), 2, 8) * 0.7f));
        return Vector3.Lerp(new(0.38f, 0.52f, 0.54f), new(0.66f, 0.76f, 0.76f), MathF.Max(open, MathF.Min(flecks * 1.7f, 1)));
    }

    static void Camp(Landscape map)
    {
        var fire = camp + new Vector2(-1.5f, 1.5f);
        map.Build("Bonfire01", fire, camp, 1.2f, 1.2f);
        map.Place("Light01#fuego", fire.X, fire.Y, lift: 20);
        map.Glow(fire.X, fire.Y, 6, new(0.34f, 0.18f, 0.03f));
        map.Build("Tent03", camp + new Vector2(-7, 3), fire, 3.4f, 3.4f, 0.85f);
        map.Build("Tent03", camp + new Vector2(5.5f, 5), fire, 3.4f, 3.4f, 0.8f);
        map.Build("Carriage01", camp + new Vector2(6, -3.5f), fire, 1.4f, 2.4f);
        map.Build("Log01", fire + new Vector2(0.2f, -2.6f), fire, 3, 0.8f, 0.7f);
        map.Build("TreasureDrum01", camp + new Vector2(-4.5f, 6.5f), fire, 1, 1);
        map.Build("Sign01", camp + new Vector2(-5.5f, 10.5f), camp, 1, 1);
    }

    static void Brook(Landscape map, int seed)
    {
        map.Place("Waterfall01", fall.X - 1.6f, fall.Y, -90, 1.05f, lift: 0);
        foreach (float side in (float[])[-1.4f, 0, 1.4f])
        {
            map.Place("Light01#rocía", fall.X - 3.2f, fall.Y + side, lift: 20);
        }
        // Hangs 430 - 30 = 400 up, near the top of the cliff, and follows CLIFF if that changes.
        map.Place("Light01#cae", fall.X - 1.4f, fall.Y, scale: 0.4f, lift: CLIFF - 30);
        map.Place("Light01#gotea", fall.X - 1, fall.Y + 2.6f, lift: 240);
        map.Place("Light01#blanca", fall.X - 4, fall.Y, lift: 20);
        // The road crosses where the brook is narrow.
        map.Place("Bridge02", 134.8f, 75.8f, 18, 0.95f, lift: 66);
        // Without this the blocked brook would cut the road. The open strip, two tiles wide, leans
        // 18 degrees like the bridge, close to the road's own run from (136, 72) to (132, 84): row
        // 69 opens 136 and 137, row 82 opens 131 and 132.
        for (int y = 69; y <= 82; y++)
        {
            int x = (int)(134.8f - (y - 75.8f) * MathF.Tan(18 * MathF.PI / 180));
            map.Open(x - 1, y, x, y);
        }
        for (int i = 0; i < 90; i++)
        {
            // The 90 tries go round the eight legs of the brook, each to a random point on its
            // leg, moved up to 7 tiles either way. Those not on the bank, or too near a road, are
            // dropped, so fewer are placed.
            var place = Vector2.Lerp(brook[i % (brook.Length - 1)], brook[i % (brook.Length - 1) + 1], Noise.Random(i, 0, seed)) + new Vector2(Noise.Random(i, 1, seed) - 0.5f, Noise.Random(i, 2, seed) - 0.5f) * 14;
            if (ToWater(place.X, place.Y) is > 1.5f and < 3.2f && ToRoad(place.X, place.Y) > 2.4f)
                map.Place((i % 5) switch { 0 => "Stone02", 1 => "Grass08", 2 => "Stone03", _ => "Grass04" }, place.X, place.Y, i * 70);
        }
    }

    /// <summary>Standing stones around a crystal.</summary>
    static void Circle(Landscape map)
    {
        map.Build("Crystal01", stones, camp, 2, 2);
        map.Glow(stones.X, stones.Y, 6, new(0.06f, 0.18f, 0.2f));
        for (int i = 0; i < 9; i++)
        {
            // Nine stones, 40 degrees apart, leave gaps of about 4.4 tiles at this radius.
            float angle = i * MathF.Tau / 9 + 0.3f;
            map.Build(i % 3 == 0 ? "Menhir02" : "Menhir01", stones + 6.4f * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), stones, 1, 1, 0.95f + i % 4 * 0.1f);
        }
        map.Place("Light01#azul", stones.X - 3, stones.Y + 2, lift: 10);
    }

    /// <summary>The oldest tree, and the trees of light that grow in its shade.</summary>
    static void Grove(Landscape map, int seed)
    {
        map.Build("GreatTree01", great, camp, 4.4f, 4.4f);
        for (int i = 0; i < 11; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, spread the trees around without lining them
            // up in rows.
            float angle = i * 2.4f, far = 8 + 6 * Noise.Random(i, 0, seed);
            var place = great + far * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            if (ToRoad(place.X, place.Y) > 2 && Rim(place.X, place.Y) == 0)
                Lantern(map, i % 3 == 0 ? "Blossom02" : "Blossom01", place);
        }
        // Chosen by hand, and not tested against road or rim as those above are, so check new ones
        // yourself.
        foreach (var (x, y) in new[] { (141f, 63f), (119, 58), (98, 74), (148, 90), (135, 56.5f), (122, 61), (115, 49), (139, 50) })
            Lantern(map, x > 120 ? "Blossom01" : "Blossom02", new(x, y));
    }

    static void Lantern(Landscape map, string model, Vector2 place)
    {
        map.Build(model, place, camp, 0.8f, 0.8f);
        map.Glow(place.X, place.Y, 4, model == "Blossom02" ? new(0.1f, 0.02f, 0.02f) : new(0.01f, 0.05f, 0.08f));
    }

    static void Wild(Landscape map, int seed)
    {
        // The chance for growth: none near water, camp, stones or great tree, then rising from 0
        // at 2.2 tiles from a road to 1 at 5.2.
        float Free(float x, float y) => ToWater(x, y) < 2.6f || Vector2.Distance(new(x, y), camp) < 11 || Vector2.Distance(new(x, y), stones) < 9 || Vector2.Distance(new(x, y), great) < 6.5f ? 0 : Math.Clamp((ToRoad(x, y) - 2.2f) / 3, 0, 1);
        // From the south trees would stand between the road and whoever looks at it.
        float Open(float x, float y) => MathF.Min(ToRoad(x, y), ToRoad(x, y + 4));
        // Noise gathers the trees in thickets. The lower limit of 0.06 leaves a few in the
        // clearings, the upper one of 0.8 some gaps in the thickets.
        float Trees(float x, float y) => Rim(x, y) > 0 || Open(x, y) < 4 ? 0 : Free(x, y) * Math.Clamp((Noise.Clouds(x / 256, y / 256, 16, seed + 2) - 0.36f) * 5, 0.06f, 0.8f);
        Scatter.Over(map, ["Tree01", "Tree10", "Tree03", "Tree13", "Tree02", "Tree08"], 3.3f, seed, Trees, 0.85f, 2.2f, solid: true);
        Scatter.Over(map, ["Log01", "Stone04", "BareTree01", "Stone05"], 9, seed + 3, (x, y) => Rim(x, y) > 0 ? 0 : Free(x, y) * 0.5f, 0.9f, 1.6f, solid: true);
        Scatter.Over(map, ["Fern01", "Grass01", "Fern01", "Grass06", "Grass03", "Grass02"], 2.5f, seed + 4, (x, y) => Rim(x, y) > 0 ? 0 : Free(x, y) * 0.5f);
        // Around the fall the value is -1, lower than the 0 of the valley floor, so that its edge
        // does not count as a height to plant.
        Scatter.Heights(map, ["Tree13", "Tree02", "Tree13", "Tree07"], middle, radii * 1.45f, 4.2f, seed, (x, y) => Vector2.Distance(new(x, y), fall) < 5 ? -1 : Rim(x, y));
    }
}
