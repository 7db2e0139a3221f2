namespace Orvane.Practice;

/// <summary>A task that somebody in the town gives from a level on: so many monsters of a kind, and what one gets for them. Its texts stand in <see cref="TalkTables"/>.</summary>
sealed record Quest(int Group, int Giver, int Level, int Monster, int Count, int Experience, int Money, Item Prize)
{
    // The steps of a group, as the texts know them.
    public const int OFFER = 1, RUNNING = 2;

    public static readonly Quest[] All =
    [
        //  group giver          level monster count experience money    prize
        new(1, People.GUARD, 1,  3, 5, 20_000,  50_000,  new(14, 13, Durability: 1)),
        new(2, People.GUARD, 4,  2, 3, 10_000,  60_000,  new(14, 14, Durability: 1)),
        new(3, People.GUARD, 11, 1, 6, 30_000,  80_000,  new(14, 3, Durability: 20)),
        new(4, People.GUARD, 16, 7, 6, 60_000,  100_000, new(14, 13, Durability: 1)),
        new(5, People.GUARD, 21, 0, 6, 100_000, 150_000, new(14, 14, Durability: 1)),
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
