/*
 * Keeps the account's character list in step with the server's packets. AwaitCharacters notes when
 * the list was asked for, and OnCharacterList ends that wait and replaces the entries, each
 * decoded by ReadEntry. OnCharacterCreated adds a single entry and OnUnlockFlags changes only the
 * permitted classes. When they have taken in their news they raise OnCharacterListUpdated, so
 * listeners read CharacterList afresh.
 */
using Orvane.Engine;

namespace Orvane;

// The account's characters, as the server lists them.
partial class GameStateManager
{
    const double LIST_LIMIT = 8;
    /// <summary>
    /// ENTRY_LEAST covers slot, name and level, offsets 0 to 13 of an entry. ReadEntry checks for
    /// itself whether the fields behind them are there.
    /// </summary>
    const int LIST_HEAD = 8, ENTRY_LEAST = 14, NO_GUILD = 0xFF, UNKNOWN_CLASS = 7;

    public static List<CharacterSlotInfo> CharacterList { get; } = [];
    public static event Action? OnCharacterListUpdated;

    /// <summary>Which classes the account may create.</summary>
    public static int UnlockFlags { get; private set; }

    /// <summary>
    /// The time of the open request, or -1 when none is open.
    /// </summary>
    static double listAskedAt = -1;

    /// <summary>The list was asked for and is still to come.</summary>
    public static bool AwaitsCharacters => listAskedAt >= 0;

    /// <summary>By now the list should have been there.</summary>
    public static bool AreCharactersLate => AwaitsCharacters && Clock.RealNow - listAskedAt > LIST_LIMIT;

    public static void AwaitCharacters() => listAskedAt = Clock.RealNow;

    public static void NotifyCharacterListUpdated() => OnCharacterListUpdated?.Invoke();

    public static void OnCharacterList(ReadOnlySpan<byte> packet)
    {
        // An account without characters has just the head.
        if (packet.Length < LIST_HEAD)
            return;

        listAskedAt = -1;
        // Empties the same list object instead of making a new one, so references to it stay valid
        // but see their entries vanish.
        CharacterList.Clear();
        UnlockFlags = packet[4];
        Hero.OnVaultExtended(packet[7] != 0);

        int count = packet[6];
        // Must come before the division below, which a count of zero would break.
        if (count == 0)
        {
            Log.Info("[NET] CharacterList: 0 personajes en la cuenta.");
            NotifyCharacterListUpdated();
            return;
        }
        // The entry size is not sent, so it is worked out from the length: 76 bytes with 2
        // characters give (76 - 8) / 2 = 34 each. This lets shorter and longer entries be read by
        // the same code.
        int stride = (packet.Length - LIST_HEAD) / count;
        if (stride < ENTRY_LEAST)
        {
            Log.Warning($"[NET] CharacterList: tamaño de entrada inesperado ({stride} bytes), se ignora.");
            return;
        }

        for (int i = 0, at = LIST_HEAD; i < count && at + ENTRY_LEAST <= packet.Length; i++, at += stride)
            CharacterList.Add(ReadEntry(packet, at, stride));
        Log.Info($"[NET] CharacterList recibida: {CharacterList.Count} personaje(s).");
        NotifyCharacterListUpdated();
    }

    public static void OnCharacterCreated(ReadOnlySpan<byte> packet)
    {
        // The last byte read below is number 18, hence 19 bytes. A zero in byte 4 is a refusal,
        // and a packet that is too short is treated as one.
        if (packet.Length < 19 || packet[4] == 0)
        {
            CharSelect3D.ShowCreateError("Ese nombre ya está en uso o no es válido. Prueba con otro.");
            return;
        }
        // The class sits in the upper five bits of byte 18, so 0x40 gives 8. Appearance stays
        // null, as this packet is not read for one.
        var created = new CharacterSlotInfo
        {
            SlotIndex = packet[15], Name = packet.PlayerName(5), Level = packet.U16LE(16), ServerClass = (byte)(packet[18] >> 3), GuildRole = NO_GUILD,
        };
        CharacterList.Add(created);
        // The new entry was added at the end; sorting puts it in the order of the slots.
        CharacterList.Sort(static (a, b) => a.SlotIndex.CompareTo(b.SlotIndex));
        Log.Info($"[CharSelect] Personaje creado: {created.Name} clase {created.ServerClass} casilla {created.SlotIndex}");
        CharSelect3D.ShowMessage("Personaje " + created.Name + " creado.");
        NotifyCharacterListUpdated();
    }

    public static void OnUnlockFlags(ReadOnlySpan<byte> packet)
    {
        UnlockFlags = packet[4];
        NotifyCharacterListUpdated();
    }

    static CharacterSlotInfo ReadEntry(ReadOnlySpan<byte> packet, int at, int stride)
    {
        // The look begins at offset 15 with the class in its first byte, and is longer in the
        // extended protocol.
        int look = at + 15, lookLength = Protocol.Extended ? 27 : 18;
        // The guild role is the last byte of an entry. The usual look ends at 15 + 18 = 33 bytes,
        // so only entries of 34 or more have room for it; shorter ones count as having no guild.
        int role = stride >= 34 && at + stride <= packet.Length ? packet[at + stride - 1] : NO_GUILD;
        // Fields that would lie beyond the packet get a substitute: 0 for the control code,
        // UNKNOWN_CLASS for the class, null for the look. A role other than 0, 0x20, 0x40 or 0x80
        // is read as no guild.
        return new()
        {
            SlotIndex = packet[at],
            Name = packet.PlayerName(at + 1),
            Level = packet.U16LE(at + 12),
            CtlCode = at + 14 < packet.Length ? packet[at + 14] : (byte)0,
            ServerClass = look >= packet.Length ? (byte)UNKNOWN_CLASS : Protocol.Extended ? packet[look] : (byte)(packet[look] >> 3),
            Appearance = look + lookLength > packet.Length ? null
                : Protocol.Extended ? ExtCodec.DecodeAppearance(packet, look) : RynAppearance.Decode(packet, look),
            GuildRole = role is 0 or 0x20 or 0x40 or 0x80 ? (byte)role : (byte)NO_GUILD,
        };
    }

    static void ResetCharacters()
    {
        CharacterList.Clear();
        // Removes every listener as well, so they must subscribe again after a reset.
        OnCharacterListUpdated = null;
        UnlockFlags = 0;
        listAskedAt = -1;
    }
}
