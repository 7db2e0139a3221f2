/*
 * Shapes the fiends that stand upright and have hands. Each builder first calls Upright for the
 * bones, then clothes them with rings, balls and sheets, taking the places of arms and legs from
 * Joint, so nothing that asks for a joint may come before Upright. The sculptor keeps the limb and
 * the paint last set, and helpers such as Thorn, Claws and Eyes leave their own paint behind; this
 * is why On and Paint return so often between the steps. Skull, Ribs and Claws hold the bony
 * pieces that several bodies share. The great fiends start from these bodies and rely on their
 * coordinates.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Monsters with hands, which carry weapons.</summary>
static partial class Fiends
{
    /// <summary>A bull on two hooves, bent under his own shoulders.</summary>
    public static Sculptor Bull(Sculptor s, string skin)
    {
        Upright(s, 84, 132, 162, 40, new(60, -14, 78));
        // Each ring names the bone it follows. The lowest belongs to the base and the others to
        // the torso, so the skin between them stretches when the chest turns instead of tearing at
        // the waist.
        s.Paint(skin).Loft(12, new(new(0, 0, 78), 22, 18, "base"), new(new(0, 0, 96), 24, 20, "torso"), new(new(0, -2, 118), 36, 26, "torso"), new(new(0, 0, 138), 43, 30, "torso"), new(new(0, 6, 156), 32, 26, "torso"), new(new(0, 6, 168), 12, 12, "torso"));
        foreach (int side in sides)
        {
            Arm(s, side, skin, 14);
            Leg(s, side, skin, 14, isBeast: true);
            s.On("torso").Paint(skin).Ball(new(side * 17, -23, 132), new(16, 8, 12), 8, 5);
            // Iron around the wrists.
            Vector3 elbow = Joint(s, $"codo {Letter(side)}"), hand = Joint(s, $"mano {Letter(side)}");
            // The iron must stay wider than the flesh under it: Arm with thickness 14 is 14 wide
            // at 0.35 of the forearm and narrows to 8.7 at 0.85, while the iron goes from 15.4 to
            // 11.6.
            s.On($"codo {Letter(side)}").Paint(IRON).Loft(8, new(Vector3.Lerp(elbow, hand, 0.35f), 15.4f, 15.4f), new(Vector3.Lerp(elbow, hand, 0.75f), 11.6f, 11.6f));
        }
        s.On("cabeza").Paint(skin).Loft(9, new(new(0, 4, 156), 18, 18), new(new(0, -18, 164), 17, 17), new(new(0, -32, 162), 14, 14), new(new(0, -48, 153), 10, 10), new(new(0, -58, 149), 9, 8), new(new(0, -61, 149), 0, 0));
        s.Paint(NIGHT).Ball(new(0, -58, 151), new(7, 4, 5), 7, 4);
        Horns(s, new(13, -20, 174), new(46, -22, 182), new(50, -50, 206), 7);
        Eyes(s, new(11.5f, -36, 167), 3);
        // The mane stands up along the neck.
        s.On("torso");
        // The remainder of i by 3 deals the tufts into three columns at x -9, 0 and 9 while they
        // step backwards and down. For i = 4 the root is (0, 14, 154) and the tip (0, 38, 164).
        // Thorn sets no limb itself, so they follow the torso chosen just before.
        for (int i = 0; i < 7; i++)
            Thorn(s, new((i % 3 - 1) * 9, -6 + i * 5, 170 - i * 4), new((i % 3 - 1) * 15, 10 + i * 7, 188 - i * 6), 7, RAG);
        Loincloth(s, 88, 25, 21, 40);
        return s;
    }

    /// <summary>Somebody in black plate, with nothing but two lights behind the slit of the helm.</summary>
    public static Sculptor Knight(Sculptor s, string skin)
    {
        Upright(s, 88, 132, 164, 30, new(42, -16, 84), 12);
        s.Paint(IRON).Loft(10, new(new(0, 0, 84), 19, 15, "base"), new(new(0, 0, 98), 18, 14, "torso"), new(new(0, -3, 120), 29, 20, "torso"), new(new(0, -1, 136), 28, 19, "torso"), new(new(0, 0, 146), 14, 12, "torso"));
        // Lies on the front of the breastplate: at height 120 the plate reaches y -23, and this
        // strip is 2 deep around y -25.
        s.On("torso").Paint(skin).Loft(5, new(new(0, -21, 102), 5, 2), new(new(0, -25, 120), 9, 2), new(new(0, -21, 138), 6, 2));
        foreach (int side in sides)
        {
            Arm(s, side, skin, 8.4f);
            Leg(s, side, IRON, 10, isBeast: false);
            Vector3 shoulder = Joint(s, $"brazo {Letter(side)}"), elbow = Joint(s, $"codo {Letter(side)}"), hand = Joint(s, $"mano {Letter(side)}");
            s.On($"brazo {Letter(side)}").Paint(IRON).Loft(8, new(shoulder + new Vector3(side * 7, 0, -12), 15, 15), new(shoulder + new Vector3(side * 5, 0, 2), 16, 16), new(shoulder + new Vector3(0, 0, 12), 9, 11), new(shoulder + new Vector3(-side * 3, 0, 14), 0, 0));
            // The spikes start from the shoulder joint but hang on the upper arm, like the plate
            // they grow from, so they lift with it.
            Thorn(s, shoulder + new Vector3(side * 9, 0, 4), shoulder + new Vector3(side * 27, 4, 24), 5);
            Thorn(s, shoulder + new Vector3(side * 14, 0, -6), shoulder + new Vector3(side * 33, 2, 2), 4);
            s.On($"codo {Letter(side)}").Paint(IRON).Loft(7, new(Vector3.Lerp(elbow, hand, 0.1f), 10, 10), new(Vector3.Lerp(elbow, hand, 0.8f), 7.6f, 7.6f));
        }
        s.On("cabeza").Paint(IRON).Loft(10, new(new(0, 0, 146), 12, 13), new(new(0, -2, 160), 14, 15), new(new(0, 0, 174), 12, 13), new(new(0, 2, 182), 0, 0));
        s.Loft(4, new(new(0, -15, 146), 3, 2), new(new(0, -19, 160), 3, 2), new(new(0, -12, 178), 2, 2), new(new(0, 10, 192), 0, 0));
        // The slit reaches forward to y -17.1 and the eyes to about -18.8. Were the eyes set
        // further back, the dark box would swallow them.
        s.Paint(NIGHT).Box(new(0, -14.6f, 164), new(20, 5, 5));
        Eyes(s, new(5, -17, 164), 2.2f);
        Horns(s, new(11, 0, 172), new(24, 2, 180), new(24, 10, 204), 4);
        // A torn cloak.
        s.On("torso").Paint(RAG);
        // Five strips, each a little wider than its distance to the next, so that they overlap: at
        // the top 10 wide and 9 apart, at the hem 14 wide and 12 apart. The squares of i lift the
        // outer ones: the middle hem hangs at 24 and 20, the outermost at 44. The corners go round
        // the strip, never across it.
        for (int i = -2; i <= 2; i++)
            s.Sheet(new(i * 12 - 7, 30 + Math.Abs(i) * 2, 24 + i * i * 5), new(i * 12 + 7, 30 + Math.Abs(i) * 2, 20 + i * i * 6), new(i * 9 + 5, 15, 142), new(i * 9 - 5, 15, 142));
        Loincloth(s, 90, 20, 16, 36);
        return s;
    }

    /// <summary>A dead sorcerer: a robe, a skull and a crown.</summary>
    public static Sculptor Lich(Sculptor s, string skin)
    {
        Upright(s, 80, 130, 164, 24, new(40, -24, 96), 9);
        // The robe reaches down to height 4 and stands in for the legs. Upright has made leg bones
        // all the same, but no skin here follows them.
        s.Paint(skin).Loft(12, new(new(0, 2, 4), 33, 30, "base"), new(new(0, 1, 40), 26, 23, "base"), new(new(0, 0, 84), 17, 14, "base"), new(new(0, 0, 112), 21, 15, "torso"), new(new(0, 0, 134), 27, 17, "torso"), new(new(0, 0, 146), 14, 12, "torso"));
        for (int i = 0; i < 9; i++)
        {
            // 0.698 is 40 degrees in radians, so nine tatters close the circle around the hem.
            float angle = i * 0.698f;
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
            Thorn(s.On("base"), way * 29 + new Vector3(0, 0, 12), way * 40 - new Vector3(0, 0, 8), 7, RAG);
        }
        Ribs(s, new(0, -14, 112), 14);
        foreach (int side in sides)
        {
            string upper = $"brazo {Letter(side)}", fore = $"codo {Letter(side)}", hand = $"mano {Letter(side)}";
            Vector3 a = Joint(s, upper), b = Joint(s, fore), c = Joint(s, hand);
            // The sleeve widens towards its end and stops at three quarters of the forearm, 7
            // lower than the arm itself, so that it droops and the claws stick out of it.
            s.Paint(skin).Loft(8, new(a, 9, 9, upper), new(b, 10, 11, fore), new(Vector3.Lerp(b, c, 0.75f) - new Vector3(0, 0, 7), 15, 17, fore));
            Claws(s.On(hand), c, side, 8);
            // A high collar behind the skull.
            s.On("torso").Paint(skin).Sheet(new(side * 4, 16, 138), new(side * 26, 6, 140), new(side * 32, 10, 174), new(side * 6, 22, 180));
        }
        Skull(s, new(0, -4, 162), 13);
        s.On("cabeza").Paint(IRON).Loft(10, new(new(0, -2, 170), 13, 13), new(new(0, -2, 175), 14, 14));
        // Steps of 0.898 make a full turn in seven. The first spike stands at the back, from (0,
        // 11, 173) to (0, 14, 190); as the tips lie on a circle of 16 and the roots on one of 13,
        // they all lean outwards.
        for (int i = 0; i < 7; i++)
            Thorn(s, new(13 * MathF.Sin(i * 0.898f), -2 + 13 * MathF.Cos(i * 0.898f), 173), new(16 * MathF.Sin(i * 0.898f), -2 + 16 * MathF.Cos(i * 0.898f), 190), 2.6f, IRON);
        return s;
    }

    /// <summary>More belly than brain.</summary>
    public static Sculptor Ogre(Sculptor s, string skin)
    {
        Upright(s, 70, 132, 158, 46, new(70, -16, 62), 22);
        s.Paint(skin).Loft(12, new(new(0, 0, 58), 28, 26, "base"), new(new(0, -8, 82), 45, 42, "base"), new(new(0, -6, 108), 47, 41, "torso"), new(new(0, 0, 134), 46, 31, "torso"), new(new(0, 4, 152), 30, 24, "torso"), new(new(0, 4, 160), 14, 14, "torso"));
        foreach (int side in sides)
        {
            Arm(s, side, skin, 17);
            Leg(s, side, skin, 17, isBeast: false);
            Vector3 shoulder = Joint(s, $"brazo {Letter(side)}");
            // The iron sits on the left shoulder alone.
            if (side > 0)
                s.On($"brazo {Letter(side)}").Paint(IRON).Ball(shoulder + new Vector3(4, 0, 6), new(24, 23, 20), 9, 5);
            // The test of side stands in the loop's condition, so on the right it ends before its
            // first round. On the left the first spike goes from (10, -9, 22) to (24, -14, 42),
            // measured from the shoulder.
            for (int i = 0; side > 0 && i < 3; i++)
                Thorn(s, shoulder + new Vector3(10 + i * 5, i * 9 - 9, 22 - i * 3), shoulder + new Vector3(24 + i * 6, i * 14 - 14, 42 - i * 5), 5);
        }
        s.On("cabeza").Paint(skin).Ball(new(0, -20, 162), new(17, 18, 17), 10, 7).Ball(new(0, -31, 152), new(16, 12, 10), 9, 5);
        s.Paint(NIGHT).Box(new(0, -42, 153), new(20, 4, 3));
        foreach (int side in sides)
        {
            Thorn(s, new(side * 9, -42, 151), new(side * 11, -46, 166), 3.4f);
            // Thorn has left the paint of bone behind, so the ears must ask for the skin again.
            s.Paint(skin).Loft(5, new(new(side * 15, -16, 164), 5, 3), new(new(side * 29, -10, 172), 0, 0));
        }
        s.Paint(skin).Loft(5, new(new(-13, -34, 169), 3, 3), new(new(0, -38, 168), 4, 4), new(new(13, -34, 169), 3, 3));
        Eyes(s, new(7, -37, 164), 2.4f);
        Loincloth(s, 66, 38, 34, 34);
        return s;
    }

    /// <summary>Lean, winged and horned.</summary>
    public static Sculptor Demon(Sculptor s, string skin)
    {
        Upright(s, 92, 138, 170, 30, new(48, -18, 86), 13);
        s.Paint(skin).Loft(10, new(new(0, 0, 86), 17, 14, "base"), new(new(0, 0, 102), 15, 13, "torso"), new(new(0, -3, 126), 27, 19, "torso"), new(new(0, 0, 144), 26, 17, "torso"), new(new(0, -2, 156), 10, 10, "torso"), new(new(0, -4, 164), 9, 9, "cabeza"));
        // The tail needs a bone of its own before On can choose it. It hangs on the base and not
        // on the torso, so it doesn't follow when the chest bends.
        s.Model.Skeleton.Add("cola", "base", new(0, 10, 90));
        s.On("cola").Loft(6, new(new(0, 8, 90), 8, 8), new(new(0, 36, 62), 5, 5), new(new(0, 66, 54), 3, 3), new(new(0, 88, 68), 2, 2));
        Thorn(s, new(0, 84, 64), new(0, 104, 82), 7);
        foreach (int side in sides)
        {
            Arm(s, side, skin, 8.6f);
            Leg(s, side, skin, 11, isBeast: true);
            Claws(s.On($"mano {Letter(side)}"), Joint(s, $"mano {Letter(side)}"), side, 9);
            s.On("torso").Paint(skin).Ball(new(side * 11, -17, 134), new(11, 6, 9), 8, 5);
            // Wing adds the bone "ala L" or "ala R", which Burning later renames. Burning also
            // repeats this root and this size to find the fingers, so they can't change here
            // alone.
            Wing(s, side, RAG, new(12, 14, 144), 88);
        }
        s.On("cabeza").Paint(skin).Ball(new(0, -8, 174), new(12.5f, 14, 14), 10, 7).Loft(6, new(new(0, -14, 168), 9, 8), new(new(0, -23, 160), 6, 5), new(new(0, -25, 154), 0, 0));
        Horns(s, new(8, -6, 184), new(20, 8, 200), new(14, -6, 222), 5);
        Eyes(s, new(5, -20, 175), 2.6f);
        Loincloth(s, 92, 18, 15, 40);
        return s;
    }

    public static Sculptor Skeleton(Sculptor s, string skin)
    {
        Upright(s, 86, 130, 162, 22, new(36, -14, 84), 10);
        // The spine crosses from the base to the torso, while the ball at the end is the pelvis
        // and follows the base only.
        s.Paint(BONE).Loft(6, new(new(0, 3, 84), 4, 4, "base"), new(new(0, 5, 108), 3.4f, 3.4f, "torso"), new(new(0, 3, 150), 3, 3, "torso")).On("base").Ball(new(0, 0, 88), new(16, 10, 8), 8, 5);
        Ribs(s, new(0, -3, 116), 17);
        foreach (int side in sides)
        {
            string upper = $"brazo {Letter(side)}", fore = $"codo {Letter(side)}", hand = $"mano {Letter(side)}", thigh = $"pata {Letter(side)}", shin = $"pie {Letter(side)}";
            Vector3 a = Joint(s, upper), b = Joint(s, fore), c = Joint(s, hand), hip = Joint(s, thigh), knee = Joint(s, shin), ground = new(knee.X + side, 0, 4);
            // Each bone of the arm is a separate rigid piece: On changes between the two halves,
            // so nothing bends at the elbow, and the ball there covers the gap.
            s.Paint(BONE).On(upper).Ball(a, new(5.4f), 7, 4).Loft(5, new(a, 3, 3), new(b, 2.6f, 2.6f)).On(fore).Ball(b, new(4), 6, 4).Loft(5, new(b, 2.6f, 2.6f), new(c, 2, 2));
            s.On(thigh).Loft(5, new(hip, 4, 4), new(knee, 3, 3)).On(shin).Ball(knee, new(5), 6, 4).Loft(5, new(knee, 3, 3), new(ground, 2.6f, 2.6f)).Loft(5, new(ground + new Vector3(0, 6, 0), 3, 2), new(ground + new Vector3(0, -16, -2), 4.4f, 2));
            Claws(s.On(hand), c, side, 6);
            if (side > 0)
                s.On(upper).Paint(IRON).Ball(a + new Vector3(3, 0, 3), new(13, 13, 10), 8, 5);
            // The collarbone ends at the shoulder joint but belongs to the torso, so it keeps
            // still while the arm turns about that end.
            s.On("torso").Paint(BONE).Loft(5, new(new(0, -6, 140), 2.4f, 2.4f), new(a, 2.4f, 2.4f));
        }
        Skull(s, new(0, -4, 162), 13);
        s.On("cabeza").Paint(IRON).Loft(9, new(new(0, -2, 167), 14.4f, 14.4f), new(new(0, -2, 176), 12.4f, 12.4f), new(new(0, -2, 184), 0, 0));
        // A rag across the front, the one piece of this body that wears the skin handed in.
        s.On("torso").Paint(skin).Sheet(new(-15, -10, 66), new(16, -8, 58), new(15, -9, 100), new(-15, -9, 102));
        Loincloth(s, 90, 17, 11, 40);
        return s;
    }

    /// <summary>
    /// All measures are shares of size, so the head can grow without coming apart. It faces -y,
    /// hence the minus signs of jaw, mouth and nose.
    /// </summary>
    static void Skull(Sculptor s, Vector3 centre, float size)
    {
        s.On("cabeza").Paint(BONE).Ball(centre, new(size, size * 1.08f, size), 10, 7).Box(centre + new Vector3(0, -size * 0.62f, -size * 0.95f), new(size * 0.95f, size * 0.8f, size * 0.66f));
        s.Paint(NIGHT).Box(centre + new Vector3(0, -size * 1.04f, -size * 0.92f), new(size * 0.8f, 1.4f, size * 0.2f)).Ball(centre + new Vector3(0, -size * 1.04f, -size * 0.34f), new(size * 0.13f, 1.6f, size * 0.2f), 5, 4);
        foreach (int side in sides)
            s.Ball(centre + new Vector3(side * size * 0.42f, -size * 0.88f, size * 0.02f), new(size * 0.3f, size * 0.2f, size * 0.28f), 7, 5);
        // With size 13 the dark sockets end 14.0 in front of the centre and the eyes 14.9, so a
        // little of each light stands out of its hole.
        Eyes(s, centre + new Vector3(size * 0.42f, -size * 1.04f, size * 0.02f), size * 0.13f);
    }

    /// <summary>
    /// Four pairs, 7 apart, counted upwards from the middle handed in, which is thus the lowest
    /// pair. Each is wider than the one below: with wide 17 the halves are 13.6, 15, 16.3 and 17.7.
    /// A rib climbs by 9 on its way from the breast to the back.
    /// </summary>
    static void Ribs(Sculptor s, Vector3 middle, float wide)
    {
        s.On("torso").Paint(BONE);
        for (int i = 0; i < 4; i++)
        {
            float high = middle.Z + i * 7, half = wide * (0.8f + 0.08f * i);
            foreach (int side in sides)
                s.Loft(4, new(new(side * 2, middle.Y - 7, high - 3), 1.6f, 1.6f), new(new(side * half * 0.8f, middle.Y - 5, high), 1.8f, 1.8f), new(new(side * half, middle.Y + 4, high + 3), 1.8f, 1.8f), new(new(side * 3, middle.Y + 12, high + 6), 1.4f, 1.4f));
        }
        s.Loft(4, new(middle + new Vector3(0, -8, -5), 2, 1.4f), new(middle + new Vector3(0, -7, 24), 3, 1.4f));
    }

    /// <summary>
    /// Three fingers spread by 5 at their tips, and a thumb on the side towards the body, which is
    /// why it needs side. The caller must choose the hand with On first, because nothing here does.
    /// </summary>
    static void Claws(Sculptor s, Vector3 hand, int side, float length)
    {
        for (int finger = -1; finger <= 1; finger++)
            Thorn(s, hand + new Vector3(finger * 3, -2, -3), hand + new Vector3(finger * 5, -length, -length - 3), 1.8f);
        Thorn(s, hand + new Vector3(-side * 3, -2, 0), hand + new Vector3(-side * 8, -length * 0.8f, -4), 1.6f);
    }
}
