/*
 * Shows what an NPC says, with one button for each answer. Dealings decides whether the window is
 * open, while EventPeople holds the person and receives the chosen answer. UsualPlace measures the
 * text and the buttons, and Draw lays them out with the same Step and TextTop, so a change to one
 * has to be matched in the other. Both need a person to be set.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What an NPC offers beside goods: entries, exchanges, gateways.</summary>
sealed class PersonWindow() : EventWindow("person")
{
    const float MARGIN = 12;

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    /// <summary>
    /// Taken from the time of showing, so the same person shown again later can count as a new
    /// subject.
    /// </summary>
    protected override int Subject => EventPeople.Person!.ShownAt.GetHashCode();

    static GuiStyle TextStyle => EventLook.Text(8, Color.White);
    static float Step => EventLook.ButtonHeight + 4 * Ui.ScreenDp;
    static float TextTop => MathF.Max(30 * Ui.ScreenDp, 12 + 1.3f * EventLook.Size(11));

    protected override WindowPlace UsualPlace(float zoom)
    {
        var person = EventPeople.Person!;
        // The last 20 are the 8 below the buttons and the MARGIN of 12 between text and buttons,
        // which Draw takes off again; the text then gets just its measured height.
        float width = EventLook.Width(290), height = TextTop + TextStyle.HeightOf(person.Text, width - 2 * MARGIN) + person.Answers.Length * Step + 20;
        return EventLook.Place((Screen.Height - height) / 2, width, height);
    }

    protected override void Draw()
    {
        var person = EventPeople.Person!;
        float dp = Ui.ScreenDp, width = Area.Width, top = Area.Height - person.Answers.Length * Step - 8;
        EventLook.Panel(Area, 0.92f);
        Gui.Label(new(0, 6, width, TextTop - 12), person.Title, EventLook.Text(11, person.TitleColor, bold: true));
        if (EventPeople.IsShowingWinners)
            DrawPrizes(24 * dp);
        Gui.Label(new(MARGIN, TextTop, width - 2 * MARGIN, top - TextTop - MARGIN), person.Text, TextStyle);

        // Answers that pay stay disabled for a moment after the window appears and while a payment
        // is under way. The others can be pressed at once.
        bool takesPayments = Clock.Unscaled - person.ShownAt >= EventLook.CAREFUL_SECONDS && !Payment.IsUnderWay;
        // A press on one person's answer means nobody else's.
        using var state = Gui.KeepState();
        Gui.BeginScope(person.Kind);
        for (int i = 0; i < person.Answers.Length; i++)
        {
            var answer = person.Answers[i];
            if (!EventLook.Button(new(10, top + i * Step, width - 20, EventLook.ButtonHeight), answer.Label, enabled: answer.IsEnabled && (takesPayments || !answer.Pays)))
                continue;
            EventPeople.Choose(answer);
            return;
        }
    }

    void DrawPrizes(float side)
    {
        var prize = new StoreItem { Group = 14, Number = 200 };
        ItemIcons.Draw(new(10, 4, side, side), prize);
        ItemIcons.Draw(new(Area.Width - 10 - side, 4, side, side), prize);
    }
}
