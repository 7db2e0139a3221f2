/*
 * Frames the quest window and holds what it remembers between passes: the tab, the scroll place,
 * the content height and the texts of the offer. Opening it asks the server for the lists, and
 * closing it drops the offers. Each Draw first lets ReadOffer bring the texts up to date with
 * Quests, then draws the classic look with tabs or the plain one with everything in one list. Both
 * end in DrawContent, which runs the scroller around the content.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What an NPC offers, the quests under way, and those of the hero's class.</summary>
sealed partial class QuestWindow() : GameWindow("quest")
{
    const int QUESTS = 0, CLASS_QUESTS = 1;

    static readonly Color gold = new(1, 0.8f, 0.1f), green = new(0.6f, 1, 0.6f), grey = new(0.8f, 0.8f, 0.8f);

    readonly Scroller list = new();
    float contentHeight;
    int tab;

    // What the offer's rows say, made when another offer comes.
    QuestId? shownOffer;
    string offerTitle = "", offerWords = "";
    List<(int Number, string Text)> answers = [];
    string offerHeading = "";
    string[] offerRows = [];
    /// <summary>
    /// Quests.Changes counts up from 0, so -1 makes the first ReadOffer build the rows.
    /// </summary>
    int rowsMadeAt = -1;

    /// <summary>The window fits above the bar and takes a third of the screen's width at most.</summary>
    internal static float FittingScale =>
        MathF.Max(0.5f, MathF.Min((Ui.SafeArea.Height - ClassicBar.BarHeight - 10) / 429, 0.32f * Screen.Width / 190));

    protected override bool CanMove => Classic.IsOn;
    protected override bool CanZoom => Classic.IsOn;
    /// <summary>
    /// Empty in the classic look, where DrawClassic draws close buttons of its own.
    /// </summary>
    protected override Rect CloseCross => Classic.IsOn ? default : new(Area.Width - 26, 6, 18, 18);
    protected override Rect ZoomButtons => Classic.IsOn ? new(8, 6, 36, 16) : default;

    protected override bool IsSurprising => true;
    /// <summary>
    /// Without an offer this is 0, because an empty Nullable hashes to 0; otherwise it is the hash
    /// of the offer's number and group.
    /// </summary>
    protected override int Subject => Quests.Offer.GetHashCode();

    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        if (!Classic.IsOn)
        {
            float k = Ui.Scale;
            // Sizes are in units of k pixels. A screen 600 high at k = 2 gives 300 - 80 = 220
            // units, and a higher one stops at 260.
            return new(safe.X + 8 * k, 70 * k, 250, MathF.Min(Screen.Height / k - 80, 260), k);
        }
        // If the character window takes up width, this one starts to the right of it: a width of
        // 200 shifts it by 204.
        float beside = HudWindows.Now.Character.ScreenArea.Width;
        return new(safe.X + 4 + (beside > 0 ? beside + 4 : 0), safe.Y + 4, 190, 429, FittingScale * zoom);
    }

    protected override void OnOpen() => Quests.RequestLists();

    public override void Close()
    {
        base.Close();
        // Offers left behind would be drawn again at the next opening. Dropping them also raises
        // Quests.Changes, so the cached rows are rebuilt.
        Quests.DropOffers();
    }

    protected override void Draw()
    {
        ReadOffer();
        if (Classic.IsOn)
            DrawClassic();
        else
            DrawPlain();
    }

    void DrawClassic()
    {
        Classic.Stone(Area, withTitlePlate: false);
        Classic.Title(new(0, 5, 190, 16), "Quest", MathF.Max(9, Ui.Pixels(11)));
        // As long as there is an offer the tab is set back in each pass, so a tap on "Clase" does
        // not last.
        if (Quests.Offer is not null || Quests.Offers.Count > 0)
            tab = QUESTS;
        DrawTabs();
        // The single | draws both buttons in each pass; with || a press on the first would skip
        // the second.
        if (Classic.Close(new(13, 392, 36, 29)) | Classic.Close(new(146, 4, 36, 29)))
        {
            Close();
            return;
        }

        var view = new Rect(17, 54, 152, 330);
        // A property can't be passed by ref, so the bar works on a copy. Its range is what exceeds
        // the view: content 500 high in a view of 330 leaves 170.
        float place = list.Place;
        Classic.ScrollBar(new(171, 54, 10, 330), ref place, MathF.Max(0, contentHeight - view.Height));
        list.Place = place;
        DrawContent(view, tab);
        if (Quests.LastResult.Length > 0)
            Classic.Label(new(17, 368, 152, 16), Quests.LastResult, Classic.Style(MathF.Max(6.5f, Ui.Pixels(9)), new(1, 0.9f, 0.6f), TextAlign.MiddleCentre));
    }

    void DrawTabs()
    {
        Classic.Picture(new(10, 27, 166, 22), "Quest_tab01.tga");
        Tab(QUESTS, "Quest", 10, 48);
        Tab(CLASS_QUESTS, "Clase", 57, 48);
        // A plain label and no Tab, so it can't be chosen.
        Classic.Label(new(104, 25, 72, 26), "Castillo/Templo", TabStyle(new(0.45f, 0.45f, 0.45f)));
    }

    void Tab(int which, string name, float x, float width)
    {
        bool isChosen = tab == which;
        if (isChosen)
            Classic.Picture(new(x, 27, width, 22), "Quest_tab02.tga");
        var color = isChosen ? Color.White : new(0.7f, 0.7f, 0.7f);
        // The tabs share one scroller, so a change of tab starts again at the top.
        if (Classic.TextRow(new(x, 25, width, 26), name, TabStyle(color), Color.Clear) && !isChosen)
            (tab, list.Place) = (which, 0);
    }

    static GuiStyle TabStyle(Color color) => Classic.Style(MathF.Max(7, Ui.Pixels(9)), color, TextAlign.MiddleCentre);

    void DrawPlain()
    {
        Flat.Window(Area, "Quests");
        DrawContent(new(10, 36, Area.Width - 20, Area.Height - 56), QUESTS, withClassQuests: true);
        Flat.Text(new(8, Area.Height - 16, Area.Width - 16, 12), Quests.LastResult, 7, Flat.GoldL, TextAlign.MiddleLeft);
    }

    void DrawContent(Rect view, int what, bool withClassQuests = false)
    {
        // The height is known only after drawing, so the scroller gets that of the previous pass,
        // and a change in content shows in its range one pass later.
        list.Begin(view, contentHeight);
        list.Drag();
        float y = what == QUESTS ? DrawQuests(view.Width) : 0;
        if (what == CLASS_QUESTS || withClassQuests)
            y = DrawClassQuests(view.Width, y);
        list.End();
        contentHeight = y;
    }

    void ReadOffer()
    {
        // The rows depend on Quests.Changes, the explained offer on its own id. Progress of a
        // quest thus rebuilds the rows without touching the texts or the scroll place of an offer.
        if (rowsMadeAt != Quests.Changes)
        {
            rowsMadeAt = Quests.Changes;
            offerHeading = Quests.MonsterName(Quests.Giver) + " ofrece:";
            offerRows = [.. Quests.Offers.Select(offer => "  " + Quests.Title(offer))];
        }
        if (shownOffer == Quests.Offer)
            return;
        // Null is remembered as well, so the same offer is read afresh when it returns after being
        // dropped.
        shownOffer = Quests.Offer;
        if (shownOffer is not { } quest)
            return;
        offerTitle = Quests.Title(quest);
        offerWords = Quests.NpcWords(quest);
        answers = QuestTexts.Answers(quest.Group, quest.Number);
        list.Place = 0;
    }
}
