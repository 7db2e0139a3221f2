namespace Orvane.Practice;

/// <summary>A task that somebody in the town gives: so many monsters of a kind, and what one gets for them.</summary>
sealed record Quest(int Group, int Giver, int Monster, int Count, int Experience, int Money, Item Prize)
{
    // The steps of a group, as the texts know them.
    public const int OFFER = 1, RUNNING = 2;

    public static readonly Quest[] All =
    [
        new(1, 255, 3, 5, 20_000, 50_000, new(14, 13, Durability: 1)),
        new(2, 255, 2, 3, 60_000, 120_000, new(14, 14, Durability: 1)),
    ];

    /// <summary>The older tasks of each class: a number, how many monsters of which kind, and the points for them.</summary>
    public static readonly (int Monster, int Count, int Points)[] OfClasses = [(3, 3, 10), (2, 3, 20), (6, 2, 30)];
}

/// <summary>How far somebody is with a task.</summary>
sealed class QuestState
{
    public bool IsRunning { get; set; }
    public bool IsDone { get; set; }
    public int Kills { get; set; }
}
