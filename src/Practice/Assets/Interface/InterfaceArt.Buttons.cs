/*
 * Draws the button sheets of the interface and the small cream icons that lie on them. Buttons
 * hands each file's size, number of rows, colour and icon to Sheet, which stacks one Button per
 * look from top to bottom and saves the picture. Sheet moves the origin to the middle of each row
 * before it calls an icon, so icons draw around 0, 0. Other parts of the class draw with Sheet,
 * Button and Stroke too.
 */
using SkiaSharp;

namespace Orvane.Practice;

static partial class InterfaceArt
{
    /// <summary>How a button looks; the rows of its sheet follow this order, and sheets of two rows leave out the middle one.</summary>
    enum Look { Normal, Hover, Pressed }

    static void Buttons(AssetFolder assets)
    {
        Sheet(assets, "newui_button_ok.tga", 54, 30, 3, Palette.Leaf, Tick);
        Sheet(assets, "newui_button_cancel.tga", 54, 30, 3, Palette.Berry, Cross);
        Sheet(assets, "newui_button_close.tga", 54, 30, 3, Palette.Steel, Cross);
        Sheet(assets, "newui_btn_empty.tga", 108, 29, 3, Palette.Slate, null);
        Sheet(assets, "newui_btn_empty_small.tga", 64, 29, 3, Palette.Slate, null);
        Sheet(assets, "newui_btn_empty_very_small.tga", 54, 23, 3, Palette.Slate, null);
        Sheet(assets, "newui_exit_00.tga", 36, 29, 2, Palette.Berry, Cross);
        Sheet(assets, "newui_bt_mix.tga", 44, 35, 2, Palette.Slate, Flask);
        Sheet(assets, "mini_map_ui_cancel.tga", 36, 29, 2, Palette.Berry, Cross);
    }

    static void Sheet(AssetFolder assets, string name, float width, float height, int rows, SKColor colour, Action<SKCanvas, float, float>? icon)
    {
        // Any count but 3 gives two looks, so rows has to be 2 or 3: with 4 the picture would be
        // four rows high and only the upper two would be filled.
        Look[] looks = rows == 3 ? [Look.Normal, Look.Hover, Look.Pressed] : [Look.Normal, Look.Pressed];
        Save(assets, name, Sprite(width, height * rows, canvas =>
        {
            foreach (var look in looks)
            {
                Button(canvas, new(0.5f, 0.5f, width - 0.5f, height - 0.5f), colour, look);
                canvas.Save();
                // A pressed icon sits one unit lower. Save and Restore keep this shift out of the
                // step to the next row, which adds up from row to row: 30, then 60.
                canvas.Translate(width / 2, height / 2 + (look == Look.Pressed ? 1 : 0));
                // The size follows the height of the row: 30 gives 6.6.
                icon?.Invoke(canvas, 0, height * 0.22f);
                canvas.Restore();
                canvas.Translate(0, height);
            }
        }));
    }

    static void Button(SKCanvas canvas, SKRect area, SKColor colour, Look look)
    {
        float light = look switch { Look.Hover => 0.5f, Look.Pressed => 0.05f, _ => 0.3f };
        var top = Palette.Mix(colour, SKColors.White, light);
        var bottom = Palette.Mix(colour, SKColors.Black, 0.35f);
        canvas.Fill(area, Palette.Night, Palette.Night, 6);
        // SKRect is a struct, so this shrinks the method's own copy. What follows lies one unit
        // inside the dark rim.
        area.Inflate(-1, -1);
        // Pressed swaps the two colours, which turns the shading over and makes the button look
        // sunk.
        canvas.Fill(area, look == Look.Pressed ? bottom : top, look == Look.Pressed ? top : bottom, 5);
        canvas.Outline(area, look == Look.Hover ? Palette.Cream : Palette.Gold, 1.4f, 5);
        if (look != Look.Pressed)
            canvas.Fill(new(area.Left + 4, area.Top + 2.5f, area.Right - 4, area.MidY - 1), SKColors.White.WithAlpha(60), SKColors.White.WithAlpha(8), 3);
    }

    static void Tick(SKCanvas canvas, float x, float size) => Stroke(canvas, [new(-size, 0), new(-size * 0.25f, size * 0.8f), new(size * 1.1f, -size * 0.85f)]);

    static void Cross(SKCanvas canvas, float x, float size)
    {
        size *= 0.8f;
        Stroke(canvas, [new(-size, -size), new(size, size)]);
        Stroke(canvas, [new(-size, size), new(size, -size)]);
    }

    static void Flask(SKCanvas canvas, float x, float size)
    {
        canvas.Dot(Palette.Sky, 0, size * 0.4f, size);
        canvas.Dot(Palette.Cream.WithAlpha(150), -size * 0.35f, size * 0.1f, size * 0.25f);
        Stroke(canvas, [new(-size * 0.35f, -size * 1.3f), new(-size * 0.35f, -size * 0.6f)]);
        Stroke(canvas, [new(size * 0.35f, -size * 1.3f), new(size * 0.35f, -size * 0.6f)]);
    }

    static void Stroke(SKCanvas canvas, ReadOnlySpan<SKPoint> points)
    {
        // The wider dark line has to come first: it leaves a rim of 0.9 on both sides of the cream
        // one.
        canvas.Line(Palette.Night.WithAlpha(200), 4.4f, points);
        canvas.Line(Palette.Cream, 2.6f, points);
    }
}
