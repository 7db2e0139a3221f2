/*
 * Draws the single row of a castle result: two lines of verdict, then the rewards, the score and
 * perhaps a hint about the prize. CastlePlace counts beforehand the lines that DrawCastle will
 * write, so the conditions in both must agree.
 */
using Orvane.Engine;

namespace Orvane;

// The hero's own result in one of the castles.
partial class ScoreWindow
{
    static readonly Color prize = new(1, 0.85f, 0.3f);

    /// <summary>
    /// Relies on the very name that ReadCastleResult gives the event.
    /// </summary>
    static bool IsChaosCastle => Result.Event == "Chaos Castle";

    static float CastleLine => MathF.Max(13 * Ui.Scale, 22 * Ui.ScreenDp);

    static WindowPlace CastlePlace()
    {
        var row = Result.Rows[0];
        // A won Chaos Castle with experience but no zen makes 1 + 3 + 0 + 1 = 5: two of verdict,
        // then experience, score and prize. Blood Castle has four, and a fifth for zen when won.
        int lines = (Result.IsWon ? 1 : 0) + (IsChaosCastle ? 3 + (row.Zen > 0 ? 1 : 0) + (row.Experience > 0 ? 1 : 0) : 4);
        return EventLook.Place(0.26f * Screen.Height, EventLook.Width(300), EventLook.ButtonHeight + CastleLine * (lines + 0.6f) + 26);
    }

    void DrawCastle(in Matches.ScoreRow row)
    {
        float line = CastleLine;
        var area = new Rect(8, 10, Area.Width - 16, line);
        var (first, second) = (IsChaosCastle, Result.IsWon) switch
        {
            (true, true) => ("El espíritu de la guardia ha sido purificado.", "Misión: ¡felicidades, lo lograste!"),
            (true, false) => ("Misión: desgraciadamente has fracasado.", "Inténtalo de nuevo la próxima vez."),
            (false, true) => ("¡Felicidades! Has logrado", "completar la misión de Blood Castle."),
            (false, false) => ("Desgraciadamente has fracasado", "en la misión de Blood Castle."),
        };
        var title = EventLook.Text(9, IsChaosCastle ? EventLook.Green : EventLook.Gold, bold: true);
        Gui.Label(area, first, title);
        Gui.Label(area.Moved(0, line), second, title);

        // Two lines of verdict and a gap of 0.6, the same 0.6 that CastlePlace adds.
        area.Y += 2.6f * line;
        var body = EventLook.Text(9, Color.White);
        // Blood Castle shows experience even when it is zero, and zen only after a win; Chaos
        // Castle shows either only above zero.
        if (!IsChaosCastle || row.Experience > 0)
            Gui.Label(Next(ref area), $"Exp. recompensada: {row.Experience:N0}", body);
        if (IsChaosCastle ? row.Zen > 0 : Result.IsWon)
            Gui.Label(Next(ref area), $"Zen recompensado: {row.Zen:N0}", body);
        Gui.Label(Next(ref area), $"Puntos de {Result.Event}: {row.Score:N0}", body);
        if (IsChaosCastle && Result.IsWon)
            Gui.Label(area, "Tu premio está en el suelo, en el centro del castillo.", EventLook.Text(9, prize, bold: true));
    }

    /// <summary>
    /// Hands out the current line and moves the caller's own down by its height, so skipped rewards
    /// leave no gap.
    /// </summary>
    static Rect Next(ref Rect line)
    {
        var here = line;
        line.Y += line.Height;
        return here;
    }
}
