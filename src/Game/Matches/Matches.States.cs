/*
 * Passes one state byte of each event's packet to EventMusic, with Tell doing the shared length
 * check and translation.
 */
namespace Orvane;

// Events whose course only changes the music.
partial class Matches
{
    public static void OnCastleSiegeStart(ReadOnlySpan<byte> packet) => Tell(EventMusicKind.CastleSiege, packet, 4, static state => state != 0 ? 1 : 0);
    public static void OnCrywolfInfo(ReadOnlySpan<byte> packet) => Tell(EventMusicKind.Crywolf, packet, 5);
    /// <summary>
    /// Moved up by one, so the server's state 0 is passed on as 1.
    /// </summary>
    public static void OnIllusionTempleState(ReadOnlySpan<byte> packet) => Tell(EventMusicKind.IllusionTemple, packet, 5, static state => state + 1);
    public static void OnZeruvuzState(ReadOnlySpan<byte> packet) => Tell(EventMusicKind.Zeruvuz, packet, 4, least: 6);
    public static void OnRaklionState(ReadOnlySpan<byte> packet) => Tell(EventMusicKind.Raklion, packet, 4, least: 6);

    /// <summary>
    /// Packets that do not reach the state byte, or are shorter than the least length, are ignored.
    /// Without a meaning the byte goes on unchanged.
    /// </summary>
    static void Tell(EventMusicKind kind, ReadOnlySpan<byte> packet, int at, Func<int, int>? meaning = null, int least = 0)
    {
        if (packet.Length > at && packet.Length >= least)
            EventMusic.OnEventState(kind, meaning?.Invoke(packet[at]) ?? packet[at]);
    }
}
