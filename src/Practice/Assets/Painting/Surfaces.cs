/*
 * Makes textures of materials, mostly from functions that answer with a height and a colour for a
 * place (u, v), both from 0 to 1. Relief asks such a function for each pixel, then lights the
 * colours by the slope between neighbouring heights, and leaves the heights with the Picture for
 * its normal map. Water has no heights and goes through Picture.Paint, while Foliage is drawn as
 * shapes through Picture.Draw. Chance comes only from Noise and a seed, so equal arguments give
 * equal pictures, and a larger one keeps the same stones, boards and blades.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Pictures of materials that repeat without a seam.</summary>
static class Surfaces
{
    const int SIDE = 256;

    /// <summary>Round stones in mortar.</summary>
    public static Picture Cobbles(SKColor stone, SKColor mortar, int across, int seed) => Relief(3, (u, v) =>
    {
        // The two distances are equal on the border between cells, so their difference is 0 there
        // and grows inwards. Up to 0.04 it is all mortar, from 0.2 all stone, and 0.12 is half of
        // each.
        var (near, second, id) = Noise.Cells(u, v, across, seed);
        float joint = Rise(0.04f, 0.2f, second - near), grain = Noise.Clouds(u, v, 12, seed);
        return (joint * (0.8f + 0.2f * id) + grain * 0.15f, Palette.Mix(mortar, Tint(stone, 0.78f + 0.3f * id + 0.2f * grain), joint));
    });

    /// <summary>Blocks in rows, each second row set off by half a block.</summary>
    public static Picture Blocks(SKColor block, SKColor mortar, int rows, int columns, int seed, float roundness = 0.08f) => Relief(2.5f, (u, v) =>
    {
        int row = (int)(v * rows);
        float along = u * columns + (row % 2) * 0.5f;
        // The remainder joins the two halves of a block cut by the side edge: with 4 columns, a
        // shifted row reaches 4.46 at u = 0.99, which is column 0 again, so both halves get the
        // same id.
        int column = (int)along % columns;
        float x = along - MathF.Floor(along), y = v * rows - row;
        // Rows / columns turns the distance to the sides from block widths into block heights, the
        // unit of y. The factor 1.6 then makes the upright joints thinner than the level ones.
        float edge = MathF.Min(MathF.Min(x, 1 - x) * rows / columns * 1.6f, MathF.Min(y, 1 - y));
        float joint = Rise(0.02f, 0.02f + roundness, edge), id = Noise.Random(column, row, seed), grain = Noise.Clouds(u, v, 16, seed);
        return (joint * (0.85f + 0.15f * id) + grain * 0.2f, Palette.Mix(mortar, Tint(block, 0.8f + 0.25f * id + 0.2f * grain), joint));
    });

    /// <summary>Tiles of a roof, each row overlapping the one below.</summary>
    public static Picture Shingles(SKColor tile, int rows, int columns, int seed) => Relief(2, (u, v) =>
    {
        int row = (int)(v * rows);
        float along = u * columns + (row % 2) * 0.5f, x = along - MathF.Floor(along), y = v * rows - row;
        float bulge = MathF.Sin(x * MathF.PI), id = Noise.Random((int)along % columns, row, seed);
        // The lower edge is round and throws a shadow on the next row.
        float end = 0.72f + 0.28f * bulge, shade = y < end ? 0.75f + 0.35f * y : 0.42f;
        // In the middle of a tile the end is at 1, the whole row; at its sides it is at 0.72.
        // Below the end, the height falls to 0, which gives the overlap its step.
        return (bulge * 0.5f + (y < end ? y * 0.8f : 0), Tint(tile, shade * (0.85f + 0.3f * id)));
    });

    public static Picture Planks(SKColor wood, int boards, int seed) => Relief(2, (u, v) =>
    {
        int board = (int)(v * boards);
        float across = v * boards - board, id = Noise.Random(board, 0, seed);
        // Adding the id moves each board to another part of the noise, so neighbours don't share
        // their grain.
        float grain = Noise.Clouds(u * 0.25f + id, v * 6, 8, seed, 3), joint = Rise(0.01f, 0.07f, MathF.Min(across, 1 - across));
        // Boards end at different places.
        float end = MathF.Abs(u - 0.15f - 0.7f * id);
        // One gap across each board, between 0.15 and 0.85 of the width and so away from the
        // picture's edge. Multiplying lets either gap bring the joint down to 0.
        joint *= Rise(0.002f, 0.01f, end);
        return (joint + grain * 0.3f, Tint(wood, (0.45f + 0.55f * joint) * (0.75f + 0.2f * id + 0.35f * grain)));
    });

    /// <summary>Trodden earth, with pebbles if there are any.</summary>
    public static Picture Earth(SKColor earth, SKColor pebble, float pebbles, int seed) => Relief(2.4f, (u, v) =>
    {
        float clouds = Noise.Clouds(u, v, 4, seed, 6), bend = Noise.Clouds(u, v, 24, seed + 3, 2) * 0.03f;
        var (near, _, id) = Noise.Cells(u + bend, v - bend, 15, seed);
        // Only cells with an id below the share get a pebble, with a radius from 0.12 to 0.38. For
        // a share of 0.5, an id of 0.25 gives 0.25: full up to 0.15 from the point, gone at 0.25.
        // With a share of 0 no id is below it, so the size, divided by 0, isn't used.
        float size = 0.12f + 0.26f * id / pebbles, stone = id < pebbles ? Rise(size, size - 0.1f, near) : 0;
        return (clouds + stone * 0.5f, Palette.Mix(Tint(earth, 0.75f + 0.5f * clouds), Tint(pebble, 0.75f + 0.5f * clouds), stone));
    });

    /// <summary>Bare rock, broken along cracks.</summary>
    public static Picture Rock(SKColor colour, int seed) => Relief(2.2f, (u, v) =>
    {
        // The bend reaches a quarter of the picture, more than one of the 5 cells, which makes the
        // straight borders between cells crooked.
        float bend = Noise.Clouds(u, v, 5, seed, 4) * 0.25f, clouds = Noise.Clouds(u, v, 6, seed + 4, 5);
        var (near, second, id) = Noise.Cells(u + bend, v + bend, 5, seed);
        float face = Rise(0, 0.16f, second - near);
        return (face * 0.5f + near * 0.4f + clouds * 0.7f, Tint(colour, (0.62f + 0.38f * face) * (0.75f + 0.2f * id + 0.35f * clouds)));
    });

    /// <summary>Layers of stone over each other, as water and wind laid them bare.</summary>
    public static Picture Strata(SKColor colour, int layers, int seed) => Relief(2, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 3, seed, 3) * 0.09f, at = v + bend, clouds = Noise.Clouds(u, v, 8, seed + 4, 4);
        // With u held at 0.5 the noise changes only with the bent v, which gives bands across the
        // whole width.
        float layer = Noise.Smooth(0.5f, at, layers, seed + 1), fine = Noise.Smooth(0.5f, at, layers * 5, seed + 2);
        return (layer * 0.8f + fine * 0.5f + clouds * 0.4f, Tint(colour, 0.58f + 0.34f * layer + 0.2f * fine + 0.22f * clouds));
    });

    /// <summary>Sand in ripples that the wind drew.</summary>
    public static Picture Sand(SKColor colour, int ripples, float depth, int seed) => Relief(1.3f, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 3, seed, 3) * 2.6f, clouds = Noise.Clouds(u, v, 5, seed + 4, 6);
        // Ripples and the 2 are whole numbers, so the waves meet again at the edges; the 2 makes
        // them run aslant. The fading lets them die out in places.
        float wave = 0.5f + 0.5f * MathF.Sin((v * ripples + u * 2 + bend) * MathF.Tau), fading = Noise.Smooth(u, v, 4, seed + 5);
        return (wave * depth * fading + clouds * 0.35f, Tint(colour, 0.82f + 0.1f * wave * depth * fading + 0.24f * clouds));
    });

    public static Picture Plaster(SKColor colour, int seed) => Relief(0.8f, (u, v) =>
    {
        float clouds = Noise.Clouds(u, v, 5, seed, 5);
        return (clouds, Tint(colour, 0.88f + 0.2f * clouds));
    });

    public static Picture Bark(SKColor colour, int seed) => Relief(2, (u, v) =>
    {
        // Sixteen cells across but only two down stretch the noise into upright ridges.
        float ridges = Noise.Clouds(u * 4, v * 0.5f, 4, seed, 4);
        return (ridges, Tint(colour, 0.5f + 0.8f * ridges));
    });

    /// <summary>Calm water with a net of light.</summary>
    public static Picture Water(SKColor deep, SKColor light, int seed) => Picture.Paint(SIDE, SIDE, (u, v) =>
    {
        float bend = Noise.Clouds(u, v, 4, seed, 3) * 0.12f;
        var (near, second, _) = Noise.Cells(u + bend, v + bend, 7, seed);
        // The limits are reversed: 1 on the borders between cells, 0 from a difference of 0.3,
        // which draws the net. The share of the light colour stays at or below 0.53.
        float line = Rise(0.3f, 0, second - near), clouds = Noise.Clouds(u, v, 3, seed + 9);
        return Palette.Mix(deep, light, 0.36f * clouds + 0.17f * line * line).ToVector();
    });

    /// <summary>Blades or leaves lying over each other, the lower ones darker.</summary>
    public static Picture Foliage(SKColor dark, SKColor light, int count, float length, float width, int seed, bool upright, SKColor? flowers = null) =>
        Picture.Draw(SIDE, SIDE, canvas =>
        {
            canvas.Clear(dark);
            for (int i = 0; i < count; i++)
            {
                // Later blades cover earlier ones, so the index serves as height and lightens the
                // colour. The second number given to Random keeps place, angle and tone
                // independent of each other.
                float height = (float)i / count, x = Noise.Random(i, 0, seed) * SIDE, y = Noise.Random(i, 1, seed) * SIDE;
                float angle = (upright ? -MathF.PI / 2 : 0) + (Noise.Random(i, 2, seed) - 0.5f) * (upright ? 1.6f : MathF.Tau);
                var tip = new SKPoint(MathF.Cos(angle) * length, MathF.Sin(angle) * length);
                var colour = Palette.Mix(dark, light, MathF.Min(height * 0.8f + Noise.Random(i, 3, seed) * 0.3f, 1));
                // Flowers take the place of the last 59 blades, so that few things cover them.
                if (flowers != null && i > count - 60)
                    Repeated(canvas, x, y, length, () => canvas.Dot(Palette.Mix(flowers.Value, SKColors.White, Noise.Random(i, 4, seed)), 0, 0, width * 1.3f));
                else
                    Repeated(canvas, x, y, length, () => Leaf(canvas, tip, width, colour));
            }
        });

    /// <summary>Lit from the top left by the slope of its heights.</summary>
    static Picture Relief(float strength, Func<float, float, (float Height, SKColor Colour)> material) => Relief(1, strength, material);

    static Picture Relief(int times, float strength, Func<float, float, (float Height, SKColor Colour)> material)
    {
        int side = SIDE * times;
        var heights = new float[side * side];
        // The picture gets the array before it is filled; both loops below work on that same
        // array. Times * larger keeps each size a multiple of SIDE.
        var picture = Picture.Formed(side, heights, larger => Relief(times * larger, strength, material));
        for (int y = 0; y < side; y++)
        {
            for (int x = 0; x < side; x++)
            {
                var (height, colour) = material((x + 0.5f) / side, (y + 0.5f) / side);
                float grain = times > 1 ? Grain.At(x, y) : 0;
                heights[y * side + x] = (height + grain * 0.2f) * strength;
                picture[x, y] = colour.ToVector() * (1 + grain * 0.2f);
            }
        }

        // All sizes have the same light, so it falls over as much of the picture.
        for (int y = 0; y < side; y++)
        {
            // Neighbours are a 256th of the picture away at each size, and wrap round at the
            // edges. The heights must be complete before this loop, as the first row looks at the
            // last ones.
            int above = (y + side - times) % side * side;
            for (int x = 0; x < side; x++)
            {
                float here = heights[y * side + x];
                // Ground that rises to the right or downwards faces the light. If here is 0.5,
                // left 0.3 and above 0.4, the sum is 0.3 and the light 1.15; the limits keep it
                // between 0.8 and 1.25.
                float light = 1 + Math.Clamp(here - heights[y * side + (x + side - times) % side] + here - heights[above + x], -0.4f, 0.5f) * 0.5f;
                // Grain and light have multiplied alpha too, so it is set back to 1.
                picture[x, y] = (picture[x, y] * light) with { W = 1 };
            }
        }
        return picture;
    }

    static void Leaf(SKCanvas canvas, SKPoint tip, float width, SKColor colour)
    {
        // The side vector is at a right angle to the blade and half its width long: a tip at (10,
        // 0) and a width of 4 put the widest corners at (4, 2) and (4, -2). The lower limit avoids
        // a division by zero for a tip at the origin.
        float length = MathF.Max(tip.Length, 0.001f), sideX = -tip.Y / length * width / 2, sideY = tip.X / length * width / 2;
        canvas.Polygon(colour, new(0, 0), new(tip.X * 0.4f + sideX, tip.Y * 0.4f + sideY), tip, new(tip.X * 0.4f - sideX, tip.Y * 0.4f - sideY));
    }

    /// <summary>Draws again on the other side what goes over an edge.</summary>
    static void Repeated(SKCanvas canvas, float x, float y, float reach, Action draw)
    {
        // Reach must cover all that is drawn around the origin, or a piece is missing at the far
        // edge. With y = 250 and a reach of 20, it is drawn at 250 and at -6.
        for (float top = y - SIDE; top < SIDE + reach; top += SIDE)
        {
            for (float left = x - SIDE; left < SIDE + reach; left += SIDE)
            {
                if (top < -reach || left < -reach)
                    continue;
                canvas.Save();
                canvas.Translate(left, top);
                draw();
                canvas.Restore();
            }
        }
    }

    /// <summary>
    /// Without the limits, the cast to a byte could overflow for light above 1. The result is
    /// opaque, whatever alpha came in.
    /// </summary>
    static SKColor Tint(SKColor colour, float light) => new(
        (byte)Math.Clamp(colour.Red * light, 0, 255), (byte)Math.Clamp(colour.Green * light, 0, 255), (byte)Math.Clamp(colour.Blue * light, 0, 255));

    /// <summary>0 before the first limit, 1 after the second, smooth between them.</summary>
    static float Rise(float from, float to, float value)
    {
        // The limits may be reversed, which makes it fall instead: Rise(0.3, 0, 0.075) has t =
        // 0.75 and gives about 0.84. They must not be equal, or a value equal to both gives 0 / 0.
        float t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
