/*
 * Builds the recipes that the mix windows explain to the player. BuildBmd yields them in order,
 * ReadSource turns each source text into ranges of type, level, option, durability and count, and
 * Formula later computes the percent from the sums in a RateCalc. Type is the window's mix type,
 * and Id ties a recipe to the server rule with the same Num, so renumbering one side breaks the
 * pairing in SimulateServer. Several recipes may share an Id, as variants of one mix.
 */
namespace Orvane;

// What each window explains: recipes with their sources, in the order in which they are tried.
partial class MixRecipes
{
    /// <summary>
    /// GEAR spans groups 0 to 11 whole. A source holds one unbroken range, so 12/41 can't join
    /// WING1 and needs a recipe of its own.
    /// </summary>
    const string GEAR = "0/0..11/511", MIX = "12/15", WING1 = "12/0..12/2", WING1_CURSE = "12/41";

    /// <summary>
    /// These must stay above Bmd: static fields are initialised in textual order, and Bmd reads
    /// them while it is being built. Below it they would still be null there.
    /// </summary>
    static readonly string[]
        nothing = [],
        mayLose = ["Notice that when you fail to combine the items", "you can lose the items"],
        mayLoseHigh = ["During creation of +10 ~ +15 items,", "notice that there is a possibility", "that you may lose the items."],
        mayFall = ["in case you fail on", "Please note that", "the level of items decreases"],
        cards = ["You can achieve special items with combinations.", "Items except Chaos Card", "Can't execute combination."],
        sameLevel = ["Item levels must be identical to combine. items are of the same Level"],
        disappears = ["Item will disappear when failed."];

    /// <summary>A range of items and how many of them a recipe takes. A count of 0 to 255 only raises the rate.</summary>
    public readonly record struct RecipeSource(
        int FirstType, int LastType, int MinLevel, int MaxLevel, int MinOption, int MaxOption, int MinDurability, int MaxDurability, int MinCount, int MaxCount, Mark Marks);

    /// <summary>
    /// A Size of (-1, -1) makes CheckBeforeMix skip the search for room in the bag.
    /// </summary>
    public sealed record BmdRecipe(int Type, int Id, string Name, (int Width, int Height) Size, int MaxRate, Func<RateCalc, float> Formula, string Sources)
    {
        /// <summary>
        /// CheckBeforeMix refuses a hero below this level.
        /// </summary>
        public int ReqLevel { get; init; } = 10;
        /// <summary>A and C a fixed price, B one for each percent, D none.</summary>
        public char ZenType { get; init; } = 'A';
        /// <summary>
        /// For ZenType B this is the price of one percent, for A and C the whole price.
        /// </summary>
        public long Zen { get; init; }
        public char MixOpt { get; init; } = 'A';
        public bool TakesCharms { get; init; }
        public bool TakesChaosCharms { get; init; }
        public string[] Desc { get; init; } = nothing;
        public string[] Advice { get; init; } = nothing;
        /// <summary>
        /// Read when the record is built. A copy made by "with" keeps this array, so changing
        /// Sources that way would have no effect on it.
        /// </summary>
        public RecipeSource[] Src { get; } = [.. Sources.Split("; ").Select(ReadSource)];
    }

    /// <summary>
    /// The spread runs the iterator to its end once; after that the array is reused.
    /// </summary>
    public static BmdRecipe[] Bmd { get; } = [.. BuildBmd()];

    static IEnumerable<BmdRecipe> BuildBmd()
    {
        yield return new(0, 6, "Create Fruit", (1, 1), 90, Most, $"14/22; {MIX}") { Zen = 3_000_000, TakesCharms = true, Desc = mayLose };

        (string Name, int Id, int Base)[] levels =
        [
            ("Create +10 item", 3, 50), ("Create +11 item", 4, 50), ("+12 Item creation", 22, 45),
            ("+13 Item creation", 23, 45), ("+14 Item Creation", 49, 40), ("+15 Item Creation", 50, 40),
        ];
        // The index drives level, jewels and price together: 0 asks for level 9, one of each jewel
        // and 2,000,000 zen; 5 asks for level 14, six of each and 12,000,000.
        for (int i = 0; i < levels.Length; i++)
        {
            var (name, id, rate) = levels[i];
            // The variant without a mark comes last. For +10 the start is 50 with exc, set or 380,
            // 40 with sockets and 60 without a mark.
            foreach (var (mark, more) in ((string, int)[])[(" exc", 0), (" set", 0), (" 380", 0), (" socket", -10), ("", 10)])
            {
                // Declared inside the loop, so each formula captures its own value. With luck a
                // start of 60 reaches 85, which is just the maximum of start + 25.
                int start = rate + more;
                yield return new(0, id, name, (5, 4), start + 25, sums => start + sums.LuckBonus, $"0/0..13/511 L{9 + i}{mark}; {MIX}; 14/13 x{i + 1}; 14/14 x{i + 1}")
                    { Zen = 2_000_000 * (i + 1), MixOpt = 'E', TakesCharms = true, TakesChaosCharms = true, Desc = mayLoseHigh };
            }
        }

        // One recipe for each weapon, because the three types don't form a range.
        foreach (string weapon in (string[])["2/6", "4/6", "5/7"])
        {
            yield return new(0, 11, "Create Wings", (5, 4), 100, ByItems, $"{weapon} L4+ O4+; {MIX} x1+; 14/14 x0+; 14/13 x0+; {GEAR} L4+ O4+ x0+")
                { ZenType = 'B', Zen = 10_000, TakesCharms = true, Desc = mayLose };
        }
        // Level 0 of 13/14 leads to this recipe; the same item at level 1 belongs to the cloak
        // recipe, Id 24.
        foreach (string wing in (string[])[WING1, WING1_CURSE])
            yield return new(0, 7, "Create Wings", (5, 4), 90, ByWing, $"{wing}; 13/14 L0; {MIX}; {GEAR} L4+ x0+ exc") { Zen = 5_000_000, TakesCharms = true, Desc = mayLose };
        // D255 asks for exactly that durability.
        yield return new(0, 5, "Create Dinorant", (1, 1), 70, Most, $"13/2 D255 x10; {MIX}") { Zen = 500_000, Desc = mayLose };

        int[] cloaks = [50_000, 80_000, 150_000, 250_000, 400_000, 600_000, 850_000, 1_050_000];
        // Both 13/16 and 13/17 must have the same level, so each level gets its own recipe: level
        // 1 costs 50,000, level 8 costs 1,050,000.
        for (int i = 0; i < cloaks.Length; i++)
            yield return Ticket(8, "Create cloak of Invisibility", (2, 2), 80, cloaks[i], $"13/16 L{i + 1}; 13/17 L{i + 1}; {MIX}") with { ReqLevel = 15 };
        (int Rate, int Zen)[] squares = [(60, 100_000), (80, 100_000), (80, 200_000), (80, 400_000), (80, 700_000), (70, 1_100_000), (70, 1_600_000), (70, 2_000_000)];
        // Levels start at 0 here, so the position in the array is the level: entry 5 is level 5
        // with 70 percent for 1,100,000.
        for (int i = 0; i < squares.Length; i++)
            yield return Ticket(2, "create a ticket of Devil Square", (1, 1), squares[i].Rate, squares[i].Zen, $"14/17 L{i}; 14/18 L{i}; {MIX}");

        foreach (string wing in (string[])[WING1, WING1_CURSE])
            yield return new(0, 24, "Create cloak item", (3, 3), 90, ByWing, $"{wing}; 13/14 L1; {MIX}; {GEAR} L4+ x0+ exc") { Zen = 5_000_000, TakesCharms = true, Desc = mayLose };
        yield return new(0, 25, "Fragment of horn Create", (1, 1), 70, Most, $"13/32 D20; 13/33 D20; {MIX}") { TakesCharms = true, Desc = mayLose };
        yield return new(0, 26, "Broken horn Create", (2, 2), 50, Most, $"13/34 D10; 13/35 x5; {MIX}") { TakesCharms = true, Desc = mayLose };
        yield return new(0, 27, "Fenrir's horn Create", (2, 2), 30, Most, $"13/36; 14/16 x3; {MIX}") { Zen = 10_000_000, TakesCharms = true, Desc = mayLose };
        // Two recipes split the gear into groups 0 to 5 and 6 to 11, each with its own name for
        // the result.
        foreach (var (name, gear) in ((string, string)[])[("Destroy", "0/0..5/511"), ("Protect", "6/0..11/511")])
        {
            // One percent for 30,000 zen of equipment: 1,500,000 gives 50.
            yield return new(0, 28, $"Fenrir's horn +{name} Create", (2, 2), 79, sums => sums.Equip * 100 / 3_000_000, $"13/37; 14/16 x5; {MIX}; {gear} L4+ O4+ x1+")
                { Zen = 10_000_000, MixOpt = 'D', TakesCharms = true, Desc = mayLose };
        }
        foreach (var (id, rate, zen, potion) in ((int, int, int, string)[])[(30, 50, 100_000, "14/3 x3"), (31, 30, 500_000, "14/38 x3"), (32, 30, 1_000_000, "14/39 x3")])
            yield return new(0, id, "SD potion Create", (1, 1), rate, Most, potion) { Zen = zen, TakesCharms = true, Desc = mayLose };
        yield return new(0, 15, "Potion of bless Create", (1, 1), 100, Most, "14/13 x1-25") { ZenType = 'C', Zen = 100_000 };
        yield return new(0, 16, "Potion of soul Create", (1, 1), 100, Most, "14/14 x1-25") { ZenType = 'C', Zen = 50_000 };
        yield return new(0, 17, "Life Stone Create", (1, 1), 100, Most, $"14/13 x5; 14/14 x5; 14/31; {MIX}") { Zen = 5_000_000 };
        // Level 1 costs 3,000,000 and level 6 costs 13,000,000.
        for (int i = 1; i <= 6; i++)
            yield return Ticket(37, "Scroll of Blood Create", (2, 2), 70, 1_000_000 + 2_000_000 * i, $"13/49 L{i}; 13/50 L{i}; {MIX}");

        foreach (string wing in (string[])["12/3..12/6", "13/30", "12/42", "12/49"])
        {
            // Set items worth 3,000,000 give 10 + 1 = 11 percent, and at 200,000 for each percent
            // that costs 2,200,000.
            yield return new(0, 38, "Condor's feather Create", (2, 1), 60, sums => sums.Set / 300_000 + 1,
                $"{wing} L9+ O4+; {MIX}; 12/31 L0; 14/22; {GEAR} L7+ O4+ x1+ set") { ZenType = 'B', Zen = 200_000, TakesCharms = true, Desc = mayLose };
        }
        // The same pattern with excellent items, but ten times the value is needed for a percent.
        yield return new(0, 39, "3rd wing Create", (5, 4), 40, sums => sums.Exc / 3_000_000 + 1,
            $"13/53; 13/52; {MIX}; 12/30 L0; 12/31 L0; 14/22; {GEAR} L9+ O4+ x1+ exc") { ZenType = 'B', Zen = 200_000, TakesCharms = true, Desc = mayLose };
        yield return new(0, 46, "Complete Secromicon", (1, 1), 100, Most, "14/103; 14/104; 14/105; 14/106; 14/107; 14/108") { Zen = 1_000_000 };
        yield return new(0, 47, "Golden Box", (2, 2), 100, Most, "14/113; 14/121") { ReqLevel = 1 };
        yield return new(0, 47, "Silver Box", (2, 2), 100, Most, "14/112; 14/122") { ReqLevel = 1 };

        (string Name, int Count)[] pumpkins =
        [
            ("Jewel of Bless Jewel of Soul", 10), ("Jewel of Chaos Exchange", 8), ("Transformation Ring Exchange", 12), ("Jewel of Creation Exchange", 14),
            ("Ring of Wizard Exchange", 16), ("Jewel of Guardian Exchange", 18), ("Jewel of Harmony Exchange", 20), ("Pet Exchange", 24), ("Pet Exchange", 28), ("Pet Exchange", 32),
        ];
        // Ids run from 51 to 60 by position, and the counts match the server rules with those
        // numbers. Inserting an entry in the middle would shift the later ones onto wrong rules.
        for (int i = 0; i < pumpkins.Length; i++)
            yield return new(0, 51 + i, pumpkins[i].Name, (1, 1), 100, Most, $"14/45 x{pumpkins[i].Count}") { ZenType = 'C' };

        yield return new(1, 1, "Chaos Weapon Combination", (5, 4), 100, ByItems, $"{GEAR} L4+ O4+ x1+; {MIX} x1+; 14/14 x0+; 14/13 x0+")
            { ZenType = 'B', Zen = 10_000, MixOpt = 'B', Desc = mayFall, Advice = mayFall };
        // Level1 is the level of the first source, so the gear must stay first in the text. The
        // truncated step gives 50 for levels 4 to 6, 60 for 7 to 9 and 70 for 10 to 12.
        yield return new(2, 36, "Add 380 item option Create", (-1, -1), 70, sums => 50 + MathF.Truncate((sums.Level1 - 4) / 3f) * 10, $"{GEAR} L4+ O4+ 380; 14/31; 14/42")
            { Zen = 10_000_000, MixOpt = 'C' };
        yield return new(3, 18, "Store", (4, 5), 100, Most, "14/31 x30; 12/30 L2; 12/31 L2") { Zen = 1_000_000_000 };
        // The level of 13/31 tells the two pets apart: 1 for the raven, 0 for the horse.
        yield return new(4, 14, "Dark Raven Resurrection", (1, 1), 60, Most, $"13/31 L1; 14/13 x2; 14/14 x2; 14/22; {MIX}") { ReqLevel = 1, Zen = 1_000_000, TakesCharms = true };
        yield return new(4, 13, "Dark horse Resurrection", (1, 1), 60, Most, $"13/31 L0; 14/13 x5; 14/14 x5; 14/22; {MIX}") { ReqLevel = 1, Zen = 5_000_000, TakesCharms = true };
        // The excellent variant with 50 percent stands before the one for any gear with 20.
        yield return new(5, 34, "Refine", (1, 1), 50, Most, $"{GEAR} exc") { ReqLevel = 1, MixOpt = 'G', Advice = disappears };
        yield return new(5, 34, "Refine", (1, 1), 20, Most, GEAR) { ReqLevel = 1, MixOpt = 'G', Advice = disappears };
        yield return new(6, 35, "Improve Equipment item Restore", (-1, -1), 100, Most, $"{GEAR} harmony") { ReqLevel = 1, ZenType = 'D' };
        yield return new(7, 33, "Refine Gemstone", (1, 1), 80, Most, "14/41") { ReqLevel = 1 };
        foreach (string card in (string[])["14/95", "14/54", "14/92", "14/93"])
            yield return new(8, 40, "Chaos card combination", (2, 4), 100, Most, card) { ReqLevel = 1, Desc = cards };
        yield return new(9, 41, "Cherry Blossoms branches assembly", (2, 4), 100, Most, "14/90 x255") { ReqLevel = 1 };
        // Excellent and set values are added before dividing: 600,000 and 400,000 give 80 + 5 =
        // 85.
        yield return new(10, 42, "Seed Extraction", (1, 1), 90, sums => 80 + (sums.Exc + sums.Set) / 200_000, $"{GEAR} L4+ exc; {GEAR} L4+ set; 14/42; {MIX}; 14/22") { Zen = 1_000_000 };
        yield return new(11, 43, "Seed Sphere Assembly", (1, 1), 90, sums => 80 + sums.NonJewel / 200_000, $"12/60..12/65; 12/70..12/74; {MIX}; 14/22") { Zen = 1_000_000 };
        yield return new(12, 44, "Seed sphere application", (-1, -1), 100, Most, $"0/0..5/511 socket; 12/100..12/128; {MIX}; 14/22") { Zen = 1_000_000, MixOpt = 'H' };
        yield return new(12, 44, "Seed sphere application", (-1, -1), 100, Most, $"6/0..11/511 socket; 12/101..12/129; {MIX}; 14/22") { Zen = 1_000_000, MixOpt = 'I' };
        yield return new(13, 45, "Seed sphere destruction", (-1, -1), 100, Most, $"{GEAR} socket") { Zen = 1_000_000 };

        // A fixed chance: the recipe's own maximum, whatever the items are worth.
        static float Most(RateCalc sums) => sums.Recipe.MaxRate;
        // Items worth 1,000,000 give 50. The divisor equals Div of server rules 1 and 11, so both
        // sides should change together.
        static float ByItems(RateCalc sums) => sums.Item / 20_000;
        // Each part is cut to whole percent by itself: wings worth 6,000,000 and excellent items
        // worth 100,000 give 1 + 2 = 3, not the 4 that cutting the sum would give.
        static float ByWing(RateCalc sums) => MathF.Truncate(sums.Wing / 4_000_000) + MathF.Truncate(sums.Exc / 40_000);
        static BmdRecipe Ticket(int id, string name, (int, int) size, int rate, long zen, string sources) =>
            new(0, id, name, size, rate, Most, sources) { Zen = zen, MixOpt = 'F', TakesCharms = true, Desc = mayLose, Advice = sameLevel };
    }

    /// <summary>"12/0..12/2 L4+ O4 D20 x1-25 exc": a type or a range of types, then level, option, durability, count and marks where they matter.</summary>
    static RecipeSource ReadSource(string text)
    {
        string[] words = text.Split(' ');
        int dots = words[0].IndexOf("..", StringComparison.Ordinal);
        // Both ends of a range belong to it; a single type is a range with equal ends.
        int first = Code(dots < 0 ? words[0] : words[0][..dots]), last = dots < 0 ? first : Code(words[0][(dots + 2)..]);
        // What the text leaves out is unrestricted from 0 to 255, except the count, which is
        // exactly one. The server's notation differs: there a missing level means level 0.
        var source = new RecipeSource(first, last, 0, 255, 0, 255, 0, 255, 1, 1, Mark.None);
        foreach (string word in words[1..])
        {
            Mark? mark = word switch
            {
                "exc" => Mark.Excellent,
                "set" => Mark.Set,
                "380" => Mark.Add380,
                "harmony" => Mark.Harmony,
                "socket" => Mark.Socket,
                _ => null,
            };
            if (mark is { } marks)
            {
                // A mark replaces the one before it, so a source can ask for just one.
                source = source with { Marks = marks };
                continue;
            }
            var (from, to) = Span(word);
            // Any letter other than L, O and D is read as a count, x included.
            source = word[0] switch
            {
                'L' => source with { MinLevel = from, MaxLevel = to },
                'O' => source with { MinOption = from, MaxOption = to },
                'D' => source with { MinDurability = from, MaxDurability = to },
                _ => source with { MinCount = from, MaxCount = to },
            };
        }
        return source;

        static int Code(string text)
        {
            int slash = text.IndexOf('/');
            // A type is group * 512 + number, so "14/17" becomes 7185.
            return new ItemCode(TableText.Int(text[..slash]), TableText.Int(text[(slash + 1)..]));
        }

        static (int, int) Span(string word)
        {
            string range = word[1..];
            int dash = range.IndexOf('-');
            // "x1-25" gives 1 and 25.
            if (dash > 0)
                return (TableText.Int(range[..dash]), TableText.Int(range[(dash + 1)..]));
            // "L4+" means 4 to 255 and "x10" exactly 10. "x0+" gives 0 to 255, which makes the
            // source optional.
            int number = TableText.Int(range.TrimEnd('+'));
            return (number, range.EndsWith('+') ? 255 : number);
        }
    }
}
