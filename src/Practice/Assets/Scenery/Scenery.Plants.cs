/*
 * Builds trees, bushes, grass, flowers, mushrooms and pumpkins, each from a name and a recipe with
 * its own sizes. Broadleaf and Bush come down to Crown, which sets flat twig pictures around a
 * dark ball and is called several times with other centres and seeds; Conifer lays its own plates
 * in rings instead. The Sculptor keeps paint, place, roughness and facing between calls, so a
 * helper that changes place, roughness or facing clears it at its end.
 */
using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Plants() =>
    [
        Shape("Tree01", s => Broadleaf(s, OAK, BARK, 400, 128, 1)),
        Shape("Tree02", s => Conifer(s, 480, 122)),
        Shape("Tree03", s => Broadleaf(s, OAK, BIRCH, 450, 96, 3)),
        Shape("Tree04", s => Broadleaf(s, AUTUMN, BARK, 370, 118, 4)),
        Shape("Tree05", s => Broadleaf(s, CHERRY, BARK, 340, 112, 5)),
        Shape("Tree06", s => Trunk(s, BARK, 330, 24, 6)),
        Shape("Tree07", s => Conifer(s, 340, 96)),
        Shape("Tree08", s => Bush(s, OAK, 8)),
        Shape("Tree09", s => Bush(s, CHERRY, 9)),
        Shape("Tree10", s => Broadleaf(s, OAK, BARK, 500, 160, 10)),
        Shape("Tree11", s => Stump(s)),
        Shape("Tree12", s => Broadleaf(s, AUTUMN, BIRCH, 430, 100, 12)),
        Shape("Tree13", s => Conifer(s, 580, 146)),
        Shape("Grass01", s => Tuft(s, GRASS, 60, 55)),
        Shape("Grass02", s => Flowers(s, 46, 50)),
        Shape("Grass03", s => Tuft(s, GRASS, 90, 85)),
        Shape("Grass04", s => Tuft(s, REEDS, 80, 130)),
        Shape("Grass05", s => Flowers(s, 64, 66)),
        Shape("Grass06", Mushrooms),
        Shape("Grass07", Pumpkins),
        Shape("Grass08", s => Tuft(s, REEDS, 60, 80)),
    ];

    /// <summary>A trunk whose crown is made of several balls of twigs, the upper ones in the sun.</summary>
    static void Broadleaf(Sculptor s, string leaves, string bark, float height, float crown, int seed)
    {
        const int BALLS = 6;
        // Tree01, 400 high with a crown of 128, gets a trunk up to 264. The dark ball of its
        // central crown reaches down to about 262, so the trunk just enters it; changing one
        // factor alone can open a gap.
        Trunk(s, bark, height * 0.66f, crown * 0.13f, seed);
        float middle = height - crown * 0.75f;
        Crown(s, leaves, new(0, 0, middle + crown * 0.12f), crown * 0.66f, seed);
        for (int i = 0; i < BALLS; i++)
        {
            // The seed turns the whole ring of balls. Even balls hang 0.34 of the crown lower than
            // odd ones, before a random lift, so the outline goes up and down around the tree.
            float angle = i * MathF.Tau / BALLS + seed, size = crown * (0.4f + 0.16f * Noise.Random(i, 0, seed)), away = crown * (0.6f + 0.16f * Noise.Random(i, 2, seed));
            Crown(s, leaves, new(MathF.Cos(angle) * away, MathF.Sin(angle) * away, middle + crown * (i % 2 * 0.34f - 0.34f + 0.2f * Noise.Random(i, 1, seed))), size, seed + i);
        }
    }

    /// <summary>A dark heart under twigs that stand off on all sides.</summary>
    static void Crown(Sculptor s, string leaves, Vector3 centre, float radius, int seed)
    {
        // Leaves have one size, so a larger crown has more of them.
        const float LONGEST_TWIG = 46;
        float half = MathF.Min(radius * 0.5f, LONGEST_TWIG);
        // A radius of 80 gives half = 40 and 17 twigs. A radius of 150 would want 75 but is held
        // at 46, so the count grows by (75 / 46) squared to 45 and the cover stays as dense.
        int twigs = (int)(17 * MathF.Pow(radius * 0.5f / half, 2));
        // Roughness is meant for the ball alone and is off again before the twigs. A caller that
        // had its own must set it again after a crown.
        s.Rough(radius * 0.2f, radius * 0.6f, seed).Paint(leaves + "-copa.jpg").Ball(centre, new(radius * 0.8f, radius * 0.8f, radius * 0.68f), 7, 4).Rough(0);
        for (int i = 0; i < twigs; i++)
        {
            // Evenly over the ball, but for its underside.
            float up = 1 - (i + 0.5f) / twigs * 1.5f, angle = i * 2.4f + seed, flat = MathF.Sqrt(MathF.Max(1 - up * up, 0));
            // With 17 twigs, up runs from 0.96 down to -0.46, and flat is the ball's radius at
            // that height, which makes way a unit vector. Steps of 2.4 radians, near the golden
            // angle, keep twigs from lining up.
            var way = new Vector3(MathF.Cos(angle) * flat, MathF.Sin(angle) * flat, up);
            float Lean(int what) => Noise.Random(i, what, seed) - 0.5f;
            var front = Vector3.Normalize(way + new Vector3(Lean(0), Lean(1), Lean(2) + 0.35f) * 0.9f);
            // When front points almost straight up, its cross product with Z comes near zero and
            // cannot be normalized, so Y is used instead.
            var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(front.Z) > 0.95f ? Vector3.UnitY : Vector3.UnitZ, front));
            // The facing comes from the place on the ball and not from the twig's own random lean,
            // so neighbours that lean differently still face much alike.
            s.Facing(Vector3.Normalize(way + new Vector3(0, 0, 0.35f)));
            Twig(s, up > 0.25f ? leaves + "-sol.tga" : leaves + ".tga", centre + way * new Vector3(radius, radius, radius * 0.85f) * 0.94f, side, Vector3.Cross(front, side), half * (1 + 0.28f * Lean(3)));
        }
        s.Facing();
    }

    static void Twig(Sculptor s, string picture, Vector3 centre, Vector3 side, Vector3 up, float half) =>
        s.Paint(picture).Plate(centre - (side + up) * half, centre + (side - up) * half, centre + (side + up) * half, centre + (up - side) * half);

    static void Trunk(Sculptor s, string bark, float height, float radius, int seed)
    {
        s.Rough(radius * 0.4f, height * 0.3f, seed).Cover(bark, 160);
        s.Loft(6, new(new(0, 0, -20), radius * 1.9f, radius * 1.9f), new(new(0, 0, radius * 1.6f), radius * 1.1f, radius * 1.1f), new(new(radius * 0.5f, 0, height * 0.5f), radius * 0.85f, radius * 0.85f), new(new(0, 0, height), radius * 0.5f, radius * 0.5f));
        for (int i = 0; i < 3; i++)
        {
            // The three branches start at 0.5, 0.64 and 0.78 of the height and climb by 0.286 of
            // it, so the last one ends a little above the trunk's own tip.
            float angle = i * 2.1f + seed, from = height * (0.5f + 0.14f * i);
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 1.1f) * height * 0.26f;
            s.Loft(4, new(new(0, 0, from), radius * 0.55f, radius * 0.55f), new(new Vector3(0, 0, from) + way, radius * 0.22f, radius * 0.22f));
        }
        s.Rough(0);
    }

    /// <summary>Branches in rings around a dark cone, each ring shorter than the one below.</summary>
    static void Conifer(Sculptor s, float height, float width)
    {
        const int RINGS = 7;
        s.Cover(BARK, 160).Loft(6, new(new(0, 0, -20), width * 0.16f, width * 0.16f), new(new(0, 0, height * 0.4f), width * 0.1f, width * 0.1f));
        s.Rough(width * 0.08f, width * 0.5f).Paint(PINE + "-copa.jpg").Loft(7, new(new(0, 0, height * 0.13f), width * 0.62f, width * 0.62f), new(new(0, 0, height * 0.5f), width * 0.34f, width * 0.34f), new(new(0, 0, height), 0, 0)).Rough(0);
        for (int ring = 0; ring < RINGS; ring++)
        {
            // The lowest ring reaches 1.08 of the width and the seventh about 0.34, as share ends
            // at 6/7. Without the cast the division would give 0 for every ring.
            float share = (float)ring / RINGS, reach = width * (1.08f - share * 0.86f), foot = height * (0.2f + 0.74f * share);
            int branches = ring < 3 ? 9 : ring < 5 ? 7 : 5;
            s.Paint(ring < 3 ? PINE + ".tga" : PINE + "-sol.tga");
            for (int i = 0; i < branches; i++)
            {
                float angle = (i + ring * 0.5f) * MathF.Tau / branches, length = reach * (0.9f + 0.2f * Noise.Random(i, ring, 3));
                Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), side = new Vector3(-way.Y, way.X, 0) * reach * 0.42f;
                // A branch falls from near to far: in the lowest ring of Tree02 from about 141 to
                // 80.
                Vector3 near = new(0, 0, foot + reach * 0.34f), far = way * length + new Vector3(0, 0, foot - reach * 0.12f);
                s.Facing(Vector3.Normalize(way + Vector3.UnitZ)).Plate(near + side, near - side, far - side, far + side);
            }
        }
        s.Facing();
    }

    static void Bush(Sculptor s, string leaves, int seed)
    {
        Crown(s, leaves, new(0, 0, 34), 50, seed);
        Crown(s, leaves, new(46, 18, 24), 36, seed + 1);
        Crown(s, leaves, new(-34, 30, 20), 32, seed + 2);
    }

    static void Stump(Sculptor s)
    {
        s.Rough(5, 30).Cover(BARK, 90).Loft(9, new(new(0, 0, -10), 52, 52), new(new(0, 0, 16), 34, 34), new(new(0, 0, 48), 31, 31)).Rough(0);
        // Mushrooms sets no place of its own, so this shift and scale hold for the whole group
        // until At() clears them.
        s.At(46, -20, 4, scale: 0.8f);
        Mushrooms(s);
        s.At();
    }

    /// <summary>Pictures that lean outwards like leaves, so that it looks full from above as well.</summary>
    static void Tuft(Sculptor s, string picture, float width, float height)
    {
        s.Paint(picture).Facing(Vector3.UnitZ);
        foreach (float angle in new[] { 25f, 115f, 205f, 295f })
            s.At(turnZ: angle).Plate(new(-width * 0.7f, -4, -4), new(width * 0.7f, -4, -4), new(width * 0.7f, -height * 0.6f, height * 0.85f), new(-width * 0.7f, -height * 0.6f, height * 0.85f));
        s.At().Facing();
    }

    /// <summary>Small clumps beside each other, which lean a little towards whoever looks from above.</summary>
    static void Flowers(Sculptor s, float width, float height)
    {
        const int CLUMPS = 5;
        s.Paint(FLOWERS).Facing(Vector3.UnitZ);
        for (int i = 0; i < CLUMPS; i++)
        {
            // The square root spreads the clumps evenly over the disc, where a plain share would
            // crowd them in the middle. The first stands at the centre, the last at 0.55 of the
            // width.
            float angle = i * 2.4f, far = width * 0.62f * MathF.Sqrt(i / (float)CLUMPS), half = width * 0.42f, high = height * (0.62f + 0.3f * Noise.Random(i, 0, 3));
            s.At(MathF.Cos(angle) * far, MathF.Sin(angle) * far, turnZ: i * 67);
            // Both plates share one foot and lean opposite ways. The second takes its corners in
            // reverse, so that each turns its front to the side it leans to.
            s.Plate(new(-half, 0, -4), new(half, 0, -4), new(half, -high * 0.4f, high), new(-half, -high * 0.4f, high)).Plate(new(half, 0, -4), new(-half, 0, -4), new(-half, high * 0.4f, high), new(half, high * 0.4f, high));
        }
        s.At().Facing();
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
        // Both lie 2 deep in the ground, since 18 - 20 and 12 - 14 are -2. The stalk starts at 34,
        // inside the larger one, whose top is at 38.
        s.Paint(PUMPKIN).Ball(new(0, 0, 18), new(26, 26, 20), 12, 5).Ball(new(44, 14, 12), new(18, 18, 14), 12, 5);
        s.Paint(BARK).Loft(5, new(new(0, 0, 34), 4, 4), new(new(4, 0, 46), 3, 3));
    }
}
