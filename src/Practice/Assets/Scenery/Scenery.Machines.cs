/*
 * Builds the machine halls: walls, rails, columns, gears, the engine, vessels, and the rods
 * between which bolts jump. Machines pairs names with builders, and several entries share one
 * helper with other sizes or paints, as Kettle and Electrode show. Joints marks points on a shape
 * besides its geometry. MachineTextures paints the metals and the glowing pictures that the
 * builders name through the constants, so a texture name has to stay the same in both places.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Machines that nobody understands any more, and the halls around them.</summary>
static partial class Scenery
{
    const string STEEL = "acero.jpg", BRASS = "laton.jpg", GLASS = "vidrio_R.jpg", HOT = "ascua_R.jpg", COLD = "frio_R.jpg";

    /// <summary>What breathes out clouds is made smaller and placed larger, since the game's clouds grow with it.</summary>
    public const float CLOUDS = 3;

    /// <summary>
    /// Dividing by CLOUDS gives a true third, since it is a float. The three scaled kettles shrink
    /// from a radius of 120 to 40 and must be placed three times as large; Font01 is built at full
    /// size. In Spark01 the three default joints only hold places, so that the point at 120 comes
    /// last.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Machines() =>
    [
        Shape("HallWall01", HallWall),
        Shape("Rail01", s => Rail(s, 400)),
        Shape("Rail02", s => Rail(s, 200)),
        Shape("Column01", Column),
        Shape("Gear01", s => Gear(s, 150, 44, 14)),
        Shape("GearStand01", GearStand),
        Shape("Engine01", Engine),
        Shape("Reactor01", Reactor),
        Shape("Tank01", Tank),
        Shape("Vent01", Vent),
        Shape("Stack01", s => Kettle(s.At(scale: 1 / CLOUDS), IRON, null, 190)),
        Shape("Crucible01", s => Kettle(s.At(scale: 1 / CLOUDS), BRASS, HOT, 70)),
        Shape("Cooler01", s => Kettle(s.At(scale: 1 / CLOUDS), STEEL, COLD, 70)),
        Shape("Font01", s => Kettle(s, COPPER, COLD, 34)),
        Shape("Console01", Console),
        // The bolts end where these stand on the map, so all of them hang down from there.
        Shape("Rod01", s => Electrode(s, default, 320)),
        Shape("Core01", s => { Electrode(s, default, 110); s.Cover(BRASS, 80).Loft(10, new(new(0, 0, -110), 80, 80), new(new(0, 0, -60), 62, 62), new(new(0, 0, -56), 40, 40)); }),
        Shape("Contact01", s => { Electrode(s, default, 130); Electrode(s, new(-50, 0, 0), 130); s.Cover(STEEL, 100).Box(new(-25, 0, -116), new(150, 80, 40)); }),
        Shape("Arc01", s => { Electrode(s, default, 240); Electrode(s, new(0, -350, 0), 240); }),
        // Never seen: only its fifth bone counts.
        Shape("Spark01", s => { Joints(s, default, default, default, new(0, 0, 120)); Mark(s); }),
    ];

    /// <summary>Runs along x; it hangs on the edge of the floor.</summary>
    static void HallWall(Sculptor s)
    {
        const float HIGH = 330;
        // The sheet spans 450 around 105, so it reaches from 330 down to -120, below the floor's
        // edge.
        s.Cover(STEEL, 240).Box(new(0, 20, HIGH / 2 - 60), new(400, 50, HIGH + 120)).Cover(BRASS, 120).Box(new(0, 6, HIGH), new(400, 40, 18)).Box(new(0, 0, 26), new(400, 30, 14));
        // These pillars are centred on the ends and stick out 22 beyond them, so they cover the
        // seam where another wall joins.
        s.Cover(STEEL, 200).Box(new(-200, -4, HIGH / 2), new(44, 60, HIGH)).Box(new(200, -4, HIGH / 2), new(44, 60, HIGH));
        s.Cover(COPPER, 100).Loft(8, new(new(-176, -18, 250), 13, 13), new(new(176, -18, 250), 13, 13)).Loft(8, new(new(-176, -16, 216), 9, 9), new(new(176, -16, 216), 9, 9));
        // A window into a furnace.
        s.Cover(BRASS, 90).Loft(12, new(new(0, -4, 130), 62, 62), new(new(0, -14, 130), 58, 58)).Paint(HOT).Plate(new(-44, -16, 86), new(44, -16, 86), new(44, -16, 174), new(-44, -16, 174));
    }

    /// <summary>The edge of a floor above nothing, with a low rail.</summary>
    static void Rail(Sculptor s, float length)
    {
        s.Cover(STEEL, 160).Box(new(0, 12, -54), new(length, 30, 112)).Cover(BRASS, 100).Box(new(0, 0, 50), new(length, 9, 9));
        // Posts start 20 from one end and follow every 90. A length of 400 gives five, from -180
        // to 180; 200 gives two, at -80 and 10, because 100 is no longer below the limit.
        for (float x = -length / 2 + 20; x < length / 2; x += 90)
            s.Box(new(x, 0, 24), new(10, 10, 50));
    }

    static void Column(Sculptor s)
    {
        s.Cover(STEEL, 160).Box(new(0, 0, 10), new(100, 100, 60)).Loft(10, new(new(0, 0, 30), 36, 36), new(new(0, 0, 380), 32, 32));
        foreach (float z in new[] { 44f, 180, 316 })
            s.Cover(BRASS, 80).Loft(10, new(new(0, 0, z), 42, 42), new(new(0, 0, z + 18), 42, 42));
        s.Cover(BRASS, 90).Box(new(0, 0, 396), new(92, 92, 30));
        // The light strip stands at y = -40, clear of a shaft about 35 thick there, and fits
        // between the bands at 44 and 180.
        s.Paint(COLD).Plate(new(-9, -40, 90), new(9, -40, 90), new(9, -40, 160), new(-9, -40, 160));
    }

    /// <summary>Stands on its rim, its axle along y.</summary>
    static void Gear(Sculptor s, float radius, float thick, int teeth, Vector3 middle = default, bool lies = false)
    {
        // Turns an angle, a distance from the middle and a side into a point. Side 1 and -1 are
        // the two faces, half of thick away from the middle. A lying gear has side 1 towards +z, a
        // standing one towards -y; this minus sign keeps the turning sense of the corners, so the
        // same plate order faces outwards in both cases.
        Vector3 On(float angle, float far, float side) => middle + (lies ? new Vector3(MathF.Cos(angle) * far, MathF.Sin(angle) * far, side * thick / 2) : new Vector3(MathF.Cos(angle) * far, -side * thick / 2, MathF.Sin(angle) * far));
        float step = MathF.Tau / teeth;
        for (int i = 0; i < teeth; i++)
        {
            // Each step is half tooth and half gap. With 14 teeth a step is 25.7 degrees, so the
            // tooth fills the first 12.9, from a to b, and the gap runs on to c.
            float a = i * step, b = a + step * 0.5f, c = a + step;
            // The tooth reaches 1.14 times the radius and the gap only the radius: 171 and 150 for
            // Gear01.
            foreach (var (from, to, rim) in new[] { (a, b, radius * 1.14f), (b, c, radius) })
            {
                s.Cover(BRASS, 140).Plate(On(from, radius * 0.68f, 1), On(from, rim, 1), On(to, rim, 1), On(to, radius * 0.68f, 1));
                // The back face takes its corners in the opposite order to the front, since it
                // looks the other way.
                s.Plate(On(to, radius * 0.68f, -1), On(to, rim, -1), On(from, rim, -1), On(from, radius * 0.68f, -1));
                // The first plate closes the outer edge, the second the inside of the rim at 0.68
                // of the radius.
                s.Cover(IRON, 80).Plate(On(from, rim, 1), On(from, rim, -1), On(to, rim, -1), On(to, rim, 1)).Plate(On(to, radius * 0.68f, 1), On(to, radius * 0.68f, -1), On(from, radius * 0.68f, -1), On(from, radius * 0.68f, 1));
            }
            // The flanks of the tooth, at b and at a, fill the step between the two radii. They
            // face away from each other, hence the reversed corners.
            s.Cover(IRON, 80).Plate(On(b, radius, 1), On(b, radius, -1), On(b, radius * 1.14f, -1), On(b, radius * 1.14f, 1)).Plate(On(a, radius * 1.14f, 1), On(a, radius * 1.14f, -1), On(a, radius, -1), On(a, radius, 1));
        }
        // Five spokes run to 0.72 of the radius, a little past the rim's inner edge at 0.68, so
        // they join it.
        for (int i = 0; i < 5; i++)
            s.Cover(BRASS, 100).Loft(4, new(On(i * MathF.Tau / 5, 0, 0), radius * 0.1f, thick * 0.3f), new(On(i * MathF.Tau / 5, radius * 0.72f, 0), radius * 0.07f, thick * 0.3f));
        // Side 1.5 is three quarters of thick: at 44 the hub ends at 33, which is 11 out from the
        // face.
        s.Cover(IRON, 60).Loft(9, new(On(0, 0, -1.5f), radius * 0.2f, radius * 0.2f), new(On(0, 0, 1.5f), radius * 0.2f, radius * 0.2f));
    }

    static void GearStand(Sculptor s)
    {
        Gear(s, 150, 44, 14, new(0, 0, 150));
        Gear(s, 84, 40, 9, new(206, 0, 226));
        // The block behind the large gear starts at y = 32, and the hub reaches 33, so the axle is
        // seated in it.
        s.Cover(STEEL, 160).Box(new(60, 50, 60), new(420, 44, 150)).Box(new(0, 52, 160), new(70, 40, 100)).Box(new(206, 52, 190), new(60, 40, 150)).Box(new(60, 0, 0), new(460, 150, 36));
    }

    /// <summary>It comes out of the depth, and keeps everything else going.</summary>
    static void Engine(Sculptor s)
    {
        s.Cover(STEEL, 260).Loft(14, new(new(0, 0, -1300), 260, 260), new(new(0, 0, -160), 230, 230), new(new(0, 0, -100), 170, 170), new(new(0, 0, 60), 170, 170));
        // The bands start at -1100 and come every 220; the last ends at -180, just before the body
        // narrows at -160.
        for (int i = 0; i < 5; i++)
            s.Cover(BRASS, 140).Loft(14, new(new(0, 0, -1100 + i * 220), 280, 280), new(new(0, 0, -1060 + i * 220), 280, 280));
        // The inner edge of this gear, 0.68 * 300 = 204, clears the body's radius of 170, so its
        // spokes carry it.
        Gear(s, 300, 46, 20, new(0, 0, -30), lies: true);
        Gear(s, 190, 36, 14, new(0, 0, 84), lies: true);
        s.Cover(BRASS, 120).Loft(12, new(new(0, 0, 60), 120, 120), new(new(0, 0, 150), 104, 104), new(new(0, 0, 210), 40, 40)).Loft(8, new(new(0, 0, 200), 22, 22), new(new(0, 0, 330), 12, 12)).Ball(new(0, 0, 346), new(30, 30, 30), 9, 6);
        // The glowing band must stay just outside the brass cone. The cone is about 111.1 thick at
        // 110 and 106.8 at 134, against 112 and 109 here; a smaller band would vanish inside.
        s.Paint(COLD, new(0, 0, 6, 1)).Loft(14, new(new(0, 0, 110), 112, 112), new(new(0, 0, 134), 109, 109));
    }

    static void Reactor(Sculptor s)
    {
        // This joint and the glowing ball below share the point 190 above the origin, so move both
        // together.
        Joints(s, new Vector3(0, 0, 190));
        s.Cover(STEEL, 160).Loft(12, new(new(0, 0, -20), 150, 150), new(new(0, 0, 40), 130, 130), new(new(0, 0, 44), 70, 70), new(new(0, 0, 90), 50, 50));
        for (int i = 0; i < 4; i++)
        {
            // The extra 0.785 turns the four arms by 45 degrees. They bulge out to 126 and then
            // bend in to 30 above the ball.
            float angle = i * MathF.Tau / 4 + 0.785f;
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
            s.Cover(BRASS, 90).Loft(6, new(way * 110 + new Vector3(0, 0, 30), 18, 18), new(way * 126 + new Vector3(0, 0, 170), 14, 14), new(way * 90 + new Vector3(0, 0, 280), 11, 11), new(way * 30 + new Vector3(0, 0, 320), 8, 8));
        }
        s.Paint(COLD).Ball(new(0, 0, 190), new(34, 34, 34), 10, 6);
    }

    /// <summary>Something floats in it.</summary>
    static void Tank(Sculptor s)
    {
        s.Cover(STEEL, 140).Loft(12, new(new(0, 0, -20), 110, 110), new(new(0, 0, 44), 96, 96)).Loft(12, new(new(0, 0, 300), 92, 92), new(new(0, 0, 330), 80, 80), new(new(0, 0, 360), 30, 30));
        for (int i = 0; i < 4; i++)
            s.Cover(BRASS, 60).Box(new(86 * MathF.Cos(i * 1.571f + 0.785f), 86 * MathF.Sin(i * 1.571f + 0.785f), 170), new(12, 12, 270));
        s.Cover(COPPER, 60).Loft(7, new(new(0, 0, 350), 14, 14), new(new(0, 60, 380), 14, 14), new(new(0, 130, 320), 14, 14), new(new(0, 140, 0), 14, 14));
        // The growth is 38 at its widest and so has room inside the glass of 80. Rough(0) comes
        // before the glass, which would otherwise be uneven too.
        s.Rough(12, 40, 3).Paint(JUNGLE + "-copa.jpg").Loft(8, new(new(0, 0, 90), 0, 0), new(new(4, 0, 140), 26, 22), new(new(0, 0, 190), 38, 30), new(new(-4, 0, 240), 20, 20), new(new(0, 0, 262), 0, 0)).Rough(0);
        s.Paint(GLASS, new(0, 0, 2, 1)).Loft(12, new(new(0, 0, 44), 80, 80), new(new(0, 0, 300), 80, 80));
    }

    static void Vent(Sculptor s)
    {
        s.Cover(BRASS, 80).Loft(4, new(new(0, 0, -6), 96, 96), new(new(0, 0, 8), 90, 90), new(new(0, 0, 9), 66, 66));
        s.Paint(NIGHT).Plate(new(-46, -46, 10), new(46, -46, 10), new(46, 46, 10), new(-46, 46, 10)).Cover(IRON, 60);
        for (float x = -40; x <= 40; x += 16)
            s.Box(new(x, 0, 12), new(6, 100, 6));
    }

    /// <summary>A vessel that gives off what is in it.</summary>
    static void Kettle(Sculptor s, string metal, string? glow, float high)
    {
        // The rings climb the outside, cross the lip at high + 8 and go down the inside to high -
        // 20, so one loft makes a wall with thickness.
        s.Cover(metal, 140).Loft(12, new(new(0, 0, -20), 120, 120), new(new(0, 0, high * 0.6f), 104, 104), new(new(0, 0, high), 124, 124), new(new(0, 0, high + 8), 118, 118), new(new(0, 0, high + 4), 96, 96), new(new(0, 0, high - 20), 90, 90));
        s.Cover(BRASS, 80).Loft(12, new(new(0, 0, high * 0.5f), 112, 112), new(new(0, 0, high * 0.5f + 12), 112, 112));
        // Without a glow the inside is painted NIGHT and looks empty. The surface is almost flat,
        // and its edge of 92 just meets the inner wall, about 91 at that depth.
        s.Paint(glow ?? NIGHT).Loft(12, new(new(0, 0, high - 16), 92, 92), new(new(0, 0, high - 15.5f), 0, 0));
    }

    /// <summary>Its ball is where the bolt ends.</summary>
    static void Electrode(Sculptor s, Vector3 tip, float high)
    {
        s.Cover(STEEL, 80).Loft(8, new(tip - new Vector3(0, 0, high + 20), 40, 40), new(tip - new Vector3(0, 0, high - 24), 30, 30), new(tip - new Vector3(0, 0, high - 30), 11, 11), new(tip, 8, 8));
        // Heights are measured down from the tip. The rings stop above the foot, which begins at
        // high - 24: with 110 the limit is 70, which gives two rings, at 30 and 60; with 320 there
        // are nine.
        for (float z = 30; z < high - 40; z += 30)
            s.Cover(BRASS, 50).Loft(9, new(tip - new Vector3(0, 0, z), 20, 20), new(tip - new Vector3(0, 0, z - 8), 20, 20));
        s.Cover(COPPER, 60).Ball(tip, new(20, 20, 20), 9, 6);
    }

    static void Console(Sculptor s)
    {
        s.Cover(STEEL, 120).Box(new(0, 0, 36), new(190, 60, 80)).Cover(BRASS, 90).Box(new(0, 16, 96), new(196, 26, 60));
        // Lights 0, 2 and 4 are hot and the others cold. At y = 1 they lie 2 in front of the brass
        // panel.
        for (int i = 0; i < 5; i++)
            s.Paint(i % 2 == 0 ? HOT : COLD).Plate(new(-84 + i * 36, 1, 82), new(-60 + i * 36, 1, 82), new(-60 + i * 36, 1, 108), new(-84 + i * 36, 1, 108));
        s.Cover(IRON, 40);
        for (int i = 0; i < 4; i++)
            s.Loft(5, new(new(-60 + i * 40, -16, 76), 3, 3), new(new(-60 + i * 40, -24 + i * 4, 100), 3, 3));
    }

    static void MachineTextures(AssetFolder assets, int seed)
    {
        PaintWall(assets, STEEL, Plates(new(98, 104, 118), seed));
        // The sine is brought into 0 to 1 and cubed, which leaves narrow bright streaks, two
        // across the picture, on a darker ground. The factor runs from 0.7 to 1.2, and the noise
        // bends the streaks.
        PaintWall(assets, BRASS, Surfaces.Plaster(new(172, 126, 62), seed + 2).Times((u, v) => new(new Vector3(0.7f + 0.5f * MathF.Pow(MathF.Sin((u + 0.2f * Noise.Clouds(u, v, 4, seed)) * MathF.Tau * 2) * 0.5f + 0.5f, 3)), 1)));
        // Brightness follows a sine over v: strongest at 0.5, where noise of 0.5 gives 0.95 of the
        // colour, and falling to black towards both edges.
        void Shine(string name, Vector3 colour) => assets.Paint("Object1/" + name, Picture.Paint(64, 64, (u, v) => new(colour * MathF.Pow(MathF.Sin(v * MathF.PI), 0.7f) * (0.7f + 0.5f * Noise.Clouds(u, v, 5, seed)), 1)));
        Shine(HOT, new(0.9f, 0.42f, 0.12f));
        Shine(COLD, new(0.24f, 0.6f, 0.86f));
        Shine(GLASS, new(0.08f, 0.3f, 0.24f));
    }

    /// <summary>Riveted sheets of metal.</summary>
    public static Picture Plates(SKColor colour, int seed) => Surfaces.Blocks(colour, Palette.Mix(colour, SKColors.Black, 0.6f), 2, 2, seed, 0.03f).Times((u, v) =>
    {
        // The picture is cut into 16 by 16 cells, and x and y are the distances from the middle of
        // a cell. Row and column count cells within one sheet of 8, which matches the 2 by 2
        // blocks underneath.
        float x = MathF.Abs(u * 16 % 1 - 0.5f), y = MathF.Abs(v * 16 % 1 - 0.5f), row = v * 16 % 8, column = u * 16 % 8;
        // Only the first and last cell of a sheet, in either direction, can carry a rivet. At u =
        // v = 0.03 both counts are 0.48, on the rim and 0.02 from the cell's middle, so the point
        // is brightened by 1.3; at u = v = 0.25 both are 4, inside the sheet, and it stays plain.
        bool isRim = row is < 1 or > 7 || column is < 1 or > 7;
        float rivet = isRim && x * x + y * y < 0.05f ? 1.3f : 1;
        return new(new Vector3(rivet * (0.84f + 0.3f * Noise.Clouds(u, v, 6, seed + 1))), 1);
    });
}
