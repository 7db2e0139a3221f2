/*
 * Builds the small items out of simple bodies. Each method first calls Part, which sets picture
 * and cell on the sculptor; that paint holds for all bodies until the next Part, so the order of
 * the calls decides what is made of which material. Where two bodies meet, one reaches a little
 * into or beyond the other, which hides open ends and keeps surfaces from lying on one spot. The
 * number is the item's place in its row of the Catalogue; some shapes use it for theme or form,
 * others ignore it.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What is carried in bags. It lies on the ground with z up.</summary>
static class Trinkets
{
    // Themes by the colour of their gems. Red and blue are kept for life and mana.
    const int BLUE = 0, RED = 1, OTHERS = 3;

    public static void Apple(Sculptor s, int number)
    {
        // As high as its centre lies above the ground, so it just touches it. The stalk begins at
        // 20, inside the top at 22.
        Part(s, RED, ItemArt.Gem).Ball(new(0, 0, 11), new(12, 12, 11), 12, 8);
        Part(s, RED, ItemArt.Wood).Loft(6, new(new(0, 0, 20), 1.2f, 1.2f), new(new(2, 0, 28), 1.6f, 1.6f));
    }

    /// <summary>The smallest first.</summary>
    public static void Healing(Sculptor s, int size) => Flask(s, RED, 8 + 3 * size, 15 + 4 * size);

    /// <summary>The smallest first.</summary>
    public static void Mana(Sculptor s, int size) => Flask(s, BLUE, 8 + 3 * size, 15 + 4 * size);

    /// <summary>
    /// The themes run from 3 to 7, so none of these looks like life or mana. The three remainders
    /// differ in length, so colour, width and height repeat together only after 60 items: number 7
    /// gets theme 5, width 11 and height 25.
    /// </summary>
    public static void Potion(Sculptor s, int number) => Flask(s, OTHERS + number % (ItemArt.THEMES - OTHERS), 9 + number % 3 * 2, 16 + number % 4 * 3);

    /// <summary>
    /// The neck has the same width in every size, so one cork fits all. It starts 1 below the rim
    /// and is thinner than the neck. Healing and mana flasks of sizes 0 to 2 are 8, 11 and 14 wide
    /// and 15, 19 and 23 high.
    /// </summary>
    static void Flask(Sculptor s, int theme, float wide, float high)
    {
        Part(s, theme, ItemArt.Gem).Loft(10, new(new(0, 0, 0), wide * 0.7f, wide * 0.7f), new(new(0, 0, high * 0.4f), wide, wide), new(new(0, 0, high * 0.8f), wide * 0.5f, wide * 0.5f), new(new(0, 0, high), 3.4f, 3.4f), new(new(0, 0, high + 5), 3.6f, 3.6f));
        Part(s, theme, ItemArt.Wood).Loft(8, new(new(0, 0, high + 4), 3, 3), new(new(0, 0, high + 9), 3.2f, 3.2f));
    }

    public static void Jewel(Sculptor s, int number)
    {
        // Five to eight sides. The gold band must have as many: the flat sides of a five-sided
        // band of 10.6 lie only 8.6 from the middle, so a gem with other corners would stick out.
        int sides = 5 + number % 4;
        Part(s, number, ItemArt.Gem).Loft(sides, new(new(0, 0, 0), 0, 0), new(new(0, 0, 11), 10, 10), new(new(0, 0, 16), 9, 9), new(new(0, 0, 21), 4, 4));
        if (number % 3 == 0)
            Part(s, number, ItemArt.Gold).Loft(sides, new(new(0, 0, 9), 10.6f, 10.6f), new(new(0, 0, 12), 10.8f, 10.8f));
    }

    public static void Orb(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Gem).Ball(new(0, 0, 20), new(16), 12, 8);
        // The upper rim of the stand is 13 wide at height 10, where the ball measures about 12.5,
        // so the ball sits in it like in a cup.
        Part(s, number, ItemArt.Gold).Loft(12, new(new(0, 0, 0), 11, 11), new(new(0, 0, 5), 7, 7), new(new(0, 0, 10), 13, 13));
    }

    public static void Ring(Sculptor s, int number)
    {
        // Only sets the paint, for Circle takes the one that was set last.
        Part(s, number, ItemArt.Gold);
        Circle(s, new(0, 0, 11), 9, 2);
        Part(s, number, ItemArt.Gem).Ball(new(0, 0, 22), new(4, 4, 4), 8, 5);
    }

    public static void Necklace(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Gold);
        Circle(s, new(0, 0, 18), 14, 1.2f);
        // Reaches up to 8 and so encloses the lowest point of the chain at 4.
        Part(s, number, ItemArt.Gem).Ball(new(0, -1, 2), new(5, 3.4f, 6), 8, 5);
    }

    /// <summary>Half unrolled, with a seal.</summary>
    public static void Scroll(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Paper).Box(new(0, 0, 18), new(21, 1.6f, 26));
        // The rolls hide the upper and lower edges of the sheet, and the rods below stick out of
        // them by 4 at each end.
        s.Loft(9, new(new(-13, 0, 32), 4.4f, 4.4f), new(new(13, 0, 32), 4.4f, 4.4f)).Loft(9, new(new(-13, 0, 5), 4.4f, 4.4f), new(new(13, 0, 5), 4.4f, 4.4f));
        Part(s, number, ItemArt.Wood).Loft(7, new(new(-17, 0, 32), 2, 2), new(new(17, 0, 32), 2, 2)).Loft(7, new(new(-17, 0, 5), 2, 2), new(new(17, 0, 5), 2, 2));
        Part(s, number, ItemArt.Cloth);
        // Their front lies 0.6 before the sheet. The third line starts at -7.5 like the others but
        // ends at 1.5 instead of 7.5, which leaves room for the seal.
        for (int line = 0; line < 3; line++)
            s.Box(new(line == 2 ? -3 : 0, -1, 25 - line * 4), new(line == 2 ? 9 : 15, 0.8f, 1.4f));
        s.Ball(new(4.5f, -1, 13), new(3.8f, 1.4f, 3.8f), 8, 5);
    }

    public static void Book(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Cloth).Box(new(0, 0, 8.4f), new(26, 34, 2)).Box(new(0, 0, 1), new(26, 34, 2)).Box(new(-13, 0, 4.6f), new(2, 34, 9));
        // The pages reach slightly into both covers and the spine, but end 1.1 before the open
        // edge of the covers.
        Part(s, number, ItemArt.Paper).Box(new(0.4f, 0, 4.6f), new(23, 31, 6));
        Part(s, number, ItemArt.Gold).Box(new(0, 0, 9.7f), new(9, 9, 0.8f));
    }

    public static void Box(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Cloth).Box(new(0, 0, 10), new(26, 26, 20));
        // The ribbons stand out 0.3 at the sides and 0.7 at the top; flush with the box they would
        // flicker.
        Part(s, number, ItemArt.Gold).Box(new(0, 0, 10.3f), new(6, 26.6f, 20.8f)).Box(new(0, 0, 10.3f), new(26.6f, 6, 20.8f)).Ball(new(0, 0, 23), new(6, 4, 4), 8, 5);
    }

    /// <summary>Much larger than a box, as the game expects it.</summary>
    public static void Chest(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Cloth).Box(new(0, 0, 22), new(82, 54, 44)).Box(new(0, 0, 52), new(86, 58, 14)).Box(new(0, 0, 61), new(80, 46, 6));
        Part(s, number, ItemArt.Gold);
        foreach (int x in (int[])[-30, 30])
            s.Box(new(x, 0, 32), new(8, 60, 66));
        // The first band covers the gap between the body, which ends at 44, and the lid, which
        // begins at 45. The locks sit on both sides, so the chest has no back.
        s.Box(new(0, 0, 44), new(88, 60, 4)).Box(new(0, -29, 42), new(14, 6, 18)).Box(new(0, 29, 42), new(14, 6, 18));
    }

    public static void Card(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Gold).Box(new(0, 0, 14), new(21, 2, 29));
        // Both plates lie 0.4 off the card. The second takes its corners from the other side, so
        // that it faces away from the first and its picture is not mirrored.
        Part(s, number, ItemArt.Crest).Plate(new(-9, -1.4f, 2), new(9, -1.4f, 2), new(9, -1.4f, 26), new(-9, -1.4f, 26)).Plate(new(9, 1.4f, 2), new(-9, 1.4f, 2), new(-9, 1.4f, 26), new(9, 1.4f, 26));
    }

    public static void Coins(Sculptor s, int number)
    {
        Part(s, 5, ItemArt.Gold);
        for (int i = 0; i < 9; i++)
        {
            // The number serves as the seed, so each item has its own heap. Every coin starts 1.3
            // higher than the last but is 1.8 thick, so their heights overlap and the heap stays
            // low.
            float x = (Noise.Random(i, 0, number) - 0.5f) * 26, y = (Noise.Random(i, 1, number) - 0.5f) * 26;
            s.Loft(9, new(new(x, y, i * 1.3f), 5, 5), new(new(x + 0.6f, y, i * 1.3f + 1.8f), 5, 5));
        }
    }

    public static void Sleeve(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Cloth).Loft(10, new(new(-16, 0, 9), 6, 6), new(new(0, 0, 10), 7.4f, 7.4f), new(new(18, 0, 9), 10, 9));
        Part(s, number, ItemArt.Gold).Loft(10, new(new(16, 0, 9), 10.6f, 9.6f), new(new(20, 0, 9), 10.6f, 9.6f)).Loft(10, new(new(-17, 0, 9), 6.6f, 6.6f), new(new(-14, 0, 9), 6.6f, 6.6f));
    }

    public static void Horn(Sculptor s, int number)
    {
        Part(s, number, ItemArt.Paper).Loft(9, new(new(-14, 0, 7), 8, 8), new(new(2, 0, 8), 6, 6), new(new(14, 0, 14), 3.6f, 3.6f), new(new(20, 0, 25), 0, 0));
        Part(s, number, ItemArt.Gold).Loft(9, new(new(-15, 0, 7), 8.6f, 8.6f), new(new(-11, 0, 7), 8.2f, 8.2f));
    }

    /// <summary>The spikes of the best armour, in the order of the pieces: one for the head, then pairs, left before right.</summary>
    public static void Spikes(Sculptor s, int number)
    {
        // Left pieces have odd numbers and lean to +x, right ones are their mirror image: 3 has
        // its tip at x 8, and 4 at -8. The head and the body pieces do not use it.
        int side = number % 2 == 1 ? 1 : -1;
        (Vector3 root, Vector3 tip) = number switch
        {
            0 => (new Vector3(0, 4, -4), new Vector3(0, 10, 34)),
            1 or 2 => (new(0, 4, -2), new(0, -22, 26)),
            3 or 4 => (new(0, -2, -14), new(side * 8, -12, 14)),
            5 or 6 => (new(-side * 14, 0, 0), new(side * 8, 0, 26)),
            _ => (new(-side * 6, 2, -12), new(side * 4, -8, 20)),
        };
        // At 0.4 of its length the spike is still 5 thick, so it stays stout below and narrows
        // mostly towards the tip.
        Part(s, 5, ItemArt.Gold).Loft(6, new(root, 6, 6), new(Vector3.Lerp(root, tip, 0.4f), 5, 5), new(tip, 0, 0));
        // The game makes them shine so much that a large gem on the brow would hide the face.
        Part(s, 5, ItemArt.Gem).Ball(root, new(number == 0 ? 2.5f : 4.5f), 8, 5);
    }

    /// <summary>
    /// An upright ring of twelve straight pieces, in the paint that was set last. Neighbours share
    /// an end point, and the last piece ends a full turn on, where the first began.
    /// </summary>
    static void Circle(Sculptor s, Vector3 centre, float radius, float thick)
    {
        const int PARTS = 12;
        for (int i = 0; i < PARTS; i++)
        {
            Vector3 At(int part) => centre + new Vector3(MathF.Cos(part * MathF.Tau / PARTS), 0, MathF.Sin(part * MathF.Tau / PARTS)) * radius;
            s.Loft(5, new(At(i), thick, thick), new(At(i + 1), thick, thick));
        }
    }

    /// <summary>
    /// Returns the sculptor so that bodies can be chained to it. Texture wraps the number, so items
    /// can pass theirs as it is.
    /// </summary>
    static Sculptor Part(Sculptor s, int number, Vector4 area) => s.Paint(ItemArt.Texture(number), area);
}
