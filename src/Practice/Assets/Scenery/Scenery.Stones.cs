/*
 * Builds boulders, a statue, a tomb, pieces of town wall, bridges, a fountain and a well. Boulder,
 * Tower and Flag leave the Sculptor's place alone, so Gateway and the recipes with two boulders
 * can shift it beforehand, and they clear it with At() afterwards. Basin and well shaft are hollow
 * because the rings of a single loft go up outside, step inwards and come down inside.
 */
using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Stones() =>
    [
        Shape("Stone01", s => Boulder(s, new(62, 46, 34), 1)),
        Shape("Stone02", s => { Boulder(s, new(34, 28, 22), 2); s.At(44, 16); Boulder(s, new(20, 17, 13), 7); s.At(); }),
        Shape("Stone03", s => { Boulder(s, new(52, 40, 44), 3); s.At(60, 30); Boulder(s, new(30, 26, 18), 4); s.At(); }),
        Shape("Stone04", s => Boulder(s, new(130, 96, 96), 5)),
        Shape("Stone05", s => { Boulder(s, new(86, 70, 170), 6); s.At(70, -40); Boulder(s, new(60, 50, 70), 8); s.At(); }),
        Shape("StoneStatue01", Statue),
        Shape("Tomb01", s => s.Cover(ROCK, 90).Box(new(0, 0, 45), new(60, 16, 90)).Box(new(0, 0, 6), new(84, 40, 12))),
        Shape("StoneWall01", s => TownWall(s, 200, 220)),
        Shape("StoneWall02", s => Tower(s, 90, 320)),
        Shape("StoneWall03", Gateway),
        Shape("StoneWall04", s => TownWall(s, 100, 220)),
        Shape("StoneWall05", s => s.Cover(WALL, 160).Box(new(0, 0, 30), new(200, 36, 60))),
        Shape("StoneWall06", s => s.Cover(WALL, 160).Box(new(0, 0, 40), new(44, 44, 80)).Cover(ROCK, 80).Box(new(0, 0, 86), new(56, 56, 12))),
        Shape("Bridge01", s => Bridge(s, 400, 88)),
        Shape("Bridge02", s => Bridge(s, 800, 126)),
        Shape("Waterspout01", Fountain),
        Shape("Well01", Well),
    ];

    /// <summary>
    /// The centre lies at 0.4 of size.Z, so a boulder with 96 there stands from about -58 to 134
    /// before roughness. The bumps are measured by size.X alone.
    /// </summary>
    static void Boulder(Sculptor s, Vector3 size, int seed) =>
        s.Rough(size.X * 0.34f, size.X * 0.55f, seed).Paint(ROCK, new(0, 0, 2, 1)).Ball(new(0, 0, size.Z * 0.4f), size, 8, 5).Rough(0);

    /// <summary>Runs along x, with battlements.</summary>
    static void TownWall(Sculptor s, float length, float height)
    {
        // The box runs from -40 to height, so its lowest 40 are in the ground and the coping sits
        // exactly on top.
        s.Cover(WALL, 200).Box(new(0, 0, height / 2 - 20), new(length, 56, height + 40));
        s.Cover(ROCK, 140).Box(new(0, 0, height + 8), new(length, 70, 16));
        // Merlons stand 50 apart, starting 25 from the end: a wall of 200 has them at -75, -25, 25
        // and 75. Walls of 100 and 200 set end to end therefore keep the spacing across the joint.
        for (float x = -length / 2 + 25; x < length / 2; x += 50)
            s.Cover(WALL, 200).Box(new(x, -26, height + 34), new(28, 18, 36));
    }

    static void Tower(Sculptor s, float radius, float height)
    {
        s.Cover(WALL, 200).Loft(14, new(new(0, 0, -40), radius * 1.1f, radius * 1.1f), new(new(0, 0, 60), radius, radius), new(new(0, 0, height), radius, radius));
        s.Cover(ROCK, 140).Loft(14, new(new(0, 0, height - 10), radius, radius), new(new(0, 0, height + 10), radius * 1.22f, radius * 1.22f), new(new(0, 0, height + 44), radius * 1.22f, radius * 1.22f));
        s.Cover(ROOF, 180).Loft(14, new(new(0, 0, height + 44), radius * 1.35f, radius * 1.35f), new(new(0, 0, height + 130), radius * 0.6f, radius * 0.6f), new(new(0, 0, height + 210), 0, 0));
        // The roof ends in a point at height + 210, so the pole starts 10 inside it and leaves no
        // gap.
        Flag(s, new(0, 0, height + 200));
    }

    /// <summary>Two towers with an arch between them, wide enough for a road.</summary>
    static void Gateway(Sculptor s)
    {
        foreach (float side in new[] { -1f, 1 })
        {
            s.At(side * 250);
            Tower(s, 80, 330);
        }
        // The towers' inner faces are at 250 - 80 = 170 and the arch reaches 180 to each side, so
        // it is 10 deep in both. Without At() it would stand at the second tower.
        s.At().Cover(WALL, 200).Box(new(0, 0, 285), new(360, 80, 70)).Cover(ROCK, 140).Box(new(0, 0, 325), new(360, 96, 16));
        s.Cover(TIMBER, 100).Box(new(0, -6, 244), new(350, 60, 16));
    }

    static void Flag(Sculptor s, Vector3 foot)
    {
        s.Cover(TIMBER, 60).Loft(5, new(foot, 3, 3), new(foot + new Vector3(0, 0, 90), 2, 2));
        s.Paint(CLOTH).Sheet(foot + new Vector3(2, 0, 46), foot + new Vector3(70, 6, 52), foot + new Vector3(70, 6, 78), foot + new Vector3(2, 0, 88));
    }

    /// <summary>A knight on a base that carries the letter by which one sees whether models are mirrored.</summary>
    static void Statue(Sculptor s)
    {
        s.Cover(WALL, 160).Box(new(0, 0, 20), new(150, 150, 60)).Cover(ROCK, 140).Box(new(0, 0, 80), new(104, 104, 90)).Box(new(0, 0, 130), new(120, 120, 14));
        // The block behind ends at y = -52, so the sign stands 1 in front of it and is not lost in
        // the stone.
        s.Paint(SIGN).Plate(new(-44, -53, 62), new(44, -53, 62), new(44, -53, 104), new(-44, -53, 104));
        s.Cover(ROCK, 120);
        foreach (float side in new[] { -1f, 1 })
        {
            s.Loft(8, new(new(side * 16, 0, 136), 15, 20), new(new(side * 14, 0, 190), 14, 15), new(new(side * 10, 0, 230), 16, 17));
            s.Loft(8, new(new(side * 36, 0, 310), 12, 13), new(new(side * 40, -8, 270), 10, 10), new(new(side * 12, -34, 250), 8, 8));
        }
        s.Loft(10, new(new(0, 0, 222), 26, 18), new(new(0, 0, 262), 30, 20), new(new(0, 0, 318), 40, 20), new(new(0, 0, 330), 12, 12));
        s.Ball(new(0, 0, 350), new(19, 21, 25)).Loft(8, new(new(0, 0, 360), 24, 24), new(new(0, 0, 380), 0, 0));
        // The blade's lower end is at 136, just inside the base, whose top is at 137, so the sword
        // rests on it.
        s.Box(new(0, -36, 196), new(10, 4, 120)).Box(new(0, -36, 262), new(44, 6, 8)).Loft(6, new(new(0, -36, 262), 5, 5), new(new(0, -36, 290), 5, 5));
    }

    /// <summary>Lies along y.</summary>
    static void Bridge(Sculptor s, float length, float half)
    {
        s.Cover(BOARDS, 130).Box(default, new(half * 2, length, 14));
        s.Cover(TIMBER, 100);
        foreach (float side in new[] { -half, half })
        {
            s.Box(new(side, 0, 2), new(12, length, 20)).Box(new(side, 0, 62), new(9, length - 40, 9)).Box(new(side, 0, 38), new(5, length - 40, 6));
            // Posts start 20 from the end and follow every 90: a length of 400 gets them at -180,
            // -90, 0, 90 and 180.
            for (float y = 20 - length / 2; y < length / 2; y += 90)
                s.Box(new(side, y, 14), new(12, 12, 110), 0.85f);
        }
        // The game lets two fires burn on one side, and the wind blows them along the railing.
        foreach (float y in new[] { -236f, 164 })
        {
            s.Cover(WALL, 120).Box(new(96, y, -64), new(50, 50, 136)).Cover(ROCK, 80).Box(new(96, y, 8), new(60, 60, 14));
            FireBowl(s, new(94, y, 32), 24, 16);
        }
    }

    /// <summary>The effects take its water from the second and the fifth bone.</summary>
    static void Fountain(Sculptor s)
    {
        // With the base as the first bone, chorro is the second and agua the fifth. The two
        // between them keep that count, so none may be dropped or moved.
        var skeleton = s.Model.Skeleton;
        skeleton.Add("chorro", "base", new(0, 0, 210));
        skeleton.Add("cuenco", "base", new(0, 0, 130));
        skeleton.Add("pila", "base", new(0, 0, 30));
        skeleton.Add("agua", "base", new(0, 0, 40));
        s.Cover(ROCK, 140);
        s.Loft(16, new(new(0, 0, -10), 150, 150), new(new(0, 0, 50), 150, 150), new(new(0, 0, 50), 128, 128), new(new(0, 0, 20), 126, 126));
        s.Loft(10, new(new(0, 0, 0), 34, 34), new(new(0, 0, 60), 20, 20), new(new(0, 0, 120), 24, 24), new(new(0, 0, 150), 70, 70), new(new(0, 0, 150), 60, 60), new(new(0, 0, 138), 20, 20), new(new(0, 0, 200), 10, 10), new(new(0, 0, 214), 0, 0));
        // Both surfaces end in stone: the lower at 127, where the basin's inner wall is at that
        // height, the upper at 62, within the thickness of the bowl. A last ring of radius 0
        // closes each.
        s.Paint(WATER).Loft(16, new(new(0, 0, 36), 127, 127), new(new(0, 0, 36.5f), 0, 0)).Loft(10, new(new(0, 0, 146), 62, 62), new(new(0, 0, 146.5f), 0, 0));
        s.Paint(WALL).Loft(6, new(new(0, 0, 212), 8, 8), new(new(0, 0, 224), 0, 0));
        s.Paint(SPRAY).Loft(8, new(new(0, 0, 40), 84, 84), new(new(0, 0, 150), 64, 64), new(new(0, 0, 222), 4, 4));
    }

    static void Well(Sculptor s)
    {
        s.Cover(WALL, 140).Loft(12, new(new(0, 0, -10), 62, 62), new(new(0, 0, 66), 60, 60), new(new(0, 0, 66), 44, 44), new(new(0, 0, 10), 44, 44));
        // The water is 1 wider than the shaft's 44, so its edge is hidden in the wall.
        s.Paint(WATER).Loft(12, new(new(0, 0, 30), 45, 45), new(new(0, 0, 30.5f), 0, 0));
        // The posts stand at 56 to each side, between the wall's inner 44 and outer 60, and start
        // at 50, below its top of 66, so they are set into the stone.
        s.Cover(TIMBER, 80).Box(new(-56, 0, 110), new(10, 10, 120)).Box(new(56, 0, 110), new(10, 10, 120)).Box(new(0, 0, 140), new(112, 7, 7));
        Gable(s, ROOF, new(0, 0, 166), 150, 110, 46, 8);
        // The rings turn inwards at 104 and go down again to 88, which leaves the bucket hollow.
        s.Cover(BOARDS, 60).Loft(8, new(new(0, 0, 84), 11, 11), new(new(0, 0, 104), 14, 14), new(new(0, 0, 104), 12, 12), new(new(0, 0, 88), 10, 10));
    }
}
