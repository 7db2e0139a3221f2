using System.Text;
using Orvane.Engine;

namespace Orvane;

// From the game server's greeting to the list of characters.
partial class PacketRouter
{
    const int LIST_HEAD = 8, ENTRY_LEAST = 14, NO_GUILD = 0xFF, UNKNOWN_CLASS = 7;

    static void HandleGameServerEntered(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 7)
            GameStateManager.HeroKey = Id(packet, 5);
        Log.Info($"[NET] GameServerEntered recibido, listo para loguear (id propio {GameStateManager.HeroKey?.ToString() ?? "?"}).");
    }

    static void HandleLoginResponse(ReadOnlySpan<byte> packet)
    {
        int result = packet.Length >= 5 ? packet[4] : -1;
        if (AutoReconnect.OnLoginResponse(result))
            return;
        if (result != 1)
        {
            Log.Warning($"[NET] Login failed (code 0x{Math.Max(result, 0):X2})");
            return;
        }
        Log.Info("[NET] Login correcto, pasando a selección de personaje.");
        AutoReconnect.ResetAfterLogin();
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
        EventUI.Reset();
        if (!AutoReconnect.Busy)
            RynHelper.ResetLocal();
        HandleCharacterList(packet);
        AutoReconnect.OnCharacterList();
    }

    static void HandleCharacterList(ReadOnlySpan<byte> packet)
    {
        // An account without characters has just the head.
        if (packet.Length < LIST_HEAD)
            return;

        var list = GameStateManager.CharacterList;
        list.Clear();
        GameStateManager.UnlockFlags = packet[4];
        GameHud.VaultExtended = packet[7] != 0;

        int count = packet[6];
        if (count == 0)
        {
            Log.Info("[NET] CharacterList: 0 personajes en la cuenta.");
            GameStateManager.NotifyCharacterListUpdated();
            return;
        }
        int stride = (packet.Length - LIST_HEAD) / count;
        if (stride < ENTRY_LEAST)
        {
            Log.Warning($"[NET] CharacterList: tamaño de entrada inesperado ({stride} bytes), se ignora.");
            return;
        }

        for (int i = 0, at = LIST_HEAD; i < count && at + ENTRY_LEAST <= packet.Length; i++, at += stride)
            list.Add(ReadEntry(packet, at, stride));
        Log.Info($"[NET] CharacterList recibida: {list.Count} personaje(s).");
        GameStateManager.NotifyCharacterListUpdated();
    }

    static CharacterSlotInfo ReadEntry(ReadOnlySpan<byte> packet, int at, int stride)
    {
        int look = at + 15, lookLength = Protocol.Extended ? 27 : 18;
        int role = stride >= 34 && at + stride <= packet.Length ? packet[at + stride - 1] : NO_GUILD;
        return new()
        {
            SlotIndex = packet[at],
            Name = Name(packet, at + 1),
            Level = packet.U16LE(at + 12),
            CtlCode = at + 14 < packet.Length ? packet[at + 14] : (byte)0,
            ServerClass = look >= packet.Length ? (byte)UNKNOWN_CLASS : Protocol.Extended ? packet[look] : (byte)(packet[look] >> 3),
            Appearance = look + lookLength > packet.Length ? null
                : Protocol.Extended ? ExtCodec.DecodeAppearance(packet, look) : RynAppearance.Decode(packet, look),
            GuildRole = role is 0 or 0x20 or 0x40 or 0x80 ? (byte)role : (byte)NO_GUILD,
        };
    }

    static void HandleCharacterCreated(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 19 || packet[4] == 0)
        {
            CharSelect3D.ShowCreateError("Ese nombre ya está en uso o no es válido. Prueba con otro.");
            return;
        }
        var created = new CharacterSlotInfo
        {
            SlotIndex = packet[15], Name = Name(packet, 5), Level = packet.U16LE(16), ServerClass = (byte)(packet[18] >> 3), GuildRole = NO_GUILD,
        };
        GameStateManager.CharacterList.Add(created);
        GameStateManager.CharacterList.Sort(static (a, b) => a.SlotIndex.CompareTo(b.SlotIndex));
        Log.Info($"[CharSelect] Personaje creado: {created.Name} clase {created.ServerClass} casilla {created.SlotIndex}");
        CharSelect3D.ShowMessage("Personaje " + created.Name + " creado.");
        GameStateManager.NotifyCharacterListUpdated();
    }

    static void HandleCharacterDeleted(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 5)
            CharSelect3D.OnDeleteResult(packet[4]);
    }

    static void HandleUnlockFlags(ReadOnlySpan<byte> packet)
    {
        GameStateManager.UnlockFlags = packet[4];
        GameStateManager.NotifyCharacterListUpdated();
    }

    /// <summary>A character's name: 10 bytes, padded with zeros.</summary>
    static new string Name(ReadOnlySpan<byte> packet, int at) => Encoding.ASCII.GetString(packet.Slice(at, 10)).TrimEnd('\0');
}
