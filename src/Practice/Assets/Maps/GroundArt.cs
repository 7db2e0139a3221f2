/*
 * Gives the maps a shared set of ground tiles: a number, a name and a painted picture for each.
 * The constants index Names and select the case in Paint, so the three must be changed together.
 * Maps may wrap Paint to replace or tint some tiles, as FortressMap does. Blades is separate from
 * the numbers and draws a strip of upright grass.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The pictures with which the ground is laid, by the numbers that the maps use for them. Some maps show number 10 with holes, so nothing here needs it.</summary>
static class GroundArt
{
    public const byte GRASS = 0, MEADOW = 1, EARTH = 2, PEBBLES = 3, FLOOR = 4, WATER = 5, BOARDS = 6, PLAZA = 7, SLABS = 8, CLIFF = 9, MOSS = 10, GRAVEL = 11, BRICKS = 12, MOSAIC = 13;

    /// <summary>
    /// The order is that of the constants: MOSS is 10 and stands for "TileRock04". Inserting a name
    /// in the middle would shift those behind it.
    /// </summary>
    public static readonly string[] Names =
    [
        "TileGrass01", "TileGrass02", "TileGround01", "TileGround02", "TileGround03", "TileWater01", "TileWood01",
        "TileRock01", "TileRock02", "TileRock03", "TileRock04", "TileRock05", "TileRock06", "TileRock07",
    ];

    /// <summary>
    /// A number without a case throws, so a new constant needs one here.
    /// </summary>
    public static Picture Paint(byte tile, int seed) => tile switch
    {
        GRASS => Surfaces.Foliage(new(42, 72, 34), new(112, 138, 66), 5200, 15, 3.2f, seed, upright: true),
        MEADOW => Surfaces.Foliage(new(48, 76, 36), new(132, 146, 72), 4600, 16, 3.2f, seed, upright: true, flowers: new SKColor(206, 172, 104)),
        EARTH => Surfaces.Earth(new(122, 94, 64), new(150, 130, 104), 0.12f, seed),
        PEBBLES => Surfaces.Earth(new(116, 92, 66), new(146, 140, 128), 0.6f, seed),
        FLOOR => Surfaces.Planks(new(150, 102, 62), 6, seed),
        WATER => Surfaces.Water(new(26, 74, 104), new(130, 186, 204), seed),
        BOARDS => Surfaces.Planks(new(150, 110, 70), 8, seed),
        PLAZA => Surfaces.Cobbles(new(154, 149, 141), new(112, 106, 97), 17, seed),
        SLABS => Surfaces.Blocks(new(160, 154, 146), new(84, 78, 70), 4, 3, seed),
        MOSS => Surfaces.Cobbles(new(158, 160, 134), new(74, 106, 52), 7, seed),
        CLIFF => Surfaces.Rock(new(158, 144, 128), seed),
        GRAVEL => Surfaces.Cobbles(new(176, 166, 150), new(130, 116, 96), 20, seed),
        BRICKS => Surfaces.Blocks(new(146, 88, 66), new(108, 96, 86), 8, 4, seed),
        MOSAIC => Surfaces.Blocks(new(150, 84, 66), new(190, 174, 142), 8, 8, seed, 0.04f),
        _ => throw new ArgumentOutOfRangeException(nameof(tile)),
    };

    /// <summary>Four clumps of blades beside each other, to stand upright on a ground: twice as high in the world as here.</summary>
    public static Picture Blades(SKColor dark, SKColor light, int seed, SKColor? flowers = null) => Picture.Draw(256, 32, canvas =>
    {
        // CLUMPS * WIDE must equal the picture's width of 256.
        const int CLUMPS = 4, WIDE = 64, BLADES = 34;
        for (int i = 0; i < CLUMPS * BLADES; i++)
        {
            float At(int what) => Noise.Random(i, what, seed);
            // The whole-number division picks the clump: blade 70 is in clump 70 / 34 = 2, which
            // starts at 128. Heights run from about 11 to 30 of the 32 pixels.
            float left = i / BLADES * WIDE, foot = left + 4 + At(0) * (WIDE - 8), high = 32 * (0.35f + 0.6f * At(1));
            // The tip leans up to 9 pixels either way, but is held within its own clump so that no
            // blade is cut where the strip is divided.
            float tip = Math.Clamp(foot + (At(2) - 0.5f) * 18, left + 1, left + WIDE - 1);
            // Five points from foot to tip and back; y counts downwards, so 32 is the ground.
            canvas.Polygon(Palette.Mix(dark, light, 0.2f + 0.8f * At(3)), new(foot - 1.6f, 32), new((foot + tip) / 2 - 1, 32 - high * 0.6f), new(tip, 32 - high), new((foot + tip) / 2 + 1, 32 - high * 0.6f), new(foot + 1.6f, 32));
            if (flowers is { } colour && i % 11 == 0)
                canvas.Dot(colour, tip, 32 - high + 1, 2);
        }
    });
}
