/*
 * Keeps a short list of timed texts and draws them stacked from the top of the screen. ShowBanner
 * fills the list; DrawBanners drops what has expired on the game clock, then paints the rest,
 * oldest on top.
 */
using Orvane.Engine;

namespace Orvane;

partial class EventUI
{
    readonly record struct Banner(string Text, Color Color, double Until);

    const int MOST_BANNERS = 3;

    static readonly List<Banner> banners = [];

    /// <summary>A short announcement. Said again, it moves to the end and begins anew.</summary>
    public static void ShowBanner(string text, Color color, double seconds)
    {
        if (string.IsNullOrEmpty(text))
            return;
        banners.RemoveAll(banner => banner.Text == text);
        banners.Add(new(text, color, Clock.Game + seconds));
        // Each call adds at most one, so dropping the oldest one is enough to keep the limit.
        if (banners.Count > MOST_BANNERS)
            banners.RemoveAt(0);
    }

    /// <summary>Short announcements one below the other, which fade in their last second.</summary>
    public static void DrawBanners()
    {
        if (!Gui.Event.IsRepaint || banners.Count == 0)
            return;
        banners.RemoveAll(static banner => banner.Until <= Clock.Game);
        float width = MathF.Min(0.86f * Screen.Width, 560 * GameHud.Scale), y = Ui.SafeArea.Y + 0.16f * Screen.Height;
        foreach (var (text, color, until) in banners)
        {
            // The seconds left serve as opacity: 3 s clamps to 1, 0.4 s gives 0.4.
            var style = EventLook.Text(12, color.WithAlpha(Maths.Clamp01((float)(until - Clock.Game))), TextAlign.TopCentre, bold: true);
            float height = style.HeightOf(text, width);
            EventLook.Shadowed(new((Screen.Width - width) / 2, y, width, height), text, style);
            y += height + 2;
        }
    }
}
