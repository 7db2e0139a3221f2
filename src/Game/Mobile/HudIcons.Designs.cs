/*
 * Holds the drawings of the HUD's icons as lists of simple pieces, with the geometry to paint
 * them. HudIcons.Draw picks a list from designs by the number of its HudIcon, and Make paints the
 * pieces in turn, so a later one covers an earlier one. For each pixel Paint turns the point into
 * the piece's own axes and asks DistanceTo, whose result gives a smooth edge. SwapPieces computes
 * the one list that is not written out.
 */
using Orvane.Engine;

namespace Orvane;

// A square of 20 x 20 around its middle; y counts downwards.
partial class HudIcons
{
    enum Form { Box, Disc, Ring, Triangle }
    /// <summary>
    /// Decides the colour in ColorOf: a tint replaces Body and, at 0.65 of its strength, Shade,
    /// while Gold and Ink stay as they are.
    /// </summary>
    enum Role { Body, Shade, Gold, Ink }

    /// <summary>
    /// X and Y are the middle of the piece, from the middle of the icon. Paint cuts off what lies
    /// beyond 10: a disc at y 5 with radius 5.6 ends at 10, not 10.6. Degrees turn the piece
    /// clockwise about its own middle; Paint undoes the turn and the shift before it calls
    /// DistanceTo.
    /// </summary>
    readonly record struct Piece(Form Form, Role Role, float X, float Y, float Width, float Height, float Degrees)
    {
        /// <summary>From a point about the middle of the piece to its edge, negative inside.</summary>
        public float DistanceTo(float x, float y)
        {
            float distance = MathF.Sqrt(x * x + y * y);
            switch (Form)
            {
                case Form.Disc:
                    return distance - Width / 2;
                case Form.Ring:
                    // Width / 2 is the outer radius and Height the thickness, so the line's middle
                    // lies at Width / 2 - Height / 2. With Width 16 and Height 1.6 that is 7.2: a
                    // point there gets -0.8, and points at 6.4 and 8 get 0.
                    return MathF.Abs(distance - Width / 2 + Height / 2) - Height / 2;
                case Form.Triangle:
                    // Half the width gained for each unit downwards from the tip, which is at y =
                    // -Height / 2.
                    float slope = Width / (2 * Height);
                    // The larger of the distances to the base and to the nearer slanted side; the
                    // root makes the sideways gap a perpendicular one. With Width 8 and Height 6
                    // the side is at x 2 where y is 0, and a point at x 3 is 1 / 1.2 = 0.83 away.
                    return MathF.Max(y - Height / 2, (MathF.Abs(x) - (y + Height / 2) * slope) / MathF.Sqrt(1 + slope * slope));
                default:
                    // Past a corner this is less than the true distance, which keeps corners sharp
                    // instead of rounding them: 3 to the right and 4 below the corner gives 4, not
                    // 5.
                    return MathF.Max(MathF.Abs(x) - Width / 2, MathF.Abs(y) - Height / 2);
            }
        }
    }

    /// <summary>
    /// Short names for the tables below. A list in designs has no key but its position, so a new
    /// HudIcon needs its list at the same place, and a list's own order runs from back to front.
    /// </summary>
    const Role BODY = Role.Body, SHADE = Role.Shade, GOLD = Role.Gold, INK = Role.Ink;

    // In the order of the icons' names.
    static readonly Piece[][] designs =
    [
        // Sword
        [
            Box(BODY, 2.83f, -2.83f, 3.4f, 12.5f, 45), Tip(BODY, 7.64f, -7.64f, 3.4f, 3.8f, 45), Box(INK, 2.83f, -2.83f, 0.9f, 9.5f, 45),
            Box(GOLD, -1.56f, 1.56f, 10.5f, 2.4f, 45), Box(SHADE, -3.82f, 3.82f, 2.4f, 5.2f, 45), Disc(GOLD, -5.94f, 5.94f, 1.8f),
        ],
        // Helmet
        [
            Disc(BODY, 0, -1, 7), Box(BODY, 0, 3.2f, 14, 8.4f), Box(INK, 0, 0.6f, 10.6f, 2.4f), Box(INK, 0, 4, 2, 6.6f),
            Box(GOLD, 0, -7.6f, 2, 3.6f), Disc(GOLD, 0, -9, 1.3f),
        ],
        // Chest
        [
            Box(BODY, 0, 0.6f, 17, 13), Box(SHADE, 0, -3.4f, 17, 5), Box(SHADE, -5.6f, 0.6f, 1.8f, 13), Box(SHADE, 5.6f, 0.6f, 1.8f, 13),
            Box(INK, 0, -0.7f, 17, 0.9f), Box(GOLD, 0, 0.4f, 4.2f, 4.8f), Disc(INK, 0, 0.2f, 0.9f), Box(SHADE, 0, -6.2f, 15, 1.4f),
        ],
        // Arch
        [
            Disc(BODY, 0, -2, 7.4f), Box(BODY, 0, 3, 14.8f, 10), Disc(INK, 0, -2, 4.9f), Box(INK, 0, 3, 9.8f, 10),
            Box(GOLD, 0, -0.4f, 4.2f, 4.2f, 45), Box(GOLD, 0, 4.6f, 1.3f, 5), Box(SHADE, 0, 8.4f, 18, 1.8f),
        ],
        // Book
        [
            Box(BODY, 0.4f, 0, 14.4f, 17), Box(SHADE, -6, 0, 2.6f, 17), Box(INK, 1.3f, 0, 10, 13.6f), Box(GOLD, 1.2f, 1.6f, 4.8f, 4.8f, 45),
            Box(GOLD, 4.4f, -4.6f, 3, 0.8f), Box(GOLD, 4.4f, -4.6f, 0.8f, 3), Disc(GOLD, 4.4f, -4.6f, 0.8f),
        ],
        // Helper
        [
            Box(BODY, 0, 0, 3.6f, 19.8f), Box(BODY, 0, 0, 3.6f, 19.8f, 45), Box(BODY, 0, 0, 3.6f, 19.8f, 90), Box(BODY, 0, 0, 3.6f, 19.8f, 135),
            Disc(INK, 0, 0, 7.2f), Ring(BODY, 0, 0, 8, 1.6f), Box(GOLD, 0, 1.4f, 1.9f, 8.6f), Box(GOLD, 0, 1.2f, 7.6f, 1.9f), Tip(GOLD, 0, -4.4f, 5.2f, 4),
        ],
        // Banner
        [
            Box(SHADE, -7, 0, 1.8f, 19), Box(BODY, 1.4f, -2.4f, 14, 12), Tip(BODY, -2.1f, 5.8f, 7, 4.6f, 180), Tip(BODY, 4.9f, 5.8f, 7, 4.6f, 180),
            Box(INK, 1.4f, -2.4f, 10, 8.4f), Box(GOLD, 1.4f, -2.4f, 4.2f, 4.2f, 45),
        ],
        // Party
        [
            Disc(SHADE, 4.4f, -3.8f, 3), Disc(SHADE, 4.4f, 4, 4.6f), Disc(BODY, -3, -3, 3.7f), Disc(BODY, -3, 5, 5.6f), Box(GOLD, 0, 8.8f, 18, 1.8f),
        ],
        // Scroll
        [
            Box(BODY, 0, 0, 12.6f, 15), Box(SHADE, 0, -8, 16, 2.8f), Box(SHADE, 0, 8, 16, 2.8f), Box(INK, 0, -3.8f, 8.6f, 1.1f),
            Box(INK, 0, -0.9f, 8.6f, 1.1f), Box(INK, -1.4f, 2, 5.8f, 1.1f), Disc(GOLD, 4, 4, 2.5f),
        ],
        // Cart
        [
            Box(SHADE, -8, -5.6f, 6, 1.6f, -35), Box(BODY, 1, -1, 15, 8.6f), Box(INK, -2.8f, -1, 1, 8.6f), Box(INK, 1, -1, 1, 8.6f), Box(INK, 4.8f, -1, 1, 8.6f),
            Disc(GOLD, -3.2f, 6.4f, 2.6f), Disc(GOLD, 5.2f, 6.4f, 2.6f), Disc(INK, -3.2f, 6.4f, 0.9f), Disc(INK, 5.2f, 6.4f, 0.9f),
        ],
        // Scales
        [
            Box(BODY, 0, 0.4f, 1.8f, 15), Box(BODY, 0, -5.8f, 15.6f, 1.7f), Disc(GOLD, 0, -7.6f, 2), Box(SHADE, -7, -1.8f, 0.9f, 7), Box(SHADE, 7, -1.8f, 0.9f, 7),
            Tip(SHADE, -6.6f, 3, 6.6f, 3.6f, 180), Tip(SHADE, 6.6f, 3, 6.6f, 3.6f, 180), Box(BODY, 0, 8.4f, 9, 2),
        ],
        // Vip
        [
            Ring(SHADE, 0, 0, 9.4f, 1.6f), Box(GOLD, 0, 0, 8.6f, 8.6f), Box(GOLD, 0, 0, 8.6f, 8.6f, 45), Disc(INK, 0, 0, 2.9f), Disc(BODY, 0, 0, 1.5f),
        ],
        // Command
        [
            Ring(BODY, 0, 0, 9, 1.8f), Box(BODY, 0, -3.2f, 1.8f, 7), Box(BODY, 2.2f, 2.2f, 1.8f, 7, -45), Disc(GOLD, 0, 0, 2.1f),
        ],
        // Hourglass
        [
            Tip(BODY, 0, -3.7f, 12, 7.8f, 180), Tip(BODY, 0, 3.7f, 12, 7.8f), Box(GOLD, 0, -8.4f, 14.6f, 2.2f), Box(GOLD, 0, 8.4f, 14.6f, 2.2f),
            Box(GOLD, 0, 1.6f, 1, 7),
        ],
        // Skull
        [
            Disc(BODY, 0, -1.8f, 7.8f), Box(BODY, 0, 5.6f, 8.6f, 6), Disc(INK, -3.1f, -1, 2.1f), Disc(INK, 3.1f, -1, 2.1f), Tip(INK, 0, 2.6f, 2.6f, 2.8f),
            Box(INK, -1.4f, 7.2f, 0.9f, 3), Box(INK, 1.4f, 7.2f, 0.9f, 3),
        ],
        // Gear
        [
            Box(BODY, 0, 0, 3.6f, 18.6f), Box(BODY, 0, 0, 3.6f, 18.6f, 45), Box(BODY, 0, 0, 3.6f, 18.6f, 90), Box(BODY, 0, 0, 3.6f, 18.6f, 135),
            Disc(BODY, 0, 0, 7), Disc(INK, 0, 0, 3.6f), Disc(GOLD, 0, 0, 1.6f),
        ],
        // Servers
        [
            Tip(BODY, -4.4f, -5, 8, 6), Box(BODY, -4.4f, 3, 3, 11), Box(GOLD, 4.4f, -3, 3, 11), Tip(GOLD, 4.4f, 5, 8, 6, 180),
        ],
        // Door
        [
            Disc(BODY, -2, -3, 5.9f), Box(BODY, -2, 3, 11.8f, 12), Disc(INK, -2, -3, 3.8f), Box(INK, -2, 3, 7.6f, 12), Box(GOLD, 2.4f, 2, 7.4f, 2.2f), Tip(GOLD, 7.4f, 2, 6, 4, 90),
        ],
        // Diamonds
        [
            Box(BODY, 0, -5.6f, 5, 5, 45), Box(BODY, 0, 5.6f, 5, 5, 45), Box(BODY, -5.6f, 0, 5, 5, 45), Box(BODY, 5.6f, 0, 5, 5, 45), Box(GOLD, 0, 0, 2.6f, 2.6f, 45),
        ],
        // Play
        [Tip(BODY, 1, 0, 15, 13, 90)],
        // Pause
        [Box(BODY, -3.6f, 0, 4, 14), Box(BODY, 3.6f, 0, 4, 14)],
        // Swap
        SwapPieces(),
        // Fist
        [
            Box(BODY, 0, 0.4f, 13, 8.4f), Disc(BODY, -4.8f, -3.8f, 2.1f), Disc(BODY, -1.6f, -4.2f, 2.1f), Disc(BODY, 1.6f, -4.2f, 2.1f), Disc(BODY, 4.8f, -3.8f, 2.1f),
            Box(INK, 0, 0.4f, 9, 0.8f), Disc(SHADE, 5.4f, 2.6f, 2.6f), Box(GOLD, 0, 7, 10, 3.4f),
        ],
        // Potion
        [
            Disc(BODY, 0, 3, 6.8f), Box(BODY, 0, -5, 4.8f, 7.6f), Box(GOLD, 0, -8.6f, 7, 2), Disc(SHADE, 0, 3.6f, 4.9f),
        ],
        // ArrowRight
        [Tip(BODY, 0, 0, 15, 12, 90)],
        // Cross
        [Box(BODY, 0, 0, 3.2f, 19, 45), Box(BODY, 0, 0, 3.2f, 19, -45)],
        // Helmets
        [
            Disc(SHADE, -3.8f, -3, 5), Box(SHADE, -3.8f, 0.6f, 10, 7), Disc(BODY, 2.8f, 0.6f, 5.8f), Box(BODY, 2.8f, 4.8f, 11.6f, 7.6f),
            Box(INK, 2.8f, 2, 8.6f, 2), Box(INK, 2.8f, 4.8f, 1.7f, 5.6f), Box(GOLD, 2.8f, -5.6f, 1.8f, 2.8f),
        ],
        // Hand
        [
            Box(BODY, 0.6f, 2.2f, 9.6f, 7), Box(BODY, -3.1f, -3.4f, 2.2f, 7), Disc(BODY, -3.1f, -6.9f, 1.1f), Box(BODY, -0.6f, -4.2f, 2.2f, 9), Disc(BODY, -0.6f, -8.7f, 1.1f),
            Box(BODY, 1.9f, -3.8f, 2.2f, 8), Disc(BODY, 1.9f, -7.8f, 1.1f), Box(BODY, 4.3f, -2.6f, 2.2f, 6), Disc(BODY, 4.3f, -5.6f, 1.1f),
            Box(BODY, -6, 1.2f, 2.5f, 7.6f, -38), Disc(BODY, -8.3f, -1.8f, 1.25f),
            Box(SHADE, -1.85f, -1.4f, 0.5f, 5), Box(SHADE, 0.65f, -1.4f, 0.5f, 5), Box(SHADE, 3.1f, -1.4f, 0.5f, 5), Box(GOLD, 0.6f, 7.4f, 8.6f, 2.8f),
        ],
    ];

    /// <summary>
    /// Width and height are whole sides, not halves, and x and y the middle: width 17 at x 0
    /// reaches from -8.5 to 8.5.
    /// </summary>
    static Piece Box(Role role, float x, float y, float width, float height, float degrees = 0) => new(Form.Box, role, x, y, width, height, degrees);
    static Piece Disc(Role role, float x, float y, float radius) => new(Form.Disc, role, x, y, 2 * radius, 2 * radius, 0);
    /// <summary>
    /// Here Height carries the thickness, which grows inwards from the radius.
    /// </summary>
    static Piece Ring(Role role, float x, float y, float radius, float thick) => new(Form.Ring, role, x, y, 2 * radius, thick, 0);

    /// <summary>A triangle that points upwards until it is turned.</summary>
    static Piece Tip(Role role, float x, float y, float width, float height, float degrees = 0) => new(Form.Triangle, role, x, y, width, height, degrees);

    /// <summary>Two arrows that run after each other round a dot.</summary>
    static Piece[] SwapPieces()
    {
        const float radius = 7;
        var pieces = new List<Piece>();
        for (int half = 0; half < 360; half += 180)
        {
            // Seventeen discs from 205 to 317 degrees make one curved line: a step of 7 degrees on
            // radius 7 is 0.86, less than the discs' radius, so they overlap. As y counts
            // downwards, angles grow clockwise, and the first arc runs over the top.
            for (int degrees = 205; degrees <= 320; degrees += 7)
                pieces.Add(Disc(BODY, radius * Cos(degrees + half), radius * Sin(degrees + half), 1.5f));
            // The heads lie along the circle.
            float end = 323 + half;
            // A tip turned by d degrees points along (sin d, -cos d). With d = end + 180 that is
            // (-sin end, cos end), the clockwise direction of the circle at that place: for 323,
            // (0.6, 0.8), to the right and down.
            pieces.Add(Tip(GOLD, radius * Cos(end), radius * Sin(end), 7, 5.4f, end + 180));
        }
        pieces.Add(Disc(SHADE, 0, 0, 1.8f));
        return [.. pieces];

        static float Cos(float degrees) => MathF.Cos(degrees * Maths.DegreesToRadians);
        static float Sin(float degrees) => MathF.Sin(degrees * Maths.DegreesToRadians);
    }
}
