namespace Orvane;

// From the game server's greeting to the list of characters.
partial class PacketRouter
{
    static void HandleGameServerEntered(ReadOnlySpan<byte> packet) { }
    static void HandleLoginResponse(ReadOnlySpan<byte> packet) { }
    static void HandleLogout(ReadOnlySpan<byte> packet) { }

    static void HandleNewCharacterList(ReadOnlySpan<byte> packet)
    {
        EventUI.Reset();
        if (!AutoReconnect.Busy)
            RynHelper.ResetLocal();
        HandleCharacterList(packet);
        AutoReconnect.OnCharacterList();
    }

    static void HandleCharacterList(ReadOnlySpan<byte> packet) { }
    static void HandleCharacterCreated(ReadOnlySpan<byte> packet) { }
    static void HandleCharacterDeleted(ReadOnlySpan<byte> packet) { }
    static void HandleUnlockFlags(ReadOnlySpan<byte> packet) { }
}
