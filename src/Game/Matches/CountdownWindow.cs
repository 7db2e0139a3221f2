/*
 * Lists the events in Matches.Rows, each with its state or the time until it begins. Opening the
 * window makes Matches ask for new numbers. Draw shares the height among the rows, and DrawRow
 * chooses the text and colour of each from what is known at that moment.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>When the next events begin.</summary>
sealed class CountdownWindow() : EventWindow("countdown")
{
    static readonly Color unknown = new(0.5f, 0.5f, 0.5f), open = new(0.47f, 0.86f, 0.47f), soon = new(1, 0.47f, 0.47f), later = new(0.7f, 0.7f, 1);

    static float RowHeight => MathF.Max(20 * Ui.Scale, 34 * Ui.ScreenDp);

    /// <summary>Whoever opens it reads fresh numbers.</summary>
    public override bool IsOpen
    {
        get;
        set
        {
            // Asks only on the step from closed to open; setting true again sends nothing. The old
            // value is needed, so this comes before the assignment.
            if (value && !field)
                Matches.AskAtOnce();
            field = value;
        }
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        // The usual height has room for nine rows, while Draw divides by the real number of them.
        float width = EventLook.Width(230), height = EventLook.ButtonHeight + 9 * RowHeight + 24;
        return new WindowPlace(Screen.Width - width - 8, Ui.SafeArea.Y + 60 * Ui.ScreenDp, width, height, 1).InSafeArea();
    }

    protected override void Draw()
    {
        EventLook.Panel(Area, 0.82f);
        float button = EventLook.ButtonHeight, width = Area.Width - 20;
        // A low screen cuts the window: the rows move together.
        float height = MathF.Min(RowHeight, (Area.Height - button - 24) / Matches.Rows.Length);
        for (int i = 0; i < Matches.Rows.Length; i++)
            DrawRow(new(10, 6 + i * height, width, height), Matches.Rows[i]);
        if (EventLook.Button(new(10, Area.Height - button - 8, width, button), "Cerrar  [H]"))
            Close();
    }

    static void DrawRow(Rect row, in Matches.EventRow data)
    {
        Gui.Label(row with { Height = row.Height / 2 }, data.Name, EventLook.Text(8, EventLook.Soft, TextAlign.TopLeft, bold: true));
        // From 60 on the time is split into hours and minutes: 75 reads 1 h 15 min.
        int minutes = data.MinutesNow;
        // The order counts: minutes matter only for an event that is known and not open. 5 minutes
        // are soon, 6 are later.
        var color = !data.IsKnown ? unknown : data.IsOpen ? open : minutes < 6 ? soon : later;
        // The state begins at 45 percent of the row and ends with it, slightly overlapping the
        // name's half.
        var (line, style) = (row with { Y = row.Y + 0.45f * row.Height, Height = 0.55f * row.Height }, EventLook.Text(7, color, TextAlign.TopLeft));
        if (!data.IsKnown)
            Gui.Label(line, "consultando...", style);
        else if (data.IsOpen && data.IsWatched)
            Gui.Label(line, "activo ahora", style);
        else if (data.IsOpen)
            Gui.Label(line, $"entrada abierta ({data.Users} adentro)", style);
        else if (minutes < 60)
            Gui.Label(line, $"en {minutes} min", style);
        else
            Gui.Label(line, $"en {minutes / 60} h {minutes % 60} min", style);
    }
}
