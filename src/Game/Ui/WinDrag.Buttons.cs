using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    static int closePress = -1;
    static int sbPress = -1;

    /// <summary>"-" and "+" side by side, which change a value by a step.</summary>
    public static void ScaleButtons(Rect at, Func<float> get, Action<float, bool> set, float step)
    {
        int pressed = ScaleButtons(at);
        if (pressed != 0)
            set(get() + pressed * step, true);
    }

    /// <summary>"-" and "+" for the window's user scale.</summary>
    public static void ScaleButtons(string id, Rect at, float min, float max)
    {
        int pressed = ScaleButtons(at);
        if (pressed != 0)
            SetScale(id, Scale(id, min, max) + pressed * 0.1f, true, min, max);
    }

    /// <summary>
    /// The square "X", centred on the rectangle; true when it is released after a press on it.
    /// It takes the press even where another window lies above.
    /// </summary>
    public static bool CloseX(Rect visual)
    {
        var e = Gui.Event;
        var centre = visual.Centre;
        int key = Maths.Round(7 * centre.X + 131 * centre.Y);
        float unit = Dp / GuiScale;
        float size = MathF.Min(MathF.Max(1.25f * visual.Width, 26 * unit), MathF.Max(1.25f * visual.Width, 48));
        var drawn = new Rect(centre.X - size / 2, centre.Y - size / 2, size, size);

        // The finger's area grows upwards and sideways, never over the content below.
        float touch = MathF.Max(size, 48 * unit);
        var hit = new Rect(centre.X - touch / 2, drawn.Bottom + 1 - touch, touch, touch);

        if (e.RawKind == GuiEventKind.Press && closePress < 0 && hit.Contains(e.Position))
        {
            CancelStillDrag();
            closePress = key;
            e.Use();
            return false;
        }
        if (e.RawKind == GuiEventKind.Release && closePress == key)
        {
            closePress = -1;
            UseIf(GuiEventKind.Release);
            return hit.Contains(e.Position);
        }
        if (e.IsRepaint)
            DrawCloseX(drawn, closePress == key && hit.Contains(e.Position));
        return false;
    }

    static void DrawCloseX(Rect area, bool isPressed)
    {
        Gui.Fill(area, isPressed ? new(0.85f, 0.2f, 0.15f, 0.95f) : new(0.12f, 0.05f, 0.04f, 0.88f));

        var gold = new Color(0.85f, 0.65f, 0.25f);
        float edge = MathF.Max(1, 1 / GuiScale);
        Gui.Fill(area with { Height = edge }, gold);
        Gui.Fill(area with { Y = area.Bottom - edge, Height = edge }, gold);
        Gui.Fill(area with { Width = edge }, gold);
        Gui.Fill(area with { X = area.Right - edge, Width = edge }, gold);

        int size = Maths.Round(0.72f * area.Height);
        Gui.Label(area, "X", Gui.Skin.Label with
        {
            Align = TextAlign.MiddleCentre, Bold = true, Size = size < 9 ? 8 : size, TextColor = new(1, 0.9f, 0.6f), Padding = default,
        });
    }

    /// <summary>-1 or 1 in the event in which a button is released, else 0.</summary>
    static int ScaleButtons(Rect at)
    {
        var e = Gui.Event;
        float width = (at.Width - 2) / 2, unit = Dp / GuiScale;
        float hitWidth = MathF.Max(width, 40 * unit), hitHeight = MathF.Max(at.Height, 40 * unit);
        int result = 0;

        for (int i = 0; i < 2; i++)
        {
            var button = new Rect(at.X + i * (width + 2), at.Y, width, at.Height);
            int key = 2 * Maths.Round(101 * at.Y + 3 * button.X) + i;

            // The fingers' areas meet in the gap between the buttons.
            float left = button.Centre.X - hitWidth / 2, right = left + hitWidth;
            if (i == 0)
                right = MathF.Min(right, button.Right + 1);
            else
                left = MathF.Max(left, button.X - 1);
            var hit = Rect.FromEdges(left, button.Centre.Y - hitHeight / 2, right, button.Centre.Y + hitHeight / 2);

            if (e.Kind == GuiEventKind.Press && hit.Contains(e.Position))
            {
                sbPress = key;
                e.Use();
            }
            else if (e.Kind == GuiEventKind.Release && sbPress == key)
            {
                sbPress = -1;
                if (hit.Contains(e.Position))
                    result = i == 0 ? -1 : 1;
                e.Use();
            }
            else if (e.IsRepaint)
            {
                DrawScaleButton(button, i == 0 ? "-" : "+", sbPress == key);
            }
        }
        return result;
    }

    static void DrawScaleButton(Rect area, string text, bool isPressed)
    {
        Gui.Fill(area, isPressed ? new(0.15f, 0.4f, 0.7f, 0.95f) : new(0.07f, 0.2f, 0.36f, 0.85f));

        // The sign is set at the screen's scale: whole pixel sizes stay even on small windows.
        float scale = GuiScale;
        var corner = Vector2.Transform(new(area.X, area.Y), Gui.Matrix);
        int size = Maths.Round(area.Height * scale * 0.75f);
        var matrix = Gui.Matrix;
        Gui.Matrix = Matrix4x4.Identity;
        Gui.Label(new(corner.X, corner.Y, area.Width * scale, area.Height * scale), text, Gui.Skin.Label with
        {
            Align = TextAlign.MiddleCentre, Bold = true, Size = size < 9 ? 8 : size, TextColor = Color.White, Padding = default,
        });
        Gui.Matrix = matrix;
    }
}
