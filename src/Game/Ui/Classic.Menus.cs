/*
 * Draws a classic text menu and reports the clicked row. Menu draws the frame first, then
 * hit-tests each row in every event and paints its label only on repaint. MenuHeight, Menu and
 * DrawMenuFrame all count in steps of ROW, so their offsets must change together.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class Classic
{
    /// <summary>
    /// MenuHeight comes to 20n + 25: 6 rows need 145, of which 14 lie above the first row and 11
    /// below the last.
    /// </summary>
    const float ROW = 20;

    /// <summary>The height of a menu with n rows.</summary>
    public static float MenuHeight(int n) => (n - 4) * ROW + 105;

    /// <summary>A menu of texts; gives the row that was clicked in this event, else -1. Rows beyond the flags are enabled.</summary>
    public static int Menu(Rect r, string[] items, bool[]? enabled = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        DrawMenuFrame(r, items.Length);

        int clicked = -1;
        float size = MathF.Max(8.5f, Ui.Dp(12));
        for (int i = 0; i < items.Length; i++)
        {
            var row = new Rect(r.X + 4, r.Y + 14 + ROW * i, r.Width - 8, ROW);
            bool isEnabled = enabled is null || i >= enabled.Length || enabled[i];
            // The loop goes on after a click, so that each row passes through Ui.Clicked in each
            // event.
            if (Ui.Clicked(row, isEnabled, out bool down, file, line))
                clicked = i;
            if (!Gui.Event.IsRepaint)
                continue;

            var color = !isEnabled ? new Color(0.45f, 0.45f, 0.45f) : down ? new(1, 1, 0) : Color.White;
            Label(row, items[i], Style(size, color, TextAlign.MiddleCentre, false));
            if (down)
            {
                float y = row.Centre.Y - 4.5f;
                Picture(new(r.X + 16, y, 6, 9), "newui_arrow(L).tga");
                Picture(new(r.Right - 22, y, 6, 9), "newui_arrow(R).tga");
            }
        }
        return clicked;
    }

    static void DrawMenuFrame(Rect r, int rows)
    {
        if (!Gui.Event.IsRepaint)
            return;
        const float end = 45, strip = 15;
        Picture(r, BACK);
        Picture(r with { Height = end }, "newui_commamd01.tga");
        Picture(new(r.X, r.Bottom - end, r.Width, end), "newui_commamd03.tga");
        // The last strip is cut to what remains: 55 units between the ends take 15, 15, 15 and 10.
        for (float y = r.Y + end; y < r.Bottom - end; y += strip)
            Picture(new(r.X, y, r.Width, MathF.Min(strip, r.Bottom - end - y)), "newui_commamd02.tga");
        // Each line is 2 high and centred on the border of two rows, the first at 33 to 35 around
        // 34; none follows the last row.
        for (int i = 0; i < rows - 1; i++)
            Picture(new(r.X + 15, r.Y + 33 + ROW * i, r.Width - 30, 2), "newui_commamd_Line.jpg");
    }
}
