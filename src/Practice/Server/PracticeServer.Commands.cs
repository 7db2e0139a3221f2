using System.Globalization;

namespace Orvane.Practice;

partial class PracticeServer
{
    const string COMMANDS = """
        say TEXT             a line of the server to all who play
        send NAME or HEX     one message as it stands to all who play
        flood N              N creature messages at once
        drop                 the line of every client breaks
        close                the server hangs up on every client
        silent on|off        connections stay open, nothing is said
        gone on|off          new connections are refused
        hanging on|off       new connections are never answered
        late SECONDS         every message waits so long
        cut N                longer messages lose their end; "cut off" ends it
        login CODE ...       the next logins are answered with these codes
        servers ID:LOAD ...  the list of servers, perhaps empty
        updates ...          what the update server does; "updates help" lists it
        """;

    /// <summary>Does what a line of text asks for. Gives the reason when it cannot, otherwise null.</summary>
    public string? Run(string command)
    {
        lock (Gate)
        {
            string[] words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            string rest = words.Length > 1 ? command[(command.IndexOf(words[0], StringComparison.Ordinal) + words[0].Length)..].Trim() : "";
            switch (words)
            {
                case ["say", _, ..]:
                    Each(player => player.SayAsServer(rest));
                    return null;
                case ["send", _, ..]:
                    if (NamedPackets.Find(rest) is not { } packet)
                        return $"\"{rest}\" is neither hexadecimal nor one of: {NamedPackets.Names}";
                    Each(player => player.Send(packet));
                    return null;
                case ["flood", var count] when int.TryParse(count, out int messages):
                    for (int i = 0; i < messages; i++)
                        Each(player => player.Send(GameSession.CreatureList([World.Creatures[i % World.Creatures.Count]])));
                    return null;
                case ["drop"]:
                    connections.ToList().ForEach(connection => connection.Drop());
                    return null;
                case ["close"]:
                    connections.ToList().ForEach(connection => connection.Close());
                    return null;
                case ["silent", "on" or "off"]:
                    Troubles.Silent = words[1] == "on";
                    return null;
                case ["gone", "on" or "off"]:
                    Troubles.Gone = words[1] == "on";
                    return null;
                case ["hanging", "on" or "off"]:
                    Troubles.Hanging = words[1] == "on";
                    return null;
                case ["late", var text] when double.TryParse(text, CultureInfo.InvariantCulture, out double seconds):
                    Troubles.LateSeconds = seconds;
                    return null;
                case ["cut", "off"]:
                    Troubles.CutAfter = int.MaxValue;
                    return null;
                case ["cut", var text] when int.TryParse(text, out int length):
                    Troubles.CutAfter = length;
                    return null;
                case ["login", .. var codes] when codes.All(code => int.TryParse(code, out _)):
                    foreach (string code in codes)
                        Troubles.LoginAnswers.Enqueue(int.Parse(code, CultureInfo.InvariantCulture));
                    return null;
                case ["servers", .. var entries] when entries.All(entry => entry.Split(':') is [var id, var load] && int.TryParse(id, out _) && int.TryParse(load, out _)):
                    Servers.Clear();
                    Servers.AddRange(entries.Select(entry => entry.Split(':').Select(int.Parse).ToArray()).Select(pair => new ListedServer(pair[0], pair[1])));
                    return null;
                case ["updates", .. var what]:
                    return Updates.Run(what);
                default:
                    return $"The practice server does not know \"{command}\". It knows:\n{COMMANDS}";
            }
        }
    }

    void Each(Action<GameSession> action)
    {
        foreach (var player in Players.ToArray())
            action(player);
    }
}
