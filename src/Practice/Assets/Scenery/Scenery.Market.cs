/*
 * Builds the places of trade: three stalls, the smith's anvil and forge, a rack of weapons, a bar,
 * a puddle, a carpet and a stack of crates. Market pairs names with builders. Stall draws the
 * counter and awning, then calls the goods action it was given, and Fruit, Bottles and Scrolls lay
 * their wares out from COUNTER in the stall's own space. Paint and placement carry over between
 * calls, so goods choose their own paint, and builders that use At end with a plain At().
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Where the merchants of the town stand, each with what he sells.</summary>
static partial class Scenery
{
    /// <summary>
    /// Height on which the goods stand. The board's top lies at 78.5, half a unit higher, so wares
    /// sink in slightly instead of floating.
    /// </summary>
    const float COUNTER = 78;

    /// <summary>
    /// The puddle and the carpet are flat plates raised 1.5 and 2 above zero, which keeps them from
    /// lying in the same plane as ground at that height.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Market() =>
    [
        Shape("Furniture02", s => Stall(s, CLOTH, Fruit)),
        Shape("Furniture04", s => Stall(s, GREEN_CLOTH, Bottles)),
        Shape("Furniture05", Anvil),
        Shape("Furniture06", Forge),
        Shape("Furniture07", s => Stall(s, BLUE_CLOTH, Scrolls)),
        Shape("HouseEtc01", Weapons),
        Shape("HouseEtc03", s => s.Paint(PUDDLE).Plate(new(-90, -70, 1.5f), new(90, -70, 1.5f), new(90, 70, 1.5f), new(-90, 70, 1.5f))),
        Shape("Curtain01", s => s.Paint(CARPET).Plate(new(-60, -110, 2), new(60, -110, 2), new(60, 110, 2), new(-60, 110, 2))),
        Shape("Beer01", Bar),
    ];

    /// <summary>A counter under an awning that falls to the front.</summary>
    static void Stall(Sculptor s, string awning, Action<Sculptor> goods)
    {
        s.Cover(BOARDS, 100).Box(new(0, 0, COUNTER - 4), new(180, 84, 9)).Box(new(0, -34, 40), new(172, 6, 66));
        s.Cover(TIMBER, 60);
        // The back posts end at 230 and the front ones at 182, following the slope of the awning,
        // which falls from 236 to 176.
        foreach (int side in (int[])[-1, 1])
            s.Box(new(side * 92, -52, 90), new(8, 8, 184)).Box(new(side * 92, 52, 114), new(8, 8, 232));
        s.Paint(awning, new(0, 0, 2, 1)).Sheet(new(-106, -86, 176), new(106, -86, 176), new(106, 66, 236), new(-106, 66, 236));
        // This strip hangs 20 down from the front edge and starts 1 above it, so no slit shows
        // between the two.
        s.Sheet(new(-106, -88, 156), new(106, -88, 156), new(106, -87, 177), new(-106, -87, 177));
        // The awning is still the current paint here, so goods must set another before they draw.
        goods(s);
    }

    static void Fruit(Sculptor s)
    {
        for (int i = 0; i < 4; i++)
        {
            float x = -66 + i * 44;
            s.Cover(BOARDS, 60).Box(new(x, -6, COUNTER + 5), new(38, 54, 12));
            s.Paint(i % 2 == 0 ? PUMPKIN : OAK + "-copa.jpg");
            // The fruit zigzags: x switches between 9 left and 9 right of the middle while y moves
            // on by 8, which packs five into one crate.
            for (int fruit = 0; fruit < 5; fruit++)
                s.Ball(new(x - 9 + fruit % 2 * 18, -22 + fruit * 8, COUNTER + 14), new(9), 6, 4);
        }
    }

    static void Bottles(Sculptor s)
    {
        string[] glass = [RED_PAPER, BLUE_GLASS, GREEN_PAPER, GOLD];
        for (int i = 0; i < 14; i++)
        {
            // Fourteen bottles stand in two rows of seven. Size comes from the number i, so each
            // bottle gets its own.
            float x = -78 + i % 7 * 26, y = i < 7 ? -22 : 12, size = 0.8f + 0.4f * Noise.Random(i, 0, 4);
            // Steps of 3 through four colours give 0, 3, 2, 1 and so on. Bottle 7, behind bottle
            // 0, gets colour 1, so the two rows never match front to back.
            Bottle(s, glass[i * 3 % glass.Length], new(x, y, COUNTER), size);
        }
        s.Cover(TIMBER, 60).Box(new(0, 44, 140), new(176, 20, 5));
        for (int i = 0; i < 6; i++)
            Bottle(s, glass[i % glass.Length], new(-70 + i * 28, 44, 142), 0.9f);
    }

    static void Bottle(Sculptor s, string glass, Vector3 foot, float size)
    {
        // Gives a point above the foot, scaled by size; unlike the sculptor's At it moves nothing.
        // At size 0.9 the neck ends at 27 and the cork at 31.5.
        Vector3 At(float height) => foot + new Vector3(0, 0, height * size);
        s.Paint(glass).Loft(7, new(foot, 8 * size, 8 * size), new(At(14), 9 * size, 9 * size), new(At(22), 3.5f * size, 3.5f * size), new(At(30), 3.5f * size, 3.5f * size));
        s.Paint(BARK).Loft(5, new(At(30), 3 * size, 3 * size), new(At(35), 3 * size, 3 * size));
    }

    static void Scrolls(Sculptor s)
    {
        for (int i = 0; i < 7; i++)
        {
            float x = -70 + i * 13;
            s.Paint(PAPER).Loft(6, new(new(x, -32, COUNTER + 6), 6, 6), new(new(x + 4, 18, COUNTER + 6), 6, 6));
        }
        string[] covers = [RED_PAPER, GREEN_PAPER, BLUE_GLASS];
        // Each book is 7 thick in a step of 8 and turned 17 degrees further, from -30 to 38. The
        // pile ends at 39.5 above COUNTER, just under the golden foot at 40.
        for (int i = 0; i < 5; i++)
            s.At(44, 4, COUNTER + i * 8, turnZ: i * 17 - 30).Cover(covers[i % covers.Length], 60).Box(new(0, 0, 4), new(34, 44, 7));
        // At() must come first: the ball's position counts from the stall, not from the last
        // turned book.
        s.At().Paint(GLOW_BLUE).Ball(new(44, 2, COUNTER + 54), new(13), 10, 6);
        s.Cover(GOLD, 40).Loft(7, new(new(44, 2, COUNTER + 40), 9, 9), new(new(44, 2, COUNTER + 44), 6, 6));
    }

    /// <summary>On a block of wood, with the hammer on top.</summary>
    static void Anvil(Sculptor s)
    {
        s.Cover(BARK, 90).Loft(9, new(new(0, 0, -4), 36, 32), new(new(0, 0, 44), 31, 28));
        s.Cover(IRON, 70).Box(new(0, 0, 50), new(46, 26, 12)).Box(new(0, 0, 62), new(24, 16, 14)).Box(new(4, 0, 76), new(62, 24, 16));
        s.Loft(8, new(new(-26, 0, 77), 11, 8), new(new(-58, 0, 82), 0, 0));
        // The hammer's head is 12 high around 90, so it rests exactly on the anvil's top at 84,
        // and the handle floats 2.5 above it.
        s.Cover(TIMBER, 40).Box(new(12, 6, 89), new(34, 5, 5)).Cover(IRON, 40).Box(new(-6, 6, 90), new(12, 20, 12));
    }

    /// <summary>A hearth of stone with glowing coals under a hood.</summary>
    static void Forge(Sculptor s)
    {
        s.Cover(WALL, 150).Box(new(0, 0, 32), new(190, 110, 84)).Cover(ROCK, 90).Box(new(0, 0, 78), new(200, 120, 10));
        // The coals lie 1.5 above the hearth's top at 83, or the stone would cover them.
        s.Paint(COALS).Plate(new(-60, -36, 84.5f), new(40, -36, 84.5f), new(40, 36, 84.5f), new(-60, 36, 84.5f));
        s.Cover(WALL, 150).Box(new(-10, 46, 150), new(150, 22, 140)).Box(new(-10, 40, 290), new(70, 50, 160));
        s.Cover(IRON, 90).Box(new(-10, 16, 226), new(150, 82, 44), 0.5f);
        s.Cover(BOARDS, 60).Box(new(74, -20, 100), new(26, 60, 26), 0.8f);
        s.Paint(GLOW).Plate(new(-70, -40, 70), new(50, -40, 70), new(50, -20, 150), new(-70, -20, 150));
    }

    /// <summary>Swords and spears that lean on a rack, and shields before it.</summary>
    static void Weapons(Sculptor s)
    {
        s.Cover(TIMBER, 60);
        foreach (int side in (int[])[-1, 1])
            s.Box(new(side * 80, 0, 62), new(9, 9, 128)).Box(new(side * 80, 0, 4), new(9, 60, 8));
        s.Box(new(0, 0, 112), new(168, 8, 8)).Box(new(0, 0, 34), new(168, 8, 8));
        for (int i = 0; i < 6; i++)
        {
            // Feet are 25 apart, and the lean of 7 degrees belongs to the placement, so each
            // weapon below is drawn upright from zero.
            s.At(-62 + i * 25, -8, 8, turnX: -7).Cover(IRON, 60);
            // Weapons 2 and 5 are spears, the others swords. A sword stands on its point: the
            // blade starts at nothing, widens upwards, and has its guard at 94.
            if (i % 3 == 2)
                s.Loft(5, new(default, 3, 3), new(new(0, 0, 150), 2.6f, 2.6f)).Loft(4, new(new(0, 0, 148), 7, 2), new(new(0, 0, 176), 0, 0));
            else
                s.Loft(4, new(new(0, 0, 0), 0, 0), new(new(0, 0, 10), 5, 1.4f), new(new(0, 0, 92), 6, 1.6f)).Cover(GOLD, 40).Box(new(0, 0, 94), new(30, 6, 6)).Cover(TIMBER, 40).Box(new(0, 0, 108), new(5, 5, 22));
        }
        // Drawn flat and then tipped by 72 degrees; the left shield is red and the right one blue.
        foreach (int side in (int[])[-1, 1])
            s.At(side * 42, -30, 26, turnX: -72).Cover(side < 0 ? RED_PAPER : BLUE_GLASS, 60).Loft(12, new(default, 28, 28), new(new(0, 0, 7), 18, 18), new(new(0, 0, 9), 0, 0));
        s.At();
    }

    /// <summary>Two barrels on their sides behind a counter with mugs.</summary>
    static void Bar(Sculptor s)
    {
        s.Cover(BOARDS, 90).Box(new(0, -24, 42), new(170, 40, 84)).Cover(TIMBER, 80).Box(new(0, -24, 88), new(184, 52, 9));
        foreach (int side in (int[])[-1, 1])
        {
            // The belly of 37 around 96 reaches down to 59, and the stand ends at 61, so the
            // barrel sits 2 deep in it.
            s.Cover(BOARDS, 70).Loft(11, new(new(side * 44, 16, 96), 30, 30), new(new(side * 44, 50, 96), 37, 37), new(new(side * 44, 84, 96), 30, 30));
            s.Cover(TIMBER, 60).Box(new(side * 44, 50, 30), new(70, 60, 62));
        }
        // The mugs start at 92, just inside the board's top at 92.5, and the flattened ball is the
        // foam at the brim.
        for (int i = 0; i < 5; i++)
            s.Cover(IRON, 40).Loft(7, new(new(-66 + i * 31, -30, 92), 7, 7), new(new(-66 + i * 31, -30, 110), 8, 8)).Paint(PLASTER).Ball(new(-66 + i * 31, -30, 111), new(7, 7, 4), 7, 4);
    }

    static void Crates(Sculptor s)
    {
        // The third crate starts at 62, the size of the first, and so stands on it. Its bands are
        // 5 wider than the crate, so they stand out on all four sides.
        foreach (var (x, y, z, size, turn) in new[] { (0f, 0f, 0f, 62f, 8f), (66, 10, 0, 50, -14), (14, -4, 62, 44, 30) })
            s.At(x, y, z, turnZ: turn).Cover(BOARDS, 60).Box(new(0, 0, size / 2), new(size)).Cover(TIMBER, 60).Box(new(0, 0, size - 3), new(size + 5, size + 5, 7)).Box(new(0, 0, 4), new(size + 5, size + 5, 7));
        s.At();
    }
}
