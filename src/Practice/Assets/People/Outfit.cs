/*
 * Describes clothing by its colours and its share of metal, and paints the texture for it. The
 * texture is a grid of four by four cells. The static areas name those cells in texture
 * coordinates for the models, while the private Paint fills the same cells by column and row, so
 * both lists must change together. Patch moves the canvas to a cell, so the drawing methods below
 * it count pixels from the cell's own corner. For an item the first row is also saved as a picture
 * of its own, and Own translates an area to it.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

enum Headgear { Hat, Helmet, LongHair, Spikes, Crown, Horns, Band, Hood, Bald }

/// <summary>How somebody is dressed. The weight says how much of it is metal, from 0 for cloth to 1 for plate.</summary>
record Outfit(string Texture, Headgear Headgear, SKColor Hair, SKColor Main, SKColor Second, SKColor Metal, float Weight, bool Woman = false)
{
    public SKColor Complexion { get; init; } = new(222, 176, 142);

    /// <summary>Face, hair and skin are no part of the item: they have a picture of their own, which the game knows by its name.</summary>
    public bool IsItem { get; init; }

    /// <summary>What one sees through openings. The game knows by the name that it does not shine.</summary>
    public const string HOLLOW = "hollow.jpg";

    // The parts of the texture: left, bottom, right, top.
    public static readonly Vector4
        Face = Area(0, 0, 2), HairPart = Area(2, 0), Skin = Area(3, 0),
        Chest = Area(0, 1, 2), Sleeve = Area(2, 1), Leather = Area(3, 1),
        Trousers = Area(0, 2), Boot = Area(1, 2), Glove = Area(2, 2), Plate = Area(3, 2),
        Gold = Area(0, 3), Cloth = Area(1, 3), Belt = Area(2, 3), Hood = Area(3, 3);

    /// <summary>
    /// Pixels along one side of a cell. Several drawing methods have positions written out for 128,
    /// such as the middle of the two-cell face and chest, so this cannot be changed alone.
    /// </summary>
    const int CELL = 128;

    static Vector4 Area(int column, int row, int wide = 1)
    {
        // A little inside, so that neighbours do not shine through from afar.
        const float EDGE = 0.012f;
        // Rows count from the top, as on the canvas, but the vertical coordinate grows upwards,
        // hence the subtraction from 1. The chest, column 0, row 1, two wide, becomes left 0.012,
        // bottom 0.512, right 0.488, top 0.738.
        return new(column / 4f + EDGE, 1 - (row + 1) / 4f + EDGE, (column + wide) / 4f - EDGE, 1 - row / 4f - EDGE);
    }

    /// <summary>The picture and place of something that the wearer brings along: the first row of the texture.</summary>
    public (string Texture, Vector4 Area) Own(Vector4 area) =>
        IsItem ? ("skin_" + Texture, area with { Y = area.Y * 4 - 3, W = area.W * 4 - 3 }) : (Texture, area);

    public void Paint(AssetFolder assets, string folder, int seed, bool isSeenMost = false)
    {
        // The choice holds for both pictures, so an item's skin is saved in the same way as its
        // clothes.
        Action<string, Picture> save = isSeenMost ? assets.PaintFinely : assets.Paint;
        save($"{folder}/{Texture}", Paint(seed, rows: 4));
        if (IsItem)
            save($"{folder}/{Own(Skin).Texture}", Paint(seed, rows: 1));
    }

    /// <summary>
    /// With one row the canvas is only 128 pixels high. The patches of the lower rows are still
    /// drawn but fall outside it, so one list serves both pictures. That row covers 0.75 to 1 of
    /// the full texture's height, which is why Own multiplies by 4 and subtracts 3: the face's
    /// bottom goes from 0.762 to 0.048.
    /// </summary>
    Picture Paint(int seed, int rows) => Picture.Draw(CELL * 4, CELL * rows, canvas =>
    {
        var leather = Palette.Mix(Main, new(96, 62, 40), 0.7f);
        // Used for the chest as well as the sleeves. Trousers, boots and gloves take only 0.7 or
        // 0.8 of the weight, so they stay nearer to their cloth or leather.
        var arms = Palette.Mix(Main, Metal, Weight);
        Patch(canvas, 0, 0, 2, Complexion, DrawFace);
        Patch(canvas, 2, 0, 1, Hair, c => Strands(c, Hair, seed));
        Patch(canvas, 3, 0, 1, Complexion);
        Patch(canvas, 0, 1, 2, arms, DrawChest);
        Patch(canvas, 2, 1, 1, arms, c => { Make(c, 4); Hem(c, Second); });
        Patch(canvas, 3, 1, 1, leather, c => Folds(c, 5));
        Patch(canvas, 0, 2, 1, Palette.Mix(Second, Metal, Weight * 0.7f), c => Make(c, 5));
        Patch(canvas, 1, 2, 1, Palette.Mix(leather, Metal, Weight * 0.8f), DrawBoot);
        Patch(canvas, 2, 2, 1, Palette.Mix(leather, Metal, Weight * 0.8f), c => { Make(c, 6); Hem(c, Palette.Gold); });
        Patch(canvas, 3, 2, 1, Metal, c => Rivets(c));
        Patch(canvas, 0, 3, 1, Palette.Gold);
        Patch(canvas, 1, 3, 1, Second, c => { Folds(c, 7); Hem(c, Palette.Gold); });
        Patch(canvas, 2, 3, 1, new(88, 56, 36), c => c.Gem(Palette.Gold, 64, 64, 26));
        Patch(canvas, 3, 3, 1, Palette.Mix(Main, SKColors.Black, 0.12f), c => { Folds(c, 6); Hem(c, Palette.Bronze); });
    });

    /// <summary>
    /// Bright in the front and above, darker towards the seam and below: the game does not light its models. Armour is darker still,
    /// so that its drawing is seen through the light that lies on it from level 7 on.
    /// </summary>
    void Patch(SKCanvas canvas, int column, int row, int wide, SKColor colour, Action<SKCanvas>? details = null)
    {
        var area = new SKRect(0, 0, CELL * wide, CELL);
        // Paired with the Restore below; without it the move and the clipping would carry over
        // into the next patch. The clipping matters because details can overrun: the last of six
        // folds has its light line end at about x = 129.
        canvas.Save();
        canvas.Translate(column * CELL, row * CELL);
        canvas.ClipRect(area);
        // Row 0 holds face, hair and skin, which keep the ordinary shading even when the outfit is
        // an item.
        bool isArmour = IsItem && row > 0;
        canvas.Fill(area, Palette.Mix(colour, SKColors.White, isArmour ? 0.06f : 0.14f), Palette.Mix(colour, SKColors.Black, isArmour ? 0.42f : 0.24f));
        details?.Invoke(canvas);
        var edge = SKColors.Black.WithAlpha(86);
        // Clear between 36 and 64 percent of the width, which is x 46 to 82 in a single cell. It
        // is drawn after the details, so they darken towards the seam too.
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(area.Right, 0), [edge, SKColors.Transparent, SKColors.Transparent, edge], [0, 0.36f, 0.64f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
        canvas.Restore();
    }

    void DrawFace(SKCanvas canvas)
    {
        // The middle of a patch two cells wide. The other heights of the face are counted from the
        // eyes, so changing that value moves the whole face.
        const float MIDDLE = 128, EYES = 68;
        var shadow = Palette.Mix(Complexion, new(90, 44, 30), 0.55f);
        foreach (int side in new[] { -1, 1 })
        {
            // The eyes lie at x = 111 and x = 145. Each part covers the one before it, from the
            // shadow to the point of light, so the order counts.
            float x = MIDDLE + side * 17;
            // Deep eyes under strong brows.
            canvas.Dot(shadow.WithAlpha(110), x, EYES, 12);
            canvas.Polygon(new(236, 230, 222), new(x - 9, EYES), new(x - 3, EYES - 5), new(x + 4, EYES - 5), new(x + 9, EYES), new(x + 3, EYES + 4), new(x - 4, EYES + 4));
            canvas.Dot(Palette.Mix(Main, new(70, 90, 110), 0.6f), x, EYES - 0.5f, 4.6f);
            canvas.Dot(new(20, 18, 26), x, EYES - 0.5f, 2.4f);
            canvas.Dot(SKColors.White, x - 1.4f, EYES - 2, 1.1f);
            canvas.Line(new(50, 32, 28), Woman ? 2.6f : 2, new(x - 9, EYES - 1), new(x - 3, EYES - 5.5f), new(x + 4, EYES - 5.5f), new(x + 9, EYES - 1));
            // The side mirrors the brows, so that the end at 9 points to the nose and the one at
            // 11 to the temple. The shapes of the eye need no mirroring and are drawn alike on
            // both sides.
            canvas.Line(Palette.Mix(Hair, SKColors.Black, 0.4f), Woman ? 2.6f : 4.4f, new(x - side * 9, EYES - 11), new(x + side * 2, EYES - 13.5f), new(x + side * 11, EYES - 11));
        }
        canvas.Line(shadow, 2.4f, new(MIDDLE - 1, EYES - 2), new(MIDDLE - 4, EYES + 13), new(MIDDLE + 3, EYES + 14));
        canvas.Line(Woman ? new(164, 66, 62) : Palette.Mix(shadow, new(120, 50, 44), 0.5f), Woman ? 4 : 3, new(MIDDLE - 9, EYES + 26), new(MIDDLE - 2, EYES + 25), new(MIDDLE + 2, EYES + 25), new(MIDDLE + 9, EYES + 26));
        if (!Woman)
            canvas.Fill(new(MIDDLE - 20, EYES + 34, MIDDLE + 20, EYES + 46), Hair.WithAlpha(70), Hair.WithAlpha(110), 8);
    }

    /// <summary>A coat with buttons, or a breastplate with a crest.</summary>
    void DrawChest(SKCanvas canvas)
    {
        const float MIDDLE = 128;
        // Make changes to plate above 0.35 already, so an outfit of weight 0.38 has banded sleeves
        // under a buttoned coat.
        if (Weight > 0.4f)
        {
            // The plate follows the muscles below it.
            foreach (int side in new[] { -1, 1 })
            {
                canvas.Dot(SKColors.White.WithAlpha(46), MIDDLE + side * 54, 34, 27);
                canvas.Line(SKColors.Black.WithAlpha(120), 4, new(MIDDLE + side * 26, 62), new(MIDDLE + side * 56, 68), new(MIDDLE + side * 92, 52));
                canvas.Line(SKColors.Black.WithAlpha(80), 3, new(MIDDLE + side * 24, 88), new(MIDDLE + side * 70, 92));
            }
        }
        else
            Folds(canvas, 9);
        // Covers what was drawn in the middle before, so crest and buttons have to come after it.
        canvas.Polygon(Second, new(MIDDLE - 26, 0), new(MIDDLE + 26, 0), new(MIDDLE + 12, 128), new(MIDDLE - 12, 128));
        canvas.Line(Palette.Gold, 4, new(MIDDLE - 26, 0), new(MIDDLE - 12, 128));
        canvas.Line(Palette.Gold, 4, new(MIDDLE + 26, 0), new(MIDDLE + 12, 128));
        if (Weight > 0.4f)
            canvas.Gem(Palette.Sky, MIDDLE, 44, 15);
        else
        {
            // Four buttons, at 26, 54, 82 and 110. The gold band that is drawn last starts at 112
            // and overlaps the lowest one.
            for (float y = 26; y < 128; y += 28)
                canvas.Dot(Palette.Gold, MIDDLE, y, 4.4f);
        }
        canvas.Fill(new(0, 112, 256, 128), Palette.Gold, Palette.Bronze);
    }

    /// <summary>Bands of plate over each other, or cloth that falls in folds.</summary>
    void Make(SKCanvas canvas, int bands)
    {
        if (Weight <= 0.35f)
        {
            // Two more folds than bands, so a sleeve of four bands gets six folds as cloth.
            Folds(canvas, bands + 2);
            return;
        }
        // Without the cast the division would drop the fraction: five bands of 25 pixels instead
        // of 25.6 would leave 3 pixels bare at the bottom.
        float high = (float)CELL / bands;
        for (int band = 0; band < bands; band++)
        {
            float y = band * high;
            // Light on the upper 40 percent and shade from 55 percent down make each band look
            // rounded; the dark line then parts it from the next.
            canvas.Fill(new(0, y, CELL, y + high * 0.4f), SKColors.White.WithAlpha(70), SKColors.Transparent);
            canvas.Fill(new(0, y + high * 0.55f, CELL, y + high), SKColors.Transparent, SKColors.Black.WithAlpha(110));
            canvas.Line(SKColors.Black.WithAlpha(150), 2.2f, new(0, y + high), new(CELL, y + high));
            canvas.Dot(Palette.Gold, CELL * 0.28f, y + high * 0.3f, 2.6f);
            canvas.Dot(Palette.Gold, CELL * 0.72f, y + high * 0.3f, 2.6f);
        }
    }

    static void Folds(SKCanvas canvas, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Half a step in from the edge, so five folds start at 12.8, 38.4 and so on. The lean
            // goes through -5, 0 and 5 in turn, which keeps neighbours from being parallel.
            float x = (i + 0.5f) * CELL / count, lean = (i % 3 - 1) * 5;
            canvas.Line(SKColors.Black.WithAlpha(56), 7, new(x, 0), new(x + lean, CELL));
            canvas.Line(SKColors.White.WithAlpha(34), 4, new(x + 7, 0), new(x + 7 + lean, CELL));
        }
    }

    static void DrawBoot(SKCanvas canvas)
    {
        canvas.Fill(new(0, 0, CELL, 16), Palette.Gold, Palette.Bronze);
        for (float y = 34; y < 110; y += 20)
            canvas.Line(SKColors.Black.WithAlpha(90), 4, new(46, y), new(82, y + 5));
    }

    /// <summary>
    /// Lies over the top 18 pixels, so it has to be called after the folds or bands.
    /// </summary>
    static void Hem(SKCanvas canvas, SKColor colour) => canvas.Fill(new(0, 0, CELL, 18), colour, Palette.Mix(colour, SKColors.Black, 0.3f));

    static void Rivets(SKCanvas canvas)
    {
        canvas.Fill(new(0, 0, CELL, 12), Palette.Gold, Palette.Bronze);
        canvas.Fill(new(0, CELL - 12, CELL, CELL), Palette.Gold, Palette.Bronze);
        for (float x = 10; x < CELL; x += 22)
            canvas.Dot(SKColors.White.WithAlpha(150), x, 24, 3.4f);
    }

    static void Strands(SKCanvas canvas, SKColor colour, int seed)
    {
        for (int i = 0; i < 60; i++)
        {
            // Strand number and seed are all that goes in, so both pictures of an item are asked
            // for the same hair. The shade also sets the slant: 0.9 gives a light strand that
            // drifts 5.6 pixels to the right, 0.1 a dark one that drifts as far to the left.
            float x = Noise.Random(i, 0, seed) * CELL, shade = Noise.Random(i, 1, seed);
            canvas.Line(Palette.Mix(colour, shade > 0.5f ? SKColors.White : SKColors.Black, 0.16f), 2.6f, new(x, 0), new(x + (shade - 0.5f) * 14, CELL));
        }
    }
}
