using Orvane.Engine;

namespace Orvane;

/// <summary>What a line of the chat is, and the channel on which the player speaks.</summary>
enum ChatKind { Normal, Party, Guild, Global, Whisper, Gens, System }

/// <summary>Which lines the chat window shows.</summary>
enum ChatFilter { All, Global, Party, Guild, Whisper, System }

/// <summary>An item that a line names: the place of its name in the text, brackets included.</summary>
readonly record struct ChatLink(int Start, int End, StoreItem Item);

/// <summary>One line of the chat. The sender of a whisper that the player sent is an arrow and its recipient.</summary>
sealed class ChatLine(string sender, string text, ChatKind kind, ChatLink[]? links = null)
{
    float measuredWidth, measuredLetters, height;

    public string Sender => sender;
    public string Text => text;
    public ChatKind Kind => kind;

    /// <summary>In text order.</summary>
    public ChatLink[] Links { get; } = links ?? [];

    /// <summary>Game time at which it came.</summary>
    public double Time { get; } = Clock.Game;

    /// <summary>With its speaker, who is missing where the game itself speaks.</summary>
    public string Shown { get; } = sender.Length == 0 ? text : $"{sender}: {text}";

    /// <summary>As the classic chat shows it: also where nobody speaks.</summary>
    public string Labelled => field ??= sender.Length == 0 ? ": " + text : Shown;

    /// <summary>How high it is when it is wrapped at a width. Measured once for each width and size of the letters.</summary>
    public float HeightAt(float width, in GuiStyle style)
    {
        if ((width, style.Size) != (measuredWidth, measuredLetters))
            (measuredWidth, measuredLetters, height) = (width, style.Size, style.HeightOf(Shown, width));
        return height;
    }
}
