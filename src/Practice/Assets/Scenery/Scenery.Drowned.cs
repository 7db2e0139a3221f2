/*
 * Builds the ruins, trees and boat of a drowned city and paints its two kinds of stone.
 * DrownedCity pairs names with builders, and DrownedTextures makes the pictures: DROWNED mostly
 * for walls and DROWNED_TILES for floors and steps. Many of the shapes go on far below z = 0, so
 * that their lower ends stay out of sight. As in the desert, whose Column is used here with
 * another stone, placing, roughness and picture stay set on the Sculptor until changed, and a
 * builder puts the first two back.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What still stands out of the water of a drowned city.</summary>
static partial class Scenery
{
    const string DROWNED = "piedra-anegada.jpg", DROWNED_TILES = "losas-anegadas.jpg";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> DrownedCity() =>
    [
        Shape("DrownedTerrace01", Terrace),
        Shape("DrownedRoad01", s => Causeway(s, 1)),
        Shape("DrownedRoad02", s => Causeway(s, 2)),
        Shape("DrownedHand01", GreatHand),
        Shape("DrownedTemple01", StepTemple),
        Shape("DrownedLamp01", ColdLamp),
        Shape("DrownedColumn01", s => Column(s, 420, DROWNED)),
        Shape("DrownedColumn02", s => { Column(s, 190, DROWNED); s.At(130, 60, 10, turnZ: 24, turnY: 74); Column(s, 200, DROWNED); s.At(); }),
        Shape("DrownedArch01", DrownedArch),
        Shape("Mangrove01", s => Mangrove(s, 1)),
        Shape("Mangrove02", s => Mangrove(s, 2)),
        Shape("Barge01", Barge),
    ];

    static void DrownedTextures(Action<string, Picture> both, int seed)
    {
        // The clouds blend between untouched stone and a green stain: at 0.5 the factor is (0.8,
        // 0.91, 0.82). Red loses the most, so the stone gets greener as well as darker.
        both(DROWNED, Surfaces.Blocks(new(118, 128, 128), new(52, 70, 64), 5, 3, seed).Times((u, v) => new(Vector3.Lerp(Vector3.One, new(0.6f, 0.82f, 0.64f), Noise.Clouds(u, v, 4, seed)), 1)));
        both(DROWNED_TILES, Surfaces.Cobbles(new(136, 146, 146), new(76, 98, 88), 11, seed + 1));
    }

    /// <summary>A round floor ten tiles from its middle to its rim, which lies just below the origin.</summary>
    static void Terrace(Sculptor s)
    {
        const int SIDES = 32;
        // Two rings at z = -50, the second 40 wider, make a lip that juts out over the wall.
        s.Cover(DROWNED, 300).Loft(SIDES, new(new(0, 0, -230), 1080, 1080), new(new(0, 0, -50), 1030, 1030), new(new(0, 0, -50), 1070, 1070), new(new(0, 0, -20), 1064, 1064));
        s.Cover(DROWNED_TILES, 420).Loft(SIDES, new(new(0, 0, -40), 1000, 1000), new(new(0, 0, -4), 996, 996));
        // The floors rise by 1.4 from one to the next, at -4, -2.6 and -1.2, so that their
        // surfaces don't coincide and flicker, and the highest is still below the origin.
        s.Cover(DROWNED, 360).Loft(SIDES, new(new(0, 0, -10), 620, 620), new(new(0, 0, -2.6f), 620, 620)).Cover(DROWNED_TILES, 300).Loft(SIDES, new(new(0, 0, -8), 560, 560), new(new(0, 0, -1.2f), 560, 560));
    }

    /// <summary>A piece of a road over the water, along y; here and there its kerb has fallen in.</summary>
    static void Causeway(Sculptor s, int seed)
    {
        const float LONG = 420, HALF = 190;
        // The tiles are 3 longer than the bed at either end, so pieces set 420 apart overlap.
        // Their top is at -3.
        s.Cover(DROWNED, 300).Box(new(0, 0, -120), new(HALF * 2 + 50, LONG, 200)).Cover(DROWNED_TILES, 420).Box(new(0, 0, -12), new(HALF * 2 + 10, LONG + 6, 18));
        for (int i = 0; i < 5; i++)
        {
            foreach (int side in (int[])[-1, 1])
            {
                // side + 1 turns -1 and 1 into 0 and 2, which gives the two kerbs different random
                // numbers.
                float sunk = Noise.Random(i, side + 1, seed);
                // A stone at 0.2 or less is left out; the others sink by 14 times the number, so
                // 0.5 lowers one by 7. They are 76 long at a spacing of 84, which leaves joints of
                // 8.
                if (sunk > 0.2f)
                    s.Cover(DROWNED, 200).Box(new(side * (HALF + 10), -168 + i * 84, 8 - 14 * sunk), new(44, 76, 56), 0.94f);
            }
        }
    }

    /// <summary>Reaches out of the water as high as a house; its palm looks ahead and holds what burns there.</summary>
    static void GreatHand(Sculptor s)
    {
        s.Rough(12, 130, 6).Cover(DROWNED, 340);
        // From the wrist, deep under water, to the knuckles at z = 500. The fingers have their
        // feet at 450 and begin another 50 lower, so they grow out of the palm without a seam.
        s.Loft(12, new(new(0, 60, -260), 150, 124), new(new(0, 40, 60), 122, 100), new(new(0, 20, 190), 140, 92), new(new(0, 0, 360), 196, 88), new(new(0, -14, 470), 190, 74), new(new(0, -24, 500), 150, 50));
        foreach (var (x, length, lean) in ((float, float, float)[])[(-146, 190, -0.3f), (-50, 262, -0.08f), (48, 250, 0.1f), (138, 200, 0.28f)])
            Finger(s, new(x, -10, 450), length, lean, 43);
        s.Loft(9, new(new(120, -10, 220), 66, 60), new(new(220, -60, 300), 50, 48), new(new(248, -130, 400), 44, 42), new(new(226, -190, 470), 34, 32), new(new(216, -206, 488), 0, 0));
        // Only now, because the fingers and the thumb are to be as rough as the palm.
        s.Rough(0);
    }

    static void Finger(Sculptor s, Vector3 foot, float length, float lean, float thick)
    {
        // Each joint rises less and goes further towards -y, which curls the finger. With length
        // 262 the joints stand 136, 220 and 225 above the foot, and 34, 130 and 222 ahead of it.
        // The steps in y don't depend on length, so short fingers curl more sharply; lean only
        // shifts them sideways.
        Vector3 middle = foot + new Vector3(lean * length * 0.5f, -34, length * 0.52f), end = middle + new Vector3(lean * length * 0.2f, -96, length * 0.32f), tip = end + new Vector3(0, -92, length * 0.02f);
        s.Loft(9, new(foot - new Vector3(0, 0, 50), thick, thick), new(Vector3.Lerp(foot, middle, 0.5f), thick * 0.92f, thick * 0.9f), new(middle, thick, thick * 0.96f), new(end, thick * 0.9f, thick * 0.86f), new(tip, thick * 0.66f, thick * 0.62f), new(tip + new Vector3(0, -20, -6), 0, 0));
    }

    /// <summary>Five steps as high as a man and a half each, a stair up its front, and a shrine on top in which a light was left burning.</summary>
    static void StepTemple(Sculptor s)
    {
        const int TIERS = 5, STEPS = 24;
        const float HALF = 860, RISE = 150, TOP = TIERS * RISE;
        for (int i = 0; i < TIERS; i++)
        {
            // Each tier is 150 narrower on every side than the one below, so the steps are as deep
            // as they are high: 860, 710, 560, 410, 260.
            float half = HALF - i * RISE;
            // The lowest tier goes down to -210. The others start 30 inside the tier beneath, and
            // all end at (i + 1) * RISE.
            s.Cover(DROWNED, 340).Box(new(0, 0, i * RISE + (i == 0 ? -30 : 60)), new(half * 2, half * 2, i == 0 ? 360 : RISE + 30), 0.985f);
            s.Cover(DROWNED_TILES, 340).Box(new(0, 0, (i + 1) * RISE - 6), new(half * 2 + 24, half * 2 + 24, 20));
        }
        // TOP / STEPS is 31.25, used for both depth and height, so the stair climbs at 45 degrees
        // like the tiers. The top of step i is at (i + 1) * 31.25, and the last reaches TOP
        // exactly; the extra 80 in height fills the space beneath.
        for (int i = 0; i < STEPS; i++)
            s.Cover(DROWNED_TILES, 260).Box(new(0, -HALF - 40 + i * TOP / STEPS, (i + 0.5f) * TOP / STEPS - 40), new(300, 130, TOP / STEPS + 80));
        foreach (int side in (int[])[-1, 1])
        {
            s.Cover(DROWNED, 300).Loft(4, new(new(side * 186, -HALF - 110, -60), 46, 46), new(new(side * 186, -HALF - 60, 40), 46, 46), new(new(side * 186, -HALF + TOP - 40, TOP + 20), 46, 46));
            // A column of 210 ends at 240 with its capital, 8 inside the roof slab, which begins
            // at TOP + 232. Changing one means changing the other.
            Column(s.At(side * 190, -150, TOP), 210, DROWNED);
            Column(s.At(side * 190, 150, TOP), 210, DROWNED);
            s.At();
        }
        s.Cover(DROWNED, 300).Box(new(0, 30, TOP + 110), new(240, 200, 220)).Box(new(0, 0, TOP + 262), new(520, 440, 60)).Box(new(0, 0, TOP + 330), new(400, 330, 80), 0.5f);
        // The shrine's front wall is at y = -70, so the light lies 2 before it.
        s.Paint(GLOW_BLUE).Plate(new(-70, -72, TOP), new(70, -72, TOP), new(70, -72, TOP + 180), new(-70, -72, TOP + 180));
    }

    /// <summary>The game lets its fifth bone shine.</summary>
    static void ColdLamp(Sculptor s)
    {
        var light = new Vector3(0, 0, 236);
        // The four joints at the origin only fill the places before the fifth, which has to be the
        // light. The same point carries the flame, so the two move together.
        Joints(s, default, default, default, default, light);
        s.Cover(DROWNED, 160).Box(new(0, 0, 20), new(86, 86, 80), 0.8f).Box(new(0, 0, 120), new(48, 48, 150), 0.7f).Box(new(0, 0, 200), new(60, 60, 14));
        s.Paint(GLOW_BLUE).Loft(5, new(light - new Vector3(0, 0, 30), 4, 4), new(light, 17, 17), new(light + new Vector3(0, 0, 44), 0, 0));
    }

    /// <summary>Over a road along y; one side has sunk a little.</summary>
    static void DrownedArch(Sculptor s)
    {
        const int STONES = 11;
        const float RADIUS = 330, FOOT = 210;
        foreach (int side in (int[])[-1, 1])
            s.Cover(DROWNED, 260).Box(new(side * RADIUS, 0, FOOT / 2 - 90), new(130, 150, FOOT + 180), 0.9f).Box(new(side * RADIUS, 0, FOOT + 6), new(160, 180, 30));
        for (int i = 0; i < STONES; i++)
        {
            // The half puts each stone in the middle of its share of the half circle: the first at
            // 8 degrees, the sixth at 90, upright at the crown.
            float angle = MathF.PI * (i + 0.5f) / STONES;
            // A stone's share of the arc is 94; 1.12 makes it 106, so neighbours overlap and the
            // outer side has no gaps. The remainders of i shift and thicken the stones in turn,
            // for an uneven face.
            s.At(-MathF.Cos(angle) * RADIUS, i % 3 * 4, FOOT + MathF.Sin(angle) * RADIUS, turnY: angle * 180 / MathF.PI - 90).Cover(DROWNED, 200).Box(default, new(RADIUS * MathF.PI / STONES * 1.12f, 126 + i % 2 * 14, 86));
        }
        s.At().Paint(GLOW_BLUE).Loft(6, new(new(0, -70, FOOT + RADIUS - 20), 0, 0), new(new(0, -72, FOOT + RADIUS + 10), 18, 12), new(new(0, -70, FOOT + RADIUS + 44), 0, 0));
    }

    /// <summary>Stands on its roots in the water; what grew on it hangs down.</summary>
    static void Mangrove(Sculptor s, int seed)
    {
        s.Rough(10, 90, seed).Cover(BARK, 120);
        var fork = new Vector3(0, 0, 150);
        for (int i = 0; i < 7; i++)
        {
            float angle = i * MathF.Tau / 7 + seed, far = 150 + 60 * Noise.Random(i, 0, seed);
            Vector3 way = new(MathF.Cos(angle), MathF.Sin(angle), 0);
            // A root comes up from 130 under the water, arches over z = 30 and ends close to the
            // fork, where the seven meet.
            s.Loft(6, new(way * far - new Vector3(0, 0, 130), 9, 9), new(way * far * 0.72f + new Vector3(0, 0, 30), 13, 13), new(fork + way * 14, 20, 20));
        }
        // seed * 2 - 3 is -1 for the first tree and 1 for the second, so they lean opposite ways.
        // The trunk starts 30 below the fork, which buries its end among the roots.
        Branch(s, fork - new Vector3(0, 0, 30), Vector3.Normalize(new(0.16f * (seed * 2 - 3), 0, 1)), 190, 36, 3, seed);
        s.Rough(0);
        for (int i = 0; i < 4; i++)
        {
            float angle = i * 1.7f + seed;
            Hanging(s, 120, 210, new(MathF.Cos(angle) * 120, MathF.Sin(angle) * 120, 470 + 40 * i));
        }
    }

    /// <summary>Lies along y, moored; its mast has a torn sail.</summary>
    static void Barge(Sculptor s)
    {
        Ring Hull(float y, float z, float wide, float deep) => new(new(0, y, z), wide, deep);
        // The centres rise towards both ends while the rings narrow, which lifts bow and stern.
        s.Cover(BOARDS, 170).Loft(12, Hull(-330, 70, 6, 20), Hull(-280, 40, 62, 54), Hull(-120, 20, 118, 70), Hull(110, 20, 120, 70), Hull(260, 36, 84, 56), Hull(300, 46, 60, 44));
        s.Cover(BOARDS, 110).Box(new(0, -10, 78), new(190, 470, 10));
        foreach (int side in (int[])[-1, 1])
            s.Cover(TIMBER, 90).Box(new(side * 112, -10, 96), new(14, 460, 34));
        s.Cover(TIMBER, 90).Loft(6, new(new(0, -40, 70), 12, 12), new(new(0, -40, 520), 7, 7)).Box(new(0, -44, 470), new(300, 9, 9));
        // The upper corners hang at the yard; the lower ones are uneven, at 190 and 230 and drawn
        // in on one side, which makes the sail look torn.
        s.Paint(BLUE_CLOTH, new(0, 0, 2, 1)).Sheet(new(-130, -62, 190), new(60, -74, 230), new(140, -50, 466), new(-140, -50, 466));
        // 82 is just under the top of the deck at 83, so the cargo doesn't float. The second At
        // replaces this one.
        s.At(50, 120, 82);
        Barrel(s, default);
        s.At(-50, 150, 82, turnZ: 20);
        Chest(s);
        s.At();
    }
}
