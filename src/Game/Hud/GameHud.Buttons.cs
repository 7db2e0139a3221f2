/*
 * Draws the options button at the upper left and the helper's two buttons at the upper right.
 * DrawButtons decides which appear: none on the mobile HUD, and no helper buttons while the guild
 * window is open. They all go through CornerButton, which picks the classic or the plain look.
 */
using Orvane.Engine;

namespace Orvane;

// The small buttons in the upper corners.
partial class GameHud
{
    static readonly Color running = new(0.6f, 1, 0.6f);

    /// <summary>Where the upper right corner with its map and buttons ends, in pixels.</summary>
    internal static float CornerBottom => HelperButtonsTop + HelperButtonHeight + 4 * Scale;

    /// <summary>
    /// Two buttons of 30 with 2 between them take 62 of these 68 units.
    /// </summary>
    internal static float CornerLeft => TopRightX - 68 * Scale;

    /// <summary>
    /// An open small map pushes the helper buttons down by its size, and CornerBottom follows.
    /// </summary>
    static float HelperButtonsTop => MiniTop + (MiniMapOpen ? MiniSize : 0) + 4 * Scale;
    static float HelperButtonHeight => MathF.Max(16 * Scale, 36);

    static void DrawButtons()
    {
        if (MobileHud.On)
            return;
        DrawOptionsButton();
        if (!Windows.Guild.IsOpen)
            DrawHelperButtons();
    }

    static void DrawOptionsButton()
    {
        float unit = MathF.Max(1, Screen.Height / 720f);
        var safe = Ui.SafeArea;
        if (CornerButton(new(safe.X + 6 * unit, safe.Y + 6 * unit, 64 * unit, 30 * unit), "Opciones", 13 * unit))
            Windows.Options.Toggle();
    }

    static void DrawHelperButtons()
    {
        float k = Scale, size = MathF.Max(10, 6.5f * k);
        var button = new Rect(CornerLeft, HelperButtonsTop, 30 * k, HelperButtonHeight);
        var color = Gui.Color;
        if (RynHelper.Running)
            Gui.Color = running;
        if (CornerButton(button, RynHelper.Running ? "Helper ||" : "Helper >", size))
            RynHelper.RequestToggle();
        // Put back before the second button, or Config would be tinted too while the helper runs.
        Gui.Color = color;
        if (CornerButton(button.Moved(32 * k, 0), "Config", size))
            Windows.Helper.Toggle();
    }

    /// <summary>
    /// The compiler fills in the line at each call, so the buttons pass on different numbers; a
    /// shared wrapper around this method would give them all the same one.
    /// </summary>
    static bool CornerButton(Rect area, string text, float size, [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
    {
        Pane.Shield(area);
        return Classic.IsOn
            ? Classic.Button(area, Classic.Sprite.EmptySmall, text, size, line: line)
            : Gui.Button(area, text, Gui.Skin.Button with { Size = size, Padding = default }, line: line);
    }
}
