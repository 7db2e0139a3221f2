/*
 * Builds the classic frames by stretching a few border pictures to the caller's rectangle,
 * background first and edges over it. A message box takes three steps: MsgBoxMiddles turns the
 * content's height into a number of strips, MsgBoxHeight turns that into the box's height, and
 * MsgBox draws with the same number. MapFrame works on Gui directly, because it mirrors and turns
 * its pictures.
 */
using Orvane.Engine;

namespace Orvane;

partial class Classic
{
    /// <summary>Sizes of the message box's pieces at its own width of 230.</summary>
    public const float MsgW = 230, MsgTop = 67, MsgMid = 15, MsgBot = 50;

    const string BACK = "newui_msgbox_back.jpg";

    /// <summary>The stone frame of a window. Bag and character sheet have a plate for their title.</summary>
    public static void Stone(Rect r, bool withTitlePlate)
    {
        // The pieces are measured for a width of 190, so a window 380 wide has k = 2, a top of 128
        // and a bottom of 90.
        float k = r.Width / 190, top = 64 * k, bottom = 45 * k;
        if (r.Height < top + bottom)
        {
            // Too low for both ends: they shrink in proportion until they just fill the height. At
            // width 190 and height 54.5 they become 32 and 22.5, which leaves no room for sides.
            float shrink = r.Height / (top + bottom);
            top *= shrink;
            bottom *= shrink;
        }
        float middle = r.Height - top - bottom, side = 21 * k;

        Picture(r, BACK);
        Picture(r with { Height = top }, withTitlePlate ? "newui_item_back04.tga" : "newui_item_back01.tga");
        if (middle > 0)
        {
            Picture(new(r.X, r.Y + top, side, middle), "newui_item_back02-L.tga");
            Picture(new(r.Right - side, r.Y + top, side, middle), "newui_item_back02-R.tga");
        }
        Picture(new(r.X, r.Bottom - bottom, r.Width, bottom), "newui_item_back03.tga");
    }

    /// <summary>A bordered panel on a translucent black ground.</summary>
    public static void Table(Rect r, float alpha, float corner = 14)
    {
        float part = corner / 14;
        Fill(new(r.X + 3 * part, r.Y + 2 * part, r.Width - 7 * part, r.Height - 7 * part), Color.Black.WithAlpha(alpha));

        // Corners are held to half the shorter side so that they cannot overlap. Edges start e
        // inside them, 6 for a corner of 14, and so run under no gap where the pieces meet.
        float c = MathF.Min(corner, MathF.Min(r.Width / 2, r.Height / 2)), e = 6 * c / 14;
        Picture(new(r.X, r.Y, c, c), "newui_item_table01(L).tga");
        Picture(new(r.Right - c, r.Y, c, c), "newui_item_table01(R).tga");
        Picture(new(r.X, r.Bottom - c, c, c), "newui_item_table02(L).tga");
        Picture(new(r.Right - c, r.Bottom - c, c, c), "newui_item_table02(R).tga");
        Picture(new(r.X + e, r.Y, r.Width - 2 * e, c), "newui_item_table03(Up).tga");
        Picture(new(r.Right - c, r.Y + e, c, r.Height - c), "newui_item_table03(R).tga");
        Picture(new(r.X + e, r.Bottom - c, r.Width - 2 * e, c), "newui_item_table03(Dw).tga");
        Picture(new(r.X, r.Y + e, c, r.Height - c), "newui_item_table03(L).tga");
    }

    /// <summary>How many middle strips a message box needs for content of this height.</summary>
    public static int MsgBoxMiddles(float contentHeight) => (int)MathF.Max(0, MathF.Ceiling((contentHeight - 32) / MsgMid));

    /// <summary>
    /// Holds for the natural width of 230; at another width multiply by Width / MsgW, as MsgBox
    /// scales its pieces so. Content 100 high needs 5 strips, (100 - 32) / 15 rounded up, and gives
    /// 75 + 67 + 50 = 192.
    /// </summary>
    public static float MsgBoxHeight(int middles) => MsgMid * middles + MsgTop + MsgBot;

    /// <summary>
    /// The pieces are stacked from the top by count, and only the backdrop follows r.Height, so the
    /// height must match the number of strips or the bottom piece misses the lower edge.
    /// </summary>
    public static void MsgBox(Rect r, int middles)
    {
        float a = r.Width / MsgW;
        Picture(new(r.X, r.Y + 2 * a, r.Width - 8 * a, r.Height - 10 * a), BACK);
        Picture(r with { Height = MsgTop * a }, "newui_msgbox_top.tga");
        float y = r.Y + MsgTop * a;
        for (int i = 0; i < middles; i++, y += MsgMid * a)
            Picture(new(r.X, y, r.Width, MsgMid * a), "newui_msgbox_middle.tga");
        Picture(new(r.X, y, r.Width, MsgBot * a), "newui_msgbox_bottom.tga");
    }

    /// <summary>A separator.</summary>
    public static void Line(Rect r, bool quest) => Picture(r, quest ? "newui_myquest_Line.tga" : "newui_Message_Line.tga");

    /// <summary>The frame of the small map: one edge and one corner picture, turned and mirrored.</summary>
    public static void MapFrame(Rect r, bool back)
    {
        // Gui.Picture and Gui.PicturePart are called here without the repaint check that Picture
        // makes.
        if (!Gui.Event.IsRepaint)
            return;
        if (back)
            Fill(r, new(0, 0, 0, 0.85f));

        if (Texture("mini_map_ui_line.jpg") is { } line)
        {
            float t = 6, middle = r.Y + r.Height / 2;
            // A part that starts at 1 with a height of -1 is upside down: the line picture fits
            // the bottom edge as it is and is flipped for the top.
            Gui.PicturePart(r with { Height = t }, line, new(0, 1, 1, -1));
            Gui.Picture(new(r.X, r.Bottom - t, r.Width, t), line);
            UprightEdge(line, r.X + t / 2, middle, r.Height, t, -90);
            UprightEdge(line, r.Right - t / 2, middle, r.Height, t, 90);
        }
        if (Texture("mini_map_ui_corner.tga") is { } corner)
        {
            const float c = 35;
            // The corner picture fits the top left as it is; negative widths and heights mirror it
            // for the other three.
            Gui.Picture(new(r.X, r.Y, c, c), corner);
            Gui.PicturePart(new(r.Right - c, r.Y, c, c), corner, new(1, 0, -1, 1));
            Gui.PicturePart(new(r.X, r.Bottom - c, c, c), corner, new(0, 1, 1, -1));
            Gui.PicturePart(new(r.Right - c, r.Bottom - c, c, c), corner, new(1, 1, -1, -1));
        }
    }

    /// <summary>
    /// Lays the line flat around the point (x, y) and turns it there by a quarter, so its length
    /// runs down the side. The matrix is put back, or later drawing would be turned too.
    /// </summary>
    static void UprightEdge(Texture line, float x, float y, float length, float thickness, float degrees)
    {
        var matrix = Gui.Matrix;
        Gui.Turn(degrees, new(x, y));
        Gui.Picture(new(x - length / 2, y - thickness / 2, length, thickness), line);
        Gui.Matrix = matrix;
    }
}
