/*
 * Draws the bottom bar of the interface and saves it as separate pictures. WholeBar paints all 640
 * x 51 pixels twice, with empty and with full gauges; Bar cuts the background from the first and
 * the gauge fillings from the second. Skill boxes, buttons and experience fillings are drawn on
 * their own. The cut rectangles repeat the coordinates used in WholeBar, so a gauge that moves has
 * to move in both places. Later strokes cover earlier ones, so the order within each drawing
 * matters.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>
/// The classic bar at the bottom. It is drawn once as a whole, with empty and with full gauges, and then cut into the files that the
/// game puts together again, one pixel for each unit of its layout.
/// </summary>
static partial class InterfaceArt
{
    const int BAR = 640, BAR_HIGH = 51;

    /// <summary>
    /// What an empty gauge is filled with, and the ground of the experience bar.
    /// </summary>
    static readonly SKColor pit = new(10, 10, 16);

    /// <summary>Q, W, E and R.</summary>
    static readonly (int X, int Y)[][][] keyLetters =
    [
        [[(1, 0), (3, 0), (4, 1), (4, 5), (3, 6), (1, 6), (0, 5), (0, 1), (1, 0)], [(2, 4), (5, 7)]],
        [[(0, 0), (1, 6), (3, 2), (5, 6), (6, 0)]],
        [[(4, 0), (0, 0), (0, 6), (4, 6)], [(0, 3), (3, 3)]],
        [[(0, 6), (0, 0), (3, 0), (4, 1), (4, 2), (3, 3), (0, 3)], [(2, 3), (4, 6)]],
    ];

    static void Bar(AssetFolder assets, int seed)
    {
        // Both take the same seed, so their grain is equal and a full gauge fits over the empty
        // one.
        Picture empty = WholeBar(isFull: false, seed), full = WholeBar(isFull: true, seed);
        // The three pieces meet without a gap: 0 to 256, to 384, to 640.
        Save(assets, "newui_menu01.jpg", Cut(empty, 0, 0, 256, BAR_HIGH));
        Save(assets, "newui_menu02.jpg", Cut(empty, 256, 0, 128, BAR_HIGH));
        Save(assets, "newui_menu03.jpg", Cut(empty, 384, 0, 256, BAR_HIGH));
        // The same areas that WholeBar gives to Orb and Tube: 158 to 203 is 45 wide, 3 to 42 is 39
        // high.
        Save(assets, "newui_menu_red.jpg", Cut(full, 158, 3, 45, 39));
        Save(assets, "newui_menu_blue.jpg", Cut(full, 437, 3, 45, 39));
        Save(assets, "newui_menu_SD.jpg", Cut(full, 204, 2, 16, 39));
        Save(assets, "newui_menu_AG.jpg", Cut(full, 420, 2, 16, 39));

        Save(assets, "newui_skillbox.jpg", Exact(32, 38, canvas => SkillBox(canvas, Palette.Bronze)));
        Save(assets, "newui_skillbox2.jpg", Exact(32, 38, canvas => SkillBox(canvas, Palette.Gold)));
        // The order sets the file numbers: Bust is 1, Gear is 4.
        Action<SKCanvas>[] signs = [Bust, Bag, Banner, Gear];
        for (int i = 0; i < signs.Length; i++)
            Save(assets, $"partCharge1/newui_menu_Bt0{i + 1}.jpg", Exact(30, 41, canvas => BarButton(canvas, signs[i])));

        Save(assets, "newui_Exbar.jpg", Liquid(new(236, 186, 70), new(120, 74, 16)));
        Save(assets, "Exbar_Master.jpg", Liquid(new(150, 210, 250), new(40, 84, 160)));
    }

    /// <summary>For pictures of which the game takes pixels by number.</summary>
    static Picture Exact(int width, int height, Action<SKCanvas> draw) => Picture.Draw(width, height, draw);

    /// <summary>
    /// Copies pixel by pixel; the rectangle must lie inside the whole.
    /// </summary>
    static Picture Cut(Picture whole, int left, int top, int width, int height)
    {
        var part = new Picture(width, height);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                part[x, y] = whole[left + x, top + y];
        }
        return part;
    }

    static Picture WholeBar(bool isFull, int seed) => Exact(BAR, BAR_HIGH, canvas =>
    {
        canvas.Fill(new(0, 0, BAR, BAR_HIGH), new(58, 60, 72), new(20, 21, 30));
        // Grain: upright lines, slightly slanted, whose darkness depends only on x and the seed
        // and stays faint, with an alpha of at most about 40.
        for (int x = 0; x < BAR; x += 2)
            canvas.Line(SKColors.Black.WithAlpha((byte)(40 * Noise.Random(x, 0, seed))), 2, new(x, 3), new(x + 1, BAR_HIGH));
        canvas.Fill(new(0, 0, BAR, 1), Palette.Bronze, Palette.Bronze);
        canvas.Fill(new(0, 1, BAR, 2), Palette.Gold, Palette.Gold);
        canvas.Fill(new(0, 2, BAR, 4), SKColors.Black.WithAlpha(150), SKColors.Transparent);

        // The keys of the potions.
        for (int key = 0; key < 4; key++)
        {
            // Boxes 32 wide at steps of 38: the first spans x 5 to 37, the last 119 to 151, just
            // short of the orb at 158.
            Recess(canvas, new(5 + 38 * key, 5, 37 + 38 * key, 42), 4);
            Letter(canvas, keyLetters[key], 9 + 38 * key, 8);
        }

        Orb(canvas, new(158, 3, 203, 42), isFull ? new(214, 34, 30) : pit);
        Orb(canvas, new(437, 3, 482, 42), isFull ? new(40, 92, 224) : pit);
        Tube(canvas, new(204, 2, 220, 41), isFull ? new(226, 190, 60) : pit);
        Tube(canvas, new(420, 2, 436, 41), isFull ? new(74, 190, 96) : pit);

        // Experience.
        canvas.Fill(new(1, 43, 632, 49), pit, pit, 2);
        canvas.Outline(new(1, 43, 632, 49), Palette.Bronze, 1, 2);
        // Nine marks 63 apart, from x 64 to 568, split the experience bar into ten parts.
        for (int part = 1; part < 10; part++)
            canvas.Fill(new(1 + part * 63, 43, 2 + part * 63, 49), Palette.Bronze, Palette.Bronze);
        // Drawn last so that they lie on top; the first two sit at the outer sides of the orbs.
        foreach (float x in new[] { 155.5f, 485.5f, 612 })
            Knob(canvas, x, 22);
    });

    /// <summary>Strokes on a field of 4 x 6 whose origin is its upper left.</summary>
    static void Letter(SKCanvas canvas, (int X, int Y)[][] strokes, float left, float top)
    {
        // Each stroke is one open line through its points, moved to the letter's place; Q needs a
        // second stroke for its tail.
        foreach (var stroke in strokes)
            canvas.Line(Palette.Cream, 1.1f, [.. stroke.Select(point => new SKPoint(left + point.X, top + point.Y))]);
    }

    /// <summary>A hollow in the iron, dark at the top where its edge throws a shadow.</summary>
    static void Recess(SKCanvas canvas, SKRect area, float corner)
    {
        canvas.Fill(area, new(8, 8, 12), new(34, 35, 46), corner);
        canvas.Outline(area, Palette.Bronze, 1, corner);
        // A light line just below the hollow, as if its lower lip caught light. The half pixel
        // centres it on the row of pixels under the area.
        canvas.Line(new(112, 116, 132, 120), 1, new(area.Left + corner, area.Bottom + 0.5f), new(area.Right - corner, area.Bottom + 0.5f));
    }

    /// <summary>
    /// Gold and liquid are laid inside the bronze, each smaller and with a smaller corner. A radius
    /// of 19 on a height of 39 makes the ends almost round. The area is a struct, so shrinking it
    /// does not touch the caller's.
    /// </summary>
    static void Orb(SKCanvas canvas, SKRect area, SKColor liquid)
    {
        canvas.Fill(area, Palette.Bronze, new(70, 44, 22), 19);
        area.Inflate(-1, -1);
        canvas.Fill(area, Palette.Gold, Palette.Bronze, 18);
        area.Inflate(-1.5f, -1.5f);
        canvas.Fill(area, Palette.Mix(liquid, SKColors.Black, 0.55f), Palette.Mix(liquid, SKColors.Black, 0.7f), 17);
        // The brightest spot lies left of and below the middle, and the liquid darkens towards the
        // rim; beyond 22 pixels the last colour goes on.
        using var shader = SKShader.CreateRadialGradient(new(area.MidX - 3, area.MidY + 5), 22, [Palette.Mix(liquid, SKColors.White, 0.22f), liquid, Palette.Mix(liquid, SKColors.Black, 0.65f)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawRoundRect(area, 17, 17, paint);
        canvas.Fill(new(area.Left + 8, area.Top + 2, area.Right - 12, area.Top + 12), SKColors.White.WithAlpha(130), SKColors.White.WithAlpha(6), 5);
    }

    /// <summary>
    /// Like the orb but upright and narrow, with a strip of shine along its left side.
    /// </summary>
    static void Tube(SKCanvas canvas, SKRect area, SKColor liquid)
    {
        canvas.Fill(area, Palette.Gold, Palette.Bronze, 6);
        area.Inflate(-1.5f, -1.5f);
        canvas.Fill(area, Palette.Mix(liquid, SKColors.Black, 0.25f), Palette.Mix(liquid, SKColors.Black, 0.6f), 5);
        canvas.Fill(new(area.Left + 2, area.Top + 2, area.Left + 6, area.Bottom - 3), Palette.Mix(liquid, SKColors.White, 0.55f).WithAlpha(190), liquid.WithAlpha(60), 2);
    }

    static void Knob(SKCanvas canvas, float x, float y)
    {
        canvas.Polygon(Palette.Bronze, new(x, y - 7), new(x + 3, y), new(x, y + 7), new(x - 3, y));
        canvas.Polygon(Palette.Gold, new(x, y - 5), new(x + 1.6f, y), new(x, y + 5), new(x - 1.6f, y));
    }

    /// <summary>
    /// The colour of the rim also chooses the style: gold gets a line of 2 instead of 1 and a faint
    /// second line inside.
    /// </summary>
    static void SkillBox(SKCanvas canvas, SKColor rim)
    {
        canvas.Fill(new(0, 0, 32, 38), new(58, 60, 72), new(30, 31, 42));
        Recess(canvas, new(2, 2, 30, 36), 3);
        canvas.Outline(new(2, 2, 30, 36), rim, rim == Palette.Gold ? 2 : 1, 3);
        if (rim == Palette.Gold)
            canvas.Outline(new(4, 4, 28, 34), Palette.Cream.WithAlpha(120), 1, 2);
    }

    static void BarButton(SKCanvas canvas, Action<SKCanvas> sign)
    {
        canvas.Fill(new(0, 0, 30, 41), new(58, 60, 72), new(26, 27, 37));
        canvas.Fill(new(0, 0, 30, 1), Palette.Bronze, Palette.Bronze);
        canvas.Fill(new(0, 1, 30, 2), Palette.Gold, Palette.Gold);
        var plate = new SKRect(1.5f, 5.5f, 28.5f, 37.5f);
        canvas.Fill(plate, new(92, 98, 122), new(38, 41, 56), 5);
        canvas.Outline(plate, Palette.Bronze, 1.2f, 5);
        // Signs are drawn around the origin. The shift puts it in the middle of the plate, (1.5 +
        // 28.5) / 2 = 15 and (5.5 + 37.5) / 2 = 21.5, and Restore also undoes what a sign does to
        // the canvas.
        canvas.Save();
        canvas.Translate(15, 21.5f);
        sign(canvas);
        canvas.Restore();
    }

    /// <summary>Head and shoulders: the character.</summary>
    static void Bust(SKCanvas canvas)
    {
        canvas.Fill(new(-8, 2.5f, 8, 14), Palette.Cream, Palette.Bronze, 5);
        // A dark disc one pixel larger than the head parts it from the shoulders.
        canvas.Dot(new(40, 32, 34), 0, -3.6f, 6.2f);
        canvas.Dot(Palette.Cream, 0, -3.6f, 5.2f);
        // Covers the round lower corners of the shoulders with the colour at the foot of the
        // plate, which leaves a straight edge.
        canvas.Fill(new(-9, 10, 9, 15), new(38, 41, 56), new(38, 41, 56));
    }

    static void Bag(SKCanvas canvas)
    {
        canvas.Polygon(new(150, 96, 52), new(-5, -5), new(5, -5), new(9, 5), new(7, 10), new(-7, 10), new(-9, 5));
        // A lighter patch on the left gives the bag its roundness.
        canvas.Polygon(new(196, 136, 80), new(-4, -4), new(0, -4), new(-2, 9), new(-6, 9), new(-8, 5));
        canvas.Line(Palette.Gold, 1.8f, new(-5.5f, -5), new(5.5f, -5));
        canvas.Polygon(new(196, 136, 80), new(-4, -6), new(-6, -10), new(0, -8), new(6, -10), new(4, -6));
    }

    static void Banner(SKCanvas canvas)
    {
        canvas.Line(Palette.Gold, 2, new(-7, -10), new(7, -10));
        // The point at (0, 5) between the two lower corners cuts the notch of the cloth.
        canvas.Polygon(Palette.Berry, new(-6, -9), new(6, -9), new(6, 10), new(0, 5), new(-6, 10));
        canvas.Polygon(Palette.Cream, new(0, -6), new(2, -2), new(4, -1), new(2, 1), new(0, 4), new(-2, 1), new(-4, -1), new(-2, -2));
    }

    static void Gear(SKCanvas canvas)
    {
        // One tooth is drawn at the top and the canvas turned on by 45 degrees; eight turns make a
        // full circle. The disc comes afterwards, as its radius of 6.8 hides the inner ends of the
        // teeth.
        for (int tooth = 0; tooth < 8; tooth++)
        {
            canvas.Fill(new(-1.9f, -9.6f, 1.9f, -4), Palette.Cream, Palette.Steel);
            canvas.RotateDegrees(45);
        }
        canvas.Dot(Palette.Cream, 0, 0, 6.8f);
        canvas.Dot(new(50, 54, 70), 0, 0, 3);
    }

    /// <summary>The game shows the left three quarters.</summary>
    static Picture Liquid(SKColor light, SKColor dark) => Exact(64, 4, canvas =>
    {
        canvas.Fill(new(0, 0, 64, 4), light, dark);
        // The top row of pixels is a highlight over the gradient.
        canvas.Fill(new(0, 0, 64, 1), Palette.Mix(light, SKColors.White, 0.5f), Palette.Mix(light, SKColors.White, 0.5f));
    });
}
