namespace Orvane.Practice;

/// <summary>An event that comes and goes by the clock, which counts minutes. A player can also call it before its hour.</summary>
sealed class TimedEvent(int kind, string word, int first, int every, int lasts)
{
    double beginsAt = first, endsAt;

    /// <summary>By this number the client asks when it comes.</summary>
    public int Kind => kind;
    public string Word => word;
    public bool IsOn { get; private set; }

    /// <summary>0 while it goes on.</summary>
    public int MinutesLeft(double now) => IsOn ? 0 : Math.Max(1, (int)Math.Ceiling(beginsAt - now));

    /// <summary>Whether its hour has come, or its end. What began and ended while the clock was turned on is missed.</summary>
    public bool IsDue(double now)
    {
        if (IsOn)
            return now >= endsAt;
        while (now >= beginsAt + lasts)
            beginsAt += every;
        return now >= beginsAt;
    }

    public void Turn(double now)
    {
        IsOn = !IsOn;
        endsAt = now + lasts;
        // An hour that falls into it is over with it.
        while (beginsAt <= (IsOn ? endsAt : now))
            beginsAt += every;
    }
}
