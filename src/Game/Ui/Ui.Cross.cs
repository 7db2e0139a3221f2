using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class Ui
{
    /// <summary>The square "X" in the middle of the rectangle; true when it is released after a press on it.</summary>
    public static bool Cross(Rect visual, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        float most = MathF.Max(1.25f * visual.Width, 48), side = MathF.Min(MathF.Max(1.25f * visual.Width, Dp(26)), most);
        var drawn = new Rect(visual.Centre.X - side / 2, visual.Centre.Y - side / 2, side, side);

        // The finger's area grows upwards and sideways, never over the content below.
        var area = ForFinger(drawn, 48);
        area.Y = drawn.Bottom - area.Height;
        Pane.Shield(drawn);
        Pane.Reach(area);
        bool clicked = Clicked(area, true, out bool down, file, line);
        if (Gui.Event.IsRepaint)
            DrawCross(drawn, down);
        return clicked;
    }

    static void DrawCross(Rect area, bool isPressed)
    {
        Gui.Fill(area, isPressed ? new(0.85f, 0.2f, 0.15f, 0.95f) : new(0.12f, 0.05f, 0.04f, 0.88f));

        var edge = new Color(0.85f, 0.65f, 0.25f);
        float thick = MathF.Max(1, Pixels(1));
        Gui.Fill(area with { Height = thick }, edge);
        Gui.Fill(area with { Y = area.Bottom - thick, Height = thick }, edge);
        Gui.Fill(area with { Width = thick }, edge);
        Gui.Fill(area with { X = area.Right - thick, Width = thick }, edge);
        Gui.Label(area, "X", Text(0.72f * area.Height, new(1, 0.9f, 0.6f), TextAlign.MiddleCentre, bold: true));
    }
}
