/*
 * Turns a typed line into an act on the running server. Run splits the line, looks up its first
 * word in a fixed table and calls that row's lambda with the remaining words while it holds Gate.
 * Some lambdas act at once, through Each or the companion; others only set a value that is read
 * later, as LogIn takes its answer from Troubles.LoginAnswers. Number and IsOn throw when an
 * argument is missing or unreadable, and Run turns that into a line on how the command is used.
 */
using System.Globalization;

namespace Orvane.Practice;

partial class PracticeServer
{
    /// <summary>A line of text that makes the server do something. Arguments that cannot be read throw a <see cref="FormatException"/>.</summary>
    sealed record Command(string Name, string Arguments, string Meaning, Action<PracticeServer, string[]> Run);

    /// <summary>
    /// A row's lambda gets the words after the name, so a[0] is the first argument. Text arguments
    /// are joined again with single spaces, whatever stood between the words. Where Number stands
    /// inside the lambda given to Each, it is read anew for each guest: a bad number throws before
    /// the first one is touched, and goes unnoticed when there are no guests. Some values have a
    /// special form: "cut 100" sets 100 but "cut 0" sets int.MaxValue, and "luck dice" sets null,
    /// neither on nor off.
    /// </summary>
    static readonly Command[] commands =
    [
        // name, arguments, meaning
        new("announce", "TEXT", "a line of the server to all who play", (server, a) => server.Each(player => player.SayAsServer(string.Join(' ', a)))),
        new("banner", "TEXT", "a line of the server that also runs over the screen", (server, a) => server.Each(player => player.SayAsServer(string.Join(' ', a), kind: 0))),
        new("send", "NAME or HEX", "one message as it stands to all who play", (server, a) => server.SendAsIs(string.Join(' ', a))),
        new("flood", "N", "so many messages about creatures at once", (server, a) => server.Flood(Number(a, 0))),
        new("hurt", "N", "all who play lose so much health", (server, a) => server.Each(player => player.Suffer(Number(a, 0)))),
        new("map", "MAP X Y", "all who play are taken there", (server, a) => server.Each(player => player.MoveTo(Number(a, 0), Number(a, 1), Number(a, 2)))),
        new("item", "GROUP NUMBER LEVEL", "an item falls beside all who play", (server, a) => server.Each(player => player.FindItem(new(Number(a, 0), Number(a, 1), Number(a, 2))))),
        new("fill", "", "rings fill the bags of all who play", (server, _) => server.Each(player => player.FillBag())),
        new("state", "N", "all who play are heroes (below 3), like everybody (3) or murderers", (server, a) => server.Each(player => player.ChangeState(Number(a, 0)))),
        new("vip", "SECONDS", "the accounts of all who play are VIP for so long", (server, a) => server.Each(player => player.SetVip(Number(a, 0)))),
        new("experience", "N LEVEL", "monsters bring so many times their experience up to a level", (server, a) => server.Haste = (Number(a, 0), Number(a, 1))),
        new("reset", "", "all who play are offered a master reset", (server, _) => server.Each(player => player.OfferMasterReset())),
        new("invade", "KIND on|off", "an event begins or ends before its hour: happy, golden, dragon, silver, wizard, ridaru", (server, a) => server.Call(a[0], IsOn(a[1..]))),
        new("later", "MINUTES", "the clock of the events is turned on", (server, a) => server.ahead += Number(a, 0)),
        new("monster", "strike|die|SKILL", "the nearest monster or trap strikes whoever plays, dies, or uses a skill", (server, a) => server.Order(a[0])),
        new("learn", "", "all who play know the skills of their class", (server, _) => server.Each(player => player.LearnAll())),
        new("gallery", "ROOM or TYPE", "figures stand around all who play: a room, or the creatures from a type on", (server, a) => server.Each(player => player.ShowGallery(a[0]))),

        // The second player, who stands near the fountain.
        new("say", "TEXT", "the companion speaks; a line may begin with ~, @ or $", (server, a) => server.Companion.Speak(string.Join(' ', a))),
        new("cast", "SKILL [monster|area|self]", "the companion casts a skill, at whoever plays unless told otherwise", (server, a) => server.Companion.Cast(Number(a, 0), a.ElementAtOrDefault(1))),
        new("emote", "NUMBER", "the companion makes a gesture", (server, a) => server.Companion.Emote(Number(a, 0))),
        new("whisper", "TEXT", "the companion whispers to whoever plays", (server, a) => server.Companion.Whisper(string.Join(' ', a))),
        new("gens", "N", "all who play, the companion too, belong to a gens; 0 for none", (server, a) => server.Players.ToList().ForEach(player => player.BelongTo(Number(a, 0)))),
        new("invite", "", "the companion invites to a party", (server, _) => server.Companion.Invite()),
        new("join", "", "the companion asks to join the player's guild", (server, _) => server.Companion.JoinGuild()),
        new("befriend", "", "the companion wants to be friends", (server, _) => server.Companion.Befriend()),
        new("duel", "", "the companion challenges to a duel", (server, _) => server.Companion.Challenge()),
        new("hunt", "on|off", "the companion stays with whoever plays, and strikes what comes near", (server, a) => server.Companion.IsHunting = IsOn(a)),
        new("person", "TYPE TEXT", "somebody of the town speaks", (server, a) => server.Each(player => player.Hear(Number(a, 0), string.Join(' ', a[1..])))),
        new("wound", "N", "the companion loses so much health", (server, a) => server.Companion.Suffer(Number(a, 0))),
        new("trade", "", "the companion asks to trade; she gives what the other's offer is worth, and agrees when he does", (server, _) => server.Companion.Trade()),
        new("shop", "on|off", "the companion opens or closes her shop", (server, a) => server.Companion.KeepShop(IsOn(a))),
        new("buy", "", "the companion buys something in the player's shop", (server, _) => server.Companion.Shop()),
        new("come", "", "the companion comes to whoever plays", (server, _) => server.Companion.Come()),

        new("walk", "X Y", "the companion walks towards a tile", (server, a) => server.Companion.Walk(Number(a, 0), Number(a, 1))),
        new("leave", "", "the companion goes to another map", (server, _) => server.Companion.Session.MoveTo(map: 1, 126, 50)),
        new("wear", "GROUP NUMBER LEVEL", "the companion wears something else: armour, a weapon, wings", (server, a) => server.Companion.Wear(new(Number(a, 0), Number(a, 1), Number(a, 2)))),
        new("dress", "SET LEVEL [excellent|ancient]", "the companion wears a whole set", (server, a) => server.Companion.Dress(Number(a, 0), Number(a, 1), a.ElementAtOrDefault(2))),
        new("rebirth", "N", "the companion has been reborn as a master so often", (server, a) => server.Companion.Celebrate(Number(a, 0))),

        new("drop", "", "the line of every client breaks", (server, _) => server.connections.ToList().ForEach(connection => connection.Drop())),
        new("close", "", "the server hangs up on every client", (server, _) => server.connections.ToList().ForEach(connection => connection.Close())),
        new("silent", "on|off", "connections stay open, nothing is said", (server, a) => server.Troubles.Silent = IsOn(a)),
        new("gone", "on|off", "new connections are refused", (server, a) => server.Troubles.Gone = IsOn(a)),
        new("hanging", "on|off", "new connections are never answered", (server, a) => server.Troubles.Hanging = IsOn(a)),
        new("late", "SECONDS", "every message waits so long", (server, a) => server.Troubles.LateSeconds = double.Parse(a[0], CultureInfo.InvariantCulture)),
        new("cut", "N", "longer messages lose their end; 0 for none", (server, a) => server.Troubles.CutAfter = Number(a, 0) is > 0 and var most ? most : int.MaxValue),
        new("refuse", "N", "so many of the next actions are refused: moves, uses, purchases, sales, pick-ups, points", (server, a) => server.Troubles.Refusals = Number(a, 0)),
        new("luck", "on|off|dice", "jewels and mixes always work, never, or as the dice fall", (server, a) => server.Troubles.Luck = a[0] == "dice" ? null : IsOn(a)),
        new("vast", "N", "so much more health, mana and shield for all who play: above 65535 it needs more than 16 bits", (server, a) => server.Each(player => player.Bless(Number(a, 0)))),
        new("offline", "ANSWER", "how \"/offlevel\" is answered: start, refuse, active, silent", (server, a) => server.Troubles.OfflineAnswer = a[0]),
        new("old-bosses", "on|off", "the server knows only the older list of great monsters", (server, a) => server.Troubles.OldBosses = IsOn(a)),
        new("login", "CODE ...", "the next logins are answered with these codes", (server, a) => a.ToList().ForEach(code => server.Troubles.LoginAnswers.Enqueue(int.Parse(code, CultureInfo.InvariantCulture)))),
        new("servers", "ID:LOAD ...", "the list of servers, perhaps empty", (server, a) => server.ListServers(a)),
        new("updates", "...", "what the update server does; \"updates help\" lists it", (server, a) => server.Updates.Run(a)),
    ];

    /// <summary>Does what a line of text asks for. Gives the reason when it cannot, otherwise null.</summary>
    public string? Run(string line)
    {
        // Empty pieces are dropped, so "  map  0 130 130" gives the same four words as with single
        // spaces.
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Upper and lower case differ here, and the first row with the name wins. A blank line has
        // no first word; null equals no name, so it ends in the list of commands as well.
        var command = Array.Find(commands, command => command.Name == words.FirstOrDefault());
        // The negative widths align to the left and cut nothing: "experience" has ten letters and
        // pushes its row one place to the right.
        if (command is null)
            return $"The practice server does not know \"{line}\". It knows:\n" + string.Join("\n", commands.Select(one => $"  {one.Name,-9} {one.Arguments,-26} {one.Meaning}"));
        try
        {
            // Save encodes the accounts under the same lock, so it sees them before or after a
            // command, not halfway through. The whole action runs inside, and a slow one holds up
            // whoever else needs Gate. The slice cannot fail, since a command was found only by a
            // first word.
            lock (Gate)
                command.Run(this, words[1..]);
            return null;
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            // A missing argument shows up as IndexOutOfRangeException, whose message would say
            // nothing about the command, so it is left out: "flood" alone gives just "It goes so:
            // flood N." A FormatException adds its own text, which is how SendAsIs and Call list
            // the names they know.
            return $"It goes so: {command.Name} {command.Arguments}. {(error is FormatException ? error.Message : "")}";
        }
    }

    /// <summary>
    /// The invariant culture makes a line mean the same on every machine. A minus sign is accepted,
    /// so a command that needs a range has to check it itself, as "cut" does.
    /// </summary>
    static int Number(string[] arguments, int index) => int.Parse(arguments[index], CultureInfo.InvariantCulture);

    /// <summary>
    /// Shares its name with the test of whether an event is on; the argument's type decides between
    /// them. "invade golden" passes an empty array, which throws at index 0 and so brings up the
    /// usage line.
    /// </summary>
    static bool IsOn(string[] arguments) => arguments[0] switch
    {
        "on" => true,
        "off" => false,
        _ => throw new FormatException(),
    };

    /// <summary>
    /// A guest need not have a hero, as SaveSometimes checks, so the action must cope with that.
    /// "gens" goes through Players instead, because it means the companion too.
    /// </summary>
    void Each(Action<GameSession> action)
    {
        // Runs over a copy, so that an action may change who is a guest without breaking the loop.
        foreach (var player in Guests.ToArray())
            action(player);
    }

    void SendAsIs(string name)
    {
        // Looked up before the loop, so that a wrong name is reported even when nobody plays. A
        // name from the table comes first, then hexadecimal: "C1 04 92 03" becomes four bytes.
        // Whether they form a proper message is not checked, as names like "too-short" need.
        byte[] packet = NamedPackets.Find(name) ?? throw new FormatException($"Names are: {NamedPackets.Names}");
        Each(player => player.Send(packet));
    }

    void Flood(int count)
    {
        // The count holds for each guest, not for all together; zero or less sends nothing.
        for (int i = 0; i < count; i++)
        {
            // Starts over when the creatures run out: with three of them, "flood 5" takes 0, 1, 2,
            // 0, 1.
            var creature = World.Creatures[i % World.Creatures.Count];
            Each(player => player.Send(GameSession.CreatureList([creature])));
        }
    }

    void ListServers(string[] entries)
    {
        // "0:40 1:90" gives two servers, (0, 40) and (1, 90). ToList reads every pair at once,
        // before the old list is cleared; left lazy, a bad pair would throw only after the
        // clearing and lose the old servers. No entries at all give an empty list.
        var list = entries.Select(entry => entry.Split(':')).Select(pair => new ListedServer(Number(pair, 0), Number(pair, 1))).ToList();
        Servers.Clear();
        Servers.AddRange(list);
    }
}
