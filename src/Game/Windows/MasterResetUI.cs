namespace Orvane;

/// <summary>The master reset and the stats that the server computes for it.</summary>
static partial class MasterResetUI
{
    /// <summary>The server has told its own numbers since the hero entered the world.</summary>
    public static bool HasStats => false;

    public static double Stat(int id) => 0;

    /// <summary>Asks for them, but not sooner than after this many seconds.</summary>
    public static void RequestStats(float atMostEvery) { }

    public static void ClearStats() { }

    public static void OnPacket(ReadOnlySpan<byte> packet, bool isLong) { }

    public static void Reset() { }
}
