/*
 * Draws the frames of windows, message boxes, menus, sunk panels and the map, and the leather
 * behind them. Frames calls one method for each family of files. Most families are put together
 * from FrameTop, Rail and FrameBottom: the ends carry the cross rails and knots, and the side
 * pieces between them hold nothing but rails and their shadows. The panels and the map have
 * corners and edges of their own. All pieces of one family have to keep the same widths and rail
 * places, or the frame breaks at the joints.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class InterfaceArt
{
    /// <summary>
    /// Width of an upright rail and height of a cross rail. Right rails start at the width less
    /// this value, so changing it moves them in all frames built here.
    /// </summary>
    const float RAIL = 7;

    static void Frames(AssetFolder assets, int seed)
    {
        Save(assets, "newui_msgbox_back.jpg", Leather(seed));
        StoneFrame(assets);
        MessageBox(assets);
        CommandMenu(assets);
        Table(assets);
        MapFrame(assets);
    }

    /// <summary>What lies behind all windows: dark blue leather.</summary>
    static Picture Leather(int seed) => Picture.Paint(256, 256, (u, v) =>
    {
        // The gap between the two distances brightens the grain, but only up to 0.4, so it adds
        // 0.14 at most.
        var (near, second, _) = Noise.Cells(u, v, 28, seed);
        float grain = Noise.Clouds(u, v, 6, seed + 5) * 0.5f + MathF.Min(second - near, 0.4f) * 0.35f;
        // Distance to the nearest of the four borders: 0 at the border, 0.5 in the middle.
        float edge = MathF.Min(MathF.Min(u, 1 - u), MathF.Min(v, 1 - v));
        var colour = Vector4.Lerp(Palette.Night.ToVector(), Palette.Slate.ToVector(), grain * 0.9f);
        // Brightness climbs from 0.72 at the border to 1 at a sixth of the way in, where edge * 6
        // reaches 1. The factor dims all four parts of the vector, so W is set back to 1 to keep
        // the picture opaque.
        return (colour * (0.72f + 0.28f * MathF.Min(edge * 6, 1))) with { W = 1 };
    });

    static void StoneFrame(AssetFolder assets)
    {
        const float WIDTH = 190, TOP = 64, BOTTOM = 45, SIDE = 21;
        Save(assets, "newui_item_back01.tga", Sprite(WIDTH, TOP, canvas => FrameTop(canvas, WIDTH, TOP, titlePlate: false)));
        Save(assets, "newui_item_back04.tga", Sprite(WIDTH, TOP, canvas => FrameTop(canvas, WIDTH, TOP, titlePlate: true)));
        Save(assets, "newui_item_back02-L.tga", Sprite(SIDE, 64, canvas => Rail(canvas, 0, 64)));
        // The rail stands at the outer side, from 14 to 21, which leaves room on its left for the
        // shadow of 8.
        Save(assets, "newui_item_back02-R.tga", Sprite(SIDE, 64, canvas => Rail(canvas, SIDE - RAIL, 64)));
        Save(assets, "newui_item_back03.tga", Sprite(WIDTH, BOTTOM, canvas => FrameBottom(canvas, WIDTH, BOTTOM)));
    }

    static void MessageBox(AssetFolder assets)
    {
        // The frame fills 222 of the 230 units in width; the strip to the right of it stays
        // undrawn. All three pieces have to use VISIBLE, or the right rail would jump between
        // them.
        const float WIDTH = 230, TOP = 67, MIDDLE = 15, BOTTOM = 50, VISIBLE = 222;
        Save(assets, "newui_msgbox_top.tga", Sprite(WIDTH, TOP, canvas => FrameTop(canvas, VISIBLE, TOP, titlePlate: false)));
        Save(assets, "newui_msgbox_middle.tga", Sprite(WIDTH, MIDDLE, canvas =>
        {
            Rail(canvas, 0, MIDDLE);
            Rail(canvas, VISIBLE - RAIL, MIDDLE);
        }));
        // The lowest 8 units stay undrawn as well, so the frame ends at 42 of 50.
        Save(assets, "newui_msgbox_bottom.tga", Sprite(WIDTH, BOTTOM, canvas => FrameBottom(canvas, VISIBLE, BOTTOM - 8)));
    }

    static void CommandMenu(AssetFolder assets)
    {
        const float WIDTH = 150, END = 45, MIDDLE = 15;
        Save(assets, "newui_commamd01.tga", Sprite(WIDTH, END, canvas => FrameTop(canvas, WIDTH, END, titlePlate: false)));
        Save(assets, "newui_commamd02.tga", Sprite(WIDTH, MIDDLE, canvas =>
        {
            Rail(canvas, 0, MIDDLE);
            Rail(canvas, WIDTH - RAIL, MIDDLE);
        }));
        Save(assets, "newui_commamd03.tga", Sprite(WIDTH, END, canvas => FrameBottom(canvas, WIDTH, END)));
        Save(assets, "newui_commamd_Line.jpg", Sprite(120, 2, canvas => canvas.Fill(new(0, 0, 120, 2), Palette.Bronze, Palette.Night)));
    }

    /// <summary>The upper end of a frame: the rail across, both sides down, and a plate for the title if there is one.</summary>
    static void FrameTop(SKCanvas canvas, float width, float height, bool titlePlate)
    {
        // The order counts: the cross rail covers the upper ends of the side rails and their
        // shadows, and the knots then hide the corners where the strips meet.
        Rail(canvas, 0, height);
        Rail(canvas, width - RAIL, height);
        canvas.Strip(new(0, 0, width, RAIL), upright: false);
        if (titlePlate)
        {
            // Small buttons stand beside it.
            var plate = new SKRect(48, 7, width - 48, 26);
            canvas.Fill(plate, Palette.Steel, Palette.Slate, 6);
            canvas.Outline(plate, Palette.Gold, 1.5f, 6);
        }
        Knot(canvas, RAIL / 2 + 2, RAIL / 2 + 2);
        Knot(canvas, width - RAIL / 2 - 2, RAIL / 2 + 2);
        canvas.Gem(Palette.Sky, width / 2, RAIL / 2 + 0.5f, 4);
    }

    static void FrameBottom(SKCanvas canvas, float width, float height)
    {
        Rail(canvas, 0, height);
        Rail(canvas, width - RAIL, height);
        // The cross rail lies at the lower end here, so height is where the frame ends, which may
        // be above the end of the picture.
        canvas.Strip(new(0, height - RAIL, width, height), upright: false);
        Knot(canvas, RAIL / 2 + 2, height - RAIL / 2 - 2);
        Knot(canvas, width - RAIL / 2 - 2, height - RAIL / 2 - 2);
    }

    /// <summary>An upright piece of the frame with a soft shadow towards the inside.</summary>
    static void Rail(SKCanvas canvas, float left, float height)
    {
        // A left of exactly 0 means the left rail; any other value is taken for a right rail and
        // turns the shadow round.
        canvas.Strip(new(left, 0, left + RAIL, height), upright: true);
        // The right rail throws its shadow to the left.
        float from = left == 0 ? RAIL : left, to = left == 0 ? from + 8 : from - 8;
        using var shader = SKShader.CreateLinearGradient(new(from, 0), new(to, 0), [SKColors.Black.WithAlpha(130), SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        // The gradient starts at the rail and may run backwards, from 183 to 175 for a frame 190
        // wide, while the rectangle needs its smaller side first.
        canvas.DrawRect(new(MathF.Min(from, to), 0, MathF.Max(from, to), height), paint);
    }

    static void Knot(SKCanvas canvas, float x, float y)
    {
        canvas.Dot(Palette.Bronze, x, y, 6.5f);
        canvas.Dot(Palette.Gold, x, y, 5.4f);
        canvas.Dot(Palette.Cream, x - 1, y - 1, 2.2f);
    }

    /// <summary>Corners and edges of the sunk panels. The line runs 3 units inside, where the panel's filling begins.</summary>
    static void Table(AssetFolder assets)
    {
        const float CORNER = 14, LINE = 3;
        void Corner(string name, bool right, bool bottom) => Save(assets, name, Sprite(CORNER, CORNER, canvas =>
        {
            // Each corner is drawn as the upper left one and mirrored about the middle of the
            // picture, so x = 3 lands on 11 for a right corner.
            canvas.Scale(right ? -1 : 1, bottom ? -1 : 1, CORNER / 2, CORNER / 2);
            // The rectangle reaches to 40, far beyond the picture of 14, so only its upper left
            // corner shows and both lines run out over the border.
            canvas.Outline(new(LINE, LINE, 40, 40), Palette.Bronze, 2, 3);
            canvas.Outline(new(LINE, LINE, 40, 40), Palette.Gold, 1, 3);
            canvas.Dot(Palette.Gold, LINE + 2, LINE + 2, 2.4f);
        }));
        void Edge(string name, SKRect line) => Save(assets, name, Sprite(CORNER, CORNER, canvas =>
        {
            // The longer side tells whether the edge lies or stands. The gold line takes the first
            // unit of the bronze one: 3 to 5 gives 3 to 4.
            var inner = line.Width > line.Height ? new SKRect(0, line.Top, CORNER, line.Top + 1) : new SKRect(line.Left, 0, line.Left + 1, CORNER);
            canvas.Fill(line, Palette.Bronze, Palette.Bronze);
            canvas.Fill(inner, Palette.Gold, Palette.Gold);
        }));

        Corner("newui_item_table01(L).tga", right: false, bottom: false);
        Corner("newui_item_table01(R).tga", right: true, bottom: false);
        Corner("newui_item_table02(L).tga", right: false, bottom: true);
        Corner("newui_item_table02(R).tga", right: true, bottom: true);
        Edge("newui_item_table03(Up).tga", new(0, LINE, CORNER, LINE + 2));
        // Measured from the far side, 9 to 11, as the mirror image of the upper edge at 3 to 5.
        Edge("newui_item_table03(Dw).tga", new(0, CORNER - LINE - 2, CORNER, CORNER - LINE));
        Edge("newui_item_table03(L).tga", new(LINE, 0, LINE + 2, CORNER));
        Edge("newui_item_table03(R).tga", new(CORNER - LINE - 2, 0, CORNER - LINE, CORNER));
    }

    static void MapFrame(AssetFolder assets)
    {
        const float CORNER = 35, LINE = 6;
        Save(assets, "mini_map_ui_line.jpg", Sprite(64, LINE, canvas => canvas.Strip(new(0, 0, 64, LINE), upright: false)));
        Save(assets, "mini_map_ui_corner.tga", Sprite(CORNER, CORNER, canvas =>
        {
            // The arms are as thick as the straight map line, 6 units, so that the two join
            // without a step.
            canvas.Strip(new(0, 0, CORNER, LINE), upright: false);
            canvas.Strip(new(0, 0, LINE, CORNER), upright: true);
            canvas.Polygon(Palette.Bronze, new(0, 0), new(24, 0), new(0, 24));
            canvas.Polygon(Palette.Gold, new(1, 1), new(20, 1), new(1, 20));
            canvas.Gem(Palette.Berry, 8, 8, 6);
        }));
    }
}
