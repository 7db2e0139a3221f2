/*
 * Supplies what the server starts with, and makes the random rewards of boxes, chests and dead
 * monsters. Accounts and Companion build new characters on every call, while the secrets are made
 * once and shared. FoundGuilds looks its members up by name, so the server must already hold the
 * characters from Accounts. Creatures joins townspeople, weak monsters near the start, the groups
 * of Field and the packs into one array whose order gives the ids. The rewards draw only on the
 * Random passed in.
 */
namespace Orvane.Practice;

/// <summary>What is there when the server starts.</summary>
static partial class Samples
{
    public const string COMPANION = "Iria";

    /// <summary>
    /// Both accounts that have characters begin with this much.
    /// </summary>
    const int CREDITS = 5000;

    /// <summary>
    /// Made once when the class is initialized, since hashing is slow on purpose. The closed one
    /// has a hash of no bytes, while a digest has 32; different lengths never compare as equal, so
    /// no password opens it.
    /// </summary>
    static readonly Secret first = Secret.Of("orvane"), second = Secret.Of("orvane2"), empty = Secret.Of("vacia"), closed = new([], []);

    /// <summary>
    /// The third account sets no characters, for trying out how one begins.
    /// </summary>
    public static Account[] Accounts() => [FirstAccount(), SecondAccount(), new() { Name = "vacia", Password = empty }];

    /// <summary>The second player, who stands near the fountain. Nobody else can play her.</summary>
    public static Account Companion() => new()
    {
        Name = "",
        Password = closed,
        Characters =
        [
            new Character
            {
                // Her place is counted from the start point, so she moves along when that is
                // changed.
                Name = COMPANION, Class = 0, Level = 180, Stats = new(120, 160, 180, 700), Money = 5_000_000, X = World.START_X + 4, Y = World.START_Y + 3, Direction = 7,
                Items = new()
                {
                    [0] = new(5, 5, 7, 60), [2] = new(7, 3, 7, 50), [3] = new(8, 3, 7, 50), [4] = new(9, 3, 7, 50), [5] = new(10, 3, 7, 50), [6] = new(11, 3, 7, 50), [7] = new(12, 1, 3, 200),
                    [12] = new(14, 3, Durability: 20), [13] = new(14, 13, Durability: 1), [14] = new(14, 14, Durability: 1),
                },
            },
        ],
    };

    /// <summary>Account "orvane2", password "orvane2": the classes for which the first one has no place.</summary>
    static Account SecondAccount() => new()
    {
        Name = "orvane2",
        Password = second,
        Unlocked = 15,
        HasLargeVault = true,
        Credits = CREDITS,
        Characters =
        [
            new Character
            {
                // ExperienceFor takes the level before: a character of level 250 begins at
                // ExperienceFor(249). Level and Experience are set apart, so change them together.
                // Slot must differ within an account.
                Name = "Fabiola", Class = 20, Slot = 0, Level = 250, Stats = new(200, 300, 240, 800), Money = 8_000_000, Experience = Character.ExperienceFor(249),
                Items = new()
                {
                    [0] = new(5, 14, 9, 60), [1] = new(5, 21, 5, 60), [2] = new(7, 39, 7, 55), [3] = new(8, 39, 7, 60), [4] = new(9, 39, 7, 58), [5] = new(10, 39, 7, 52), [6] = new(11, 39, 7, 54),
                    [12] = new(14, 3, Durability: 40), [13] = new(14, 6, Durability: 40),
                },
                Skills = ClassSkills.Of(20),
            },
            new Character
            {
                Name = "Gonzalo", Class = 24, Slot = 1, Level = 250, Stats = new(700, 400, 400, 100), Money = 8_000_000, Experience = Character.ExperienceFor(249),
                Items = new()
                {
                    [0] = new(0, 32, 9, 60), [1] = new(0, 32, 9, 60), [2] = new(7, 59, 7, 55), [3] = new(8, 59, 7, 60), [4] = new(9, 59, 7, 58), [6] = new(11, 59, 7, 54),
                    [12] = new(14, 3, Durability: 40), [13] = new(14, 6, Durability: 40),
                },
                Skills = ClassSkills.Of(24),
            },
        ],
    };

    /// <summary>Account "orvane", password "orvane": a beginner, a seasoned knight, a master, a stranger to the law, and a lord with a raven.</summary>
    static Account FirstAccount() => new()
    {
        Name = "orvane",
        Password = first,
        Unlocked = 4 | 2,
        HasLargeVault = true,
        Credits = CREDITS,
        VipUntil = 90_061,
        Characters =
        [
            new Character
            {
                // The extra 4000 puts her past the bare beginning of level 12.
                Name = "Amaya", Class = 0, Slot = 0, Level = 12, Stats = new(20, 24, 20, 68), Points = 5, Experience = Character.ExperienceFor(11) + 4000,
                Items = Newcomer.ThingsOf(0),
                Skills = [new(0, 17), new(1, 4)],
            },
            new Character
            {
                Name = "Bruno", Class = 4, Slot = 1, Level = 220, Stats = new(620, 310, 240, 60), Money = 12_500_000, Experience = Character.ExperienceFor(219) + 300_000,
                Items = KnightsThings,
                Pages = 3,
                Skills = [new(0, 19), new(1, 22), new(2, 41), new(3, 48)],
            },
            new Character
            {
                Name = "Celia", Class = 8, Slot = 2, Level = 400, MasterLevel = 35, MasterPoints = 35, Resets = 210, Stats = new(700, 1800, 400, 300), Money = 480_000_000, Experience = Character.ExperienceFor(399),
                Items = new()
                {
                    [0] = new(4, 15, 0, 255), [1] = new(4, 6, 11, 70) { Skill = true, Excellent = 33 },
                    [2] = new(7, 10, 11, 60), [3] = new(8, 10, 11, 60), [4] = new(9, 10, 11, 60), [5] = new(10, 10, 11, 60), [6] = new(11, 10, 11, 60),
                    [7] = new(12, 3, 11, 255), [8] = new(13, 0, 0, 255),
                },
                Skills = [new(0, 24), new(1, 26), new(2, 27), new(3, 28), new(4, 52)],
            },
            new Character
            {
                Name = "Dorian", Class = 12, Slot = 3, Level = 60, Stats = new(120, 90, 60, 80), ControlCode = 8, State = 5, Money = 300_000, Experience = Character.ExperienceFor(59),
                Items = new()
                {
                    [0] = new(0, 8, 5, 36) { Skill = true }, [3] = new(8, 5, 3, 40), [4] = new(9, 5, 3, 38), [5] = new(10, 5, 3, 32), [6] = new(11, 5, 3, 34),
                    [74] = new(14, 2, Durability: 40), [75] = new(14, 5, Durability: 40),
                },
                Skills = ClassSkills.Of(12),
            },
            new Character
            {
                Name = "Ezequiel", Class = 16, Slot = 4, Level = 300, Points = 1000, Stats = new(500, 300, 300, 200, 400), Money = 20_000_000, Experience = Character.ExperienceFor(299),
                Items = new()
                {
                    [0] = new(2, 8, 9, 60) { Skill = true }, [1] = new(13, 5, 0, 255), [2] = new(7, 26, 7, 55), [3] = new(8, 26, 7, 60), [4] = new(9, 26, 7, 58), [5] = new(10, 26, 7, 52), [6] = new(11, 26, 7, 54),
                    [7] = new(13, 30, 7, 200), [12] = new(14, 3, Durability: 40), [13] = new(14, 6, Durability: 40),
                },
                Skills = ClassSkills.Of(16),
            },
        ],
    };

    /// <summary>The knight's guild, and one that is allied to it.</summary>
    public static void FoundGuilds(PracticeServer server)
    {
        // Both guilds are founded under this one name, and that is what allies them.
        const string ALLIANCE = "Alba";
        var (aurora, brisa) = (server.Found("Aurora", Guild.Paint(heart: 4, field: 3), ALLIANCE), server.Found("Brisa", Guild.Paint(heart: 6, field: 12), ALLIANCE));
        aurora.Score = 128;
        // The "!" only quiets the compiler: Find has to know these names. Whoever renames a
        // character in the accounts must rename it here, too.
        aurora.Add(server.Accounts.Find("Bruno")!, Guild.MASTER);
        aurora.Add(server.Accounts.Find("Celia")!, Guild.SECOND);
        aurora.Add(server.Accounts.Find("Amaya")!, Guild.MEMBER);
        brisa.Add(server.Accounts.Find("Fabiola")!, Guild.MASTER);
        aurora.Vault.Items[0] = new(14, 16, Durability: 1);
    }

    /// <summary>What a box holds when it is opened.</summary>
    public static Item FromBox(Random dice) => dice.Next(3) switch
    {
        0 => new(14, 13, Durability: 1),
        1 => new(14, 14, Durability: 1),
        _ => new(0, 6 + dice.Next(4), dice.Next(4), 40) { Luck = true, Excellent = 1 << dice.Next(6) },
    };

    /// <summary>
    /// FromChest draws three times from one of these rows, and the same jewel may come more than
    /// once. Only the number of the diamond chest picks the second row; any other chest gets the
    /// first.
    /// </summary>
    static readonly Item[]
        emeralds = [new(14, 13, Durability: 1), new(14, 14, Durability: 1), new(14, 16, Durability: 1), new(12, 15, Durability: 1)],
        diamonds = [new(14, 16, Durability: 1), new(14, 22, Durability: 1), new(14, 31, Durability: 1), new(14, 42, Durability: 1)];

    /// <summary>An excellent ring and three jewels: as much as lies in the room that a chest takes.</summary>
    public static Item[] FromChest(Item chest, Random dice) =>
        [new(13, 8 + dice.Next(2), Durability: 50) { Excellent = 1 << dice.Next(6) }, .. dice.GetItems(chest.Number == Item.DIAMOND_CHEST ? diamonds : emeralds, 3)];

    /// <summary>What a dead monster leaves behind; not each of the stronger ones leaves something.</summary>
    public static bool Leaves(Creature creature, Random dice, out Item? item, out int money)
    {
        // Monsters below this level leave money and never a thing, so a monster of level 9 gives
        // 450 and needs no dice.
        const int BEGINNERS = 10;
        (item, money) = (null, 50 * creature.Level);
        if (creature.Level < BEGINNERS)
            return true;
        // One roll from 0 to 99 decides, and the cases are tried from the top, so each needs only
        // its upper bound. Half the time there is money alone, 25 in 100 add potions, 3 a jewel
        // and 6 gear; the last 16 leave nothing. Changing one bound also changes the share of the
        // case after it.
        switch (dice.Next(100))
        {
            case < 50:
                return true;
            // One time in three it is number 4, otherwise number 1. The division drops the
            // remainder: level 39 gives 3 pieces, level 80 gives 5.
            case < 75:
                // Small ones: the stronger it was, the more.
                item = new(14, dice.Next(3) == 0 ? 4 : 1, Durability: 3 + creature.Level / 40);
                return true;
            // Three rolls shared evenly by three jewels make about one in a hundred for each.
            case < 78:
                item = dice.Next(3) switch { 0 => new(12, 15, Durability: 1), 1 => new(14, 13, Durability: 1), _ => new(14, 14, Durability: 1) };
                return true;
            // The level is at least 10 here, which Gear relies on to find something low enough.
            case < 84:
                item = Gear(creature.Level, dice);
                return true;
            // The money was already set above, so a caller must go by the result and not by the
            // amount.
            default:
                return false;
        }
    }

    /// <summary>What somebody of that level may need next.</summary>
    static Item Gear(int level, Random dice)
    {
        // The choice reaches over the 30 levels up to the monster's own, and stops rising at 90.
        // Level 40 looks at kinds of level 11 to 40, level 200 at those of 61 to 90.
        const int HIGHEST = 90, SPAN = 30;
        int most = Math.Min(level, HIGHEST);
        // Only groups below 12 without a required level count. For a monster of level 10 the lower
        // edge would be -20, so the last condition keeps out kinds of level 0. The table must have
        // a kind for every such span: with none, the index below would throw.
        ItemKind[] kinds = [.. ItemTable.All.Values.Where(kind => kind.Group < 12 && kind.RequiredLevel == 0 && kind.Level > most - SPAN && kind.Level <= most && kind.Level > 0)];
        var found = kinds[dice.Next(kinds.Length)];
        // Item level 0 to 3, the full durability of its kind, and luck one time in five.
        return new(found.Group, found.Number, dice.Next(4), found.Durability) { Luck = dice.Next(5) == 0 };
    }

    /// <summary>Groups on the meadow in the east: the farther from the town, the stronger. The last ones take several blows and give them back.</summary>
    static IEnumerable<Creature> Field()
    {
        // A square of four by four, five steps apart, from (198, 122) to (213, 137).
        const int COLUMNS = 4, ROWS = 4, LEFT = 198, BOTTOM = 122, GAP = 5;
        // The remainder gives the column and the division the row: i = 6 stands in column 2, row
        // 1, at (208, 127). As there are four columns, i % 4 == 0 makes the whole column nearest
        // the town fierce. With another COLUMNS the fierce ones would no longer stand in one line.
        for (int i = 0; i < COLUMNS * ROWS; i++)
            yield return new(i % 2 == 0 ? 4 : 5, LEFT + i % COLUMNS * GAP, BOTTOM + i / COLUMNS * GAP, i % 8, health: 1200, level: 40) { IsFierce = i % 4 == 0 };

        (int Type, int Health, int Level, (int X, int Y)[] Places)[] groups =
        [
            (1, 220, 12, [(176, 119), (178, 127), (180, 116), (181, 129), (183, 119), (177, 131)]),
            (7, 320, 18, [(186, 127), (188, 116), (189, 131), (191, 113), (185, 134), (192, 118)]),
            (0, 480, 25, [(186, 142), (189, 145), (184, 147), (192, 141), (188, 150), (193, 148)]),
        ];
        foreach (var (type, health, level, places) in groups)
        {
            // The direction comes from the place, so a group looks different ways yet the same at
            // every start: (176, 119) gives 295 % 8 = 7.
            foreach (var (x, y) in places)
                yield return new(type, x, y, (x + y) % 8, health, level);
        }
    }

    /// <summary>The people of the town, and monsters some steps away. Their places in this list are their ids.</summary>
    public static Creature[] Creatures()
    {
        // Keeps the order of the table, which the slices below depend on.
        var people = People.All.Select(one => new Creature(one.Type, one.X, one.Y, one.Direction)).ToArray();
        // Three people, five monsters, then the other people: the fourth person in the table is
        // the ninth creature. Anything added in the middle shifts the ids of all that follow, so
        // the end is the place that disturbs nobody.
        return
        [
            .. people[..3],
            //  type  x                   y                  direction  health  level
            new(3,    World.START_X + 22, World.START_Y + 8,  0,         30,     2),
            new(3,    World.START_X + 25, World.START_Y + 5,  2,         30,     2),
            new(2,    World.START_X + 28, World.START_Y + 10, 4,         60,     4),
            new(2,    World.START_X + 24, World.START_Y + 13, 6,         60,     4),
            new(6,    World.START_X + 32, World.START_Y + 4,  7,         140,    9),
            .. people[3..],
            .. Field(),
            .. Pack.All.SelectMany(pack => pack.Members()),
        ];
    }
}
