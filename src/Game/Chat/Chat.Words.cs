using System.Text;

namespace Orvane;

// Phones write blanks, marks and slashes that the server does not know.
partial class Chat
{
    /// <summary>With a slash before them they are orders to the server, also where the player whispers.</summary>
    static readonly HashSet<string> serverOrders = new(StringComparer.OrdinalIgnoreCase)
    {
        "post", "move", "warp", "ginfo", "bosses", "baulguild", "createmonster", "setmasterlevel", "setlevel", "addstr", "addagi", "addvit",
        "addene", "addcmd", "reset", "masterreset", "clearpk", "offlevel", "pkclear", "item", "help", "online", "guildmove", "chat", "track",
        "trace", "disconnect", "ban", "unban", "hide", "unhide", "skin", "setmoney", "teleport", "showhit", "showmyhit", "daily", "quest",
        "gens", "war", "battlesoccer", "pk", "pkmode", "zen", "vip", "event",
    };

    /// <summary>Without what cannot be seen, and with plain blanks. An order also gets plain letters, and single blanks between its words.</summary>
    public static string NormalizeChat(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        bool isOrder = IsSlashText(text);
        var plain = new StringBuilder(text.Length);
        foreach (char c in text)
        {
            if (IsInvisible(c))
                continue;
            char next = IsForeignBlank(c) || c == '\t' ? ' ' : isOrder && c is >= '\uFF01' and <= '\uFF5E' ? (char)(c - 0xFEE0) : c;
            if (!isOrder || next != ' ' || plain.Length == 0 || plain[^1] != ' ')
                plain.Append(next);
        }
        return plain.ToString();
    }

    /// <summary>The first character that can be seen is a slash, perhaps a wide one.</summary>
    public static bool IsSlashText(string text)
    {
        foreach (char c in text)
        {
            if (c != ' ' && !IsForeignBlank(c) && !IsInvisible(c))
                return c is '/' or '\uFF0F';
        }
        return false;
    }

    static bool IsServerOrder(string text)
    {
        int blank = text.IndexOf(' ');
        return serverOrders.Contains(blank >= 2 ? text[1..blank] : text[1..]);
    }

    static bool IsForeignBlank(char c) => c is '\u00A0' or '\u1680' or (>= '\u2000' and <= '\u200A') or '\u202F' or '\u205F' or '\u3000';

    static bool IsInvisible(char c) => c is '\u00AD' or '\u180E' or (>= '\u200B' and <= '\u200F') or (>= '\u202A' and <= '\u202E')
        or (>= '\u2060' and <= '\u206F') or '\uFEFF';
}
