using System.Globalization;
using System.Text;

namespace Orvane;

// Items that players show each other. The speaker writes "{i:12}" for a slot of his bag; the server makes of it the item's bytes between
// two marks, and its name in brackets.
partial class Chat
{
    const int MOST_LINKS = 3, LONGEST_PAYLOAD = 64, LONGEST_NAME = 80;
    const char PAYLOAD_START = '\u0001', PAYLOAD_END = '\u0002';
    const string TOKEN = "{i:";

    /// <summary>Adds an item of the bag to the line that the player writes.</summary>
    public static void AppendItemLink(int slot)
    {
        if (slot is < 0 or > 999)
            return;
        if (Draft.AsSpan().Count(TOKEN) >= MOST_LINKS)
        {
            Status.Show("Máximo 3 ítems por mensaje.");
            return;
        }
        string gap = Draft.Length > 0 && Draft[^1] != ' ' ? " " : "", line = $"{Draft}{gap}{TOKEN}{slot.ToString(CultureInfo.InvariantCulture)}}}";
        if (Fitting(line) != line)
        {
            Status.Show("El mensaje es muy largo para agregar el ítem.");
            return;
        }
        Draft = line;
        ChatKeyboard.Replace(line);
        OpenInput();
        Status.Show("Ítem agregado al chat: escribe tu mensaje y envía.");
    }

    /// <summary>A line that came in, as players read it.</summary>
    public static string WithoutMarks(string text)
    {
        ExtractLinks(ref text);
        return text;
    }

    /// <summary>Takes the marks and what lies between them out of a line that came in.</summary>
    static ChatLink[]? ExtractLinks(ref string text)
    {
        if (!text.AsSpan().ContainsAny(PAYLOAD_START, PAYLOAD_END))
        {
            text = OneLine(text);
            return null;
        }
        var links = new List<ChatLink>();
        var shown = new StringBuilder(text.Length);
        int at = 0;
        while (at < text.Length)
        {
            char c = text[at++];
            if (c == PAYLOAD_START)
                ReadLink(text, ref at, shown, links);
            else if (c != PAYLOAD_END)
                shown.Append(c);
        }
        text = OneLine(shown.ToString());
        return links.Count > 0 ? [.. links] : null;
    }

    /// <summary>Behind the first mark. What is no link loses its marks only: its name stays as plain text.</summary>
    static void ReadLink(string text, ref int at, StringBuilder shown, List<ChatLink> links)
    {
        int end = text.IndexOf(PAYLOAD_END, at);
        if (end < 0 || end - at > LONGEST_PAYLOAD)
            return;
        string payload = text[at..end];
        at = end + 1;
        int close = at < text.Length && text[at] == '[' ? text.IndexOf(']', at, Math.Min(LONGEST_NAME, text.Length - at)) : -1;
        if (close < 0 || links.Count >= MOST_LINKS || !ItemOptions.TryParseHex(payload, out byte[] raw) || !ItemOptions.TryParseLinkPayload(raw, out var item))
            return;
        int start = shown.Length;
        shown.Append(text, at, close + 1 - at);
        links.Add(new(start, shown.Length, item));
        at = close + 1;
    }

    /// <summary>The same for a whisper that the player sent, by the hero's bag.</summary>
    static ChatLink[]? BuildLocalLinks(ref string text)
    {
        var links = new List<ChatLink>();
        var shown = new StringBuilder(text.Length);
        int at = 0, tokens = 0;
        while (text.IndexOf(TOKEN, at, StringComparison.Ordinal) is >= 0 and int start)
        {
            shown.Append(text, at, start - at);
            int close = text.IndexOf('}', start), digits = start + TOKEN.Length;
            bool isToken = close - digits is >= 1 and <= 3 && int.TryParse(text.AsSpan(digits, close - digits), NumberStyles.None, CultureInfo.InvariantCulture, out _);
            at = isToken ? close + 1 : digits;
            if (!isToken)
                shown.Append(TOKEN);
            else if (tokens++ < MOST_LINKS)
                AppendOwnItem(int.Parse(text.AsSpan(digits, close - digits), CultureInfo.InvariantCulture), text[start..at], shown, links);
        }
        text = shown.Append(text, at, text.Length - at).ToString();
        return links.Count > 0 ? [.. links] : null;
    }

    /// <summary>An empty slot stays as it was written, and so do the raven and the horse.</summary>
    static void AppendOwnItem(int slot, string typed, StringBuilder shown, List<ChatLink> links)
    {
        if (!Hero.Inventory.TryGetValue(slot, out var item) || item is { Group: 13, Number: 4 or 5 })
        {
            shown.Append(typed);
            return;
        }
        int start = shown.Length;
        shown.Append(ItemOptions.LinkVisible(item));
        links.Add(new(start, shown.Length, item));
    }
}
