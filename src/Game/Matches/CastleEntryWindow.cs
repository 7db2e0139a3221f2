/*
 * Asks the player whether to enter Chaos Castle, or tells him how long he must wait. The window is
 * open while EventEntry.CastleQuestion is set, and AnswerCastle clears that, so each answer also
 * closes it. DrawPlain and DrawClassic return true to enter, false to decline and null while
 * nothing is pressed.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The entry to Chaos Castle, which takes the armour.</summary>
sealed class CastleEntryWindow() : EventWindow("castle")
{
    const float MARGIN = 15;

    public override bool IsOpen => EventEntry.CastleQuestion is not null;

    /// <summary>
    /// Closing is a no, which also forgets the armour that was kept for the entry.
    /// </summary>
    public override void Close() => EventEntry.AnswerCastle(false);

    static GuiStyle TextStyle => EventLook.Text(8, Color.White);

    protected override WindowPlace UsualPlace(float zoom)
    {
        if (!Classic.IsOn)
            return EventLook.Place(0.3f * Screen.Height, EventLook.Width(260), EventLook.ButtonHeight + 70 * Ui.ScreenDp + 16);
        // The picture is measured in its own units and enlarged afterwards, so the height grows
        // with the wrapped text.
        float width = EventLook.Width(Classic.MsgW), scale = width / Classic.MsgW;
        return EventLook.Place(0.3f * Screen.Height, width, Classic.MsgBoxHeight(Middles(scale)) * scale);
    }

    protected override void Draw()
    {
        var question = EventEntry.CastleQuestion!;
        // Holds back only the button that enters; declining works at once.
        bool isCareful = Clock.Unscaled - question.AskedAt >= EventLook.CAREFUL_SECONDS;
        bool? answer = Classic.IsOn ? DrawClassic(question, isCareful) : DrawPlain(question, isCareful);
        if (answer is { } enters)
            EventEntry.AnswerCastle(enters);
    }

    bool? DrawPlain(EventEntry.CastleEntry question, bool isCareful)
    {
        // Margins of 10 at both sides and between the buttons: a width of 260 gives two of 115, at
        // 10 and at 135.
        float dp = Ui.ScreenDp, button = EventLook.ButtonHeight, y = Area.Height - button - 8, half = (Area.Width - 30) / 2;
        EventLook.Panel(Area, 0.9f);
        Gui.Label(new(8, 6, Area.Width - 16, Area.Height - button - 22), question.Text, TextStyle);
        // While the castle is shut there is nothing to accept, so the one button answers false.
        if (!question.IsOpen)
            return EventLook.Button(new(Area.Width / 2 - 60 * dp, y, 120 * dp, button), "OK") ? false : null;
        if (EventLook.Button(new(10, y, half, button), "Entrar", enabled: isCareful))
            return true;
        var no = new Rect(20 + half, y, half, button);
        Marks.Set("no", no);
        return EventLook.Button(no, "Cancelar") ? false : null;
    }

    bool? DrawClassic(EventEntry.CastleEntry question, bool isCareful)
    {
        float scale = Area.Width / Classic.MsgW;
        Classic.MsgBox(Area, Middles(scale));
        Classic.Label(new(MARGIN * scale, 33 * scale, Area.Width - 2 * MARGIN * scale, HeightOf(scale)), question.Text, TextStyle);
        if (!question.IsOpen)
            return Answer("ok", Classic.Sprite.Ok, -27, scale) ? false : null;
        if (Answer("yes", Classic.Sprite.Ok, -64, scale, isCareful))
            return true;
        return Answer("no", Classic.Sprite.Cancel, 10, scale) ? false : null;
    }

    bool Answer(string mark, Classic.Sprite sprite, float fromMiddle, float scale, bool enabled = true)
    {
        // fromMiddle is the left edge of a button 54 wide. At -27 it is centred; -64 and 10 make a
        // pair from -64 to -10 and from 10 to 64.
        var area = new Rect(Area.Width / 2 + fromMiddle * scale, Area.Height - 50 * scale, 54 * scale, 30 * scale);
        Marks.Set(mark, area);
        return Classic.Button(area, sprite, enabled: enabled, expand: true);
    }

    /// <summary>
    /// Must wrap at the same width as the label in DrawClassic, or the box won't fit its text.
    /// Needs a question to be set.
    /// </summary>
    static float HeightOf(float scale) => TextStyle.HeightOf(EventEntry.CastleQuestion!.Text, (Classic.MsgW - 2 * MARGIN) * scale);

    static int Middles(float scale) => Classic.MsgBoxMiddles(HeightOf(scale) / scale);
}
