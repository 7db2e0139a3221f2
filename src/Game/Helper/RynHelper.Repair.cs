/*
 * Looks through the worn things at most once in 2 seconds and asks the server to repair those with
 * half of their durability or less. Hunt calls RepairEquipment; IsRepairable sorts out the kinds,
 * and SelfRepairCost estimates the price that the hero's money must cover. Each slot remembers its
 * last request, so that it is not asked for again within 10 seconds.
 */
using Orvane.Engine;

namespace Orvane;

// Worn things are repaired on the way, for more money than at the smith.
partial class RynHelper
{
    const int WORN_SLOTS = 12, PET_SLOT = 8, WORN_OUT = 50;

    static readonly double[] repairedAt = new double[WORN_SLOTS];
    static double wearLookedAt;

    static void RepairEquipment()
    {
        if (!Cfg.RepairItem || Clock.Game - wearLookedAt < 2 || NetworkManager.Instance is not { } network)
            return;
        wearLookedAt = Clock.Game;
        for (int slot = 0; slot < WORN_SLOTS; slot++)
        {
            if (slot == PET_SLOT || Clock.Game - repairedAt[slot] < 10 || !Hero.Inventory.TryGetValue(slot, out var item) || !IsRepairable(item))
                continue;
            int most = ItemPrice.MaxDurability(item, RynGameData.Attr(item.Group, item.Number), item.Code);
            // Rounded up: 100 of 200 is 50 and gets repaired, 101 is 51 and waits. The first test
            // also keeps the division from a zero.
            if (most < 1 || (item.Durability * 100 + most - 1) / most > WORN_OUT)
                continue;
            long cost = SelfRepairCost(ItemPrice.Value(item, 2), item.Durability, most);
            // The search goes on, since a thing in a later slot may be cheaper.
            if (Hero.Money < cost)
                continue;
            network.Send(Request.Of(0x34).Byte(slot).Flag(true));
            repairedAt[slot] = Clock.Game;
            Log.Info($"[Helper] reparar casilla {slot} ({item.Name} {item.Durability}/{most}) ~{cost} zen");
        }
    }

    static bool IsRepairable(in StoreItem item) => (item.Group, item.Number) switch
    {
        ( >= 0 and <= 11, _) => true,
        (12, <= 6 or (>= 36 and <= 43) or 49 or 50 or (>= 130 and <= 135)) => true,
        (13, 8 or 9 or 12 or 13 or (>= 21 and <= 28)) => true,
        _ => false,
    };

    /// <summary>
    /// The price grows with the value to the power of 3/4 and with the missing share. A value of
    /// 10000 at 50 of 100 gives 3.5 * 1000 * 0.5 + 1 = 1751, times 2.5 is 4377, cut to 4300.
    /// Nothing missing costs 0.
    /// </summary>
    internal static long SelfRepairCost(long value, int durability, int most)
    {
        double worth = Math.Min(value, 400_000_000);
        float missing = 1 - durability / (float)most;
        long cost = missing > 0 ? (long)(3.5 * Math.Sqrt(worth) * Math.Sqrt(Math.Sqrt(worth)) * missing) + 1 : 0;
        if (durability <= 0)
            cost = (long)(cost * 1.4);
        cost = (long)(cost * 2.5);
        return cost < 100 ? cost : cost < 1000 ? cost / 10 * 10 : cost / 100 * 100;
    }

    static void ResetRepair()
    {
        Array.Fill(repairedAt, LONG_AGO);
        wearLookedAt = 0;
    }
}
