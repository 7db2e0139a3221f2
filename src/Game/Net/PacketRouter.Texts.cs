namespace Orvane;

// What players, NPCs and the server say.
partial class PacketRouter
{
    static void HandleChat(ReadOnlySpan<byte> packet, bool whisper) { }
    static void HandleNpcSpeech(ReadOnlySpan<byte> packet) { }
    static void HandleServerText(ReadOnlySpan<byte> packet) { }
    static void HandleFriendState(ReadOnlySpan<byte> packet) { }
}
