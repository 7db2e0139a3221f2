/*
 * Draws the window where the player hands in Renas and sees the weekly winners. Draw first lets
 * Count bring held and place up to date from the inventory, then shows the numbers and passes
 * place to GoldenArcher.Register when the button is pressed. The frame, and when the window is
 * open, come from CollectorWindow.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The archer who collects what invasions leave behind.</summary>
sealed class ArcherWindow() : CollectorWindow("garcher")
{
    static readonly Color week = new(0.75f, 0.82f, 0.95f);
    static readonly StoreItem rena = new() { Group = GoldenArcher.Rena.Group, Number = GoldenArcher.Rena.Number };

    // Counted anew when the inventory changes.
    int countedAt, held, place;

    protected override void Draw()
    {
        DrawFrame("Golden Archer");
        Count();
        if (GoldenArcher.Winners is { } winners)
            DrawWinners(winners);
        Gui.Label(new(14, 90, 162, 50), "Entrega Renas al Golden Archer. Por cada Rena registrada recibes 10.000.000 de Zen.",
            Ui.Text(MathF.Max(8.5f, Ui.Pixels(11)), Color.White, TextAlign.MiddleCentre, wrap: true));

        // The bag's own count goes first. When it is 0, the number kept by GoldenArcher stands in,
        // and place is then 0.
        int count = held > 0 ? held : GoldenArcher.Held;
        DrawCount(175, "Renas que tienes:", count);
        DrawCount(222, "Renas registradas:", GoldenArcher.Registered);
        if (Ui.Button(new(40, 300, 110, 28), "Registrar Rena", 8.5f, count > 0 && !Payment.IsUnderWay))
            GoldenArcher.Register(place);
    }

    /// <summary>They stack. The first ones in the bag go first.</summary>
    void Count()
    {
        // Draw calls this each time, so the inventory is only walked when its change counter has
        // moved.
        if (countedAt == Hero.InventoryChanges)
            return;
        (countedAt, held) = (Hero.InventoryChanges, 0);
        int first = int.MaxValue;
        foreach (var (slot, item) in Hero.Inventory)
        {
            if (item.Code != GoldenArcher.Rena)
                continue;
            // Durability is the size of the stack, and 0 still means one piece: stacks of 3 and 0
            // make 4.
            held += Math.Max(1, item.Durability);
            first = Math.Min(first, slot);
        }
        // The place counts from the start of the bag: a Rena two slots after FirstBagSlot gives 2.
        place = held > 0 ? first - BagItems.FirstBagSlot : 0;
    }

    static void DrawWinners(WeeklyWinners[] winners)
    {
        Gui.Fill(new(10, 30, 170, 58), Color.Black.WithAlpha(0.45f));
        ItemIcons.Draw(new(14, 33, 16, 16), rena);
        Gui.Label(new(32, 33, 140, 14), "Ganadores", Ui.Text(8.5f, Heading, TextAlign.MiddleLeft, bold: true));
        // An empty list shows the announcement; a null one never gets here, as Draw leaves the box
        // out.
        if (winners.Length == 0)
            Gui.Label(new(14, 52, 160, 14), "Próximamente (1.er premio: viernes 18-dic)", Ui.Text(7, Color.White, TextAlign.MiddleLeft));
        // Two weeks fill the box, which ends at 88: the second one's lower line ends at 58 + 19 +
        // 10 = 87.
        for (int i = 0; i < Math.Min(2, winners.Length); i++)
        {
            Gui.Label(new(14, 49 + 19 * i, 160, 10), winners[i].Week, Ui.Text(6.5f, week, TextAlign.MiddleLeft));
            Gui.Label(new(14, 58 + 19 * i, 160, 10), $"1.º {winners[i].First}   2.º {winners[i].Second}", Ui.Text(7, Color.White, TextAlign.MiddleLeft));
        }
    }

    static void DrawCount(float y, string title, long count)
    {
        Gui.Label(new(20, y, 160, 14), title, Ui.Text(MathF.Max(8.5f, Ui.Pixels(11)), Heading, TextAlign.MiddleLeft));
        ItemIcons.Draw(new(30, y + 17, 24, 24), rena);
        Gui.Label(new(60, y + 21, 120, 16), $"X   {count}", Ui.Text(9, Color.White, TextAlign.MiddleLeft, bold: true));
    }
}
