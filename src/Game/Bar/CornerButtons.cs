/*
 * Draws the options button in the upper left corner and, below the small map in the upper right
 * one, the two buttons of the helper. Nothing appears under the mobile HUD, and the helper's pair
 * also gives way to the guild's window. Positions on the right are derived from HudMaps on each
 * call, so the pair moves up when the small map is folded.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The small buttons in the upper corners.</summary>
static class CornerButtons
{
    static readonly Color running = new(0.6f, 1, 0.6f);

    /// <summary>Where the upper right corner with its map and buttons ends, in pixels.</summary>
    internal static float Bottom => HelperButtonsTop + HelperButtonHeight + 4 * Ui.Scale;

    /// <summary>
    /// Two buttons of 30 with a gap of 2 take 62 units from here, which leaves the same margin of 6
    /// at the right as HudMaps keeps.
    /// </summary>
    internal static float Left => HudMaps.TopRightX - 68 * Ui.Scale;

    static float HelperButtonsTop => HudMaps.MiniTop + (HudMaps.MiniMapOpen ? HudMaps.MiniSize : 0) + 4 * Ui.Scale;
    static float HelperButtonHeight => MathF.Max(16 * Ui.Scale, 36);

    public static void Draw()
    {
        if (MobileHud.On)
            return;
        DrawOptionsButton();
        if (!HudWindows.Now.Guild.IsOpen)
            DrawHelperButtons();
    }

    static void DrawOptionsButton()
    {
        // Scaled by the screen's height and not by Ui.Scale: 1080 gives 1.5 and a button of 96 x
        // 45 pixels. Below 720 it shrinks no further.
        float unit = MathF.Max(1, Screen.Height / 720f);
        var safe = Ui.SafeArea;
        if (CornerButton(new(safe.X + 6 * unit, safe.Y + 6 * unit, 64 * unit, 30 * unit), "Opciones", 13 * unit))
            HudWindows.Now.Options.Toggle();
    }

    static void DrawHelperButtons()
    {
        float k = Ui.Scale, size = MathF.Max(10, 6.5f * k);
        var button = new Rect(Left, HelperButtonsTop, 30 * k, HelperButtonHeight);
        var color = Gui.Color;
        if (RynHelper.Running)
            Gui.Color = running;
        if (CornerButton(button, RynHelper.Running ? "Helper ||" : "Helper >", size))
            RynHelper.RequestToggle();
        // Put back before the second button, so that only the first is tinted while the helper
        // runs.
        Gui.Color = color;
        if (CornerButton(button.Moved(32 * k, 0), "Config", size))
            HudWindows.Now.Helper.Toggle();
    }

    /// <summary>
    /// The line of the call is filled in by itself and passed on; otherwise all buttons made here
    /// would hand the same line to the control.
    /// </summary>
    static bool CornerButton(Rect area, string text, float size, [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
    {
        Pane.Shield(area);
        return Classic.IsOn
            ? Classic.Button(area, Classic.Sprite.EmptySmall, text, size, line: line)
            : Gui.Button(area, text, Gui.Skin.Button with { Size = size, Padding = default }, line: line);
    }
}
