using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>Where the text of a line begins, behind the speaker's name.</summary>
    const int SPOKEN = 13;
    const int MOST_LINKS = 3, LONGEST_LINE = 230;

    /// <summary>Names an item of the speaker's bag: "{i:12}".</summary>
    [GeneratedRegex(@"\{i:([0-9]{1,3})\}")]
    private static partial Regex ItemLink();

    void Chat(Character hero, byte[] message)
    {
        string text = Spoken(message);
        if (text.StartsWith('/'))
            Obey(hero, text);
        else if (text.Length > 0)
            Say(Listeners(hero, text[0]), 0x00, hero.Name, WithItems(hero, text));
    }

    /// <summary>A first character chooses who hears it: the party, the guild, those of one's gens, or everybody near. The speaker always does.</summary>
    IEnumerable<GameSession> Listeners(Character hero, char channel) => server.Players.Where(player => player == this || player.Hero is { } other && channel switch
    {
        '~' => hero.Party is not null && other.Party == hero.Party,
        '@' => hero.Guild is not null && other.Guild == hero.Guild,
        '$' => hero.Gens != 0 && other.Gens == hero.Gens,
        _ => other.Map == hero.Map,
    });

    /// <summary>A whisper goes to the one whom it names.</summary>
    void Whisper(Character hero, byte[] message)
    {
        if (server.FindPlayer(message.Text(3, 10)) is { } listener)
            Say([listener], 0x02, hero.Name, WithItems(hero, Spoken(message)));
        else
            SayAsServer("Ese jugador no está conectado.");
    }

    /// <summary>Everybody on every map reads it.</summary>
    void Post(Character hero, string text) => Say(server.Players, 0x00, "[POST]", $"{hero.Name}: {WithItems(hero, text)}");

    static string Spoken(byte[] message) => Encoding.UTF8.GetString(message.AsSpan(Math.Min(SPOKEN, message.Length))).TrimEnd('\0');

    static void Say(IEnumerable<GameSession> listeners, byte code, string speaker, string text)
    {
        byte[] line = Encoding.UTF8.GetBytes(text);
        foreach (var listener in listeners.ToArray())
            listener.Send(Packet.Short(SPOKEN + 1 + line.Length, code).Text(3, speaker, 10).Block(SPOKEN, line));
    }

    /// <summary>Others see what the speaker's links mean: the item's bytes between two marks, then its name.</summary>
    string WithItems(Character hero, string text)
    {
        int links = 0;
        string linked = ItemLink().Replace(text, match =>
        {
            if (links++ >= MOST_LINKS || !hero.Items.TryGetValue(int.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture), out var item))
                return match.Value;
            return $"\u0001{Convert.ToHexString(item.Encode(extended: true))}\u0002[{item.Kind.Name}{(item.Level > 0 ? $" +{item.Level}" : "")}]";
        });
        return Encoding.UTF8.GetByteCount(linked) <= LONGEST_LINE ? linked : text;
    }

    /// <summary>A line from the server itself; it also shows on the status line.</summary>
    internal void SayAsServer(string text, int kind = 1)
    {
        byte[] line = Encoding.UTF8.GetBytes(text);
        Send(Packet.Short(5 + line.Length, 0x0D).Byte(3, kind).Block(4, line));
    }
}
