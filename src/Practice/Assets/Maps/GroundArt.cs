using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The pictures with which the ground is laid, by the numbers that the maps use for them. Some maps show number 10 with holes, so nothing here needs it.</summary>
static class GroundArt
{
    public const byte GRASS = 0, MEADOW = 1, EARTH = 2, PEBBLES = 3, FLOOR = 4, WATER = 5, BOARDS = 6, PLAZA = 7, SLABS = 8, CLIFF = 9, MOSS = 10, GRAVEL = 11, BRICKS = 12, MOSAIC = 13;

    public static readonly string[] Names =
    [
        "TileGrass01", "TileGrass02", "TileGround01", "TileGround02", "TileGround03", "TileWater01", "TileWood01",
        "TileRock01", "TileRock02", "TileRock03", "TileRock04", "TileRock05", "TileRock06", "TileRock07",
    ];

    public static Picture Paint(byte tile, int seed) => tile switch
    {
        GRASS => Surfaces.Foliage(new(58, 104, 44), new(146, 190, 84), 5200, 15, 3.2f, seed, upright: true),
        MEADOW => Surfaces.Foliage(new(66, 108, 44), new(176, 198, 92), 4600, 16, 3.2f, seed, upright: true, flowers: new SKColor(250, 206, 96)),
        EARTH => Surfaces.Earth(new(160, 122, 80), new(188, 160, 124), 0.12f, seed),
        PEBBLES => Surfaces.Earth(new(150, 116, 80), new(176, 168, 152), 0.6f, seed),
        FLOOR => Surfaces.Planks(new(190, 132, 78), 6, seed),
        WATER => Surfaces.Water(new(36, 108, 156), new(170, 226, 240), seed),
        BOARDS => Surfaces.Planks(new(150, 110, 70), 8, seed),
        PLAZA => Surfaces.Cobbles(new(190, 180, 164), new(112, 100, 84), 9, seed),
        SLABS => Surfaces.Blocks(new(196, 186, 168), new(120, 110, 94), 4, 3, seed),
        MOSS => Surfaces.Cobbles(new(158, 160, 134), new(74, 106, 52), 7, seed),
        CLIFF => Surfaces.Rock(new(158, 144, 128), seed),
        GRAVEL => Surfaces.Cobbles(new(176, 166, 150), new(130, 116, 96), 20, seed),
        BRICKS => Surfaces.Blocks(new(190, 112, 80), new(150, 134, 116), 8, 4, seed),
        MOSAIC => Surfaces.Blocks(new(214, 132, 100), new(240, 222, 182), 8, 8, seed, 0.04f),
        _ => throw new ArgumentOutOfRangeException(nameof(tile)),
    };
}
