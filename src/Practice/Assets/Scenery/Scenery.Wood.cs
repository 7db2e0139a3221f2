/*
 * Builds the models of the old wood and paints four of the pictures they wear. Wood pairs each
 * model's name with the method that shapes it; the pairs go into the shapes dictionary, from which
 * Build picks one by name and runs it on a fresh Sculptor. The Sculptor keeps its texture, bone,
 * roughness and position until they are set again, so the order of calls within a shape matters.
 * WoodTextures runs apart from this, when Make writes the pictures that all maps share.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What only the old wood has.</summary>
static partial class Scenery
{
    /// <summary>
    /// Shapes name their meshes by these and WoodTextures writes files by them, so both must go on
    /// using the same constants.
    /// </summary>
    const string FALL = "cascada_RS.jpg", BLOSSOM = "farolillo_R.jpg", EMBER = "farolillo-rojo_R.jpg", RUNE = "runa_R.jpg";

    /// <summary>
    /// The names become dictionary keys beside those of the other groups: one used twice would
    /// throw when Scenery is first used.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Wood() =>
    [
        Shape("GreatTree01", GreatTree),
        Shape("Blossom01", s => LanternTree(s, PINE, BLOSSOM)),
        Shape("Blossom02", s => LanternTree(s, CHERRY, EMBER)),
        Shape("Waterfall01", Waterfall),
        Shape("Menhir01", s => Menhir(s, 250, 1)),
        Shape("Menhir02", s => Menhir(s, 180, 2)),
        Shape("Crystal01", Crystal),
        Shape("Log01", FallenTrunk),
        Shape("Fern01", s => { Tuft(s, GRASS, 110, 70); s.At(30, 20, turnZ: 40, scale: 0.8f); Tuft(s, GRASS, 90, 90); }),
    ];

    /// <summary>As old as the wood; one can walk under its roots.</summary>
    static void GreatTree(Sculptor s)
    {
        s.Rough(26, 420, 5).Cover(BARK, 320);
        s.Loft(14, new(new(0, 0, -60), 250, 250), new(new(0, 0, 80), 196, 196), new(new(0, 0, 260), 156, 156), new(new(34, 10, 620), 128, 128), new(new(10, 30, 980), 84, 84));
        for (int i = 0; i < 7; i++)
        {
            // Seven steps of 0.9 radians make 6.3, just over a full turn, so the roots stand
            // evenly around the trunk.
            float angle = i * 0.9f;
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
            // Each root starts inside the trunk at height 300 and ends 40 below the ground, 560
            // out, which leaves the arch to walk under.
            s.Loft(7, new(way * 90 + new Vector3(0, 0, 300), 70, 70), new(way * 270 + new Vector3(0, 0, 190), 52, 52), new(way * 430 + new Vector3(0, 0, 60), 36, 36), new(way * 560 - new Vector3(0, 0, 40), 18, 18));
        }
        for (int i = 0; i < 6; i++)
        {
            // Boughs leave the trunk at 640, 730 or 820, all below its top at 980, a sixth of a
            // turn apart.
            float angle = i * 1.047f + 0.4f, from = 640 + i % 3 * 90;
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), end = way * (330 + i % 2 * 90) + new Vector3(0, 0, from + 260);
            s.Rough(20, 160, i).Cover(BARK, 200).Loft(7, new(new(20, 10, from), 66, 66), new(way * 190 + new Vector3(0, 0, from + 110), 46, 46), new(end, 24, 24));
            Crown(s, OAK, end + new Vector3(0, 0, 50), 230 + i % 3 * 24, i);
        }
        Crown(s, OAK, new(0, 20, 1180), 290, 9);
        s.Rough(0);
    }

    /// <summary>Small trees on which lights grow. The game knows the bones where they hang.</summary>
    static void LanternTree(Sculptor s, string leaves, string light)
    {
        const int BONES = 18;
        var places = new Dictionary<int, Vector3> { [6] = new(90, -40, 230), [7] = new(-80, -70, 250), [8] = new(20, 96, 260), [12] = new(-96, 50, 200), [13] = new(60, 60, 330), [17] = new(-20, -100, 190) };
        // Bones without an entry in places get a joint at zero; they are there so that the numbers
        // run on to 17.
        for (int bone = 1; bone < BONES; bone++)
            s.Model.Skeleton.Add($"flor {bone}", "base", places.GetValueOrDefault(bone));
        Trunk(s, BARK, 260, 20, 7);
        Crown(s, leaves, new(0, 0, 300), 96, 2);
        Crown(s, leaves, new(60, 30, 250), 62, 3);
        Crown(s, leaves, new(-56, -20, 240), 66, 4);
        s.Rough(0);
        foreach (var (bone, place) in places)
        {
            // Places count from the model's middle, not from the bone, so the joint's place is
            // added here too. The thread ends 14 above it, inside the light, which reaches 17 up.
            s.On($"flor {bone}").Cover(BARK, 60).Loft(4, new(place + new Vector3(0, 0, 60), 1.5f, 1.5f), new(place + new Vector3(0, 0, 14), 1.5f, 1.5f));
            s.Paint(light).Ball(place, new(13, 13, 17), 7, 4);
        }
        s.On("base");
    }

    /// <summary>Falls along -y from a ledge; its foot lies at the origin.</summary>
    static void Waterfall(Sculptor s)
    {
        const float HIGH = 430, WIDE = 190;
        s.Paint(FALL, new(0, 0, 2, 1.6f));
        // The second sheet hangs 40 further out and is 0.6 as wide: 114 to each side instead of
        // 190.
        foreach (var (out_, wide) in new[] { (0f, 1f), (40, 0.6f) })
        {
            float half = WIDE * wide;
            Vector3 Edge(float side, float ahead, float z) => new(side * half, -ahead - out_, z);
            // It leaves the ledge, bends and falls.
            (float Ahead, float Z)[] bend = [(-130, HIGH + 6), (-20, HIGH), (26, HIGH - 50), (50, HIGH - 170), (62, 0)];
            // Each piece shows half a picture, and its lower edge has the height in the picture at
            // which the next begins: 2 to 2.5, then 1.5 to 2. Changing one step alone would break
            // the streaks at the bends.
            for (int i = 0; i + 1 < bend.Length; i++)
                s.Paint(FALL, new(0, 2 - i * 0.5f, 2, 2.5f - i * 0.5f)).Plate(Edge(-1, bend[i + 1].Ahead, bend[i + 1].Z), Edge(1, bend[i + 1].Ahead, bend[i + 1].Z), Edge(1, bend[i].Ahead, bend[i].Z), Edge(-1, bend[i].Ahead, bend[i].Z));
        }
        s.Rough(30, 90, 3).Paint(ROCK, new(0, 0, 2, 1));
        foreach (int side in (int[])[-1, 1])
        {
            // The flank's inner side comes to 250 - 100 = 150, within the water's 190, so rock
            // covers the edge of the fall.
            s.Ball(new(side * 250, 20, 150), new(100, 110, 260), 9, 6).Ball(new(side * 220, 30, HIGH - 20), new(80, 90, 60), 8, 5);
            s.Ball(new(side * 160, -120, 4), new(54, 44, 34), 8, 4);
        }
        s.Rough(0);
    }

    static void Menhir(Sculptor s, float height, int seed)
    {
        // The foot goes 30 into the ground, and the upper rings follow the height while their
        // widths stay the same.
        s.Rough(16, 70, seed).Cover(ROCK, 180).Loft(8, new(new(0, 0, -30), 58, 40), new(new(0, 0, height * 0.4f), 54, 36), new(new(6, 0, height * 0.86f), 40, 27), new(new(8, 0, height), 20, 14)).Rough(0);
        // The rune keeps its size of 60 on stones of any height. It faces -y and leans back from
        // -46 to -40 as the stone narrows.
        s.Paint(RUNE).Plate(new(-30, -46, height * 0.34f), new(30, -46, height * 0.34f), new(30, -40, height * 0.34f + 60), new(-30, -40, height * 0.34f + 60));
    }

    /// <summary>The game lets a star turn on its fifth bone.</summary>
    static void Crystal(Sculptor s)
    {
        // The base is bone 0, so "luz 4" is the fifth. Its joint lies at 190, within the star's 96
        // to 260; the three before it only fill the numbers.
        for (int bone = 1; bone <= 4; bone++)
            s.Model.Skeleton.Add($"luz {bone}", "base", new(0, 0, bone == 4 ? 190 : 0));
        s.Rough(8, 40, 2).Cover(ROCK, 140).Loft(10, new(new(0, 0, -20), 130, 130), new(new(0, 0, 26), 110, 110), new(new(0, 0, 34), 96, 96)).Loft(8, new(new(0, 0, 20), 54, 54), new(new(0, 0, 96), 38, 38)).Rough(0);
        // The last ring has no width, so the star ends in a point without a cap.
        s.Paint(WATER).Loft(6, new(new(0, 0, 96), 10, 10), new(new(0, 0, 170), 28, 28), new(new(0, 0, 260), 0, 0));
        s.Paint(RUNE).Plate(new(-70, -70, 40), new(70, -70, 40), new(70, 70, 40), new(-70, 70, 40));
    }

    static void FallenTrunk(Sculptor s)
    {
        // For a loft along x, a ring's width runs along y and its depth along z. The thick end
        // thus reaches 34 - 42 = -8, a little into the ground.
        s.Rough(8, 60, 3).Cover(BARK, 140).Loft(9, new(new(-190, 0, 34), 46, 42), new(new(0, 12, 32), 40, 38), new(new(180, -6, 26), 32, 30)).Rough(0);
        foreach (var (x, scale) in new[] { (-110f, 0.9f), (20, 0.7f), (90, 0.8f) })
        {
            s.At(x, -14, 62, scale: scale);
            Mushrooms(s);
        }
        // Stand also undoes the last At; otherwise the grass would take the mushrooms' place and
        // scale.
        s.Stand(-20, 60);
        Tuft(s, GRASS, 60, 55);
        s.Stand();
    }

    static void WoodTextures(AssetFolder assets, int seed)
    {
        assets.Write("Object1/" + FALL, Streaks(new(0.22f, 0.34f, 0.4f), seed).Jpeg());
        // The sine makes the light brightest halfway up and half as bright at both ends.
        assets.Paint("Object1/" + BLOSSOM, Picture.Paint(32, 32, (_, v) => new(new Vector3(0.5f, 0.66f, 0.9f) * (0.5f + 0.5f * MathF.Sin(v * MathF.PI)), 1)));
        assets.Paint("Object1/" + EMBER, Picture.Paint(32, 32, (_, v) => new(new Vector3(0.9f, 0.36f, 0.3f) * (0.5f + 0.5f * MathF.Sin(v * MathF.PI)), 1)));
        assets.Paint("Object1/" + RUNE, Rune());
    }

    /// <summary>Falling water: long streaks that repeat from top to bottom.</summary>
    static Picture Streaks(Vector3 colour, int seed) => Picture.Paint(128, 256, (u, v) =>
    {
        // Across, the noise is sampled four times as densely as down, which draws it out into
        // streaks; a little smooth noise makes them waver.
        float streak = Noise.Clouds(u * 2, v * 0.5f + 0.06f * Noise.Smooth(u, v, 4, seed), 8, seed, 4), foam = Noise.Clouds(u * 2, v, 12, seed + 2, 3);
        // Only foam above 0.55 adds light: 0.75 gives 0.2 * 1.2 = 0.24, while 0.5 gives nothing.
        return new(colour * (MathF.Pow(streak, 2) * 0.9f + MathF.Max(foam - 0.55f, 0) * 1.2f), 1);
    });

    static Picture Rune() => Picture.Draw(64, 64, canvas =>
    {
        canvas.Clear(SKColors.Black);
        canvas.Line(new(70, 150, 170), 5, new(32, 8), new(32, 56));
        canvas.Line(new(70, 150, 170), 5, new(14, 20), new(32, 34), new(50, 20));
        canvas.Line(new(70, 150, 170), 4, new(18, 46), new(46, 46));
    });
}
