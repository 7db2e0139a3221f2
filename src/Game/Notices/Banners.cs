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
        float y = Top;
        foreach (var banner in Shown)
            EventLook.Shadowed(Below(ref y, banner, out var style), banner.Text, style);
    }

    /// <summary>Keeps what is written above heads off their letters.</summary>
    public static void TakeRoom()
    {
        const float MARGIN = 6;
        float y = Top;
        foreach (var banner in Shown)
        {
            var area = Below(ref y, banner, out var style);
            float spare = MathF.Max(area.Width - style.WidthOf(banner.Text), 0) / 2 - MARGIN;
            HeadStack.Take(new(area.X + spare, area.Y, area.Width - 2 * spare, area.Height));
        }
    }

    static float Top => Ui.SafeArea.Y + 0.16f * Screen.Height;

    /// <summary>Where the next one stands; y goes on to its end.</summary>
    static Rect Below(ref float y, in Banner banner, out GuiStyle style)
    {
        float width = MathF.Min(0.86f * Screen.Width, 560 * Ui.Scale);
        style = EventLook.Text(12, banner.Color.WithAlpha(Maths.Clamp01((float)(banner.Until - Clock.Game))), TextAlign.TopCentre, bold: true);
        var area = new Rect((Screen.Width - width) / 2, y, width, style.HeightOf(banner.Text, width));
        y = area.Bottom + 2;
        return area;
    }
}
