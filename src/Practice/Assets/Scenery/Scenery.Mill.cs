/*
 * Pairs the name of each model in the wood with the recipe that builds it on a Sculptor, and
 * paints the pale stone that several of them wear. Where the game needs bones, a recipe adds them
 * in the order that gives them their numbers. Recipes with a light in SPRAY call Shine at the very
 * end. The Sculptor carries paint, place and roughness from one call to the next, so helpers such
 * as Fern, ElfPillar and Crown also change what holds for their caller.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What grows and stands only in the wood of the mill. The game lets some of it glow, from bones that it knows by their numbers.</summary>
static partial class Scenery
{
    const string ELF_STONE = "piedra-clara.jpg";

    /// <summary>Pale stone on which moss has begun to grow.</summary>
    static void MillTextures(Action<string, Picture> both, int seed) => both(ELF_STONE, Picture.Paint(256, 256, (u, v) =>
    {
        // Moss begins where its cloud passes 0.54 and is full from about 0.68, since 0.14 * 7 is
        // nearly 1. The two clouds have different seeds, so moss does not follow the grain.
        float grain = Noise.Clouds(u, v, 9, seed + 3, 4), moss = Math.Clamp((Noise.Clouds(u, v, 5, seed + 4, 5) - 0.54f) * 7, 0, 1);
        // Even full moss hides only 80 percent of the stone colour. The brightness also scales the
        // fourth component, so W is set back to 1 at the end.
        return (Vector4.Lerp(new(0.58f, 0.6f, 0.58f, 1), new(0.3f, 0.42f, 0.24f, 1), moss * 0.8f) * (0.8f + 0.36f * grain)) with { W = 1 };
    }));

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> MillWood() =>
    [
        Shape("Fern02", Fern),
        Shape("GlowPlant01", GlowPlant),
        Shape("ElfLamp01", ElfLamp),
        Shape("ElfPillar01", s => ElfPillar(s, 250)),
        Shape("ElfPillar02", ElfCrystal),
        Shape("ElfArch01", ElfArch),
        Shape("ElfAltar01", ElfAltar),
        Shape("OldTree01", OldTree),
        Shape("WaterMill01", WaterMill),
    ];

    /// <summary>
    /// Nine fronds stand 40 degrees apart, plus a small random turn. Each is two plates that share
    /// an edge at length * 0.72: the first rises outwards, the second bends down to length * 0.5.
    /// </summary>
    static void Fern(Sculptor s)
    {
        s.Paint(GRASS, new(0.3f, 0, 0.7f, 1));
        for (int i = 0; i < 9; i++)
        {
            float length = 46 + 16 * Noise.Random(i, 0, 9);
            s.At(turnZ: i * 40 + 12 * Noise.Random(i, 1, 9)).Plate(new(-7, -4, 2), new(7, -4, 2), new(13, -length * 0.6f, length * 0.72f), new(-13, -length * 0.6f, length * 0.72f));
            s.Plate(new(-13, -length * 0.6f, length * 0.72f), new(13, -length * 0.6f, length * 0.72f), new(4, -length * 1.15f, length * 0.5f), new(-4, -length * 1.15f, length * 0.5f));
        }
        s.At();
    }

    /// <summary>Three stalks with blossoms of light, on the bones 2, 4 and 6.</summary>
    static void GlowPlant(Sculptor s)
    {
        (float Angle, float Height)[] stalks = [(0.4f, 110), (2.4f, 84), (4.6f, 66)];
        // Each round adds a stalk bone and then its blossom bone. With the base as bone 0 this
        // gives 1 and 2, 3 and 4, 5 and 6, so another bone or a different order would move the
        // lights.
        for (int i = 0; i < stalks.Length; i++)
        {
            var (angle, height) = stalks[i];
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), top = way * 34 + new Vector3(0, 0, height);
            s.Model.Skeleton.Add($"tallo {i}", "base", way * 12);
            s.Model.Skeleton.Add($"flor {i}", $"tallo {i}", top);
            s.Cover(BARK, 120).Loft(5, new(way * 6, 5, 5), new(way * 16 + new Vector3(0, 0, height * 0.6f), 3.4f, 3.4f), new(top, 2, 2));
            s.Paint(SPRAY).Loft(7, new(top + new Vector3(0, 0, 8), 3, 3), new(top - new Vector3(0, 0, 6), 13, 13), new(top - new Vector3(0, 0, 20), 17, 17));
        }
        s.At(scale: 0.7f);
        Fern(s);
        Shine(s, SPRAY, 1);
    }

    /// <summary>A slender post that ends in a leaf of stone, with an orb on bone 1.</summary>
    static void ElfLamp(Sculptor s)
    {
        // The cap begins 18 above this point and the ball has a radius of 17, so the orb hangs
        // just clear of it. Bone and ball share the value and stay together.
        var orb = new Vector3(0, -26, 196);
        s.Model.Skeleton.Add("luz", "base", orb);
        s.Cover(WALL, 120).Loft(8, new(new(0, 0, -10), 22, 22), new(new(0, 0, 14), 16, 16), new(new(0, 0, 20), 9, 9));
        s.Cover(ELF_STONE, 160).Loft(7, new(new(0, 0, 10), 9, 9), new(new(0, 8, 110), 6, 6), new(new(0, 6, 210), 6, 6), new(new(0, -12, 244), 4, 4), new(new(0, -36, 236), 0, 0));
        s.Cover(TIMBER, 60).Loft(7, new(orb + new Vector3(0, 0, 34), 2, 2), new(orb + new Vector3(0, 0, 18), 9, 9));
        s.Paint(SPRAY).Ball(orb, new(17), 9, 6);
        // SPRAY is the fourth picture used here, which is place 3 counted from 0. Shine limits the
        // place to the meshes that exist when it is called, so it has to follow all painting.
        Shine(s, SPRAY, 3);
    }

    /// <summary>
    /// The capital adds 14 to the height. The ivy drifts towards +x as it narrows: at its upper end
    /// it spans -9 to 27 while the shaft's radius is about 24, so there it shows only on that side.
    /// </summary>
    static void ElfPillar(Sculptor s, float height)
    {
        s.Cover(WALL, 160).Loft(8, new(new(0, 0, -20), 50, 50), new(new(0, 0, 18), 46, 46), new(new(0, 0, 26), 32, 32));
        s.Cover(ELF_STONE, 200).Loft(8, new(new(0, 0, 20), 28, 28), new(new(0, 0, height * 0.9f), 23, 23), new(new(0, 0, height), 34, 34), new(new(0, 0, height + 14), 34, 34));
        // Ivy climbs it.
        s.Paint(OAK + ".tga", new(0, 0, 2, 3)).Loft(8, new(new(0, 0, 10), 34, 34), new(new(4, 0, height * 0.5f), 27, 27), new(new(9, 2, height * 0.72f), 18, 18));
    }

    /// <summary>A pillar whose crystal sits on bone 3.</summary>
    static void ElfCrystal(Sculptor s)
    {
        const float HEIGHT = 150;
        // Two bones in the shaft, at heights 50 and 100, come first so that the crystal becomes
        // bone 3.
        for (int i = 1; i <= 2; i++)
            s.Model.Skeleton.Add($"fuste {i}", "base", new(0, 0, HEIGHT * i / 3));
        s.Model.Skeleton.Add("cristal", "fuste 2", new(0, 0, HEIGHT + 60));
        ElfPillar(s, HEIGHT);
        s.Paint(WATER).Loft(5, new(new(0, 0, HEIGHT + 20), 0, 0), new(new(0, 0, HEIGHT + 58), 17, 17), new(new(0, 0, HEIGHT + 108), 0, 0));
    }

    static void ElfArch(Sculptor s)
    {
        const int STONES = 11;
        for (int i = 0; i <= STONES; i++)
        {
            float angle = MathF.PI * i / STONES, wide = 190, high = 250;
            // Eleven steps give twelve stones, one on each foot. The turn goes from 90 degrees
            // through 0 at the crown to -90, which keeps the long side of the stones along the
            // curve.
            s.Cover(ELF_STONE, 180).At(MathF.Cos(angle) * wide, 0, 110 + MathF.Sin(angle) * high, turnY: 90 - angle * 180 / MathF.PI).Box(default, new(74, 62 + i % 2 * 6, 50));
        }
        s.At();
        foreach (float side in new[] { -190f, 190 })
        {
            s.Cover(WALL, 160).Box(new(side, 0, 30), new(110, 96, 100)).Box(new(side, 0, 88), new(90, 76, 30));
            s.Paint(OAK + ".tga", new(0, 0, 2, 3)).Loft(7, new(new(side, 0, 40), 62, 54), new(new(side, 0, 200), 46, 40), new(new(side * 0.86f, 0, 290), 30, 34));
        }
    }

    /// <summary>Its water turns above bone 57, sprays from 58, and five lights stand around it on 61 to 65.</summary>
    static void ElfAltar(Sculptor s)
    {
        const int FIRST_LIGHT = 61, LIGHTS = 5;
        var skeleton = s.Model.Skeleton;
        Vector3 Light(int i) => new(MathF.Cos(i * MathF.Tau / LIGHTS) * 210, MathF.Sin(i * MathF.Tau / LIGHTS) * 210, 150);
        // Bones are numbered in the order of adding, so all numbers from 1 are filled. Leaving one
        // out would shift the lights away from 61 to 65. Light gives both bones and orbs their
        // places, so they coincide.
        for (int bone = 1; bone < FIRST_LIGHT + LIGHTS; bone++)
            skeleton.Add($"piedra {bone}", "base", bone >= FIRST_LIGHT ? Light(bone - FIRST_LIGHT) : new(0, 0, bone == 57 ? 200 : 170));

        s.Cover(WALL, 200).Loft(16, new(new(0, 0, -60), 270, 270), new(new(0, 0, 12), 262, 262), new(new(0, 0, 12), 220, 220), new(new(0, 0, 30), 216, 216), new(new(0, 0, 30), 0, 0));
        s.Cover(ELF_STONE, 160).Loft(12, new(new(0, 0, 20), 70, 70), new(new(0, 0, 60), 36, 36), new(new(0, 0, 110), 30, 30), new(new(0, 0, 150), 96, 96), new(new(0, 0, 162), 96, 96), new(new(0, 0, 152), 84, 84), new(new(0, 0, 140), 0, 0));
        s.Paint(WATER).Loft(12, new(new(0, 0, 154), 86, 86), new(new(0, 0, 154.5f), 0, 0));
        for (int i = 0; i < LIGHTS; i++)
        {
            var top = Light(i);
            s.Cover(ELF_STONE, 160).Loft(6, new(top with { Z = 20 }, 18, 18), new(top with { Z = 120 }, 11, 11), new(top with { Z = 130 }, 18, 18));
            s.Paint(SPRAY).Ball(top, new(13), 8, 5);
        }
        s.Paint(SPRAY).Loft(10, new(new(0, 0, 150), 60, 60), new(new(0, 0, 210), 26, 26), new(new(0, 0, 300), 3, 3));
        // Jet and orbs wear the same picture because Shine moves a mesh by its picture. SPRAY was
        // painted after three others and is brought forward to place 1.
        Shine(s, SPRAY, 1);
    }

    /// <summary>Older than all others: one could live between its roots.</summary>
    static void OldTree(Sculptor s)
    {
        s.Rough(30, 130, 5).Cover(BARK, 240);
        s.Loft(12, new(new(0, 0, -40), 190, 190), new(new(0, 0, 60), 112, 112), new(new(16, 0, 320), 84, 84), new(new(30, 10, 560), 70, 70), new(new(20, 20, 760), 30, 30));
        for (int i = 0; i < 7; i++)
        {
            float angle = i * 0.898f;
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
            s.Loft(6, new(way * 80 + new Vector3(0, 0, 90), 40, 40), new(way * 210 + new Vector3(0, 0, 26), 26, 26), new(way * (320 + 50 * (i % 3)) - new Vector3(0, 0, 30), 8, 8));
        }
        for (int i = 0; i < 6; i++)
        {
            float angle = i * 1.047f + 0.4f, from = 440 + 40 * (i % 3);
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), end = way * 300 + new Vector3(0, 0, from + 170);
            // Crown switches roughness off and changes the paint, so both are set anew for every
            // limb; otherwise the limbs after the first would be smooth and covered in leaves.
            s.Rough(20, 130, 5).Cover(BARK, 240).Loft(6, new(way * 30 + new Vector3(0, 0, from), 34, 34), new(way * 170 + new Vector3(0, 0, from + 90), 22, 22), new(end, 8, 8));
            Crown(s, OAK, end + new Vector3(0, 0, 40), 120 + 20 * (i % 2), i);
            Crown(s, OAK, way * 170 + new Vector3(0, 0, from + 230), 110, i + 7);
        }
        Crown(s, OAK, new(20, 20, 830), 150, 20);
        s.Rough(0);
    }

    /// <summary>A cottage whose wheel stands in the brook to its left.</summary>
    static void WaterMill(Sculptor s)
    {
        const int PADDLES = 12;
        const float RADIUS = 190, AXLE = 130, INNER = -262, OUTER = -350;
        Cottage(s, new(440, 380, 240), STRAW);
        s.Cover(TIMBER, 80).Loft(8, new(new(OUTER - 30, 0, AXLE), 14, 14), new(new(-200, 0, AXLE), 14, 14));
        for (int i = 0; i < PADDLES; i++)
        {
            float angle = i * 360f / PADDLES;
            // The place is the axle and the turn goes about it, so each box is modelled as if it
            // stood straight above. The lowest paddle reaches 222 below the axle, to -92, and so
            // dips into the brook.
            s.At(0, 0, AXLE, turnX: angle).Cover(BOARDS, 100).Box(new((INNER + OUTER) / 2, 0, RADIUS), new(INNER - OUTER, 8, 64));
            s.Cover(TIMBER, 80);
            // A rim piece is about 102 long, the side of a twelve-cornered ring around radius 190.
            // It sits further in, at 168, where 90 would do, so neighbours overlap and the rim
            // closes.
            foreach (float x in new[] { INNER, OUTER })
                s.Box(new(x, 0, RADIUS / 2), new(10, 12, RADIUS)).Box(new(x, 0, RADIUS - 22), new(10, 2 * RADIUS * MathF.Tan(MathF.PI / PADDLES), 16));
        }
        s.At().Cover(WALL, 160).Box(new(OUTER - 40, 0, 40), new(40, 90, 200));
    }

    /// <summary>The game draws one mesh of a model as light, by its place in the file.</summary>
    static void Shine(Sculptor s, string light, int place) => s.Model.MoveMesh(light, Math.Min(place, s.Model.Meshes.Count - 1));
}
