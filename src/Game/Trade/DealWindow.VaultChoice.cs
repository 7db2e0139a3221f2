/*
 * Lets the player change to another vault of the account. DrawVaultChoice starts from
 * Hero.ActiveVault, lets the arrows and the list of numbers alter that wish, and calls
 * Vaults.RequestVaultSwitch once if it differs in the end. The list stays open between passes
 * through picksVault, which Begin and Refuse clear as well.
 */
using Orvane.Engine;

namespace Orvane;

// Which of the account's vaults is open: the neighbours by arrows, any other by its number.
partial class DealWindow
{
    static readonly Color arrowColor = new(1, 0.86f, 0.59f), choiceColor = new(0.59f, 0.86f, 1);

    bool picksVault;

    void DrawVaultChoice()
    {
        Marks.Set("vault", Area);
        Marks.Set("vault.sel", new(12, 19, 130, 16));
        Marks.Set("vault.grid", new(GRID_X, SHELVES_Y, 160, 300));

        int asked = Hero.ActiveVault;
        // Fingers may hit a little beside the arrows.
        if (Ui.Clicked(new(6, 18, 42, 18)))
            asked--;
        if (Ui.Clicked(new(110, 18, 34, 18)))
            asked++;
        if (Ui.Clicked(new(44, 18, 66, 18)))
            picksVault = !picksVault;
        DrawArrow(new(12, 19, 30, 16), "<");
        DrawArrow(new(112, 19, 30, 16), ">");
        Gui.Label(new(44, 19, 66, 16), $"Baúl {Hero.ActiveVault}/{Vaults.Most} ▾", Ui.Text(10, choiceColor, TextAlign.MiddleCentre, bold: true));
        if (picksVault)
            asked = PickVault(asked);
        // Picking the number of the vault that is already open ends here: PickVault has closed the
        // list, and no request goes out.
        if (asked == Hero.ActiveVault)
            return;
        Vaults.RequestVaultSwitch(asked);
        picksVault = false;
    }

    static void DrawArrow(Rect area, string text)
    {
        // Only the look depends on MaySwitchVault; the clicks are read in DrawVaultChoice either
        // way.
        Gui.Fill(area, new(0.1f, 0.1f, 0.1f, Vaults.MaySwitchVault ? 0.8f : 0.5f));
        Gui.Fill(area with { Height = 0.7f }, new(0.85f, 0.65f, 0.25f, 0.9f));
        Gui.Fill(area with { Y = area.Bottom - 0.7f, Height = 0.7f }, new(0.85f, 0.65f, 0.25f, 0.9f));
        Gui.Label(area, text, Ui.Text(10, arrowColor, TextAlign.MiddleCentre, bold: true));
    }

    /// <summary>The numbers lie over the upper cells. A press beside them closes them, and still does what it does there.</summary>
    int PickVault(int asked)
    {
        var area = new Rect(15, 37, 160, 30);
        // The label that opens the list is left out, or its own toggle and this closing would undo
        // each other on one tap.
        if (Gui.Event.RawKind == GuiEventKind.Press && Gui.Event.Position is var at && !area.Contains(at) && !new Rect(44, 18, 66, 18).Contains(at))
            picksVault = false;
        using var pane = Pane.Begin("vaults", area);
        Gui.Fill(area, new(0, 0, 0, 0.85f));
        for (int vault = 1; vault <= Vaults.Most; vault++)
        {
            // Each number takes 20 units, 18 of them button: vault 1 starts at 16, vault 8 at 156
            // and ends at 174, just inside the pane's edge at 175. A ninth would lie outside.
            var button = new Rect(area.X + 20 * (vault - 1) + 1, 38, 18, 28);
            Gui.Fill(button, vault == Hero.ActiveVault ? new(0.75f, 0.55f, 0.15f, 0.95f) : new(0.15f, 0.15f, 0.2f, 0.95f));
            Gui.Label(button, $"{vault}", Ui.Text(10, Color.White, TextAlign.MiddleCentre, bold: true));
            if (!Ui.Clicked(button))
                continue;
            asked = vault;
            picksVault = false;
        }
        return asked;
    }
}
