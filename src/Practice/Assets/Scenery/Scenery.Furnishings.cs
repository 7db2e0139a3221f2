using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Furnishings() =>
    [
        Shape("Fence01", s => Fence(s, 200)),
        Shape("Fence02", s => Fence(s, 100)),
        Shape("StreetLight01", StreetLight),
        Shape("Bonfire01", Bonfire),
        Shape("FireLight01", s => Torch(s, 150)),
        Shape("Sign01", s => Sign(s, 1)),
        Shape("Sign02", s => Sign(s, 0.7f)),
        Shape("Carriage01", Cart),
        Shape("Straw01", s => s.Paint(STRAW, new(0, 0, 2, 1)).Loft(12, new(new(-50, 0, 44), 44, 44), new(new(50, 0, 44), 44, 44))),
        Shape("Straw02", s => s.Rough(10, 40).Paint(STRAW, new(0, 0, 3, 1)).Loft(10, new(new(0, 0, -5), 110, 110), new(new(0, 0, 90), 90, 90), new(new(0, 0, 170), 0, 0)).Rough(0)),
        Shape("TreasureDrum01", s => Barrel(s, default)),
        Shape("TreasureChest01", Chest),
        Shape("Furniture01", Table),
        Shape("Furniture02", Market),
        Shape("Furniture03", s => s.Cover(TIMBER, 60).Box(new(0, 0, 40), new(120, 34, 10)).Box(new(-46, 0, 18), new(10, 28, 36)).Box(new(46, 0, 18), new(10, 28, 36))),
        Shape("SkyLantern", SkyLantern),
        Shape("Candle01", s => s.Paint(PLASTER).Loft(7, new(default, 4, 4), new(new(0, 0, 24), 4, 4)).Paint(FLAME).Plate(new(-10, 0, 18), new(10, 0, 18), new(10, 0, 44), new(-10, 0, 44))),
        Shape("PoseBox01", s => s.Cover(BOARDS, 80).Box(new(0, 0, 25), new(50, 50, 50))),
    ];

    static void Fence(Sculptor s, float length)
    {
        s.Cover(TIMBER, 70);
        for (float x = -length / 2; x <= length / 2; x += 50)
            s.Box(new(x, 0, 40), new(12, 12, 110), 0.8f);
        s.Box(new(0, -6, 44), new(length, 6, 12)).Box(new(0, -6, 74), new(length, 6, 12));
    }

    static void StreetLight(Sculptor s)
    {
        s.Cover(IRON, 80).Loft(8, new(new(0, 0, -6), 16, 16), new(new(0, 0, 22), 10, 10), new(new(0, 0, 216), 6, 6)).Box(new(0, 0, 222), new(34, 34, 6)).Box(new(0, 0, 276), new(40, 40, 14), 0.3f);
        s.Paint(GLOW);
        foreach (float angle in new[] { 0f, 90 })
            s.At(turnZ: angle).Plate(new(-46, 0, 204), new(46, 0, 204), new(46, 0, 296), new(-46, 0, 296));
        s.At().Paint(WINDOW).Box(new(0, 0, 246), new(26, 26, 44));
    }

    static void Bonfire(Sculptor s)
    {
        s.Cover(TIMBER, 60);
        for (int i = 0; i < 6; i++)
            s.At(turnZ: i * 60).Loft(6, new(new(44, 0, 2), 8, 8), new(new(0, 0, 56), 6, 6));
        s.At();
        s.Paint(FLAME);
        foreach (float angle in new[] { 20f, 80, 140 })
            s.At(turnZ: angle).Plate(new(-44, 0, 4), new(44, 0, 4), new(30, 0, 130), new(-30, 0, 130));
        s.At().Cover(ROCK, 60);
        for (int i = 0; i < 9; i++)
            s.Ball(new(62 * MathF.Cos(i * 0.698f), 62 * MathF.Sin(i * 0.698f), 6), new(18, 16, 14), 6, 4);
    }

    static void Torch(Sculptor s, float height)
    {
        s.Cover(TIMBER, 60).Loft(7, new(default, 8, 8), new(new(0, 0, height), 6, 6)).Cover(IRON, 60).Loft(8, new(new(0, 0, height - 6), 8, 8), new(new(0, 0, height + 16), 17, 17));
        s.Paint(FLAME);
        foreach (float angle in new[] { 0f, 90 })
            s.At(turnZ: angle).Plate(new(-26, 0, height), new(26, 0, height), new(26, 0, height + 70), new(-26, 0, height + 70));
        s.At();
    }

    /// <summary>A paper lantern that hangs in the air.</summary>
    static void SkyLantern(Sculptor s)
    {
        s.Paint(PAPER).Loft(8, new(default, 15, 15), new(new(0, 0, 30), 20, 20), new(new(0, 0, 48), 14, 14), new(new(0, 0, 54), 0, 0));
        s.Paint(GLOW);
        foreach (float angle in new[] { 0f, 90 })
            s.At(turnZ: angle).Plate(new(-70, 0, -46), new(70, 0, -46), new(70, 0, 94), new(-70, 0, 94));
        s.At();
    }

    static void Sign(Sculptor s, float size)
    {
        s.At(scale: size).Cover(TIMBER, 70).Box(new(0, 4, 80), new(12, 12, 170));
        s.Cover(BOARDS, 90).Box(new(0, -6, 132), new(128, 8, 64)).Paint(SIGN).Plate(new(-64, -11, 100), new(64, -11, 100), new(64, -11, 164), new(-64, -11, 164)).At();
    }

    static void Cart(Sculptor s)
    {
        s.Cover(BOARDS, 120).Box(new(0, 0, 66), new(120, 210, 12));
        s.Box(new(-58, 0, 92), new(8, 210, 44)).Box(new(58, 0, 92), new(8, 210, 44)).Box(new(0, 102, 92), new(112, 8, 44));
        s.Paint(STRAW, new(0, 0, 2, 1)).Ball(new(0, 10, 84), new(52, 86, 44), 10, 5);
        Lantern(s, new(58, -100, 100));
        s.Cover(TIMBER, 60).Box(new(-34, -170, 60), new(9, 150, 9)).Box(new(34, -170, 60), new(9, 150, 9));
        foreach (float side in new[] { -1f, 1 })
        {
            s.Loft(14, new(new(side * 66, 40, 44), 44, 44), new(new(side * 78, 40, 44), 44, 44));
            s.Paint(IRON).Loft(8, new(new(side * 64, 40, 44), 10, 10), new(new(side * 84, 40, 44), 10, 10)).Cover(TIMBER, 60);
        }
    }

    static void Barrel(Sculptor s, Vector3 foot)
    {
        s.Cover(BOARDS, 70).Loft(11, new(foot, 26, 26), new(foot + new Vector3(0, 0, 38), 33, 33), new(foot + new Vector3(0, 0, 76), 26, 26));
        foreach (float z in new[] { 14f, 58 })
            s.Cover(IRON, 60).Loft(11, new(foot + new Vector3(0, 0, z), 31.5f, 31.5f), new(foot + new Vector3(0, 0, z + 6), 32, 32));
    }

    static void Chest(Sculptor s)
    {
        s.Cover(BOARDS, 80).Box(new(0, 0, 22), new(84, 54, 44)).Loft(12, new(new(-42, 0, 44), 27, 22), new(new(42, 0, 44), 27, 22));
        s.Cover(IRON, 60).Box(new(-30, 0, 24), new(9, 58, 50)).Box(new(30, 0, 24), new(9, 58, 50)).Box(new(0, -29, 42), new(16, 6, 20));
    }

    static void Table(Sculptor s)
    {
        s.Cover(BOARDS, 100).Box(new(0, 0, 74), new(160, 84, 9)).Cover(TIMBER, 60);
        foreach (var (x, y) in new[] { (-68f, -32f), (68, -32), (-68, 32), (68, 32) })
            s.Box(new(x, y, 35), new(11, 11, 70));
    }

    static void Market(Sculptor s)
    {
        Table(s);
        s.Cover(TIMBER, 60);
        foreach (var (x, y) in new[] { (-100f, -60f), (100, -60), (-100, 60), (100, 60) })
            s.Box(new(x, y, y < 0 ? 95 : 115), new(9, 9, y < 0 ? 190 : 230));
        s.Paint(CLOTH, new(0, 0, 2, 1)).Sheet(new(-116, -90, 182), new(116, -90, 182), new(116, 76, 236), new(-116, 76, 236));
        s.Paint(PUMPKIN).Ball(new(-44, -6, 90), new(15, 15, 12), 8, 5).Ball(new(-12, 8, 90), new(14, 14, 11), 8, 5);
        s.Paint(OAK + ".jpg").Ball(new(24, -4, 90), new(13, 13, 11), 8, 5).Ball(new(52, 8, 90), new(14, 14, 11), 8, 5);
    }
}
