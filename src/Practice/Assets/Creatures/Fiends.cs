/*
 * Holds what the fiends have in common: the textures, the bones of an upright body and the pieces
 * of flesh, horn and cloth to hang on them. Upright lays the skeleton under fixed names, Joint
 * finds the places again by those names, and Arm and Leg stretch skin between them. Pieces on both
 * sides come from a loop over sides, which mirrors x, and Letter turns the same number into the
 * end of the bone's name. Helpers that call On or Paint leave that choice behind for whatever is
 * drawn next.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The monsters. All face -y; the names of their bones tell how they move.</summary>
static partial class Fiends
{
    public const string EYE = "ojo-fiera.jpg", BONE = "hueso.jpg", IRON = "herraje.jpg", RAG = "harapo.jpg", NIGHT = "tinieblas.jpg";

    /// <summary>In the order in which their textures stand in the file. The game lets some shine by their place, so the skin comes last.</summary>
    public static readonly string[] Parts = [EYE, BONE, IRON, RAG, NIGHT];

    /// <summary>
    /// 1 is left, at positive x, and -1 is right. Loincloth uses the same pair for back and front.
    /// </summary>
    static readonly int[] sides = [1, -1];

    /// <summary>
    /// The bones of who walks upright: heights of hips, chest and head, half the width of the shoulders, and where the hands hang. What
    /// they hold points along -y of the hand.
    /// </summary>
    static void Upright(Sculptor s, float hips, float chest, float head, float shoulder, Vector3 hand, float stance = 16)
    {
        // Each parent is added before its children. The places are those of the whole body, the
        // same in which the skin is drawn, and not distances from the parent.
        var bones = s.Model.Skeleton;
        bones.Add("base", null, new(0, 0, hips));
        bones.Add("torso", "base", new(0, 0, (hips + chest) / 2));
        bones.Add("cabeza", "torso", new(0, -4, head - 12));
        foreach (int side in sides)
        {
            char letter = Letter(side);
            Vector3 top = new(side * shoulder, 0, chest + 8), end = hand with { X = hand.X * side };
            bones.Add($"brazo {letter}", "torso", top);
            // Halfway from shoulder to hand, then pushed 6 outwards and 8 back so that the arm is
            // bent. With Knight's numbers the shoulder (30, 0, 140) and the hand (42, -16, 84)
            // give the elbow (42, 0, 112).
            bones.Add($"codo {letter}", $"brazo {letter}", Vector3.Lerp(top, end, 0.5f) + new Vector3(side * 6, 8, 0));
            bones.Add($"mano {letter}", $"codo {letter}", end, Turns.Degrees(-50, 0, 0));
            bones.Add($"pata {letter}", "base", new(side * stance, 0, hips - 4));
            bones.Add($"pie {letter}", $"pata {letter}", new(side * (stance + 2), -6, hips * 0.5f));
        }
    }

    static char Letter(int side) => side > 0 ? 'L' : 'R';

    /// <summary>
    /// Looks the number of the bone up by its name and then the bone by that number, so the bone
    /// must have been added already.
    /// </summary>
    static Vector3 Joint(Sculptor s, string bone) => s.Model.Skeleton.Bones[s.Model.Skeleton[bone]].Joint;

    /// <summary>Muscles from the shoulder to the fist.</summary>
    static void Arm(Sculptor s, int side, string skin, float thick)
    {
        string upper = $"brazo {Letter(side)}", fore = $"codo {Letter(side)}", hand = $"mano {Letter(side)}";
        Vector3 a = Joint(s, upper), b = Joint(s, fore), c = Joint(s, hand);
        // The first ring lies inside the chest and belongs to the torso, so the shoulder stays
        // closed when the arm swings. Each later ring follows the bone it is nearest to, and the
        // wrist goes with the hand. The last one has no width and closes the fist.
        s.Paint(skin).Loft(8, new(a + new Vector3(-side * thick, 0, thick * 0.5f), thick, thick, "torso"), new(a, thick * 1.3f, thick * 1.3f, upper), new(Vector3.Lerp(a, b, 0.5f), thick * 1.15f, thick * 1.15f, upper), new(b, thick * 0.78f, thick * 0.8f, fore),
            new(Vector3.Lerp(b, c, 0.35f), thick, thick, fore), new(Vector3.Lerp(b, c, 0.85f), thick * 0.62f, thick * 0.62f, hand), new(c, thick * 0.9f, thick * 0.9f, hand), new(c - new Vector3(0, thick * 0.5f, thick * 0.8f), thick * 0.6f, thick * 0.6f, hand), new(c - new Vector3(0, thick * 0.7f, thick * 1.1f), 0, 0, hand));
    }

    /// <summary>With a heel that stands high, as beasts have it, or a plain foot.</summary>
    static void Leg(Sculptor s, int side, string skin, float thick, bool isBeast)
    {
        string upper = $"pata {Letter(side)}", lower = $"pie {Letter(side)}";
        Vector3 a = Joint(s, upper), b = Joint(s, lower), ground = new(b.X + side * 2, -2, 0);
        // A beast's heel lies behind the knee, at y 13 against -6, and halfway to the ground,
        // which gives the leg its backward kink. For Bull the knee is 42 high and the heel 21.
        var heel = isBeast ? new Vector3(b.X + side, 13, b.Z * 0.5f) : new Vector3(b.X + side, 2, b.Z * 0.45f);
        s.Paint(skin).Loft(8, new(a + new Vector3(-side * 3, 0, 8), thick * 1.2f, thick * 1.3f, "base"), new(a - new Vector3(0, 0, 4), thick * 1.3f, thick * 1.4f, upper), new(Vector3.Lerp(a, b, 0.5f), thick * 1.15f, thick * 1.25f, upper), new(b, thick * 0.8f, thick * 0.85f, lower),
            new(heel, thick * (isBeast ? 0.62f : 0.85f), thick * (isBeast ? 0.66f : 0.9f), lower), new(ground + new Vector3(0, 2, 9), thick * 0.55f, thick * 0.6f, lower));
        if (isBeast)
            s.On(lower).Paint(NIGHT).Loft(7, new(ground - new Vector3(0, 3, 0), thick * 0.85f, thick * 1.05f), new(ground + new Vector3(0, 1, 12), thick * 0.55f, thick * 0.6f));
        else
            s.On(lower).Paint(skin).Loft(7, new(ground + new Vector3(0, 8, 5), thick * 0.5f, thick * 0.4f), new(ground + new Vector3(0, 0, 6), thick * 0.7f, thick * 0.6f), new(ground + new Vector3(0, -thick * 1.5f, 4), thick * 0.7f, thick * 0.35f), new(ground + new Vector3(0, -thick * 2, 3), 0, 0));
    }

    /// <summary>Small and burning.</summary>
    static void Eyes(Sculptor s, Vector3 right, float size)
    {
        // The place handed in must have positive x; the loop mirrors it to the other side.
        s.On("cabeza").Paint(EYE);
        foreach (int side in sides)
            s.Ball(right with { X = right.X * side }, new(size, size * 0.8f, size * 0.72f), 7, 5);
    }

    /// <summary>A thorn, tooth, horn or claw.</summary>
    static Sculptor Thorn(Sculptor s, Vector3 root, Vector3 tip, float thick, string skin = BONE) =>
        s.Paint(skin).Loft(5, new(root, thick, thick), new(Vector3.Lerp(root, tip, 0.55f) + new Vector3(0, 0, thick * 0.3f), thick * 0.7f, thick * 0.7f), new(tip, 0, 0));

    /// <summary>Curved in three steps, one on each side.</summary>
    static void Horns(Sculptor s, Vector3 root, Vector3 bend, Vector3 tip, float thick)
    {
        s.On("cabeza").Paint(BONE);
        foreach (int side in sides)
        {
            // Multiplying by this turns x around and leaves y and z alone, so one set of points
            // serves both horns.
            var turned = new Vector3(side, 1, 1);
            s.Loft(7, new(root * turned, thick, thick), new(Vector3.Lerp(root, bend, 0.6f) * turned, thick * 0.92f, thick * 0.92f), new(bend * turned, thick * 0.76f, thick * 0.76f), new(Vector3.Lerp(bend, tip, 0.6f) * turned, thick * 0.45f, thick * 0.45f), new(tip * turned, 0, 0));
        }
    }

    /// <summary>Strips of torn cloth around the hips.</summary>
    static void Loincloth(Sculptor s, float hips, float wide, float deep, float length)
    {
        // These hips are the height of the belt, which may differ from the hip joint: Ogre has its
        // joint at 70 and the belt at 66.
        s.On("base").Paint(RAG).Loft(10, new(new(0, 0, hips - 8), wide * 1.05f, deep * 1.06f), new(new(0, 0, hips + 4), wide, deep));
        // Here side means back and front, not left and right. Knight's flaps hang from y 16 and
        // -16 at height 90 out to 19 and -19 at 54.
        foreach (int side in sides)
            s.Loft(4, new(new(0, side * (deep + 3), hips - length), wide * 0.34f, 1), new(new(0, side * deep, hips), wide * 0.5f, 1.4f));
        s.Paint(IRON).Ball(new(0, -deep - 2, hips - 2), new(6, 3, 6), 8, 5);
    }

    /// <summary>Skin between long fingers, from the shoulder out.</summary>
    public static void Wing(Sculptor s, int side, string skin, Vector3 root, float size)
    {
        string bone = $"ala {Letter(side)}";
        s.Model.Skeleton.Add(bone, "torso", root with { X = root.X * side });
        // Measures in shares of the wing's size from its root, mirrored by side, so root.X must be
        // given positive. Burning repeats this sum.
        Vector3 At(float x, float y, float z) => new(side * (root.X + x * size), root.Y + y * size, root.Z + z * size);
        Vector3 shoulder = At(0, 0, 0), joint = At(0.5f, 0.14f, 0.52f), back = At(0.08f, 0.2f, -0.34f);
        Vector3[] tips = [At(1.28f, 0.2f, 0.36f), At(1.02f, 0.34f, -0.24f), At(0.56f, 0.34f, -0.44f)];
        // The two sheets share the edge from joint to tips[2], so no gap opens between them. All
        // of it follows one bone, so the wing beats as a stiff whole.
        s.On(bone).Paint(skin).Sheet(shoulder, joint, tips[2], back).Sheet(joint, tips[0], tips[1], tips[2]);
        s.Loft(5, new(shoulder, 5, 5), new(joint, 4, 4), new(tips[0], 1, 1));
        foreach (var tip in tips)
            s.Paint(BONE).Loft(4, new(joint, 2.6f, 2.6f), new(tip, 0, 0));
        Thorn(s, joint, joint + new Vector3(side * 2, -6, 16), 3);
    }
}
