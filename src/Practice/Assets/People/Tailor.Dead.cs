/*
 * Builds the model of a walking skeleton as a set of bone, iron and cloth shapes, each hung on a
 * joint of the shared skeleton, so that the poses made for people move it too. One Sculptor passes
 * through all the steps and remembers the bone and the paint set last, so many shapes rely on the
 * call before them and the order matters. Trunk and skull come first, then both pairs of limbs,
 * then the rags. Rank only adds to this: from 2 on a cap and a cloth on the back, from 3 on horns,
 * shoulder plates and greaves.
 */
using System.Numerics;

namespace Orvane.Practice;

static partial class Tailor
{
    /// <summary>Nothing but bones, which move like people. Higher ranks were buried with more iron.</summary>
    public static Model Dead(int rank)
    {
        var s = new Sculptor(new(Body.Skeleton));
        Trunk(s);
        DeadHead(s, rank);
        foreach (int side in sides)
        {
            string upper = Body.Of(side, "UpperArm"), fore = Body.Of(side, "Forearm"), hand = Body.Of(side, "Hand"), thigh = Body.Of(side, "Thigh"), calf = Body.Of(side, "Calf"), foot = Body.Of(side, "Foot");
            Vector3 shoulder = Body.Joint(upper), elbow = Body.Joint(fore), wrist = Body.Joint(hand), hip = Body.Joint(thigh), knee = Body.Joint(calf), ankle = Body.Joint(foot);
            Bone(s, upper, shoulder, elbow, 3);
            // Two thin rods side by side make the forearm; they stand 3.2 apart at the elbow and 2
            // at the wrist.
            Bone(s, fore, elbow + new Vector3(1.6f, 0, 0), wrist + new Vector3(1, 0, 0), 1.9f);
            Bone(s, fore, elbow - new Vector3(1.6f, 0, 0), wrist - new Vector3(1, 0, 0), 1.9f);
            // No paint is set here: the fingers keep the bone colour left by Bone. Their tips lie
            // 7, 4 and 1 ahead of the wrist, as ahead is negative y.
            for (int finger = -1; finger <= 1; finger++)
                s.On(hand).Loft(4, new(wrist + new Vector3(0, finger * 2, 0), 1.5f, 1.5f), new(wrist + new Vector3(side, finger * 3.4f - 2, -9), 1.2f, 1.2f), new(wrist + new Vector3(-side * 2, finger * 3 - 4, -15), 0.6f, 0.6f));
            Bone(s, thigh, hip - new Vector3(0, 0, 3), knee, 4);
            Bone(s, calf, knee - new Vector3(0, 0, 3), ankle, 3.2f);
            s.On(foot).Paint(Fiends.BONE).Loft(5, new(ankle + new Vector3(0, 6, -5), 2.6f, 2), new(ankle + new Vector3(0, -6, -6), 4.4f, 2), new(ankle + new Vector3(side, -17, -8), 3.4f, 1.2f));
            // Leaves only this side's pass, so whatever is added below is iron for rank 3 and up,
            // while the rags still follow for all ranks.
            if (rank < 3)
                continue;
            s.On(upper).Paint(Fiends.IRON).Loft(8, new(shoulder + new Vector3(side * 5, 0, -9), 11, 11), new(shoulder + new Vector3(side * 4, 0, 2), 12, 12), new(shoulder + new Vector3(0, 0, 10), 0, 0));
            // Still iron from the shoulder plate; the next side turns back to bone in its first
            // call to Bone.
            s.On(calf).Loft(7, new(ankle + new Vector3(0, 0, 8), 5, 5.6f), new(knee - new Vector3(0, 0, 2), 7, 7.6f));
        }
        Rags(s, rank);
        return s.Model;
    }

    /// <summary>With its joints at both ends.</summary>
    static void Bone(Sculptor s, string bone, Vector3 from, Vector3 to, float thick) => s.On(bone).Paint(Fiends.BONE)
        .Loft(6, new(from, thick * 1.5f, thick * 1.5f), new(Vector3.Lerp(from, to, 0.14f), thick, thick), new(Vector3.Lerp(from, to, 0.5f), thick * 0.8f, thick * 0.8f), new(Vector3.Lerp(from, to, 0.88f), thick, thick), new(to, thick * 1.5f, thick * 1.5f));

    static void Trunk(Sculptor s)
    {
        // Each ring names its own bone, so the spine bends along with pelvis, back, chest and
        // neck.
        s.Paint(Fiends.BONE).Loft(6, new(new(0, 3, 88), 4, 4, Body.PELVIS), new(new(0, 4, 106), 3.4f, 3.4f, Body.SPINE), new(new(0, 5, 124), 3.2f, 3.2f, Body.CHEST), new(new(0, 2, 142), 2.8f, 2.8f, Body.NECK));
        // The last ring is narrower and lies 1 below the one before, which turns the rim inwards
        // like a bowl.
        s.On(Body.PELVIS).Loft(8, new(new(0, 1, 84), 7, 6), new(new(0, 2, 90), 13, 8), new(new(0, 3, 97), 14, 7), new(new(0, 3, 96), 9, 4));
        s.On(Body.CHEST);
        foreach (int side in sides)
        {
            for (int i = 0; i < 6; i++)
            {
                // Ribs sit 4.8 apart, from 132 down to 108. The sine makes the cage bulge: about
                // 11.2 wide at the top, 13.5 at the fourth rib, 11.4 at the last.
                float high = 132 - i * 4.8f, wide = 9 + 4.6f * MathF.Sin(0.5f + i * 0.42f);
                // From the spine around to the front, where the top rib has dropped by 4 and the
                // lowest by nothing.
                s.Loft(4, new(new(0, 7, high), 1.3f, 1.3f), new(new(side * wide * 0.9f, 5, high + 1), 1.3f, 1.3f), new(new(side * wide, -3, high - 2), 1.3f, 1.3f), new(new(side * 2, -10 + i * 0.4f, high - 4 + i * 0.8f), 1.2f, 1.2f));
            }
            s.Loft(4, new(new(side * 2, -7, 136), 1.6f, 1.6f), new(new(side * 17, 1, 136), 1.8f, 1.8f)).Loft(4, new(new(side * 6, 8, 134), 5, 1.2f), new(new(side * 10, 8, 120), 1, 0.8f));
        }
        s.Loft(4, new(new(0, -10.4f, 112), 1.4f, 1), new(new(0, -10, 134), 2.6f, 1));
    }

    static void DeadHead(Sculptor s, int rank)
    {
        Vector3 middle = new(0, 1, 160);
        s.On(Body.HEAD).Paint(Fiends.BONE).Ball(middle, new(11.5f, 12.5f, 12), 11, 8);
        // The face lies back, so that the lights in its eyes are seen.
        s.Loft(7, new(new(0, -1, 154), 9, 8), new(new(0, -4, 148), 7, 6), new(new(0, -5, 142), 5.6f, 5)).Box(new(0, -6, 141), new(10.5f, 8, 4));
        // Sockets, nose and mouth are dark bodies that stick out of the bone a little; nothing is
        // cut away.
        s.Paint(Fiends.NIGHT);
        foreach (int side in sides)
            s.Ball(new(side * 4.4f, -8.2f, 157.5f), new(3.3f, 2.6f, 3.2f), 8, 5);
        s.Ball(new(0, -10, 151.5f), new(1.5f, 1.6f, 2.2f), 5, 4).Box(new(0, -9.4f, 145.4f), new(8, 2, 0.8f));
        // Only rank 2 wears this cap with its nose guard; higher ranks get the horned one below
        // instead.
        if (rank == 2)
            s.Paint(Fiends.IRON).Loft(10, new(new(0, 1.5f, 162), 13.4f, 14), new(new(0, 1.5f, 170), 11.6f, 12), new(new(0, 1.5f, 176), 0, 0)).Box(new(0, -12, 158), new(2.4f, 2, 14));
        if (rank < 3)
            return;
        s.Paint(Fiends.IRON).Loft(10, new(new(0, 1.5f, 162), 13.4f, 14), new(new(0, 1.5f, 171), 11.6f, 12), new(new(0, 1.5f, 177), 0, 0));
        foreach (int side in sides)
            s.Paint(Fiends.BONE).Loft(6, new(new(side * 11, 1, 167), 3.4f, 3.4f), new(new(side * 22, 0, 171), 2.8f, 2.8f), new(new(side * 25, -3, 186), 0, 0));
    }

    /// <summary>What is left of clothes.</summary>
    static void Rags(Sculptor s, int rank)
    {
        s.On(Body.PELVIS).Paint(Fiends.RAG).Loft(9, new(new(0, 2, 90), 14, 9.6f), new(new(0, 2, 96), 14.6f, 9.6f));
        // The squares of i lift the outer strips in front: their hems hang at about 69, the middle
        // one at 60 to 56.
        for (int i = -1; i <= 1; i++)
            s.Sheet(new(i * 8 - 5, -8.6f, 60 + i * i * 9), new(i * 8 + 4, -8.8f, 56 + i * i * 12), new(i * 7 + 4, -7.6f, 92), new(i * 7 - 4, -7.6f, 92)).Sheet(new(i * 8 - 4, 13, 52 + i * 6), new(i * 8 + 5, 13, 58), new(i * 7 + 4, 11, 92), new(i * 7 - 4, 11, 92));
        if (rank < 2)
            return;
        // The paint stays, but the cloth on the back must follow the chest and not the hips.
        s.On(Body.CHEST);
        for (int i = -1; i <= 1; i++)
            s.Sheet(new(i * 13 - 6, 19, 50 + i * 7 + rank * 2), new(i * 13 + 6, 19, 56 - i * 5), new(i * 8 + 4, 10, 137), new(i * 8 - 4, 10, 137));
    }
}
