using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Weapons point along -y from the hand that holds them, their flat side to x; what is shot flies along -z. Higher numbers are
/// larger and richer.
/// </summary>
static class Weapons
{
    public static void Sword(Sculptor s, int number)
    {
        float length = 76 + number % 12 * 5, width = 5.5f + number % 5 * 1.3f, curve = number % 4 == 3 ? 12 : 0;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 16, 0), 2.4f, 2.4f), new(new(0, -8, 0), 2.2f, 2.8f));
        Part(s, number, ItemArt.Gold).Ball(new(0, 18, 0), new(3.6f, 3.6f, 3.6f), 8, 5);
        s.Loft(6, new(new(0, -9, -width * 2.6f), 2.4f, 2.4f), new(new(0, -11, 0), 4, 4), new(new(0, -9, width * 2.6f), 2.4f, 2.4f));
        Part(s, number, ItemArt.Blade).Loft(4, new(new(0, -11, 0), 1.8f, width), new(new(0, -length * 0.55f, curve * 0.4f), 1.5f, width * (number % 3 == 1 ? 1.3f : 0.92f)), new(new(0, -length * 0.88f, curve * 0.8f), 1.1f, width * 0.7f), new(new(0, -length, curve), 0, 0));
        if (number % 3 == 2)
            Part(s, number, ItemArt.Gem).Ball(new(0, -11, 0), new(4.6f, 3.6f, 3.6f), 8, 5);
    }

    public static void Axe(Sculptor s, int number)
    {
        float length = 74 + number * 5, size = 17 + number % 6 * 2.6f;
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 22, 0), 2.6f, 2.6f), new(new(0, -length, 0), 2.4f, 2.4f));
        Part(s, number, ItemArt.Blade);
        foreach (int side in number % 2 == 0 ? new[] { 1 } : [1, -1])
            s.Loft(4, new(new(0, -length + 12, side * 2), 2.6f, 7), new(new(0, -length + 12, side * size * 0.7f), 1.8f, size * 0.6f), new(new(0, -length + 12, side * size * 1.3f), 0.4f, size));
        Part(s, number, ItemArt.Gold).Loft(7, new(new(0, -length + 4, 0), 4, 4), new(new(0, -length + 22, 0), 4, 4));
    }

    public static void Mace(Sculptor s, int number)
    {
        float length = 62 + number * 3;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 18, 0), 2.8f, 2.8f), new(new(0, -length, 0), 2.6f, 2.6f));
        Part(s, number, ItemArt.Blade).Ball(new(0, -length - 6, 0), new(11, 13, 11), 9, 6);
        Part(s, number, ItemArt.Gold);
        for (int i = 0; i < 6; i++)
        {
            var way = new Vector3(MathF.Cos(i * 1.047f), 0, MathF.Sin(i * 1.047f));
            s.Loft(5, new(new Vector3(0, -length - 6, 0) + way * 9, 3.4f, 3.4f), new(new Vector3(0, -length - 6, 0) + way * 19, 0, 0));
        }
    }

    public static void Spear(Sculptor s, int number)
    {
        float length = 120 + number * 4;
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 72, 0), 2.4f, 2.4f), new(new(0, -length + 26, 0), 2.2f, 2.2f));
        Part(s, number, ItemArt.Blade).Loft(4, new(new(0, -length + 28, 0), 1.8f, 3), new(new(0, -length + 12, 0), 1.6f, 8 + number % 4 * 2), new(new(0, -length - 14, 0), 0, 0));
        if (number % 3 == 2)
            s.Loft(4, new(new(0, -length + 22, 0), 1.8f, 5), new(new(0, -length + 20, 18), 1.4f, 8), new(new(0, -length + 36, 30), 0, 0));
        Part(s, number, ItemArt.Cloth).Loft(8, new(new(0, -length + 26, 0), 4.6f, 4.6f), new(new(0, -length + 38, 0), 3.6f, 3.6f));
    }

    public static void Bow(Sculptor s, int number)
    {
        float reach = 54 + number % 8 * 4, bend = 20 + number % 4 * 4;
        Part(s, number, ItemArt.Grip).Loft(7, new(new(0, 9, 0), 3.2f, 3.2f), new(new(0, -9, 0), 3.2f, 3.2f));
        foreach (int side in new[] { 1, -1 })
        {
            Part(s, number, ItemArt.Wood).Loft(6, new(new(0, side * 8, 0), 2.8f, 3), new(new(0, side * reach * 0.6f, bend * 0.35f), 2.4f, 2.8f), new(new(0, side * reach, bend), 1.4f, 1.6f), new(new(0, side * (reach + 6), bend * 0.86f), 0, 0));
            Part(s, number, ItemArt.Gold).Loft(6, new(new(0, side * reach * 0.5f, bend * 0.26f), 3.4f, 3.8f), new(new(0, side * reach * 0.58f, bend * 0.34f), 3.2f, 3.6f));
        }
        Part(s, number, ItemArt.Paper).Loft(4, new(new(0, reach, bend), 0.5f, 0.5f), new(new(0, -reach, bend), 0.5f, 0.5f));
    }

    public static void Crossbow(Sculptor s, int number)
    {
        float reach = 32 + number * 2;
        Part(s, number, ItemArt.Wood).Loft(6, new(new(0, 0, 26), 3.6f, 5), new(new(0, 0, 0), 3, 4), new(new(0, 0, -44), 2.6f, 3));
        foreach (int side in new[] { 1, -1 })
            Part(s, number, ItemArt.Blade).Loft(5, new(new(0, 0, -38), 2.4f, 2.4f), new(new(side * reach * 0.6f, 0, -36), 2, 2.2f), new(new(side * reach, 0, -24), 1, 1));
        Part(s, number, ItemArt.Paper).Loft(4, new(new(-reach, 0, -24), 0.5f, 0.5f), new(new(reach, 0, -24), 0.5f, 0.5f));
        Part(s, number, ItemArt.Gold).Loft(6, new(new(0, -4, -4), 2, 2), new(new(0, -4, -46), 1.6f, 1.6f));
    }

    /// <summary>Both kinds end up at the same place on the back, although the game turns the first one, bolts, like a left-hand weapon.</summary>
    public static void Quiver(Sculptor s, int number)
    {
        if (number == 0)
        {
            var back = Quaternion.Conjugate(Turns.Degrees(145, 0, 275));
            Vector3 angles = Turns.Angles(back) * 180 / MathF.PI, place = Vector3.Transform(new(0, -10, 30), back);
            s.At(place.X, place.Y, place.Z, angles.Z, angles.X, angles.Y);
        }
        Part(s, number, ItemArt.Grip).Loft(9, new(new(0, -34, 0), 6, 6), new(new(0, 18, 0), 8, 8));
        for (int i = 0; i < 5; i++)
        {
            var place = new Vector3((i - 2) * 2.6f, 0, i % 2 * 4 - 2);
            Part(s, number, ItemArt.Wood).Loft(4, new(place + new Vector3(0, 10, 0), 0.8f, 0.8f), new(place + new Vector3(0, 34, 0), 0.8f, 0.8f));
            Part(s, number, ItemArt.Cloth).Loft(4, new(place + new Vector3(0, 24, 0), 2.4f, 0.5f), new(place + new Vector3(0, 35, 0), 2.4f, 0.5f));
        }
    }

    public static void Staff(Sculptor s, int number)
    {
        float length = 92 + number % 10 * 3;
        Part(s, number, ItemArt.Wood).Loft(7, new(new(0, 58, 0), 1.8f, 1.8f), new(new(0, -length * 0.4f, 2), 2.6f, 2.6f), new(new(0, -length, 0), 3, 3));
        Part(s, number, ItemArt.Gold);
        for (int i = 0; i < 3 + number % 3; i++)
        {
            float angle = i * MathF.Tau / (3 + number % 3);
            var way = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
            s.Loft(5, new(new(0, -length, 0), 2.4f, 2.4f), new(new Vector3(0, -length - 10, 0) + way * 12, 2, 2), new(new Vector3(0, -length - 26, 0) + way * 7, 0, 0));
        }
        Part(s, number, ItemArt.Gem).Ball(new(0, -length - 12, 0), new(7.5f, 7.5f, 7.5f), 9, 6);
    }

    /// <summary>Its front looks to x: away from the body of who wears it on the left arm. The same edge is above in the hand and below on the back, so it is round.</summary>
    public static void Shield(Sculptor s, int number)
    {
        const int SIDES = 14;
        float high = 21 + number % 7 * 2, wide = high * (number % 3 == 0 ? 1 : 0.8f);
        Vector3 Rim(int i) => new(4, MathF.Cos(i * MathF.Tau / SIDES) * high, MathF.Sin(i * MathF.Tau / SIDES) * wide);

        for (int i = 0; i < SIDES; i++)
        {
            Part(s, number, ItemArt.Crest).Fan(new(10, 0, 0), Rim(i), Rim(i + 1), high * 1.1f);
            Part(s, number, ItemArt.Wood).Fan(new(3, 0, 0), Rim(i + 1), Rim(i), high * 1.1f);
            Part(s, number, ItemArt.Gold).Loft(5, new(Rim(i), 1.8f, 1.8f), new(Rim(i + 1), 1.8f, 1.8f));
        }
        Part(s, number, ItemArt.Grip).Loft(5, new(new(1, 8, 0), 1.6f, 1.6f), new(new(1, -8, 0), 1.6f, 1.6f));
    }

    static Sculptor Part(Sculptor s, int number, Vector4 area) => s.Paint(ItemArt.Texture(number), area);
}
