using System.Text;

namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>Where the text of a line begins, behind the speaker's name.</summary>
    const int SPOKEN = 13;

    /// <summary>Everybody near hears a line, the speaker too.</summary>
    void Chat(Character hero, byte[] message)
    {
        string text = Encoding.UTF8.GetString(message.AsSpan(Math.Min(SPOKEN, message.Length))).TrimEnd('\0');
        if (text.StartsWith('/'))
            Obey(hero, text);
        else if (text.Length > 0)
            Tell(_ => Line(0x00, hero, message), toSelf: true);
    }

    /// <summary>A whisper goes to the one whom it names.</summary>
    void Whisper(Character hero, byte[] message)
    {
        if (message.Length > SPOKEN)
            server.Players.FirstOrDefault(player => player.Hero?.Name == message.Text(3, 10))?.Send(Line(0x02, hero, message));
    }

    static Packet Line(byte code, Character speaker, byte[] message) =>
        Packet.Short(message.Length, code).Text(3, speaker.Name, 10).Block(SPOKEN, message.AsSpan(SPOKEN));

    void Post(Character hero, string text) { }

    /// <summary>A line from the server itself; it also shows on the status line.</summary>
    internal void SayAsServer(string text)
    {
        byte[] line = Encoding.UTF8.GetBytes(text);
        Send(Packet.Short(5 + line.Length, 0x0D).Byte(3, 1).Block(4, line));
    }
}
