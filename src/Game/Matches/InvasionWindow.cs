/*
 * Shows a table of the groups in Invasions.Shown, with their map, place, living and dead. That
 * property is also the window's open state: Close sets it to null, and so does the end of the
 * invasion shown. UsualPlace and Draw need it to be set. Draw lays out the panel, the table and
 * the button, and DrawGroups scrolls the rows that don't fit.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>An invasion, and where it still goes on.</summary>
sealed class InvasionWindow() : EventWindow("invasion")
{
    /// <summary>Where the columns begin, as parts of the width.</summary>
    static readonly float[] columns = [0.03f, 0.4f, 0.64f, 0.77f, 0.87f, 1];

    static readonly Color heading = new(1, 0.78f, 0.3f);

    readonly Scroller list = new();

    public override bool IsOpen => Invasions.Shown is not null;

    public override void Close() => Invasions.Shown = null;

    static float Row => MathF.Max(13 * Ui.Scale, 22 * Ui.ScreenDp);

    protected override WindowPlace UsualPlace(float zoom)
    {
        // One line for the headings and one for each group, so 3 groups make 4. At least 2,
        // because an empty list still needs a line for its notice.
        int lines = Math.Max(2, Invasions.Shown!.Groups.Count + 1);
        return EventLook.Place(0.2f * Screen.Height, EventLook.Width(360), EventLook.ButtonHeight + 60 * Ui.ScreenDp + Row * lines);
    }

    protected override void Draw()
    {
        float dp = Ui.ScreenDp, button = EventLook.ButtonHeight;
        EventLook.Panel(Area, 0.82f);
        DrawGroups(Invasions.Shown!, 34 * dp, Area.Height - button - 12);
        if (EventLook.Button(new(Area.Width / 2 - 70 * dp, Area.Height - button - 8, 140 * dp, button), "Cerrar"))
            Close();
    }

    void DrawGroups(Invasions.Invasion invasion, float y, float end)
    {
        Gui.Label(new(10, 6, Area.Width - 20, 24 * Ui.ScreenDp), invasion.Name, EventLook.Text(10, invasion.Color, bold: true));
        float row = Row;
        Cell(0, y, "Monstruo", heading);
        Cell(1, y, "Mapa", heading);
        Cell(2, y, "Coord.", heading);
        Cell(3, y, "Vivos", heading);
        Cell(4, y, "Muertos", heading);
        if (invasion.Groups.Count == 0)
            Gui.Label(new(10, y + row, Area.Width - 20, row), Invasions.KnowsInvaders ? "Sin datos de esta invasión." : "Consultando...", EventLook.Text(7, Color.White, TextAlign.MiddleLeft));

        // The list begins one row below y, so the headings stay in place while the groups scroll.
        list.Begin(new(0, y + row, Area.Width, end - y - row), row * invasion.Groups.Count);
        list.Drag();
        for (int i = 0; i < invasion.Groups.Count; i++)
        {
            if (list.Shows(new(0, row * i, Area.Width, row)))
                DrawGroup(invasion.Groups[i], row * i);
        }
        list.End();
    }

    void DrawGroup(in Invasions.Invaders group, float y)
    {
        Cell(0, y, group.Name, Color.White);
        Cell(1, y, MapNames.Of(group.Map), Color.White);
        // A negative X means that the server told no place.
        if (group.X < 0)
            Cell(2, y, "-", Color.White);
        else
            Cell(2, y, $"{group.X},{group.Y}", Color.White);
        Cell(3, y, $"{group.Alive}", Color.White);
        Cell(4, y, $"{group.Total - group.Alive}", Color.White);
    }

    void Cell(int column, float y, Caption text, Color color)
    {
        // A column reaches to where the next begins, so columns holds one entry more than there
        // are columns. Column 1 takes 0.64 - 0.4 = 0.24 of the width.
        float width = Area.Width * (columns[column + 1] - columns[column]);
        Gui.Label(new(Area.Width * columns[column], y, width, Row), text, EventLook.Text(7, color, TextAlign.MiddleLeft) with { Wrap = false });
    }
}
