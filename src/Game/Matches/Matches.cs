using Orvane.Engine;

namespace Orvane;

/// <summary>Timed events: when they begin, how a match stands, how it ended, and what special people offer.</summary>
static partial class Matches
{
    /// <summary>A match ends with the session in the world, also when the connection was lost. When events begin is still known.</summary>
    public static void OnCharacterList()
    {
        EventMusic.ClearAll();
        (matchState, countdownKind) = (-1, -1);
        Result = null;
        EventEntry.CastleQuestion = null;
        Messages.Waiting.Clear();
        Banners.Shown.Clear();
        Invasions.EndInvasions();
        ForgetQuestions();
        ImperialFortress.Leave();
        InvasionSky.Announce(0);
    }

    public static void Reset()
    {
        OnCharacterList();
        panelFrame = -2;
    }

    public const double LONG_AGO = -999;

    public static void Send(byte[] message) => NetworkManager.Instance?.Send(message);

    /// <summary>An answer that the player must not miss: in the middle of the screen, and to read again in the chat.</summary>
    public static void Refuse(string text)
    {
        Messages.Show(text);
        Chat.AddChat("", text, whisper: false);
    }

    public static void OnMapChanged(int oldMap, int newMap)
    {
        if (oldMap == newMap)
            return;
        MapAttributes.Invalidate(newMap);
        if (IsEventMusicMap(oldMap))
            EventMusic.ClearAll();
        if (newMap is >= 65 and <= 68)
            EventMusic.OnEventState(EventMusicKind.Doppelganger, 1);
        if (!MapNumbers.IsBloodCastle(newMap) && !MapNumbers.IsChaosCastle(newMap))
            matchState = -1;
        // What was counted down before the match began goes on where it takes place.
        if (MapNumbers.IsMatch(oldMap))
            countdownKind = -1;
        castleStage = 0;
        ImperialFortress.OnMapChanged(oldMap, newMap);
        InvasionSky.Announce(0);
    }

    static bool IsEventMusicMap(int map) => map is 30 or 34 or 39 or (>= 45 and <= 50) or 58 or (>= 65 and <= 68);
}
