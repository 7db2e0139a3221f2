/*
 * Draws the mix window and takes the player from the box to a request in two steps. DrawMix first
 * lets UnderstandBox bring mix, mixLines and sockets up to date, then draws from them. The button
 * merely raises asksToMix; while that is set, AskToMix shows the chance and the cost, and a yes
 * there sends the mix with the chosen socket.
 */
using Orvane.Engine;

namespace Orvane;

// The box of the chaos machine and its like: what lies in it makes something else, or is lost.
partial class DealWindow
{
    const float BOX_Y = 40;
    const int BOX_ROWS = 4;

    /// <summary>The player is asked once more before the box is mixed.</summary>
    bool asksToMix;

    /// <summary>The socket that a sphere goes into or comes out of; -1 for none yet.</summary>
    int socket = -1;

    void DrawMix()
    {
        // Has to come before the drawing: it may also withdraw an open question or a socket that
        // is no longer on offer.
        UnderstandBox();
        ItemWindows.DrawFrame(MixRecipes.MixTitle);
        Gui.Label(new(0, 25, ItemWindows.WIDTH, 12), mix.TypeLabel, Ui.Text(9, Color.White, TextAlign.MiddleCentre));

        var storage = (Storage)MixRecipes.MixStorage;
        ItemDrag.DrawGrid(GRID_X, BOX_Y, COLUMNS, BOX_ROWS);
        foreach (var item in Dealings.StoreItems)
        {
            // Items in slots beyond the grid aren't drawn, but they still count in the evaluation,
            // which gets the whole list.
            if (item.Slot < COLUMNS * BOX_ROWS)
                ItemDrag.Draw(GRID_X, BOX_Y, COLUMNS, item.Slot, item, storage);
        }
        if (ItemDrag.DropsIntoGrid(GRID_X, BOX_Y, COLUMNS, BOX_ROWS, out int cell))
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, storage, cell);

        DrawSockets();
        foreach (var line in mixLines)
            Gui.Label(line.Area, line.Text, MixText(line.Color, line.IsBold));
        // The button is off while the question is open, a payment is under way or the box is
        // empty. After a press MayMix still decides whether the question appears.
        if (DrawMixButton(!asksToMix && !Payment.IsUnderWay && Dealings.StoreItems.Count > 0))
            asksToMix = Mixing.MayMix(mix, socket);
        Gui.Label(new(12, 357, 166, 26), Mixing.Result, ItemWindows.Note);
        DrawHint(new(12, 383, 166, 40), "Para sacar un ítem, arrástralo de vuelta al inventario.");
        if (asksToMix)
            AskToMix();
    }

    static GuiStyle MixText(Color color, bool bold = false) => Ui.Text(9, color, bold: bold, wrap: true);

    void DrawSockets()
    {
        for (int i = 0; i < sockets.Count; i++)
        {
            // Gui.Color applies to whatever is drawn next, so the green of the chosen socket is
            // taken back after each button.
            var color = Gui.Color;
            if (socket == sockets[i])
                Gui.Color = new(0.5f, 1, 0.5f);
            // Sockets count from 0 but are shown from 1: socket 2 reads S3.
            if (ItemWindows.Button(new(14 + 32 * i, 138, 30, 16), $"S{sockets[i] + 1}"))
                socket = sockets[i];
            Gui.Color = color;
        }
    }

    static bool DrawMixButton(bool enabled)
    {
        if (!Classic.IsOn)
            return Flat.Button(new(45, 329, 100, 26), "Combinar", 10, enabled);
        Gui.Label(new(14, 321, 55, 35), "Combinar", Ui.Text(9, enabled ? ItemWindows.Title : new(0.6f, 0.6f, 0.6f), TextAlign.MiddleRight, bold: true));
        return Classic.Button(new(73, 321, 44, 35), Classic.Sprite.Mix, enabled: enabled);
    }

    void AskToMix()
    {
        // Nothing may be put into the box meanwhile.
        using var pane = Pane.Begin("mix", Area);
        var (box, answers) = DrawDialog(150, content: 62);
        var line = new Rect(box.X + 8, box.Y + 10, box.Width - 16, 24);
        Gui.Label(line, mix.DisplayName, MixText(MixYellow, bold: true) with { Align = TextAlign.MiddleCentre });
        Gui.Label(line with { Y = box.Y + 36, Height = 12 }, "Do you want to combine your items?", MixText(Color.White) with { Align = TextAlign.MiddleCentre });
        var numbers = MixText(MixBlue) with { Align = TextAlign.MiddleCentre };
        if (mix.Plus >= 1)
            Gui.Label(line with { Y = box.Y + 50, Height = 12 }, $"Éxito: {mix.Rate}% (+{mix.Plus}%)", numbers);
        else
            Gui.Label(line with { Y = box.Y + 50, Height = 12 }, $"Éxito: {mix.Rate}%", numbers);
        Gui.Label(line with { Y = box.Y + 62, Height = 12 }, $"Costo: {mix.Zen:N0} zen", numbers);
        // No answer yet leaves the question open for the next call. Either answer closes it before
        // the request goes out, so one yes sends one request.
        if (AnswerOf(answers) is not { } agrees)
            return;
        asksToMix = false;
        if (agrees)
            Mixing.Request(mix, socket);
    }
}
