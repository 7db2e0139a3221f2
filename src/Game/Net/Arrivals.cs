using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Who comes into view brings models along. Their files are read on other threads while the packet waits in its place, and each
/// figure gets a packet of its own, so that a crowd is built over several frames.
/// </summary>
static class Arrivals
{
    const int PLAYERS = 0x12, CREATURES = 0x13, HEAD = 5, PLAYER = 36, CREATURE = 10, LONE_PLAYER = 54;

    /// <summary>Files that take longer are read when they are needed.</summary>
    const double LONGEST_WAIT = 0.5;

    static double waitingSince = -1;

    public static bool Is(ReadOnlySpan<byte> packet) => packet is [0xC2, _, _, PLAYERS or CREATURES, ..];

    /// <summary>Replaces a packet about several figures by one for each.</summary>
    public static void Split(List<byte[]> packets, int at)
    {
        byte[] packet = packets[at];
        int record = packet[3] == PLAYERS ? PLAYER : CREATURE;
        // The extended protocol tells of one player at a time.
        if (packet.Length <= HEAD || packet[4] < 2 || packet[3] == PLAYERS && Protocol.Extended)
            return;
        var parts = new List<byte[]>(packet[4]);
        for (int i = 0, from = HEAD; i < packet[4]; i++)
        {
            // A cut one stays as it is, for its handler to judge.
            int length = from + record <= packet.Length ? record + packet[from + record - 1] : int.MaxValue;
            if (length > packet.Length - from)
                return;
            int size = HEAD + length;
            parts.Add([0xC2, (byte)(size >> 8), (byte)size, packet[3], 1, .. packet.AsSpan(from, length)]);
            from += length;
        }
        packets.RemoveAt(at);
        packets.InsertRange(at, parts);
        // All begin to read at once.
        foreach (byte[] part in parts)
            AreFilesRead(part);
    }

    /// <summary>False while the figure's files are on their way.</summary>
    public static bool IsReady(byte[] packet)
    {
        if (AreFilesRead(packet) || waitingSince >= 0 && Clock.RealNow - waitingSince > LONGEST_WAIT)
        {
            waitingSince = -1;
            return true;
        }
        if (waitingSince < 0)
            waitingSince = Clock.RealNow;
        return false;
    }

    public static void Reset() => waitingSince = -1;

    static bool AreFilesRead(ReadOnlySpan<byte> packet)
    {
        if (packet[3] == CREATURES)
            return packet.Length < HEAD + CREATURE || CharacterModelFactory.FileOf(packet.U16BE(HEAD + 2)) is not { } file || IsMoverRead(file);
        if (packet.Length < (Protocol.Extended ? LONE_PLAYER : HEAD + PLAYER))
            return true;
        var look = Protocol.Extended ? ExtCodec.DecodeAppearance(packet, 26) : RynAppearance.Decode(packet, HEAD + 4);
        bool areRead = true;
        foreach (string path in CharacterModelFactory.FilesOf(look))
            areRead &= SmdModelLoader.IsRead(path);
        if (ItemModelTable.Items.TryGetValue(look.Wing, out var wing))
            areRead &= SmdAnimator.IsFirstClipRead(wing.Path);
        foreach (string path in PetVisuals.FilesOf(look))
            areRead &= IsMoverRead(path);
        return areRead;
    }

    /// <summary>Both begin at once, so both are asked.</summary>
    static bool IsMoverRead(string model) => SmdModelLoader.IsRead(model) & SmdAnimator.IsFirstClipRead(model);
}
