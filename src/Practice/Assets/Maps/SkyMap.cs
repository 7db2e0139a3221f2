/*
 * Builds world 11, where the land is made of models and the map beneath only tells where one can
 * walk and how high. Shore answers how far out a place lies on its island, Deck how near and how
 * high a bridge is; heights, holes, blocked tiles and models are all worked out from these two,
 * which keeps what is seen and what carries together. Make fills in the map first, then places
 * buildings, plants, clouds and bridges. Only then does it paint the meadows, which need the
 * shadows of what stands there, and raise the islands from the finished heights. Write comes last.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Islands above the clouds, joined by bridges. The game doesn't draw the ground here: islands are models, and it only carries.</summary>
static class SkyMap
{
    /// <summary>
    /// Islands take the numbers from 40 and bridges those from 60, by their index. The ranges must
    /// stay apart from each other and from the table of numbers below, which leaves room for 20
    /// islands.
    /// </summary>
    const int NUMBER = 11, FIRST_ISLAND = 40, FIRST_BRIDGE = 60;

    /// <summary>An island in tiles, and how high its meadow lies.</summary>
    readonly record struct Island(float X, float Y, float Radius, float Level)
    {
        public Vector2 Middle => new(X, Y);
    }

    /// <summary>
    /// The index of an island is its name throughout: ways, Settle, Growth and the picture files
    /// use it. A new one belongs at the end, for a change of order would move buildings and bridges
    /// to other islands.
    /// </summary>
    static readonly Island[] islands =
    [
        // Arrival; a garden; the rotunda; a landing place; the great tree; ruins; a lookout; the standing ring.
        new(128, 34, 11, 1000), new(150, 54, 8, 1070), new(126, 70, 12, 1180), new(100, 60, 9, 1090),
        new(152, 90, 10, 1110), new(128, 112, 12, 1300), new(102, 96, 7, 1220), new(144, 142, 12, 1420),
    ];

    static readonly (int From, int To)[] ways = [(0, 1), (0, 3), (1, 2), (3, 2), (2, 4), (2, 6), (4, 5), (6, 5), (5, 7)];

    /// <summary>The game draws clouds where 0 to 5 stand.</summary>
    static readonly (string Model, int Type)[] numbers =
    [
        ("PoseBox01#nube0", 0), ("PoseBox01#nube1", 1), ("PoseBox01#nube2", 2), ("PoseBox01#nube3", 3), ("PoseBox01#nube4", 4), ("PoseBox01#nube5", 5),
        ("SkyColumn01", 10), ("SkyColumn02", 11), ("SkyTemple01", 12), ("SkyRing01", 13), ("SkyShip01", 14), ("SkyShard01", 15), ("SkyShard02", 16), ("SkyBanner01", 17),
        ("Tree05", 18), ("Tree09", 19), ("Grass01", 20), ("Grass02", 21), ("Grass05", 22), ("Stone02", 23), ("StreetLight01", 24), ("Tent02", 25), ("Bonfire01", 26), ("TreasureDrum01", 27),
        ("OldTree01", 28), ("Furniture03", 29), ("ElfPillar02", 30), ("Waterspout01", 31),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);

        map.Heights((x, y) => Height(x, y, seed));
        map.Light((_, _) => new Vector3(0.8f, 0.82f, 0.9f));
        // Asks for the middles of tiles, as Raise does for its meadow, so that the hole begins
        // where the model's tiles end.
        map.Hole((x, y) => !IsLand(x, y, seed) && !IsBridge(x, y));
        // Shuts the outer eighth or so of an island and what lies beyond, so that nobody walks up
        // to the drawn coast; bridges are left out, or their ends would be shut too.
        map.Block((x, y) => !IsBridge(x, y) && Shore(x + 0.5f, y + 0.5f, seed).Share > 0.88f);
        map.Safe(116, 22, 140, 42);

        Settle(map, seed);
        Growth(map, seed);
        Clouds(map, seed);
        for (int i = 0; i < ways.Length; i++)
            Span(map, i);
        // The pictures can be painted side by side because Meadow only reads the map and each
        // index has its own file. Raise adds models to the map and therefore waits until all are
        // done.
        Parallel.For(0, islands.Length, i => assets.Paint($"Object{NUMBER}/isla{i}.jpg", Meadow(map, i, seed)));
        for (int i = 0; i < islands.Length; i++)
            Raise(map, i, seed);
        map.Write(assets, NUMBER, seed);
    }

    /// <summary>The nearest island, and how far out a place lies on it: 1 is its edge.</summary>
    static (int Island, float Share) Shore(float x, float y, int seed)
    {
        // Nearest is meant by share, not by tiles: 6 tiles from an island with a coast at 12 gives
        // 0.5 and beats 4 tiles from one with a coast at 7, which gives 0.57.
        var nearest = (Island: 0, Share: float.MaxValue);
        for (int i = 0; i < islands.Length; i++)
        {
            var from = new Vector2(x, y) - islands[i].Middle;
            float angle = MathF.Atan2(from.Y, from.X) / MathF.Tau + 0.5f;
            // The noise repeats after a whole turn, so the coast closes.
            float coast = islands[i].Radius * (0.82f + 0.36f * Noise.Clouds(angle, 0.5f, 7, seed + i, 2)), share = from.Length() / coast;
            if (share < nearest.Share)
                nearest = (i, share);
        }
        return nearest;
    }

    static bool IsLand(int x, int y, int seed) => Shore(x + 0.5f, y + 0.5f, seed).Share < 1;

    /// <summary>Where a bridge begins and ends: on the meadows, some steps from their edges.</summary>
    static (Vector3 From, Vector3 To) Ends(int way)
    {
        // Ends are in tiles for X and Y and in height units for Z. The first way starts at 0.7 of
        // the radius 11 from (128, 34), at about (133.7, 39.2).
        Island a = islands[ways[way].From], b = islands[ways[way].To];
        var ahead = Vector2.Normalize(b.Middle - a.Middle);
        return (new(a.Middle + ahead * (a.Radius * 0.7f), a.Level), new(b.Middle - ahead * (b.Radius * 0.7f), b.Level));
    }

    /// <summary>How far a place is from the nearest bridge, in tiles, and how high that is there.</summary>
    static (float Distance, float Height) Deck(float x, float y)
    {
        var nearest = (Distance: float.MaxValue, Height: 0f);
        for (int i = 0; i < ways.Length; i++)
        {
            var (from, to) = Ends(i);
            Vector2 start = new(from.X, from.Y), way = new Vector2(to.X, to.Y) - start, place = new Vector2(x, y) - start;
            // Without the clamp the line would run on beyond its ends, and places behind a bridge
            // would count as lying on it.
            float share = Math.Clamp(Vector2.Dot(place, way) / way.LengthSquared(), 0, 1), distance = (place - way * share).Length();
            if (distance < nearest.Distance)
                nearest = (distance, DeckHeight(from.Z, to.Z, share));
        }
        return nearest;
    }

    /// <summary>
    /// A smooth step, level at both ends so that it meets the meadows without a kink. From 1000 to
    /// 1070 it gives 1016.9 at a quarter and 1041 at half, with the 6 that lift the deck above the
    /// meadow.
    /// </summary>
    static float DeckHeight(float from, float to, float share) => float.Lerp(from, to, share * share * (3 - 2 * share)) + 6;

    /// <summary>
    /// Just wider than the planks: HALF in Span is 124 units, and a tile has 100. Whoever changes
    /// one width must change the other.
    /// </summary>
    static bool IsBridge(int x, int y) => Deck(x + 0.5f, y + 0.5f).Distance < 1.25f;

    static float Height(float x, float y, int seed)
    {
        var (island, share) = Shore(x, y, seed);
        var (distance, deck) = Deck(x, y);
        // Hills die out towards bridges and coast, so the meadow has its plain Level where a
        // bridge sets in.
        float meadow = islands[island].Level + Scatter.Hills(x, y, 60, seed) * Math.Clamp((distance - 1.6f) / 4, 0, 1) * Scatter.Fade(share, 0.6f, 0.95f);
        // The deck decides the height only beyond share 0.7, about where Ends puts the bridge's
        // ends; farther in, the meadow keeps its own.
        return float.Lerp(meadow, deck, share > 0.7f ? Scatter.Fade(distance, 2, 3) : 0);
    }

    /// <summary>What people built, island by island.</summary>
    static void Settle(Landscape map, int seed)
    {
        // On counts from the middle of an island and moves along with it. Bonfire, seats, two of
        // the drums, ship and great tree have fixed coordinates and would stay behind.
        Vector2 On(int island, float x, float y) => islands[island].Middle + new Vector2(x, y);

        map.Place("Bonfire01", 125, 35);
        map.Build("Tent02", On(0, -6, 3), On(0, 0, 0), 3, 3);
        map.Build("Tent02", On(0, -5, -3.6f), On(0, 0, 0), 3, 3);
        map.Place("Furniture03", 125, 32.6f, shadow: 1);
        map.Place("TreasureDrum01", 121, 35, shadow: 0.8f);
        map.Place("TreasureDrum01", 120.4f, 34.2f, shadow: 0.8f);
        map.Build("SkyBanner01", On(0, 5, 4), On(0, 5, -4), 0.6f, 0.6f);
        map.Build("SkyBanner01", On(0, 6.6f, -3), On(0, 6, -9), 0.6f, 0.6f);

        map.Build("Waterspout01", On(1, 0, 0), On(0, 0, 0), 3, 3, 0.9f);
        map.Place("SkyTemple01", islands[2].X, islands[2].Y, shadow: 5);
        map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), islands[2].Middle) < 4);

        // The ship hangs beside the landing place.
        map.Place("SkyShip01", 88, 62, 8, lift: -130);
        map.Build("TreasureDrum01", On(3, -4, 3), On(3, 0, 0), 0.8f, 0.8f);
        map.Build("TreasureDrum01", On(3, -4.4f, 2), On(3, 0, 0), 0.8f, 0.8f);
        map.Build("SkyBanner01", On(3, -5, -2), On(3, -5, -9), 0.6f, 0.6f);

        map.Place("OldTree01", 153.5f, 92, 40, 0.8f, 6);
        // The middle repeats the place of the tree above; the two have to be changed together.
        map.Block((x, y) => Vector2.Distance(new(x + 0.5f, y + 0.5f), new(153.5f, 92)) < 2);

        Circle(map, islands[5], 8, 6.2f, 3);
        map.Build("ElfPillar02", On(5, 0, 1), On(5, 0, -5), 1, 1, 1.2f);
        map.Build("ElfPillar02", On(6, 0, 0), On(6, 0, -5), 1, 1);
        map.Build("SkyRing01", On(7, 1, 3), On(5, 0, 0), 5, 1.6f, 1.2f);
        Circle(map, islands[7], 10, 8, 4);

        for (int i = 0; i < ways.Length; i++)
        {
            var (from, to) = Ends(i);
            var way = Vector2.Normalize(new Vector2(to.X, to.Y) - new Vector2(from.X, from.Y));
            // 2.1 tiles to the left of the way, seen from its first island, which clears the
            // deck's half width of about 1.25.
            foreach (var end in new[] { from, to })
                map.Build("StreetLight01", new Vector2(end.X, end.Y) + new Vector2(-way.Y, way.X) * 2.1f, new(end.X, 0), 0.5f, 0.5f, 0.8f);
        }
    }

    /// <summary>Columns around a middle, one in so many of them fallen.</summary>
    static void Circle(Landscape map, Island island, int count, float radius, int broken)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = (i + 0.5f) * MathF.Tau / count;
            var place = island.Middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
            // Keeps columns out of the way of bridges. Around island 7 this drops column 6, which
            // would stand 1.2 tiles from the end of the bridge from island 5.
            if (Deck(place.X, place.Y).Distance > 1.8f)
                map.Build(i % broken == 1 ? "SkyColumn02" : "SkyColumn01", place, island.Middle, 0.9f, 0.9f);
        }
    }

    static void Growth(Landscape map, int seed)
    {
        float Free(float x, float y)
        {
            var (island, share) = Shore(x, y, seed);
            // Keeps plants off the paths, the blocked coast, the camp on island 0 and the temple
            // on island 2. Beyond the coast share is over 1, so nothing grows in the air.
            return ToWay(x, y) < 2 || share > 0.84f || island == 0 && share < 0.7f || island == 2 && share < 0.5f ? 0 : 1;
        }
        Scatter.Over(map, ["Tree05"], 4.4f, seed, (x, y) => Free(x, y) * 0.34f, 0.8f, 2.4f, solid: true);
        Scatter.Over(map, ["Grass01", "Grass02", "Grass05", "Grass01", "Tree09"], 1.9f, seed + 1, (x, y) => Free(x, y) * 0.5f);
        Scatter.Over(map, ["Stone02"], 5, seed + 2, (x, y) => Free(x, y) * 0.2f, 1, 1);
    }

    /// <summary>Clouds lie below the coasts, and shards of islands hang between them.</summary>
    static void Clouds(Landscape map, int seed)
    {
        int cloud = 0;
        for (int i = 0; i < islands.Length; i++)
        {
            for (int k = 0; k < 4; k++)
            {
                float angle = (k + Noise.Random(i, k, seed)) * MathF.Tau / 4, far = islands[i].Radius * 1.25f;
                var place = islands[i].Middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far;
                // Leaves out cloud and shard together where a bridge passes. It comes before the
                // count of clouds, so the six pictures still follow one another without a gap.
                if (Deck(place.X, place.Y).Distance < 3)
                    continue;
                if (k % 2 == 0)
                    map.Place($"PoseBox01#nube{cloud++ % 6}", place.X, place.Y, scale: 1.6f, lift: -330);
                var beside = islands[i].Middle + new Vector2(MathF.Cos(angle + 0.6f), MathF.Sin(angle + 0.6f)) * (far + 2.4f);
                map.Place(k % 2 == 0 ? "SkyShard01" : "SkyShard02", beside.X, beside.Y, angle * 90, 1 + Noise.Random(k, i, seed), lift: -260 + 240 * Noise.Random(i, k + 9, seed));
            }
        }
    }

    /// <summary>How far a place is from the paths, which lead from each bridge to the middle of its islands.</summary>
    static float ToWay(float x, float y)
    {
        float nearest = float.MaxValue;
        foreach (var (from, to) in ways)
            nearest = MathF.Min(nearest, Scatter.ToPath(x, y, [islands[from].Middle, islands[to].Middle]));
        return nearest;
    }

    /// <summary>The meadow of an island as seen from above, with its paths and the shadows of what stands there.</summary>
    static Picture Meadow(Landscape map, int number, int seed)
    {
        const int SIDE = 1024, COARSE = 192;
        const float TILES_A_PICTURE = 4;
        var island = islands[number];
        // Raise has the same 1.3 and lays the picture over the model by it, so both must change
        // together. A coast lies at most at 1.18 radii for noise up to 1, and so fits in.
        float reach = island.Radius * 1.3f;
        Picture grass = GroundArt.Paint(GroundArt.MEADOW, seed + number), path = GroundArt.Paint(GroundArt.SLABS, seed), rock = Surfaces.Rock(new(150, 140, 138), seed);
        // Repeats a picture every 4 tiles: x = 130 gives 32.5, and so the middle column. The
        // remainder keeps its sign, so coordinates must not be negative.
        Vector4 Look(Picture picture, float x, float y) => picture[(int)(x / TILES_A_PICTURE % 1 * picture.Width), (int)(y / TILES_A_PICTURE % 1 * picture.Height)];

        // How much of each there is changes slowly: path, bare rock, light.
        var shares = Picture.Paint(COARSE, COARSE, (u, v) =>
        {
            // X is the share of path, Y that of rock and Z the light. Shore goes through all
            // islands with noise, so this is done for 192 by 192 points and not for the million of
            // the full picture.
            float x = island.X + (2 * u - 1) * reach, y = island.Y + (1 - 2 * v) * reach, uneven = Noise.Smooth(u, v, 40, seed);
            return new(Scatter.Fade(ToWay(x, y) + 0.7f * uneven, 1.2f, 1.8f) * 0.9f, Math.Clamp((Shore(x, y, seed).Share + 0.12f * uneven - 0.95f) * 10, 0, 1),
                (0.8f + 0.4f * Noise.Smooth(u, v, 7, seed)) * (1 - 1.6f * map.ShadeAt(x, y)), 1);
        });
        return Picture.Paint(SIDE, SIDE, (u, v) =>
        {
            float x = island.X + (2 * u - 1) * reach, y = island.Y + (1 - 2 * v) * reach;
            var share = shares.Between(u, v);
            var colour = Vector4.Lerp(Look(grass, x, y) * new Vector4(0.86f, 1, 0.98f, 1), Look(path, x, y), share.X);
            // Light is multiplied in last, over grass, path and rock alike; it would scale W too,
            // so that is set back to 1.
            return (Vector4.Lerp(colour, Look(rock, x, y), share.Y) * share.Z) with { W = 1 };
        });
    }

    /// <summary>The model of an island: its meadow, and the rock below that ends in a point.</summary>
    static void Raise(Landscape map, int number, int seed)
    {
        var island = islands[number];
        float reach = island.Radius * 1.3f, size = island.Radius / 12;
        bool IsGround(int x, int y) => Shore(x + 0.5f, y + 0.5f, seed) is var (nearest, share) && nearest == number && share < 1;
        Vector3 Corner(int x, int y)
        {
            var place = new Vector2(x, y);
            // Dividing by share puts a corner on the coast: one 10 tiles out with share 1.25 moves
            // in to 8. The floor of 0.6 limits how far a corner can be pushed outward.
            float share = Shore(x, y, seed).Share, drop = 0;
            // The corners of the outer tiles move onto the coast.
            if (!IsGround(x, y) || !IsGround(x - 1, y) || !IsGround(x, y - 1) || !IsGround(x - 1, y - 1))
                (place, drop) = (island.Middle + (place - island.Middle) / MathF.Max(share, 0.6f), 14);
            // Bridges lie on the meadow, not in it.
            if (Deck(x, y).Distance < 2.2f)
                drop = MathF.Max(drop, 16);
            // Relative to the middle and Level of the island, where the model is placed in the
            // end. Neighbouring tiles get the same answer for a shared corner, so no cracks open
            // between them.
            return new((place - island.Middle) * 100, map.HeightAt(x, y) - island.Level - drop);
        }

        var sculptor = new Sculptor(new(new()));
        sculptor.Model.Skeleton.Add("base", null, default);
        for (int y = (int)(island.Y - reach); y <= island.Y + reach; y++)
        {
            for (int x = (int)(island.X - reach); x <= island.X + reach; x++)
            {
                if (!IsGround(x, y))
                    continue;
                Vector2 Part(Vector3 corner) => new(0.5f + corner.X / reach / 200, 0.5f + corner.Y / reach / 200);
                // The corners go round against the clock as seen from above, starting in the
                // south-west.
                Vector3 a = Corner(x, y), b = Corner(x + 1, y), c = Corner(x + 1, y + 1), d = Corner(x, y + 1);
                sculptor.Face($"isla{number}.jpg", (a, Part(a)), (b, Part(b)), (c, Part(c)), (d, Part(d)));
            }
        }
        // The first number of a step grows with the island, the second does not: at radius 12 the
        // last is 1250, at radius 7 about 729.
        new Brink(sculptor, IsGround, Corner, seed).Build(Scenery.SKY_ROCK, 800,
            [new(50 * size, 0.03f), new(170 * size, -0.03f), new(300 * size, -0.2f), new(420 * size, -0.22f), new(640 * size, -0.5f), new(860 * size, -0.64f), new(1250 * size, -0.93f)], Vector2.Zero);
        map.Place($"Isla{number}", FIRST_ISLAND + number, sculptor.Model, new(island.Middle * 100, island.Level));
    }

    /// <summary>The model of a bridge: planks on ropes from one island to the next.</summary>
    static void Span(Landscape map, int number)
    {
        const float PLANK = 42, HALF = 124, RAIL = 74;
        var (from, to) = Ends(number);
        Vector2 way = (new Vector2(to.X, to.Y) - new Vector2(from.X, from.Y)) * 100, ahead = Vector2.Normalize(way), across = new(-ahead.Y, ahead.X);
        float length = way.Length(), turn = MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI;
        // Uses the same DeckHeight as the map, so the planks follow the height one walks on.
        // From.Z is taken off because the model is placed at that height.
        Vector3 At(float along, float aside, float high) => new(ahead * along + across * aside, DeckHeight(from.Z, to.Z, along / length) - from.Z + high);

        var sculptor = new Sculptor(new(new()));
        sculptor.Model.Skeleton.Add("base", null, default);
        // Whole planks are spread evenly over the length. The first way is about 1643 units long,
        // which gives 39 steps of 42.1 and, with both ends, 40 planks of 37.
        int planks = (int)(length / PLANK);
        for (int i = 0; i <= planks; i++)
        {
            var place = At(i * length / planks, 4 * MathF.Sin(i * 2.4f), -6);
            sculptor.At(place.X, place.Y, place.Z, turn + 2 * MathF.Sin(i * 1.7f)).Cover(Scenery.PLANKS, 220).Box(default, new(PLANK * 0.88f, HALF * 2, 9));
        }
        // Planks had a place and turn of their own; posts and ropes take their points from At,
        // already in the coordinates of the bridge.
        sculptor.At();
        // At least one stretch, so that a short bridge has posts at both ends and the division by
        // posts below holds.
        int posts = Math.Max((int)(length / 240), 1);
        foreach (float aside in new[] { -HALF, HALF })
        {
            for (int i = 0; i <= posts; i++)
            {
                float along = i * length / posts;
                sculptor.Cover(Scenery.POSTS, 80).Loft(5, new(At(along, aside, -30), 7, 7), new(At(along, aside, RAIL + 8), 6, 6));
                if (i == posts)
                    continue;
                // The rope hangs through between its posts.
                float next = (i + 1) * length / posts, middle = (along + next) / 2;
                sculptor.Loft(4, new(At(along, aside, RAIL), 3, 3), new(At(middle, aside, RAIL - 22), 3, 3), new(At(next, aside, RAIL), 3, 3));
            }
        }
        map.Place($"Puente{number}", FIRST_BRIDGE + number, sculptor.Model, new(from.X * 100, from.Y * 100, from.Z));
    }
}
