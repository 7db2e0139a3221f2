using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    static double statusUntil;

    public static string StatusMessage { get; private set; } = "";

    /// <summary>A short text above the bar for 3 seconds, in place of any earlier one.</summary>
    public static void ShowStatus(string text)
    {
        StatusMessage = text;
        statusUntil = Clock.Game + 3;
    }

    static void DrawStatus()
    {
        float k = Scale;
        if (Clock.Game >= statusUntil)
            return;
        var style = Gui.Skin.Label with { Align = TextAlign.MiddleCentre, Size = 10 * k };
        var area = new Rect(0, Screen.Height - BarHeight - skillListHeight - 30 * k, Screen.Width, 24 * k);
        // Never over what the player writes.
        if (SocialUI.BoxRect is { Width: > 0 } chat && chat.Overlaps(area))
            area.Y = MathF.Max(0, chat.Y - area.Height);
        Classic.Label(area, StatusMessage, style);
    }
}
