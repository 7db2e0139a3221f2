/*
 * Checks the chat's rules from both ends: how a received line is sorted, cleaned and stored, and
 * what packet or notice a written draft turns into. Incoming cases go through Chat.Receive and
 * read the history; outgoing ones set the draft, call SendDraft and read what the quiet server
 * heard. The chat's state is static, so the tests that touch it start a fresh game or server
 * first.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What is said and heard, without the windows.</summary>
public sealed class ChatTests
{
    /// <summary>
    /// The escape takes exactly four digits, so after the opening mark come 24 hex digits, or
    /// twelve bytes, and then the closing mark. The shown name must follow in brackets.
    /// </summary>
    const string SWORD = "\u0001000801140000FFFFFFFFFF00\u0002";

    [Theory]
    [InlineData("Iria", "hola", false, "Normal", "hola")]
    [InlineData("Iria", "~~vamos", false, "Party", "vamos")]
    [InlineData("Iria", "@ ~vamos", false, "Guild", " ~vamos")]
    [InlineData("Iria", "$@vamos", false, "Gens", "vamos")]
    [InlineData("[POST]", "~vendo", false, "Global", "~vendo")]
    [InlineData("Iria", "~hola", true, "Whisper", "~hola")]
    [InlineData("[SYSTEM]", "Bienvenido", false, "System", "Bienvenido")]
    [InlineData("", "Bienvenido", false, "System", "Bienvenido")]
    public void A_line_tells_who_may_hear_it(string sender, string text, bool whisper, string kind, string shown)
    {
        using var game = new RunningGame();
        Chat.Receive(sender, text, whisper);
        var line = Assert.Single(kind == "System" ? Chat.SystemLog : Chat.History);
        Assert.Equal((kind, shown), (line.Kind.ToString(), line.Text));
        Assert.Equal(whisper ? 1 : 0, Chat.UnreadWhispers);
    }

    [Fact]
    public void The_oldest_lines_go_and_blocked_whispers_never_come()
    {
        using var game = new RunningGame();
        // Sends 201 lines, "0" to "200". As "1" is then the oldest, the history holds 200.
        for (int i = 0; i <= 200; i++)
            Chat.Receive("Iria", $"{i}", false);
        Assert.Equal(("1", "200"), (Chat.History[0].Text, Chat.History[^1].Text));

        Chat.ToggleWhisperBlock();
        Chat.Receive("Iria", "¿estás?", true);
        Assert.Equal(("200", 0, ""), (Chat.History[^1].Text, Chat.UnreadWhispers, Chat.LastWhisperFrom));
    }

    /// <summary>
    /// Full-width letters become plain only in orders: "／ｗａｒｐ" turns into "/warp", while a lone "ｗ"
    /// stays. Zero-width characters vanish and a tab becomes a space. On the whisper channel "/Ana"
    /// names the receiver, yet "/POST" is still an order.
    /// </summary>
    [Theory]
    // channel, what is written, what leaves: code, name, text
    [InlineData(0, " hola ", "0||hola")]
    [InlineData(1, "vendo", "0||/post vendo")]
    [InlineData(2, "vamos", "0||~vamos")]
    [InlineData(2, "/warp 3", "0||/warp 3")]
    [InlineData(3, "vamos", "0||@vamos")]
    [InlineData(5, "vamos", "0||$vamos")]
    [InlineData(4, "hola", "2|Iria|hola")]
    [InlineData(4, "/Ana  hola tú", "2|Ana|hola tú")]
    [InlineData(4, "/POST vendo", "0||/POST vendo")]
    [InlineData(4, "/Ana", "Escribe /nombre mensaje.")]
    [InlineData(0, "／ｗａｒｐ　　３", "0||/warp 3")]
    [InlineData(0, "ｗ\u200Ba\tb", "0||ｗa b")]
    [InlineData(0, " \u200B ", "")]
    public void What_the_player_writes_leaves_on_his_channel(int channel, string written, string expected)
    {
        using var server = new QuietServer();
        Chat.SetChannel(channel);
        Chat.WhisperTo = "Iria";
        Chat.Draft = written;
        Chat.SendDraft();

        // Byte 2 is the code, bytes 3 to 12 the name padded with zeros, and the text runs from 13
        // up to a closing zero; hence 14 bytes that are not text.
        string sent = string.Join(' ', server.Heard().Select(Convert.FromHexString).Select(
            packet => $"{packet[2]}|{Encoding.UTF8.GetString(packet, 3, 10).TrimEnd('\0')}|{Encoding.UTF8.GetString(packet, 13, packet.Length - 14)}"));
        // When nothing was sent, the expected value is the notice shown to the player, which may
        // be empty.
        Assert.Equal(expected, sent.Length > 0 ? sent : Status.Last);
        Assert.Equal("", Chat.Draft);
        // The line of a whisper in the history is written by the client itself, with an arrow
        // before the receiver's name.
        if (sent.StartsWith('2'))
            Assert.Equal(("→ " + Chat.WhisperTo, ChatKind.Whisper), (Chat.History[^1].Sender, Chat.History[^1].Kind));
    }

    [Fact]
    public void A_long_line_is_cut_between_characters()
    {
        // The text has 90 bytes and 89 fit. Half an ñ may not stay, so 88 remain: 13 + 88 + 1 =
        // 102. The name fills its ten bytes exactly with "Íñigoña", three of its letters taking
        // two bytes.
        byte[] packet = Chat.Packet(2, "Íñigoñañañ", new string('x', 88) + "ñ");
        Assert.Equal((102, 102, 0), (packet.Length, packet[1], packet[^1]));
        Assert.Equal("Íñigoña", Encoding.UTF8.GetString(packet, 3, 10).TrimEnd('\0'));
    }

    /// <summary>
    /// Three links at most; a fourth stays as plain text. Nine digits make no whole bytes, and a
    /// name without brackets is no link. Whatever stands between two marks is dropped even when it
    /// is invalid, but an opening mark that is never closed takes only itself away.
    /// </summary>
    [Theory]
    [InlineData($"mira {SWORD}[Kris +1] ya", "mira [Kris +1] ya", "[Kris +1]")]
    [InlineData($"{SWORD}[a]{SWORD}[b]{SWORD}[c]{SWORD}[d]", "[a][b][c][d]", "[a] [b] [c]")]
    [InlineData("\u0001000801140\u0002[Kris]", "[Kris]", "")]
    [InlineData($"{SWORD}Kris", "Kris", "")]
    [InlineData("a\u0001b\u0002c\u0002d", "acd", "")]
    [InlineData("a\u0001b", "ab", "")]
    public void Links_of_others_become_names(string text, string shown, string links)
    {
        using var game = new RunningGame();
        Chat.Receive("Iria", text, false);
        var line = Chat.History[^1];
        Assert.Equal((shown, links), (line.Text, string.Join(' ', line.Links.Select(link => line.Text[link.Start..link.End]))));
    }

    [Fact]
    public void Own_links_name_slots_of_the_bag()
    {
        using var server = new QuietServer();
        for (int slot = 12; slot < 16; slot++)
            QuietServer.Give(slot, 0, 0, level: slot - 12);
        // Slots 1000 and -1 leave nothing in the draft and do not count towards the three.
        foreach (int slot in (int[])[1000, -1, 12, 13, 14])
            Chat.AppendItemLink(slot);
        Assert.Equal("{i:12} {i:13} {i:14}", Chat.Draft);
        Chat.AppendItemLink(15);
        Assert.Equal("Máximo 3 ítems por mensaje.", Status.Last);

        Chat.StartWhisper("Iria");
        // Tokens that name no item stay as written. The levels are the slot less 12, so slot 13
        // shows +1 and slot 12 none. The token for slot 14 goes out whole, never half, and the
        // full stop after it stays.
        Chat.Draft = "{i:x} {i:99} {i:13}, {i:12}{i:14}.";
        Chat.SendDraft();
        var line = Chat.History[^1];
        string name = RynGameData.ItemName(0, 0);
        Assert.Equal(($"{{i:x}} {{i:99}} [{name} +1], [{name}].", 2), (line.Text, line.Links.Length));

        // A space and "{i:12}" add seven characters: 83 + 7 = 90, one more than a line holds.
        Chat.Draft = new string('x', 83);
        Chat.AppendItemLink(12);
        Assert.Equal((83, "El mensaje es muy largo para agregar el ítem."), (Chat.Draft.Length, Status.Last));
    }

    [Fact]
    public void Another_account_does_not_read_what_was_whispered()
    {
        using var game = new RunningGame();
        AutoReconnect.Remember("ana", "");
        Stores.ForgetHero();
        Chat.Receive("Iria", "secreto", true);
        // Forgetting the hero under the same account keeps the history; only after the account has
        // changed does it empty it.
        Stores.ForgetHero();
        Assert.Single(Chat.History);
        AutoReconnect.Remember("bea", "");
        Stores.ForgetHero();
        Assert.Empty(Chat.History);
    }
}
