/*
 * Draws the optional panel with the server's further stats, one line of text under another.
 * DrawMore refreshes its cached lines first, because LayOutMore takes the panel's height from
 * their number, and then draws until the panel is full.
 */
using Orvane.Engine;

namespace Orvane;

// The panel beside the sheet, with all that only the server can compute.
partial class CharacterWindow
{
    const float MORE_WIDTH = 172;

    bool showsMore;
    List<(string Text, Color Color)> more = [];
    int moreChange = -1;

    void DrawMore()
    {
        // The lines are built again only when the change count differs from the one they were made
        // for.
        if (moreChange != MasterResets.StatChanges)
            (more, moreChange) = (MasterResets.MoreStatsLines(), MasterResets.StatChanges);

        var panel = LayOutMore();
        using var pane = Pane.Begin("more", panel);
        Classic.Table(panel, 0.75f, corner: 10);
        if (!MasterResets.HasStats)
        {
            Gui.Label(new(panel.X + 8, 8, MORE_WIDTH - 16, LINE), "Consultando al servidor...", Ui.Text(8, Color.White));
            return;
        }
        float y = 8;
        foreach (var (text, color) in more)
        {
            // The height may have been cut to fit the screen, so lines that would cross the lower
            // edge are left out.
            if (y + LINE > panel.Height - Ui.Pixels(4))
                break;
            bool isHeader = color != Color.White && text != "-";
            Gui.Label(new(panel.X + 9, y, MORE_WIDTH - 18, LINE), text, Ui.Text(MathF.Max(7.5f, Ui.Pixels(8)), color, bold: isHeader));
            y += LINE;
        }
    }

    /// <summary>To the right of the sheet, or to its left when there is no room.</summary>
    Rect LayOutMore()
    {
        // Ten lines give 26 + 12.5 * 10 = 151 units. ScreenArea and Screen are in pixels, hence
        // the factor Scale below.
        float gap = Ui.Pixels(2), height = 26 + LINE * (MasterResets.HasStats ? more.Count : 0);
        bool fits = ScreenArea.Right + (gap + MORE_WIDTH) * Scale <= Screen.Width;
        return new(fits ? WIDTH + gap : -gap - MORE_WIDTH, 0, MORE_WIDTH, MathF.Min(height, (Screen.Height - ScreenArea.Y - 4) / Scale));
    }
}
