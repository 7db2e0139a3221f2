/*
 * Sculpts water works, lamps and plants, and paints the pictures that they alone bring along.
 * Waterworks pairs each model name with the action that builds it on a Sculptor. A builder picks a
 * picture with Cover or Paint and then adds solids, which wear it until the next pick. At and
 * Rough also stay in force, so a builder that sets them resets them before it ends. Joints,
 * Hanging and Post are shared helpers, and WaterworksTextures paints the pictures behind the
 * constants below. Upwards is z, and the front of a model looks towards negative y.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What was built to lead water, and what grows over it now.</summary>
static partial class Scenery
{
    /// <summary>
    /// JUNGLE has no ending because SaveLeaves makes three files from it; Pitcher adds "-copa.jpg"
    /// itself to get the one for the heart.
    /// </summary>
    const string COPPER = "cobre.jpg", MOSSY = "muro-musgo.jpg", IVY = "hiedra.tga", STREAM = "caudal_R.jpg", BULB = "bombilla_R.jpg", JUNGLE = "hojas-selva";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Waterworks() =>
    [
        Shape("Dam01", Dam),
        Shape("DamFall01", s => Sheets(s, STREAM, 330, 150)),
        Shape("Aqueduct01", Aqueduct),
        Shape("WaterWheel01", WaterWheel),
        Shape("Cistern01", Cistern),
        Shape("Pipe01", Pipe),
        Shape("Brazier01", s => FireBowl(s, new(0, 0, 92), 34, 90)),
        Shape("Pylon01", Pylon),
        Shape("Pitcher01", Pitcher),
        Shape("Lamp01", ArcLamp),
        Shape("Bulbs01", Bulbs),
        Shape("Coil01", Coil),
        Shape("Lantern01", GreenLantern),
        Shape("Jungle01", s => Broadleaf(s, JUNGLE, BARK, 440, 150, 21)),
        Shape("Jungle02", s => Broadleaf(s, JUNGLE, BARK, 560, 170, 22)),
        Shape("Ivy01", s => Hanging(s, 200, 230)),
    ];

    /// <summary>Bones that the game knows by their numbers, from 1 on.</summary>
    static void Joints(Sculptor s, params ReadOnlySpan<Vector3> places)
    {
        // The place in the list decides the number: the first becomes "luz 1". A builder that
        // needs a higher number fills the places before it with default, which puts those bones at
        // the origin.
        for (int i = 0; i < places.Length; i++)
            s.Model.Skeleton.Add($"luz {i + 1}", "base", places[i]);
    }

    /// <summary>Runs along x, its face to the front.</summary>
    static void Dam(Sculptor s)
    {
        const float HIGH = 360;
        // Boxes are given by centre and size: 150 in the middle and 420 high means from -60 to
        // 360, so the wall goes on below the ground. The ledge starts at 359 and overlaps it by 1.
        s.Cover(MOSSY, 260).Box(new(0, 40, HIGH / 2 - 30), new(404, 120, HIGH + 60)).Cover(ROCK, 160).Box(new(0, 30, HIGH + 10), new(404, 170, 22));
        foreach (float x in new[] { -200f, 200 })
            s.Cover(MOSSY, 260).Box(new(x, -40, HIGH * 0.42f), new(70, 80, HIGH * 0.9f), 0.8f);
        // The wall's front lies at y = -20. The ivy starts a few units before it, at -26 and -24,
        // or the stone would hide it.
        Hanging(s, 180, 200, new(70, -26, HIGH));
        Hanging(s, 120, 130, new(-90, -24, HIGH));
    }

    /// <summary>Water that falls along the front of a wall; its foot lies at the origin.</summary>
    static void Sheets(Sculptor s, string water, float high, float half)
    {
        // Two sheets, the second 26 further ahead and two thirds as wide, give the fall some
        // depth.
        foreach (var (ahead, wide) in new[] { (0f, 1f), (26, 0.66f) })
        {
            Vector3 At(float side, float y, float z) => new(side * half * wide, y - ahead, z);
            (float Y, float Z)[] bend = [(90, high + 14), (0, high + 8), (-34, high - 50), (-50, 0)];
            // Each piece takes 0.7 of the picture's height, and its range begins where that of the
            // next piece ends: 2 to 2.7, then 1.3 to 2, then 0.6 to 1.3. So the streaks run on
            // over the bends without a seam.
            for (int i = 0; i + 1 < bend.Length; i++)
                s.Paint(water, new(0, 2 - i * 0.7f, 1.6f, 2.7f - i * 0.7f)).Plate(At(-1, bend[i + 1].Y, bend[i + 1].Z), At(1, bend[i + 1].Y, bend[i + 1].Z), At(1, bend[i].Y, bend[i].Z), At(-1, bend[i].Y, bend[i].Z));
        }
    }

    /// <summary>Leaves that hang down a wall.</summary>
    static void Hanging(Sculptor s, float wide, float high, Vector3 top = default)
    {
        s.Paint(IVY);
        for (int i = 0; i < 3; i++)
        {
            // Each layer hangs 7 further ahead, so that overlapping layers don't lie in one plane.
            // A layer is 0.8 of wide and the centres are 0.3 apart, so the whole spans 1.4 times
            // wide: 280 for 200.
            var from = top + new Vector3((i - 1) * wide * 0.3f, -i * 7, i % 2 * 14);
            s.Plate(from + new Vector3(-wide * 0.4f, -10, -high * (0.7f + 0.15f * i)), from + new Vector3(wide * 0.4f, -10, -high * (0.7f + 0.15f * i)), from + new Vector3(wide * 0.4f, 0, 0), from + new Vector3(-wide * 0.4f, 0, 0));
        }
    }

    /// <summary>One arch, along x, with water on top.</summary>
    static void Aqueduct(Sculptor s)
    {
        const float LONG = 400, HIGH = 320;
        foreach (float x in new[] { -LONG / 2, LONG / 2 })
            s.Cover(MOSSY, 220).Box(new(x, 0, HIGH / 2 - 30), new(76, 100, HIGH + 60)).Cover(ROCK, 120).Box(new(x, 0, HIGH * 0.62f), new(92, 116, 16));
        const int STONES = 8;
        // Half the span less half the width of a pier, 162, so that the arch springs from the
        // inner faces of the piers.
        float inner = LONG / 2 - 38;
        for (int i = 0; i < STONES; i++)
        {
            float a = MathF.PI * i / STONES, b = MathF.PI * (i + 1) / STONES;
            // The minus makes the arch run from left to right as the angle grows. It springs at z
            // = 198.4 and its crown is at 307.2, just below the flat top at 320.
            Vector3 On(float angle, float y) => new(-MathF.Cos(angle) * inner, y, HIGH * 0.62f + MathF.Sin(angle) * HIGH * 0.34f);
            Vector3 Top(float angle, float y) => On(angle, y) with { Z = HIGH };
            // Front, back and underside of one stone. The back lists its corners the other way
            // round, so that it faces away from the front.
            s.Cover(MOSSY, 220).Plate(On(a, -50), On(b, -50), Top(b, -50), Top(a, -50)).Plate(On(b, 50), On(a, 50), Top(a, 50), Top(b, 50)).Plate(On(a, 50), On(b, 50), On(b, -50), On(a, -50));
        }
        s.Cover(MOSSY, 220).Box(new(0, 0, HIGH + 8), new(LONG, 112, 18)).Box(new(0, -48, HIGH + 32), new(LONG, 16, 34)).Box(new(0, 48, HIGH + 32), new(LONG, 16, 34));
        // The water lies between the side walls, whose inner faces are at y = -40 and 40, and
        // above the floor, which ends at z = 337.
        s.Paint(WATER, new(0, 0, 4, 1)).Plate(new(-LONG / 2, -40, HIGH + 30), new(LONG / 2, -40, HIGH + 30), new(LONG / 2, 40, HIGH + 30), new(-LONG / 2, 40, HIGH + 30));
        Hanging(s, 160, 170, new(60, -60, HIGH + 30));
    }

    /// <summary>Its axle lies along x.</summary>
    static void WaterWheel(Sculptor s)
    {
        const int SPOKES = 12;
        const float RADIUS = 230, WIDE = 60, AXLE = 200;
        foreach (float side in new[] { -1f, 1 })
        {
            // The piers stand from 95 to 145 on either side, clear of the wheel at 60, and end at
            // z = 190. The axle, 20 thick around z = 200, rests in their tops and sticks out at
            // 160.
            s.Cover(MOSSY, 200).Box(new(side * 120, 0, AXLE / 2 - 40), new(50, 120, AXLE + 60), 0.7f);
            for (int i = 0; i < SPOKES; i++)
            {
                float a = i * MathF.Tau / SPOKES, b = (i + 1) * MathF.Tau / SPOKES;
                Vector3 On(float angle, float far) => new(side * WIDE, MathF.Cos(angle) * far, AXLE + MathF.Sin(angle) * far);
                s.Cover(TIMBER, 120).Sheet(On(a, RADIUS - 34), On(b, RADIUS - 34), On(b, RADIUS), On(a, RADIUS));
                s.Loft(4, new(On(a, 20), 8, 8), new(On(a, RADIUS - 20), 7, 7));
            }
        }
        for (int i = 0; i < SPOKES; i++)
        {
            float angle = i * MathF.Tau / SPOKES;
            Vector3 On(float side, float far, float turn = 0) => new(side * WIDE, MathF.Cos(angle + turn) * far, AXLE + MathF.Sin(angle + turn) * far);
            // Paddles reach from 184 to 256 from the axle, past the rim on both sides. The outer
            // edge is turned by 0.12 radians, so they stand aslant.
            s.Cover(BOARDS, 90).Sheet(On(-1, RADIUS - 46), On(1, RADIUS - 46), On(1, RADIUS + 26, 0.12f), On(-1, RADIUS + 26, 0.12f));
            // Paddles 2 to 6 stand at 60 to 180 degrees, from just behind the top over to the
            // front at axle height. Each sheet of water covers 0.5 radians, almost the step of
            // 0.52 to the next paddle.
            if (i is > 1 and < 7)
                s.Paint(STREAM, new(0, 0, 0.5f, 0.4f)).Plate(On(-1, RADIUS + 8), On(1, RADIUS + 8), On(1, RADIUS - 10, 0.5f), On(-1, RADIUS - 10, 0.5f));
        }
        s.Cover(IRON, 80).Loft(9, new(new(-160, 0, AXLE), 20, 20), new(new(160, 0, AXLE), 20, 20));
    }

    /// <summary>A round house of stone under a copper dome.</summary>
    static void Cistern(Sculptor s)
    {
        s.Cover(MOSSY, 240).Loft(16, new(new(0, 0, -40), 300, 300), new(new(0, 0, 40), 284, 284), new(new(0, 0, 300), 270, 270)).Cover(ROCK, 160).Loft(16, new(new(0, 0, 296), 276, 276), new(new(0, 0, 300), 306, 306), new(new(0, 0, 330), 300, 300));
        // Rings shrink step by step into a dome, and a radius of 0 closes the spike to a point.
        // The dome starts at 328, 2 below the top of the ledge, so no gap shows.
        s.Cover(COPPER, 200).Loft(16, new(new(0, 0, 328), 280, 280), new(new(0, 0, 430), 240, 240), new(new(0, 0, 510), 150, 150), new(new(0, 0, 550), 30, 30)).Loft(8, new(new(0, 0, 546), 22, 22), new(new(0, 0, 610), 12, 12), new(new(0, 0, 650), 0, 0));
        s.Cover(ROCK, 120).Box(new(0, -286, 100), new(160, 40, 220)).Paint(DOOR).Plate(new(-52, -308, 0), new(52, -308, 0), new(52, -308, 180), new(-52, -308, 180));
        for (int i = 0; i < 8; i++)
        {
            // 0.39 is about half of the step between two pillars. It puts the front, where the
            // door is, midway between two of them.
            float angle = i * MathF.Tau / 8 + 0.39f;
            // At moves and turns what follows. The angle plus 90 degrees makes the local front,
            // negative y, point away from the house, so that Hanging falls down the outside.
            s.At(MathF.Cos(angle) * 280, MathF.Sin(angle) * 280, turnZ: angle * 180 / MathF.PI + 90).Cover(MOSSY, 200).Box(new(0, 0, 150), new(46, 40, 310));
            if (i % 2 == 0)
                Hanging(s, 130, 190, new(60, -8, 296));
        }
        // Without arguments At goes back to the origin; otherwise the next solids would still sit
        // at the last pillar.
        s.At();
    }

    /// <summary>A thick pipe along x, with flanges.</summary>
    static void Pipe(Sculptor s)
    {
        s.Cover(COPPER, 160).Loft(10, new(new(-200, 0, 46), 38, 38), new(new(200, 0, 46), 38, 38));
        foreach (float x in new[] { -192f, -64, 64, 192 })
            s.Cover(IRON, 60).Loft(10, new(new(x - 9, 0, 46), 48, 48), new(new(x + 9, 0, 46), 48, 48));
    }

    /// <summary>Two poles between which it crackles.</summary>
    static void Pylon(Sculptor s)
    {
        // These are the centres of the two balls at the end of the method. Move both together, or
        // the joints leave the balls.
        Joints(s, new(-110, 0, 262), new(110, 0, 262));
        s.Cover(ROCK, 140).Box(new(0, 0, 14), new(340, 130, 40));
        foreach (float x in new[] { -110f, 110 })
        {
            s.Cover(COPPER, 80).Loft(8, new(new(x, 0, 30), 34, 34), new(new(x, 0, 60), 18, 18), new(new(x, 0, 230), 12, 12));
            for (float z = 90; z < 230; z += 26)
                s.Cover(IRON, 60).Loft(9, new(new(x, 0, z), 26, 26), new(new(x, 0, z + 8), 26, 26));
            s.Cover(COPPER, 80).Ball(new(x, 0, 262), new(34, 34, 34), 10, 6);
        }
    }

    /// <summary>A plant as tall as a house; it drips from its lip.</summary>
    static void Pitcher(Sculptor s)
    {
        Joints(s, new Vector3(0, -150, 210));
        s.Rough(10, 80, 3).Paint(JUNGLE + "-copa.jpg");
        s.Loft(8, new(new(0, 0, -20), 50, 50), new(new(0, 30, 120), 26, 26), new(new(0, 10, 280), 22, 22), new(new(0, -80, 340), 26, 26), new(new(0, -130, 300), 40, 40));
        // The rings widen downwards to 96 at z = 214, then turn in to 80 and climb back to 50 at z
        // = 260. One loft thus makes the outside, the lip and the hollow. Rough is switched off
        // here, before the leaves.
        s.Paint(PUMPKIN, new(0, 0, 2, 1)).Loft(10, new(new(0, -130, 310), 46, 46), new(new(0, -144, 260), 74, 74), new(new(0, -150, 214), 96, 96), new(new(0, -150, 206), 80, 80), new(new(0, -146, 260), 50, 50)).Rough(0);
        for (int i = 0; i < 7; i++)
        {
            // Seven steps of 0.9 radians make 6.3, almost exactly a full turn, so the leaves stand
            // evenly around the stem.
            float angle = i * 0.9f;
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0), across = new(-way.Y, way.X, 0);
            s.Paint(JUNGLE + "-copa.jpg").Sheet(way * 20 - across * 14, way * 20 + across * 14, way * 150 + across * 50 + new Vector3(0, 0, 80), way * 150 - across * 50 + new Vector3(0, 0, 80));
            // The outer half of the leaf starts from the same two points where the inner half
            // ended, so they join without a gap. The leaf rises to 80 and then droops to 20.
            s.Sheet(way * 150 - across * 50 + new Vector3(0, 0, 80), way * 150 + across * 50 + new Vector3(0, 0, 80), way * 250 + across * 8 + new Vector3(0, 0, 20), way * 250 - across * 8 + new Vector3(0, 0, 20));
        }
    }

    /// <summary>
    /// The foot under ArcLamp and GreenLantern. high is the z where the pole ends, and the callers
    /// start their heads just below it.
    /// </summary>
    static void Post(Sculptor s, float high)
    {
        s.Cover(ROCK, 90).Box(new(0, 0, 8), new(60, 60, 36)).Cover(COPPER, 80).Loft(8, new(new(0, 0, 20), 16, 16), new(new(0, 0, 60), 9, 9), new(new(0, 0, high), 7, 7));
    }

    static void ArcLamp(Sculptor s)
    {
        // Five empty places come first, so the lamp's joint is "luz 6". It sits at the centre of
        // the bulb below.
        Joints(s, default, default, default, default, default, new(0, -56, 236));
        Post(s, 270);
        s.Cover(COPPER, 60).Loft(6, new(new(0, 0, 266), 6, 6), new(new(0, -36, 284), 6, 6), new(new(0, -56, 262), 6, 6)).Loft(9, new(new(0, -56, 246), 34, 34), new(new(0, -56, 266), 10, 10));
        s.Paint(BULB).Ball(new(0, -56, 236), new(16, 16, 18), 8, 5);
    }

    /// <summary>A row of small lights on a bent pipe; the first hangs on the foot.</summary>
    static void Bulbs(Sculptor s)
    {
        const int COUNT = 9;
        // One list serves joints, pipe and bulbs, so they stay together. x runs from -168 to 168,
        // where the posts stand, and z from about 198 at the ends to 250 in the middle.
        var places = new Vector3[COUNT];
        for (int i = 0; i < COUNT; i++)
            places[i] = new((i - 4) * 42, 0, 190 + 60 * MathF.Cos((i - 4) * 0.36f));
        Joints(s, places);
        foreach (int side in (int[])[-1, 1])
            s.Cover(COPPER, 80).Loft(7, new(new(side * 168, 0, -10), 16, 16), new(new(side * 168, 0, 200), 10, 10));
        for (int i = 0; i + 1 < COUNT; i++)
            s.Cover(COPPER, 80).Loft(6, new(places[i] + new Vector3(0, 0, 18), 7, 7), new(places[i + 1] + new Vector3(0, 0, 18), 7, 7));
        foreach (var place in places)
            s.Paint(BULB).Ball(place, new(10, 10, 12), 6, 4);
        s.Paint(BULB).Ball(new(0, 0, 6), new(14, 14, 8), 6, 4);
    }

    static void Coil(Sculptor s)
    {
        // Three empty places make the ball's centre "luz 4".
        Joints(s, default, default, default, new(0, 0, 320));
        s.Cover(ROCK, 140).Loft(10, new(new(0, 0, -20), 120, 120), new(new(0, 0, 40), 104, 104));
        s.Cover(IRON, 80).Loft(10, new(new(0, 0, 40), 60, 60), new(new(0, 0, 230), 44, 44));
        // Eight windings from z = 56 to 224. Their radius shrinks from about 69.5 to 56, in step
        // with the core, so they stand out by some 11 all the way up.
        for (float z = 56; z < 230; z += 24)
            s.Cover(COPPER, 70).Loft(12, new(new(0, 0, z), 74 - z * 0.08f, 74 - z * 0.08f), new(new(0, 0, z + 11), 74 - z * 0.08f, 74 - z * 0.08f));
        s.Cover(COPPER, 90).Loft(14, new(new(0, 0, 240), 40, 40), new(new(0, 0, 256), 96, 96), new(new(0, 0, 278), 96, 96), new(new(0, 0, 294), 40, 40)).Ball(new(0, 0, 320), new(30, 30, 30), 9, 6);
    }

    static void GreenLantern(Sculptor s)
    {
        Joints(s, new Vector3(0, 0, 172));
        Post(s, 140);
        s.Cover(COPPER, 60).Loft(8, new(new(0, 0, 138), 26, 26), new(new(0, 0, 146), 26, 26)).Loft(8, new(new(0, 0, 200), 28, 28), new(new(0, 0, 222), 0, 0));
        s.Paint(BULB).Loft(8, new(new(0, 0, 146), 18, 18), new(new(0, 0, 200), 18, 18));
    }

    static void WaterworksTextures(AssetFolder assets, int seed)
    {
        // Green plaster with bare copper in patches. Where the clouds pass 0.5 the tint sets in,
        // and from 0.67 on it is full: (96, 136, 116) becomes about (144, 114, 65).
        PaintWall(assets, COPPER, Surfaces.Plaster(new(96, 136, 116), seed + 4).Times((u, v) => Vector4.Lerp(new(1, 1, 1, 1), new(1.5f, 0.84f, 0.56f, 1), Math.Clamp((Noise.Clouds(u, v, 5, seed + 6) - 0.5f) * 6, 0, 1))));
        var stones = Surfaces.Cobbles(new(150, 148, 132), new(70, 92, 52), 6, seed + 5);
        var moss = Surfaces.Foliage(new(44, 72, 34), new(104, 132, 58), 3000, 12, 4, seed, upright: false);
        // Moss covers the stones where the clouds pass 0.52, at most nine tenths of it, so the
        // joints still show through. Both pictures are read by their own size and may differ in
        // it; u and v must stay below 1, or the index runs past the last pixel.
        PaintWall(assets, MOSSY, Picture.Paint(stones.Width, stones.Height, (u, v) => Vector4.Lerp(stones[(int)(u * stones.Width), (int)(v * stones.Height)], moss[(int)(u * moss.Width), (int)(v * moss.Height)], Math.Clamp((Noise.Clouds(u, v, 4, seed + 7) - 0.52f) * 8, 0, 0.9f))));
        SaveLeaves(assets, JUNGLE, new(22, 62, 40), new(86, 150, 72), seed + 8);
        assets.Paint("Object1/" + IVY, Picture.Draw(128, 128, canvas =>
        {
            LeaveRim(canvas);
            // The first random value picks one of nine strands. The length is drawn with the
            // strand's number instead of i, so that all leaves of a strand agree on it: 55 to 100
            // per cent of the height.
            for (int i = 0; i < 230; i++)
            {
                // Strands thin out towards their ends.
                float strand = Noise.Random(i, 0, seed), x = 8 + 112 * ((int)(strand * 9) + 0.5f) / 9, down = Noise.Random(i, 1, seed) * (0.55f + 0.45f * Noise.Random((int)(strand * 9), 2, seed));
                canvas.Dot(Palette.Mix(new(30, 62, 30), new(104, 146, 66), Noise.Random(i, 3, seed)), x + 9 * MathF.Sin(i * 2.3f), 5 + down * 118, 5.5f - 2 * down);
            }
        }));
        assets.Paint("Object1/" + STREAM, Streaks(new(0.22f, 0.34f, 0.36f), seed + 3));
        // The sine gives half brightness at both ends and full brightness at v = 0.5, so a bulb
        // glows most around its middle.
        assets.Paint("Object1/" + BULB, Picture.Paint(16, 16, (_, v) => new(new Vector3(0.9f, 0.8f, 0.56f) * (0.5f + 0.5f * MathF.Sin(v * MathF.PI)), 1)));
    }
}
