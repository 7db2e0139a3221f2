using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What the server tells about bosses. Two generations of servers answer differently: with one plain list, or with three lists
/// and a sheet for each boss.
/// </summary>
static partial class Bosses
{
    /// <summary>What is known of the server: nothing yet, or which of the two answers it gives.</summary>
    public enum BossServer { Unknown, Older, Newer }

    [Flags]
    public enum BossTraits : byte { None = 0, ValuesAreLimits = 1, DamageRuleIsPerMap = 2, HasNeverAppeared = 4 }

    /// <summary>A row of the older list.</summary>
    public readonly record struct BossRow(string Name, int Map, int Total, int Alive, Due Next);

    /// <summary>The invasion with which a boss comes.</summary>
    public readonly record struct BossInvasion(bool IsRunning, Due Next)
    {
        public bool HasBegun => !IsRunning && Next.IsOver;
    }

    /// <summary>What lists and sheets both tell.</summary>
    public record Boss
    {
        public int Id { get; init; }
        public int Monster { get; init; }
        public int Level { get; init; }
        public int Rank { get; init; }
        /// <summary>The resets from which a hero deals his whole damage; 0 for no such rule.</summary>
        public int FullDamageResets { get; init; }
        public BossTraits Traits { get; init; }
        public uint Health { get; init; }
        public uint Defence { get; init; }
        public uint RespawnSeconds { get; init; }
        public string Name { get; init; } = "";
        public string Map { get; init; } = "";
        public BossInvasion? Invasion { get; set; }
    }

    public sealed record ListedBoss : Boss
    {
        public int Total { get; init; }
        public int Alive { get; init; }
        public Due Next { get; init; }

        public bool IsOutdated => Alive < Total && Next.IsOver || Invasion is { HasBegun: true };
    }

    public sealed class BossTab(string name, string listCommand, string sheetCommand, string kind)
    {
        public string Name => name;
        public string ListCommand => listCommand;
        public string SheetCommand => sheetCommand;
        /// <summary>How the bosses of this list are called together.</summary>
        public string Kind => kind;

        public List<ListedBoss> Bosses { get; } = [];
        public bool HasAnswer { get; set; }
        /// <summary>On the game's clock.</summary>
        public double AskedAt { get; set; } = LONG_AGO;
        public double FirstAskedAt { get; set; } = LONG_AGO;

        public bool IsGolden => this == Tabs[GOLDEN];

        public void Forget()
        {
            Bosses.Clear();
            (HasAnswer, AskedAt, FirstAskedAt) = (false, LONG_AGO, LONG_AGO);
        }
    }

    const double LONG_AGO = -99;
    const int GOLDEN = 1;

    public static IReadOnlyList<BossTab> Tabs { get; } =
    [
        new("BOSSES",          "/bosses lista",  "/bosses ficha ",  "bosses"),
        new("INVASIÓN DORADA", "/bosses dorada", "/bosses fichad ", ""),
        new("KALIMA",          "/bosses kalima", "/bosses fichak ", "Rurovu"),
    ];

    public static BossServer BossesFrom { get; private set; }

    /// <summary>The older server's list; null before it has come.</summary>
    public static List<BossRow>? Rows { get; private set; }

    public static int TabNumber { get; private set; }
    public static BossTab Tab => Tabs[TabNumber];

    /// <summary>The golden invasion, to which a whole tab belongs.</summary>
    public static BossInvasion GoldenInvasion { get; private set; }

    /// <summary>The boss whose sheet the player looks at; null for the list.</summary>
    public static int? SheetOf { get; private set; }

    /// <summary>The sheet he looks at, once it has come.</summary>
    public static BossSheet? Sheet => lastSheet is { } sheet && sheet.Id == SheetOf && sheet.Tab == TabNumber ? sheet : null;

    static BossSheet? lastSheet;

    public static ListedBoss? Find(int? id) => Tab.Bosses.Find(boss => boss.Id == id);

    /// <summary>The invasion that decides about a boss of the present tab.</summary>
    public static BossInvasion? InvasionOf(Boss boss) => boss.Invasion ?? (Tab.IsGolden ? GoldenInvasion : null);

    static void ResetBosses()
    {
        (BossesFrom, Rows, TabNumber, GoldenInvasion, SheetOf, lastSheet) = (BossServer.Unknown, null, 0, default, null, null);
        foreach (var tab in Tabs)
            tab.Forget();
        BossPictures.ReleaseAll();
    }

    /// <summary>The next one may play on another server.</summary>
    static void ForgetHeroBosses()
    {
        ResetBosses();
        ResetBossRequests();
    }
}
