/*
 * Connects a running game and a bare packet client to the same practice server and lets them chat
 * in both directions. The test class is itself the second client's end of the line: Deliver
 * collects what the server sends it, and Receive passes its own packets in.
 */
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Two players of different accounts on one practice server; the second one is seen from his line.</summary>
public sealed class TwoClientsTests : IClientEnd
{
    readonly List<byte[]> heard = [];

    [Fact]
    public void Two_clients_talk_and_whisper_on_one_server()
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server);
        var other = server.Connect("/ws?port=55900", this)!;
        other.Receive(PacketBuilder.Login("orvane2", "orvane2"));
        other.Receive(PacketBuilder.RequestCharacterList());
        string name = Samples.Accounts()[1].Characters[0].Name;
        other.Receive(PacketBuilder.SelectCharacter(name));

        Chat.SendRaw("hola a los dos");
        game.Seconds(0.5);
        Assert.Contains(heard, packet => packet is [0xC1, _, 0x00, ..] && Encoding.UTF8.GetString(packet).Contains("hola a los dos"));

        other.Receive(Line(0x00, name, "buenas"));
        other.Receive(Line(0x02, "Bruno", "solo para ti"));
        // The whisper was sent last, so once it has arrived the public line can be checked without
        // waiting.
        game.Until(() => Chat.History.Any(line => line.Text.Contains("solo para ti")));
        Assert.Contains(Chat.History, line => line.Text.Contains("buenas"));
    }

    /// <summary>
    /// The name field holds the speaker for code 0 and the addressee for code 2. Three bytes of
    /// header, ten of name and a closing zero make 14, so a text of 12 bytes gives 26.
    /// </summary>
    static byte[] Line(byte code, string name, string text)
    {
        byte[] field = new byte[10], words = Encoding.UTF8.GetBytes(text);
        Encoding.ASCII.GetBytes(name).CopyTo(field, 0);
        return [0xC1, (byte)(14 + words.Length), code, .. field, .. words, 0];
    }

    void IClientEnd.Deliver(byte[] message) => heard.Add(message);
    void IClientEnd.Close() { }
    void IClientEnd.Drop() { }
}
