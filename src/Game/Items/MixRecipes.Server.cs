/*
 * Predicts how the server would answer the box, without sending anything. SimulateServer walks the
 * rules of the open NPC, lets TryServer pick the handler for each and copies the first answer
 * without an error into the Result. If all refuse, it falls back to the rate and price of the
 * explained recipe and records why the server's rule of the same number says no. Recipe, BmdRate
 * and BmdZen must therefore be set in the Result beforehand. Handlers take items out of copies, so
 * the box stays whole for the next rule.
 */
namespace Orvane;

partial class MixRecipes
{
    const string SHORT = "faltan ítems", TOO_MANY = "demasiados ítems", WRONG = "combinación de ítems incorrecta";

    /// <summary>What one rule says to the box. An error refuses it.</summary>
    readonly record struct SrvOut(string? Error, int Rate = 0, int Plus = 0, long Zen = 0, bool Vip = false, bool Charm = false);

    static List<SrvRecipe>? srvGoblin;
    /// <summary>
    /// The MixNpc for which the list was built; another NPC makes the property build it anew.
    /// </summary>
    static int srvGoblinFor = -1;

    /// <summary>The rules of the open NPC. Two NPCs share theirs.</summary>
    static List<SrvRecipe> SrvGoblin
    {
        get
        {
            if (srvGoblin is null || srvGoblinFor != MixNpc)
            {
                bool isShared = MixNpc is GOBLIN or PUMPKINS;
                // The order decides which rule wins when several accept, since SimulateServer
                // stops at the first. Higher numbers go first, so 50 is tried before 1.
                srvGoblin = [.. Srv.Where(rule => isShared ? rule.Npc is GOBLIN or PUMPKINS : rule.Npc == MixNpc).OrderByDescending(rule => rule.Num)];
                srvGoblinFor = MixNpc;
            }
            return srvGoblin;
        }
    }

    static void SimulateServer(List<StoreItem> machine, Result result)
    {
        if (machine.Count == 0)
            return;
        foreach (var rule in SrvGoblin)
        {
            var answer = TryServer(rule, machine);
            // A refusal just passes the box on to the next rule.
            if (answer.Error is not null)
                continue;
            (result.Server, result.RateFromServer) = (rule, true);
            (result.Rate, result.Plus, result.Zen, result.VipApplied, result.CharmApplied) = (answer.Rate, answer.Plus, answer.Zen, answer.Vip, answer.Charm);
            return;
        }
        if (result.Recipe is not { } recipe)
            return;
        // Rules and explained recipes are paired by number: Num here, Id there. RateFromServer
        // isn't set on this path.
        result.ServerError = SrvGoblin.Find(rule => rule.Num == recipe.Id) is { } own ? TryServer(own, machine).Error ?? "" : "receta no configurada en el servidor";
        (result.Rate, result.Zen) = (result.BmdRate, result.BmdZen);
    }

    /// <summary>
    /// Handler names not listed here, and the empty one, go through the general requirement check.
    /// </summary>
    static SrvOut TryServer(SrvRecipe rule, List<StoreItem> machine) => rule.Handler switch
    {
        "DevilSquareTicketCrafting" => TryTicket(machine, 7185, 7186, level => level < 5 ? 80 : 70, [200_000, 400_000, 700_000, 1_100_000, 1_600_000, 2_000_000], 100_000),
        "BloodCastleTicketCrafting" => TryTicket(machine, 6672, 6673, _ => 80, [80_000, 150_000, 250_000, 400_000, 600_000, 850_000, 1_050_000], 50_000),
        "IllusionTempleTicketCrafting" => TryTicket(machine, 6705, 6706, _ => 70, [5_000_000, 7_000_000, 9_000_000, 11_000_000, 13_000_000], 3_000_000),
        "FenrirUpgradeCrafting" => TryFenrir(machine),
        _ => TrySimple(rule, machine),
    };

    static SrvOut TrySimple(SrvRecipe rule, List<StoreItem> machine)
    {
        var pool = new List<StoreItem>(machine);
        // Taken out before matching, or it would be left over and refuse the mix. One charm is
        // taken; a second stays in the pool.
        bool hasCharm = Take(pool, QEL_LUCKY_CHARM);
        long rate = rule.Success, money = 0;
        int refs = 0;
        // What needs more items chooses first.
        foreach (var need in rule.Req.OrderByDescending(need => need.AMin))
        {
            var matched = pool.FindAll(item => ReqMatches(rule, need, item));
            int count = matched.Sum(item => SrvCount(item));
            if (count < need.AMin)
                return new(SHORT);
            if (need.AMax >= 1 && count > need.AMax)
                return new(TOO_MANY);
            // With Div the values are summed for the chance below and Bonus isn't called, so
            // additions for luck or excellence don't count in such rules.
            if (rule.Div >= 1)
                money += matched.Sum(item => OldBuyPrice(item));
            else
                rate += Bonus(rule, need, matched, count);
            if (need.Ref != 0)
                refs += matched.Count;
            // Keeps a later requirement from counting the same items again.
            pool.RemoveAll(item => ReqMatches(rule, need, item));
        }
        // Anything no requirement took refuses the mix.
        if (pool.Count > 0)
            return new(WRONG);
        // The three level ranges of this rule allow one item each, so together they could take
        // three; this holds them to one.
        if (rule.Handler == "GuardianOptionCrafting" && refs >= 2)
            return new(TOO_MANY);
        if (rule.Handler == "DinorantCrafting" && machine.Exists(item => TypeOf(item) == HORN_OF_UNIRIA && item.Durability < 255))
            return new(WRONG + " (Uniria sin durabilidad completa)");

        // Replaces Success: items worth 900,000 with Div 20,000 give 45 percent. The cap keeps the
        // quotient within int.
        if (money >= 1)
            rate = Math.Min(money / rule.Div, int.MaxValue);
        // Capped before the VIP and charm bonuses, which can therefore lift the chance above Max.
        if (rule.Max >= 1)
            rate = Math.Min(rate, rule.Max);
        bool isVip = ServerListClient.IsVipServer;
        rate += (isVip ? VipBonus : 0) + (hasCharm ? LuckyCharmBonus : 0);
        // Plus is the part of the Crywolf bonus that still fits below 100: a rate of 95 with a
        // bonus of 10 shows 95 and 5.
        int shown = (int)Math.Min(rate, 100), plus = (int)Math.Max(Math.Min(rate + CrywolfBenefit, 100) - shown, 0);
        // The bonus percent are paid for too: 45 + 5 at 10,000 each cost 500,000 on top of Money.
        return new(null, shown, plus, rule.Money + (long)rule.MoneyPerPct * (shown + plus), isVip, hasCharm);
    }

    static long Bonus(SrvRecipe rule, SrvReq need, List<StoreItem> matched, int count)
    {
        // Pays for items above the minimum: "x0-1 add 50" with one item gives 50.
        long bonus = need.AddP * (count - need.AMin);
        // Whole percent only: a value of 10,000,000 with Div 4,000,000 adds 2.
        if (need.Div >= 1)
            bonus += Math.Min(matched.Sum(item => ItemPrice.Buy(item)) / need.Div, int.MaxValue);
        foreach (var item in matched)
        {
            // Counted by item, not by pieces of a stack. A negative Sock lowers the chance.
            bonus += item.Luck ? rule.Luck : 0;
            bonus += SrvExcellent(item) ? rule.Exc : 0;
            bonus += item.Ancient ? rule.Anc : 0;
            bonus += SocketCount(item) >= 1 ? rule.Sock : 0;
        }
        return bonus;
    }

    static bool ReqMatches(SrvRecipe rule, SrvReq need, in StoreItem item)
    {
        int type = TypeOf(item);
        // An empty list accepts any type; both level bounds are inclusive.
        if (need.Items.Length > 0 && !need.Items.Contains(type) || item.Level < need.LMin || item.Level > need.LMax)
            return false;
        bool fits = ((need.Opts & 1) == 0 || item.OptionLevel >= 1) && ((need.Opts & 2) == 0 || SrvExcellent(item))
            && ((need.Opts & 4) == 0 || item.Raw is { Length: > 4 } raw && (raw[4] & 15) != 0) && ((need.Opts & 8) == 0 || HarmonyByte(item) != 0);
        // For this handler the referenced item must be able to take the 380 option and not have it
        // yet.
        return fits && (rule.Handler != "GuardianOptionCrafting" || need.Ref == 0 || Allows380(type) && !Option380(item));
    }

    /// <summary>Two things of one level and a jewel of chaos; whatever else is in the box does not matter.</summary>
    static SrvOut TryTicket(List<StoreItem> machine, int type1, int type2, Func<int, int> rateOf, int[] prices, int otherwise)
    {
        int first = machine.FindIndex(item => TypeOf(item) == type1), second = machine.FindIndex(item => TypeOf(item) == type2);
        if (first < 0 || second < 0 || machine[first].Level != machine[second].Level || !machine.Exists(item => TypeOf(item) == JEWEL_CHAOS))
            return new(WRONG);
        int level = machine[first].Level;
        bool isVip = ServerListClient.IsVipServer;
        // Prices start at level 2, so level 3 reads the second one; levels below 2 or past the end
        // pay the otherwise price. Charms and the Crywolf bonus play no part here.
        return new(null, Math.Min(rateOf(level) + (isVip ? VipBonus : 0), 100), 0, level >= 2 && level - 2 < prices.Length ? prices[level - 2] : otherwise, isVip);
    }

    static SrvOut TryFenrir(List<StoreItem> machine)
    {
        var gear = machine.FindAll(IsGear);
        int weapons = gear.Count(item => item.Group <= 5);
        if (gear.Count == 0)
            return new(SHORT);
        // Gear must be all weapons (groups 0 to 5) or contain none.
        if (weapons > 0 && weapons < gear.Count)
            return new(WRONG);
        var pool = machine.FindAll(item => !IsGear(item));
        if (!Take(pool, HORN_OF_FENRIR) || !Take(pool, JEWEL_CHAOS))
            return new(SHORT);
        for (int i = 0; i < 5; i++)
        {
            if (!Take(pool, JEWEL_LIFE))
                return new(SHORT);
        }
        if (pool.Count > 0)
            return new(TOO_MANY);
        // One percent for 10,000 zen of selling price, so 500,000 gives 50. The cap of 79 comes
        // before the VIP bonus.
        long rate = Math.Min(gear.Sum(item => ItemPrice.Sell(item)) * 100 / 1_000_000, 79);
        bool isVip = ServerListClient.IsVipServer;
        return new(null, (int)Math.Min(rate + (isVip ? VipBonus : 0), 100), 0, 10_000_000, isVip);

        static bool IsGear(StoreItem item) => item is { Level: >= 4, OptionLevel: >= 1, Group: <= 11 } && Wearable(TypeOf(item));
    }

    static bool SrvExcellent(in StoreItem item) => item.ExcBits != 0 && TypeOf(item) is var type && !IsWingType(type) && type is not (HORN_OF_FENRIR or 6659);
    /// <summary>
    /// For stackable types the durability is the number of pieces.
    /// </summary>
    static int SrvCount(in StoreItem item) => SrvStackableTypes.Contains(TypeOf(item)) ? item.Durability : 1;
    /// <summary>
    /// MixValueOf gives this jewel 0; here it counts in full.
    /// </summary>
    static long OldBuyPrice(in StoreItem item) => TypeOf(item) == JEWEL_LIFE ? 450_000 : MixValueOf(item);

    /// <summary>Takes the first item of a type out of the box.</summary>
    static bool Take(List<StoreItem> pool, int type)
    {
        int at = pool.FindIndex(item => TypeOf(item) == type);
        // When nothing is found the pool stays as it was and the answer is false.
        if (at >= 0)
            pool.RemoveAt(at);
        return at >= 0;
    }
}
