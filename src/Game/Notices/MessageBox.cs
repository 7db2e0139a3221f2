/*
 * Shows the first message in Messages with an OK button. Whether the window is open, what it says
 * and how tall it is follow from Messages.First, so it keeps no text itself; pressing OK leads
 * through Close to Messages.Confirm. The measuring in UsualPlace and the drawing must use the same
 * widths and margins.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Messages that the player has to confirm, one after the other.</summary>
sealed class MessageBox() : EventWindow("message")
{
    const float MARGIN = 20;

    public override bool IsOpen => Messages.First is not null;

    public override void Close() => Messages.Confirm();

    protected override int Subject => Messages.Confirmed;

    static GuiStyle TextStyle => EventLook.Text(9, Color.White, TextAlign.MiddleCentre);

    static float PlainWidth => EventLook.Width(280);

    protected override WindowPlace UsualPlace(float zoom)
    {
        // The 24 are DrawPlain's two side margins of 12; its label takes 30 off the height besides
        // the button, so 34 leaves the text 4 to spare.
        if (!Classic.IsOn)
            return EventLook.Place(0.32f * Screen.Height, PlainWidth, EventLook.ButtonHeight + HeightOf(PlainWidth - 24) + 34);
        float width = EventLook.Width(Classic.MsgW), scale = width / Classic.MsgW;
        return EventLook.Place(0.3f * Screen.Height, width, Classic.MsgBoxHeight(Middles(scale)) * scale);
    }

    protected override void Draw()
    {
        // Closing waits until drawing is over, so the message does not change halfway through.
        if (Classic.IsOn ? DrawClassic() : DrawPlain())
            Close();
    }

    bool DrawPlain()
    {
        float button = EventLook.ButtonHeight, width = 120 * Ui.ScreenDp;
        EventLook.Panel(Area, 0.9f);
        Gui.Label(new(12, 10, Area.Width - 24, Area.Height - button - 30), Messages.First, TextStyle);
        var area = new Rect((Area.Width - width) / 2, Area.Height - button - 10, width, button);
        MarkOk(area);
        return EventLook.Button(area, "OK", 10);
    }

    bool DrawClassic()
    {
        float scale = Area.Width / Classic.MsgW, text = Area.Width - 2 * MARGIN * scale;
        Classic.MsgBox(Area, Middles(scale));
        Classic.Label(new(MARGIN * scale, 33 * scale, text, HeightOf(text)), Messages.First, TextStyle);
        var button = new Rect(Area.Width / 2 - 27 * scale, Area.Height - 50 * scale, 54 * scale, 30 * scale);
        MarkOk(button);
        return Classic.Button(button, Classic.Sprite.Ok, expand: true);
    }

    void MarkOk(Rect button)
    {
        if (IsSettled)
            Marks.Set("ok", button);
    }

    static float HeightOf(float width) => TextStyle.HeightOf(Messages.First, width);

    /// <summary>
    /// Measures at the text width DrawClassic uses, then divides by the scale, since the box is
    /// counted in unscaled units.
    /// </summary>
    static int Middles(float scale) => Classic.MsgBoxMiddles(HeightOf(Classic.MsgW * scale - 2 * MARGIN * scale) / scale);
}
