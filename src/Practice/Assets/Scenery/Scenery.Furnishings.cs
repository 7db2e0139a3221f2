/*
 * Builds the small things of a village, such as fences, signs, a cart, barrels, a chest and a
 * table. Furnishings pairs names with actions that run later with a Sculptor; the plainest shapes
 * are written right in the list. A chosen picture holds until the next one, so several builders
 * set it again before they return to wood.
 */
using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Furnishings() =>
    [
        Shape("Fence01", s => Fence(s, 200)),
        Shape("Fence02", s => Fence(s, 100)),
        Shape("Sign01", s => Sign(s, 1)),
        Shape("Sign02", s => Sign(s, 0.7f)),
        Shape("Carriage01", Cart),
        Shape("HouseEtc02", Crates),
        Shape("Straw01", s => s.Paint(STRAW, new(0, 0, 2, 1)).Loft(12, new(new(-50, 0, 44), 44, 44), new(new(50, 0, 44), 44, 44))),
        Shape("Straw02", s => s.Rough(10, 40).Paint(STRAW, new(0, 0, 3, 1)).Loft(10, new(new(0, 0, -5), 110, 110), new(new(0, 0, 90), 90, 90), new(new(0, 0, 170), 0, 0)).Rough(0)),
        Shape("TreasureDrum01", s => Barrel(s, default)),
        Shape("TreasureChest01", Chest),
        Shape("Furniture01", Table),
        Shape("Furniture03", s => s.Cover(TIMBER, 60).Box(new(0, 0, 40), new(120, 34, 10)).Box(new(-46, 0, 18), new(10, 28, 36)).Box(new(46, 0, 18), new(10, 28, 36))),
        Shape("PoseBox01", s => s.Cover(BOARDS, 80).Box(new(0, 0, 25), new(50, 50, 50))),
    ];

    static void Fence(Sculptor s, float length)
    {
        s.Cover(TIMBER, 70);
        // Both ends get a post: five for a length of 200, three for 100. Lengths should be
        // multiples of 50, or the last post misses the end of the rails.
        for (float x = -length / 2; x <= length / 2; x += 50)
            s.Box(new(x, 0, 40), new(12, 12, 110), 0.8f);
        s.Box(new(0, -6, 44), new(length, 6, 12)).Box(new(0, -6, 74), new(length, 6, 12));
    }

    static void Sign(Sculptor s, float size)
    {
        // The scale covers post, board and picture alike, so it is cleared only at the very end.
        s.At(scale: size).Cover(TIMBER, 70).Box(new(0, 4, 80), new(12, 12, 170));
        // The picture is at y -11, one ahead of the board's front at -10; in the same plane the
        // two would flicker.
        s.Cover(BOARDS, 90).Box(new(0, -6, 132), new(128, 8, 64)).Paint(SIGN).Plate(new(-64, -11, 100), new(64, -11, 100), new(64, -11, 164), new(-64, -11, 164)).At();
    }

    static void Cart(Sculptor s)
    {
        s.Cover(BOARDS, 120).Box(new(0, 0, 66), new(120, 210, 12));
        // Sides and a back only: the cart is open ahead, where the shafts are.
        s.Box(new(-58, 0, 92), new(8, 210, 44)).Box(new(58, 0, 92), new(8, 210, 44)).Box(new(0, 102, 92), new(112, 8, 44));
        s.Paint(STRAW, new(0, 0, 2, 1)).Ball(new(0, 10, 84), new(52, 86, 44), 10, 5);
        Lantern(s, new(58, -100, 100));
        s.Cover(TIMBER, 60).Box(new(-34, -170, 60), new(9, 150, 9)).Box(new(34, -170, 60), new(9, 150, 9));
        foreach (float side in new[] { -1f, 1 })
        {
            // Radius and height of the axle are both 44, so the wheels just touch the ground.
            s.Loft(14, new(new(side * 66, 40, 44), 44, 44), new(new(side * 78, 40, 44), 44, 44));
            // The hub juts out 2 inside and 6 outside. Timber is set again for the wheel of the
            // next round.
            s.Paint(IRON).Loft(8, new(new(side * 64, 40, 44), 10, 10), new(new(side * 84, 40, 44), 10, 10)).Cover(TIMBER, 60);
        }
    }

    static void Barrel(Sculptor s, Vector3 foot)
    {
        // The rings are counted from foot, so a caller can put barrels anywhere, even on top of
        // each other, without At.
        s.Cover(BOARDS, 70).Loft(11, new(foot, 26, 26), new(foot + new Vector3(0, 0, 38), 33, 33), new(foot + new Vector3(0, 0, 76), 26, 26));
        // A hoop has to be wider than the barrel at its height: at 14 the wood measures about 28.6
        // and the hoop 31.5.
        foreach (float z in new[] { 14f, 58 })
            s.Cover(IRON, 60).Loft(11, new(foot + new Vector3(0, 0, z), 31.5f, 31.5f), new(foot + new Vector3(0, 0, z + 6), 32, 32));
    }

    static void Chest(Sculptor s)
    {
        // The lid is a lying cylinder whose lower half is hidden in the box. Its radius of 27
        // matches half the depth of 54, and it rises 22 above the edge.
        s.Cover(BOARDS, 80).Box(new(0, 0, 22), new(84, 54, 44)).Loft(12, new(new(-42, 0, 44), 27, 22), new(new(42, 0, 44), 27, 22));
        s.Cover(IRON, 60).Box(new(-30, 0, 24), new(9, 58, 50)).Box(new(30, 0, 24), new(9, 58, 50)).Box(new(0, -29, 42), new(16, 6, 20));
    }

    static void Table(Sculptor s)
    {
        s.Cover(BOARDS, 100).Box(new(0, 0, 74), new(160, 84, 9)).Cover(TIMBER, 60);
        // The legs end at 70, half a unit inside the table top, which begins at 69.5.
        foreach (var (x, y) in new[] { (-68f, -32f), (68, -32), (-68, 32), (68, 32) })
            s.Box(new(x, y, 35), new(11, 11, 70));
    }
}
