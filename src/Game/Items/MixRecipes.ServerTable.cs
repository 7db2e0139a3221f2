/*
 * Holds the server's mix rules as data, with their item requirements in a short text notation.
 * Building a SrvRecipe sends its text through ReadRequirement, so Req is ready once the table
 * exists. SrvGoblin then picks the rules of the open NPC, TryServer chooses code by Handler, and
 * TrySimple and Bonus read the numbers. The table is built while the class initialises, so a word
 * that can't be read throws there and makes the whole of MixRecipes unusable, not just one rule.
 */
namespace Orvane;

// The rules by which the server really decides, so that the shown chance is true.
partial class MixRecipes
{
    /// <summary>Items that a rule asks for: level and count from and to (0 is no limit), and what they add to the chance.</summary>
    public sealed record SrvReq(int[] Items, int LMin, int LMax, int AMin, int AMax)
    {
        /// <summary>
        /// Zen of item value that adds one percent; 0 adds nothing. Not to be confused with Div of
        /// the rule, which replaces the starting chance.
        /// </summary>
        public int Div { get; init; }
        /// <summary>
        /// Percent for each item above AMin, so with a minimum of 0 the first item already earns
        /// it.
        /// </summary>
        public int AddP { get; init; }
        /// <summary>
        /// The simulation tests just whether this is 0. Other values mark the item that
        /// GuardianOptionCrafting checks and limits to one.
        /// </summary>
        public int Ref { get; init; }
        /// <summary>1 with an option, 2 excellent, 4 ancient, 8 with harmony.</summary>
        public int Opts { get; init; }
    }

    /// <summary>
    /// Num is matched with the Id of an explained recipe, but within one NPC: 42 stands for one
    /// rule at 238 and another at 452. Name is displayed when the server accepts a box that no
    /// explained recipe fits.
    /// </summary>
    public sealed record SrvRecipe(int Npc, int Num, string Name, string Handler, string Requirements)
    {
        public int Money { get; init; }
        /// <summary>
        /// Multiplied by the final percent, Crywolf bonus included, and added to Money.
        /// </summary>
        public int MoneyPerPct { get; init; }
        /// <summary>
        /// The starting chance in percent. In rules with Div it holds only while the items are
        /// worth nothing.
        /// </summary>
        public int Success { get; init; }
        /// <summary>
        /// Upper limit before the VIP and charm bonuses; 0 sets none.
        /// </summary>
        public int Max { get; init; }
        // Added for each item that has it.
        public int Luck { get; init; }
        public int Exc { get; init; }
        public int Anc { get; init; }
        public int Sock { get; init; }
        /// <summary>Above 0 the chance is the value of all items, divided by this.</summary>
        public int Div { get; init; }
        /// <summary>
        /// Read once, when the record is built; a copy made with other Requirements would keep the
        /// old array. The text is empty for rules whose handler inspects the box itself, such as
        /// tickets and the Fenrir upgrade.
        /// </summary>
        public SrvReq[] Req { get; } = Requirements.Length == 0 ? [] : [.. Requirements.Split("; ").Select(ReadRequirement)];
    }

    /// <summary>
    /// Row order matters little, because SrvGoblin sorts by Num. In counts, x1-0 means one or more
    /// and x0-0 any number, even none. A requirement without L takes items of level 0 alone, so
    /// rows that accept any level say L0-15. Rule 3 as an example: one each of 12/15, 14/13 and
    /// 14/14 plus an item of exactly level 9 start at 55 percent; luck makes it 75, which is also
    /// the limit, while a socket without luck makes it 35. The price is 2,000,000 either way.
    /// </summary>
    public static SrvRecipe[] Srv { get; } =
    [
        new(226, 13, "Dark Horse", "DarkHorseCrafting", "14/13 x5-5; 14/14 x5-5; 14/22; 13/31; 12/15") { Money = 5_000_000, Success = 60 },
        new(226, 14, "Dark Raven", "", "14/13 x2-2; 14/14 x2-2; 12/15; 13/31 L1-1; 14/22") { Money = 1_000_000, Success = 60 },
        new(238, 1, "Chaos Weapon", "ChaosWeaponAndFirstWingsCrafting",
            "any L4-15 x1-0 opt 1; 12/15 x1-0; 14/14 x0-0; 14/13 x0-0") { MoneyPerPct = 10_000, Success = 30, Max = 100, Luck = 10, Exc = 20, Anc = 15, Div = 20_000 },
        new(238, 2, "Devil's Square Ticket", "DevilSquareTicketCrafting", ""),
        new(238, 3, "+10 Item Combination", "",
            "12/15; 14/13; 14/14; any L9-9 ref 1") { Money = 2_000_000, Success = 55, Max = 75, Luck = 20, Sock = -20 },
        new(238, 4, "+11 Item Combination", "",
            "14/14 x2-2; 14/13 x2-2; any L10-10 ref 1; 12/15") { Money = 4_000_000, Success = 55, Max = 75, Luck = 20, Sock = -20 },
        new(238, 5, "Dinorant", "DinorantCrafting", "13/2 x10-10; 12/15") { Money = 500_000, Success = 70 },
        new(238, 6, "Fruits", "", "14/22; 12/15") { Money = 3_000_000, Success = 90 },
        new(238, 7, "2nd Level Wings", "SecondWingsCrafting",
            "12/15; 12/0-2, 12/41 L0-15 div 4000000; 13/14; any L4-15 x0-0 div 40000 opt 2") { Money = 5_000_000, Success = 100, Max = 90 },
        new(238, 8, "Blood Castle Ticket", "BloodCastleTicketCrafting", ""),
        new(238, 11, "1st Level Wings", "ChaosWeaponAndFirstWingsCrafting",
            "12/15 x1-0; 2/6, 4/6, 5/7 L4-15 opt 1; 14/14 x0-0; 14/13 x0-0; any L4-15 x0-0 opt 1") { MoneyPerPct = 10_000, Success = 100, Max = 100, Exc = 100, Div = 20_000 },
        new(238, 15, "Potion of Bless", "", "14/13 x1-0 ref 1") { Money = 100_000, Success = 100 },
        new(238, 16, "Potion of Soul", "", "14/14 x1-0 ref 1") { Money = 50_000, Success = 100 },
        new(238, 17, "Life Stone", "", "14/13 x5-5; 14/14 x5-5; 14/31; 12/15") { Money = 5_000_000, Success = 100 },
        new(238, 22, "+12 Item Combination", "",
            "14/14 x3-3; 14/13 x3-3; 12/15; any L11-11 ref 1") { Money = 6_000_000, Success = 50, Max = 70, Luck = 20, Sock = -20 },
        new(238, 23, "+13 Item Combination", "",
            "14/14 x4-4; 14/13 x4-4; 12/15; any L12-12 ref 1") { Money = 8_000_000, Success = 50, Max = 70, Luck = 20, Sock = -20 },
        new(238, 24, "Cape of Lord/Fighter", "SecondWingsCrafting",
            "13/14 L1-1; 12/0-2, 12/41 L0-15 div 4000000; 12/15; any L4-15 x0-0 div 40000 opt 2") { Money = 5_000_000, Success = 100, Max = 90 },
        new(238, 25, "Fenrir Stage 1", "", "13/32 x20-20; 13/33 x20-20; 12/15") { Success = 70 },
        new(238, 26, "Fenrir Stage 2", "", "13/34 x10-10; 13/35 x5-5; 12/15") { Success = 50 },
        new(238, 27, "Fenrir Stage 3", "", "14/16 x3-3; 13/36; 12/15") { Money = 10_000_000, Success = 30 },
        new(238, 28, "Fenrir Upgrade (Stage 4)", "FenrirUpgradeCrafting", ""),
        new(238, 30, "Small Shield Potion", "", "14/3 L0-15 x3-3") { Money = 100_000, Success = 50 },
        new(238, 31, "Medium Shield Potion", "", "14/38 L0-1 x3-3") { Money = 500_000, Success = 30 },
        new(238, 32, "Large Shield Potion", "", "14/39 L0-1 x3-3") { Money = 1_000_000, Success = 30 },
        new(238, 36, "Guardian Option (Level 380)", "GuardianOptionCrafting",
            "14/42; 14/31; any L4-6 x0-1 add 50 ref 136 opt 1; any L10-15 x0-1 add 70 ref 136 opt 1; any L7-9 x0-1 add 60 ref 136 opt 1") { Money = 10_000_000 },
        new(238, 37, "Illusion Temple Ticket", "IllusionTempleTicketCrafting", ""),
        new(238, 38, "3rd Level Wings, Stage 1", "",
            "any L7-15 x1-0 div 300000 opt 5; 14/22; 12/15; 12/3-6, 12/42, 12/49, 13/30 L9-15 opt 1; 12/31") { MoneyPerPct = 200_000, Success = 100, Max = 60 },
        new(238, 39, "3rd Level Wings, Stage 2", "ThirdWingsCrafting",
            "any L9-15 x1-0 div 3000000 opt 3; 12/15; 14/22; 12/31; 12/30; 13/53; 13/52") { MoneyPerPct = 200_000, Success = 100, Max = 40 },
        new(238, 42, "Mirror of Dimensions", "", "14/110 x5-5") { Success = 100 },
        new(238, 46, "Complete Secromicon", "", "14/103; 14/107; 14/105; 14/108; 14/104; 14/106") { Money = 1_000_000, Success = 100 },
        new(238, 49, "+14 Item Combination", "",
            "14/13 x5-5; 14/14 x5-5; any L13-13 ref 1; 12/15") { Money = 10_000_000, Success = 45, Max = 65, Luck = 20, Sock = -20 },
        new(238, 50, "+15 Item Combination", "",
            "14/13 x6-6; 14/14 x6-6; any L14-14 ref 1; 12/15") { Money = 12_000_000, Success = 45, Max = 65, Luck = 20, Sock = -20 },
        new(368, 33, "Gemstone Refinery", "", "14/41") { Success = 80 },
        new(369, 34, "Refine Stone", "RefineStoneCrafting", "any L0-15 x0-32 ref 17; any L0-15 x0-32 ref 34 opt 2") { Success = 100 },
        new(370, 35, "Restore Item (Remove JOH Option)", "RestoreItemCrafting", "any L0-15 opt 8") { Success = 100 },
        new(375, 40, "Chaos Card Combination", "ChaosCardCrafting", "14/54, 14/92-93, 14/95") { Money = 1_000_000, Success = 100 },
        new(450, 41, "Cherry Blossom Event Mix", "", "14/90 x255-255") { Success = 100 },
        new(452, 42, "Seed Creation", "",
            "12/15; any L4-15 div 200000 opt 2; 14/22; any L4-15 div 200000 opt 4; 14/42") { Money = 1_000_000, Success = 80, Max = 90 },
        new(452, 43, "Seed Sphere Creation", "SeedSphereCrafting",
            "12/60-65 L0-15 div 200000 ref 119; 14/22; 12/15; 12/70-74 div 200000 ref 102") { Money = 1_000_000, Success = 80, Max = 90 },
        new(453, 44, "Mount Seed Sphere", "MountSeedSphereCrafting",
            "12/100-129 L0-15 ref 119; 0/26-28, 2/16-17, 4/23, 5/20, 5/30-31, 6/17-20, 7/45-46, 7/49-52, 8/45-52, 9/45-52, 10/45-52, 11/45-52 L0-15 ref 136; 14/22; 12/15") { Money = 1_000_000, Success = 100 },
        new(453, 45, "Remove Seed Sphere", "RemoveSeedSphereCrafting",
            "0/26-28, 2/16-17, 4/23, 5/20, 5/30-31, 6/17-20, 7/45-46, 7/49-52, 8/45-52, 9/45-52, 10/45-52, 11/45-52 L0-15 ref 136") { Money = 1_000_000, Success = 100 },
        new(467, 51, "10 Pumpkin of Luck -> Jewel of Bless + Jewel of Soul", "", "14/45 x10-10") { Success = 100 },
        new(467, 52, "8 Pumpkin of Luck -> Jewel of Chaos", "", "14/45 x8-8") { Success = 100 },
        new(467, 53, "12 Pumpkin of Luck -> Jack O'lantern Transformation Ring", "", "14/45 x12-12") { Success = 100 },
        new(467, 54, "14 Pumpkin of Luck -> Jewel of Creation", "", "14/45 x14-14") { Success = 100 },
        new(467, 55, "16 Pumpkin of Luck -> Wizard's Ring", "", "14/45 x16-16") { Success = 100 },
        new(467, 56, "18 Pumpkin of Luck -> Jewel of Guardian", "", "14/45 x18-18") { Success = 100 },
        new(467, 57, "20 Pumpkin of Luck -> Jewel of Harmony", "", "14/45 x20-20") { Success = 100 },
        new(710, 201, "10 Box of Rurovu +5 -> Cofre Esmeralda", "", "14/11 L12-12 x10-10") { Success = 100 },
        new(711, 202, "25 Box of Rurovu +5 -> Cofre Diamante", "", "14/11 L12-12 x25-25") { Success = 100 },
        new(467, 58, "24 Pumpkin of Luck -> Pet Unicorn", "", "14/45 x24-24") { Success = 100 },
        new(467, 59, "28 Pumpkin of Luck -> Pet Panda", "", "14/45 x28-28") { Success = 100 },
        new(467, 60, "32 Pumpkin of Luck -> Pet Skeleton", "", "14/45 x32-32") { Success = 100 },
    ];

    /// <summary>"12/0-2, 13/30 L4-15 x1-0 div 300 add 50 ref 1 opt 2": items or any, then what differs from one item of level 0.</summary>
    static SrvReq ReadRequirement(string text)
    {
        // Closing up the list keeps it in one word when the text is split at spaces: "12/0-2,
        // 12/41 L0-15 div 4000000" becomes "12/0-2,12/41", "L0-15", "div" and "4000000". The next
        // line restores the commas with spaces for TypeCodes.
        string[] words = text.Replace(", ", ",").Split(' ');
        // Starts from exactly one item of level 0; the words that follow override this. For "any"
        // the type list stays empty, which ReqMatches takes as every type.
        var requirement = new SrvReq(words[0] == "any" ? [] : [.. TypeCodes(words[0].Replace(",", ", "))], 0, 0, 1, 1);
        for (int i = 1; i < words.Length; i++)
        {
            // The four named words take the next word as their number, hence the ++i. L and x need
            // both bounds: "x5-5" is read, "x5" ends in the FormatException, unlike in the
            // notation of ReadSource. If a word appears twice, the later one wins.
            requirement = words[i] switch
            {
                "div" => requirement with { Div = TableText.Int(words[++i]) },
                "add" => requirement with { AddP = TableText.Int(words[++i]) },
                "ref" => requirement with { Ref = TableText.Int(words[++i]) },
                "opt" => requirement with { Opts = TableText.Int(words[++i]) },
                ['L', .. var levels] when levels.Split('-') is [var from, var to] => requirement with { LMin = TableText.Int(from), LMax = TableText.Int(to) },
                ['x', .. var counts] when counts.Split('-') is [var from, var to] => requirement with { AMin = TableText.Int(from), AMax = TableText.Int(to) },
                _ => throw new FormatException(text),
            };
        }
        return requirement;
    }
}
