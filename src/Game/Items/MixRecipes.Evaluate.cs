/*
 * Evaluate turns the contents of the mix box into a Result for the window. It merges like items
 * into groups, takes the first recipe of Goblin that they fulfil exactly, and lets Rate work out
 * chance and cost. ShowSimilar then finds the closest recipe and tells how far each of its sources
 * is filled, whether or not one matched. The checks share TestCount in the groups as scratch
 * space: each sets it anew at its start and leaves it changed.
 */
namespace Orvane;

// Finds out what the items in a mix box make.
partial class MixRecipes
{
    /// <summary>
    /// Slots 0 to 31 belong to the box; items in higher slots are ignored.
    /// </summary>
    const int BOX = 32;

    static List<BmdRecipe>? goblin;
    /// <summary>
    /// The MixType the kept list was made for; another one makes the getter build it again.
    /// </summary>
    static int goblinFor = -1;

    /// <summary>The recipes of the open window. The goblin offers three kinds.</summary>
    public static List<BmdRecipe> Goblin
    {
        get
        {
            // Above 2 only the recipes of that very type are offered, otherwise types 0, 1 and 2
            // together. The sort is stable, so recipes of one type keep their order, and that
            // order decides which match Evaluate finds first.
            if (goblin is null || goblinFor != MixType)
                (goblin, goblinFor) = ([.. Bmd.Where(recipe => MixType > 2 ? recipe.Type == MixType : recipe.Type < 3).OrderBy(recipe => recipe.Type)], MixType);
            return goblin;
        }
    }

    public static Result Evaluate(List<StoreItem> machine)
    {
        var result = new Result { NameLine1 = "Improper items for combination" };
        // FindAll makes a new list, so taking out the luck jewels below leaves the caller's list
        // as it was.
        var used = machine.FindAll(item => item.Slot < BOX);
        // This is asked before the luck jewels go, so a box with nothing but them does not count
        // as empty.
        result.Empty = used.Count == 0;
        result.LuckJewels = Math.Min(used.Count(item => TypeOf(item) == QEL_JEWEL_OF_LUCK), JewelOfLuckMax);
        used.RemoveAll(item => TypeOf(item) == QEL_JEWEL_OF_LUCK);
        var groups = Group(used);

        foreach (var recipe in Goblin)
        {
            // The first match ends the search, even if a later recipe would fit too.
            if (CheckRecipeSub(recipe, groups, out int firstLevel))
            {
                result.Recipe = recipe;
                Rate(result, recipe, groups, firstLevel);
                break;
            }
        }
        // This has to follow the search, because a tie in likeness goes to the recipe that
        // matched.
        ShowSimilar(result, groups);
        SimulateServer(used, result);
        return result;
    }

    static List<MixItem> Group(List<StoreItem> items)
    {
        var groups = new List<MixItem>();
        foreach (var item in items)
        {
            // The lucky charm only counts for the server.
            if (TypeOf(item) == QEL_LUCKY_CHARM)
                continue;
            var next = MixItem.From(item);
            // Like items become one group with summed value and count, which recipes then take or
            // leave as a whole.
            if (groups.Find(next.SameAs) is { } same)
            {
                same.MixValue += next.MixValue;
                same.Count += next.Count;
            }
            else
            {
                groups.Add(next);
            }
        }
        return groups;
    }

    static void Rate(Result result, BmdRecipe recipe, List<MixItem> groups, int firstLevel)
    {
        // One lucky group is enough to set Luck for the whole mix.
        var sums = new RateCalc(recipe) { Level1 = firstLevel, Luck = groups.Exists(group => group.Luck) };
        foreach (var group in groups)
        {
            // The sums overlap: an excellent piece of equipment counts in Item, Exc, Equip and, if
            // it is no jewel, NonJewel.
            sums.Item += group.MixValue;
            sums.Exc += group.Marks.HasFlag(Mark.Excellent) ? group.MixValue : 0;
            sums.Set += group.Marks.HasFlag(Mark.Set) ? group.MixValue : 0;
            sums.Equip += group.Equipment ? group.MixValue : 0;
            sums.Wing += group.Wing ? group.MixValue : 0;
            sums.NonJewel += group.Jewel ? 0 : group.MixValue;
        }
        // MaxRate limits only the formula. If that gives 90 with a MaxRate of 80, ten charms still
        // lift the rate to 90, and only the last limit of 100 holds for everything. A rate below 1
        // gets no VIP bonus.
        int rate = Math.Min((int)recipe.Formula(sums), recipe.MaxRate);
        if (rate >= 1 && ServerListClient.IsVipServer)
            rate += VipBonus;
        if (recipe.TakesCharms)
            rate += groups.Where(group => group.Charm).Sum(group => group.Count);
        result.BmdRate = Math.Min(rate, 100);
        // Kind B costs its zen for each percent of the limited rate: 10,000 at 70 percent makes
        // 700,000.
        result.BmdZen = recipe.ZenType switch { 'A' or 'C' => recipe.Zen, 'B' => recipe.Zen * result.BmdRate, _ => 0 };
        result.NameLine1 = recipe.MixOpt == 'C' ? "Add 380 item option" : recipe.Name;
        result.TypeLabel = recipe.Type switch { 0 => "Regular Combination", 1 => "Chaos Weapon Combination", 2 => "Add 380 item option", _ => MixTitle };
        result.Desc.AddRange(recipe.Desc);
    }

    /// <summary>
    /// All bounds are inclusive. The item needs every mark the source names but may carry others as
    /// well.
    /// </summary>
    static bool CheckItem(in RecipeSource source, MixItem item) =>
        item.Type >= source.FirstType && item.Type <= source.LastType && item.Level >= source.MinLevel && item.Level <= source.MaxLevel
        && item.Durability >= source.MinDurability && item.Durability <= source.MaxDurability
        && item.Option >= source.MinOption && item.Option <= source.MaxOption && (item.Marks & source.Marks) == source.Marks;

    /// <summary>Whether the groups make the recipe exactly. A group is taken whole or not at all.</summary>
    static bool CheckRecipeSub(BmdRecipe recipe, List<MixItem> groups, out int firstLevel)
    {
        firstLevel = 0;
        groups.ForEach(group => group.TestCount = group.Count);
        for (int i = 0; i < recipe.Src.Length; i++)
        {
            var source = recipe.Src[i];
            int got = 0;
            foreach (var group in groups)
            {
                // A group that would exceed the maximum is passed over, not split: with a maximum
                // of 3, groups of 2, 2 and 1 give the first and the last. The middle one must then
                // suit a later source, or the recipe fails.
                if (group.TestCount < 1 || !CheckItem(source, group) || got + group.TestCount > source.MaxCount)
                    continue;
                got += group.TestCount;
                group.TestCount = 0;
                // If the first source takes several groups, the level of the last one stays.
                if (i == 0)
                    firstLevel = group.Level;
            }
            // The first source is never optional.
            if (got < source.MinCount || got == 0 && i == 0)
                return false;
        }
        return !LeavesSomething(recipe, groups);
    }

    /// <summary>
    /// Charms may remain only where the recipe takes them; any other group with a count left spoils
    /// it.
    /// </summary>
    static bool LeavesSomething(BmdRecipe recipe, List<MixItem> groups) =>
        groups.Exists(group => group.TestCount >= 1 && !(group.Charm && recipe.TakesCharms) && !(group.ChaosCharm && recipe.TakesChaosCharms));

    /// <summary>How close the groups come to a recipe. What is missing of each source stays in the array.</summary>
    static int SimilaritySub(BmdRecipe recipe, List<MixItem> groups, int[] missing)
    {
        // Unlike the exact check, this one lets a group be too large or too small and only scores
        // it.
        groups.ForEach(group => group.TestCount = group.Count);
        int score = 0;
        for (int i = 0; i < recipe.Src.Length; i++)
        {
            var source = recipe.Src[i];
            foreach (var group in groups)
            {
                if (group.TestCount < 1 || !CheckItem(source, group))
                    continue;
                // A fitting group gives 10 points for the first source, 5 for the second and 3 for
                // later ones, but just 1 if it is the chaos jewel or too many.
                score += group.Type == JEWEL_CHAOS || source.MaxCount < group.TestCount ? 1 : i switch { 0 => 10, 1 => 5, _ => 3 };
                if (missing[i] < 1)
                    continue;
                missing[i] -= group.TestCount;
                // A group of 3 for a maximum of 1 leaves 2 for later sources, and if they remain
                // the score is 0. A group of 2 for a maximum of 5 falls to -3, which counts as
                // used up, while 3 stay missing.
                group.TestCount -= source.MaxCount;
            }
        }
        return LeavesSomething(recipe, groups) ? 0 : score;
    }

    static void ShowSimilar(Result result, List<MixItem> groups)
    {
        int bestScore = 0;
        int[] missing = [];
        foreach (var recipe in Goblin)
        {
            // Each recipe gets an array of its own, since the best one's is kept for the states
            // below.
            int[] left = Array.ConvertAll(recipe.Src, source => source.MaxCount);
            int score = SimilaritySub(recipe, groups, left);
            // One common jewel is no likeness.
            if (score > 1 && (score > bestScore || score == bestScore && recipe == result.Recipe))
                (result.Similar, bestScore, missing) = (recipe, score, left);
        }
        if (result.Similar is not { } similar)
            return;
        for (int i = 0; i < similar.Src.Length; i++)
            result.Sources.Add(new(SourceName(similar.Src[i]), StateOf(similar.Src[i], missing[i], result.Empty)));
        // A matching recipe has already put its description there, so advice is added only without
        // one.
        if (result.Recipe is null)
            result.Desc.AddRange(similar.Advice);
    }

    static SourceState StateOf(in RecipeSource source, int missing, bool isEmpty)
    {
        bool isOptional = source.MinCount == 0;
        // Nothing of this source has been put in, which matters less if it is optional.
        if (isEmpty || missing == source.MaxCount)
            return isOptional ? SourceState.Partially : SourceState.No;
        // A source that needs fewer than two is met by anything put in. Others must reach the
        // maximum: 6 of 10 is Partially.
        return missing < 1 || source.MinCount < 2 ? SourceState.Yes : SourceState.Partially;
    }

    static string SourceName(in RecipeSource source)
    {
        string name = RynGameData.ItemName(new ItemCode(source.FirstType));
        // The range 0 to 255 stands for no limit and is left out of the name.
        bool anyLevel = (source.MinLevel, source.MaxLevel) == (0, 255), anyOption = (source.MinOption, source.MaxOption) == (0, 255);
        string durability = source.MinDurability == source.MaxDurability ? $"({source.MinDurability})" : "";
        bool isExact = source.FirstType == source.LastType && (anyLevel || source.MinLevel == source.MaxLevel) && (anyOption || source.MinOption == source.MaxOption);
        if (isExact)
            name += (source.MinLevel >= 1 && source.MinLevel == source.MaxLevel ? $" +{source.MinLevel}" : "") + durability;
        else
            name = (LabelOf(source) ?? name) + durability + (anyLevel ? "" : Range(" +", source.MinLevel, source.MaxLevel, "")) + (anyOption ? "" : Range(" +", source.MinOption, source.MaxOption, " Option"));

        // One to one reads x1, 0 to 5 reads x5 Maximum, 1 to 255 reads x1 Minimum and 2 to 4 reads
        // x2~4. The range 0 to 255 is caught first, as Range would call it x255 Maximum.
        string count = (source.MinCount, source.MaxCount) == (0, 255) ? " (Rate increase)" : Range(" x", source.MinCount, source.MaxCount, "");
        // Only the first mark that fits gives a prefix, so a source with both Socket and Excellent
        // reads Socket.
        string prefix = source.Marks switch
        {
            _ when source.Marks.HasFlag(Mark.Socket) => "Socket ",
            _ when source.Marks.HasFlag(Mark.Harmony) => "Improve ",
            _ when source.Marks.HasFlag(Mark.Set) => "Set ",
            _ when source.Marks.HasFlag(Mark.Excellent) => "Excellent ",
            _ => "",
        };
        return prefix + name + count;

        static string Range(string sign, int from, int to, string unit) =>
            from == to ? $"{sign}{from}{unit}" : from == 0 ? $"{sign}{to}{unit} Maximum" : to == 255 ? $"{sign}{from}{unit} Minimum" : $"{sign}{from}~{to}{unit}";
    }

    /// <summary>
    /// The Add380 mark goes before the type range. Ranges must agree at both ends, and null lets
    /// SourceName fall back on the name of the first type.
    /// </summary>
    static string? LabelOf(in RecipeSource source) => source.Marks.HasFlag(Mark.Add380) ? "380 Level item" : (source.FirstType, source.LastType) switch
    {
        (0, 3071) => "Weapon item",
        (0, 6143 or 7167) => "Equipment item",
        (3072, 6143) => "Defense item",
        (6144, 6146) or (6185, 6185) => "Basic wing",
        (6147, 6150) or (6186, 6186) => "2nd Wing",
        (1030, 1030) or (2054, 2054) or (2567, 2567) => "Chaos weapon",
        (6204, 6209) => "Seed",
        (6214, 6218) => "Sphere",
        _ => null,
    };
}
