namespace Orvane;

// Levels and what they bring.
partial class Hero
{
    /// <summary>False when the packet is too short to tell the level.</summary>
    public static bool OnLevelUp(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 8)
            Points = packet.U16LE(6);
        if (Protocol.Extended && packet.Length >= 24)
            ReadMaxima(packet, 8);
        if (packet.Length < 6)
            return false;
        Level = packet.U16LE(4);
        RaiseExperienceGoal();
        return true;
    }

    public static void OnPoints(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 8)
            Points = (int)Math.Min(packet.U32LE(4), int.MaxValue);
    }

    public static void OnAttributes(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 24)
            return;
        Str = packet.I32LE(4);
        Agi = packet.I32LE(8);
        Vit = packet.I32LE(12);
        Ene = packet.I32LE(16);
        Cmd = packet.I32LE(20);
    }

    public static void OnMasterStats(ReadOnlySpan<byte> packet)
    {
        ReadMasterExperience(packet);
        if (Protocol.Extended && packet.Length >= 40)
            ReadMaxima(packet, 24);
    }

    public static void OnMasterLevelUp(ReadOnlySpan<byte> packet)
    {
        RaiseMasterLevel(packet);
        if (Protocol.Extended && packet.Length >= 28)
            ReadMaxima(packet, 12);
    }
}
