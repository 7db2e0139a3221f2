/*
 * Shapes monsters in the same way for all: bones first, through Low, Four or Upright, then
 * surfaces on them by name. The sculptor keeps its bone, picture and roughness from one call to
 * the next, so a part without On or Paint takes those of the part before it. Limbs that follow the
 * words "pata", "brazo", "mano" and "cola" are found by CreatureMotions, which needs the base as
 * first bone. Many details come from loops whose index shifts place and size.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Monsters without hands, and those that float.</summary>
static partial class Fiends
{
    /// <summary>Jelly that has not yet digested its last meal.</summary>
    public static Sculptor Slime(Sculptor s, string skin)
    {
        // The base lies on the ground, so the lower rings stay there while the torso above sways.
        Low(s, 0, 26, 44);
        // Roughness holds until it is set back, so Rough(0) at the end keeps the drops and eyes
        // smooth.
        s.Rough(5, 22, 3).Paint(skin).Loft(14, new(new(0, 0, 0), 52, 50, "base"), new(new(0, 0, 8), 56, 54, "base"), new(new(0, 0, 26), 46, 44, "torso"), new(new(0, 3, 46), 33, 32, "torso"), new(new(0, 6, 60), 16, 16, "torso"), new(new(0, 8, 66), 0, 0, "torso")).Rough(0);
        // Drops around the rim, in the skin picture still chosen. With centres at height 2 they
        // are mostly sunk, and only flat domes show.
        foreach (var (x, y, size) in new[] { (50f, -30f, 13f), (-54, 12, 16), (30, 50, 12), (-30, -52, 10) })
            s.On("base").Ball(new(x, y, 2), new(size, size, size * 0.7f), 8, 4);
        // Its eyes stand on stalks.
        foreach (int side in (int[])[-1, 1])
            s.On("torso").Paint(skin).Loft(6, new(new(side * 12, -6, 52), 6, 6), new(new(side * 20, -16, 82), 4.5f, 4.5f)).Paint(BONE).Ball(new(side * 20, -14, 82), new(9), 8, 6);
        // One call makes both eyes, unlike CreatureShapes.Eye, so it stands outside the loop over
        // the sides.
        Eyes(s, new(20, -20, 83), 5.4f);
        return s;
    }

    /// <summary>
    /// Body and head are two balls close together, with the joints at nearly one height. Each of
    /// the eight legs has a single bone, so its bends are fixed in the shape and it swings as a
    /// whole.
    /// </summary>
    public static Sculptor Spider(Sculptor s, string skin)
    {
        Low(s, 34, 36, 38);
        s.On("torso").Paint(skin).Ball(new(0, 40, 50), new(35, 44, 31), 12, 8).On("cabeza").Ball(new(0, -18, 40), new(21, 23, 15), 10, 6);
        // i % 2 * 2 - 1 alternates between -1 and 1, so the thorns zigzag over the back. The
        // squared term follows its curve: the roots sink from 76 at i 0 to 55.2 at i 4.
        for (int i = 0; i < 5; i++)
            Thorn(s.On("torso"), new((i % 2 * 2 - 1) * 9, 14 + i * 13, 76 - i * i * 1.3f), new((i % 2 * 2 - 1) * 13, 20 + i * 16, 98 - i * i * 2), 5);
        // Six eyes in two rows.
        Eyes(s, new(4.4f, -41, 42), 3);
        Eyes(s, new(10, -37, 47), 2.4f);
        Eyes(s, new(15, -31, 44), 1.9f);
        foreach (int side in sides)
        {
            Thorn(s.On("cabeza"), new(side * 7, -38, 32), new(side * 4, -50, 12), 4.6f);
            for (int leg = 0; leg < 4; leg++)
            {
                // The leg number and side letter make the name unique, and the space keeps "pata"
                // as the word that motions look for. With four legs a side, Move lets legs 0 and 3
                // step against 1 and 2.
                string bone = $"pata {leg}{Letter(side)}";
                // Roots lie 13 apart, and spread fans the feet out from them. Leg 0 starts at y
                // -22 with spread -47.6 and lands near -89; leg 3 starts at 17 with 54.4 and lands
                // near 93.
                float y = -22 + leg * 13, spread = (leg - 1.4f) * 34;
                s.Model.Skeleton.Add(bone, "base", new(side * 16, y, 38));
                // The knee at 76 stands far above the root at 38, which gives the high arch; the
                // foot comes down to 0.
                Vector3 root = new(side * 14, y, 38), knee = new(side * 52, y + spread * 0.7f, 76), shin = new(side * 78, y + spread * 1.1f, 42), foot = new(side * 96, y + spread * 1.4f, 0);
                // Two lofts meet at the knee; the lower begins slightly thicker, 4 against 3.8,
                // and so covers the end of the upper.
                s.On(bone).Paint(skin).Loft(6, new(root, 5, 5), new(Vector3.Lerp(root, knee, 0.6f), 5.6f, 5.6f), new(knee, 3.8f, 3.8f)).Loft(5, new(knee, 4, 4), new(shin, 3.2f, 3.2f), new(foot, 0, 0));
                Thorn(s, knee, knee + new Vector3(side * 3, 0, 9), 2.4f);
            }
        }
        return s;
    }

    /// <summary>A hound from a bad dream, with its spine outside.</summary>
    public static Sculptor Hound(Sculptor s, string skin)
    {
        const float HIGH = 66;
        // Makes the bones used below, "cola" among them, and the legs with their claws.
        Four(s, skin, HIGH, 12, 16);
        // The waist narrows to 16 at y 4, between 18 at the hips and 24 at the chest.
        s.On("torso").Paint(skin).Loft(11, new(new(0, 46, 76), 11, 13), new(new(0, 32, 76), 18, 20), new(new(0, 4, 76), 16, 20), new(new(0, -24, 80), 24, 30), new(new(0, -46, 90), 18, 22), new(new(0, -58, 98), 13, 14));
        s.On("cabeza").Loft(9, new(new(0, -48, 98), 14, 15), new(new(0, -66, 106), 16, 15), new(new(0, -82, 102), 12, 10), new(new(0, -104, 96), 7, 6), new(new(0, -108, 95), 0, 0));
        // The lower jaw is a separate loft on the same bone as the skull, so the mouth stays open
        // by a fixed amount.
        s.Loft(6, new(new(0, -66, 92), 10, 5), new(new(0, -84, 84), 8, 4), new(new(0, -100, 82), 5, 3), new(new(0, -103, 82), 0, 0)).Paint(NIGHT).Ball(new(0, -107, 99), new(4, 3, 3), 6, 4);
        foreach (int side in sides)
        {
            s.On("cabeza").Paint(skin).Loft(4, new(new(side * 11, -60, 114), 6, 4), new(new(side * 20, -44, 136), 0, 0));
            // Upper teeth point down from 94 to 86, lower ones up from 85 to 93. Their steps along
            // the snout differ, 8 and 7, so they stand beside each other: upper at y -84, -92,
            // -100, lower at -82, -89, -96. The shrinking x follows the narrowing snout.
            for (int tooth = 0; tooth < 3; tooth++)
            {
                Thorn(s, new(side * (7 - tooth), -84 - tooth * 8, 94), new(side * (7 - tooth), -85 - tooth * 8, 86), 1.8f);
                Thorn(s, new(side * (6 - tooth), -82 - tooth * 7, 85), new(side * (6 - tooth), -83 - tooth * 7, 93), 1.5f);
            }
        }
        Eyes(s, new(9.6f, -84, 108), 2.9f);
        // The spine leans back, as each tip lies behind its root. Tips are highest at i 2 with
        // 132, above the shoulders, and fall to 112 at i 7.
        for (int i = 0; i < 8; i++)
            Thorn(s.On("torso"), new(0, -50 + i * 12, 110 - i * 2), new(0, -40 + i * 13, 132 - MathF.Abs(i - 2) * 4), 4.4f);
        s.On("cola").Paint(skin).Loft(7, new(new(0, 44, 80), 7, 7), new(new(0, 70, 78), 4, 4), new(new(0, 98, 94), 2, 2));
        // Still on the tail bone, so the sting swings with it.
        Thorn(s, new(0, 94, 92), new(0, 114, 108), 5);
        return s;
    }

    /// <summary>
    /// Four legs with wings added. The neck belongs to the torso up to its last ring, which is tied
    /// to the head, so it bends there when the head turns.
    /// </summary>
    public static Sculptor Dragon(Sculptor s, string skin)
    {
        Four(s, skin, 76, 15, 20);
        s.On("torso").Paint(skin).Loft(12, new(new(0, 60, 82), 13, 13), new(new(0, 36, 86), 26, 27), new(new(0, -4, 88), 32, 34), new(new(0, -40, 96), 26, 28), new(new(0, -60, 118), 15, 17), new(new(0, -70, 146), 12, 13, "cabeza"));
        s.On("cabeza").Loft(9, new(new(0, -58, 154), 13, 13), new(new(0, -76, 160), 17, 15), new(new(0, -94, 154), 13, 10), new(new(0, -120, 146), 9, 7), new(new(0, -126, 145), 0, 0)).Loft(6, new(new(0, -76, 146), 12, 5), new(new(0, -100, 136), 8, 4), new(new(0, -118, 134), 0, 0));
        Horns(s, new(9, -70, 172), new(22, -44, 180), new(26, -22, 200), 5);
        Eyes(s, new(11.5f, -92, 162), 3);
        s.On("cola").Paint(skin).Loft(9, new(new(0, 54, 84), 15, 15), new(new(0, 90, 66), 10, 10), new(new(0, 130, 50), 5, 5), new(new(0, 158, 58), 2, 2));
        Thorn(s, new(0, 152, 56), new(0, 178, 72), 8);
        // The first two thorns stand on the steep neck and need their own heights, 136 and 126;
        // from i 2 the back is flatter and the roots run from 114 down to 102.
        for (int i = 0; i < 9; i++)
            Thorn(s.On("torso"), new(0, -56 + i * 13, i < 2 ? 136 - i * 10 : 118 - i * 2), new(0, -46 + i * 14, (i < 2 ? 158 - i * 10 : 140 - i * 3)), 5);
        foreach (int side in sides)
        {
            for (int tooth = 0; tooth < 3; tooth++)
                Thorn(s.On("cabeza"), new(side * (8 - tooth), -100 - tooth * 8, 146), new(side * (8 - tooth), -101 - tooth * 8, 138), 1.8f);
            Wing(s, side, RAG, new(18, -8, 112), 104);
        }
        return s;
    }

    /// <summary>A cloak with nobody in it.</summary>
    public static Sculptor Wraith(Sculptor s, string skin)
    {
        // There are no leg bones: the cloak ends above the ground and the base carries the lower
        // half.
        Low(s, 64, 116, 150);
        s.Paint(skin).Loft(12, new(new(0, 16, 30), 20, 18, "base"), new(new(0, 10, 60), 27, 24, "base"), new(new(0, 3, 96), 23, 19, "torso"), new(new(0, 0, 124), 29, 20, "torso"), new(new(0, 0, 140), 18, 16, "torso"));
        s.On("cabeza").Paint(RAG).Loft(10, new(new(0, 4, 132), 23, 20), new(new(0, 3, 146), 18, 18), new(new(0, 3, 162), 18, 19), new(new(0, 5, 172), 14, 15), new(new(0, 7, 178), 7, 8), new(new(0, 8, 180), 0, 0));
        // The dark ball fills the hood and reaches y -19, a little beyond the cloth at about -16,
        // so it shows as an empty face. The eyes at -18.4 sit on its front.
        s.Paint(NIGHT).Ball(new(0, -7, 155), new(13, 12, 14), 9, 6);
        Eyes(s, new(5, -18.4f, 157), 2.4f);
        // Nine tatters: 0.698 is a ninth of a full turn in radians, so they go once round the hem.
        for (int i = 0; i < 9; i++)
        {
            float angle = i * 0.698f, low = 4 + 22 * Noise.Random(i, 0, 4);
            // The added 0.3 pushes the ring backward, by 6 at the top and 7.5 at the tips.
            // Together with the offsets of 14 and 20 the hem trails behind.
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle) + 0.3f, 0);
            s.On("base").Paint(RAG).Loft(4, new(way * 20 + new Vector3(0, 14, 44), 9, 3), new(way * 25 + new Vector3(0, 20, low), 0, 0));
        }
        foreach (int side in sides)
        {
            char letter = Letter(side);
            // The hand hangs directly on the arm, without a "codo", so the sleeve is one stiff
            // piece when it swings.
            s.Model.Skeleton.Add($"brazo {letter}", "torso", new(side * 26, 0, 128));
            s.Model.Skeleton.Add($"mano {letter}", $"brazo {letter}", new(side * 46, -42, 112), Turns.Degrees(-50, 0, 0));
            s.On($"brazo {letter}").Paint(skin).Loft(8, new(new(side * 24, 0, 128), 10, 10), new(new(side * 38, -16, 118), 10, 11), new(new(side * 45, -34, 106), 15, 18));
            Claws(s.On($"mano {letter}"), new(side * 46, -42, 112), side, 14);
            // Both halves of the chain end at the same point, x 0 and height 104, where the clasp
            // after the loop covers the joint.
            s.On("torso").Paint(IRON).Loft(5, new(new(side * 27, 2, 132), 4, 4), new(new(side * 8, -20, 112), 2.4f, 2.4f), new(new(0, -23, 104), 2.4f, 2.4f));
        }
        s.On("torso").Paint(IRON).Ball(new(0, -24, 101), new(6, 3, 7), 7, 5);
        return s;
    }

    /// <summary>Rocks that found each other, with an ember between them.</summary>
    public static Sculptor Golem(Sculptor s, string skin)
    {
        // Makes the limb bones that the rocks below name, so it has to come first.
        Upright(s, 80, 134, 170, 54, new(78, -12, 72), 24);
        // Roughness stays on for all rocks up to Rough(0). Each rock hangs on one bone only, so
        // they shift against each other and no skin stretches between them.
        s.On("torso").Paint(skin).Rough(10, 30, 1).Ball(new(0, 2, 136), new(56, 38, 38), 9, 6).Ball(new(0, 0, 100), new(32, 26, 20), 8, 5).On("base").Ball(new(0, 0, 80), new(30, 25, 18), 8, 5);
        s.On("cabeza").Ball(new(0, -22, 168), new(20, 18, 16), 8, 5);
        foreach (int side in sides)
        {
            char letter = Letter(side);
            s.On($"brazo {letter}").Ball(new(side * 64, 0, 146), new(26, 25, 22), 8, 5).Ball(new(side * 72, 2, 116), new(16, 16, 19), 7, 5);
            s.On($"codo {letter}").Ball(new(side * 77, -4, 92), new(21, 21, 20), 8, 5).On($"mano {letter}").Ball(new(side * 78, -12, 66), new(20, 20, 17), 8, 5);
            s.On($"pata {letter}").Ball(new(side * 26, 0, 58), new(19, 20, 20), 8, 5).On($"pie {letter}").Ball(new(side * 29, -3, 18), new(24, 28, 19), 8, 5);
        }
        // From here on surfaces are smooth: eyes, ember and the shards on the back.
        s.Rough(0);
        Eyes(s, new(7.4f, -39, 170), 3.4f);
        // The ember reaches y -41, past the chest rock at -36, so about 5 units of it glow out of
        // the front.
        s.On("torso").Paint(EYE).Ball(new(0, -35, 134), new(9, 6, 12), 6, 5);
        // The shards stay on the torso, chosen for the ember. The first pair spells out Vector3 to
        // give the array its type; the others rely on it.
        foreach (var (root, tip) in new[] { (new Vector3(30, 16, 160), new Vector3(46, 34, 204)), (new(-30, 18, 160), new(-40, 36, 194)), (new(4, 26, 164), new(2, 48, 214)), (new(-58, 6, 160), new(-80, 14, 186)) })
            s.Paint(skin).Loft(5, new(root, 11, 11), new(Vector3.Lerp(root, tip, 0.6f), 9, 9), new(tip, 0, 0));
        return s;
    }

    /// <summary>
    /// Only the three trunk bones, with heights from the ground; base goes first and limbs are left
    /// to the caller.
    /// </summary>
    static void Low(Sculptor s, float hips, float chest, float head)
    {
        s.Model.Skeleton.Add("base", null, new(0, 0, hips));
        s.Model.Skeleton.Add("torso", "base", new(0, 0, chest));
        s.Model.Skeleton.Add("cabeza", "torso", new(0, 0, head));
    }

    /// <summary>The bones and legs of who walks on four.</summary>
    static void Four(Sculptor s, string skin, float high, float thick, float stance)
    {
        var bones = s.Model.Skeleton;
        bones.Add("base", null, new(0, 0, high));
        bones.Add("torso", "base", new(0, 0, high));
        bones.Add("cabeza", "torso", new(0, -50, high + 30));
        bones.Add("cola", "torso", new(0, 46, high + 8));
        foreach (int side in sides)
        {
            // Front before back on each side, so that Move, counting legs, pairs the diagonal
            // ones.
            foreach (float y in new[] { -34f, 34 })
            {
                string bone = $"pata {(y < 0 ? 'F' : 'B')}{Letter(side)}";
                // Turns the bend of the leg round between front and back. A front leg at y -34
                // passes -37, then -25 at the knee, then -31; a hind leg at 34 passes 37, 25 and
                // 37, so both knees point toward the belly.
                float back = y < 0 ? 1 : -1;
                bones.Add(bone, "base", new(side * stance, y, high));
                s.On(bone).Paint(skin).Loft(8, new(new(side * stance * 0.8f, y, high + 14), thick * 1.1f, thick * 1.6f), new(new(side * stance, y - back * 3, high * 0.74f), thick * 1.05f, thick * 1.3f), new(new(side * (stance + 2), y + back * 9, high * 0.44f), thick * 0.6f, thick * 0.66f), new(new(side * (stance + 2), y + 3, 12), thick * 0.5f, thick * 0.52f));
                s.Ball(new(side * (stance + 2), y - 4, 6), new(thick * 0.72f, thick * 1.05f, 7), 7, 4);
                // Three claws a paw, 5 apart at the root and 6 at the tip, which touches the
                // ground.
                for (int claw = -1; claw <= 1; claw++)
                    Thorn(s, new(side * (stance + 2) + claw * 5, y - 12, 5), new(side * (stance + 2) + claw * 6, y - 22, 0), 2.4f);
            }
        }
    }
}
