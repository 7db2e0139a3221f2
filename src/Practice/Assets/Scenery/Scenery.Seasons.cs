/*
 * Builds a fish, a decorated tree, a star and two models of gifts. ChristmasTree first calls
 * Conifer and then hangs its decorations around it, so their distances have to suit the size given
 * there. The second gift model calls Gift twice and moves the Sculptor in between.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What the game itself adds to the town: fish in its river, and trees and gifts at Christmas.</summary>
static partial class Scenery
{
    /// <summary>
    /// In the second gift the upper parcel is placed at 28, the height of the lower one, and the
    /// closing At() clears that shift.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Seasons() =>
    [
        Shape("Fish01", Fish),
        Shape("QelXmasTree01", ChristmasTree),
        Shape("QelXmasStar01", Star),
        Shape("QelXmasGift01", s => Gift(s, new(46, 46, 40), RED_PAPER, GOLD)),
        Shape("QelXmasGift02", s => { Gift(s, new(60, 40, 28), GREEN_PAPER, RED_PAPER); s.At(4, -3, 28, turnZ: 24); Gift(s, new(30, 30, 24), GOLD, GREEN_PAPER); s.At(); }),
    ];

    /// <summary>Looks towards -y, as all animals do.</summary>
    static void Fish(Sculptor s)
    {
        s.Paint(SCALES);
        s.Loft(8, new(new(0, -62, 0), 0, 0), new(new(0, -46, 0), 9, 8), new(new(0, -14, 0), 15, 14), new(new(0, 26, 0), 9, 9), new(new(0, 56, 0), 3, 4));
        s.Sheet(new(0, 50, 0), new(0, 92, -20), new(0, 78, 0), new(0, 92, 22)).Sheet(new(0, -22, 12), new(0, 22, 8), new(0, 18, 24), new(0, -4, 26));
        foreach (int side in (int[])[-1, 1])
            s.Sheet(new(side * 11, -24, -4), new(side * 11, -6, -4), new(side * 30, 8, -8), new(side * 26, -6, -8));
    }

    static void ChristmasTree(Sculptor s)
    {
        Conifer(s, 250, 92);
        // Balls and candles on a line that winds upwards.
        const int COUNT = 26;
        for (int i = 0; i < COUNT; i++)
        {
            // The half step keeps share between 0.02 and 0.98, so nothing sits at the very foot or
            // tip. The distance shrinks from 94 to 10 while the height climbs from 48 to 224.
            float share = (i + 0.5f) / COUNT, angle = i * 2.4f, away = 88 * (1 - share) + 8;
            var place = new Vector3(MathF.Cos(angle) * away, MathF.Sin(angle) * away, 44 + share * 184);
            s.Paint(i % 3 == 0 ? GOLD : i % 3 == 1 ? RED_PAPER : GLOW);
            if (i % 3 == 2)
                s.Plate(place + new Vector3(-13, 0, -13), place + new Vector3(13, 0, -13), place + new Vector3(13, 0, 13), place + new Vector3(-13, 0, 13));
            else
                s.Ball(place, new(7), 7, 5);
        }
    }

    static void Star(Sculptor s)
    {
        const int POINTS = 5;
        s.Paint(GOLD);
        // Even corners are the points at 42, odd ones the notches at 18. Corner 10 falls on corner
        // 0 again, which closes the ring.
        Vector3 Rim(int i) => new Vector3(MathF.Sin(i * MathF.PI / POINTS), 0, MathF.Cos(i * MathF.PI / POINTS)) * (i % 2 == 0 ? 42 : 18);
        foreach (int side in (int[])[-1, 1])
        {
            // Plate gets this point as first and last corner, so each plate becomes a triangle
            // that rises from the rim to 12 in the middle.
            var middle = new Vector3(0, side * 12, 0);
            for (int i = 0; i < POINTS * 2; i++)
                s.Plate(middle, Rim(side < 0 ? i : i + 1), Rim(side < 0 ? i + 1 : i), middle);
        }
        s.Paint(GLOW).Plate(new(-60, -14, -60), new(60, -14, -60), new(60, -14, 60), new(-60, -14, 60));
    }

    static void Gift(Sculptor s, Vector3 size, string paper, string ribbon)
    {
        s.Cover(paper, 80).Box(new(0, 0, size.Z / 2), size);
        // Each band is 2 larger than the parcel and so stands out by 1 at its faces; flush faces
        // would flicker through each other.
        s.Cover(ribbon, 80).Box(new(0, 0, size.Z / 2), new(size.X * 0.16f, size.Y + 2, size.Z + 2)).Box(new(0, 0, size.Z / 2), new(size.X + 2, size.Y * 0.16f, size.Z + 2));
        foreach (int side in (int[])[-1, 1])
            s.Loft(6, new(new(0, 0, size.Z), 2, 2), new(new(side * 11, 0, size.Z + 12), 7, 5), new(new(side * 16, 0, size.Z + 4), 3, 3));
    }
}
