/*
 * Brings the monsters of an event into the world and takes them out again. Turn calls Invade,
 * which lets Arrive or Depart change the invaders list and then tells the players. The sky, the
 * reports and IsBeaten are all worked out from that list, and KeepHours ends an event early once
 * IsBeaten finds none of its members left.
 */
namespace Orvane.Practice;

// Monsters that come with an event. The sky shows them, and whoever asks learns where they still stand.
partial class PracticeServer
{
    /// <summary>Who came, group by group.</summary>
    readonly List<(Invaders Group, Creature[] Members)> invaders = [];

    /// <summary>The groups of which the client keeps a list.</summary>
    internal (Invaders Group, int Alive)[] ReportedInvaders =>
        [.. invaders.Where(one => Invaders.Of(one.Group.Event).Number > 0).Select(one => (one.Group, one.Members.Count(member => member.IsThere)))];

    /// <summary>Nobody is left of those who came.</summary>
    bool IsBeaten(int kind) => invaders.Exists(one => one.Group.Event == kind) && invaders.TrueForAll(one => one.Group.Event != kind || !Array.Exists(one.Members, member => member.IsThere));

    void Invade(int kind, bool begins)
    {
        // Taken from the fixed table, not from invaders, which no longer holds the event after
        // Depart.
        int[] maps = [.. Invaders.All.Where(group => group.Event == kind).Select(group => group.Map).Distinct()];
        if (begins)
            Arrive(kind);
        else
            Depart(kind);
        // Only after the list has changed, since Sky reads it.
        foreach (int map in maps)
            Tell(map, _ => Sky(map));
        string places = string.Join(", ", maps.Select(map => WarpTable.All.First(warp => warp.Map == map).Name));
        Each(player => player.SayAsServer($"[{places}] {Invaders.Of(kind).Title} {(begins ? "comenzó" : "terminó")}", kind: 0));
    }

    void Arrive(int kind)
    {
        foreach (var group in Invaders.All.Where(group => group.Event == kind))
            invaders.Add((group, [.. Pack.Around(group.X, group.Y, group.Count).Select(place => Land(group, place))]));
        if (kind == Invaders.GOLDEN)
        {
            // Each boss becomes a group of one, so that Depart and IsBeaten treat it like the
            // others.
            foreach (var boss in Boss.All.Where(boss => boss.Tab == Boss.GOLDEN))
                invaders.Add((new(kind, boss.Name, boss.Map, boss.Type, boss.X, boss.Y, boss.Level, 1, 1, null), [Land(boss.Specimen())]));
        }
    }

    Creature Land(Invaders group, (int X, int Y) place)
    {
        // Tries eight tiles along X, from 100 to 107 for a place at 100, and takes the first free
        // one; if none is, the place itself.
        const int STEPS = 8;
        // Trees and stones stand about.
        int x = Enumerable.Range(place.X, STEPS).FirstOrDefault(x => World.Grounds.IsFree(group.Map, x, place.Y), place.X);
        return Land(new(group.Type, x, place.Y, direction: 1, group.Toughness * Pack.HealthAt(group.Level), group.Level) { Map = group.Map, IsMortal = true, Prize = group.Prize });
    }

    Creature Land(Creature creature)
    {
        Show(World.Add(creature));
        return creature;
    }

    void Depart(int kind)
    {
        foreach (var (group, members) in invaders.Where(one => one.Group.Event == kind))
        {
            foreach (var member in members)
            {
                // The dead are removed too, but only those still there are announced as leaving.
                World.Creatures.Remove(member);
                if (member.IsThere)
                    Tell(group.Map, _ => GameSession.Leaves(member.Id));
            }
        }
        // After the loop, because removing during it would break the enumeration.
        invaders.RemoveAll(one => one.Group.Event == kind);
    }

    /// <summary>What flies over a map: dragons, red or golden, or nothing.</summary>
    internal Packet Sky(int map) => Packet.Short(5, 0x0B).Byte(3, IsInvaded(map) ? 1 : 0).Byte(4, SkyOver(map));

    internal bool IsInvaded(int map) => SkyOver(map) > 0;

    /// <summary>
    /// The highest value wins where events share a map. DefaultIfEmpty gives 0 for a map without
    /// groups, where Max alone would throw. Fallen groups count until Depart removes them.
    /// </summary>
    int SkyOver(int map) => invaders.Where(one => one.Group.Map == map).Select(one => Invaders.Of(one.Group.Event).Sky).DefaultIfEmpty().Max();
}
