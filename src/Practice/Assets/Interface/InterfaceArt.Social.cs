/*
 * Paints the small panels, buttons and tabs for chat, party, duels and quests, and stores them
 * through Save, which picks JPEG or TGA by the file's ending. Social, called from Make, does the
 * whole job: each Sprite call takes a size in layout units and a drawing callback, and FINE
 * doubles the pixels. Plaque, TabShape and ChatButton are the shared building blocks. The signs
 * are methods with one signature, drawn around 0, 0, so that they can be passed as values and
 * moved into place by whoever calls them.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Chat, party, duels and quests.</summary>
static partial class InterfaceArt
{
    /// <summary>
    /// One chat button in layout units. The X values of chatButtons step by the same 27, so a new
    /// width here needs new positions there.
    /// </summary>
    const float TAB = 27, TAB_HIGH = 26;

    /// <summary>The buttons of the chat's bar: where they stand, the name of their lit picture, and their sign.</summary>
    static readonly (float X, string? Lit, Action<SKCanvas, SKColor> Sign)[] chatButtons =
    [
        (0, "normal", Bubble), (27, "party", TwoHeads), (54, "guild", Pennant), (81, "gens", Crossed),
        (114, "whisper", Whisper), (141, "system", Exclamation), (168, "chat", Lines), (201, "frame", FrameSign), (228, null, UpDown), (255, null, HalfMoon),
    ];

    static void Social(AssetFolder assets)
    {
        // The bar holds the unlit state of all the buttons, and their lit pictures are separate
        // files. Buttons take the upper 26 units, the three recesses the rest.
        Save(assets, "newui_chat_back.jpg", Sprite(281, 47, canvas =>
        {
            canvas.Fill(new(0, 0, 281, 47), new(44, 46, 58), new(16, 17, 25));
            // The step from 168 to 201 leaves a gap of 6 units after the seventh button. The last
            // one ends at 255 + 27 = 282, so its outermost unit falls outside the 281 of the
            // sprite.
            foreach (var (x, _, sign) in chatButtons)
                ChatButton(canvas, x, sign, isLit: false);
            Recess(canvas, new(3, 28, 69, 45), 3);
            Recess(canvas, new(71, 28, 249, 45), 3);
            Recess(canvas, new(251, 28, 281, 45), 3);
        }));
        // A null Lit marks the two buttons that have no picture of this kind; without the filter
        // their file name would lack its middle part. The button is drawn at 0, not at its X,
        // since it has the sprite to itself.
        foreach (var (_, name, sign) in chatButtons.Where(button => button.Lit != null))
            Save(assets, $"newui_chat_{name}_on.jpg", Sprite(TAB, TAB_HIGH, canvas => ChatButton(canvas, 0, sign, isLit: true)));
        foreach (var (name, sign) in new[] { ("size", UpDown), ("alpha", (Action<SKCanvas, SKColor>)HalfMoon) })
        {
            // Both states in one picture, 27 by 52 units: lit above, unlit below.
            Save(assets, $"newui_chat_btn_{name}.jpg", Sprite(TAB, TAB_HIGH * 2, canvas =>
            {
                ChatButton(canvas, 0, sign, isLit: true);
                // Moves the origin down by one button, so the same call with x = 0 fills the lower
                // half.
                canvas.Translate(0, TAB_HIGH);
                ChatButton(canvas, 0, sign, isLit: false);
            }));
        }
        Save(assets, "newui_Scrollbar_stretch.jpg", Sprite(281, 10, canvas =>
        {
            canvas.Strip(new(0, 0, 281, 10), upright: false);
            canvas.Fill(new(1, 2, 280, 8), new(44, 46, 58), new(20, 21, 30), 2);
            // Seven grip dots, 5 units apart, around the middle of the bar: 281 / 2 = 140.5, so
            // from 125.5 to 155.5.
            for (int i = -3; i <= 3; i++)
                canvas.Dot(Palette.Gold, 140.5f + i * 5, 5, 1.1f);
        }));

        Save(assets, "newui_Party_Back.tga", Sprite(77, 23, canvas =>
        {
            canvas.Outline(new(0, 0, 77, 23), Palette.Bronze, 1.4f, 3);
            canvas.Outline(new(1, 1, 76, 22), Palette.Gold.WithAlpha(120), 0.7f, 2);
            canvas.Fill(new(3, 15, 74, 20), pit, pit, 1);
        }));
        Save(assets, "newui_party_flag.tga", Sprite(9, 10, canvas =>
        {
            canvas.Line(Palette.Cream, 1.2f, new(1.4f, 0.8f), new(1.4f, 9.4f));
            canvas.Polygon(Palette.Berry, new(2, 1), new(8.6f, 3), new(2, 6));
        }));
        Save(assets, "newui_party_hpbar.jpg", Sprite(69, 3, canvas => canvas.Fill(new(0, 0, 69, 3), new(250, 96, 76), new(160, 20, 22))));

        Save(assets, "newui_Figure_ground.tga", Sprite(131, 70, canvas =>
        {
            // The board starts 6 units down, so that the head plate drawn later, from 0 to 22,
            // rises above its rim.
            Plaque(canvas, new(0, 6, 131, 70));
            canvas.Line(new(96, 76, 46), 1, new(8, 50), new(123, 50));
            Recess(canvas, new(24, 30, 52, 46), 2);
            Recess(canvas, new(24, 52, 52, 67), 2);
            canvas.Fill(new(38, 0, 93, 22), new(64, 60, 70), new(24, 22, 30), 6);
            canvas.Outline(new(38, 0, 93, 22), Palette.Gold, 1.4f, 6);
            canvas.Save();
            // The middle of the head plate: (38 + 93) / 2 = 65.5 and 22 / 2 = 11. Crossed draws
            // around 0, 0, so the origin has to move there first.
            canvas.Translate(65.5f, 11);
            canvas.Scale(0.9f);
            Crossed(canvas, Palette.Cream);
            canvas.Restore();
        }));

        Save(assets, "Quest_tab01.tga", Sprite(166, 22, canvas =>
        {
            // Three closed tabs that together span 166 units. Taking 1 off each width leaves a gap
            // between neighbours: 0 to 46, 47 to 93, 94 to 165.
            foreach (var (x, width) in new[] { (0f, 47f), (47, 47), (94, 72) })
                TabShape(canvas, new(x, 0, x + width - 1, 22), isOpen: false);
        }));
        Save(assets, "Quest_tab02.tga", Sprite(48, 22, canvas => TabShape(canvas, new(0, 0, 48, 22), isOpen: true)));
        Save(assets, "Gens_point.tga", Sprite(168, 18, canvas =>
        {
            Plaque(canvas, new(0, 0, 168, 18));
            canvas.Gem(Palette.Berry, 10, 9, 5);
            canvas.Gem(Palette.Berry, 158, 9, 5);
        }));
    }

    /// <summary>A dark board with a metal rim.</summary>
    static void Plaque(SKCanvas canvas, SKRect area, float corner = 4)
    {
        canvas.Fill(area, new(48, 50, 64, 240), new(18, 19, 28, 240), corner);
        canvas.Outline(area, Palette.Bronze, 1.6f, corner);
        // SKRect is a struct passed by value, so shrinking it for the inner rim leaves the
        // caller's rectangle as it was.
        area.Inflate(-1.2f, -1.2f);
        canvas.Outline(area, Palette.Gold.WithAlpha(90), 0.7f, corner);
    }

    /// <summary>
    /// Draws a tab that is rounded at the top and open at the bottom. The body reaches 8 units
    /// below the area and the clip cuts that off, which hides the lower edge and the lower corners;
    /// the extra length must stay above the corner radius of 5.
    /// </summary>
    static void TabShape(SKCanvas canvas, SKRect area, bool isOpen)
    {
        canvas.Save();
        canvas.ClipRect(area);
        var body = area with { Bottom = area.Bottom + 8 };
        canvas.Fill(body, isOpen ? new(122, 92, 52) : new(46, 48, 60), isOpen ? new(52, 40, 30) : new(20, 21, 30), 5);
        canvas.Outline(body, isOpen ? Palette.Gold : Palette.Bronze, 1.3f, 5);
        canvas.Restore();
    }

    static void ChatButton(SKCanvas canvas, float x, Action<SKCanvas, SKColor> sign, bool isLit)
    {
        // The first fill covers the full button, the second an area 1 unit smaller on each side,
        // so a dark seam stays between neighbours.
        var area = new SKRect(x, 0, x + TAB, TAB_HIGH);
        canvas.Fill(area, new(44, 46, 58), new(30, 31, 42));
        area.Inflate(-1, -1);
        canvas.Fill(area, isLit ? new(146, 106, 56) : new(64, 67, 82), isLit ? new(72, 48, 28) : new(32, 34, 46), 4);
        canvas.Outline(area, isLit ? Palette.Gold : new(96, 76, 46), 1.2f, 4);
        canvas.Save();
        // Shrinking evenly has not moved the middle, which is still x + 13.5 and 13. Restore
        // undoes the shift, so that the next button's x counts from the old origin.
        canvas.Translate(area.MidX, area.MidY);
        sign(canvas, isLit ? Palette.Cream : new(150, 154, 170));
        canvas.Restore();
    }

    static void Bubble(SKCanvas canvas, SKColor colour)
    {
        canvas.Fill(new(-8, -6.5f, 8, 4), colour, colour, 4);
        canvas.Polygon(colour, new(-5, 3), new(-1, 3), new(-6, 8));
    }

    static void TwoHeads(SKCanvas canvas, SKColor colour)
    {
        foreach (float x in new[] { -4f, 4 })
        {
            canvas.Dot(colour, x, -3.4f, 2.9f);
            canvas.Fill(new(x - 3.6f, 0.4f, x + 3.6f, 7), colour, colour, 2.4f);
        }
    }

    static void Pennant(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-5, -7), new(5, -7), new(5, 7), new(0, 3.4f), new(-5, 7));
        canvas.Line(colour, 1.4f, new(-7, -7.6f), new(7, -7.6f));
    }

    static void Crossed(SKCanvas canvas, SKColor colour)
    {
        // The second pass mirrors the first by the sign of x. Each pass draws a blade, its guard
        // across it and a thicker grip at the lower end.
        foreach (int side in (int[])[1, -1])
        {
            canvas.Line(colour, 1.8f, new(side * 7, -7), new(side * -5, 5));
            canvas.Line(colour, 1.5f, new(side * -6.4f, 1), new(side * -1, 6.4f));
            canvas.Line(colour, 2, new(side * -5, 5), new(side * -7, 7));
        }
    }

    static void Whisper(SKCanvas canvas, SKColor colour)
    {
        canvas.Fill(new(-8, -6.5f, 8, 4), colour, colour, 4);
        canvas.Polygon(colour, new(5, 3), new(1, 3), new(6, 8));
        // The dots keep a fixed dark colour, so they show on both the lit and the unlit bubble.
        for (int i = -1; i <= 1; i++)
            canvas.Dot(new(30, 30, 40), i * 4, -1.2f, 1.3f);
    }

    static void Exclamation(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(-2.2f, -8), new(2.2f, -8), new(1.2f, 2.4f), new(-1.2f, 2.4f));
        canvas.Dot(colour, 0, 6, 1.9f);
    }

    static void Lines(SKCanvas canvas, SKColor colour)
    {
        // Rows at -6, -2, 2 and 6; the odd ones stop at 3 instead of 7, like uneven lines of text.
        for (int i = 0; i < 4; i++)
            canvas.Line(colour, 1.7f, new(-7, -6 + i * 4), new(i % 2 == 0 ? 7 : 3, -6 + i * 4));
    }

    static void FrameSign(SKCanvas canvas, SKColor colour)
    {
        canvas.Outline(new(-8, -7, 8, 7), colour, 1.8f, 2);
        canvas.Fill(new(-8, -7, 8, -3.4f), colour, colour, 1);
    }

    static void UpDown(SKCanvas canvas, SKColor colour)
    {
        canvas.Polygon(colour, new(0, -8), new(5, -2), new(-5, -2));
        canvas.Polygon(colour, new(0, 8), new(5, 2), new(-5, 2));
    }

    /// <summary>Half full, half clear.</summary>
    static void HalfMoon(SKCanvas canvas, SKColor colour)
    {
        canvas.Dot(colour, 0, 0, 7);
        // A smaller dark disc turns the full one into a ring of 1.6 units.
        canvas.Dot(new(40, 42, 54), 0, 0, 5.4f);
        canvas.Save();
        // The clip lets only the left half of the next disc through. Its radius of 6 overlaps the
        // ring, which begins at 5.4, so no dark line stays between them.
        canvas.ClipRect(new(-7, -7, 0, 7));
        canvas.Dot(colour, 0, 0, 6);
        canvas.Restore();
    }
}
