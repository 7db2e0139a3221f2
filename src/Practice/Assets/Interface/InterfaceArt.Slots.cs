/*
 * Draws the cell of the bag, the places for worn items, the money bar and the two money buttons.
 * Slot draws a sunk field, moves the origin to its middle and calls a figure, so the figures are
 * plain drawings around 0, 0 that can be scaled or turned beforehand. Parts of a figure overlap
 * freely, because they share one opaque colour and the joints do not show. Coin serves both the
 * bar and the buttons.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The bag: its cells, the places for what is worn, and money.</summary>
static partial class InterfaceArt
{
    /// <summary>
    /// The one colour of all figures: a little lighter than the field, so that an empty place stays
    /// quiet. Details are cut into it with a darker colour.
    /// </summary>
    static readonly SKColor shade = new(50, 54, 70);

    static void Slots(AssetFolder assets)
    {
        Save(assets, "newui_item_box.tga", Sprite(21, 21, canvas =>
        {
            canvas.Fill(new(0, 0, 21, 21), new(12, 13, 20, 235), new(34, 38, 54, 235));
            canvas.Outline(new(0, 0, 21, 21), new(96, 76, 46), 1);
        }));

        // The short name becomes the middle of the file name: "cap" gives newui_item_cap.tga.
        Slot(assets, "fairy", 46, 46, Wings);
        Slot(assets, "cap", 46, 46, Helm);
        // The same wings as in the first slot, a quarter larger: they reach 23.75 to each side of
        // the middle, in a field 61 wide.
        Slot(assets, "wing", 61, 46, canvas => { canvas.Scale(1.25f); Wings(canvas); });
        Slot(assets, "weapon(R)", 46, 66, Shield);
        Slot(assets, "upper", 46, 66, Mail);
        // Scaling acts on the figure first and the turn after it, though the turn is called first.
        // The sword's point, 19 from the middle, ends up 28.5 away and leans 38 degrees to the
        // right.
        Slot(assets, "weapon(L)", 46, 66, canvas => { canvas.RotateDegrees(38); canvas.Scale(1.5f); Sword(canvas); });
        Slot(assets, "gloves", 46, 46, Glove);
        Slot(assets, "lower", 46, 46, Trousers);
        Slot(assets, "boots", 46, 46, Boot);
        // Ring and pendant are drawn for a larger field; 0.62 brings a height of 16 down to about
        // 10, inside the 14 that a slot of 28 has above its middle.
        Slot(assets, "ring", 28, 28, canvas => { canvas.Scale(0.62f); RingSign(canvas); });
        Slot(assets, "necklace", 28, 28, canvas => { canvas.Scale(0.62f); Pendant(canvas); });

        Save(assets, "newui_item_money.tga", Sprite(170, 26, canvas =>
        {
            var bar = new SKRect(0, 1, 170, 25);
            canvas.Fill(bar, new(10, 11, 17), new(40, 44, 60), 5);
            canvas.Outline(bar, Palette.Bronze, 1.6f, 5);
            Coin(canvas, 15, 15, 7);
            // The second coin lies over the first, a little to the right and higher, so the two
            // look like a pile.
            Coin(canvas, 20, 11.5f, 7);
        }));
        MoneyButton(assets, "newui_Bt_money01.tga", into: true);
        MoneyButton(assets, "newui_Bt_money02.tga", into: false);
    }

    /// <summary>What belongs there shows as a pale figure; the middle is at 0, 0.</summary>
    static void Slot(AssetFolder assets, string name, float width, float height, Action<SKCanvas> figure) => Save(assets, $"newui_item_{name}.tga", Sprite(width, height, canvas =>
    {
        var area = new SKRect(1, 1, width - 1, height - 1);
        canvas.Fill(area, new(12, 13, 20, 240), new(38, 42, 58, 240), 4);
        canvas.Outline(area, Palette.Bronze, 1.4f, 4);
        // Changes area itself, so the second, duller outline runs 2 units inside the first.
        area.Inflate(-2, -2);
        canvas.Outline(area, new(70, 58, 42), 0.8f, 3);
        // No Restore is needed, as nothing is drawn after the figure.
        canvas.Translate(width / 2, height / 2);
        figure(canvas);
    }));

    static void Sword(SKCanvas canvas)
    {
        canvas.Polygon(shade, new(0, -19), new(2.6f, -15), new(2.2f, 6), new(-2.2f, 6), new(-2.6f, -15));
        canvas.Fill(new(-7, 6, 7, 8.4f), shade, shade, 1);
        canvas.Fill(new(-1.5f, 9, 1.5f, 16), shade, shade, 1);
        canvas.Dot(shade, 0, 17.5f, 2.2f);
    }

    static void Shield(SKCanvas canvas)
    {
        canvas.Polygon(shade, new(0, -21), new(15, -15), new(14, 4), new(8, 15), new(0, 21), new(-8, 15), new(-14, 4), new(-15, -15));
        canvas.Line(new(20, 22, 32), 2, new(0, -17), new(0, 17));
        canvas.Line(new(20, 22, 32), 2, new(-11, -3), new(11, -3));
    }

    static void Helm(SKCanvas canvas)
    {
        // The dome's corners are rounded by 10 all round; the next fill squares off the lower
        // ones.
        canvas.Fill(new(-12, -15, 12, 14), shade, shade, 10);
        canvas.Fill(new(-12, 3, 12, 15), shade, shade, 2);
        // The level slit for the eyes and the upright one below it cut the face into the helmet.
        canvas.Fill(new(-8, -2, 8, 1.4f), new(20, 22, 32), new(20, 22, 32));
        canvas.Fill(new(-1.4f, -2, 1.4f, 13), new(20, 22, 32), new(20, 22, 32));
    }

    static void Mail(SKCanvas canvas)
    {
        canvas.Polygon(shade, new(-6, -21), new(6, -21), new(17, -15), new(15, -2), new(10, -4), new(11, 20), new(-11, 20), new(-10, -4), new(-15, -2), new(-17, -15));
        canvas.Line(new(20, 22, 32), 1.6f, new(-9, 9), new(9, 9));
        canvas.Line(new(20, 22, 32), 1.6f, new(0, -18), new(0, 8));
    }

    static void Glove(SKCanvas canvas)
    {
        canvas.Fill(new(-8, 4, 8, 15), shade, shade, 2);
        canvas.Fill(new(-8, -7, 8, 6), shade, shade, 3);
        // Fingers are 3.4 wide and follow every 4.1, which leaves slits of 0.7. The last ends at
        // 7.7, just within the hand, and all of them reach down into it, from -4 to -7.
        for (int finger = 0; finger < 4; finger++)
            canvas.Fill(new(-8 + finger * 4.1f, -15, -4.6f + finger * 4.1f, -4), shade, shade, 1.6f);
        canvas.Line(shade, 4, new(9, 0), new(12, -6));
    }

    /// <summary>
    /// The point at 0, -4 is the notch that parts the legs.
    /// </summary>
    static void Trousers(SKCanvas canvas) => canvas.Polygon(shade, new(-11, -15), new(11, -15), new(12, 15), new(3, 15), new(0, -4), new(-3, 15), new(-12, 15));

    static void Boot(SKCanvas canvas) => canvas.Polygon(shade, new(-8, -15), new(4, -15), new(4, 3), new(13, 8), new(13, 14), new(-8, 14));

    static void Wings(SKCanvas canvas)
    {
        // The sign mirrors one wing into the other. Both start 2 units from the middle, so a gap
        // of 4 stays between them.
        foreach (int side in (int[])[1, -1])
            canvas.Polygon(shade, new(side * 2, -2), new(side * 9, -14), new(side * 19, -13), new(side * 17, -4), new(side * 14, 2), new(side * 11, 8), new(side * 7, 12), new(side * 2, 6));
    }

    static void RingSign(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = shade, Style = SKPaintStyle.Stroke, StrokeWidth = 4, IsAntialias = true };
        // The circle is centred at 4, so its upper edge lies near -5, where the lower point of the
        // stone at -4 meets it.
        canvas.DrawCircle(0, 4, 9, paint);
        canvas.Polygon(shade, new(0, -16), new(6, -10), new(0, -4), new(-6, -10));
    }

    static void Pendant(SKCanvas canvas)
    {
        // The chain's lowest point is at 4, inside the stone that starts at 2, so the two hang
        // together.
        canvas.Line(shade, 2.4f, new(-12, -14), new(-8, -2), new(0, 4), new(8, -2), new(12, -14));
        canvas.Polygon(shade, new(0, 2), new(7, 9), new(0, 17), new(-7, 9));
    }

    static void Coin(SKCanvas canvas, float x, float y, float radius)
    {
        // Discs from large to small, each covering the middle of the one before: a radius of 7
        // leaves 6.02 and 4.2. The bright spot lies to the upper left.
        canvas.Dot(new(96, 60, 24), x, y, radius);
        canvas.Dot(Palette.Gold, x, y, radius * 0.86f);
        canvas.Dot(new(206, 152, 62), x, y, radius * 0.6f);
        canvas.Dot(Palette.Cream, x - radius * 0.3f, y - radius * 0.35f, radius * 0.2f);
    }

    /// <summary>A coin with an arrow that shows where it goes. The game takes its first 36 by 29 pixels.</summary>
    static void MoneyButton(AssetFolder assets, string name, bool into) => Save(assets, name, Exact(36, 29, canvas =>
    {
        Button(canvas, new(0.5f, 0.5f, 35.5f, 28.5f), Palette.Slate, Look.Normal);
        Coin(canvas, 12, 15, 7);
        // The height at which the arrow ends. The shaft starts at 28 - tip, so with 22 it runs
        // down from 6, and with 6 it runs up from 22.
        float tip = into ? 22 : 6;
        canvas.Line(Palette.Night, 4, new(26, 28 - tip), new(26, tip));
        canvas.Line(into ? Palette.Leaf : Palette.Gold, 2.4f, new(26, 28 - tip), new(26, tip));
        // The barbs start on the shaft's side of the tip: at 22 - 6 = 16 for the arrow down, at 6
        // + 6 = 12 for the arrow up. With the wrong sign the head would open the other way.
        float back = into ? -6 : 6;
        canvas.Line(into ? Palette.Leaf : Palette.Gold, 2.4f, new(21, tip + back), new(26, tip), new(31, tip + back));
    }));
}
