using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Plants() =>
    [
        Shape("Tree01", s => Broadleaf(s, OAK, BARK, 460, 150, 1)),
        Shape("Tree02", s => Conifer(s, 560, 130)),
        Shape("Tree03", s => Broadleaf(s, OAK, BIRCH, 520, 105, 3)),
        Shape("Tree04", s => Broadleaf(s, AUTUMN, BARK, 430, 140, 4)),
        Shape("Tree05", s => Broadleaf(s, CHERRY, BARK, 380, 135, 5)),
        Shape("Tree06", s => Trunk(s, BARK, 330, 24, 6)),
        Shape("Tree07", s => Conifer(s, 400, 105)),
        Shape("Tree08", s => Bush(s, OAK, 8)),
        Shape("Tree09", s => Bush(s, CHERRY, 9)),
        Shape("Tree10", s => Broadleaf(s, OAK, BARK, 620, 200, 10)),
        Shape("Tree11", s => Stump(s)),
        Shape("Tree12", s => Broadleaf(s, AUTUMN, BIRCH, 500, 110, 12)),
        Shape("Tree13", s => Conifer(s, 680, 160)),
        Shape("Grass01", s => Tuft(s, GRASS, 60, 55)),
        Shape("Grass02", s => Flowers(s, 46, 50)),
        Shape("Grass03", s => Tuft(s, GRASS, 90, 85)),
        Shape("Grass04", s => Tuft(s, REEDS, 80, 130)),
        Shape("Grass05", s => Flowers(s, 64, 66)),
        Shape("Grass06", Mushrooms),
        Shape("Grass07", Pumpkins),
        Shape("Grass08", s => Tuft(s, REEDS, 60, 80)),
    ];

    static void Broadleaf(Sculptor s, string leaves, string bark, float height, float crown, int seed)
    {
        Trunk(s, bark, height * 0.62f, crown * 0.14f, seed);
        float middle = height - crown;
        Crown(s, leaves, new(0, 0, middle), crown, seed);
        for (int i = 0; i < 3; i++)
        {
            float angle = i * 2.094f + seed, size = crown * (0.6f + 0.16f * Noise.Random(i, 0, seed));
            Crown(s, leaves, new(MathF.Cos(angle) * crown * 0.68f, MathF.Sin(angle) * crown * 0.68f, middle - crown * (0.3f - 0.4f * Noise.Random(i, 1, seed))), size, seed + i);
        }
        s.Rough(0);
    }

    /// <summary>A ball of leaves under a looser shell of single ones.</summary>
    static void Crown(Sculptor s, string leaves, Vector3 centre, float radius, int seed)
    {
        s.Rough(radius * 0.2f, radius * 0.6f, seed);
        s.Paint(leaves + ".jpg").Ball(centre, new(radius, radius, radius * 0.82f), 8, 4);
        s.Paint(leaves + ".tga", new(0, 0, 3, 2)).Ball(centre, new Vector3(radius, radius, radius * 0.84f) * 1.09f, 8, 4);
    }

    static void Trunk(Sculptor s, string bark, float height, float radius, int seed)
    {
        s.Rough(radius * 0.4f, height * 0.3f, seed).Cover(bark, 160);
        s.Loft(6, new(new(0, 0, -20), radius * 1.9f, radius * 1.9f), new(new(0, 0, radius * 1.6f), radius * 1.1f, radius * 1.1f), new(new(radius * 0.5f, 0, height * 0.5f), radius * 0.85f, radius * 0.85f), new(new(0, 0, height), radius * 0.5f, radius * 0.5f));
        for (int i = 0; i < 3; i++)
        {
            float angle = i * 2.1f + seed, from = height * (0.5f + 0.14f * i);
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 1.1f) * height * 0.26f;
            s.Loft(4, new(new(0, 0, from), radius * 0.55f, radius * 0.55f), new(new Vector3(0, 0, from) + way, radius * 0.22f, radius * 0.22f));
        }
        s.Rough(0);
    }

    static void Conifer(Sculptor s, float height, float width)
    {
        s.Cover(BARK, 160).Loft(6, new(new(0, 0, -20), width * 0.18f, width * 0.18f), new(new(0, 0, height * 0.4f), width * 0.1f, width * 0.1f));
        const int TIERS = 4;
        for (int i = 0; i < TIERS; i++)
        {
            float share = (float)i / TIERS, low = height * (0.16f + 0.7f * share), wide = width * (1 - share * 0.78f), tall = height * 0.34f;
            s.Rough(wide * 0.12f, wide * 0.5f, i).Paint(PINE + ".jpg");
            s.Loft(8, new(new(0, 0, low + tall * 0.1f), 0, 0), new(new(0, 0, low), wide, wide), new(new(0, 0, low + tall * 0.45f), wide * 0.55f, wide * 0.55f), new(new(0, 0, low + tall), 0, 0));
            s.Paint(PINE + ".tga", new(0, 0, 4, 1)).Loft(8, new(new(0, 0, low - tall * 0.12f), wide * 1.12f, wide * 1.12f), new(new(0, 0, low + tall * 0.5f), wide * 0.58f, wide * 0.58f));
        }
        s.Rough(0);
    }

    static void Bush(Sculptor s, string leaves, int seed)
    {
        Crown(s, leaves, new(0, 0, 40), 62, seed);
        Crown(s, leaves, new(52, 18, 28), 44, seed + 1);
        s.Rough(0);
    }

    static void Stump(Sculptor s)
    {
        s.Rough(5, 30).Cover(BARK, 90).Loft(9, new(new(0, 0, -10), 52, 52), new(new(0, 0, 16), 34, 34), new(new(0, 0, 48), 31, 31)).Rough(0);
        s.At(46, -20, 4, scale: 0.8f);
        Mushrooms(s);
        s.At();
    }

    /// <summary>Pictures that lean outwards like leaves, so that it looks full from above as well.</summary>
    static void Tuft(Sculptor s, string picture, float width, float height)
    {
        s.Paint(picture);
        foreach (float angle in new[] { 25f, 115f, 205f, 295f })
            s.At(turnZ: angle).Plate(new(-width * 0.7f, -4, -4), new(width * 0.7f, -4, -4), new(width * 0.7f, -height * 0.6f, height * 0.85f), new(-width * 0.7f, -height * 0.6f, height * 0.85f));
        s.At();
    }

    /// <summary>Small clumps beside each other, which lean a little towards whoever looks from above.</summary>
    static void Flowers(Sculptor s, float width, float height)
    {
        const int CLUMPS = 7;
        s.Paint(FLOWERS);
        for (int i = 0; i < CLUMPS; i++)
        {
            float angle = i * 2.4f, far = width * 0.62f * MathF.Sqrt(i / (float)CLUMPS), half = width * 0.42f, high = height * (0.62f + 0.3f * Noise.Random(i, 0, 3));
            s.At(MathF.Cos(angle) * far, MathF.Sin(angle) * far, turnZ: i * 67);
            s.Plate(new(-half, 0, -4), new(half, 0, -4), new(half, -high * 0.4f, high), new(-half, -high * 0.4f, high)).Plate(new(half, 0, -4), new(-half, 0, -4), new(-half, high * 0.4f, high), new(half, high * 0.4f, high));
        }
        s.At();
    }

    static void Mushrooms(Sculptor s)
    {
        foreach (var (x, y, size) in new[] { (0f, 0f, 1f), (22f, 8f, 0.7f), (-12f, 18f, 0.55f) })
        {
            s.Paint(PLASTER).Loft(7, new(new(x, y, 0), 5 * size, 5 * size), new(new(x, y, 22 * size), 4 * size, 4 * size));
            s.Paint(ROOF).Loft(9, new(new(x, y, 18 * size), 17 * size, 17 * size), new(new(x, y, 26 * size), 14 * size, 14 * size), new(new(x, y, 34 * size), 0, 0));
        }
    }

    static void Pumpkins(Sculptor s)
    {
        s.Paint(PUMPKIN).Ball(new(0, 0, 18), new(26, 26, 20), 12, 5).Ball(new(44, 14, 12), new(18, 18, 14), 12, 5);
        s.Paint(BARK).Loft(5, new(new(0, 0, 34), 4, 4), new(new(4, 0, 46), 3, 3));
    }
}
