/*
 * Builds the small decor of the desert and writes each piece as a model of its own. The table
 * desertDecor joins an id to a builder; WriteDesertDecor runs the builders one after another and
 * stores the results in the asset folder under names made from the ids. DecorTextures saves the
 * pictures for cactus, dry wood and twigs, while rocks and bones use SANDSTONE and OLD_BONE, which
 * DesertTextures makes, so the models need both sets. Builders that change placing or roughness
 * put them back before they end.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Small things that the game itself strews over the desert, by the names under which it looks for them.</summary>
static partial class Scenery
{
    const string CACTUS = "cactus.jpg", DRY_WOOD = "lena-seca.jpg", TWIGS = "ramas.tga";

    /// <summary>
    /// The ids end up in file names, so renaming one renames its model. The rocks differ by size
    /// and by seed, 1 to 9 here and 11 to 14 in Desert; two rocks with the same seed would look
    /// more alike. Nothing is built when the table is set up, only when WriteDesertDecor calls the
    /// entries.
    /// </summary>
    static readonly (string Id, Action<Sculptor> Build)[] desertDecor =
    [
        ("roca_a", s => SandRock(s, new(46, 38, 34), 1)),
        ("roca_b", s => SandRock(s, new(64, 50, 30), 2)),
        ("roca_c", s => { SandRock(s, new(40, 44, 62), 3); s.At(46, 12); SandRock(s, new(22, 20, 18), 4); s.At(); }),
        ("roca_d", s => { SandRock(s, new(76, 42, 24), 5); s.At(8, 6, 20); SandRock(s, new(50, 30, 18), 6); s.At(); }),
        ("roca_e", s => SandRock(s, new(26, 22, 18), 7)),
        ("roca_f", s => { SandRock(s, new(20, 18, 14), 8); s.At(30, -14); SandRock(s, new(14, 12, 10), 9); s.At(); }),
        ("cac_sag1", s => Saguaro(s, 190, [(1, 70, 60), (-1, 96, 44)])),
        ("cac_sag2", s => Saguaro(s, 130, [(1, 48, 40)])),
        ("cac_barril", BarrelCactus),
        ("cac_nopal", PricklyPear),
        ("hueso_cuerno", s => s.Cover(OLD_BONE, 60).Loft(7, new(new(-30, 0, -6), 9, 9), new(new(-14, 0, 18), 8, 8), new(new(8, 4, 36), 6, 6), new(new(24, 12, 62), 0, 0))),
        ("hueso_costillas", Ribs),
        ("hueso_colmillo", s => s.Cover(OLD_BONE, 60).Loft(7, new(new(0, -26, 4), 7, 7), new(new(4, 0, 9), 6, 6), new(new(0, 26, 10), 4, 4), new(new(-10, 42, 14), 0, 0))),
        ("craneo_a", s => CattleSkull(s, horns: 34)),
        ("craneo_b", s => CattleSkull(s, horns: 14)),
        ("craneo_c", SmallSkull),
        ("arbol_seco", DeadTree),
        ("tronco_a", s => Driftwood(s, 74, 1)),
        ("tronco_b", s => Driftwood(s, 50, 2)),
        ("arbusto_a", s => Tumbleweed(s, 40)),
        ("arbusto_b", s => Tumbleweed(s, 30)),
    ];

    /// <summary>All of them, into the folder of the desert.</summary>
    public static void WriteDesertDecor(AssetFolder assets, string folder)
    {
        // Prefix and extension are added here: roca_a becomes Decor_roca_a.smd. Two entries with
        // the same id would go to the same path.
        foreach (var (id, build) in desertDecor)
            assets.Write($"{folder}/Decor_{id}.smd", ModelFile.Model(Build(build).Model));
    }

    static void DecorTextures(Action<string, Picture> save, int seed)
    {
        // rib is 0 in the middle of each of ten strips and 1 at their edges: u = 0.05 gives the
        // light crest, u = 0.1 the dark groove. A thorn needs rib < 0.2 and the first 0.3 of one
        // of 14 rows, so v = 0.01 has one on a crest and v = 0.03 has none.
        save(CACTUS, Picture.Paint(128, 128, (u, v) =>
        {
            // Ribs with a row of pale thorns on each crest.
            float rib = MathF.Abs(u * 10 % 1 - 0.5f) * 2, thorn = rib < 0.2f && v * 14 % 1 < 0.3f ? 1 : 0;
            // The factor for the clouds scales all four parts of the vector, alpha too, so W is
            // set back to 1 at the end.
            return Vector4.Lerp(Vector4.Lerp(new(0.4f, 0.54f, 0.3f, 1), new(0.16f, 0.28f, 0.17f, 1), rib) * (0.9f + 0.2f * Noise.Clouds(u, v, 6, seed)), new(0.9f, 0.86f, 0.66f, 1), thorn) with { W = 1 };
        }));
        save(DRY_WOOD, Surfaces.Bark(new(158, 138, 116), seed + 4));
        save(TWIGS, Picture.Draw(128, 128, canvas =>
        {
            for (int i = 0; i < 70; i++)
            {
                // what chooses one of the twig's numbers: 0 to 3 for its ends, while 5 and 6 serve
                // for thickness and colour. The middle point asks for the same numbers again, so
                // equal arguments must give equal results. A random 0 gives -11 and a 1 gives 139,
                // both off the 128 pixels, so twigs can run over the edge.
                float At(int what) => Noise.Random(i, what, seed) * 150 - 11;
                canvas.Line(Palette.Mix(new(92, 66, 38), new(190, 154, 96), Noise.Random(i, 6, seed)), 1.6f + Noise.Random(i, 5, seed), new(At(0), At(1)), new((At(0) + At(2)) / 2 + 10, (At(1) + At(3)) / 2), new(At(2), At(3)));
            }
        }));
    }

    /// <summary>
    /// The centre lies at 0.4 of the half height, so about a third of the rock is under the ground:
    /// with size.Z = 34 it reaches from -20.4 to 47.6 before roughening. Rough(0) keeps the
    /// roughness from passing to the caller's next shape.
    /// </summary>
    static void SandRock(Sculptor s, Vector3 size, int seed) =>
        s.Rough(size.X * 0.34f, size.X * 0.5f, seed).Cover(SANDSTONE, 150).Ball(new(0, 0, size.Z * 0.4f), size, 8, 5).Rough(0);

    /// <summary>
    /// An arm leaves the trunk at From on the side given by the sign of Side, and ends at From +
    /// Length + 10, so (1, 70, 60) reaches 140. Length must exceed 24, where the arm has finished
    /// its bend, or its rings would turn back down.
    /// </summary>
    static void Saguaro(Sculptor s, float high, ReadOnlySpan<(int Side, float From, float Length)> arms)
    {
        Ring At(Vector3 place, float wide) => new(place, wide, wide);
        s.Paint(CACTUS).Loft(10, At(new(0, 0, -10), 17), At(new(0, 0, high * 0.5f), 19), At(new(0, 0, high - 14), 16), At(new(0, 0, high - 3), 9), At(new(0, 0, high), 0));
        // The first ring is only 12 from the axis, inside the trunk, which hides where the arm
        // begins.
        foreach (var (side, from, length) in arms)
            s.Loft(8, At(new(side * 12, 0, from), 9), At(new(side * 34, 0, from + 6), 10), At(new(side * 42, 0, from + 24), 11), At(new(side * 43, 0, from + length), 10), At(new(side * 43, 0, from + length + 10), 0));
    }

    static void BarrelCactus(Sculptor s)
    {
        s.Paint(CACTUS, new(0, 0, 1, 0.5f)).Ball(new(0, 0, 22), new(28, 28, 28), 12, 6).Ball(new(38, 14, 12), new(17, 17, 16), 10, 5);
        // The ball ends at z = 50, so a flower that starts at 49 seems to grow out of it.
        s.Paint(FLOWERS, new(0.3f, 0.6f, 0.7f, 1)).Plate(new(-9, 4, 49), new(9, 4, 49), new(9, -6, 62), new(-9, -6, 62));
    }

    static void PricklyPear(Sculptor s)
    {
        // The pads are one flat ball, placed anew each time: At replaces the former placing and
        // doesn't add to it, so no reset is needed between pads. The lowest has its centre at 22
        // and a half height of 27, which roots it 5 deep.
        s.Paint(CACTUS, new(0, 0, 0.6f, 0.6f));
        foreach (var (x, z, turn, size) in new[] { (0f, 22f, 0f, 1f), (-22f, 50f, 34f, 0.8f), (20f, 54f, -30f, 0.85f), (-2f, 62f, 70f, 0.75f), (34f, 84f, 20f, 0.6f), (-36f, 78f, -50f, 0.6f) })
            s.At(x, 0, z, turn, 0, x * 0.5f).Ball(default, new Vector3(22, 6, 27) * size, 9, 6);
        s.At();
    }

    static void Ribs(Sculptor s)
    {
        s.Cover(OLD_BONE, 60).Loft(6, new(new(0, -58, 5), 5, 5), new(new(0, 0, 9), 7, 7), new(new(0, 58, 4), 4, 4));
        for (int i = 0; i < 5; i++)
        {
            // Five pairs from y = -44 to 44, the middle one at full size and the outer ones at
            // 0.72.
            float y = i * 22 - 44, size = 1 - MathF.Abs(i - 2) * 0.14f;
            foreach (int side in (int[])[-1, 1])
                s.Loft(5, new(new(0, y, 10), 4, 3), new(new(side * 20 * size, y, 26 * size), 3.4f, 3), new(new(side * 29 * size, y - 3, 48 * size), 3, 2.4f), new(new(side * 15 * size, y - 6, 64 * size), 0, 0));
        }
    }

    /// <summary>
    /// horns is both how far the tips spread and how high they rise: 34 puts them at x = 50, z =
    /// 62, and 14 at x = 30, z = 42.
    /// </summary>
    static void CattleSkull(Sculptor s, float horns)
    {
        s.Cover(OLD_BONE, 60).Loft(9, new(new(0, 18, 14), 12, 10), new(new(0, 6, 17), 17, 14), new(new(0, -14, 12), 11, 9), new(new(0, -40, 7), 8, 6), new(new(0, -44, 6), 0, 0));
        foreach (int side in (int[])[-1, 1])
        {
            // Bone is asked for again on each pass, because the eye of the side before has left
            // NIGHT in force.
            s.Cover(OLD_BONE, 60).Loft(6, new(new(side * 12, 12, 24), 5, 5), new(new(side * (16 + horns * 0.5f), 16, 28 + horns * 0.4f), 4, 4), new(new(side * (16 + horns), 8, 28 + horns), 0, 0));
            s.Paint(NIGHT).Ball(new(side * 11, -6, 20), new(5, 5, 5), 7, 5);
        }
    }

    static void SmallSkull(Sculptor s)
    {
        // Ends on Paint(NIGHT) for the two eyes in the loop.
        s.Cover(OLD_BONE, 60).Ball(new(0, 4, 12), new(11, 13, 11), 9, 6).Box(new(0, -9, 5), new(12, 10, 9), 0.9f).Paint(NIGHT);
        foreach (int side in (int[])[-1, 1])
            s.Ball(new(side * 4.4f, -7, 13), new(3.4f, 3, 3.4f), 7, 5);
        s.Cover(OLD_BONE, 60).Loft(5, new(new(16, -14, 2), 3, 3), new(new(34, 10, 3), 2.4f, 2.4f)).Ball(new(15, -15, 3), new(4), 6, 4).Ball(new(35, 11, 3), new(4), 6, 4);
    }

    static void DeadTree(Sculptor s)
    {
        s.Rough(9, 60, 2).Cover(DRY_WOOD, 120);
        s.Loft(7, new(new(0, 0, -14), 26, 26), new(new(4, 0, 30), 15, 15), new(new(-6, 4, 110), 11, 11), new(new(10, 0, 190), 6, 6), new(new(34, -6, 250), 0, 0));
        (Vector3 From, Vector3 To, float Thick)[] boughs =
        [
            (new(0, 2, 84), new(-64, 20, 170), 7), (new(-2, 2, 122), new(66, 30, 196), 6), (new(-40, 14, 138), new(-52, -26, 214), 4),
            (new(38, 18, 164), new(60, -20, 230), 3), (new(4, 0, 160), new(-30, -36, 226), 4),
        ];
        // The third bough starts on the first and the fourth on the second, so they have to be
        // moved together. A ring at 0.6 of the way, raised by 8, bows each one upwards.
        foreach (var (from, to, thick) in boughs)
            s.Loft(5, new(from, thick, thick), new(Vector3.Lerp(from, to, 0.6f) + new Vector3(0, 0, 8), thick * 0.6f, thick * 0.6f), new(to, 0, 0));
        s.Rough(0);
    }

    /// <summary>Lies along y, half in the sand.</summary>
    static void Driftwood(Sculptor s, float half, int seed)
    {
        s.Rough(5, 40, seed).Cover(DRY_WOOD, 100).Loft(8, new(new(0, -half, 8), 15, 15), new(new(6, 0, 11), 14, 13), new(new(0, half, 7), 10, 10));
        // Both stumps start inside the trunk, at shares of half, so they keep their place on
        // shorter wood.
        s.Loft(5, new(new(6, half * 0.2f, 16), 6, 6), new(new(24, half * 0.4f, 46), 0, 0)).Loft(5, new(new(0, -half * 0.4f, 16), 5, 5), new(new(-22, -half * 0.6f, 34), 0, 0)).Rough(0);
    }

    /// <summary>A ball of twigs that stands on the ground.</summary>
    static void Tumbleweed(Sculptor s, float radius)
    {
        var centre = new Vector3(0, 0, radius);
        // Three shells, one inside the other, let twigs show behind twigs. The inner two are
        // turned by At, so that their pattern doesn't line up with the outer one; they use default
        // as centre because At has already raised them by radius.
        s.Rough(radius * 0.12f, radius, 3).Paint(TWIGS, new(0, 0, 2, 1)).Ball(centre, new(radius * 0.98f), 10, 7).At(0, 0, radius, 40, 70).Ball(default, new(radius * 0.86f), 9, 6).Ball(default, new(radius * 0.6f), 8, 5).At().Rough(0);
    }
}
