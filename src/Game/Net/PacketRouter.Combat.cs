namespace Orvane;

// Hits, deaths, skills and pets of those in view.
partial class PacketRouter
{
    static void HandleObjectHit(ReadOnlySpan<byte> packet) { }
    static void HandleObjectGotKilled(ReadOnlySpan<byte> packet) { }
    static void HandleObjectAnimation(ReadOnlySpan<byte> packet) { }
    static void HandleSkillAnimation(ReadOnlySpan<byte> packet) { }
    static void HandleAreaSkillAnimation(ReadOnlySpan<byte> packet) { }
    static void HandleChainLightning(ReadOnlySpan<byte> packet) { }
    static void HandlePetAttack(ReadOnlySpan<byte> packet) { }
    static void HandleRavenMode(ReadOnlySpan<byte> packet) { }
}
