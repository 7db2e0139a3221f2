/*
 * Makes the landscape below the login screen's flight and writes it out under number 78. The
 * closed line flight shapes much of it: mountains stand back from it, trees leave it free, the
 * scattered grass keeps near it and the lanterns gather around its points. Make sets the heights
 * first, because the rock cover and the lanterns read them, then covers and light, village and
 * castle, plants, and at last the sky with its lanterns.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The evening valley over which the login screen flies: a lake with a village, a castle, and woods around them.</summary>
static class ValleyMap
{
    const int NUMBER = 78;

    const float FLOOR = 165;

    // The way of the flight in tiles; nothing tall may stand on it. It climbs over a hill in the west.
    static readonly Vector2[] flight =
    [
        new(112, 207), new(109, 209), new(105, 211), new(99, 212), new(93, 211), new(88, 209), new(83, 206), new(78, 202), new(73, 197), new(67, 189),
        new(62, 184), new(56, 180), new(49, 178), new(43, 180), new(38, 184), new(34, 187), new(32, 192), new(32, 198), new(35, 205), new(40, 211),
        new(48, 215), new(54, 217), new(59, 215), new(64, 211), new(69, 205), new(71, 200), new(74, 192), new(78, 186), new(82, 182), new(89, 179),
        new(96, 179), new(103, 182), new(112, 189), new(115, 194), new(116, 199), new(116, 203), new(113, 206), new(112, 207),
    ];

    static readonly Vector2 lake = new(96, 195), castle = new(47, 198), hill = new(36, 187);

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        map.Heights((x, y) =>
        {
            var place = new Vector2(x, y);
            float away = Scatter.ToPath(x, y, flight), wild = 1 - Scatter.Fade(away, 5, 24);
            // The mountains are held down near the flight up to 24 tiles, near the lake up to 20
            // and near the castle up to 14. The factors multiply, so a single 0 is enough to
            // flatten a place.
            float mountains = wild * (300 + 1900 * Noise.Clouds(x / 256, y / 256, 14, seed, 4)) * (1 - Scatter.Fade(Vector2.Distance(place, lake), 8, 20)) * (1 - Scatter.Fade(Vector2.Distance(place, castle), 6, 14));
            float rise = 150 * Scatter.Fade(Vector2.Distance(place, hill), 3, 9) + 90 * Scatter.Fade(Vector2.Distance(place, castle), 5, 9);
            return FLOOR + Scatter.Hills(x, y, 10, seed) * (1 - Lake(x, y)) + mountains + rise;
        });
        // The first twelve points of the flight, as far as (56, 180), are a road as well: meadow
        // keeps 3 tiles off them, and earth is laid along them below.
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed) * Math.Clamp((Scatter.ToPath(x, y, flight.AsSpan(0, 12)) - 3) / 2, 0, 1));
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (map.HeightAt(x, y) - 760) / 100));
        map.Cover(GroundArt.EARTH, (x, y) => Scatter.Fade(Scatter.ToPath(x, y, flight.AsSpan(0, 12)), 0.6f, 2.2f));
        map.Cover(GroundArt.WATER, (x, y) => Lake(x, y));
        // By the moon. The game shows dark maps brighter, but never so much that it would be day.
        map.Light((x, y) => new Vector3(0.26f, 0.33f, 0.52f) * (0.8f + 0.4f * Noise.Clouds(x / 256f, y / 256f, 20, seed + 1)));
        Village(map, seed);
        Castle(map);

        // None on the water or within 4.6 tiles of the flight, dense up to 22, thinner up to 60.
        // The arms are tried in order, so the smaller limits have to come first.
        float Woods(float x, float y) => Lake(x, y) > 0 ? 0 : Scatter.ToPath(x, y, flight) switch { < 4.6f => 0, < 22 => 0.55f, < 60 => 0.3f, _ => 0 };
        Scatter.Over(map, ["Tree01", "Tree02", "Tree13", "Tree03", "Tree02", "Tree05"], 3, seed, (x, y) => Vector2.Distance(new(x, y), castle) < 11 || Vector2.Distance(new(x, y), lake) < 15 ? 0 : Woods(x, y), 1.15f, 2);
        Scatter.Over(map, ["Grass01", "Grass03", "Grass02", "Grass01", "Grass05", "Tree08", "Stone02"], 1.6f, seed + 1, (x, y) => Lake(x, y) > 0 ? 0 : Scatter.Fade(Scatter.ToPath(x, y, flight), 9, 12) * 0.7f, 1.1f);
        Scatter.Over(map, ["Stone04", "Stone05"], 9, seed + 2, (x, y) => Woods(x, y) * 0.5f, 1.4f, 2);
        // Lanterns is an iterator and reads the heights only while it is being gone through, so
        // the call has to come after Heights.
        ValleySky.Hang(map, assets, $"Object{NUMBER}/", flight, Lanterns(map, seed), seed);
        map.Write(assets, NUMBER, seed);
    }

    /// <summary>
    /// Stretching y by 1.35 for both points makes the lake an ellipse: full water reaches 9 tiles
    /// from the centre along x but 6.7 along y, and it ends at 11.5 and 8.5.
    /// </summary>
    static float Lake(float x, float y) => Scatter.Fade(Vector2.Distance(new Vector2(x, y) * new Vector2(1, 1.35f), lake * new Vector2(1, 1.35f)), 9, 11.5f);

    static void Village(Landscape map, int seed)
    {
        string[] houses = ["House01", "House03", "House04", "House02", "House05"];
        for (int i = 0; i < 9; i++)
        {
            float angle = i * MathF.Tau / 9;
            var place = lake + new Vector2(MathF.Cos(angle) * 14.2f, MathF.Sin(angle) * 10.6f);
            // A house too near the flight is left out together with its glow and lamp; i goes on,
            // so the others keep their places and models.
            if (Scatter.ToPath(place.X, place.Y, flight) < 4.5f)
                continue;
            map.Place(houses[i % houses.Length], place.X, place.Y, angle * 180 / MathF.PI - 90, 0.9f, 3);
            map.Glow(place.X, place.Y, 5, new(0.3f, 0.2f, 0.04f));
            Lamp(map, lake + (place - lake) * 0.86f + new Vector2(1.5f, 0));
        }
        // At 10.8 by 8 tiles this ring lies in the strip where the water of Lake fades out.
        for (int i = 0; i < 26; i++)
        {
            float angle = i * MathF.Tau / 26;
            map.Place(i % 3 == 0 ? "Stone02" : "Grass04", lake.X + MathF.Cos(angle) * 10.8f, lake.Y + MathF.Sin(angle) * 8, Noise.Random(i, 0, seed) * 360);
        }
    }

    /// <summary>The village celebrates: lanterns rise over the whole valley.</summary>
    static IEnumerable<(Vector3 Place, float Scale)> Lanterns(Landscape map, int seed)
    {
        for (int i = 0; i < 320; i++)
        {
            var near = flight[i % flight.Length];
            float x = near.X + (Noise.Random(i, 1, seed) - 0.5f) * 34, y = near.Y + (Noise.Random(i, 2, seed) - 0.5f) * 34;
            float low = map.HeightAt(x, y) + 500, high = ValleySky.HeightAt(x, y, flight) - 200;
            // A lantern hangs between 500 above the ground and 200 below the flight. Where that
            // leaves no room, or within 1.5 tiles of the flight's line, the try is dropped, so
            // fewer than 320 may come out. Tiles are turned into units of 100 each.
            if (Scatter.ToPath(x, y, flight) > 1.5f && high > low)
                yield return (new(x * 100, y * 100, float.Lerp(low, high, Noise.Random(i, 4, seed))), 0.8f + Noise.Random(i, 3, seed) * 0.6f);
        }
    }

    static void Castle(Landscape map)
    {
        const float HALF = 5;
        foreach (float x in new[] { -1f, 1 })
        {
            foreach (float y in new[] { -1f, 1 })
                map.Place("StoneWall02", castle.X + x * HALF, castle.Y + y * HALF, scale: 1.5f, shadow: 3);
            // along takes -3.6, -1.6, 0.4, 2.4 and 4.4. x also picks the wall that runs along x:
            // where it is -1, towards lower y, the middle three pieces are left out to make room
            // for StoneWall03.
            for (float along = -HALF + 1.4f; along < HALF - 0.5f; along += 2)
            {
                map.Place("StoneWall01", castle.X + x * HALF, castle.Y + along + 0.3f, 90, 1.1f);
                if (x > 0 || MathF.Abs(along) > 2.5f)
                    map.Place("StoneWall01", castle.X + along + 0.3f, castle.Y + x * HALF, 0, 1.1f);
            }
            Lamp(map, castle + new Vector2(x * 2.2f, -HALF - 1.5f));
        }
        map.Place("StoneWall03", castle.X, castle.Y - HALF, scale: 1, shadow: 3);
        map.Place("StoneWall02", castle.X, castle.Y, scale: 2.6f, shadow: 4);
    }

    static void Lamp(Landscape map, Vector2 place)
    {
        map.Place("StreetLight01", place.X, place.Y);
        map.Glow(place.X, place.Y, 5, new(0.4f, 0.26f, 0.06f));
    }
}
