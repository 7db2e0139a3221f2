/*
 * Works out the cobwebs of a dungeon map as a list of quads. Spin goes over the open tiles for
 * webs in wall corners, at the foot of walls, across ways and for single threads, then over pillar
 * pairs and bones, thins the result and at last adds the optional grid. Up to the thinning, a
 * fitting place gets its web if a draw from Hash lies under a share from the settings. Hangs
 * lowers a web to what its walls allow, and Add stores it in webs.
 */
namespace Orvane;

/// <summary>Finds the places of all cobwebs. Each has its own dice, so that no web moves between two visits.</summary>
sealed class CobwebSpinner(DungeonTiles tiles, WallTops walls, Section settings, PlacedThing[] things)
{
    const int SIZE = MapLoader.SIZE, MOST = 20_000;

    /// <summary>Nobody spins on a lower wall.</summary>
    const float LOWEST = 100;

    readonly List<Cobweb> webs = [];
    readonly float smallest = settings.Number("sizeMin", 0.7f), largest = settings.Number("sizeMax", 1.4f);
    readonly float faintest = settings.Number("alphaMin", 0.25f), strongest = settings.Number("alphaMax", 0.6f);
    readonly float corner = settings.Number("corner", 0.6f), junction = settings.Number("junction", 0.08f), hanging = settings.Number("hanging", 0.25f);
    readonly float threads = settings.Number("threads", 0.03f), pillar = settings.Number("pillar", 0.5f), ceiling = settings.Number("ceiling", 330);

    public List<Cobweb> Spin()
    {
        for (int y = 2; y < SIZE - 2; y++)
        {
            for (int x = 2; x < SIZE - 2; x++)
            {
                if (!tiles.IsOpen(x, y))
                    continue;
                float floor = FloorAt(x, y);
                SpinCorners(x, y, floor);
                SpinJunctions(x, y, floor);
                SpinOverWays(x, y, floor);
                SpinThread(x, y, floor);
            }
        }
        SpinBetweenPillars();
        SpinOnBones();
        ThinOut((int)settings.Number("max", 900));
        // After the thinning, so that no web of the grid is dropped. The default of 0 leaves the
        // grid out.
        SpinGrid((int)settings.Number("gridEvery", 0, 0, SIZE));
        return webs;
    }

    /// <summary>
    /// The third number names the throw: the same three give the same draw, so using one number for
    /// two purposes ties them together.
    /// </summary>
    static float Hash(int x, int y, int what) => DungeonTiles.Hash(x, y, what);
    float Size(int x, int y, int what) => float.Lerp(smallest, largest, Hash(x, y, what));
    /// <summary>
    /// The 50 keeps opacity apart from size, which callers often ask for with the same number.
    /// </summary>
    float Alpha(int x, int y, int what) => float.Lerp(faintest, strongest, Hash(x, y, what + 50));

    static float FloorAt(int x, int y) => MapLoader.TryHeightAt(x * 100 + 50, y * 100 + 50, out float height) ? height : 0;

    void Add(WebCorner a, WebCorner b, WebCorner c, WebCorner d, float alpha, int loose = 0, float phase = 0)
    {
        // Further webs are dropped silently once the list is full.
        if (webs.Count < MOST)
            webs.Add(new(a, b, c, d, alpha, loose, phase));
    }

    /// <summary>Whether two walls can hold a web: it hangs no higher than they are.</summary>
    bool Hangs(int x, int y, int otherX, int otherY, float floor, ref float high)
    {
        // high is measured from the floor, while Limit works with absolute heights. With floor 170
        // and high 330 it asks for 500; if the walls allow 400, high comes back as 230.
        high = walls.Limit(x, y, floor, walls.Limit(otherX, otherY, floor, floor + high)) - floor;
        return high >= LOWEST;
    }

    /// <summary>Where two walls meet.</summary>
    void SpinCorners(int x, int y, float floor)
    {
        for (int i = 0; i < 4; i++)
        {
            // The four diagonals: i from 0 to 3 gives (1, 1), (-1, 1), (1, -1) and (-1, -1).
            int sideX = i % 2 == 1 ? -1 : 1, sideY = i < 2 ? 1 : -1;
            if (tiles.IsWall(x + sideX, y) && tiles.IsWall(x, y + sideY) && Hash(x, y, i + 10) <= corner)
                AddCorner(x, y, sideX, sideY, Size(x, y, i) * 120, floor, ceiling * (0.55f + 0.4f * Hash(x, y, i + 20)), Alpha(x, y, i), Hash(x, y, i + 30) * 6.28f);
        }
    }

    void AddCorner(int x, int y, int sideX, int sideY, float size, float floor, float high, float alpha, float phase)
    {
        if (!Hangs(x + sideX, y, x, y + sideY, floor, ref high))
            return;
        float top = floor + high;
        // Hangs may have lowered high, and the web reaches down by size, so without this it could
        // go through the floor.
        size = MathF.Min(size, high);
        float atX = (x + 0.5f + sideX * 0.5f) * 100, atY = (y + 0.5f + sideY * 0.5f) * 100;
        // The first point sits in the corner, the second and fourth lie along the two walls, and
        // the third hangs lower and out in the room. Loose 4 lets just that third one sway.
        Add(new((atX, atY, top), 0.47f, 0.45f), new((atX, atY - sideY * size, top), 1, 0.45f), new((atX - 0.35f * sideX * size, atY - 0.35f * sideY * size, top - size), 0.95f, 0.95f),
            new((atX - sideX * size, atY, top), 0.47f, 1), alpha, loose: 4, phase);
    }

    /// <summary>Where a wall meets the floor.</summary>
    void SpinJunctions(int x, int y, float floor)
    {
        for (int i = 0; i < 4; i++)
        {
            var (sideX, sideY) = i switch { 0 => (1, 0), 1 => (-1, 0), 2 => (0, 1), _ => (0, -1) };
            if (!tiles.IsWall(x + sideX, y + sideY) || Hash(x, y, i + 40) > junction)
                continue;
            float size = Size(x, y, i + 44) * 90;
            // half runs along the wall and away points into it, so subtracting away leads into the
            // room. The web leans from the wall to the floor and is narrower at the bottom.
            GamePoint wall = ((x + 0.5f + sideX * 0.5f) * 100, (y + 0.5f + sideY * 0.5f) * 100, floor), half = new GamePoint(-sideY, sideX, 0) * (0.6f * size), away = new GamePoint(sideX, sideY, 0) * size;
            Add(new(wall + half + (0, 0, size), 0.05f, 0.1f), new(wall - half + (0, 0, size), 0.9f, 0.1f), new(wall - half * 0.3f - away + (0, 0, 2), 0.6f, 0.9f), new(wall + half * 0.3f - away + (0, 0, 2), 0.35f, 0.9f), Alpha(x, y, i + 44));
        }
    }

    /// <summary>From wall to wall over a way that is at most three tiles wide.</summary>
    void SpinOverWays(int x, int y, float floor)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            int stepX = 1 - axis, stepY = axis, behind = 0, ahead = 1;
            // behind counts the open tiles before this one and ahead the steps to the first wall
            // after it, so their sum is the width: in the middle of a way three tiles wide, 1 + 2.
            // The limits let through 2 + 3 at most.
            while (behind < 3 && tiles.IsOpen(x - (behind + 1) * stepX, y - (behind + 1) * stepY))
                behind++;
            while (ahead <= 3 && !tiles.IsWall(x + ahead * stepX, y + ahead * stepY))
                ahead++;
            if (ahead > 3 || behind > 2 || Hash(x, y, axis + 60) > hanging)
                continue;
            // Taken afresh for each axis, because Hangs changes it.
            float high = ceiling;
            if (!Hangs(x - (behind + 1) * stepX, y - (behind + 1) * stepY, x + ahead * stepX, y + ahead * stepY, floor, ref high))
                continue;
            // from is at most 0.55 and the lower corners add up to 0.35, so the web stays within
            // its picture.
            float drop = (80 + 90 * Hash(x, y, axis + 62)) * Size(x, y, 63), top = floor + high, from = 0.15f + 0.4f * Hash(x, y, axis + 64);
            GamePoint one = axis == 0 ? ((x - behind) * 100, y * 100 + 50, top) : (x * 100 + 50, (y - behind) * 100, top);
            GamePoint other = axis == 0 ? ((x + ahead) * 100, y * 100 + 50, top) : (x * 100 + 50, (y + ahead) * 100, top);
            // Loose 12 is 4 + 8, the two lower corners; the upper ones stay fixed at the walls.
            Add(new(one, 0, from), new(other, 1, from), new(other - (0, 0, 0.6f * drop), 1, from + 0.3f), new(one - (0, 0, drop), 0, from + 0.35f), Alpha(x, y, axis + 64) * 0.8f, loose: 12, Hash(x, y, 65) * 6.28f);
        }
    }

    void SpinThread(int x, int y, float floor)
    {
        if (Hash(x, y, 70) >= threads)
            return;
        float half = 2.5f + 2.5f * Hash(x, y, 72), atX = (x + Hash(x, y, 73)) * 100, atY = (y + Hash(x, y, 74)) * 100;
        float top = floor + ceiling, bottom = top - (80 + 160 * Hash(x, y, 71)), u = 0.2f + 0.6f * Hash(x, y, 75);
        Add(new((atX - half, atY, top), u, 0.47f), new((atX + half, atY, top), u + 0.02f, 0.47f), new((atX + half, atY, bottom), u + 0.02f, 0.53f), new((atX - half, atY, bottom), u, 0.53f), Alpha(x, y, 76) * 1.4f, loose: 12, Hash(x, y, 77) * 6.28f);
    }

    void SpinBetweenPillars()
    {
        // Pillars are sought up to three tiles on, so this margin keeps the search inside the map.
        for (int y = 3; y < SIZE - 3; y++)
        {
            for (int x = 3; x < SIZE - 3; x++)
            {
                if (!tiles.IsPillar(x, y))
                    continue;
                for (int axis = 0; axis < 2; axis++)
                {
                    // Looking just toward higher x and y meets each pair once.
                    for (int away = 2; away <= 3; away++)
                        SpinToPillar(x, y, axis, away);
                }
            }
        }
    }

    void SpinToPillar(int x, int y, int axis, int away)
    {
        int stepX = 1 - axis, stepY = axis;
        if (!tiles.IsPillar(x + away * stepX, y + away * stepY) || Hash(x, y, away + axis * 4 + 80) > pillar)
            return;
        for (int i = 1; i < away; i++)
        {
            if (!tiles.IsOpen(x + i * stepX, y + i * stepY))
                return;
        }
        float floor = FloorAt(x, y), high = ceiling * (0.6f + 0.3f * Hash(x, y, axis + 90));
        if (!Hangs(x, y, x + away * stepX, y + away * stepY, floor, ref high))
            return;
        float top = floor + high;
        // From the facing side of one pillar to that of the other: with away at 3 there are 200
        // between them.
        GamePoint from = axis == 0 ? ((x + 1) * 100, y * 100 + 50, top) : (x * 100 + 50, (y + 1) * 100, top), to = from + new GamePoint(stepX, stepY, 0) * ((away - 1) * 100);
        var middle = (from + to) / 2 - (0, 0, 160 * Size(x, y, axis + 91));
        // The third and fourth corners are the same point, which makes a hanging triangle. Both
        // must sway, hence 12, or the point would split.
        Add(new(from, 0, 0.2f), new(to, 1, 0.2f), new(middle, 0.5f, 0.95f), new(middle, 0.5f, 0.95f), Alpha(x, y, axis + 92), loose: 12, Hash(x, y, 93) * 6.28f);
    }

    void SpinOnBones()
    {
        int[] types = settings.Numbers("boneTypes", 16, 17, 26, 27, 28, 29, 34, 35, 36, 37, 38);
        float chance = settings.Number("bones", 0.5f);
        // The position in the list, counted from 1, feeds the dice, so another order of things
        // gives other webs.
        for (int i = 1; i <= things.Length; i++)
        {
            var thing = things[i - 1];
            if (!types.Contains(thing.Type) || Hash(i, thing.Type, 100) > chance)
                continue;
            float length = float.Lerp(smallest, largest, Hash(i, 1, 101)) * 110;
            var middle = thing.Place + (0, 0, 30 + 80 * Hash(i, 3, 103));
            Angles turn = Hash(i, 2, 102) * 360;
            GamePoint At(float x, float y, float z) => middle + Effect.Turned(turn, new GamePoint(x, y, z) * length);
            Add(new(At(-1, 0, 0.5f), 0.05f, 0.05f), new(At(1, 0, 0.4f), 0.95f, 0.05f), new(At(0.7f, 0.6f, -0.3f), 0.95f, 0.95f), new(At(-0.6f, 0.7f, -0.25f), 0.05f, 0.95f), float.Lerp(faintest, strongest, Hash(i, 4, 104)));
        }
    }

    /// <summary>Leaves out some everywhere, not only at the end.</summary>
    void ThinOut(int most)
    {
        if (most <= 0 || most >= webs.Count)
            return;
        float step = webs.Count / (float)most;
        // step is above 1, so the source lies at or after the target and is not yet overwritten.
        // Of 1800 webs with 900 to keep, place 3 takes web 6.
        for (int i = 0; i < most; i++)
            webs[i] = webs[(int)(step * i)];
        webs.RemoveRange(most, webs.Count - most);
    }

    /// <summary>One web in each square of so many tiles, at its first wall to the east or the west.</summary>
    void SpinGrid(int every)
    {
        if (every < 2)
            return;
        float alpha = settings.Number("gridAlpha", 0.6f);
        for (int row = 0; row < SIZE; row += every)
        {
            for (int column = 0; column < SIZE; column += every)
            {
                for (int i = 0; i < every * every; i++)
                {
                    int x = column + i % every, y = row + i / every;
                    int side = !tiles.IsOpen(x, y) ? 0 : tiles.IsWall(x + 1, y) ? 1 : tiles.IsWall(x - 1, y) ? -1 : 0;
                    if (side == 0)
                        continue;
                    AddToGrid(x, y, side, alpha);
                    break;
                }
            }
        }
    }

    void AddToGrid(int x, int y, int side, float alpha)
    {
        int what = side > 0 ? 140 : 141;
        float size = Size(x, y, what) * 130, floor = FloorAt(x, y), high = ceiling * (0.6f + 0.35f * Hash(x, y, what + 1));
        // With a second wall on this side it becomes a corner web, otherwise one flat on the wall.
        if (tiles.IsWall(x, y + 1))
        {
            AddCorner(x, y, side, 1, size, floor, high, alpha, Hash(x, y, 142) * 6.28f);
            return;
        }
        // One wall carries the whole web, so it is asked for twice.
        if (!Hangs(x + side, y, x + side, y, floor, ref high))
            return;
        // 0.48 instead of 0.5 keeps the flat web 2 in front of the wall: for x = 5 and side 1 it
        // is at 598, the wall at 600.
        float atX = (x + 0.5f + side * 0.48f) * 100, atY = y * 100 + 50, top = floor + high;
        Add(new((atX, atY - size / 2, top), 0.02f, 0.02f), new((atX, atY + size / 2, top), 0.98f, 0.02f), new((atX, atY + size / 2, top - size), 0.98f, 0.98f), new((atX, atY - size / 2, top - size), 0.02f, 0.98f), alpha);
    }
}
