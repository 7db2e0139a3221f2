/*
 * Searches a map once, in the constructor, and leaves three lists of places in tiles. The order
 * matters: configured things enter lights first, HangTorches adds each torch to it, and Pick then
 * chooses braziers and after them shafts, keeping both away from the lights gathered so far.
 * Nothing is left to chance; fixed scan orders and a sort make the result repeat for the same map,
 * things and settings.
 */
using System.Numerics;

namespace Orvane;

/// <summary>Finds where torches hang, braziers stand and light falls in. The same map always has them at the same places.</summary>
sealed class DungeonSpots
{
    const int SIZE = MapLoader.SIZE;

    /// <summary>
    /// The step towards the wall, and the heading of the model. HangTorches relies on the order:
    /// each odd entry is the opposite of the one before it.
    /// </summary>
    static readonly (int X, int Y, float Turn)[] sides = [(1, 0, -90), (-1, 0, 90), (0, 1, 0), (0, -1, 180)];

    readonly DungeonTiles tiles;
    readonly PlacedThing[] things;
    readonly float[] brightness = new float[MapLoader.CELLS];
    readonly float usual;
    // In tiles.
    readonly List<Vector2> lights = [];

    public DungeonSpots(DungeonTiles tiles, Section settings, int map, PlacedThing[] things)
    {
        (this.tiles, this.things) = (tiles, things);
        var picture = MapLoader.ReadLightPicture(map);
        for (int i = 0; i < picture.Length; i++)
            brightness[i] = (picture[i].X + picture[i].Y + picture[i].Z) / 3;
        // The map's own average is the measure for dark, so by default a brazier needs a tile of
        // at most 0.9 times it.
        usual = brightness.Average();

        AddThings(settings.Numbers("lightTypes", 18, 19, 20, 23, 24, 40), lights);
        if (settings.Part("torches") is { IsOn: true } torches)
            HangTorches(torches);
        // Torches count as lights for braziers, and both for the shafts.
        Braziers = Pick(settings.Part("braziers"), open: 2, gap: 9, away: 5, dark: 0.9f, most: 80);
        lights.AddRange(Braziers);
        Shafts = Pick(settings.Part("shafts"), open: 4, gap: 14, away: 4, dark: 1.2f, most: 30);
    }

    /// <summary>Places in tiles, and the heading of the model.</summary>
    public List<(Vector2 Place, float Turn)> Torches { get; } = [];
    public List<Vector2> Braziers { get; }
    public List<Vector2> Shafts { get; }

    void AddThings(int[] types, List<Vector2> to)
    {
        foreach (var thing in things)
        {
            if (types.Contains(thing.Type))
                to.Add(new(thing.Place.X / 100, thing.Place.Y / 100));
        }
    }

    void HangTorches(Section settings)
    {
        const int NEIGHBOURS = 60;
        List<Vector2> avoided = [];
        AddThings(settings.Numbers("avoidTypes", 18, 23, 24), avoided);
        // At least 2, since every is a divisor and half of it shifts the torches of opposite
        // walls.
        int every = Math.Max((int)settings.Number("every", 7), 2), most = (int)settings.Number("max", 700);
        float away = settings.Number("avoid", 2.5f), gap = settings.Number("minGap", 4);

        // The two outer rows, like the two outer columns below, are left out, because the wall
        // check looks two tiles ahead.
        for (int cell = 2 * SIZE; cell < (SIZE - 2) * SIZE; cell++)
        {
            int x = cell % SIZE, y = cell / SIZE;
            if (x is < 2 or > SIZE - 3 || !tiles.IsOpen(x, y))
                continue;
            for (int i = 0; i < sides.Length && Torches.Count < most; i++)
            {
                var (sideX, sideY, turn) = sides[i];
                // Walls that look at each other have their torches by turns.
                int along = (sideX != 0 ? y : x) + (i % 2 == 1 ? every / 2 : 0);
                // With every at 7, a wall on the side of larger x gets torches at y = 7, 14, 21,
                // and one on the other side at y = 4, 11, 18, where y + 3 divides by 7.
                if (along % every != 0 || !IsStraightWall(x, y, sideX, sideY))
                    continue;
                // 0.42 from the middle leaves the torch 0.08 short of the wall's tile: x = 10 with
                // side 1 gives 10.92.
                var place = new Vector2(x + 0.5f + sideX * 0.42f, y + 0.5f + sideY * 0.42f);
                if (IsNear(avoided, place, away, avoided.Count) || IsNearTorch(place, gap, NEIGHBOURS))
                    continue;
                Torches.Add((place, turn));
                lights.Add(place);
            }
        }
    }

    /// <summary>Two tiles deep, and no corner beside it.</summary>
    bool IsStraightWall(int x, int y, int sideX, int sideY)
    {
        if (!tiles.IsWall(x + sideX, y + sideY) || !tiles.IsWall(x + 2 * sideX, y + 2 * sideY))
            return false;
        for (int step = -1; step <= 1; step += 2)
        {
            // Turns the side by a quarter to step along the wall: for (1, 0) the tiles looked at
            // are y - 1 and y + 1.
            int nextX = x - sideY * step, nextY = y + sideX * step;
            if (!tiles.IsOpen(nextX, nextY) || !tiles.IsWall(nextX + sideX, nextY + sideY))
                return false;
        }
        return true;
    }

    bool IsNearTorch(Vector2 place, float gap, int neighbours)
    {
        // Only the latest torches are compared, which bounds the work for each place; one hung
        // before these is not looked at.
        for (int i = Math.Max(Torches.Count - neighbours, 0); i < Torches.Count; i++)
        {
            if (Vector2.Distance(Torches[i].Place, place) < gap)
                return true;
        }
        return false;
    }

    static bool IsNear(List<Vector2> others, Vector2 place, float distance, int count)
    {
        for (int i = 0; i < count; i++)
        {
            if (Vector2.Distance(others[i], place) < distance)
                return true;
        }
        return false;
    }

    /// <summary>Open floor away from all lights, the darkest first.</summary>
    List<Vector2> Pick(Section settings, int open, float gap, float away, float dark, int most)
    {
        List<Vector2> chosen = [];
        if (!settings.IsOn)
            return chosen;
        open = Math.Max((int)settings.Number("open", open), 0);
        (gap, away, dark, most) = (settings.Number("gap", gap), settings.Number("away", away), settings.Number("dark", dark), (int)settings.Number("max", most));

        List<(float Light, int Y, int X)> candidates = [];
        for (int y = open; y < SIZE - open; y += 2)
        {
            for (int x = open; x < SIZE - open; x += 2)
            {
                float light = brightness[x + y * SIZE];
                if (light <= dark * usual && tiles.IsOpenAround(x, y, open))
                    candidates.Add((light, y, x));
            }
        }
        // Tuples compare by light, then Y, then X, so tiles that are equally bright keep a fixed
        // order.
        candidates.Sort();
        foreach (var (_, y, x) in candidates)
        {
            if (chosen.Count >= most)
                break;
            var place = new Vector2(x + 0.5f, y + 0.5f);
            // The distance away holds against the lights, and gap among the places chosen in this
            // call.
            if (!IsNear(lights, place, away, lights.Count) && !IsNear(chosen, place, gap, chosen.Count))
                chosen.Add(place);
        }
        return chosen;
    }
}
