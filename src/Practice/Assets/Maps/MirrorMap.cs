using System.Numerics;

namespace Orvane.Practice;

/// <summary>Where the doubles live: a causeway of marble over a night without ground, from their gate to ours.</summary>
static class MirrorMap
{
    const int NUMBER = 66;

    const float FLOOR = 200;

    /// <summary>The middle of the causeway, and where it begins and ends. Each gate has a wider place before it.</summary>
    const int MIDDLE = 128, START = 32, END = 84, HALF = 3, PLACE = 7, COURT = 11;

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        map.Heights((_, _) => FLOOR);
        map.Ground((_, _) => GroundArt.SLABS);
        map.Cover(GroundArt.MOSAIC, (x, _) => Scatter.Fade(MathF.Abs(x - MIDDLE), 1, 1.6f));
        map.Light((_, y) => Vector3.Lerp(new(0.86f, 0.84f, 0.96f), new(0.7f, 0.58f, 0.92f), Math.Clamp((y - START) / (float)(END - START), 0, 1)));
        map.Hole((x, y) => !IsGround(x, y) && (x, y) != (0, 0));

        // Ours is low: the eye is behind it.
        foreach (int side in (int[])[-1, 1])
            map.Build("ElfPillar02", new(MIDDLE + side * 3, START + 3), new(MIDDLE, START + 3), 0.8f, 0.8f);
        map.Glow(MIDDLE, START + 3, 8, new(0.1f, 0.16f, 0.2f));
        map.Build("SkyRing01", new(MIDDLE, END - 2), new(MIDDLE, START), 6, 1.4f, 1.1f);
        map.Glow(MIDDLE, END - 2, 9, new(0.14f, 0, 0.18f));
        for (int y = START + COURT + 2; y < END - COURT; y += 6)
        {
            // Each column stands across from its broken double.
            bool isLeft = y / 6 % 2 == 0;
            map.Build(isLeft ? "SkyColumn01" : "SkyColumn02", new(MIDDLE - HALF + 0.4f, y), new(MIDDLE, y), 0.8f, 0.8f, 0.7f);
            map.Build(isLeft ? "SkyColumn02" : "SkyColumn01", new(MIDDLE + HALF - 0.4f, y), new(MIDDLE, y), 0.8f, 0.8f, 0.7f);
        }
        foreach (int side in (int[])[-1, 1])
        {
            foreach (int y in (int[])[START + 3, START + COURT - 2, END - COURT + 2, END - 3])
                map.Build("IceSpire01", new(MIDDLE + side * (PLACE - 1), y), new(MIDDLE, y), 1, 1, 0.6f);
        }
        Depth(map, seed);
        map.Write(assets, NUMBER, seed, (tile, from) => GroundArt.Paint(tile, from).Times((_, _) => new(0.9f, 0.9f, 1.04f, 1)));
    }

    static bool IsGround(int x, int y) => y >= START && y <= END && Math.Abs(x + 0.5f - MIDDLE) < (y < START + COURT || y > END - COURT ? PLACE : HALF);

    /// <summary>Pieces of another such place hang in the dark, the farther the deeper.</summary>
    static void Depth(Landscape map, int seed)
    {
        for (int i = 0; i < 90; i++)
        {
            float Chance(int what) => Noise.Random(i, what, seed);
            float away = PLACE + 3 + 22 * Chance(0), x = MIDDLE + (i % 2 == 0 ? away : -away), y = START - 8 + (END - START + 30) * Chance(1);
            string piece = (i % 5) switch { 0 => "SkyColumn02", 1 or 2 => "SkyShard02", _ => "SkyShard01" };
            map.Place(piece, x, y, 360 * Chance(2), 0.8f + Chance(3), lift: -60 - 30 * away * Chance(4));
        }
    }
}
