using Orvane.Engine;

namespace Orvane;

/// <summary>What was said, by whom and to whom; what the player writes.</summary>
static partial class Chat
{
    const int MOST_LINES = 200;

    static readonly List<ChatLine> history = [], systemLog = [];
    static string historyOf = "";

    /// <summary>Oldest first.</summary>
    public static IReadOnlyList<ChatLine> History => history;

    /// <summary>What the game itself said while it has a place of its own on the screen.</summary>
    public static IReadOnlyList<ChatLine> SystemLog => systemLog;

    /// <summary>Grows with each line: whoever has laid lines out does it again.</summary>
    public static int HistoryChanges { get; private set; }

    /// <summary>Lines of the game itself have a place of their own.</summary>
    public static bool HasSystemPane => UiConfig.ChatSysShow && UiConfig.ChatNewStyle;

    public static string LastWhisperFrom { get; private set; } = "";

    /// <summary>Whispers that came while the chat was closed.</summary>
    public static int UnreadWhispers { get; private set; }

    /// <summary>A line from another player, or from the server when the sender is empty.</summary>
    public static void Receive(string sender, string text, bool whisper)
    {
        var kind = KindOf(sender, text, whisper);
        if (kind == ChatKind.Whisper && AreWhispersBlocked)
            return;
        if (kind is ChatKind.Party or ChatKind.Guild or ChatKind.Gens)
            text = text.TrimStart('~', '@', '$');
        if (kind == ChatKind.System && HasSystemPane)
        {
            AddSystem(OneLine(text));
            return;
        }

        var links = ExtractLinks(ref text);
        Remember(history, new(sender, text, kind, links));
        if (kind != ChatKind.Whisper)
            return;
        if (sender.Length > 0)
            LastWhisperFrom = sender;
        if (!Typing)
            UnreadWhispers++;
    }

    /// <summary>Or a line break would look like the next line, of whomever the speaker likes. Nothing changes its place.</summary>
    static string OneLine(string text) => text.AsSpan().ContainsAnyInRange('\0', '\u001F') || text.AsSpan().ContainsAnyInRange('\u007F', '\u009F') || text.AsSpan().ContainsAnyInRange('\u2028', '\u2029')
        ? string.Create(text.Length, text, static (shown, from) =>
        {
            for (int i = 0; i < from.Length; i++)
                shown[i] = char.IsControl(from[i]) || from[i] is '\u2028' or '\u2029' ? ' ' : from[i];
        })
        : text;

    /// <summary>A line of the game itself.</summary>
    public static void AddSystem(string text)
    {
        if (!string.IsNullOrEmpty(text))
            Remember(HasSystemPane ? systemLog : history, new("", text, ChatKind.System));
    }

    /// <summary>The server marks a post by its sender, and the lines of a group by their first character.</summary>
    public static ChatKind KindOf(string sender, string text, bool whisper)
    {
        if (whisper)
            return ChatKind.Whisper;
        if (sender == "[POST]")
            return ChatKind.Global;
        return text.FirstOrDefault() switch
        {
            '~' => ChatKind.Party,
            '@' => ChatKind.Guild,
            '$' => ChatKind.Gens,
            _ => sender is "" or "[SYSTEM]" ? ChatKind.System : ChatKind.Normal,
        };
    }

    public static void ForgetUnread() => UnreadWhispers = 0;

    /// <summary>What the chat window shows now, the newest line first.</summary>
    internal static void CollectShown(List<ChatLine> shown)
    {
        shown.Clear();
        var source = Filter == ChatFilter.System && HasSystemPane ? systemLog : history;
        for (int i = source.Count - 1; i >= 0 && shown.Count < MOST_LINES; i--)
        {
            if (PassesFilter(source[i]))
                shown.Add(source[i]);
        }
    }

    /// <summary>What the classic chat shows now, the oldest line first.</summary>
    internal static void CollectOnChannel(List<ChatLine> shown)
    {
        shown.Clear();
        foreach (var line in history)
        {
            if (IsOnChannel(line))
                shown.Add(line);
        }
    }

    static void Remember(List<ChatLine> lines, ChatLine line)
    {
        lines.Add(line);
        if (lines.Count > MOST_LINES)
            lines.RemoveAt(0);
        HistoryChanges++;
    }

    /// <summary>Whoever logs in next on this computer neither reads what was whispered to another account nor speaks on its channel.</summary>
    static void ForgetHeroChat()
    {
        CloseInput();
        Draft = "";
        if (historyOf == AutoReconnect.Account)
            return;
        ClearChat();
        ResetChannels();
        historyOf = AutoReconnect.Account;
    }

    static void ClearChat()
    {
        history.Clear();
        systemLog.Clear();
        HistoryChanges++;
        LastWhisperFrom = WhisperTo = "";
        UnreadWhispers = 0;
    }

    static void ResetChat()
    {
        ClearChat();
        historyOf = "";
    }
}
