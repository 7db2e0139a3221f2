using Orvane.Engine;

namespace Orvane;

// What the helper picks up.
partial class RynHelper
{
    const double GIVES_UP = 4, IGNORES = 30;
    const int EVERYBODYS = 253;

    static readonly Dictionary<ushort, double> ignoredThings = [];
    static ushort currentThing;
    static double currentSince;

    /// <summary>True while there is something to pick up.</summary>
    static bool CollectLoot(PlayerController hero)
    {
        if (NearestThing(hero) is not { } thing)
            return false;
        if (thing.ServerId != currentThing)
            (currentThing, currentSince) = (thing.ServerId, Clock.Game);
        if (Clock.Game - currentSince > GIVES_UP)
            IgnoreCurrent();
        else if (!hero.HasPickTarget)
            hero.PickUp(thing);
        return true;
    }

    /// <summary>The server refused it: the bag is full, or it is somebody else's. Others may still be had.</summary>
    public static void OnPickupFailed(int reason)
    {
        if (Running && reason != EVERYBODYS && currentThing != 0)
            IgnoreCurrent();
    }

    static void IgnoreCurrent()
    {
        ignoredThings[currentThing] = Clock.Game + IGNORES;
        currentThing = 0;
    }

    static GroundItem? NearestThing(PlayerController hero)
    {
        GroundItem? found = null;
        int nearest = Math.Max(Cfg.ObtainRange, 1) + 1;
        foreach (var thing in GroundItems.All)
        {
            int distance = Distance(hero, thing.TileX, thing.TileY);
            if (distance < nearest && !(ignoredThings.TryGetValue(thing.ServerId, out double until) && until > Clock.Game) && IsWanted(thing))
                (found, nearest) = (thing, distance);
        }
        return found;
    }

    static bool IsWanted(GroundItem thing)
    {
        var item = thing.Item;
        if (Cfg.PickAll)
            return true;
        if (thing.IsZen)
            return Cfg.PickZen;
        if (!Cfg.PickSelected)
            return false;
        if (Cfg.PickJewel && (item.Group, item.Number) is (12, 15) or (14, 13 or 14 or 16 or 22 or 31 or (>= 41 and <= 44)))
            return true;
        if (Cfg.PickExcellent && item.Excellent || Cfg.PickAncient && item.Ancient)
            return true;
        if (!Cfg.PickExtra)
            return false;
        foreach (string part in Cfg.ExtraItems)
        {
            if (!string.IsNullOrWhiteSpace(part) && item.Name.Contains(part.Trim(), StringComparison.OrdinalIgnoreCase))
                return true;
        }
        return false;
    }

    static void ForgetLoot()
    {
        ignoredThings.Clear();
        currentThing = 0;
    }

    static void ResetLoot() => ForgetLoot();
}
