/*
 * Paints one picture of eight cells for each theme and stores it under several names, since parts
 * of a model are told apart by the name of their picture. Shapes choose a theme by number and a
 * cell by one of the areas, which must match the columns and rows that Paint fills.
 * GreatWeapons.Material reads the cell back from a corner's place in the picture, so moving a cell
 * means changing the areas, Paint and the letters in MATERIALS together. Make writes everything,
 * along with the pictures of wings and capes.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The pictures of all items: a few themes, each with the same materials in the same places.</summary>
static class ItemArt
{
    /// <summary>
    /// Both colour tables below need this many entries, as Make takes one of each for every theme.
    /// </summary>
    public const int THEMES = 8;
    public const string WING_GLOW = "ala-brillo.tga";

    // The parts of the texture: left, bottom, right, top.
    public static readonly Vector4 Blade = Area(0, 0), Gold = Area(1, 0), Grip = Area(2, 0), Wood = Area(3, 0), Gem = Area(0, 1), Cloth = Area(1, 1), Paper = Area(2, 1), Crest = Area(3, 1);

    /// <summary>
    /// PARTS has to cover the longest list in GreatWeapons: Sword_27 has six entries and so asks
    /// for the copies and shells 0 to 5. A seventh would name a picture that is not written.
    /// </summary>
    const int CELL = 64, PARTS = 6;

    static readonly SKColor[] metals = [new(172, 180, 196), new(176, 124, 68), new(100, 134, 172), new(152, 72, 62), new(92, 134, 104), new(212, 168, 78), new(86, 78, 108), new(208, 208, 222)];
    /// <summary>
    /// The order matters: Trinkets counts on blue at 0 and red at 1 for its flasks.
    /// </summary>
    static readonly SKColor[] gems = [new(64, 136, 224), new(196, 34, 48), new(78, 84, 222), new(238, 122, 32), new(54, 156, 66), new(196, 44, 146), new(126, 58, 208), new(44, 176, 176)];

    /// <summary>
    /// Any number from 0 up will do, as it wraps around: 27 gives objeto3.jpg.
    /// </summary>
    public static string Texture(int theme) => $"objeto{theme % THEMES}.jpg";

    /// <summary>The same picture under another name: parts of a model are told apart by it.</summary>
    public static string Copy(int theme, int part) => $"objeto{theme % THEMES}-{part}.jpg";

    /// <summary>Streams of light, for what shines around a part.</summary>
    public static string Shell(int theme, int part) => $"aura{theme % THEMES}-{part}_R.jpg";

    /// <summary>For weapons that are drawn as light: dark, or they would glare.</summary>
    public static string Ghostly(int theme) => $"espectral{theme % THEMES}_R.jpg";

    public static void Make(AssetFolder assets, int seed)
    {
        for (int theme = 0; theme < THEMES; theme++)
        {
            var picture = Paint(metals[theme], gems[theme], seed + theme);
            var aura = Aura(gems[theme], seed + theme);
            assets.Paint("Item/" + Texture(theme), picture);
            // Tints the theme's picture with its gem colour. With channels from 0 to 1 no factor
            // exceeds 0.72, so the result is darker, and the added 0.1 keeps some of every
            // channel.
            assets.Write("Item/" + Ghostly(theme), picture.Times((_, _) => new(gems[theme].ToVector().AsVector3() * 0.62f + new Vector3(0.1f), 1)).Jpeg());
            for (int part = 0; part < PARTS; part++)
            {
                assets.Paint("Item/" + Copy(theme, part), picture);
                assets.Write("Item/" + Shell(theme, part), aura.Jpeg());
            }
        }
        assets.Write("Item/soketmagic_stape02.jpg", Aura(gems[0], seed).Times((_, _) => new(0.3f, 0.3f, 0.3f, 1)).Jpeg());
        WingArt.Make(assets, seed);
        // A round spot whose alpha falls from 0.4 in the middle to 0 at a distance of 0.5. The
        // corners lie farther out, at about 0.71, where MathF.Max keeps it from going below 0.
        assets.Paint("Item/" + WING_GLOW, Picture.Paint(64, 64, (u, v) => new(0.75f, 0.85f, 1, 0.4f * MathF.Max(0, 1 - 2 * new Vector2(u - 0.5f, v - 0.5f).Length()))));
        Capes.Paint(assets, seed);
    }

    /// <summary>Veins of light that run from end to end, without a seam.</summary>
    static Picture Aura(SKColor colour, int seed) => Picture.Paint(64, 64, (u, v) =>
    {
        // A vein runs where the noise passes 0.5: there the value is 1, and it falls to 0 towards
        // noise of 0 or 1. The high powers below make it thin: at 0.8 the fifth is 0.33 and the
        // fourteenth only 0.04, so just the core turns whitish.
        float vein = 1 - MathF.Abs(Noise.Clouds(u, v, 4, seed, 4) * 2 - 1);
        return new(colour.ToVector().AsVector3() * (0.1f + 0.55f * MathF.Pow(vein, 5)) + new Vector3(0.3f * MathF.Pow(vein, 14)), 1);
    });

    static Vector4 Area(int column, int row)
    {
        const float EDGE = 0.015f;
        // Rows are counted from the top but v from the bottom, so row 0 lies above 0.5: Blade is
        // 0.015, 0.515, 0.235, 0.985. The edge keeps corners off the border, where they could pick
        // up colour from the next cell or count as its material.
        return new(column / 4f + EDGE, 1 - (row + 1) / 2f + EDGE, (column + 1) / 4f - EDGE, 1 - row / 2f - EDGE);
    }

    static Picture Paint(SKColor metal, SKColor gem, int seed) => Picture.Draw(CELL * 4, CELL * 2, canvas =>
    {
        // Details are drawn in the cell's own coordinates, from 0 to CELL. The clip cuts what runs
        // over, such as the last line of the grip, which ends at 68; without Restore the shifts of
        // all cells would add up.
        void Cell(int column, int row, SKColor top, SKColor bottom, Action? details = null)
        {
            canvas.Save();
            canvas.Translate(column * CELL, row * CELL);
            canvas.ClipRect(new(0, 0, CELL, CELL));
            canvas.Fill(new(0, 0, CELL, CELL), top, bottom);
            details?.Invoke();
            canvas.Restore();
        }

        Cell(0, 0, Palette.Mix(metal, SKColors.White, 0.36f), Palette.Mix(metal, SKColors.Black, 0.42f), () =>
        {
            canvas.Line(SKColors.White.WithAlpha(150), 5, new(20, 0), new(20, CELL));
            canvas.Line(SKColors.Black.WithAlpha(60), 4, new(44, 0), new(44, CELL));
        });
        Cell(1, 0, new(246, 210, 132), new(112, 70, 30));
        Cell(2, 0, new(120, 74, 46), new(70, 42, 30), () =>
        {
            for (int y = 0; y < CELL; y += 12)
                canvas.Line(SKColors.Black.WithAlpha(100), 4, new(0, y), new(CELL, y + 8));
        });
        Cell(3, 0, new(176, 124, 76), new(116, 76, 46), () =>
        {
            for (int i = 0; i < 14; i++)
                canvas.Line(SKColors.Black.WithAlpha(36), 2, new(Noise.Random(i, 0, seed) * CELL, 0), new(Noise.Random(i, 1, seed) * CELL, CELL));
        });
        Cell(0, 1, Palette.Mix(gem, SKColors.White, 0.42f), Palette.Mix(gem, SKColors.Black, 0.5f), () =>
        {
            canvas.Polygon(SKColors.White.WithAlpha(90), new(8, 0), new(30, 0), new(20, CELL), new(14, CELL));
            canvas.Polygon(SKColors.White.WithAlpha(60), new(42, 0), new(50, 0), new(46, CELL), new(40, CELL));
        });
        Cell(1, 1, Palette.Mix(gem, SKColors.White, 0.06f), Palette.Mix(gem, SKColors.Black, 0.6f));
        Cell(2, 1, new(250, 240, 210), new(214, 190, 140), () =>
        {
            // The remainder makes the lines of writing uneven: they end at 42, 37, 52, 47 and 42.
            for (int y = 14; y < 54; y += 9)
                canvas.Line(new(120, 90, 60), 2.4f, new(12, y), new(52 - y % 4 * 5, y));
        });
        Cell(3, 1, Palette.Mix(metal, SKColors.White, 0.1f), Palette.Mix(metal, SKColors.Black, 0.35f), () =>
        {
            canvas.Polygon(Palette.Gold, new(32, 8), new(38, 26), new(56, 32), new(38, 38), new(32, 56), new(26, 38), new(8, 32), new(26, 26));
            canvas.Gem(gem, 32, 32, 10);
        });
    });
}
