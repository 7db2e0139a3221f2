/*
 * The bodies are empty: packet, NPC and reset calls change nothing.
 */
namespace Orvane;

/// <summary>The fortress event.</summary>
static partial class ImperialGuardianUI
{
    public static void OnPacket(ReadOnlySpan<byte> packet) { }
    public static void OpenNpc() { }

    public static void Reset() { }
}
