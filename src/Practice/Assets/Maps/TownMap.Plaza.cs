/*
 * Furnishes the middle of the town: Town sets the fountain, houses, lamps and trees and calls
 * Market for the stalls, while Wear tints the paving as a factor in the light of the whole map.
 * Build is given a point to face, often the plaza's centre, where Place takes an angle. The houses
 * are laid out around the plaza by angle and distance; the other things have fixed tile positions.
 */
using System.Numerics;

namespace Orvane.Practice;

// The houses and stalls around the plaza. Its east side is left free for the ring that the game builds there.
static partial class TownMap
{
    /// <summary>Where people walk most the stones are bright and warm, at the edges dark.</summary>
    static readonly Vector2[][] worn =
    [
        [new(117, 121.5f), new(144, 121)], [new(131, 109), plaza, new(127.5f, 127), new(131, 134)], [plaza, new(133.5f, 127), new(136, 128)],
        [new(121, 126), new(126, 122)], [new(121, 116), new(126, 121)], [new(126, 116), plaza], [new(136, 117), plaza],
    ];

    static Vector3 Wear(float x, float y)
    {
        // onStones ends the tint where the paving ends. way starts at the largest float so that
        // the first worn line replaces it, and the nearest line wins.
        float onStones = Scatter.Fade(Vector2.Distance(new(x, y), plaza), 11, 13), way = float.MaxValue;
        foreach (var line in worn)
            way = MathF.Min(way, Scatter.ToPath(x, y, line));
        // Further than 13 tiles from the centre the result is one, which leaves the light
        // unchanged when multiplied in. On the stones it is warm along a worn line and cold from
        // 2.4 tiles beside it.
        return Vector3.Lerp(Vector3.One, Vector3.Lerp(new(0.84f, 0.85f, 0.88f), new(1.1f, 1.06f, 0.98f), Scatter.Fade(way, 0.4f, 2.4f)), onStones);
    }

    static void Town(Landscape map)
    {
        map.Build("Waterspout01", new(130.5f, 127), plaza, 3, 3);
        map.Build("StoneStatue01", new(124, 128.5f), plaza, 2, 2);
        (string Model, float Angle, float Away, float Width, float Depth)[] houses =
        [
            ("House02", 62, 19, 7, 5.4f), ("House01", 118, 19, 6, 5), ("House03", 208, 20, 5.4f, 4.6f), ("House01", 238, 19, 6, 5),
            ("House05", 302, 20, 8.4f, 5.6f), ("House02", 334, 20, 7, 5.4f), ("House03", 102, 32, 5.4f, 4.6f),
        ];
        foreach (var (model, angle, away, width, depth) in houses)
        {
            // Degrees become a direction, with 0 pointing east: 62 at 19 tiles gives about (139.4,
            // 138.3). No angle lies between 334 and 62 by way of 0, which keeps the east side
            // free.
            var way = new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180));
            map.Build(model, plaza + way * away, plaza, width, depth);
        }
        Market(map);

        // Beside the ways, never on them.
        foreach (var (x, y) in new[] { (117.5f, 124.5f), (117.5f, 119.5f), (127.5f, 109.5f), (134.5f, 109.5f), (127.5f, 133.5f), (134.5f, 135.5f), (147.5f, 123.5f), (144.5f, 116.5f) })
            Lamp(map, new(x, y));
        map.Build("Well01", new(141.5f, 113.5f), plaza, 1.6f, 1.6f);
        map.Build("Carriage01", new(116.5f, 113.5f), plaza, 1.4f, 2.4f);
        map.Build("Sign01", new(133.5f, 137.5f), new(133.5f, 120), 1, 1);
        foreach (var (x, y) in new[] { (116.5f, 117.5f), (116.5f, 126.5f), (137.5f, 109.5f), (124.5f, 109.5f), (129, 136.5f), (145.5f, 134.5f) })
            map.Build("Tree05", new(x, y), plaza, 1, 1, 0.8f);
        foreach (var (x, y) in new[] { (127.5f, 129.5f), (133.5f, 129.5f) })
            map.Build("Furniture03", new(x, y), new(130.5f, 127), 1.2f, 1);
        foreach (var (x, y, turn, scale) in new[] { (133.4f, 124.3f, 20f, 0.9f), (126.2f, 112.6f, 80f, 0.8f), (124.4f, 120.2f, 150f, 0.6f), (137.6f, 121.6f, 240f, 0.7f) })
            map.Place("HouseEtc03", x, y, turn, scale);
    }

    /// <summary>Each merchant stands before his goods.</summary>
    static void Market(Landscape map)
    {
        // The point to face lies 40 tiles towards lower y, and lean shifts it sideways: 14 turns a
        // stall about 19 degrees to the east, a negative lean turns it to the west.
        var customers = new Vector2(0, -40);
        void Stall(string model, float x, float y, float lean) => map.Build(model, new(x, y), new Vector2(x + lean, y) + customers, 2, 1);

        Stall("Furniture04", 120.5f, 127, 14);
        Stall("Furniture07", 119.5f, 118.8f, 18);
        Stall("Furniture02", 138.5f, 119, -10);
        Stall("Beer01", 126.2f, 131.8f, 6);
        // The smith works in the open.
        Stall("Furniture06", 123.6f, 113.4f, 24);
        map.Build("Furniture05", new(127.35f, 116.5f), new(127.35f, 100), 1, 1);
        map.Build("HouseEtc01", new(121.4f, 114.8f), new(126, 110), 1.6f, 1);
        // This glow has no model of its own; it belongs to the smith's stall at (123.6, 113.4) and
        // has to be moved with it.
        map.Glow(124, 113, 3, new(0.16f, 0.07f, 0));
        // The vault's keeper.
        map.Build("TreasureChest01", new(136.5f, 118.5f), new(135, 100), 1, 1);

        foreach (var (x, y, turn) in new[] { (121.9f, 124.2f, 28f), (121.4f, 116.6f, 60f), (138.6f, 115.6f, -8f) })
            map.Place("Curtain01", x, y, turn);
        foreach (var (x, y) in new[] { (118.5f, 126.5f), (140.5f, 119.5f), (118.2f, 115.5f), (128.6f, 132.6f) })
            map.Build("HouseEtc02", new(x, y), plaza, 1, 1, 0.8f);
        foreach (var (x, y) in new[] { (122.5f, 127.5f), (124.5f, 132.5f), (140.5f, 111.5f), (121.5f, 111.5f) })
            map.Build("TreasureDrum01", new(x, y), plaza, 1, 1);
    }

    /// <summary>
    /// Model and light are separate entries in the map, so both are set here from one place and
    /// stay together.
    /// </summary>
    static void Lamp(Landscape map, Vector2 place)
    {
        map.Build("StreetLight01", place, plaza, 1, 1);
        map.Glow(place.X, place.Y, 3, new(0.12f, 0.08f, 0.01f));
    }
}
