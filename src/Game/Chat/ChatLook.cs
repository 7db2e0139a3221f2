using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Colours, letters and pictures of the newer chat.</summary>
static class ChatLook
{
    public static readonly Color
        Gold = new(0.86f, 0.69f, 0.32f, 0.9f), Cream = new(1, 0.9f, 0.7f), Lit = new(0.86f, 0.66f, 0.28f, 0.95f), Dim = new(1, 1, 1, 0.07f),
        Dark = new(0.1f, 0.07f, 0.02f), SystemBlue = new(0.7f, 0.88f, 1);

    static readonly Vector2[] plane = [new(6, 8), new(60, 32), new(6, 56), new(17, 32)];

    /// <summary>The paper plane of the button that sends.</summary>
    public static Texture Plane => field.Alive() ? field : field = Ui.Shape("paper plane", 64, PlaneAt);

    /// <summary>Dark in its lower left corner, and fading from there.</summary>
    public static Texture Shade => field.Alive() ? field : field = Ui.Shape("chat shade", 32, static (x, y) => Fade(x) * Fade(y));

    /// <summary>How thick the lines around its parts are, in the present units.</summary>
    public static float Line => MathF.Max(Ui.Pixels(1), Ui.Dp(1.2f));

    /// <summary>Text with a dark edge, so that it can be read on anything. Without a thickness it has a shadow instead.</summary>
    public static void Outlined(Rect area, ReadOnlySpan<char> text, in GuiStyle style, float edge)
    {
        if (!Gui.Event.IsRepaint)
            return;
        if (edge <= 0)
        {
            float pixel = Ui.Pixels(1);
            Gui.Label(area.Moved(pixel, pixel), text, style with { TextColor = Color.Black.WithAlpha(style.TextColor.A) });
            Gui.Label(area, text, style);
            return;
        }
        var dark = style with { TextColor = Color.Black.WithAlpha(0.8f * style.TextColor.A) };
        Gui.Label(area.Moved(edge, 0), text, dark);
        Gui.Label(area.Moved(-edge, 0), text, dark);
        Gui.Label(area.Moved(0, edge), text, dark);
        Gui.Label(area.Moved(0, -edge), text, dark);
        Gui.Label(area, text, style);
    }

    /// <summary>Smooth from 1 to 0 over the width of the shade.</summary>
    static float Fade(float place)
    {
        float rest = 1 - (place - 0.5f) / 31;
        return rest * rest * (3 - 2 * rest);
    }

    /// <summary>Four samples a pixel; its fold is a faint line along the middle.</summary>
    static float PlaneAt(float x, float y)
    {
        int inside = 0;
        for (int i = 0; i < 4; i++)
            inside += IsInPlane(new(x - 0.25f + i % 2 * 0.5f, y - 0.25f + i / 2 * 0.5f)) ? 1 : 0;
        bool isFold = y is > 31 and < 33 && x is > 18 and < 58;
        return inside / 4f * (isFold ? 0.35f : 1);
    }

    /// <summary>A point inside sees an odd number of edges to its right.</summary>
    static bool IsInPlane(Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, j = plane.Length - 1; i < plane.Length; j = i++)
        {
            var (a, b) = (plane[i], plane[j]);
            if (point.Y < b.Y != point.Y < a.Y && point.X < a.X + (point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y))
                isInside = !isInside;
        }
        return isInside;
    }
}
