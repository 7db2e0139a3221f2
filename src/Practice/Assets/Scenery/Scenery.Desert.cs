/*
 * Builds the big props of the desert and paints the pictures that cover them. Desert pairs names
 * with builders, which add lofts, boxes, balls and sheets to the Sculptor they get; DesertTextures
 * hands over pictures under the names that builders give to Cover and Paint. The Sculptor keeps
 * its placing (At), roughness (Rough) and picture until the next such call, so the order of calls
 * matters, and a builder that moves or roughens resets that with At() or Rough(0). Rings and balls
 * are measured by half widths, boxes by whole ones; z points up from the ground at 0.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What the wind of the desert laid bare, and what travellers brought there.</summary>
static partial class Scenery
{
    /// <summary>
    /// DARKNESS has no picture of its own: it is NIGHT under a second name, so whatever changes
    /// NIGHT changes both.
    /// </summary>
    public const string SANDSTONE = "arenisca.jpg", ABYSS = "abismo.jpg", DARKNESS = NIGHT;

    const string DUNE = "arena.jpg", OLD_BONE = "hueso-viejo.jpg", PALM = "palma.tga", AWNING = "toldo.jpg";

    /// <summary>
    /// The lambdas bind sizes and seeds; shapes without parameters are passed as they are. Where a
    /// shape has two pieces, At(...) places the second and At() puts the origin back:
    /// DesertColumn02 is a stump of 130 with a shaft of 170 laid beside it by turnY: 90.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Desert() =>
    [
        Shape("Mesa01", s => Mesa(s, new(260, 230), 540, 1)),
        Shape("Mesa02", s => Mesa(s, new(350, 210), 470, 2)),
        Shape("Mesa03", s => Mesa(s, new(190, 200), 640, 3)),
        Shape("GiantBones01", GiantRibs),
        Shape("GiantBones02", GiantSkull),
        Shape("DesertLamp01", HangingLamp),
        Shape("DesertLamp02", BrassBowl),
        Shape("Palm01", s => Palm(s, 420, 1)),
        Shape("Palm02", s => Palm(s, 320, 2)),
        Shape("DesertTent01", Pavilion),
        Shape("Obelisk01", Obelisk),
        Shape("Colossus01", Colossus),
        Shape("RockArch01", RockArch),
        Shape("DesertColumn01", s => Column(s, 300)),
        Shape("DesertColumn02", s => { Column(s, 130); s.At(150, 30, 26, turnZ: 20, turnY: 90); Column(s, 170); s.At(); }),
        Shape("Jar01", Jars),
        Shape("SandRock01", s => { SandRock(s, new(78, 60, 44), 11); s.At(60, 24, -6); SandRock(s, new(44, 40, 30), 12); s.At(); }),
        Shape("SandRock02", s => { SandRock(s, new(66, 74, 36), 13); s.At(-52, 30, -4); SandRock(s, new(50, 38, 26), 14); s.At(); }),
    ];

    /// <summary>
    /// SANDSTONE and ABYSS are both Strata, and seed + 1 keeps the second from repeating the layers
    /// of the first. ABYSS is multiplied by (1 - v)^1.6, which leaves about 0.33 of the light at v
    /// = 0.5 and none at v = 1, while green falls and blue rises by up to a tenth, so the rock
    /// turns colder as it darkens.
    /// </summary>
    static void DesertTextures(Action<string, Picture> save, Action<string, Picture> both, int seed)
    {
        both(SANDSTONE, Surfaces.Strata(new(178, 124, 84), 9, seed));
        both(DUNE, Surfaces.Sand(new(196, 160, 110), 12, 0.7f, seed));
        both(OLD_BONE, Surfaces.Plaster(new(216, 200, 168), seed + 5));
        both(AWNING, Stripes(new(206, 176, 130), new(150, 58, 44)));
        // The light of the day doesn't reach the bottom.
        save(ABYSS, Surfaces.Strata(new(164, 116, 82), 7, seed + 1).Times((_, v) => new(new Vector3(MathF.Pow(1 - v, 1.6f)) * new Vector3(1, 1 - 0.1f * v, 1 + 0.1f * v), 1)));
        // One palm leaf, root at the lower edge and tip at the upper. It fills only part of the
        // picture, and a .tga can keep alpha where a .jpg can't.
        save(PALM, Picture.Draw(128, 128, canvas =>
        {
            LeaveRim(canvas);
            canvas.Line(new(112, 108, 58), 5, new(64, 128), new(64, 8));
            for (int i = 0; i < 19; i++)
            {
                // Leaflets climb from y = 122 to y = 14. The sine makes them about 27 wide at the
                // root, 56 near the middle (i = 8) and 14 at the tip, so the widest still end 8
                // pixels from the side.
                float y = 122 - i * 6, wide = 56 * MathF.Sin(MathF.PI * (0.16f + 0.8f * i / 19));
                var colour = Palette.Mix(new(52, 84, 40), new(140, 150, 72), i / 19f);
                canvas.Polygon(colour, new(64, y), new(64 - wide, y - 22), new(64, y - 7));
                // The right half is mixed with 16% black, so the leaf looks folded along its stem.
                canvas.Polygon(Palette.Mix(colour, SKColors.Black, 0.16f), new(64, y), new(64 + wide, y - 22), new(64, y - 7));
            }
        }));
    }

    /// <summary>Flat on top, with sand on it, and steps where its harder layers stand out. It reaches deep into the ground.</summary>
    static void Mesa(Sculptor s, Vector2 half, float high, int seed)
    {
        // Both arguments are shares: for Mesa01, At(0.28f, 0.97f) lies at z = 151 with a half
        // width of 252 in x. A negative share goes underground, here down to -216.
        Ring At(float share, float wide) => new(new(0, 0, high * share), half.X * wide, half.Y * wide);
        s.Rough(half.X * 0.2f, half.X * 0.5f, seed).Cover(SANDSTONE, 330);
        // The steps come from pairs of rings close in height but unlike in width: 1.04 to 0.97
        // draws in, 0.9 to 0.98 makes a ledge that juts out.
        s.Loft(14, At(-0.4f, 1.3f), At(0, 1.16f), At(0.24f, 1.04f), At(0.28f, 0.97f), At(0.6f, 0.9f), At(0.64f, 0.98f), At(0.78f, 0.96f), At(0.82f, 0.88f), At(0.97f, 0.86f));
        // The sand starts a little lower and wider than the last ring of rock, so it laps over the
        // edge. Two rings at share 1, the second of no width, close the top flat. Rough(0) waits
        // until the cap is built, since the cap is to be roughened like the rock.
        s.Cover(DUNE, 260).Loft(14, At(0.965f, 0.88f), At(0.985f, 0.8f), At(1, 0.3f), At(1, 0)).Rough(0);
    }

    /// <summary>The spine runs along y; one side of the ribs has fallen.</summary>
    static void GiantRibs(Sculptor s)
    {
        s.Cover(OLD_BONE, 160);
        for (int i = 0; i < 7; i++)
        {
            // Seven vertebrae from y = -276 to 276. Each is 60 long at a spacing of 92, which
            // leaves gaps; the size peaks between the third and fourth (0.96 at i = 3) and drops
            // to 0.63 at the last.
            float y = i * 92 - 276, size = 1 - MathF.Abs(i - 2.6f) * 0.11f;
            s.Loft(7, new(new(-20, y - 30, 26 * size), 22, 20), new(new(-20, y, 34 * size), 34, 30), new(new(-20, y + 30, 26 * size), 22, 20));
            foreach (int side in (int[])[-1, 1])
            {
                // Leaves out the ribs i = 1 and i = 4 on the side of -x; those that remain there
                // are also shorter, 190 against 290.
                if (side < 0 && i % 3 == 1)
                    continue;
                float wide = 190 * size * side, tall = (side < 0 ? 190 : 290) * size;
                // wide carries the sign of the side. The rings go out to full width at 0.72 of the
                // height and come back to 0.34 of it at the tip, which bends the rib over.
                s.Loft(6, new(new(-20, y, 36), 15, 12), new(new(wide * 0.5f, y - 10, tall * 0.42f), 15, 11), new(new(wide, y - 18, tall * 0.72f), 13, 10), new(new(wide * 0.8f, y - 26, tall), 9, 7), new(new(wide * 0.34f, y - 34, tall * 1.12f), 3, 3));
            }
        }
    }

    /// <summary>Of something that had horns, looking along -y.</summary>
    static void GiantSkull(Sculptor s)
    {
        s.Rough(9, 60, 3).Cover(OLD_BONE, 200);
        // The rings run from the back of the head to the snout, where one of no width closes the
        // loft. Roughness ends here, so that horns, eyes and teeth keep their exact form.
        s.Loft(12, new(new(0, 170, 60), 60, 50), new(new(0, 110, 110), 120, 104), new(new(0, 0, 110), 128, 100), new(new(0, -90, 84), 86, 66), new(new(0, -220, 46), 58, 40), new(new(0, -270, 30), 34, 22), new(new(0, -280, 28), 0, 0)).Rough(0);
        foreach (int side in (int[])[-1, 1])
        {
            s.Cover(OLD_BONE, 160).Loft(8, new(new(side * 90, 60, 170), 34, 34), new(new(side * 200, 90, 250), 28, 28), new(new(side * 300, 20, 270), 19, 19), new(new(side * 330, -120, 230), 0, 0));
            s.Paint(NIGHT).Ball(new(side * 84, -40, 130), new(36, 40, 32), 9, 6).Ball(new(side * 24, -236, 56), new(12, 26, 12), 7, 5);
            // Paint(NIGHT) would otherwise stay in force and blacken the teeth.
            s.Cover(OLD_BONE, 160);
            for (int i = 0; i < 5; i++)
                s.Loft(5, new(new(side * (52 - i * 3), -130 - i * 28, 22), 8, 8), new(new(side * (54 - i * 3), -132 - i * 28, -20), 0, 0));
        }
    }

    /// <summary>The first mesh is drawn as light, which wanders down: so it must be the glass, and no halo with an edge.</summary>
    static void HangingLamp(Sculptor s)
    {
        var hook = new Vector3(46, 0, 214);
        s.Paint(GLOW, new(0.4f, 0, 0.6f, 1)).Loft(8, new(hook - new Vector3(0, 0, 68), 16, 16), new(hook - new Vector3(0, 0, 42), 21, 21), new(hook - new Vector3(0, 0, 18), 16, 16));
        // The pole starts 20 under the ground and its last ring is the hook itself, so moving the
        // hook takes pole and lantern along.
        s.Cover(TIMBER, 60).Loft(6, new(new(0, 0, -20), 8, 8), new(new(-4, 0, 150), 6, 6), new(new(4, 0, 226), 5, 5), new(new(30, 0, 240), 4, 4), new(hook, 2, 2));
        s.Cover(IRON, 60).Loft(8, new(hook, 3, 3), new(hook - new Vector3(0, 0, 20), 18, 18)).Loft(8, new(hook - new Vector3(0, 0, 66), 18, 18), new(hook - new Vector3(0, 0, 74), 6, 6));
        // These rings are 1 to 2 narrower than those of the glass and end within its height, so
        // the paper body stays inside it and the surfaces don't coincide.
        s.Paint(PAPER).Loft(8, new(hook - new Vector3(0, 0, 66), 15, 15), new(hook - new Vector3(0, 0, 42), 19, 19), new(hook - new Vector3(0, 0, 20), 15, 15));
    }

    static void BrassBowl(Sculptor s)
    {
        Flames(s, new(0, 0, 150), 40, 96);
        s.Cover(SANDSTONE, 160).Loft(8, new(new(0, 0, -20), 52, 52), new(new(0, 0, 16), 48, 48), new(new(0, 0, 24), 30, 30), new(new(0, 0, 112), 22, 22), new(new(0, 0, 120), 30, 30));
        // Up the outside to a rim 8 wide at z = 156, then down inside to a point at 140: that
        // makes the bowl hollow. The flames start at 150, between the two.
        s.Cover(IRON, 60).Loft(10, new(new(0, 0, 118), 20, 20), new(new(0, 0, 156), 50, 50), new(new(0, 0, 156), 42, 42), new(new(0, 0, 140), 0, 0));
    }

    static void Palm(Sculptor s, float height, int seed)
    {
        // seed sets the lean (100 for 1, 130 for 2) and also turns the crown. The trunk has
        // covered 0.2 of the lean at 0.3 of its height and 0.6 at 0.7, so it bends more towards
        // the top.
        float lean = 70 + 30 * seed;
        var top = new Vector3(lean, 20, height);
        s.Cover(BARK, 90).Loft(7, new(new(0, 0, -20), 30, 30), new(new(lean * 0.2f, 4, height * 0.3f), 18, 18), new(new(lean * 0.6f, 12, height * 0.7f), 14, 14), new(top, 13, 13));
        s.Paint(BARK).Ball(top - new Vector3(14, 0, 14), new(13, 13, 15), 7, 5).Ball(top + new Vector3(12, 8, -16), new(13, 13, 15), 7, 5);
        const int LEAVES = 9;
        for (int i = 0; i < LEAVES; i++)
        {
            // Each leaf rises, bends over and hangs down.
            float angle = i * MathF.Tau / LEAVES + seed, length = 180 + 40 * Noise.Random(i, 0, seed), wide = 46;
            // across is way turned by a right angle in the ground plane, 46 long. With a length of
            // 200 the leaf bends 110 out and 44 above the crown, and ends 210 out and 54 below it.
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), across = new(-way.Y * wide, way.X * wide, 0);
            Vector3 middle = top + way * length * 0.55f + new Vector3(0, 0, 44), end = top + way * length * 1.05f - new Vector3(0, 0, 54);
            s.Paint(PALM, new(0, 0, 1, 0.55f)).Sheet(top + across * 0.5f, top - across * 0.5f, middle - across, middle + across);
            // Takes up the two corners and the 0.55 of the picture where the first sheet stopped,
            // so the leaf runs on over the bend without a gap.
            s.Paint(PALM, new(0, 0.55f, 1, 1)).Sheet(middle + across, middle - across, end - across * 0.5f, end + across * 0.5f);
        }
    }

    /// <summary>A wide roof of cloth on poles, open towards -y.</summary>
    static void Pavilion(Sculptor s)
    {
        const float HALF = 190, DEEP = 150, HIGH = 170, TOP = 270;
        s.Cover(TIMBER, 70).Loft(6, new(new(0, 0, -10), 8, 8), new(new(0, 0, TOP + 20), 6, 6));
        foreach (var (x, y) in new[] { (-HALF, -DEEP), (HALF, -DEEP), (-HALF, DEEP), (HALF, DEEP) })
            s.Loft(6, new(new(x, y, -10), 6, 6), new(new(x, y, HIGH), 5, 5));
        var peak = new Vector3(0, 0, TOP);
        // The roof reaches 30 past the poles at the sides, 40 in front and 20 at the back. The
        // corners go round in order, as the loop joins each to the next and the last to the first.
        Vector3[] rim = [new(-HALF - 30, -DEEP - 40, HIGH - 24), new(HALF + 30, -DEEP - 40, HIGH - 24), new(HALF + 30, DEEP + 20, HIGH - 24), new(-HALF - 30, DEEP + 20, HIGH - 24)];
        for (int i = 0; i < rim.Length; i++)
        {
            // The cloth sags between its poles.
            Vector3 a = rim[i], b = rim[(i + 1) % rim.Length], left = Vector3.Lerp(a, peak, 0.5f) - new Vector3(0, 0, 16), right = Vector3.Lerp(b, peak, 0.5f) - new Vector3(0, 0, 16);
            // Half way to the peak an edge is half as long, so the upper sheet takes half as much
            // of the picture (0.5 to 1.5 instead of 0 to 2) and the stripes keep their width. The
            // 3 at the peak keeps two corners from falling together.
            s.Paint(AWNING, new(0, 0, 2, 0.5f)).Sheet(a, b, right, left).Paint(AWNING, new(0.5f, 0.5f, 1.5f, 1)).Sheet(left, right, peak + new Vector3(3, 0, 0), peak);
            s.Paint(AWNING, new(0, 0, 2, 0.2f)).Sheet(a - new Vector3(0, 0, 26), b - new Vector3(0, 0, 26), b, a);
        }
        // The back is the one side with a wall; left and right stay open as well.
        s.Paint(AWNING, new(0, 0, 2, 1)).Sheet(new(HALF, DEEP, 0), new(-HALF, DEEP, 0), new(-HALF, DEEP, HIGH), new(HALF, DEEP, HIGH));
        // Carpet, cushions and a low table.
        s.Paint(CLOTH, new(0, 0, 2, 1)).Plate(new(-150, -120, 4), new(150, -120, 4), new(150, 120, 4), new(-150, 120, 4));
        s.Cover(BOARDS, 70).Loft(10, new(new(30, -20, 26), 46, 46), new(new(30, -20, 34), 46, 46)).Loft(6, new(new(30, -20, 0), 12, 12), new(new(30, -20, 26), 8, 8));
        s.Paint(ROOF).Ball(new(-90, 60, 16), new(40, 30, 15), 9, 5).Ball(new(-110, -10, 14), new(32, 32, 14), 9, 5).Paint(PUMPKIN).Ball(new(110, 70, 16), new(36, 32, 15), 9, 5);
    }

    static void Obelisk(Sculptor s)
    {
        s.Cover(SANDSTONE, 260).Box(new(0, 0, 10), new(170, 170, 80)).Box(new(0, 0, 66), new(120, 120, 36));
        // The last argument of Box narrows its top: 86 * 0.66 is 57, the width at which the point
        // begins. The shaft covers z = 80 to 520 and the point carries on from there.
        s.Box(new(0, 0, 300), new(86, 86, 440), 0.66f).Box(new(0, 0, 548), new(57, 57, 56), 0.02f);
        // The shaft narrows upwards, so the plate leans back from -43 to -42 and stays just under
        // 2 in front of the stone.
        s.Paint(SIGN).Plate(new(-26, -43, 130), new(26, -43, 130), new(25, -42, 168), new(-25, -42, 168));
    }

    /// <summary>A king of stone, up to his chest in the sand.</summary>
    static void Colossus(Sculptor s)
    {
        // Tilts and enlarges the whole figure until At() at the end; the numbers below are those
        // before scaling, so a half width of 236 comes out as 354.
        s.At(turnX: -7, turnY: 9, scale: 1.5f).Cover(SANDSTONE, 300);
        s.Loft(12, new(new(0, 10, -160), 210, 120), new(new(0, 6, 40), 236, 116), new(new(0, 0, 110), 190, 96), new(new(0, 0, 140), 60, 58), new(new(0, 0, 180), 56, 56));
        s.Loft(12, new(new(0, -6, 170), 52, 56), new(new(0, -10, 210), 78, 84), new(new(0, -4, 290), 82, 88), new(new(0, 0, 350), 66, 70), new(new(0, 0, 360), 0, 0));
        s.Box(new(0, -94, 268), new(22, 26, 56)).Box(new(0, -92, 222), new(56, 12, 12)).Box(new(0, -78, 178), new(26, 26, 74));
        s.Loft(10, new(new(0, 8, 330), 92, 92), new(new(0, 14, 400), 78, 78), new(new(0, 20, 470), 44, 44), new(new(0, 24, 480), 0, 0));
        foreach (int side in (int[])[-1, 1])
        {
            s.Cover(SANDSTONE, 300).Box(new(side * 92, 18, 236), new(44, 60, 210), 0.7f).Paint(NIGHT).Ball(new(side * 32, -86, 288), new(17, 8, 8), 8, 5);
            // The eye has just switched to NIGHT, so the brow asks for stone again.
            s.Cover(SANDSTONE, 300).Box(new(side * 32, -92, 306), new(46, 14, 10));
        }
        s.At();
    }

    /// <summary>Wind made a gate of the rock; the way leads through along y.</summary>
    static void RockArch(Sculptor s)
    {
        // The arch is laid out along y and turned by 90 degrees, which puts its feet to either
        // side of the way.
        s.At(turnZ: 90).Rough(44, 150, 8).Cover(SANDSTONE, 330);
        s.Loft(10, new(new(0, -400, -60), 120, 170), new(new(0, -380, 150), 86, 110), new(new(0, -290, 370), 74, 90), new(new(0, -130, 510), 72, 78), new(new(0, 60, 540), 68, 72), new(new(0, 250, 430), 72, 84), new(new(0, 360, 220), 84, 104), new(new(0, 396, -60), 120, 160));
        s.At();
        s.Rough(0);
    }

    /// <summary>
    /// high is where the shaft ends; the capital adds 30, so Column(s, 300) is 330 tall. It sets
    /// the picture but not the placing, so callers move it with At beforehand.
    /// </summary>
    static void Column(Sculptor s, float high, string stone = SANDSTONE)
    {
        s.Cover(stone, 200).Box(new(0, 0, 4), new(96, 96, 44)).Loft(10, new(new(0, 0, 20), 36, 36), new(new(0, 0, high), 30, 30)).Loft(10, new(new(0, 0, high - 4), 32, 32), new(new(0, 0, high + 22), 46, 46), new(new(0, 0, high + 30), 46, 46));
    }

    static void Jars(Sculptor s)
    {
        s.Cover(ROOF, 90);
        // Heights are scaled along with widths, so smaller jars still stand on the ground. The
        // last ring lies below the lip, which sinks the mouth: at size 0.7 the lip is at 56 and
        // the bottom of the mouth at 51.8.
        foreach (var (x, y, size) in new[] { (0f, 0f, 1f), (48f, 14f, 0.7f), (16f, 46f, 0.8f) })
            s.Loft(9, new(new(x, y, 0), 14 * size, 14 * size), new(new(x, y, 34 * size), 27 * size, 27 * size), new(new(x, y, 60 * size), 20 * size, 20 * size), new(new(x, y, 72 * size), 12 * size, 12 * size), new(new(x, y, 80 * size), 15 * size, 15 * size), new(new(x, y, 74 * size), 0, 0));
    }
}
