/*
 * Builds the great fiends by letting a plain builder shape the body and then hanging mark bones at
 * chosen places on it. A mark is a bone whose name ends in "punto " and a number; it hangs on a
 * limb so that it moves along with it, and Marks reads the numbers back out of those names. The
 * plain builder has to run first, because the marks hang on its bones and Joint looks them up by
 * name. Many places repeat coordinates of the plain shapes, so whoever moves an eye, a snout or a
 * wing there must move its mark here.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The greatest of them. The game lets fire and light play around their limbs, which it finds by the numbers of bones.</summary>
static partial class Fiends
{
    /// <summary>
    /// The number must stand last in a bone's name, since Marks parses all that follows this text;
    /// anything else behind it makes int.Parse throw.
    /// </summary>
    const string MARK = "punto ";

    /// <summary>The bones whose numbers matter, with these numbers.</summary>
    public static IEnumerable<(string Bone, int Number)> Marks(Skeleton skeleton) =>
        skeleton.Bones.Where(bone => bone.Name.Contains(MARK)).Select(bone => (bone.Name, int.Parse(bone.Name.AsSpan(bone.Name.IndexOf(MARK) + MARK.Length))));

    /// <summary>Fire blows out of his shoulders.</summary>
    public static Sculptor Warlord(Sculptor s, string skin)
    {
        Knight(s, skin);
        // Knight's left shoulder joint lies at (30, 0, 140), so this mark comes to (38, 4, 154)
        // and its twin to the same place at negative x. Both hang on the torso, so they stay put
        // when the arms swing.
        Mark(s, 6, "torso", Joint(s, "brazo L") + new Vector3(8, 4, 14));
        Mark(s, 13, "torso", Joint(s, "brazo R") + new Vector3(-8, 4, 14));
        return s;
    }

    /// <summary>Hardly more than the bones along which flames run.</summary>
    public static Sculptor Burning(Sculptor s, string skin)
    {
        Demon(s, skin);
        Mark(s, 2, "base", new(0, 0, 92));
        Mark(s, 5, "torso", new(0, -4, 132));
        Mark(s, 6, "cabeza", new(0, -8, 176));
        // Each entry of fingers claims two numbers, itself for the middle of the finger and the
        // next one for its tip: 49 stands for 49 and 50.
        foreach (var (side, shoulder, thumb, joint, fingers) in new[] { (1, 33, 53, 35, new[] { 49, 45, 41, 37 }), (-1, 11, 31, 13, new[] { 27, 23, 19, 15 }) })
        {
            char arm = Letter(side);
            // All others lie along the wing itself, which still beats by its name.
            string wing = $"ala {arm} {MARK}{shoulder}";
            // Demon has already made this bone through Wing. The marks below name their parent by
            // the new name, and Marks reads the shoulder's number from it: "ala L punto 33" gives
            // 33.
            s.Model.Skeleton.Rename($"ala {arm}", wing);
            // The same reckoning as in Wing, with the root (12, 14, 144) and the size 88 that
            // Demon passes, so both must change together. At(0.5, 0.14, 0.52) gives about (56,
            // 26.3, 189.8) on the left.
            Vector3 At(float x, float y, float z) => new(side * (12 + x * 88), 14 + y * 88, 144 + z * 88);
            Vector3 root = At(0.5f, 0.14f, 0.52f);
            Vector3[] tips = [At(1.28f, 0.2f, 0.36f), At(1.02f, 0.34f, -0.24f), At(0.56f, 0.34f, -0.44f), At(0.1f, 0.2f, -0.34f)];
            Mark(s, thumb, wing, root + new Vector3(side * 2, -6, 18));
            Mark(s, joint, wing, root);
            for (int i = 0; i < fingers.Length; i++)
            {
                Mark(s, fingers[i], wing, Vector3.Lerp(root, tips[i], 0.5f));
                Mark(s, fingers[i] + 1, wing, tips[i]);
            }
            var (upper, fore, hand, thigh, shin) = side > 0 ? (69, 70, 77, 84, 86) : (54, 55, 62, 79, 81);
            Mark(s, upper, $"brazo {arm}", Joint(s, $"brazo {arm}"));
            Mark(s, fore, $"codo {arm}", Joint(s, $"codo {arm}"));
            Mark(s, hand, $"mano {arm}", Joint(s, $"mano {arm}"));
            Mark(s, thigh, $"pie {arm}", Joint(s, $"pie {arm}"));
            // The joint of this bone is the knee, 46 high; this mark goes straight below it, near
            // the ground.
            Mark(s, shin, $"pie {arm}", Joint(s, $"pie {arm}") with { Z = 6 });
        }
        return s;
    }

    /// <summary>Breathes fire out of a bull's head.</summary>
    public static Sculptor FireBull(Sculptor s, string skin)
    {
        Bull(s, skin);
        Mark(s, 8, "cabeza", new(11.5f, -39, 167));
        Mark(s, 9, "cabeza", new(-11.5f, -39, 167));
        Mark(s, 16, "cabeza", new(0, -64, 149));
        return s;
    }

    /// <summary>Swings a blade as long as himself.</summary>
    public static Sculptor Headsman(Sculptor s, string skin)
    {
        Ogre(s, skin);
        Mark(s, 9, "cabeza", new(7, -41, 164));
        Mark(s, 10, "cabeza", new(-7, -41, 164));
        Mark(s, 20, "mano L", Joint(s, "mano L"));
        Mark(s, 39, "mano R", Joint(s, "mano R"));
        // way runs along the shaft and edge square to it. Both are nearly 1 long, so the factors
        // below are distances from the hand.
        Vector3 hand = Joint(s, "mano R"), way = new(0, -0.64f, 0.77f), edge = new(0, -0.77f, -0.64f);
        s.On("mano R").Paint(BONE).Loft(6, new(hand - way * 34, 4, 4), new(hand + way * 60, 3.6f, 3.6f));
        s.Paint(IRON).Loft(4, new(hand + way * 40, 3, 6), new(hand + way * 60 + edge * 8, 4, 24), new(hand + way * 110 + edge * 6, 4, 20), new(hand + way * 150, 0, 0));
        // Numbers 33, 34 and 35 sit 55, 91 and 127 units from the hand, within the blade, which
        // runs from 40 to 150.
        for (int i = 0; i < 3; i++)
            Mark(s, 33 + i, "mano R", hand + way * (55 + i * 36) + edge * 6);
        return s;
    }

    /// <summary>Leans on a staff that is taller than himself.</summary>
    public static Sculptor Magus(Sculptor s, string skin)
    {
        Lich(s, skin);
        Vector3 hand = Joint(s, "mano R"), top = hand + new Vector3(0, -6, 118), foot = hand - new Vector3(0, 0, 90);
        s.On("mano R").Paint(IRON).Loft(6, new(foot, 2, 2), new(hand, 3, 3), new(top, 3, 3));
        foreach (int side in sides)
            Thorn(s, top - new Vector3(0, 0, 4), top + new Vector3(side * 12, 0, 22), 4, IRON);
        Mark(s, 9, "torso", new(0, -18, 126));
        Mark(s, 70, "mano R", hand);
        Mark(s, 74, "mano L", Joint(s, "mano L"));
        Mark(s, 71, "mano R", top + new Vector3(0, 0, 14));
        Mark(s, 72, "mano R", foot);
        return s;
    }

    /// <summary>Wears living snakes in place of a crown. Her hips are the first bone of all.</summary>
    public static Sculptor SnakeQueen(Sculptor s, string skin)
    {
        Lich(s, skin);
        int number = 66;
        foreach (int place in new[] { -2, -1, 1, 2 })
        {
            float wide = place * 13, high = 206 - Math.Abs(place) * 9;
            Vector3 neck = new(wide * 1.15f, 6, high - 6), head = new(wide, -12, high);
            s.On("cabeza").Paint(skin).Loft(7, new(new(place * 4, 2, 168), 5, 5), new(new(wide * 0.8f, 14, 184), 4.6f, 4.6f), new(neck, 4, 4), new(head, 5.6f, 4), new(head - new Vector3(0, 9, 3), 0, 0));
            Mark(s, number, "cabeza", head + new Vector3(0, -6, 3));
            // Leaves out 68, which the middle of the head takes below: the four snakes get 66, 67,
            // 69 and 70.
            number += number == 67 ? 2 : 1;
        }
        Mark(s, 68, "cabeza", new(0, 0, 200));
        Mark(s, 5, "torso", new(0, -10, 120));
        Mark(s, 33, "cabeza", new(0, -4, 146));
        // Skull, called by Lich with size 13, sets the eyes at about (5.5, -17.5, 162.3), so these
        // two marks lie on them.
        Mark(s, 34, "cabeza", new(5.5f, -18, 162));
        Mark(s, 35, "cabeza", new(-5.5f, -18, 162));
        Mark(s, 19, "mano L", Joint(s, "mano L"));
        Mark(s, 31, "mano R", Joint(s, "mano R"));
        return s;
    }

    /// <summary>
    /// The place is measured in the space of the whole body, like the joints, and not from the
    /// limb.
    /// </summary>
    static void Mark(Sculptor s, int number, string limb, Vector3 place) => s.Model.Skeleton.Add(MARK + number, limb, place);
}
