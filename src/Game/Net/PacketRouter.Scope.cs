namespace Orvane;

// Who comes into view, moves, changes and leaves, and on which map the hero is.
partial class PacketRouter
{
    static void HandleAddCharactersToScope(ReadOnlySpan<byte> packet) { }
    static void HandleAddTransformedToScope(ReadOnlySpan<byte> packet) { }
    static void HandleAddNpcsToScope(ReadOnlySpan<byte> packet) { }
    static void HandleMapObjectOutOfScope(ReadOnlySpan<byte> packet) { }
    static void HandleObjectMoved(ReadOnlySpan<byte> packet) { }
    static void HandleWalkResponse(ReadOnlySpan<byte> packet) { }
    static void HandleMapChanged(ReadOnlySpan<byte> packet) { }
    static void HandleAppearanceChanged(ReadOnlySpan<byte> packet) { }
}
