/*
 * Builds the shapes of weapons, quivers and shields on a Sculptor, with sizes and styles worked
 * out from the item's number. Each public method stands alone: it picks a material through Part,
 * then adds lofts and balls, and a loft whose last ring has zero radii runs out to a point. The
 * material stays in force until the next Part call, so Blade, Guard and Arc, which pick none, take
 * what their caller chose last. The order of statements therefore matters: a shape moved past a
 * Part call changes its material.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Weapons point along -y from the hand that holds them, their flat side to x; what is shot flies along -z. Higher numbers are
/// larger and richer.
/// </summary>
static class Weapons
{
    /// <summary>
    /// Takes a width of 9.5 where the formula in Sword would give 5.5 + 2 * 1.3 = 8.1, and two more
    /// blades beside its main one. As 17 % 6 is 5, that main one is toothed.
    /// </summary>
    const int SWORD_OF_THREE = 17;

    /// <summary>Those among the swords that are worn on the fists.</summary>
    const int FIRST_CLAW = 23, LAST_CLAW = 26;

    public static void Sword(Sculptor s, int number)
    {
        // Claws share the numbering of the swords, so they must branch off before any sword part
        // is added; otherwise number 23 would get a sword's grip and blade as well.
        if (number is >= FIRST_CLAW and <= LAST_CLAW)
        {
            Claw(s, number);
            return;
        }
        // The width counts from the middle to one edge and runs from 5.5 to 10.7. Number 7 gets a
        // length of 76 + 7 * 5 = 111 and a width of 5.5 + 2 * 1.3 = 8.1.
        float length = SwordLength(number), width = number == SWORD_OF_THREE ? 9.5f : 5.5f + number % 5 * 1.3f;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 16, 0), 2.2f, 2.2f), new(new(0, 4, 0), 2.6f, 2.8f), new(new(0, -8, 0), 2, 2.6f));
        Part(s, number, ItemArt.Gold).Ball(new(0, 18, 0), new(3.6f, 3.6f, 3.6f), 8, 5);
        // Comes out in the gold picked for the pommel above, so it has to stay ahead of the
        // blade's Part call.
        Guard(s, number, width);

        // Called for its effect on the Sculptor alone: the lofts from here to the gem, those
        // inside Blade among them, take this material.
        Part(s, number, ItemArt.Blade);
        // Six blades run against four guards, so the pair repeats after 12 numbers, while the
        // width has a cycle of five. Numbers 1 and 13 share blade and guard but differ in width,
        // 6.8 against 9.4.
        switch (number % 6)
        {
            case 1:
                // Wide before its point.
                Blade(s, length, (0, width * 0.8f, 0), (0.5f, width * 1.05f, 0), (0.78f, width * 1.5f, 1.5f), (1, 0, 6));
                break;
            // The middle swings from one side of the line to the other, which makes the blade
            // wavy; the last step returns to the line so that the point is centred.
            case 2:
                Blade(s, length, (0, width, 0), (0.16f, width * 0.8f, 2.4f), (0.32f, width, -2.4f), (0.48f, width * 0.8f, 2.4f), (0.64f, width * 0.92f, -2.2f), (0.82f, width * 0.7f, 1.6f), (1, 0, 0));
                break;
            // The middle drifts ever farther to +z (0, 2, 8, 20), so the blade curves.
            case 3:
                Blade(s, length, (0, width * 0.8f, 0), (0.4f, width, 2), (0.75f, width * 0.95f, 8), (1, 0, 20));
                break;
            case 4:
                Blade(s, length, (0, width * 0.8f, 0), (0.2f, width * 0.75f, 0), (0.85f, width * 0.7f, 0), (1, 0, 0));
                foreach (int side in new[] { 1, -1 })
                    s.Loft(4, new(new(0, -24, side * width * 0.5f), 1.3f, 3), new(new(0, -34, side * width * 2.1f), 0, 0));
                break;
            case 5:
                Blade(s, length, (0, width * 0.9f, 0), (0.7f, width * 1.1f, 0), (1, 0, 0));
                // The teeth stand on the +z edge, rooted at 0.7 of the width so that they start
                // inside the blade. Number 5, with length 118, has its roots at y = -24, -42.9,
                // -61.8 and -80.6.
                for (int tooth = 0; tooth < 4; tooth++)
                    s.Loft(4, new(new(0, -24 - tooth * length * 0.16f, width * 0.7f), 1, 4), new(new(0, -36 - tooth * length * 0.16f, width * 1.9f), 0, 0));
                break;
            default:
                Blade(s, length, (0, width, 0), (0.8f, width * 0.76f, 0), (1, 0, 0));
                break;
        }
        if (number == SWORD_OF_THREE)
        {
            // A blade along each of its two beams.
            s.Loft(4, new(new(0, -12, -30), 1.8f, 4), new(new(0, -110, -20), 1.6f, 5), new(new(0, -164, -9), 0, 0));
            s.Loft(4, new(new(0, -12, 26), 1.8f, 4), new(new(0, -100, 21), 1.6f, 5), new(new(0, -150, 17), 0, 0));
        }
        // Covers the middle of the joint at y = -11, where Blade begins.
        if (number % 3 == 2)
            Part(s, number, ItemArt.Gem).Ball(new(0, -11, 0), new(4.6f, 3.6f, 3.6f), 8, 5);
    }

    /// <summary>Plates over the back of the hand, and blades that leave the fingers free.</summary>
    static void Claw(Sculptor s, int number)
    {
        // Runs from 16 for number 23 to 31 for number 26, which puts the points at y = -30 to y =
        // -45.
        float length = 16 + 5 * (number - FIRST_CLAW);
        Part(s, number, ItemArt.Grip).Loft(9, new(new(0, 20, 0), 6.4f, 6.4f), new(new(0, 6, 0), 5.6f, 5.8f), new(new(0, -4, 0), 6.6f, 7));
        Part(s, number, ItemArt.Gold).Loft(9, new(new(0, 20, 0), 7.4f, 7.4f), new(new(0, 16, 0), 7.2f, 7.2f));
        Part(s, number, ItemArt.Blade).Loft(9, new(new(0, 0, 0), 7.2f, 7.6f), new(new(0, -9, 0), 7.6f, 8.2f), new(new(0, -13, 0), 5, 6));
        for (int i = -1; i <= 1; i++)
            s.Loft(4, new(new(0, -8, i * 5), 1.6f, 2.2f), new(new(0, -12 - length * 0.6f, i * 6.4f), 1.3f, 2), new(new(0, -14 - length, i * 6), 0, 0));
        Part(s, number, ItemArt.Gem).Ball(new(7, -3, 0), new(2, 3.4f, 3.4f), 8, 5).Ball(new(-7, -3, 0), new(2, 3.4f, 3.4f), 8, 5);
    }

    /// <summary>The game puts a light near the point of some, so far from the hand: those reach as far.</summary>
    static float SwordLength(int number) => number switch
    {
        4 or 5 or 13 => 118,
        11 or 14 => 158,
        12 => 168,
        18 => 138,
        _ => 76 + number % 12 * 5,
    };

    /// <summary>From the guard (0) to the point (1): half the width there, and how far the middle is off the line.</summary>
    static void Blade(Sculptor s, float length, params ReadOnlySpan<(float Along, float Half, float Off)> steps)
    {
        // Places run from y = -11 at Along 0 to y = -length at Along 1; with length 111, Along 0.5
        // lies at -61. Thickness falls from 1.9 to 1.2 on the way, but a Half of 0 forces it to 0
        // too, so that the ring closes to a point and not to a short edge. The steps must be given
        // from guard to point.
        var rings = new Ring[steps.Length];
        for (int i = 0; i < steps.Length; i++)
            rings[i] = new(new(0, -11 - steps[i].Along * (length - 11), steps[i].Off), steps[i].Half == 0 ? 0 : 1.9f - steps[i].Along * 0.7f, steps[i].Half);
        s.Loft(4, rings);
    }

    static void Guard(Sculptor s, int number, float width)
    {
        float reach = width * 2.7f;
        foreach (int side in new[] { 1, -1 })
        {
            // A remainder of 0 gives straight arms that end in balls, 1 gives tips turned toward
            // the point (y = -20), 2 tips turned back toward the hand (y = 2), and 3 a fork with
            // one prong bent forward and one nearly straight.
            switch (number % 4)
            {
                case 0:
                    s.Loft(6, new(new(0, -10, 0), 3.6f, 3.6f), new(new(0, -9, side * reach), 2.2f, 2.4f)).Ball(new(0, -9, side * reach), new(3, 3, 3), 7, 4);
                    break;
                case 1:
                    s.Loft(6, new(new(0, -10, 0), 3.6f, 4), new(new(0, -8, side * reach * 0.7f), 2.6f, 2.8f), new(new(0, -20, side * reach * 1.15f), 0, 0));
                    break;
                case 2:
                    s.Loft(6, new(new(0, -10, 0), 3.6f, 4), new(new(0, -11, side * reach * 0.6f), 2.6f, 2.8f), new(new(0, 2, side * reach), 0, 0));
                    break;
                default:
                    s.Loft(5, new(new(0, -9, 0), 3.4f, 5), new(new(0, -13, side * reach * 0.6f), 1.8f, 6), new(new(0, -24, side * reach), 0, 0)).Loft(5, new(new(0, -8, 0), 3, 3), new(new(0, -6, side * reach * 0.9f), 0, 0));
                    break;
            }
        }
    }

    public static void Axe(Sculptor s, int number)
    {
        // The length keeps growing with the number, while the head's size climbs from 17 to 30 and
        // starts over: number 7 has length 109 and size 19.6.
        float length = 74 + number * 5, size = 17 + number % 6 * 2.6f;
        var head = new Vector3(0, -length + 12, 0);
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 22, 0), 2.6f, 2.6f), new(new(0, -length, 0), 2.4f, 2.4f));
        Part(s, number, ItemArt.Blade);
        bool isDouble = number % 2 == 1;
        // Odd numbers carry an edge on both sides; even ones have just the +z edge and get a spike
        // at the back further down.
        foreach (int side in isDouble ? new[] { 1, -1 } : [1])
        {
            // The edge is a crescent whose horns reach farther than its middle.
            s.Loft(4, new(head + new Vector3(0, 0, side * 2), 2.6f, 6), new(head + new Vector3(0, 0, side * size * 0.55f), 2, size * 0.36f), new(head + new Vector3(0, 0, side * size), 1.2f, size * 0.85f), new(head + new Vector3(0, 0, side * size * 1.22f), 0.3f, size * 0.7f));
            foreach (int end in new[] { 1, -1 })
                s.Loft(4, new(head + new Vector3(0, end * size * 0.5f, side * size * 0.86f), 1.1f, size * 0.3f), new(head + new Vector3(0, end * size * 1.3f, side * size * 1.34f), 0, 0));
        }
        if (!isDouble)
            s.Loft(4, new(head - new Vector3(0, 0, 2), 2.2f, 4), new(head - new Vector3(0, 0, size * 0.95f), 0, 0));
        // Still in the blade material, so it has to precede the gold collar, which wraps the shaft
        // where the head sits on it.
        s.Loft(4, new(new(0, -length, 0), 2, 2), new(new(0, -length - 15, 0), 0, 0));
        Part(s, number, ItemArt.Gold).Loft(7, new(new(0, -length + 4, 0), 4, 4), new(new(0, -length + 22, 0), 4, 4)).Ball(new(0, 23, 0), new(3.6f), 7, 4);
    }

    public static void Mace(Sculptor s, int number)
    {
        float length = 62 + number * 3;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 18, 0), 2.8f, 2.8f), new(new(0, -length, 0), 2.6f, 2.6f));
        // Reaches 13 up and down from its middle at -length - 6, so it swallows the end of the
        // shaft at -length.
        Part(s, number, ItemArt.Blade).Ball(new(0, -length - 6, 0), new(11, 13, 11), 9, 6);
        Part(s, number, ItemArt.Gold);
        for (int i = 0; i < 6; i++)
        {
            // 1.047 is about a third of pi, so the six spikes stand 60 degrees apart around the
            // shaft. They start 9 from the middle, under the ball's surface at 11, and end at 19.
            var way = new Vector3(MathF.Cos(i * 1.047f), 0, MathF.Sin(i * 1.047f));
            s.Loft(5, new(new Vector3(0, -length - 6, 0) + way * 9, 3.4f, 3.4f), new(new Vector3(0, -length - 6, 0) + way * 19, 0, 0));
        }
    }

    public static void Spear(Sculptor s, int number)
    {
        // The shaft also runs 72 behind the hand and the head ends 14 beyond the length: number 0
        // reaches from y = 72 to y = -134.
        float length = 120 + number * 4;
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 72, 0), 2.4f, 2.4f), new(new(0, -length + 26, 0), 2.2f, 2.2f));
        // Begins 2 nearer to the hand than the shaft ends, so the two overlap without a gap. The
        // side hook that follows for some numbers relies on this material, hence the cloth comes
        // after it.
        Part(s, number, ItemArt.Blade).Loft(4, new(new(0, -length + 28, 0), 1.8f, 3), new(new(0, -length + 12, 0), 1.6f, 8 + number % 4 * 2), new(new(0, -length - 14, 0), 0, 0));
        if (number % 3 == 2)
            s.Loft(4, new(new(0, -length + 22, 0), 1.8f, 5), new(new(0, -length + 20, 18), 1.4f, 8), new(new(0, -length + 36, 30), 0, 0));
        Part(s, number, ItemArt.Cloth).Loft(8, new(new(0, -length + 26, 0), 4.6f, 4.6f), new(new(0, -length + 38, 0), 3.6f, 3.6f));
    }

    public static void Bow(Sculptor s, int number)
    {
        // Both remainders follow from the number modulo 8, so there are eight shapes: number 8 is
        // built like number 0, apart from its texture.
        float reach = 54 + number % 8 * 4, bend = 20 + number % 4 * 4;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 9, 0), 3.2f, 3.2f), new(new(0, -9, 0), 3.2f, 3.2f));
        foreach (int side in new[] { 1, -1 })
        {
            Part(s, number, ItemArt.Wood).Loft(6, new(new(0, side * 8, 0), 2.8f, 3), new(new(0, side * reach * 0.6f, bend * 0.35f), 2.4f, 2.8f), new(new(0, side * reach, bend), 1.4f, 1.6f), new(new(0, side * (reach + 6), bend * 0.86f), 0, 0));
            Part(s, number, ItemArt.Gold).Loft(6, new(new(0, side * reach * 0.5f, bend * 0.26f), 3.4f, 3.8f), new(new(0, side * reach * 0.58f, bend * 0.34f), 3.2f, 3.6f));
        }
        // The string meets the limbs at their third rings, (0, reach, bend) and (0, -reach, bend);
        // change those points together or it hangs free.
        Part(s, number, ItemArt.Paper).Loft(4, new(new(0, reach, bend), 0.5f, 0.5f), new(new(0, -reach, bend), 0.5f, 0.5f));
    }

    public static void Crossbow(Sculptor s, int number)
    {
        float reach = 32 + number * 2;
        // Three of them shine far ahead.
        if (number is >= 5 and <= 7)
            s.At(0, -5, -24, scale: 1.25f);
        Part(s, number, ItemArt.Wood).Loft(6, new(new(0, 0, 26), 3.6f, 5), new(new(0, 0, 0), 3, 4), new(new(0, 0, -44), 2.6f, 3));
        foreach (int side in new[] { 1, -1 })
            Part(s, number, ItemArt.Blade).Loft(5, new(new(0, 0, -38), 2.4f, 2.4f), new(new(side * reach * 0.6f, 0, -36), 2, 2.2f), new(new(side * reach, 0, -24), 1, 1));
        // Spans the tips of the limbs, which end at z = -24.
        Part(s, number, ItemArt.Paper).Loft(4, new(new(-reach, 0, -24), 0.5f, 0.5f), new(new(reach, 0, -24), 0.5f, 0.5f));
        Part(s, number, ItemArt.Gold).Loft(6, new(new(0, -4, -4), 2, 2), new(new(0, -4, -46), 1.6f, 1.6f));
    }

    /// <summary>Both kinds end up at the same place on the back, although the game turns the first one, bolts, like a left-hand weapon.</summary>
    public static void Quiver(Sculptor s, int number)
    {
        if (number == 0)
        {
            // The conjugate of a unit quaternion is its inverse, so this cancels the game's turn.
            // The offset is turned by the same inverse and therefore ends up as (0, -10, 30) once
            // the game has turned it.
            var back = Quaternion.Conjugate(Turns.Degrees(145, 0, 275));
            Vector3 angles = Turns.Angles(back) * 180 / MathF.PI, place = Vector3.Transform(new(0, -10, 30), back);
            s.At(place.X, place.Y, place.Z, angles.Z, angles.X, angles.Y);
        }
        Part(s, number, ItemArt.Grip).Loft(9, new(new(0, -34, 0), 6, 6), new(new(0, 18, 0), 8, 8));
        for (int i = 0; i < 5; i++)
        {
            // Spreads five shafts over x = -5.2 to 5.2 and staggers them between z = -2 and z = 2.
            // They start at y = 10, inside the quiver, whose mouth is at 18.
            var place = new Vector3((i - 2) * 2.6f, 0, i % 2 * 4 - 2);
            Part(s, number, ItemArt.Wood).Loft(4, new(place + new Vector3(0, 10, 0), 0.8f, 0.8f), new(place + new Vector3(0, 34, 0), 0.8f, 0.8f));
            Part(s, number, ItemArt.Cloth).Loft(4, new(place + new Vector3(0, 24, 0), 2.4f, 0.5f), new(place + new Vector3(0, 35, 0), 2.4f, 0.5f));
        }
    }

    public static void Staff(Sculptor s, int number)
    {
        float length = 92 + number % 10 * 3;
        // Lies 12 past the end of the shaft, to leave room for the gem of radius 7.5. The styles
        // below are measured from it and take the gold picked next.
        var head = new Vector3(0, -length - 12, 0);
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 58, 0), 1.8f, 1.8f), new(new(0, -length * 0.4f, 2), 2.6f, 2.6f), new(new(0, -length, 0), 3, 3));
        Part(s, number, ItemArt.Gold).Loft(7, new(new(0, -length + 16, 0), 3.4f, 3.4f), new(new(0, -length, 0), 5, 5)).Loft(7, new(new(0, 56, 0), 2.6f, 2.6f), new(new(0, 66, 0), 0, 0));
        switch (number % 4)
        {
            // Angle 0 of Around faces the hand, so an arc from 0.7 to 5.6 leaves about 1.4 radians
            // open toward the shaft.
            case 1:
                Arc(s, head, 15, from: 0.7f, to: 5.6f);
                break;
            case 2:
                Arc(s, head, 14, from: 0, to: MathF.Tau);
                for (int i = 0; i < 4; i++)
                    s.Loft(4, new(head + Around(i * MathF.PI / 2, 14), 2, 2), new(head + Around(i * MathF.PI / 2, 24), 0, 0));
                break;
            case 3:
                // Two wings, as on a herald's staff.
                foreach (int side in new[] { 1, -1 })
                {
                    for (int feather = 0; feather < 3; feather++)
                        s.Loft(4, new(head + new Vector3(0, 8 - feather * 3, side * 4), 1.4f, 4), new(head + new Vector3(0, -2 - feather * 7, side * (24 - feather * 5)), 0, 0));
                }
                break;
            // Four prongs leave the end of the shaft, bulge to 12 from the line and close in to 6
            // beyond the head, like a cage around the gem.
            default:
                for (int i = 0; i < 4; i++)
                {
                    var way = new Vector3(MathF.Cos(i * MathF.PI / 2), 0, MathF.Sin(i * MathF.PI / 2));
                    s.Loft(5, new(head + new Vector3(0, 12, 0), 2.4f, 2.4f), new(head + new Vector3(0, 2, 0) + way * 12, 2, 2), new(head - new Vector3(0, 16, 0) + way * 6, 0, 0));
                }
                break;
        }
        Part(s, number, ItemArt.Gem).Ball(head, new(7.5f, 7.5f, 7.5f), 9, 6);
    }

    /// <summary>Counted from the side of the hand.</summary>
    static Vector3 Around(float angle, float radius) => new(0, MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);

    static void Arc(Sculptor s, Vector3 centre, float radius, float from, float to)
    {
        const int PARTS = 12;
        for (int i = 0; i < PARTS; i++)
        {
            // An open arc is thin at its ends and thick in its middle, about 0.67 in the first
            // piece and 3.1 in the sixth. A full circle, whose span of 6.28 exceeds 6, keeps a
            // thickness of 2, since tapering would leave a thin spot where it closes.
            float a = float.Lerp(from, to, i / (float)PARTS), b = float.Lerp(from, to, (i + 1f) / PARTS), thick = to - from > 6 ? 2 : 2.8f * MathF.Sin((i + 0.5f) / PARTS * MathF.PI) + 0.3f;
            s.Loft(5, new(centre + Around(a, radius), thick, thick), new(centre + Around(b, radius), thick, thick));
        }
    }

    /// <summary>Its front looks to x: away from the body of who wears it on the left arm. The same edge is above in the hand and below on the back, so it is round.</summary>
    public static void Shield(Sculptor s, int number)
    {
        const int SIDES = 14;
        float high = 21 + number % 7 * 2, wide = high * (number % 3 == 0 ? 1 : 0.8f);
        // Rim(SIDES) comes round to Rim(0), so the loop closes the outline without a special case.
        Vector3 Rim(int i) => new(4, MathF.Cos(i * MathF.Tau / SIDES) * high, MathF.Sin(i * MathF.Tau / SIDES) * wide);

        for (int i = 0; i < SIDES; i++)
        {
            Part(s, number, ItemArt.Crest).Fan(new(10, 0, 0), Rim(i), Rim(i + 1), high * 1.1f);
            // The rim points are swapped against the front, so that this fan faces the other way,
            // toward the wearer.
            Part(s, number, ItemArt.Wood).Fan(new(3, 0, 0), Rim(i + 1), Rim(i), high * 1.1f);
            Part(s, number, ItemArt.Gold).Loft(5, new(Rim(i), 1.8f, 1.8f), new(Rim(i + 1), 1.8f, 1.8f));
        }
        Part(s, number, ItemArt.Grip).Loft(5, new(new(1, 8, 0), 1.6f, 1.6f), new(new(1, -8, 0), 1.6f, 1.6f));
    }

    /// <summary>
    /// Returns the Sculptor so that shapes can be chained, but the choice also holds for later
    /// calls made directly on it.
    /// </summary>
    static Sculptor Part(Sculptor s, int number, Vector4 area) => s.Paint(ItemArt.Texture(number), area);
}
