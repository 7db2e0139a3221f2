/*
 * Reads chat, NPC speech and server messages out of their packets, shows them in the chat or
 * status line, and hands server messages on to the features that react to their wording.
 */
using System.Text;

namespace Orvane;

// What players, NPCs and the server say.
partial class PacketRouter
{
    const string NO_NUMBER = "000000000";

    static void HandleChat(ReadOnlySpan<byte> packet, bool whisper)
    {
        // Three bytes of header and ten of name: at exactly 13 bytes the text is empty but still
        // added.
        if (packet.Length >= 13)
            Chat.AddChat(packet.CString(3, 10), packet.CString(13, packet.Length - 13), whisper);
    }

    static void HandleNpcSpeech(ReadOnlySpan<byte> packet)
    {
        // The table asks for six bytes, so at least one byte of text follows the id.
        string text = Encoding.UTF8.GetString(packet[5..]).TrimEnd('\0');
        string speaker = Figures.Find(Id(packet, 3))?.DisplayName ?? "NPC";
        Chat.AddChat(speaker, text, false);
        Status.Show(speaker + ": " + text);
        Dealings.OnWords(Id(packet, 3));
    }

    /// <summary>Several features look for the texts that concern them.</summary>
    static void HandleServerText(ReadOnlySpan<byte> packet)
    {
        string text = packet.CString(4, packet.Length - 4);
        // Cut off before anyone looks at the text, since the StartsWith below would otherwise
        // miss: "000000000Hello" becomes "Hello".
        if (text.StartsWith(NO_NUMBER, StringComparison.Ordinal))
            text = text[NO_NUMBER.Length..];
        // Type 0 appears only in the chat.
        if (packet[3] != 0)
            Status.Show(text);
        Chat.AddChat("", text, false);

        Messages.OnServerMessage(packet[3], text);
        Guilds.OnServerMessage(text);
        Vaults.OnVaultMessage(text);
        RynHelper.OnOfflevelReply(text);
        if (text.StartsWith("Offline leveling started", StringComparison.OrdinalIgnoreCase))
            AutoReconnect.QuitForOffline("mensaje del servidor");
        if (text.Contains("already running", StringComparison.OrdinalIgnoreCase) && text.Contains("Helper", StringComparison.OrdinalIgnoreCase))
            RynHelper.OnServerAlreadyRunning();
    }

    /// <summary>
    /// Byte 13 is there because the table demands 14 bytes.
    /// </summary>
    static void HandleFriendState(ReadOnlySpan<byte> packet) => Party.OnFriendState(packet.CString(3, 10), packet[13]);
}
