using Orvane.Engine;

namespace Orvane;

// On which channel the player speaks, and which lines he sees.
partial class Chat
{
    /// <summary>The player's choices in the chat window, in its order.</summary>
    static readonly (string Name, ChatKind Kind, bool IsGlobal)[] channels =
    [
        ("Normal",  ChatKind.Normal,  false),
        ("Global",  ChatKind.Normal,  true),
        ("Party",   ChatKind.Party,   false),
        ("Guild",   ChatKind.Guild,   false),
        ("Susurro", ChatKind.Whisper, false),
        ("Gens",    ChatKind.Gens,    false),
    ];

    /// <summary>The kind of what the player says; <see cref="IsGlobal"/> wins over it.</summary>
    public static ChatKind Speaking { get; internal set; }

    /// <summary>What the player says goes to everybody on the server.</summary>
    public static bool IsGlobal { get; internal set; }

    public static ChatFilter Filter { get; internal set; }
    public static bool ShowsSystemLines { get; internal set; } = true;
    public static bool AreWhispersBlocked { get; private set; }

    public static int ChannelCount => channels.Length;

    public static int Channel => IsGlobal ? 1 : Speaking switch
    {
        ChatKind.Party => 2,
        ChatKind.Guild => 3,
        ChatKind.Global => 1,
        ChatKind.Whisper => 4,
        ChatKind.Gens => 5,
        _ => 0,
    };

    public static void SetChannel(int channel) => (_, Speaking, IsGlobal) = channels[channel];

    public static string ChannelName(int channel) => channels[channel].Name;

    public static Color ChannelColor(int channel) => channel switch
    {
        0 => Color.White,
        1 => ColorOf(ChatKind.Global),
        _ => ColorOf(channels[channel].Kind),
    };

    public static void ToggleWhisperBlock()
    {
        AreWhispersBlocked = !AreWhispersBlocked;
        Status.Show(AreWhispersBlocked ? "Susurros bloqueados." : "Susurros permitidos.");
    }

    /// <summary>As the operator has it, or the usual one.</summary>
    public static Color ColorOf(ChatKind kind) => kind switch
    {
        ChatKind.Party => UiConfig.ChatColor("party", new(0.45f, 0.85f, 1)),
        ChatKind.Guild => UiConfig.ChatColor("guild", new(0.55f, 1, 0.5f)),
        ChatKind.Global => UiConfig.ChatColor("global", new(1, 0.6f, 0.85f)),
        ChatKind.Whisper => UiConfig.ChatColor("whisper", new(1, 0.9f, 0.3f)),
        ChatKind.Gens => UiConfig.ChatColor("gens", new(1, 0.75f, 0.35f)),
        ChatKind.System => UiConfig.ChatColor("system", new(0.6f, 0.85f, 1)),
        _ => UiConfig.ChatColor("normal", Color.White),
    };

    /// <summary>In the classic chat: the chosen channel, and whispers always.</summary>
    static bool IsOnChannel(ChatLine line) => line.Kind switch
    {
        ChatKind.System when !ShowsSystemLines => false,
        ChatKind.Whisper => true,
        _ => Speaking == ChatKind.Normal || IsGlobal || line.Kind == Speaking,
    };

    /// <summary>In the chat window.</summary>
    static bool PassesFilter(ChatLine line) => Filter switch
    {
        ChatFilter.Global => line.Kind == ChatKind.Global,
        ChatFilter.Party => line.Kind == ChatKind.Party,
        ChatFilter.Guild => line.Kind == ChatKind.Guild,
        ChatFilter.Whisper => line.Kind == ChatKind.Whisper,
        ChatFilter.System => line.Kind == ChatKind.System,
        _ => line.Kind != ChatKind.System || ShowsSystemLines,
    };

    static void ResetChannels()
    {
        (Speaking, IsGlobal, Filter) = (ChatKind.Normal, false, ChatFilter.All);
        (ShowsSystemLines, AreWhispersBlocked) = (true, false);
    }
}
