/*
 * Builds creatures and fixed structures from lofts, balls, boxes and sheets, each tied to a named
 * bone. A shape first adds its bones, often through Trunk or FourLegs, and then lays surfaces on
 * them. The sculptor remembers the last bone (On) and picture (Paint), so the order of calls
 * matters, and a helper such as Eye leaves both changed. Sizes are plain units with the ground at
 * z 0, and CreatureMotions later finds the bones by the first word of their names.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Tame creatures, gates and statues. All face -y; the names of their bones tell how they move.</summary>
static class CreatureShapes
{
    public const string EYE = "ojo.jpg", HORN = "cuerno.jpg", CLAW = "garra.jpg", BELLY = "panza.jpg", GLOW = "brillo_R.jpg";

    /// <summary>
    /// GLOW is not in this list, so code that goes through Parts does not meet it.
    /// </summary>
    public static readonly string[] Parts = [EYE, HORN, CLAW, BELLY];

    /// <summary>
    /// A factor for x: as the creatures face -y, +1 is their own left (L) and -1 their right (R).
    /// </summary>
    static readonly int[] sides = [1, -1];

    /// <summary>Walks upright on two legs, with the head of a bull.</summary>
    public static Sculptor Brute(Sculptor s, string skin)
    {
        // The trunk comes first, since the limbs below name "torso" and "base" as parents.
        var bones = Trunk(s, 84, 130, 172);
        foreach (int side in sides)
        {
            char letter = side > 0 ? 'L' : 'R';
            bones.Add($"brazo {letter}", "torso", new(side * 40, 0, 142));
            bones.Add($"codo {letter}", $"brazo {letter}", new(side * 56, 0, 106));
            bones.Add($"mano {letter}", $"codo {letter}", new(side * 60, -8, 74), Turns.Degrees(-50, 0, 0));
            bones.Add($"pata {letter}", "base", new(side * 20, 0, 76));
            bones.Add($"pie {letter}", $"pata {letter}", new(side * 22, 4, 36));

            // The rings run down the arm and each names its bone, so the skin stretches across the
            // joints. The first ring stays on the torso to hold the shoulder, and the last has
            // radius 0, which closes the arm in a point.
            s.Paint(skin).Loft(9, new(new(side * 34, 0, 148), 14, 14, "torso"), new(new(side * 44, 0, 138), 19, 19, $"brazo {letter}"), new(new(side * 56, 0, 106), 12, 12, $"codo {letter}"), new(new(side * 60, -6, 82), 15, 15, $"codo {letter}"), new(new(side * 60, -8, 72), 11, 11, $"mano {letter}"), new(new(side * 60, -10, 60), 0, 0, $"mano {letter}"));
            s.Loft(9, new(new(side * 18, 0, 88), 20, 22, "base"), new(new(side * 20, 0, 66), 17, 19, $"pata {letter}"), new(new(side * 22, 4, 34), 11, 12, $"pie {letter}"), new(new(side * 22, 4, 10), 14, 15, $"pie {letter}"));
            s.On($"pie {letter}").Paint(CLAW).Loft(9, new(new(side * 22, 0, 0), 16, 18), new(new(side * 22, 2, 12), 14, 15));
            s.On("cabeza").Paint(HORN).Loft(7, new(new(side * 16, 0, 184), 6, 6), new(new(side * 34, -4, 190), 5, 5), new(new(side * 42, -12, 206), 0, 0));
            // Leaves the sculptor on the head with the eye picture, so whatever follows must
            // choose its own.
            Eye(s, new(side * 10, -27, 178), 4.5f);
        }
        // One skin from hips to neck; the bone changes from ring to ring, so the body bends
        // without a gap.
        s.Paint(skin).Loft(12, new(new(0, 0, 76), 26, 22, "base"), new(new(0, -2, 100), 30, 27, "torso"), new(new(0, 0, 136), 42, 29, "torso"), new(new(0, 2, 156), 24, 22, "torso"), new(new(0, 2, 164), 14, 14, "cabeza"));
        // The belly reaches forward to y -31, just past the torso ring at height 100, which ends
        // at -29. A thinner ball would vanish inside the body.
        s.On("torso").Paint(BELLY).Ball(new(0, -18, 106), new(19, 13, 24), 9, 6);
        s.On("cabeza").Paint(skin).Ball(new(0, -8, 178), new(21, 21, 21), 11, 7).Paint(BELLY).Ball(new(0, -28, 168), new(13, 12, 10), 9, 5);
        return s;
    }

    /// <summary>
    /// The body lies along y, from the rump at 48 to the chest at -54, so the two radii of its
    /// rings are width and height. FourLegs has to run first, because it makes the bones "torso",
    /// "cabeza" and "cola" used here.
    /// </summary>
    public static Sculptor Hound(Sculptor s, string skin)
    {
        FourLegs(s, skin, 62, 12);
        s.On("torso").Paint(skin).Loft(11, new(new(0, 48, 72), 12, 14), new(new(0, 34, 72), 20, 21), new(new(0, -4, 72), 22, 25), new(new(0, -38, 78), 24, 28), new(new(0, -54, 84), 15, 18));
        s.Paint(BELLY).Ball(new(0, -4, 60), new(15, 40, 14), 9, 5);
        s.On("cabeza").Paint(skin).Loft(10, new(new(0, -48, 88), 15, 16), new(new(0, -68, 98), 19, 19), new(new(0, -84, 94), 14, 14), new(new(0, -106, 88), 8, 8), new(new(0, -109, 88), 0, 0));
        s.Paint(CLAW).Ball(new(0, -109, 91), new(4, 4, 3.4f), 7, 4);
        foreach (int side in sides)
        {
            // No bone is named: the ear goes on the head, which is still chosen from the snout or
            // from the Eye of the round before.
            s.Paint(HORN).Loft(5, new(new(side * 11, -64, 110), 7, 4), new(new(side * 16, -60, 134), 0, 0));
            Eye(s, new(side * 10, -86, 103), 4.5f);
            s.On("cabeza");
        }
        s.On("cola").Paint(skin).Loft(8, new(new(0, 46, 76), 8, 8), new(new(0, 66, 88), 10, 10), new(new(0, 88, 108), 0, 0));
        return s;
    }

    /// <summary>Carries a rider some 110 units above the ground: a horse, or with claws and ears a wolf.</summary>
    public static Sculptor Steed(Sculptor s, string skin, string hair, bool wolf, bool winged)
    {
        // The wolf flag changes only leg thickness, ear height and the horn; the body is the same
        // for both.
        FourLegs(s, skin, 78, wolf ? 15 : 12);
        // The last ring belongs to the head, so the neck bends when the head turns.
        s.On("torso").Paint(skin).Loft(12, new(new(0, 58, 98), 12, 13), new(new(0, 40, 98), 25, 24), new(new(0, 0, 96), 25, 25), new(new(0, -38, 100), 26, 27), new(new(0, -58, 114), 16, 18), new(new(0, -76, 142), 11, 14, "cabeza"));
        s.On("cabeza").Loft(10, new(new(0, -70, 146), 13, 13), new(new(0, -88, 152), 14, 15), new(new(0, -114, 138), 9, 10), new(new(0, -122, 133), 0, 0));
        // The mane hangs on the head but its last ring is held by the torso, so it follows the
        // neck. The tail below keeps this hair picture, as it chooses only a new bone.
        s.Paint(hair).Loft(7, new(new(0, -74, 170), 3, 5), new(new(0, -62, 152), 4, 12), new(new(0, -44, 128), 3, 8, "torso"));
        s.On("cola").Loft(8, new(new(0, 56, 102), 5, 5), new(new(0, 76, 92), 10, 10), new(new(0, 92, 54), 0, 0));
        // The saddle cloth is a little larger than the body: its top is at 104 + 20 = 124, while
        // the back at y 0 reaches 96 + 25 = 121. With equal sizes the two surfaces would cut
        // through each other.
        s.On("torso").Paint(CLAW).Loft(10, new(new(0, 20, 104), 27, 20), new(new(0, -18, 104), 27, 20)).Paint(BELLY).Box(new(0, 20, 126), new(30, 6, 12));
        foreach (int side in sides)
        {
            char letter = side > 0 ? 'L' : 'R';
            Eye(s, new(side * 11, -94, 157), 3.6f);
            s.On("cabeza").Paint(skin).Loft(5, new(new(side * 8, -76, 160), 5, 3), new(new(side * 11, -72, wolf ? 186 : 178), 0, 0));
            if (winged)
                Fiends.Wing(s, side, skin, new(20, -30, 118), 104);
        }
        // Whatever is not a wolf gets the horn, winged or not.
        if (!wolf)
            s.On("cabeza").Paint(HORN).Loft(6, new(new(0, -92, 164), 4, 4), new(new(0, -108, 194), 0, 0));
        return s;
    }

    /// <summary>A little being that flies beside its friend. Its second picture is drawn as light.</summary>
    public static Sculptor Fairy(Sculptor s, string skin)
    {
        Trunk(s, 40, 56, 74);
        // Each ring names its own bone, because no On has been called yet.
        s.Paint(skin).Loft(10, new(new(0, 4, 14), 0, 0, "base"), new(new(0, 2, 40), 13, 13, "base"), new(new(0, 0, 58), 9, 8, "torso"), new(new(0, 0, 66), 4, 4, "cabeza"));
        // The glow must stay the second picture painted, after the skin, since that number is what
        // is drawn as light. A new Paint before it would move the number.
        s.On("torso").Paint(GLOW).Ball(new(0, 6, 56), new(26, 26, 26), 10, 6);
        s.On("cabeza").Paint(BELLY).Ball(new(0, 0, 78), new(15, 14, 15), 11, 7);
        foreach (int side in sides)
        {
            char letter = side > 0 ? 'L' : 'R';
            Eye(s, new(side * 6, -12, 79), 4);
            s.Model.Skeleton.Add($"ala {letter}", "torso", new(side * 5, 6, 60));
            s.On($"ala {letter}").Paint(HORN).Sheet(new(side * 4, 6, 56), new(side * 40, 14, 72), new(side * 44, 16, 94), new(side * 4, 6, 66));
        }
        return s;
    }

    /// <summary>
    /// Hovers: nothing reaches below the claws at 72. There are no leg bones, so the claws hang on
    /// the base and move with the whole body.
    /// </summary>
    public static Sculptor Bat(Sculptor s, string skin)
    {
        Trunk(s, 100, 112, 128);
        s.On("torso").Paint(skin).Ball(new(0, 0, 110), new(25, 22, 27), 11, 7).Paint(BELLY).Ball(new(0, -13, 104), new(16, 12, 17), 9, 6);
        s.On("cabeza").Paint(skin).Ball(new(0, -6, 138), new(21, 19, 18), 11, 7);
        foreach (int side in sides)
        {
            char letter = side > 0 ? 'L' : 'R';
            Eye(s, new(side * 8, -23, 141), 6);
            s.On("cabeza").Paint(skin).Loft(5, new(new(side * 11, -4, 148), 8, 5), new(new(side * 19, 0, 180), 0, 0)).Paint(HORN).Loft(4, new(new(side * 4, -23, 130), 2, 2), new(new(side * 4, -25, 121), 0, 0));
            s.On("base").Paint(CLAW).Loft(5, new(new(side * 9, 0, 90), 3.4f, 3.4f), new(new(side * 10, -7, 72), 0, 0));
            s.Model.Skeleton.Add($"ala {letter}", "torso", new(side * 20, 4, 120));
            // The corners of the wing. The two sheets share the edge from shoulder to low, so no
            // gap opens between them. The tip lies 118 from the middle, a span of 236 before any
            // scaling.
            Vector3 shoulder = new(side * 18, 4, 126), joint = new(side * 62, 4, 156), tip = new(side * 118, 10, 124), low = new(side * 56, 10, 92);
            s.On($"ala {letter}").Paint(skin).Sheet(shoulder, joint, tip, low).Sheet(shoulder, low, new(side * 20, 8, 94), new(side * 18, 6, 104));
        }
        return s;
    }

    /// <summary>The closed gate of a fortress. It does not move, so its bone has a name without a motion.</summary>
    public static Sculptor Gate(Sculptor s, string skin)
    {
        // The only bone, without a parent. Everything after On("muro") hangs on it, as no other
        // bone is chosen.
        s.Model.Skeleton.Add("muro", null, default);
        s.On("muro");
        foreach (int side in sides)
        {
            // Boxes are given by centre and full size: this tower is 44 wide around x 132, so it
            // fills 110 to 154 and stands on the ground.
            s.Paint(skin).Box(new(side * 132, 0, 145), new(44, 62, 290)).Paint(CLAW).Box(new(side * 132, 0, 298), new(58, 76, 16));
            s.Paint(HORN).Loft(4, new(new(side * 132, 0, 306), 14, 14), new(new(side * 132, 0, 346), 0, 0));
            // The leaf covers x 1.5 to 108.5, which leaves a slit of 3 between the two leaves.
            s.Paint(BELLY).Box(new(side * 55, 0, 118), new(107, 18, 236)).Paint(CLAW);
            // Three beams, 78 apart around the middle of the leaf at 118. They are 26 deep against
            // its 18, so they stand out by 4 in front and behind.
            foreach (float high in new[] { 40f, 118, 196 })
                s.Box(new(side * 55, 0, high), new(109, 26, 12));
            s.Ball(new(side * 14, -16, 108), new(9, 7, 9), 8, 5);
        }
        // The lintel runs from x -111 to 111 and so enters each tower by 1. Its lower edge at 234
        // covers the top of the leaves at 236.
        return s.Paint(skin).Box(new(0, 0, 256), new(222, 50, 44));
    }

    /// <summary>Somebody of stone on a pedestal, with a sword before the chest.</summary>
    public static Sculptor Statue(Sculptor s, string skin)
    {
        s.Model.Skeleton.Add("muro", null, default);
        s.On("muro").Paint(skin).Box(new(0, 0, 30), new(110, 110, 60), 0.84f);
        // The robe begins at 58, 2 below the top of the pedestal, so that no gap shows.
        s.Loft(10, new(new(0, 0, 58), 36, 32), new(new(0, 0, 120), 24, 20), new(new(0, 0, 172), 36, 22), new(new(0, 0, 196), 12, 12)).Ball(new(0, -2, 214), new(18, 18, 21), 10, 7);
        // Each arm goes from the shoulder forward and inward until the hands nearly meet at x 6,
        // around the hilt.
        foreach (int side in sides)
            s.Loft(7, new(new(side * 38, 0, 176), 12, 12), new(new(side * 44, -14, 142), 10, 10), new(new(side * 6, -36, 136), 9, 9));
        // The blade spans heights 62 to 146, ending just above the pedestal at 60; the guard and
        // the hilt follow upward to 172.
        return s.Paint(CLAW).Box(new(0, -38, 104), new(12, 5, 84)).Box(new(0, -38, 150), new(46, 8, 7)).Loft(6, new(new(0, -38, 150), 4, 4), new(new(0, -38, 172), 4, 4));
    }

    /// <summary>Its third picture is drawn as light.</summary>
    public static Sculptor Football(Sculptor s)
    {
        const float RADIUS = 28;
        // All three joints lie in the centre of the ball, so it turns about its middle whichever
        // bone is moved.
        Trunk(s, RADIUS, RADIUS, RADIUS);
        var centre = new Vector3(0, 0, RADIUS);
        s.On("torso").Paint(HORN).Ball(centre, new(RADIUS), 14, 10).Paint(CLAW);
        float golden = (1 + MathF.Sqrt(5)) / 2;
        // The corners of an icosahedron.
        foreach (var (a, b) in new[] { (1f, golden), (-1, golden), (1, -golden), (-1, -golden) })
        {
            // Four sign pairs times three axis orders give the 12 corners. Normalised, each patch
            // sits 22 from the centre, and with its radius of 9 reaches 31, which is 3 outside the
            // ball of 28.
            foreach (var corner in new Vector3[] { new(0, a, b), new(a, b, 0), new(b, 0, a) })
                s.Ball(centre + Vector3.Normalize(corner) * (RADIUS - 6), new(9), 8, 5);
        }
        // Must stay the third picture, after HORN and CLAW. At 36.4 it surrounds the ball and its
        // patches.
        return s.Paint(GLOW).Ball(centre, new(RADIUS * 1.3f), 12, 8);
    }

    /// <summary>
    /// Heights are measured from the ground, not from the parent joint. The base has to be the
    /// first bone, because CreatureMotions.Die takes Bones[0] for the hips: at 84 it sinks the body
    /// by 84 - 26 = 58. The skeleton is returned so that limbs can be added.
    /// </summary>
    static Skeleton Trunk(Sculptor s, float hips, float chest, float head)
    {
        var bones = s.Model.Skeleton;
        bones.Add("base", null, new(0, 0, hips));
        bones.Add("torso", "base", new(0, 0, chest));
        bones.Add("cabeza", "torso", new(0, 0, head));
        return bones;
    }

    /// <summary>
    /// Adds the trunk, a tail and four legs to an empty skeleton; high is the height of hips and
    /// back, thick the radius from which a leg's other sizes follow.
    /// </summary>
    static void FourLegs(Sculptor s, string skin, float high, float thick)
    {
        var bones = s.Model.Skeleton;
        bones.Add("base", null, new(0, 0, high));
        bones.Add("torso", "base", new(0, 0, high));
        bones.Add("cabeza", "torso", new(0, -50, high + 24));
        bones.Add("cola", "torso", new(0, 48, high + 8));
        foreach (int side in sides)
        {
            // Front before back within each side gives the order FL, BL, FR, BR.
            // CreatureMotions.Move counts legs in that order and lets numbers 0 and 3 step
            // together, so diagonal legs form pairs. Another order would change the gait.
            foreach (float y in new[] { -36f, 34 })
            {
                // The space matters: Move takes the word before it, "pata", as the kind of bone.
                string bone = $"pata {(y < 0 ? 'F' : 'B')}{(side > 0 ? 'L' : 'R')}";
                bones.Add(bone, "base", new(side * 16, y, high));
                // The whole leg hangs on one bone and swings stiffly from the hip. Its top ring
                // lies 10 above the joint, inside the body, and hides the seam.
                s.On(bone).Paint(skin).Loft(8, new(new(side * 16, y, high + 10), thick, thick * 1.3f), new(new(side * 18, y + 5, high * 0.5f), thick * 0.66f, thick * 0.75f), new(new(side * 18, y, 8), thick * 0.6f, thick * 0.6f));
                s.Paint(CLAW).Ball(new(side * 18, y - 5, 6), new(thick * 0.75f, thick * 1.1f, 7), 7, 4);
            }
        }
    }

    /// <summary>
    /// Draws one eye, so callers mirror the place themselves.
    /// </summary>
    static void Eye(Sculptor s, Vector3 place, float size) => s.On("cabeza").Paint(EYE).Ball(place, new(size, size * 0.7f, size), 10, 7);
}
