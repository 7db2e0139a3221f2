/*
 * Shows what an NPC says, with numbered answers below and a footer, in a window whose height
 * follows its text. UsualPlace picks the scale and calls LayOut, which makes the rows and shrinks
 * the text until it fits or reaches its limit; Draw then relies on the size, heights and rows kept
 * in the fields. The words and answers come from NpcDialogue, and a tapped answer goes back to it
 * through Pick. Dealings decides whether the window is open.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>A conversation with an NPC. It is as high as its words and shrinks them on small screens.</summary>
sealed class TalkWindow() : FixedWindow("talk")
{
    const float WIDTH = 190, TEXT_WIDTH = 156, ROW_WIDTH = 160, SMALLEST_TEXT = 9;
    const int MOST_SHRINKS = 3;

    float size, textHeight, height;
    string[] rows = [];
    string laidOut = "";

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    protected override bool IsSurprising => true;
    /// <summary>
    /// Hashes the string object and not its letters, in line with the reference comparison in
    /// LayOut.
    /// </summary>
    protected override int Subject => RuntimeHelpers.GetHashCode(NpcDialogue.Words);

    /// <summary>
    /// The badge reaches from 27 to 45, so the words start lower when there is one.
    /// </summary>
    static float Top => NpcDialogue.ShownContribution is null ? 34 : 54;

    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        // The tighter of height and width decides, but never below 0.6. Room of 450 allows 1.5 and
        // a screen 1000 wide 360 / 190 = 1.89, so the scale is 1.5.
        float room = safe.Height - ClassicBar.BarHeight - 16, scale = MathF.Max(0.6f, MathF.Min(room / 300, Screen.Width * 0.36f / WIDTH));
        // Has to come before the next line, which reads the height it measures. The room is
        // divided by the scale because the layout counts in window units.
        LayOut(room / scale, scale);
        return new(safe.X + (safe.Width - WIDTH * scale) / 2, safe.Y + 8, WIDTH, MathF.Max(200, height), scale);
    }

    protected override void Draw()
    {
        Classic.Stone(Area, withTitlePlate: false);
        Classic.Title(new(0, 8, WIDTH, 16), NpcDialogue.NpcName, MathF.Max(Ui.Pixels(11), 8.5f));
        if (NpcDialogue.ShownContribution is { } contribution)
        {
            var badge = new Rect(11, 27, 168, 18);
            Classic.Picture(badge, "Gens_point.tga");
            Classic.Label(badge, $"Contribución: {contribution:N0}", Classic.Style(MathF.Max(Ui.Pixels(9), 7.5f), new(1, 0.9f, 0.82f), TextAlign.MiddleCentre));
        }
        Classic.Label(new(17, Top, TEXT_WIDTH, textHeight), NpcDialogue.Words, Classic.Style(size, Color.White));
        Classic.Line(new(1, Top + textHeight + 4, 188, 21), quest: false);
        DrawAnswers(Top + textHeight + 26);
        Classic.Label(new(50, Area.Height - 34, 126, 20), NpcDialogue.Footer, Classic.Style(MathF.Max(Ui.Pixels(9), 7), new(0.8f, 0.8f, 0.7f), TextAlign.MiddleCentre));
        if (Classic.Close(new(13, Area.Height - 37, 36, 29)))
            Close();
    }

    void DrawAnswers(float y)
    {
        var answers = NpcDialogue.Current.Answers;
        var style = Classic.Style(size, new(1, 0.93f, 0.7f), TextAlign.MiddleLeft);
        // The rows stem from the last layout and the answers from the current state, so the index
        // is held within both.
        for (int i = 0; i < rows.Length && i < answers.Length; i++)
        {
            float rowHeight = RowHeight(rows[i], style);
            if (Classic.TextRow(new(15, y, ROW_WIDTH, rowHeight), rows[i], style, Color.Black.WithAlpha(0.25f), !NpcDialogue.IsWaiting))
            {
                Expect();
                NpcDialogue.Pick(answers[i]);
                // Pick may bring another state, so the remaining rows are not drawn from the old
                // one.
                return;
            }
            y += rowHeight + 2;
        }
    }

    /// <summary>Measured anew only when other words are said, or at another scale.</summary>
    void LayOut(float room, float scale)
    {
        var state = NpcDialogue.Current;
        string key = NpcDialogue.Words;
        float wanted = MathF.Max(7.5f, 12 * Ui.ScreenDp / scale);
        // A shrunk size lies below the wanted one and still counts as valid; a size above it
        // forces a new layout, as do other words, another room or a badge that comes or goes.
        if (ReferenceEquals(key, laidOut) && rows.Length == state.Answers.Length && height > 0 && size <= wanted && lastRoom == room && lastTop == Top)
            return;
        (laidOut, lastRoom, lastTop) = (key, room, Top);
        rows = [.. state.Answers.Select((answer, index) => $"{index + 1}. {answer.Text}")];

        size = wanted;
        Measure();
        // Each round takes 12 % off: at scale 1, 12 becomes 10.56, 9.29 and 8.18. The limit is
        // tested before shrinking, so the last round may end a little below it.
        for (int shrink = 0; shrink < MOST_SHRINKS && height > room && size * scale > SMALLEST_TEXT; shrink++)
        {
            size *= 0.88f;
            Measure();
        }
    }

    /// <summary>A badge that comes later takes room, too.</summary>
    float lastRoom, lastTop;

    void Measure()
    {
        var style = Classic.Style(size, Color.White);
        textHeight = style.HeightOf(NpcDialogue.Words, TEXT_WIDTH);
        // Has to mirror Draw: 26 for the line under the words, 2 between rows and 44 for the
        // footer. A change there must be made here too.
        height = Top + textHeight + 26 + rows.Sum(row => RowHeight(row, style) + 2) + 44;
    }

    /// <summary>
    /// Shared by Measure and DrawAnswers, so the measured height matches the drawn rows.
    /// </summary>
    static float RowHeight(string row, in GuiStyle style) => MathF.Max(18, style.HeightOf(row, ROW_WIDTH) + 6);
}
