using Orvane.Engine;

namespace Orvane;

enum EventMusicKind { Crywolf, Zeruvuz, IllusionTemple, Doppelganger, Raklion, CastleSiege }

/// <summary>How far each timed event is, as far as its music goes. On the map of an event this comes before the map's own music.</summary>
static class EventMusic
{
    const int RAKLION_READY = 4, RAKLION_END = 10;

    /// <summary>The last state that the server told; without an entry it told none.</summary>
    static readonly Dictionary<EventMusicKind, int> state = [];

    static bool raklionBoss;

    public static void OnEventState(EventMusicKind kind, int st)
    {
        state[kind] = st;
        if (kind == EventMusicKind.Raklion && st is RAKLION_READY or RAKLION_END)
            raklionBoss = st == RAKLION_READY;
        Log.Info($"[EventMusic] {kind} estado {st}");
    }

    public static void Reset() => ClearAll();

    public static void ClearAll()
    {
        state.Clear();
        raklionBoss = false;
    }

    /// <summary>-1 when the server told none.</summary>
    public static int Get(EventMusicKind kind) => state.GetValueOrDefault(kind, -1);

    /// <summary>False when no event belongs to the map. An event may want silence: then there is no track.</summary>
    public static bool TryGet(int map, out string? track, out bool loop)
    {
        (bool isEvent, track, loop) = map switch
        {
            30 => (true, IsSiege ? "charge" : "castle", true),
            34 => (true, Get(EventMusicKind.Crywolf) switch
            {
                2 => "crywolf_before-01",
                3 => "crywolf_ready-02",
                4 => "crywolf_back-03",
                5 => null,
                _ => "crywolf1st",
            }, true),
            39 => (true, Get(EventMusicKind.Zeruvuz) switch
            {
                1 or 2 => "ZeruvuzMayaBattle",
                3 => "ZeruvuzNightmareBattle",
                _ => "ZeruvuzTower",
            }, true),
            >= 45 and <= 50 => (true, Get(EventMusicKind.IllusionTemple) switch
            {
                0 => null,
                >= 2 and <= 4 => "cursedtempleplay",
                _ => "cursedtemplewait",
            }, true),
            58 => (true, raklionBoss ? "Raklion_Hatchery" : null, !raklionBoss),
            >= 65 and <= 68 => (true, Get(EventMusicKind.Doppelganger) == 0 ? null : "iDoppelganger", true),
            _ => (false, (string?)null, true),
        };
        return isEvent;
    }

    /// <summary>Whether the track is event music of this map.</summary>
    public static bool Owns(int map, string? track) => track is not null && map switch
    {
        30 => track is "castle" or "charge",
        34 => track.StartsWith("crywolf", StringComparison.Ordinal),
        39 => track.StartsWith("Zeruvuz", StringComparison.Ordinal),
        >= 45 and <= 50 => track.StartsWith("cursedtemple", StringComparison.Ordinal),
        58 => track == "Raklion_Hatchery",
        >= 65 and <= 68 => track == "iDoppelganger",
        _ => false,
    };

    static bool IsSiege => state.TryGetValue(EventMusicKind.CastleSiege, out int siege) ? siege == 1 : CharacterModelFactory.CastleSiegeActive;
}
