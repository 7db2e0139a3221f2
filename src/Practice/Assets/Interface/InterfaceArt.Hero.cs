/*
 * Draws the pieces of the character's sheet, the options window, the guild tabs and the helper's
 * settings, and the ten rank digits. Hero saves them all; its buttons go through Sheet with the
 * signs drawn here, its frame pieces through FrameTop and Rail. Several files hold two states, one
 * above the other, in halves of equal height, so both halves have to keep the same shape. Digits
 * are not taken from a font but drawn as lines from short strings of grid points.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The character's sheet, the options and the helper that hunts alone.</summary>
static partial class InterfaceArt
{
    static void Hero(AssetFolder assets)
    {
        Save(assets, "newui_cha_textbox02.tga", Sprite(170, 21, canvas =>
        {
            Plaque(canvas, new(0, 0, 170, 21));
            canvas.Fill(new(75, 4, 158, 17), pit, new(30, 32, 44), 2);
        }));
        Sheet(assets, "newui_chainfo_btn_level.tga", 16, 15, 2, Palette.Leaf, Plus);
        Sheet(assets, "newui_chainfo_btn_quest.tga", 36, 29, 2, Palette.Slate, Scroll);
        Sheet(assets, "newui_chainfo_btn_pet.tga", 36, 29, 2, Palette.Slate, PawSign);
        Sheet(assets, "newui_chainfo_btn_master.tga", 36, 29, 2, Palette.Slate, StarSign);

        Save(assets, "newui_option_top.tga", Sprite(190, 64, canvas => FrameTop(canvas, 190, 64, titlePlate: true)));
        Save(assets, "newui_option_back06(L).tga", Sprite(21, 10, canvas => Rail(canvas, 0, 10)));
        Save(assets, "newui_option_back06(R).tga", Sprite(21, 10, canvas => Rail(canvas, 21 - RAIL, 10)));
        Save(assets, "newui_option_line.jpg", Sprite(154, 2, canvas => canvas.Fill(new(0, 0, 154, 2), Palette.Bronze, Palette.Night)));
        Save(assets, "newui_option_point.tga", Sprite(10, 10, canvas =>
        {
            canvas.Polygon(Palette.Bronze, new(5, 0.5f), new(9.5f, 5), new(5, 9.5f), new(0.5f, 5));
            canvas.Polygon(Palette.Gold, new(5, 2), new(8, 5), new(5, 8), new(2, 5));
        }));
        // The upper half is ticked.
        Save(assets, "newui_option_check.tga", Sprite(15, 30, canvas =>
        {
            // Both boxes have the same measures, the lower one 15 further down, so the box stays
            // in place when the game changes halves.
            Recess(canvas, new(1, 1, 14, 14), 2);
            canvas.Line(Palette.Leaf, 2.6f, new(3.6f, 7.4f), new(6.4f, 10.6f), new(11.6f, 3.6f));
            Recess(canvas, new(1, 16, 14, 29), 2);
        }));

        Save(assets, "newui_guild_tab04.tga", Sprite(56, 44, canvas =>
        {
            // The shapes end at 55, which leaves the last column of the 56 free. The closed tab is
            // above, the open one below.
            TabShape(canvas, new(0, 0, 55, 22), isOpen: false);
            TabShape(canvas, new(0, 22, 55, 44), isOpen: true);
        }));
        Save(assets, "MacroUI/MacroUI_OptionButton.tga", Sprite(15, 30, canvas =>
        {
            foreach (float y in new[] { 7.5f, 22.5f })
            {
                canvas.Dot(Palette.Bronze, 7.5f, y, 6.6f);
                canvas.Dot(pit, 7.5f, y, 5.4f);
            }
            // Only the upper ring gets the gold dot, so the upper half is the chosen state.
            canvas.Dot(Palette.Gold, 7.5f, 7.5f, 3.6f);
            canvas.Dot(Palette.Cream, 6.6f, 6.4f, 1.2f);
        }));
        // A row 15 high hands over a size of 3.3, so the minus is 6.6 long.
        Sheet(assets, "MacroUI/MacroUI_RangeMinus.tga", 16, 15, 2, Palette.Berry, (canvas, _, size) => Stroke(canvas, [new(-size, 0), new(size, 0)]));
        Save(assets, "MacroUI/MacroUI_InputNumber.tga", Sprite(40, 17, canvas => Paper(canvas, 40)));
        Save(assets, "MacroUI/MacroUI_InputString.tga", Sprite(110, 17, canvas => Paper(canvas, 110)));
        // The drawing captures the loop's one variable, so it has to run before the loop moves on.
        // The digit is also the index into digits, whose order must stay 0 to 9.
        for (int digit = 0; digit <= 9; digit++)
            Save(assets, $"icon_Rank_{digit}.tga", Sprite(15, 19, canvas => Digit(canvas, digits[digit])));
    }

    /// <summary>What is written there is black.</summary>
    static void Paper(SKCanvas canvas, float width)
    {
        // The recess is 16 high in a picture of 17, so the last row stays free; the paper lies 2
        // units inside it.
        Recess(canvas, new(0, 0, width, 16), 3);
        canvas.Fill(new(2, 2, width - 2, 14), Palette.Cream, new(214, 196, 156), 2);
    }

    /// <summary>Lines through the points of a grid, two wide and four high; a blank lifts the pen.</summary>
    static readonly string[] digits =
    [
        "00 20 24 04 00", "01 10 14 04 24", "00 20 22 02 04 24", "00 20 22 12 22 24 04", "00 02 22 20 24", "20 00 02 22 24 04", "20 00 04 24 22 02", "00 20 14", "00 20 24 04 00 02 22", "22 02 00 20 24 04",
    ];

    static void Digit(SKCanvas canvas, string way)
    {
        // Each point is two characters, column then row: "24" becomes x = 3.4 + 2 * 4.1 = 11.6 and
        // y = 3 + 4 * 3.25 = 16. Blanks only part the points, and all of them go into one line, so
        // a digit has to be written as a single way.
        SKPoint[] points = [.. way.Split(' ').Select(point => new SKPoint(3.4f + (point[0] - '0') * 4.1f, 3 + (point[1] - '0') * 3.25f))];
        // Three lines over the same way, from wide to narrow: a dark rim, the gold body and a
        // light core.
        canvas.Line(new(30, 20, 12), 4.4f, points);
        canvas.Line(Palette.Gold, 2.4f, points);
        canvas.Line(Palette.Cream, 0.8f, points);
    }

    static void Plus(SKCanvas canvas, float x, float size)
    {
        Stroke(canvas, [new(-size, 0), new(size, 0)]);
        Stroke(canvas, [new(0, -size), new(0, size)]);
        // The dark rim of the upright stroke has just cut across the level one, so its cream part
        // is drawn once more to close the cross.
        canvas.Line(Palette.Cream, 2.6f, new(-size, 0), new(size, 0));
    }

    static void Scroll(SKCanvas canvas, float x, float size)
    {
        // The measures are fixed and size is not used, so the sign suits the buttons 29 high but
        // does not grow with them.
        canvas.Fill(new(-6, -7, 6, 7), Palette.Cream, new(214, 188, 140), 1.5f);
        canvas.Fill(new(-8, -8.4f, 8, -5), new(190, 140, 84), new(120, 80, 46), 1.7f);
        canvas.Fill(new(-8, 5, 8, 8.4f), new(190, 140, 84), new(120, 80, 46), 1.7f);
        // The lines of writing stand at -2.8, 0 and 2.8; the last one stops at 1 instead of 4,
        // like the end of a paragraph.
        for (int i = 0; i < 3; i++)
            canvas.Line(new(120, 86, 56), 1, new(-4, -2.8f + i * 2.8f), new(i == 2 ? 1 : 4, -2.8f + i * 2.8f));
    }

    static void PawSign(SKCanvas canvas, float x, float size)
    {
        canvas.Fill(new(-4.4f, 0, 4.4f, 7.4f), Palette.Cream, Palette.Gold, 3.8f);
        foreach (var (toeX, toeY) in new[] { (-5.4f, -1.8f), (-2.1f, -5.2f), (2.1f, -5.2f), (5.4f, -1.8f) })
            canvas.Dot(Palette.Cream, toeX, toeY, 2);
    }

    /// <summary>
    /// Outer and inner points take turns around 0, 0. The size is fixed, so whoever wants a larger
    /// star has to scale the canvas first.
    /// </summary>
    static void StarSign(SKCanvas canvas, float x, float size) =>
        canvas.Polygon(Palette.Gold, new(0, -9), new(2.4f, -2.6f), new(9, -2.4f), new(3.8f, 1.6f), new(5.6f, 8), new(0, 4.2f), new(-5.6f, 8), new(-3.8f, 1.6f), new(-9, -2.4f), new(-2.4f, -2.6f));
}
