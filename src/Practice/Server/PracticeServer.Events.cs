namespace Orvane.Practice;

// What comes by the clock, and the matches that players enter.
partial class PracticeServer
{
    static TimedEvent[] Calendar() =>
    [
        // kind                      word      first every lasts, in minutes
        new(Invaders.HAPPY_HOUR,   "happy",    10,   60,   10),
        new(Invaders.RED_DRAGON,   "dragon",   25,   120,  15),
        new(Invaders.GOLDEN,       "golden",   40,   120,  20),
        new(Invaders.WHITE_WIZARD, "wizard",   60,   120,  15),
        new(Invaders.SILVER,       "silver",   80,   120,  15),
        new(Invaders.RIDARU,       "ridaru",   100,  120,  15),
    ];

    readonly TimedEvent[] calendar = Calendar();
    readonly List<EventMatch> matches = [];

    /// <summary>By how many minutes the clock of the events was turned on. Nothing else hurries.</summary>
    double ahead;

    double Minutes => Now / 60 + ahead;

    /// <summary>0 while it is open. The castles and the square always are.</summary>
    internal int MinutesTo(int kind) => Array.Find(calendar, one => one.Kind == kind)?.MinutesLeft(Minutes) ?? 0;

    internal bool IsOn(int kind) => Array.Exists(calendar, one => one.Kind == kind && one.IsOn);

    /// <summary>What monsters bring in experience at this hour, as a factor.</summary>
    internal int Generosity => IsOn(Invaders.HAPPY_HOUR) ? 2 : 1;

    void KeepHours()
    {
        foreach (var one in calendar)
        {
            if (one.IsDue(Minutes) || one.IsOn && IsBeaten(one.Kind))
                Turn(one);
        }
    }

    void Turn(TimedEvent one)
    {
        one.Turn(Minutes);
        if (one.Kind != Invaders.HAPPY_HOUR)
            Invade(one.Kind, one.IsOn);
        else if (one.IsOn)
            Each(player => player.SayAsServer("Happy Hour: los monstruos dan el doble de experiencia durante 10 minutos.", kind: 0));
        else
            Each(player => player.SayAsServer("Happy Hour terminó. ¡Hasta la próxima!", kind: 0));
    }

    void Call(string word, bool begins)
    {
        var called = Array.Find(calendar, one => one.Word == word) ?? throw new FormatException("Kinds are: " + string.Join(", ", calendar.Select(one => one.Word)));
        if (called.IsOn != begins)
            Turn(called);
    }

    /// <summary>How many take part in the matches on these maps.</summary>
    internal int Inside(int[] maps) => matches.Where(match => maps.Contains(match.Map)).Sum(match => match.Count);

    /// <summary>Whoever comes now is late.</summary>
    internal bool IsInFullSwing(int map) => matches.Exists(match => match.Map == map && match is { IsWaiting: false, Count: > 0 });

    /// <summary>Whoever comes in time joins the match that is about to begin.</summary>
    internal void Begin(EventMatch match, GameSession player)
    {
        if (matches.Find(one => one.Map == match.Map && one.IsWaiting) is { } running)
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
}
