/*
 * Draws the scrolled content of the quest window: the explained offer or the list of offers, the
 * quests under way and the class quests. Each drawing method takes a y, draws downwards and
 * returns the y below itself, and DrawContent keeps the last one as the content height for
 * scrolling. Texts of offers come from the fields that ReadOffer fills, so it has to run first.
 * Presses are asked of the scroller and passed on to Quests, which sends the requests.
 */
using Orvane.Engine;

namespace Orvane;

// What the view scrolls over, from top to bottom. Each part gives the place below it.
partial class QuestWindow
{
    const float BUTTON_WIDTH = 51.2f, BUTTON_HEIGHT = 23.2f;

    static float TextSize => MathF.Max(6.5f, Ui.Pixels(9));
    static GuiStyle TitleStyle => Classic.Style(MathF.Max(7.5f, Ui.Pixels(10)), gold, bold: true);
    static GuiStyle Body(Color color) => Classic.Style(TextSize, color);
    static GuiStyle RowStyle => Classic.Style(TextSize, new(1, 0.92f, 0.7f), TextAlign.MiddleLeft);

    /// <summary>
    /// An explained offer goes before the list of offers, and the active quests follow below
    /// either. The notice about having no quests appears when all three are missing.
    /// </summary>
    float DrawQuests(float width)
    {
        float y = 0;
        if (Quests.Offer is { } offer)
            y = DrawOffer(offer, width);
        else if (Quests.Offers.Count > 0)
            y = DrawOffers(width);
        else if (Quests.Active.Count == 0)
            return Put("No tienes quests activas.", Body(grey), width, 0) + 6;

        for (int i = 0; i < Quests.Active.Count; i++)
            y = DrawActive(Quests.Active[i], width, y);
        return y;
    }

    float DrawOffer(QuestId offer, float width)
    {
        float y = Put(offerTitle, TitleStyle, width, 0) + 3;
        y = Put(offerWords, Body(Color.White), width, y) + 5;
        foreach (var (number, text) in answers)
        {
            // The text is measured at the width that DrawRow leaves it, 4 less on each side. A
            // text 20 high gives a row of 24, one 8 high gets the minimum of 14.
            var row = new Rect(0, y, width, MathF.Max(14, RowStyle.HeightOf(text, width - 8) + 4));
            if (DrawRow(row, text))
            {
                // Answer may drop the offer, so the rest of its rows are not drawn in this pass.
                Quests.Answer(offer, number, text);
                return y;
            }
            y += row.Height + 2;
        }
        // Without answers to choose from, two plain buttons stand in for the rows, and "Aceptar"
        // sends answer number 1.
        if (answers.Count == 0)
        {
            if (DrawButton(new(0, y, BUTTON_WIDTH, BUTTON_HEIGHT), "Aceptar"))
                Quests.Answer(offer, 1, "");
            if (DrawButton(new(width - BUTTON_WIDTH, y, BUTTON_WIDTH, BUTTON_HEIGHT), "Cerrar"))
                Quests.DropOffer();
            y += BUTTON_HEIGHT + 6;
        }
        return DrawLine(width, y);
    }

    float DrawOffers(float width)
    {
        float y = Put(offerHeading, TitleStyle, width, 0) + 3;
        // offerRows was made from Quests.Offers at the same count of Quests.Changes, so one index
        // serves both. Code that alters Offers must raise Changes too, or this index can run past
        // the list.
        for (int i = 0; i < offerRows.Length; i++, y += 18)
        {
            Gui.BeginScope(Quests.Offers[i].GetHashCode());
            if (DrawRow(new(0, y, width, 16), offerRows[i]))
            {
                Expect();
                Quests.Choose(Quests.Offers[i]);
            }
            Gui.EndScope();
        }
        return DrawLine(width, y);
    }

    float DrawActive(QuestProgress quest, float width, float y)
    {
        y = Put(quest.Title, TitleStyle, width, y) + 2;
        if (quest.Summary.Length > 0)
            y = Put(quest.Summary, Body(grey), width, y) + 2;
        foreach (string line in quest.Lines)
            y = Put(line, Body(Color.White), width, y, indent: 3);
        foreach (string line in quest.RewardLines)
            y = Put(line, Body(green), width, y, indent: 3);

        y += 3;
        // The same two buttons are drawn for each active quest, so the scope is keyed by the quest
        // and not by its place in the list.
        Gui.BeginScope(quest.Id.GetHashCode());
        // MayComplete looks at missing kills alone. While a payment is under way the button is
        // grey and takes no tap, which keeps a second request from being sent.
        if (DrawButton(new(0, y, BUTTON_WIDTH, BUTTON_HEIGHT), "Completar", quest.MayComplete && !Payment.IsUnderWay))
            Quests.Complete(quest.Id);
        // The action holds the quest itself and no list index, so a later answer still means this
        // quest if Active has changed in between.
        if (DrawButton(new(width - BUTTON_WIDTH, y, BUTTON_WIDTH, BUTTON_HEIGHT), "Abandonar"))
            Ask(new($"¿Abandonar la quest \"{quest.Title}\"?\nPierdes lo que llevas hecho.", () => Quests.Abandon(quest.Id), top: 0.22f) { Answers = Answers.YesOrNo });
        Gui.EndScope();
        return DrawLine(width, y + BUTTON_HEIGHT + 3);
    }

    static float DrawClassQuests(float width, float y)
    {
        // ClassQuests has eight names, but the last is marked as not in use.
        const int SHOWN = 7;
        Classic.Label(new(0, y, width, 16), "Quests de clase", TitleStyle with { Align = TextAlign.MiddleCentre });
        y += 20;
        for (int i = 0; i < SHOWN; i++, y += 22)
        {
            // The packet readers cut each state to two bits, so it is a valid index into the four
            // ClassStates. States 0 and 3 share the grey.
            int state = Quests.ClassProgress[i];
            var color = state == 2 ? green : state == 1 ? new(1, 0.9f, 0.3f) : new(0.65f, 0.65f, 0.65f);
            Classic.Label(new(4, y, width - 4, 10), Quests.ClassQuests[i], Body(Color.White));
            Classic.Label(new(4, y + 9, width - 4, 9), Quests.ClassStates[state], Body(color) with { Size = 0.9f * TextSize });
        }
        return y;
    }

    /// <summary>A text over the whole width, as high as it needs.</summary>
    static float Put(string text, in GuiStyle style, float width, float y, float indent = 0)
    {
        // Measured at the width left beside the indent, the same as the label gets, so wrapped
        // lines are counted correctly.
        float height = style.HeightOf(text, width - indent);
        Classic.Label(new(indent, y, width - indent, height), text, style);
        return y + height;
    }

    /// <summary>
    /// Both looks take up 12, so the layout below does not depend on the style.
    /// </summary>
    static float DrawLine(float width, float y)
    {
        if (Classic.IsOn)
            Classic.Line(new(-4, y, width + 8, 12), quest: true);
        else
            Flat.Fill(new(0, y + 5, width, 1), Flat.GoldA);
        return y + 12;
    }

    /// <summary>
    /// Tells whether the row was tapped, by way of the scroller, so a drag that begins on a row can
    /// still scroll.
    /// </summary>
    bool DrawRow(Rect row, string text)
    {
        Gui.Fill(row, Color.Black.WithAlpha(0.45f));
        Classic.Label(row with { X = row.X + 4, Width = row.Width - 8 }, text, RowStyle);
        return list.IsTapped(row);
    }

    /// <summary>A press that moves on scrolls the list, so these are no ordinary buttons.</summary>
    bool DrawButton(Rect area, string text, bool enabled = true)
    {
        var color = enabled ? Flat.White : Flat.Gray;
        if (Classic.IsOn)
        {
            Classic.State(area, "newui_btn_empty_small.tga", 0, 3);
            Classic.Label(area, text, Classic.Style(TextSize, color, TextAlign.MiddleCentre));
        }
        else
        {
            Flat.Box(area, Flat.Card, enabled ? Flat.Gold : Flat.Gray, 1);
            Flat.Text(area, text, TextSize, color, TextAlign.MiddleCentre);
        }
        // A disabled button does not ask the scroller at all.
        return enabled && list.IsTapped(area);
    }
}
