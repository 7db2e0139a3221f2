/*
 * Builds the landscape behind the character selection in one pass and writes it out under number
 * 75. Make sets the heights first, because the rock cover reads them back, then the other covers
 * and the light, then castle, fires and statues, and last the plants. The paving and the trees'
 * clearings are measured from stands and castle, so moving one of these shifts them too, while
 * fires and statues have places of their own.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The place where the characters of an account stand to be chosen, seen from the east: a terrace before a castle and its mountains.</summary>
static class StageMap
{
    const int NUMBER = 75;

    const float FLOOR = 163;

    // Five figures stand in a shallow arc; the camera is some 17 tiles to their east.
    static readonly Vector2[] stands = [new(80.1f, 188.9f), new(79.9f, 191.5f), new(80.5f, 194), new(81.3f, 196.5f), new(82.8f, 198.5f)];

    static readonly Vector2 castle = new(56, 199);

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        map.Heights((x, y) =>
        {
            // The mountains begin west of x = 68 and are full at 38. Squaring keeps their foot
            // gentle: at x = 53 back is 0.5 and only a quarter of the height counts.
            float back = Math.Clamp((68 - x) / 30, 0, 1), mountains = back * back * (500 + 1500 * Noise.Clouds(x / 256, y / 256, 22, seed, 4));
            float mound = Scatter.Fade(Vector2.Distance(new(x, y), castle), 7, 14);
            // Hills are zero within 9 tiles of (82, 193) and whole from 17 on, so the five
            // figures, who stand less than 6 tiles from there, have level ground.
            float ground = FLOOR + Scatter.Hills(x, y, 26, seed) * Math.Clamp((Vector2.Distance(new(x, y), new(82, 193)) - 9) / 8, 0, 1);
            return float.Lerp(ground + mountains, FLOOR + 190, mound);
        });
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed));
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (map.HeightAt(x, y) - 640) / 100));
        map.Cover(GroundArt.PLAZA, (x, y) => MathF.Max(Scatter.Fade(Scatter.ToPath(x, y, stands), 2.2f, 3.4f), Scatter.Fade(Scatter.ToPath(x, y, [stands[2], castle]), 0.8f, 2)));
        map.Light((x, y) => new Vector3(0.66f, 0.66f, 0.72f) * (0.85f + 0.3f * Noise.Clouds(x / 256f, y / 256f, 20, seed + 1)));

        // side mirrors the castle about its middle. Wall pieces come 3.4 and 5.4 tiles off it,
        // which leaves the gap that StoneWall03 fills.
        foreach (float side in new[] { -1f, 1 })
        {
            map.Place("StoneWall02", castle.X + 4, castle.Y + side * 7, scale: 1.7f, shadow: 4);
            map.Place("StoneWall02", castle.X - 5, castle.Y + side * 4, scale: 2.3f, shadow: 4);
            for (float along = 3.4f; along < 7; along += 2)
                map.Place("StoneWall01", castle.X + 4, castle.Y + side * along, 90, 1.2f);
        }
        map.Place("StoneWall03", castle.X + 4, castle.Y, 90, 1.1f);
        map.Place("StoneWall02", castle.X - 8, castle.Y, scale: 3.2f, shadow: 5);

        foreach (var place in new Vector2[] { new(77, 187), new(76.6f, 192.8f), new(78, 198.4f), new(80.4f, 201.6f), new(71, 194), new(71, 198) })
        {
            map.Place("FireLight01", place.X, place.Y);
            map.Glow(place.X, place.Y, 4, new(0.2f, 0.12f, 0.02f));
        }
        map.Place("StoneStatue01", 74.5f, 190, 90, 1.1f, 2);
        map.Place("StoneStatue01", 77.5f, 203, 60, 1.1f, 2);

        // The camera looks over this strip; tall things may only frame it.
        float Open(float x, float y) => MathF.Min(Scatter.ToPath(x, y, [new(98, 189), castle]), Scatter.ToPath(x, y, stands));
        // Trees need x from 38 to 92, y from 168 to 226, 6 tiles of room from the view and the
        // figures, and 11 from the castle.
        Scatter.Over(map, ["Tree02", "Tree13", "Tree01", "Tree05", "Tree07"], 2.6f, seed, (x, y) => x is < 38 or > 92 || y is < 168 or > 226 || Open(x, y) < 6 || Vector2.Distance(new(x, y), castle) < 11 ? 0 : 0.7f, 1, 2);
        Scatter.Over(map, ["Grass01", "Grass02", "Grass05", "Grass01", "Grass03", "Stone02"], 1.3f, seed + 1, (x, y) => x is < 60 or > 84 || y is < 178 or > 212 || Scatter.ToPath(x, y, stands) < 3 ? 0 : 0.6f);
        map.Write(assets, NUMBER, seed);
    }
}
