/*
 * Builds the shapes of a fortress: ramparts, towers, a gate, a keep, and the tents and engines of
 * an army. Fortress pairs names with building actions, and FortressTextures draws the pictures for
 * ramparts and slate roofs. FortGate and Keep are put together around FortTower. That tower clears
 * At for itself, so they move it with Stand, which outlasts this, and clear Stand afterwards.
 * Picture, roughness and placement stay in the Sculptor from one call to the next, which makes the
 * order of calls matter.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The walls and towers of an empire that expects to be besieged.</summary>
static partial class Scenery
{
    /// <summary>
    /// Names under which FortressTextures hands over its two pictures; the builders below ask for
    /// them by the same names.
    /// </summary>
    const string RAMPART = "muralla.jpg", SLATE = "pizarra.jpg";

    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Fortress() =>
    [
        Shape("FortWall01", s => Rampart(s, 430, banner: false)),
        Shape("FortWall02", s => Rampart(s, 430, banner: true)),
        Shape("FortWall03", s => Rampart(s, 90, banner: false)),
        Shape("FortTower01", s => FortTower(s, 190, 640)),
        Shape("FortGate01", FortGate),
        Shape("FortKeep01", Keep),
        Shape("FortBanner01", WarBanner),
        Shape("Ballista01", Ballista),
        Shape("Tent02", s => Tent(s, BLUE_CLOTH)),
        Shape("Tent03", s => RidgeTent(s, GREEN_CLOTH)),
        Shape("Tent04", s => RidgeTent(s, AWNING)),
    ];

    /// <summary>
    /// Hands each finished picture to both under its name. The blocks are multiplied by a cloud
    /// pattern so that large walls look weathered: where the clouds give 0.5 the factor is 0.86 +
    /// 0.13 = 0.99. The alpha factor is 1 and changes nothing.
    /// </summary>
    static void FortressTextures(Action<string, Picture> both, int seed)
    {
        both(RAMPART, Surfaces.Blocks(new(186, 174, 156), new(132, 120, 106), 6, 4, seed + 3).Times((u, v) => new(new Vector3(0.86f + 0.26f * Noise.Clouds(u, v, 4, seed)), 1)));
        both(SLATE, Surfaces.Shingles(new(78, 94, 124), 9, 9, seed));
    }

    /// <summary>Four tiles along x, its face ahead. It ends a little late, so that neighbours leave no gap.</summary>
    static void Rampart(Sculptor s, float high, bool banner)
    {
        // Four more than the 400 of four tiles, so each end runs 2 into its neighbour.
        const float LONG = 404, THICK = 110;
        // The body goes from -80 to high, so that uneven ground shows no gap under it. For 430
        // that is a middle of 175 and a height of 510.
        s.Cover(RAMPART, 300).Box(new(0, 0, high / 2 - 40), new(LONG, THICK, high + 80)).Box(new(0, -6, 16), new(LONG, THICK + 40, 60), 0.94f);
        s.Cover(ROCK, 160).Box(new(0, 0, high + 6), new(LONG, THICK + 30, 18));
        // Battlements at -150, -50, 50 and 150. The next wall, 400 further, goes on at 250, so the
        // rhythm holds across the joint.
        for (float x = -150; x <= 150; x += 100)
            s.Cover(RAMPART, 300).Box(new(x, -THICK / 2 + 4, high + 42), new(56, 26, 56));
        // A banner needs a high wall, for its hem hangs 330 below the top: at 430 it ends at 100,
        // while on the wall of 90 it would end under the ground.
        if (!banner)
            return;
        s.Cover(IRON, 60).Box(new(0, -THICK / 2 - 12, high - 50), new(150, 6, 6));
        s.Paint(RED_CLOTH).Plate(new(-62, -THICK / 2 - 16, high - 330), new(62, -THICK / 2 - 16, high - 330), new(62, -THICK / 2 - 12, high - 52), new(-62, -THICK / 2 - 12, high - 52));
    }

    static void FortTower(Sculptor s, float radius, float high)
    {
        // The foot widens to 1.2 of the radius below the ground, and the wall narrows to 0.96 at
        // the top. The radius a caller gives therefore holds only at z 90.
        s.Cover(RAMPART, 300).Loft(16, new(new(0, 0, -60), radius * 1.2f, radius * 1.2f), new(new(0, 0, 90), radius, radius), new(new(0, 0, high), radius * 0.96f, radius * 0.96f));
        s.Cover(ROCK, 160).Loft(16, new(new(0, 0, high - 10), radius, radius), new(new(0, 0, high + 40), radius * 1.24f, radius * 1.24f), new(new(0, 0, high + 70), radius * 1.24f, radius * 1.24f));
        for (int i = 0; i < 8; i++)
        {
            float angle = i * MathF.Tau / 8;
            // The angle is in radians and turnZ in degrees. The added 90 turns the long side of
            // the block along the rim: at angle 0 it stands at positive x and runs along y.
            s.At(MathF.Cos(angle) * radius * 1.14f, MathF.Sin(angle) * radius * 1.14f, high + 98, turnZ: angle * 180 / MathF.PI + 90).Cover(RAMPART, 300).Box(default, new(radius * 0.5f, 26, 60));
        }
        // The last battlement's placement is still in force, so it has to be cleared before the
        // roof, or the roof would stand on the rim.
        s.At().Cover(SLATE, 240).Loft(16, new(new(0, 0, high + 70), radius * 0.98f, radius * 0.98f), new(new(0, 0, high + 240), radius * 0.5f, radius * 0.5f), new(new(0, 0, high + 420), 0, 0));
        // The slits are at shares of the height and so fit each tower. They lie 3 to 5 outside the
        // radius, because plates within the wall would not be seen.
        foreach (float z in (float[])[high * 0.4f, high * 0.72f])
            s.Paint(NIGHT).Plate(new(-11, -radius - 5, z), new(11, -radius - 5, z), new(11, -radius - 3, z + 84), new(-11, -radius - 3, z + 84));
        // The pole starts 20 below the tip of the roof, so that it grows out of the slate.
        Flag(s, new(0, 0, high + 400));
    }

    /// <summary>Two towers, and between them a way along y that is four tiles wide. Its grating is up.</summary>
    static void FortGate(Sculptor s)
    {
        const float HALF = 210, HIGH = 360;
        foreach (int side in (int[])[-1, 1])
        {
            // Stand and not At, since FortTower calls At itself and would lose the place given
            // here.
            s.Stand(side * 400);
            FortTower(s, 180, 600);
            s.Stand().At(side * 300, -216, 320, scale: 1.2f);
            s.Paint(RED_CLOTH).Plate(new(-50, 0, -190), new(50, 0, -190), new(50, 6, 90), new(-50, 6, 90));
        }
        // The bridge spans 360 to 580 and leaves the way below it free. Its half width of 240
        // reaches into the towers, whose near sides are at about 220.
        s.At().Cover(RAMPART, 300).Box(new(0, 0, HIGH + 110), new(HALF * 2 + 60, 220, 220)).Cover(ROCK, 160).Box(new(0, 0, HIGH + 224), new(HALF * 2 + 60, 250, 18));
        for (float x = -180; x <= 180; x += 90)
            s.Cover(RAMPART, 300).Box(new(x, -110, HIGH + 260), new(52, 26, 56));
        s.Cover(IRON, 60);
        // Seven spikes hang from the bridge down to 270, so the way is clear below that height.
        for (float x = -180; x <= 180; x += 60)
            s.Loft(4, new(new(x, -20, HIGH + 4), 8, 8), new(new(x, -20, HIGH - 60), 7, 7), new(new(x, -20, HIGH - 90), 0, 0));
        s.Box(new(0, -20, HIGH - 30), new(HALF * 2, 12, 12));
        // Each layer lies further ahead than the one below, disc front at -126 and cloth at -129,
        // or the cloth would be hidden.
        s.Cover(GOLD, 120).Loft(10, new(new(0, -112, HIGH + 110), 74, 74), new(new(0, -126, HIGH + 110), 60, 60)).Paint(RED_CLOTH, new(0.2f, 0.3f, 0.8f, 0.8f)).Plate(new(-36, -129, HIGH + 74), new(36, -129, HIGH + 74), new(36, -129, HIGH + 146), new(-36, -129, HIGH + 146));
    }

    /// <summary>The house of whoever rules here: nine tiles wide, its door ahead.</summary>
    static void Keep(Sculptor s)
    {
        const float HALF = 440, HIGH = 820;
        s.Cover(RAMPART, 340).Box(new(0, 0, HIGH / 2 - 40), new(HALF * 2, HALF * 2, HIGH + 80), 0.97f).Box(new(0, 0, 30), new(HALF * 2 + 90, HALF * 2 + 90, 140), 0.93f);
        s.Cover(ROCK, 200).Box(new(0, 0, HIGH + 10), new(HALF * 2 + 60, HALF * 2 + 60, 40));
        foreach (int side in (int[])[-1, 1])
        {
            // The corner towers are 950 high to overtop the walls of 820. Stand is cleared
            // afterwards, because the windows are given in the keep's own measures.
            s.Stand(side * HALF, -HALF);
            FortTower(s, 150, HIGH + 130);
            s.Stand(side * HALF, HALF);
            FortTower(s, 150, HIGH + 130);
            s.Stand();
            foreach (float z in (float[])[330, 560])
                s.Paint(WINDOW).Plate(new(side * 190 - 34, -HALF - 2, z), new(side * 190 + 34, -HALF - 2, z), new(side * 190 + 34, -HALF + 6, z + 130), new(side * 190 - 34, -HALF + 6, z + 130));
        }
        s.Cover(SLATE, 260).Box(new(0, 0, HIGH + 150), new(HALF * 1.7f, HALF * 1.7f, 260), 0.2f);
        // The scale enlarges the position as well, so the height is divided by it first: 1090 /
        // 2.4 is about 454, which comes out at 1090 again, 10 below the top of the roof.
        Flag(s.At(scale: 2.4f), new(0, 0, (HIGH + 270) / 2.4f));
        // The flag's scale has to be cleared before anything else is built. The porch ends at 535
        // ahead of the middle and the door at 537, so the door shows on its front.
        s.At().Cover(ROCK, 200).Box(new(0, -HALF - 40, 170), new(330, 110, 360)).Paint(DOOR).Plate(new(-104, -HALF - 97, 10), new(104, -HALF - 97, 10), new(104, -HALF - 97, 300), new(-104, -HALF - 97, 300));
        // The steps go down as they come forward, with tops at 35, 24, 13 and 2, and each is 40
        // wider than the one above.
        for (int i = 0; i < 4; i++)
            s.Cover(ROCK, 160).Box(new(0, -HALF - 130 - i * 44, 10 - i * 11), new(380 + i * 40, 60, 50));
        s.Paint(RED_CLOTH).Plate(new(-90, -HALF - 14, 380), new(90, -HALF - 14, 380), new(90, -HALF - 4, 760), new(-90, -HALF - 4, 760));
    }

    static void WarBanner(Sculptor s)
    {
        s.Cover(ROCK, 100).Box(new(0, 0, 14), new(70, 70, 48), 0.7f).Cover(TIMBER, 60).Loft(6, new(new(0, 0, 20), 8, 8), new(new(0, 0, 420), 5, 5)).Box(new(0, -8, 400), new(120, 7, 7));
        s.Cover(GOLD, 60).Loft(6, new(new(0, 0, 416), 12, 12), new(new(0, 0, 452), 0, 0)).Paint(RED_CLOTH).Sheet(new(-52, -14, 170), new(52, -14, 170), new(52, -10, 398), new(-52, -10, 398));
    }

    /// <summary>Aims ahead.</summary>
    static void Ballista(Sculptor s)
    {
        // The placement set at the end tilts stock, bow, strings and bolt together. It holds until
        // the At() after the bolt, so what is built between them is measured from the top of the
        // post.
        s.Cover(TIMBER, 80).Box(new(0, 30, 30), new(150, 190, 20)).Box(new(0, 30, 80), new(34, 34, 100)).At(0, 0, 132, turnX: -12).Box(default, new(34, 300, 26));
        foreach (int side in (int[])[-1, 1])
        {
            s.Loft(5, new(new(0, -120, 8), 11, 11), new(new(side * 90, -112, 8), 9, 9), new(new(side * 170, -60, 8), 5, 5));
            // The string runs back to y 90, where the bolt begins, so the bow is drawn. Timber is
            // set again at the end because the next round's arm does not choose a picture.
            s.Cover(CLOTH, 40).Loft(3, new(new(side * 168, -62, 10), 1.6f, 1.6f), new(new(0, 90, 18), 1.6f, 1.6f)).Cover(TIMBER, 80);
        }
        s.Cover(IRON, 60).Loft(5, new(new(0, 90, 20), 4, 4), new(new(0, -190, 20), 4, 4), new(new(0, -240, 20), 0, 0)).At();
        foreach (int side in (int[])[-1, 1])
            s.Cover(TIMBER, 60).Loft(12, new(new(side * 76, 50, 36), 38, 38), new(new(side * 92, 50, 36), 38, 38));
    }

    /// <summary>Two slopes of cloth over a beam along y, open ahead.</summary>
    static void RidgeTent(Sculptor s, string cloth)
    {
        const float HALF = 150, DEEP = 190, HIGH = 230;
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 low = new(side * HALF, -DEEP, 0), back = new(side * HALF, DEEP, 0), top = new(0, -DEEP - 20, HIGH), far = new(0, DEEP + 10, HIGH);
            // The corners go round differently on each side, so that both slopes face outwards
            // with the lower edge first.
            s.Paint(cloth, new(0, 0, 3, 1)).Sheet(side < 0 ? back : low, side < 0 ? low : back, side < 0 ? top : far, side < 0 ? far : top);
            // The last corner is given twice, which makes a triangle of the sheet. The two flaps
            // leave an entrance 92 wide at the ground.
            s.Paint(cloth).Sheet(low, new(side * 46, -DEEP + 4, 0), new(0, -DEEP, HIGH - 4), new(0, -DEEP, HIGH - 4));
            // The foot is at 162 and the top leans 14 past the middle, so the two poles cross near
            // z 239, just where the ridge beam lies.
            s.Cover(TIMBER, 60).Loft(5, new(new(side * HALF * 1.08f, -DEEP - 10, -8), 6, 6), new(new(-side * 14, -DEEP - 10, HIGH + 30), 4, 4));
        }
        s.Paint(cloth).Sheet(new(HALF, DEEP, 0), new(-HALF, DEEP, 0), new(0, DEEP, HIGH), new(0, DEEP, HIGH));
        s.Cover(TIMBER, 60).Loft(5, new(new(0, -DEEP - 40, HIGH + 4), 6, 6), new(new(0, DEEP + 30, HIGH + 4), 6, 6));
        s.Paint(STRAW, new(0, 0, 1, 1)).Ball(new(20, 40, 6), new(60, 110, 22), 9, 4);
    }
}
