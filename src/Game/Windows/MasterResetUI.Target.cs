/*
 * Draws a target's master reset count as one centred line near the top of the safe area, only for
 * a player whose name is in RynEffects.MasterResets.
 */
using Orvane.Engine;

namespace Orvane;

partial class MasterResetUI
{
    /// <summary>The master resets of the player that the hero has targeted.</summary>
    public static void DrawTargetMr()
    {
        if (GameManager.Instance?.CurrentTarget is not { IsPlayer: true, DisplayName: { } name } || !RynEffects.MasterResets.TryGetValue(name, out int count))
            return;
        // A height of 720 gives 1.5; below 480 it stays 1.
        float scale = MathF.Max(1, Screen.Height / 480f);
        var safe = Ui.SafeArea;
        Gui.Label(new(safe.X, safe.Y + 34 * scale, safe.Width, 18 * scale), $"{name}  -  MR {count}",
            Ui.Text(11 * scale, RynEffects.MasterResetColor(count), TextAlign.MiddleCentre, bold: true));
    }
}
