namespace Orvane.Practice;

/// <summary>A group of invaders: the kind of invasion, who they are, where, and how many.</summary>
readonly record struct Invasion(int Kind, string Name, int Map, int Total, int X, int Y);

partial class PracticeServer
{
    /// <summary>Minutes between two openings of each kind of event, and when it opens for the first time. The castles are always open.</summary>
    static readonly Dictionary<int, (int Every, int First)> openings = new()
    {
        // kind  every  first
        [7] = (60, 6), [8] = (180, 45), [9] = (240, 90), [10] = (240, 150), [11] = (360, 200), [12] = (120, 30),
    };

    readonly List<EventMatch> matches = [];

    internal List<Invasion> Invasions { get; } = [];

    /// <summary>0 while it is open.</summary>
    internal int MinutesTo(int kind)
    {
        if (!openings.TryGetValue(kind, out var opening))
            return 0;
        double minutes = (opening.First - Now / 60) % opening.Every;
        return (int)Math.Ceiling(minutes < 0 ? minutes + opening.Every : minutes);
    }

    /// <summary>Whoever comes in time joins the match that is about to begin.</summary>
    internal void Begin(EventMatch match, GameSession player)
    {
        if (matches.Find(one => one.GetType() == match.GetType() && one.IsWaiting) is { } running)
            match = running;
        else
            matches.Add(match);
        match.Join(player);
    }

    void AdvanceMatches()
    {
        foreach (var match in matches.ToArray())
            match.Advance();
        matches.RemoveAll(match => match.IsOver);
    }

    internal void CountKill(Creature creature) => matches.ToList().ForEach(match => match.OnKill(creature));

    void Invade(string[] arguments)
    {
        (string Word, int Kind, string Text, string Name)[] kinds =
        [
            ("golden", 1, "Golden Invasion",      "Golden Goblin"),
            ("dragon", 2, "Red Dragon Invasion",  "Red Dragon"),
            ("silver", 3, "Silver Invasion",      "Silver Titan"),
            ("wizard", 4, "Golden Cursed Wizard", "Cursed Wizard"),
        ];
        var (word, kind, text, name) = Array.Find(kinds, one => one.Word == arguments[0]);
        if (word is null)
            throw new FormatException("Kinds are: " + string.Join(", ", kinds.Select(one => one.Word)));
        bool begins = IsOn(arguments[1..]);
        Invasions.RemoveAll(one => one.Kind == kind);
        if (begins)
            Invasions.AddRange([new(kind, name, 0, 5, 150, 140), new(kind, name + " Captain", 1, 2, 128, 80)]);
        // What the sky shows: dragons, red or golden.
        int sky = kind switch { 1 => 3, 2 => 1, _ => 0 };
        Each(player => player.Send(Packet.Short(5, 0x0B).Byte(3, begins && sky > 0 ? 1 : 0).Byte(4, sky)));
        Each(player => player.SayAsServer($"[Ziruride] {text} {(begins ? "started" : "ended")}", kind: 0));
    }
}
