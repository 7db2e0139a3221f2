/*
 * Passes the answers for login, logout and the character list on to AutoReconnect,
 * GameStateManager and the character scene. A good login empties the old list, asks for a new one
 * and moves to character selection; the answer to that request comes in through
 * HandleNewCharacterList.
 */
using Orvane.Engine;

namespace Orvane;

// From the game server's greeting to the list of characters.
partial class PacketRouter
{
    static void HandleLoginResponse(ReadOnlySpan<byte> packet)
    {
        // A packet of four bytes passes the table but carries no result; -1 makes it a refusal,
        // which the log shows as 00.
        int result = packet.Length >= 5 ? packet[4] : -1;
        // AutoReconnect is asked first: when it returns true, neither the refusal nor the normal
        // path below runs.
        if (AutoReconnect.OnLoginResponse(result))
            return;
        if (result != 1)
        {
            Log.Warning($"[NET] Login failed (code 0x{Math.Max(result, 0):X2})");
            LoginSceneController.OnRefused(result);
            return;
        }
        Log.Info("[NET] Login correcto, pasando a selección de personaje.");
        AutoReconnect.ResetAfterLogin();
        // They may belong to another account.
        GameStateManager.CharacterList.Clear();
        NetworkManager.Instance?.SendRequestCharacterList();
        GameStateManager.Instance?.TransitionTo(GameState.CharSelect);
    }

    static void HandleLogout(ReadOnlySpan<byte> packet)
    {
        int type = packet.Length >= 5 ? packet[4] : -1;
        if (type == 0 && RynHelper.OfflineRequested)
            AutoReconnect.QuitForOffline("LogOut 0");
        else if (type == 1)
            AutoReconnect.OnLogOutToCharacterSelect();
        else
            Log.Info($"[NET] LogOut tipo {type}");
    }

    static void HandleNewCharacterList(ReadOnlySpan<byte> packet)
    {
        Matches.OnCharacterList();
        // While AutoReconnect is busy, the local RynHelper state outlives the new list.
        if (!AutoReconnect.Busy)
            RynHelper.ResetLocal();
        GameStateManager.OnCharacterList(packet);
        AutoReconnect.OnCharacterList();
    }

    static void HandleCharacterDeleted(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 5)
            CharSelect3D.OnDeleteResult(packet[4]);
    }
}
