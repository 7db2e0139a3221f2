/*
 * Draws the shop's wide window, the smaller window for paying, and their tabs, buttons, boxes and
 * ornaments. Shop makes one piece of leather and lays it under both windows through Board; Panel
 * then darkens the areas where the contents stand. Pictures with several states stack them from
 * top to bottom at a fixed step, so height, step and number of states have to change together.
 * Board also serves the tree of master skills.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The shop for bought coins: a wide window with cards for goods, and the small window in which one pays.</summary>
static partial class InterfaceArt
{
    const string SHOP = "InGameShop/";

    static void Shop(AssetFolder assets, int seed)
    {
        var leather = Leather(seed + 2);
        Save(assets, SHOP + "Ingame_Shopback.jpg", Sprite(640, 429, canvas =>
        {
            // Board covers the whole picture, so it has to come before panels and cards.
            Board(canvas, leather, 640, 429);
            // Categories, the goods, the account, and what was bought.
            Panel(canvas, new(5, 26, 95, 392));
            Panel(canvas, new(98, 26, 482, 394));
            Panel(canvas, new(488, 12, 632, 150));
            Panel(canvas, new(486, 228, 634, 362));
            for (int card = 0; card < 9; card++)
            {
                // The remainder gives the column, the quotient the row: card 5 stands at x = 101 +
                // 2 * 122 = 345 and y = 33 + 121 = 154. Cards are 116 by 120, which leaves gaps of
                // 6 across and 1 down.
                float x = 101 + card % 3 * 122, y = 33 + card / 3 * 121;
                Plaque(canvas, new(x, y, x + 116, y + 120));
                canvas.Fill(new(x + 4, y + 19, x + 112, y + 76), new(10, 10, 16, 150), new(40, 44, 60, 150), 3);
            }
        }));
        Save(assets, SHOP + "ingame_pack_back01.tga", Sprite(198, 324, canvas =>
        {
            Board(canvas, leather, 198, 324);
            Panel(canvas, new(8, 30, 190, 112));
            Panel(canvas, new(8, 115, 190, 280));
        }));

        Save(assets, SHOP + "ingame_Tab_Up.tga", Sprite(76, 46, canvas =>
        {
            // Both tabs are 23 high, half of the picture, with the closed one above.
            TabShape(canvas, new(0, 0, 75, 23), isOpen: false);
            TabShape(canvas, new(0, 23, 75, 46), isOpen: true);
        }));
        foreach (string name in new[] { "ingame_Tab01.tga", "ingame_Tab02.tga" })
            Save(assets, SHOP + name, Sprite(49, 20, canvas => TabShape(canvas, new(0, 0, 48, 20), isOpen: true)));
        // Its third state is the chosen category.
        Save(assets, SHOP + "ingame_Bt01.tga", Sprite(73, 81, canvas =>
        {
            for (int state = 0; state < 3; state++)
            {
                // Half a unit is kept free all round, so the outlines of neighbouring states do
                // not run into each other: state 1 goes from 27.5 to 53.5.
                var area = new SKRect(0.5f, state * 27 + 0.5f, 72.5f, state * 27 + 26.5f);
                // The first two states differ only in the share of Steel, 0.2 and 0.6; the third
                // leaves the row and takes brown.
                canvas.Fill(area, state == 2 ? new(142, 102, 54) : Palette.Mix(Palette.Slate, Palette.Steel, 0.2f + state * 0.4f), state == 2 ? new(66, 46, 30) : new(28, 30, 42), 5);
                canvas.Outline(area, state == 2 ? Palette.Gold : Palette.Bronze, 1.3f, 5);
            }
        }));
        Sheet(assets, SHOP + "ingame_Bt03.tga", 52, 26, 3, new(126, 84, 44), null);
        // Fixed points around the middle of the row. The arrow for the other direction has the
        // same points with x turned round, and both return on the storage pages.
        Sheet(assets, SHOP + "ingame_Bt_page_L.tga", 20, 23, 3, Palette.Slate, (canvas, _, _) => Stroke(canvas, [new(3, -5), new(-3, 0), new(3, 5)]));
        Sheet(assets, SHOP + "ingame_Bt_page_R.tga", 20, 23, 3, Palette.Slate, (canvas, _, _) => Stroke(canvas, [new(-3, -5), new(3, 0), new(-3, 5)]));
        Sheet(assets, SHOP + "ingame_Bt_Reset.tga", 25, 25, 3, Palette.Slate, Renew);
        Save(assets, SHOP + "ingame_pack_check.tga", Sprite(15, 45, canvas =>
        {
            for (int state = 0; state < 3; state++)
            {
                // The boxes repeat every 15 units: empty, ticked, and filled with grey by the last
                // call below.
                Recess(canvas, new(1, state * 15 + 1, 14, state * 15 + 14), 2);
                // The tick's heights are those of the options' tick plus 15, since the origin
                // stays at the top of the picture here.
                if (state == 1)
                    canvas.Line(Palette.Leaf, 2.6f, new(3.6f, 22.4f), new(6.4f, 25.6f), new(11.6f, 18.6f));
            }
            canvas.Fill(new(2, 32, 13, 43), new(90, 92, 104), new(60, 62, 74), 1);
        }));

        Save(assets, SHOP + "ingame_Deco_Center.tga", Sprite(4, 8, canvas => canvas.Fill(new(1, 0, 3, 8), Palette.Gold, Palette.Bronze)));
        // Links are 8 high and follow every 7, so each overlaps the next by one unit. The
        // remainder makes them take turns between 4 and 6 wide, as if seen from the side and from
        // the front.
        Save(assets, SHOP + "ingame_Deco_Dn.tga", Sprite(47, 100, canvas =>
        {
            // A chain with a lantern below the last category.
            for (int link = 0; link < 7; link++)
                canvas.Outline(new(33 - link % 2, 6 + link * 7, 37 + link % 2, 14 + link * 7), Palette.Bronze, 1.4f, 2);
            // Drawn after the chain, so the roof's point at 54 covers the end of the last link,
            // which reaches to 56.
            canvas.Polygon(Palette.Bronze, new(27, 62), new(43, 62), new(35, 54));
            canvas.Fill(new(28, 62, 42, 84), new(255, 226, 150), new(214, 110, 40), 3);
            canvas.Outline(new(28, 62, 42, 84), Palette.Bronze, 1.6f, 3);
            canvas.Fill(new(26, 84, 44, 88), Palette.Gold, Palette.Bronze, 1);
        }));
        Save(assets, SHOP + "ingame_itembox_logo.tga", Sprite(57, 57, canvas =>
        {
            canvas.Dot(Palette.Bronze.WithAlpha(120), 28.5f, 28.5f, 26);
            canvas.Dot(new(28, 30, 42, 220), 28.5f, 28.5f, 24.4f);
            canvas.Translate(28.5f, 28.5f);
            // Doubles everything that follows, the star as well as the dot: the star reaches 18
            // units up from the middle and stays inside the disc of 24.4.
            canvas.Scale(2);
            StarSign(canvas, 0, 0);
            // Covers the star's middle with the disc's dark colour, so it looks like a hole.
            canvas.Dot(new(28, 30, 42), 0, 0.4f, 2.6f);
        }));
        Save(assets, SHOP + "IGS_Storage_Page.tga", Sprite(80, 30, canvas =>
        {
            Plaque(canvas, new(0, 4, 80, 26));
            Recess(canvas, new(12, 7, 68, 23), 3);
        }));
        Sheet(assets, SHOP + "IGS_Storage_Page_Left.tga", 20, 22, 3, Palette.Slate, (canvas, _, _) => Stroke(canvas, [new(3, -5), new(-3, 0), new(3, 5)]));
        Sheet(assets, SHOP + "IGS_Storage_Page_Right.tga", 20, 22, 3, Palette.Slate, (canvas, _, _) => Stroke(canvas, [new(-3, -5), new(3, 0), new(-3, 5)]));
    }

    static void Board(SKCanvas canvas, Picture leather, float width, float height)
    {
        // The leather is smaller than the boards, so the shader repeats it in both directions. The
        // paint is released first, then the shader, then the bitmap, each after what was built on
        // it.
        using (var bitmap = leather.ToBitmap())
        using (var shader = SKShader.CreateBitmap(bitmap, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat))
        using (var paint = new SKPaint { Shader = shader })
            canvas.DrawRect(new(0, 0, width, height), paint);
        canvas.Strip(new(0, 0, width, 5), upright: false);
        canvas.Strip(new(0, height - 5, width, height), upright: false);
        // The upright strips come last and therefore lie on top at the corners.
        canvas.Strip(new(0, 0, 5, height), upright: true);
        canvas.Strip(new(width - 5, 0, width, height), upright: true);
    }

    static void Panel(SKCanvas canvas, SKRect area)
    {
        // An alpha of 170 lets the leather show through.
        canvas.Fill(area, new(10, 10, 18, 170), new(30, 32, 48, 170), 4);
        canvas.Outline(area, Palette.Bronze, 1.2f, 4);
    }

    static void Renew(SKCanvas canvas, float x, float size)
    {
        using var paint = new SKPaint { Color = Palette.Cream, Style = SKPaintStyle.Stroke, StrokeWidth = 2.2f, IsAntialias = true };
        // The arc starts at 40 degrees and runs 280 clockwise, so it ends at 320, in the upper
        // right, and leaves the right side open. The arrow head sits on that end.
        canvas.DrawArc(new(-6, -6, 6, 6), 40, 280, false, paint);
        canvas.Polygon(Palette.Cream, new(1.4f, -7.6f), new(8.4f, -5.4f), new(3, -0.6f));
    }
}
