/*
 * Writes the targeted player's name and master reset count near the top of the screen, if Known
 * has a count for that name.
 */
using Orvane.Engine;

namespace Orvane;

partial class MasterResets
{
    /// <summary>The master resets of the player that the hero has targeted.</summary>
    internal static void DrawTarget()
    {
        if (Target.Instance?.CurrentTarget is not { IsPlayer: true, DisplayName: { } name } || !Known.TryGetValue(name, out int count))
            return;
        float scale = MathF.Max(1, Screen.Height / 480f);
        var safe = Ui.SafeArea;
        string text = $"{name}  -  MR {count}";
        var style = Ui.Text(11 * scale, MasterRank.Of(count).First, TextAlign.MiddleCentre, bold: true);
        var line = new Rect(safe.X, safe.Y + 34 * scale, safe.Width, 18 * scale);
        float width = style.WidthOf(text);
        // Only the text's own width is taken, not the whole line across the screen.
        HeadStack.Take(new(line.Centre.X - width / 2, line.Y, width, line.Height));
        // The black copy is a shadow and has to be drawn before the coloured text.
        Gui.Label(line.Moved(1, 1), text, style with { TextColor = Color.Black });
        Gui.Label(line, text, style);
    }
}
