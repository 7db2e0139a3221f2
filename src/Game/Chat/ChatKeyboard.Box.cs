using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// A line right above the keyboard, in pixels, that shows what is being written.
partial class ChatKeyboard
{
    const float PADDING = 10;

    /// <summary>How high the letters of the open chat are, in pixels: the line's are a little higher.</summary>
    public static float Letters { get; set; }

    /// <summary>Pixels at the lower edge of the screen that keyboard and line take; 0 without a keyboard.</summary>
    public static float RoomFor(float letters) => !IsUp ? 0 : Covered + (UiConfig.ChatInputBox ? BoxHeight(letters) + 6 * Ui.ScreenDp : 0);

    static float Covered => Device.Height > 1 ? Device.Height : 0.45f * Screen.Height;

    static float BoxHeight(float letters) => MathF.Max(44 * Ui.ScreenDp, 2.6f * letters);

    /// <summary>Above all windows: who taps into what he writes means nothing else.</summary>
    public static void DrawBox()
    {
        if (!UiConfig.ChatInputBox || !IsUp)
            return;
        using var state = Gui.KeepState();
        Gui.Matrix = Matrix4x4.Identity;
        float dp = Ui.ScreenDp, height = BoxHeight(Letters);
        var safe = Ui.SafeArea;
        var box = new Rect(safe.X + 8 * dp, Screen.Height - Covered - height - 4 * dp, safe.Width - 16 * dp, height);
        using var pane = Pane.Begin("chat line", box);
        Flat.Round(box, new(0.02f, 0.02f, 0.03f, 0.94f), 10 * dp);
        Flat.Round(box, ChatLook.Gold, 10 * dp, ChatLook.Line);

        var style = Ui.Text(1.1f * Letters, new(1, 0.95f, 0.88f), TextAlign.MiddleLeft);
        var (start, end) = Selection();
        var inner = new Rect(box.X + PADDING * dp, box.Y, box.Width - 2 * PADDING * dp, box.Height);
        float scrolled = MathF.Max(0, style.WidthOf(last, start) - inner.Width + 12 * dp);
        if (Ui.Clicked(box))
        {
            start = end = Nearest(last, style, scrolled + Gui.Event.Position.X - inner.X);
            MoveCaret(start);
        }
        if (Gui.Event.IsRepaint)
            DrawLine(inner, style, scrolled, start, end);
    }

    /// <summary>At the end when the device does not tell.</summary>
    static (int Start, int End) Selection()
    {
        try
        {
            var (first, length) = Device.Selection;
            int start = Math.Clamp(first, 0, last.Length);
            return (start, Math.Clamp(start + length, start, last.Length));
        }
        catch (Exception)
        {
            return (last.Length, last.Length);
        }
    }

    static void DrawLine(Rect inner, in GuiStyle style, float scrolled, int start, int end)
    {
        float dp = Ui.ScreenDp, top = 0.2f * inner.Height, high = 0.6f * inner.Height, from = style.WidthOf(last, start) - scrolled;
        Gui.BeginGroup(inner);
        var line = new Rect(-scrolled, 0, MathF.Max(inner.Width, style.WidthOf(last)), inner.Height);
        if (start < end)
            Gui.Fill(new(from, top, style.WidthOf(last, end) - scrolled - from, high), new(0.86f, 0.66f, 0.28f, 0.45f));
        if (last.Length > 0)
            Gui.Label(line, last, style);
        else
            Gui.Label(line, Edited == Field.Recipient ? "Susurrar a (nombre)" : "Escribe un mensaje…", style with { TextColor = new(0.62f, 0.6f, 0.56f) });
        if (start == end && 2 * Clock.Unscaled % 2 < 1.3)
            Gui.Fill(new(from, top, MathF.Max(2, 1.5f * dp), high), new(1, 0.85f, 0.4f));
        Gui.EndGroup();
    }

    /// <summary>The place between two letters of a label that is nearest to a point of it.</summary>
    public static int CaretAt(string text, in GuiStyle style, Rect area, float x)
    {
        float left = style.Align == TextAlign.MiddleRight ? area.Right - style.Padding.Right - style.WidthOf(text) : area.X + style.Padding.Left;
        return Nearest(text, style, x - left);
    }

    static int Nearest(string text, in GuiStyle style, float x)
    {
        int nearest = 0;
        float least = float.MaxValue;
        for (int i = 0; i <= text.Length; i++)
        {
            float far = MathF.Abs(style.WidthOf(text, i) - x);
            if (far < least)
                (nearest, least) = (i, far);
        }
        return nearest;
    }
}
