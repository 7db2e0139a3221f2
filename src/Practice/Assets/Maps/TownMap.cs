/*
 * Makes the town's map from its terrain to the last grass and writes it out. Height, Rim, ToShore,
 * ToRoad and InField turn a position into a height, a share, a distance or a yes or no, and
 * covers, blocked tiles and plants ask them; a road or river moved in the tables takes its banks,
 * earth and clearings along, but crossings and buildings have places of their own. The order in
 * Make counts: heights, ground, light and blocked tiles come before the bridges, which open some
 * tiles again, and writing follows the wilds.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Where everybody begins: a town around a plaza, a lake to its west, fields and woods, and mountains all around.</summary>
static partial class TownMap
{
    const int NUMBER = 1;

    const float FLOOR = 200, WATER = 168;

    /// <summary>How far from the shore, in tiles, the water begins to be seen.</summary>
    const float WET = 0.2f;

    /// <summary>The numbers by which the game knows the models of its first map.</summary>
    static readonly Dictionary<string, int> numbers = new()
    {
        ["Tree01"] = 0, ["Tree02"] = 1, ["Tree03"] = 2, ["Tree04"] = 3, ["Tree05"] = 4, ["Tree06"] = 5, ["Tree07"] = 6,
        ["Tree08"] = 7, ["Tree09"] = 8, ["Tree10"] = 9, ["Tree11"] = 10, ["Tree12"] = 11, ["Tree13"] = 12,
        ["Grass01"] = 20, ["Grass02"] = 21, ["Grass03"] = 22, ["Grass04"] = 23, ["Grass05"] = 24, ["Grass06"] = 25, ["Grass07"] = 26, ["Grass08"] = 27,
        ["Stone01"] = 30, ["Stone02"] = 31, ["Stone03"] = 32, ["Stone04"] = 33, ["Stone05"] = 34, ["StoneStatue01"] = 40, ["Tomb01"] = 44,
        ["FireLight01"] = 50, ["FireLight02"] = 51, ["Bonfire01"] = 52, ["DoungeonGate01"] = 55, ["TreasureDrum01"] = 58, ["TreasureChest01"] = 59, ["StoneWall03"] = 71, ["StoneWall06"] = 74, ["Bridge01"] = 80,
        ["Fence01"] = 81, ["StreetLight01"] = 90, ["Sign01"] = 96, ["Sign02"] = 97, ["Carriage01"] = 98, ["Straw01"] = 102, ["Straw02"] = 103,
        ["Waterspout01"] = 105, ["Well01"] = 106, ["House01"] = 115, ["House02"] = 116, ["House03"] = 117, ["House04"] = 118, ["House05"] = 119, ["Tent01"] = 120,
        ["HouseWall01"] = 121, ["HouseWall02"] = 122, ["HouseWall03"] = 123, ["HouseWall05"] = 125, ["Light01"] = 130, ["Light02"] = 131, ["Light03"] = 132,
        ["Furniture01"] = 140, ["Furniture02"] = 141, ["Furniture03"] = 142, ["Furniture04"] = 143, ["Furniture05"] = 144, ["Furniture06"] = 145, ["Furniture07"] = 146,
        ["Curtain01"] = 95, ["HouseEtc01"] = 127, ["HouseEtc02"] = 128, ["HouseEtc03"] = 129, ["Candle01"] = 150, ["Beer01"] = 151,
    };

    /// <summary>
    /// Positions in tiles. roads starts from plaza, and static fields are initialised in the order
    /// in which they stand, so plaza has to stay above it.
    /// </summary>
    static readonly Vector2 plaza = new(130.5f, 121.5f), lake = new(84, 121), pier = new(97.5f, 121), farm = new(155, 101), camp = new(178, 163);

    /// <summary>
    /// Each road is a line of points, and ToRoad measures to the nearest one. Where a road crosses
    /// the river there must be an entry in crossings, or the water stays blocked.
    /// </summary>
    static readonly Vector2[][] roads =
    [
        [plaza, new(112, 122), new(102, 121)],
        [plaza, new(152, 121), new(160, 123), new(177, 123), new(206, 120), new(222, 140)],
        [plaza, new(131, 146), new(133, 156), new(133, 171), new(140, 182), new(134, 204), new(138, 238)],
        [plaza, new(130, 98), new(127, 95), new(127, 82), new(122, 74), new(128, 52), new(96, 40)],
        [new(131, 104), new(143, 102), new(150, 103)],
        // Around the lake.
        [new(102, 121), new(102, 131), new(100.5f, 138), new(91, 138), new(78, 136), new(68, 129), new(65, 120), new(69, 111), new(79, 104), new(90, 104), new(101, 104), new(103, 112), new(102, 121)],
    ];

    /// <summary>Goes around the town as a ring and takes the lake's eastern part along. The game knows its course: it bends on the diagonals of (134, 128).</summary>
    static readonly Vector2[] river =
    [
        new(96, 102), new(95.5f, 112), new(96, 121), new(95.5f, 130), new(96, 140), new(96.5f, 152), new(97.5f, 159), new(101, 164), new(107, 166.5f),
        new(120, 165.5f), new(133, 163.5f), new(146, 160.5f), new(153, 158.5f), new(158.5f, 155.5f), new(162, 150.5f),
        new(164.5f, 143), new(167, 133), new(168.5f, 123), new(170.5f, 112), new(173, 101), new(174, 95.5f), new(171.5f, 90), new(166, 87),
        new(153, 86.5f), new(140, 87.5f), new(127, 88.5f), new(113, 89), new(103.5f, 90), new(98, 94.5f), new(96, 102),
    ];

    /// <summary>Where roads cross the river, and whether they run east.</summary>
    static readonly (float X, float Y, bool East)[] crossings = [(168.5f, 123, true), (133, 163.5f, false), (127, 88.5f, false), (96, 104, true), (96, 138, true)];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape(numbers);
        map.Heights((x, y) => Height(x, y, seed));
        map.Ground((x, y) => IsWater(x, y) ? GroundArt.WATER : Vector2.Distance(new(x, y), plaza) < 9 ? GroundArt.PLAZA : GroundArt.GRASS);
        // The factors multiply, so any one at 0 clears the meadow. It starts 3 tiles from a road,
        // 14 from the plaza's centre and 2.5 from the shore, and each factor is full two tiles
        // later: 4 tiles from a road gives 0.5.
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((ToRoad(x, y) - 3) / 2, 0, 1) * Math.Clamp((Vector2.Distance(new(x, y), plaza) - 14) / 2, 0, 1) * Math.Clamp((ToShore(x, y) - 2.5f) / 2, 0, 1));
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (Rim(x, y) - 0.25f) * 14));
        map.Cover(GroundArt.EARTH, Earth);
        map.Cover(GroundArt.PLAZA, (x, y) => Scatter.Fade(Vector2.Distance(new(x, y), plaza), 11.5f, 13));
        map.Cover(GroundArt.MOSAIC, (x, y) => Scatter.Fade(Vector2.Distance(new(x, y), plaza), 3, 3.9f));
        map.Light((x, y) => new Vector3(0.8f, 0.79f, 0.74f) * (0.9f + 0.2f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)) * Wear(x, y));
        map.Safe(104, 100, 142, 142);
        // Closes mountains and water to walking. The shore is asked at the tile's middle, hence
        // the 0.5. This has to come before Bridges, which opens the tiles over the river.
        map.Block((x, y) => Rim(x, y) > 0.12f || ToShore(x + 0.5f, y + 0.5f) < 0);

        Town(map);
        OpenHouse(map);
        Bridges(map);
        Shore(map, seed);
        Farm(map);
        Camp(map);
        Graves(map);
        // Both roads lead through a gate to another map.
        map.Place("StoneWall03", 138, 231);
        map.Place("StoneWall03", 219, 136, 60);
        Wilds(map, seed);
        map.Write(assets, NUMBER, seed);
        // Nothing here is laid with it, but the ring for duels has such a floor.
        assets.Paint($"World{NUMBER}/{GroundArt.Names[GroundArt.PEBBLES]}.jpg", GroundArt.Paint(GroundArt.PEBBLES, seed));
        assets.Paint($"World{NUMBER}/TileGrass01.tga", GroundArt.Blades(new(42, 72, 34), new(112, 138, 66), seed));
        assets.Paint($"World{NUMBER}/TileGrass02.tga", GroundArt.Blades(new(48, 76, 36), new(132, 146, 72), seed + 1, flowers: new(206, 172, 104)));
    }

    static float Height(float x, float y, int seed)
    {
        // wild is 0 within 22 tiles of the plaza and 1 from 52 on, so the town lies level and the
        // hills grow outwards.
        float away = Vector2.Distance(new(x, y), plaza), wild = Math.Clamp((away - 22) / 30, 0, 1), road = ToRoad(x, y);
        // On a road the hills keep 0.35 of their height; from 6 tiles beside it they are whole.
        float ground = FLOOR + Scatter.Hills(x, y, 130, seed) * wild * Math.Clamp((road + 3) / 9, 0.35f, 1);
        float rim = Rim(x, y), mountains = rim * (500 + 1100 * Noise.Clouds(x / 256, y / 256, 26, seed, 4));
        // Banks are steep, but roads come down to the bridges gently.
        float bank = float.Lerp(7, 2.6f, Math.Clamp((road - 2) / 4, 0, 1)), dry = Math.Clamp((ToShore(x, y) + WET) / bank, 0, 1);
        // dry runs from 0 just inside the water to 1 at the top of the bank, and the curve softens
        // both ends: 0.25 becomes about 0.16. Mountains are added afterwards, so a bank does not
        // lower them.
        return float.Lerp(WATER, ground, dry * dry * (3 - 2 * dry)) + mountains;
    }

    /// <summary>0 in the open country, 1 in the mountains at the edge. The roads leave through passes.</summary>
    static float Rim(float x, float y)
    {
        // edge is the distance to the nearest side of the map, and bend makes the mountains' foot
        // uneven. Its noise does not take Make's seed, so Rim blocks the same tiles whatever the
        // seed is.
        float edge = MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), bend = Noise.Clouds(x / 256, y / 256, 10, 5) * 22;
        // With a bend of 0 the mountains are full up to 4 tiles from the edge and end at 12; a
        // larger bend widens them. The second factor is 0 within 3 tiles of a road and 1 from 8
        // on, which cuts the pass.
        return Scatter.Fade(edge, 4 + bend * 0.4f, 12 + bend) * Math.Clamp((ToRoad(x, y) - 3) / 5, 0, 1);
    }

    /// <summary>How far it is to the river or the lake, in tiles; less than 0 on the water.</summary>
    static float ToShore(float x, float y)
    {
        // wide is half the river's width, about 2.1 tiles. This noise does not take Make's seed
        // either, so the shore stays where it is.
        float bends = Noise.Smooth(x / 256, y / 256, 40, 3) - 0.5f, wide = 2.1f + 0.4f * bends;
        // The offset is divided by the lake's half axes, so its length is 1 on the shore; less 1
        // and times 11 it becomes roughly tiles. Leaving bends aside, the centre gives -11 and one
        // tile beyond the eastern shore about 0.8.
        float toLake = (((new Vector2(x, y) - lake) / new Vector2(13.5f, 10.5f)).Length() + 0.1f * bends - 1) * 11;
        return MathF.Min(toLake, Scatter.ToPath(x, y, river) - wide);
    }

    /// <summary>Water is laid in whole tiles, so the earth of the bank covers their edges, which lie up to 1.2 tiles ashore.</summary>
    static bool IsWater(int x, int y) => MathF.Min(MathF.Min(ToShore(x, y), ToShore(x + 1, y)), MathF.Min(ToShore(x, y + 1), ToShore(x + 1, y + 1))) < -WET;

    static float Earth(int x, int y)
    {
        float shore = ToShore(x, y), bank = Scatter.Fade(shore, 1.2f, 2.1f), road = Scatter.Fade(ToRoad(x, y), 0.7f, 2);
        // The strongest of bank, road and field counts. The last factor lets the earth run out
        // under water: it is 1 down to a shore of -0.2, the limit IsWater uses, 0.5 at -0.5 and 0
        // at -0.8.
        return MathF.Max(MathF.Max(bank, road), InField(x, y) ? 1 : 0) * Math.Clamp((shore + 0.8f) / (0.8f - WET), 0, 1);
    }

    static float ToRoad(float x, float y)
    {
        float nearest = float.MaxValue;
        foreach (var road in roads)
            nearest = MathF.Min(nearest, Scatter.ToPath(x, y, road));
        return nearest;
    }

    static bool InField(float x, float y) => x is > 150 and < 163 && y is > 93 and < 106;

    /// <summary>The inn: one can walk in, and its roof vanishes meanwhile. Its walls stand in the middle of blocked tiles.</summary>
    static void OpenHouse(Landscape map)
    {
        // First and last tiles of the walls, both included, so the house covers 9 by 7 tiles. DOOR
        // has to lie an odd number of tiles from LEFT, or no wall piece below has its middle there
        // and HouseWall03 is not placed.
        const int LEFT = 105, RIGHT = 113, BOTTOM = 127, TOP = 133, DOOR = 108;
        map.Ground(LEFT, BOTTOM, RIGHT, TOP, GroundArt.FLOOR);
        // The order matters: Block closes the whole rectangle, then Open frees the inside and the
        // door tile, which leaves a closed ring under the walls.
        map.Block(LEFT, BOTTOM, RIGHT, TOP);
        map.Open(LEFT + 1, BOTTOM + 1, RIGHT - 1, TOP - 1);
        map.Open(DOOR, BOTTOM, DOOR, BOTTOM);
        // Pieces come every two tiles, at x = 106.5, 108.5, 110.5 and 112.5. Halves are exact in a
        // float, so the comparison with == finds the door at 108.5.
        for (float x = LEFT + 1.5f; x < RIGHT; x += 2)
        {
            map.Place(x == DOOR + 0.5f ? "HouseWall03" : "HouseWall02", x, BOTTOM + 0.5f);
            map.Place("HouseWall01", x, TOP + 0.5f, 180);
        }
        for (float y = BOTTOM + 1.5f; y < TOP; y += 2)
        {
            map.Place("HouseWall02", LEFT + 0.5f, y, 270);
            map.Place("HouseWall01", RIGHT + 0.5f, y, 90);
        }
        // Torches on both sides of the door, and two inside.
        foreach (float x in new[] { DOOR - 0.5f, DOOR + 1.5f })
        {
            map.Place("FireLight02", x, BOTTOM + 0.35f, lift: 130);
            map.Place("FireLight02", x + 1, TOP + 0.35f, lift: 130);
        }
        map.Place("HouseWall05", (LEFT + RIGHT + 1) / 2f, (BOTTOM + TOP + 1) / 2f);
        map.Build("Furniture01", new(110.5f, 131), new(110.5f, 120), 1.8f, 1);
        map.Place("Candle01", 110.5f, 131, lift: 78);
        map.Build("TreasureChest01", new(112.5f, 132.5f), new(112.5f, 120), 1, 1);
        map.Build("TreasureDrum01", new(106.5f, 132.5f), plaza, 1, 1);
        map.Build("Sign02", new(106.5f, 125.5f), new(106.5f, 120), 1, 1);
    }

    /// <summary>Two short ones behind each other over each crossing.</summary>
    static void Bridges(Landscape map)
    {
        const int HALF = 2, REACH = 4;
        foreach (var (x, y, east) in crossings)
        {
            // Each piece is lifted by the difference between the ground at the crossing and the
            // ground under itself, so both lie at one height although the banks slope.
            foreach (int side in (int[])[-HALF, HALF])
            {
                var (atX, atY) = east ? (x + side, y) : (x, y + side);
                // Their fires stand on opposite sides.
                map.Place("Bridge01", atX, atY, (east ? 90 : 0) + (side > 0 ? 180 : 0), lift: map.HeightAt(x, y) - map.HeightAt(atX, atY));
            }
            // Opens nine tiles along the road and two across. Across the road a crossing lies on a
            // whole number, the border between two tiles: (168.5, 123) opens columns 164 to 172 of
            // rows 122 and 123.
            int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
            if (east)
                map.Open(column - REACH, row - 1, column + REACH, row);
            else
                map.Open(column - 1, row - REACH, column, row + REACH);
        }
        // A pier at the end of the road from the town.
        map.Place("Bridge01", pier.X, pier.Y, 90);
        map.Open(96, 120, 99, 121);
    }

    /// <summary>Reeds and stones along the water, but not through the pier.</summary>
    static void Shore(Landscape map, int seed) =>
        Scatter.Over(map, ["Grass04", "Grass08", "Grass08", "Grass04", "Stone03"], 1.7f, seed + 6, (x, y) => ToShore(x, y) is > -0.1f and < 1 && ToRoad(x, y) > 2.5f && Vector2.Distance(new(x, y), pier) > 3.2f ? 0.7f : 0, 0.9f);

    static void Farm(Landscape map)
    {
        map.Build("House04", farm + new Vector2(10, 7), plaza, 4, 4);
        map.Build("House05", farm + new Vector2(2, 9), farm, 8.4f, 5.6f);
        // The crop stays inside the bounds of InField, where Wilds puts nothing. Turning by x * 50
        // sets neighbours along x 80 degrees apart.
        for (float x = 151; x < 163; x += 1.6f)
        {
            for (float y = 94; y < 105; y += 1.6f)
                map.Place((int)y % 3 == 0 ? "Grass07" : "Grass01", x, y, x * 50, 0.9f);
        }
        // Fences stand on two sides of the field, and the Block calls below close their tiles; the
        // other two sides stay open.
        for (float along = 0; along < 14; along += 2)
        {
            map.Place("Fence01", 150.5f + along, 92.5f);
            map.Place("Fence01", 164, 93.5f + along, 90);
        }
        map.Block(150, 92, 164, 92);
        map.Block(164, 92, 164, 106);
        foreach (var (model, x, y) in new[] { ("Straw02", 167.5f, 100.5f), ("Straw01", 166.5f, 97.5f), ("Straw01", 168.5f, 95.5f), ("Carriage01", 147.5f, 98.5f) })
            map.Build(model, new(x, y), plaza, 1.6f, 1.6f);
    }

    static void Camp(Landscape map)
    {
        map.Build("Bonfire01", camp, plaza, 1.4f, 1.4f);
        map.Glow(camp.X, camp.Y, 5, new(0.3f, 0.16f, 0.02f));
        // These angles are radians, unlike the degrees of Town's houses. At 6.5 tiles the tents
        // stay within the 10 that Wilds keeps free around the camp.
        foreach (float angle in new[] { 0.6f, 2.2f, 4 })
            map.Build("Tent01", camp + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 6.5f, camp, 3.6f, 3.6f);
    }

    /// <summary>Behind the graves one goes down into the dungeon.</summary>
    static void Graves(Landscape map)
    {
        // i % 3 is the column and i / 3 the row, two tiles apart: i = 5 gives (108.5, 149.5).
        for (int i = 0; i < 9; i++)
            map.Build("Tomb01", new(104.5f + i % 3 * 2, 147.5f + i / 3 * 2), new(106, 100), 1, 1);
        map.Build("DoungeonGate01", new(106.5f, 158), new(106.5f, 100), 5, 3);
        Pillar(map, "Light01", new(102.5f, 145.5f));
        Pillar(map, "Light02", new(110.5f, 145.5f));
        Pillar(map, "Light03", new(102.5f, 153.5f));
    }

    /// <summary>A stone post with a fire on top.</summary>
    static void Pillar(Landscape map, string fire, Vector2 place)
    {
        map.Build("StoneWall06", place, plaza, 1, 1);
        // The lift fits the height of the post at its scale here, so another post needs another
        // lift.
        map.Place(fire, place.X, place.Y, lift: 100);
        map.Glow(place.X, place.Y, 3, new(0.14f, 0.08f, 0.01f));
    }

    static void Wilds(Landscape map, int seed)
    {
        // 0 where something else has its place: town, field, camp and shore. Elsewhere it rises
        // from 0 at 2 tiles from a road to 1 at 6.
        float Free(float x, float y) => Vector2.Distance(new(x, y), plaza) < 27 || InField(x, y) || Vector2.Distance(new(x, y), camp) < 10 || ToShore(x, y) < 1.5f ? 0 : Math.Clamp((ToRoad(x, y) - 2) / 4, 0, 1);
        // Woods gather where the noise passes 0.42 and are thickest from 0.62. The lower limit of
        // 0.03 leaves lone trees in the open, but none where Free is 0.
        float Woods(float x, float y) => Free(x, y) * Math.Clamp((Noise.Clouds(x / 256, y / 256, 9, seed + 2) - 0.42f) * 4, 0.03f, 0.8f);
        Scatter.Over(map, ["Tree01", "Tree01", "Tree10", "Tree03", "Tree02", "Tree04", "Tree13", "Tree12"], 3.7f, seed, Woods, 1, 2.2f, solid: true);
        Scatter.Over(map, ["Stone01", "Stone04", "Stone05", "Tree11", "Tree06"], 11, seed + 3, (x, y) => Free(x, y) * 0.5f, 1, 1.6f, solid: true);
        Scatter.Over(map, ["Grass01", "Grass01", "Grass03", "Grass02", "Grass05", "Tree08", "Grass06", "Stone02"], 3.9f, seed + 4, (x, y) => Free(x, y) * 0.4f);
        Scatter.Over(map, ["Grass01", "Grass02", "Grass05"], 2.2f, seed + 5, (x, y) => Vector2.Distance(new(x, y), plaza) is > 13 and < 28 && ToRoad(x, y) > 2 ? 0.5f : 0);
    }
}
