/*
 * Holds the looks of master auras as a fixed table and finds the row for a count. Of clamps the
 * count and takes one less as the index, so 0 gives the first row and 25 the last. MasterAura.Draw
 * asks for the row of its current count and reads sizes, light and colours from it; the rows are
 * shared between auras.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>How the aura of a master looks who was reborn so often. Sizes are in tiles, the spin in degrees a second; 0 leaves a part out.</summary>
sealed record MasterRank(
    float Sigil, float OtherSigil, float Ring, float Glow, int Orbiters, int Columns, float Height, float Spin, float Light, float Pulse, Color First, Color Second,
    bool HasCrown = false)
{
    /// <summary>
    /// The order of the rows is the ranking, and the values go by position. Parts join in steps:
    /// the second sigil in row 5, the ring in row 9, glow and orbiters in row 13, columns in row
    /// 17, the crown in row 20. Light drops where parts join, as from 0.83 in row 12 to 0.42 in row
    /// 13. A pulse above 0.5 would take the light in MasterAura.Draw below 0.
    /// </summary>
    static readonly MasterRank[] all =
    [
        // sigils, ring, glow, orbiters, columns and their height, spin, light, pulse, colours
        new(1.1f,    0,    0,    0, 0, 0,   0,  6, 0.55f,  0.10f, Rgb( 90, 190, 255), Rgb( 40, 120, 255)),
        new(1.2f,    0,    0,    0, 0, 0,   0,  7, 0.63f,  0.10f, Rgb( 85, 172, 255), Rgb( 60, 110, 255)),
        new(1.3f,    0,    0,    0, 0, 0,   0,  8, 0.71f,  0.10f, Rgb( 80, 155, 255), Rgb( 80, 100, 255)),
        new(1.4f,    0,    0,    0, 0, 0,   0,  9, 0.79f,  0.10f, Rgb( 75, 137, 255), Rgb(100,  90, 255)),
        new(1.4f,    1,    0,    0, 0, 0,   0,  8, 0.62f,  0.12f, Rgb( 70, 120, 255), Rgb(120,  80, 255)),
        new(1.5f, 1.07f,   0,    0, 0, 0,   0,  9, 0.68f,  0.12f, Rgb( 92, 112, 255), Rgb(147,  80, 246)),
        new(1.6f, 1.14f,   0,    0, 0, 0,   0, 10, 0.74f,  0.12f, Rgb(115, 105, 255), Rgb(175,  80, 237)),
        new(1.7f, 1.21f,   0,    0, 0, 0,   0, 11, 0.8f,   0.12f, Rgb(137,  97, 255), Rgb(202,  80, 228)),
        new(1.4f,    1, 1.7f,    0, 0, 0,   0, 10, 0.68f,  0.14f, Rgb(160,  90, 255), Rgb(230,  80, 220)),
        new(1.5f, 1.07f, 1.8f,   0, 0, 0,   0, 11, 0.73f,  0.14f, Rgb(183, 115, 208), Rgb(236,  90, 172)),
        new(1.6f, 1.14f, 1.9f,   0, 0, 0,   0, 12, 0.78f,  0.14f, Rgb(207, 140, 162), Rgb(242, 100, 125)),
        new(1.7f, 1.21f,   2,    0, 0, 0,   0, 13, 0.83f,  0.14f, Rgb(231, 165, 116), Rgb(248, 110,  77)),
        new(1.4f,    1, 1.7f,    2, 4, 0,   0, 12, 0.42f,  0.16f, Rgb(255, 190,  70), Rgb(255, 120,  30)),
        new(1.5f, 1.07f, 1.8f, 2.1f, 5, 0,  0, 13, 0.445f, 0.16f, Rgb(255, 172,  67), Rgb(255, 137,  37)),
        new(1.6f, 1.14f, 1.9f, 2.2f, 6, 0,  0, 14, 0.47f,  0.16f, Rgb(255, 155,  65), Rgb(255, 155,  45)),
        new(1.7f, 1.21f,   2, 2.3f, 8, 0,   0, 15, 0.495f, 0.16f, Rgb(255, 137,  62), Rgb(255, 172,  52)),
        new(1.4f,    1, 1.7f, 2.3f, 6, 2, 320, 14, 0.46f,  0.18f, Rgb(255, 120,  60), Rgb(255, 190,  60)),
        new(1.5f, 1.07f, 1.8f, 2.4f, 7, 2, 370, 15, 0.48f, 0.18f, Rgb(255, 151,  83), Rgb(255, 173,  53)),
        new(1.6f, 1.14f, 1.9f, 2.5f, 8, 3, 420, 16, 0.5f,  0.18f, Rgb(255, 183, 106), Rgb(255, 156,  46)),
        new(1.7f, 1.21f,   2, 2.6f, 8, 3, 470, 17, 0.52f,  0.18f, Rgb(255, 215, 130), Rgb(255, 140,  40), HasCrown: true),
    ];

    /// <summary>More than 20 look like 20.</summary>
    public static MasterRank Of(int count) => all[Math.Clamp(count, 1, all.Length) - 1];

    static Color Rgb(byte red, byte green, byte blue) => Color.FromBytes(red, green, blue);
}
