/*
 * Builds the scenery of the sky lands: marble columns, a temple, a ring of stones, a ship,
 * floating rocks and a banner. Heights pairs names with actions, and the drawing happens when an
 * action gets its Sculptor. The sculptor keeps paint, roughness and placement from one call to the
 * next, so builders that roughen or move their parts go back with Rough(0) or At(). SkyTextures
 * makes the pictures for MARBLE, SAIL and SKY_ROCK.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What those left who once lived above the clouds.</summary>
static partial class Scenery
{
    public const string SKY_ROCK = "isla-roca.jpg", PLANKS = BOARDS, POSTS = TIMBER;

    const string MARBLE = "marmol.jpg", SAIL = "vela.jpg";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Heights() =>
    [
        Shape("SkyColumn01", s => MarbleColumn(s, 330)),
        Shape("SkyColumn02", s => MarbleColumn(s, 120, isBroken: true)),
        Shape("SkyTemple01", Rotunda),
        Shape("SkyRing01", StandingRing),
        Shape("SkyShip01", SkyShip),
        Shape("SkyShard01", s => Shard(s, 90, 1)),
        Shape("SkyShard02", s => Shard(s, 50, 2)),
        Shape("SkyBanner01", Banner),
    ];

    /// <summary>
    /// The two rocks are multiplied point by point by a factor. For marble, noise of 0.5 gives 0.92
    /// + 0.08 = 1 and leaves the colour alone. For sky rock, halfway down at v = 0.5, the power
    /// gives 0.57, so red keeps about 0.50 and blue 0.60.
    /// </summary>
    static void SkyTextures(Action<string, Picture> save, Action<string, Picture> both, int seed)
    {
        both(MARBLE, Surfaces.Rock(new(214, 212, 222), seed + 6).Times((u, v) => new(new Vector3(0.92f + 0.16f * Noise.Clouds(u, v, 3, seed)), 1)));
        both(SAIL, Stripes(new(226, 214, 190), new(96, 120, 160)));
        // It grows dark and blue towards the depth.
        save(SKY_ROCK, Surfaces.Rock(new(150, 138, 140), seed + 7).Times((_, v) => new(Vector3.Lerp(Vector3.One, new(0.12f, 0.18f, 0.3f), MathF.Pow(v, 0.8f)), 1)));
    }

    /// <summary>
    /// Neighbouring parts overlap a little so that no gap opens: the shaft starts at 30, inside a
    /// foot that ends at 34. A whole column ends at high + 36, since its last slab is 16 thick
    /// around high + 28; Rotunda relies on that.
    /// </summary>
    static void MarbleColumn(Sculptor s, float high, bool isBroken = false)
    {
        s.Cover(MARBLE, 160).Box(new(0, 0, 2), new(92, 92, 36)).Loft(10, new(new(0, 0, 18), 36, 36), new(new(0, 0, 34), 28, 28));
        if (isBroken)
        {
            s.Rough(14, 30, 3).Loft(10, new(new(0, 0, 30), 28, 28), new(new(0, 0, high * 0.7f), 27, 27), new(new(4, 0, high), 20, 18)).Rough(0);
            // The fallen piece lies at height 24 with a radius of 27, so it sinks 3 into the
            // ground. The closing At() also drops any placement the caller had set.
            s.At(90, 40, 24, turnZ: 30, turnY: 90).Loft(10, new(default, 27, 27), new(new(0, 0, 170), 26, 26)).At();
            return;
        }
        s.Loft(10, new(new(0, 0, 30), 28, 28), new(new(0, 0, high), 24, 24)).Loft(10, new(new(0, 0, high - 6), 25, 25), new(new(0, 0, high + 20), 42, 42)).Box(new(0, 0, high + 28), new(90, 90, 16));
    }

    /// <summary>Eight columns under a dome of bronze, on three steps.</summary>
    static void Rotunda(Sculptor s)
    {
        const int COLUMNS = 8;
        const float RADIUS = 270, HIGH = 360;
        for (int i = 0; i < 3; i++)
            s.Cover(MARBLE, 260).Loft(24, new(new(0, 0, -30), 380 - i * 34, 380 - i * 34), new(new(0, 0, 12 + i * 14), 380 - i * 34, 380 - i * 34));
        for (int i = 0; i < COLUMNS; i++)
        {
            // The half step puts the first column at 22.5 degrees, so the x and y axes run through
            // gaps and leave ways in.
            float angle = (i + 0.5f) * MathF.Tau / COLUMNS;
            s.At(MathF.Cos(angle) * RADIUS, MathF.Sin(angle) * RADIUS, 36);
            // Standing at 36, a column of 316 ends at 36 + 316 + 36 = 388, which is 2 inside the
            // ring that starts at HIGH + 26 = 386.
            MarbleColumn(s, HIGH - 44);
        }
        s.At().Cover(MARBLE, 260).Loft(24, new(new(0, 0, HIGH + 26), 318, 318), new(new(0, 0, HIGH + 74), 326, 326));
        s.Cover(ROOF, 240).Loft(24, new(new(0, 0, HIGH + 72), 300, 300), new(new(0, 0, HIGH + 170), 262, 262), new(new(0, 0, HIGH + 250), 160, 160), new(new(0, 0, HIGH + 284), 40, 40), new(new(0, 0, HIGH + 340), 0, 0));
        s.Cover(MARBLE, 160).Loft(8, new(new(0, 0, 30), 60, 60), new(new(0, 0, 110), 44, 44), new(new(0, 0, 116), 64, 64)).Paint(WATER).Loft(5, new(new(0, 0, 130), 0, 0), new(new(0, 0, 180), 26, 26), new(new(0, 0, 250), 0, 0));
    }

    /// <summary>A ring of stones that stand in the air; one walks through it along y.</summary>
    static void StandingRing(Sculptor s)
    {
        const int STONES = 16;
        const float RADIUS = 260;
        for (int i = 0; i < STONES; i++)
        {
            // Stones 0, 4, 8 and 12 stand 30 further out, so the ring looks uneven.
            float angle = (i + 0.5f) * MathF.Tau / STONES, apart = i % 4 == 0 ? 30 : 0;
            // Turning by 90 degrees less the angle keeps the 60 side pointing at the middle: the
            // top of the circle, at 90 degrees, needs no turn.
            s.Cover(MARBLE, 200).At(MathF.Cos(angle) * (RADIUS + apart), 0, 250 + MathF.Sin(angle) * (RADIUS + apart), turnY: 90 - angle * 180 / MathF.PI);
            s.Box(default, new(96, 80 + i % 3 * 10, 60));
        }
        s.At().Cover(MARBLE, 200).Box(new(0, 0, -6), new(420, 200, 40)).Box(new(0, 0, 16), new(330, 150, 14));
    }

    /// <summary>Moored with its side to -x: a hull along y, and a balloon that carries it.</summary>
    static void SkyShip(Sculptor s)
    {
        // Hull gives a cross-section at y. Its middle sinks from 150 at the bow to 74 amidships
        // and rises again, which curves the keel; the balloon uses it with a fixed height.
        Ring Hull(float y, float z, float wide, float deep) => new(new(0, y, z), wide, deep);
        s.Cover(BOARDS, 180).Loft(12, Hull(-430, 150, 4, 10), Hull(-380, 120, 46, 40), Hull(-220, 84, 96, 76), Hull(0, 74, 112, 84), Hull(220, 84, 104, 76), Hull(350, 124, 74, 52), Hull(380, 132, 60, 40));
        s.Cover(BOARDS, 110).Box(new(0, -20, 128), new(196, 560, 12)).Box(new(0, 300, 170), new(150, 150, 80));
        s.Cover(TIMBER, 90).Box(new(0, -470, 170), new(12, 190, 12));
        foreach (int side in (int[])[-1, 1])
        {
            s.Cover(TIMBER, 90).Box(new(side * 100, -20, 158), new(8, 520, 8));
            for (float y = -270; y <= 230; y += 100)
                s.Box(new(side * 100, y, 146), new(8, 8, 30));
            // Three ropes a side, at y = -220, 10 and 240. They end at 470, within the balloon
            // amidships, whose underside there is near 439.
            for (float y = -220; y <= 240; y += 230)
                s.Loft(4, new(new(side * 98, y, 150), 3, 3), new(new(side * 130, y * 1.05f, 470), 3, 3));
            s.Paint(SAIL, new(0, 0, 2, 1)).Sheet(new(side * 100, 60, 110), new(side * 330, 130, 170), new(side * 350, -40, 190), new(side * 100, -110, 120));
        }
        s.Paint(SAIL, new(0, 0, 5, 1)).Loft(14, Hull(-450, 560, 0, 0), Hull(-400, 560, 80, 70), Hull(-240, 560, 168, 140), Hull(0, 560, 196, 162), Hull(240, 560, 168, 140), Hull(400, 560, 80, 70), Hull(450, 560, 0, 0));
        s.Cover(TIMBER, 90).Loft(6, new(new(0, 60, 130), 10, 10), new(new(0, 60, 420), 7, 7));
    }

    /// <summary>A piece of an island that hangs in the air.</summary>
    static void Shard(Sculptor s, float size, int seed)
    {
        // Everything scales with size: at 90 the tip hangs at -189 and the green top ends at 18.
        // The roughness stays on for both lofts.
        s.Rough(size * 0.3f, size * 0.7f, seed).Paint(SKY_ROCK, new(0, 0.2f, 2, 1));
        s.Loft(9, new(new(0, 0, -size * 2.1f), 0, 0), new(new(size * 0.2f, 0, -size * 1.2f), size * 0.42f, size * 0.4f), new(new(0, 0, -size * 0.4f), size * 0.9f, size * 0.8f), new(new(0, 0, 0), size, size * 0.9f));
        s.Paint(OAK + "-copa.jpg").Loft(9, new(new(0, 0, -size * 0.1f), size * 1.05f, size * 0.94f), new(new(0, 0, size * 0.14f), size * 0.7f, size * 0.6f), new(new(0, 0, size * 0.2f), 0, 0)).Rough(0);
    }

    static void Banner(Sculptor s)
    {
        s.Cover(TIMBER, 60).Loft(6, new(new(0, 0, -10), 8, 8), new(new(0, 0, 330), 5, 5)).Box(new(30, 0, 318), new(90, 7, 7));
        s.Paint(SAIL).Sheet(new(6, 0, 120), new(70, 10, 140), new(72, 0, 314), new(4, 0, 314));
    }
}
