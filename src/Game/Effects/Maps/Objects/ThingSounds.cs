namespace Orvane;

/// <summary>Objects of the maps that whoever stands near can hear.</summary>
static class ThingSounds
{
    /// <summary>Adds the numbers of their loops in the sound table.</summary>
    public static void AddNear(GamePoint hero, float range, HashSet<int> into)
    {
        foreach (var thing in PlacedThing.All)
        {
            if (SoundOf(thing.Map, thing.Type) is > 0 and var sound && thing.Place.Along(hero) <= range)
                into.Add(sound);
        }
    }

    static int SoundOf(int map, int type) => (map, type) switch
    {
        (37, 46) => 616,
        (37, 77) => 614,
        (37, 92) => 615,
        (37, 98) => 617,
        (38, 9) => 658,
        (38, 31 or 35 or 36 or 37) => 659,
        _ => 0,
    };
}
