/*
 * Chooses the nearest wanted item on the ground and has the hero fetch it. Hunt calls CollectLoot,
 * or just NearestThing while the hero is still acting. The item being tried and the time it was
 * chosen are kept from step to step. One that takes too long, can't be reached or is refused gets
 * a time in HelperSkipsUntil, and NearestThing passes over it until then.
 */
using Orvane.Engine;

namespace Orvane;

// What the helper picks up.
partial class RynHelper
{
    const double GIVES_UP = 4, IGNORES = 30;
    const int EVERYBODYS = 253;

    static GroundItem? currentThing;
    static double currentSince;

    /// <summary>True while there is something to pick up.</summary>
    static bool CollectLoot(PlayerController hero)
    {
        if (NearestThing(hero) is not { } thing)
            return false;
        // The way is checked just once, when the choice changes; later steps rely on the time
        // limit.
        bool isNew = thing != currentThing;
        if (isNew)
            (currentThing, currentSince) = (thing, Clock.Game);
        if (Clock.Game - currentSince > GIVES_UP || isNew && !hero.CanReach(thing.TileX, thing.TileY))
            IgnoreCurrent(hero);
        else if (!hero.HasPickTarget)
            hero.PickUp(thing);
        // True also when the item was given up just now: Hunt ends this step, and the next one
        // looks for another.
        return true;
    }

    /// <summary>The server refused it: the bag is full, or it is somebody else's. Others may still be had.</summary>
    public static void OnPickupFailed(int reason)
    {
        if (Running && reason != EVERYBODYS && Hero.Figure is { } hero)
            IgnoreCurrent(hero);
    }

    /// <summary>He no longer wants to go there, either.</summary>
    static void IgnoreCurrent(PlayerController hero)
    {
        // The waiting time is kept on the item itself. Without a current item nothing is marked,
        // but the pickup is still cleared.
        currentThing?.HelperSkipsUntil = Clock.Game + IGNORES;
        currentThing = null;
        hero.ClearPickup();
    }

    static GroundItem? NearestThing(PlayerController hero)
    {
        GroundItem? found = null;
        // One more than the range, because the comparison below is strict: with a range of 3 it
        // starts at 4, and an item 3 tiles away still counts.
        int nearest = Math.Max(Cfg.ObtainRange, 1) + 1;
        foreach (var thing in GroundItems.All)
        {
            int distance = Distance(hero, thing.TileX, thing.TileY);
            if (distance < nearest && Clock.Game >= thing.HelperSkipsUntil && IsWanted(thing))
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
        // Reached with PickSelected on and for things other than zen; any one of the following
        // rules is enough.
        if (Cfg.PickJewel && (item.Group, item.Number) is (12, 15) or (14, 13 or 14 or 16 or 22 or 31 or (>= 41 and <= 44)))
            return true;
        if (Cfg.PickExcellent && item.Excellent || Cfg.PickAncient && item.Ancient)
            return true;
        if (!Cfg.PickExtra)
            return false;
        foreach (string part in Cfg.ExtraItems)
        {
            // A blank entry has to be skipped, as an empty part would be found in any name.
            if (!string.IsNullOrWhiteSpace(part) && HasPart(item.Name, part.Trim()))
                return true;
        }
        return false;
    }

    /// <summary>The record that the server keeps has a "?" in place of each letter with an accent.</summary>
    internal static bool HasPart(string name, string part)
    {
        // A part longer than the name makes the limit negative, so the loop doesn't run and the
        // answer is false. "Poci?n" finds "Poción", since "?" fits any one character.
        for (int start = 0; start <= name.Length - part.Length; start++)
        {
            int same = 0;
            while (same < part.Length && (part[same] == '?' || char.ToUpperInvariant(part[same]) == char.ToUpperInvariant(name[start + same])))
                same++;
            if (same == part.Length)
                return true;
        }
        return false;
    }

    static void ForgetLoot()
    {
        currentThing = null;
        // Items that were set aside may be tried again at once.
        foreach (var thing in GroundItems.All)
            thing.HelperSkipsUntil = 0;
    }

    static void ResetLoot() => ForgetLoot();
}
