/*
 * Builds trees, a rock, a bush, ferns and grass with many leaves. FullPlants lists names with
 * their building actions and turns each into a model through Build. FullTree puts a trunk, roots
 * and boughs together and calls Crown for the leaves, while Blades and FullFern turn flat pictures
 * around one foot. The seeds given in the list make plants of one kind differ. The builders leave
 * placement and roughness cleared for whatever follows.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Plants with more leaves than the usual ones, for machines that can draw them.</summary>
static partial class Scenery
{
    public static IEnumerable<(string Name, Model Model)> FullPlants()
    {
        (string Name, Action<Sculptor> Build)[] all =
        [
            ("Oak1", s => FullTree(s, OAK, BARK, 430, 150, 12, 21)),
            ("Oak2", s => FullTree(s, OAK, BARK, 540, 190, 15, 22)),
            ("Birch1", s => FullTree(s, OAK, BIRCH, 470, 104, 10, 23)),
            ("Rock1", MossyRock),
            ("Bush1", s => { Bush(s, OAK, 24); s.At(14, -40, turnZ: 130, scale: 0.7f); Bush(s, OAK, 25); s.At(); }),
            ("Fern1", FullFern),
            ("Grass1", s => Blades(s, GRASS, 9, 34, 46, 1)),
            ("Grass2", s => Blades(s, GRASS, 7, 26, 62, 2)),
            ("Grass4", s => Blades(s, REEDS, 6, 24, 58, 4)),
            ("TriGrass", s => Blades(s, GRASS, 3, 30, 40, 3)),
        ];
        // Select waits: a plant is built when the caller reaches it, and going through the result
        // twice builds them twice. Keep the models if they are needed again.
        return all.Select(plant => (plant.Name, Build(plant.Build).Model));
    }

    /// <summary>Boughs that fork, and a crown of its own at the end of each.</summary>
    static void FullTree(Sculptor s, string leaves, string bark, float height, float crown, int boughs, int seed)
    {
        // Thickness follows the crown and not the height. For Oak1, with 430 and 150, the trunk
        // measure is 19.5 and the lowest bough leaves at about 181.
        float thick = crown * 0.13f, fork = height * 0.42f;
        s.Rough(thick * 0.4f, height * 0.3f, seed).Cover(bark, 160);
        s.Loft(9, new(new(0, 0, -20), thick * 2.1f, thick * 2.1f), new(new(0, 0, thick * 1.4f), thick * 1.15f, thick * 1.15f), new(new(thick * 0.4f, 0, fork), thick * 0.9f, thick * 0.9f), new(new(0, 0, height * 0.8f), thick * 0.3f, thick * 0.3f)).Rough(0);
        // Four roots that start inside the trunk and end under the ground. The seed turns them, so
        // that neighbouring trees do not match.
        for (int i = 0; i < 4; i++)
        {
            float angle = i * MathF.Tau / 4 + seed;
            s.Loft(5, new(new(0, 0, thick), thick * 0.5f, thick * 0.5f), new(new(MathF.Cos(angle) * thick * 3.2f, MathF.Sin(angle) * thick * 3.2f, -8), thick * 0.16f, thick * 0.16f));
        }
        // Here up goes from 0 to just under 1, and steps of 2.4 radians keep a bough from covering
        // the one below. Halfway up, the reach is 0.95 - 0.175 = 0.775 of the crown.
        for (int i = 0; i < boughs; i++)
        {
            // From the fork up they are shorter and steeper.
            float up = (float)i / boughs, angle = i * 2.4f + seed, reach = crown * (0.95f - 0.7f * up * up);
            // For bough 6 of Oak1 up is 0.5: it leaves the trunk at about 254, reaches 116
            // outwards and ends 75 higher, at about 329.
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), from = new(0, 0, fork + (height * 0.34f) * up), end = way * reach + new Vector3(0, 0, from.Z + crown * (0.25f + 0.5f * up));
            // The middle ring lies 10 below the straight line, which lets the bough sag.
            s.Cover(bark, 160).Loft(5, new(from, thick * 0.42f, thick * 0.42f), new(Vector3.Lerp(from, end, 0.55f) - new Vector3(0, 0, 10), thick * 0.26f, thick * 0.26f), new(end, thick * 0.1f, thick * 0.1f));
            Crown(s, leaves, end, crown * (0.34f + 0.1f * Noise.Random(i, 0, seed)), seed + i);
        }
        // This covers the bare tip of the trunk, which ends at 0.8 of the height. Its seed is the
        // next one after those of the boughs.
        Crown(s, leaves, new(0, 0, height * 0.86f), crown * 0.46f, seed + boughs);
    }

    static void MossyRock(Sculptor s)
    {
        s.Rough(34, 50, 26).Cover(ROCK, 170).Ball(new(0, 0, 34), new(88, 70, 62), 14, 9);
        // The moss gets the same roughness numbers as the stone, and its cap ends at 98, close
        // above the stone's 96.
        s.Rough(34, 50, 26).Paint(OAK + "-copa.jpg", new(0, 0, 2, 1)).Loft(14, new(new(0, 0, 62), 74, 58), new(new(0, 0, 84), 54, 42), new(new(0, 0, 98), 0, 0)).Rough(0);
        s.At(92, -30, 0);
        Boulder(s, new(38, 30, 26), 27);
        s.At();
    }

    static void FullFern(Sculptor s)
    {
        const int FRONDS = 14;
        s.Paint(PALM);
        for (int i = 0; i < FRONDS; i++)
        {
            // The rise takes turns at 0.9, 0.7 and 0.5, which gives three layers of fronds.
            float length = 40 + 18 * Noise.Random(i, 0, 28), rise = 0.9f - 0.4f * (i % 3) / 2, half = length * 0.2f;
            s.At(turnZ: i * 360f / FRONDS + 14 * Noise.Random(i, 1, 28));
            Vector3 middle = new(0, -length * 0.5f, length * rise), end = new(0, -length * 1.1f, length * rise * 0.72f), side = new(half, 0, 0);
            // Two sheets with half of the picture each meet at the middle, where the frond bends.
            // With length 50 and rise 0.7 it climbs to 35 and hangs down to about 25 at its tip.
            s.Paint(PALM, new(0, 0, 1, 0.5f)).Sheet(side * -0.6f, side * 0.6f, middle + side, middle - side).Paint(PALM, new(0, 0.5f, 1, 1)).Sheet(middle - side, middle + side, end + side * 0.5f, end - side * 0.5f);
        }
        s.At();
    }

    /// <summary>Pictures of grass that lean out from one foot.</summary>
    static void Blades(Sculptor s, string picture, int count, float half, float height, int seed)
    {
        s.Paint(picture);
        for (int i = 0; i < count; i++)
        {
            // The first picture stands in the middle, the others 0.4 of their half width outwards,
            // so that they do not all cut through one line.
            float lean = height * (0.15f + 0.4f * Noise.Random(i, 0, seed)), high = height * (0.75f + 0.25f * Noise.Random(i, 1, seed)), away = i == 0 ? 0 : half * 0.4f;
            s.At(turnZ: i * 360f / count + 20 * Noise.Random(i, 2, seed)).Sheet(new(-half, -away, -3), new(half, -away, -3), new(half, -away - lean, high), new(-half, -away - lean, high));
        }
        s.At();
    }
}
