/*
 * Lays out a question box and a text menu anew in each GUI event, from the caller's arguments. The
 * caller has to go on calling them, for painting happens in the repaint, while a clicked row is
 * returned only in the event of the release. Between events Gui.HotControl remembers the held row,
 * under an id made from the caller's file and line.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class PcFrame
{
    const float ROW = 20;

    /// <summary>
    /// A question over everything: 1 for OK, 2 for Cancel, 0 while nobody has answered. The caller shows it as long as its
    /// question is open.
    /// </summary>
    public static int Ask(float k, float yPct, string text, out Rect rect, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // At least 8 pixels stay free on each side. The scale follows from the final width, so a
        // narrow screen shrinks the whole layout.
        float width = MathF.Min(MsgW * k, Screen.Width - 16), a = width / MsgW;
        var style = Text(MathF.Max(9 * a, 13 * Dp), Color.White, TextAlign.MiddleCentre, false);
        // The font has a least size that doesn't shrink with the box, so the text is measured
        // before the middle pieces are counted.
        float textHeight = style.HeightOf(text, width - 30 * a);
        int middles = MsgBoxMiddles(textHeight, a);
        rect = new(Screen.Width / 2f - width / 2, Screen.Height * yPct, width, MsgBoxHeight(middles, a));

        MsgBox(rect, middles);
        Label(new(rect.X + 15 * a, rect.Y + 33 * a, width - 30 * a, textHeight), text, style);

        float middle = rect.X + width / 2, y = rect.Bottom - 50 * a;
        // The buttons run before the box uses up the event, or they would miss the press.
        bool ok = Button(new(middle - 64 * a, y, 54 * a, 30 * a), Btn.Ok, expand: true, file: file, line: line);
        bool cancel = Button(new(middle + 10 * a, y, 54 * a, 30 * a), Btn.Cancel, expand: true, file: file, line: line);

        // Nothing behind the box may react.
        if (Gui.Event.Kind is GuiEventKind.Press or GuiEventKind.Release && rect.Contains(Gui.Event.Position))
            Gui.Event.Use();
        return cancel ? 2 : ok ? 1 : 0;
    }

    /// <summary>The height of a menu with n rows at scale 1.</summary>
    public static float MenuHeight(int n) => (n - 4) * ROW + 105;

    /// <summary>A menu of texts; gives the row that was clicked in this event, else -1. Rows beyond the flags are enabled.</summary>
    public static int Menu(Rect r, string[] items, float s, bool[]? enabled = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        DrawMenuFrame(r, items.Length, s);

        int clicked = -1;
        // Dp counts pixels, so Unit turns it into the GUI units of this rectangle.
        float px = MathF.Max(8.5f * s, 12 * Dp / Unit);
        for (int i = 0; i < items.Length; i++)
        {
            var row = new Rect(r.X + 4 * s, r.Y + 14 * s + ROW * s * i, r.Width - 8 * s, ROW * s);
            bool isEnabled = enabled is null || i >= enabled.Length || enabled[i];
            if (Press(row, isEnabled, out bool down, file, line))
                clicked = i;
            if (!Gui.Event.IsRepaint)
                continue;

            var color = !isEnabled ? new Color(0.45f, 0.45f, 0.45f) : down ? new(1, 1, 0) : Color.White;
            Label(row, items[i], Text(px, color, TextAlign.MiddleCentre, false));
            if (down)
            {
                float y = row.Centre.Y - 4.5f * s;
                Img(new(r.X + 16 * s, y, 6 * s, 9 * s), "newui_arrow(L).tga");
                Img(new(r.Right - 22 * s, y, 6 * s, 9 * s), "newui_arrow(R).tga");
            }
        }
        return clicked;
    }

    static void DrawMenuFrame(Rect r, int rows, float s)
    {
        if (!Gui.Event.IsRepaint)
            return;
        float end = 45 * s, strip = 15 * s;
        Img(r, BACK);
        Img(r with { Height = end }, "newui_commamd01.tga");
        Img(new(r.X, r.Bottom - end, r.Width, end), "newui_commamd03.tga");
        // Five rows at scale 1 are 125 high, which leaves 35 between the ends: strips of 15, 15
        // and 5.
        for (float y = r.Y + end; y < r.Bottom - end; y += strip)
            Img(new(r.X, y, r.Width, MathF.Min(strip, r.Bottom - end - y)), "newui_commamd02.tga");
        for (int i = 0; i < rows - 1; i++)
            Img(new(r.X + 15 * s, r.Y + 33 * s + ROW * s * i, r.Width - 30 * s, 2 * s), "newui_commamd_Line.jpg");
    }
}
