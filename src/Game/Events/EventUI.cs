namespace Orvane;

/// <summary>Timed events: when they begin, how a match stands, how it ended.</summary>
static partial class EventUI
{
    /// <summary>A match ends with the session in the world, also when the connection was lost.</summary>
    public static void OnCharacterList() { }

    public static void Reset() { }
}
