/*
 * Draws the Devil Square ranking as a table, with the hero's row highlighted and repeated below
 * it. RankingPlace reserves the height that DrawRanking uses up line by line. Headings and scores
 * go through Cell, which keeps them in the same columns. Rows arrive already sorted, so a row's
 * index gives its place.
 */
using Orvane.Engine;

namespace Orvane;

// Everybody's place in Devil Square.
partial class ScoreWindow
{
    static readonly Color heading = new(0, 1, 0), others = new(1, 1, 0), mine = new(200 / 255f, 120 / 255f, 0);

    /// <summary>Where the columns begin, as parts of the width.</summary>
    static readonly float[] columns = [0.02f, 0.12f, 0.46f, 0.66f, 0.83f, 1];

    static float Line => MathF.Max(12 * Ui.Scale, 20 * Ui.ScreenDp);

    static WindowPlace RankingPlace()
    {
        // Greeting and headings take 2.4 + 1.2 = 3.6 lines, and an empty list keeps one for its
        // message. The hero's part needs 0.4 + 1 + 1, with 0.2 to spare: ten rows and his own make
        // 16.2.
        float line = Line, lines = Math.Max(Result.Rows.Length, 1) + 3.6f + (Result.Mine >= 0 ? 2.6f : 0);
        float height = EventLook.ButtonHeight + lines * line + 26;
        // A table taller than the screen still asks for a top of 8 instead of a negative one.
        return EventLook.Place(MathF.Max(8, (Screen.Height - height) / 2), EventLook.Width(380), height);
    }

    void DrawRanking()
    {
        float line = Line, y = 8;
        Gui.Label(new(0, y, Area.Width, line), "¡Felicidades!", EventLook.Text(9, Color.White, bold: true));
        Gui.Label(new(8, y + line, Area.Width - 16, 1.4f * line), $"{Hero.Name}, tu valentía quedó probada en Devil Square.", EventLook.Text(8, Color.White));

        y += 2.4f * line;
        Cell(0, y, "#", heading, true);
        Cell(1, y, "Nombre", heading, true);
        Cell(2, y, "Puntos", heading, true);
        Cell(3, y, "EXP", heading, true);
        Cell(4, y, "Zen", heading, true);
        y += 1.2f * line;
        if (Result.Rows.Length == 0)
            Gui.Label(new(0, y, Area.Width, line), "Sin resultados.", EventLook.Text(8, others));
        for (int i = 0; i < Result.Rows.Length; i++, y += line)
        {
            // Filled before the row is written, so that the text lies on top.
            if (i == Result.Mine)
                Gui.Fill(new(4, y, Area.Width - 8, line), new(1, 0.55f, 0, 0.18f));
            DrawScore(i, y);
        }
        if (Result.Mine < 0)
            return;
        y += 0.4f * line;
        Gui.Label(new(0, y, Area.Width, line), "Mi info", EventLook.Text(8, mine, bold: true));
        DrawScore(Result.Mine, y + line);
    }

    void DrawScore(int index, float y)
    {
        // True in the table and in the repeated row alike, so both get the same color, bold type
        // and place number.
        bool isMine = index == Result.Mine;
        var (row, color) = (Result.Rows[index], isMine ? mine : others);
        Cell(0, y, $"{index + 1}", color, isMine);
        Cell(1, y, row.Name, color, isMine);
        Cell(2, y, $"{row.Score:N0}", color, isMine);
        Cell(3, y, $"{row.Experience:N0}", color, isMine);
        Cell(4, y, $"{row.Zen:N0}", color, isMine);
    }

    void Cell(int column, float y, Caption text, Color color, bool bold)
    {
        const int NAME = 1;
        // A column ends where the next begins, which is why the list has one border more than
        // there are columns. The third runs from 0.46 to 0.66, a fifth of the width, less 4 as a
        // gap.
        float width = Area.Width - 16, x = 8 + width * columns[column];
        var area = new Rect(x, y, width * (columns[column + 1] - columns[column]) - 4, Line);
        // Names start at the left and numbers end at the right, so digits line up. Without
        // wrapping, a long name cannot run into a second line.
        Gui.Label(column == NAME ? area.Moved(4, 0) : area, text, EventLook.Text(8, color, column == NAME ? TextAlign.MiddleLeft : TextAlign.MiddleRight, bold) with { Wrap = false });
    }
}
