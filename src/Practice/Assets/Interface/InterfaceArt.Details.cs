/*
 * Draws the small pieces that stand alone: separators, arrows, sliders, scrollbars and the name
 * plate. Details saves the separators and arrows itself and leaves the rest to Sliders and
 * NamePlate. Separator and Thumb return a picture instead of saving it, so that one drawing serves
 * two files with another colour or look.
 */
using SkiaSharp;

namespace Orvane.Practice;

static partial class InterfaceArt
{
    static void Details(AssetFolder assets)
    {
        Save(assets, "newui_Message_Line.tga", Separator(Palette.Gold));
        Save(assets, "newui_myquest_Line.tga", Separator(Palette.Steel));
        Save(assets, "newui_arrow(L).tga", Sprite(6, 9, canvas => canvas.Polygon(Palette.Gold, new(0, 0), new(6, 4.5f), new(0, 9))));
        Save(assets, "newui_arrow(R).tga", Sprite(6, 9, canvas => canvas.Polygon(Palette.Gold, new(6, 0), new(0, 4.5f), new(6, 9))));
        Sliders(assets);
        NamePlate(assets);
    }

    static Picture Separator(SKColor colour) => Sprite(180, 4, canvas =>
    {
        // Only the alpha changes along the line: it is full at x = 90, under the dot, and falls to
        // nothing at both ends.
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(180, 0), [colour.WithAlpha(0), colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(new(0, 1, 180, 3), paint);
        canvas.Dot(Palette.Cream, 90, 2, 2);
    });

    static void Sliders(AssetFolder assets)
    {
        var groove = new SKRect(0, 0, 124, 16);
        Save(assets, "newui_option_volume01.tga", Sprite(124, 16, canvas =>
        {
            canvas.Fill(groove, Palette.Night, Palette.Slate, 8);
            canvas.Outline(groove, Palette.Bronze, 1.5f, 8);
        }));
        Save(assets, "newui_option_volume02.tga", Sprite(124, 16, canvas =>
        {
            canvas.Fill(new(2, 2, 122, 14), Palette.Cream, Palette.Gold, 6);
            // A darker fill over the lower part gives the bar its roundness; it starts at 9 and
            // ends with the bar at 14.
            canvas.Fill(new(2, 9, 122, 14), Palette.Gold, Palette.Bronze, 6);
        }));

        // The rounded shape is 8 high but the picture only 3, so its lower corners are cut off and
        // a flat edge meets the middle piece. The lower cap does the same from -5.
        Save(assets, "newui_scrollbar_up.tga", Sprite(7, 3, canvas => canvas.Fill(new(0, 0, 7, 8), Palette.Bronze, Palette.Bronze, 3)));
        Save(assets, "newui_scrollbar_down.tga", Sprite(7, 3, canvas => canvas.Fill(new(0, -5, 7, 3), Palette.Bronze, Palette.Bronze, 3)));
        Save(assets, "newui_scrollbar_m.tga", Sprite(7, 16, canvas =>
        {
            canvas.Fill(new(0, 0, 7, 16), Palette.Bronze, Palette.Bronze);
            // The dark core runs the full height, so pieces set one below the other show no seam.
            canvas.Fill(new(1, 0, 6, 16), Palette.Night, Palette.Night);
        }));
        Save(assets, "newui_scroll_off.tga", Thumb(Look.Normal));
        Save(assets, "newui_scroll_on.tga", Thumb(Look.Hover));
    }

    static Picture Thumb(Look look) => Sprite(15, 30, canvas =>
    {
        Button(canvas, new(0, 0, 15, 30), Palette.Steel, look);
        // Three grip lines around the middle, at 11.5, 15 and 18.5.
        for (int i = -1; i <= 1; i++)
            canvas.Line(Palette.Cream, 1.2f, new(4.5f, 15 + i * 3.5f), new(10.5f, 15 + i * 3.5f));
    });

    /// <summary>Stands above the figures of the character select: a board whose tip points down at its owner.</summary>
    static void NamePlate(AssetFolder assets) => Save(assets, "character_ex.tga", Sprite(118, 54, canvas =>
    {
        // The tip comes first because the board, which reaches down to 50, has to cover its upper
        // edge at 48.
        canvas.Polygon(Palette.Gold, new(51, 48), new(67, 48), new(59, 54));
        var board = new SKRect(0, 1, 118, 50);
        canvas.Fill(board, Palette.Slate.WithAlpha(235), Palette.Night.WithAlpha(235), 8);
        canvas.Outline(board, Palette.Gold, 1.8f, 8);
    }));
}
