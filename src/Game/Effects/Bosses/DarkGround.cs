/*
 * Lays a grid of 8 by 8 quads over the ground and blends it with a darkening sheet. CornerAt sets
 * each corner's height and strength from the ground and the map's light there, and Draw holds just
 * two rows of corners at a time.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The ground around somebody lies in the dark, the more the brighter it would be.</summary>
static class DarkGround
{
    const int CELLS = 8, CORNERS = CELLS + 1;
    const float REACH = 300, ABOVE = 3;

    /// <summary>The part of the picture that is used, which is bright all over.</summary>
    const float FROM = 0.35f, CELL = 0.0375f;

    static readonly Sheet shade = new("flare02.jpg", SheetBlend.Darken);

    public static void Draw(GamePoint centre)
    {
        Span<SheetCorner> line = stackalloc SheetCorner[CORNERS], next = stackalloc SheetCorner[CORNERS];
        for (int row = 0; row < CORNERS; row++)
        {
            for (int column = 0; column < CORNERS; column++)
                next[column] = CornerAt(centre, column, row);
            // Row 0 has no row before it and only fills the buffer, so 9 rows of corners give 8
            // rows of quads.
            for (int column = 0; row > 0 && column < CELLS; column++)
                shade.Quad(line[column], line[column + 1], next[column + 1], next[column]);
            next.CopyTo(line);
        }
    }

    static SheetCorner CornerAt(GamePoint centre, int column, int row)
    {
        float x = column * 2f / CELLS - 1, y = row * 2f / CELLS - 1;
        var place = Effect.OnGround(centre + (REACH * x, REACH * y, 0)) + (0, 0, ABOVE);
        var light = MapLoader.LightAt(place.ToEngine());
        float brightest = MathF.Max(0.2f, MathF.Max(light.R, MathF.Max(light.G, light.B)));
        // Halfway out in light 1 this is 0.5 * 1.3 / 1 = 0.65; from distance 1 on it is 0, so the
        // patch has no hard edge. The floor of 0.2 keeps the division finite in blackness.
        float strength = MathF.Min(1, MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)) * 1.3f / brightest);
        return new(place, FROM + CELL * column, FROM + CELL * row, new(strength, strength, strength));
    }
}
