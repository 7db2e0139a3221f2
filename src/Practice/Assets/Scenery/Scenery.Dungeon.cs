/*
 * Builds the dungeon's walls, columns, furniture, bones and rocks out of simple solids. Dungeon
 * pairs a name with an action, and sculpting happens only when such an action is run with a
 * Sculptor. The builders share that Sculptor's current picture, roughness and placement, so a
 * builder that sets At or Rough puts it back before it ends. Smaller builders such as HumanSkull,
 * LongBone and DungeonColumn are called by the larger ones. A tile is 100 units, z points up, and
 * ahead is towards negative y.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What stands in the dungeon. Its walls are cut open above, so that one sees who walks behind them.</summary>
static partial class Scenery
{
    /// <summary>The height of a wall, and of those that would hide a floor behind them.</summary>
    public const float WALL_HIGH = 280, WALL_HALF = 140, WALL_LOW = 56;

    /// <summary>
    /// Picture names handed to Paint and Cover. The whole partial class shares them: the fortress
    /// hangs RED_CLOTH too, so renaming one reaches beyond the dungeon.
    /// </summary>
    const string MASONRY = "sillar.jpg", DARK_ROCK = "roca-negra.jpg", GRAVE_BONE = "osamenta.jpg", RED_CLOTH = "estandarte.jpg", LAVA = "colada.jpg", CRAG = "risco.jpg";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Dungeon() =>
    [
        .. DungeonWalls(),
        Shape("DungeonCorner01", s => Cap(s, WALL_HIGH)),
        Shape("DungeonCorner02", s => Cap(s, WALL_HALF)),
        Shape("DungeonCorner03", s => Cap(s, WALL_LOW)),
        Shape("DungeonPillar01", s => { DungeonColumn(s, 250); WallTorchOn(s); }),
        Shape("DungeonPillar02", s => DungeonColumn(s, 250)),
        Shape("DungeonPillar03", BrokenColumn),
        Shape("DungeonStair01", DayStair),
        Shape("DungeonBars01", Bars),
        Shape("DungeonBanner01", WallBanner),
        Shape("DungeonThrone01", Throne),
        Shape("FireBowl01", s => { s.Cover(MASONRY, 200).Box(new(0, 0, 18), new(64, 64, 50), 0.8f); FireBowl(s, new(0, 0, 74), 36, 30); }),
        Shape("Bones01", BoneHeap),
        Shape("Bones02", LyingSkeleton),
        Shape("Coffin01", Coffin),
        Shape("Rubble01", Rubble),
        Shape("AbyssRock01", s => AbyssRock(s, CRAG, 50.5f)),
        Shape("AbyssRock02", s => AbyssRock(s, CRAG, 72)),
        Shape("Pebble01", s => Boulder(s, new(15, 12, 11), 3)),
        Shape("Stalagmite01", s => Stalagmites(s, 1)),
        Shape("GreatSkull01", GreatSkull),
        Shape("LavaFall01", LavaFall),
    ];

    /// <summary>Walls by their width in tiles and their height; those that look sideways are darker, or corners would not be seen.</summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> DungeonWalls()
    {
        // Two widths, three heights and two directions give twelve walls. The loop variables are
        // new in each round, so each action keeps its own width and height although it runs later.
        foreach (int wide in (int[])[1, 2])
        {
            foreach (float high in (float[])[WALL_HIGH, WALL_HALF, WALL_LOW])
            {
                yield return Shape(DungeonWall(wide, high, isSide: false), s => Masonry(s, wide * 100, high, isSide: false));
                yield return Shape(DungeonWall(wide, high, isSide: true), s => Masonry(s, wide * 100, high, isSide: true));
            }
        }
    }

    /// <summary>
    /// The one place where a wall's name is put together, so that maker and user agree. A width of
    /// 2, a height of 56 and isSide give "DungeonWall2S056"; only widths 1 and 2 with the three
    /// heights above are made by DungeonWalls.
    /// </summary>
    public static string DungeonWall(int wide, float high, bool isSide) => $"DungeonWall{wide}{(isSide ? "S" : "")}{high:000}";

    /// <summary>Its face stands on the x axis and looks ahead; behind it there is rock.</summary>
    static void Masonry(Sculptor s, float wide, float high, bool isSide)
    {
        // The share of the picture that the face shows, so that stones keep their size on each
        // wall. One tile takes half its width (100 / 200), and a half-high wall takes half its
        // height (140 / 280).
        float half = wide / 2, part = wide / 200, up = high / WALL_HIGH;
        string face = isSide ? Sculptor.Shaded(MASONRY) : MASONRY;
        // Corners go lower left, lower right, upper right, upper left as seen from ahead. The
        // other plates keep this turn, which decides the side they face. The foot lies 20 under
        // the floor so that no gap shows.
        s.Paint(face, new(0, 0, part, up)).Plate(new(-half, 0, -20), new(half, 0, -20), new(half, 0, high), new(-half, 0, high));
        // A little narrower, so that the face of a wall around the corner covers it.
        float side = half - 1;
        // The right end runs from front to back and the left one from back to front, so that both
        // look outwards. They stop 2 below the top, under the lid of rock.
        s.Paint(Sculptor.Shaded(MASONRY), new(0, 0, 0.5f, up)).Plate(new(side, 0, -20), new(side, 100, -20), new(side, 100, high - 2), new(side, 0, high - 2)).Plate(new(-side, 100, -20), new(-side, 0, -20), new(-side, 0, high - 2), new(-side, 100, high - 2));
        // The floor below runs on a little into the rock behind.
        float top = isSide ? high - 1.5f : high, deep = high == WALL_HIGH ? 190 : 102;
        // A sideways lid lies 1.5 lower, so that two lids crossing at a corner do not share one
        // plane and flicker. Low walls get a depth of 102, just past the 100 of their ends; full
        // ones reach back to 190.
        s.Cover(DARK_ROCK, 200).Plate(new(-half, 0, top), new(half, 0, top), new(half, deep, top), new(-half, deep, top));
        // A coping from high - 13 to high + 3 that juts 7 ahead and hides the seam between face
        // and lid.
        s.Cover(MASONRY, 200).Box(new(0, 0, high - 5), new(wide, 14, 16));
        // The lowest walls go without the plinth, which would fill 21 of their 56 units.
        if (high > WALL_LOW)
            s.Paint(face, new(0, 0, part, 0.08f)).Box(new(0, 0, 8), new(wide, 14, 26), 0.98f);
    }

    /// <summary>Closes the corner between two walls from above.</summary>
    static void Cap(Sculptor s, float high) => s.Cover(DARK_ROCK, 200).Plate(new(-51, -51, high - 3), new(51, -51, high - 3), new(51, 51, high - 3), new(-51, 51, high - 3));

    /// <summary>
    /// Here high is the middle of the top slab, not the full height. With 250 the shaft ends at 242
    /// inside a slab from 241 to 259, and the dark lid reaches 266. Each piece runs a little into
    /// the next, so that no joint opens.
    /// </summary>
    static void DungeonColumn(Sculptor s, float high)
    {
        s.Cover(MASONRY, 200).Box(new(0, 0, 10), new(96, 96, 40), 0.9f);
        s.Paint(MASONRY, new(0, 0.1f, 1, 0.9f)).Loft(8, new(new(0, 0, 26), 38, 38), new(new(0, 0, 50), 33, 33), new(new(0, 0, high - 30), 31, 31), new(new(0, 0, high - 8), 42, 42));
        s.Cover(MASONRY, 200).Box(new(0, 0, high), new(96, 96, 18)).Cover(DARK_ROCK, 200).Box(new(0, 0, high + 12), new(84, 84, 8));
    }

    /// <summary>The game lets a fire burn here.</summary>
    static void WallTorchOn(Sculptor s)
    {
        // The bracket spans y -41 to -31 and so touches a shaft of about 31 to 33 in radius. Its
        // heights are fixed and fit the column of 250. The last ring of the cup turns back down to
        // radius 0, which closes it under the flames.
        s.Cover(IRON, 60).Box(new(0, -36, 196), new(10, 10, 34)).Loft(6, new(new(0, -36, 190), 4, 4), new(new(0, -44, 216), 5, 5)).Loft(8, new(new(0, -44, 212), 6, 6), new(new(0, -46, 228), 14, 14), new(new(0, -46, 226), 0, 0));
        Flames(s, new(0, -44, 222), 14, 40);
    }

    static void BrokenColumn(Sculptor s)
    {
        s.Cover(MASONRY, 200).Box(new(0, 0, 10), new(96, 96, 40), 0.9f);
        // The last rings shrink and shift sideways, which makes the break slant. Rough stays in
        // force until Rough(0), and without that the fallen piece would be bent as well.
        s.Rough(9, 30, 3).Paint(MASONRY, new(0, 0.1f, 1, 0.5f)).Loft(8, new(new(0, 0, 26), 38, 38), new(new(0, 0, 50), 33, 33), new(new(0, 0, 104), 32, 32), new(new(6, 0, 118), 16, 16), new(new(8, 4, 124), 0, 0)).Rough(0);
        // The fallen piece is built upright, and turnX 84 lays it almost flat.
        s.At(70, -44, 20, turnX: 84, turnZ: 50).Paint(MASONRY, new(0, 0.2f, 1, 0.6f)).Loft(8, new(new(0, 0, 0), 30, 30), new(new(0, 0, 88), 30, 30)).At();
        // Boulder takes no position, so the placement has to be set before the call and cleared
        // after it.
        s.At(84, 50);
        Boulder(s, new(22, 18, 16), 4);
        s.At();
    }

    /// <summary>Steps that rise towards the camera, into the light of day.</summary>
    static void DayStair(Sculptor s)
    {
        // Each step is a block with its foot at -3 and its top 14 above the last: 15, 29, 43, 57,
        // 71. A depth of 48 at a distance of 44 lets them overlap by 4.
        for (int i = 0; i < 5; i++)
            s.Cover(MASONRY, 200).Box(new(0, -i * 44, 6 + i * 7), new(420, 48, 18 + i * 14));
        foreach (int side in (int[])[-1, 1])
        {
            // The side walls begin at x 210, just where the steps of 420 end. The post behind them
            // reaches up to 127, and the fire bowl is placed at 126 to stand on it.
            s.Cover(MASONRY, 200).Box(new(side * 240, -90, 34), new(60, 260, 108)).Box(new(side * 240, 60, 52), new(76, 76, 150));
            s.At(side * 240, 60, 126);
            FireBowl(s, new(0, 0, 26), 26, 22);
            s.At();
        }
        s.Paint(GLOW);
        // Three slanting sheets of light, each 60 further back, so that they overlap without lying
        // in one plane.
        for (int i = 0; i < 3; i++)
            s.Plate(new(-200, -200 + i * 60, 60), new(200, -200 + i * 60, 60), new(240, 60 + i * 60, -10), new(-240, 60 + i * 60, -10));
    }

    static void Bars(Sculptor s)
    {
        s.Cover(IRON, 60);
        // Seven bars from x -84 to 84, with their feet 4 under the floor. The rails of 200 reach
        // past them to the edges of two tiles.
        for (int i = -3; i <= 3; i++)
            s.Loft(4, new(new(i * 28, 0, -4), 3.4f, 3.4f), new(new(i * 28, 0, 128), 3.4f, 3.4f));
        s.Box(new(0, 0, 40), new(200, 7, 7)).Box(new(0, 0, 104), new(200, 7, 7));
    }

    /// <summary>Hangs before a wall that stands behind it.</summary>
    static void WallBanner(Sculptor s)
    {
        // The wall's face is at y 0, so rod and cloth hang 13 to 16 ahead of it. The cloth ends at
        // 236, inside the rod, which spans 235 to 241.
        s.Cover(IRON, 60).Loft(5, new(new(-44, -14, 238), 3, 3), new(new(44, -14, 238), 3, 3));
        s.Paint(RED_CLOTH).Plate(new(-36, -16, 96), new(36, -16, 96), new(36, -13, 236), new(-36, -13, 236));
    }

    static void Throne(Sculptor s)
    {
        s.Cover(MASONRY, 200).Box(new(0, 0, 12), new(260, 220, 30)).Box(new(0, 10, 34), new(190, 160, 22));
        s.Cover(DARK_ROCK, 160).Box(new(0, 10, 74), new(104, 84, 60)).Box(new(0, 48, 170), new(112, 20, 210), 0.82f);
        foreach (int side in (int[])[-1, 1])
        {
            // Each round sets its pictures anew, because HumanSkull leaves NIGHT behind. The skull
            // sits at y -38, the front end of the armrest.
            s.Cover(DARK_ROCK, 160).Box(new(side * 54, 6, 96), new(18, 88, 50));
            s.Paint(GRAVE_BONE).Loft(6, new(new(side * 46, 46, 250), 11, 11), new(new(side * 84, 40, 292), 8, 8), new(new(side * 78, 30, 336), 0, 0));
            HumanSkull(s, new(side * 54, -38, 130), 12);
        }
        // The cloth lies at y 35 to 36, just ahead of the backrest, whose front is at 38; further
        // back it would vanish into the stone.
        s.Paint(RED_CLOTH, new(0.1f, 0.3f, 0.9f, 0.9f)).Plate(new(-40, 35, 106), new(40, 35, 106), new(34, 36, 236), new(-34, 36, 236)).Box(new(0, 4, 108), new(84, 70, 10));
        HumanSkull(s, new(0, 32, 276), 24);
    }

    /// <summary>
    /// Looks ahead from centre. Each measure is a multiple of size, which is half the width of the
    /// skull. The picture is left at NIGHT, so a caller that goes on building must set its own.
    /// </summary>
    static void HumanSkull(Sculptor s, Vector3 centre, float size)
    {
        s.Paint(GRAVE_BONE).Ball(centre, new(size, size * 1.1f, size), 9, 6).Box(centre + new Vector3(0, -size * 0.66f, -size * 0.8f), new(size * 1.05f, size * 0.8f, size * 0.7f), 1.1f);
        s.Paint(NIGHT);
        // Eye sockets are dark balls that stand out a little, not holes. At size 10 the skull
        // reaches 11 ahead and the sockets 11.6, which keeps them in sight.
        foreach (int side in (int[])[-1, 1])
            s.Ball(centre + new Vector3(side * size * 0.42f, -size * 0.86f, 0), new(size * 0.28f, size * 0.3f, size * 0.3f), 7, 4);
        s.Ball(centre + new Vector3(0, -size, -size * 0.42f), new(size * 0.12f, size * 0.12f, size * 0.18f), 5, 3);
    }

    /// <summary>A bone between two places, thicker at its ends.</summary>
    static void LongBone(Sculptor s, Vector3 from, Vector3 to, float thick) =>
        s.Paint(GRAVE_BONE).Loft(5, new(from, thick * 1.7f, thick * 1.7f), new(Vector3.Lerp(from, to, 0.16f), thick, thick), new(Vector3.Lerp(from, to, 0.84f), thick, thick), new(to, thick * 1.7f, thick * 1.7f));

    static void BoneHeap(Sculptor s)
    {
        s.Rough(8, 30, 2).Paint(Sculptor.Shaded(ROCK)).Loft(9, new(new(0, 0, -6), 82, 74), new(new(0, 0, 12), 54, 46), new(new(0, 0, 22), 0, 0)).Rough(0);
        for (int i = 0; i < 16; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, spread the bones around without lining them
            // up. The height falls with the distance to follow the mound: at 50 from the middle it
            // is 26 - 14 = 12.
            float angle = i * 2.4f, far = 14 + 52 * Noise.Random(i, 0, 9), high = 26 - far * 0.28f, turn = angle + 1 + Noise.Random(i, 1, 9);
            var middle = new Vector3(MathF.Cos(angle) * far, MathF.Sin(angle) * far, high);
            // Half of the bone as a vector, laid off to both sides of the middle. The small z part
            // tilts it, so that the heap does not look combed.
            var half = new Vector3(MathF.Cos(turn), MathF.Sin(turn), 0.25f * (Noise.Random(i, 2, 9) - 0.3f)) * (15 + 11 * Noise.Random(i, 3, 9));
            LongBone(s, middle - half, middle + half, 3);
        }
        HumanSkull(s, new(8, -34, 26), 13);
        HumanSkull(s, new(-38, -8, 22), 12);
        HumanSkull(s, new(30, 22, 24), 12);
    }

    /// <summary>Somebody who did not find the way out, with his head to the north.</summary>
    static void LyingSkeleton(Sculptor s)
    {
        HumanSkull(s, new(6, 58, 12), 12);
        LongBone(s, new(0, 44, 8), new(0, -8, 8), 4);
        for (int i = 0; i < 5; i++)
        {
            // A rib leaves the spine at z 9, arches to 17 and comes down to 3. The five pairs go
            // from y 38 to 6, within the spine's 44 to -8.
            foreach (int side in (int[])[-1, 1])
                s.Paint(GRAVE_BONE).Loft(4, new(new(0, 38 - i * 8, 9), 2, 2), new(new(side * 16, 36 - i * 8, 17), 2, 2), new(new(side * 20, 34 - i * 8, 3), 1.5f, 1.5f));
        }
        s.Paint(GRAVE_BONE).Box(new(0, -12, 8), new(34, 16, 12), 0.7f);
        // A limb is two bones that share a joint: this one ends at (44, 18, 4), where the next
        // begins. Move both ends together or the limb comes apart.
        LongBone(s, new(20, 40, 8), new(44, 18, 4), 2.6f);
        LongBone(s, new(44, 18, 4), new(40, -12, 4), 2.4f);
        LongBone(s, new(-20, 40, 8), new(-50, 52, 4), 2.6f);
        LongBone(s, new(-50, 52, 4), new(-70, 74, 4), 2.4f);
        LongBone(s, new(12, -16, 6), new(22, -58, 5), 3.4f);
        LongBone(s, new(22, -58, 5), new(14, -98, 4), 3);
        LongBone(s, new(-12, -16, 6), new(-30, -52, 5), 3.4f);
        LongBone(s, new(-30, -52, 5), new(-22, -94, 4), 3);
        // A blade and its crosspiece, beside the hand that ends at (-70, 74).
        s.Cover(IRON, 60).Box(new(-78, 84, 4), new(8, 70, 4)).Box(new(-78, 54, 4), new(28, 6, 5));
    }

    static void Coffin(Sculptor s)
    {
        // The coffin is not hollow. A dark plate on top, from 65 to 71, passes for its inside
        // where the lid leaves it bare.
        s.Cover(MASONRY, 200).Box(new(0, 0, 28), new(98, 198, 76), 0.94f).Cover(DARK_ROCK, 200).Box(new(0, 0, 68), new(84, 184, 6));
        // The lid lies askew.
        s.At(14, 6, 76, turnZ: 9, turnY: 4).Cover(MASONRY, 200).Box(default, new(104, 204, 16)).Box(new(0, 0, 14), new(70, 168, 14), 0.8f);
        // The cross still uses the lid's placement and so lies askew with it. It starts at 20,
        // inside the raised panel that ends at 21.
        s.Box(new(0, 10, 24), new(10, 110, 8)).Box(new(0, 40, 24), new(46, 10, 8)).At();
    }

    static void Rubble(Sculptor s)
    {
        for (int i = 0; i < 11; i++)
        {
            // The stones spiral outwards and shrink: the first is at the middle with size 34, the
            // last is 110 away with size 13. The first four are raised by 10 to form the heap.
            float angle = i * 2.4f, far = 11 * i, size = 34 - i * 2.1f;
            s.At(MathF.Cos(angle) * far, MathF.Sin(angle) * far * 0.8f, i < 4 ? 10 : 0, turnZ: i * 40);
            Boulder(s, new Vector3(1.1f, 0.9f, 0.8f) * size, i + 2);
        }
        s.At(10, 0, 30, turnX: 24, turnZ: 30).Cover(MASONRY, 200).Box(default, new(80, 44, 40)).At();
    }

    /// <summary>Hangs below the edge of the ground.</summary>
    static void AbyssRock(Sculptor s, string rock, float half)
    {
        // The plate reaches 1 above the ground to close the seam. A half width of 50.5 covers one
        // tile edge with a little to spare, and 72 covers the diagonal of a tile, about 141.
        const float DEEP = 560;
        s.Paint(rock).Plate(new(-half, 0, -DEEP), new(half, 0, -DEEP), new(half, 0, 1), new(-half, 0, 1));
    }

    static void Stalagmites(Sculptor s, int seed)
    {
        // Size scales thickness, height and roughness but not the foot at -10, so small ones are
        // sunk as deep as the large one. The tallest is 190, the smallest about 65.
        foreach (var (x, y, size) in ((float, float, float)[])[(0, 0, 1), (46, 22, 0.6f), (-38, 28, 0.45f), (16, -40, 0.34f)])
            s.Rough(7 * size, 34, seed).Paint(ROCK, new(0, 0, 2, 2)).Loft(7, new(new(x, y, -10), 42 * size, 40 * size), new(new(x, y, 34 * size), 24 * size, 24 * size), new(new(x + 4, y, 110 * size), 11 * size, 11 * size), new(new(x + 6, y, 190 * size), 0, 0));
        s.Rough(0);
    }

    /// <summary>What is left of something as large as a house.</summary>
    static void GreatSkull(Sculptor s)
    {
        s.Rough(12, 120, 3).Paint(GRAVE_BONE, new(0, 0, 2, 2));
        // The rings follow y from the back of the head to the snout at -236. Roughness ends here,
        // because teeth and horns are to stay smooth.
        s.Loft(14, new(new(0, 150, 40), 90, 60), new(new(0, 90, 120), 150, 130), new(new(0, 0, 130), 150, 122), new(new(0, -90, 100), 104, 82), new(new(0, -200, 62), 74, 50), new(new(0, -236, 50), 0, 0)).Rough(0);
        foreach (int side in (int[])[-1, 1])
        {
            s.Paint(NIGHT).Ball(new(side * 74, -66, 158), new(36, 44, 34), 10, 6).Ball(new(side * 22, -206, 92), new(11, 22, 13), 7, 4);
            // The teeth below use this picture too, so it has to be set after the dark sockets and
            // before them.
            s.Paint(GRAVE_BONE).Loft(9, new(new(side * 104, 40, 210), 40, 40), new(new(side * 200, 70, 280), 31, 31), new(new(side * 262, 20, 370), 18, 18), new(new(side * 250, -50, 430), 0, 0));
            // Six teeth a side follow the narrowing jaw, from x 72 to 57 and from y -112 to -222,
            // each running to a point at z -24.
            for (int i = 0; i < 6; i++)
                s.Loft(5, new(new(side * (72 - i * 3), -112 - i * 22, 44), 11, 11), new(new(side * (74 - i * 3), -116 - i * 22, -24), 0, 0));
        }
    }

    /// <summary>A stream out of the rock behind it. The game lets its second picture flow.</summary>
    static void LavaFall(Sculptor s)
    {
        // The rock has to come before the lava, since the game moves the second picture. It gets
        // its roughness alone; bent lava plates could sink into it.
        s.Rough(20, 80, 5).Cover(DARK_ROCK, 200).Loft(10, new(new(0, 60, -30), 190, 90), new(new(0, 70, 140), 150, 76), new(new(0, 84, 290), 110, 50), new(new(0, 90, 310), 0, 0)).Rough(0);
        s.Paint(LAVA, new(0, 0, 1, 2));
        // The middle line of the stream from its spring down to the pool. Five points give four
        // plates.
        Vector3[] way = [new(0, 10, 262), new(0, -30, 236), new(0, -46, 120), new(0, -60, 6), new(0, -150, -8)];
        for (int i = 0; i + 1 < way.Length; i++)
        {
            // The lower half width of a plate is the upper one of the next, so that their edges
            // meet: 46 to 55, then 55 to 64, up to 82 at the pool.
            float upper = 46 + i * 9, lower = 55 + i * 9;
            s.Plate(way[i + 1] - new Vector3(lower, 0, 0), way[i + 1] + new Vector3(lower, 0, 0), way[i] + new Vector3(upper, 0, 0), way[i] - new Vector3(upper, 0, 0));
        }
    }
}
