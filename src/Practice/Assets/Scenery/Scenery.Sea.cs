/*
 * Models the growth and the wreck on the sea floor and paints the pictures for kelp, corals,
 * sponge and fan. SeaTextures stores these under the constants that the recipes use again when
 * they cover or paint. Branch, which models coral, and the Twig that draws the fan on a canvas
 * call themselves with one fork fewer until none is left. Recipes that set facing, place or
 * roughness clear it before they end, as it would hold for whatever is modelled next.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What grows on the bottom of the sea, and what sank there.</summary>
static partial class Scenery
{
    const string KELP = "alga.tga", SEA_FAN = "abanico.tga", RED_CORAL = "coral-rojo.jpg", PALE_CORAL = "coral-palido.jpg", SPONGE = "esponja.jpg";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Sea() =>
    [
        Shape("Kelp01", s => Kelp(s, 6, 380, 1)),
        Shape("Kelp02", s => Kelp(s, 4, 240, 2)),
        Shape("Coral01", s => Branch(s.Cover(RED_CORAL, 60), new(0, 0, -10), new(0, 0, 1), 52, 13, 3, 1)),
        Shape("Coral02", BrainCoral),
        Shape("Coral03", Sponges),
        Shape("Coral04", SeaFan),
        Shape("SeaVent01", SeaVent),
        Shape("Wreck01", Wreck),
    ];

    static void SeaTextures(Action<string, Picture> save, Action<string, Picture> both, int seed)
    {
        both(RED_CORAL, Surfaces.Cobbles(new(255, 128, 104), new(232, 84, 84), 22, seed));
        both(PALE_CORAL, Surfaces.Cobbles(new(222, 186, 120), new(164, 104, 96), 12, seed + 1));
        both(SPONGE, Surfaces.Cobbles(new(196, 132, 206), new(136, 84, 160), 18, seed + 2));
        save(KELP, Picture.Draw(128, 128, canvas =>
        {
            LeaveRim(canvas);
            for (int i = 0; i < 13; i++)
            {
                // Canvas y grows downwards, so the leaflets climb from 126 to 18 in steps of 9.
                // The sign in wide sends them right and left in turn.
                float y = 126 - i * 9, side = i % 2 == 0 ? 1 : -1, wide = side * (30 + 14 * Noise.Random(i, 0, seed));
                var colour = Palette.Mix(new(58, 84, 40), new(150, 152, 62), i / 13f);
                canvas.Polygon(colour, new(64, y), new(64 + wide * 0.5f, y - 13), new(64 + wide, y - 24), new(64 + wide * 0.4f, y - 4));
            }
            canvas.Line(new(92, 104, 46), 5, new(64, 128), new(64, 0));
        }));
        // An angle of -pi/2 points up. Six forks make 1 + 2 + ... + 64 = 127 lines, and the
        // lengths along one path add up to about 107, so the fan cannot leave the picture at the
        // top.
        save(SEA_FAN, Picture.Draw(128, 128, canvas => Twig(canvas, new(64, 126), -MathF.PI / 2, 30, 6, seed)));
    }

    /// <summary>
    /// Draws its own line, then two shorter twigs from its end, until forks is 0. Lines thin from
    /// 6.4 to 1.6, and the two children get different seeds, so the halves do not mirror each
    /// other.
    /// </summary>
    static void Twig(SKCanvas canvas, SKPoint from, float angle, float length, int forks, int seed)
    {
        var to = new SKPoint(from.X + MathF.Cos(angle) * length, from.Y + MathF.Sin(angle) * length);
        canvas.Line(Palette.Mix(new(244, 168, 92), new(206, 84, 110), forks / 6f), 1.6f + forks * 0.8f, from, to);
        if (forks == 0)
            return;
        for (int side = -1; side <= 1; side += 2)
            Twig(canvas, to, angle + side * (0.3f + 0.25f * Noise.Random(forks, side + 1, seed)), length * 0.76f, forks - 1, seed * 2 + side);
    }

    /// <summary>Long leaves that stand in the water, each bent in its own way.</summary>
    static void Kelp(Sculptor s, int count, float height, int seed)
    {
        const int PIECES = 4;
        s.Paint(KELP).Facing(Vector3.UnitZ);
        for (int i = 0; i < count; i++)
        {
            float angle = i * 2.4f + seed, far = 16 + 12 * i, high = height * (0.6f + 0.4f * Noise.Random(i, 0, seed)), bend = 26 + 24 * Noise.Random(i, 1, seed);
            Vector3 foot = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far, -8), way = new(MathF.Cos(angle * 1.7f), MathF.Sin(angle * 1.7f), 0), aside = new(-way.Y, way.X, 0);
            // The end joint of one piece is the first joint of the next, so the pieces meet. The
            // sine moves even the lowest joint, by bend * sin(seed).
            Vector3 At(int piece) => foot + way * (bend * MathF.Sin(piece * 1.5f + seed)) + new Vector3(0, 0, high * piece / PIECES);
            for (int piece = 0; piece < PIECES; piece++)
            {
                // The value of next is the width with which the following piece begins, 27 after
                // 30, so the edges run on; only the tip narrows to 12.
                float wide = 30 - piece * 3, next = piece == PIECES - 1 ? 12 : wide - 3;
                s.Sheet(At(piece) - aside * wide, At(piece) + aside * wide, At(piece + 1) + aside * next, At(piece + 1) - aside * next);
                // This sheet crosses the first at right angles, so the leaf does not vanish when
                // one of them is seen edge on.
                s.Sheet(At(piece) - way * wide, At(piece) + way * wide, At(piece + 1) + way * next, At(piece + 1) - way * next);
            }
        }
        s.Facing();
    }

    /// <summary>
    /// Wears the cover that the caller has set, and needs way as a unit vector, since length and
    /// thick scale it. Coral01 with 3 forks gets 1 + 3 + 9 + 27 = 40 limbs; a fourth level would
    /// make 121.
    /// </summary>
    static void Branch(Sculptor s, Vector3 from, Vector3 way, float length, float thick, int forks, int seed)
    {
        var to = from + way * length;
        s.Loft(6, new(from, thick, thick), new((from + to) / 2, thick * 0.8f, thick * 0.8f), new(to, thick * 0.7f, thick * 0.7f), new(to + way * thick, 0, 0));
        for (int i = 0; i < 3 && forks > 0; i++)
        {
            float angle = i * MathF.Tau / 3 + seed * 1.3f, lean = 0.55f + 0.3f * Noise.Random(i, forks, seed);
            var next = Vector3.Normalize(way + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0.1f) * lean);
            // The child starts a little inside its parent, and its 0.68 of the thickness is close
            // to the 0.7 at the parent's end, which hides the joint.
            Branch(s, to - way * thick * 0.4f, next, length * 0.78f, thick * 0.68f, forks - 1, seed * 3 + i);
        }
    }

    static void BrainCoral(Sculptor s)
    {
        s.Cover(PALE_CORAL, 90).Rough(7, 40, 4);
        s.Ball(new(0, 0, 14), new(66, 60, 48), 14, 8).Ball(new(78, 26, 4), new(36, 38, 30), 11, 7).Ball(new(-50, 56, 2), new(30, 28, 24), 11, 7).Rough(0);
    }

    static void Sponges(Sculptor s)
    {
        for (int i = 0; i < 6; i++)
        {
            float angle = i * 2.4f, far = 10 + 7 * i, high = 60 + 70 * Noise.Random(i, 0, 8), wide = 13 + 6 * Noise.Random(i, 1, 8);
            Vector3 foot = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far, -8), top = foot * 1.4f + new Vector3(0, 0, high);
            s.Cover(SPONGE, 70).Loft(9, new(foot, wide * 0.6f, wide * 0.6f), new((foot + top) / 2, wide * 0.8f, wide * 0.8f), new(top, wide * 1.15f, wide * 1.15f), new(top, wide * 0.75f, wide * 0.75f));
            // The sponge's last two rings share one height and form a flat lip. This dark disc
            // fills the opening, 0.5 higher so that it does not coincide with the lip.
            s.Paint(NIGHT).Loft(9, new(top + new Vector3(0, 0, 0.5f), wide * 0.75f, wide * 0.75f), new(top + new Vector3(0, 0, 0.6f), 0, 0));
        }
    }

    static void SeaFan(Sculptor s)
    {
        s.Paint(SEA_FAN).Facing(Vector3.UnitZ);
        s.Sheet(new(-80, 0, -6), new(80, 0, -6), new(80, -26, 150), new(-80, -26, 150));
        s.At(30, 34, turnZ: 64, scale: 0.7f).Sheet(new(-80, 0, -6), new(80, 0, -6), new(80, 20, 150), new(-80, 20, 150));
        s.At().Facing();
    }

    /// <summary>A chimney of stone, out of which air comes.</summary>
    static void SeaVent(Sculptor s) =>
        s.Rough(7, 30, 6).Cover(ROCK, 120).Loft(9, new(new(0, 0, -20), 58, 54), new(new(0, 0, 14), 40, 36), new(new(4, 0, 44), 24, 22), new(new(4, 0, 46), 13, 12), new(new(4, 0, 20), 0, 0)).Rough(0);

    /// <summary>A ship that lies on its side along y, half in the sand; at its bow only the ribs are left.</summary>
    static void Wreck(Sculptor s)
    {
        const float LEAN = 24;
        Ring Hull(float y, float z, float wide, float deep) => new(new(0, y, z), wide, deep);
        // Place and lean hold for every part up to the last At(), so all that follows is modelled
        // as on an upright ship.
        s.At(z: -30, turnY: LEAN).Cover(BOARDS, 170);
        s.Loft(12, Hull(-392, 176, 8, 66), Hull(-330, 130, 84, 96), Hull(-300, 100, 118, 124), Hull(-160, 70, 150, 136), Hull(20, 60, 156, 132), Hull(90, 56, 150, 128));
        // The planks stop at y = 90 in an open end, which this dark disc closes 0.5 beyond it.
        s.Paint(NIGHT).Loft(12, Hull(90.5f, 56, 138, 116), Hull(91, 56, 0, 0));
        s.Cover(TIMBER, 120).Box(new(0, 60, -58), new(30, 860, 26));
        for (int i = 0; i < 7; i++)
        {
            float y = 130 + i * 52, size = 1 - i * 0.1f;
            foreach (int side in (int[])[-1, 1])
            {
                // On the side of -1 the ribs 1 and 4 are broken off near 70, the others rise to
                // about 190. The height must stay above 50, where the ring before it lies.
                float high = (side < 0 && i % 3 == 1 ? 70 : 190) * (0.9f + 0.2f * Noise.Random(i, side + 1, 5));
                s.Loft(5, new(new(0, y, -52), 12, 12), new(new(side * 96 * size, y, -20), 11, 11), new(new(side * 150 * size, y, 50), 10, 10), new(new(side * 152 * size, y, high), 7, 7));
            }
        }
        s.Loft(8, new(new(0, -60, 100), 20, 20), new(new(0, -50, 420), 16, 16), new(new(6, -46, 440), 4, 4));
        s.Box(new(0, -54, 330), new(300, 12, 12));
        s.At();
    }
}
