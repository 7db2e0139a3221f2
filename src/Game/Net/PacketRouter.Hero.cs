namespace Orvane;

// Entering the world, and the hero's own numbers.
partial class PacketRouter
{
    static void HandleCharacterInformation(ReadOnlySpan<byte> packet) { }

    static void HandleSkillsAndEnter(ReadOnlySpan<byte> packet)
    {
        HandleSkillList(packet);
        EnterWorldIfNeeded();
    }

    static void HandleSkillList(ReadOnlySpan<byte> packet) { }
    static void EnterWorldIfNeeded() { }
    static void HandleKeyConfiguration(ReadOnlySpan<byte> packet) { }
    static void HandleRespawnAfterDeath(ReadOnlySpan<byte> packet) { }
    static void HandleLevelUp(ReadOnlySpan<byte> packet) { }

    static void HandleStatIncrease(ReadOnlySpan<byte> packet)
    {
        GameHud.OnStatIncrease(packet);
        CharWindow.OnStatAck(packet);
    }

    static void HandlePoints(ReadOnlySpan<byte> packet) { }
    static void HandleBaseStats(ReadOnlySpan<byte> packet) { }
    static void HandleMasterStats(ReadOnlySpan<byte> packet) { }
    static void HandleMasterLevelUp(ReadOnlySpan<byte> packet) { }

    /// <summary>0x26 is about health and shield, 0x27 about mana and stamina.</summary>
    static void HandleStats(ReadOnlySpan<byte> packet, byte code) { }
}
