namespace Orvane;

/// <summary>Timed events: when they begin, how a match stands, how it ended.</summary>
static partial class EventUI
{
    public static void Reset() { }
}
