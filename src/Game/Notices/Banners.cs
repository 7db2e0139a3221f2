using Orvane.Engine;

namespace Orvane;

/// <summary>Large texts that cross the screen for some seconds.</summary>
static class Banners
{
    public readonly record struct Banner(string Text, Color Color, double Until);

    const int MOST_BANNERS = 3;

    public static readonly List<Banner> Shown = [];

    /// <summary>A short announcement. Said again, it moves to the end and begins anew.</summary>
    public static void Show(string text, Color color, double seconds)
    {
        if (string.IsNullOrEmpty(text))
            return;
        Shown.RemoveAll(banner => banner.Text == text);
        Shown.Add(new(text, color, Clock.Game + seconds));
        if (Shown.Count > MOST_BANNERS)
            Shown.RemoveAt(0);
    }

    /// <summary>Short announcements one below the other, which fade in their last second.</summary>
    public static void Draw()
    {
        if (!Gui.Event.IsRepaint || Shown.Count == 0)
            return;
        Shown.RemoveAll(static banner => banner.Until <= Clock.Game);
        float width = MathF.Min(0.86f * Screen.Width, 560 * Ui.Scale), y = Ui.SafeArea.Y + 0.16f * Screen.Height;
        foreach (var (text, color, until) in Shown)
        {
            var style = EventLook.Text(12, color.WithAlpha(Maths.Clamp01((float)(until - Clock.Game))), TextAlign.TopCentre, bold: true);
            float height = style.HeightOf(text, width);
            EventLook.Shadowed(new((Screen.Width - width) / 2, y, width, height), text, style);
            y += height + 2;
        }
    }
}
