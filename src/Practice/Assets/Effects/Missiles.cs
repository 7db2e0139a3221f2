/*
 * Builds the meshes of projectiles on a Sculptor that the caller passes in; the number picks a
 * variant where a method has more than one. Paint sets the picture for the shapes after it, so the
 * order of the calls is part of the result. At and Rough also stay in force, so code that sets
 * them puts them back before it ends. Arrows, spears and streaks lie along y with the head at
 * negative y, while ice and the comet extend along z. Plain and Steel share the body that Shaft
 * makes, and the streaks and glows come from the Sculptor extensions in LightShapes.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What flies through the air: arrows, spears, rocks and ice.</summary>
static class Missiles
{
    /// <summary>
    /// Distances from the origin to the point and to the end of the wood. The point is used
    /// negated: it sits at y -44, the wood ends at y 34.
    /// </summary>
    const float TIP = 44, TAIL = 34;

    /// <summary>The common arrow; its second texture is drawn as light.</summary>
    public static void Plain(Sculptor s, int number)
    {
        Shaft(s, 0, 0);
        s.Streak("JointEnergy01.jpg", 30, 80, 4);
    }

    /// <summary>
    /// The number is also the texture theme. Numbers without a case, such as 0 and 4, stay a bare
    /// shaft.
    /// </summary>
    public static void Steel(Sculptor s, int number)
    {
        Shaft(s, number, 0);
        switch (number)
        {
            // Flat cones 9 apart with their tips to the front: the first runs from y -20 to -28,
            // the last from 16 to 8.
            case 1:
                // Teeth like those of a saw.
                for (int i = 0; i < 5; i++)
                    s.Paint(ItemArt.Texture(number), ItemArt.Blade).Loft(4, new(new(0, -20 + i * 9, 0), 5, 1), new(new(0, -28 + i * 9, 0), 0, 0));
                break;
            case 2:
                s.Paint(ItemArt.Texture(1), ItemArt.Gem).Ball(new(0, -26, 0), new(8, 10, 8), 8, 5);
                break;
            case 3:
                // Moves a second, equal arrow beside the first; the empty At afterwards takes the
                // shift away again.
                s.At(x: 7, y: 8);
                Shaft(s, number, 0);
                s.At();
                break;
            case 5:
                // A spike pointed at both ends, widest at y -30, that reaches y -52 and so hides
                // the steel point at -44.
                s.Paint(ItemArt.Texture(5), ItemArt.Gem).Loft(4, new(new(0, -18, 0), 0, 0), new(new(0, -30, 0), 6, 6), new(new(0, -TIP - 8, 0), 0, 0));
                break;
        }
    }

    /// <summary>Arrows of light, each in a colour of its own.</summary>
    public static void Light(Sculptor s, int number)
    {
        string picture = number switch { 0 => "JointLaser01.jpg", 1 => "JointThunder01.jpg", 2 => "JointSpirit01.jpg", 4 => "estela-verde.jpg", 5 => "estela-azul.jpg", _ => "JointEnergy01.jpg" };
        s.Streak(picture, TIP, 60, number == 5 ? 16 : 9);
        // Centred at y -38 with radius 14, so it surrounds the tip from y -52 to -24.
        s.Glow(number == 4 ? "estela-verde.jpg" : "flareBlue.jpg", 14, new(0, -TIP + 6, 0));
        // A pair of wings: the second plate repeats the first with x negated. The same holds for
        // the swept plates of number 3.
        if (number == 2)
            s.Paint("wing_hetachi2.jpg").Plate(new(0, -10, 0), new(44, 26, 16), new(36, 44, 24), new(0, 12, 0)).Plate(new(0, -10, 0), new(-44, 26, 16), new(-36, 44, 24), new(0, 12, 0));
        if (number == 3)
            s.Paint(picture).Plate(new(0, -TIP, -3), new(34, 20, -3), new(34, 32, 3), new(0, -TIP + 16, 3)).Plate(new(0, -TIP, -3), new(-34, 20, -3), new(-34, 32, 3), new(0, -TIP + 16, 3));
    }

    public static void Spear(Sculptor s, int number)
    {
        int theme = number == 0 ? 2 : 5;
        // The wood ends at y -46 and the blade begins at -42, so they overlap; the gold collar
        // from -36 to -46 covers the joint.
        s.Paint(ItemArt.Texture(theme), ItemArt.Wood).Loft(6, new(new(0, 70, 0), 1.6f, 1.6f), new(new(0, -46, 0), 2.2f, 2.2f));
        s.Paint(ItemArt.Texture(theme), ItemArt.Blade).Loft(4, new(new(0, -42, 0), 3, 1.4f), new(new(0, -56, 0), 8, 1.8f), new(new(0, -90, 0), 0, 0));
        s.Paint(ItemArt.Texture(theme), ItemArt.Gold).Loft(6, new(new(0, -36, 0), 3.4f, 3.4f), new(new(0, -46, 0), 3.8f, 3.8f));
    }

    public static void Rock(Sculptor s, int number)
    {
        // Two small sizes and then large ones: 0 to 3 give 9, 13, 32 and 36.
        float size = number < 2 ? 9 + number * 4 : 24 + number * 4;
        // The centre is 0.6 of the size up but the half height is 0.8, so before roughening a
        // fifth of the size lies below z 0. Rough has to come before Ball, and Rough(0) keeps
        // later shapes smooth.
        s.Paint("pedrusco.jpg").Rough(size * 0.3f, size * 0.8f, number + 3).Ball(new(0, 0, size * 0.6f), new(size, size * 0.85f, size * 0.8f), 6, 4).Rough(0);
    }

    /// <summary>A group of crystals, a splinter, and one that falls from the sky.</summary>
    public static void Ice(Sculptor s, int number)
    {
        s.Paint("hielo.jpg");
        switch (number)
        {
            case 0:
                for (int i = 0; i < 7; i++)
                {
                    // The first crystal stands upright in the middle, 150 high. The others start
                    // 22 from it, 2.4 radians apart, each lower and more tilted than the one
                    // before.
                    float angle = i * 2.4f, lean = i == 0 ? 0 : 0.28f + 0.05f * i, high = 150 - i * 13;
                    var foot = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * (i == 0 ? 0 : 22);
                    // The lean is the way outwards for each unit of height: the last crystal is 72
                    // high with a lean of 0.58, so its tip is about 42 farther out than its foot.
                    var tip = new Vector3(foot.X + MathF.Cos(angle) * lean * high, foot.Y + MathF.Sin(angle) * lean * high, high);
                    s.Loft(5, new(foot, 13, 13), new(Vector3.Lerp(foot, tip, 0.72f), 12, 12), new(tip, 0, 0));
                }
                break;
            case 1:
                s.Loft(4, new(new(0, 0, -9), 0, 0), new(new(1, 0, 2), 6, 5), new(new(0, 1, 15), 0, 0));
                break;
            default:
                s.Loft(6, new(new(0, 0, -46), 0, 0), new(new(2, 0, 4), 13, 11), new(new(0, 1, 30), 10, 10), new(new(0, 0, 42), 0, 0));
                break;
        }
    }

    /// <summary>A piece of armour that a blow breaks off.</summary>
    public static void Plate(Sculptor s, int number) =>
        s.Paint(ItemArt.Texture(0), ItemArt.Blade).Loft(4, new(new(0, 26, 0), 0, 0), new(new(0, 6, 2), 9, 2.4f), new(new(0, -30, 0), 3, 1), new(new(0, -64, 0), 0, 0));

    /// <summary>Glowing rock; its second texture is drawn as light.</summary>
    public static void FireBall(Sculptor s, int number)
    {
        s.Paint("pedrusco.jpg").Rough(7, 16, 2).Ball(default, new(20, 20, 20), 7, 5).Rough(0);
        s.Glow("Flame01.jpg", 46).Streak("Flame01.jpg", 20, 90, 30);
    }

    /// <summary>
    /// Two crossed plates that reach from z -30 up to 190, so the trail stands above the glow at
    /// the origin.
    /// </summary>
    public static void Comet(Sculptor s, int number) => s.Glow("flareBlue.jpg", 60).Paint("flareBlue.jpg")
        .Plate(new(0, -16, -30), new(0, -16, 190), new(0, 16, 190), new(0, 16, -30)).Plate(new(-16, 0, -30), new(-16, 0, 190), new(16, 0, 190), new(16, 0, -30));

    /// <summary>
    /// Wood, head and two crossed feathers, moved along x by side. The head starts 2 units behind
    /// the front end of the wood, at y -30 against -32, so that no gap shows.
    /// </summary>
    static void Shaft(Sculptor s, int theme, float side)
    {
        string picture = ItemArt.Texture(theme);
        s.Paint(picture, ItemArt.Wood).Loft(4, new(new(side, TAIL, 0), 1, 1), new(new(side, -TIP + 12, 0), 1, 1));
        s.Paint(picture, ItemArt.Blade).Loft(4, new(new(side, -TIP + 14, 0), 4, 1.2f), new(new(side, -TIP, 0), 0, 0));
        s.Paint(picture, ItemArt.Cloth).Sheet(new(side - 5, TAIL + 4, 0), new(side - 5, TAIL - 14, 0), new(side + 5, TAIL - 14, 0), new(side + 5, TAIL + 4, 0));
        s.Sheet(new(side, TAIL + 4, -5), new(side, TAIL - 14, -5), new(side, TAIL - 14, 5), new(side, TAIL + 4, 5));
    }
}
