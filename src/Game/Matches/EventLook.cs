using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>What the windows and lines of events are drawn with. They are laid out in pixels, because their texts have a least size on every screen.</summary>
static class EventLook
{
    /// <summary>Where a button that pays appears, the last press of a double click may land. It counts only after so long.</summary>
    public const double CAREFUL_SECONDS = 0.5;

    public static readonly Color Gold = new(1, 0.85f, 0.45f), Orange = new(1, 0.6f, 0), Green = new(0.5f, 1, 0.5f), Soft = new(0.86f, 0.86f, 0.86f);

    public static float ButtonHeight => MathF.Max(22 * Ui.Scale, 40 * Ui.ScreenDp);

    public static float Size(float size) => MathF.Round(MathF.Max(Ui.Scale * size, (size + 4) * Ui.ScreenDp));

    public static GuiStyle Text(float size, Color color, TextAlign align = TextAlign.MiddleCentre, bool bold = false) => Ui.Text(Size(size), color, align, bold, wrap: true);

    /// <summary>A window of this width, or as much of it as fits, centred between the left and right edge.</summary>
    public static WindowPlace Place(float top, float width, float height) =>
        new WindowPlace((Screen.Width - width) / 2, top, width, height, 1).InSafeArea();

    public static float Width(float width) => MathF.Min(width * Ui.Scale, Screen.Width - 16);

    public static bool Button(Rect area, Caption text, float size = 9, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Ui.Button(area, text, Size(size), enabled, file, line);

    public static void Panel(Rect area, float alpha)
    {
        if (Classic.IsOn)
        {
            // The picture leaves a rim free, which would push the frame into the texts.
            float corner = Maths.Clamp(14 * Ui.Scale, 10, 60);
            Classic.Table(area.Inset(-0.25f * corner), alpha, corner);
            return;
        }
        Gui.Fill(area, new(0.03f, 0.03f, 0.05f, alpha));
        Flat.Border(area, new(0.75f, 0.6f, 0.25f, 0.9f), 2);
    }

    /// <summary>Readable on any ground.</summary>
    public static void Shadowed(Rect area, Caption text, in GuiStyle style)
    {
        Gui.Label(area.Moved(2, 2), text, style with { TextColor = Color.Black.WithAlpha(0.9f * style.TextColor.A) });
        Gui.Label(area, text, style);
    }
}
