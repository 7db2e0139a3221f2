using Orvane.Engine;

namespace Orvane;

/// <summary>The short text above the bar that answers what the player has just done.</summary>
static class Status
{
    const int MOST_WAITING = 8;
    const double SHOWN_ALONE = 3, SHOWN_IN_TURN = 1.6, ONE_MOMENT = 0.3;

    static readonly List<string> waitingLines = [];
    static string shownStatus = "";
    static double statusSince = -SHOWN_ALONE, statusToldAt = -ONE_MOMENT;

    /// <summary>What was said last, whether it can be read already or not.</summary>
    public static string Last { get; private set; } = "";

    /// <summary>
    /// A short text above the bar for 3 seconds, in place of any earlier one. Lines of one moment follow each other instead, and of
    /// those that differ only in their numbers the last one counts. A line that says in other words what an earlier one said takes its place.
    /// </summary>
    public static void Show(string text, string? insteadOf = null)
    {
        bool isSameMoment = Clock.Game - statusToldAt < ONE_MOMENT;
        (Last, statusToldAt) = (text, Clock.Game);
        waitingLines.RemoveAll(line => line == insteadOf);
        if (!isSameMoment || shownStatus == insteadOf || DiffersInNumbers(shownStatus, text))
        {
            if (!isSameMoment)
                waitingLines.Clear();
            (shownStatus, statusSince) = (text, Clock.Game);
            return;
        }
        waitingLines.RemoveAll(line => DiffersInNumbers(line, text));
        if (waitingLines.Count < MOST_WAITING)
            waitingLines.Add(text);
    }

    static bool DiffersInNumbers(string one, string other)
    {
        int i = 0, j = 0;
        while (true)
        {
            while (i < one.Length && IsOfNumber(one[i]))
                i++;
            while (j < other.Length && IsOfNumber(other[j]))
                j++;
            if (i == one.Length || j == other.Length)
                return i == one.Length && j == other.Length;
            if (one[i++] != other[j++])
                return false;
        }

        static bool IsOfNumber(char c) => c is >= '0' and <= '9' or '.' or ',';
    }

    static void TurnStatus()
    {
        if (waitingLines.Count == 0 || Clock.Game - statusSince < SHOWN_IN_TURN)
            return;
        (shownStatus, statusSince) = (waitingLines[0], Clock.Game);
        waitingLines.RemoveAt(0);
    }

    static void ResetStatus()
    {
        waitingLines.Clear();
        (Last, shownStatus, statusSince, statusToldAt) = ("", "", -SHOWN_ALONE, -ONE_MOMENT);
    }

    public static void Draw()
    {
        float k = Ui.Scale;
        TurnStatus();
        if (Clock.Game - statusSince >= SHOWN_ALONE)
            return;
        var style = Gui.Skin.Label with { Align = TextAlign.MiddleCentre, Size = 10 * k };
        float width = style.WidthOf(shownStatus);
        var area = new Rect((Screen.Width - width) / 2, Screen.Height - ClassicBar.BarHeight - SkillBar.ListHeight - 30 * k, width, 24 * k);
        // Never over what the player writes, nor over the button that opens it.
        if (Chat.BoxRect is { Width: > 0 } chat && chat.Overlaps(area))
            area.Y = MathF.Max(0, chat.Y - area.Height);
        else if (Chat.ChatButtonRect is { Width: > 0 } button && button.Overlaps(area))
            area.Y = button.Y - area.Height;
        Classic.Label(area, shownStatus, style);
    }
}
