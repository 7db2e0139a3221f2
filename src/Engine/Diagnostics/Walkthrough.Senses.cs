namespace Orvane.Engine;

partial class Walkthrough
{
    /// <summary>Any thread may log and send.</summary>
    static readonly Lock gate = new();
    static readonly List<string> logged = [];
    static readonly List<string> sent = [];
    /// <summary>The first exception that the program logged.</summary>
    static LogLine? thrown;

    /// <summary>The texts of the last repaint that can be seen.</summary>
    static (string Text, Rect Area)[] Drawn => [.. GuiRecord.Items.ToArray().Where(item => item.Text is not null && item.IsVisible).Select(item => (item.Text!, item.Visible))];

    internal static void Listen()
    {
        GuiRecord.IsOn = true;
        logged.Clear();
        sent.Clear();
        thrown = null;
        StopListening();
        Log.Written += Hear;
        WebSocketClient.Sent += Hear;
    }

    internal static void StopListening()
    {
        Log.Written -= Hear;
        WebSocketClient.Sent -= Hear;
    }

    static void Hear(LogLine line)
    {
        lock (gate)
        {
            logged.Add(line.Text);
            if (line.Cause is not null)
                thrown ??= line;
        }
    }

    static void Hear(byte[] message)
    {
        lock (gate)
            sent.Add(Convert.ToHexString(message));
    }

    static bool WasLogged(string part)
    {
        lock (gate)
            return logged.Exists(line => line.Contains(part, StringComparison.Ordinal));
    }

    static bool WasSent(string hex)
    {
        string start = hex.Replace(" ", "");
        lock (gate)
            return sent.Exists(message => message.StartsWith(start, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Only their first bytes: some hold a password.</summary>
    static string ListSent()
    {
        lock (gate)
            return "the last messages began with: " + string.Join(", ", sent.TakeLast(20).Select(message => message[..Math.Min(8, message.Length)]));
    }

    public static bool IsShown(string text) => FindTexts(text).Count > 0;

    /// <summary>The middle of a drawn text; the n-th from the top when there are several.</summary>
    internal static GuiPoint PlaceOf(string text, int which = 1)
    {
        var found = FindTexts(text).ElementAtOrDefault(which - 1);
        if (found == default)
            throw new WalkthroughFailure(ListTexts() + ".");
        return new(found.Centre.X, found.Centre.Y);
    }

    /// <summary>Where the field lies whose heading is this text.</summary>
    static GuiPoint PlaceUnder(string text)
    {
        var middle = PlaceOf(text);
        return middle with { Y = middle.Y + 2 * FindTexts(text)[0].Height };
    }

    /// <summary>From the top. A text with a shadow is drawn several times at almost the same place, and counts once.</summary>
    static List<Rect> FindTexts(string text)
    {
        var found = new List<Rect>();
        foreach (var (_, area) in Drawn.Where(drawn => drawn.Text == text).OrderBy(drawn => drawn.Area.Y).ThenBy(drawn => drawn.Area.X))
        {
            if (!found.Exists(area.Overlaps))
                found.Add(area);
        }
        return found;
    }

    internal static string ListTexts() => "drawn are: " + string.Join(", ", Drawn.Select(drawn => $"\"{drawn.Text}\"").Distinct());
}
