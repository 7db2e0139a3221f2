/*
 * Builds houses, house walls, loose roofs, a windmill and a tent from boxes, plates and lofts.
 * Buildings pairs each model name with the function that shapes it on a sculptor. Cottage puts
 * together Beams, Gable, Chimney, Window and Lantern, while Panel and LooseRoof make the separate
 * walls and roofs of houses one can enter. The front is negative y and z is up. Cover and Paint
 * hold until the next such call, and a plate faces the side that its corner order gives, so
 * neither order may be shuffled.
 */
using System.Numerics;

namespace Orvane.Practice;

static partial class Scenery
{
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Buildings() =>
    [
        Shape("House01", s => Cottage(s, new(520, 400, 230), ROOF)),
        Shape("House02", s => Cottage(s, new(620, 460, 380), ROOF)),
        Shape("House03", s => Cottage(s, new(460, 380, 220), STRAW)),
        Shape("House04", Windmill),
        Shape("House05", s => Cottage(s, new(760, 480, 260), STRAW)),
        Shape("HouseWall01", s => Panel(s, 200, opening: false)),
        Shape("HouseWall02", s => Panel(s, 200, opening: false, window: true)),
        Shape("HouseWall03", s => Panel(s, 200, opening: true)),
        Shape("HouseWall04", s => Panel(s, 100, opening: false)),
        Shape("HouseWall05", s => LooseRoof(s, 900, 700)),
        Shape("HouseWall06", s => LooseRoof(s, 500, 400)),
        Shape("Tent01", s => Tent(s, CLOTH)),
    ];

    /// <summary>A half-timbered house, its door to the front.</summary>
    static void Cottage(Sculptor s, Vector3 size, string roof)
    {
        float half = size.X / 2, deep = size.Y / 2, high = size.Z, rise = size.Y * 0.52f;
        s.Cover(WALL, 200).Box(new(0, 0, 5), new(size.X + 24, size.Y + 24, 90));
        // Boxes take centre and size: with high 230 this one is 190 tall around 135, so it spans
        // 40 to 230 and sinks ten into the stone base, which ends at 50.
        s.Cover(PLASTER, 300).Box(new(0, 0, high / 2 + 20), new(size.X, size.Y, high - 40));
        Beams(s, half, deep, high);
        Gable(s, roof, new(0, 0, high), size.X, size.Y, rise, 46);
        foreach (float side in new[] { -1f, 1 })
        {
            // Multiplying y by side swaps the two corners at the other end, so both gable walls
            // face outwards. The top is given twice because Plate wants four corners.
            Vector3 low = new(side * half, -side * deep, high), back = new(side * half, side * deep, high), top = new(side * half, 0, high + rise);
            s.Cover(PLASTER, 300).Plate(low, back, top, top);
        }

        Chimney(s, new(half * 0.5f, deep * 0.4f, high + rise * 0.3f), rise);
        s.Paint(DOOR).Plate(new(-46, -deep - 14, 50), new(46, -deep - 14, 50), new(46, -deep - 14, 206), new(-46, -deep - 14, 206));
        s.Cover(TIMBER, 80).Box(new(-54, -deep - 8, 130), new(14, 16, 168)).Box(new(54, -deep - 8, 130), new(14, 16, 168)).Box(new(0, -deep - 8, 209), new(122, 18, 12));
        s.Cover(ROCK, 100).Box(new(0, -deep - 40, 24), new(130, 60, 52));
        Lantern(s, new(80, -deep - 14, 180));
        // A row needs floor + 90 below high + 20: a house 230 high gets one row, at 110, and one
        // of 380 gets two, at 110 and 260.
        for (float floor = 110; floor + 90 < high + 20; floor += 150)
        {
            foreach (float x in new[] { -half * 0.62f, half * 0.62f })
                Window(s, new(x, -deep - 4, floor), Vector3.UnitX);
            Window(s, new(half + 4, 0, floor), Vector3.UnitY);
            Window(s, new(-half - 4, 0, floor), -Vector3.UnitY);
            Window(s, new(0, deep + 4, floor), -Vector3.UnitX);
        }
    }

    static void Beams(Sculptor s, float half, float deep, float high)
    {
        s.Cover(TIMBER, 90);
        foreach (float x in new[] { -1f, 1 })
        {
            foreach (float y in new[] { -1f, 1 })
                s.Box(new(x * half, y * deep, high / 2 + 25), new(22, 22, high - 50));
            s.Box(new(x * half, 0, high - 8), new(18, deep * 2, 18)).Box(new(x * half * 0.33f, -deep, high / 2 + 25), new(14, 16, high - 50));
        }
        s.Box(new(0, -deep, high - 8), new(half * 2, 18, 18)).Box(new(0, deep, high - 8), new(half * 2, 18, 18));
    }

    /// <summary>A window in the wall, and the way along the wall to its right side.</summary>
    static void Window(Sculptor s, Vector3 foot, Vector3 right)
    {
        // The pane faces the way of right cross up: UnitX gives negative y, the front, and UnitY
        // gives positive x. A reversed right turns the window into the wall.
        Vector3 up = Vector3.UnitZ * 74, wide = right * 30;
        s.Paint(WINDOW).Plate(foot - wide, foot + wide, foot + wide + up, foot - wide + up);
    }

    /// <summary>
    /// The shaft begins 0.15 of the height below its foot, to be buried in the roof. Cottage sets
    /// the foot at 0.3 of the rise, so the shaft ends at 1.25, a quarter of the rise above the
    /// ridge.
    /// </summary>
    static void Chimney(Sculptor s, Vector3 foot, float height) =>
        s.Cover(WALL, 120).Box(foot + new Vector3(0, 0, height * 0.4f), new(54, 54, height * 1.1f)).Cover(ROCK, 80).Box(foot + new Vector3(0, 0, height * 0.96f), new(68, 68, 14));

    /// <summary>Two roof planes with their ridge along x.</summary>
    static void Gable(Sculptor s, string texture, Vector3 centre, float width, float depth, float rise, float eaves)
    {
        // The eaves carry on the roof's slope below the wall top: for depth 400 and rise 208 the
        // slope is 1.04, so eaves of 46 hang 47.84 lower.
        float half = width / 2 + eaves, slope = rise / (depth / 2), deep = depth / 2 + eaves, low = centre.Z - eaves * slope;
        const float THICK = 14;
        foreach (float side in new[] { -1f, 1 })
        {
            Vector3 a = new(centre.X + side * half, centre.Y + side * deep, low), b = new(centre.X - side * half, centre.Y + side * deep, low);
            Vector3 c = new(centre.X - side * half, centre.Y, centre.Z + rise), d = new(centre.X + side * half, centre.Y, centre.Z + rise);
            var up = Vector3.UnitZ * THICK;
            s.Cover(texture, 240).Plate(a + up, b + up, c + up, d + up);
            // Underside, eaves edge and both ends. The ridge edge is left out, because the two
            // halves meet there.
            s.Cover(TIMBER, 120).Plate(b, a, d, c).Plate(a, b, b + up, a + up).Plate(d, a, a + up, d + up).Plate(b, c, c + up, b + up);
        }
    }

    /// <summary>A piece of the wall of a house that one can enter; it runs along x.</summary>
    static void Panel(Sculptor s, float length, bool opening, bool window = false)
    {
        const float HIGH = 240;
        if (opening)
        {
            // Each side piece takes 0.22 of the length, so a panel of 200 keeps a gap of 112 in
            // the middle, 212 high under the beam of the next line.
            s.Cover(PLASTER, 300).Box(new(-length * 0.39f, 0, HIGH / 2), new(length * 0.22f, 24, HIGH)).Box(new(length * 0.39f, 0, HIGH / 2), new(length * 0.22f, 24, HIGH));
            s.Box(new(0, 0, HIGH - 14), new(length, 24, 28));
        }
        else
            s.Cover(PLASTER, 300).Box(new(0, 0, HIGH / 2), new(length, 24, HIGH));
        s.Cover(TIMBER, 90).Box(new(0, 0, HIGH), new(length, 34, 16));
        foreach (float side in new[] { -1f, 1 })
            s.Box(new(side * length / 2, 0, HIGH / 2), new(16, 32, HIGH));
        if (!window)
            return;

        Window(s, new(0, -14, 110), Vector3.UnitX);
        Window(s, new(0, 14, 110), -Vector3.UnitX);
        Halo(s, new(0, -30, 150), 60);
    }

    /// <summary>A glow around a lamp or a window, to be seen from the front and from behind.</summary>
    static void Halo(Sculptor s, Vector3 centre, float radius)
    {
        Vector3 up = new(0, 0, radius), wide = new(radius, 0, 0);
        s.Paint(GLOW).Plate(centre - wide - up, centre + wide - up, centre + wide + up, centre - wide + up);
    }

    static void Lantern(Sculptor s, Vector3 place)
    {
        s.Cover(IRON, 60).Box(place + new Vector3(0, 0, 18), new(18, 18, 6)).Paint(WINDOW).Box(place, new(14, 14, 28));
        Halo(s, place - new Vector3(0, 12, 0), 46);
    }

    /// <summary>Roofs of houses that one can enter are models of their own, because they vanish then.</summary>
    static void LooseRoof(Sculptor s, float width, float depth)
    {
        float rise = depth * 0.42f, half = width / 2, deep = depth / 2;
        // The 240 here and below is the height of Panel's walls; they must change together, or the
        // roof floats or sinks.
        Gable(s, ROOF, new(0, 0, 240), width, depth, rise, 40);
        foreach (float side in new[] { -1f, 1 })
            s.Cover(PLASTER, 300).Plate(new(side * half, -side * deep, 240), new(side * half, side * deep, 240), new(side * half, 0, 240 + rise), new(side * half, 0, 240 + rise));
        Chimney(s, new(half * 0.5f, deep * 0.4f, 240 + rise * 0.3f), rise);
    }

    static void Windmill(Sculptor s)
    {
        s.Cover(WALL, 220).Loft(12, new(new(0, 0, -20), 190, 190), new(new(0, 0, 160), 168, 168));
        s.Cover(PLASTER, 300).Loft(12, new(new(0, 0, 160), 164, 164), new(new(0, 0, 480), 120, 120));
        s.Cover(ROOF, 200).Loft(12, new(new(0, 0, 470), 150, 150), new(new(0, 0, 560), 80, 80), new(new(0, 0, 620), 0, 0));
        s.Paint(DOOR).Plate(new(-46, -186, 0), new(46, -186, 0), new(46, -178, 150), new(-46, -178, 150));
        s.Cover(TIMBER, 90).Loft(8, new(new(0, -110, 450), 14, 14), new(new(0, -206, 450), 12, 12));
        for (int i = 0; i < 4; i++)
        {
            // At moves the origin to the hub and turns it, so each sail is drawn upright from
            // there; the angles are 22, 112, 202 and 292.
            s.At(0, -196, 450, turnY: 22 + i * 90).Cover(TIMBER, 90).Box(new(0, 0, 150), new(12, 8, 300));
            s.Paint(CLOTH).Sheet(new(8, -2, 60), new(70, -2, 60), new(70, -2, 296), new(8, -2, 296));
        }
        // Back to the plain frame, or whatever is drawn next on this sculptor would follow the
        // last sail.
        s.At();
    }

    static void Tent(Sculptor s, string cloth)
    {
        // The wall leans in to 170, then the loft steps out to 200 within two units of height,
        // which makes the roof overhang.
        s.Paint(cloth, new(0, 0, 3, 1)).Loft(8, new(new(0, 0, -4), 190, 190), new(new(0, 0, 130), 170, 170), new(new(0, 0, 132), 200, 200), new(new(0, 0, 210), 80, 80), new(new(0, 0, 290), 0, 0));
        s.Cover(BOARDS, 100).Plate(new(-46, -190, 0), new(46, -190, 0), new(40, -182, 126), new(-40, -182, 126));
        Flag(s, new(0, 0, 280));
    }
}
