/*
 * Shapes the clothed body of a figure out of lofts, balls and boxes, each tied to bones of Body's
 * skeleton. Sew runs one piece on a fresh sculptor and returns its model, while a caller that runs
 * several entries of Pieces on one sculptor gets them in a single model. Within a piece, On sets
 * the bone and Paint the surface, and both hold for later shapes until set again, so the order of
 * calls matters. Height is z, the face looks towards negative y, and sides mirrors limbs in x. The
 * outfit's Headgear, Woman, IsItem and Weight choose the shapes.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Makes the five pieces of which a figure consists. Worn together they cover the whole body.</summary>
static partial class Tailor
{
    /// <summary>The pieces by the words that stand in their file names.</summary>
    public static readonly (string Word, Action<Sculptor, Outfit> Sew)[] Pieces = [("Helm", Helm), ("Armor", Armour), ("Pant", Trousers), ("Glove", Gloves), ("Boot", Boots)];

    /// <summary>Heads are a little too large, so that faces can be seen from above.</summary>
    const float HEAD_SIZE = 1.08f, HEAD_LIFT = 144 * (1 - HEAD_SIZE);

    static readonly int[] sides = [1, -1];

    public static Model Sew(Action<Sculptor, Outfit> piece, Outfit outfit)
    {
        var sculptor = new Sculptor(new(Body.Skeleton));
        piece(sculptor, outfit);
        return sculptor.Model;
    }

    static void Helm(Sculptor s, Outfit o)
    {
        // Scaling alone would push the head up off the neck, so the lift takes it back: with 1.08
        // it is -11.52, and height 144 stays put, as 144 * 1.08 - 11.52 = 144.
        s.At(z: HEAD_LIFT, scale: HEAD_SIZE);
        if (o.IsItem)
        {
            ClosedHelm(s, o);
            return;
        }
        // The lower ring names the neck bone and the upper one takes the head bone from On, so the
        // tube bends when the head turns.
        s.On(Body.HEAD).Paint(o.Own(Outfit.Skin)).Loft(8, new(new(0, 0, 134), 6, 6, Body.NECK), new(new(0, 0, 148), 5.5f, 5.5f));
        s.Paint(o.Own(Outfit.Face)).Ball(new(0, 0, 158), new(14.5f, 14.5f, 16.5f), 12, 8);
        Hairdo(s, o);
        switch (o.Headgear)
        {
            case Headgear.Hat:
                s.Paint(o.Texture, Outfit.Cloth).Loft(12, new(new(0, 1, 166), 15, 15), new(new(0, 1, 165), 29, 29), new(new(0, 1, 167), 28, 28), new(new(0, 1, 168.5f), 16, 16), new(new(0, 3, 182), 11, 11), new(new(0, 9, 198), 5, 5), new(new(2, 17, 206), 0, 0));
                s.Paint(o.Texture, Outfit.Gold).Loft(12, new(new(0, 1, 168), 16.5f, 16.5f), new(new(0, 1.5f, 173), 14.8f, 14.8f));
                break;
            case Headgear.Helmet:
                s.Paint(o.Texture, Outfit.Plate).Loft(12, new(new(0, 4, 148), 17, 14), new(new(0, 3, 162), 17.5f, 16), new(new(0, 1, 172), 16, 16), new(new(0, 1, 180), 8, 8), new(new(0, 1, 182), 0, 0));
                s.Paint(o.Texture, Outfit.Plate).Box(new(0, -15.5f, 163), new(4, 4, 18)).Box(new(0, -13, 169), new(30, 6, 5));
                s.Paint(o.Texture, Outfit.Cloth).Loft(6, new(new(0, -10, 182), 2, 4), new(new(0, 0, 192), 3, 5), new(new(0, 14, 186), 3, 5), new(new(0, 24, 168), 1, 3));
                break;
            case Headgear.Crown:
                s.Paint(o.Texture, Outfit.Gold).Loft(12, new(new(0, 0, 166), 16, 16), new(new(0, 0, 171), 17, 17));
                // Steps of 0.785 are an eighth of a turn in radians, so eight points go once
                // round: i = 2 gives 1.57 and puts its point at x 16.5, y about 0.
                for (int i = 0; i < 8; i++)
                    s.Loft(4, new(new(16.5f * MathF.Sin(i * 0.785f), 16.5f * MathF.Cos(i * 0.785f), 170), 3, 2), new(new(17.5f * MathF.Sin(i * 0.785f), 17.5f * MathF.Cos(i * 0.785f), 180), 0, 0));
                break;
            case Headgear.Horns:
                foreach (int side in sides)
                    s.Paint(o.Texture, Outfit.Gold).Loft(7, new(new(side * 12, 0, 168), 4, 4), new(new(side * 21, 1, 174), 3.2f, 3.2f), new(new(side * 24, 0, 184), 2, 2), new(new(side * 20, -3, 192), 0, 0));
                break;
            case Headgear.Band:
                s.Paint(o.Texture, Outfit.Cloth).Loft(12, new(new(0, 0, 164), 16.2f, 16.2f), new(new(0, 0, 169), 15.8f, 15.8f));
                s.Loft(4, new(new(3, 15, 166), 3, 1), new(new(9, 26, 152), 4, 1), new(new(12, 30, 138), 3, 1));
                break;
            case Headgear.Hood:
                s.Paint(o.Texture, Outfit.Cloth).Loft(12, new(new(0, 4, 138), 17, 14), new(new(0, 5, 152), 17.5f, 13.5f), new(new(0, 4, 166), 17, 15.5f), new(new(0, 3, 178), 10, 12), new(new(0, 8, 184), 0, 0));
                break;
        }
    }

    static void Hairdo(Sculptor s, Outfit o)
    {
        if (o.Headgear is Headgear.Bald or Headgear.Hood)
            return;

        s.Paint(o.Own(Outfit.HairPart));
        // Headgear is worn over this hair and clears it narrowly: the sides are 16 wide from
        // height 158 to 167, and the headband's lower ring is 16.2. Widen the hair and it pokes
        // through.
        s.Loft(10, new(new(0, 6, 148), 13, 10), new(new(0, 4.5f, 158), 16, 12.5f), new(new(0, 2, 167), 16, 14.5f), new(new(0, 0, 174), 11.5f, 12.5f), new(new(0, 0, 178), 0, 0));
        // A fringe over the brow.
        for (int i = -2; i <= 2; i++)
            s.Loft(4, new(new(i * 4.6f, -9, 175), 4, 3), new(new(i * 5.8f, -14.4f + MathF.Abs(i) * 1.4f, 165), 0, 0));
        if (o.Woman)
        {
            // The two lower rings hang on the chest bone, so long hair stays on the back while the
            // head moves.
            s.Loft(9, new(new(0, 9, 172), 9, 7), new(new(0, 15, 158), 12, 6), new(new(0, 16, 136), 11, 5, Body.CHEST), new(new(0, 17, 112), 4, 2.4f, Body.CHEST));
            if (o.Headgear == Headgear.LongHair)
            {
                foreach (int side in sides)
                    s.Paint(o.Own(Outfit.Skin)).Loft(5, new(new(side * 13, 0, 158), 2, 4), new(new(side * 27, 6, 168), 0, 0));
            }
        }
        // LongHair, which changes the paint to skin, and Spikes exclude each other, so the hair
        // paint still holds here.
        if (o.Headgear == Headgear.Spikes)
        {
            for (int i = 0; i < 9; i++)
            {
                float angle = i * 0.7f - 0.4f;
                // The added 0.35 shifts y to a range from 0.95 at the back to -0.25 at the front,
                // and since the vector is not normalised, the spikes at the back come out longer.
                var way = new Vector3(MathF.Sin(angle) * 0.9f, MathF.Cos(angle) * 0.6f + 0.35f, 0.75f);
                s.Loft(5, new(new Vector3(0, 2, 166) + way * 8, 7, 7), new(new Vector3(0, 2, 166) + way * 25, 0, 0));
            }
        }
    }

    static void Armour(Sculptor s, Outfit o)
    {
        // These narrow the body in x and leave its depth alone: the waist ring of 15 becomes 12
        // for a woman and 14.1 for a man.
        float shoulders = o.Woman ? 0.88f : 1, waist = o.Woman ? 0.8f : 0.94f;
        s.Paint(o.Texture, Outfit.Chest).Loft(12,
            new(new(0, 0, 88), 16, 12, Body.PELVIS), new(new(0, 0, 98), 15.5f * waist, 11, Body.SPINE), new(new(0, 0, 106), 15 * waist, 10.5f, Body.SPINE), new(new(0, -1, 120), 18 * shoulders, 13, Body.CHEST),
            new(new(0, 0, 130), 19 * shoulders, 12, Body.CHEST), new(new(0, 0, 137), 12, 9, Body.CHEST), new(new(0, 0, 140), 6.5f, 6.5f, Body.NECK));
        if (o.Woman)
            s.On(Body.CHEST).Paint(o.Texture, Outfit.Sleeve).Ball(new(0, -8.6f, 122), new(13.5f, 6, 6.5f), 10, 6);
        s.On(Body.PELVIS).Paint(o.Texture, Outfit.Belt).Loft(10, new(new(0, 0, 91), 17, 13), new(new(0, 0, 96.5f), 16.6f, 12.6f));

        foreach (int side in sides)
        {
            string arm = Body.Of(side, "UpperArm"), fore = Body.Of(side, "Forearm");
            Vector3 top = Body.Joint(arm), elbow = Body.Joint(fore);
            // The sleeve starts inside the chest to hide the seam, and its last ring has the same
            // place, size and bone as the first ring in Gloves, so the two meet however the elbow
            // bends.
            s.Paint(o.Texture, Outfit.Sleeve).Loft(7, new(top + new Vector3(-side * 5, 0, 4), 5, 5, Body.CHEST), new(top, 8.2f, 8.2f, arm), new((top + elbow) / 2, 7.2f, 7.2f, arm), new(elbow, 6, 6, fore));
            if (o.Weight > 0.3f)
                s.On(arm).Paint(o.Texture, Outfit.Plate).Loft(8, new(top + new Vector3(side * 5, 0, -9), 12, 12), new(top + new Vector3(side * 4, 0, 1), 12.5f, 12.5f), new(top + new Vector3(side * 1, 0, 8), 8, 9), new(top + new Vector3(-side * 1, 0, 11), 0, 0));
            // No bone is named here: the spike relies on the On(arm) of the branch above, so this
            // limit must not drop below 0.3.
            if (o.Weight > 0.7f)
                s.Paint(o.Texture, Outfit.Gold).Loft(6, new(top + new Vector3(side * 5, 0, 6), 4, 4), new(top + new Vector3(side * 14, 2, 20), 0, 0));
        }
    }

    static void Trousers(Sculptor s, Outfit o)
    {
        s.Paint(o.Texture, Outfit.Trousers).Loft(12, new(new(0, 0, 80), 14, 11, Body.PELVIS), new(new(0, 0, 92), 15.5f, 11.5f, Body.PELVIS));
        foreach (int side in sides)
        {
            string thigh = Body.Of(side, "Thigh"), calf = Body.Of(side, "Calf");
            Vector3 hip = Body.Joint(thigh), knee = Body.Joint(calf);
            s.Loft(8, new(hip + new Vector3(0, 0, 2), 9, 10.5f, Body.PELVIS), new(hip - new Vector3(0, 0, 8), 9, 10, thigh), new((hip + knee) / 2, 8.4f, 9, thigh), new(knee, 7, 7.4f, calf));
        }

        // A skirt of cloth, or of plates that show the legs.
        s.On(Body.PELVIS).Paint(o.Texture, Outfit.Cloth);
        // At a weight of exactly 0.3 the plates are chosen here, while Armour adds shoulder plates
        // only above 0.3.
        if (o.Weight < 0.3f)
            s.Loft(12, new(new(0, 0, 56), 23, 21), new(new(0, 0, 78), 19, 15.5f), new(new(0, 0, 93), 16.4f, 12.4f));
        else
            s.Loft(4, new(new(0, -13, 62), 7, 1), new(new(0, -12.6f, 92), 8, 1)).Loft(4, new(new(0, 13, 58), 8, 1), new(new(0, 12.6f, 92), 8, 1));
    }

    static void Gloves(Sculptor s, Outfit o)
    {
        foreach (int side in sides)
        {
            string fore = Body.Of(side, "Forearm"), hand = Body.Of(side, "Hand");
            Vector3 elbow = Body.Joint(fore), wrist = Body.Joint(hand), palm = wrist + new Vector3(side, -2, -7);
            // Below 0.2 the forearm is bare skin and only the hand is gloved: a weight of 0.1
            // gives that, 0.22 a covered arm.
            s.Paint(o.Weight < 0.2f ? o.Own(Outfit.Skin) : (o.Texture, Outfit.Glove)).Loft(7, new(elbow, 6, 6, fore), new((elbow + wrist) / 2, 6.2f, 6.2f, fore), new(wrist, 4.4f, 4.4f, hand));
            s.On(hand).Paint(o.Texture, Outfit.Glove).Loft(7, new((elbow + wrist * 2) / 3, 7.4f, 7.4f, fore), new(wrist, 5.4f, 5.4f, hand), new(palm, 4.6f, 6.4f, hand), new(palm - new Vector3(0, 1, 7), 3.4f, 5, hand), new(palm - new Vector3(0, 1, 9), 0, 0, hand));
            s.Loft(5, new(palm + new Vector3(0, -4, 4), 2.2f, 2.2f), new(palm + new Vector3(-side * 2, -8, -3), 1.6f, 1.6f));
        }
    }

    static void Boots(Sculptor s, Outfit o)
    {
        foreach (int side in sides)
        {
            string calf = Body.Of(side, "Calf"), foot = Body.Of(side, "Foot");
            Vector3 knee = Body.Joint(calf), ankle = Body.Joint(foot);
            // The top ring is 8.2 wide against the trousers' 7 at the knee, so the trouser leg
            // ends inside the boot.
            s.Paint(o.Texture, Outfit.Boot).Loft(8, new(ankle, 5.6f, 6.4f, foot), new((ankle * 2 + knee) / 3, 6.4f, 7.4f, calf), new((ankle + knee * 2) / 3, 7.8f, 8.8f, calf), new(knee + new Vector3(0, 0, 1), 8.2f, 8.6f, calf));
            // Runs from the heel, 8 behind the ankle, to the toe, 20 before it, instead of
            // upwards; the ring of size 0 closes the toe.
            s.On(foot).Paint(o.Texture, Outfit.Leather).Loft(7, new(ankle + new Vector3(0, 8, -5), 4, 4), new(ankle + new Vector3(0, 3, -3.6f), 6.4f, 6.4f), new(ankle + new Vector3(side, -10, -5), 6.6f, 5), new(ankle + new Vector3(side, -18, -6.6f), 4, 3.2f), new(ankle + new Vector3(side, -20, -7), 0, 0));
            if (o.Weight > 0.5f)
                s.On(calf).Paint(o.Texture, Outfit.Plate).Ball(knee + new Vector3(0, -5, 0), new(7, 5, 8), 8, 5);
        }
    }
}
