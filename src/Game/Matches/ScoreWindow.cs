/*
 * Shows the outcome held in Matches.Result: while that is set the window counts as open, its
 * IsRanking picks both the place and the drawing, and closing it sets the result back to null.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>How an event ended for each player.</summary>
sealed partial class ScoreWindow() : EventWindow("scores")
{
    public override bool IsOpen => Matches.Result is not null;

    public override void Close() => Matches.Result = null;

    /// <summary>
    /// Only to be read while IsOpen is true; the ! checks nothing.
    /// </summary>
    static Matches.MatchResult Result => Matches.Result!;

    protected override WindowPlace UsualPlace(float zoom) => Result.IsRanking ? RankingPlace() : CastlePlace();

    protected override void Draw()
    {
        EventLook.Panel(Area, 0.92f);
        if (Gui.Event.IsRepaint)
        {
            if (Result.IsRanking)
                DrawRanking();
            else
                DrawCastle(Result.Rows[0]);
        }
        float dp = Ui.ScreenDp, button = EventLook.ButtonHeight;
        if (EventLook.Button(new(Area.Width / 2 - 60 * dp, Area.Height - button - 8, 120 * dp, button), "OK"))
            Close();
    }
}
