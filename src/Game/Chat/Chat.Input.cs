using System.Text;
using Orvane.Engine;

namespace Orvane;

// What the player writes, and how it leaves.
partial class Chat
{
    /// <summary>The chat is open: the player writes.</summary>
    public static bool Typing { get; private set; }

    /// <summary>Where he writes, in pixels.</summary>
    public static Rect BoxRect { get; private set; }

    /// <summary>The line as it is so far.</summary>
    public static string Draft { get; internal set; } = "";

    /// <summary>To whom the player whispers.</summary>
    public static string WhisperTo { get; internal set; } = "";

    /// <summary>The player begins to write a line.</summary>
    public static void OpenInput()
    {
        Typing = true;
        ForgetButton();
    }

    public static void CloseInput()
    {
        Typing = false;
        ChatKeyboard.Close();
    }

    /// <summary>The player begins to write to somebody.</summary>
    public static void StartWhisper(string name)
    {
        WhisperTo = name ?? "";
        (Speaking, IsGlobal) = (ChatKind.Whisper, false);
        OpenInput();
    }

    /// <summary>Who whispered last is answered, unless the player is just writing another name.</summary>
    internal static void OfferLastWhisperer(bool isNameEdited)
    {
        if (WhisperTo.Length == 0 && !isNameEdited)
            WhisperTo = LastWhisperFrom;
    }

    /// <summary>The line leaves, on the channel that is chosen.</summary>
    public static void SendDraft()
    {
        string text = NormalizeChat(Draft).Trim();
        Draft = "";
        if (text.Length == 0 || Gestures.TryCommand(text))
            return;
        bool isSlash = text[0] == '/';
        if (!IsGlobal && Speaking == ChatKind.Whisper && !(isSlash && IsServerOrder(text)))
        {
            Whisper(text, isSlash);
            return;
        }
        SendRaw(isSlash ? text : Prefix + text);
        NetworkManager.ExpectReply();
    }

    /// <summary>
    /// As much of a line as leaves on the present channel, cut between characters: the field takes no more, so that nothing is lost on the way.
    /// </summary>
    public static string Fitting(string line)
    {
        int most = MOST_BYTES - (line.StartsWith('/') ? 0 : Prefix.Length);
        if (Encoding.UTF8.GetByteCount(line) <= most)
            return line;
        Span<byte> field = stackalloc byte[most];
        return Encoding.UTF8.GetString(field[..PacketBuilder.WriteUtf8(field, line)]);
    }

    /// <summary>The same after a key: a letter in the middle of a full line doesn't push the last one out.</summary>
    internal static string Fitting(string before, string after) =>
        Fitting(after) is var fitting && fitting != after && after.Length == before.Length + 1 && Fitting(before) == before ? before : fitting;

    /// <summary>How the server knows the channel.</summary>
    static string Prefix => IsGlobal ? "/post " : Speaking switch
    {
        ChatKind.Global => "/post ",
        ChatKind.Party => "~",
        ChatKind.Guild => "@",
        ChatKind.Gens => "$",
        _ => "",
    };

    /// <summary>"/Ana hola" says who shall hear it; the next whispers go there too.</summary>
    static void Whisper(string text, bool namesRecipient)
    {
        string recipient = WhisperTo;
        if (namesRecipient)
        {
            int blank = text.IndexOf(' ');
            if (blank < 2)
            {
                Status.Show("Escribe /nombre mensaje.");
                return;
            }
            (recipient, text) = (text[1..blank], text[blank..].Trim());
        }
        if (recipient.Length == 0)
        {
            Status.Show("Escribe /nombre mensaje o pon el destinatario.");
            return;
        }
        WhisperTo = recipient;
        SendWhisper(recipient, text);
    }

    /// <summary>The server does not send a whisper back to its speaker. One that could not leave is not shown as said.</summary>
    static void SendWhisper(string recipient, string text)
    {
        if (!NetworkManager.TrySend(Packet(0x02, recipient, text)))
            return;
        var links = BuildLocalLinks(ref text);
        Remember(history, new("→ " + recipient, text, ChatKind.Whisper, links));
    }

    static void ResetInput()
    {
        Typing = false;
        BoxRect = default;
        Draft = WhisperTo = "";
    }
}
