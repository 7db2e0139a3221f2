namespace Orvane.Practice;

/// <summary>What goes wrong on purpose, for all connections.</summary>
public sealed class Troubles
{
    /// <summary>Connections stay open, but the server says nothing any more.</summary>
    public bool Silent { get; set; }

    /// <summary>New connections are refused.</summary>
    public bool Gone { get; set; }

    /// <summary>New connections are accepted, but never answered.</summary>
    public bool Hanging { get; set; }

    /// <summary>Every message to the client waits so long.</summary>
    public double LateSeconds { get; set; }

    /// <summary>Longer messages lose their end.</summary>
    public int CutAfter { get; set; } = int.MaxValue;

    /// <summary>So many of the next actions are refused: moves, uses, purchases, sales, pick-ups, points.</summary>
    public int Refusals { get; set; }

    /// <summary>Whether what happens by chance works: always, never, or as the dice fall.</summary>
    public bool? Luck { get; set; }

    /// <summary>How the wish to go on hunting offline is answered: "start", "refuse", "active" or "silent".</summary>
    public string OfflineAnswer { get; set; } = "start";

    /// <summary>The server knows only the older list of great monsters.</summary>
    public bool OldBosses { get; set; }

    /// <summary>The next logins are answered with these codes, whatever the password is.</summary>
    public Queue<int> LoginAnswers { get; } = [];
}
