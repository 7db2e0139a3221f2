/*
 * Shapes flat or low models that lie on the ground, from discs, plates and flaring bands.
 * EffectModels calls each public method with a Sculptor and the place of the model's name in its
 * row, and that number selects texture, size or extra parts. Slabs is the only helper, and gives
 * Quake its broken rocks.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What appears on the ground: cracks, circles and waves.</summary>
static class GroundMarks
{
    /// <summary>Pieces of a quake. The third and sixth are broken slabs, all others glow.</summary>
    public static void Quake(Sculptor s, int number)
    {
        // Adding 1 makes the cases match the digits in the file names, but the tests inside them
        // still use the number from 0.
        switch (number + 1)
        {
            // The number doubles as the seed, so the two sets of slabs differ.
            case 3 or 6:
                Slabs(s, 10, 90, number);
                break;
            case 2 or 5:
                s.Disc("grieta-fuego.jpg", number == 1 ? 90 : 150);
                break;
            case 7 or 8:
                s.Paint("grieta-larga.jpg").Plate(new(-40, 150, 3), new(-40, -150, 3), new(40, -150, 3), new(40, 150, 3));
                break;
            default:
                s.Disc("grieta.jpg", number == 0 ? 110 : 170);
                break;
        }
    }

    public static void Crack(Sculptor s, int number)
    {
        // As in Quake, the first two corners span a long side, so the crack runs along the plate
        // in both.
        if (number == 1)
            s.Paint("grieta-larga.jpg").Plate(new(-60, -22, 3), new(60, -22, 3), new(60, 22, 3), new(-60, 22, 3));
        else
            s.Disc("grieta.jpg", number == 0 ? 110 : 180);
        // The last two variants also get a wall of light that widens from 60 to 90 while it rises
        // to 110.
        if (number >= 2)
            s.Band("velo.jpg", 12, 3, (60, 0), (90, 110));
    }

    /// <summary>Light that runs over the ground like water.</summary>
    public static void Pool(Sculptor s, int number) => s.Disc("clouds2.jpg", 95).Disc("Magic_Ground2.jpg", 80, 5);

    /// <summary>
    /// Radii are 170, 130 and 90 at heights 4, 9 and 14, so smaller circles lie above larger ones
    /// when shown together.
    /// </summary>
    public static void Circle(Sculptor s, int number) =>
        s.Disc(number switch { 0 => "sello-fuego.jpg", 1 => "Magic_Ground1.jpg", _ => "magic_b.jpg" }, number == 0 ? 170 : 170 - number * 40, 4 + number * 5);

    /// <summary>A ring that turns above a head. The game shows it at a tenth of its size.</summary>
    public static void Halo(Sculptor s, int number) => s.Band("velo.jpg", 24, 6, (420 + number * 60, 0), (470 + number * 60, 90)).Disc(number == 0 ? "ring.jpg" : "Magic_Ground2.jpg", 480, 5);

    public static void Wave(Sculptor s, int number) => s.Disc(number == 0 ? "Shockwave.jpg" : "ring.jpg", 110).Band("velo.jpg", 20, 4, (74, 0), (96, 22));

    static void Slabs(Sculptor s, int count, float away, int seed)
    {
        s.Paint("pedrusco.jpg");
        for (int i = 0; i < count; i++)
        {
            // Slabs stand between 63 and 108 from the middle when away is 90, and measure 18 to
            // 36.
            float angle = i * MathF.Tau / count, far = away * (0.7f + 0.5f * Noise.Random(i, 0, seed)), size = 18 + 18 * Noise.Random(i, 1, seed);
            // The foot is sunk 8 below the ground to hide its lower end, and the tip leans
            // outwards, as if pushed up from the middle.
            Vector3 foot = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far, -8), tip = foot + new Vector3(MathF.Cos(angle) * size * 0.8f, MathF.Sin(angle) * size * 0.8f, size * 1.5f);
            s.Loft(5, new(foot, size, size * 0.7f), new(tip, size * 0.5f, size * 0.35f));
        }
    }
}
