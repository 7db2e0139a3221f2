/*
 * Draws all bosses as plain lines with name, map and state, in pages. TablePlace has to run before
 * DrawTable: from the screen and the number of rows it works out pageRows and brings page back
 * into range, and DrawRows relies on both for its indices. DrawTable then draws the frame and
 * headings, the rows or a line about the missing answer, and a pager if there is more than one
 * page.
 */
using Orvane.Engine;

namespace Orvane;

// The plain table for older servers.
partial class BossWindow
{
    const float ROW = 12, FIRST_ROW = 22;
    const int MOST_ROWS = 20, LEAST_ROWS = 3;
    const double PATIENCE = 5;

    static readonly Color heading = new(1, 0.78f, 0.3f), alive = new(0.47f, 1, 0.55f);

    int page;

    /// <summary>How many rows a page has: as many as can be seen.</summary>
    int pageRows = MOST_ROWS;

    static int RowCount => Bosses.Rows?.Count ?? 0;
    /// <summary>
    /// Rounded up: 41 rows at 20 a page make 3 pages, and no rows make 0.
    /// </summary>
    int Pages => (RowCount + pageRows - 1) / pageRows;

    WindowPlace TablePlace(float scale)
    {
        const float frame = 52;
        // Screen sizes are in pixels and are divided by the scale, so the limits here are in the
        // units of the window.
        float width = MathF.Min(Screen.Width / scale - 20, 330), highest = Screen.Height / scale - 80;
        pageRows = Math.Clamp((int)((highest - frame) / ROW), 1, MOST_ROWS);
        // The pager may have gone one too far, or the list or the page size may have changed
        // since.
        page = Math.Clamp(page, 0, Math.Max(0, Pages - 1));
        // As high as the rows of this page plus the line of headings: 7 rows give 52 + 2 + 12 * 8
        // = 150. A short last page still gets room for 3.
        float height = MathF.Min(frame + 2 + ROW * (Math.Max(Math.Min(pageRows, RowCount - pageRows * page), LEAST_ROWS) + 1), highest);
        return new(Screen.Width - (width + 60) * scale, 30 * scale, width, height, scale);
    }

    void DrawTable()
    {
        if (Classic.IsOn)
        {
            Classic.Table(Area, 0.6f, 10);
        }
        else
        {
            // Each darkens what lies below.
            for (int i = 0; i < 3; i++)
                Gui.Box(Area);
        }
        Gui.Label(new(0, 3, Area.Width, 16), "Bosses", Ui.Text(10, new(1, 0.85f, 0.45f), TextAlign.TopCentre));
        float map = 0.4f * Area.Width, state = 0.62f * Area.Width;
        Gui.Label(new(8, FIRST_ROW, 120, ROW), "Boss", Ui.Text(7, heading));
        Gui.Label(new(map, FIRST_ROW, 80, ROW), "Mapa", Ui.Text(7, heading));
        Gui.Label(new(state, FIRST_ROW, Area.Width - state, ROW), "Estado", Ui.Text(7, heading));

        // Null means no answer yet; an empty list is an answer and leaves the table blank.
        if (Bosses.Rows is not { } rows)
            Gui.Label(new(8, FIRST_ROW + ROW + 4, Area.Width - 16, ROW), Bosses.OlderSilence > PATIENCE ? "Sin datos del servidor" : "Consultando...", Ui.Text(7, Color.White));
        else
            DrawRows(rows, map, state);
        Gui.Label(new(8, Area.Height - 15, 150, ROW), "se actualiza cada 30 s", Ui.Text(7, new(0.7f, 0.69f, 0.63f)));
        if (Pages > 1)
            DrawPager();
    }

    void DrawRows(List<Bosses.BossRow> rows, float map, float state)
    {
        float top = FIRST_ROW + ROW + 2;
        for (int i = pageRows * page; i < Math.Min(rows.Count, pageRows * (page + 1)); i++, top += ROW)
        {
            var row = rows[i];
            Gui.Label(new(8, top, map - 8, ROW), row.Name, Ui.Text(7, Color.White) with { Clip = true });
            Gui.Label(new(map, top, state - map, ROW), MapNames.Of(row.Map), Ui.Text(7, new(0.84f, 0.84f, 0.84f)) with { Clip = true });
            // Shown as waiting if some are missing and the next return is known; a missing one
            // without a known time keeps the colour of the living.
            bool isWaiting = row.Next.IsKnown && row.Alive < row.Total;
            Gui.Label(new(state, top, Area.Width - 8 - state, ROW), StateOf(row), Ui.Text(7, isWaiting ? heading : alive));
        }
    }

    static Caption StateOf(in Bosses.BossRow row)
    {
        if (row.Alive >= row.Total)
            return "VIVO";
        if (!row.Next.IsKnown)
            return $"{row.Alive}/{row.Total} vivos";
        // Binds left to the seconds if they are above zero; at zero or below, the boss is due and
        // a clock would say nothing.
        if (row.Next.SecondsLeft is not (> 0 and var left))
            return "reapareciendo...";
        return row.Alive > 0 ? (Caption)$"{row.Alive}/{row.Total} vivos · próximo {Numbers.ShortClock(left)}" : $"reaparece en {Numbers.ShortClock(left)}";
    }

    void DrawPager()
    {
        var corner = new Rect(Area.Width - 96, Area.Height - 18, 96, 18);
        KeepStill(corner);
        // The rows are drawn by now, so a new page shows in the next pass, after TablePlace has
        // checked it.
        if (Ui.Button(new(corner.X + 4, corner.Y + 1, 22, 14), "<", 8))
            page--;
        if (Ui.Button(new(corner.X + 66, corner.Y + 1, 22, 14), ">", 8))
            page++;
        Gui.Label(new(corner.X + 26, corner.Y + 2, 40, 13), $"{page + 1}/{Pages}", Ui.Text(7, Color.White, TextAlign.MiddleCentre));
    }
}
