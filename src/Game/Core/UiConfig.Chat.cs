/*
 * Keeps the chat settings as static values, filled in one pass by ReadChat from its section of the
 * configuration. ReadChat then hands the "colors" part to ReadChatColors, which rebuilds the
 * dictionary that ChatColor looks in. Until ReadChat has run, the numbers are 0 and the switches
 * false, not the defaults written there.
 */
using Orvane.Engine;

namespace Orvane;

partial class UiConfig
{
    public static float ChatScale { get; private set; }
    public static float ChatMaxWidthPct { get; private set; }
    public static float ChatLineMinDp { get; private set; }
    public static bool ChatNewStyle { get; private set; }
    public static bool ChatNativeInput { get; private set; }
    public static bool ChatInputBox { get; private set; }
    public static bool ChatAutocorrect { get; private set; }
    public static bool ChatSlashNoAutocorrect { get; private set; }
    public static bool ChatSysShow { get; private set; }
    public static float ChatSysLines { get; private set; }
    public static float ChatSysFadeSeconds { get; private set; }
    public static float ChatFadeSeconds { get; private set; }
    public static float ChatBgAlpha { get; private set; }
    public static float ChatFontSize { get; private set; }
    public static float ChatWinWidth { get; private set; }
    public static float ChatWinHeight { get; private set; }
    public static float ChatMinBgAlpha { get; private set; }
    public static float ChatFadeTop { get; private set; }
    public static float ChatMinX { get; private set; }
    public static float ChatMinBottom { get; private set; }
    public static float ChatMinWidth { get; private set; }
    public static float ChatMinTop { get; private set; }
    public static float ChatMinLines { get; private set; }
    public static float ChatMinFont { get; private set; }
    public static float ChatBtnOffset { get; private set; }
    public static float ChatBtnY { get; private set; }

    /// <summary>
    /// Keys are stored in lower case, but ChatColor looks a kind up just as it is given, so callers
    /// pass "party" and not "Party".
    /// </summary>
    static readonly Dictionary<string, Color> chatColors = [];

    /// <summary>The configured colour of a kind of message ("party", "guild" ...), or the fallback.</summary>
    public static Color ChatColor(string kind, Color fallback) => chatColors.GetValueOrDefault(kind, fallback);

    static void ReadChat(Section chat)
    {
        // In each Number call the default comes first, then the lowest and the highest value: here
        // 0.62, between 0.3 and 1.5.
        ChatScale = chat.Number("scale", 0.62f, 0.3f, 1.5f);
        ChatMaxWidthPct = chat.Number("maxWidthPct", 0.42f, 0.2f, 0.9f);
        ChatLineMinDp = chat.Number("lineMinDp", 13, 8, 30);
        ChatNewStyle = chat.Is("newStyle", true);
        ChatNativeInput = chat.Is("nativeInput", true);
        ChatInputBox = chat.Is("inputBox", true);
        ChatAutocorrect = chat.Is("autocorrect", true);
        ChatSlashNoAutocorrect = chat.Is("slashNoAutocorrect", true);
        ChatSysShow = chat.Is("sysShow", true);
        // This count stays a float and is not rounded here, as minLines below is not, so code that
        // needs whole lines must round it.
        ChatSysLines = chat.Number("sysLines", 5, 0, 12);
        ChatSysFadeSeconds = chat.Number("sysFadeSeconds", 12, 0, 600);
        ChatFadeSeconds = chat.Number("fadeSeconds", 25, 0, 600);
        ChatBgAlpha = chat.Number("bgAlpha", 0.82f, 0, 1);
        ChatFontSize = chat.Number("fontSize", 13, 8, 30);
        // Width and height of the window are fractions, though their names lack the Pct: the
        // ranges end at 1 and 0.95.
        ChatWinWidth = chat.Number("winWidth", 0.6f, 0.3f, 1);
        ChatWinHeight = chat.Number("winHeight", 0.55f, 0.25f, 0.95f);
        ChatMinBgAlpha = chat.Number("minBgAlpha", 0.18f, 0, 1);
        ChatFadeTop = chat.Number("fadeTop", 0.35f, 0, 1);
        // minX and minBottom are lengths, up to 400 and 300, while minWidth and minTop are
        // fractions below 1.
        ChatMinX = chat.Number("minX", 6, 0, 400);
        ChatMinBottom = chat.Number("minBottom", 6, 0, 300);
        ChatMinWidth = chat.Number("minWidth", 0.285f, 0.1f, 0.6f);
        ChatMinTop = chat.Number("minTop", 0.43f, 0.05f, 0.9f);
        ChatMinLines = chat.Number("minLines", 20, 1, 40);
        ChatMinFont = chat.Number("minFont", 0.7f, 0.4f, 1.5f);
        // The one chat number whose range goes below zero, so the offset may point either way.
        ChatBtnOffset = chat.Number("btnOffset", 8, -200, 600);
        ChatBtnY = chat.Number("btnY", 6, 0, 600);
        ReadChatColors(chat.Part("colors"));
    }

    static void ReadChatColors(Section colors)
    {
        // A colour taken out of the configuration must fall back again, so nothing is kept from an
        // earlier read.
        chatColors.Clear();
        foreach (string kind in colors.Keys)
        {
            // An unreadable colour is reported and gets no entry, so ChatColor returns the
            // caller's fallback for it. Kinds that differ only in case share one entry, and the
            // last one read wins.
            if (TryColor(colors.Text(kind, ""), out var color))
                chatColors[kind.ToLowerInvariant()] = color;
            else
                colors.Tell(kind, "color inválido");
        }
    }
}
