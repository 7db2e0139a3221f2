/*
 * Builds the lamps, torches and fires, with the dungeon gate that carries two of them. Lights
 * pairs names with builders; Torch, WallTorch and FireBowl finish with Flames, and DungeonGate
 * calls FireBowl once for each side. Flames and glows are flat plates, mostly crossed so that they
 * show from several sides. Paint and placement stay set on the sculptor between calls, so a turned
 * plate needs At() after it before anything is built straight again.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What burns at night. The game lets its fires rise from places of their own, which the shapes follow.</summary>
static partial class Scenery
{
    /// <summary>
    /// The candle is small enough to be built in place: its flame plate starts at 18, inside wax
    /// that ends at 24, so the two never come apart.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Lights() =>
    [
        Shape("StreetLight01", StreetLight),
        Shape("Bonfire01", Bonfire),
        Shape("FireLight01", Torch),
        Shape("FireLight02", WallTorch),
        // Fires without a body: the game never shows these.
        Shape("Light01", Mark),
        Shape("Light02", Mark),
        Shape("Light03", Mark),
        Shape("DoungeonGate01", DungeonGate),
        Shape("SkyLantern", SkyLantern),
        Shape("Candle01", s => s.Paint(PLASTER).Loft(7, new(default, 4, 4), new(new(0, 0, 24), 4, 4)).Paint(FLAME).Plate(new(-10, 0, 18), new(10, 0, 18), new(10, 0, 44), new(-10, 0, 44))),
    ];

    static void StreetLight(Sculptor s)
    {
        s.Cover(IRON, 80).Loft(8, new(new(0, 0, -6), 16, 16), new(new(0, 0, 22), 10, 10), new(new(0, 0, 216), 6, 6)).Box(new(0, 0, 222), new(34, 34, 6)).Box(new(0, 0, 276), new(40, 40, 14), 0.3f);
        s.Paint(GLOW);
        // The plates reach from 204 to 296, centred on 250, close to the middle of the lit box at
        // 246.
        foreach (float angle in new[] { 0f, 90 })
            s.At(turnZ: angle).Plate(new(-46, 0, 204), new(46, 0, 204), new(46, 0, 296), new(-46, 0, 296));
        s.At().Paint(WINDOW).Box(new(0, 0, 246), new(26, 26, 44));
    }

    static void Bonfire(Sculptor s)
    {
        s.Cover(TIMBER, 60);
        // Six logs, 60 degrees apart, lean from 44 out on the ground to a shared point at 56.
        for (int i = 0; i < 6; i++)
            s.At(turnZ: i * 60).Loft(6, new(new(44, 0, 2), 8, 8), new(new(0, 0, 56), 6, 6));
        s.At();
        s.Paint(FLAME);
        // A plate looks the same after half a turn, so three of them 60 degrees apart cover the
        // circle. Starting at 20 keeps them off the lines of the logs.
        foreach (float angle in new[] { 20f, 80, 140 })
            s.At(turnZ: angle).Plate(new(-44, 0, 4), new(44, 0, 4), new(30, 0, 130), new(-30, 0, 130));
        s.At().Cover(ROCK, 60);
        // A step of 0.698 is 40 degrees, and nine of them close the circle.
        for (int i = 0; i < 9; i++)
            s.Ball(new(62 * MathF.Cos(i * 0.698f), 62 * MathF.Sin(i * 0.698f), 6), new(18, 16, 14), 6, 4);
    }

    static void Torch(Sculptor s)
    {
        const float HEIGHT = 178;
        s.Cover(TIMBER, 60).Loft(7, new(default, 8, 8), new(new(0, 0, HEIGHT), 6, 6)).Cover(IRON, 60).Loft(8, new(new(0, 0, HEIGHT - 6), 8, 8), new(new(0, 0, HEIGHT + 16), 17, 17));
        // The flame starts at HEIGHT, between the bowl's foot at HEIGHT - 6 and its lip at HEIGHT
        // + 16, so its lower edge is hidden in the iron.
        Flames(s, new(0, 0, HEIGHT), 26, 70);
    }

    /// <summary>Leans out of a wall that stands behind it.</summary>
    static void WallTorch(Sculptor s)
    {
        // The back plate ends at y = 0, where the wall begins, and everything else keeps to
        // negative y. The flame reaches only from -45 to -15, clear of the wall.
        s.Cover(IRON, 60).Box(new(0, -3, 10), new(14, 6, 40)).Box(new(0, -14, 22), new(6, 24, 6));
        s.Cover(TIMBER, 60).Loft(7, new(new(0, -16, -8), 4, 4), new(new(0, -29, 44), 6, 6)).Cover(IRON, 60).Loft(8, new(new(0, -28, 40), 7, 7), new(new(0, -30, 52), 12, 12));
        Flames(s, new(0, -30, 46), 15, 44);
    }

    /// <summary>
    /// A cube of 10 around the origin; Spark01 among the machines uses it too.
    /// </summary>
    static void Mark(Sculptor s) => s.Paint(FLAME).Box(default, new(10, 10, 10));

    /// <summary>Three legs and a bowl of coals.</summary>
    static void FireBowl(Sculptor s, Vector3 rim, float wide, float high)
    {
        // The rings run up the outside to the rim, step inwards at the same height, then drop 8 to
        // a point, which makes the lip and the hollow in one loft.
        s.Cover(IRON, 60).Loft(10, new(rim - new Vector3(0, 0, 20), wide * 0.5f, wide * 0.5f), new(rim, wide, wide), new(rim, wide * 0.86f, wide * 0.86f), new(rim - new Vector3(0, 0, 8), 0, 0));
        for (int i = 0; i < 3; i++)
        {
            // A step of 2.094 is 120 degrees. The feet end high + 4 below the rim: at the gate,
            // 134 - 136 = -2, just under the ground.
            var way = new Vector3(MathF.Cos(i * 2.094f), MathF.Sin(i * 2.094f), 0);
            s.Loft(5, new(rim + way * wide * 1.1f - new Vector3(0, 0, high + 4), 3.4f, 3.4f), new(rim + way * wide * 0.7f - new Vector3(0, 0, 8), 2.6f, 2.6f));
        }
        Flames(s, rim - new Vector3(0, 0, 6), wide * 0.8f, wide * 2);
    }

    /// <summary>
    /// Two upright plates cross above foot, each 2 * half wide. The paint is still FLAME
    /// afterwards, so the caller must choose its own before going on.
    /// </summary>
    static void Flames(Sculptor s, Vector3 foot, float half, float high)
    {
        s.Paint(FLAME);
        foreach (var across in (Vector3[])[new(half, 0, 0), new(0, half, 0)])
            s.Plate(foot - across, foot + across, foot + across + new Vector3(0, 0, high), foot - across + new Vector3(0, 0, high));
    }

    /// <summary>The way down into the dungeon: an arch in a mound of rock, and a fire on each side.</summary>
    static void DungeonGate(Sculptor s)
    {
        s.Rough(26, 90, 4).Cover(ROCK, 220).Loft(12, new(new(0, 70, -20), 300, 150), new(new(0, 76, 150), 240, 130), new(new(0, 80, 300), 130, 80), new(new(0, 84, 350), 0, 0)).Rough(0);
        foreach (int side in (int[])[-1, 1])
        {
            // The inner faces of the pillars are at x = 80 and the lintel starts at 244. The dark
            // plate behind reaches 82 and 246, so no light shows along its edges.
            s.Cover(WALL, 150).Box(new(side * 112, -86, 110), new(64, 70, 240)).Cover(ROCK, 90).Box(new(side * 112, -86, 236), new(80, 86, 20));
            FireBowl(s, new(side * 150, -150, 134), 30, 132);
        }
        s.Cover(WALL, 150).Box(new(0, -86, 272), new(300, 76, 56)).Cover(ROCK, 120).Box(new(0, -90, 306), new(330, 90, 16));
        // Steps lead into the dark.
        s.Paint(NIGHT).Plate(new(-82, -84, -10), new(82, -84, -10), new(82, -84, 246), new(-82, -84, 246));
        s.Cover(ROCK, 120).Box(new(0, -130, 4), new(190, 50, 16)).Box(new(0, -112, 14), new(170, 30, 18));
        s.Cover(IRON, 60);
        // Five bars, 32 apart, start inside the lintel and end in points at 170, like a raised
        // grating. They hang 8 in front of the dark plate.
        for (int i = -2; i <= 2; i++)
            s.Loft(4, new(new(i * 32, -92, 246), 4, 4), new(new(i * 32, -92, 190), 3, 3), new(new(i * 32, -92, 170), 0, 0));
    }

    /// <summary>A paper lantern that hangs in the air.</summary>
    static void SkyLantern(Sculptor s)
    {
        s.Paint(LIT_PAPER).Loft(8, new(default, 15, 15), new(new(0, 0, 30), 20, 20), new(new(0, 0, 48), 14, 14), new(new(0, 0, 54), 0, 0));
        s.Paint(SOFT_GLOW);
        // The glow spans -46 to 94, centred on 24, near the middle of the paper, which ends at 54.
        foreach (float angle in new[] { 0f, 90 })
            s.At(turnZ: angle).Plate(new(-70, 0, -46), new(70, 0, -46), new(70, 0, 94), new(-70, 0, 94));
        s.At();
    }
}
